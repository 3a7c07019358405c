/*
 * Orders the player's treasures, decides which may be spent, and sends the requests to feed and
 * refine. The page and the red dot checks share the same rules: f_GetFood filters what can be
 * eaten, f_ChooseFood takes from it as far as money goes, and f_GetSpare finds copies for
 * refining.
 */
#include "equipment/TreasurePool.h"

#include "core/data/Quality.h"
#include "core/data/UserData.h"
#include "equipment/EquipTools.h"
#include "items/BaseGoodsPool.h"

void TreasurePool::f_SortList() {
    f_Sort([](const TreasurePoolDT* treasure) {
        // False sorts before true, so worn treasures lead; the negated values then put higher ones
        // first. Refinement outweighs level: refine 1 at level 1 comes before refine 0 at level
        // 80.
        return std::tuple(!isWorn(treasure), -treasure->m_lvRefine, -treasure->m_lvIntensify,
                          -treasure->m_iImportant(), -treasure->m_iTempleteId);
    });
}

TreasurePool::List TreasurePool::f_GetSpare(int templateId) const {
    auto spare = f_GetAllFor(&TreasurePoolDT::m_iTempleteId, templateId);
    std::erase_if(spare, [](const auto* own) { return !own->f_CheckTreasureCanConsume() || isWorn(own); });
    return spare;
}

int TreasurePool::f_GetTreasureNum(int templateId) const {
    int num = 0;
    for (const auto* treasure : f_GetSpare(templateId)) num += treasure->m_iNum;
    return num;
}

void TreasurePool::f_Intensify(std::int64_t iId, const std::array<i64, 5>& food, SocketCallbackDT callbacks) {
    f_Request(CS_TreasureIntensify, CreateSocketBuf(iId, food), std::move(callbacks));
}

void TreasurePool::f_Refine(std::int64_t iId, SocketCallbackDT callbacks) {
    f_Request(CS_TreasureRefine, CreateSocketBuf(iId), std::move(callbacks));
}

TreasurePool::List TreasurePool::f_GetFood(const TreasurePoolDT& treasure, int bestQuality) const {
    auto food = f_GetAll();
    std::erase_if(food, [&](const auto* other) {
        const int quality = other->m_iImportant();
        // Treasures without a table row are dropped first, which lets the sort below and the
        // callers read the row unchecked. Beads pass at any quality; others must lie between Green
        // and bestQuality.
        return !other->m_TreasureDT() || other->iId == treasure.iId || !other->f_CheckTreasureCanConsume() ||
               isWorn(other) ||
               !(other->f_IsBead() || (quality >= EM_Important::Green && quality <= bestQuality));
    });
    std::ranges::stable_sort(food, std::greater<>{},
                             [](const auto* other) { return other->m_TreasureDT()->iList; });
    return food;
}

std::vector<TreasurePool::Portion> TreasurePool::f_ChooseFood(const TreasurePoolDT& treasure,
                                                              int money) const {
    std::vector<Portion> chosen;
    for (const auto* other : f_GetFood(treasure, EM_Important::Blue)) {
        const int exp = other->m_TreasureDT()->iExp;
        // Takes as many of a stack as the money allows. With 250 money and 4 pieces of 100 each,
        // it takes 2 and leaves 50 for cheaper food further on. Food worth no experience is
        // skipped, which also avoids dividing by zero.
        const int num = exp > 0 ? std::min(int{other->m_iNum}, money / exp) : 0;
        if (num < 1) continue;
        chosen.push_back({other, num});
        money -= num * exp;
    }
    return chosen;
}

bool TreasurePool::f_CheckTreasureUpLevel(const TreasurePoolDT& treasure) const {
    const auto next = f_GetTreasureUpDT(treasure.m_iImportant(), treasure.m_lvIntensify + 1);
    if (!next) return false;
    std::int64_t need = std::int64_t{next->iIntensifyExp} - treasure.m_ExpIntensify;
    for (const auto& [other, num] :
         f_ChooseFood(treasure, DataPool::m_UserData->f_GetProperty(eUserAttr_Money)))
        need -= std::int64_t{other->m_TreasureDT()->iExp} * num;
    return need <= 0;
}

bool TreasurePool::f_CheckTreasureRefin(const TreasurePoolDT& treasure) const {
    const auto next = f_GetTreasureRefinePillNum(treasure);
    if (!next) return false;
    int copies = 0;
    for (const auto* spare : f_GetSpare(treasure.m_iTempleteId))
        if (spare->iId != treasure.iId) copies += spare->m_iNum;
    return copies >= next->iTreasureNum &&
           DataPool::m_UserData->f_GetProperty(eUserAttr_Money) >= next->iGoldNum &&
           DataPool::m_BaseGoodsPool->f_GetHaveNumByTemplate(next->iRefinePillId) >= next->iRefineNum;
}

const PoolOf treasurePool(DataPool::m_TreasurePool);
