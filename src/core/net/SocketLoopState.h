#pragma once
#include "core/net/SocketStateBase.h"

// Uses a connection that is logged in: sends what waits, one request a step, and pings the server to find out
// whether it is still there. When it isn't, this logs in again.
class SocketLoopState : public SocketStateBase {
public:
    explicit SocketLoopState(BaseSocket& socket, int tiId = kLoop);

    void f_Enter(const Value& Obj) override;
    void f_Execute() override;

private:
    void onPing(int iTime);
    bool f_CheckPing();

    double pingAt_ = 0;
    int unanswered_ = 0;
    double silence_ = 0, seen_ = 0;  // while somebody waits
};
