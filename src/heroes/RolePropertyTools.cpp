#include "heroes/RolePropertyTools.h"

#include "tables/EquipTables.h"

namespace {
constexpr int kMostSkyLevels = 13;

// The talents of the steps that he has taken.
RoleProperty talents(const CardPoolDT& hero) {
    constexpr int kHimself = 1;
    RoleProperty sum;
    for (int step = hero.m_iEvolveLv(); step > 0; --step) {
        const auto* evolve = tables().m_CardEvolveSC.f_GetSC(hero.m_iTempleteId * 100 + step);
        const auto* talent = evolve ? tables().m_CardTalentSC.f_GetSC(evolve->iTalentId) : nullptr;
        if (talent && talent->iTarget == kHimself) sum += talent->aProperty;
    }
    // TODO(heroes): those in the lineup share theirs with all, or with their camp.
    return sum;
}

RoleProperty awakening(const CardPoolDT& hero) {
    RoleProperty sum;
    if (const auto* level = tables().m_AwakenCardSC.f_GetSC(hero.m_iLvAwaken)) {
        sum += level->aAddPro;
        sum += level->aStarPro;
    }
    for (const int item : hero.f_GetAwakenEquips())
        if (const auto* equip = tables().m_AwakenEquipSC.f_GetSC(item)) sum += equip->aAddPro;
    return sum;
}

RoleProperty artifact(const CardPoolDT& hero) {
    RoleProperty sum;
    if (const auto* level = tables().m_ArtifactSC.f_GetSC(hero.m_ArtifactLv)) {
        sum.f_AddProperty(RoleProperty::Hp, level->iHp);
        sum.f_AddProperty(RoleProperty::Atk, level->iAtk);
        sum.f_AddProperty(RoleProperty::Def, level->iDef);
        sum.f_AddProperty(RoleProperty::MDef, level->iMagDef);
    }
    return sum;
}
}  // namespace

RoleProperty f_GetBaseEvolevProperty(const CardPoolDT& hero) {
    RoleProperty base;
    const auto* card = hero.m_CardDT();
    if (!card) return base;
    const int gains = hero.m_iLv - 1;
    base.f_AddProperty(RoleProperty::Atk, card->iInitAtk + card->iAddAtk * gains);
    base.f_AddProperty(RoleProperty::Hp, card->iInitHP + card->iAddHP * gains);
    base.f_AddProperty(RoleProperty::Def, card->iInitPhyDef + card->iAddDef * gains);
    base.f_AddProperty(RoleProperty::MDef, card->iInitMagDef + card->iAddMagDef * gains);
    return base;
}

RoleProperty f_CountSkyDesnityForSkyLevel(int level) {
    RoleProperty sum;
    for (int id = 1; id <= std::min(level, kMostSkyLevels); ++id)
        if (const auto* row = tables().m_SkyDesnitySC.f_GetSC(id)) sum += row->aSkyDestinyPro;
    return sum;
}

RoleProperty f_Disp(const CardPoolDT& hero, const RoleProperty& worn) {
    RoleProperty sum = f_GetBaseEvolevProperty(hero);
    sum += talents(hero);
    sum += awakening(hero);
    sum += artifact(hero);
    sum += f_CountSkyDesnityForSkyLevel(hero.uSkyDestinyLv);
    sum += worn;
    // TODO(heroes): fates, the formations, the dress, tactics and the aura of the camp.
    // TODO(guild): the skills of the guild.
    // TODO(activities): month cards.
    return sum;
}
