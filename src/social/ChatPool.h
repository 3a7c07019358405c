#pragma once
#include <deque>
#include <string>
#include <vector>

#include "core/net/ChatSocket.h"

struct ChatNoticeMsg {
    u8 uChan;  // an EM_ChatChan
    i64 userId;
    i64 roomId;
};
static_assert(sizeof(ChatNoticeMsg) == 17);

// Where two players talk to each other alone.
struct ChatRoomMsg {
    i64 roomId;
    i64 lastUpdate;
    std::array<i64, 2> roomMembers;
};
static_assert(sizeof(ChatRoomMsg) == 32);

// A line that somebody has said.
struct ChatMsgPoolDT {
    int iId;  // counts on
    ChatNoticeMsg head;
    std::string m_Char;
};

// The latest lines of the chat. The pages hear RECEIVEMESSAGE with each new one, and UI_ChatRoomUpdate.
class ChatPool : public Target {
public:
    ChatPool();

    const std::deque<ChatMsgPoolDT>& f_GetAll() const { return lines_; }
    const std::vector<ChatRoomMsg>& ChatRoomList() const { return rooms_; }

private:
    void f_AddChat(const ChatNoticeMsg& head, std::string_view text);

    std::deque<ChatMsgPoolDT> lines_;
    std::vector<ChatRoomMsg> rooms_;
    int count_ = 0;
};
