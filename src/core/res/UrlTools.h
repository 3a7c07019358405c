#pragma once
#include <filesystem>
#include <string>

// Where the content host keeps what the client downloads, and where that lies here.
class UrlTools {
public:
    // Makes the addresses from the hosts and the version of this package, whose content lies in a folder of
    // its own.
    static void f_UpdateURL();
    // The same address, past every cache on the way.
    static std::string f_Fresh(const std::string& url);

    static std::string f_CreateNoticeUrl();
    static std::string f_GetServerMainPath();           // the resource files of this platform
    static std::filesystem::path f_GetLocalMainPath();  // all that was downloaded
};
