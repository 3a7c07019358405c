/*
 * Finds the look in which a hero is shown, the sprite of his camp and his coloured name. A dress
 * that he wears comes before his own look, and where no row is found the look stays empty.
 */
#include "toolkit/RoleLook.h"

#include <array>

#include "core/data/GameConst.h"
#include "core/data/ResourceCommonDT.h"
#include "core/ui/UITexts.h"
#include "heroes/CardPool.h"
#include "heroes/FashionableDressPool.h"
#include "tables/HeroTables.h"

namespace {
RoleLook dressed(RowRef<FashionableDressDT> dress) {
    return dress ? RoleLook{dress->iModel, dress->iIcon} : RoleLook{};
}
}  // namespace

// Where a hero is asked for, it may be a dress of the player's.
RoleLook f_GetLookByCardId(int cardId) {
    // The player's own hero is taken from the pool, not the table, so that the dress he wears
    // counts.
    if (cardId == GameConst::PlayerRoleId) {
        const auto* role = DataPool::m_CardPool->mRolePoolDt();
        return role ? f_GetLook(*role) : RoleLook{};
    }
    const auto card = tables::m_CardSC.f_GetSC(cardId);
    return card ? f_GetLook(*card) : dressed(tables::m_FashionableDressSC.f_GetSC(cardId));
}

RoleLook f_GetLook(const CardPoolDT& card) {
    const auto* dress = DataPool::m_FanshionableDressPool->f_GetWorn(card.iId);
    // A dress without a row falls through to the hero's own look.
    if (dress && dress->m_FashionableDressDT()) return dressed(dress->m_FashionableDressDT());
    return card.m_CardDT() ? f_GetLook(*card.m_CardDT()) : RoleLook{};
}

std::string_view f_GetCampSprite(int camp) {
    static constexpr std::array kCamps{"", "Icon_Wei", "Icon_Shu", "Icon_Wu", "Icon_Qun"};
    // Camp 1 gives "Icon_Wei"; 0 and numbers outside the table give an empty name.
    return camp >= 0 && camp < std::ssize(kCamps) ? kCamps[static_cast<std::size_t>(camp)] : "";
}

std::string f_GetCardName(const CardPoolDT& card) {
    const ResourceCommonDT hero(EM_ResourceType::Card, card.m_iTempleteId, 1);
    const int steps = card.m_iEvolveLv();
    // Three steps give the name with " +3" behind it, none the bare name.
    return f_GetImporentForName(hero.mImportant,
                                steps ? fmt::format("{} +{}", hero.mName, steps) : hero.mName);
}
