#pragma once
#include <string>
#include <string_view>

// Packs and unpacks zlib streams and what the system puts before them. Bytes after the end of a stream are
// ignored; a damaged stream throws, and so does one that yields more than was announced.
class ZipTools {
public:
    static std::string Deflate(std::string_view input);
    // The length of the data as four bytes, then the stream.
    static std::string zqCompress(std::string_view input);
    static std::string zqUnCompress(std::string_view input);

    // The stream alone. What it doesn't fill of iBufSize stays zero.
    static std::string UnCompressRaw(std::string_view input, int iBufSize);
    // The length of the text as seven digits, then the stream. A negative length stands for an empty text.
    static std::string UnCompressText(std::string_view input);
};
