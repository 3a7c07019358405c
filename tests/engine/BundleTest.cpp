/*
 * Checks the packed form of assets from both ends: packBundle() turns names and bytes into one
 * string, and Bundle::open() reads it back or gives nothing. sealed() puts a right digest before
 * handmade content, so that the checks behind the digest are reached as well.
 */
#include <gtest/gtest.h>
#include <openssl/evp.h>

#include "engine/Bundle.h"

namespace {
// The length 5 is given because a plain literal would end at its zero byte.
const std::map<std::string, std::string> kHero = {
    {"SD14011", "bones"}, {"robe.png", std::string("\x89PNG\0", 5)}, {"empty", ""}};

TEST(Bundle, HoldsItsAssets) {
    const auto bundle = Bundle::open(packBundle(kHero), "hero");
    ASSERT_TRUE(bundle);
    // Sorted by bytes, so capitals come before small letters.
    EXPECT_EQ(bundle->names(), (std::vector<std::string>{"SD14011", "empty", "robe.png"}));
    for (const auto& [name, bytes] : kHero) EXPECT_EQ(*bundle->take(name), bytes);
    EXPECT_EQ(bundle->take("sword"), nullptr);
}

TEST(Bundle, UnloadsWithOrWithoutWhatWasTaken) {
    for (const bool withTaken : {false, true}) {
        auto bundle = Bundle::open(packBundle(kHero), "hero");
        ASSERT_TRUE(bundle);
        const auto bones = bundle->take("SD14011");
        bundle->unload(withTaken);
        EXPECT_EQ(bundle->take("SD14011"), nullptr);
        // What was taken stays a valid pointer either way; unload(true) empties the bytes behind
        // it.
        EXPECT_EQ(*bones, withTaken ? "" : "bones");
    }
}

// A bundle whose digest is right, whatever it holds.
std::string sealed(std::string_view content) {
    unsigned char digest[32];
    EVP_Digest(content.data(), content.size(), digest, nullptr, EVP_sha256(), nullptr);
    // The layout is "BND1", 32 bytes of SHA-256 over the content, then the content.
    return "BND1" + std::string(digest, digest + 32) + std::string(content);
}

TEST(Bundle, ABrokenOrHostileOneIsRefused) {
    using namespace std::string_literals;
    const auto good = packBundle(kHero);
    for (std::size_t size = 0; size < good.size(); ++size)
        EXPECT_FALSE(Bundle::open(good.substr(0, size), "cut"));
    for (std::size_t at = 0; at < good.size(); ++at) {
        auto bad = good;
        // Flips one bit of each byte in turn, so the mark, the digest and the content are all hit.
        bad[at] ^= 4;
        EXPECT_FALSE(Bundle::open(bad, "flipped"));
    }
    // Two little-endian lengths of 1, then the name "a" and the byte "x". The number of assets is
    // put before it.
    const auto asset = "\1\0\0\0\1\0\0\0ax"s;
    // Shows that the handmade layout is right, so each refusal below is due to its fault.
    ASSERT_TRUE(Bundle::open(sealed("\1\0\0\0"s + asset), "sound"));
    for (const auto& [fault, content] : {
             std::pair{"more assets than there are", "\377\377\377\377"s + asset},
             std::pair{"a name beyond the end", "\1\0\0\0\377\377\377\377\1\0\0\0ax"s},
             std::pair{"bytes beyond the end", "\1\0\0\0\1\0\0\0\377\377\377\377ax"s},
             std::pair{"no name", "\1\0\0\0\0\0\0\0\1\0\0\0x"s},
             std::pair{"one name twice", "\2\0\0\0"s + asset + asset},
             std::pair{"something behind the end", "\0\0\0\0"s + asset},
         })
        EXPECT_FALSE(Bundle::open(sealed(content), "hostile")) << fault;
}
}  // namespace
