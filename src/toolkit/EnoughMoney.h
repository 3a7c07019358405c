#pragma once
#include "core/data/ResourceCommonDT.h"
#include "core/ui/CommonParams.h"

class UIFramwork;

// Whether the player has that much of a currency, by its number. With needTip, one who hasn't is led to where
// he gets more.
bool f_IsEnoughMoney(int costType, int costNum, bool needTip);
// The same where one who hasn't only reads that.
bool f_CanPay(int costType, int costNum, std::string_view lacking);
// The goods that bring some of it; 0: none.
int f_GetPotion(int costType);
// Leads him there anyway, as a "+" beside a number does. Who has nearly as much as he can hold is told so.
void f_GetMoreMoney(int costType);

// Asks him whether he pays a price that the question names. It may be another one when he agrees: `again` is
// what has asked him, and only when that comes to the same question does he get what he has read about.
void f_AskToPay(PopupMenuParams question, Callback<> again);

// Whether he can pay all of that. If not, he reads what he lacks, and is shown where to get it, unless he has
// left the shop by then.
bool f_CheckEnoughWaste(UIFramwork& shop, const AwardList& costs);
