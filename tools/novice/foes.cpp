#include "challenge/PageNames.h"
#include "challenge/PatrolParams.h"
#include "core/data/UserData.h"
#include "pvp/GrabTreasureParams.h"
#include "tools/novice/Habit.h"

// Maps without buttons, on which he touches whom he wants to fight.
namespace {
bool touchFoe(Novice& he, const SceneObject& map, std::string_view foe) {
    return std::ranges::any_of(map.children(),
                               [&](const auto& place) { return he.touchUnlessInVain(place->find(foe)); });
}
bool patrol(Novice& he, const SceneObject& page) { return touchFoe(he, *page.find("Lands"), "Place"); }
// Each attack wears him out, also one that is lost.
bool huntRebel(Novice& he, const SceneObject& page) {
    return f_GetOwn(eUserAttr_CrusadeToken) > 0 &&
           std::ranges::any_of(page.find("RebelArmyPos")->children(), [&](const auto& place) {
               const auto rebel = place->find("Rebel");
               return !rebel->isOn("killed") && he.touchUnlessInVain(rebel, Novice::kLessons);
           });
}

// A grey one of a treasure is with somebody else.
bool seekPiece(Novice& he, const SceneObject& page) {
    for (int number = 0; const auto piece = page.find(fmt::format("Piece{}", number)); ++number)
        if (f_IsGrey(*piece) && he.touchUnlessInVain(piece)) return true;
    return false;
}

const Habit lands(PatrolPageParam::page, {patrol}), rebels(UIPageName::RebelArmy, {huntRebel}),
    treasures(GrabTreasureParam::page, {seekPiece});
}  // namespace
