/*
 * Gives the message numbers and the byte layouts of the chaos battle, and a pool that adds a
 * history of fights and opening hours to the common one.
 */
#pragma once
#include "core/data/Written.h"
#include "pvp/CrossBattlePool.h"

enum : int {
    CS_ChaosBattleBuyTims = 13137,
    CS_ChaosBattle = 13138,
    CS_ChaosBattleInfor = 13139,
    CS_ChaosRankSelf = 16102,
    CS_ChaosHistory = 16103,
    CS_ChaosRank = 16109,
    SC_ChaosRankSelf = 36102,
    SC_ChaosHistory = 36103,
    SC_ChaosBattleInfor = 36131,
    SC_ChaosBattlePlayer = 36132,
    SC_ChaosBattleResult = 36133,
    SC_ChaosRank = 36135,
};

struct ChaosBattlePlayerMsg {
    i64 userId;
    i32 iServerId;
    CrossPlayerMsg player;
};
static_assert(sizeof(ChaosBattlePlayerMsg) == 52);

struct ChaosRankMsg {
    i16 uRankIdx;
    i16 uRankTitle;
    i16 uServerId;
    i64 uPower;
    i64 uChaosScore;
    Written<28> szRoleName;

    operator CrossRankPoolDT() const {
        // The values are matched by position, so their order must follow the fields of
        // CrossRankPoolDT.
        return {uRankIdx, uRankTitle, uServerId, uPower, std::string(szRoleName), uChaosScore};
    }
};
// 3 × 2 + 2 × 8 + 28 bytes without gaps. Natural alignment would move uPower from byte 6 to 8 and
// make it 56.
static_assert(sizeof(ChaosRankMsg) == 50);

// Somebody has fought somebody of another server.
struct BattleRecordPoolDT {
    i64 m_UserId;
    Written<28> m_UserName;
    i32 m_ServerId;
    i64 m_EnemyId;
    Written<28> m_EnemyName;
    i32 m_ServerEnemyId;
    i32 m_BattleRes;   // 0: lost
    i32 m_RecordTime;  // in Unix seconds
    i32 m_Note;
};
// The history is a run of these records. Natural alignment would round the size up to 96, and each
// record after the first would be read from the wrong place.
static_assert(sizeof(BattleRecordPoolDT) == 92);

// The same once more, at some hours of the day, with a score that is ranked.
class ChaosBattlePool : public CrossBattlePool {
public:
    ChaosBattlePool();

    void f_ChaosHistory(SocketCallbackDT callbacks);
    const std::vector<BattleRecordPoolDT>& ListChaosHistory() const { return history_; }
    bool f_IsHour() const override;

private:
    std::vector<BattleRecordPoolDT> history_;
};

namespace DataPool {
inline PoolRef<ChaosBattlePool> m_ChaosBattlePool;
}
