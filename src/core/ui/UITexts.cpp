/*
 * Turns numbers, times and names into the short texts and sprite names that pages print. Most
 * functions pick a text number for `tr`: `textFor` counts on from the start of a run in the table,
 * while `find` looks in a small array of pairs. Colours are written as tags in brackets, closed by
 * `[-]`, so what a player has typed has to pass through `f_GetPlainText` before it is put among
 * them. Nothing is remembered between calls.
 */
#include "core/ui/UITexts.h"

#include <algorithm>
#include <array>

#include "core/data/Currency.h"
#include "core/net/GameSocket.h"
#include "core/net/SocketCommand.h"
#include "core/util/GameTools.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "framework/util/BaseTools.h"
#include "tables/ShopTables.h"

namespace {
constexpr int kBillions = 1927, kMillions = 2262;  // behind the number

// Texts for the numbers from `first` to `last` stand below each other in the table.
std::string textFor(int number, int first, int last, int firstText) {
    // Both ends belong to the range: with 0, 4 and 1820, number 2 gives text 1822, and 5 gives an
    // empty text.
    return number < first || number > last ? "" : tr(firstText + number - first);
}

template <class T>
struct Entry {
    int number;
    T value;
};
// Gives 0 or nothing for a number without an entry.
template <class T, std::size_t N>
T find(const std::array<Entry<T>, N>& entries, int number) {
    const auto found = std::ranges::find(entries, number, &Entry<T>::number);
    return found == entries.end() ? T{} : found->value;
}
}  // namespace

// Needs a key of at least one character, for each round moves on by its length. What is put in is
// not searched again, so `to` may contain the key itself.
std::string f_ReplaceName(std::string_view name, std::string_view key, std::string_view to) {
    std::string replaced;
    for (auto at = name.find(key); at != name.npos; at = name.find(key)) {
        replaced += name.substr(0, at);
        replaced += to;
        name.remove_prefix(at + key.size());
    }
    return replaced.append(name);
}

std::string f_GetPlainText(std::string_view written) {
    constexpr std::string_view kJoiner = "\u2060";  // which nobody sees
    // The joiner parts the bracket from the word behind it, so "[bad]" is no longer a tag but
    // looks the same.
    return f_ReplaceName(onOneLine(written), "[", fmt::format("[{}", kJoiner));
}

std::string f_GetImporentForName(int Imporent, std::string_view name) {
    // Quality 3 gives "[quality3]name[-]". Outside 1 to 9 the name stays without a tag.
    return Imporent < 1 || Imporent > 9 ? std::string(name) : fmt::format("[quality{}]{}[-]", Imporent, name);
}

std::string f_GetImportantColorName(int Important) { return textFor(Important, 1, 7, 1861); }
std::string f_GetCardCamp(int Camp) { return textFor(Camp, 0, 4, 1820); }
std::string f_GetCardFightType(int type) { return textFor(type, 1, 4, 1825); }
std::string f_GetProName(int Role) { return textFor(Role, 1, 31, 1868); }
std::string f_GetTimeLeft(int seconds) {
    constexpr int kWithDays = 2112, kHours = 2113, kSeconds = 2114, kOver = 2115;
    if (seconds < 1) return tr(kOver);
    const int days = seconds / BaseTools::kDay, hours = seconds / 3600 % 24, minutes = seconds / 60 % 60;
    // 3784 seconds are 1 hour, 3 minutes and 4 seconds. Hours and minutes are passed on even when
    // they are 0; only the days are left out.
    return fmt::format("{}{}{}", days ? tr(kWithDays, days, hours, minutes) : tr(kHours, hours, minutes),
                       seconds % 60, tr(kSeconds));
}

std::string f_GetWeekdays(std::span<const int> days) {
    std::vector<std::string> names;
    // The order stays as given. A number outside 0 to 6 adds an empty name, and its comma remains.
    for (const int day : days) names.push_back(textFor(day, 0, 6, 1998));
    return fmt::format("{}", fmt::join(names, ", "));
}

