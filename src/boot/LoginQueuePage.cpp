#include "boot/LoginQueuePage.h"

#include "core/data/DataPool.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/net/GameSocket.h"
#include "core/ui/UIFeedback.h"
#include "core/util/GameTools.h"
#include "framework/ui/zqUIManage.h"

void LoginQueuePage::UI_OPEN(const Value& oData) {
    UIFramwork::UI_OPEN(oData);
    f_OpenOrCloseWaitTip(false);  // he waits here now, and may leave
    f_SetText("Label_QueueTips", tr(2189, DataPool::m_UserData->m_strServerName));
    if (const int pos = oData.valueOr(0); pos > 0) return show(pos, fmt::format("{} giây", pos * 5));
    if (fakeWaitPos < 1) fakeWaitPos = 100;
    show(fakeWaitPos, fmt::format("{} phút", fakeWaitPos / 6 + 1));
    f_Every(10, &LoginQueuePage::moveUp);
}

void LoginQueuePage::show(int pos, std::string_view wait) {
    f_SetText("Label_Pos", tr(2190) + std::to_string(pos));
    f_SetText("Label_WaitTime", tr(2191, wait));
}

void LoginQueuePage::moveUp() {
    if (--fakeWaitPos > 0) return show(fakeWaitPos, fmt::format("{} phút", fakeWaitPos / 6));
    UI_ShowFailContent(tr(2201));
    cancel();
}

// Whoever was about to make a role is back at the login, too.
void LoginQueuePage::cancel() {
    RuntimeValues::m_IsCancelQueue = true;
    GameSocket::GetInstance().f_Logout();
    f_Close();
    if (zqUIManage::GetInstance().f_CheckUIIsOpen(UIPageName::CreateRolePage))
        f_ClosePage(UIPageName::CreateRolePage);
}

static const PageOf<LoginQueuePage> page(UIPageName::LoginQueuePage);
