/*
 * Makes the choice that a page waits for: a hero, an award, a plate or food for a treasure. Each
 * habit ties a page's name to one function, which returns whether its last touch found something.
 */
#include "challenge/RunningManParams.h"
#include "equipment/TreasureManageParam.h"
#include "heroes/LineUpParams.h"
#include "items/SelectAwardParam.h"
#include "tools/novice/Habit.h"

// Pages that go on once he has chosen something.
namespace {
bool chooseBestHero(Novice& he, const SceneObject& page) {
    int best = 0;
    double quality = 0;
    // The end of the list is the first number without a cell. Only a greater quality replaces the
    // best, so the first of equals wins.
    for (int number = 0; const auto cell = he.showCell(page, "List", number); ++number)
        if (const double own = cell->find("Model")->number("quality"); own > quality) {
            quality = own;
            best = number;
        }
    // The search has moved the list to its end, so the chosen cell has to be brought back before
    // its button can be found.
    page.find("List")->scrollTo(best);
    he.wait(.2);
    return he.touch(page.find(fmt::format("List/{}/BtnFight", best)));
}
bool chooseAnyAward(Novice& he, const SceneObject& page) {
    // After 12 fights it is case 2, so the choice changes from fight to fight.
    return he.touch(page.find(fmt::format("{}/Case", he.f_GetStory().fights % 5))) &&
           he.touch(page.find("SucBtn"));
}
bool chooseHelp(Novice& he, const SceneObject& page) {
    return he.touch(page.find("Plate")) && he.touch(page.find("BtnChallenge"));
}
// What a treasure shall eat. A dot says that there is something again.
bool chooseFood(Novice& he, const SceneObject& page) {
    const bool isCalled = f_HasDot(*page.find("Btn_Intensify"));
    // A grey button means that nothing has been put in yet. Once it isn't grey, there is nothing
    // to add here.
    return f_IsGrey(*page.find("Intensify_Butten")) &&
           he.touchUnlessInVain(page.find("Intensify_AutoAdd"),
                                isCalled ? Novice::kLessons : Novice::kVisits);
}

const Habit heroes(SelectCardParam::page, {chooseBestHero}), awards(SelectAwardParam::page, {chooseAnyAward}),
    help(RunningManBuffAddPageParam::page, {chooseHelp}), food(TreasureManageParam::page, {chooseFood});
}  // namespace
