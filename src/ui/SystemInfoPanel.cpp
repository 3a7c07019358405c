/*
 * Runs the settings: f_Init ties each button to its handler or page, and f_RegEvent brings the two
 * switches and the version label in line with the current values. The switches change
 * RuntimeValues and save the same value through LocalDataTools. The two text pages go through
 * download, a coroutine on the main loop that opens the wait tip before its request and closes it
 * before the result.
 */
#include "ui/SystemInfoPanel.h"

#include "boot/ConnectGMParam.h"
#include "boot/NoticePanelParam.h"
#include "boot/PageNames.h"
#include "core/data/GloConfig.h"
#include "core/data/RuntimeValues.h"
#include "core/res/AudioManager.h"
#include "core/res/UrlTools.h"
#include "core/sdk/SDKComponent.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/util/GameTools.h"
#include "core/util/LocalDataTools.h"
#include "engine/Application.h"
#include "engine/Http.h"
#include "engine/MainLoop.h"
#include "framework/ui/zqUIManage.h"

namespace {
constexpr int kVersion = 1262, kNoSupport = 1241, kNoNews = 1242;

// Opens a page with what the content host has to say, unless the player has stopped waiting for it. He waits
// even when he has left, so it belongs to nobody.
template <PageParam Param>
Routine download(std::string url, int missingText) {
    f_OpenOrCloseWaitTip(true);
    // The url is taken by value, since the coroutine goes on after showGM or showNotice has
    // returned; it and the request live in the coroutine's frame across the co_yield.
    const HttpGet text(url);
    co_yield text;
    if (!zqUIManage::GetInstance().f_CheckUIIsOpen(WaitTipParam::page)) co_return;
    f_OpenOrCloseWaitTip(false);
    // An empty body counts as a failure too, so the player reads the missing text instead of
    // facing an empty page.
    if (text.error().empty() && !text.body().empty())
        f_OpenPage(Param{text.body()});
    else
        Ui_Trip(tr(missingText));
}
}  // namespace

void SystemInfoPanel::f_Init() {
    f_RegClickEvent({{"MusicSetting", &SystemInfoPanel::switchMusic},
                     {"EffectSetting", &SystemInfoPanel::switchSound},
                     {"BtnConnectGM", &SystemInfoPanel::showGM},
                     {"BtnNotice", &SystemInfoPanel::showNotice},
                     {"BtnBugReport", UIPageName::BugReportPage},
                     {"BtnSwitchAccount", &SystemInfoPanel::switchAccount},
                     {"BtnExitLogin", &SystemInfoPanel::quit}});
}

void SystemInfoPanel::f_RegEvent() {
    f_Set("MusicSetting", "checked", RuntimeValues::m_isPlayMusic);
    f_Set("EffectSetting", "checked", RuntimeValues::m_isPlaySound);
    f_SetText("LabelVersion",
              fmt::format("{}{}{}", tr(kVersion), GloConfig::glo_strVer, GloConfig::glo_iVer));
}

void SystemInfoPanel::switchMusic() {
    // Flips the flag and keeps the new value: if music was on, isOn is false, false is saved and
    // the music pauses.
    const bool isOn = RuntimeValues::m_isPlayMusic = !RuntimeValues::m_isPlayMusic;
    LocalDataTools::f_SetLocalData(EM_LocalDataType::Float_MusicVolumn, isOn);
    auto& audio = AudioManager::GetInstance();
    isOn ? audio.f_UnPauseAudioMusic() : audio.f_PauseAudioMusic();
}

void SystemInfoPanel::switchSound() {
    const bool isOn = RuntimeValues::m_isPlaySound = !RuntimeValues::m_isPlaySound;
    LocalDataTools::f_SetLocalData(EM_LocalDataType::Float_EffectVolumn, isOn);
    // Only switching off has to act on the audio at once; switching on just changes the flag and
    // the saved value.
    if (!isOn) AudioManager::GetInstance().f_StopAudioButtle();
}

void SystemInfoPanel::showGM() {
    MainLoop::instance().start("the contact to the game masters",
                               download<ConnectGMParam>(GloConfig::glo_strGMInfor, kNoSupport));
}

void SystemInfoPanel::showNotice() {
    MainLoop::instance().start("the notice board",
                               download<NoticePanelParam>(UrlTools::f_CreateNoticeUrl(), kNoNews));
}

void SystemInfoPanel::switchAccount() { SDKComponent::GetInstance().f_SwitchAccount(); }

void SystemInfoPanel::quit() {
    SDKComponent::GetInstance().f_QuitApp();
    Application::instance().quit();
}
