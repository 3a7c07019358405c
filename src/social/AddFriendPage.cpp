/*
 * Takes a name from the input, checks it against what the client already knows and, if nothing
 * speaks against it, sends a friend request. apply does the checks and remembers the name in
 * asked_; applied or notApplied then tells what came of it.
 */
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "core/util/WordFilter.h"
#include "social/FriendPool.h"
#include "social/PageNames.h"

namespace {
// Asks somebody by his name to be the player's friend.
class AddFriendPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent("AddSureBtn", &AddFriendPage::apply);
        f_RegInputEvent("NameInput", InputEvent::Submit, &AddFriendPage::apply);
    }
    void f_RegEvent() override {
        f_SetText("NameInput", "");
        asked_.clear();
    }

    void apply() {
        using enum EM_FriendListType;
        auto& friends = *DataPool::m_FriendPool;
        const auto name = f_Trimmed(f_GetObject("NameInput")->text());
        if (!DataPool::m_BlockWordPool->f_CheckValidity(name))
            return Ui_Trip("Không được chứa ký tự đặc biệt");
        // Before anything was sent asked_ is empty too, so an empty name is left to the length
        // check below. The name that was sent last doesn't go out again.
        if (!name.empty() && name == asked_) return Ui_Trip(answer_);
        const auto tell = [&, shown = f_GetPlainText(name)](std::string_view reason) {
            answer_ = f_ReplaceName(reason, "{0}", shown);
            Ui_Trip(answer_);
        };
        // The size is in bytes, and in UTF-8 an accented letter takes two or three of them, so
        // fewer letters fit than the limit's number.
        if (std::ssize(name) < GameConst::RoleNameByteMinNum ||
            std::ssize(name) > GameConst::RoleNameByteMaxNum)
            return tell("Tên người cần thêm quá dài hoặc quá ngắn");
        if (f_GetPlainText(name) == DataPool::m_UserData->m_szRoleName)
            return tell("Không thể tự thêm bản thân");
        // The first reason found is the only one he reads: somebody on the blacklist is reported
        // as such even if he has also sent an invitation.
        if (friends.f_CheckIsIn(Blacklist, name)) return tell("{0} đang trong danh sách đen");
        if (friends.f_CheckIsIn(Apply, name)) return tell("{0} đã mời bạn, hãy trả lời ở mục Lời Mời");
        if (friends.f_CheckIsIn(Friend, name)) return tell("{0} đã là bạn rồi");
        if (friends.f_CheckIsFull()) return tell("Danh sách bạn hữu của bạn đã đầy");
        // Set before the request, as notApplied reads the name from here: the input may hold
        // another by the time the answer comes.
        asked_ = name;
        friends.f_ApplyFriendByName(name, f_Answer(&AddFriendPage::applied, &AddFriendPage::notApplied));
    }
    void applied() { tellAnswer("Yêu cầu kết bạn đã được gửi"); }
    void notApplied(int result) {
        const auto name = f_GetPlainText(asked_);
        switch (result) {
            case eOR_UserNotFound:
                return tellAnswer("Không tìm thấy người chơi");
            case eOR_UserOffline:
                return tellAnswer(name + " đã offline");
            case eOR_PeerInBlack:
                return tellAnswer(name + " đang trong danh sách đen");
            case eOR_InPeerBlack:
                return tellAnswer("Bạn đang trong danh sách đen của " + name);
            case eOR_FriendListIsFull:
                return tellAnswer(fmt::format("Danh sách bạn hữu của {} đã đầy", name));
            default:
                // With asked_ empty the same name can be sent again, which the cases above don't
                // allow.
                asked_.clear();  // nobody knows what came of it
                return Ui_Trip(f_GetError(result));
        }
    }
    void tellAnswer(std::string answer) {
        answer_ = std::move(answer);
        Ui_Trip(answer_);
    }

    std::string asked_, answer_;  // the name that was sent last, and what came of it
};

const PageOf<AddFriendPage> page(UIPageName::AddFriendPage);
}  // namespace
