#include "heroes/CardBox.h"
#include "heroes/PageNames.h"
#include "heroes/TeamPool.h"
#include "tables/TaskTables.h"
#include "toolkit/RoleLook.h"
#include "tools/novice/Habit.h"

namespace {
struct Training {
    std::string_view tab, button;
    EM_DailyTaskCondition deed;
};
constexpr Training kTrainings[]{{"UpBtn", "UpLv/AddExp", EM_DailyTaskCondition::CardLevelUp},
                                {"MForwardBtn", "Quality/MF", EM_DailyTaskCondition::CardEnvolveUp},
                                {"SkyBtn", "Sky_SkyBtn", EM_DailyTaskCondition::CardSky},
                                {"AwakenBtn", "Btn_Awaken", EM_DailyTaskCondition::CardAwake}};

// What has a dot, what the shop has stones for, and what the main task asks for.
bool train(Novice& he, const SceneObject& page) {
    const auto name = page.find("CardName")->text();
    const auto heroes = DataPool::m_TeamPool->f_GetHeroes();
    const auto pupil = std::ranges::find(heroes, name, [](const auto* hero) { return f_GetCardName(*hero); });
    const bool lacksStones = pupil != heroes.end() && f_LacksStones(**pupil);
    const auto task = f_GetOpenTask();
    for (const auto& [tab, button, deed] : kTrainings) {
        const auto way = page.find(tab);
        const bool hasDot = f_HasDot(*way),
                   isSold = lacksStones && deed == EM_DailyTaskCondition::CardEnvolveUp;
        if (!hasDot && !isSold && (!task || task->iCondition != deed)) continue;
        auto& lessons = he.tried(fmt::format("{} of {}", button, name));
        if (lessons >= (hasDot ? Novice::kLessons : Novice::kPatience)) continue;
        if (!way->isOn("checked") && !he.touch(way)) continue;
        ++lessons;
        if (he.touch(page.find(button))) return true;
    }
    return false;
}

// The first of all heroes fights for him, and learns what the main task asks for.
bool visitFirst(Novice& he, const SceneObject& page) {
    const auto task = f_GetOpenTask();
    return task && std::ranges::count(kTrainings, task->iCondition, &Training::deed) &&
           he.touchUnlessInVain(page.find("CardItemParent/0"));
}

const Habit hero(CardBox::page, {train}), heroes(UIPageName::CardBagPage, {visitFirst});
}  // namespace
