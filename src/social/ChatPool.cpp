/*
 * Keeps chat lines of the channels and of private talks together in one queue, lines_, and tells
 * the pages of changes. The player's own lines come in through f_Say and the server's through
 * f_AddChat; both end in f_Keep, which numbers and limits them. The number lets f_Refused take
 * back a single line and f_Recall tell old lines from later ones. Private lines are sorted by
 * partner, who is worked out from rooms_, so the room list decides under whom a line is filed.
 */
#include "social/ChatPool.h"

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/PoolOf.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "engine/MainLoop.h"
#include "social/FriendPool.h"

ChatPool::ChatPool() {
    auto& server = ChatSocket::GetInstance();
    server.f_AddListener(CR_Chat, this, &ChatPool::f_AddChat);
    server.f_AddListener(RC_GetChatRoom, this, [this](const ChatRoomListMsg& rooms) {
        const auto& all = rooms.allRooms;
        // The number comes with the message, so it is held to the size of the array: 25 would give
        // 20 rooms, and -1 none.
        rooms_.assign(all.begin(), all.begin() + std::clamp<int>(rooms.num, 0, std::size(all)));
        uiMessages().f_Broadcast(UIMessageDef::UI_ChatRoomUpdate);
    });
    gameMessages().f_AddListener(MessageDef::LEGION_DISSOLVE_OR_QUIT, {this, &ChatPool::f_LeaveGuild});
    uiMessages().f_AddListener(UIMessageDef::UI_FRIENDDATA_UPDATE, {this, &ChatPool::f_Silence});
}

std::int64_t ChatPool::f_GetPartner(const ChatRoomMsg& room) {
    const auto& [one, other] = room.roomMembers;
    return one == DataPool::m_UserData->m_iUserId ? other : one;
}

const ChatRoomMsg* ChatPool::f_GetRoom(std::int64_t partner) const {
    // The result points into rooms_, so it holds only until the next room list replaces them.
    const auto room = std::ranges::find(rooms_, partner, f_GetPartner);
    return room == rooms_.end() ? nullptr : &*room;
}

void ChatPool::f_Say(EM_ChatChan channel, std::int64_t partner, std::string_view text, Callback<> unheard) {
    const auto* room = partner ? f_GetRoom(partner) : nullptr;
    const std::int64_t roomId = room ? std::int64_t{room->roomId} : 0;
    // f_Keep gives this number to the line and counts on, so it has to be read before. Lines may
    // be dropped while the answer is under way, which is why f_Refused looks for the number and
    // not for a position.
    const int line = count_;
    f_Keep({{channel}, {DataPool::m_UserData->m_iUserId}, {roomId}}, partner, text);
    ChatSocket::GetInstance().f_SendMessage(
        partner, channel, text, roomId, {this, [=, this](int result) { f_Refused(line, result, unheard); }});
}

void ChatPool::f_Refused(int line, int result, const Callback<>& unheard) {
    if (result == OR_Error_Disconnect) return;  // they may have heard it
    std::erase_if(lines_, [=](const ChatMsgPoolDT& each) { return each.iId == line; });
    uiMessages().f_Broadcast(UIMessageDef::RECEIVEMESSAGE);
    Ui_Trip(f_GetFailure(result, "Không gửi được tin nhắn"));
    unheard();
}

void ChatPool::f_LeaveGuild(const Value&) {
    std::erase_if(lines_, [](const ChatMsgPoolDT& line) { return line.head.uChan == eChan_Legion; });
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::ChatLegionNewMsg, 0);
    uiMessages().f_Broadcast(UIMessageDef::RECEIVEMESSAGE);
}

void ChatPool::f_Recall(std::int64_t partner) {
    const auto* room = f_GetRoom(partner);
    // Remembers where the old lines end. What is said between the asking and the answer has a
    // higher number and stays.
    if (room) recalled_[partner] = {ChatSocket::GetInstance().f_GetStarts(), count_};
    ChatSocket::GetInstance().f_GetRoomMessage(room ? std::int64_t{room->roomId} : 0);
}

