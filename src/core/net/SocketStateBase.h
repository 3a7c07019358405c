#pragma once
#include "core/net/BaseSocket.h"

// One thing that a connection can be doing.
class SocketStateBase : public zqMachineStateBase {
public:
    enum : int { kConnect = 1, kCreateAccount, kLogin, kLoop, kIdle, kCreateRole };

    SocketStateBase(int tiId, BaseSocket& socket) : zqMachineStateBase(tiId), _BaseSocket(socket) {}

protected:
    // Connects, and comes back to this state. At the player's wish it does so at once, however often he has
    // it.
    void f_Connect(const SocketAddress& stIp, bool isWish);

    BaseSocket& _BaseSocket;
};
