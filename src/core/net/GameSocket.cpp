/*
 * Runs the connection to the game server, and decides which server gets a request and which one
 * answers it. A login or a new account hangs up first and then puts the state machine into the
 * matching state; logout and kickout put it to idle. The game server's messages also steer the
 * chat connection: one brings the address and token for its login, another hangs it up.
 */
#include "core/net/GameSocket.h"

#include <set>

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/UserData.h"
#include "core/net/AfterGame.h"
#include "core/net/ChatSocket.h"
#include "core/net/CreateAccountState.h"
#include "core/net/CreateRoleState.h"
#include "core/net/LoginState.h"
#include "core/net/SocketCommand.h"
#include "core/sdk/SDKComponent.h"
#include "core/ui/UIMessageDef.h"

namespace {
std::shared_ptr<GameSocket> instance;

std::set<int>& passedOn() {
    // Built on first use, so a static PassedOn in any file can add to it before main, whatever the
    // order of initialization.
    static std::set<int> commands;
    return commands;
}
}  // namespace

GameSocket& GameSocket::GetInstance() {
    if (!instance) instance.reset(new GameSocket);
    return *instance;
}
void GameSocket::Destroy() { instance.reset(); }

GameSocket::GameSocket() : BaseSocket("GameSocket") {
    f_RegState(std::make_shared<CreateAccountState>(*this));
    f_RegState(std::make_shared<LoginState>(*this));
    f_RegState(std::make_shared<CreateRoleState>(*this));
    f_AddListener(SC_RoleEnterGame, this, &GameSocket::On_StartGame);
    f_AddListener(SC_Kickout, this, &GameSocket::f_KickoutByServer);
    f_AddListener(SC_ChatOffLine, this, [](ReadBuf) { ChatSocket::GetInstance().f_Close(); });
    f_AddListener(SC_RelationServer, this, [](u32 iHost, u16 iPort, u64 iLoginToken) {
        ChatSocket::GetInstance().f_Login(iHost, iPort, iLoginToken);
    });
}

void GameSocket::f_Login(Callback<int> tccCallback) {
    f_Close();
    f_GetMachine().f_ChangeState(SocketStateBase::kLogin, std::move(tccCallback));
}

void GameSocket::f_CreateAccount(std::string strName, std::string strPwd, Callback<int> tccCallback) {
    f_Close();
    f_GetMachine().f_ChangeState(
        SocketStateBase::kCreateAccount,
        CreateAccountState::Wish{std::move(strName), std::move(strPwd), std::move(tccCallback)});
}

// The next login may be another player's.
void GameSocket::f_Logout() {
    f_Close();
    f_DropRequests();
    f_GetMachine().f_ChangeState(SocketStateBase::kIdle);
}

void GameSocket::On_StartGame(int) {
    _Day2Day.f_Start();
    // LoginState only accepts the login. What the login tells is complete when this message comes,
    // so the start is reported here.
    f_Started();
    uiMessages().f_Broadcast(UIMessageDef::UI_STARTGAME);
    auto& sdk = SDKComponent::GetInstance();
    // CreateRoleState sets the flag to false for a new player, so he is reported as CreateRole and
    // then as EnterGame; a player who had a role only as EnterGame.
    if (!std::exchange(DataPool::m_UserData->m_isHaveRole, true))
        sdk.f_SetRoleInfo(EM_SetRoleInfoType::CreateRole);
    sdk.f_SetRoleInfo(EM_SetRoleInfoType::EnterGame);
}

// A client that was sent away doesn't log in again by itself, to neither server: that would send away the
// player's other device.
void GameSocket::f_KickoutByServer(int iResult) {
    f_GetMachine().f_ChangeState(SocketStateBase::kIdle);
    ChatSocket::Destroy();
    gameMessages().f_Broadcast(MessageDef::Kickout, iResult);
}

BaseSocket& f_GetAnswering(int iCommand) {
    if (passedOn().contains(iCommand) || iCommand >= CR_Login) return ChatSocket::GetInstance();
    return GameSocket::GetInstance();
}
PassedOn::PassedOn(std::initializer_list<int> commands) { passedOn().insert(commands); }

void f_Request(int iCommand, const CreateSocketBuf& bBodyBuf, SocketCallbackDT tSocketCallbackDT) {
    BaseSocket& answering = f_GetAnswering(iCommand);
    // A command below CR_Login that is in passedOn is sent to the game server but awaited at the
    // chat connection. From CR_Login on, both are the chat connection; for the rest, both are the
    // game server. So the numeric order of the commands matters.
    BaseSocket& asked = iCommand >= CR_Login ? answering : GameSocket::GetInstance();
    asked.f_Request(iCommand, bBodyBuf, std::move(tSocketCallbackDT), answering);
}

void f_AfterGame(SocketCallbackDT callbacks) { f_Request(CS_AfterGame, {}, std::move(callbacks)); }
