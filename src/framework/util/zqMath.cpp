/*
 * Counts up ids, draws random numbers from one shared generator, reads numbers and works out level
 * costs.
 */
#include "framework/util/zqMath.h"

#include <cmath>
#include <limits>
#include <random>

#include "framework/util/BaseTools.h"

namespace {
std::mt19937& chance() {
    static std::mt19937 generator(std::random_device{}());
    return generator;
}
}  // namespace

int zqMath::f_CreateKeyId() {
    static int last = 100000;
    return ++last;
}

int zqMath::f_CreateUIKeyId() {
    static int last = 1000;
    return ++last;
}

int zqMath::f_GetRand(int iStart, int iEnd) {
    // This distribution includes both its ends, hence the -1: 1 and 4 give 1, 2 or 3. An empty or
    // reversed range gives iStart.
    return iStart < iEnd ? std::uniform_int_distribution(iStart, iEnd - 1)(chance()) : iStart;
}

float zqMath::f_GetRand(float iStart, float iEnd) {
    return iStart < iEnd ? std::uniform_real_distribution(iStart, iEnd)(chance()) : iStart;
}

int zqMath::atoi(std::string_view ppSQL) {
    if (ppSQL.empty()) return 0;
    const auto number = BaseTools::f_ToNumber<double>(ppSQL);
    // Checked before the cast, which is undefined for a double that no int can hold. The smallest
    // int is refused, too.
    if (number && std::abs(*number) <= std::numeric_limits<int>::max()) return static_cast<int>(*number);
    BaseTools::f_LogBadNumber(ppSQL);
    return 0;
}

float zqMath::atof(std::string_view ppSQL) { return BaseTools::atof(ppSQL); }

std::pair<int, int> zqMath::GetNextLevelData(int star, int nowLv, int nowExp) {
    const auto base = static_cast<float>(50000 * (star + 1));
    long need = 0;
    do {
        // The cost is that of the level before the raise: one star, level 98 and no experience
        // give 100000 and level 99.
        need = std::lrint(std::pow(static_cast<float>(nowLv++) / 98, 2.5F) * base);
    } while (need <= nowExp);
    return {nowLv, static_cast<int>(need)};
}
