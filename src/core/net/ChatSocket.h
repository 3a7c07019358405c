#pragma once
#include "core/net/BaseSocket.h"

// The connection to the relation server: chat, friends, other players, guild lists and rankings. The game
// server says where it is.
class ChatSocket : public BaseSocket {
public:
    static ChatSocket& GetInstance();
    static void Destroy();
};
