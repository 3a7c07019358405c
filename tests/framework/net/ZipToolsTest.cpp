/*
 * Checks packing and unpacking of zlib streams in three wrappings: bare with the size passed in,
 * behind a 4-byte binary length, and behind a length of seven decimal characters. Fixed streams
 * show that foreign data can be read, and a round trip shows the same for its own. Damaged streams
 * and false lengths must throw.
 */
#include <gtest/gtest.h>

#include "framework/net/CreateSocketBuf.h"
#include "framework/net/Hex.h"
#include "framework/net/ZipTools.h"

namespace {
// "Quan Vũ" three times and nothing, as zlib packs them at level 9.
const std::string kStream = hex("78 DA 0B 2C 4D CC 53 08 3B BA 32 10 8D 06 00 7D 04 0A 6C");
const std::string kNothing = hex("78 DA 03 00 00 00 00 01");
const std::string kText = "Quan VũQuan VũQuan Vũ";

TEST(ZipTools, ReadsWhatZlibWrote) {
    EXPECT_EQ(ZipTools::UnCompressRaw(kStream, 24), kText);
    // A size larger than the contents is accepted, and the rest is filled with zeros.
    EXPECT_EQ(ZipTools::UnCompressRaw(kStream, 26), kText + std::string(2, '\0'));
    // 0x18 is 24, the unpacked size of three times 8 bytes. What follows the end of the stream is
    // ignored.
    EXPECT_EQ(ZipTools::zqUnCompress(hex("18 00 00 00") + kStream + "filler"), kText);
    EXPECT_EQ(ZipTools::zqUnCompress(hex("00 00 00 00") + kNothing), "");
    EXPECT_EQ(ZipTools::UnCompressText("0000024" + kStream), kText);
    // A negative length in the text form means an empty result, while UnCompressRaw throws on one.
    EXPECT_EQ(ZipTools::UnCompressText("-000001" + kStream), "");
}

TEST(ZipTools, ReadsWhatItWrote) {
    for (const auto& data : {std::string(), kText, std::string(100000, 'x')}) {
        const auto packed = ZipTools::zqCompress(data);
        EXPECT_EQ(packed.substr(0, 4), CreateSocketBuf(static_cast<std::int32_t>(data.size())).f_GetBuf());
        EXPECT_EQ(packed.substr(4, 2), hex("78 DA"));
        EXPECT_EQ(ZipTools::zqUnCompress(packed), data);
    }
}

TEST(ZipTools, RefusesDamagedStreamsAndFalseLengths) {
    auto flipped = kStream;
    // A zlib stream ends with a checksum, so the contents still unpack here and only the final
    // comparison can notice the change.
    flipped.back() ^= 1;
    EXPECT_ANY_THROW(ZipTools::UnCompressRaw(flipped, 24));
    EXPECT_ANY_THROW(ZipTools::UnCompressRaw(kStream.substr(0, kStream.size() - 1), 24));
    EXPECT_ANY_THROW(ZipTools::UnCompressRaw(kStream, 23));
    EXPECT_ANY_THROW(ZipTools::UnCompressRaw(kStream, -1));
    // The length claims 2147483647 bytes for a stream that yields 24.
    EXPECT_ANY_THROW(ZipTools::zqUnCompress(hex("FF FF FF 7F") + kStream));
    EXPECT_ANY_THROW(ZipTools::zqUnCompress("ab"));
    EXPECT_ANY_THROW(ZipTools::UnCompressText("24 byte" + kStream));
    // Shorter than the seven characters that the length takes up.
    EXPECT_ANY_THROW(ZipTools::UnCompressText("24"));
}
}  // namespace
