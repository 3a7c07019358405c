#include "core/data/Quality.h"
#include "core/data/UserData.h"
#include "core/ui/SystemOpen.h"
#include "equipment/EquipPool.h"
#include "equipment/EquipTools.h"
#include "equipment/TreasurePool.h"
#include "heroes/CardPool.h"
#include "heroes/LineUpParams.h"
#include "heroes/TeamRedPoint.h"
#include "tables/TaskTables.h"
#include "tools/novice/Habit.h"

namespace {
bool standBy(Novice& he, const SceneObject& page) {
    if (!page.find("Reinforcements")->shown() || !DataPool::m_CardPool->f_CheckHasCardLeft()) return false;
    const auto& heroes = DataPool::m_TeamPool->m_ReinforceCardId();
    for (std::size_t place = 0; place < heroes.size(); ++place)
        if (!heroes[place] && CheckForceItemIsOpen(static_cast<int>(place)))
            return he.touch(page.find(fmt::format("StandBy/{}", place)));
    return false;
}

// Heroes of a better colour than those in the lineup.
bool replaceWeakest(Novice& he, const SceneObject& page) {
    const auto qualityOf = [](const CardPoolDT* hero) { return hero->m_CardDT()->iImportant; };
    for (int position = eFormationPos_Assist1; position <= eFormationPos_Assist5; ++position) {
        const auto* hero = DataPool::m_TeamPool->f_GetFormationPosCardPoolDT(position);
        const auto isBetter = [&](const auto* other) { return qualityOf(other) > qualityOf(hero); };
        if (!hero || std::ranges::none_of(DataPool::m_CardPool->f_GetCardLeft(hero), isBetter)) continue;
        const auto place = page.find(fmt::format("Places/{}", position));
        if (he.touchUnlessInVain(place->isOn("checked") ? page.find("BtnChange") : place, Novice::kPatience))
            return true;
    }
    return false;
}

// One hero after the other, and rather all at once than piece by piece. A better piece is the weaker one
// until as much money has gone into it.
bool dressAll(Novice& he, const SceneObject& page) {
    constexpr std::string_view kWearBest = "BtnEquipOneKey", kStrengthen = "BtnIntenOneKey";
    const int level = f_GetOwn(eUserAttr_Level);
    const bool isRich = f_GetOwn(eUserAttr_Money) > 100 * level * level;
    for (int position = eFormationPos_Main; position <= eFormationPos_Assist5; ++position) {
        const auto* dressed = DataPool::m_TeamPool->f_GetForId(position);
        if (!dressed || !dressed->m_iCardId) continue;
        const bool isNaked = std::ranges::count(std::span(dressed->m_aEqupId).first(eEquipPart_Belt), 0) > 0;
        const auto place = page.find(fmt::format("Places/{}", position));
        for (const auto button : {kWearBest, kStrengthen}) {
            auto& tries = he.tried(fmt::format("{} of {}", button, position));
            if (tries || (button == kWearBest && !isRich && !isNaked)) continue;
            if (!place->isOn("checked")) return he.touch(place);
            ++tries;
            if (he.touch(page.find(button))) return true;
        }
    }
    return false;
}

bool trainAll(Novice& he, const SceneObject& page) {
    for (int position = eFormationPos_Main; position <= eFormationPos_Assist5; ++position) {
        const auto* hero = DataPool::m_TeamPool->f_GetFormationPosCardPoolDT(position);
        if (!hero || (!f_CheckTeamCardRedPoint(*hero) && !f_LacksStones(*hero))) continue;
        if (++he.tried(fmt::format("training {}", position)) <= Novice::kVisits)
            return he.touch(page.find(fmt::format("Places/{}", position))) &&
                   he.touch(page.find("ModelPoint"));
    }
    return false;
}

// The first levels are the cheapest, so it is the turn of the piece that has the fewest.
const EquipPoolDT* leastRefined() {
    std::vector<const EquipPoolDT*> worn;
    for (const auto* place : DataPool::m_TeamPool->f_GetAll())
        for (int part = eEquipPart_Weapon; part <= eEquipPart_Belt; ++part)
            if (const auto* piece = place->f_GetEquipPoolDT(part)) worn.push_back(piece);
    return worn.empty() ? nullptr : *std::ranges::min_element(worn, {}, &EquipPoolDT::m_lvRefine);
}
bool refine(Novice& he, const SceneObject& page) {
    static constexpr std::array kParts{"BtnWeapon", "BtnArmour", "BtnHelmet", "BtnBelt"};
    const auto stones = f_GetRefineStones();
    const auto stone = std::ranges::find_if(stones, [](int kind) { return f_GetStock(kind) > 0; });
    const auto* piece = leastRefined();
    if (stone == stones.end() || !piece || !f_GetIsOpensystem(EM_SysOpenLevel::EquipRefine) ||
        ++he.tried("refining") > Novice::kLessons)
        return false;
    const int position = DataPool::m_TeamPool->f_GetTeamPoolDTForEquip(piece->iId)->iId;
    if (!he.touch(page.find(fmt::format("Places/{}", position))) ||
        !he.touch(page.find(kParts.at(static_cast<std::size_t>(piece->m_iSite() - 1)))) ||
        !he.touch("EquipManage/Btn_Refine"))
        return false;
    he.hold(fmt::format("EquipManage/Refine_Prop{}", 1 + (stone - stones.begin())), 3);
    return he.touch("EquipManage/Btn_Back");
}

// The main task asks for it, and only an orange one can be refined.
bool showTreasure(Novice& he, const SceneObject& page) {
    const auto task = f_GetOpenTask();
    if (!task || task->iCondition != EM_DailyTaskCondition::TreasureRefine) return false;
    for (const auto* place : DataPool::m_TeamPool->f_GetAll())
        for (const auto& [part, widget] :
             {std::pair{eEquipPare_MagicLeft, "BtnMagicLeft"}, {eEquipPare_MagicRight, "BtnMagicRight"}}) {
            const auto* treasure = place->f_GetTreasurePoolDT(part);
            if (treasure && treasure->m_iImportant() >= EM_Important::Oragen &&
                ++he.tried("showing a treasure") <= Novice::kVisits)
                return he.touch(page.find(fmt::format("Places/{}", place->iId))) &&
                       he.touch(page.find(widget));
        }
    return false;
}

const Habit lineUp(LineUpPageParam::page,
                   {standBy, replaceWeakest, dressAll, trainAll, refine, showTreasure});
}  // namespace
