#include "dungeon/GuidancePool.h"
#include "standin/Feature.h"

// How far the guidance for newcomers has come: the last GuidanceDT that was saved.
namespace {
struct Saved {
    i32 step;
};
const KeptRecord<Saved> kSaved{"guidance", SC_NewbieStep};

void save(Player& player, int step) { player[kSaved].step = step; }

const Feature guidance{{CS_SetNewbieStep, save}};
}  // namespace
