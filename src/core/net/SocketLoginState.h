#pragma once
#include "core/net/SocketStateBase.h"

// Logs in, and tries it again a while after the server refused or didn't answer, or when the player wants
// something.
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
