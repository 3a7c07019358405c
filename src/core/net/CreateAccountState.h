#pragma once
#include "core/net/LoginMessages.h"
#include "core/net/SocketStateBase.h"

// Makes a new account at the chosen server, for the page that waits for the answer. It stays connected, and
// does nothing more until the player logs in.
class CreateAccountState : public SocketStateBase {
public:
    explicit CreateAccountState(BaseSocket& socket);

    struct Wish {
        std::string strRegName, strRegPwd;
        Callback<int> CallBack_AccountCreate;
    };
    void f_Enter(const Value& Obj) override;
    void f_Execute() override;

private:
    void onCreated(int iResult);

    Wish wish_;
    double until_ = 0;
};
