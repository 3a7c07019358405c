/*
 * Compares whole lists of faults found in tables that people edit as tab-separated text, so the
 * order of the faults counts too. The fixture copies the sample tables into a scratch folder,
 * where a test overwrites files or swaps pieces of text. checkTables() gives just the faults,
 * while packTables() also yields the packed text that an SCPool loads, which shows the rows that
 * survive.
 */
#include <gtest/gtest.h>

#include <fstream>

#include "engine/Storage.h"
#include "tables/GeneralTables.h"
#include "tables/SCPool.h"
#include "tools/TableCheck.h"
#include "tools/TableSource.h"

namespace {
using Faults = std::vector<std::string>;

// A world that people have changed.
struct TableSource : testing::Test {
    const std::filesystem::path folder = testing::TempDir() + "tables";

    // Whatever a broken-off run left behind has to go first, since copy() fails on a file that
    // exists already.
    TableSource() {
        std::filesystem::remove_all(folder);
        std::filesystem::copy(contentFolder() / "tables", folder);
    }
    ~TableSource() override { std::filesystem::remove_all(folder); }

    void write(const std::string& table, std::string_view text) const {
        std::ofstream(folder / table) << text;
    }
    // Replaces the first match of before. If the table doesn't hold it, find() gives npos and
    // replace() throws std::out_of_range, so no test goes on with an unchanged table.
    void change(const std::string& table, std::string_view before, std::string_view after) const {
        auto text = readFile(folder / table).value();
        text.replace(text.find(before), before.size(), after);
        write(table, text);
    }
};

TEST_F(TableSource, TheSampleWorldIsSound) { EXPECT_EQ(checkTables(contentFolder() / "tables"), Faults{}); }

TEST_F(TableSource, RefusesWhatTheGameWouldMisread) {
    write("GameNameParam.tsv",
          "\xEF\xBB\xBFiId\tszParam1\tszParam2\r\n"
          "# 1\tđây là ghi chú\n"
          "\"# một, hai\"\t\n"
          "\t\t\n"
          "7\t\"tướng \"\"giỏi\"\", dũng\"\t\r\n"
          "8\ta|b\tc@,\n"
          "9\tthiếu\n"
          "7\tlại\t\n"
          "x\t1#QW\t#1SD#\n"
          "\tkhông số\t\n"
          "10\ttoday+9\ttoday+9;8;0;0");
    write("GameParam.tsv", "iId\tiParam2\tiParam1\tiParam3\tiParam4\n1\t1\t1\t1\t1");
    write("Gamer.tsv", "iId\n");
    write("Card.bak", "iId\n");
    // In UTF-8 the byte EA begins a sequence of three, which n can't continue.
    write("RandName.tsv", "iId\tT\xEAn");
    write("Buf.tsv", "");
    // A lock file lying beside the tables is passed over in silence, unlike Card.bak.
    write(".~lock.Card.tsv#", "");
    std::filesystem::remove(folder / "Card.tsv");

    // Counted in days from the 1st of January 1970: 20,454 up to 2026 and 327 more. A fixed day
    // makes today+9 the 3rd of December whenever the test runs.
    constexpr int kToday = 20'781;  // the 24th of November 2026
    Faults faults;
    SCPool pool;
    UseTables reads{pool};
    pool.f_LoadSC(packTables(folder, faults, kToday));
    EXPECT_EQ(
        faults,
        (Faults{"Buf.tsv: it is empty, without even a first line that names the columns",
                "Card.bak: the tables here end with .tsv, and nothing else belongs to them",
                "GameNameParam.tsv:6: szParam1: | can't stand in a cell",
                "GameNameParam.tsv:6: szParam2: @, can't stand in a cell",
                "GameNameParam.tsv:7: szParam2: there are 2 cells in place of 3, with tabs between them",
                "GameNameParam.tsv:8: iId: 7 is there already", "GameNameParam.tsv:9: iId: x is no number",
                "GameNameParam.tsv:9: szParam1: 1#QW can't stand in a cell",
                "GameNameParam.tsv:9: szParam2: #1SD# can't stand in a cell",
                "GameNameParam.tsv:9: iId: a row has a number of its own, from 1 on",
                "GameNameParam.tsv:10: iId: a row has a number of its own, from 1 on",
                "GameParam.tsv:1: iParam2: iParam1 belongs here",
                "GameParam.tsv:1: iParam1: iParam2 belongs here", "Gamer.tsv: the game has no such table",
                "RandName.tsv: it isn't written in UTF-8, which spreadsheets offer as they save a text",
                "Card.tsv is missing. An empty table still has its first line"}));
    // Faulty rows drop out and the others still load: the first 7 and the 10.
    EXPECT_EQ(tables::m_GameNameParamSC.size(), 2);
    EXPECT_EQ(tables::m_GameNameParamSC.f_GetSC(7)->szParam1, "tướng \"giỏi\", dũng");
    EXPECT_EQ(tables::m_GameNameParamSC.f_GetSC(10)->szParam2, "2026;12;3;8;0;0");
    EXPECT_EQ(tables::m_GameNameParamSC.f_GetSC(10)->szParam1, "20261203");
}

TEST_F(TableSource, NamesWhatRowsAskForInVain) {
    // Awards are triples of type, id and number with # between them. Here type 1 asks for money 77
    // and type 2 for goods 99999.
    change("MammonSendGift.tsv", "1;7;88#2;331;3", "1;77;88#2;99999;3");
    // The pieces now have one part and four instead of three, yet the cell is blamed just once for
    // its triples.
    change("MammonSendGift.tsv", "2;206;2#2;361;1", "2,206,2#12;361;1;5");
    change("TurntableTime.tsv", "20260101", "20260230");
    change("DiscountProp.tsv", "today+7", "20251231");
    change("EveryDayHotSale.tsv", "2\t1\t7\t100\t", "2\t1\t7\t1000\t");
    // The line break and the tab around 1454 keep the match to a whole id at the start of a row.
    change("TranslateLanguage.tsv", "\n1454\t", "\n9999\t");
    EXPECT_EQ(
        checkTables(folder),
        (Faults{"DiscountProp.tsv:3: szEndTime: it ends before it begins",
                "MammonSendGift.tsv:3: szAwardId: there is no money 77",
                "MammonSendGift.tsv:3: szAwardId: BaseGoods.tsv has no 99999",
                "MammonSendGift.tsv:4: szAwardId: 2,206,2 is no number",
                "MammonSendGift.tsv:4: szAwardId: these are no triples of type, id and number",
                "TurntableTime.tsv:3: iBeginTime: this is no date such as 20260131",
                "EveryDayHotSale.tsv:4: iConsumeNum: Rượu Nếp costs 450 in the shop, and this isn't 1 % less",
                "TranslateLanguage.tsv has no 1454, which ShowVip shows"}));
}
}  // namespace
