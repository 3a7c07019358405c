#pragma once
#include "core/net/SocketStateBase.h"

// Tries to reach the server until that works, then goes on to the state that wanted it.
class SocketConnectState : public SocketStateBase {
public:
    explicit SocketConnectState(BaseSocket& socket) : SocketStateBase(kConnect, socket) {}

    struct Goal {
        SocketAddress stIp;
        int iNextState = kIdle;
    };
    void f_Enter(const Value& Obj) override;
    void f_Execute() override;

private:
    void InitSocket();
    void onConnected(bool ok);

    Goal goal_;
    double retryAt_ = 0;
};
