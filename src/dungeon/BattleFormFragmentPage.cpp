#include "core/ui/GotoPage.h"
#include "core/ui/UIHoldings.h"
#include "dungeon/DungeonParams.h"
#include "framework/ui/zqUIManage.h"

namespace {
// Says that there are new pieces for the formation, and leads to it.
class BattleFormFragmentPage : public PageWith<BattleFormFragmentParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"MaskClose", &BattleFormFragmentPage::f_Close},
                         {"BtnClose", &BattleFormFragmentPage::f_Close},
                         {"BtnGo", &BattleFormFragmentPage::go}});
    }
    void f_Show() override {
        const auto& fragments = f_Param().fragments;
        f_SetResource("Icon", fragments);
        f_SetText("Words", fmt::format("Nhận {} mảnh trận pháp, hiện có {}.", fragments.mResourceNum,
                                       f_GetGoodNum(fragments.mResourceType, fragments.mResourceId)));
        f_SetActive("BtnGo", f_IsOpenPage(UIPageName::BattleFormPage));
    }
    // The page below makes room for the formation, and is there again afterwards.
    void go() {
        f_Close();
        for (const auto name : {UIPageName::DungeonTollgatePageNew, UIPageName::DungeonChapterPageNew})
            if (zqUIManage::GetInstance().f_CheckUIIsOpen(name)) {
                f_GotoPage(dynamic_cast<UIFramwork&>(*zqUIManage::GetInstance().f_GetUIHandler(name)),
                           UIPageName::BattleFormPage);
                return;
            }
    }
};

const PageOf<BattleFormFragmentPage> page(UIPageName::BattleFormFragmentPage);
}  // namespace
