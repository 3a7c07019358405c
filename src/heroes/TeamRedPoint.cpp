/*
 * Decides which red dots to show by asking, for each place of the lineup, whether the hero, his
 * equipment or his treasures could be improved with what the player owns now. The yes-or-no checks
 * build on each other from one part up to the whole lineup and stop at the first hit, while
 * f_GetWaysToGrow goes through all places and sorts its findings by kind. Nothing is stored: each
 * call reads the pools and the player's attributes afresh.
 */
#include "heroes/TeamRedPoint.h"

#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "equipment/EquipTools.h"
#include "heroes/CardFood.h"
#include "heroes/CardPool.h"
#include "items/BaseGoodsPool.h"

namespace {
i32 property(int id) { return DataPool::m_UserData->f_GetProperty(id); }

// Refining is left out on purpose of the dots for a place: canRefine is for callers that look at
// the part itself.
bool isUseful(const PartRedPoint& part) { return part.canIntensify || part.canEquipBetter; }
}  // namespace

bool f_CheckRedPoint() {
    if (f_CheckForceRedPoint()) return true;
    // Only the six hero places, 0 to 5, are visited; the pet's place comes after them.
    for (int position = eFormationPos_Main; position <= eFormationPos_Assist5; ++position)
        if (f_CheckTeamPoolDTRedPoint(DataPool::m_TeamPool->f_GetForId(position), position)) return true;
    return false;
}

// The places from 0 to 5 open at levels 30, 35, 40, 45, 50 and 55.
int f_GetForceOpenLevel(int place) { return 30 + 5 * place; }

bool CheckForceItemIsOpen(int place) { return property(eUserAttr_Level) >= f_GetForceOpenLevel(place); }

bool f_CheckForceRedPoint() {
    const auto& placed = DataPool::m_TeamPool->m_ReinforceCardId();
    for (std::size_t place = 0; place < placed.size(); ++place)
        if (!placed[place] && CheckForceItemIsOpen(static_cast<int>(place)))
            return DataPool::m_CardPool->f_CheckHasCardLeft();
    return false;
}

bool f_CheckTeamPoolDTRedPoint(const TeamPoolDT* place, int position) {
    const auto* hero = place ? place->m_CardPoolDT() : nullptr;
    // The main place is ruled out before its system is asked for, since f_GetTeamPosSystem counts
    // from position 1, which opens with OpenTwoCardLevel. An empty place can only be improved by a
    // hero who is left over.
    if (!hero)
        return position != eFormationPos_Main && f_GetIsOpensystem(f_GetTeamPosSystem(position)) &&
               DataPool::m_CardPool->f_CheckHasCardLeft();
    if (f_CheckTeamCardRedPoint(*hero)) return true;
    for (int part = eEquipPart_Weapon; part <= eEquipPart_Belt; ++part)
        if (isUseful(f_CheckTeamEquipRedPoint(place->f_GetEquipPoolDT(part), part))) return true;
    for (int part = eEquipPare_MagicLeft; part <= eEquipPare_MagicRight; ++part)
        if (isUseful(f_CheckTeamTreasureRedPoint(place->f_GetTreasurePoolDT(part), part))) return true;
    return false;
}

bool f_CheckTeamCardRedPoint(const CardPoolDT& hero) {
    return f_CheckTeamCardIsCanLvUp(hero) || f_CheckTeamCardIsCanEnvolve(hero);
}

bool f_CheckTeamCardIsCanLvUp(const CardPoolDT& hero) {
    // The cheap refusals come before food is chosen: the player's own hero, one who has caught up
    // with the player's level, and one whose level has no further exp to gain.
    if (hero.f_IsRole() || hero.m_iLv >= property(eUserAttr_Level) || !f_GetLevelExp(hero, hero.m_iLv))
        return false;
    const auto food = f_ChooseFood(hero, 1, std::string::npos);
    return food.isEnough && property(eUserAttr_Money) > food.exp;
}

