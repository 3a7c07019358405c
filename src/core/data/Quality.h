#pragma once

// How good a thing is, as the tables number it. Its name and its frame have that colour.
struct EM_Important {
    static constexpr int White = 1, Green = 2, Blue = 3, Purple = 4, Oragen = 5, Red = 6, Gold = 7;
};
