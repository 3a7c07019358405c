/*
 * Puts words before the player by sending open and close messages to pages by name, and turns
 * result codes into those words. f_GetError and f_GetFailure take their reason from reasonFor,
 * which looks among the client's own codes before it turns to the translation table, and they
 * differ in what they put in front of it. f_GetLoginFailure has a short table of its own and falls
 * back on f_GetFailure. These three only build a string, which the caller has to show.
 */
#include "core/ui/UIFeedback.h"

#include <algorithm>
#include <array>

#include "core/net/GameSocket.h"
#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/util/GameTools.h"
#include "engine/Http.h"
#include "framework/ui/BaseUIMessageDef.h"
#include "framework/ui/zqUIManage.h"
#include "tables/GeneralTables.h"

namespace {
constexpr int kFailed = 1846, kReminder = 1847;

// The client's own codes, in their order.
constexpr std::array kOwnReasons{"Có thể đã có thay đổi, hãy xem và chạm lại",
                                 "Mạng không ổn định, hãy kiểm tra lại",
                                 "Không kết nối được máy chủ",
                                 "Tạo tài khoản quá thời gian chờ",
                                 "Đăng nhập quá thời gian chờ",
                                 "Đã thoát trò chơi",
                                 "Máy chủ đã tắt",
                                 "Mất kết nối đến máy chủ"};

// Nothing for a code that has no text.
std::string reasonFor(int result) {
    logWarning("refused with {}", result);
    // With the socket still up, a disconnect code means only that an answer is overdue, so it gets
    // a milder text than the last of kOwnReasons.
    const bool isOnLine = GameSocket::GetInstance().f_GetSocketStatic() == EM_SocketStatic::OnLine;
    if (result == OR_Error_Disconnect && isOnLine) return "Máy chủ chưa trả lời";
    // Both ends belong to the range, and OR_Error_Unseen takes entry 0. A code added between them
    // needs its text at the same place in kOwnReasons, or at() throws for the last one.
    if (result >= OR_Error_Unseen && result <= OR_Error_Disconnect)
        return kOwnReasons.at(static_cast<std::size_t>(result - OR_Error_Unseen));
    // A server's code is the number of its text. What players lack most has other texts, in the order of the
    // codes.
    int text = result < OR_Error_Default ? 0 : result;
    // The distance from the first code picks the text: eOR_LevelLimit gives 1832 and the code
    // after it 1833.
    if (result >= eOR_LevelLimit && result <= eOR_VipLimit) text = 1832 + result - eOR_LevelLimit;
    if (result >= eOR_ItemError && result <= eOR_AwakenEquipError) text = 1838 + result - eOR_ItemError;
    const auto known = tables::m_TranslateLanguageSC.f_GetSC(text);
    return known ? std::string(known->szChinese) : "";
}
}  // namespace

void f_OpenPage(const PageCall& page) {
    zqUIManage::GetInstance().f_SendMsg(page.name, BaseUIMessageDef::UI_OPEN, page.param);
}

void f_ClosePage(std::string_view page) {
    zqUIManage::GetInstance().f_SendMsg(page, BaseUIMessageDef::UI_CLOSE);
}

void Ui_Trip(std::string_view text) { f_OpenPage(LabelTipParam{std::string(text)}); }

void UI_ShowFailContent(std::string_view content) {
    f_OpenPage(
        PopupMenuParams{.mTitle = tr(kReminder), .mContent = std::string(content), .mBtn1Label = "Xác nhận"});
}

void f_OpenOrCloseWaitTip(bool isOpen, bool isForce) {
    if (isOpen)
        f_OpenPage(WaitTipParam{isForce});
    else
        f_ClosePage(WaitTipParam::page);
}

void f_CheckNetwork() {
    if (networkReachable()) return;
    f_OpenPage(TopPopupMenuParams{.mTitle = "Thông báo",
                                  .mContent = "Kết nối mạng không ổn định, vui lòng kiểm tra lại.",
                                  .mBtn1Label = "Xác Nhận"});
}

// A lost answer is no failure: the server may have done it.
std::string f_GetError(int result) {
    const auto reason = reasonFor(result);
    // OR_Error_Disconnect is left out of the range, so its text stands without the words of
    // kFailed.
    const bool isOwn = result >= OR_Error_WIFIConnectTimeOut && result < OR_Error_Disconnect;
    if (!reason.empty() && !isOwn) return reason;
    // A code without any text still reaches the player as a number, which he can pass on.
    return tr(kFailed) + (reason.empty() ? std::to_string(result) : reason);
}

std::string f_GetFailure(int result, std::string_view failed) {
    // An empty headline must leave here too, or the text would begin with the colon added below.
    if (failed.empty() || result == OR_Error_Disconnect || result == OR_Error_Unseen)
        return f_GetError(result);
    // These are strings and not characters because the full-width marks take several bytes in
    // UTF-8. A headline that ends in one of them is joined as it is; any other gets a colon and a
    // space.
    constexpr std::array kEnds{" ", ":", "!", "：", "，", "！"};
    const bool isWord = std::ranges::none_of(kEnds, [=](auto end) { return failed.ends_with(end); });
    const auto reason = reasonFor(result);
    return fmt::format("{}{}{}", failed, isWord ? ": " : "",
                       reason.empty() ? std::to_string(result) : reason);
}

std::string f_GetLoginFailure(int result) {
    constexpr int kLoginFailed = 1681;
    constexpr std::array<std::pair<int, int>, 6> kReasons{{{OR_Error_NoAccount, 1675},
                                                           {OR_Error_Password, 1676},
                                                           {OR_Error_SeverMaintain, 1677},
                                                           {OR_Error_VersionNotMatch, 1678},
                                                           {eOR_IP_Forbidden, 1679},
                                                           {eOR_Account_Forbidden, 1680}}};
    const auto reason = std::ranges::find(kReasons, result, &std::pair<int, int>::first);
    // A code from kReasons is shown by its text alone and never gets to reasonFor, so it isn't
    // logged here.
    return reason == kReasons.end() ? f_GetFailure(result, tr(kLoginFailed)) : tr(reason->second);
}
