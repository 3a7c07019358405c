/*
 * Checks the functions that turn numbers, times, error codes and the player's level into the words
 * he reads. A test loads the table rows it needs with use() and then compares what the functions
 * return. Where the wording doesn't matter, the rows hold made-up texts such as t1922({0}), so an
 * expected value tells both which text was picked and what was put into it.
 */
#include "core/PoolFixture.h"
#include "core/data/UserData.h"
#include "core/data/Written.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "tables/GeneralTables.h"

namespace {
struct UIToolsTest : PoolFixture {
    static void beLevel(int level) { DataPool::m_UserData->m_Level = level; }
    // Each text is its number, with what it is filled with.
    void useTexts(std::initializer_list<int> numbers) {
        // For 1922 the row is "1922@,@,t1922({0})": the doubled braces leave a literal {0} for the
        // tested code to fill. The bar goes between rows, so the first one has none.
        std::string rows;
        for (const int number : numbers)
            rows += fmt::format("{}{}@,@,t{}({{0}})", rows.empty() ? "" : "|", number, number);
        use(tables::m_TranslateLanguageSC, rows);
    }
};

TEST_F(UIToolsTest, CountsAreShortened) {
    use(tables::m_TranslateLanguageSC, "1927@,@,Tỷ|2262@,@,Tr");
    // Below a million all digits stay, with dots between the groups. From there on three decimals
    // are cut, not rounded, and zeros at the end go: 2'345'678 gives 2,345Tr, and 3'000'999'999
    // gives 3Tỷ because its decimals are 000.
    const std::pair<std::int64_t, const char*> cases[] = {
        {-5, "-5"},         {999'999, "999.999"},     {2'345'678, "2,345Tr"},   {1'005'000, "1,005Tr"},
        {5'000'000, "5Tr"}, {500'100'000, "500,1Tr"}, {1'500'000'000, "1,5Tỷ"}, {3'000'999'999, "3Tỷ"}};
    for (const auto& [count, text] : cases) EXPECT_EQ(f_CountToChineseStr(count), text);
}

TEST_F(UIToolsTest, TimesAreToldAsPeopleSayThem) {
    useTexts({1922, 1923, 1924, 1925, 1926});
    const int now = GameSocket::GetInstance().f_GetServerTime();
    EXPECT_EQ(f_GetTimeDescFromNow(0), "t1922({0})");
    // The first number is the age in seconds, while the function takes the moment itself. A moment
    // in the future (-100) reads like one less than a minute ago, and units are cut: 3599 seconds
    // are 59 minutes.
    const std::pair<int, const char*> cases[] = {{-100, "t1926({0})"}, {59, "t1926({0})"},
                                                 {60, "t1925(1)"},     {3599, "t1925(59)"},
                                                 {7200, "t1924(2)"},   {86400 * 3, "t1923(3)"}};
    for (const auto& [ago, text] : cases) EXPECT_EQ(f_GetTimeDescFromNow(now - ago), text);
}

TEST_F(UIToolsTest, NamesAndStatsAreWrittenByTheirNumbers) {
    EXPECT_EQ(f_GetImporentForName(3, "Đao"), "[quality3]Đao[-]");
    EXPECT_EQ(f_GetImporentForName(0, "Đao"), "Đao");
    // Stats 9 and 30 are plain numbers, 5 and 31 are ten-thousandths: 250 becomes 2,5%.
    const std::tuple<int, int, const char*> stats[] = {
        {9, 250, "250"}, {30, 250, "250"}, {5, 250, "2,5%"}, {31, 1000, "10%"}};
    for (const auto& [stat, value, text] : stats) EXPECT_EQ(f_GetPercentagePro(stat, value), text);
    EXPECT_EQ(f_ReplaceName("【x】 và 【x】", "【x】", "【x】!"), "【x】! và 【x】!");
}

TEST_F(UIToolsTest, NothingInANameIsAColour) {
    const Written<28> name("[good]Minh");
    const std::string shown = name;
    EXPECT_EQ(shown.find("[good]"), shown.npos);
    EXPECT_EQ(fmt::format("{}", name), shown);
    // Only the shown form is changed; made into a Written again, it equals the name as it came.
    EXPECT_EQ(Written<28>(shown), "[good]Minh") << "the servers know him by that";
}

TEST_F(UIToolsTest, ARefusalIsToldInWords) {
    use(tables::m_TranslateLanguageSC, "1834@,@,Không đủ KNB|1845@,@,Sai đạo cụ|1846@,@,Thất bại: ");
    EXPECT_EQ(f_GetError(eOR_Sycee), "Không đủ KNB");
    EXPECT_EQ(f_GetError(eOR_AwakenEquipError), "Sai đạo cụ");
    for (const int unknown : {1, 24, 77})
        EXPECT_EQ(f_GetError(unknown), fmt::format("Thất bại: {}", unknown));
    EXPECT_EQ(f_GetError(OR_Error_ConnectTimeOut), "Thất bại: Không kết nối được máy chủ");
    EXPECT_EQ(f_GetError(OR_Error_Disconnect), "Máy chủ chưa trả lời") << "it may be done";
    EXPECT_EQ(f_GetFailure(eOR_Sycee, "Không tải được lì xì"), "Không tải được lì xì: Không đủ KNB");
    // An unknown code adds just its number here, without the general words of text 1846, or the
    // failure would be told twice.
    EXPECT_EQ(f_GetFailure(77, "Không mua được"), "Không mua được: 77") << "it has failed once";
}

TEST_F(UIToolsTest, ThePlayerLearnsWhatIsOpenAndWhatComesNext) {
    useTexts({1964, 1965, 1966, 1967, 1990});
    use(tables::m_GameParamSC,
        "10@,5|11@,20|12@,20|13@,30|29@,5|14@,99|15@,99|16@,99|17@,99|18@,99|19@,99|20@,99|21@,99|"
        "22@,99|23@,99|24@,99|27@,99|28@,99|30@,99|31@,99|32@,99|33@,99|34@,99|35@,99|37@,99|44@,99|"
        "60@,99|70@,99|74@,99|84@,99|85@,99|96@,99");
    // At level 7 the rows with 5 are open and 20 is the nearest level above. The rows with 99 stay
    // out of the way until the level is 99 too, and then nothing comes next, which is told by
    // level 0.
    beLevel(7);
    const auto [open, next] = f_GetCurLevelOpenSystemDes();
    EXPECT_EQ(open.name, "t1964({0})") << "of two with the same level the later one counts";
    EXPECT_EQ(next.name, "t1967({0})");
    EXPECT_EQ(next.level, 20);
    beLevel(99);
    EXPECT_EQ(f_GetCurLevelOpenSystemDes().nextOpen.level, 0);
}

TEST_F(UIToolsTest, WhatHasNoRowNeverComesIntoView) {
    constexpr int kHighest = 300;
    // The row has two values, and the level from which a system is shown is the second, 12.
    use(tables::m_GameParamSC, "13@,20@,12");
    EXPECT_EQ(f_GetSysShownLevel(EM_SysOpenLevel::LegionLevel), 12);
    EXPECT_GT(f_GetSysShownLevel(EM_SysOpenLevel::EquipRefine), kHighest);
}
}  // namespace
