/*
 * Checks the general helpers for texts, names, rates, days and opening times. They depend on state
 * that all tests share: the text and parameter tables, the opening time of the server and the
 * clock of the main loop. The fixture fills the tables and the opening time and empties them
 * again, but leaves the clock as the last test has set it, so a test that depends on the time sets
 * it first.
 */
#include <gtest/gtest.h>

#include "core/data/DataPool.h"
#include "core/data/ResourceCommonDT.h"
#include "core/data/UserData.h"
#include "core/net/GameSocket.h"
#include "core/util/GameTools.h"
#include "engine/MainLoop.h"
#include "engine/Text.h"
#include "framework/util/BaseTools.h"
#include "tables/GeneralTables.h"

namespace {
constexpr int kDay = BaseTools::kDay;
constexpr int kNewYear = 1577811600;  // 2020-01-01 00:00:00 in Vietnam

// The server time can't be set directly, so the clock of the loop is moved by the difference
// between the wanted and the present server time. Cutting it to whole seconds first keeps a
// fraction from staying in the new time.
void setServerTime(std::int64_t time) {
    auto& loop = MainLoop::instance();
    const auto now = std::chrono::floor<std::chrono::seconds>(loop.now());
    loop.setNow(now + std::chrono::seconds(time - GameSocket::GetInstance().f_GetServerTime()));
}

struct GameToolsTest : testing::Test {
    GameToolsTest() {
        tables::m_TranslateLanguageSC.rows().f_LoadSCForData(
            "TranslateLanguage1#QW1@,menu@,Cấp {0} mở@,|2@,x@,{1}: {0} {0} {2} {} { {@,");
        tables::m_GameParamSC.rows().f_LoadSCForData("GameParam1#QW94@,7@,0@,0@,0");
        // An hour after midnight, so that counting from the opening and counting from midnight
        // give different results.
        GameTools::OpenSeverTime = kNewYear + 3600;
    }
    ~GameToolsTest() override {
        tables::m_TranslateLanguageSC.rows().clear();
        tables::m_GameParamSC.rows().clear();
        GameTools::OpenSeverTime = 0;
    }
};

TEST_F(GameToolsTest, TextsAreFilledWhateverStandsInThem) {
    EXPECT_EQ(tr(1, 25), "Cấp 25 mở");
    EXPECT_EQ(tr(1), "Cấp {0} mở");
    // The text is filled in one pass: the {1} that comes in as a value isn't filled again. Places
    // without a value and single braces stay as they are.
    EXPECT_EQ(tr(2, "{1}", 7), "7: {1} {1} {2} {} { {");
    EXPECT_EQ(tr(3, 7), "Lỗi text");
}

TEST_F(GameToolsTest, ListsOfThingsSkipWhatIsNone) {
    // Things are parted by # and read as type;id;number. The empty entry and the x are dropped
    // without a gap in the result.
    const auto things = GameTools::f_GetListCommonDT("1;8;300##x#4;5;6");
    ASSERT_EQ(things.size(), 2);
    EXPECT_EQ(things[0].mResourceId, 8);
    EXPECT_EQ(things[1].mResourceType, EM_ResourceType::Card);
    EXPECT_EQ(things[1].mResourceNum, 6);
}

TEST_F(GameToolsTest, NamesAreMeasuredByTheirLetters) {
    EXPECT_EQ(GameTools::f_CheckLength("", true), 0);
    EXPECT_EQ(GameTools::f_CheckLength("abcđ", true), 5);
    // Nine characters, of which ệ and â count as two each, make 11, although ệ takes three bytes.
    EXPECT_EQ(GameTools::f_CheckLength("Triệu Vân", false), 11);
    EXPECT_EQ(GameTools::f_CheckLength("Triệu Vân", true), -1);
    // The à takes bytes three and four, so three bytes hold only two whole letters and four hold
    // three. More bytes than the text has give all four.
    for (const auto& [bytes, letters] : {std::pair{0, 0}, {2, 2}, {3, 2}, {4, 3}, {5, 4}, {9, 4}})
        EXPECT_EQ(lettersWithin("Chào", static_cast<std::size_t>(bytes)), letters) << bytes;
}

TEST_F(GameToolsTest, RatesAreRoundedForPeople) {
    // Rates are ten-thousandths and halves go up: 1235 is 12.35 and becomes 12.4%.
    const std::pair<int, const char*> cases[] = {
        {1234, "12.3%"}, {1235, "12.4%"}, {5, "0.1%"}, {10000, "100.0%"}};
    for (const auto& [rate, text] : cases) EXPECT_EQ(GameTools::f_GetPercentStrTenThousandStr(rate), text);
    // Half as much again on 3 is 4.5, which is cut to 4. The next value is too large for 32 bits
    // and must come through whole.
    EXPECT_EQ(GameTools::f_GetPercentValueTenThousand(3, 5000), 4);
    EXPECT_EQ(GameTools::f_GetPercentValueTenThousand(4'000'000'001, 0), 4'000'000'001);
    EXPECT_EQ(GameTools::f_GetAddProperty(4, 1234), "1.234");
    EXPECT_EQ(GameTools::f_GetAddProperty(5, 1234), "12,3%");
}

TEST_F(GameToolsTest, CountdownsGoOnBeyondADay) {
    EXPECT_EQ(GameTools::f_GetStringBySecond(35999), "09:59:59");
    EXPECT_EQ(GameTools::f_GetStringBySecond(360000), "100:00:00");
    EXPECT_EQ(GameTools::f_GetStringBySecond(-5), "00:00:00");
}

TEST_F(GameToolsTest, ADayOfTheServerBeginsALittleLate) {
    // The day changes 15 seconds after midnight, so second 14 still belongs to the day before.
    // f_GetZeroTimestamp nevertheless gives midnight itself.
    EXPECT_FALSE(GameTools::f_CheckSameDay(kNewYear + 14, kNewYear + 15));
    EXPECT_TRUE(GameTools::f_CheckSameDay(kNewYear + 15, kNewYear + kDay - 1));
    EXPECT_EQ(GameTools::f_GetZeroTimestamp(kNewYear + kDay - 1), kNewYear);
}

TEST_F(GameToolsTest, EventsAreOpenByDayOrByDate) {
    struct Case {
        int start, end;
        int now;  // seconds since the server's first midnight
        bool open;
    };
    // With day numbers the end is left out: 1 to 3 closes when the third day begins, at 2 * kDay.
    // With dates the last moment is the midnight that ends the last day, so the 10th is still open
    // at 9 * kDay and closed a second later. 100 is neither a day nor a date and never opens.
    const Case cases[] = {
        {1, 3, 0, true},
        {1, 3, 2 * kDay - 1, true},
        {1, 3, 2 * kDay, false},
        {2, 3, 0, false},
        {1, 8, 0, false},                       // longer than the first days
        {20200101, 20200110, 5 * kDay, false},  // not before they are over
        {20200101, 20200110, 6 * kDay, true},
        {20200101, 20200110, 9 * kDay, true},
        {20200101, 20200110, 9 * kDay + 1, false},
        {20200108, 20200110, 7 * kDay - 1, false},
        {100, 20200110, 8 * kDay, false},
    };
    for (const auto& [start, end, now, open] : cases) {
        setServerTime(kNewYear + now);
        EXPECT_EQ(GameTools::f_CheckActIsOpenForOpenSeverTime_ZorFunc(start, end), open)
            << start << " to " << end << " after " << now;
    }
    // A day number is counted from the opening itself, so day 3 begins two days after it, at one
    // o'clock. A date gives its midnight, and 100 gives 0.
    EXPECT_EQ(GameTools::f_GetActTimeForOpenSeverTime_Zor(3), GameTools::OpenSeverTime + 2 * kDay);
    EXPECT_EQ(GameTools::f_GetActTimeForOpenSeverTime_Zor(100), 0);
    EXPECT_EQ(GameTools::f_GetActTimeForOpenSeverTime_Zor(20200101), kNewYear);
}

TEST_F(GameToolsTest, PlayersHaveDaysOfTheirOwn) {
    DataPool::f_InitPool();
    DataPool::m_UserData->m_CreateTime = GameTools::OpenSeverTime + 3 * kDay + 100;
    // The number goes up 100 seconds after each full day since the account was made: at kDay + 99
    // it is still 1, at kDay + 100 it is 2.
    const std::pair<int, int> cases[] = {{100, 1}, {kDay + 99, 1}, {kDay + 100, 2}, {9 * kDay + 100, 10}};
    for (const auto& [age, day] : cases) {
        setServerTime(DataPool::m_UserData->m_CreateTime + age);
        EXPECT_EQ(GameTools::f_GetDayCreatAcc(), day) << age;
    }
}

TEST_F(GameToolsTest, ServersOpenByTheClockOfTheDevice) {
    // The clock stands at 00:01, exactly the minute of the second string. A server is open only
    // once its time has passed, so that one is still closed.
    MainLoop::instance().setNow(std::chrono::system_clock::time_point(std::chrono::seconds(kNewYear + 60)));
    EXPECT_TRUE(GameTools::f_CheckServerTimeOpen("202001010000"));
    EXPECT_FALSE(GameTools::f_CheckServerTimeOpen("202001010001"));
    EXPECT_FALSE(GameTools::f_CheckServerTimeOpen("20200102"));
}
}  // namespace
