#include "boot/ResLoadPage.h"

#include "boot/NoticePanelParam.h"
#include "boot/PageNames.h"
#include "boot/SentLook.h"
#include "core/data/GloConfig.h"
#include "core/data/RuntimeValues.h"
#include "core/res/UrlTools.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "engine/Http.h"
#include "engine/MainLoop.h"
#include "framework/util/BaseTools.h"

namespace {
// It may come when the player is already at the login. Later he reads it when he likes to.
Routine showNotice() {
    const HttpGet notice(UrlTools::f_CreateNoticeUrl());
    co_yield notice;
    if (notice.error().empty() && !notice.body().empty() && RuntimeValues::m_curScene == EM_Scene::Login)
        f_OpenPage(NoticePanelParam{notice.body()});
}

// The number of files still to come, and of all. Gives the part that is there, if that was said.
std::optional<float> showProgress(UIPart& page, const Value& progress) {
    const auto counts = BaseTools::f_String2ArrayInt(progress.valueOr(std::string()));
    if (counts.size() < 2 || counts[1] <= 0) return {};
    const int there = counts[1] - counts[0];
    page.f_SetText("TxtLoading", fmt::format("Đang tải（{}/{}）", there, counts[1]));
    return static_cast<float>(there) / static_cast<float>(counts[1]);
}

// Stands above the game while it lacks files. The way into the main scene waits until it closes.
class ForceResLoadPage : public UIFramwork {
    void f_RegEvent() override {
        f_ShowSentLook(*this, "Tex_Bg", f_OwnPictures({"Tex_LogoLoginBg"}));
        f_AddListener(UIMessageDef::UI_RESOURCELOADPROGRESS, &ForceResLoadPage::onProgress);
    }
    void onProgress(const Value& progress) {
        if (const auto there = showProgress(*this, progress)) f_Set("Slider", "value", *there);
    }
};
const PageOf<ForceResLoadPage> forcedPage(UIPageName::ForceResLoadPage, UIPlace::AboveAll);
}  // namespace

void ResLoadPage::f_RegEvent() {
    bar = isLoadResources ? 1 : 0;  // who has it all needn't wait
    downloaded = 0.8F;
    f_SetText("TxtLoading", "Đang khởi tạo môi trường trò chơi");
    f_ShowSentLook(*this, "Tex_Bg", f_OwnPictures({"Tex_LogoLoginBg"}), "TexBgKD");
    f_SetText("Version", GloConfig::glo_strVer + std::to_string(GloConfig::glo_iVer));
    f_AddListener(UIMessageDef::UI_RESOURCELOADPROGRESS, &ResLoadPage::On_ResProgressEvent);
    f_AddListener(UIMessageDef::UI_DOWNLOADRESERO, &ResLoadPage::showTrouble);
    if (!std::exchange(isShowNotice, true)) MainLoop::instance().start("the notice", showNotice());
}

void ResLoadPage::f_Update() {
    bar += 0.05F * ((isLoadResources ? 1.2F : downloaded) - bar);
    f_Set("Slider", "value", std::min(bar, 1.0F));
    if (bar < 1 || !isLoadResources) return;
    f_Close();
    f_OpenPage(UIPageName::LoginPage);
}

void ResLoadPage::On_ResProgressEvent(const Value& progress) {
    if (const auto there = showProgress(*this, progress)) bar = downloaded = *there;
}

void ResLoadPage::showTrouble(const Value& text) { f_SetText("TxtLoading", text.valueOr(std::string())); }

static const PageOf<ResLoadPage> page(UIPageName::ResLoadPage, UIPlace::Login);
