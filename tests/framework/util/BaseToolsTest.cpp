/*
 * Checks how lists are cut and how times are turned into days, dates and text. The calendar cases
 * use one midnight in Vietnam and the second before it, where a wrong time zone would show as a
 * wrong day.
 */
#include <gtest/gtest.h>

#include "framework/util/BaseTools.h"

namespace {
constexpr int kNewYear = 1577811600;  // 2020-01-01 00:00:00 in Vietnam

TEST(Lists, AreCutAtTheWholeMark) {
    using Numbers = std::vector<int>;
    EXPECT_EQ(BaseTools::f_String2ArrayInt("1;;3"), (Numbers{1, 0, 3}));
    // An empty text counts as one empty piece, so the list holds a 0 and isn't empty.
    EXPECT_EQ(BaseTools::f_String2ArrayInt(""), Numbers{0});
    EXPECT_EQ(BaseTools::f_String2ArrayInt({}), Numbers{0});
    // The mark counts as a whole: a single # stays in the text.
    EXPECT_EQ(BaseTools::f_String2ArrayString("a;b##c#", "##"), (std::vector<std::string>{"a;b", "c#"}));
}

TEST(Calendar, DaysBeginAtMidnightInVietnam) {
    // (1577811600 + 7 * 3600) / 86400 = 18262.
    EXPECT_EQ(BaseTools::f_GetTotalDaysByTime(kNewYear), 18262);
    EXPECT_EQ(BaseTools::f_GetTotalDaysByTime(kNewYear - 1), 18261);
    EXPECT_EQ(BaseTools::f_GetDayOfWeekByTime(kNewYear), 3);
    EXPECT_EQ(BaseTools::f_GetSecondOfDayByTime(kNewYear - 1), BaseTools::kDay - 1);
    EXPECT_EQ(BaseTools::time_t2DateTime(kNewYear - 1), (DateTime{2019, 12, 31, 23, 59, 59}));
}

TEST(Calendar, DatesBecomeTimes) {
    // A month and day left out count as 1. Values past the end carry over, so December 32 is
    // January 1.
    EXPECT_EQ(BaseTools::DateTime2time_t({2020}), kNewYear);
    EXPECT_EQ(BaseTools::DateTime2time_t({2019, 12, 32}), kNewYear);
    EXPECT_EQ(BaseTools::DateTime2time_t({2019, 13, 1, 0, 1, 5}), kNewYear + 65);
    EXPECT_EQ(BaseTools::f_Data2Int(20200101), kNewYear);
    // The two digits after the day, here 23, don't change the result.
    EXPECT_EQ(BaseTools::f_Data2Int(2020010123), kNewYear);
    EXPECT_EQ(BaseTools::f_Data2Int(0), 0);
    EXPECT_GT(BaseTools::f_Data2Int(99991231), std::int64_t{1} << 32);  // "for ever" isn't long ago
}

TEST(Calendar, DurationsAreReadByPeople) {
    // 90061 is 1 day, 1 hour, 1 minute and 1 second; the day is left out.
    EXPECT_EQ(BaseTools::f_Time_Int2String(90061, false), "1:1:1");
    EXPECT_EQ(BaseTools::f_Time_Int2String(90061, true), "01:01:01");
    EXPECT_EQ(BaseTools::f_Time_Int2String(-1, true), "ERO");
}
}  // namespace
