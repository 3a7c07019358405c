#pragma once
#include "pvp/CrossBattlePool.h"

// Somebody has fought somebody of another server.
struct BattleRecordPoolDT {
    i64 m_UserId;
    Text<28> m_UserName;
    i32 m_ServerId;
    i64 m_EnemyId;
    Text<28> m_EnemyName;
    i32 m_ServerEnemyId;
    i32 m_BattleRes;   // 0: lost
    i32 m_RecordTime;  // in Unix seconds
    i32 m_Note;
};
static_assert(sizeof(BattleRecordPoolDT) == 92);

// The same once more, at some hours of the day, with a score that is ranked.
class ChaosBattlePool : public CrossBattlePool {
public:
    ChaosBattlePool();

    void f_ChaosHistory(SocketCallbackDT callbacks);
    const std::vector<BattleRecordPoolDT>& ListChaosHistory() const { return history_; }

private:
    std::vector<BattleRecordPoolDT> history_;
};
