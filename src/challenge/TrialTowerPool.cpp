/*
 * Keeps where the player stands in the trial tower and works out when it is open. Floor, state and
 * highest floor change when the server's messages reach the listeners set up in the constructor,
 * not when a request is sent. While oneEnter is true the next f_Enter really asks the server; once
 * SC_TowerEnter has arrived, f_Enter succeeds at once. Open days come from a repeating calendar in
 * the game parameters, and the daily check puts the player out when a new round has begun.
 */
#include "challenge/TrialTowerPool.h"

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/PoolOf.h"
#include "core/data/RuntimeValues.h"
#include "core/net/SocketCommand.h"
#include "core/ui/SystemOpen.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "tables/ChallengeTables.h"
#include "tables/GeneralTables.h"

namespace {
// Both are open for iParam3 days from the date iParam2 on, closed for iParam4, and so on. Which of these
// windows and of its days it is, from 0; nothing before the first.
struct Day {
    int window, day;
};
// With iParam3 = 3 and iParam4 = 4 a round lasts 7 days, so 10 days after the start it is window
// 10 / 7 = 1, day 3, the first closed one. If the two add up to 0 or less there is just window 0,
// and its days count on without end.
std::optional<Day> dayOf(const GameParamDT& times,
                         std::int64_t now = GameSocket::GetInstance().f_GetServerTime()) {
    const auto elapsed = now - BaseTools::f_Data2Int(times.iParam2);
    if (elapsed < 0) return {};
    const int day = static_cast<int>(elapsed / BaseTools::kDay), round = times.iParam3 + times.iParam4;
    return round > 0 ? Day{day / round, day % round} : Day{0, day};
}

int towerWindow() {
    const auto day = dayOf(GameTools::f_GetGameParam(EM_SysOpenLevel::TritalTowerOpenLV));
    return day ? day->window : -1;
}
}  // namespace

std::optional<int> f_GetTowerRound(const GameParamDT& times, std::int64_t now) {
    const auto day = dayOf(times, now);
    return day && day->day < times.iParam3 ? std::optional(day->window) : std::nullopt;
}

TrialTowerPool::TrialTowerPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_TowerInit, this, [this](u8 uEnter, u8 uFirst) {
        isEnter = uEnter == 1;
        isFirst = uFirst == 1;
        oneEnter = true;  // a fight may have ended unheard
    });
    server.f_AddListener(SC_TowerEnter, this, [this](const TowerEnterMsg& tower) {
        Max = tower.uHighestTower;
        isEnter = true;
        oneEnter = false;
        window_ = towerWindow();
        // A uCurTower of 5 with uState 1 puts the player on floor 6, ready to fight; any other
        // state leaves him on 5 as the loser.
        if (tower.uState == 1)
            stand(tower.uCurTower + 1, TowerState::NoEnter);
        else
            stand(tower.uCurTower, TowerState::Fail);
    });
    server.f_AddListener(SC_TowerChallengeRet, this, [this](u8 uWin) {
        FinshRet = uWin == 1;
        if (!*FinshRet) {
            NowState = TowerState::Fail;
            return;
        }
        // This comes before Max is raised, because Max takes the NowTower that stand has capped
        // and so isn't pushed past the top floor.
        stand(NowTower + 1, TowerState::NoEnter);
        Max = std::max(Max, NowTower);
    });
    gameMessages().f_AddListener(MessageDef::TheNextDay,
                                 {this, [this](const Value&) { f_UpdateDataByNextDay(); }});
}

bool TrialTowerPool::isOpen() const {
    return f_GetTowerRound(GameTools::f_GetGameParam(EM_SysOpenLevel::TritalTowerOpenLV),
                           GameSocket::GetInstance().f_GetServerTime())
        .has_value();
}

// Counted from midnight: on day 1 of a window with iParam3 = 3, the end is the start of today plus
// 2 days.
int TrialTowerPool::mNowEndTime() const {
    const auto& times = GameTools::f_GetGameParam(EM_SysOpenLevel::SevenStarOpenLv);
    const auto day = dayOf(times);
    if (!times.iParam1 || !day || day->day > times.iParam3) return 0;
    const auto today = GameTools::f_GetZeroTimestamp(GameSocket::GetInstance().f_GetServerTime());
    return static_cast<int>(today + (times.iParam3 - day->day) * BaseTools::kDay);
}

// Who stays until the next window has to enter that one, too.
void TrialTowerPool::f_UpdateDataByNextDay() {
    if (!oneEnter && window_ != towerWindow()) leave();
}

void TrialTowerPool::leave() {
    isEnter = isFirst = false;
    oneEnter = true;
}

void TrialTowerPool::f_Enter(SocketCallbackDT callbacks) {
    if (oneEnter) return f_Request(CS_TowerEnter, {}, std::move(callbacks));
    callbacks.m_zqCallbackSuc();
}

// The old result is wiped before the request, so that no finish page can open on it. The floor is
// noted because a win moves NowTower on.
void TrialTowerPool::f_Challeng(SocketCallbackDT callbacks) {
    FinshRet.reset();
    FoughtTower = NowTower;
    RuntimeValues::m_CurBattleConfig.f_UpdateInfo(eFight_TrialTower, 0, 0, 0);
    RuntimeValues::m_Battle2MenuProcessParam = {EM_Battle2MenuType::TrialTower, {}};
    f_Request(CS_TowerChallenge, {}, std::move(callbacks));
}

// Nothing else tells that he is out. Should he still be in though the answer is lost, he enters for nothing.
void TrialTowerPool::f_Reset(SocketCallbackDT callbacks) {
    const Callback<int> refused(this, [this](int result) {
        if (result == OR_Error_Disconnect) leave();
    });
    f_Request(CS_TowerReset, {}, callbacks.f_After({this, &TrialTowerPool::leave}, refused));
}

void TrialTowerPool::f_Sweep(SocketCallbackDT callbacks) {
    f_Request(CS_TowerSweep, {}, std::move(callbacks));
}

// Going past the top, say to 51 of 50, leaves NowTower at 50 and replaces the given state with
// Suc.
void TrialTowerPool::stand(int floor, TowerState state) {
    const int top = static_cast<int>(tables::m_TrialTowerSC.size());
    NowTower = std::min(floor, top);
    NowState = floor > top ? TowerState::Suc : state;
}

const PoolOf trialTowerPool(DataPool::m_TrialTowerPool);
