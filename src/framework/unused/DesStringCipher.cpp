/*
 * Encrypts a text with DES in CBC mode through libcrypto and returns the bytes as upper-case
 * hexadecimal. The first 8 bytes of the key serve as key and as starting vector, so equal input
 * gives equal output.
 */
#include "framework/unused/DesStringCipher.h"

#include <fmt/format.h>
#include <openssl/evp.h>

#include <memory>
#include <vector>

std::optional<std::string> DesStringCipher::f_Encrypt(std::string_view encryptString,
                                                      std::string_view encryptKey) {
    constexpr std::size_t block = 8;
    if (encryptKey.size() < block) return std::nullopt;
    const std::string start(encryptKey.substr(0, block));
    // The middle step of triple DES decrypts, which undoes the first when the keys are equal and
    // leaves a single encryption.
    const std::string key =
        start + start + start;  // triple DES with one key is DES, which libcrypto has retired

    const auto raw = [](const auto& text) { return reinterpret_cast<const unsigned char*>(text.data()); };
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                                  EVP_CIPHER_CTX_free);
    // Padding adds 1 to 8 bytes, so one extra block is enough: 8 bytes of text become 16, and so
    // do 10.
    std::vector<unsigned char> cipher(encryptString.size() + block);
    int size = 0;
    int rest = 0;
    if (!EVP_EncryptInit_ex(context.get(), EVP_des_ede3_cbc(), nullptr, raw(key), raw(start)) ||
        !EVP_EncryptUpdate(context.get(), cipher.data(), &size, raw(encryptString),
                           static_cast<int>(encryptString.size())) ||
        !EVP_EncryptFinal_ex(context.get(), cipher.data() + size, &rest))
        return std::nullopt;
    cipher.resize(size + rest);
    return fmt::format("{:02X}", fmt::join(cipher, ""));
}
