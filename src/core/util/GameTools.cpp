/*
 * Looks up texts and settings in the tables, takes packed strings apart, and reckons with days and
 * time windows. Missing rows give a fallback instead of an error. Windows are measured against the
 * server's time, except in f_CheckServerTimeOpen, which asks the device. Whatever counts days
 * since the opening needs OpenSeverTime to be set first.
 */
#include "core/util/GameTools.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <limits>

#include "core/data/ResourceCommonDT.h"
#include "core/data/UserData.h"
#include "core/net/GameSocket.h"
#include "engine/MainLoop.h"
#include "engine/Resources.h"
#include "engine/Text.h"
#include "framework/util/BaseTools.h"
#include "framework/util/MessageBox.h"
#include "tables/GeneralTables.h"

namespace {
constexpr int kFirstDate = 20200101;  // what is less isn't meant as one

std::int64_t serverTime() { return GameSocket::GetInstance().f_GetServerTime(); }

// Templates have no other way to them.
const bool areTextsKnown = [] {
    // Registered during static initialization, but a row is looked up only when a text is asked
    // for, so the table may be filled later.
    setTextSource([](int id) -> std::optional<std::string> {
        const auto row = tables::m_TranslateLanguageSC.f_GetSC(id);
        return row ? std::optional(std::string(row->szChinese)) : std::nullopt;
    });
    return true;
}();

// Without its row this is 0: then no window given in days is ever open, and dates count from day
// 1.
int openingPeriod() { return GameTools::f_GetGameParam(eParam_OpeningDays).iParam1; }
}  // namespace

std::string_view GameTools::f_GetTransLanguage(int textId) {
    const auto row = tables::m_TranslateLanguageSC.f_GetSC(textId);
    return row ? row->szChinese : "Lỗi text";
}

// Goes through the text once, so braces inside an inserted part are not filled again.
std::string GameTools::f_Fill(std::string_view text, std::initializer_list<std::string> parts) {
    std::string filled;
    while (true) {
        const std::size_t brace = text.find('{');
        filled += text.substr(0, brace);
        if (brace == text.npos) return filled;
        text.remove_prefix(brace);
        // Only one digit fits in a mark. "{10}", or a number without a part, counts as unknown:
        // its brace is copied and the search goes on one character later.
        const std::size_t part = text.size() > 2 && text[2] == '}' ? text[1] - '0' : parts.size();
        const bool known = part < parts.size();
        filled += known ? std::string_view(parts.begin()[part]) : "{";
        text.remove_prefix(known ? 3 : 1);
    }
}

const GameParamDT& GameTools::f_GetGameParam(int id) {
    // Static, because the caller gets a reference that must outlive this call.
    static constexpr GameParamDT kNone{};
    const auto row = tables::m_GameParamSC.f_GetSC(id);
    return row ? *row : kNone;
}

std::vector<ResourceCommonDT> GameTools::f_GetListCommonDT(std::string_view resources) {
    std::vector<ResourceCommonDT> list;
    // Ends on a null view, not on an empty one, so f_NextPart has to leave null behind after the
    // last part.
    while (resources.data()) {
        const auto entry = BaseTools::f_String2ArrayInt(BaseTools::f_NextPart(resources, "#"));
        // Entries with fewer than three numbers are dropped, and numbers after the third are
        // ignored.
        if (entry.size() >= 3) list.emplace_back(entry[0], entry[1], entry[2]);
    }
    return list;
}

int GameTools::f_CheckLength(std::string_view name, bool plain) {
    int length = 0;
    for (const unsigned char byte : name) {
        // Later bytes of a UTF-8 letter count 0, and a letter of four bytes counts 4. `plain`
        // refuses only ASCII signs and blanks, so "â" passes and counts 2.
        if (byte >= 0x80)
            length += byte >= 0xF0 ? 4 : byte >= 0xC0 ? 2 : 0;  // by the first byte of a letter
        else if (plain && !std::isalnum(byte))
            return -1;
        else
            ++length;
    }
    return length;
}

std::string GameTools::f_GetPercentStrTenThousandStr(int rate) {
    // Rounds to tenths before formatting: 1235 becomes 123.5, then 124, and is shown as "12.4%".
    return fmt::format("{:.1f}%", std::round(rate / 10.0) / 10);
}

std::int64_t GameTools::f_GetPercentValueTenThousand(std::int64_t value, std::int64_t rate) {
    // Multiplies before it divides, or small rates would be lost: 200 at 1500 gives 230.
    return i64{value} + i64{value} * rate / 10000;
}

