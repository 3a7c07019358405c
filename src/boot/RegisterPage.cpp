/*
 * Checks the three typed fields, sends name and password on through f_Register, and handles both
 * outcomes. Acceptance closes the account page and this one before a tip appears. A refusal, like
 * a failed check, ends in showHint, whose text a timer clears after 0.8 seconds.
 */
#include "boot/AccountPage.h"
#include "boot/PageNames.h"
#include "core/net/SocketCommand.h"
#include "core/ui/UIFeedback.h"

namespace {
// Makes a new account at the chosen server.
class RegisterPage : public AccountPage {
    void f_CustomAwake() override { f_RegClickEvent("BtnRegister", &RegisterPage::registerAccount); }
    void f_RegEvent() override {
        for (const auto* widget : {"InputUserName", "InputPsw", "InputPswConfirm", "LabelHint"})
            f_SetText(widget, "");
    }
    void registerAccount() {
        const auto name = f_GetObject("InputUserName")->text(), password = f_GetObject("InputPsw")->text(),
                   confirmed = f_GetObject("InputPswConfirm")->text();
        // The first check that fails ends the attempt, so a single hint shows and nothing is sent.
        if (name.empty()) return showHint("Tài khoản không được để trống！");
        if (password.empty() || confirmed.empty()) return showHint("Mật khẩu không được để trống！");
        if (password != confirmed) return showHint("Xác nhận mật khẩu sai！");
        f_Register(name, password);
    }
    void f_Accepted(int) override {
        f_ClosePage(UIPageName::SwichAccountPage);
        f_Close();
        Ui_Trip("Đăng ký thành công");
    }
    void f_Refused(int iResult) override {
        showHint(iResult == OR_Error_AccountRepetition
                     ? "Tên tài khoản này đã có người đăng ký."
                     : f_GetFailure(iResult, "Đăng ký thất bại ， chi tiết："));
    }
    void showHint(std::string_view text) {
        f_SetText("LabelHint", text);
        // The timer of an earlier hint must go first: a hint shown 0.5 seconds after another would
        // otherwise vanish after 0.3.
        zqTimeEvent::GetInstance().f_UnRegEvent(hintEventId);
        hintEventId = f_After(0.8F, &RegisterPage::clearHint);
    }
    void clearHint() { f_SetText("LabelHint", ""); }

    int hintEventId = zqTimeEvent::kNone;
};

const PageOf<RegisterPage> page("RegisterPage", UIPlace::Login);
}  // namespace
