#pragma once
#include <span>
#include <string_view>

// What the game plays, and how. The content host may send a recording by that name.
struct SoundRow {
    std::string_view name;
    std::string_view recording;  // our own, in assets/sound
    double volume = 1;
    double part = 1;  // ends after that part of its length
};
std::span<const SoundRow> f_GetSounds();
const SoundRow* f_GetSound(std::string_view name);
