/*
 * Works out how much experience a hero needs for some levels and which goods give it. f_ChooseFood
 * adds up f_GetLevelExp for the levels, then takes from the stacks in order of priority until the
 * need is met or the stacks run out.
 */
#include "heroes/CardFood.h"

#include <algorithm>

#include "items/BaseGoodsPool.h"
#include "tables/HeroTables.h"

// The cost stands in the row of the next level, by quality counted from 1: quality 3 reads
// iCard[2]. A missing row or a quality outside the array gives 0.
int f_GetLevelExp(const CardPoolDT& hero, int level) {
    const auto next = tables::m_CarLvUpSC.f_GetSC(i32{level} + 1);
    const int quality = hero.m_CardDT() ? hero.m_CardDT()->iImportant : 0;
    return next && quality >= 1 && quality <= std::ssize(next->iCard)
               ? next->iCard[static_cast<std::size_t>(quality - 1)]
               : 0;
}

CardFood f_ChooseFood(const CardPoolDT& hero, int levels, std::size_t mostStacks) {
    constexpr int kHeroExp = 6;  // iEffect of the goods that heroes learn from
    // Starts below zero by the experience he already has, so that counts towards the first level.
    std::int64_t need = -std::int64_t{hero.m_iExp};
    for (int level = hero.m_iLv; level < hero.m_iLv + levels; ++level) need += f_GetLevelExp(hero, level);

    auto goods = DataPool::m_BaseGoodsPool->f_GetAll();
    std::erase_if(goods, [](const BaseGoodsPoolDT* stack) {
        const auto row = stack->m_BaseGoodsDT();
        return !row || row->iEffect != kHeroExp || row->iEffectData <= 0 || stack->m_iNum < 1;
    });
    std::ranges::stable_sort(goods, {}, [](const auto* stack) { return stack->m_BaseGoodsDT()->iPriority; });
    CardFood food;
    for (const auto* stack : goods) {
        if (need <= 0 || food.portions.size() == mostStacks) break;
        const std::int64_t exp = stack->m_BaseGoodsDT()->iEffectData;
        // Rounds up: a need of 250 at 100 apiece takes 3 and ends the loop at -50. A stack of only
        // 2 leaves 50 for the next.
        const auto num = std::min<std::int64_t>((need + exp - 1) / exp, stack->m_iNum);
        food.portions.push_back({stack, static_cast<int>(num)});
        food.exp = f_Nearest<int>(food.exp + num * exp);
        need -= num * exp;
    }
    food.isEnough = need <= 0;
    return food;
}
