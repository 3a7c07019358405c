#include "items/PageNames.h"
#include "tools/novice/Habit.h"

namespace {
// What nobody misses gives back all that was put into it.
bool recycle(Novice& he, const SceneObject& page) {
    for (const auto* tab : {"CardRecycleBtn", "EquipRecycleBtn"}) {
        if (he.tried(tab)) continue;
        if (const auto kind = page.find(tab); !kind->isOn("checked")) return he.touch(kind);
        const auto button = page.find("RecycleSucBtn");
        if (he.touch(page.find("AutoAddBtn")) && !f_IsGrey(*button)) return he.touch(button, 3);
        ++he.tried(tab);
    }
    return false;
}

const Habit recycling(UIPageName::Recycle, {recycle});
}  // namespace
