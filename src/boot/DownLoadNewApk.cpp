#include "boot/DownLoadNewApk.h"

#include "core/data/GloConfig.h"
#include "core/sdk/SDKComponent.h"
#include "core/util/GameTools.h"
#include "engine/Application.h"
#include "framework/util/MessageBox.h"

void DownLoadNewApk::openAddress() {
    constexpr int kPackageAddress = 2297;
    auto& sdk = SDKComponent::GetInstance();  // a publisher has packages of his own
    std::string address = fmt::format(
        "{}/{}/APKKK/{}{}{}.php", GloConfig::glo_strNewApkPath, GloConfig::glo_iVer, GloConfig::m_apkName,
        sdk.IsChannel() ? sdk.f_GetSdkChannelType() : "run", GloConfig::glo_iPackType == 0 ? "" : "full");
    const auto own = GameTools::f_GetTransLanguage(kPackageAddress);
    if (!own.empty() && own != "Lỗi text") address = own;
    MessageBox::DEBUG("Cập nhập phiên bản mới {}", address);
    Application::instance().openInBrowser(address);
}

static const PageOf<DownLoadNewApk> page(UIPageName::DownLoadNewApk);
