#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/net/GameSocket.h"
#include "core/ui/CommonParams.h"
#include "core/ui/PageNames.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/util/GameTools.h"
#include "framework/ui/zqUIManage.h"

namespace {
constexpr int kCrowded = 2189, kPlace = 2190, kWait = 2191, kStillFull = 2201;

// Tells the player his place in the queue of the server, and lets him leave it. Without a place from the
// server, it makes one up while the client goes on trying.
class LoginQueuePage : public PageWith<LoginQueueParam> {
    // Each attempt that fails opens it. He moves up all the same.
    void UI_OPEN(const Value& oData) override {
        const auto* given = oData.get<LoginQueueParam>();
        if (!f_IsOpen() || !given || given->place != f_Param().place) PageWith::UI_OPEN(oData);
    }
    void f_CustomAwake() override { f_RegClickEvent("BtnCancel", &LoginQueuePage::cancel); }
    void f_RegEvent() override {
        f_OpenOrCloseWaitTip(false);  // he waits here now, and may leave
        f_SetText("Label_QueueTips", tr(kCrowded, DataPool::m_UserData->m_strServerName));
        if (const int pos = f_Param().place; pos > 0) return show(pos, fmt::format("{} giây", i32{pos} * 5));
        if (fakeWaitPos < 1) fakeWaitPos = 100;
        show(fakeWaitPos, fmt::format("{} phút", fakeWaitPos / 6 + 1));
        f_Every(10, &LoginQueuePage::moveUp);
    }
    void show(int pos, std::string_view wait) {
        f_SetText("Label_Pos", tr(kPlace) + std::to_string(pos));
        f_SetText("Label_WaitTime", tr(kWait, wait));
    }
    void moveUp() {
        if (--fakeWaitPos > 0) return show(fakeWaitPos, fmt::format("{} phút", fakeWaitPos / 6));
        UI_ShowFailContent(tr(kStillFull));
        cancel();
    }
    // Whoever was about to make a role is back at the login, too.
    void cancel() {
        RuntimeValues::m_IsCancelQueue = true;
        GameSocket::GetInstance().f_Logout();
        f_Close();
        if (zqUIManage::GetInstance().f_CheckUIIsOpen(UIPageName::CreateRolePage))
            f_ClosePage(UIPageName::CreateRolePage);
    }

    int fakeWaitPos = 0;
};

const PageOf<LoginQueuePage> page(LoginQueueParam::page, UIPlace::Login);
}  // namespace
