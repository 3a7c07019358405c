/*
 * Reads numbers and lists from texts, and turns Unix times into calendar dates and back.
 * f_ToNumber is the strict reader; atoi, atol and atof put 0 and a log line in place of its
 * refusal. The date methods add the time zone first and then reckon as if local time were UTC,
 * taking it off again on the way back.
 */
#include "framework/util/BaseTools.h"

#include <charconv>
#include <chrono>
#include <cmath>

#include "engine/Log.h"
#include "framework/util/MessageBox.h"

namespace {
bool isBlank(char c) { return c == ' ' || (c >= '\t' && c <= '\r'); }

template <class Number>
Number toNumber(std::string_view text) {
    // Only a truly empty text is passed over in silence. One of blanks alone is logged.
    if (text.empty()) return 0;
    if (const auto number = BaseTools::f_ToNumber<Number>(text)) return *number;
    BaseTools::f_LogBadNumber(text);
    return 0;
}
}  // namespace

int BaseTools::atoi(std::string_view text) { return toNumber<int>(text); }
std::int64_t BaseTools::atol(std::string_view text) { return toNumber<std::int64_t>(text); }
float BaseTools::atof(std::string_view text) { return toNumber<float>(text); }

template <class Number>
std::optional<Number> BaseTools::f_ToNumber(std::string_view text) {
    while (!text.empty() && isBlank(text.front())) text.remove_prefix(1);
    while (!text.empty() && isBlank(text.back())) text.remove_suffix(1);
    // from_chars accepts no plus sign, so one is dropped. "+-5" keeps its plus and is refused.
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
    const char* const end = text.data() + text.size();
    Number number = 0;
    const auto read = std::from_chars(text.data(), end, number);
    // The whole text must be the number: "12a" fails, and so does 3000000000 as an int. from_chars
    // also reads "inf" and "nan", which are refused here.
    if (read.ec != std::errc() || read.ptr != end || !std::isfinite(number)) return std::nullopt;
    return number;
}
// The template's body is in this file alone, so other files can link just these four types.
template std::optional<int> BaseTools::f_ToNumber(std::string_view);
template std::optional<std::int64_t> BaseTools::f_ToNumber(std::string_view);
template std::optional<double> BaseTools::f_ToNumber(std::string_view);
template std::optional<float> BaseTools::f_ToNumber(std::string_view);

void BaseTools::f_LogBadNumber(std::string_view text, std::string_view where) {
    logError("Lỗi chuyển đổi dữ liệu, tên dữ liệu：{} {}", text, where);
}

std::vector<std::string> BaseTools::f_String2ArrayString(std::string_view text, std::string_view mark) {
    std::vector<std::string> parts;
    do parts.emplace_back(f_NextPart(text, mark));
    while (text.data());
    return parts;
}

std::vector<int> BaseTools::f_String2ArrayInt(std::string_view text, std::string_view mark) {
    std::vector<int> numbers;
    do numbers.push_back(atoi(f_NextPart(text, mark)));
    while (text.data());
    return numbers;
}

DateTime BaseTools::time_t2DateTime(std::int64_t time) {
    using namespace std::chrono;  // but for the seconds, which the engine has, too
    const sys_seconds local{std::chrono::seconds(time + kTimeZone)};
    // Rounds down before 1970, too, so the clock is never negative: a local time of -4800 is 22:40
    // on the day before.
    const auto day = floor<days>(local);
    const year_month_day date = day;
    const hh_mm_ss clock(local - day);
    return {static_cast<int>(date.year()),
            static_cast<int>(static_cast<unsigned>(date.month())),
            static_cast<int>(static_cast<unsigned>(date.day())),
            static_cast<int>(clock.hours().count()),
            static_cast<int>(clock.minutes().count()),
            static_cast<int>(clock.seconds().count())};
}

std::int64_t BaseTools::DateTime2time_t(const DateTime& dateTime) {
    using namespace std::chrono;
    // Months carry into years: month 14 of 2024 is February 2025. Days are added to the first of
    // the month, so day 30 of that February is March 2.
    const auto month = year(dateTime.year) / January + months(dateTime.month - 1);
    const sys_seconds local = sys_days(month / 1) + days(dateTime.day - 1) + hours(dateTime.hour) +
                              minutes(dateTime.minute) + std::chrono::seconds(dateTime.second);
    return local.time_since_epoch().count() - kTimeZone;
}

int BaseTools::f_GetDate(std::int64_t time) {
    const auto date = time_t2DateTime(time);
    return date.year * 10'000 + date.month * 100 + date.day;
}

std::int64_t BaseTools::f_Data2Int(int yyyyMMdd) {
    if (yyyyMMdd == 0) return 0;
    // This only reports; the work goes on. 2020010112 is logged, then cut to 20200101 below.
    if (yyyyMMdd < 1000'00'00 || yyyyMMdd > 9999'99'99) MessageBox::ASSERT("Lỗi thời gian {}", yyyyMMdd);
    while (yyyyMMdd > 9999'99'99) yyyyMMdd /= 10;  // a time of day may follow the date
    return DateTime2time_t({yyyyMMdd / 10000, yyyyMMdd / 100 % 100, yyyyMMdd % 100});
}

std::string BaseTools::f_Time_Int2String(int seconds, bool addZero) {
    if (seconds < 0) return "ERO";
    // Whole days drop out: 90061 seconds, a day and 01:01:01, give "01:01:01".
    return fmt::format(fmt::runtime(addZero ? "{:02}:{:02}:{:02}" : "{}:{}:{}"), seconds / 3600 % 24,
                       seconds / 60 % 60, seconds % 60);
}
