/*
 * Lets the player choose a server and log in, with an account from the publisher or one written
 * down on this device. Opening the page selects a server, shows the controls and asks for what is
 * missing: a sign-in or a name. The login button checks these needs again before f_LogIn runs. The
 * outcome comes later, through f_Refused, f_NoAnswer or the message that runs startGame.
 */
#include "boot/AccountPage.h"
#include "boot/LoadingPage.h"
#include "boot/PageNames.h"
#include "boot/SentLook.h"
#include "boot/ServerList.h"
#include "core/data/GloConfig.h"
#include "core/data/MessageDef.h"
#include "core/data/UserData.h"
#include "core/net/GameSocket.h"
#include "core/sdk/SDKComponent.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "look/Effect.h"

namespace {
constexpr int kNoServer = 1672, kMaintenance = 1673;

// The door of the game: which server, and in. Who has no account on this device yet writes one down first.
class LoginPage : public AccountPage {
    void f_CustomAwake() override {
        _NeedCloseSound = false;
        f_RegClickEvent({{"BtnLogin", &LoginPage::logIn},
                         {"BtnSwitchAccount", &LoginPage::leaveAccount},
                         {"BtnSelectServer", UIPageName::SelectServerPage}});
        f_SetText("labelVersion", GloConfig::glo_strVer + std::to_string(GloConfig::glo_iVer));
        f_ShowSentLook(*this, "bg", {"374_Tex_LoginBg"}, "logo2KD");
        Effect::create("20044", f_GetObject("Ani"))->play("animation", true);
        f_ShowOn(UIMessageDef::UI_LOGINSERVERNAME);
    }
    void f_RegEvent() override {
        f_AddListener(UIMessageDef::UI_STARTGAME, &LoginPage::startGame);
        f_AddListener(MessageDef::SDK_LOGIN_RESULT, &LoginPage::showControls, gameMessages());
        ServerList::f_SelectFirst();
        showControls();
        const auto& sdk = SDKComponent::GetInstance();
        if (sdk.f_NeedsLogin()) signIn();
        if (!sdk.IsChannel() && f_GetAccount().name.empty()) switchAccount();
    }
    void f_Show() override {
        ServerList::f_ShowServer(ServerList::selectServerDT, *this, "LabelState", "SpriteState");
    }
    void logIn() {
        const auto& sdk = SDKComponent::GetInstance();
        const auto [name, password] = f_GetAccount();
        if (!sdk.IsChannel() && name.empty()) return switchAccount();
        const auto server = ServerList::selectServerDT;
        if (!server) return Ui_Trip(tr(kNoServer));
        if (ServerList::f_GetServerState(*server) == EM_ServerState::Maintain)
            return Ui_Trip(tr(kMaintenance));
        // This comes last, so nobody has to sign in for a server in maintenance. Afterwards the
        // player presses the button again, because the result only brings the controls back.
        if (sdk.f_NeedsLogin()) return signIn();
        f_LogIn(name, password);
    }
    // The publisher may keep silent. So after a while the player can ask him again.
    void signIn() {
        // Hidden before the request goes out, so that a result which comes at once can still show
        // them. OrvikSDKHelper sends no message for a failed sign-in, and then the timer brings
        // them back.
        f_SetActive("EnterGameParent", false);
        f_After(15, &LoginPage::showControls);
        SDKComponent::GetInstance().f_Login();
    }
    void showControls() { f_SetActive("EnterGameParent", true); }
    // A login that is still being tried would let it in after all.
    void leaveAccount() {
        GameSocket::GetInstance().f_Logout();
        switchAccount();
    }
    void switchAccount() {
        auto& sdk = SDKComponent::GetInstance();
        sdk.IsChannel() ? sdk.f_SwitchAccount() : f_OpenPage(UIPageName::SwichAccountPage);
    }
    void f_Refused(int iResult) override { Ui_Trip(f_GetLoginFailure(iResult)); }
    void f_NoAnswer() override {
        gameMessages().f_Broadcast(MessageDef::OnLoginQueueEvent, int{LoginQueueType_FakeQueue});
    }
    void startGame() {
        // LoadingPage reads this flag on every update: with it the bar moves five times as fast
        // and the page may finish.
        LoadingPage::isStartGame = true;
        DataPool::m_UserData->InitDataDefault();
    }
};

const PageOf<LoginPage> page(UIPageName::LoginPage, UIPlace::Login);
}  // namespace
