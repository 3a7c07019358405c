#pragma once
#include <deque>
#include <limits>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "core/data/PoolRef.h"
#include "core/data/Reddot.h"
#include "core/net/ChatSocket.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot ChatWordNewMsg = "ChatWordNewMsg";
inline constexpr Reddot ChatLegionNewMsg = "ChatLegionNewMsg";
inline constexpr Reddot ChatTeamNewMsg = "ChatTeamNewMsg";
inline constexpr Reddot ChatPrivateNewMsg = "ChatPrivateNewMsg";
}  // namespace EM_ReddotMsgType

enum : int {
    RC_GetChatRoom = 40101,
};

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

struct ChatRoomListMsg {
    i32 num;
    std::array<ChatRoomMsg, 20> allRooms;
};
static_assert(sizeof(ChatRoomListMsg) == 644);

// A line that somebody has said.
struct ChatMsgPoolDT {
    int iId;  // counts on
    ChatNoticeMsg head;
    std::int64_t partner;  // with whom the player talks alone, or 0
    std::string m_Char;
};

// The latest lines of each channel, and of each partner. The pages hear RECEIVEMESSAGE with each new one, and
// UI_ChatRoomUpdate.
class ChatPool : public Pool {
public:
    ChatPool();

    const std::deque<ChatMsgPoolDT>& f_GetAll() const { return lines_; }
    const std::vector<ChatRoomMsg>& ChatRoomList() const { return rooms_; }
    // Who else is in a room.
    static std::int64_t f_GetPartner(const ChatRoomMsg& room);

    // The partner hears it, on the private channel. The player's own line is there at once, and gone when
    // nobody could hear it.
    void f_Say(EM_ChatChan channel, std::int64_t partner, std::string_view text, Callback<> unheard);
    // Asks for all that the player and he have said to each other, if anything.
    void f_Recall(std::int64_t partner);
    bool f_HaveTalked(std::int64_t partner) const { return f_GetRoom(partner); }

    // Partners who have said something that the player hasn't read yet.
    const std::set<std::int64_t>& m_Unread() const { return unread_; }
    void f_Read(std::int64_t partner) { unread_.erase(partner); }

private:
    void f_Refused(int line, int result, const Callback<>& unheard);
    void f_LeaveGuild(const Value&);
    static bool f_IsBlocked(std::int64_t player);
    void f_Silence(const Value& list);
    void f_AddChat(const ChatNoticeMsg& head, std::string_view text);
    bool f_IsRecalled(std::int64_t partner);
    void f_Keep(const ChatNoticeMsg& head, std::int64_t partner, std::string_view text);
    const ChatRoomMsg* f_GetRoom(std::int64_t partner) const;

    std::deque<ChatMsgPoolDT> lines_;
    std::vector<ChatRoomMsg> rooms_;
    std::set<std::int64_t> unread_;
    struct Recalled {
        int start;   // of the connection on which the server was asked
        int before;  // which line: those are told anew
        double until = std::numeric_limits<double>::infinity();  // its lines come
    };
    std::map<std::int64_t, Recalled> recalled_;  // by partner
    int count_ = 0;
};

namespace DataPool {
inline PoolRef<ChatPool> m_ChatPool;
}
