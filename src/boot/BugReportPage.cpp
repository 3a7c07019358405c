#include "boot/PageNames.h"
#include "core/data/UserData.h"
#include "core/net/GameSocket.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/util/WordFilter.h"

namespace {
// Takes what the player has to say to the makers of the game.
class BugReportPage : public UIFramwork {
    void f_CustomAwake() override { f_RegClickEvent("BtnConfirm", &BugReportPage::send); }
    void f_RegEvent() override { f_SetText("InputMessage", ""); }
    void send() {
        const auto message = f_GetObject("InputMessage")->text();
        if (message.empty()) return Ui_Trip("Nội dung phản hồi không được trống！");
        if (!DataPool::m_BlockWordPool->f_CheckValidity(message))
            return Ui_Trip("Không được chứa ký tự đặc biệt");
        if (GameSocket::GetInstance().f_GetSocketStatic() != EM_SocketStatic::OnLine)
            return Ui_Trip("Mất kết nối đến máy chủ");
        DataPool::m_UserData->f_SendReport(message);
        Ui_Trip("Phản hồi đã được gửi");
        f_Close();
    }
};

const PageOf<BugReportPage> page(UIPageName::BugReportPage);
}  // namespace
