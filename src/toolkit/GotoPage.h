#pragma once
#include <functional>

#include "core/data/MessageDef.h"
#include "core/ui/UIFramwork.h"

enum class EM_DailyTaskCondition;

// The way from a "go" button to the page where something can be done. A page that takes its place knows by
// the parameter what to show first. Gives false, and tells the player why, when it isn't open yet.
bool f_GotoPage(UIFramwork& uiThis, std::string_view pageName, const Value& param = {});
// From which level on that is so, and whether it is there, and open to a player of his level.
int f_GetPageLevel(std::string_view pageName, const Value& param = {});
bool f_IsOpenPage(std::string_view pageName, const Value& param = {});

// For a page that asks the server before it opens. Its feature says how, when it registers its pages.
using Way = std::function<bool(UIFramwork& uiThis, const Value& param)>;
void f_RegWay(std::string_view pageName, Way way);
// Opens a page in place of another one once the server has answered. When the line turns out to be dead, the
// new one is asked again.
void f_OpenOnAnswer(UIFramwork& uiThis, PageCall page, void (*ask)(SocketCallbackDT callbacks),
                    bool asksAgain = true);
// The way to an event's page that only opens with the server's answer. It stands beside the PageOf.
struct WayOnAnswer {
    WayOnAnswer(std::string_view pageName, bool (*isOpen)(), void (*ask)(SocketCallbackDT callbacks));
};

// To where a task is done.
bool f_DailyGoto(UIFramwork& thisBase, EM_DailyTaskCondition condition);
bool f_AchievementGoto(UIFramwork& thisBase, EM_AchvType condition);

// Where a player who has lost a fight goes to get stronger.
enum EM_BattleLoseProcess { GetMoreCard, CardIntensify, EquipIntensify, LineupChange, EasierFoes, GetSilver };
void f_ProcessBattleLose(EM_BattleLoseProcess processType);
