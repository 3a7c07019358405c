#include <benchmark/benchmark.h>
#include <fmt/format.h>

#include <random>
#include <unordered_map>

#include "framework/net/ZipTools.h"
#include "tables/GeneralTables.h"
#include "tables/SCPool.h"

// What the static tables cost: reading a table file of 8 MB of text next to inflating it alone, and finding a
// row next to an std::unordered_map.

namespace {
constexpr std::size_t kTextSize = 8 << 20;

std::string randomField(const Column& column, std::mt19937& random) {
    static const std::vector<std::string> words{"tướng", "quân", "thành", "Lạc", "Dương", "kiếm",
                                                "1000",  "hồi",  "phục",  "cho", "đội",   "4;1",
                                                "địch",  "mỗi",  "lượt",  "tăng"};
    if (column.kind != Column::Text) return std::to_string(random() % 3 ? random() % 100 : random() % 100000);
    std::string text;
    for (auto i = random() % 8; i; --i) text += words[random() % words.size()] + " ";
    return text;
}

// A table file in which each table has its share of the text.
const std::string& tableFile() {
    static const std::string file = [] {
        std::mt19937 random(1);
        std::string text;
        const auto& registry = tables().registry();
        for (const auto& [key, table] : registry) {
            if (key == "ServerInfo") continue;
            text.append(key).append("1#QW");
            const std::size_t end = text.size() + kTextSize / registry.size();
            for (int id = 1; text.size() < end; ++id) {
                text += std::to_string(id);
                for (const Column& column : std::span(table->columns()).subspan(1))
                    text += "@," + randomField(column, random);
                text += '|';
            }
            text.replace(text.size() - 1, 1, "#1SD#");
        }
        return ZipTools::zqCompress(text);
    }();
    return file;
}

void inflateAlone(benchmark::State& state) {
    tableFile();
    for (auto _ : state) benchmark::DoNotOptimize(ZipTools::zqUnCompress(tableFile()));
}
void loadTables(benchmark::State& state) {
    tableFile();
    for (auto _ : state) SCPool().f_LoadSC(tableFile());
}
// Each table is read when it is first asked for. This asks for all of them.
void loadAndReadAll(benchmark::State& state) {
    tableFile();
    for (auto _ : state) {
        SCPool pool;
        pool.f_LoadSC(tableFile());
        for (const auto& [key, table] : pool.registry()) benchmark::DoNotOptimize(table->size());
    }
}
BENCHMARK(inflateAlone)->Unit(benchmark::kMillisecond);
BENCHMARK(loadTables)->Unit(benchmark::kMillisecond);
BENCHMARK(loadAndReadAll)->Unit(benchmark::kMillisecond);

// The ids of a table as it may look: dense, or a few steps for each of many heroes.
std::vector<int> someIds(bool dense) {
    std::vector<int> ids;
    for (int i = 0; i < 4000; ++i) ids.push_back(dense ? i + 1 : 100000 + i / 10 * 100 + i % 10);
    return ids;
}

template <class Find>
void lookUp(benchmark::State& state, Find find) {
    std::vector<int> asked = someIds(state.range());
    std::shuffle(asked.begin(), asked.end(), std::mt19937(1));
    std::size_t i = 0;
    for (auto _ : state) {
        benchmark::DoNotOptimize(find(asked[i]));
        if (++i == asked.size()) i = 0;
    }
}

void findRow(benchmark::State& state) {
    std::string piece = "GameParam1#QW";
    for (const int id : someIds(state.range())) piece += fmt::format("{}@,1@,2@,3@,4|", id);
    SCPool pool;
    pool.m_GameParamSC.f_LoadSCForData(piece);
    lookUp(state, [&](int id) { return pool.m_GameParamSC.f_GetSC(id)->iParam1; });
}
void findInUnorderedMap(benchmark::State& state) {
    std::unordered_map<int, std::unique_ptr<GameParamDT>> rows;
    for (const int id : someIds(state.range())) rows[id] = std::make_unique<GameParamDT>(id, 1, 2, 3, 4);
    lookUp(state, [&](int id) { return rows.find(id)->second->iParam1; });
}
BENCHMARK(findRow)->ArgName("dense")->Arg(0)->Arg(1);
BENCHMARK(findInUnorderedMap)->ArgName("dense")->Arg(0)->Arg(1);
}  // namespace

BENCHMARK_MAIN();
