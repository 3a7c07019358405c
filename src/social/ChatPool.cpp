#include "social/ChatPool.h"

#include "core/Messages.h"
#include "core/data/DataPool.h"
#include "core/data/PoolOf.h"
#include "core/data/ReddotMessagePool.h"
#include "core/ui/UIMessageDef.h"
#include "social/FriendPool.h"

struct ChatRoomListMsg {
    i32 num;
    std::array<ChatRoomMsg, 20> allRooms;
};
static_assert(sizeof(ChatRoomListMsg) == 644);

ChatPool::ChatPool() {
    auto& server = ChatSocket::GetInstance();
    server.f_AddListener(CR_Chat, this, &ChatPool::f_AddChat);
    server.f_AddListener(RC_GetChatRoom, this, [this](const ChatRoomListMsg& rooms) {
        const auto& all = rooms.allRooms;
        rooms_.assign(all.begin(), all.begin() + std::clamp<int>(rooms.num, 0, std::size(all)));
        uiMessages().f_Broadcast(UIMessageDef::UI_ChatRoomUpdate);
    });
}

void ChatPool::f_AddChat(const ChatNoticeMsg& head, std::string_view text) {
    constexpr std::size_t kMost = 50;
    if (DataPool::m_FriendPool->f_CheckIsIn(EM_FriendListType::Blacklist, head.userId)) return;
    if (lines_.size() == kMost) lines_.pop_front();
    lines_.push_back({count_++, head, std::string(text)});

    if (head.uChan >= eChan_World && head.uChan <= eChan_Private) {
        const int reddot = static_cast<int>(EM_ReddotMsgType::ChatWordNewMsg) + head.uChan - eChan_World;
        DataPool::m_ReddotMessagePool->f_MsgSet(static_cast<EM_ReddotMsgType>(reddot), 1);
    }
    uiMessages().f_Broadcast(UIMessageDef::RECEIVEMESSAGE, lines_.back());
}

const PoolOf pool(DataPool::m_ChatPool);
