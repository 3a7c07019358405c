#pragma once
#include "tools/novice/Novice.h"
#include "tools/novice/Sense.h"

// What the novice does on a page by himself, as any player would, though nothing there suggests it: some
// deeds, of which he does the first that he can. A deed touches something, or says that there is nothing to
// touch.
//
//     bool takeBack(Novice& he, const SceneObject& page) { return he.touch(page.find("BtnTakeBack")); }
//     const Habit store("StorePage", {takeBack});
//
// It stands in a file beside this one, and takes no line elsewhere.
struct Habit {
    using Deed = bool (*)(Novice& he, const SceneObject& page);
    Habit(std::string_view page, std::vector<Deed> deeds);
};
bool f_FollowHabit(Novice& he, const SceneObject& page);
