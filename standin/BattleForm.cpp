/*
 * Lights the stars of the battle formations in order and lets them strengthen all heroes of the
 * player. Only the last star is kept, in kStars, since those before it follow from the order.
 * lightNext pays for the next one, stores it and then brings what its row promises: a better own
 * hero, goods, or both. The rule in starlight reads the same record whenever a lineup is counted.
 */
#include "heroes/BattleFormPool.h"
#include "heroes/RolePropertyTools.h"
#include "standin/Battle.h"
#include "standin/Feature.h"
#include "tables/HeroTables.h"
#include "tables/TaskTables.h"

// The battle formations, whose stars are lit one after another.
namespace {

const KeptRecord<i32> kStars{"stars", SC_BattleForm};  // the one lit last

const Strength starlight([](Player& player, const CardPoolDT&) {
    return f_GetDestinyAddProperty(player[kStars]);
});

void tellStars(Player& player) { player.tell(SC_BattleForm, player[kStars]); }

// The player's own hero becomes one of that quality, as far evolved as he was.
void promote(Player& player, int quality) {
    auto& hero = player.hero();
    for (const auto& card : tables::m_CardSC.f_GetAll())
        if (card.iCardType == 1 && card.iImportant == quality && card.iId % 2 == hero.m_iTempleteId % 2) {
            // The evolved id moves by a hundred for each step of the template, so it must change
            // while the old template is still known. From template 1001 to 1003, an evolved id of
            // 100105 becomes 100305.
            if (hero.m_iEvolveId) hero.m_iEvolveId = hero.m_iEvolveId + (card.iId - hero.m_iTempleteId) * 100;
            hero.m_iTempleteId = card.iId;
        }
}

void lightNext(Player& player) {
    auto& last = player[kStars];
    const auto star = tables::m_BattleFormationsSC.f_GetSC(last + 1);
    // After the last star there is no further row, and that is refused in the same way as a level
    // that is too low.
    if (!star || !player.isOpen(EM_SysOpenLevel::BattleFormLevel)) refuse(eOR_LevelLimit);
    player.pay(EM_ResourceType::Good, star->iActivePorpID, star->iActivePorpCount);
    last = star->iId;
    if (star->iRoleQuality) promote(player, star->iRoleQuality);
    // Drop and fixed goods can both come from one star and then go out as a single award.
    Things gains = star->iDropID ? player.roll(star->iDropID) : Things();
    if (star->iPropID)
        gains.push_back(
            {{static_cast<std::uint8_t>(EM_ResourceType::Good)}, {star->iPropID}, {star->iPropCount}});
    if (!gains.empty()) player.award(eAward_BattleFormation, gains);
    player.did<EM_DailyTaskCondition::BattleForm>();
}

// Sets only the number: no hero is promoted and no award given for these stars. The next one to
// light is 15.
void beginRich(Player& player) { player[kStars] = 14; }

const Feature battleForm{
    {SampleMade, beginRich}, {CS_QueryBattleFormation, tellStars}, {CS_BattleFormation, lightNext}};
}  // namespace
