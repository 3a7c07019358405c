/*
 * Keeps what both battles between servers have in common and answers the pages from it. The rules
 * handed to the constructor name one battle's commands, tables and texts, so nothing here depends
 * on which battle it is. The server's info message replaces the whole record in onInfo, and the
 * zone, title, award and price are looked up from that record on each call. A match forgets the
 * last opponent before it starts the fight, and f_Meet fills in the new one.
 */
#include "pvp/CrossBattlePool.h"

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/util/FormulaTools.h"
#include "heroes/TeamPool.h"
#include "tables/GeneralTables.h"

namespace {
template <class Row>
std::string_view nameIn(const Table<Row>& table, int id) {
    const auto row = table.f_GetSC(id);
    return row ? row->szName : "";
}
template <class Row>
RowRef<Row> rowOrFirst(const Table<Row>& table, int id) {
    // An id without a row falls back to row 1, so the result is null only if that row is missing
    // too.
    const auto row = table.f_GetSC(id);
    return row ? row : table.f_GetSC(1);
}
}  // namespace

CrossBattlePool::CrossBattlePool(const Rules& rules)
    : f_BattleInit(rules.CS_Infor),
      m_Fight(rules.fight, rules.CS_Battle, rules.SC_Result),
      rules_(rules),
      askSelf_(rules.CS_RankSelf) {
    constexpr int kPages = 10;
    // Each zone of the table gets its list here; f_HearRank drops rows that come for a zone
    // without one. The lambda copies the id, so it does not depend on the loop's reference.
    for (const CrossServerBattleZoneDT& zone : rules.zones.f_GetAll())
        RankDict.try_emplace(
            zone.iId, kPages, rules.isOldRank, [this, id = zone.iId](int page, SocketCallbackDT callbacks) {
                f_Request(rules_.CS_Rank,
                          CreateSocketBuf(static_cast<std::int16_t>(id), static_cast<std::uint8_t>(page)),
                          std::move(callbacks));
            });
    GameSocket::GetInstance().f_AddListener(rules.SC_Infor, this, &CrossBattlePool::onInfo);
    // If the new day's info came before this message, its counts are already right and must not be
    // set to zero.
    gameMessages().f_AddListener(MessageDef::TheNextDay, {this, [this](const Value&) {
                                                              if (*isOfToday_) return;
                                                              info_.iBuyTimes = 0;
                                                              info_.iWinningTimes = 0;
                                                          }});
}

RowRef<CrossServerBattleZoneDT> CrossBattlePool::ZoneTemplate() const {
    return rowOrFirst(rules_.zones, info_.iZone);
}
RowRef<CrossServerBattleTitleDT> CrossBattlePool::TitleTemplate() const {
    return rowOrFirst(rules_.titles, info_.iCrossLv);
}

int CrossBattlePool::f_GetTitleAward() const {
    for (const auto& award : rules_.awards.f_GetAll())
        if (award.iZoneId == info_.iZone && award.iTitleId == info_.iCrossLv) return award.iAward;
    return 0;
}
std::string_view CrossBattlePool::f_GetTitleName(int id) const { return nameIn(rules_.titles, id); }
std::string_view CrossBattlePool::f_GetZoneName(int id) const { return nameIn(rules_.zones, id); }
std::string_view CrossBattlePool::f_GetServerName(int serverId) const {
    return tables::m_ServerInforSC.f_GetText(serverId, rules_.serverName);
}

// It comes after each fight, which was still in the zone before.
void CrossBattlePool::onInfo(const CrossBattleInfoMsg& info) {
    constexpr int kMost = 10;
    if (const auto zone = ZoneTemplate()) {
        // Worked out before info_ is replaced, because ZoneTemplate must still give the zone of
        // the fight. Wins after the first add to the award, at most ten times: an award of 20 with
        // 5 a step and 4 wins in a row gives 20 + 5 * 3 = 35. A row of 0 is clamped to no extra
        // instead of a negative one.
        winScore_ =
            zone->iWinAward + zone->iWinSteakAward * std::clamp<int>(info.iWinningTimes - 1, 0, kMost);
        loseScore_ = zone->iLoseAward;
    }
    info_ = info;
    isOfToday_ = true;
    // Sent after the record is stored, so that a listener that reads the pool finds the new
    // counts.
    uiMessages().f_Broadcast(rules_.timesUpdate, int{info.iBuyTimes});
}

void CrossBattlePool::f_MatchBattle(SocketCallbackDT callbacks) {
    // Cleared first, so that an opponent found here belongs to this match and not to the last.
    EnemyInfo.reset();
    m_Fight.f_Start({}, std::move(callbacks));
}

void CrossBattlePool::f_Meet(std::int64_t id, int server, const CrossPlayerMsg& enemy) {
    EnemyInfo = {
        id, server, enemy.iTempId, enemy.uFrameId, enemy.power, enemy.lv, std::string(enemy.szRoleName)};
}

int CrossBattlePool::BattleBuyTimesLimit() const {
    return DataPool::m_RechargePool->f_GetCurLvVipPriValue(rules_.buyTimes);
}
int CrossBattlePool::f_GetBuyCost(int times) const {
    constexpr int kStep = 10;
    const auto param = tables::m_GameParamSC.f_GetSC(rules_.gameParam);
    return FormulaTools::f_BattleBuyTimesCost(param ? param->iParam3 : kStep, info_.iBuyTimes, times);
}
void CrossBattlePool::f_BuyTimes(int times, SocketCallbackDT callbacks) {
    f_Request(rules_.CS_BuyTims, CreateSocketBuf(static_cast<std::uint8_t>(times)), std::move(callbacks));
}

// It is as old as the ranking.
void CrossBattlePool::f_RankListSelf(SocketCallbackDT callbacks) {
    const i32 now = GameSocket::GetInstance().f_GetServerTime();
    // The same time stands for both moments, so this is true only under a rule that calls even a
    // fresh first page old. A rule that compares days finds them equal and lets the earlier answer
    // stand.
    if (rules_.isOldRank(now, now, true)) askSelf_.f_Forget();
    askSelf_(std::move(callbacks));
}

std::optional<CrossRankPoolDT> CrossBattlePool::SelfRankInfo() const {
    // A copy is completed, so the stored answer stays as the server sent it, while title and power
    // are those of this moment.
    auto self = selfRank_;
    if (self) {
        self->m_TitleId = info_.iCrossLv;
        self->m_PlayerPower = DataPool::m_TeamPool->f_GetTotalBattlePower();
    }
    return self;
}
