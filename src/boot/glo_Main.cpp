/*
 * Brings the game up in one constructor and from then on works through callbacks. Services and
 * stored settings come first, then the login scene and the listeners, and last the logo page and
 * the loading of resources. f_Update steps the log, both sockets and both message queues in every
 * step of the main loop. A change of account takes two stages: f_OnSDKChangeAccount logs out and
 * opens the loading page for the login scene, and f_OnLoadingLoginSceneSuc clears away the old
 * player once that scene is there.
 */
#include "boot/glo_Main.h"

#include <algorithm>
#include <array>

#include "boot/LoadingPage.h"
#include "boot/OrvikSDKHelper.h"
#include "boot/PageNames.h"
#include "boot/ResLoadPage.h"
#include "core/Messages.h"
#include "core/data/DataPool.h"
#include "core/data/GloConfig.h"
#include "core/data/LocalGameSet.h"
#include "core/data/MessageDef.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/net/ChatSocket.h"
#include "core/net/GameSocket.h"
#include "core/net/SocketCommand.h"
#include "core/res/AudioManager.h"
#include "core/res/ResourceManager.h"
#include "core/res/UrlTools.h"
#include "core/ui/CommonParams.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/LocalDataTools.h"
#include "engine/Application.h"
#include "engine/MainLoop.h"
#include "engine/Storage.h"
#include "framework/ui/zqUIManage.h"
#include "framework/util/MessageBox.h"

namespace {
// What a player reads when the server sends him away for iResult. fForceQuit is handed on
// unchanged as the mForceQuitInterval of the notice.
struct Kickout {
    int iResult;
    const char* szReason;
    float fForceQuit;
};
// The row of OR_Error_Default must stay the last, since f_ShowKickout falls back on the last row
// for a code that it doesn't find.
constexpr std::array kKickouts{
    Kickout{eOR_Account_Forbidden, "Tài khoản bạn đã bị khoá，hãy liên hệ hỗ trợ để biết chi tiết", 5},
    Kickout{OR_Error_SeverMaintain, "Máy chủ đang bảo trì", 10},
    Kickout{OR_Error_ElseWhereLogin, "Tài khoản này đang được đăng nhập ở nơi khác", -1},
    Kickout{OR_Error_VersionNotMatch, "Trò chơi đã có phiên bản mới, hãy mở lại để cập nhật", -1},
    Kickout{OR_Error_NoAccount, "Máy chủ không còn tài khoản này", -1},
    Kickout{OR_Error_Password, "Mật khẩu đã thay đổi, hãy mở lại và đăng nhập", -1},
    Kickout{eOR_IP_Forbidden, "Địa chỉ mạng này đã bị khoá", -1},
    Kickout{OR_Error_Default, "Mất kết nối đến máy chủ", -1},
};

void f_ShowKickout(const Value& result) {
    // A message without a number counts as OR_Error_Default. A number that no row has leads to
    // end(), and one step back from there is the last row, so a notice with a reason is shown in
    // either case.
    auto kickout = std::ranges::find(kKickouts, result.valueOr<int>(OR_Error_Default), &Kickout::iResult);
    if (kickout == kKickouts.end()) --kickout;
    f_OpenPage(TopPopupMenuParams{.mTitle = "Thông báo",
                                  .mContent = kickout->szReason,
                                  .mBtn1Label = "Thoát",
                                  .mBtn1ClickHandle = Callback<>([] { Application::instance().quit(); }),
                                  .mForceQuitInterval = kickout->fForceQuit});
}
}  // namespace

glo_Main::glo_Main() {
    MessageBox::f_OpenLog();
    OrvikSDKHelper::f_InitSDK(GloConfig::m_SDKHelperTypeName);
    UrlTools::f_UpdateURL();
    LocalGameSet::f_ReadAccountInfor();
    // These two are switched off at every start, whereas the volumes below are written only if
    // nothing is stored, so that a player keeps his own.
    LocalDataTools::f_SetLocalData(EM_LocalDataType::AutoSky, false);
    LocalDataTools::f_SetLocalData(EM_LocalDataType::SevenStarBlessUp, false);
    LocalDataTools::f_SetLocalDataIfDataNotExist(EM_LocalDataType::Float_MusicVolumn, 1);
    LocalDataTools::f_SetLocalDataIfDataNotExist(EM_LocalDataType::Float_EffectVolumn, 1);
    // On a device without this setting the log starts, and true is stored. ShowLogoPage flips the
    // same setting later.
    if (LocalDataTools::f_GetLocalDataIfNotExitSetData(EM_LocalDataType::Bool_ShowLog, true))
        log_.f_StartLog();

    ResourceManager::GetInstance();  // has a say in every picture from the first one on
    loading_.f_LoadStored();
    SceneObject::create("scenes/Login", SceneObject::root());
    f_CreateCommonUI();

    // All listeners are in place before the first page opens and loading starts, so that no
    // message of theirs finds nobody listening.
    MainLoop::instance().everyStep("the game", {this, &glo_Main::f_Update});
    // One callback serves both message queues, as START_LOG may come through either.
    const auto startLog = zqCallback(this, [this](const Value&) { log_.f_StartLog(); });
    uiMessages().f_AddListener("START_LOG", startLog);
    gameMessages().f_AddListener(std::string(MessageDef::START_LOG), startLog);
    uiMessages().f_AddListener(std::string(UIMessageDef::UI_STARTGAME),
                               {this, [this](const Value&) { SwichAccountCheck(); }});
    gameMessages().f_AddListener(MessageDef::Kickout, {this, f_ShowKickout});
    gameMessages().f_AddListener(std::string(MessageDef::LOADING_LOGIN_SCENE_SUC),
                                 {this, [this](const Value&) { f_OnLoadingLoginSceneSuc(); }});
    gameMessages().f_AddListener(MessageDef::SDK_EXIT_BY_GAMEUI, {this, [this](const Value&) { f_Exit(); }});
    gameMessages().f_AddListener(MessageDef::SDK_CHANGE_ACCOUNT,
                                 {this, [this](const Value&) { f_OnSDKChangeAccount(); }});
    onUnsaved({this, [] { Ui_Trip("Máy đã hết dung lượng trống nên không lưu được cài đặt"); }});
    auto& application = Application::instance();
    // On the login scene the back key does nothing here; elsewhere it asks before it quits.
    application.onBack({this, [this] {
                            if (RuntimeValues::m_curScene != EM_Scene::Login) f_Exit();
                        }});
    // The log is saved last, so that it can still hold what the two sockets write while they
    // close.
    application.onQuit({this, [this] {
                            GameSocket::GetInstance().f_Logout();
                            ChatSocket::GetInstance().f_Close();
                            log_.SaveLog();
                        }});

    f_OpenPage(UIPageName::ShowLogoPage);
    // Taken before the loading starts, because Callback_LoadResSuc subtracts it to report the
    // seconds.
    startLoadResourceTime = MainLoop::instance().realTime();
    loading_.f_StartLoad({this, &glo_Main::Callback_LoadResSuc});
}

