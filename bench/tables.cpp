// What the static tables cost: reading a table file of 8 MB of text, and finding a row by its id.
#include <fmt/format.h>

#include <random>
#include <unordered_map>

#include "Compare.h"
#include "framework/net/ZipTools.h"
#include "tables/GeneralTables.h"
#include "tables/SCPool.h"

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
std::string tableFile() {
    std::mt19937 random(1);
    std::string text;
    const auto& registry = SCPool::GetInstance().registry();
    for (const auto& [key, table] : registry) {
        if (key == "ServerInfo") continue;
        if (!text.empty()) text += "#1SD#";
        text.append(key).append("1#QW");
        const std::size_t end = text.size() + kTextSize / registry.size();
        for (int id = 1; text.size() < end; ++id) {
            text += fmt::format("{}{}", id > 1 ? "|" : "", id);
            for (const Column& column : std::span(table->columns()).subspan(1))
                text += "@," + randomField(column, random);
        }
    }
    return ZipTools::zqCompress(text);
}

void loadTables(benchmark::State& state) {
    const auto file = tableFile();
    const auto inflate = [&] { benchmark::DoNotOptimize(ZipTools::zqUnCompress(file)); };
    compare(state, "times inflating", inflate, [&] { SCPool().f_LoadSC(file); });
}
BENCHMARK(loadTables)->UseManualTime()->Unit(benchmark::kMillisecond);

// Each table is read when it is first asked for. This asks for all of them.
void readAllTables(benchmark::State& state) {
    const auto file = tableFile();
    const auto inflate = [&] { benchmark::DoNotOptimize(ZipTools::zqUnCompress(file)); };
    compare(state, "times inflating", inflate, [&] {
        SCPool pool;
        pool.f_LoadSC(file);
        for (const auto& [key, table] : pool.registry()) benchmark::DoNotOptimize(table->size());
    });
}
BENCHMARK(readAllTables)->UseManualTime()->Unit(benchmark::kMillisecond);

// Ids lie close together in some tables, and in others a few steps for each of many heroes.
void findRows(benchmark::State& state) {
    std::vector<int> ids;
    for (int i = 0; i < 4000; ++i) ids.push_back(state.range() ? i + 1 : 100000 + i / 10 * 100 + i % 10);
    SCPool pool;
    const UseTables reads(pool);
    std::unordered_map<int, std::unique_ptr<GameParamDT>> map;
    std::string piece = "GameParam1#QW";
    for (const int id : ids) {
        piece += fmt::format("{}{}@,1@,2@,3@,4", id == ids[0] ? "" : "|", id);
        map[id] = std::make_unique<GameParamDT>(id, 1, 2, 3, 4);
    }
    tables::m_GameParamSC.rows().f_LoadSCForData(piece);
    std::shuffle(ids.begin(), ids.end(), std::mt19937(1));
    const auto findInMap = [&] {
        for (const int id : ids) benchmark::DoNotOptimize(map.find(id)->second->iParam1);
    };
    compare(state, "times std::unordered_map", findInMap, [&] {
        for (const int id : ids) benchmark::DoNotOptimize(tables::m_GameParamSC.f_GetSC(id)->iParam1);
    });
}
BENCHMARK(findRows)->ArgName("close")->Arg(0)->Arg(1)->UseManualTime()->Unit(benchmark::kMicrosecond);
}  // namespace

BENCHMARK_MAIN();
