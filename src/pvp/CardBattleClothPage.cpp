#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "pvp/CardBattleApplyPage.h"
#include "pvp/PageNames.h"

namespace {
// The heroes who are lined up change their places for the attack.
class CardBattleClothPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnClose", &CardBattleClothPage::leave}, {"Mask", &CardBattleClothPage::leave}});
        field_ = &f_AddPanel<HeroField>("Field");
    }
    void f_RegEvent() override {
        heroes_ = pool_.AtkClothList;
        field_->f_SetOrder({u8{0}, u8{1}, u8{2}, u8{3}, u8{4}, u8{5}});
    }
    void f_Show() override { f_ShowCloth(*field_, heroes_); }
    void leave() {
        const auto changed = f_GetCloth(*field_, heroes_);
        Ui_Trip(changed == pool_.AtkClothList ? "Đội hình không thay đổi" : "Xếp thành công");
        pool_.AtkClothList = changed;
        f_Close();
    }

    CardBattlePool& pool_ = *DataPool::m_CardBattlePool;
    HeroField* field_ = nullptr;
    CardBattleCloth heroes_{};  // as they stood when he came: the server may tell them anew meanwhile
};

const PageOf<CardBattleClothPage> page(UIPageName::CardBattleClothPage);
}  // namespace
