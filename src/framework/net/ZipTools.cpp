/*
 * Packs bytes into zlib streams with libdeflate and unpacks them again. The forms with a length in
 * front differ in how they write it, but all unpacking ends in UnCompressRaw, which allocates the
 * announced size at once and so checks it first. Each call works on a whole stream, never on
 * pieces of one.
 */
#include "framework/net/ZipTools.h"

#include <libdeflate.h>

#include <charconv>
#include <memory>
#include <stdexcept>

#include "framework/net/CreateSocketBuf.h"
#include "framework/net/ReadBuf.h"

namespace {
constexpr int kLevel = 9;
// 64 << 20 is 67108864 bytes; this bounds what a wrong length can make UnCompressRaw allocate.
constexpr int kMostUnpacked = 64 << 20;  // whatever a length field says
constexpr std::size_t kTextLengthDigits = 7;
}  // namespace

std::string ZipTools::Deflate(std::string_view input) {
    const std::unique_ptr<libdeflate_compressor, decltype(&libdeflate_free_compressor)> packer(
        libdeflate_alloc_compressor(kLevel), libdeflate_free_compressor);
    // The bound is the most that input of this size can take, so the packer can't run out of room;
    // the resize then cuts the string to what was written.
    std::string stream(libdeflate_zlib_compress_bound(packer.get(), input.size()), '\0');
    stream.resize(
        libdeflate_zlib_compress(packer.get(), input.data(), input.size(), stream.data(), stream.size()));
    return stream;
}

std::string ZipTools::zqCompress(std::string_view input) {
    return CreateSocketBuf(static_cast<std::int32_t>(input.size()), Deflate(input)).f_GetBuf();
}

std::string ZipTools::zqUnCompress(std::string_view input) {
    ReadBuf buffer(input);
    const int length = buffer.f_ReadInt();
    return UnCompressRaw(buffer.f_ReadBufToEnd(), length);
}

std::string ZipTools::UnCompressRaw(std::string_view input, int iBufSize) {
    if (iBufSize < 0 || iBufSize > kMostUnpacked)
        throw std::length_error(fmt::format("compressed data announces {} bytes", iBufSize));
    const std::unique_ptr<libdeflate_decompressor, decltype(&libdeflate_free_decompressor)> unpacker(
        libdeflate_alloc_decompressor(), libdeflate_free_decompressor);
    std::string output(iBufSize, '\0');
    std::size_t read, written;
    // Because it is given somewhere to report the written size, libdeflate accepts a stream that
    // yields less than the output holds.
    if (libdeflate_zlib_decompress_ex(unpacker.get(), input.data(), input.size(), output.data(),
                                      output.size(), &read, &written) != LIBDEFLATE_SUCCESS)
        throw std::runtime_error("compressed data is damaged");
    return output;
}

std::string ZipTools::UnCompressText(std::string_view input) {
    const auto digits = input.substr(0, kTextLengthDigits);
    int length = 0;
    const auto [end, fault] = std::from_chars(digits.data(), digits.data() + digits.size(), length);
    // All seven characters must belong to the number: "0000012" gives 12 and "-000001" gives -1,
    // but a blank or a letter among them throws.
    if (digits.size() < kTextLengthDigits || end != digits.data() + digits.size())
        throw std::invalid_argument("compressed text has no length");
    return length < 0 ? std::string() : UnCompressRaw(input.substr(kTextLengthDigits), length);
}
