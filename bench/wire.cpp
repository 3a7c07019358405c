// What it costs to receive a stream of pushes of 100 bytes, from the socket to their listener, beside what it
// costs to merely copy the same bytes through the same pair of sockets.
#include <benchmark/benchmark.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <chrono>
#include <cstdlib>
#include <ctime>
#include <new>
#include <thread>

#include "framework/net/CreateSocketBuf.h"
#include "framework/net/SocketReceiver.h"
#include "framework/net/zqSocketMessagePool.h"

namespace {
// Atomic, because threads other than the benchmark's allocate too.
std::atomic<long> allocations;
}
// Replaces the global operator for the whole program, libraries included. Memory comes from
// malloc, so both forms of delete below must give it to free.
[[gnu::noinline]] void* operator new(std::size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
[[gnu::noinline]] void operator delete(void* memory) noexcept { std::free(memory); }
[[gnu::noinline]] void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

namespace {
constexpr int kPushes = 1 << 20;

struct PushMsg {
    i64 iId;
    std::array<i32, 16> aData;
    Text<28> szName;
};
// 8 + 16 * 4 + 28 = 100: the fields leave no padding.
static_assert(sizeof(PushMsg) == 100);

// The whole stream is built once, outside the timing, with ids that count up from 0. The listener
// in receiving relies on that order.
struct Wire {
    int ends[2];
    std::string stream;

    Wire() {
        socketpair(AF_UNIX, SOCK_STREAM, 0, ends);
        NetMsgHead head;
        head.wAssistantCmd = 30100;
        for (int i = 0; i < kPushes; ++i)
            stream += SocketPackTools::PackBody(head, CreateSocketBuf(PushMsg{i, {}, {}}).f_GetBuf());
    }
    ~Wire() { close(ends[0]), close(ends[1]); }

    // Sends from a thread of its own: the socket holds far less than the stream, so the sender
    // blocks until the other end reads. A send may take fewer bytes than offered, and only those
    // are dropped from the rest. The thread is joined when its jthread is destroyed, at the end of
    // each iteration, and the Wire must live until then.
    std::jthread send() const {
        return std::jthread([this] {
            for (std::string_view rest = stream; !rest.empty();)
                rest.remove_prefix(
                    ::send(ends[0], rest.data(), std::min<std::size_t>(rest.size(), 65536), 0));
        });
    }
};

// Of all threads together.
double secondsEach(std::clock_t start, const benchmark::State& state) {
    return double(std::clock() - start) / CLOCKS_PER_SEC / state.iterations();
}
// Left by copying and divided by in receiving, so copying has to be registered, and run, first.
double copySeconds;

void copying(benchmark::State& state) {
    const Wire wire;
    std::string copy(wire.stream.size(), '\0');
    const auto start = std::clock();
    for (auto _ : state) {
        const auto sender = wire.send();
        for (std::size_t got = 0; got < copy.size();)
            got += recv(wire.ends[1], &copy[got], copy.size() - got, 0);
    }
    copySeconds = secondsEach(start, state);
}

void receiving(benchmark::State& state) {
    const Wire wire;
    Target page;
    long heard = 0;
    zqSocketMessagePool pool;
    // Counts a push only if it is the next one: after ids 0, 1 and 2 heard is 3, and only id 3
    // raises it. So reaching kPushes proves that all came, in order.
    pool.f_AddListener(30100, &page, [&](const PushMsg& push) { heard += push.iId == heard; });
    const SocketRecvCallback router(
        &page, [&](int, const SockHead& head, std::string_view body) { pool.f_Router(head, body); });

    SocketReceiver receiver;
    receiver.start(wire.ends[1]);
    // Read after the stream, the listener and the receiver are set up, so their allocations are
    // not counted.
    const auto before = allocations.load();
    const auto start = std::clock();
    for (auto _ : state) {
        heard = 0;
        const auto sender = wire.send();
        while (heard < kPushes) {
            receiver.tell(router);
            // Lets pushes gather, as between frames. Sleeping takes no processor time, so it does
            // not weigh on the ratio.
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
    }
    state.counters["times copying"] = secondsEach(start, state) / copySeconds;
    state.counters["allocations each"] = double(allocations - before) / state.iterations() / kPushes;
    // Ends a read that still waits on this socket, so that stop need not wait for more bytes.
    shutdown(wire.ends[1], SHUT_RDWR);
    receiver.stop();
}

BENCHMARK(copying)->MeasureProcessCPUTime()->UseRealTime()->Unit(benchmark::kMillisecond);
BENCHMARK(receiving)->MeasureProcessCPUTime()->UseRealTime()->Unit(benchmark::kMillisecond);
}  // namespace

BENCHMARK_MAIN();
