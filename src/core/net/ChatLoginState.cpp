/*
 * Signs the player in at the relation server with the address and token kept by f_SetServer; an
 * answer counts only while the socket is Logining.
 */
#include "core/net/ChatLoginState.h"

#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"

ChatLoginState::ChatLoginState(BaseSocket& socket) : SocketLoginState(socket) {
    socket.f_AddListener(RC_Login, this, &ChatLoginState::onLogin);
}

void ChatLoginState::f_SetServer(SocketAddress stIp, u64 iLoginToken) {
    _stIp = std::move(stIp);
    _iLoginToken = iLoginToken;
}

void ChatLoginState::SendLogin() {
    _BaseSocket.f_SendBuf2Force(CR_Login, CreateSocketBuf(DataPool::m_UserData->m_iUserId, _iLoginToken));
}

void ChatLoginState::onLogin(int m_result) {
    if (_BaseSocket.f_GetSocketStatic() != EM_SocketStatic::Logining) return;
    if (m_result != OR_Succeed) return f_Refused(m_result);
    f_Accepted(kLoop);
    // No further message ends this login, as SC_RoleEnterGame does at the game server, so it
    // counts as started at once.
    _BaseSocket.f_Started();
}
