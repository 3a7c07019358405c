/*
 * Registers page classes with the zqUIManage singleton, each under a string equal to its class
 * name. The template argument chooses the class and the string is the key, so the compiler doesn't
 * notice when the two disagree.
 */
#include "ui/registerUiPages.h"

#include "framework/ui/zqUIManage.h"
#include "ui/AddProTripPage.h"
#include "ui/CommonHelpPage.h"
#include "ui/LabelCenterTipPage.h"
#include "ui/LabelPopupMenuPage.h"
#include "ui/LabelTipPage.h"
#include "ui/LevelUpPage.h"
#include "ui/MainMenu.h"
#include "ui/MutiOperatePage.h"
#include "ui/PopupMenuGoodsPage.h"
#include "ui/PopupMenuPage.h"
#include "ui/TopMoneyPage.h"
#include "ui/TopPopupMenuPage.h"
#include "ui/UserInfoPage.h"
#include "ui/WaitTipPage.h"

void registerUiPages() {
    auto& pages = zqUIManage::GetInstance();
    pages.f_RegPage<AddProTripPage>("AddProTripPage");
    pages.f_RegPage<CommonHelpPage>("CommonHelpPage");
    pages.f_RegPage<LabelCenterTipPage>("LabelCenterTipPage");
    pages.f_RegPage<LabelPopupMenuPage>("LabelPopupMenuPage");
    pages.f_RegPage<LabelTipPage>("LabelTipPage");
    pages.f_RegPage<LevelUpPage>("LevelUpPage");
    pages.f_RegPage<MainMenu>("MainMenu");
    // MutiOperateParam::page holds the same string, so both have to change together.
    pages.f_RegPage<MutiOperatePage>("MutiOperatePage");
    pages.f_RegPage<PopupMenuGoodsPage>("PopupMenuGoodsPage");
    pages.f_RegPage<PopupMenuPage>("PopupMenuPage");
    pages.f_RegPage<TopMoneyPage>("TopMoneyPage");
    pages.f_RegPage<TopPopupMenuPage>("TopPopupMenuPage");
    // UIPageName::UserInfoPage spells this name too, as UIPageName::MainMenu does for MainMenu
    // above.
    pages.f_RegPage<UserInfoPage>("UserInfoPage");
    pages.f_RegPage<WaitTipPage>("WaitTipPage");
}
