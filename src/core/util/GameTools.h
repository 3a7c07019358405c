#pragma once
#include <fmt/format.h>

#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/Text.h"
#include "engine/Value.h"
#include "framework/net/SockBaseDT.h"

struct DateTime;
struct GameParamDT;
struct ResourceCommonDT;
enum class EM_SysOpenLevel;

// Rules that all features share: texts, percentages, days and the windows of events.
class GameTools {
public:
    // The text of that number as it stands in the table, or "Lỗi text". What players read comes from tr().
    static std::string_view f_GetTransLanguage(int textId);
    // A text with the parts in place of its {0}, {1} ... Without a part, the mark stays.
    static std::string f_Fill(std::string_view text, std::initializer_list<std::string> parts);

    // The row of a global setting; all 0 when the table lacks it.
    static const GameParamDT& f_GetGameParam(int id);
    // The row that says when a system opens, and a little more about it.
    static const GameParamDT& f_GetGameParam(EM_SysOpenLevel system) {
        return f_GetGameParam(static_cast<int>(system));
    }

    // The things in a text such as "2;200;5#1;8;300": type, id and number of each.
    static std::vector<ResourceCommonDT> f_GetListCommonDT(std::string_view resources);

    // How long a name is: a letter beyond ASCII counts twice. -1 when the name has to be `plain` and has a
    // blank or a sign.
    static int f_CheckLength(std::string_view name, bool plain);

    // Rates are in ten-thousandths: 1234 is "12.3%".
    static std::string f_GetPercentStrTenThousandStr(int rate);
    // The value and that part of it on top.
    static std::int64_t f_GetPercentValueTenThousand(std::int64_t value, std::int64_t rate);
    // A bonus on a stat of a hero, which for some stats is a rate.
    static std::string f_GetAddProperty(int roleProperty, int value);

    // How many seconds it is until then; 0 once it has come.
    static int f_GetSecondsUntil(std::int64_t time);
    // "09:59:59", or "100:00:00".
    static std::string f_GetStringBySecond(int seconds);

    // Here a day begins 15 seconds after midnight, when the server has surely begun its own.
    static bool f_CheckSameDay(std::int64_t time1, std::int64_t time2);
    static std::int64_t f_GetZeroTimestamp(std::int64_t time);  // the midnight before

    // Whether it is now between the two: after the one and before the other. Numbers are dates, as 20200101.
    static bool f_CheckTime(const DateTime& start, const DateTime& end);
    static bool f_CheckTime(int startDate, int endDate);
    // The same, with both midnights.
    static bool f_CheckActIsOpenForOpenSeverTime(int startDate, int endDate);

    // Some events begin and end on a date, or else on a day since the server opened, which is day 1. Those
    // with days end with the day before the last one, and dates only count when the first days are over.
    static bool f_CheckActIsOpenForOpenSeverTime_ZorFunc(int startDay, int endDay);
    // When such a day begins; 0 for what is neither.
    static std::int64_t f_GetActTimeForOpenSeverTime_Zor(int day);
    inline static i32 OpenSeverTime;  // when the server opened, in Unix seconds

    // Which day this is for the player: the first one was 1.
    static int f_GetDayCreatAcc();

    // A time as the list of servers writes it: "202001012359".
    static DateTime f_GetDateTimeByTimeStr2(std::string_view time);
    // Whether that has come, by the clock of this device.
    static bool f_CheckServerTimeOpen(std::string_view openTime);
};

// A text for the player, by its number, with what belongs into its {0}, {1} ...:
//
//     label->setText(tr(398, shop.timesLeft));
template <class... Parts>
std::string tr(int textId, const Parts&... parts) {
    [[maybe_unused]] const auto written = []<class Part>(const Part& part) {
        if constexpr (std::is_integral_v<typename KeptAs<Part>::type>)
            return dotted(static_cast<typename KeptAs<Part>::type>(part));
        else
            return fmt::format("{}", part);
    };
    return GameTools::f_Fill(GameTools::f_GetTransLanguage(textId), {written(parts)...});
}
