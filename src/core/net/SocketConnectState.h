#pragma once
#include "core/net/SocketStateBase.h"

// Tries to reach the server until that works, then goes on to the state that wanted the connection. Between
// two attempts it pauses, unless the player wants something.
class SocketConnectState : public SocketStateBase {
public:
    explicit SocketConnectState(BaseSocket& socket);

    struct Goal {
        SocketAddress stIp;
        int iNextState = kIdle;
        bool isWish = false;  // the player's, who has just asked for it
    };
    void f_Enter(const Value& Obj) override;
    void f_Execute() override;
    void f_Exit() override { ++attempt_; }  // the player may have given up

private:
    void InitSocket();
    void onConnected(bool ok);
    void f_Wait(double until);

    Goal goal_;
    int attempt_ = 0;  // whose host is looked up
    double retryAt_ = 0;
    double triedAt_ = -100, triedBefore_ = -100;  // long ago
};
