/*
 * Works out from the tables and the player's goods what improving equipment and treasures costs
 * and what it brings. Many lookups build a row's key from a template or quality and a level, and
 * the calculations turn that row into an amount or a bonus. f_DispEquip joins the bonuses of one
 * piece; f_DispWorn adds those of a whole lineup place, with its sets and masters. Nothing here
 * spends anything or changes a piece, so the panels can call it at each redraw.
 */
#include "equipment/EquipTools.h"

#include <ranges>

#include "core/data/Quality.h"
#include "core/data/UserData.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "tables/EquipTables.h"
#include "tables/GeneralTables.h"

namespace {
constexpr int kTreasureRefineMax = 20;

// Works on its own copy of the array, so the table's row stays as it is. Level 0 gives zeros.
TwoProperties times(TwoProperties properties, i16 level) {
    for (auto& property : properties) property.iPro *= level;
    return properties;
}

RowRef<EquipUpStarDT> starOf(const EquipPoolDT& piece, int star) {
    // Two digits of the key are for the star: template 1203 with star 2 reads row 120302.
    return tables::m_EquipUpStarSC.f_GetSC(piece.m_iTempleteId * 100 + star);
}

// Each set of which he wears two pieces or more.
RoleProperty sets(const TeamPoolDT& place) {
    RoleProperty sum;
    std::vector<RowRef<SetEquipDT>> counted;
    for (int part = eEquipPart_Weapon; part <= eEquipPart_Belt; ++part) {
        const auto* piece = place.f_GetEquipPoolDT(part);
        const auto set = piece ? tables::m_SetEquipSC.f_GetSCByEquipId(piece->m_iTempleteId) : nullptr;
        // The loop goes over pieces, so a set turns up once for each piece of it that is worn.
        // Without this list its bonus would be added as many times.
        if (!set || std::ranges::find(counted, set) != counted.end()) continue;
        counted.push_back(set);
        const auto worn = std::ranges::count(place.f_GetSetIsOk(*set), true);
        // The bonuses add up: three pieces give twoPro and threePro, four give all three.
        if (worn >= 2) sum += set->twoPro;
        if (worn >= 3) sum += set->threePro;
        if (worn >= 4) sum += set->aFourPro;
    }
    return sum;
}

RoleProperty masters(const TeamPoolDT& place) {
    using enum EM_MasterType;
    RoleProperty sum;
    // Just the row of the level reached counts for each type; those of lower levels aren't added.
    for (const auto type : {EquipIntensify, EquipRefine, TreasureIntensify, TreasureRefine})
        if (const auto master = f_GetMasterDT(type, f_GetMasterLevel(type, place))) sum += master->aPro;
    return sum;
}
}  // namespace

int f_GetEquipIntenMax() {
    // A player of level 30 can strengthen to 60, unless the table has fewer rows.
    return std::min<int>(tables::m_EquipIntensifyConsumeSC.size(),
                         2 * DataPool::m_UserData->f_GetProperty(eUserAttr_Level));
}

int f_GetEquipIntenCon(const EquipPoolDT& piece, int times) {
    // The cost columns begin with Green as column 0. A quality outside the columns adds no money.
    const int column = piece.m_iColour() - EM_Important::Green;
    int money = 0;
    for (int level = 1; level <= times; ++level) {
        // Rows belong to the level that is reached: from level 10, five times reads rows 11 to 15.
        // A single missing row makes the whole result 0, not a partial sum.
        const auto step = tables::m_EquipIntensifyConsumeSC.f_GetSC(piece.m_lvIntensify + level);
        if (!step) return 0;
        if (column >= 0 && column < std::ssize(step->iCost)) money += step->iCost[column];
    }
    return money;
}

std::vector<int> f_GetRefineStones() {
    constexpr int kEquipRefineExp = 7;
    auto stones = f_GetGoodsForEffect(kEquipRefineExp);
    // Callers keep arrays of kRefineStones entries and index them by a stone's place in this list,
    // so it must not be longer.
    if (stones.size() > kRefineStones) stones.resize(kRefineStones);
    return stones;
}

// The id must have a row among the goods, because the row is read unchecked.
int f_GetRefineStoneExp(int stone) { return tables::m_BaseGoodsSC.f_GetSC(stone)->iEffectData; }

std::string f_GetExpText(int exp) { return fmt::format("+{} EXP", dotted(exp)); }

