#pragma once
#include "core/net/BaseSocket.h"

// The connection to the game server, which carries nearly all that the player does.
class GameSocket : public BaseSocket {
public:
    static GameSocket& GetInstance();
    // Forgets the connection, all listeners and all requests. The next GetInstance makes a new one.
    static void Destroy();
};
