#pragma once

struct ConstCode {
    static constexpr int INVALID = -1;
    static constexpr int FAIL = 0;
    static constexpr int SUCESS = 1;

    // How high buildings and monsters stand.
    static constexpr float BUILD_Y = 1.0F;
    static constexpr float MONSTER_Y = 1.2F;
};
