#include "boot/PageNames.h"
#include "core/data/GloConfig.h"
#include "core/sdk/SDKComponent.h"
#include "core/ui/UIFramwork.h"
#include "core/util/GameTools.h"
#include "engine/Application.h"
#include "framework/util/MessageBox.h"

namespace {
// Sends the player to the newest package. The start ends here.
class DownLoadNewApk : public UIFramwork {
    void f_CustomAwake() override { f_RegClickEvent("BtnOpenUrl", &DownLoadNewApk::openAddress); }
    void openAddress() {
        constexpr int kPackageAddress = 2297;
        auto& sdk = SDKComponent::GetInstance();  // a publisher has packages of his own
        std::string address = fmt::format(
            "{}/{}/APKKK/{}{}{}.php", GloConfig::glo_strNewApkPath, GloConfig::glo_iVer, GloConfig::m_apkName,
            sdk.IsChannel() ? sdk.f_GetSdkChannelType() : "run", GloConfig::glo_iPackType == 0 ? "" : "full");
        const auto own = GameTools::f_GetTransLanguage(kPackageAddress);
        if (!own.empty() && own != "Lỗi text") address = own;
        MessageBox::DEBUG("Cập nhật phiên bản mới {}", address);
        Application::instance().openInBrowser(address);
    }
};

const PageOf<DownLoadNewApk> page(UIPageName::DownLoadNewApk, UIPlace::Login);
}  // namespace
