/*
 * Fills a list cell with one piece of equipment or one treasure. Both overloads of f_ShowGear hand
 * the common part (icon, level, wearer) to show and then write the bonuses themselves, because the
 * two records keep them differently. The cell keeps nothing of the record but texts and numbers.
 */
#include "equipment/GearEntry.h"

#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "equipment/EquipTools.h"

namespace {
constexpr int kRefined = 229, kWorn = 230, kCount = 245;

std::string describe(const PropertyBonus& pro) {
    return fmt::format("{} [text]+{}[-]", f_GetProName(pro.iProId), f_GetPercentagePro(pro.iProId, pro.iPro));
}

// Level 0 leaves the level text empty, even for a refined piece; the refine level is added only
// when it isn't 0.
void show(UIPart& cell, EM_ResourceType type, int templateId, std::int64_t id, int level, int refineLv) {
    cell.f_SetResource("Icon", {type, templateId, 0});
    cell.f_SetText(
        "Level",
        level ? fmt::format("Cấp {}{}", level, refineLv ? "  ·  " + tr(kRefined, refineLv) : "") : "");
    const auto wearer = DataPool::m_TeamPool->f_GetHowEquip(id);
    cell.f_SetText("FitOut", wearer.empty() ? "" : wearer + tr(kWorn));
}
}  // namespace

void f_ShowGear(UIPart& cell, const EquipPoolDT& piece) {
    show(cell, EM_ResourceType::Equip, piece.m_iTempleteId, piece.iId, piece.m_lvIntensify, piece.m_lvRefine);
    auto text = describe({f_GetEquipIntenPro(piece).iProId, f_GetEquipPro(piece)});
    // Without refining, only the main bonus stands there; otherwise the second refine bonus
    // follows it.
    if (piece.m_lvRefine) text += "   " + describe(f_GetEquipRefinePro(piece)[1]);
    cell.f_SetText("Quality", text);
    f_ShowStars(cell, piece);
}

void f_ShowStars(UIPart& part, const EquipPoolDT& piece) {
    // While the star system is closed the maximum is 0, whatever the colour of the piece.
    part.f_Set("Stars", "maximum",
               f_GetIsOpensystem(EM_SysOpenLevel::EquipUpStar) ? f_GetEquipStarMax(piece.m_iColour()) : 0);
    part.f_Set("Stars", "value", int{piece.m_sstars});
}

void f_ShowGear(UIPart& cell, const TreasurePoolDT& treasure) {
    // A treasure that can't be worn passes level 0, so show writes no level, and its experience
    // stands before any bonuses.
    show(cell, EM_ResourceType::Treasure, treasure.m_iTempleteId, treasure.iId,
         treasure.f_CanWear() ? treasure.m_lvIntensify : i16(), treasure.m_lvRefine);
    std::string text = treasure.f_CanWear() ? "" : f_GetExpText(treasure.m_TreasureDT()->iExp);
    for (const auto& pro : f_GetTreasurePro(treasure))
        if (pro.iPro) text += (text.empty() ? "" : "   ") + describe(pro);
    cell.f_SetText("Quality", text);
    // A single copy gets no count.
    if (treasure.m_iNum > 1) cell.f_Set("Icon", "count", tr(kCount, int{treasure.m_iNum}));
}
