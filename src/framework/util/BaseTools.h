#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// A date and a time as the player's calendar shows them, which is always in Vietnam. A day or month beyond
// the last one counts on into the next.
struct DateTime {
    int year = 1970;
    int month = 1;
    int day = 1;
    int hour = 0;
    int minute = 0;
    int second = 0;
    friend bool operator==(const DateTime&, const DateTime&) = default;
};

// Small things that all of the game code uses.
class BaseTools {
public:
    // Blanks around the number are fine, and an empty text is 0. So is a text that is no such number; the log
    // names it.
    static int atoi(std::string_view text);
    static std::int64_t atol(std::string_view text);
    static float atof(std::string_view text);

    // The same for int, std::int64_t, float and double, without a word in the log.
    template <class Number>
    static std::optional<Number> f_ToNumber(std::string_view text);
    static void f_LogBadNumber(std::string_view text, std::string_view where = {});

    // Takes the part before the next mark off the text. After the last part the text is null, so that
    // "while (text.data())" sees all parts, empty ones too.
    static std::string_view f_NextPart(std::string_view& text, std::string_view mark) {
        const std::size_t end = text.find(mark);
        const std::string_view part = text.substr(0, end);
        text = end == text.npos ? std::string_view() : text.substr(end + mark.size());
        return part;
    }
    // All of them, and at least one: "1;;3" is {1, 0, 3}.
    static std::vector<std::string> f_String2ArrayString(std::string_view text, std::string_view mark = ";");
    static std::vector<int> f_String2ArrayInt(std::string_view text, std::string_view mark = ";");

    // Times are Unix seconds, and days begin at midnight in Vietnam.
    static constexpr int kDay = 24 * 60 * 60;
    static DateTime time_t2DateTime(std::int64_t time);
    static std::int64_t DateTime2time_t(const DateTime& dateTime);
    // Midnight of a date such as 20200101; 0 for 0, which is no date.
    static std::int64_t f_Data2Int(int yyyyMMdd);
    static int f_GetDate(std::int64_t time);  // such a number for its day

    static constexpr int f_GetTotalDaysByTime(std::int64_t time) {
        return static_cast<int>((time + kTimeZone) / kDay);
    }
    // 0 is Sunday.
    static constexpr int f_GetDayOfWeekByTime(std::int64_t time) {
        return (f_GetTotalDaysByTime(time) + 4) % 7;
    }
    static constexpr int f_GetSecondOfDayByTime(std::int64_t time) {
        return static_cast<int>((time + kTimeZone) % kDay);
    }

    // What is left of the day that a countdown is in: "01:02:03", or "1:2:3" without the zeros.
    static std::string f_Time_Int2String(int seconds, bool addZero);

private:
    static constexpr int kTimeZone = 7 * 60 * 60;
};
