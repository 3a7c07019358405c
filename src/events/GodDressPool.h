#pragma once
#include <array>

#include "core/data/AwardState.h"
#include "core/data/PoolRef.h"
#include "core/data/ResourceCommonDT.h"
#include "core/data/Written.h"
#include "core/net/GameSocket.h"
#include "tables/RowRef.h"

enum : int {
    CS_GodDressInfo = 15120,
    CS_GodDressBuy = 15121,
    CS_GodDressBox = 15122,
    SC_GodDressInfo = 35120,
    SC_GodDressBox = 35122,
    SC_GodDressRankInfo = 35123,
    SC_GodDressBuy = 35124,
};

struct GodDressDT;

struct GodDressRankUserMsg {
    u8 idx;  // from 1; 0 is an empty place
    i32 uScore;
    Written<28> szRoleName;
};
static_assert(sizeof(GodDressRankUserMsg) == 33);

struct GodDressRankInfoMsg {
    i32 idx;  // the player's own
    i32 uScore;
    std::array<GodDressRankUserMsg, 10> m_RankUserInfo;
};
static_assert(sizeof(GodDressRankInfoMsg) == 338);

// Divine equipment, drawn for sycee. Draws bring points, which open four chests and a place in the ranking.
class GodDressPool : public Pool {
public:
    GodDressPool();

    void f_QueryGodDressInfo(SocketCallbackDT callbacks);
    // Draws once or ten times. What that brings is then in m_GodAwardList.
    void f_QueryGodDressBuy(bool tenTimes, SocketCallbackDT callbacks);
    void f_QueryGodDressBox(int idx, SocketCallbackDT callbacks);  // from 0

    RowRef<GodDressDT> f_GetCur() const;  // the one that is on; null for none
    static constexpr int kBoxes = 4;
    BoxInfo f_GetBoxInfo(int idx) const;

    i32 m_TodayCurCount;  // draws of today
    i32 m_CurAccumIntegral;
    GodDressRankInfoMsg m_GodDressRankInfo{};
    AwardList m_GodAwardList;

private:
    std::array<u8, kBoxes> boxes_;
};

namespace DataPool {
inline PoolRef<GodDressPool> m_GodDressPool;
}
