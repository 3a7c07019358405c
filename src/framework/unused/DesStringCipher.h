#pragma once
#include <optional>
#include <string>
#include <string_view>

// The DES cipher that some servers still ask for. Too weak for anything else.
class DesStringCipher {
public:
    // In hexadecimal digits; nothing for a key of fewer than 8 characters.
    static std::optional<std::string> f_Encrypt(std::string_view encryptString, std::string_view encryptKey);
};
