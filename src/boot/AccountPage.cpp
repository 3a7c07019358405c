#include "boot/AccountPage.h"

#include "boot/LoadingPage.h"
#include "boot/ServerList.h"
#include "core/data/RuntimeValues.h"
#include "core/net/GameSocket.h"
#include "core/net/SocketCommand.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "core/util/LocalDataTools.h"

namespace {
constexpr const auto& kName = EM_LocalDataType::String_UserName;
constexpr const auto& kPassword = EM_LocalDataType::String_Password;
constexpr float kPatience = 8;
}  // namespace

AccountPage::Account AccountPage::f_GetAccount() {
    return {LocalDataTools::f_GetLocalDataIfNotExitSetData(kName, ""),
            LocalDataTools::f_GetLocalDataIfNotExitSetData(kPassword, "")};
}

void AccountPage::f_LogIn(const std::string& name, const std::string& password) {
    asking_ = {name, password};
    RuntimeValues::m_LoginName = name;
    RuntimeValues::m_LoginPwd = password;
    LoadingPage::isStartGame = false;  // for this player
    GameSocket::GetInstance().f_Login(wait());
    ServerList::f_Remember();
}

void AccountPage::f_Register(const std::string& name, const std::string& password) {
    asking_ = {name, password};
    GameSocket::GetInstance().f_CreateAccount(name, password, wait());
}

Callback<int> AccountPage::wait() {
    stopWaiting();
    f_OpenOrCloseWaitTip(true);
    const auto noAnswer = [this](const Value&) {
        stopWaiting();
        const bool isGivenUp = GameSocket::GetInstance().f_GetSocketStatic() == EM_SocketStatic::OffLine;
        if (!isGivenUp) f_NoAnswer();
    };
    timeEventId = zqTimeEvent::GetInstance().f_RegEvent(kPatience, false, {}, {this, noAnswer});
    return {this, &AccountPage::onAnswer};
}

void AccountPage::stopWaiting() {
    zqTimeEvent::GetInstance().f_UnRegEvent(std::exchange(timeEventId, zqTimeEvent::kNone));
    f_OpenOrCloseWaitTip(false);
}

void AccountPage::onAnswer(int iResult) {
    stopWaiting();
    if (iResult == eOR_LoginInDeque) return;  // the page of the queue tells more
    if (iResult != OR_Succeed && iResult != eOR_CreateAndLogin) return f_Refused(iResult);
    LocalDataTools::f_SetLocalData(kName, asking_.name);
    LocalDataTools::f_SetLocalData(kPassword, asking_.password);
    f_Accepted(iResult);
}

// Who has no role yet is asked for one first.
void AccountPage::f_Accepted(int iResult) {
    if (iResult == OR_Succeed) f_OpenPage(LoadingParam{EM_Scene::GameMain});
}

void AccountPage::f_NoAnswer() { Ui_Trip("Quá thời gian kết nối，hãy kiểm tra lại đường truyền mạng"); }
