/*
 * Holds the one connection to the relation server, made on first use and anew after Destroy.
 * f_Login hands address and token to the login state, and starts it unless the line is already
 * online. Chat lines and room queries go out as requests of BaseSocket.
 */
#include "core/net/ChatSocket.h"

#include "core/net/ChatLoginState.h"
#include "core/net/SocketCommand.h"

namespace {
std::shared_ptr<ChatSocket> instance;
}  // namespace

ChatSocket& ChatSocket::GetInstance() {
    if (!instance) instance.reset(new ChatSocket);
    return *instance;
}
void ChatSocket::Destroy() { instance.reset(); }

ChatSocket::ChatSocket() : BaseSocket("ChatSocket"), login_(std::make_shared<ChatLoginState>(*this)) {
    f_RegState(login_);
}

void ChatSocket::f_Login(u32 iHost, u16 iPort, u64 iLoginToken) {
    const unsigned host = iHost;
    // The lowest byte is the first number of the address: 0x0100007F gives 127.0.0.1.
    login_->f_SetServer(
        {fmt::format("{}.{}.{}.{}", host & 0xFF, host >> 8 & 0xFF, host >> 16 & 0xFF, host >> 24), iPort},
        iLoginToken);
    if (f_GetSocketStatic() == EM_SocketStatic::OnLine) return;
    f_Close();  // it may be on its way to another one
    f_GetMachine().f_ChangeState(login_);
}

void ChatSocket::f_SendMessage(std::int64_t iUserid, EM_ChatChan iChan, std::string_view szContent,
                               std::int64_t roomId, Callback<int> refused) {
    CreateSocketBuf body(std::uint8_t{iChan}, iUserid, roomId);
    body.f_AddEndString(szContent);
    f_Request(CR_Chat, body, {nullptr, std::move(refused)});
}

void ChatSocket::f_GetRoomMessage(std::int64_t roomId) {
    f_SendBuf(CR_GetChatRooms, CreateSocketBuf(roomId));
}
