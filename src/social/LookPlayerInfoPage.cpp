/*
 * Shows one player, named by the id in the page's param, with buttons to befriend, remove, block,
 * talk to him or view his lineup. The page draws what the pools know already, asks for the friend
 * list, and draws again when that is answered. Removing and blocking go through three steps: a
 * check of the lists, a question in a popup, and the request to FriendPool. Success shows a tip
 * and closes the page, while a failure shows its reason and leaves it open.
 */
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "social/FriendPool.h"
#include "social/GeneralPlayerPool.h"
#include "social/PlayerCard.h"
#include "social/PlayerParams.h"

namespace {
// Another player, and what can be done about him.
class LookPlayerInfoPage : public PageWith<LookPlayerInfoParam> {
    using Type = EM_FriendListType;

    void f_CustomAwake() override {
        f_RegClickEvent({{"AddFriendBtn", &LookPlayerInfoPage::addFriend},
                         {"DeleteFriendBtn", &LookPlayerInfoPage::askToRemove},
                         {"BlacklistBtn", &LookPlayerInfoPage::askToBlock},
                         {"PrivateChatBtn", &LookPlayerInfoPage::talk},
                         {"LookFormationBtn", &LookPlayerInfoPage::viewLineup},
                         {"BattleBtn", [](UIPart&, SceneObject&) {}}});  // not yet
        f_SetWhyNot("BattleBtn", "Chưa mở khiêu chiến");
    }
    void f_Ask() override {
        // The friend list decides which of the add and delete buttons is shown, so its arrival
        // draws the page again. On failure nothing is called, and the page stays as it was drawn.
        DataPool::m_FriendPool->f_ExecuteAfterInit(Type::Friend,
                                                   {f_Later<>(&LookPlayerInfoPage::f_Show), {}});
    }
    void f_Show() override {
        f_ShowPlayer(*this, id());
        f_SetText("UserIdLabel", fmt::format("ID: {}", id()));
        // Until the friend list has been told, isIn is false for a friend too. Without the second
        // condition he would be offered as somebody to add.
        f_SetActive("AddFriendBtn", !isIn(Type::Friend) && DataPool::m_FriendPool->f_IsTold(Type::Friend));
        f_SetActive("DeleteFriendBtn", isIn(Type::Friend));
        for (const auto* button : {"BlacklistBtn", "PrivateChatBtn"}) f_SetActive(button, !isHimself());
    }

    std::int64_t id() const { return f_Param().userId; }
    std::string name() const { return DataPool::m_GeneralPlayerPool->f_GetName(id()); }
    bool isHimself() const { return id() == DataPool::m_UserData->m_iUserId; }
    bool isIn(Type list) const { return DataPool::m_FriendPool->f_CheckIsIn(list, id()); }

    // The checks run at the click, as the lists may have changed since the page was drawn. The
    // first that applies shows its tip and ends the call, so nothing is sent: a friend is reported
    // as a friend even when the list is also full.
    void addFriend() {
        if (isIn(Type::Friend)) return Ui_Trip(name() + " đã là bạn");
        if (isHimself()) return Ui_Trip("Không thể tự thêm bạn bản thân");
        if (DataPool::m_FriendPool->f_CheckIsFull()) return Ui_Trip("Danh sách bạn hữu đã đầy");
        if (isIn(Type::Blacklist)) return Ui_Trip(name() + " đang trong danh sách đen");
        if (isIn(Type::Apply)) return Ui_Trip(name() + " đã mời bạn, hãy trả lời ở mục Lời Mời");
        DataPool::m_FriendPool->f_ApplyFriend(
            id(), f_Answer(&LookPlayerInfoPage::applied, &LookPlayerInfoPage::notApplied));
    }
    void applied() { finish("Đã gửi lời mời, hãy đợi hồi âm"); }
    void notApplied(int result) {
        // Results that the friend texts don't know give an empty reason, and then the general
        // failure text is shown.
        const auto reason = f_GetFriendServerResultDesc("Đối phương ", result);
        reason.empty() ? UI_ShowFailContent(f_GetFailure(result, "Thêm bạn thất bại，")) : Ui_Trip(reason);
    }

    void askToRemove() {
        // He may have left the friend list while the page was open, so membership is checked again
        // before the question.
        if (!isIn(Type::Friend)) return Ui_Trip(name() + " không phải bạn");
        if (isHimself()) return Ui_Trip("Bạn không thể xoá bạn bản thân");
        ask(fmt::format("Xác nhận chấm dứt quan hệ với {}？", name()), "Xác nhận",
            &LookPlayerInfoPage::remove);
    }
    void remove() {
        DataPool::m_FriendPool->f_RemoveFriend(
            id(), f_Answer(&LookPlayerInfoPage::removed, &LookPlayerInfoPage::notRemoved));
    }
    void removed() { finish("Xoá thành công"); }
    void notRemoved(int result) { UI_ShowFailContent(f_GetFailure(result, "Xoá thất bại，")); }

    void askToBlock() {
        if (isIn(Type::Blacklist)) return Ui_Trip(name() + " đã nằm trong danh sách đen");
        // A waiting invitation has to be refused first, so a player isn't put on the blacklist
        // while he is still among those who apply.
        if (isIn(Type::Apply)) return Ui_Trip(name() + " đang mời kết bạn, hãy từ chối trước");
        ask(fmt::format("Bạn có chắc sẽ thêm {} vào danh sách đen?", name()), "Đồng ý",
            &LookPlayerInfoPage::block);
    }
    void block() {
        DataPool::m_FriendPool->f_Blacklist(
            id(), f_Answer(&LookPlayerInfoPage::blocked, &LookPlayerInfoPage::notBlocked));
    }
    void blocked() { finish("Thêm thành công"); }
    void notBlocked(int result) { UI_ShowFailContent(f_GetFailure(result, "Thêm thất bại，")); }

    // Nothing is sent from here: act runs when the first button is clicked. The second button is
    // given a label but no handler, so refusing has no effect on the lists.
    void ask(std::string question, std::string yes, void (LookPlayerInfoPage::*act)()) {
        f_OpenPage(PopupMenuParams{.mTitle = "Nhắc nhở",
                                   .mContent = std::move(question),
                                   .mBtn1Label = std::move(yes),
                                   .mBtn1ClickHandle = f_Later<>(act),
                                   .mBtn2Label = "Huỷ"});
    }
    void finish(std::string_view tip) {
        Ui_Trip(tip);
        f_Close();
    }

    // Unlike viewLineup, this closes the page before it opens the other one. The id goes along as
    // the chat's target.
    void talk() {
        f_Close();
        f_OpenPage(ChatManageParam{eChan_Private, id()});
    }
    void viewLineup() { f_OpenPage(ViewPlayerLineUpParam{id()}); }
};

const PageOf<LookPlayerInfoPage> page(LookPlayerInfoParam::page, UIPlace::AboveAll);
}  // namespace
