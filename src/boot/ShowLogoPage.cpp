/*
 * Plays the login music, and after one second closes the page and opens ResLoadPage. Until then
 * the four corner buttons each add their digit to one shared string, and once that equals the
 * code, the stored log setting is flipped. Switching it on is also broadcast as START_LOG, for
 * which glo_Main starts its log at once. Switching it off broadcasts nothing.
 */
#include <string>

#include "boot/PageNames.h"
#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/res/AudioManager.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/util/LocalDataTools.h"

namespace {
constexpr std::string_view kLogCode = "241142";  // the corners in this order switch the debug log on and off

// The first thing that the player sees, for a second.
class ShowLogoPage : public UIFramwork {
    void f_CustomAwake() override {
        _NeedCloseSound = false;
        for (int digit = 1; digit <= 4; ++digit)
            f_RegClickEvent(fmt::format("LogPWBtn{}", digit), &ShowLogoPage::f_InuptShowLogPW, digit);
    }
    void f_RegEvent() override {
        AudioManager::GetInstance().f_PlayAudioMusic(EM_MusicType::LoginBg);
        f_After(1, &ShowLogoPage::goOn);
    }
    void f_InuptShowLogPW(int digit) {
        showLogPW += std::to_string(digit);
        if (showLogPW != kLogCode) return;
        showLogPW.clear();
        const auto& setting = EM_LocalDataType::Bool_ShowLog;
        // The inverse of what is stored; false stands in only where nothing is stored yet.
        const bool show = !LocalDataTools::f_GetLocalDataIfNotExitSetData(setting, false);
        LocalDataTools::f_SetLocalData(setting, show);
        Ui_Trip(show ? "TurnOnLog" : "TurnOffLog");
        if (show) gameMessages().f_Broadcast(MessageDef::START_LOG);
    }
    void goOn() {
        f_Close();
        f_OpenPage(UIPageName::ResLoadPage);
    }

    std::string showLogPW;
};

const PageOf<ShowLogoPage> page(UIPageName::ShowLogoPage, UIPlace::Login);
}  // namespace
