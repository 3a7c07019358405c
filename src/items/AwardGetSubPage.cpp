#include "items/AwardGetSubPage.h"

void AwardGetSubPage::f_CustomAwake() {
    f_RegClickEvent({{"CloseMask", &AwardGetSubPage::f_Close},
                     {"BtnClose", &AwardGetSubPage::f_Close},
                     {"GetBtn", &AwardGetSubPage::get}});
}

void AwardGetSubPage::UI_OPEN(const Value& oData) {
    const auto& param = f_Param<AwardSubPageParam>(oData);
    UIFramwork::UI_OPEN(oData);
    get_ = param.m_Callback_Click;
    f_SetText("Title", param.m_szTitle);
    f_SetText("Content", param.m_szContent);
    f_SetActive("LockBtn", param.m_eGetState == EM_AwardGetState::Lock);
    f_SetActive("GetBtn", param.m_eGetState == EM_AwardGetState::CanGet);
    f_SetActive("GetTip", param.m_eGetState == EM_AwardGetState::AlreadyGet);
    f_SetResources("CommonItemGrid", param.m_AwardList);
}

static const PageOf<AwardGetSubPage> page(UIPageName::AwardGetSubPage);
static const PageOf<AwardGetSubPage> page1(UIPageName::CommonBoxPage);
