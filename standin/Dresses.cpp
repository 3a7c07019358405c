#include "standin/Feature.h"

// The dresses of the player's own hero.
namespace {
void wear(Player& player, i64 dress, i64 hero) {
    for (const auto& other : player[kDresses])
        if (other.m_iCaridId == hero) refuse(eOR_CardError);  // one has to come off before the next
    if (hero != player.hero().iId) refuse(eOR_CardError);
    player.get(kDresses, dress, eOR_NotUserRecord).m_iCaridId = hero;
}

void takeOff(Player& player, i64 dress) { player.get(kDresses, dress, eOR_NotUserRecord).m_iCaridId = 0; }

const Feature dresses{{CS_FashionEquip, wear}, {CS_FashionUnequip, takeOff}};
}  // namespace
