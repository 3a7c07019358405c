/*
 * Improves the lineup from its page: fills free places, swaps in better heroes, and dresses,
 * trains and refines. A call ends with the first errand it finds. Work in several steps, such as
 * choosing a place and then pressing its button, goes on at the next call from what the page shows
 * as checked. Named counters keep an errand that leads nowhere from coming up forever, and refine
 * and useStones share one of them across two pages.
 */
#include "core/data/Quality.h"
#include "core/data/UserData.h"
#include "core/ui/SystemOpen.h"
#include "equipment/EquipManageParam.h"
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
    // The first place that is both empty and open. A place that isn't open yet is skipped, and a
    // later one may still do.
    for (std::size_t place = 0; place < heroes.size(); ++place)
        if (!heroes[place] && CheckForceItemIsOpen(static_cast<int>(place)))
            return he.touch(page.find(fmt::format("StandBy/{}", place)));
    return false;
}

// Heroes of a better colour than those in the lineup.
bool replaceWeakest(Novice& he, const SceneObject& page) {
    const auto qualityOf = [](const CardPoolDT* hero) { return hero->m_CardDT()->iImportant; };
    // The main position is left out, only the five assistants can be replaced.
    for (int position = eFormationPos_Assist1; position <= eFormationPos_Assist5; ++position) {
        const auto* hero = DataPool::m_TeamPool->f_GetFormationPosCardPoolDT(position);
        const auto isBetter = [&](const auto* other) { return qualityOf(other) > qualityOf(hero); };
        // An empty position has no hero to compare with, so this check has to come before the
        // colours. An equal colour isn't better, or two heroes would take turns forever.
        if (!hero || std::ranges::none_of(DataPool::m_CardPool->f_GetCardLeft(hero), isBetter)) continue;
        const auto place = page.find(fmt::format("Places/{}", position));
        // Takes two calls: the first checks the place, the second finds it checked and presses the
        // button for changing.
        if (he.touchUnlessInVain(place->isOn("checked") ? page.find("BtnChange") : place, Novice::kPatience))
            return true;
    }
    return false;
}

