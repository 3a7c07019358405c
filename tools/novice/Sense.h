#pragma once
#include <string>

#include "engine/SceneObject.h"
#include "tables/RowRef.h"

struct CardPoolDT;
struct TaskDailyDT;

// What the novice sees of a widget,
std::string f_GetPlace(const SceneObject& widget);  // from its page on
bool f_HasDot(const SceneObject& widget);
bool f_IsGrey(const SceneObject& widget);
// What costs money of this world, can't be undone, or changes a piece for a weaker one. What the game sells
// for its own he buys where he was sent for it.
bool f_IsForOthers(const SceneObject& widget);
bool f_LeadsAway(const SceneObject& widget);

// and what he knows of himself.
int f_GetOwn(int attribute);
int f_GetStock(int goods);
RowRef<TaskDailyDT> f_GetOpenTask();  // the main task, until he has done it
// Heroes of a high kind are for sycee, too. Who has some keeps it for what they need, unless he has plenty.
bool f_CanDraw(int token);
// The hero could take his next step with stones that the shop sells.
bool f_LacksStones(const CardPoolDT& hero);
// More silver than the next levels of what he wears take. He looks for what else it makes better.
bool f_HasSilverToSpare();
bool f_CanAwaken(const CardPoolDT& hero);  // by what silver buys
