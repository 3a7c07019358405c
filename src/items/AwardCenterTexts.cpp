#include "items/AwardCenterTexts.h"

#include "challenge/RebelArmyPool.h"
#include "core/data/AwardPool.h"
#include "core/data/GameConst.h"
#include "core/ui/UITexts.h"
#include "engine/Text.h"
#include "social/GeneralPlayerPool.h"
#include "tables/GeneralTables.h"

namespace {
enum CenterAwardType { Rebel = 2, Helped = 3, Roses = 32 };

std::string nameOf(int hero) { return ResourceCommonDT(EM_ResourceType::Card, hero, 1).mName; }

std::string playerName(std::array<i32, 2> halves) {
    return DataPool::m_GeneralPlayerPool->f_GetName(std::bit_cast<std::int64_t>(halves));
}

std::string roseLover(int index) {
    constexpr std::array kHeroes{1119, 1217, 1302, 1409};
    return index >= 0 && index < std::ssize(kHeroes) ? nameOf(kHeroes[static_cast<std::size_t>(index)]) : "";
}
}  // namespace

std::string f_GetAwardDesc(const AwardPoolDT& award) {
    const auto texts = award.m_AwardCenterDT();
    if (!texts) return {};
    const int first = award.m_Param[0], second = award.m_Param[1];
    const auto describe = [&](std::string_view subject) {
        return f_ReplaceName(texts->szDesc, GameConst::ReplaceFlag, subject);
    };
    switch (award.m_CenterAwardType) {
        case Rebel:
            return describe(f_GetRebelName(first, second));
        case Helped:
            return describe(playerName(award.m_Param));
        case Roses:
            return f_ReplaceName(describe(roseLover(first)), GameConst::ReplaceFlag2, dotted(second));
        default:
            return f_ReplaceName(describe(dotted(first)), GameConst::ReplaceFlag2, dotted(second));
    }
}
