#include <gtest/gtest.h>

#include <cstdlib>
#include <string>
#include <string_view>
#include <vector>

#include "framework/net/SocketReceiver.h"
#include "framework/net/zqSocketMessagePool.h"
#include "fuzz/Fuzz.h"

namespace {
// A server may send anything. Each of these takes any bytes: it must neither read beyond them nor give out
// what isn't in them.

void demand(bool holds) {
    if (!holds) std::abort();
}

struct FuzzMsg {
    u8 uKind;
    i64 iId;
    std::array<i16, 3> aData;
    Text<6> szName;
};

// Reads every byte of what it is given, in sight of the sanitizers.
void use(std::string_view bytes) { demand(std::string(bytes) == bytes); }
void use(const FuzzMsg& record) {
    use(std::string_view(reinterpret_cast<const char*>(&record), sizeof record));
    demand(std::string_view(record.szName).size() <= 6);
}
void use(std::span<const FuzzMsg> records) {
    for (const auto& record : records) use(record);
}

// The stream arrives in pieces, whose length the first byte decides. Whatever it is, the packets told are
// those that lie at the front of the stream, one behind the other.
void fuzzReceiver(std::string_view input) {
    if (input.empty()) return;
    const std::size_t piece = 1 + static_cast<unsigned char>(input[0]) * 97;
    const auto stream = input.substr(1);

    std::size_t told = 0;
    const SocketRecvCallback check([&](int result, const SockHead& head, std::string_view body) {
        demand(result >= 16 && told + 2 + result <= stream.size());
        demand(head.iBodyLen <= result - 16 && body == stream.substr(told + 18, head.iBodyLen));
        told += 2 + result;
    });
    SocketReceiver receiver;
    int next = 0;
    for (auto rest = stream; !rest.empty() && next >= 0;) {
        const auto room = receiver.room();
        const auto size = rest.copy(room.data(), std::min(piece, room.size()));
        demand(size > 0);
        rest.remove_prefix(size);
        next = receiver.cut(size);
        receiver.tell(check);
    }
    demand(next <= 0 || told + next > stream.size());
}

// The first byte is the command. There is one for each way to read a body.
void fuzzRegistry(std::string_view input) {
    if (input.empty()) return;
    Target page;
    zqSocketMessagePool pool;
    pool.f_AddListener(0, &page, [](const FuzzMsg& record) { use(record); });
    pool.f_AddListener(1, &page, [](std::span<const FuzzMsg> records) { use(records); });
    pool.f_AddListener(2, &page, [](int, int, int, std::span<const FuzzMsg> records) { use(records); });
    pool.f_AddListener(3, &page,
                       [](const FuzzMsg& record, std::string_view text) { use(record), use(text); });
    pool.f_AddListener(4, &page, [](int, std::string_view bytes) { use(bytes); });
    pool.f_AddListener(5, &page, [](ReadBuf body) { use(body.f_ReadBufToEnd()); });
    try {
        pool.f_Router({.iPackType = input[0]}, input.substr(1));
    } catch (const std::out_of_range&) {
    }
}

// Each byte says what to read next.
void fuzzRecords(std::string_view input) {
    static constexpr void (*kReads[])(ReadBuf&) = {
        [](ReadBuf& buf) { use(buf.f_ReadObj<FuzzMsg>()); },
        [](ReadBuf& buf) { use(buf.f_ReadList<FuzzMsg>()); },
        [](ReadBuf& buf) { use(buf.f_ReadEndString()); },
        [](ReadBuf& buf) { use(buf.f_ReadBuf(buf.f_ReadInt()).value_or("")); },
        [](ReadBuf& buf) { use(buf.f_ReadString(buf.f_ReadShort())); },
        [](ReadBuf& buf) { use(std::string_view(buf.f_ReadObj<Text<33>>())); },
    };
    ReadBuf buf(input);
    try {
        while (true) kReads[buf.f_ReadByte() % std::size(kReads)](buf);
    } catch (const std::out_of_range&) {
    }
}

}  // namespace

#ifdef TARGET
// For clang's own fuzzer, which searches deeper: see `run`.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
    TARGET({data, size});
    return 0;
}
#else
namespace {
const std::string kHead("\x13\0\x08\0\0\0\x13\0\0\0\x06\0\0\0\x94\x75\0\0", 18);
const std::string kRecord("\x01\x02\0\0\0\0\0\0\0\x03\0\x04\0\x05\0abc\0\0\0", 21);
const std::string kOne("\x01\0\0\0", 4), kTwo("\x02\0\0\0", 4);

TEST(WireFuzz, DamagedMessagesAreRefusedOrRead) {
    const std::string list = kTwo + kRecord + kRecord;
    const struct {
        void (*target)(std::string_view);
        std::string sample;
    } cases[] = {
        {fuzzReceiver, '\0' + kHead + "abc" + kHead + "abc"},
        {fuzzReceiver, '\2' + kHead + "abc" + std::string("\0\x50", 2) + std::string(20480, 'x')},
        {fuzzRegistry, '\0' + kRecord},
        {fuzzRegistry, '\1' + list},
        {fuzzRegistry, '\2' + kOne + kOne + kOne + list},
        {fuzzRegistry, '\3' + kRecord + kTwo + "ab"},
        {fuzzRegistry, '\4' + kOne + kTwo + "ab"},
        {fuzzRecords, '\0' + kRecord + '\1' + list + '\2' + kTwo + "ab" + '\3' + kTwo + "ab"},
    };
    for (const auto& [target, sample] : cases)
        fuzz(sample, {kOne, kTwo, "\x7f\xff\xff\xff\xff\xff\xff\x7f"}, [&](const std::string& damaged) {
            const std::vector<char> exact(damaged.begin(), damaged.end());  // no byte more than there is
            target({exact.data(), exact.size()});
        });
}
}  // namespace
#endif
