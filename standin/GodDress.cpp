/*
 * Sells draws from the edition that is running now, counts 10 points for each, and lets these
 * points open four chests and rank the players. kPoints holds a single edition: pointsOf has to be
 * called before a request uses its values, for it posts what the last edition left and starts from
 * zero. earned settles the chests left closed and the place in the ranking. After a draw or an
 * opened chest, tell sends the whole state anew.
 */
#include "events/GodDressPool.h"
#include "framework/util/BaseTools.h"
#include "standin/Events.h"
#include "standin/Feature.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/EquipTables.h"

// Divine equipment, drawn for sycee. Draws bring points, which open chests and a place in the ranking.
namespace {
constexpr int kPointsForADraw = 10;

struct Points {
    i32 edition;  // in which he won them
    i32 points;
    std::array<u8, 4> boxes;  // whether he has opened them
};
const KeptRecord<Points> kPoints{"godDress", 0, Kept::ForTheRound};
// Counted singly, so ten at once count as 10. While it is 0, a single draw costs a tenth.
const KeptRecord<i32> kDraws{"godDressToday", 0, Kept::ForTheDay};
const KeptList<Taken> kRewarded{"godDressRewarded", 0, 0, Kept::ForTheRound};  // editions

// The first row of the table that covers the present wins. Between editions every request ends
// here by a refusal.
const GodDressDT& edition(Player& player) {
    for (const auto& row : tables::m_GodDressSC.f_GetAll())
        if (player.realm.isBetween(row.iBeginTime, row.iEndTime)) return row;
    refuse(eOR_OutOfTimeRange);
}
const GodDressBoxDT::Box& boxOf(Player& player, std::size_t number) {
    return tables::m_GodDressBoxSC.f_GetSC(edition(player).iBoxAwardID)->aBox.at(number);
}

// The player's kPoints must be of this edition, as uScore is taken from there unchecked. Places
// begin with 1: with rivals at 1260, 840, 470 and 180, 500 points make him third.
GodDressRankInfoMsg rank(Player& player, int edition) {
    constexpr std::array kOfRivals{1260, 840, 470, 180};  // at the end
    const auto& row = *tables::m_GodDressSC.f_GetSC(edition);
    const auto begin = BaseTools::f_Data2Int(row.iBeginTime), end = BaseTools::f_Data2Int(row.iEndTime);
    std::vector<GodDressRankUserMsg> ranking;
    for (int place = 1; const int points : kOfRivals)
        ranking.push_back(
            {{}, {soFar(player.realm, points, begin, end)}, Text<28>(rivalName(rivalId(place++)))});
    for (auto& [_, each] : player.realm.players)
        if (const auto& own = each[kPoints]; own.edition == edition && own.points > 0)
            ranking.push_back({{}, own.points, Text<28>(each.name())});
    // Stable, so that rivals, who are pushed first, stay ahead of a player with as many points.
    std::ranges::stable_sort(ranking, std::greater(), &GodDressRankUserMsg::uScore);
    GodDressRankInfoMsg told{.uScore = player[kPoints].points};
    for (std::size_t place = 0; place < ranking.size(); ++place) {
        ranking[place].idx = static_cast<std::uint8_t>(place + 1);
        if (place < told.m_RankUserInfo.size()) told.m_RankUserInfo[place] = ranking[place];
        // Looked up by name in the whole ranking, even below the places that fit into the message.
        // Without points he isn't in it, and idx keeps its default.
        if (std::string(ranking[place].szRoleName) == player.name()) told.idx = static_cast<int>(place) + 1;
    }
    return told;
}

bool isOver(Player& player, const GodDressDT& edition) {
    return player.realm.now() >= BaseTools::f_Data2Int(edition.iEndTime);
}
// When an edition is over, his place is rewarded as well.
const Untaken earned(
    [](Player& player, bool isLast, Things& left) {
        constexpr int kForRank = 22;
        const auto& [edition, points, opened] = player[kPoints];
        const auto row = tables::m_GodDressSC.f_GetSC(edition);
        if (!row || !(isLast || isOver(player, *row)) || player[kRewarded].find(edition)) return;
        // Marked before anything is handed out, so a second run for the same edition gives
        // nothing.
        player[kRewarded].add({edition});
        if (const auto boxes = tables::m_GodDressBoxSC.f_GetSC(row->iBoxAwardID))
            for (std::size_t number = 0; number < opened.size(); ++number)
                if (const auto& box = boxes->aBox.at(number); points >= box.iParam && !opened[number])
                    add(left, player.roll(box.iAwardBox));
        const int place = rank(player, edition).idx;
        if (const auto awards = tables::m_GodDressRankAwardSC.f_GetSC(row->iRankAwardID))
            for (const auto& [first, last, award] : awards->aBand)
                if (place && first <= place && place <= last) player.post(kForRank, {place}, thingsIn(award));
    },
    Kept::ForTheRound);

Points& pointsOf(Player& player, int edition) {
    auto& points = player[kPoints];
    if (points.edition == edition) return points;
    // Has to run while the old points still stand, for earned reads them from the record that the
    // next line overwrites.
    postUntaken(player);
    return points = {.edition = {edition}};
}

void tell(Player& player) {
    enum { Locked, Opened, Ready };
    const int current = edition(player).iId;
    const auto& [_, points, opened] = pointsOf(player, current);
    std::array<u8, 4> boxes;
    for (std::size_t number = 0; number < boxes.size(); ++number)
        boxes[number] = opened[number] ? Opened : points >= boxOf(player, number).iParam ? Ready : Locked;
    player.tell(SC_GodDressInfo, i16{static_cast<std::int16_t>(points)},
                i16{static_cast<std::int16_t>(player[kDraws])});
    player.tell(SC_GodDressBox, boxes);
    player.tell(SC_GodDressRankInfo, rank(player, current));
}

void draw(Player& player, i16 id, u8 kind) {
    const auto& row = edition(player);
    if (id != row.iId || kind < 1 || kind > 2) refuse(eOR_ParamErr);
    auto& today = player[kDraws];
    const int times = kind == 1 ? 1 : 10;
    if (today + times > row.iBuyTimes) refuse(eOR_TimesLimit);
    // The first draw of a day, if single, costs a tenth: 30 sycee for a price of 300. Paying comes
    // after the checks, so a refused kind or count costs nothing.
    player.pay(eUserAttr_Sycee, times > 1 ? row.iTenPrice : today ? row.iOnePrice : row.iOnePrice / 10);
    Things drawn;
    for (int time = 0; time < times; ++time)
        std::ranges::copy(player.roll(row.iBuyAward), std::back_inserter(drawn));
    player.give(drawn);
    today = today + times;
    auto& points = pointsOf(player, row.iId).points;
    points = points + times * kPointsForADraw;
    player.tell(SC_GodDressBuy, listOf(drawn));
    tell(player);
}

void open(Player& player, u8 number) {
    auto& [_, points, opened] = pointsOf(player, edition(player).iId);
    if (number >= opened.size()) refuse(eOR_ParamErr);
    const auto& box = boxOf(player, number);
    if (points < box.iParam) refuse(eOR_NotAllowBuyCond);
    if (opened[number]) refuse(eOR_TimesLimit);
    // Set before the roll, and looked at by earned too, so a chest is given out once.
    opened[number] = 1;
    player.give(player.roll(box.iAwardBox));
    tell(player);
}

const Feature godDress{{CS_GodDressInfo, tell}, {CS_GodDressBuy, draw}, {CS_GodDressBox, open}};
}  // namespace
