#include "heroes/TeamRedPoint.h"

#include "core/data/UserData.h"
#include "equipment/EquipTools.h"
#include "heroes/CardPool.h"
#include "items/BaseGoodsPool.h"

namespace {
int property(int id) { return DataPool::m_UserData->f_GetProperty(id); }

bool isUseful(const PartRedPoint& part) { return part.canIntensify || part.canEquipBetter; }
}  // namespace

bool f_CheckRedPoint() {
    if (f_CheckForceRedPoint()) return true;
    for (int position = eFormationPos_Main; position <= eFormationPos_Assist5; ++position)
        if (f_CheckTeamPoolDTRedPoint(DataPool::m_TeamPool->f_GetForId(position), position)) return true;
    return false;
}

bool CheckForceItemIsOpen(int place) { return property(eUserAttr_Level) >= 30 + 5 * place; }

bool f_CheckForceRedPoint() {
    const auto& placed = DataPool::m_TeamPool->m_ReinforceCardId();
    for (std::size_t place = 0; place < placed.size(); ++place)
        if (!placed[place] && CheckForceItemIsOpen(static_cast<int>(place)))
            return DataPool::m_CardPool->f_CheckHasCardLeft();
    return false;
}

bool f_CheckTeamPoolDTRedPoint(const TeamPoolDT* place, int position) {
    const auto* hero = place ? place->m_CardPoolDT() : nullptr;
    if (!hero)
        return position != eFormationPos_Main && f_GetIsOpensystem(f_GetTeamPosSystem(position)) &&
               DataPool::m_CardPool->f_CheckHasCardLeft();
    if (f_CheckTeamCardIsCanLvUp(*hero) || f_CheckTeamCardIsCanEnvolve(*hero)) return true;
    for (int part = eEquipPart_Weapon; part <= eEquipPart_Belt; ++part)
        if (isUseful(f_CheckTeamEquipRedPoint(place->f_GetEquipPoolDT(part), part))) return true;
    for (int part = eEquipPare_MagicLeft; part <= eEquipPare_MagicRight; ++part)
        if (isUseful(f_CheckTeamTreasureRedPoint(place->f_GetTreasurePoolDT(part), part))) return true;
    return false;
}

bool f_CheckTeamCardIsCanLvUp(const CardPoolDT& hero) {
    constexpr int kHeroExp = 6;  // iEffect of the goods that heroes learn from
    if (hero.f_IsRole() || hero.m_iLv >= property(eUserAttr_Level)) return false;
    std::int64_t need = CountNeedExp(hero);
    if (need <= 0) return false;

    // They are used up in this order, and each point costs a piece of money.
    auto goods = DataPool::m_BaseGoodsPool->f_GetAll();
    std::erase_if(goods, [](const BaseGoodsPoolDT* stack) {
        const auto* row = stack->m_BaseGoodsDT();
        return !row || row->iEffect != kHeroExp || row->iEffectData <= 0;
    });
    std::ranges::sort(goods, {}, [](const auto* stack) { return stack->m_BaseGoodsDT()->iPriority; });
    std::int64_t money = 0;
    for (const auto* stack : goods) {
        const std::int64_t exp = stack->m_BaseGoodsDT()->iEffectData;
        const std::int64_t used = std::min<std::int64_t>((need + exp - 1) / exp, stack->m_iNum);
        money += used * exp;
        need -= used * exp;
        if (need <= 0) return property(eUserAttr_Money) > money;
    }
    return false;
}

bool f_CheckTeamCardIsCanEnvolve(const CardPoolDT& hero) {
    constexpr int kEvolvePill = 100;
    const auto* next = hero.f_GetNextEvolve();
    return next && hero.m_iLv >= next->iNeedLv && property(eUserAttr_Money) >= next->iMoney &&
           DataPool::m_BaseGoodsPool->f_GetHaveNumByTemplate(kEvolvePill) >= next->iEvolvePill &&
           std::ssize(DataPool::m_CardPool->f_GetCopies(hero.m_iTempleteId, hero.iId)) >= next->iNeedCardNum;
}

int CountNeedExp(const CardPoolDT& hero) {
    const auto* next = tables().m_CarLvUpSC.f_GetSC(hero.m_iLv + 1);
    const int quality = hero.m_CardDT() ? hero.m_CardDT()->iImportant : 0;
    return next && quality >= 1 && quality <= std::ssize(next->iCard) ? next->iCard[quality - 1] - hero.m_iExp
                                                                      : 0;
}

PartRedPoint f_CheckTeamEquipRedPoint(const EquipPoolDT* piece, int part) {
    if (!piece) return {.canEquipBetter = f_CheckHasEquipLeft(part)};
    return {.canIntensify = piece->m_lvIntensify < f_GetEquipIntenMax() &&
                            property(eUserAttr_Money) >= f_GetEquipIntenCon(*piece, 1),
            .canEquipBetter = f_CheckHasEquipLeft(part, piece->m_iColour())};
}

PartRedPoint f_CheckTeamTreasureRedPoint(const TreasurePoolDT* treasure, int part) {
    if (!f_GetIsOpensystem(EM_SysOpenLevel::OpenTreasureLevel)) return {};
    if (!treasure) return {.canEquipBetter = f_CheckHasEquipLeft(part)};
    return {.canIntensify = DataPool::m_TreasurePool->f_CheckTreasureUpLevel(*treasure),
            .canEquipBetter = f_CheckHasEquipLeft(part, treasure->m_iImportant()),
            .canRefine = DataPool::m_TreasurePool->f_CheckTreasureRefin(*treasure)};
}
