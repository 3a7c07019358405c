/*
 * Lets the player drag his heroes to other positions. The field keeps a working copy of the order,
 * which goes to the server only on leaving, while a new order from the server replaces that copy.
 */
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "heroes/CardPoolDT.h"
#include "heroes/HeroField.h"
#include "heroes/PageNames.h"
#include "heroes/TeamPool.h"

namespace {
// Which hero stands where on the battlefield.
class ClothArrayPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnClose", &ClothArrayPage::leave}, {"Mask", &ClothArrayPage::leave}});
        field_ = &f_AddPanel<HeroField>("Field");
        f_ShowOn(UIMessageDef::UI_UPDATE_MODELINFOR);
    }
    void f_RegEvent() override {
        f_AddListener(UIMessageDef::UI_ClothArrayChanged, &ClothArrayPage::takeOrder);
        takeOrder();
    }
    void takeOrder() { field_->f_SetOrder(DataPool::m_ClosethArrayData->m_aClothArrayTeamPoolID()); }
    void f_Show() override {
        // These are places of the lineup, not positions on the field. An empty place gets a
        // default look and quality 0.
        for (int i = 0; i < HeroField::kPlaces; ++i) {
            const auto* hero = DataPool::m_TeamPool->f_GetFormationPosCardPoolDT(i);
            field_->f_SetHero(i, hero ? f_GetLook(*hero) : RoleLook{},
                              hero && hero->m_CardDT() ? hero->m_CardDT()->iImportant : 0);
        }
    }
    void leave() {
        auto& known = *DataPool::m_ClosethArrayData;
        // Without a change nothing is sent. The page closes without waiting for the answer.
        if (field_->f_GetOrder() != known.m_aClothArrayTeamPoolID()) known.CommitData(field_->f_GetOrder());
        f_Close();
    }

    HeroField* field_ = nullptr;
};

const PageOf<ClothArrayPage> page(UIPageName::ClothArrayPage);
}  // namespace
