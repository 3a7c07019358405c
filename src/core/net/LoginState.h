#pragma once
#include "core/net/GameSocket.h"
#include "core/net/LoginMessages.h"
#include "core/net/SocketLoginState.h"

// Logs the player in at the game server: at the wish of a page, which hears the answers, and by itself after
// the connection was lost.
class LoginState : public SocketLoginState {
public:
    explicit LoginState(GameSocket& socket);

    void f_Enter(const Value& Obj) override;

private:
    SocketAddress f_GetAddress() const override;
    void SendLogin() override;
    void onLogin(const UserLoginRet& ret);
    void f_Refused(int iResult) override;
    void OpenLoginQueue(const Value& oData);

    GameSocket& _GameSocket;
    Callback<int> _LoginCallbackFunc;
    bool _bReLogin = false;
    int place_ = 0;  // in the queue of the server, as it was told last
};
