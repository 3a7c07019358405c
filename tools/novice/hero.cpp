/*
 * Trains the hero whose page is open, and seeks what he needs for awakening. The page shows only a
 * name, so the hero's data is found by comparing it with the team's. Both training functions first
 * open the right tab and then press its button. How often he tries is counted by button and hero,
 * so one hero's failures don't hold back another.
 */
#include "equipment/AwakenEquipParam.h"
#include "heroes/CardBox.h"
#include "heroes/PageNames.h"
#include "heroes/TeamPool.h"
#include "tables/TaskTables.h"
#include "toolkit/RoleLook.h"
#include "tools/novice/Habit.h"

namespace {
const CardPoolDT* shownHero(const SceneObject& page) {
    const auto heroes = DataPool::m_TeamPool->f_GetHeroes();
    const auto shown = std::ranges::find(heroes, page.find("CardName")->text(),
                                         [](const auto* hero) { return f_GetCardName(*hero); });
    // Null when the hero shown isn't in the team. Callers have to allow for that.
    return shown == heroes.end() ? nullptr : *shown;
}

struct Training {
    std::string_view tab, button;
    EM_DailyTaskCondition deed;
};
// A tab, the button on it and the task condition it serves belong together in one row. A new kind
// of training needs a row here, and then train and visitFirst both know it.
constexpr Training kTrainings[]{{"UpBtn", "UpLv/AddExp", EM_DailyTaskCondition::CardLevelUp},
                                {"MForwardBtn", "Quality/MF", EM_DailyTaskCondition::CardEnvolveUp},
                                {"SkyBtn", "Sky_SkyBtn", EM_DailyTaskCondition::CardSky},
                                {"AwakenBtn", "Btn_Awaken", EM_DailyTaskCondition::CardAwake}};

// What has a dot, what the shop has stones for, and what the main task asks for.
bool train(Novice& he, const SceneObject& page) {
    const auto name = page.find("CardName")->text();
    const auto* pupil = shownHero(page);
    // For a hero outside the team only dots and the main task count.
    const bool lacksStones = pupil && f_LacksStones(*pupil);
    const auto task = f_GetOpenTask();
    for (const auto& [tab, button, deed] : kTrainings) {
        const auto way = page.find(tab);
        const bool hasDot = f_HasDot(*way),
                   isSold = lacksStones && deed == EM_DailyTaskCondition::CardEnvolveUp;
        if (!hasDot && !isSold && (!task || task->iCondition != deed)) continue;
        auto& lessons = he.tried(fmt::format("{} of {}", button, name));
        // With a dot he goes on for up to 20 lessons, without one he gives up after 3. A tab that
        // is used up doesn't end the search, the next one gets its turn.
        if (lessons >= (hasDot ? Novice::kLessons : Novice::kPatience)) continue;
        if (!way->isOn("checked") && !he.touch(way)) continue;
        // Counted only once the tab is open, but before the button is pressed, so a missing button
        // also uses up a lesson and can't keep him here for good.
        ++lessons;
        if (he.touch(page.find(button))) return true;
    }
    return false;
}

// He buys what the hero has to wear for it, one thing after the other, and then the stones.
bool awaken(Novice& he, const SceneObject& page) {
    const auto* pupil = shownHero(page);
    const auto way = page.find("AwakenBtn");
    if (!pupil || !way->shown() || !f_CanAwaken(*pupil)) return false;
    // The button and the items are looked at only with the tab open, so opening it takes a call of
    // its own.
    if (!way->isOn("checked")) return he.touchUnlessInVain(way);
    const auto button = page.find("Btn_Awaken");
    if (!f_IsGrey(*button)) return he.touchUnlessInVain(button);
    // A grey button means that something is still lacking. Once no icon takes a touch any more, he
    // presses the button all the same.
    for (const auto& item : page.find("AwakenEquip")->children())
        if (const auto icon = item->find("Icon"); icon && he.touchUnlessInVain(icon)) return true;
    return he.touchUnlessInVain(button);
}
bool seekItem(Novice& he, const SceneObject& page) {
    return f_IsGrey(*page.find("SytheUIBtnSythe")) && he.touchUnlessInVain(page.find("GetWayBtn"));
}

// The first of all heroes fights for him, and learns what the main task asks for.
bool visitFirst(Novice& he, const SceneObject& page) {
    const auto task = f_GetOpenTask();
    // Goes in only if one of the trainings above serves the open task. For another condition there
    // is nothing to learn here.
    return task && std::ranges::count(kTrainings, task->iCondition, &Training::deed) &&
           he.touchUnlessInVain(page.find("CardItemParent/0"));
}

const Habit hero(CardBox::page, {train, awaken}), item(AwakenEquipParam::page, {seekItem}),
    heroes(UIPageName::CardBagPage, {visitFirst});
}  // namespace
