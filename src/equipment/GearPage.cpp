/*
 * Holds the parts of the gear pages that don't depend on the kind of record, so the page template
 * can call them with plain ids, part numbers and bonuses. Equipment and treasures share each
 * function: a part from eEquipPare_MagicLeft upwards counts as a treasure, and this choice picks
 * the texts and the range of parts.
 */
#include "equipment/GearPage.h"

#include "core/data/Quality.h"
#include "core/res/AudioManager.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "equipment/EquipTools.h"
#include "heroes/LineUpParams.h"

void f_ShowGearHead(UIPart& page, EM_ResourceType type, int templateId, std::int64_t id, int part) {
    constexpr int kWeapon = 1854, kQuality = 1849, kWornBy = 1732;
    const ResourceCommonDT gear(type, templateId, 0);
    page.f_SetResource("Icon", gear);
    page.f_SetText("EquipName", f_GetImporentForName(gear.mImportant, gear.mName));
    // Part 0 and parts beyond the last treasure get no kind. The texts follow the order of the
    // parts, so the weapon takes 1854 and the part after it 1855.
    std::string kind = part && part <= eEquipPare_MagicRight ? tr(kWeapon + part - eEquipPart_Weapon) : "";
    if (gear.mImportant >= EM_Important::Green)
        kind += (kind.empty() ? "" : " · ") + tr(kQuality + gear.mImportant - EM_Important::Green);
    page.f_SetText("Color", kind);
    const auto wearer = DataPool::m_TeamPool->f_GetHowEquip(id);
    page.f_SetText("FitOut", wearer.empty() ? "" : tr(kWornBy, wearer));
}

// The second text is the total after the step, not the gain: 50 with a gain of 10 shows 50 and 60.
// No gain leaves it empty.
StatStep f_GetStep(const PropertyBonus& now, int gain) {
    return {f_GetProName(now.iProId), f_GetPercentagePro(now.iProId, now.iPro),
            gain ? f_GetPercentagePro(now.iProId, now.iPro + gain) : ""};
}

int f_GetNextPart(const TeamPoolDT& place, int part, int step) {
    const bool isTreasure = part >= eEquipPare_MagicLeft;
    const int first = isTreasure ? eEquipPare_MagicLeft : eEquipPart_Weapon, count = isTreasure ? 2 : 4;
    int next = part;
    // Adding count keeps the remainder from going negative: from the first of 4 parts, step -1
    // gives (0 - 1 + 4) % 4 = 3, the last one. Parts count from 1 and the array from 0. Empty
    // places are skipped, and coming back to the start ends the loop, so a lone piece yields its
    // own part.
    do next = first + (next - first + step + count) % count;
    while (next != part && !place.m_aEqupId[static_cast<std::size_t>(next - 1)]);
    return next;
}

void f_ChangeGear(UIFramwork& page, const TeamPoolDT& place, int part) {
    constexpr int kNoTreasure = 1782, kNoEquip = 1727;
    // Asked before closing, so that the player stays on this page when there is nothing to change
    // to.
    if (!f_CheckHasEquipLeft(part)) return Ui_Trip(tr(part >= eEquipPare_MagicLeft ? kNoTreasure : kNoEquip));
    page.f_Close();
    f_OpenPage(SelectEquipParam{place.iId, part});
}

void f_LeaveTakenOff(UIFramwork& page, int part) {
    constexpr int kTreasureOff = 1784, kEquipOff = 1728;
    Ui_Trip(tr(part >= eEquipPare_MagicLeft ? kTreasureOff : kEquipOff));
    AudioManager::GetInstance().f_PlayAudioEffect("WearEquipment");
    page.f_Close();
}

void f_TellNotTakenOff(int result, int part) {
    constexpr int kTreasureStays = 1785, kEquipStays = 1729;
    Ui_Trip(f_GetFailure(result, tr(part >= eEquipPare_MagicLeft ? kTreasureStays : kEquipStays)));
}