std::string GameTools::f_GetAddProperty(int roleProperty, int value) {
    const bool isNumber = (roleProperty >= 1 && roleProperty <= 4) || roleProperty == 9;
    return isNumber ? dotted(value) : withComma(f_GetPercentStrTenThousandStr(value));
}

int GameTools::f_GetSecondsUntil(std::int64_t time) {
    // Clamped while still 64 bits wide, so that a time far ahead can't overflow the int.
    return static_cast<int>(
        std::clamp<std::int64_t>(time - serverTime(), 0, std::numeric_limits<int>::max()));
}

std::string GameTools::f_GetStringBySecond(int seconds) {
    seconds = std::max(seconds, 0);
    return fmt::format("{:02}:{:02}:{:02}", seconds / 3600, seconds / 60 % 60, seconds % 60);
}

// Both times are moved back 15 seconds: 00:00:14 still belongs to the day before, 00:00:15 to the
// new one. f_GetZeroTimestamp has no such shift.
bool GameTools::f_CheckSameDay(std::int64_t time1, std::int64_t time2) {
    constexpr int kLate = 15;
    return BaseTools::f_GetTotalDaysByTime(time1 - kLate) == BaseTools::f_GetTotalDaysByTime(time2 - kLate);
}

std::int64_t GameTools::f_GetZeroTimestamp(std::int64_t time) {
    return time - BaseTools::f_GetSecondOfDayByTime(time);
}

bool GameTools::f_CheckTime(const DateTime& start, const DateTime& end) {
    return BaseTools::DateTime2time_t(start) < serverTime() && serverTime() < BaseTools::DateTime2time_t(end);
}

bool GameTools::f_CheckTime(int startDate, int endDate) {
    return BaseTools::f_Data2Int(startDate) < serverTime() && serverTime() < BaseTools::f_Data2Int(endDate);
}

bool GameTools::f_CheckActIsOpenForOpenSeverTime(int startDate, int endDate) {
    return BaseTools::f_Data2Int(startDate) <= serverTime() && serverTime() <= BaseTools::f_Data2Int(endDate);
}

bool GameTools::f_CheckActIsOpenForOpenSeverTime_ZorFunc(int startDay, int endDay) {
    const int today =
        BaseTools::f_GetTotalDaysByTime(serverTime()) - BaseTools::f_GetTotalDaysByTime(OpenSeverTime) + 1;
    // With an opening period of 14, a window from 1 to 8 is open on days 1 to 7. An end beyond the
    // period never matches here.
    if (0 <= startDay && startDay <= today && today < endDay && endDay <= openingPeriod()) return true;
    // Dates count from the last day of the period on. The lower limit keeps day numbers from being
    // read as dates.
    return today >= openingPeriod() && std::min(startDay, endDay) >= kFirstDate &&
           f_CheckActIsOpenForOpenSeverTime(startDay, endDay);
}

std::int64_t GameTools::f_GetActTimeForOpenSeverTime_Zor(int day) {
    // Day 1 is OpenSeverTime itself, and day 3 is two whole days later.
    if (0 <= day && day <= openingPeriod()) return OpenSeverTime + std::int64_t{day - 1} * BaseTools::kDay;
    return day < kFirstDate ? 0 : BaseTools::f_Data2Int(day);
}

int GameTools::f_GetDayCreatAcc() {
    const std::int64_t created = DataPool::m_UserData->m_CreateTime;
    const std::int64_t sinceOpening = (created - OpenSeverTime) % BaseTools::kDay;
    return static_cast<int>((serverTime() - sinceOpening - created) / BaseTools::kDay + 1);
}

DateTime GameTools::f_GetDateTimeByTimeStr2(std::string_view time) {
    constexpr std::size_t kLength = 12;
    if (time.size() < kLength) MessageBox::ASSERT("Sai định dạng： {}", time);
    if (time.size() > kLength) MessageBox::DEBUG("Thời gian quá dài： {}", time);
    const auto part = [&](std::size_t from, std::size_t size) {
        // The start is held within the text, since substr throws beyond its end; what a short text
        // lacks is read from an empty piece.
        return BaseTools::atoi(time.substr(std::min(from, time.size()), size));
    };
    return {part(0, 4), part(4, 2), part(6, 2), part(8, 2), part(10, 2)};
}

bool GameTools::f_CheckServerTimeOpen(std::string_view openTime) {
    const auto now = std::chrono::system_clock::to_time_t(MainLoop::instance().now());
    return now > BaseTools::DateTime2time_t(f_GetDateTimeByTimeStr2(openTime));
}
