#pragma once
#include <optional>

#include "core/data/PoolRef.h"
#include "core/net/GameSocket.h"

enum : int {
    CS_TowerEnter = 16200,
    CS_TowerChallenge = 16201,
    CS_TowerReset = 16202,
    CS_TowerSweep = 16203,
    SC_TowerEnter = 36200,
    SC_TowerChallengeRet = 36201,
    SC_TowerReset = 36202,
    SC_TowerSweepRet = 36203,
    SC_TowerInit = 36204,
};

struct TowerEnterMsg {
    u8 uState;  // 1: the player has passed the floor
    u8 uEnter;
    u8 uCurTower;
    u8 uHighestTower;
};
static_assert(sizeof(TowerEnterMsg) == 4);

struct GameParamDT;

// Which round of the tower it is at that time, from 0; nothing while it is closed.
std::optional<int> f_GetTowerRound(const GameParamDT& times, std::int64_t now);

// The trial tower. On the days when it is open the player climbs it floor by floor, until he loses a fight.
// The floors are the rows of TrialTowerDT.
class TrialTowerPool : public Pool {
public:
    TrialTowerPool();

    static constexpr int kEntryToken = 209, kSweepToken = 212;  // BaseGoodsDT

    bool isOpen() const;
    int mNowEndTime() const;  // of the seven stars, which shine over it; 0 when they don't

    bool isEnter = false;  // the player is in, and
    bool isFirst = false;  // the first time was free
    enum class TowerState { Suc, Fail, NoEnter };
    TowerState NowState = TowerState::Suc;  // he is at the top, has lost here, or may fight here
    i32 NowTower;
    i32 Max;                       // the highest floor that he has seen
    i32 FoughtTower;               // the floor of the last fight
    std::optional<bool> FinshRet;  // whether he has won the last fight; nothing while it goes on

    void f_Enter(SocketCallbackDT callbacks);
    void f_Challeng(SocketCallbackDT callbacks);
    void f_Reset(SocketCallbackDT callbacks);  // from the first floor again
    void f_Sweep(SocketCallbackDT callbacks);  // up to the highest one

private:
    void stand(int floor, TowerState state);
    void leave();
    void f_UpdateDataByNextDay();

    bool oneEnter = true;  // the server has yet to say where he is
    int window_ = 0;       // in which he entered
};

namespace DataPool {
inline PoolRef<TrialTowerPool> m_TrialTowerPool;
}
