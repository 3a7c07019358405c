/*
 * Feeds damaged table data to the loader and then reads the text it left in the pool. One test
 * damages the text before it is compressed, the other the compressed file itself. Each keeps one
 * pool for all its rounds, so a load also meets what earlier ones left behind.
 */
#include <gtest/gtest.h>

#include <cstring>

#include "framework/net/ZipTools.h"
#include "fuzz/Fuzz.h"
#include "tables/SCPool.h"

namespace {
// Touches all that a page could reach.
std::size_t readEverything(SCPool& pool) {
    // Adding up the characters reads each byte, so a view that points outside its page is actually
    // followed.
    std::size_t sum = 0;
    for (const auto& [key, table] : pool.registry()) {
        for (std::size_t i = 0; i < table->size(); ++i) {
            for (const Column& column : table->columns()) {
                if (column.kind != Column::Text) continue;
                std::string_view text;
                // A row is plain bytes; the view is copied out of it at the column's offset.
                std::memcpy(&text, table->row(i) + column.offset, sizeof text);
                for (const char c : text) sum += c;
            }
        }
    }
    return sum;
}

const std::string kText =
    "Pay1#QW1@,6@,gói nhỏ@,0@,0@,1.5@,0@,@,@,@,|2@,30@,gói vừa@,0@,0@,1e3@,0@,@,@,@,#1SD#"
    "TranslateLanguage1#QW1@,a@,một/nhai@,|2@,b@,ba@,/n#1SD#"
    "ServerInfo1#QW1,Lạc Dương,L1,10.0.0.1,7001,11,2,,#1SD#"
    "GodDressBox1#QW1@,10@,1@,20@,2@,30@,3@,40@,4|2@,10@,1@,20@,2@,30@,3@,40@,4#1SD#"
    "GameParam1#QW1@,1@,2@,3@,4|2@,-1@, 2 @,+3@,99999999999";

TEST(TableFuzz, DamagedTablesAreReadAsFarAsTheyGo) {
    SCPool pool;
    fuzz(kText, {"|", "@,", "1#QW", "#1SD#", ",", "/n", "-", "2147483648"}, [&](const std::string& text) {
        // The end mark is added after the damage, so the last table is closed whatever happened to
        // the text. Nothing is caught here: damaged text must load without throwing.
        pool.f_LoadSC(ZipTools::zqCompress(text + "#1SD#"));
        readEverything(pool);
    });
}

TEST(TableFuzz, DamagedFilesAreRefusedOrRead) {
    SCPool pool;
    fuzz(ZipTools::zqCompress(kText), {std::string(4, '\x7f'), std::string(4, '\xff')},
         [&](const std::string& file) {
             try {
                 pool.f_LoadSC(file);
             } catch (const std::exception&) {
                 // A damaged file may be refused, but then the pool must not claim that loading
                 // succeeded.
                 EXPECT_FALSE(pool.f_CheckLoadSuc());
             }
             // Done after a refusal as well, since the tables must stay readable then too.
             readEverything(pool);
         });
}
}  // namespace
