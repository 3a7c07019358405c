#pragma once
#include "core/net/SocketStateBase.h"

// Logs in. When the server refuses or doesn't answer, this tries again after a while, or as soon as the
// player wants something.
class SocketLoginState : public SocketStateBase {
public:
    explicit SocketLoginState(BaseSocket& socket);

    void f_Enter(const Value& Obj) override;
    void f_Execute() override;

protected:
    virtual SocketAddress f_GetAddress() const = 0;
    virtual void SendLogin() = 0;
    virtual void f_Refused(int iResult);

    void f_Accepted(int iNextState);
    // Gives the server its time again.
    void f_Wait(double seconds = 30);

private:
    double left_ = 0;  // until the answer must have come, or it is time to try again
    double seen_ = 0;  // when that was reckoned last
};
