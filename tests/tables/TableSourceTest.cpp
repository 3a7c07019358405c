#include <gtest/gtest.h>

#include <fstream>

#include "tables/GeneralTables.h"
#include "tables/SCPool.h"
#include "tools/TableSource.h"

TEST(TableSource, RefusesWhatTheGameWouldMisread) {
    const std::filesystem::path folder = testing::TempDir() + "tables";
    std::filesystem::remove_all(folder);
    std::filesystem::create_directory(folder);
    std::ofstream(folder / "GameNameParam.tsv") << "iId\tszParam1\tszParam2\r\n"
                                                   "# 1\tđây là ghi chú\n"
                                                   "\t\t\n"
                                                   "7\ttướng\t\r\n"
                                                   "8\ta|b\tc@,\n"
                                                   "9\tthiếu\n"
                                                   "7\tlại\t\n"
                                                   "x\t1#QW\t#1SD#\n"
                                                   "10\ttoday+9\ttoday+9;8;0;0";
    std::ofstream(folder / "GameParam.tsv") << "iId\tiParam2\tiParam1\tiParam3\tiParam4\n";
    std::ofstream(folder / "Gamer.tsv") << "iId\n";

    constexpr int kToday = 20'781;  // the 24th of November 2026
    std::vector<std::string> faults;
    SCPool pool;
    UseTables reads{pool};
    pool.f_LoadSC(packTables(folder, faults, kToday));
    EXPECT_EQ(faults, (std::vector<std::string>{
                          "GameNameParam.tsv:5:2: | can't stand in a cell",
                          "GameNameParam.tsv:5:3: @, can't stand in a cell",
                          "GameNameParam.tsv:6:3: 2 cells for 3 columns",
                          "GameNameParam.tsv:7:1: 7 is there already",
                          "GameNameParam.tsv:8:1: x is no number",
                          "GameNameParam.tsv:8:2: 1#QW can't stand in a cell",
                          "GameNameParam.tsv:8:3: #1SD# can't stand in a cell",
                          "GameParam.tsv:1:2: iParam2 stands where iParam1 belongs",
                          "GameParam.tsv:1:3: iParam1 stands where iParam2 belongs",
                          "Gamer.tsv: the game has no such table",
                      }));
    EXPECT_EQ(tables::m_GameNameParamSC.size(), 2);
    EXPECT_EQ(tables::m_GameNameParamSC.f_GetSC(7)->szParam1, "tướng");
    EXPECT_EQ(tables::m_GameNameParamSC.f_GetSC(10)->szParam2, "2026;12;3;8;0;0");
    EXPECT_EQ(tables::m_GameNameParamSC.f_GetSC(10)->szParam1, "20261203");
}