bool ChatPool::f_IsBlocked(std::int64_t player) {
    return DataPool::m_FriendPool->f_CheckIsIn(EM_FriendListType::Blacklist, player);
}

// What those have said whom he doesn't want to hear any more goes, too.
void ChatPool::f_Silence(const Value& list) {
    if (list.valueOr(EM_FriendListType::Friend) != EM_FriendListType::Blacklist) return;
    // The dot goes out only if somebody was removed and nobody else is left unread.
    if (std::erase_if(unread_, f_IsBlocked) && unread_.empty())
        DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::ChatPrivateNewMsg, 0);
    const auto gone = std::erase_if(lines_, [](const ChatMsgPoolDT& line) {
        return f_IsBlocked(line.head.userId) || f_IsBlocked(line.partner);
    });
    if (gone) uiMessages().f_Broadcast(UIMessageDef::RECEIVEMESSAGE);
}

// The lines that he has asked for come all at once, in place of what was known of them. What is said a moment
// later is new.
bool ChatPool::f_IsRecalled(std::int64_t partner) {
    constexpr double kMoment = 1;
    const auto talk = recalled_.find(partner);
    if (talk == recalled_.end() || talk->second.start != ChatSocket::GetInstance().f_GetStarts())
        return false;
    const double now = MainLoop::instance().realTime();
    // Still infinite means that this is the first line of the answer, the one time when the old
    // lines are dropped.
    if (talk->second.until == std::numeric_limits<double>::infinity())
        std::erase_if(lines_, [&](const ChatMsgPoolDT& line) {
            return line.partner == partner && line.iId < talk->second.before;
        });
    // The first line sets the end and later ones can't move it: begun at 10.0, it ends at 11.0, so
    // a line at 10.5 is recalled and one at 11.2 is new.
    talk->second.until = std::min(talk->second.until, now + kMoment);
    return now < talk->second.until;
}

void ChatPool::f_AddChat(const ChatNoticeMsg& head, std::string_view text) {
    if (f_IsBlocked(head.userId)) return;
    std::int64_t partner = 0;
    bool isNews = head.uChan >= eChan_World && head.uChan <= eChan_Private;
    if (head.uChan == eChan_Private) {
        const auto room = std::ranges::find(rooms_, head.roomId, &ChatRoomMsg::roomId);
        // Without a known room the sender is taken for the partner.
        partner = room == rooms_.end() ? std::int64_t{head.userId} : f_GetPartner(*room);
        // f_IsRecalled has to come first, since it also drops the old lines, and the answer may
        // begin with a line of the player's own. His own lines are never news.
        isNews = !f_IsRecalled(partner) && head.userId == partner;
        if (isNews) unread_.insert(partner);
    }
    if (isNews) {
        using namespace EM_ReddotMsgType;
        static constexpr std::array kNews{ChatWordNewMsg, ChatLegionNewMsg, ChatTeamNewMsg,
                                          ChatPrivateNewMsg};
        DataPool::m_ReddotMessagePool->f_MsgSet(kNews[head.uChan - eChan_World], 1);
    }
    f_Keep(head, partner, text);
}

void ChatPool::f_Keep(const ChatNoticeMsg& head, std::int64_t partner, std::string_view text) {
    constexpr int kMost = 50;
    const auto isThere = [&](const ChatMsgPoolDT& line) {
        return line.head.uChan == head.uChan && line.partner == partner;
    };
    // Counts by channel and partner, so a busy channel can't push out a private talk. The first
    // match is the oldest: the 51st line takes the place of the 1st.
    if (std::ranges::count_if(lines_, isThere) == kMost) lines_.erase(std::ranges::find_if(lines_, isThere));
    lines_.push_back({count_++, head, partner, std::string(text)});
    uiMessages().f_Broadcast(UIMessageDef::RECEIVEMESSAGE);
}

const PoolOf chatPool(DataPool::m_ChatPool);