bool f_CheckTeamCardIsCanEnvolve(const CardPoolDT& hero) {
    const auto next = hero.f_GetNextEvolve();
    // Without a next stage the pointer is null, so it has to be tested before the costs. Level,
    // money, stones and copies must then all suffice at once.
    return next && hero.m_iLv >= next->iNeedLv && property(eUserAttr_Money) >= next->iMoney &&
           DataPool::m_BaseGoodsPool->f_GetHaveNumByTemplate(eCardRefineStone) >= next->iEvolvePill &&
           std::ssize(DataPool::m_CardPool->f_GetCopies(hero.m_iTempleteId, hero.iId)) >= next->iNeedCardNum;
}

PartRedPoint f_CheckTeamEquipRedPoint(const EquipPoolDT* piece, int part) {
    if (!piece) return {.canEquipBetter = f_CheckHasEquipLeft(part)};
    // The price is only asked for below the highest level, as there is no next level to pay for at
    // the top.
    return {.canIntensify = piece->m_lvIntensify < f_GetEquipIntenMax() &&
                            property(eUserAttr_Money) >= f_GetEquipIntenCon(*piece, 1),
            .canEquipBetter = f_CheckHasEquipLeft(part, piece->m_iColour()),
            .canRefine = f_GetIsOpensystem(EM_SysOpenLevel::EquipRefine) && f_CheckEquipRefine(*piece)};
}

PartRedPoint f_CheckTeamTreasureRedPoint(const TreasurePoolDT* treasure, int part) {
    if (!f_GetIsOpensystem(EM_SysOpenLevel::OpenTreasureLevel)) return {};
    if (!treasure) return {.canEquipBetter = f_CheckHasEquipLeft(part)};
    return {.canIntensify = DataPool::m_TreasurePool->f_CheckTreasureUpLevel(*treasure),
            .canEquipBetter = f_CheckHasEquipLeft(part, treasure->m_iImportant()),
            .canRefine = DataPool::m_TreasurePool->f_CheckTreasureRefin(*treasure)};
}

WaysToGrow f_GetWaysToGrow() {
    WaysToGrow ways{.lineup = f_CheckForceRedPoint()};
    for (int position = eFormationPos_Main; position <= eFormationPos_Assist5; ++position) {
        const auto* place = DataPool::m_TeamPool->f_GetForId(position);
        const auto* hero = place ? place->m_CardPoolDT() : nullptr;
        if (!hero) {
            // With no hero there, this call only looks at whether somebody could fill the place.
            ways.lineup |= f_CheckTeamPoolDTRedPoint(place, position);
            continue;
        }
        ways.heroes |= f_CheckTeamCardRedPoint(*hero);
        for (int part = eEquipPart_Weapon; part <= eEquipPart_Belt; ++part) {
            const auto* piece = place->f_GetEquipPoolDT(part);
            const auto found = f_CheckTeamEquipRedPoint(piece, part);
            ways.lineup |= found.canEquipBetter;
            ways.equips |= found.canIntensify;
            // Below the highest level, money is the only other condition of canIntensify, so a
            // false there means that silver is short. With a price of 500 and 300 in hand this is
            // set; at the highest level it isn't. A further condition in f_CheckTeamEquipRedPoint
            // would have to be ruled out here too.
            ways.silver |= piece && piece->m_lvIntensify < f_GetEquipIntenMax() && !found.canIntensify;
        }
    }
    return ways;
}

bool f_CheckWornRedPoint(const EquipPoolDT& piece) {
    return DataPool::m_TeamPool->f_GetTeamPoolDTForEquip(piece.iId) &&
           f_CheckTeamEquipRedPoint(&piece, piece.m_iSite()).canIntensify;
}

bool f_CheckWornRedPoint(const TreasurePoolDT& treasure) {
    // Either treasure part would do here, since the part only affects canEquipBetter and that
    // result is not used.
    return DataPool::m_TeamPool->f_GetTeamPoolDTForEquip(treasure.iId) &&
           f_CheckTeamTreasureRedPoint(&treasure, eEquipPare_MagicLeft).canIntensify;
}