void glo_Main::f_Update() {
    log_.f_Update();
    GameSocket::GetInstance().f_Update();
    ChatSocket::GetInstance().f_Update();
    gameMessages().f_Update();
    uiMessages().f_Update();
}

void glo_Main::Callback_LoadResSuc() {
    MessageBox::DEBUG("Đang tải tài nguyên、thời gian cần: {:.2f} giây.",
                      MainLoop::instance().realTime() - startLoadResourceTime);
    // The pools must be filled before the flag is set and the message goes out:
    // f_OnSDKChangeAccount goes by the flag, and whoever hears UI_RESOURCECOMPLETE may use the
    // pools.
    DataPool::f_InitPool();
    ResLoadPage::isLoadResources = true;
    uiMessages().f_Broadcast(UIMessageDef::UI_RESOURCECOMPLETE);
}

// What another player had set on this device doesn't count for this one.
void glo_Main::SwichAccountCheck() {
    using Setting = EM_LocalDataType;
    const auto player = DataPool::m_UserData->m_iUserId;
    // Stores the player if the device knows none yet, and then the settings stay. With 7 stored,
    // player 7 returns below and keeps everything, while player 9 becomes the stored one and gets
    // the defaults.
    const bool isFirst = LocalDataTools::f_SetLocalDataIfDataNotExist(Setting::Long_LastLoginUserID, player);
    if (isFirst || LocalDataTools::f_GetLocalData(Setting::Long_LastLoginUserID) == player) return;
    LocalDataTools::f_SetLocalData(Setting::Long_LastLoginUserID, player);
    LocalDataTools::f_SetLocalData(Setting::Float_MusicVolumn, 1);
    LocalDataTools::f_SetLocalData(Setting::Float_EffectVolumn, 1);
    LocalDataTools::f_SetLocalData(Setting::Int_BattleSpeed, 1);
    LocalDataTools::f_SetLocalData(Setting::FirstGuidance, -99);
    LocalDataTools::f_SetLocalData(Setting::AutoSky, false);
    LocalDataTools::f_SetLocalData(Setting::SevenStarBlessUp, false);
    // The stored volumes alone don't change what is running, so the switches in memory are set too
    // and the music goes on.
    RuntimeValues::m_isPlayMusic = RuntimeValues::m_isPlaySound = true;
    AudioManager::GetInstance().f_UnPauseAudioMusic();
}

// A notice above everything else, such as that he was sent away, wants its answer first.
void glo_Main::f_Exit() {
    // The kickout notice and the question below share one page, so opening it again would replace
    // the notice. It also keeps a second press of the back key from asking twice.
    if (zqUIManage::GetInstance().f_CheckUIIsOpen(TopPopupMenuParams::page)) return;
    f_OpenPage(TopPopupMenuParams{.mTitle = "Nhắc nhở",
                                  .mContent = "Xác nhận thoát?",
                                  .mBtn1Label = "Đồng ý",
                                  .mBtn1ClickHandle = Callback<>([] { Application::instance().quit(); }),
                                  .mBtn2Label = "Huỷ"});
}

// Nobody plays or pays on in the name of the one before. Until all is loaded there is none.
void glo_Main::f_OnSDKChangeAccount() {
    if (!ResLoadPage::isLoadResources) return;
    // The logout goes out while the socket still exists; it is destroyed only after the login
    // scene has loaded.
    GameSocket::GetInstance().f_Logout();
    payments_.f_Clear();
    LoadingPage::isStartGame = true;
    f_OpenPage(LoadingParam{EM_Scene::Login});
}

// The account has changed.
void glo_Main::f_OnLoadingLoginSceneSuc() {
    // f_Update asks for GetInstance() in every step and keeps no reference, so the socket can be
    // destroyed between two steps.
    GameSocket::Destroy();
    LoadingPage::f_ForgetPlayer();
    auto& pages = zqUIManage::GetInstance();
    pages.f_CloseAll("CommonUI");  // they outlive a scene
    pages.f_UnSetCurClickButton();
    AudioManager::GetInstance().f_PlayAudioMusic(EM_MusicType::LoginBg);
    // Opened last, after the closing above, which therefore can't take it away again.
    f_OpenPage(UIPageName::LoginPage);
}
