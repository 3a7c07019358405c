/*
 * Lists the player's dresses and lets the selected one be put on the hero or taken off him. A
 * touch on an icon sets selectFashionId and draws the list anew, which brings out the button that
 * fits. The buttons send their request to the dress pool, and the answers come back to wear, worn
 * or takenOff, which work on selectFashionId again. A failed request ends in a message.
 */
#include "ui/FashionPanel.h"

#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "heroes/CardPool.h"
#include "heroes/FashionableDressPool.h"
#include "heroes/RolePropertyTools.h"
#include "toolkit/Growth.h"

namespace {
constexpr int kWorn = 1243, kNotWorn = 1244, kTakenOff = 1245, kNotTakenOff = 1246;

// Gives 0 while the player's hero isn't in the pool.
std::int64_t heroId() {
    const auto* role = DataPool::m_CardPool->mRolePoolDt();
    return role ? std::int64_t{role->iId} : 0;
}

// What the dress adds to the hero, or takes from him again.
void tellBonus(std::int64_t dressId, bool isWorn) {
    const auto* dress = DataPool::m_FanshionableDressPool->f_GetForId(dressId);
    if (!dress || !dress->m_FashionableDressDT()) return;
    // The same bonus serves both ways: from nothing to it when the dress goes on, from it to
    // nothing when it comes off.
    RoleProperty bonus;
    bonus += dress->m_FashionableDressDT()->aProperty;
    isWorn ? f_ShowChange({}, bonus) : f_ShowChange(bonus, {});
}
}  // namespace

void FashionPanel::f_Init() { f_ShowOn(UIMessageDef::UI_UPDATE_MODELINFOR); }

// No dress has the focus when the panel opens; 0 stands for none.
void FashionPanel::f_RegEvent() { selectFashionId = 0; }

void FashionPanel::select(std::int64_t dress) {
    selectFashionId = dress;
    f_Show();
}

void FashionPanel::f_Show() {
    const auto& dresses = *DataPool::m_FanshionableDressPool;
    f_SetActive("LabelNoFashion", dresses.f_Count() == 0);
    f_Fill("FashionItemParent", dresses.f_GetAll(), &FashionPanel::OnFashionUpdate);
}

void FashionPanel::OnFashionUpdate(UIPart& item, const FashionDressPoolDT& dress) {
    const bool isSelected = dress.iId == selectFashionId, isWorn = dress.m_iCaridId == heroId();
    if (const auto row = dress.m_FashionableDressDT()) {
        item.f_SetSprite("Icon", row->iIcon);
        item.f_Set("Icon", "quality", row->iImportant);
        item.f_Set("Icon", "name", std::string(row->szName));
    }
    // The selected dress hides its name, and has a button if it can be worn or taken off: one of
    // the two, by isWorn.
    item.f_Set("Icon", "named", !isSelected);
    item.f_SetActive("LabelHasEquip", isWorn);
    item.f_SetActive("BtnEquip", isSelected && !isWorn);
    item.f_SetActive("BtnUnload", isSelected && isWorn);
    item.f_RegClickEvent({{"Icon", &FashionPanel::select, std::int64_t{dress.iId}},
                          {"BtnEquip", &FashionPanel::equip},
                          {"BtnUnload", &FashionPanel::takeOff}});
    // Needs both the mark from worn() and a pool that already counts the dress as worn. With 0
    // steps no words appear.
    if (isWorn && grown_ == dress.iId) f_ShowGrowth(item.f_GetObject("Icon"), Growth::Dress, 0);
}

// One dress has to come off before the next.
void FashionPanel::equip() {
    auto& dresses = *DataPool::m_FanshionableDressPool;
    const auto* old = dresses.f_GetWorn(heroId());
    if (!old) return wear();
    // wear() waits for the answer that the old dress is off; if that fails, the new one isn't
    // asked for.
    dresses.f_UnEquip(old->iId, f_Answer(&FashionPanel::wear, Failed{tr(kNotWorn)}));
}

void FashionPanel::wear() {
    DataPool::m_FanshionableDressPool->f_Equip(heroId(), selectFashionId,
                                               f_Answer(&FashionPanel::worn, Failed{tr(kNotWorn)}));
}

void FashionPanel::takeOff() {
    DataPool::m_FanshionableDressPool->f_UnEquip(selectFashionId,
                                                 f_Answer(&FashionPanel::takenOff, Failed{tr(kNotTakenOff)}));
}

void FashionPanel::worn() {
    // The mark stands for this one drawing, so later ones don't repeat the light. It relies on
    // f_Show filling the rows before it returns.
    grown_ = selectFashionId;
    f_Show();
    grown_ = 0;
    Ui_Trip(tr(kWorn));
    tellBonus(selectFashionId, true);
}

void FashionPanel::takenOff() {
    Ui_Trip(tr(kTakenOff));
    tellBonus(selectFashionId, false);
}
