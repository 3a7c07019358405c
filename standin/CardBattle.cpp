/*
 * Runs a daily contest with heroes drawn by chance. A player draws a team, lines up some of it,
 * looks for enemies and challenges them, and the records for all this are kept for the day.
 * Drawing anew and lining up have their hours, and fighting has others, which mustBe checks. Both
 * sides are built by the lineupOf here, at one level and without equipment, so only the choice of
 * heroes and chance decide. The last fight of the day also posts the award.
 */
#include "battle/BattleDataPool.h"
#include "framework/util/BaseTools.h"
#include "heroes/RolePropertyTools.h"
#include "pvp/CardBattlePool.h"
#include "standin/Battle.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"

// The battle in which all have heroes that fall to them by chance, each as strong as another.
namespace {
// kAward must not be above kFights, or the award would never be reached.
constexpr int kFights = 10, kNewTeams = 5, kAward = 10;  // a day; after so many fights there is one
constexpr int kLevel = 60;                               // of all heroes there

using Team = std::array<i32, 20>;
const KeptRecord<Team> kTeam{"cardBattleTeam", SC_CrossCardBattleRandCard, Kept::ForTheDay};
const KeptRecord<CardBattleCloth> kDefence{"cardBattleDefence", SC_CrossCardBattleFormation, Kept::ForTheDay};
struct Today {
    u8 refreshed, wins, losses;
};
const KeptRecord<Today> kToday{"cardBattleToday", 0, Kept::ForTheDay};
const KeptRecord<std::array<CardBattleEnemyPoolDT, 4>> kEnemies{"cardBattleEnemies", SC_CrossCardBattlePlayer,
                                                                Kept::ForTheDay};

// On some days it has its hours: first to line up, and then to fight. Rows of GameParamDT say when.
void mustBe(Player& player, EM_GameParam hours) {
    const auto& days = *tables::m_GameParamSC.f_GetSC(eParam_CardBattleWeekdays);
    const auto& [_, hour, minute, minutes, none] = *tables::m_GameParamSC.f_GetSC(hours);
    // Counted in minutes of the day, and the last minute still belongs to it. A row with 20, 30
    // and 60 begins at 1230 and lets players in up to 1290, which is 21:30.
    const int begins = hour * 60 + minute;
    const int now = BaseTools::f_GetSecondOfDayByTime(player.realm.now()) / 60;
    const int today = BaseTools::f_GetDayOfWeekByTime(player.realm.now());
    const auto on = {days.iParam1, days.iParam2, days.iParam3, days.iParam4};
    if (!std::ranges::count(on, today) || now < begins || now > begins + minutes) refuse(eOR_OutOfTimeRange);
}

Team drawTeam(Player& player) {
    // The list is built anew for every team, so two draws may share heroes.
    std::vector<int> heroes;
    for (const auto& hero : tables::m_CardSC.f_GetAll())
        if (hero.iCardType != 1) heroes.push_back(hero.iId);
    Team drawn;
    for (auto& hero : drawn) hero = player.drawOut(heroes);
    return drawn;
}

void tell(Player& player) {
    // Kept are the numbers used up, but the client gets those that remain for fights and new
    // teams: after 3 wins and 2 losses it is told 5 fights.
    const auto& [refreshed, wins, losses] = player[kToday];
    player.tell(SC_CrossCardBattleInfor,
                CardBattleInfoMsg{{static_cast<std::uint8_t>(kFights - wins - losses)},
                                  {static_cast<std::uint8_t>(kNewTeams - refreshed)},
                                  wins,
                                  losses});
}
void ask(Player& player, int /*always0*/) {
    // A zero in front means that no team has been drawn today. This first one is not counted in
    // refreshed.
    if (auto& team = player[kTeam]; !team.front()) team = drawTeam(player);
    player.tell(SC_CrossCardBattleFormation, player[kDefence]);
    tell(player);
}

void renewTeam(Player& player, int /*always0*/) {
    mustBe(player, eParam_CardBattleApply);
    auto& refreshed = player[kToday].refreshed;
    if (refreshed >= kNewTeams) refuse(eOR_TimesLimit);
    refreshed = static_cast<std::uint8_t>(refreshed + 1);
    player[kTeam] = drawTeam(player);
    tell(player);
}

// Only heroes of his team, or whom he has lined up before, and none of them twice.
void lineUp(Player& player, const CardBattleCloth& cloth) {
    mustBe(player, eParam_CardBattleApply);
    // Heroes of the lineup before stay allowed after a new draw. Once one is left out and is not
    // in the present team, he cannot come back. Zero is an empty place and may occur more than
    // once.
    const auto& team = player[kTeam];
    const auto& before = player[kDefence];
    for (const int hero : cloth)
        if (hero && ((!std::ranges::count(team, hero) && !std::ranges::count(before, hero)) ||
                     std::ranges::count(cloth, hero) > 1))
            refuse(eOR_CardError);
    if (cloth == CardBattleCloth{}) refuse(eOR_ParamErr);
    player[kDefence] = cloth;
}

// Others have drawn as often as he has, and choose their best as well.
CardBattleCloth chooseBest(Player& player) {
    std::set<int> drawn;
    // The first team counts too, so with refreshed at 2 there are three draws. The set drops
    // heroes who were drawn twice.
    for (int draws = 0; draws <= player[kToday].refreshed; ++draws)
        for (const int hero : drawTeam(player)) drawn.insert(hero);
    std::vector<int> heroes(drawn.begin(), drawn.end());
    // The best quality comes first. Among equals the smaller id stays ahead, as the set had sorted
    // them and the sort is stable.
    std::ranges::stable_sort(heroes, std::greater(),
                             [&](int hero) { return tables::m_CardSC.f_GetSC(hero)->iImportant; });
    CardBattleCloth cloth;
    std::copy_n(heroes.begin(), cloth.size(), cloth.begin());
    return cloth;
}

void findEnemies(Player& player, int /*always0*/) {
    // Enemies can be looked for at any hour, but only with a lineup of one's own. Each search
    // replaces all earlier enemies, and challenge accepts no others.
    if (player[kDefence] == CardBattleCloth{}) refuse(eOR_CrossCardBattleNoRegedit);
    for (auto& enemy : player[kEnemies]) {
        const auto id =
            rivalId(1 + player.random(kRivals), static_cast<Home>(player.random(Realm::kServers)));
        enemy = {{id}, {serverOf(player.realm, id)}, chooseBest(player), rivalName(id)};
    }
}

Lineup lineupOf(Player& player, const CardBattleCloth& cloth) {
    const UseServer own(player);
    Lineup lineup;
    for (int place = -1; const int id : cloth) {
        // Moves on for empty places as well, so that each hero fights where he was put.
        ++place;
        if (!id) continue;
        // All else stays zero, so neither evolution nor equipment of the player's real hero gets
        // in.
        CardPoolDT hero{};
        hero.m_iTempleteId = id;
        hero.m_iLv = kLevel;
        lineup.push_back(heroFighter(place, id, f_GetOwnProperty(hero)));
    }
    return lineup;
}

void challenge(Player& player, i64 id) {
    mustBe(player, eParam_CardBattleFight);
    auto& [_, wins, losses] = player[kToday];
    const auto& enemies = player[kEnemies];
    const auto enemy = std::ranges::find_if(enemies, [&](const auto& each) { return each.iId == id; });
    if (enemy == enemies.end()) refuse(eOR_ParamErr);
    if (wins + losses >= kFights) refuse(eOR_TimesLimit);
    // These lineups go straight into the fight, not through the one that takes a Player, so the
    // record has to be told here.
    const auto result = fight(lineupOf(player, player[kDefence]), lineupOf(player, enemy->ClothPoolDtList),
                              player.random(), std::string(enemy->PlayerName));
    player.tell(SC_FightRet, result.record);
    auto& counted = result.isWin ? wins : losses;
    counted = static_cast<std::uint8_t>(counted + 1);
    // The sum grows by one with each fight and stops at kFights, so it meets this number once a
    // day. With 7 wins the text becomes 1;7;140#1;8;70000, and with none it is 1;7;20#1;8;10000.
    if (wins + losses == kAward) {
        constexpr int kReason = 8;                 // an AwardCentreDT, with the victories
        const int worth = std::max<int>(wins, 1);  // who has lost them all is paid as for one victory
        player.post(kReason, {wins}, thingsIn(fmt::format("1;7;{}#1;8;{}", 20 * worth, 10000 * worth)));
    }
    tell(player);
    player.tell(SC_CrossCardBattleResult, int{OR_Succeed}, u8{result.isWin});
}

const Feature cardBattle{{CS_CrossCardBattleInfor, ask},
                         {CS_CrossCardRandCard, renewTeam},
                         {CS_CrossCardSaveFormation, lineUp},
                         {CS_CrossCardRandUser, findEnemies},
                         {CS_CrossCardBattle, challenge}};
}  // namespace
