#include "core/data/DataPool.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "pvp/CardBattleApplyPage.h"

namespace {
// The same heroes attack in another order. Only the client knows it.
class CardBattleClothPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnClose", &CardBattleClothPage::leave}, {"Mask", &CardBattleClothPage::leave}});
        field_ = &f_AddPanel<HeroField>("Field");
    }
    static CardBattleCloth& cloth() { return DataPool::m_CardBattlePool->AtkClothList; }
    void f_RegEvent() override {
        heroes_ = cloth();
        field_->f_SetOrder({u8{0}, u8{1}, u8{2}, u8{3}, u8{4}, u8{5}});
    }
    void f_Show() override { f_ShowCloth(*field_, heroes_); }
    void leave() {
        const auto changed = f_GetCloth(*field_, heroes_);
        Ui_Trip(changed == cloth() ? "Đội hình không thay đổi" : "Xếp thành công");
        cloth() = changed;
        f_Close();
        uiMessages().f_Broadcast(UIMessageDef::UI_CardBattleClothPage_UpdateCloth);
    }

    HeroField* field_ = nullptr;
    CardBattleCloth heroes_{};  // as they stood when he came: the server may tell them anew meanwhile
};

const PageOf<CardBattleClothPage> page(UIPageName::CardBattleClothPage);
}  // namespace
