#pragma once
#include <string_view>
#include <utility>

// Ids, chance and numbers.
class zqMath {
public:
    // Each is unique for the run.
    static int f_CreateKeyId();    // of timers and things
    static int f_CreateUIKeyId();  // of components

    // From iStart up to, but not including, iEnd.
    static int f_GetRand(int iStart, int iEnd);
    static float f_GetRand(float iStart, float iEnd);

    // As BaseTools::atoi, but a fraction is cut off.
    static int atoi(std::string_view ppSQL);
    static float atof(std::string_view ppSQL);

    // The first level above nowLv that takes more than nowExp, and what it takes, for a hero of 1 to 5 stars.
    static std::pair<int, int> GetNextLevelData(int star, int nowLv, int nowExp);
};
