/*
 * Shows the chat by channel, and the private one by partner, and sends what the player writes. The
 * page's parameter holds channel and partner: select and talkTo change it, and f_Show redraws the
 * page from it and from the pool. writesTo_ follows the parameter in turnInput, which swaps the
 * text in the input for the draft meant for the new target. send runs its checks, empties the
 * input and hands the text to the pool, along with giveBack to restore it.
 */
#include <map>

#include "core/data/GameConst.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "core/util/WordFilter.h"
#include "dungeon/DialogPool.h"
#include "engine/MainLoop.h"
#include "guild/LegionInfor.h"
#include "social/ChatPool.h"
#include "social/Emoji.h"
#include "social/GeneralPlayerPool.h"
#include "social/PlayerCard.h"
#include "social/PlayerParams.h"

namespace {
constexpr int kTooYoung = 1147, kNothingSaid = 1148, kFoulWord = 1150, kTooLong = 1151, kTooSoon = 1153,
              kNoGuild = 2257;
constexpr std::int64_t kServer = 99;  // who says what no player has said

#ifndef NDEBUG
// Lets whoever builds the game hear its whole story in each fight, or no longer.
bool f_CheckAndExecuteCmd(std::string_view written) {
    constexpr int kDone = 1152;
    const auto text = f_Trimmed(written);
    if (text != "HarborWispyOn" && text != "HarborWispyOff") return false;
    DialogPool::DebugSwitch = text == "HarborWispyOff";
    Ui_Trip(tr(kDone));
    return true;
}
#else
// Here the words of a command are said in the chat like any other text.
bool f_CheckAndExecuteCmd(std::string_view) { return false; }
#endif

// What everybody says, the player's guild, the server, and those with whom he talks alone.
class ChatManage : public PageWith<ChatManageParam> {
    struct Channel {
        EM_ChatChan channel;
        std::string_view tab;
        Reddot news;
    };
    static constexpr std::array kChannels{
        Channel{eChan_World, "WorldBtn", EM_ReddotMsgType::ChatWordNewMsg},
        Channel{eChan_Legion, "GroupBtn", EM_ReddotMsgType::ChatLegionNewMsg},
        Channel{eChan_Private, "PrivateBtn", EM_ReddotMsgType::ChatPrivateNewMsg},
        Channel{eChan_System, "SystemBtn", EM_ReddotMsgType::ChatTeamNewMsg}};

    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnPrivateBack", &ChatManage::talkTo, 0},
                         {"EmojiBtn", &ChatManage::showEmojis, true},
                         {"SeleEmoji", &ChatManage::showEmojis, false},
                         {"Send", &ChatManage::send}});
        f_RegInputEvent("Input", InputEvent::Submit, &ChatManage::send);
        for (const auto& [channel, tab, news] : kChannels) {
            f_RegClickEvent(tab, &ChatManage::select, channel);
            f_RegReddot(tab, {news});
        }
        f_ShowOn(UIMessageDef::RECEIVEMESSAGE);
        f_ShowOn(UIMessageDef::UI_ChatRoomUpdate);
    }
    void f_RegEvent() override {
        f_SetText("Input", "");
        written_.clear();
        isAtEnd_ = true;
        showEmojis(false);
    }
    void f_Ask() override {
        if (const auto partner = f_Param().UserTarget) pool_.f_Recall(partner);
    }

    static bool hasGuild() { return DataPool::m_LegionInfor->m_Self().legionId != 0; }

    void f_Show() override {
        if (f_Param().ChatType == eChan_Legion && !hasGuild()) {
            // Done before anything below reads the parameter, so that the rest is drawn for the
            // default channel.
            f_Param() = {};
            Ui_Trip("Bạn không còn trong Quân Đoàn");
        }
        // Comes after the reset above, so that the input is switched to the target that is really
        // shown.
        turnInput();
        const bool isTooYoung = DataPool::m_UserData->f_GetProperty(eUserAttr_Level) < GameConst::ChatLevel;
        f_Set("Input", "enabled", !isTooYoung);
        f_Set("Input", "placeholder", isTooYoung ? tr(kTooYoung) : "Nhập lời nhắn");
        f_SetWhyNot("Send", isTooYoung ? tr(kTooYoung) : "");
        const auto& [shown, partner] = f_Param();
        // The partner on screen is marked as read first; what is still unread after that comes
        // from others.
        pool_.f_Read(partner);
        const bool isNewElsewhere = partner && !pool_.m_Unread().empty();  // another partner has written
        for (const auto& [channel, tab, news] : kChannels) {
            f_Set(tab, "checked", channel == shown);
            // The private dot stays while another partner waits, although the tab is open.
            if (channel == shown && !isNewElsewhere) DataPool::m_ReddotMessagePool->f_MsgSet(news, 0);
        }
        const bool isPrivate = shown == eChan_Private;
        f_SetActive("control", shown != eChan_System && (!isPrivate || partner));
        f_SetActive("TargetInfo", isPrivate && partner);
        f_SetActive("ChatList", isPrivate && !partner);
        f_SetActive("Lines", !isPrivate || partner);
        if (isPrivate && !partner) return showRooms();
        if (isPrivate) f_ShowHead(*this, "TargetInfo/Icon", partner);

        std::vector<ChatMsgPoolDT> lines;
        for (const auto& line : pool_.f_GetAll())
            if (line.head.uChan == shown && (!isPrivate || line.partner == partner)) lines.push_back(line);
        f_SetActive("Silence", lines.empty());
        const bool hears = ChatSocket::GetInstance().f_GetSocketStatic() == EM_SocketStatic::OnLine;
        // The first that applies wins: a lost connection is named before an empty channel, as
        // lines may be missing for just that reason.
        f_SetText("Silence", !hears                        ? "Đang kết nối lại với mọi người…"
                             : pool_.f_HaveTalked(partner) ? "Đang nhớ lại lời cũ…"
                             : shown == eChan_System       ? "Chưa có thông báo nào"
                                                           : "Chưa ai nói gì. Bạn mở lời đi!");
        showLines(std::move(lines));
    }
    // Who has scrolled back reads on there, also when earlier lines go.
    void showLines(std::vector<ChatMsgPoolDT> lines) {
        const auto chat = f_GetObject("Chat");
        const double place = chat->number("contentY");
        // Less than one unit from the bottom counts as the end. With a content of 1000 and a view
        // of 400, a place of 600 follows new lines and one of 500 stays.
        isAtEnd_ |= place + chat->size().y > chat->number("contentHeight") - 1;
        const int count = static_cast<int>(lines.size()), first = lines.empty() ? 0 : lines.front().iId;
        // The ids must ascend. If 5 to 9 were shown and the first is now 7, two are gone; with
        // cells 60 high, a place of 300 then moves to 180, where the same lines are. This is
        // counted before shown_ is rebuilt. An empty list leaves first at 0, so positive ids don't
        // count as gone.
        const auto gone = std::ranges::count_if(shown_, [=](int line) { return line < first; });
        shown_.clear();
        for (const auto& line : lines) shown_.push_back(line.iId);
        f_Fill("Chat", std::move(lines), &ChatManage::showLine);
        if (std::exchange(isAtEnd_, false))
            chat->scrollTo(count - 1);
        else if (gone)
            chat->set("contentY", std::max(place - chat->number("cellHeight") * gone, 0.0));
    }

    // What he has begun to write waits where it is meant for.
    void turnInput() {
        if (writesTo_ == f_Param()) return;
        isAtEnd_ = true;
        // The exchange returns the old target, so the text is filed under the one it was written
        // for, while writesTo_ already names the new one.
        written_[std::exchange(writesTo_, f_Param())] = f_GetObject("Input")->text();
        // A target without a draft gets an empty one here, which also clears the input.
        f_SetText("Input", written_[writesTo_]);
    }

    void showLine(UIPart& cell, const ChatMsgPoolDT& line) {
        const std::int64_t sender = line.head.userId;
        const bool isNotice = sender == kServer, isOwn = sender == DataPool::m_UserData->m_iUserId;
        cell.f_SetActive("SystemNotice", isNotice);
        cell.f_SetActive("Said", !isNotice);
        if (isNotice) return cell.f_SetText("SystemNotice", line.m_Char);
        cell.f_Set("Said", "mine", isOwn);
        cell.f_SetText("Chat_Label", f_GetChatText(line.m_Char));
        f_ShowHead(cell, "Icon", sender);
        const auto player = DataPool::m_GeneralPlayerPool->f_GetPlayer(sender, eReadPlayer_Base);
        cell.f_SetText("Chat_Vip", player.m_eReadPlayerStep == eReadPlayer_None
                                       ? ""
                                       : fmt::format("VIP{}", int{player.m_UserView.uVipLv}));
        cell.f_RegClickEvent({{"Icon", LookPlayerInfoParam{sender}}});
    }

    void showRooms() {
        const auto& rooms = pool_.ChatRoomList();
        f_SetActive("noData", rooms.empty());
        f_Fill("ChatListParent", rooms, &ChatManage::showRoom);
    }
    void showRoom(UIPart& cell, const ChatRoomMsg& room) {
        const std::int64_t partner = ChatPool::f_GetPartner(room);
        f_ShowHead(cell, "Icon", partner);
        cell.f_SetText("lastUpdate", f_GetTimeDescFromNow(static_cast<int>(room.lastUpdate)));
        cell.f_SetReddot("goto", pool_.m_Unread().contains(partner));
        cell.f_RegClickEvent("goto", &ChatManage::talkTo, partner);
    }

    // Only the channel is given, so the private tab opens its list of talks and not the last
    // partner. Without a guild the parameter stays, and f_Show sets the check marks back to the
    // channel he was in.
    void select(EM_ChatChan channel) {
        if (channel == eChan_Legion && !hasGuild())
            Ui_Trip(tr(kNoGuild));
        else
            f_Param() = {channel};
        f_Show();
    }
    // 0 means nobody and leads back to the list, as BtnPrivateBack uses it. The parameter is set
    // first, since f_Ask and f_Show read the partner from it.
    void talkTo(std::int64_t partner) {
        f_Param() = {eChan_Private, partner};
        f_AskAgain();
        f_Show();
    }

    void showEmojis(bool shown) {
        f_SetActive("SeleEmoji", shown);
        const auto emojis = f_GetEmojis();
        if (shown) f_Fill("EmojiParent", std::vector(emojis.begin(), emojis.end()), &ChatManage::showEmoji);
    }
    void showEmoji(UIPart& cell, std::string_view emoji, int index) {
        cell.f_SetText("EmojiSprite", emoji);
        // The codes count from 1, the index from 0.
        cell.f_RegClickEvent(&ChatManage::addEmoji, index + 1);
    }
    void addEmoji(int number) {
        f_SetText("Input", f_GetObject("Input")->text() + f_GetEmojiCode(number));
        showEmojis(false);
    }

    void send() {
        constexpr int kPause = 10;  // in seconds
        const auto text = f_GetObject("Input")->text();
        // f_Show resets the channel and tells him why, and turnInput keeps the text as a draft for
        // the guild.
        if (f_Param().ChatType == eChan_Legion && !hasGuild()) return f_Show();  // not to everybody
        if (f_Trimmed(text).empty()) return Ui_Trip(tr(kNothingSaid));
        if (!DataPool::m_BlockWordPool->f_CheckValidity(text)) return Ui_Trip(tr(kFoulWord));
        if (text.size() > GameConst::ChatByteMaxNum)
            return Ui_Trip(tr(kTooLong, lettersWithin(text, GameConst::ChatByteMaxNum)));
        if (f_CheckAndExecuteCmd(text)) return;
        const double now = MainLoop::instance().realTime();
        // A refused text doesn't start the pause, as nextAt_ is set only after this. With a
        // message sent at 100, one at 105 is refused and one at 110 passes.
        if (now < nextAt_) return Ui_Trip(tr(kTooSoon, kPause));
        nextAt_ = now + kPause;
        isAtEnd_ = true;
        // Emptied before f_Say, so that giveBack finds room for the text.
        f_SetText("Input", "");
        pool_.f_Say(f_Param().ChatType, f_Param().UserTarget, text,
                    f_Later<>(&ChatManage::giveBack, f_Param(), text));
    }
    // What nobody has heard he needn't write again, unless he has begun to write something else there.
    void giveBack(const ChatManageParam& to, const std::string& text) {
        // The draft for writesTo_ is in the input itself, so written_ is looked at only for other
        // targets. Where something has been written since, the returned text is dropped.
        const bool isHere = to == writesTo_;
        if (isHere && f_GetObject("Input")->text().empty()) f_SetText("Input", text);
        if (!isHere && written_[to].empty()) written_[to] = text;
    }

    ChatPool& pool_ = *DataPool::m_ChatPool;
    // Drafts by target. The entry for writesTo_ may be out of date, as its text is in the input.
    std::map<ChatManageParam, std::string> written_;
    ChatManageParam writesTo_;  // whom the text in the input is for
    bool isAtEnd_ = true;       // and not among earlier lines
    // Ids of the lines shown last, to tell how many have gone since.
    std::vector<int> shown_;
    double nextAt_ = 0;  // when he may speak again
};

const PageOf<ChatManage> page(ChatManageParam::page);
}  // namespace
