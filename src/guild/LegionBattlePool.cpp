/*
 * Holds what the client knows of the guild battle and works out when the next one takes place. The
 * request methods only send; the listeners set up in the constructor store what the server tells,
 * and the pages read it from the public members and m_Info(). Defender lists arrive over the chat
 * connection and are announced by a broadcast. The battle window isn't sent but computed from
 * server time and the time of the guild's sign-up, so info_ has to be current for it to be right.
 */
#include "guild/LegionBattlePool.h"

#include <numeric>

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/RuntimeValues.h"
#include "core/net/ChatSocket.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "guild/LegionInfor.h"
#include "tables/GeneralTables.h"

namespace {
void update(LegionBattleLegionPoolDT& legion, std::int64_t id, std::string_view name,
            std::span<const LegionBattleGateInfoMsg, 4> told) {
    // Only a change of guild clears the record. For the same guild the lists of defenders survive,
    // as the loop below overwrites nothing but the two counts of each gate.
    if (legion.m_lLegionId != id) legion = {};  // others defend it
    legion.m_lLegionId = id;
    legion.m_szLegionName = name;
    for (std::size_t i = 0; i < told.size(); ++i) {
        legion.gates[i].m_iMemberNum = told[i].memberNum;
        legion.gates[i].m_iStarNum = told[i].starNum;
    }
}

// An answer told at 100 still counts as fresh at 130 and is old from 131 on.
bool isOld(i32 told, i32 now, bool /*first*/) { return now - told > 30; }
}  // namespace

std::string_view f_GetGateName(LegionBattleGateType gate) {
    switch (gate) {
        case eGate_Inside:
            return "Cổng thành trong";
        case eGate_MainGate:
            return "Cổng thành chính";
        case eGate_RightGate:
            return "Cổng thành phải";
        case eGate_LeftGate:
            return "Cổng thành trái";
    }
    return {};
}

int LegionBattleLegionPoolDT::m_iStarNum() const {
    return std::accumulate(gates.begin(), gates.end(), 0,
                           [](int stars, const auto& gate) { return stars + gate.m_iStarNum; });
}

LegionBattlePool::LegionBattlePool()
    : f_LegionBattleTable(1, isOld, [](int /*page*/, SocketCallbackDT callbacks) {
          // The page number is dropped because one request brings the whole table.
          f_Request(CS_LegionBattleTable, {}, std::move(callbacks));
      }) {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_LegionBattleInit, this,
                         [this](const LegionBattleInitMsg& info) { info_ = info; });
    server.f_AddListener(SC_LegionBattleView, this, [this](const LegionBattleViewMsg& view) {
        // The message names only the enemy, so our own id and name come from the guild's data. The
        // id is needed to notice that the player has changed guilds.
        const auto& own = *DataPool::m_LegionInfor;
        update(m_SelfPoolDt, own.m_Self().legionId, own.m_szLegionName(), view.selfBattleInfo);
        update(m_EnemyPoolDt, view.enemyLegionId, std::string(view.szEnemyLegionName), view.enemyBattleInfo);
    });
    server.f_AddListener(SC_LegionBattleChallengeRet, this, [this](u8 stars) { m_iChallengeRet = stars; });
    server.f_AddListener(SC_LegionBattleTable, this,
                         [this](int period, int beginTime, std::span<const LegionBattleTablePoolDT> table) {
                             m_iPeriod = period;
                             m_iListTime = beginTime;
                             // Replaces all rows, so nothing of an earlier period stays behind.
                             f_LegionBattleTable.rows.assign(table.begin(), table.end());
                         });
    // Without this the sign-up of the guild just left would still count in f_GetBattleTime. The
    // challenges already made are kept.
    gameMessages().f_AddListener(MessageDef::LEGION_DISSOLVE_OR_QUIT, {this, [this](const Value&) {
                                                                           info_.state = eLegionBattle_NONE;
                                                                           info_.lastApplyTime = 0;
                                                                       }});
    ChatSocket::GetInstance().f_AddListener(
        SC_LegionBattleDefenceList, this,
        [this](int isEnemy, int gate, std::span<const LegionBattleDefenderMsg> players) {
            // Gates are looked up with at(gate - 1), so a number outside 1 to 4 throws.
            auto& defenders = (isEnemy ? m_EnemyPoolDt : m_SelfPoolDt).f_GetGateNode(gate).m_DefenderNodes;
            defenders.resize(std::max(defenders.size(), players.size()));  // a short list tells the first
            // With seven defenders held and two told, the first two are overwritten and the other
            // five stay. The broadcast comes after the copy, so its listeners read the new list.
            std::ranges::copy(players, defenders.begin());
            uiMessages().f_Broadcast(UIMessageDef::UI_LEGION_BATTLE_DEFENCE_LIST_UPDATE);
        });
}

