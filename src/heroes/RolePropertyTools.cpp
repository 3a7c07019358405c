/*
 * Adds up a hero's properties from the game's tables and the player's pools. f_Disp is the whole
 * sum: it begins with f_GetOwnProperty, then adds what the lineup shares, fates, a tactic, month
 * cards, formation stars, a dress, the worn equipment and the legion's skills. The other sums can
 * be asked for alone, with a hero, lineup or level that is only supposed, to learn what a step
 * would bring. A missing table row adds nothing. f_ShowChange and f_GetProText turn finished sums
 * into something the player reads.
 */
#include "heroes/RolePropertyTools.h"

#include <cmath>
#include <map>

#include "activities/ActivityCommonData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "guild/LegionSkillPool.h"
#include "heroes/BattleFormPool.h"
#include "heroes/FashionableDressPool.h"
#include "heroes/TariningAndTacticalPool.h"
#include "heroes/TeamPool.h"
#include "tables/EquipTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "ui/AddProTripParam.h"

namespace {
constexpr int kMostSkyLevels = 13;
using Heroes = std::vector<const CardPoolDT*>;

// Of the steps that he has taken.
std::vector<RowRef<CardTalentDT>> talentsOf(const CardPoolDT& hero) {
    // The row's id is the template times 100 plus the step, so template 1203 at step 2 reads row
    // 120302, then 120301. Steps must stay below 100, or they would run into the next template's
    // rows. A hero at step 0 has no talents.
    std::vector<RowRef<CardTalentDT>> talents;
    for (int step = hero.m_iEvolveLv(); step > 0; --step) {
        const auto evolve = tables::m_CardEvolveSC.f_GetSC(hero.m_iTempleteId * 100 + step);
        const auto talent = evolve ? tables::m_CardTalentSC.f_GetSC(evolve->iTalentId) : nullptr;
        if (talent) talents.push_back(talent);
    }
    return talents;
}

// A target above All names a camp: camp 1 is target 3, camp 2 is target 4. Himself is counted in
// f_GetOwnProperty, the others in sharedTalents, so no talent is added twice.
enum TalentTarget { Himself = 1, All };  // then the camps

// What the lineup shares with all heroes or with those of his camp. He counts as he is given, for he may be
// what a step would make of him.
RoleProperty sharedTalents(const CardPoolDT& hero, const Heroes& lineup) {
    RoleProperty sum;
    const int camp = hero.m_CardDT() ? hero.m_CardDT()->iCardCamp : int{eCardMain};
    // A hero who is not in the lineup still gains by the talents of those who are, but his own
    // shared talents are then left out.
    for (const auto* friendly : lineup)
        for (const auto talent : talentsOf(friendly->iId == hero.iId ? hero : *friendly))
            if (talent->iTarget == All || talent->iTarget == All + camp) sum += talent->aProperty[0];
    return sum;
}

RoleProperty awakening(const CardPoolDT& hero) {
    RoleProperty sum;
    if (const auto level = tables::m_AwakenCardSC.f_GetSC(hero.m_iLvAwaken)) {
        sum += level->aAddPro;
        sum += level->aStarPro;
    }
    // Equipment counts by itself, even where the awakening level has no row.
    for (const int item : hero.f_GetAwakenEquips())
        if (const auto equip = tables::m_AwakenEquipSC.f_GetSC(item)) sum += equip->aAddPro;
    return sum;
}

RoleProperty artifact(const CardPoolDT& hero) {
    RoleProperty sum;
    if (const auto level = tables::m_ArtifactSC.f_GetSC(hero.m_ArtifactLv)) {
        sum.f_AddProperty(RoleProperty::Hp, level->iHp);
        sum.f_AddProperty(RoleProperty::Atk, level->iAtk);
        sum.f_AddProperty(RoleProperty::Def, level->iDef);
        sum.f_AddProperty(RoleProperty::MDef, level->iMagDef);
    }
    return sum;
}

RoleProperty fates(const CardPoolDT& hero) {
    RoleProperty sum;
    for (const auto& [fate, isOk] : DataPool::m_TeamPool->f_GetCardFate(hero))
        if (isOk) sum += fate->aAttr;
    return sum;
}

// The more heroes of a camp the lineup has, the better for all.
RoleProperty auras(const Heroes& lineup) {
    // Heroes without a table row belong to no camp and are not counted. Each camp is asked for
    // once with its full count: three heroes of camp 1 and two of camp 2 give the aura of (1, 3)
    // plus that of (2, 2).
    std::map<int, int> heroes;
    for (const auto* hero : lineup)
        if (hero->m_CardDT()) ++heroes[hero->m_CardDT()->iCardCamp];
    RoleProperty sum;
    for (const auto& [camp, count] : heroes) sum += f_GetAuraProperty(camp, count);
    return sum;
}

RoleProperty monthCards() {
    RoleProperty sum;
    for (const auto card : {Card25, Card50})
        if (DataPool::m_ActivityCommonData->f_GetMonthCard(card).f_IsBought())
            sum += f_GetMonthCardProperty(card);
    return sum;
}
}  // namespace

RoleProperty f_GetBaseEvolevProperty(const CardPoolDT& hero) {
    RoleProperty base;
    const auto card = hero.m_CardDT();
    if (!card) return base;
    // Each step multiplies by 1.15, so step 2 makes 1.3225. With 100 at first, 10 per level and
    // level 11 that is (100 + 10 * 10) * 1.3225 = 264.5, stored as 264. The fraction is cut once,
    // at the end; cutting earlier would give other numbers.
    const double evolved = std::pow(1.15, hero.m_iEvolveLv());
    const auto add = [&](int property, int atFirst, int perLevel) {
        const double value = (atFirst + perLevel * (hero.m_iLv - 1.0)) * evolved;
        base.f_AddProperty(property, static_cast<std::int64_t>(value));
    };
    add(RoleProperty::Atk, card->iInitAtk, card->iAddAtk);
    add(RoleProperty::Hp, card->iInitHP, card->iAddHP);
    add(RoleProperty::Def, card->iInitPhyDef, card->iAddDef);
    add(RoleProperty::MDef, card->iInitMagDef, card->iAddMagDef);
    return base;
}