// One that is worth more than is lacking ends it. Where the weaker ones don't suffice, one more of the last
// kind that he has left does.
std::vector<EquipPool::Stones> f_ChooseRefineStones(std::int64_t exp) {
    std::vector<EquipPool::Stones> chosen;
    // Each kind stays in the result, with 0 if it isn't needed.
    for (const int stone : f_GetRefineStones()) chosen.push_back({{stone}, {0}});
    EquipPool::Stones* left = nullptr;
    // Starts from the last kind. For 1250, with three stones of 500 and five of 100, it takes two
    // of 500, then two of 100, and 50 are lacking; the step after the loop makes that three of
    // 100, 1300 in all.
    for (auto& kind : chosen | std::views::reverse) {
        const int has = f_GetGoodNum(EM_ResourceType::Good, kind.iGoods),
                  worth = f_GetRefineStoneExp(kind.iGoods);
        if (exp < 1 || has < 1 || worth < 1) continue;
        // At least one is taken even if it is worth more than is lacking. That makes exp negative,
        // and the remaining kinds are skipped.
        kind.iNum = static_cast<int>(std::clamp<std::int64_t>(exp / worth, 1, has));
        exp -= std::int64_t{kind.iNum} * worth;
        if (kind.iNum < has) left = &kind;
    }
    // When a kind has stones over, what is lacking is less than one of them brings, so a single
    // one suffices. If none has any over, all his stones are chosen and may still fall short.
    if (exp > 0 && left) left->iNum = left->iNum + 1;
    return chosen;
}

int f_GetEquipRefineExp(int colour, int refineLv) {
    // The key names the level to be reached: colour 4 at refine level 9 reads row 4010.
    const auto step = tables::m_EquipConsumeSC.f_GetSC(colour * 1000 + refineLv + 1);
    return step ? step->iRefineExp : 0;
}

bool f_CheckEquipRefine(const EquipPoolDT& piece) {
    // At the highest level the need is 0, and the answer is then no, however many stones he has.
    const int need =
        piece.m_lvRefine < kRefineMost ? f_GetEquipRefineExp(piece.m_iColour(), piece.m_lvRefine) : 0;
    std::int64_t exp = piece.m_iexpRefine;
    for (const int stone : f_GetRefineStones())
        exp += std::int64_t{f_GetGoodNum(EM_ResourceType::Good, stone)} * f_GetRefineStoneExp(stone);
    return need > 0 && exp >= need;
}

int f_GetEquipStarMax(int colour) {
    return colour == EM_Important::Red ? 5 : colour == EM_Important::Oragen ? 3 : 0;
}

RowRef<EquipUpStarDT> f_GetEquipUpStar(const EquipPoolDT& piece) {
    // With all stars there is no next row, so the last one serves and callers still get a property
    // to show.
    const bool hasAll = piece.m_sstars == f_GetEquipStarMax(piece.m_iColour());
    return starOf(piece, hasAll ? piece.m_sstars : piece.m_sstars + 1);
}

std::string f_GetStarSucRate(const EquipPoolDT& piece) {
    constexpr int kVeryLow = 1901;
    constexpr std::array kBands{3000, 5000, 7000, 9000};  // from very low to very high
    constexpr int kLuckStep = 150, kRateForLuck = 500;
    const auto next = f_GetEquipUpStar(piece);
    if (!next) return {};
    // Only whole steps of luck count: 320 makes two steps and adds 1000 to the rate.
    const int rate = next->iInitial + piece.m_slucky / kLuckStep * kRateForLuck;
    // A rate equal to a limit stays in the lower band. 3000 gives text 1901, 3500 gives 1902 and
    // anything above 9000 gives 1905, so the five texts must have consecutive ids.
    return tr(kVeryLow + static_cast<int>(std::ranges::lower_bound(kBands, rate) - kBands.begin()));
}

RowRef<TreasureUpConsumeDT> f_GetTreasureUpDT(int important, int level) {
    for (const auto& step : tables::m_TreasureUpConsumeSC.f_GetAll())
        if (step.iImportant == important && step.iLV == level) return &step;
    return nullptr;
}

int f_GetTreasureIntenManx(int important) {
    int max = -1;
    // The last matching row wins, so the result relies on the rows standing in rising order of
    // level. A quality without rows gives -1.
    for (const auto& step : tables::m_TreasureUpConsumeSC.f_GetAll())
        if (step.iImportant == important) max = step.iLV;
    return max;
}

RowRef<TreasureRefineConsumeDT> f_GetTreasureRefinePillNum(const TreasurePoolDT& treasure) {
    if (treasure.m_lvRefine >= kTreasureRefineMax) return nullptr;
    return tables::m_TreasureRefineConsumeSC.f_GetSC(treasure.m_iTempleteId * 100 + treasure.m_lvRefine + 1);
}

PropertyBonus f_GetEquipIntenPro(const EquipPoolDT& piece) {
    const auto row = piece.m_EquipDT();
    if (!row) return {};
    // Level 1 gives just the starting value; level 5 adds iAddPro four times.
    return {row->iIntenProId, row->iStartPro + row->iAddPro * (piece.m_lvIntensify - 1)};
}

TwoProperties f_GetEquipRefinePro(const EquipPoolDT& piece) {
    return piece.m_EquipDT() ? times(piece.m_EquipDT()->aRefinPro, piece.m_lvRefine) : TwoProperties{};
}

