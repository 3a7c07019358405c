#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <string_view>

struct PccaccyDT;

// How things are called and written where the player reads them. What a number doesn't stand for has an empty
// text.

// A text with another in place of each `key`, such as "【x】".
std::string f_ReplaceName(std::string_view name, std::string_view key, std::string_view to);
// What a player has written, to stand among the colours of a text: nothing in it is read as one, and it takes
// one paragraph.
std::string f_GetPlainText(std::string_view written);
// The name in the colour of its quality.
std::string f_GetImporentForName(int Imporent, std::string_view name);
std::string f_GetImportantColorName(int Important);  // "Cam"
std::string f_GetCardCamp(int Camp);
std::string f_GetCardFightType(int type);
// A stat of a hero, and its value or rate.
std::string f_GetProName(int Role);
std::string f_GetPercentagePro(int ProId, int ProNum);
// The light around a thing of that quality.
std::string_view f_GetEquipEffect(int important);
// The picture of a Currency beside an amount.
std::string_view f_GetMoneySpriteName(int moneyType);
std::string f_GetPayName(const PccaccyDT& payDt);

// Red when it isn't enough.
std::string f_GetEnoughText(bool isEnough, std::string_view text);
std::string f_CountToChineseStr(std::int64_t count);  // "2,345Tr" from a million on
std::string f_GetDate(std::int64_t time);             // "3/1/2026"
std::string f_GetDayAndTime(std::int64_t time);       // "3/1 12:05"
std::string f_GetTimeDescFromNow(int iTime);          // "3 giờ trước"; 0 is now
std::string f_GetTimeLeft(int seconds);               // "1 ngày 2 giờ 3 phút 4 giây", or that it is over
std::string f_GetWeekdays(std::span<const int> days);  // "Thứ Hai, Chủ Nhật"; Sunday is 0
// Why a friend's server refused, by its EM_OperateResult.
std::string f_GetFriendServerResultDesc(std::string_view playerName, int result);