RoleProperty f_GetOwnProperty(const CardPoolDT& hero) {
    RoleProperty sum = f_GetBaseEvolevProperty(hero);
    // Talents for others are skipped here, for f_GetTeamProperty brings them.
    for (const auto talent : talentsOf(hero))
        if (talent->iTarget == Himself) sum += talent->aProperty;
    sum += awakening(hero);
    sum += artifact(hero);
    sum += f_CountSkyDesnityForSkyLevel(hero.uSkyDestinyLv);
    return sum;
}

RoleProperty f_GetTeamProperty(const CardPoolDT& hero, const Heroes& lineup) {
    return sharedTalents(hero, lineup) += auras(lineup);
}

RoleProperty f_CountSkyDesnityForSkyLevel(int level) {
    RoleProperty sum;
    // Levels add up: level 5 takes rows 1 to 5. Above kMostSkyLevels nothing more is gained, and
    // level 0 gives an empty sum.
    for (int id = 1; id <= std::min(level, kMostSkyLevels); ++id)
        if (const auto row = tables::m_SkyDesnitySC.f_GetSC(id)) sum += row->aSkyDestinyPro;
    return sum;
}

RoleProperty f_GetAuraProperty(int camp, int heroes) {
    RoleProperty sum;
    for (const auto& aura : tables::m_AuraCampSC.f_GetAll()) {
        // Lower auras stay in force beside the higher ones. If a camp has auras for 2 and for 4
        // heroes, three heroes get the first and four get both.
        if (aura.iCamp != camp || aura.iLevel > heroes) continue;
        // The text holds parts divided by "#", each a property id and its value. A part that is
        // not exactly two numbers is passed over.
        for (const auto& bonus : BaseTools::f_String2ArrayString(aura.szParam, "#"))
            if (const auto pair = BaseTools::f_String2ArrayInt(bonus); pair.size() == 2)
                sum.f_AddProperty(pair[0], pair[1]);
    }
    return sum;
}

RoleProperty f_GetDestinyAddProperty(int lastStar) {
    RoleProperty sum;
    for (const auto& star : tables::m_BattleFormationsSC.f_GetAll())
        if (star.iId <= lastStar) sum += star.attr;
    return sum;
}

RoleProperty f_GetTacticalProperty(const CardPoolDT& hero, i32 learned) {
    // Goes down from the tactic learned last, so the first match is the highest of its kind. With
    // 37 learned it looks at 37 to 28, with 4 at 4 to 1, and with 0 at none.
    for (int id = learned; id > std::max<int>(learned - 10, 0); --id) {
        const auto tactic = tables::m_TacticalSC.f_GetSC(id);
        if (tactic && tactic->iSkillType == hero.m_TacticalId) return RoleProperty() += tactic->property;
    }
    return {};
}

RoleProperty f_GetMonthCardProperty(int card) {
    // A card other than Card25 is taken for the perpetual one.
    const int row = card == Card25 ? EM_GameNameParamType::MonthCard : EM_GameNameParamType::PerpetualCard;
    RoleProperty sum;
    for (const int property : {RoleProperty::AddAtk, RoleProperty::AddHp})
        sum.f_AddProperty(property, GameTools::f_GetGameParam(row).iParam1);
    return sum;
}

// Only the hero and `worn` can be supposed; the rest is what the player has at the moment. Nothing
// here checks that the hero stands in the lineup, so one outside it is reckoned with its talents
// and auras too.
RoleProperty f_Disp(const CardPoolDT& hero, const RoleProperty& worn) {
    RoleProperty sum = f_GetOwnProperty(hero);
    sum += f_GetTeamProperty(hero, DataPool::m_TeamPool->f_GetHeroes());
    sum += fates(hero);
    sum += f_GetTacticalProperty(hero, DataPool::m_TariningAndTacticalPool->TacticalInfo_maxFormatId());
    sum += monthCards();
    sum += f_GetDestinyAddProperty(DataPool::m_BattleFormPool->iDestinyProgress);
    const auto* dress = DataPool::m_FanshionableDressPool->f_GetWorn(hero.iId);
    if (dress && dress->m_FashionableDressDT()) sum += dress->m_FashionableDressDT()->aProperty;
    sum += worn;
    sum += DataPool::m_LegionSkillPool->f_GetLegionSkillAddProperty();
    return sum;
}

void f_ShowChange(const RoleProperty& before, const RoleProperty& after) {
    AddProTripParam told;
    // Property ids begin at 1 and stop before End. Losses are listed as negative changes, equal
    // values not at all, and the page opens even if the list stays empty.
    for (int id = 1; id < RoleProperty::End; ++id)
        if (const auto change = after.f_GetProperty(id) - before.f_GetProperty(id))
            told.changes.push_back({id, change});
    f_OpenPage(told);
}

std::string f_GetProText(const RoleProperty& property) {
    std::string text;
    for (int id = 1; id < RoleProperty::End; ++id)
        if (const auto value = static_cast<int>(property.f_GetProperty(id)))
            text += fmt::format("{}{} +{}", text.empty() ? "" : ", ", f_GetProName(id),
                                f_GetPercentagePro(id, value));
    return text;
}
