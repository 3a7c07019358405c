#pragma once
#include <map>

#include "core/sdk/SDKComponent.h"
#include "engine/MainLoop.h"

class OrvikAndroidBridge;

// Puts the wishes of the game to the publisher, and tells the game what came of them.
class OrvikSDKHelper : public SDKComponent {
public:
    OrvikSDKHelper();

    // Takes the SDKComponent of that name: "OrvikSDKHelper", the publisher, or "NoChannelSDKHelper". Throws
    // when it can't be had.
    static void f_InitSDK(std::string_view m_SDKHelperTypeName);

private:
    bool IsChannel() const override { return true; }
    std::string f_GetSdkChannelType() override;
    void f_Login() override;
    void f_SwitchAccount() override { f_Request("SwitchAccount", {}); }
    void f_Pccaccy(const OrderInfo& order) override;
    void f_Exit() override { f_Request("Exit", {}); }
    void f_SetRoleInfo(EM_SetRoleInfoType setType) override;
    void f_ShowSDKPay() override;
    void f_Request(const std::string& what, const std::vector<std::string>& arguments) override;

    using Answer = std::map<std::string, std::string>;
    void onCallback(const std::string& name, const std::string& json);
    void onLoginSuccess(Answer& answer);
    void onLoginFailed(Answer&);
    void onSwitchAccountSuccess(Answer& answer);
    void onLogoutSuccess(Answer&) { changeAccount({}); }
    void onPaySuccess(Answer& answer);
    void onExitSuccess(Answer&) { f_Request("ExitGame", {}); }

    SDKChannelRoleInfo signedIn(Answer& answer);
    void changeAccount(SDKChannelRoleInfo account);
    bool isPlaying(std::string_view serverId, std::string_view userId) const;

    OrvikAndroidBridge& bridge_;
    bool inGame_ = false;
    double pause_ = 0;  // before the player is asked to sign in again
    MainLoop::Id retry_ = 0;
};
