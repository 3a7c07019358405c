#pragma once
#include "guild/LegionInfor.h"
#include "guild/LegionPlayerPool.h"

class UIPart;

// The experience at which a guild's level is complete; 0 for the highest one.
int f_GetLvUpExpValue(int lv);
void f_ShowLegionExp(UIPart& part, std::string_view bar, const LegionInfoPoolDT& legion);

// Nobody stays in the rooms of a guild that he doesn't belong to any more. Gives false when he was elsewhere.
bool f_LeaveRooms();
// The same, and wherever he was, he reads why.
void f_LeaveLegion(EM_LegionWarnType why);
