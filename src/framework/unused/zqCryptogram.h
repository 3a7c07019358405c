#pragma once
#include <string>

// Scrambles texts, so that nobody reads them by chance. The settings "CryptogramShift" and "CryptogramKey"
// say how. It is no protection: what must stay secret belongs to the engine's secrets.
class zqCryptogram {
public:
    static std::u16string EncryptStr(std::u16string text);
    static std::u16string DecryptStr(std::u16string text);
    // By the shift alone.
    static std::u16string EncryptStr_fast(std::u16string text);
    static std::u16string DecryptStr_fast(std::u16string text);
};
