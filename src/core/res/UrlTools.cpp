/*
 * Builds the download addresses from the hosts, product name and version in GloConfig and writes
 * them back there, so f_UpdateURL has to run before f_CreateNoticeUrl or f_GetServerMainPath reads
 * them.
 */
#include "core/res/UrlTools.h"

#include "core/data/GloConfig.h"
#include "core/util/GameTools.h"
#include "engine/Storage.h"
#include "framework/util/zqMath.h"

void UrlTools::f_UpdateURL() {
    const auto product = "/" + GloConfig::glo_ProName;
    const auto package = product + "/" + std::to_string(GloConfig::glo_iVer);
    GloConfig::glo_strLoadVer = GloConfig::glo_strHttpServer + package + "/ver/LoadVer.bytes";
    GloConfig::glo_strLoadAllSC = GloConfig::glo_strHttpServer + package + "/ver/zqData_A.bytes";
    GloConfig::glo_strNotice = GloConfig::glo_strHttpServer + package + "/GameService/Notice.bytes";
    GloConfig::glo_strGMInfor = GloConfig::glo_strHttpServer + package + "/GameService/GMInfor.bytes";
    // Lies under the product alone: with the name "abc" and version 7, the files above are below
    // "/abc/7", this one is below "/abc".
    GloConfig::glo_strCheckPay = GloConfig::glo_strHttpServer + product + "/GameService/CheckPay.txt";
    GloConfig::glo_strCDNResource = GloConfig::glo_strCDNServer + package + "/assetbundles/";
    GloConfig::glo_strNewApkPath = GloConfig::glo_strGmtServer + product;
}

// The url must bring no query of its own, because "?v=" is simply put at its end.
std::string UrlTools::f_Fresh(const std::string& url) {
    return fmt::format("{}?v={}", url, zqMath::f_GetRand(0, 100000));
}

std::string UrlTools::f_CreateNoticeUrl() {
    constexpr int kNoticeAddress = 2299;
    const auto own = GameTools::f_GetTransLanguage(kNoticeAddress);
    // Text 2299 takes precedence; when it is empty or reads "Lỗi text", the address from
    // f_UpdateURL is used.
    return f_Fresh(own.empty() || own == "Lỗi text" ? GloConfig::glo_strNotice : std::string(own));
}

std::string UrlTools::f_GetServerMainPath() { return GloConfig::glo_strCDNResource + "Android/"; }
std::filesystem::path UrlTools::f_GetLocalMainPath() { return dataFolder() / GloConfig::glo_ProName; }
