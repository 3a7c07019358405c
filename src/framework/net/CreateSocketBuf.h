#pragma once
#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>

#include "framework/net/Protocol.h"

// Writes a message body from front to back. The type of a number says how many bytes it takes:
//
//     CreateSocketBuf body(iCardId, std::uint8_t{3}, Text<28>(szName));
//
// Each f_Add gives the length so far.
class CreateSocketBuf {
public:
    CreateSocketBuf() = default;
    template <class... Fields>
    explicit CreateSocketBuf(const Fields&... fields) {
        (f_Add(fields), ...);
    }

    template <class T>
    requires std::is_arithmetic_v<T> || std::is_enum_v<T> || SockBaseDT<T>
    int f_Add(const T& field) {
        Protocol::know<T>();
        return f_Add(std::string_view(reinterpret_cast<const char*>(&field), sizeof field));
    }
    int f_Add(std::string_view bytes);
    int f_Add(const CreateSocketBuf& other) { return f_Add(std::string_view(other.buffer_)); }
    // Fills exactly that many bytes, and cuts wherever they end. A Text<N> cuts between characters.
    int f_Add(std::string_view ppSQL, std::size_t iTextBufLen);
    // The length, then the text.
    int f_AddEndString(std::string_view ppSQL);

    // Overwrites four bytes. Gives -909 when they aren't there yet.
    int f_Update(int iPos, std::int32_t iData);

    const std::string& f_GetBuf() const { return buffer_; }
    int f_GetLen() const { return static_cast<int>(buffer_.size()); }
    void f_Reset() { buffer_.clear(); }

private:
    std::string buffer_;
};
