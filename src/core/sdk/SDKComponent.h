#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/Ref.h"

// Who the player is to the publisher. The token is as good as a password: it goes into the login request, and
// nowhere else.
struct SDKChannelRoleInfo {
    std::string ChannelUserId;  // empty until he has signed in
    std::string ChannelFlag;
    std::string Token;
};

// Something that is sold for real money.
struct OrderInfo {
    int goodsID;
    std::string goodsName;
    std::string goodsDesc;
    std::string extrasParams;  // come back with the result
    std::string quantifier;    // what the count counts
    int count;
    float price;
    int amount;  // in hundredths
};

enum class EM_SetRoleInfoType { EnterGame, CreateRole, LvUpRole };

// The publisher, with whom players sign in and pay. Where there is none, they have accounts of the game's
// own.
class SDKComponent : public Target {
public:
    static SDKComponent& GetInstance();
    static void f_Init(std::unique_ptr<SDKComponent> helper);  // null where there is none

    virtual bool IsChannel() const = 0;
    virtual std::string f_GetSdkChannelType() = 0;
    const SDKChannelRoleInfo& ChannelRoleInfo() const { return m_ChannelRoleInfo; }
    // Whether the player has to sign in before he can log in.
    bool f_NeedsLogin() const { return IsChannel() && m_ChannelRoleInfo.ChannelUserId.empty(); }

    virtual void f_Login() = 0;                          // SDK_LOGIN_RESULT tells when he has signed in,
    virtual void f_SwitchAccount() = 0;                  // SDK_CHANGE_ACCOUNT when he is somebody else,
    virtual void f_Pccaccy(const OrderInfo& order) = 0;  // and SDK_PAY_RESULT when he has paid
    virtual void f_Exit() = 0;

    // Tells about the player who is in the game. Nobody can pay before.
    virtual void f_SetRoleInfo(EM_SetRoleInfoType setType) = 0;
    virtual void f_ShowSDKPay() { f_Request("ShowSDKPay"); }

    void f_Logout() { f_Request("Logout"); }
    void f_QuitApp() { f_Request("QuitApp"); }
    void f_DeleteAccount() { f_Request("DeleteAccount"); }
    void f_ShowDashBoard() { f_Request("ShowDashBoard"); }
    void f_OpenStore(const std::string& url) { f_Request("OpenStore", {url}); }
    void f_OpenFacebook(const std::string& url, const std::string& text) {
        f_Request("OpenFacebook", {url, text});
    }
    void f_Share_Photo_ToFacebook() { f_Request("Share_Photo_ToFacebook"); }
    void f_Share_Link_ToFacebook() { f_Request("Share_Link_ToFacebook"); }
    void f_Share_Video_ToFacebook() { f_Request("Share_Video_ToFacebook"); }

    // What he counts.
    void f_Tutorial_Completion() { f_Request("TutorialCompletion"); }
    void f_AchievementUnlocked() { f_Request("AchievementUnlocked"); }
    void f_FeatureUnlocked() { f_Request("FeatureUnlocked"); }
    void f_SpentCredit() { f_Request("SpentCredit"); }
    void f_StartTrial() { f_Request("StartTrial"); }

protected:
    virtual void f_Request(const std::string& what, const std::vector<std::string>& arguments = {}) = 0;

    SDKChannelRoleInfo m_ChannelRoleInfo;
};
