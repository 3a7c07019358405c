/*
 * Lets players find, share and fight rebel armies, and pays for damage, kills and the ranks of the
 * day. searchForRebel() puts a rebel into the finder's list; attack() and letFriendsHelp() both
 * build its army from the health that is left, fight it and write the loss back with hurt(), so
 * the wounds from all attackers add up. attack() also adds to the day's crusade, from which ranks
 * and exploit awards are read. Rewards for kills are posted, because the finder needn't be the one
 * who strikes.
 */
#include "standin/Rebels.h"

#include <bit>

#include "challenge/RebelArmyPool.h"
#include "core/util/BitTools.h"
#include "framework/util/BaseTools.h"
#include "standin/Battle.h"
#include "standin/Events.h"
#include "standin/Feature.h"
#include "standin/Friends.h"
#include "standin/Progress.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/ChallengeTables.h"
#include "tables/TaskTables.h"

// Rebel armies, which flee after a while. Who has found one can share it.
namespace {
using Property = RoleProperty;
enum Reason { Found = 2, Helped = 3, ExploitRank = 4, DamageRank = 5 };  // of what waits in the award centre

// His own by his id, and those that rivals among his friends share with him: these keep nothing themselves.
const KeptList<RebelPoolDT> kRebels{"rebels"};
// exploit is the sum of the day's attacks, mostDamage the best single one. Each number in taken
// marks ten awards in its decimal digits, so there is room for sixty.
struct Crusade {
    i32 exploit, mostDamage;
    std::array<i32, 6> taken;
};
const KeptRecord<Crusade> kCrusade{"crusade", 0, Kept::ForTheDay};
const KeptRecord<i32> kMostDamage{"mostCrusadeDamage"};  // on all days

bool isThere(Player& player, const RebelPoolDT& rebel) {
    // Both are asked, since a killed rebel may stay in the list until its time is up. At the end
    // time itself it has already fled.
    return rebel.hpPercent > 0 && player.realm.now() < rebel.m_EndTime;
}

// How many rivals among his friends have come since he called them.
const KeptRecord<i32> kHelpers{"rebelHelpers"};

// By a friend.
bool isShared(Player& player, const RebelPoolDT& rebel) {
    // iId is the finder, who is looked up among the friends of whoever asks. A shareTime of 0
    // means that it isn't shared.
    return rebel.shareTime && player[kFriends].find(rebel.iId);
}

RebelPoolDT makeRebel(Player& player, std::int64_t discoverer) {
    const auto deploys = tables::m_RebelArmyDeploySC.f_GetAll();
    std::vector<int> weights;
    // One weight for each row in the same order, because the number drawn is used as an index into
    // deploys.
    for (const auto& deploy : deploys) weights.push_back(deploy.iRandom);
    const auto& deploy = deploys[static_cast<std::size_t>(player.draw(weights))];
    // Gives 2, 3 or 4, with the weights 60, 30 and 10.
    const int quality = 2 + player.draw({60, 30, 10});
    // The level is the player's even for a rival's rebel, and at least the one at which rebel
    // armies open.
    return {{discoverer},
            {deploy.iId},
            {std::max(player.level(), player.opensAt(EM_SysOpenLevel::RebelArmyLevel))},
            {static_cast<std::uint8_t>(quality)},
            {RebelPoolDT::kFull},
            {player.realm.now() + deploy.iAwayTime},
            {}};
}

// Colour 3 brings the finder 300; a helper who kills it gets half of that, 150.
int prizeFor(const RebelPoolDT& rebel) { return 100 * rebel.m_Color; }
Things feats(int number) {
    return {{{static_cast<std::uint8_t>(EM_ResourceType::Money)}, {eUserAttr_BattleFeat}, {number}}};
}

// ---- The ranks of the day

int deedsOf(const Crusade& crusade, bool isDamage) { return isDamage ? crusade.mostDamage : crusade.exploit; }

// Deeds are stored as negative numbers, so plain sorting of the pairs puts the greatest first and,
// in a tie, the smaller id. tellBest() turns the sign back.
std::vector<std::pair<int, std::int64_t>> best(Realm& realm, bool isDamage) {
    constexpr int kRivalsThere = 60;
    const int most = isDamage ? 4'800'000 : 3'000'000;
    std::vector<std::pair<int, std::int64_t>> all;
    // Who has no deeds is left out, and so rankOf() gives him 0.
    for (auto& [_, each] : realm.players)
        if (const int deeds = deedsOf(each[kCrusade], isDamage)) all.emplace_back(-deeds, each.id());
    const int today = realm.midnight(realm.today());
    for (int place = 1; place <= kRivalsThere; ++place) {
        const auto id = rivalAt(realm, place);
        // What a rival reaches in a whole day: for damage, place 1 with a luck of 30 gets
        // 2,400,000 * 80 / 100 = 1,920,000. Luck is asked by id and day and not drawn from the
        // player's random numbers; soFar() then gets the bounds of the day to go with it.
        const int deeds = most / (place + 1) * (50 + luckOf(id, realm.today(), 100)) / 100;
        all.emplace_back(-soFar(realm, deeds, today, today + BaseTools::kDay), id);
    }
    std::ranges::sort(all);
    return all;
}
int rankOf(Player& player, bool isDamage) {
    const auto all = best(player.realm, isDamage);
    const auto own = std::ranges::find(all, player.id(), &std::pair<int, std::int64_t>::second);
    // Places beyond 200 are told as 200, which fits the single byte that tellDeeds() sends.
    return own == all.end() ? 0 : static_cast<int>(std::min<std::ptrdiff_t>(own - all.begin() + 1, 200));
}

void rewardRanks(Player& player) {
    // This runs on DayEnds, when the clock stands at the last second of the day that is over. So
    // it is that day's number, and kCrusade still holds its deeds.
    const int day = BaseTools::time_t2DateTime(player.realm.now()).day;
    for (const bool isDamage : {false, true}) {
        const int rank = rankOf(player, isDamage);
        // iRankDown is the smaller number of the two. Every band that holds the rank pays, as the
        // loop doesn't stop at the first.
        for (const auto& band : tables::m_RebelArmyRankAwardSC.f_GetAll())
            if (rank >= band.iRankDown && rank <= band.iRankUp)
                player.post(isDamage ? DamageRank : ExploitRank,
                            {rank, isDamage ? int{player[kCrusade].mostDamage} : day},
                            feats(isDamage ? band.iDmgNum : band.iExploitNum));
    }
}

void tellBest(Player& player, bool isDamage) {
    const auto all = best(player.realm, isDamage);
    CrusadeRebelRankMsg told{{player.id()}, {}};
    for (std::size_t place = 0; place < std::min(told.Info.size(), all.size()); ++place) {
        const auto& [deeds, id] = all[place];
        told.Info[place] = {{id}, {-deeds}};
        introduce(player, *player.realm.findById(id));
    }
    player.tell(isDamage ? SC_CrusadeRebelDmgRank : SC_CrusadeRebelExploitRank, told);
}
void tellBestDamage(Player& player, u8 /*always1*/) { tellBest(player, true); }
void tellBestExploit(Player& player, u8 /*always1*/) { tellBest(player, false); }

void tellDeeds(Player& player, u8 /*always1*/) {
    const auto& [exploit, mostDamage, taken] = player[kCrusade];
    player.tell(SC_CrusadeRebelInit, CrusadeRebelInitMsg{{},
                                                         exploit,
                                                         mostDamage,
                                                         {static_cast<std::uint8_t>(rankOf(player, false))},
                                                         {static_cast<std::uint8_t>(rankOf(player, true))},
                                                         taken});
}

// ---- The rebels

// Each is kept once: by who has found it, or for a rival by the player.
RebelPoolDT* find(Player& player, std::int64_t discoverer) {
    // A rival's id leads to the asker's own list, another id to that of its owner. An id of nobody
    // gives null, just like a finder without a rebel.
    auto* owner = isRival(discoverer) ? &player : player.realm.findById(discoverer);
    return owner ? (*owner)[kRebels].find(discoverer) : nullptr;
}

void list(Player& player, u8 /*always1*/) {
    constexpr std::size_t kRoom = 3;  // of the client. Those of players come first
    const auto rebels = player[kRebels];
    // Killed ones stay until their time is up, so a rival doesn't bring a new rebel right after
    // his last was beaten.
    rebels.removeIf([&](const RebelPoolDT& rebel) { return player.realm.now() >= rebel.m_EndTime; });
    // Rivals among his friends fill the room that is left, with one rebel each. His own counts
    // against kRoom as well.
    if (player.isOpen(EM_SysOpenLevel::RebelArmyLevel))
        for (const auto& [id] : player[kFriends])
            if (isRival(id) && !rebels.find(id) && rebels.size() < kRoom) rebels.add(makeRebel(player, id));
    // His own list goes in first, so among equals the stable sort below keeps it ahead of what
    // others share.
    std::vector<RebelPoolDT> all(rebels.begin(), rebels.end());
    for (auto& [_, each] : player.realm.players)
        if (const auto* rebel = each[kRebels].find(each.id());
            rebel && isShared(player, *rebel) && isThere(player, *rebel))
            all.push_back(*rebel);
    // False sorts before true: living rebels of players are (0, 0), living ones of rivals (0, 1),
    // and those that can't be fought come last. The cut to kRoom therefore drops these first.
    std::ranges::stable_sort(all, {}, [&](const RebelPoolDT& rebel) {
        return std::pair(!isThere(player, rebel), isRival(rebel.iId));
    });
    all.resize(std::min(all.size(), kRoom));
    for (const auto& rebel : all) introduce(player, *player.realm.findById(rebel.iId));
    player.tell(RC_CrusadeRebelList, listOf(all));
}

// Six heroes of the same strength, who have been hurt alike.
Lineup armyOf(const RebelPoolDT& rebel) {
    const auto strength = rebel.m_RebelArmy();
    // attack() has taken the tokens by now, but Realm::answer undoes that when a rule refuses.
    if (!strength) refuse(eOR_NotDT);
    Property property;
    property += std::array<PropertyBonus, 7>{{{Property::Atk, strength->iAtk},
                                              {Property::Def, strength->iPhyDef},
                                              {Property::MDef, strength->iMagDef},
                                              {Property::HitR, strength->iHitR},
                                              {Property::DodgeR, strength->iDodgeR},
                                              {Property::CritR, strength->iCritR},
                                              {Property::AntiknockR, strength->iAntiknockR}}};
    property.f_AddProperty(Property::Hp, strength->lHp);
    Lineup army;
    for (const int hero : BaseTools::f_String2ArrayInt(rebel.m_RebelArmyDeploy()->szMonsterId)) {
        army.push_back(heroFighter(static_cast<int>(army.size()), hero, property));
        // Each starts with the share of lHp that is left, such as half of it at half of kFull. The
        // least is 1, so that rounding down sends nobody in dead.
        army.back().hp = std::max<std::int64_t>(strength->lHp * rebel.hpPercent / RebelPoolDT::kFull, 1);
    }
    return army;
}

void hurt(RebelPoolDT& rebel, const Lineup& army, const FightResult& attack) {
    // The 6 must match the number of heroes that armyOf() reads from the deploy row.
    const double most = static_cast<double>(army.front().property.f_GetProperty(Property::Hp)) * 6;
    // With 1,000 Hp for each hero, a damage of 1,500 is 1,500 / 6,000 and costs a quarter of
    // kFull.
    const double lost = static_cast<double>(attack.damage) / most * RebelPoolDT::kFull;
    // The cast rounds down, so even a scratch costs a whole point. Without a win at least 1 is
    // left, for at 0 the rebel counts as killed.
    rebel.hpPercent = attack.isWin ? 0 : std::max(static_cast<int>(rebel.hpPercent - lost), 1);
}
void rewardFinder(Player& finder, const RebelPoolDT& rebel) {
    finder.post(Found, {rebel.m_iTempleteId, rebel.m_Color}, feats(prizeFor(rebel)));
}

void attack(Player& player, i64 /*himself*/, i64 discoverer, u8 isAllOut) {
    constexpr int kAllOut = 10'000;  // so much more damage, in ten-thousandths
    auto* rebel = find(player, discoverer);
    if (!rebel) refuse(eOR_CrusadeRebelDisscoverNotFound);
    const bool isOwn = discoverer == player.id();
    // A rival's rebel needs no sharing, since find() has taken it from the player's own list.
    if (!isOwn && !isRival(discoverer) && !isShared(player, *rebel)) refuse(eOR_CrusadeRebelNotShare);
    if (player.realm.now() >= rebel->m_EndTime) refuse(eOR_CrusadeRebelHasRun);
    if (rebel->hpPercent <= 0) refuse(eOR_CrusadeRebelHasKilled);
    const int cost = f_GetCrusadeCost(isAllOut, player.realm.now());
    if (player.money(eUserAttr_CrusadeToken) < cost) refuse(eOR_ResLimit);
    player.pay(eUserAttr_CrusadeToken, cost);

    Property help;
    if (isAllOut) help.f_AddProperty(Property::DamageR, kAllOut);
    // Built before hurt() changes the rebel, and handed to hurt() again, which measures the damage
    // against its full Hp.
    const auto army = armyOf(*rebel);
    const auto result = fight(player, army, {}, {}, help);
    hurt(*rebel, army, result);

    // Capped to fit an int, which ends at 2,147,483,647. The reply still carries the full damage.
    const int damage = static_cast<int>(std::min<std::int64_t>(result.damage, 2'000'000'000));
    // A damage of 500,000 gives an exploit of 50,000 and earns 20 + 25 = 45 feats at once, whether
    // he wins or not.
    const int exploit = damage / 10, earned = 20 + damage / 20'000;
    auto& crusade = player[kCrusade];
    crusade.exploit = crusade.exploit + exploit;
    crusade.mostDamage = std::max<int>(crusade.mostDamage, damage);
    player[kMostDamage] = std::max<int>(player[kMostDamage], damage);
    player.give(EM_ResourceType::Money, eUserAttr_BattleFeat, earned);
    player.did<EM_DailyTaskCondition::CrusadeRebel>();
    // The last flag is set for his own rebel when it has survived and isn't shared yet, so when
    // share() is still open to him.
    player.tell(SC_CrusadeRebelRet, CrusadeRebelRetMsg{{result.isWin},
                                                       {static_cast<std::uint64_t>(result.damage)},
                                                       {static_cast<std::uint32_t>(exploit)},
                                                       {earned},
                                                       {isOwn && !result.isWin && !rebel->shareTime}});
    if (!result.isWin) return;
    // A rival gets nothing, as he keeps nothing. A finder who strikes the last blow himself is
    // paid here, and not as a helper below.
    if (auto* finder = isRival(discoverer) ? nullptr : player.realm.findById(discoverer))
        rewardFinder(*finder, *rebel);
    // The 64 bits of the finder's id are posted as two ints, with no bit lost.
    if (!isOwn)
        player.post(Helped, std::bit_cast<std::array<int, 2>>(std::int64_t{discoverer}),
                    feats(prizeFor(*rebel) / 2));
}

void share(Player& player, int /*always0*/) {
    auto& rebel = player.get(kRebels, player.id(), eOR_CrusadeRebelDisscoverNotFound);
    if (!isThere(player, rebel)) refuse(eOR_CrusadeRebelHasRun);
    if (rebel.shareTime) refuse(eOR_TimesLimit);
    // letFriendsHelp() counts the arrivals from this moment, and so the number of helpers starts
    // from 0 again with it.
    rebel.shareTime = player.realm.now();
    player[kHelpers] = {};
    player.did<EM_DailyTaskCondition::ShareCrusadeRebel>();
}

// Whom he has called: those friends who aren't played come one after the other, and each attacks once.
void letFriendsHelp(Player& player) {
    constexpr int kOnTheWay = 60;
    auto* rebel = player[kRebels].find(player.id());
    if (!rebel || !rebel->shareTime) return;
    auto& came = player[kHelpers];
    // number counts the rivals in the order of the friend list. With came at 1 the first is passed
    // over and the next becomes number 2, who arrives 120 seconds after the sharing. If much time
    // has passed since the last call, several fight in one go.
    for (int number = 0; const auto& [id] : player[kFriends]) {
        if (!isRival(id) || number++ < came) continue;
        const int arrives = rebel->shareTime + number * kOnTheWay;
        // Those after him arrive later still, so the loop can end. Whoever was due before the end
        // time still fights when this runs after it, though the rebel is gone for everybody else.
        if (rebel->hpPercent <= 0 || arrives > std::min<int>(player.realm.now(), rebel->m_EndTime)) return;
        came = number;
        const auto army = armyOf(*rebel);
        hurt(*rebel, army, fight(lineupOf(*player.realm.findById(id)), army, player.random()));
        // Paid once: a dead rebel ends the loop above, in this call and in later ones.
        if (rebel->hpPercent <= 0) rewardFinder(player, *rebel);
    }
}

// ---- What exploits bring

// One of them by its number from 1, or all with 0.
Things takeAwards(Player& player, int which) {
    const auto bands = tables::m_ExploitLvSC.f_GetAll();
    // Takes the first band whose iLv reaches his level, which needs the table in rising order.
    // Above all of them the last band holds, so the table mustn't be empty.
    const auto found =
        std::ranges::find_if(bands, [&](const auto& band) { return band.iLv >= player.level(); });
    const int band = (found == bands.end() ? bands.back() : *found).iId;
    auto& crusade = player[kCrusade];
    Things things;
    int number = 0;
    for (const auto& row : tables::m_ExploitAwardSC.f_GetAll()) {
        if (row.iLvId != band) continue;
        // The 13th award has number 12 here and is digit 3 of taken[1]; a 61st would make at()
        // throw. The digits go by number and not by band, so an award stays taken when a new level
        // moves him to another band that day.
        auto& taken = crusade.taken.at(static_cast<std::size_t>(number / 10));
        const int digit = number % 10 + 1;
        ++number;
        // number has been raised already, so it matches a which that counts from 1.
        if ((which && which != number) || crusade.exploit < row.iRequirement ||
            BitTools::Digit(taken, digit, 10))
            continue;
        // Marks the award as taken before anybody has it, so the caller must hand out the things
        // it gets back.
        BitTools::CountDigit(taken, digit, 10);
        add(things, {&row.award, 1});
    }
    return things;
}
void takeAward(Player& player, u8 which) {
    const auto things = takeAwards(player, which);
    if (things.empty()) refuse(eOR_NotAllowBuyCond);
    player.give(things);
}
// Collects what he has earned and not fetched, but just when isLast is set, since takeAwards()
// marks everything it returns.
const Untaken awards(
    [](Player& player, bool isLast, Things& left) {
        if (isLast) add(left, takeAwards(player, 0));
    },
    Kept::ForTheDay);

// He has just found one, and has done something today already.
void beginFarAhead(Player& player) {
    player[kRebels].add(makeRebel(player, player.id()));
    player[kCrusade] = {{340'000}, {910'000}, {}};
}

// Uses the record of all days, for the one in kCrusade is forgotten when the day ends.
const Progress progress{0, eSevenDay_Rebels_Dam_Max,
                        [](Player& player, const SevenActivityTaskDT&) { return int{player[kMostDamage]}; }};

// rewardRanks() needs DayEnds, which Realm::beginTime follows before it forgets the day's crusade.
// Helpers come with TimePasses, thus along with the player's own requests.
const Feature rebels{{CS_CrusadeRebelInit, tellDeeds},
                     {CR_CrusadeRebelList, list},
                     {CR_CrusadeRebel, attack},
                     {CS_CrusadeRebelShare, share},
                     {CS_CrusadeRebelExploitAward, takeAward},
                     {CS_CrusadeRebelDmgRank, tellBestDamage},
                     {CS_CrusadeRebelExploitRank, tellBestExploit},
                     {DayEnds, rewardRanks},
                     {TimePasses, letFriendsHelp},
                     {SampleMade, beginFarAhead}};
}  // namespace

void searchForRebel(Player& player) {
    constexpr int kOutOf = 4;
    const auto* last = player[kRebels].find(player.id());
    // The number is drawn only when the rest allows a find, and just a 0 goes on from here.
    if (!player.isOpen(EM_SysOpenLevel::RebelArmyLevel) || (last && isThere(player, *last)) ||
        player.random(kOutOf))
        return;
    // find() goes by the finder's id, so his old rebel must leave before the new one comes in
    // under the same id.
    if (last) player[kRebels].remove(*last);
    player.tell(SC_CrusadeRebelTrigger, player[kRebels].add(makeRebel(player, player.id())));
}
