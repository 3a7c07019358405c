// What it costs to take in a push of 1,000 records at login, beside what it costs to copy its bytes.
#include <benchmark/benchmark.h>

#include <chrono>

#include "core/data/DataPool.h"
#include "framework/net/zqSocketMessagePool.h"
#include "heroes/CardPool.h"
#include "items/BaseGoodsPool.h"
#include "tables/HeroTables.h"

namespace {
constexpr int kRole = 1000;  // the hero who is the player

template <class Record>
std::vector<Record> push() {
    std::vector<Record> records(1000);
    for (int i = 0; i < 1000; ++i) {
        records[i].iId = 1'000'000'007LL * i;
        records[i].m_iTempleteId = kRole + i % 200;
    }
    return records;
}

// The pool looks for him when the heroes have come.
const std::string kHeroes =
    fmt::format("Card1#QW{}@,Lan@,1{}", kRole, "@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0@,0");

template <class Record>
void copyBytes(benchmark::State& state) {
    const auto records = push<Record>();
    std::vector<Record> copy(records.size());
    for (auto _ : state) {
        std::copy(records.begin(), records.end(), copy.begin());
        benchmark::ClobberMemory();
    }
}

template <class Pool>
struct Open : Pool {
    using Pool::Callback_SocketData_Update;
};

template <class Pool, class Record>
void takeIn(benchmark::State& state) {
    using Clock = std::chrono::steady_clock;
    const auto records = push<Record>();
    tables::m_CardSC.rows().clear();
    tables::m_CardSC.rows().f_LoadSCForData(kHeroes);
    DataPool::f_InitPool();
    for (auto _ : state) {
        Open<Pool> pool;
        const auto start = Clock::now();
        pool.Callback_SocketData_Update(0, records);
        state.SetIterationTime(std::chrono::duration<double>(Clock::now() - start).count());
    }
}
}  // namespace
BENCHMARK(copyBytes<BaseGoodsPoolDT>);
BENCHMARK(takeIn<BaseGoodsPool, BaseGoodsPoolDT>)->UseManualTime();
BENCHMARK(copyBytes<CardPoolDT>);
BENCHMARK(takeIn<CardPool, CardPoolDT>)->UseManualTime();
BENCHMARK_MAIN();
