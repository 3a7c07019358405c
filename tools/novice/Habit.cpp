/*
 * Keeps the deeds by page in a map that is made at its first use, so Habits in other files may
 * register in any order.
 */
#include "tools/novice/Habit.h"

#include <algorithm>

namespace {
auto& habits() {
    static std::map<std::string, std::vector<Habit::Deed>> all;
    return all;
}
}  // namespace

Habit::Habit(std::string_view page, std::vector<Deed> deeds) {
    habits()[std::string(page)] = std::move(deeds);
}

bool f_FollowHabit(Novice& he, const SceneObject& page) {
    return std::ranges::any_of(habits()[page.name()], [&](auto deed) { return deed(he, page); });
}
