#pragma once
#include <functional>

#include "core/data/ResourceCommonDT.h"

class UIPart;

// What the player has, and whether that is enough.

i32 f_GetGoodNum(EM_ResourceType resourceType, int resourceID);
std::string f_GetHeldText(const ResourceCommonDT& resource);  // the same, as the player reads it
// Says how many things of a template he has. Each ResourcePool brings one.
using ResourceCounter = std::function<i32(int resourceID)>;
void f_RegCounter(EM_ResourceType resourceType, ResourceCounter counter);
i32 f_GetMoneyNum(int moneyType);  // of a Currency
// A price with its picture, in a `CostRow`.
void f_SetPrice(UIPart& part, std::string_view widget, int moneyType, int price);
constexpr bool f_JudgeIsFragement(EM_ResourceType resourceType) {
    using enum EM_ResourceType;
    return resourceType == CardFragment || resourceType == EquipFragment || resourceType == TreasureFragment;
}
// The goods with that effect, an EM_GoodsEffect, by their ids.
std::vector<int> f_GetGoodsForEffect(int EffectType);

// How many of such goods he can use: what restores energy or vigor is wasted on one who can't hold more, and
// some chests take a key each.
int f_GetRoomFor(int goods);
