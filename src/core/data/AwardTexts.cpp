/*
 * Turns the award texts and columns of the tables into lists of type, id and number. The text
 * functions all go through add(), which multiplies the numbers and decides what a repeated thing
 * does. An unknown row gives an empty list, not an error.
 */
#include "core/data/AwardTexts.h"

#include "core/data/GameConst.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/util/FormulaTools.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "tables/GeneralTables.h"
#include "tables/PvpTables.h"

namespace {
enum class Twice { CountsOnce, AddsUp };

// With num 2, "2;200;5#2;200;3" gives 10 under CountsOnce, where the second is dropped, and 16
// under AddsUp. CountsOnce also looks at what the list held before the call.
void add(AwardList& awards, std::string_view text, int num = 1, Twice twice = Twice::CountsOnce) {
    // The loop ends on a null view, not on an empty one; textOf returns such a view for an unknown
    // row, so nothing is parsed.
    while (text.data()) {
        for (auto& award : GameTools::f_GetListCommonDT(BaseTools::f_NextPart(text, "A"))) {
            if (award.mResourceType == EM_ResourceType::None) continue;
            award.mResourceNum *= num;
            if (twice == Twice::AddsUp ||
                f_FindAward(awards, award.mResourceType, award.mResourceId) == awards.end())
                f_MergeAward(awards, std::move(award));
        }
    }
}

std::string_view textOf(int awardId) {
    const auto row = tables::m_AwardSC.f_GetSC(awardId);
    return row ? row->szAward : std::string_view();
}
}  // namespace

// The iterator may become invalid with the next push_back to the list.
AwardList::iterator f_FindAward(AwardList& awards, EM_ResourceType type, int id) {
    return std::ranges::find_if(awards, [&](const ResourceCommonDT& award) {
        return award.mResourceType == type && award.mResourceId == id;
    });
}

// A new thing goes to the end, so the list keeps the order in which things first came.
void f_MergeAward(AwardList& awards, ResourceCommonDT award) {
    const auto same = f_FindAward(awards, award.mResourceType, award.mResourceId);
    if (same == awards.end())
        awards.push_back(std::move(award));
    else
        same->mResourceNum += award.mResourceNum;
}

AwardList f_GetAwardPoolDTByAwardId(int awardId, int num) {
    AwardList awards;
    add(awards, textOf(awardId), num);
    return awards;
}

AwardList f_GetAwardPoolDTByAwardId(const ResourceCommonDT& first, int awardId) {
    AwardList awards{first};
    // If the row names the same thing as `first`, the number of `first` stands.
    add(awards, textOf(awardId));
    return awards;
}

AwardList f_GetAwardPoolDTByAwardIdArray(const std::vector<int>& awardIds, int num) {
    AwardList awards;
    // An id that stands twice in awardIds counts twice.
    for (const int awardId : awardIds) add(awards, textOf(awardId), num, Twice::AddsUp);
    return awards;
}

AwardList f_GetAwardByString(std::string_view source) {
    AwardList awards;
    add(awards, source);
    return awards;
}

AwardList f_GetAwardByColumns(std::span<const ResourceTriple> columns) {
    AwardList awards;
    // Only type and id mark an empty column. A number of 0 is kept, and repeated things stay
    // separate entries.
    for (const auto& [type, id, number] : columns)
        if (type && id) awards.emplace_back(type, id, number);
    return awards;
}

AwardList f_GetArenaRankAward(int rank) {
    AwardList awards;
    // Both ends of a range belong to it. Should several rows hold the rank, all are added and the
    // first counts for a repeated thing.
    for (const auto& row : tables::m_ArenaRankAwardSC.f_GetAll())
        if (row.iMin <= rank && rank <= row.iMax) add(awards, row.szAward);
    return awards;
}

AwardList f_GetArenaAwardByResult(bool won) {
    constexpr auto Money = EM_ResourceType::Money;
    constexpr int kVigor = GameConst::ArenaVigorCost;
    // The level is the one in m_sLvInfo, which BattleConfig::f_UpdateInfo refreshes when a fight
    // is set up. The result changes only the fame.
    const int level = RuntimeValues::m_sLvInfo.m_iAddLv;
    return {{Money, eUserAttr_Money, FormulaTools::f_VigorCost2Money(level, kVigor)},
            {Money, eUserAttr_Exp, FormulaTools::f_VigorCost2Exp(level, kVigor)},
            {Money, eUserAttr_Fame, won ? GameConst::ArenaWinFame : GameConst::ArenaLoseFame}};
}
