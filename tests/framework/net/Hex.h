#pragma once
#include <sstream>
#include <string>

// The bytes that "01 FF" stands for.
inline std::string hex(const std::string& text) {
    std::istringstream digits(text);
    std::string bytes;
    for (int byte; digits >> std::hex >> byte;) bytes += static_cast<char>(byte);
    return bytes;
}