PropertyBonus f_GetEquipStarPro(const EquipPoolDT& piece) {
    PropertyBonus sum{};
    for (int star = 1; star <= piece.m_sstars; ++star)
        if (const auto row = starOf(piece, star))
            sum = {row->pro.iProId, sum.iPro + row->pro.iPro + row->iAddNum};
    return sum;
}

PropertyBonus f_GetEquipNextStarPro(const EquipPoolDT& piece) {
    const auto next = starOf(piece, piece.m_sstars + 1);
    // A row that needs no experience is turned away before the division below.
    if (!next || !next->iUpExp) return {};
    // Gives the share of the next star that its experience has earned: 40 of 100 with a property
    // of 250 gives 100. Multiplying first matters, as 40 / 100 would be 0 in integers. iAddNum
    // comes only with the star itself.
    return {next->pro.iProId, next->pro.iPro * piece.m_sexpStars / next->iUpExp};
}

TwoProperties f_GetTreasurePro(const TreasurePoolDT& treasure) {
    TwoProperties properties{};
    if (const auto row = treasure.m_TreasureDT())
        std::ranges::transform(row->aInten, properties.begin(), [&](const TreasureDT::Intensify& inten) {
            return PropertyBonus{inten.iIntenProId,
                                 inten.iStartPro + inten.iAddPro * (treasure.m_lvIntensify - 1)};
        });
    return properties;
}

TwoProperties f_GetTreasureRefinePro(const TreasurePoolDT& treasure) {
    const auto row = treasure.m_TreasureDT();
    return row ? times(row->aRefinPro, treasure.m_lvRefine) : TwoProperties{};
}

RoleProperty f_DispEquip(const EquipPoolDT& piece) {
    RoleProperty sum;
    sum += f_GetEquipIntenPro(piece);
    sum += f_GetEquipRefinePro(piece);
    sum += f_GetEquipStarPro(piece);
    sum += f_GetEquipNextStarPro(piece);
    return sum;
}

int f_GetEquipPro(const EquipPoolDT& piece) {
    const auto sum = f_DispEquip(piece);
    std::int64_t highest = 0;
    // Relies on the ids from Atk to MDef being consecutive. If none is above zero the result is 0.
    for (int id = RoleProperty::Atk; id <= RoleProperty::MDef; ++id)
        highest = std::max(highest, sum.f_GetProperty(id));
    return static_cast<int>(highest);
}

RoleProperty f_DispWorn(const TeamPoolDT& place) {
    RoleProperty sum = sets(place);
    sum += masters(place);
    // Places without a piece or a treasure give null and are skipped.
    for (int part = eEquipPart_Weapon; part <= eEquipPart_Belt; ++part)
        if (const auto* piece = place.f_GetEquipPoolDT(part)) sum += f_DispEquip(*piece);
    for (int part = eEquipPare_MagicLeft; part <= eEquipPare_MagicRight; ++part)
        if (const auto* treasure = place.f_GetTreasurePoolDT(part)) {
            sum += f_GetTreasurePro(*treasure);
            sum += f_GetTreasureRefinePro(*treasure);
        }
    return sum;
}

std::string f_GetTreasureIntenMaster(const TreasurePoolDT& treasure) {
    constexpr int kMaster = 1899;
    using enum EM_MasterType;
    const auto* place = DataPool::m_TeamPool->f_GetTeamPoolDTForEquip(treasure.iId);
    // The level looked up is the one after the master already reached. The lower bound of 0 makes
    // it at least 1 for a place that has reached none.
    const int level = 1 + (place ? std::max(0, f_GetMasterLevel(TreasureIntensify, *place))
                                 : f_GetMasterLevel(TreasureIntensify, treasure.m_lvIntensify));
    const auto next = f_GetMasterDT(TreasureIntensify, level);
    if (!next || !treasure.f_CanWear()) return {};
    std::string text;
    for (const auto& [id, value] : next->aPro) {
        if (!id) continue;
        const auto name = f_GetProName(id), amount = f_GetPercentagePro(id, value);
        // The first property opens the sentence with the master's level; a second is joined to it
        // with a comma.
        text += text.empty() ? tr(kMaster, level, name, amount) : fmt::format(", {} +{}", name, amount);
    }
    return text;
}

bool f_CheckHasEquipLeft(int part, int curColor) {
    // The same quality isn't better, so a piece equal to the worn one doesn't count.
    const auto isBetter = [=](int quality) { return quality > curColor; };
    return part >= eEquipPare_MagicLeft ? std::ranges::any_of(DataPool::m_TreasurePool->f_GetLeft(part),
                                                              isBetter, &TreasurePoolDT::m_iImportant)
                                        : std::ranges::any_of(DataPool::m_EquipPool->f_GetLeft(part),
                                                              isBetter, &EquipPoolDT::m_iColour);
}
