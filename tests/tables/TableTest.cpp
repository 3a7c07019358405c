/*
 * Feeds packed text to an SCPool and looks at the rows that the tables then give out. In that text
 * a table is its name, 1#QW and its records; | parts the records, @, the fields and #1SD# the
 * tables. Rows are read when a table is first asked for, not while the text is loaded, so
 * complaints about them turn up after load(). The fixture gathers these complaints, and the tests
 * compare them with the rows that were kept.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "framework/net/ZipTools.h"
#include "framework/util/MessageBox.h"
#include "tables/ChallengeTables.h"
#include "tables/DungeonTables.h"
#include "tables/EquipTables.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "tables/GuildTables.h"
#include "tables/HeroTables.h"
#include "tables/SCPool.h"
#include "tables/ShopTables.h"
#include "tables/SkillTables.h"

namespace {
struct Tables : testing::Test {
    SCPool pool;
    // Has to stand below pool: it refers to it, and members are destroyed in reverse order.
    UseTables reads{pool};
    std::vector<std::string> lines;  // what was said about faulty records

    Tables() {
        MessageBox::f_RegLogCall([this](int, const std::string& line) { lines.push_back(line); });
    }
    // The callback holds this fixture's address, so it must be gone before lines is.
    ~Tables() override { MessageBox::f_RegLogCall(nullptr); }

    // Empties lines after loading, which leaves a test with just the complaints that its own
    // access to the tables brings about.
    void load(const std::string& text) {
        pool.f_LoadSC(ZipTools::zqCompress(text));
        lines.clear();
    }
};

// Row can be deduced only from a std::span or a class derived from it, which the result of
// f_GetAll() therefore has to be; a mere conversion to a span wouldn't do.
template <class Row>
std::vector<int> ids(std::span<const Row> rows) {
    std::vector<int> ids;
    for (const Row& row : rows) ids.push_back(row.iId);
    return ids;
}

TEST_F(Tables, ReadNumbersAndTextsIntoTheirFields) {
    // Row 2 shows that blanks and a plus sign are accepted around a number. In row 1 an empty
    // field, 2.5, a number too big for an int and a letter all become 0, and the surplus field is
    // ignored.
    load(
        "GameParam1#QW2@,1@,-5@, 12 @,+4|1@,@,2.5@,99999999999@,x@,one too many#1SD#"
        "GetWay1#QW7@,1@,KNB@,ShowVip@,2@,Nạp@,Nạp để nhận@,Shop@,3@,@,@,@,0@,@,@,@,0@,@,@,@,0@,@,@,hết#1SD#"
        "Pay1#QW1@,6@,gói nhỏ@,0@,0@,1.5@,0@,@,@,@,|2@,@,@,@,@,nan@,@,@,@,@,#1SD#"
        "RebelArmy1#QW1@,@,0@,0@,0@,0@,5000000000@,0@,0@,0@,0@,0@,0@,");
    EXPECT_TRUE(pool.f_CheckLoadSuc());
    // Rows keep the order of the file and aren't sorted by id.
    EXPECT_EQ(ids(tables::m_GameParamSC.f_GetAll()), (std::vector{2, 1}));
    const GameParamDT& tidy = *tables::m_GameParamSC.f_GetSC(2);
    EXPECT_EQ((std::array{tidy.iParam1, tidy.iParam2, tidy.iParam3, tidy.iParam4}),
              (std::array{1, -5, 12, 4}));
    const GameParamDT& odd = *tables::m_GameParamSC.f_GetSC(1);
    EXPECT_EQ((std::array{odd.iParam1, odd.iParam2, odd.iParam3, odd.iParam4}), (std::array{0, 0, 0, 0}));
    EXPECT_EQ(tables::m_GameParamSC.f_GetSC(3), nullptr);

    const GetWayDT& ways = *tables::m_GetWaySC.f_GetSC(7);
    // Columns that repeat fill an array: Shop and 3 belong to the second way, aWay[1].
    EXPECT_EQ(ways.aWay[1].szGetWayGoPage, "Shop");
    EXPECT_EQ(ways.aWay[1].iParam, 3);
    EXPECT_EQ(ways.szRemarks, "hết");
    EXPECT_EQ(tables::m_PaySC.f_GetSC(1)->iRate, 1.5F);
    // The text nan counts as no number, so no NaN gets into later sums.
    EXPECT_EQ(tables::m_PaySC.f_GetSC(2)->iRate, 0);
    EXPECT_EQ(tables::m_RebelArmySC.f_GetSC(1)->lHp, 5'000'000'000);
    // The loaded text has no Card table, which reads as an empty one. Asking that for its last
    // row, or for one in turn, throws instead of reaching outside the span.
    const auto none = tables::m_CardSC.f_GetAll();
    EXPECT_TRUE(none.empty());
    EXPECT_THROW((void)none.back(), std::logic_error);
    EXPECT_THROW((void)none.inTurn(3), std::logic_error);
}

TEST_F(Tables, SkipFaultyRecordsAndNameThem) {
    using Lines = std::vector<std::string>;
    struct Case {
        std::string piece;
        std::vector<int> ids;
        Lines lines;
    };
    // Positions in the complaints count from 0. In the first case record 1 repeats the id 3, and
    // the closing | leaves an empty record 3. In the second, record 0 lacks a field; x is blamed
    // but kept as id 0, so the real 0 after it is blamed for its id and then refused as a
    // duplicate. Text behind a second 1#QW is dropped without a word, and so is a table without
    // any 1#QW.
    const std::vector<Case> cases{
        {"GameNameParam1#QW3@,a@,|3@,b@,|4@,c@,|",
         {3, 4},
         {"GameNameParamDTLỗi bản ghi chuỗi, 1", "GameNameParamDTChuỗi có bản ghi trống, 3"}},
        {"GameNameParam1#QW5@,a|x@,b@,|0@,c@,",
         {0},
         {"GameNameParamDTLỗi bản ghi chuỗi, 0", "Id lỗi", "Id lỗi", "GameNameParamDTLỗi bản ghi chuỗi, 2"}},
        {"GameNameParam1#QW1@,a@,1#QW2@,b@,", {1}, {}},
        {"GameNameParam", {}, {}},
    };
    for (const Case& c : cases) {
        load(c.piece);
        // This has to come before the look at lines, because f_GetAll() is what makes the table
        // read its records.
        EXPECT_EQ(ids(tables::m_GameNameParamSC.f_GetAll()), c.ids) << c.piece;
        EXPECT_EQ(lines, c.lines) << c.piece;
    }
}

TEST_F(Tables, DifferWhereTheyAreRegisteredSo) {
    load(
        "TranslateLanguage1#QW1@,ui/name@,một/nhai/n@,#1SD#"
        "PayCoin1#QW1@,@,@,5@,@,@,@,0|1@,@,@,6@,@,@,@,1#1SD#"
        "BaseGoods1#QW0@,@,@,@,@,@,@,@,@,@,@,#1SD#"
        "TrialTower1#QW0@,#1SD#"
        "LegionTollgate1#QW");
    const TranslateLanguageDT& text = *tables::m_TranslateLanguageSC.f_GetSC(1);
    EXPECT_EQ(text.szSign, "ui/name");
    // In this column /n turns into a line break, while the slash in szSign stays as it is.
    EXPECT_EQ(text.szChinese, "một\nhai\n");
    EXPECT_EQ(tables::m_PayCoinSC.f_GetSC(1)->iPoint, 6);  // the first isn't on sale
    EXPECT_NE(tables::m_BaseGoodsSC.f_GetSC(0), nullptr);
    EXPECT_EQ(tables::m_TrialTowerSC.size(), 0);
    EXPECT_EQ(tables::m_LegionTollgateSC.size(), 0);
    // Being complete, this list also proves that the repeated id in PayCoin and the id 0 in
    // BaseGoods bring no complaint.
    EXPECT_EQ(lines, (std::vector<std::string>{"TrialTowerDTLỗi bản ghi chuỗi, 0",
                                               "LegionTollgateDTLệnh có record trống, 0"}));
}

TEST_F(Tables, FindRowsByMoreThanTheirId) {
    // Rank 3 lies in both BattlePassRanking rows, 1 to 3 and 3 to 10, and the first one wins. For
    // event 7, rank 4 skips row 2, which covers 1 to 9 but belongs to event 8. Equipment 12 is in
    // both sets and again yields the first.
    load(
        "BattlePassRanking1#QW1@,1@,3@,|2@,3@,10@,#1SD#"
        "RankingPowerAward1#QW1@,7@,1@,3@,|2@,8@,1@,9@,|3@,7@,3@,10@,#1SD#"
        "SetEquip1#QW1@,@,11@,12@,13@,0@,@,@,@,@,@,@,@,|2@,@,21@,12@,22@,0@,@,@,@,@,@,@,@,");
    EXPECT_EQ(tables::m_BattlePassRankingSC.GetAwardDTByRank(3)->iId, 1);
    EXPECT_EQ(tables::m_BattlePassRankingSC.GetAwardDTByRank(11), nullptr);
    EXPECT_EQ(tables::m_RankingPowerAwardSC.GetAwardDTByRank(7, 4)->iId, 3);
    EXPECT_EQ(tables::m_RankingPowerAwardSC.GetAwardDTByRank(9, 1), nullptr);
    EXPECT_EQ(tables::m_RankingPowerAwardSC.f_GetSCByEventTimeId(7).size(), 2);
    EXPECT_EQ(tables::m_SetEquipSC.f_GetSCByEquipId(12)->iId, 1);
    EXPECT_EQ(tables::m_SetEquipSC.f_GetSCByEquipId(22)->iId, 2);
}

// The last row in the file that doesn't lie above the level, even where the file isn't sorted.
TEST_F(Tables, GiveLevelsWithoutARowTheOneBelow) {
    struct Case {
        std::string rows;
        int level;
        int id;  // 0: none
    };
    const std::string rising = "AFKConfig1#QW1@,1@,5@,24|2@,10@,8@,60|3@,20@,12@,90";
    // The levels are 20, 10 and 1. At level 15 both 10 and 1 qualify, and the later row, id 3, is
    // the answer although 10 is nearer.
    const std::string falling = "AFKConfig1#QW1@,20@,12@,90|2@,10@,8@,60|3@,1@,5@,24";
    for (const Case& c :
         {Case{rising, 0, 0}, {rising, 5, 1}, {rising, 10, 2}, {rising, 99, 3}, {falling, 15, 3}}) {
        load(c.rows);
        RowRef<AFKConfigDT> row = tables::m_AFKConfigSC.f_GetSCByLevel(c.level);
        EXPECT_EQ(row ? row->iId : 0, c.id) << c.rows << " at level " << c.level;
    }
}

TEST_F(Tables, GiveAHeroHisSkills) {
    std::string magics = "Magic1#QW";
    for (const char* id : {"101", "102", "103"}) {
        magics += id;
        // 46 separators behind the id make 47 fields, the width of a whole record.
        for (int column = 1; column < 47; ++column) magics += "@,";
        magics += '|';
    }
    load(magics);
    struct Case {
        std::string_view first, second;
        std::array<int, 4> ids;  // 0: none
    };
    // An unknown 999 leaves its own place empty, and a fifth id is cut off. A second list other
    // than 0 replaces the first altogether. An empty piece ends the list, so 102 behind it is
    // lost.
    for (const Case& c : {Case{"101;999;103;102;101", "0", {101, 0, 103, 102}},
                          {"101;102", "103", {103, 0, 0, 0}},
                          {"101;;102", "0", {101, 0, 0, 0}},
                          {"0", "0", {0, 0, 0, 0}}}) {
        CardDT hero{};
        hero.szModelMagic1 = c.first;
        hero.szModelMagic2 = c.second;
        std::array<int, 4> ids{};
        std::ranges::transform(tables::m_MagicSC.m_aMagicDT(hero), ids.begin(),
                               [](RowRef<MagicDT> magic) { return magic ? magic->iId : 0; });
        EXPECT_EQ(ids, c.ids) << c.first << " " << c.second;
    }
}

TEST_F(Tables, OfServersGrowByTheVersionFileAndTheTestServer) {
    const auto& servers = tables::m_ServerInforSC;
    // Fields are parted by plain commas here and records by 1#QW, which is why a name may contain
    // |.
    servers.rows().f_LoadSCForData(
        "1,Lạc Dương | 1,L1,10.0.0.1,7001,11,2,,1#QW2,Hứa Xương,L1,10.0.0.2,7002,12,3,1;2,202701010900");
    RowRef<ServerInforDT> first = servers.f_GetSC(1);
    servers.f_LoadDebugServerData("127.0.0.1", 9000);
    // Both calls would add id 100; the address of the first stays.
    servers.f_LoadDebugServerData("127.0.0.2", 9000);
    load("GameParam1#QW1@,1@,1@,1@,1");
    EXPECT_EQ(ids(servers.f_GetAll()), (std::vector{1, 2, 100}));
    EXPECT_EQ(servers.f_GetSC(2)->szAutoOpenTime, "202701010900");
    EXPECT_EQ(servers.f_GetSC(100)->szIP, "127.0.0.1");
    // Fetched before the table grew and other tables were loaded, the reference still shows its
    // row.
    EXPECT_EQ(first->szName, "Lạc Dương | 1");
}

TEST_F(Tables, ReplaceTheirRowsOnlyByAWholeFile) {
    load("GameParam1#QW1@,5@,@,@,|2@,@,@,@,");
    RowRef<GameParamDT> kept = tables::m_GameParamSC.f_GetSC(1);
    const std::string next = ZipTools::zqCompress("GameParam1#QW1@,6@,@,@,");
    std::string shorter = next;
    ++shorter[0];  // announces a byte more than there is
    // Nothing at all, a packed empty text, a last byte cut off and a wrong length: each throws,
    // clears the mark of success and leaves the two old rows in place.
    for (const std::string& damaged :
         {std::string(), ZipTools::zqCompress(""), next.substr(0, next.size() - 1), shorter}) {
        EXPECT_ANY_THROW(pool.f_LoadSC(damaged));
        EXPECT_FALSE(pool.f_CheckLoadSuc());
        EXPECT_EQ(tables::m_GameParamSC.size(), 2);
    }
    pool.f_LoadSC(next);
    EXPECT_TRUE(pool.f_CheckLoadSuc());
    EXPECT_EQ(tables::m_GameParamSC.size(), 1);
    EXPECT_EQ(tables::m_GameParamSC.f_GetSC(1)->iParam1, 6);
    // A RowRef keeps its old row readable after the table has taken new ones.
    EXPECT_EQ(kept->iParam1, 5);  // a page may still show it
}
}  // namespace
