/*
 * Keeps a guild's experience, level, daily sacrifices and skills, and ranks the guilds. A
 * sacrifice goes through sacrificeFor, which raises the guild's progress of the day and passes the
 * rest to contribute and addExp; both of these tell the guild. Progress opens the day's chests,
 * while experience pays for levels and for opening skills. The handlers sacrifice and takeChest
 * call beginDay first, so that a member's marks from an earlier day are gone. The first beginDay
 * of a day in the realm also lets each guild grow through growAlone.
 */
#include "core/util/BitTools.h"
#include "framework/util/BaseTools.h"
#include "guild/LegionRankPool.h"
#include "guild/LegionSkillPool.h"
#include "standin/Battle.h"
#include "standin/Events.h"
#include "standin/Feature.h"
#include "standin/Guild.h"
#include "standin/Progress.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/GuildTables.h"
#include "tables/TaskTables.h"

// How guilds grow: by what their members sacrifice each day. And what members learn there.
namespace {
struct Amount {
    i64 iId;
    i32 amount;
};
const KeptList<Amount> kSacrificed{"guildSacrificed", 0, 0, Kept::ForTheDay};  // by guild
const KeptList<Amount> kGiven{"guildGiven", 0, 0, Kept::ForTheDay};            // by member

// Makes the entry if the id has none, so even reading through this writes to the list.
i32& amountOf(Realm& realm, const KeptList<Amount>& list, std::int64_t id) {
    return realm.commons()[list].findOrAdd(id).amount;
}

LegionSacrificeMsg stateOf(Realm& realm, const Guild& guild) {
    const auto* sacrificed = realm.commons()[kSacrificed].find(guild.iId);  // null: the day has yet to begin
    // The message has one byte for it: 300 goes out as 255, while the kept amount counts on.
    const int progress = sacrificed ? std::min<int>(sacrificed->amount, 255) : 0;
    return {{static_cast<std::uint8_t>(progress)}, guild.level, guild.exp};
}
void tellState(Player& player) { player.tell(SC_LegionInit, stateOf(player.realm, guildOf(player))); }

void sacrificeFor(Realm& realm, std::int64_t member, Guild& guild, const LegionSacrificeDT& row, int times) {
    auto& progress = amountOf(realm, kSacrificed, guild.iId);
    // Progress rises by the plain amount, whereas times, for a lucky sacrifice, multiplies
    // contribution and experience. It comes first because addExp tells the guild a state that
    // includes progress.
    progress = progress + row.iSacrificeNum;
    contribute(realm, member, row.iSacrificeContributeNum * times);
    addExp(realm, guild, row.iSacrificeExpNum * times);
}

// Gives why it can't.
int raise(Realm& realm, Guild& guild) {
    const auto next = tables::m_LegionLevelSC.f_GetSC(guild.level + 1);
    if (!next) return eOR_LevelLimit;
    // The price has to be exceeded, not just met: where 1000 is asked, 1000 is refused and 1001
    // leaves 1.
    if (guild.exp <= next->iExp) return eOR_LegionExpLimit;  // it keeps some of it
    // The chests ask for more from now on. What has been reached today stays reached.
    const auto needed = [&] {
        // Reads the level at the moment of the call, so it gives the old need before the raise and
        // the new one after it. It is at least 1, as it serves as a divisor.
        const auto chests = tables::m_LegionAwardSC.f_GetSC(guild.level);
        return chests ? std::max<int>(chests->aBox.back().iNeedNum, 1) : 1;
    };
    const int before = needed();
    guild.level = static_cast<std::uint8_t>(guild.level + 1);
    auto& progress = amountOf(realm, kSacrificed, guild.iId);
    // Keeps the share of the last chest, rounded up: 20 of 30 becomes (20 * 40 + 29) / 30 = 27 of
    // 40, and a full 30 becomes a full 40.
    progress = (progress * needed() + before - 1) / before;
    // Comes last, since it tells the guild its new level and progress together with the experience
    // left.
    addExp(realm, guild, -next->iExp);
    return OR_Succeed;
}

// Those whom nobody plays give as much together as the last chest needs, if there are enough of them.
void sacrificeTogether(Realm& realm, Guild& guild, const std::vector<LegionMemberPoolDT>& members) {
    const auto types = tables::m_LegionSacrificeSC.f_GetAll();
    const auto chests = tables::m_LegionAwardSC.f_GetSC(guild.level);
    // If the level has no chests, nothing is missing and nobody gives.
    int missing = chests ? chests->aBox.back().iNeedNum - amountOf(realm, kSacrificed, guild.iId) : 0;
    for (int left = static_cast<int>(members.size()); const auto& member : members) {
        if (missing <= 0) return;
        // What is missing, spread over those yet to give and rounded up. With 10 missing, 4
        // members and sacrifices worth 1, 2 or 4, the shares are 3, 2, 2 and 2, so they give 4, 2,
        // 2 and 2.
        const int share = (missing + left - 1) / left;
        --left;
        // Takes the first type that covers the share, or the last type if none does. This counts
        // on the table being in ascending order of iSacrificeNum.
        const auto type = std::ranges::find_if(
            types, [=](const LegionSacrificeDT& each) { return each.iSacrificeNum >= share; });
        const auto& row = type == types.end() ? types.back() : *type;
        sacrificeFor(realm, member.iId, guild, row, 1);
        missing -= row.iSacrificeNum;
    }
}

// A guild that nobody leads grows as long as its members can fill the chests of the next level.
bool canFillNext(const Guild& guild, std::size_t members) {
    // The last type of sacrifice is taken as the largest: at 20 each, 10 members can fill a need
    // of 200 but not 201. Without chests for the next level the answer is no, which also ends the
    // growth.
    const auto chests = tables::m_LegionAwardSC.f_GetSC(guild.level + 1);
    const int most = tables::m_LegionSacrificeSC.f_GetAll().back().iSacrificeNum;
    return chests && chests->aBox.back().iNeedNum <= most * static_cast<int>(members);
}

// What a guild does by itself in so many days. Those who have left the game give nothing.
void growAlone(Realm& realm, Guild& guild, int days) {
    const auto isGone = [](const LegionMemberPoolDT& member) { return hasLeft(member.iId); };
    auto members = membersOf(realm, guild.iId);
    std::erase_if(members, isGone);
    // raise stands last in the condition because it changes the guild when it succeeds. Several
    // levels may come at once. While no player is a member, the dungeon progress is set anew to
    // fit each level.
    while (decidesByItself(realm, guild.iId) && canFillNext(guild, members.size()) &&
           raise(realm, guild) == OR_Succeed)
        if (playersOf(realm, guild.iId).empty()) guild.tollgate = tollgateFor(guild.iId, guild.level);
    // Members who are played counted for the levels above, but they make their own sacrifices, so
    // from here on just the others matter.
    members = rivalsIn(realm, guild.iId);
    std::erase_if(members, isGone);
    // Taken after the raises, which use up experience. One day is played out and the others repeat
    // its gain: 120 over 4 days makes 120 + 120 * 3 = 480.
    const int before = guild.exp;
    sacrificeTogether(realm, guild, members);
    addExp(realm, guild, (guild.exp - before) * (days - 1));
}

// The day begins with what the others give. He himself may give and take again, too.
const KeptRecord<i32> kGrownOn{"guildsGrownOn"};
const KeptRecord<u8> kBegun{"guildDay", 0, Kept::ForTheDay};
void beginDay(Player& player) {
    auto& realm = player.realm;
    auto& place = player[kGuildPlace];
    // kBegun reads 0 again on a new day, so his marks from an earlier one are cleared once, at his
    // first call.
    if (!player[kBegun]) place.SacrificeType = 0, place.SacrificeAward = 0;
    player[kBegun] = 1;
    // Whoever comes first on a day lets the guilds grow. For the others the exchange yields today,
    // and they stop below.
    const int today = realm.today(), before = std::exchange(realm.commons()[kGrownOn], i32{today});
    if (before == today) return;
    // From day 17 to day 20 makes 3 days. The very first time there is no earlier day, and it
    // counts as 1.
    const int days = before ? std::max(today - before, 1) : 1;  // a clock may be set back
    for (auto& guild : realm.commons()[kGuilds]) growAlone(realm, guild, days);
}

// Adds up over the days, since the task that reads it isn't about a single one.
const KeptRecord<i32> kGreatSacrifices{"greatSacrifices"};

void sacrifice(Player& player, u8 type) {
    constexpr int kGreat = 3;
    constexpr int kAll = 10000;
    // Without this, the SacrificeType of an earlier day could pass for a sacrifice made today.
    beginDay(player);
    auto& guild = guildOf(player);
    auto& place = player[kGuildPlace];
    const auto row = tables::m_LegionSacrificeSC.f_GetSC(type);
    if (!row) refuse(eOR_NotDT);
    if (place.SacrificeType) refuse(eOR_TimesLimit);
    player.pay(EM_ResourceType::Money, row->iCostType, row->iCostCount);
    place.SacrificeType = type;
    if (type == kGreat) player[kGreatSacrifices] = player[kGreatSacrifices] + 1;
    // Odds are parts of 10000, so 500 means one time in twenty.
    const bool isLucky = player.random(kAll) < row->iSacrificeCritOdds;
    sacrificeFor(player.realm, player.id(), guild, *row, isLucky ? row->iSacrificeCritNum : 1);
}

constexpr int kChests = 4;
// What the whole guild has sacrificed today decides, whether or not he has given anything himself.
// The goods are returned, for takeChest to give or for the untaken chests to collect.
Things openChest(Player& player, int number) {
    const auto& guild = guildOf(player);
    auto& place = player[kGuildPlace];
    const auto row = tables::m_LegionAwardSC.f_GetSC(guild.level);
    if (!row || number < 1 || number > kChests) refuse(eOR_ParamErr);
    const auto& chest = row->aBox.at(static_cast<std::size_t>(number - 1));
    if (amountOf(player.realm, kSacrificed, guild.iId) < chest.iNeedNum) refuse(eOR_NotAllowBuyCond);
    // The mark for this chest in SacrificeAward; chests count from 1 here, as in the request. It
    // is set at once, so the same chest is refused the next time.
    if (BitTools::Digit(place.SacrificeAward, number, kChests)) refuse(eOR_TimesLimit);
    BitTools::CountDigit(place.SacrificeAward, number, kChests);
    Things things;
    add(things, {&chest.goods, 1});
    return things;
}
void takeChest(Player& player, u8 number) {
    beginDay(player);
    player.give(openChest(player, number));
}
const Untaken chests(
    [](Player& player, bool isLast, Things& left) {
        // Tries each chest in turn when isLast is set. openChest refuses those that the guild
        // hasn't reached and those he has opened.
        for (int number = 1; isLast && number <= kChests; ++number)
            addEarned(left, [&] { return openChest(player, number); });
    },
    Kept::ForTheDay);

void raiseLevel(Player& player) {
    // raise returns its reason because growAlone uses it as a condition for its loop. For a player
    // the reason becomes a refusal.
    if (const int result = raise(player.realm, guildOf(player, eLegionPos_Chief)); result != OR_Succeed)
        refuse(result);
}

void tellSkills(Player& player) { player.tell(SC_LegionSkillInfo, guildOf(player).skills); }

std::size_t skillOf(u8 type) {
    // Types count from 1 and places in the array from 0, so type 3 is at 2. Type 0 has to be
    // stopped here, or the subtraction would wrap around.
    if (type < 1 || type > Guild{}.skills.size()) refuse(eOR_ParamErr);
    return type - 1U;
}

// The guild opens it, or lets its members learn more of it.
void openSkill(Player& player, u8 type) {
    auto& guild = guildOf(player, eLegionPos_Deputy);
    auto& limit = guild.skills.at(skillOf(type));
    const auto next = f_GetNextLimit(type, limit);
    // The iId of the row is the guild level that the next step asks for.
    if (!next || guild.level < next->iId) refuse(eOR_LevelLimit);
    const auto& step = next->aSkill[skillOf(type)];
    // Refuses if the guild has too little experience, before the limit is touched.
    addExp(player.realm, guild, -step.iCost);
    limit = static_cast<std::uint8_t>(step.iLimit);
    tellGuild(player.realm, guild.iId, SC_LegionSkillInfo, guild.skills);
}

void learn(Player& player, u8 type) {
    const auto& guild = guildOf(player);
    auto& level = player[kGuildSkills].at(skillOf(type));
    const auto next = f_GetLegionSkillDT(type, level + 1);
    // With the guild's limit at 5, he can go from 4 to 5 but not on to 6.
    if (!next || level >= guild.skills.at(skillOf(type))) refuse(eOR_LevelLimit);
    player.pay(eUserAttr_LegionContribution, next->iLevelUpCost);
    level = static_cast<std::uint8_t>(level + 1);
}

const Strength skills([](Player& player, const CardPoolDT&) {
    RoleProperty sum;
    const auto& levels = player[kGuildSkills];
    // The entry at kHelp, right after those of the skills, works as a switch: while it is 0, none
    // of the learned levels counts.
    for (std::uint8_t type = 1; levels[GuildSkills::kHelp] && type <= GuildSkills::kHelp; ++type)
        if (const auto row = f_GetLegionSkillDT(type, levels.at(skillOf({type}))))
            sum.f_AddProperty(row->iBuffID, row->iBuffCount);
    return sum;
});

Text<28> nameOfChief(Realm& realm, const Guild& guild) {
    const std::int64_t chief = chiefOf(realm, guild.iId);
    // Rivals have names of their own, so findById is asked for chiefs who are players.
    return isRival(chief) ? Text<28>(rivalName(chief)) : Text<28>(realm.findById(chief)->name());
}

// The best ones, with what else there is to know of them.
template <class Row, class Rank, class Make>
void tellRanking(Player& player, int command, Rank rank, Make make) {
    constexpr std::size_t kShown = 50;
    std::vector<const Guild*> guilds;
    for (const auto& guild : player.realm.commons()[kGuilds]) guilds.push_back(&guild);
    // Pointers are sorted, so the kept list stays as it is. Guilds of equal rank keep the order
    // they have there.
    std::ranges::stable_sort(guilds, std::greater(), rank);
    guilds.resize(std::min(guilds.size(), kShown));
    std::vector<Row> rows;
    for (const auto* guild : guilds) {
        tellOfGuild(player, *guild);
        // Ranks start at 1, as rows doesn't yet hold this guild when its size is read.
        rows.push_back(make(*guild, static_cast<std::int16_t>(rows.size() + 1)));
    }
    player.tell(command, 0, 0, listOf(rows));
}
void tellByLevel(Player& player) {
    // The pair compares levels first, so experience decides between guilds of the same level:
    // level 5 with 10 stands above level 4 with 900.
    tellRanking<LegionLvRankPoolDT>(
        player, RC_LegionLvRankList,
        [](const Guild* guild) { return std::pair(int{guild->level}, int{guild->exp}); },
        [&](const Guild& guild, std::int16_t rank) {
            return LegionLvRankPoolDT{guild.iId, {rank}, nameOfChief(player.realm, guild)};
        });
}
void tellByProgress(Player& player) {
    tellRanking<LegionPveRankPoolDT>(
        player, RC_LegionPveRankList, [](const Guild* guild) { return int{guild->tollgate}; },
        [&](const Guild& guild, std::int16_t rank) {
            return LegionPveRankPoolDT{guild.iId, {rank}, guild.tollgate, nameOfChief(player.realm, guild)};
        });
}

void learnAsSample(Player& player) { player[kGuildSkills] = {{{3}, {2}, {1}, {}, {}, {}, {}, {}, {}, {1}}}; }

int isMember(Player& player, const SevenActivityTaskDT&) {
    return guildOf(player.realm, player.id()) != nullptr;
}
int greatSacrifices(Player& player, const SevenActivityTaskDT&) { return player[kGreatSacrifices]; }
const Progress progress[]{{0, eSevenDay_Legion_Make, isMember},
                          {0, eSevenDay_Legion_Publicity_H, greatSacrifices}};

const Feature growth{{SampleMade, learnAsSample},
                     {TimePasses, beginDay},
                     {CS_LegionInit, tellState},
                     {CS_LegionSacrifice, sacrifice},
                     {CS_LegionSacrificeAward, takeChest},
                     {CS_LegionUpLevel, raiseLevel},
                     {CS_LegionSkillInfo, tellSkills},
                     {CS_LegionSkillOpen, openSkill},
                     {CS_LegionSkillUp, learn},
                     {CS_LegionLvRankList, tellByLevel},
                     {CS_LegionPveRankList, tellByProgress}};
}  // namespace

