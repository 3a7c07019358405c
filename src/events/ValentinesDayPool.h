#pragma once
#include <array>

#include "core/data/AwardState.h"
#include "core/data/PoolRef.h"
#include "core/data/ResourceCommonDT.h"
#include "core/net/GameSocket.h"

enum : int {
    CS_ValentineSendRoseInit = 15006,
    CS_ValentineSendRose = 15007,
    CS_ValentineSendRoseBoxAward = 15008,
    SC_ValentineSendRoseInit = 35006,
    SC_ValentineSendRoseRet = 35007,
};

struct ValentineSendRoseInitMsg {
    i32 uScore;
    i32 uBoxFlag;
    std::array<i32, 4> uNum;  // what each of the heroes has been given
};
static_assert(sizeof(ValentineSendRoseInitMsg) == 24);

// Roses for one of four heroes. They bring affection, which opens four chests.
class ValentinesDayPool : public Pool {
public:
    static constexpr int kRose = 370;  // a BaseGoodsDT

    ValentinesDayPool();

    void f_ValentinesInfo(SocketCallbackDT callbacks = {});
    // What comes of it is then in m_ValentinesDayAwardList.
    void f_ValentinesSendRose(int hero, int num, SocketCallbackDT callbacks);  // from 0
    void f_ValentinesGetBox(int idx, SocketCallbackDT callbacks);              // from 0

    static bool f_IsOpen();
    static std::int64_t f_GetEndTime();
    static constexpr int kBoxes = 4;
    BoxInfo f_GetBoxInfo(int idx) const;
    int m_iGrade() const { return info_.uScore; }
    int f_GetRoses(int hero) const { return info_.uNum.at(static_cast<std::size_t>(hero)); }
    AwardList m_ValentinesDayAwardList;

private:
    ValentineSendRoseInitMsg info_;
};

namespace DataPool {
inline PoolRef<ValentinesDayPool> m_ValentinesDayPool;
}
