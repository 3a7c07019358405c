/*
 * Answers the command to use goods. `use` looks up the kind of the stack, pays a key for each
 * piece if that kind is locked, takes the pieces, and then lets the kind's iEffect decide what
 * they give.
 */
#include "core/data/GameConst.h"
#include "items/BaseGoodsPool.h"
#include "standin/Feature.h"
#include "tables/GeneralTables.h"

// Goods that the player uses up.
namespace {
// Compared with iEffect from the goods table, so these numbers, 1 to 5, must stay in step with it.
enum Effect { Energy = 1, Vigor, CrusadeToken, Chest, ChestToChooseFrom };

void restore(Player& player, EM_UserAttrType stamina, int points, int most) {
    // Nothing is cut to fit: with a limit of 100, 90 + 10 passes and 90 + 11 is refused.
    if (player.money(stamina) + points > most) refuse(eOR_ResLimit);
    player.give(EM_ResourceType::Money, stamina, points);
}

void use(Player& player, i64 stack, int count, int choice) {
    const int kind = player.get(kGoods, stack, eOR_ItemError).m_iTempleteId;
    if (const auto lock = tables::m_GoodsLockSC.f_GetSC(kind)) {
        // One key opens one piece, so 5 asked for with 3 keys in hand become 3.
        count = std::min(count, player.has(kGoods, lock->iKey));
        player.pay(EM_ResourceType::Good, lock->iKey, count);
    }
    player.take(kGoods, stack, count, eOR_ItemError);
    const auto& goods = *tables::m_BaseGoodsSC.f_GetSC(kind);
    switch (goods.iEffect) {
        case Energy:
            return restore(player, eUserAttr_Energy, count * goods.iEffectData, GameConst::EnergyMax);
        case Vigor:
            return restore(player, eUserAttr_Vigor, count * goods.iEffectData, GameConst::VigorMax);
        case CrusadeToken:
            return player.give(EM_ResourceType::Money, eUserAttr_CrusadeToken, count * goods.iEffectData);
        case Chest:
        case ChestToChooseFrom:
            while (count-- > 0) player.give(player.roll(goods.iEffectData, choice));
            return;
        default:
            refuse(eOR_ItemError);
    }
}

const Feature items{{CS_UseItem, use}};
}  // namespace