// One hero after the other, and rather all at once than piece by piece. A better piece is the weaker one
// until as much money has gone into it.
bool dressAll(Novice& he, const SceneObject& page) {
    constexpr std::string_view kWearBest = "BtnEquipOneKey", kStrengthen = "BtnIntenOneKey";
    for (int position = eFormationPos_Main; position <= eFormationPos_Assist5; ++position) {
        const auto* dressed = DataPool::m_TeamPool->f_GetForId(position);
        if (!dressed || !dressed->m_iCardId) continue;
        // A 0 stands for a slot with nothing in it. The count covers the first slots up to the
        // belt, so treasures don't matter here.
        const bool isNaked = std::ranges::count(std::span(dressed->m_aEqupId).first(eEquipPart_Belt), 0) > 0;
        const auto place = page.find(fmt::format("Places/{}", position));
        for (const auto button : {kWearBest, kStrengthen}) {
            auto& tries = he.tried(fmt::format("{} of {}", button, position));
            // Each button gets one try for each position until the counters are cleared. Wearing
            // the best needs silver to spare, because new pieces have to be strengthened again,
            // unless a slot is empty. Strengthening has no such condition.
            if (tries || (button == kWearBest && !f_HasSilverToSpare() && !isNaked)) continue;
            // Leaves before the try is counted. The next call comes back to the same position,
            // finds it checked and presses the button.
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
        // The last two conditions are those by which the hero's own page finds stones to buy or an
        // awakening to do. If they differed, he would go there for nothing.
        if (!hero || (!f_CheckTeamCardRedPoint(*hero) && !f_LacksStones(*hero) && !f_CanAwaken(*hero)))
            continue;
        // Counted only for a hero who has something to learn. After two visits the loop goes on to
        // the next position.
        if (++he.tried(fmt::format("training {}", position)) <= Novice::kVisits)
            return he.touch(page.find(fmt::format("Places/{}", position))) &&
                   he.touch(page.find("ModelPoint"));
    }
    return false;
}

std::vector<const EquipPoolDT*> wornPieces() {
    std::vector<const EquipPoolDT*> worn;
    // Empty slots are left out, so callers may use every pointer in the list without a check.
    for (const auto* place : DataPool::m_TeamPool->f_GetAll())
        for (int part = eEquipPart_Weapon; part <= eEquipPart_Belt; ++part)
            if (const auto* piece = place->f_GetEquipPoolDT(part)) worn.push_back(piece);
    return worn;
}
bool openPiece(Novice& he, const SceneObject& page, const EquipPoolDT& piece, std::string_view tab) {
    static constexpr std::array kParts{"BtnWeapon", "BtnArmour", "BtnHelmet", "BtnBelt"};
    // The piece has to be worn by somebody, since its place in the team is used unchecked.
    const int position = DataPool::m_TeamPool->f_GetTeamPoolDTForEquip(piece.iId)->iId;
    return he.touch(page.find(fmt::format("Places/{}", position))) &&
           he.touch(page.find(kParts.at(static_cast<std::size_t>(piece.m_iSite() - 1)))) && he.touch(tab);
}

constexpr int kHolds = 5 * Novice::kLessons;  // of stones that go in, until he sleeps

// The first levels are the cheapest, so it is the turn of the piece that has the fewest.
bool refine(Novice& he, const SceneObject& page) {
    auto worn = wornPieces();
    // What can't be refined has to go first. Otherwise it could stay the lowest and be chosen
    // again and again.
    std::erase_if(worn, [](const auto* piece) { return !f_CheckEquipRefine(*piece); });
    // The check for an empty list has to stand before min_element, whose result is used at once.
    // Of levels 3, 1 and 1 the second piece is taken, the first of the lowest. The counter is only
    // read here, useStones raises it.
    return !worn.empty() && f_GetIsOpensystem(EM_SysOpenLevel::EquipRefine) &&
           he.tried("refining") < kHolds &&
           openPiece(he, page, **std::ranges::min_element(worn, {}, &EquipPoolDT::m_lvRefine),
                     "EquipManage/Btn_Refine");
}
// Where a dot says that his stones suffice for a level, he holds one, and then looks for the next piece.
bool useStones(Novice& he, const SceneObject& page) {
    const auto tab = page.find("Btn_Refine");
    // Without a dot nothing is counted. With one, a call that only opens the tab counts towards
    // the 100 as well.
    if (!f_HasDot(*tab) || ++he.tried("refining") > kHolds) return false;
    if (!tab->isOn("checked")) return he.touch(tab);
    for (std::size_t kind = 1; kind <= kRefineStones; ++kind)
        if (const auto stone = page.find(fmt::format("Refine_Prop{}", kind));
            stone->shown() && !f_IsGrey(*stone)) {
            // Holding goes by path, not by widget. Going back afterwards lets refine choose anew
            // which piece is the lowest.
            he.hold(f_GetPlace(*stone), 3);
            return he.touch(page.find("Btn_Back"));
        }
    return false;
}

// So it is with stars, for which silver suffices.
bool raiseStars(Novice& he, const SceneObject& page) {
    constexpr int kTries = 20;
    auto worn = wornPieces();
    // The limit depends on the piece's colour, so a piece with few stars may already be full.
    std::erase_if(worn,
                  [](const auto* piece) { return piece->m_sstars >= f_GetEquipStarMax(piece->m_iColour()); });
    // The order matters: the counter rises only if there is a piece, silver and an open system,
    // and the lowest piece is looked up only in a list that isn't empty.
    if (worn.empty() || !f_HasSilverToSpare() || !f_GetIsOpensystem(EM_SysOpenLevel::EquipUpStar) ||
        ++he.tried("stars") > Novice::kLessons ||
        !openPiece(he, page, **std::ranges::min_element(worn, {}, &EquipPoolDT::m_sstars),
                   "EquipManage/Btn_UpStars"))
        return false;
    // At most 20 touches, and fewer once the silver has sunk to the reserve, which at level 40 is
    // 160,000. What a single touch returns is ignored.
    for (int i = 0; i < kTries && f_HasSilverToSpare(); ++i) he.touch("EquipManage/UpStar_BtnUp");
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
            // Only a treasure that fits raises the counter, so empty slots and lower colours cost
            // nothing.
            if (treasure && treasure->m_iImportant() >= EM_Important::Oragen &&
                ++he.tried("showing a treasure") <= Novice::kVisits)
                return he.touch(page.find(fmt::format("Places/{}", place->iId))) &&
                       he.touch(page.find(widget));
        }
    return false;
}

const Habit lineUp(LineUpPageParam::page,
                   {standBy, replaceWeakest, dressAll, trainAll, refine, showTreasure, raiseStars}),
    equipment(EquipManageParam::page, {useStones});
}  // namespace
