/*
 * Holds and checks what the player plans for a patrol, for the page of one land as well as for the
 * page of many. A choice starts from the land's last patrol, and its setters move it between
 * existing table rows. f_ShowPatrolChoice writes it into the widgets, whose indexes then come back
 * to the setters.
 */
#include "challenge/PatrolOnekeyData.h"

#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIHoldings.h"
#include "core/util/GameTools.h"
#include "tables/HeroTables.h"

namespace {
constexpr int kUsualType = 1, kNeedsVip = 936;
// The order is that of types 1 to 3, since the index in this list is the type minus 1.
constexpr const char* kTypes =
    "Tuần tra - [quality2]Thường[-]\nTuần tra - [quality4]Trung[-]\nTuần tra - [quality6]Cao[-]";

// Takes the last row, so the table has to list the times of a type in rising order.
RowRef<PatrolTypeDT> longest(int type) {
    const auto all = f_GetPatrolTypeByType(type);
    return all.empty() ? nullptr : all.back();
}
}  // namespace

PatrolOnekeyData::PatrolOnekeyData(const PatrolLandNode& land)
    : patrolLandDt(land.m_Template), patrolTypeDt(land.m_PatrolTypeTemplate()), cardId(land.cardId) {
    if (!patrolTypeDt) patrolTypeDt = longest(kUsualType);
    // The last hero is dropped if he is still out in some land, or if the player no longer owns
    // his card.
    if (f_GetPatrolingCards().contains(cardId) || !f_GetGoodNum(EM_ResourceType::Card, cardId)) cardId = 0;
}

RowRef<CardDT> PatrolOnekeyData::cardDt() const { return tables::m_CardSC.f_GetSC(cardId); }

void PatrolOnekeyData::f_ChooseType(int type, int hours) {
    // The same type is sorted out first, so that it never raises the VIP message. A type without
    // rows fails the check, which keeps longest() from returning null below.
    if (type == patrolTypeDt->iType || !f_CheckPatrolType(type)) return;
    const auto same = f_GetPatrolTypeByTypeAndTime(type, hours);
    patrolTypeDt = same ? same : longest(type);
}

void PatrolOnekeyData::f_ChooseTime(int index) {
    patrolTypeDt = f_GetPatrolTypeByType(patrolTypeDt->iType).at(static_cast<std::size_t>(index));
}

void f_ShowPatrolChoice(UIPart& part, const PatrolOnekeyData& choice) {
    const auto times = f_GetPatrolTypeByType(choice.patrolTypeDt->iType);
    std::string hours;
    for (const auto each : times)
        hours += fmt::format("{}Tuần tra {} giờ", hours.empty() ? "" : "\n", each->iTime);
    part.f_Set("BtnSelectType", "options", kTypes);
    part.f_Set("BtnSelectType", "index", choice.patrolTypeDt->iType - 1);
    part.f_Set("BtnSelectTime", "options", hours);
    // The position in the very list that f_ChooseTime indexes later; both must come from the same
    // query.
    part.f_Set("BtnSelectTime", "index",
               static_cast<int>(std::ranges::find(times, choice.patrolTypeDt) - times.begin()));
}

bool f_CheckPatrolType(int type) {
    const auto all = f_GetPatrolTypeByType(type);
    if (all.empty()) return false;
    // The first row speaks for the whole type.
    const int vip = all.front()->iNeedVip;
    if (DataPool::m_UserData->f_GetVipLv() >= vip) return true;
    Ui_Trip(tr(kNeedsVip, vip));
    return false;
}

std::set<int> f_GetPatrolingCards() {
    std::set<int> cards;
    if (const auto* own = DataPool::m_PatrolPool->m_SelfPatrolDt())
        for (const auto& land : own->m_PatrolLands)
            if (land.m_bHasHero()) cards.insert(land.cardId);
    return cards;
}
