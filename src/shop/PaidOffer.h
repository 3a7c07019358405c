#pragma once
#include <string>
#include <string_view>

#include "core/data/ResourceCommonDT.h"
#include "engine/Callback.h"

class UIFramwork;
class UIPart;

// Something that costs pay coins, as an event offers it so many times.
struct PaidOffer {
    std::string_view name;
    int price;
    AwardList awards;
    int times;  // how often the player has bought it,
    int limit;  // and how often he can
};
void f_ShowOffer(UIPart& card, const PaidOffer& offer);

// What he reads when the server doesn't sell it.
inline constexpr auto kNotSold = "Mua gói thất bại";

// Asks the player whether he pays that many pay coins, and then calls `pay`. Gives false when he has fewer,
// and has read how many he lacks. For `again`, see f_AskToPay.
bool f_AskForCoins(int price, std::string_view what, Callback<> pay, Callback<> again);
// Then he is led to where he gets more: the publisher's own view, or the till here.
void f_GetCoins(UIFramwork& from, int price);
int f_GetLackingCoins(int price);  // 0 for who can pay it
