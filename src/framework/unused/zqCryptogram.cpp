#include "framework/unused/zqCryptogram.h"

#include "engine/Storage.h"

namespace {
int shift() { return settings().get("CryptogramShift", 7); }

// Adds to both bytes of each character.
std::u16string shifted(std::u16string text, int by) {
    for (auto& c : text) c = static_cast<char16_t>((((c >> 8) + by) & 0xFF) << 8 | ((c + by) & 0xFF));
    return text;
}

// Every third character of the key changes the low byte of each character of the text.
std::u16string masked(std::u16string text) {
    const auto key = settings().get<std::string>("CryptogramKey", "tamquoc");
    unsigned char mask = 0;
    for (std::size_t i = 0; i < key.size(); i += 3) mask ^= static_cast<unsigned char>(key[i]);
    for (auto& c : text) c ^= mask;
    return text;
}
}  // namespace

std::u16string zqCryptogram::EncryptStr(std::u16string text) {
    return masked(shifted(std::move(text), shift()));
}
std::u16string zqCryptogram::DecryptStr(std::u16string text) {
    return shifted(masked(std::move(text)), -shift());
}
std::u16string zqCryptogram::EncryptStr_fast(std::u16string text) {
    return shifted(std::move(text), shift());
}
std::u16string zqCryptogram::DecryptStr_fast(std::u16string text) {
    return shifted(std::move(text), -shift());
}
