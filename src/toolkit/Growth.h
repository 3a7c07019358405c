#pragma once
#include "engine/SceneObject.h"

// The ways in which a hero, or what makes heroes strong, grows.
enum class Growth {
    Level,
    Evolution,
    Awakening,
    Star,  // of an awakened hero
    Destiny,
    Artifact,
    Forged,
    Refined,
    GearStar,
    TreasureFed,
    TreasureRefined,
    Formation,
    Tactics,
    GuildSkill,
    Dress
};

// Shows it on him, or on it, wherever that stands: in light, by a leap, and by how many steps, which run up
// in gold. A new star, quality or awakening shines longer than a level. Nobody has to wait for the end.
void f_ShowGrowth(const Ref<SceneObject>& who, Growth growth, int steps = 1);
