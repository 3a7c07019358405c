#pragma once
#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFramwork.h"

// Whether the player has that much of a currency, by its number. With needTip, one who hasn't is led to where
// he gets more.
bool f_IsEnoughMoney(int costType, int costNum, bool needTip);
// The same where one who hasn't only reads that.
bool f_CanPay(int costType, int costNum, std::string_view lacking);
// Leads him there anyway, as a "+" beside a number does. Who has nearly as much as he can hold is told so.
void f_GetMoreMoney(int costType);

// Whether he can pay all of that. If not, he reads what he lacks, and is shown where to get it.
bool f_CheckEnoughWaste(const AwardList& costs);