std::string f_GetPercentagePro(int ProId, int ProNum) {
    const bool plain = ProId < 5 || ProId == 9 || ProId == 10 || ProId == 30;
    // Rates come in hundredths of a percent: 1250 becomes "12.5%" and 1200 "12%", before
    // `withComma` has its turn.
    return plain ? dotted(ProNum) : withComma(fmt::format("{:.7g}%", ProNum / 100.0F));
}

std::string_view f_GetEquipEffect(int important) {
    static constexpr std::array kEffects = std::to_array<Entry<std::string_view>>({
        {3, "biankuangliuguang_lan"},
        {4, "biankuangliuguang_zi"},
        {5, "biankuangliuguang_cheng"},
        {6, "biankuangliuguang_hong"},
        {7, "biankuangliuguang_hong"},
    });
    const auto effect = find(kEffects, important);
    return effect.empty() ? "biankuangliuguang_lv" : effect;
}

std::string_view f_GetMoneySpriteName(int moneyType) {
    const auto* currency = f_GetCurrency(moneyType);
    // An unknown currency and one without a picture end alike: a line in the log and an empty
    // name.
    if (currency && !currency->sprite.empty()) return currency->sprite;
    logError("Không tìm thấy Icon tiền tệ {}", moneyType);
    return {};
}

// The first two are cards for a month, the others an amount.
std::string f_GetPayName(const PccaccyDT& payDt) {
    constexpr int kMonthCard = 1992, kSycee = 1993;
    return tr(payDt.iId <= 2 ? kMonthCard : kSycee, payDt.iPccaccyNum);
}

std::string f_GetEnoughText(bool isEnough, std::string_view text) {
    return isEnough ? std::string(text) : fmt::format("[bad]{}[-]", text);
}

std::string f_CountToChineseStr(std::int64_t count) {
    constexpr std::int64_t kMillion = 1'000'000, kBillion = 1'000'000'000;
    if (count < kMillion) return dotted(count);
    const auto unit = count < kBillion ? kMillion : kBillion;
    // Three digits behind the comma, cut off and not rounded: 2345678 gives ",345" behind the 2.
    auto part = fmt::format(",{:03}", count % unit / (unit / 1000));
    // 2050000 keeps ",05". With ",000" nothing is found, and `npos + 1` is 0, so the whole part
    // goes, comma included.
    part.erase(part.find_last_not_of("0,") + 1);
    return dotted(count / unit) + part + tr(unit == kMillion ? kMillions : kBillions);
}

std::string f_GetDate(std::int64_t time) {
    const auto date = BaseTools::time_t2DateTime(time);
    return fmt::format("{}/{}/{}", date.day, date.month, date.year);
}

std::string f_GetDayAndTime(std::int64_t time) {
    const auto date = BaseTools::time_t2DateTime(time);
    return fmt::format("{}/{} {}:{:02}", date.day, date.month, date.hour, date.minute);
}

std::string f_GetTimeDescFromNow(int iTime) {
    constexpr int kMinute = 60, kHour = 60 * kMinute, kDay = 24 * kHour;
    enum { Online = 1922, DaysAgo, HoursAgo, MinutesAgo, JustNow };
    if (iTime == 0) return tr(Online);
    // Measured by the server's clock, not the device's. A time that lies ahead gives a negative
    // number and falls through to `JustNow`.
    const int passed = GameSocket::GetInstance().f_GetServerTime() - iTime;
    if (passed >= kDay) return tr(DaysAgo, passed / kDay);
    if (passed >= kHour) return tr(HoursAgo, passed / kHour);
    if (passed >= kMinute) return tr(MinutesAgo, passed / kMinute);
    return tr(JustNow);
}

std::string f_GetFriendServerResultDesc(std::string_view playerName, int result) {
    // Pairs instead of a run, because the texts don't follow the order of the results.
    static constexpr std::array kReasons = std::to_array<Entry<int>>({{eOR_UserNotFound, 2005},
                                                                      {eOR_UserOffline, 2006},
                                                                      {eOR_PeerInBlack, 2008},
                                                                      {eOR_InPeerBlack, 2007},
                                                                      {eOR_FriendListIsFull, 2009}});
    const int text = find(kReasons, result);
    return text ? tr(text, playerName) : "";
}
