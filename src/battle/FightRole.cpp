#include "battle/FightRole.h"

#include <algorithm>

#include "core/data/HeroName.h"
#include "framework/util/BaseTools.h"
#include "tables/HeroTables.h"
#include "tables/SkillTables.h"

namespace {
constexpr int kOwnSkill = 2;

// Joint skills name heroes. A monster is the one whose model it has.
int heroLike(const MonsterDT& monster) {
    const auto heroes = tables::m_CardSC.f_GetAll();
    const auto found = std::ranges::find(heroes, monster.iStatelId1, f_GetModelId);
    return found == heroes.end() ? 0 : found->iId;
}

std::vector<RowRef<MagicDT>> magicsOf(const CardDT& card) {
    const auto all = tables::m_MagicSC.m_aMagicDT(card);
    return {all.begin(), std::ranges::find(all, nullptr)};
}
}  // namespace

int FightRole::f_GetMostAnger() const {
    const bool hasSkill = std::ranges::any_of(magics, [](auto magic) { return magic->iClass == kOwnSkill; });
    return hasSkill ? kFullAnger : 0;
}

FightRole FightRole::f_Find(const FightRoleMsg& role, std::string_view playerName) {
    if (role.isMonster) {
        const auto monster = tables::m_MonsterSC.f_GetSC(role.templateId);
        if (!monster) return {};
        return {std::string(monster->szName),
                heroLike(*monster),
                monster->iImportant,
                monster->iCardCamp,
                f_GetLookByModelId(monster->iStatelId1),
                tables::m_MagicSC.f_GetListed(monster->szModelMagic)};
    }
    const auto card = tables::m_CardSC.f_GetSC(role.templateId);
    if (!card) return {};
    const auto dress = tables::m_FashionableDressSC.f_GetSC(role.dressId);
    return {f_GetHeroName(*card, playerName),
            card->iId,
            card->iImportant,
            card->iCardCamp,
            dress ? RoleLook{dress->iModel, dress->iIcon} : f_GetLook(*card),
            magicsOf(*card)};
}
