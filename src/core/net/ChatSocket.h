#pragma once
#include <initializer_list>
#include <string_view>

#include "core/net/BaseSocket.h"

class ChatLoginState;

// Who reads a line of the chat.
enum EM_ChatChan : std::uint8_t {
    eChan_World = 1,
    eChan_Legion,
    eChan_Team,
    eChan_Private,
    eChan_System,
    eChan_INVALID,
};

// The connection to the relation server: chat, friends, other players, guild lists and rankings.
class ChatSocket : public BaseSocket {
public:
    static ChatSocket& GetInstance();
    // Forgets the connection, its listeners and its requests. The next GetInstance makes a new one.
    static void Destroy();

    // The game server says where it is, with a ticket for it. This logs in, or keeps both for the next login.
    void f_Login(u32 iHost, u16 iPort, u64 iLoginToken);

    // Says something to a channel. Private and team lines also name the player and the room they are for.
    void f_SendMessage(std::int64_t iUserid, EM_ChatChan iChan, std::string_view szContent,
                       std::int64_t roomId, Callback<int> refused = nullptr);
    // Asks for the latest lines of a room. They come as ordinary ones.
    void f_GetRoomMessage(std::int64_t roomId);

private:
    ChatSocket();

    std::shared_ptr<ChatLoginState> login_;
};

// What the game server leaves to the relation server to answer. It stands beside the pool that asks for it.
struct PassedOn {
    PassedOn(std::initializer_list<int> commands);
};
BaseSocket& f_GetAnswering(int iCommand);  // who answers a request