void LegionBattlePool::f_LegionBattleInit(SocketCallbackDT callbacks) {
    f_Request(CS_LegionBattleInit, {}, std::move(callbacks));
}

int LegionBattlePool::f_GetLevelToSignUp() {
    return GameTools::f_GetGameParam(eParam_LegionBattleLevel).iParam1;
}
bool LegionBattlePool::f_IsEnableSignUp(int legionLv, int memberNum) {
    const int level = f_GetLevelToSignUp();
    // A level of 0 means that no guild can sign up, not that all can.
    return level && legionLv >= level && memberNum >= LegionConst::LEGION_BATTLE_SIGNUP_MEMBERNUM_LIMIT;
}
void LegionBattlePool::f_LegionBattleApply(SocketCallbackDT callbacks) {
    f_Request(CS_LegionBattleApply, {}, std::move(callbacks));
}

std::string LegionBattlePool::f_GetBattleDays() {
    return f_GetWeekdays(LegionConst::LEGION_BATTLE_BEGIN_DAYOFWEEKS);
}

// Whoever signs up after noon is too late for that day.
LegionBattlePool::Window LegionBattlePool::f_GetBattleTime(std::int64_t time, int lastApplyTime) {
    constexpr int kBegin = LegionConst::LEGION_BATTLE_BEGIN_HOUR * 3600;
    constexpr int kEnd =
        LegionConst::LEGION_BATTLE_END_HOUR * 3600 + LegionConst::LEGION_BATTLE_END_Minute * 60;
    // Tries each day from today's midnight on. The loop ends only because some weekday is in the
    // list; an empty list would keep it running.
    for (auto day = GameTools::f_GetZeroTimestamp(time);; day += BaseTools::kDay) {
        const Window window{day + kBegin, day + kEnd};
        // For a window from 100 to 200 and a time of 150, a sign-up at 90 or exactly 100 keeps the
        // window, while one at 120 or none at all moves on to the next battle day. At 200 the
        // battle is still on, at 201 it is over.
        const bool isTooLate =
            time > window.end || lastApplyTime > window.begin || (time >= window.begin && !lastApplyTime);
        if (std::ranges::count(LegionConst::LEGION_BATTLE_BEGIN_DAYOFWEEKS,
                               BaseTools::f_GetDayOfWeekByTime(day)) &&
            !isTooLate)
            return window;
    }
}

i32 LegionBattlePool::now() { return GameSocket::GetInstance().f_GetServerTime(); }
// Also false for a guild that hasn't signed up, even while others fight, because its window has
// then moved to a later day. Both ends belong to the battle.
bool LegionBattlePool::f_IsInBattleTime() const {
    const auto [begin, end] = f_GetBattleTime();
    return begin <= now() && now() <= end;
}

void LegionBattlePool::f_LegionBattleDefenceList(bool isEnemy, LegionBattleGateType gate,
                                                 SocketCallbackDT callbacks) {
    f_Request(CS_LegionBattleDefenceList, CreateSocketBuf(int{isEnemy}, int{gate}), std::move(callbacks));
}

void LegionBattlePool::f_LegionBattleChallenge(LegionBattleGateType gate, int idx, int starNum,
                                               SocketCallbackDT callbacks) {
    // Cleared before sending, so that the stars of an earlier fight can't be taken for the result
    // of this one.
    m_iChallengeRet.reset();
    RuntimeValues::m_CurBattleConfig.f_UpdateInfo(eFight_LegionBattle, gate, 0, 0);
    f_Request(CS_LegionBattleChallenge,
              CreateSocketBuf(int{gate}, static_cast<std::uint8_t>(idx), static_cast<std::uint8_t>(starNum)),
              std::move(callbacks));
}

int LegionBattlePool::f_GetAwardByStar(int starNum) {
    constexpr auto& kAwards = LegionConst::LEGION_BATTLE_AWARD_STAR;
    // A count outside the table gives 0. The test for negatives has to come before the cast, which
    // would turn -1 into a huge index.
    return starNum >= 0 && starNum < std::ssize(kAwards) ? kAwards[static_cast<std::size_t>(starNum)] : 0;
}

const PassedOn passedOn{CS_LegionBattleDefenceList};
const PoolOf legionBattlePool(DataPool::m_LegionBattlePool);
