/*
 * Hashes the bytes in one call and writes each digest byte as two digits, so 10 becomes 0a and 16
 * bytes become 32 characters.
 */
#include "standin/Md5.h"

#include <fmt/format.h>
#include <openssl/evp.h>

std::string md5(std::string_view bytes) {
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned int length = 0;
    EVP_Digest(bytes.data(), bytes.size(), digest, &length, EVP_md5(), nullptr);
    return fmt::format("{:02x}", fmt::join(digest, digest + length, ""));
}
