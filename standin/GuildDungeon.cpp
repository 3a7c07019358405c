/*
 * Runs a dungeon that a guild's members fight through together, chapter by chapter, wearing down
 * the guards of kCamps tollgates in each. Handlers reach the guild's progress through dungeonOf,
 * which also moves it on when a new day begins, and a guard through guardAt, which makes it at
 * full strength if need be. A fight goes from challenge through guardsWith to strike, which
 * settles a guard's fall, the end of a chapter and the guild's experience. Boxes and chapter
 * awards then depend on what strike has recorded. Guards and boxes are found by numbers packed
 * from guild, chapter, camp and box, so packing and unpacking have to agree.
 */
#include <numeric>

#include "framework/util/BaseTools.h"
#include "guild/LegionDungeonPool.h"
#include "standin/Battle.h"
#include "standin/Events.h"
#include "standin/Feature.h"
#include "standin/Guild.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/GuildTables.h"

// The dungeon of each guild, where its members fight together by day.
namespace {
// Camps count from 1 up to and including this, so table indexes are camp - 1. A camp is the last
// digit of a key and must stay below 10.
constexpr int kCamps = eCardGroupHero;

// Unlike guards and opened boxes, this isn't marked as kept for the day, since what has been
// passed and what the chief has chosen have to outlast it.
struct Dungeon {
    i64 iId;  // the guild
    i32 day;  // on which it has begun with that chapter
    // The chapter that challenge fights in. It can move on within the day, when the last of its
    // guards falls.
    u8 chapter;
    // The highest chapter passed, 0 for none. Going back to fight a chapter again doesn't lower
    // it.
    u8 passed;
    // Back starts the next day in the chapter that passed names. Otherwise the day starts in the
    // one after it, if chapterAfter allows.
    u8 resetFlag;
};
const KeptList<Dungeon> kDungeons{"guildDungeons"};

// What is left of who guards a tollgate that somebody has struck today.
struct Struck {
    i64 iId;  // the guild and the tollgate: see keyOf
    LegionTollgateHpMsg guard;
    i32 fallen;  // when, in Unix seconds
};
const KeptList<Struck> kStruck{"guildTollgates", 0, 0, Kept::ForTheDay};

struct Opened {
    i64 iId;  // the same, and the box
    i64 player;
    u8 award;
};
const KeptList<Opened> kOpened{"guildBoxes", 0, 0, Kept::ForTheDay};

const KeptRecord<std::array<u8, 2>> kFights{"guildFights", SC_LegionDungeonTimes,
                                            Kept::ForTheDay};  // how many, and how many of them he has bought

struct Place {
    int chapter, camp;
    int key() const { return chapter * 10 + camp; }
};
Place placeOf(int key) { return {key / 10, key % 10}; }
constexpr int kPlaces = 10'000;  // of a guild
// Guild 7, chapter 12, camp 3 gives 7 * 10000 + 123 = 70123. Chapters have to stay below 1000, or
// a key would run into those of the next guild.
std::int64_t keyOf(const Guild& guild, const Place& place) { return guild.iId * kPlaces + place.key(); }

// Doubles as the check of numbers that come with a request: an unknown chapter or a camp outside 1
// to kCamps is refused before the array is indexed.
const LegionTollgateDT& tollgateAt(const Place& place) {
    const auto chapter = tables::m_LegionChapterSC.f_GetSC(place.chapter);
    if (!chapter || place.camp < 1 || place.camp > kCamps) refuse(eOR_ParamErr);
    return *tables::m_LegionTollgateSC.f_GetSC(
        chapter->iTollgateId[static_cast<std::size_t>(place.camp - 1)]);
}

// Merely looking at a guard adds it, too, at full strength. An entry alone therefore doesn't mean
// that somebody has struck, which is why isPassed and the boxes test mHp.
Struck& guardAt(Realm& realm, const Guild& guild, const Place& place) {
    const auto struck = realm.commons()[kStruck];
    if (auto* known = struck.find(keyOf(guild, place))) return *known;
    return struck.add({{keyOf(guild, place)}, {{f_GetHpMax(tollgateAt(place))}, {}}, {}});
}
// This is about today, not about dungeon.passed. A camp without an entry counts as still guarded.
bool isPassed(Realm& realm, const Guild& guild, int chapter) {
    const auto struck = realm.commons()[kStruck];
    for (int camp = 1; camp <= kCamps; ++camp)
        if (const auto* guard = struck.find(keyOf(guild, {chapter, camp})); !guard || guard->guard.mHp > 0)
            return false;
    return true;
}

// The chapter after that, if the guild is far enough, or else the same.
int chapterAfter(const Guild& guild, int chapter) {
    // With 5 as iDungeonChapter of the guild's level, chapter 4 leads to 5, but 5 stays 5 until
    // the guild has risen.
    const auto level = tables::m_LegionLevelSC.f_GetSC(guild.level);
    const bool isThere = tables::m_LegionChapterSC.f_GetSC(chapter + 1) != nullptr;
    return isThere && level && chapter < level->iDungeonChapter ? chapter + 1 : chapter;
}

// Each day it begins where the chief has said.
Dungeon& dungeonOf(Realm& realm, const Guild& guild) {
    const auto dungeons = realm.commons()[kDungeons];
    auto* dungeon = dungeons.find(guild.iId);
    if (!dungeon) {
        // The hundreds of the guild's tollgate are its chapter: 304 gives 3, so 2 chapters are
        // taken as passed. The new entry has no day yet, so the code below goes on to choose its
        // chapter.
        const int reached = std::max(guild.tollgate / 100, 1);
        dungeon = &dungeons.add({.iId = guild.iId,
                                 .day = {},
                                 .chapter = {1},
                                 .passed = {static_cast<std::uint8_t>(reached - 1)},
                                 .resetFlag = {}});
    }
    // The exchange stamps today and yields the day stamped before, so the chapter is chosen at the
    // first call of a day, and later calls keep what strike has changed. With nothing passed it
    // stays in chapter 1.
    if (std::exchange(dungeon->day, realm.today()) == realm.today() || !dungeon->passed) return *dungeon;
    dungeon->chapter = static_cast<std::uint8_t>(dungeon->resetFlag == LegionDungeonPool::Back
                                                     ? int{dungeon->passed}
                                                     : chapterAfter(guild, dungeon->passed));
    return *dungeon;
}

LegionChapterPoolDT stateOf(Realm& realm, const Guild& guild, int chapter) {
    LegionChapterPoolDT state{{static_cast<std::uint8_t>(chapter)}, {}};
    // An earlier chapter that wasn't finished today goes out with blank tollgates, and no guards
    // are made for it. One that was finished today still shows who felled its guards.
    const bool isOver = chapter < dungeonOf(realm, guild).chapter && !isPassed(realm, guild, chapter);
    for (int camp = 1; !isOver && camp <= kCamps; ++camp)
        state.mTollgates[static_cast<std::size_t>(camp - 1)] = guardAt(realm, guild, {chapter, camp}).guard;
    return state;
}

void tellChapter(Player& player, u8 chapter) {
    const auto& guild = guildOf(player);
    // Called for its refusal alone, since the chapter may come straight from a request.
    tollgateAt({chapter, 1});
    const auto state = stateOf(player.realm, guild, chapter);
    for (const auto& tollgate : state.mTollgates)
        if (auto* killer = player.realm.findById(tollgate.mKillerId)) introduce(player, *killer);
    player.tell(SC_LegionDungeonInitChapter, state);
}

void tellProgress(Player& player) {
    auto& realm = player.realm;
    const auto& guild = guildOf(player);
    const auto dungeon = dungeonOf(realm, guild);
    std::vector<u8> today;
    for (const auto& chapter : tables::m_LegionChapterSC.f_GetAll())
        if (isPassed(realm, guild, chapter.iId)) today.push_back({static_cast<std::uint8_t>(chapter.iId)});
    player.tell(SC_LegionDungeonInitFiniChapter, int{dungeon.chapter}, int{dungeon.passed},
                int{dungeon.resetFlag}, listOf(today));
}

void tellToday(Player& player) {
    tellProgress(player);
    player.tell(SC_LegionDungeonTimes, player[kFights]);
}

// Gives the experience that it brings the guild.
int strike(Realm& realm, Guild& guild, const Place& place, std::int64_t member, std::int64_t damage) {
    auto& [_, guard, fallen] = guardAt(realm, guild, place);
    guard.mHp = guard.mHp - damage;
    // A guard that still stands brings the guild nothing. The member's reward for the blow is up
    // to challenge.
    if (guard.mHp > 0) return 0;
    guard.mKillerId = member;
    fallen = realm.now();
    const auto& row = tollgateAt(place);
    // The maximum matters when an earlier chapter is fought again: the guild's progress, by which
    // guilds are also ranked, mustn't drop.
    guild.tollgate = static_cast<std::int16_t>(std::max<int>(guild.tollgate, row.iId));
    // Has to come after mHp is lowered, since this guard counts as well. Finishing chapter 4 sets
    // passed to 4 and opens 5 on the same day. If chapterAfter doesn't allow 5, the chapter stays
    // 4 and challenge finds no guard left to fight.
    if (isPassed(realm, guild, place.chapter)) {
        auto& dungeon = dungeonOf(realm, guild);
        dungeon.passed = std::max(dungeon.passed, dungeon.chapter);
        dungeon.chapter = static_cast<std::uint8_t>(chapterAfter(guild, dungeon.chapter));
    }
    addExp(realm, guild, row.iFiniExp);
    return row.iFiniExp;
}

int hourAt(Realm& realm) { return BaseTools::f_GetSecondOfDayByTime(realm.now()) / 3600; }
bool isOpen(Realm& realm) {
    // The end hour itself is closed already: were it 22, the last fight could start at 21:59.
    return hourAt(realm) >= LegionConst::LEGION_DUNGEON_BEGIN_TIME &&
           hourAt(realm) < LegionConst::LEGION_DUNGEON_END_TIME;
}

// So many of them are left. Whoever is weakest has fallen first.
Lineup guardsWith(std::int64_t hp, const LegionTollgateDT& tollgate) {
    const auto hpOf = [](const Fighter& guard) {
        return guard.property.f_GetProperty(RoleProperty::EM_RoleProperty::Hp);
    };
    auto guards = monsters(tollgate.iMonster);
    std::ranges::sort(guards, std::greater(), hpOf);
    // The strongest are filled up first: guards of 300, 200 and 100 with hp 350 get 300, 50 and 0,
    // and the last is then taken out. So a single kept number is enough for the whole group.
    for (auto& guard : guards) hp -= guard.hp = std::min<std::int64_t>(hp, hpOf(guard));
    std::erase_if(guards, [](const Fighter& guard) { return guard.hp == 0; });
    return guards;
}

void challenge(Player& player, u8 camp) {
    constexpr int kFree = 5, kMostForDamage = 20;
    auto& realm = player.realm;
    auto& guild = guildOf(player);
    const Place place{dungeonOf(realm, guild).chapter, camp};
    const auto& row = tollgateAt(place);
    const std::int64_t hp = guardAt(realm, guild, place).guard.mHp;
    if (!isOpen(realm)) refuse(eOR_OutOfTimeRange);
    if (hp < 1) refuse(eOR_ParamErr);
    auto& [fights, bought] = player[kFights];
    // One more fight for each full stretch since the opening. Were that at 10 and a stretch 2
    // hours, 15 o'clock would give (15 - 10) / 2 = 2, so 7 fights with the free ones, plus those
    // bought. As isOpen has been checked, this can't be negative.
    const int more = (hourAt(realm) - LegionConst::LEGION_DUNGEON_BEGIN_TIME) /
                     LegionConst::LEGION_DUNGEON_TIMES_RECOVER_TIME;
    if (fights >= kFree + bought + more) refuse(eOR_TimesLimit);
    // Counted before the fight, so a defeat uses up a try as well.
    fights = static_cast<std::uint8_t>(fights + 1);

    const auto result = fight(player, guardsWith(hp, row));
    // Only a win fells the guards. A defeat leaves them at least 1 hit point: with hp 500, 800
    // damage in a lost fight counts as 499. A win counts for exactly what was left.
    const std::int64_t damage = result.isWin ? hp : std::clamp<std::int64_t>(result.damage, 0, hp - 1);
    const int exp = strike(realm, guild, place, player.id(), damage);
    // A point for each half percent of full strength, up to 20: 250 of 10000 gives 200 * 250 /
    // 10000 = 5, and from a tenth on it stays at 20.
    const auto forDamage =
        std::min<std::int64_t>(kMostForDamage, 10 * kMostForDamage * damage / f_GetHpMax(row));
    const int contribution = row.iContri + static_cast<int>(forDamage) + (result.isWin ? row.iKillContri : 0);
    contribute(realm, player.id(), contribution);
    player.tell(SC_LegionDungeonChallengeRet, LegionDungeonChallengeRetMsg{{damage}, {contribution}, {exp}});
    for (auto* member : playersOf(realm, guild.iId)) {
        tellProgress(*member);
        // Names the chapter of this fight, as strike may have moved dungeon.chapter on and the
        // members still have to see the last guard fall.
        tellChapter(*member, {static_cast<std::uint8_t>(place.chapter)});
    }
}

void buyFights(Player& player, u8 times) {
    auto& bought = player[kFights][1];
    if (times < 1) refuse(eOR_ParamErr);
    if (bought + times > player.privilege(eVip_LegionDungeonBuyTimes)) refuse(eOR_TimesLimit);
    // The price depends on how many he had bought before, so bought is raised afterwards.
    player.pay(eUserAttr_Sycee, LegionDungeonPool::f_GetBuyDungeonTimesSyceeCost(bought, times));
    bought = static_cast<std::uint8_t>(bought + times);
}

void chooseReset(Player& player, u8 flag) {
    auto& dungeon = dungeonOf(player.realm, guildOf(player, eLegionPos_Chief));
    if (flag > LegionDungeonPool::Back || (flag == LegionDungeonPool::Back && !dungeon.passed))
        refuse(eOR_ParamErr);
    // dungeonOf has already settled today's chapter, so the choice takes effect on the next day.
    dungeon.resetFlag = flag;
    for (auto* member : playersOf(player.realm, dungeon.iId)) tellProgress(*member);
}

struct BoxMsg {
    u8 idx;
    i64 userId;
    u8 awardIdx;
};

void tellBoxes(Player& player, int key) {
    // A box id is the key of the tollgate times 100 plus the box number: box 5 at 70123 is
    // 7012305. Numbers have to stay below 100, and id - first gives them back.
    const std::int64_t first = keyOf(guildOf(player), placeOf(key)) * 100;
    std::vector<BoxMsg> boxes;
    for (const auto& [id, opener, award] : player.realm.commons()[kOpened]) {
        if (id < first || id >= first + 100) continue;
        boxes.push_back({{static_cast<std::uint8_t>(id - first)}, opener, award});
        introduce(player, *player.realm.findById(opener));
    }
    player.tell(SC_LegionDungeonInitTollgate, key, listOf(boxes));
}

// How many boxes there are with each award.
std::vector<int> boxesAt(const Place& place) {
    std::vector<int> boxes;
    // Index 0 stands for award 1, since awards are kept counting from 1.
    for (const auto& award : tables::m_LegionTollgateBoxSC.f_GetSC(tollgateAt(place).iId)->aAward)
        boxes.push_back(award.iGenCount);
    return boxes;
}
int sum(const std::vector<int>& boxes) { return std::accumulate(boxes.begin(), boxes.end(), 0); }

// What is in a box is drawn when somebody opens it, among all that nobody has had.
u8 open(Realm& realm, const Guild& guild, const Place& place, int number, std::int64_t member) {
    const std::int64_t first = keyOf(guild, place) * 100;
    auto left = boxesAt(place);
    // The sum is still the number of boxes in total here, because nothing has been subtracted yet.
    if (number < 1 || number > sum(left)) refuse(eOR_ParamErr);
    const auto opened = realm.commons()[kOpened];
    for (const auto& box : opened) {
        if (box.iId < first || box.iId >= first + 100) continue;
        // One box for each member at each tollgate.
        if (box.player == member) refuse(eOR_TimesLimit);
        if (box.iId == first + number) refuse(eOR_LegionTollgateBoxOpened);
        // With 1, 4 and 10 boxes of three awards, an opened one of award 2 leaves 1, 3 and 10. As
        // the wanted number is in range and unopened, at least one box remains to be drawn.
        --left.at(static_cast<std::size_t>(box.award - 1));
    }
    const u8 award{static_cast<std::uint8_t>(realm.commons().draw(left) + 1)};
    opened.add({{first + number}, {member}, award});
    return award;
}

// Returns the goods instead of giving them, so that openBox and the untaken boxes can share it. A
// guard that nobody has met is made at full strength here, and the box is refused.
Things takeBox(Player& player, const Place& place, int number) {
    const auto& guild = guildOf(player);
    const auto& row = tollgateAt(place);
    const auto& [_, guard, fallen] = guardAt(player.realm, guild, place);
    if (guard.mHp > 0) refuse(eOR_NotAllowBuyCond);
    // Whoever's ioTime is later than the fall gets no box. The same second still counts.
    if (player[kGuildPlace].ioTime > fallen) refuse(eOR_LegionTollgateBoxTimeErr);
    const u8 award = open(player.realm, guild, place, number, player.id());
    // The command that tellBoxes answers with, here with a count of 1 and just the new box.
    tellGuild(player.realm, guild.iId, SC_LegionDungeonInitTollgate, place.key(), 1,
              BoxMsg{{static_cast<std::uint8_t>(number)}, {player.id()}, award});
    Things things;
    add(things, {&tables::m_LegionTollgateBoxSC.f_GetSC(row.iId)->aAward.at(award - 1U).goods, 1});
    return things;
}
void openBox(Player& player, int key, u8 number) { player.give(takeBox(player, placeOf(key), number)); }

// One wherever a guard has fallen.
const Untaken boxes(
    [](Player& player, bool isLast, Things& left) {
        const std::int64_t guild = player[kGuildPlace].legionId;
        if (!isLast || !guild) return;
        // takeBox looks up the same guard and finds its entry, so the list of guards doesn't grow
        // while this loop goes through it.
        for (const auto& struck : player.realm.commons()[kStruck]) {
            if (struck.iId / kPlaces != guild || struck.guard.mHp > 0) continue;
            // Undoes keyOf: 70123 is guild 7 and key 123, hence chapter 12, camp 3.
            const auto place = placeOf(static_cast<int>(struck.iId % kPlaces));
            // Numbers are tried from the highest down. Once he has a box, open refuses him the
            // others, so a tollgate yields one at most.
            for (int number = sum(boxesAt(place)); number > 0; --number)
                addEarned(left, [&] { return takeBox(player, place, number); });
        }
    },
    Kept::ForTheDay);

void takeChapterAward(Player& player, u8 chapter) {
    const auto& guild = guildOf(player);
    auto& taken = player[kGuildPlace].uDungeonAwardChaper;
    // Awards are taken in order, none skipped: with 3 taken and 5 passed, 4 is the one he can
    // have.
    if (chapter != taken + 1 || chapter > dungeonOf(player.realm, guild).passed) refuse(eOR_NotAllowBuyCond);
    taken = chapter;
    player.give(thingsIn(tables::m_LegionChapterSC.f_GetSC(chapter)->szAward));
}

// In a guild of the sample world others have fought and opened boxes, too, soon after the dungeon has opened.
void letOthersFight(Player& player) {
    auto& realm = player.realm;
    auto* guild = realm.commons()[kGuilds].find(player[kGuildPlace].legionId);
    if (!guild || !isOpen(realm)) return;
    const Place first{dungeonOf(realm, *guild).chapter, 1}, second{first.chapter, 2};
    // The blows below leave an entry here, so this happens once for a chapter on a day.
    if (realm.commons()[kStruck].find(keyOf(*guild, first))) return;
    const auto people = rivalsIn(realm, guild->iId);
    if (people.size() < 8) return;
    // Leaves the second guard two fifths: of 1000 hit points, 600 are struck off.
    strike(realm, *guild, second, people[1].iId, guardAt(realm, *guild, second).guard.mHp * 6 / 10);
    // Has to come before the boxes, since open itself doesn't check that the guard has fallen.
    strike(realm, *guild, first, people[2].iId, guardAt(realm, *guild, first).guard.mHp);
    // Eight members open boxes 3, 6 and so on up to 24, hence the least number of people above.
    // The first tollgate needs at least 24 boxes, or open would refuse.
    for (int box = 3; const auto& opener : people) {
        open(realm, *guild, first, box, opener.iId);
        box += 3;
        if (box > 24) break;
    }
}

const Feature guildDungeon{{TimePasses, letOthersFight},
                           {CS_LegionDungeonInitChapter, tellChapter},
                           {CS_LegionDungeonInitFiniChapter, tellToday},
                           {CS_LegionDungeonInitTollgate, tellBoxes},
                           {CS_LegionDungeonChallenge, challenge},
                           {CS_LegionDungeonTollgateAward, openBox},
                           {CS_LegionDungeonChapterAward, takeChapterAward},
                           {CS_LegionDungeonReset, chooseReset},
                           {CS_LegionDungeonTimes, buyFights}};
}  // namespace
