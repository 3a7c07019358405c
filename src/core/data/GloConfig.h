#pragma once
#include <string>

// What this build of the client is, and where its servers are. The start-up learns the addresses from the
// version file and the chosen server.
struct GloConfig {
    inline static int glo_iVer = 100012;
    inline static std::string glo_strVer = "Q0.";  // before the number where the player reads it
    inline static int glo_iPackType = 1;           // 0: the package brings no resources
    inline static std::string glo_ProName = "Velmoradin";
    inline static std::string m_apkName = "velmo_";  // how the file of a new package begins
    inline static int glo_iHaveNewApk = 0;
    inline static std::string m_SDKHelperTypeName =
        "NoChannelSDKHelper";  // or a publisher's: see SDKComponent

    // The game server that the player chose.
    inline static std::string glo_strSvrIP = "127.0.0.1";
    inline static int glo_iSvrPort = 38001;
    inline static int glo_iPingTime = 30;  // seconds

    inline static std::string glo_strHttpServer;  // version file, tables, notices
    inline static std::string glo_strCDNServer;   // resource bundles
    inline static std::string glo_strGmtServer;   // logs, new packages

    // UrlTools makes these of the hosts.
    inline static std::string glo_strLoadVer;
    inline static std::string glo_strLoadAllSC;
    inline static std::string glo_strCDNResource;
    inline static std::string glo_strNotice;
    inline static std::string glo_strGMInfor;
    inline static std::string glo_strCheckPay;
    inline static std::string glo_strNewApkPath;

    inline static int glo_iAutoUpdateLog = 1;
    inline static int glo_iMaxLogSize = 10;         // lines that are written together,
    inline static int glo_iAutoUpdateLogTime = 60;  // or after so many seconds

    inline static bool glo_StarGuidance = true;  // guidance for newcomers, and plots
};
