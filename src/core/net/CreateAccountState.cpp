/*
 * Asks the game server for a new account: it connects first if it must, sends name and password,
 * and reports a timeout after 15 seconds. Answer and timeout both end in onCreated, which tells
 * whoever asked.
 */
#include "core/net/CreateAccountState.h"

#include "core/data/GloConfig.h"
#include "core/net/SocketCommand.h"
#include "engine/MainLoop.h"

namespace {
constexpr double kPatience = 15;
}  // namespace

CreateAccountState::CreateAccountState(BaseSocket& socket) : SocketStateBase(kCreateAccount, socket) {
    socket.f_AddListener(SC_UserCreate, this, [this](const UserCreateRet& ret) { onCreated(ret.m_result); });
}

void CreateAccountState::f_Enter(const Value& Obj) {
    // An entry without a wish keeps the last one, so the state can be entered again once the line
    // is up.
    wish_ = Obj.valueOr(wish_);
    if (_BaseSocket.f_GetSocketStatic() != EM_SocketStatic::ConnectSuc)
        return f_Connect({GloConfig::glo_strSvrIP, GloConfig::glo_iSvrPort}, true);
    CreateSocketBuf body(GloConfig::glo_iVer);
    body.f_Add(wish_.strRegName, sizeof UserCreateMsg::szName);
    body.f_Add(wish_.strRegPwd, sizeof UserCreateMsg::szPassword);
    _BaseSocket.f_SendBuf2Force(CS_UserCreate, body);
    until_ = MainLoop::instance().realTime() + kPatience;
}

void CreateAccountState::f_Execute() {
    if (MainLoop::instance().realTime() >= until_) onCreated(OR_Error_CreateAccountTimeOut);
}

// The wish, password included, is taken out before its callback runs, so a late answer or another
// pass of f_Execute can't tell it twice.
void CreateAccountState::onCreated(int iResult) { std::exchange(wish_, {}).CallBack_AccountCreate(iResult); }
