#include "ui/registerUiPages.h"

#include "framework/ui/zqUIManage.h"
#include "ui/LabelCenterTipPage.h"
#include "ui/LabelPopupMenuPage.h"
#include "ui/LabelTipPage.h"
#include "ui/PopupMenuGoodsPage.h"
#include "ui/PopupMenuPage.h"
#include "ui/TopPopupMenuPage.h"
#include "ui/WaitTipPage.h"

void registerUiPages() {
    auto& pages = zqUIManage::GetInstance();
    pages.f_RegPage<LabelCenterTipPage>("LabelCenterTipPage");
    pages.f_RegPage<LabelPopupMenuPage>("LabelPopupMenuPage");
    pages.f_RegPage<LabelTipPage>("LabelTipPage");
    pages.f_RegPage<PopupMenuGoodsPage>("PopupMenuGoodsPage");
    pages.f_RegPage<PopupMenuPage>("PopupMenuPage");
    pages.f_RegPage<TopPopupMenuPage>("TopPopupMenuPage");
    pages.f_RegPage<WaitTipPage>("WaitTipPage");
}
