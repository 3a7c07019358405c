/*
 * Picks opponents on maps and in the arena, as long as the strength or tokens for a fight are
 * there. The searches stop at the first target that takes a touch, so one call starts one fight at
 * most. The two arena functions share the counter "the arena": one reads it to decide whether to
 * go in, the other raises it for a bout.
 */
#include <algorithm>

#include "challenge/PageNames.h"
#include "challenge/PatrolParams.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "heroes/TeamPool.h"
#include "pvp/ArenaPool.h"
#include "pvp/GrabTreasureParams.h"
#include "pvp/PageNames.h"
#include "social/GeneralPlayerPool.h"
#include "tools/novice/Habit.h"

// Maps without buttons, on which he touches whom he wants to fight.
namespace {
bool touchFoe(Novice& he, const SceneObject& map, std::string_view foe) {
    // A foe that was touched too often in vain is passed over, and the search goes on to the next
    // place.
    return std::ranges::any_of(map.children(),
                               [&](const auto& place) { return he.touchUnlessInVain(place->find(foe)); });
}
bool patrol(Novice& he, const SceneObject& page) { return touchFoe(he, *page.find("Lands"), "Place"); }
// Each attack wears him out, also one that is lost.
bool huntRebel(Novice& he, const SceneObject& page) {
    return f_GetOwn(eUserAttr_CrusadeToken) > 0 &&
           std::ranges::any_of(page.find("RebelArmyPos")->children(), [&](const auto& place) {
               const auto rebel = place->find("Rebel");
               // The higher limit lets him attack the same rebel up to 20 times instead of 2,
               // because a lost attack has still done something.
               return !rebel->isOn("killed") && he.touchUnlessInVain(rebel, Novice::kLessons);
           });
}

// A grey one of a treasure is with somebody else.
bool seekPiece(Novice& he, const SceneObject& page) {
    // The pieces are numbered without gaps from 0, so the first number that isn't found ends the
    // search.
    for (int number = 0; const auto piece = page.find(fmt::format("Piece{}", number)); ++number)
        if (f_IsGrey(*piece) && he.touchUnlessInVain(piece)) return true;
    return false;
}

constexpr int kBouts = 5;  // a day
bool visitArena(Novice& he, const SceneObject& page) {
    // Only looks at the counter. If it were raised here too, going in would use up bouts.
    return f_GetOwn(eUserAttr_Vigor) >= GameConst::ArenaVigorCost && he.tried("the arena") < kBouts &&
           he.touchUnlessInVain(page.find("Btn_Arena"));
}
// The best of those who are weaker than he.
bool climb(Novice& he, const SceneObject& page) {
    const auto& arena = *DataPool::m_ArenaPool;
    const auto& ladder = arena.mArenaList();
    const auto rival = std::ranges::find_if(ladder, [&](const ArenaPoolDT& entry) {
        // A rank of 0 means that he has none yet, and then everybody on the ladder is ahead of
        // him.
        const bool isAhead = !arena.m_iRank() || entry.m_iRank < arena.m_iRank();
        return isAhead && !arena.f_CheckChallengeRankLimit(entry.m_iRank) &&
               DataPool::m_GeneralPlayerPool->f_GetPlayer(entry.iId).m_UserExtra.iBattlePower <
                   DataPool::m_TeamPool->f_GetTotalBattlePower();
    });
    // The counter comes last, so a call without a rival or without vigor costs no bout. The fifth
    // bout still passes, the sixth is refused.
    if (rival == ladder.end() || f_GetOwn(eUserAttr_Vigor) < GameConst::ArenaVigorCost ||
        ++he.tried("the arena") > kBouts)
        return false;
    // The cell's number in the grid is the rival's index in the ladder, so both have to keep the
    // same order.
    const auto cell = he.showCell(page, "ArenaGrid", static_cast<int>(rival - ladder.begin()));
    return he.touch(cell->find("mChallengeBtn"));
}

const Habit challenges(UIPageName::ChallengeMenuPage, {visitArena}), arena(UIPageName::ArenaPageNew, {climb});
const Habit lands(PatrolPageParam::page, {patrol}), rebels(UIPageName::RebelArmy, {huntRebel}),
    treasures(GrabTreasureParam::page, {seekPiece});
}  // namespace
