/*
 * Builds a ranking anew for each request and sends it page by page, after telling the asker his
 * own place. best() measures all named players and the strongest rivals with one Worth function
 * and sorts them; rankOf() and tellPage() then read that list, so it must have been made with the
 * same measure. Guilds go through a list of their own, since they are weighed by the sum of their
 * members. Praise is the only thing kept here, and praise() answers with the power page of whoever
 * was praised.
 */
#include "pvp/RankListPool.h"
#include "standin/Feature.h"
#include "standin/Guild.h"
#include "standin/Others.h"
#include "standin/Progress.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/DungeonTables.h"

// The rankings of all players by power, level and stars, and of the guilds.
namespace {
constexpr int kShown = 50, kRows = 10;

struct Praise {
    i64 whom;  // 0: nobody yet
};
const KeptRecord<Praise> kGiven{"praise", 0, Kept::ForTheDay};
// Not tied to the day like the one above, so praises add up. It serves real players only, as a
// rival's records go when the request ends.
const KeptRecord<i32> kReceived{"praises"};

int praisesOf(Player& asked, Player& player) {
    constexpr int kBefore = 30;  // days
    const int number = rivalNumber(player.id());
    if (!number) return player[kReceived];
    // A rival's praises follow from his number and the age of the world: on day 0, number 3 has 30
    // * (kRivals - 3) / 30, thus kRivals - 3. The asker's own praise of today is added here,
    // because what praise() writes to a rival is forgotten with him.
    return (kBefore + player.realm.age()) * (kRivals - number) / (10 * number) +
           (asked[kGiven].whom == player.id());
}

using Worth = int (*)(Player& player);
int powerOf(Player& player) { return Progress::of(player, eAchv_Power); }
int levelOf(Player& player) { return player.level(); }
int starsOf(Player& player) { return Progress::of(player, eAchv_MainTollgateStars); }
std::int16_t chapterOf(Player& player) {
    const int passed = Progress::of(player, SevenActivityTaskDT{.itype = eSevenDay_MainPve_X});
    // With 3 chapters passed and a row for chapter 4 he is in 4; after the last one the number
    // stays at what he has passed.
    const bool isLast = !tables::m_DungeonChapterSC.f_GetSC(passed + 1);
    return static_cast<std::int16_t>(passed + !isLast);
}

// Points to a player without owning him. A rival lives in Realm::rivals_, which is cleared after
// each request, so such a list mustn't outlast one.
struct Ranked {
    Player* player;
    int worth;
};
// Gives at least kStrongest rows, since the rivals are added however few players there are.
// tellPage() relies on that and indexes without a check.
std::vector<Ranked> best(Realm& realm, Worth worth) {
    constexpr int kStrongest = kShown + 10;  // who is next to them in strength may be before them in all else
    std::vector<Ranked> all;
    const auto add = [&](Player& player) { all.push_back({&player, worth(player)}); };
    for (auto& [_, player] : realm.players)
        if (!player.name().empty()) add(player);
    for (int place = 1; place <= kStrongest; ++place) add(*realm.findById(rivalAt(realm, place)));
    // Stable, so in a tie players stay before the rivals, who were added after them.
    std::ranges::stable_sort(all, std::greater(), &Ranked::worth);
    return all;
}

// Who isn't among the best stands somewhere among the rivals.
std::int16_t rankOf(Player& player, Worth worth, const std::vector<Ranked>& best) {
    // Found by address. Realm::answer turns away whoever has no name, so the asker is in the list
    // and own->worth can be read below.
    const auto own = std::ranges::find(best, &player, &Ranked::player);
    if (own - best.begin() < kShown) return static_cast<std::int16_t>(own - best.begin() + 1);
    // The list holds just the strongest rivals, so a place in it past kShown may be too good. From
    // there on the rank is sought among the rivals at large, by the same measure.
    return static_cast<std::int16_t>(firstRival(player.realm, worth, own->worth, kShown) + 1);
}

// One page of it. What else is told of each stands behind his rank.
template <class Rest>
void tellPage(Player& player, int command, const std::vector<Ranked>& best, int page, Rest rest) {
    // Pages count from 0: page 2 sends rows 20 to 29 with the ranks 21 to 30. Both bounds stop at
    // kShown, so page 5 and those after it send no rows rather than read past the list.
    const int from = std::min(page * kRows, kShown), to = std::min(from + kRows, kShown);
    CreateSocketBuf rows(0, 0, 0, to - from);
    for (int row = from; row < to; ++row) {
        auto& each = *best[static_cast<std::size_t>(row)].player;
        introduce(player, each);
        rows.f_Add(each.id());
        rows.f_Add(static_cast<std::int16_t>(row + 1));
        rest(rows, each);
    }
    player.tell(command, rows);
}

void tellPower(Player& player, u8 page) {
    const auto all = best(player.realm, powerOf);
    player.tell(RC_RankerUserPowerSelf, std::int64_t{powerOf(player)}, rankOf(player, powerOf, all),
                int{player[kGiven].whom != 0}, praisesOf(player, player), Text<20>());
    tellPage(player, RC_RankerUserPower, all, page,
             [&](CreateSocketBuf& row, Player& each) { row.f_Add(praisesOf(player, each)); });
}
void tellLevels(Player& player, u8 page) {
    const auto all = best(player.realm, levelOf);
    player.tell(RC_RankerUserLevelSelf, rankOf(player, levelOf, all));
    tellPage(player, RC_RankerUserLevel, all, page, [](CreateSocketBuf&, Player&) {});
}
void tellStars(Player& player, u8 page) {
    const auto all = best(player.realm, starsOf);
    player.tell(RC_RankerUserDungeonStarSelf, starsOf(player), rankOf(player, starsOf, all),
                chapterOf(player));
    tellPage(player, RC_RankerUserDungeonStar, all, page,
             [](CreateSocketBuf& row, Player& each) { row.f_Add(chapterOf(each)); });
}

// A guild is as strong as its members together.
std::int64_t powerOfGuild(Realm& realm, std::int64_t guild) {
    std::int64_t power = 0;
    // Every member must be a player or a rival, for the result isn't checked for null. The sum has
    // 64 bits, as many int powers together may exceed an int.
    for (const auto& member : membersOf(realm, guild)) power += powerOf(*realm.findById(member.iId));
    return power;
}
void introduceGuild(Player& player, const Guild& guild, std::int64_t power) {
    auto& chief = *player.realm.findById(chiefOf(player.realm, guild.iId));
    introduce(player, chief);
    const auto view = viewOf(chief);
    const auto extra = extraOf(chief);
    player.tell(RC_LegionPowerInfo, LegionPowerInfoMsg{.legionId = guild.iId,
                                                       .lv = guild.level,
                                                       .legionPower = {power},
                                                       .iconId = guild.icon,
                                                       .szLegionName = guild.name,
                                                       .chiefId = {chief.id()},
                                                       .uChiefFrameId = view.uFrameId,
                                                       .uChiefVipLv = view.uVipLv,
                                                       .chiefSex = view.uSex,
                                                       .chiefLv = {int{extra.iLv}},
                                                       .chiefPower = extra.iBattlePower,
                                                       .chiefName = view.m_szName});
}
void tellGuilds(Player& player, u8 page) {
    struct Ranked {
        const Guild* guild;
        std::int64_t power;
    };
    std::vector<Ranked> all;
    for (const auto& guild : player.realm.commons()[kGuilds])
        all.push_back({&guild, powerOfGuild(player.realm, guild.iId)});
    std::ranges::stable_sort(all, std::greater(), &Ranked::power);

    // Whoever has no guild in the list is told 0 for id, rank and power. The place comes from the
    // full list, so it may lie beyond kShown.
    const auto own = std::ranges::find(all, guildOf(player.realm, player.id()), &Ranked::guild);
    const bool hasOwn = own != all.end();
    player.tell(RC_RankerLegionPowerSelf, std::int64_t{hasOwn ? own->guild->iId : 0},
                static_cast<std::int16_t>(hasOwn ? own - all.begin() + 1 : 0),
                std::int64_t{hasOwn ? own->power : 0});

    const auto shown = std::span(all).first(std::min<std::size_t>(all.size(), kShown));
    // Unlike the list of players this one may be short: with 23 guilds page 2 begins at 20 and has
    // 3 rows, while page 3 begins at 23 and has none.
    const auto from = std::min<std::size_t>(page * kRows, shown.size());
    const auto rows = shown.subspan(from, std::min<std::size_t>(kRows, shown.size() - from));
    CreateSocketBuf told(0, 0, static_cast<int>(rows.size()));
    for (auto rank = static_cast<std::int16_t>(from); const auto& [guild, power] : rows) {
        introduceGuild(player, *guild, power);
        told.f_Add(std::int64_t{guild->iId});
        told.f_Add(++rank);
    }
    player.tell(RC_RankerLegionPower, told);
}

void praise(Player& player, i64 whom) {
    auto* other = player.realm.findById(whom);
    if (!other || other == &player) refuse(eOR_ParamErr);
    if (player[kGiven].whom) refuse(eOR_TimesLimit);
    // Set before the answer is built, so that tellPower() already reports the praise as given. It
    // allows the next one when the day's records are forgotten.
    player[kGiven].whom = whom;
    (*other)[kReceived] = (*other)[kReceived] + 1;
    player.give(EM_ResourceType::Money, eUserAttr_Sycee, RankListPool::PraiseAwardSyceeNum);
    const auto all = best(player.realm, powerOf);
    // Row 23 is on page 2. Who isn't in the list gets the index after its end, and that page lies
    // behind the last one shown.
    const auto row = std::ranges::find(all, other, &Ranked::player) - all.begin();
    tellPower(player, {static_cast<std::uint8_t>(row / kRows)});
}

const Feature rankings{{CS_RankerUserPower, tellPower},
                       {CS_RankerLegionPower, tellGuilds},
                       {CS_RankerUserLevel, tellLevels},
                       {CS_RankerUserDungeonStars, tellStars},
                       {CS_UserPowerPraise, praise}};
}  // namespace
