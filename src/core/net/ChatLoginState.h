#pragma once
#include "core/net/SocketLoginState.h"

// Logs the player in at the relation server, with the token that the game server gave.
class ChatLoginState : public SocketLoginState {
public:
    explicit ChatLoginState(BaseSocket& socket);

    // Counts from the next login on.
    void f_SetServer(SocketAddress stIp, u64 iLoginToken);

private:
    SocketAddress f_GetAddress() const override { return _stIp; }
    void SendLogin() override;
    void onLogin(int m_result);

    SocketAddress _stIp;
    u64 _iLoginToken;
};
