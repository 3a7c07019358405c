#pragma once
#include <functional>
#include <string_view>

#include "core/data/AwardState.h"
#include "core/ui/PageCall.h"
#include "engine/Callback.h"

class UIPart;

// The chests that reward progress.
enum class EM_BoxType {
    Chapter,   // for the stars of a chapter
    Tollgate,  // for a fight that was won
    Task,      // for the score of the tasks
    Event,     // for that of an event
};

// Shows a chest as an `IconButton`: closed until it is taken, with a red dot when that is possible. The text
// is the number of stars, or else a name.
void f_ShowBox(UIPart& page, std::string_view widget, EM_BoxType type, EM_AwardGetState state,
               std::string_view text);

// What "BoxGetSubPage" shows: the same chest with all that is in it.
struct BoxGetSubPageParam {
    static constexpr std::string_view page = "BoxGetSubPage";
    EM_BoxType mBoxType;
    std::function<EM_AwardGetState()> mBoxState;
    std::string mExtradInfo;
    int mBoxId;               // an AwardDT
    Callback<> mClickHandle;  // takes it
};

// Shows a score in a `BoxBar`, with the chests that it opens on its way to `most`. Each tells what is in it
// when it is touched, and from there the player takes it, by its number.
void f_ShowBoxes(UIPart& page, std::string_view bar, EM_BoxType type, int count, BoxInfo (*box)(int number),
                 int score, int most, const Callback<int>& take);
