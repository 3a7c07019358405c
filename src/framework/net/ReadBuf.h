#pragma once
#include <optional>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "framework/net/Protocol.h"

// A record whose fields are only known at run time, such as a SockBaseDT2WebPlayer.
template <class T>
concept DescribedDT = requires(T record) {
    record.f_PackBuf(std::string_view(), 0);
};

// Reads a message body from front to back. What would reach past its end throws. Records, lists, texts and
// bytes are views into the body.
class ReadBuf {
public:
    explicit ReadBuf(std::string_view aBuf) : rest_(aBuf) {}

    std::uint8_t f_ReadByte() { return f_ReadObj<u8>(); }
    std::int16_t f_ReadShort() { return f_ReadObj<i16>(); }
    std::int32_t f_ReadInt() { return f_ReadObj<i32>(); }
    std::int64_t f_ReadLong() { return f_ReadObj<i64>(); }
    float f_ReadFloat() { return f_ReadObj<f32>(); }

    template <SockBaseDT Record>
    const Record& f_ReadObj() {
        Protocol::know<Record>();
        return *reinterpret_cast<const Record*>(take(1, sizeof(Record)));
    }
    // A count, then so many records.
    template <SockBaseDT Record>
    std::span<const Record> f_ReadList() {
        Protocol::know<Record>();
        const auto count = static_cast<std::size_t>(f_ReadInt());
        return {reinterpret_cast<const Record*>(take(count, sizeof(Record))), count};
    }
    // Those are read into records of their own.
    template <DescribedDT Record>
    Record f_ReadObj() {
        Record record;
        record.f_PackBuf(f_ReadBuf(record.Lenght()).value_or(std::string_view()), 0);
        return record;
    }
    template <DescribedDT Record>
    std::vector<Record> f_ReadList() {
        std::vector<Record> records;
        for (auto count = static_cast<std::uint32_t>(f_ReadInt()); count > 0; --count)
            records.push_back(f_ReadObj<Record>());
        return records;
    }
    // A length, then so many bytes.
    std::string_view f_ReadEndString() {
        const auto length = static_cast<std::size_t>(f_ReadInt());
        return {take(length, 1), length};
    }

    // Nothing when there are fewer.
    std::optional<std::string_view> f_ReadBuf(int iLen) {
        const auto length = static_cast<std::size_t>(iLen);
        if (length > rest_.size()) return std::nullopt;
        return std::string_view(take(length, 1), length);
    }
    // For the eye: "41-0A-FF".
    std::string f_ReadString(int iLen) {
        const auto length = static_cast<std::size_t>(iLen);
        const auto* bytes = reinterpret_cast<const unsigned char*>(take(length, 1));
        return fmt::format("{:02X}", fmt::join(bytes, bytes + length, "-"));
    }
    std::string_view f_ReadBufToEnd() { return std::exchange(rest_, {}); }

private:
    // A negative count is a huge one here, and a product could wrap around.
    const char* take(std::size_t count, std::size_t size) {
        if (count > rest_.size() / size) throw std::out_of_range("读Buf越界");
        const char* bytes = rest_.data();
        rest_.remove_prefix(count * size);
        return bytes;
    }

    std::string_view rest_;
};