// record holds a byte for each skill and then the switch at kHelp. While that is 0, the levels go
// out as 0, although the record still has them.
void GuildSkills::tellAll(const std::string& record, const Tell& tell) const {
    struct Skill {
        u8 type, level;
    };
    std::vector<Skill> skills;
    for (std::size_t at = 0; at < kHelp; ++at)
        skills.push_back({{static_cast<std::uint8_t>(at + 1)},
                          {static_cast<std::uint8_t>(record[kHelp] ? record[at] : 0)}});
    tell(SC_LegionSkillLv, listOf(skills));
}

// Costs come in as negative numbers, and one that the guild can't afford is refused before
// anything changes. Level and progress have to be set before the call, since the state told here
// includes them.
void addExp(Realm& realm, Guild& guild, int exp) {
    if (guild.exp + exp < 0) refuse(eOR_LegionExpLimit);
    guild.exp = guild.exp + exp;
    tellGuild(realm, guild.iId, SC_LegionInit, stateOf(realm, guild));
}

// The id has to be in kGuildMembers, because the entry found there is used without a test.
void contribute(Realm& realm, std::int64_t id, int contribution) {
    auto& today = amountOf(realm, kGiven, id);
    today = today + contribution;
    auto& member = *realm.commons()[kGuildMembers].find(id);
    member.m_iTotalContri = member.m_iTotalContri + contribution;
    // A copy for the message: today's sum lives in kGiven and is filled in here without touching
    // the kept member.
    auto told = member;
    told.m_iTodayContri = today;
    tellGuild(realm, member.legionId, RC_UserLegion, told);
    // For a player the same amount is also a currency, which learn spends. Rivals have just the
    // totals.
    if (!isRival(id))
        realm.findById(id)->give(EM_ResourceType::Money, eUserAttr_LegionContribution, contribution);
}

int givenToday(Realm& realm, std::int64_t member) { return amountOf(realm, kGiven, member); }
