#include "equipment/TreasurePool.h"

#include "core/data/UserData.h"
#include "equipment/EquipTools.h"
#include "items/BaseGoodsPool.h"

namespace {
// Whatever their quality, these are there to be fed to others.
constexpr std::array kFood{5004, 5005, 5006};
constexpr int kFoodQuality = 3;

bool isFood(const TreasurePoolDT& treasure) {
    return treasure.m_TreasureDT() && treasure.f_CheckTreasureCanConsume() &&
           (treasure.m_iImportant() <= kFoodQuality ||
            std::ranges::find(kFood, int{treasure.m_iTempleteId}) != kFood.end());
}
}  // namespace

void TreasurePool::f_SortList() {
    f_Sort([](const TreasurePoolDT* treasure) {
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

bool TreasurePool::f_CheckTreasureUpLevel(const TreasurePoolDT& treasure) const {
    const auto next = f_GetTreasureUpDT(treasure.m_iImportant(), treasure.m_lvIntensify + 1);
    if (!next) return false;
    const int need =
        next->iIntensifyExp - treasure.m_ExpIntensify;  // each point costs one piece of money, too
    std::int64_t food = 0;
    for (const auto* other : f_GetAll())
        if (other->iId != treasure.iId && !isWorn(other) && isFood(*other))
            food += std::int64_t{other->m_TreasureDT()->iExp} * other->m_iNum;
    return food >= need && DataPool::m_UserData->f_GetProperty(eUserAttr_Money) >= need;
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
