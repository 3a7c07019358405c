#pragma once
#include <string>

class MobileTools {
public:
    // What the device is, one property a line.
    static std::string GetMobileInfo();
};
