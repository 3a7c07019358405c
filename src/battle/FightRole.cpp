#include "battle/FightRole.h"

#include <algorithm>

#include "core/data/HeroName.h"
#include "framework/util/BaseTools.h"
#include "tables/HeroTables.h"
#include "tables/SCPool.h"
#include "tables/SkillTables.h"

namespace {
constexpr int kOwnSkill = 2;

std::vector<RowRef<MagicDT>> magicsOf(const MonsterDT& monster) {
    std::vector<RowRef<MagicDT>> magics;
    for (const int id : BaseTools::f_String2ArrayInt(monster.szModelMagic))
        if (const auto magic = tables().m_MagicSC.f_GetSC(id)) magics.push_back(magic);
    return magics;
}
std::vector<RowRef<MagicDT>> magicsOf(const CardDT& card) {
    const auto all = tables().m_MagicSC.m_aMagicDT(card);
    return {all.begin(), std::ranges::find(all, nullptr)};
}
}  // namespace

int FightRole::f_GetMostAnger() const {
    const auto own = std::ranges::find(magics, kOwnSkill, &MagicDT::iClass);
    return own == magics.end() ? 0 : (*own)->iMp;
}

FightRole FightRole::f_Find(const FightRoleMsg& role, std::string_view playerName) {
    if (role.isMonster) {
        const auto& monster = *tables().m_MonsterSC.f_GetSC(role.templateId);
        return {std::string(monster.szName), monster.iId / kMonsterLevels,           monster.iImportant,
                monster.iCardCamp,           f_GetLookByModelId(monster.iStatelId1), magicsOf(monster)};
    }
    const auto& card = *tables().m_CardSC.f_GetSC(role.templateId);
    const auto dress = tables().m_FashionableDressSC.f_GetSC(role.dressId);
    return {f_GetHeroName(card, playerName),
            card.iId,
            card.iImportant,
            card.iCardCamp,
            dress ? RoleLook{dress->iModel, dress->iIcon} : f_GetLook(card),
            magicsOf(card)};
}
