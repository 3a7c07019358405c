/*
 * Takes a name and a password, checks them together with the chosen server, and hands them to
 * f_LogIn of AccountPage. The answer comes back through f_Accepted or f_Refused. A refusal leaves
 * the page open with what was typed, so that it can be corrected and sent again.
 */
#include <map>

#include "boot/AccountPage.h"
#include "boot/PageNames.h"
#include "boot/ServerList.h"
#include "core/net/SocketCommand.h"
#include "core/ui/UIFeedback.h"

namespace {
// Where the player writes down the account that he logs in with.
class SwichAccountPage : public AccountPage {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnLogin", &SwichAccountPage::logIn}, {"BtnRegister", [](UIPart&, SceneObject&) {
                                                                      Ui_Trip("Tạm thời không thể đăng ký！");
                                                                  }}});
        // Enter in either field does what the login button does, except while f_IsWaiting() holds,
        // so that a second Enter doesn't send another login.
        const auto enter = [this](const InputEvent&) {
            if (!f_IsWaiting()) logIn();
        };
        for (const auto* input : {"InUserName", "InPsw"})
            zqUIEventListener::Get(*f_GetObject(input)).f_RegEvent(InputEvent::Submit, {this, enter});
    }
    void f_RegEvent() override {
        // Without a stored name both fields stay as they are; a password alone is not filled in.
        const auto [name, password] = f_GetAccount();
        if (name.empty()) return;
        f_SetText("InUserName", name);
        f_SetText("InPsw", password);
    }
    void logIn() {
        // The server is looked at before the fields, and the first failure returns, so one attempt
        // shows one message at most.
        const auto server = ServerList::selectServerDT;
        if (!server) return Ui_Trip("Chưa có server nào");
        if (ServerList::f_GetServerState(*server) == EM_ServerState::Maintain)
            return Ui_Trip("Máy chủ đang được bảo trì");
        const auto name = f_GetObject("InUserName")->text(), password = f_GetObject("InPsw")->text();
        if (name.empty()) return Ui_Trip("Tài khoản không được để trống！");
        if (password.empty()) return Ui_Trip("Mật khẩu không được để trống！");
        f_LogIn(name, password);
    }
    void f_Accepted(int iResult) override {
        // This page is closed before the base class goes on with the login.
        f_Close();
        AccountPage::f_Accepted(iResult);
    }
    void f_Refused(int iResult) override {
        static const std::map<int, const char*> kReasons{
            {OR_Error_NoAccount, "Tài khoản không tồn tại！"},
            {OR_Error_Password, "Sai mật khẩu！"},
            {OR_Error_SeverMaintain, "Máy chủ đang bảo trì！"},
            {OR_Error_VersionNotMatch, "Phiên bản không trùng khớp , hãy tải phiên bản mới nhất！"},
            {eOR_IP_Forbidden, "Bạn đã bị cấm！"},
            {eOR_Account_Forbidden, "Bạn đã bị cấm！"}};
        // Codes that are not in the table get the general text, which f_GetFailure makes from the
        // code.
        const auto reason = kReasons.find(iResult);
        Ui_Trip(reason == kReasons.end() ? f_GetFailure(iResult, "Đăng nhập thất bại：") : reason->second);
    }
};

const PageOf<SwichAccountPage> page(UIPageName::SwichAccountPage, UIPlace::Login);
}  // namespace
