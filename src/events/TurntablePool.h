#pragma once
#include <array>

#include "core/data/AwardState.h"
#include "core/data/PoolRef.h"
#include "core/data/ResourceCommonDT.h"
#include "core/data/Written.h"
#include "core/net/GameSocket.h"
#include "tables/RowRef.h"

enum : int {
    CS_TurntableInfo = 16112,
    CS_TurntableLottery = 16113,
    CS_TurntableBox = 16114,
    CS_TurntableBoxInfo = 16115,
    CS_TurntableBoxAll = 16116,
    SC_TurntableInfo = 36112,
    SC_TurntableLottery = 36113,
    SC_TurntableBoxInfo = 36115,
    SC_TurntableRemainSycee = 36116,
};

struct TurntableTimeDT;

// Somebody has won something.
struct LotteryRecordMsg {
    i32 uType;
    i32 uId;
    i32 uNum;
    i32 iServerId;
    i32 iTime;  // in Unix seconds
    u8 idx;
    i32 tempId;  // of the prize
    Written<28> szRoleName;
};
static_assert(sizeof(LotteryRecordMsg) == 53);

struct TurntableBoxInfoMsg {
    i32 uLotteryTime;
    std::array<u8, 6> uState;
};
static_assert(sizeof(TurntableBoxInfoMsg) == 10);

// A lucky wheel. It pays from a jackpot that all players fill, and draws open six chests a week.
class TurntablePool : public Pool {
public:
    TurntablePool();

    void f_QueryTurntableInfo(SocketCallbackDT callbacks);
    // Draws once or ten times. What that brings is then in m_TempIdList, as TurntableLotteryDT, and in
    // m_TurntableAwardList.
    void f_QueryLotteryDraw(bool tenTimes, SocketCallbackDT callbacks);
    void f_QueryTurntableBoxInfo(SocketCallbackDT callbacks);
    void f_QueryTurntableBox(int idx, SocketCallbackDT callbacks);  // from 0
    void f_OneKeyGetBox(SocketCallbackDT callbacks);

    RowRef<TurntableTimeDT> f_GetOpenTime() const;  // null when it is closed
    static constexpr int kBoxes = 6;
    BoxInfo f_GetBoxInfo(int idx) const;

    int m_CurSyceeRemain = 0;  // in the jackpot. The pages hear UI_TurntablePage_UpdateRecord.
    int m_BoxCount = 0;        // draws of this week
    std::vector<int> m_TempIdList;
    AwardList m_TurntableAwardList;
    const std::vector<LotteryRecordMsg>& m_RecordList() const { return records_; }  // the latest first

private:
    void f_OnInfo(int mode, int uRemainSycee, ReadBuf winners);

    std::vector<LotteryRecordMsg> records_;
    std::array<u8, kBoxes> boxes_;
};

namespace DataPool {
inline PoolRef<TurntablePool> m_TurntablePool;
}
