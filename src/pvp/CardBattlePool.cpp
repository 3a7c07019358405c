/*
 * Keeps what the server tells about the card battle and works out from its clock which part of the
 * day it is. The request methods only send; the listeners set up in the constructor store what
 * comes back, so new data is in the pool once its message has arrived. The state is computed at
 * each call and not stored, so it changes without any event.
 */
#include "pvp/CardBattlePool.h"

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/PoolOf.h"
#include "core/ui/SystemOpen.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "tables/GeneralTables.h"

namespace {

i32 now() { return GameSocket::GetInstance().f_GetServerTime(); }
}  // namespace

CardBattlePool::CardBattlePool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_CrossCardBattleInfor, this, [this](const CardBattleInfoMsg& info) {
        info_ = info;
        isOfToday_ = true;
    });
    server.f_AddListener(SC_CrossCardBattleRandCard, this, [this](const std::array<i32, 20>& cards) {
        team_.assign(cards.begin(), cards.end());
        // The pause runs from the arrival of the cards and by the server's time, so the clock of
        // the device has no say in it.
        m_NextRefreshTeam = now() + 30;
    });
    server.f_AddListener(SC_CrossCardBattlePlayer, this,
                         [this](const std::array<CardBattleEnemyPoolDT, 4>& enemies) {
                             enemies_.assign(enemies.begin(), enemies.end());
                             // The message has room for exactly four rivals. A place without one
                             // has iId 0, so two rivals and two empty places give a list of two.
                             std::erase_if(enemies_, [](const auto& enemy) { return !enemy.iId; });
                             m_NextRefreshEnemy = now() + 10;
                         });
    server.f_AddListener(SC_CrossCardBattleFormation, this, [this](const CardBattleCloth& cloth) {
        // A formation from the server also replaces the attack order, so what the player
        // rearranged before it is gone.
        defence_ = AtkClothList = cloth;
        m_NextSetDefCloth = now() + 10;
    });
    gameMessages().f_AddListener(MessageDef::TheNextDay, {this, [this](const Value&) {
                                                              // If the new day's figures came before this event,
                                                              // they stand. Otherwise the wins and losses are
                                                              // yesterday's and start again from zero.
                                                              if (*isOfToday_) return;
                                                              info_.iWinningTimes = info_.iLostingTimes = 0;
                                                          }});
}

CardBattlePool::Window CardBattlePool::f_GetApplyTime() {
    // 535 minutes from 9:00 end at 17:55, five minutes before the built-in start of the fights.
    return windowOf({eParam_CardBattleApply, 9, 0, 535, 0});
}
CardBattlePool::Window CardBattlePool::f_GetBattleTime() {
    return windowOf({eParam_CardBattleFight, 18, 0, 360, 0});
}

// An hour, a minute, and how many minutes from then on, unless the table says otherwise.
CardBattlePool::Window CardBattlePool::windowOf(GameParamDT time) {
    // A row replaces all the built-in numbers together, not one by one.
    if (const auto row = tables::m_GameParamSC.f_GetSC(time.iId)) time = *row;
    const auto begin = GameTools::f_GetZeroTimestamp(now()) + time.iParam1 * 3600 + time.iParam2 * 60;
    return {begin, begin + time.iParam3 * 60};
}

std::vector<int> CardBattlePool::f_GetWeekdays() {
    const auto on = tables::m_GameParamSC.f_GetSC(eParam_CardBattleWeekdays);
    if (!on) return {0, 1, 2, 3, 4, 5, 6};
    std::vector<int> days{on->iParam1, on->iParam2, on->iParam3, on->iParam4};
    // The row has four places, and -1 marks one that is not used: 1, 3, 5, -1 leaves three days.
    std::erase(days, -1);
    return days;
}

CardBattleState CardBattlePool::f_GetState() const {
    using enum CardBattleState;
    const int time = now(), today = BaseTools::f_GetTotalDaysByTime(time);
    // With an iParam2 of 7, a server opened on day 100 has its first battle on day 107 at the
    // earliest.
    if (today - BaseTools::f_GetTotalDaysByTime(GameTools::OpenSeverTime) <
        GameTools::f_GetGameParam(EM_SysOpenLevel::CardBattle).iParam2)
        return Invalid;
    if (!std::ranges::count(f_GetWeekdays(), BaseTools::f_GetDayOfWeekByTime(time))) return Invalid;
    const auto apply = f_GetApplyTime(), battle = f_GetBattleTime();
    // Both ends belong to a part: at exactly 17:55:00 he may still apply, and the time between
    // begins a second later.
    if (apply.begin <= time && time <= apply.end) return InApply;
    if (apply.end < time && time < battle.begin) return BetweenApplyBattle;
    return battle.begin <= time && time <= battle.end ? InBattle : Invalid;
}

void CardBattlePool::f_RefreshCardTeam(SocketCallbackDT callbacks) {
    f_Request(CS_CrossCardRandCard, CreateSocketBuf(0), std::move(callbacks));
}
void CardBattlePool::f_SetDefClothArray(const CardBattleCloth& cloth, SocketCallbackDT callbacks) {
    f_Request(CS_CrossCardSaveFormation, CreateSocketBuf(cloth), std::move(callbacks));
}
void CardBattlePool::f_RefreshEnemyList(SocketCallbackDT callbacks) {
    f_Request(CS_CrossCardRandUser, CreateSocketBuf(0), std::move(callbacks));
}

const PoolOf cardBattlePool(DataPool::m_CardBattlePool);
