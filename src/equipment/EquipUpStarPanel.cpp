/*
 * Pays for tries at a piece's next star, singly or in a row, with the cost that the player has
 * chosen. A try goes from tryOnce to tried or refused and then to goOn, which redraws and, in a
 * row, plans the next one. f_Show finds a new star by comparing the piece with what it drew last,
 * and ends the row. isAsked_ holds back a second request until the first is answered, while
 * isAuto_ may be cleared in between and is therefore checked again before each further try.
 */
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/res/AudioManager.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "equipment/EquipManage.h"
#include "equipment/EquipTools.h"
#include "equipment/GearPage.h"
#include "look/Effect.h"
#include "shop/RechargePool.h"
#include "toolkit/Costs.h"
#include "toolkit/Growth.h"

namespace {
using StarCost = EquipPool::StarCost;
constexpr int kNewStar = 1751, kFull = 1737;

struct Option {
    StarCost cost;
    const char* widget;
};
constexpr Option kOptions[]{
    {EquipPool::Money, "GoldUp"}, {EquipPool::Sycee, "MoneyUp"}, {EquipPool::Fragments, "FragmentUp"}};

Cost costOf(const EquipUpStarDT& next, StarCost kind) {
    constexpr int kNoMoney = 1739, kNoFragments = 1740, kNoSycee = 1741;
    if (kind == EquipPool::Money)
        return {EM_ResourceType::Money, eUserAttr_Money, next.iSilverNum1, kNoMoney};
    if (kind == EquipPool::Sycee) return {EM_ResourceType::Money, eUserAttr_Sycee, next.iGoldNum2, kNoSycee};
    return {EM_ResourceType::EquipFragment, next.iDebrisId, next.iDebrisNum, kNoFragments};
}

bool hasAll(const EquipPoolDT& piece) { return piece.m_sstars >= f_GetEquipStarMax(piece.m_iColour()); }
}  // namespace

void EquipUpStarPanel::f_Init() {
    for (const auto& [cost, widget] : kOptions) f_RegClickEvent(widget, &EquipUpStarPanel::choose, cost);
    f_RegClickEvent(
        {{"UpStar_BtnUp", &EquipUpStarPanel::tryOnce}, {"UpStar_BtnAuto", &EquipUpStarPanel::tryAlone}});
}

void EquipUpStarPanel::f_RegEvent() {
    isAuto_ = isAsked_ = false;
    // Makes the next f_Show take the piece for another one, so that its stars aren't celebrated as
    // new and the cost is chosen afresh.
    piece_ = 0;
}

void EquipUpStarPanel::f_Show() {
    const auto& piece = f_GetEquip();
    const auto next = f_GetEquipUpStar(piece);
    if (!next) return;
    const bool isOther = std::exchange(piece_, piece.iId) != piece.iId;
    const int before = std::exchange(stars_, piece.m_sstars);
    // More stars mean growth only on the same piece; a different piece may simply have more.
    if (!isOther && stars_ > before) {
        isAuto_ = false;
        f_ShowGrowth(f_GetPage().f_GetObject("Icon"), Growth::GearStar, stars_ - before);
        Ui_Trip(tr(kNewStar));
    }
    const bool isMost = hasAll(piece);
    // A copy with one star more gives the total after the next star. If the stars give 200, the
    // experience 40 and the next total is 320, the step shows 240 now and 80 to come.
    EquipPoolDT better = piece;
    better.m_sstars = better.m_sstars + 1;
    const int now = f_GetEquipStarPro(piece).iPro + f_GetEquipNextStarPro(piece).iPro;
    f_SetSteps(*this, "Steps",
               {{"Sao", std::to_string(stars_), isMost ? "" : std::to_string(stars_ + 1)},
                f_GetStep({next->pro.iProId, now}, isMost ? 0 : f_GetEquipStarPro(better).iPro - now)});
    f_Set("UpStar_StarExp", "value", isMost ? 1.0 : double(piece.m_sexpStars) / next->iUpExp);
    f_SetText("UpStar_StarExp",
              isMost ? "MAX" : fmt::format("{}/{}", dotted(piece.m_sexpStars), dotted(next->iUpExp)));
    f_SetText("UpStar_SucRate", isMost ? tr(kFull) : "Tỉ lệ thành công: " + f_GetStarSucRate(piece));
    f_SetText("UpStar_Lucky", isMost ? "" : fmt::format("May mắn: {}", int{piece.m_slucky}));
    f_SetActive("Pay", !isMost);

    // The player's choice of cost is kept while piece and stars stay the same. Otherwise the first
    // cost on offer is taken: if money costs 0 and Sycee 50, Sycee is chosen.
    bool isChosen = !isOther && stars_ == before;
    for (const auto& [kind, widget] : kOptions) {
        const auto cost = costOf(*next, kind);
        const bool isOffered = cost.resource.mResourceNum > 0;
        f_SetActive(widget, isOffered);
        f_SetResource(widget + std::string("/Icon"), cost.resource);
        f_Set(widget + std::string("/Icon"), "count", "");
        f_SetText(widget + std::string("/Num"),
                  f_GetEnoughText(cost.f_IsEnough(), f_CountToChineseStr(cost.resource.mResourceNum)));
        if (isOffered && !std::exchange(isChosen, true)) cost_ = kind;
        if (cost_ == kind) f_GetObject(widget)->setChecked(true);
    }
    f_SetText("UpStar_BtnAuto", isAuto_ ? "Dừng" : "Tự Động");
    constexpr int kClosed = 1742;
    const auto& recharge = *DataPool::m_RechargePool;
    const bool isOpen = recharge.f_GetCurLvVipPriValue(eVip_EquipUpstarOnkey) > 0;
    // Has to come after the loop, which may just have changed cost_.
    const Costs costs{costOf(*next, cost_)};
    f_SetStep(*this, "UpStar_BtnUp", costs);
    f_SetStep(*this, "UpStar_BtnAuto", isAuto_ ? Costs() : costs,  // he can always stop it
              isOpen ? "" : tr(kClosed, recharge.f_GetVipLvLimit(eVip_EquipUpstarOnkey)));
}

void EquipUpStarPanel::choose(StarCost cost) {
    cost_ = cost;
    // A row doesn't carry on with a cost that the player picked while it ran; he has to start it
    // again.
    isAuto_ = false;
    f_Show();
}

// The row is read unchecked, so the piece must have one; f_Show hides the "Pay" part once all
// stars are there.
bool EquipUpStarPanel::canTry() { return f_CheckCosts({costOf(*f_GetEquipUpStar(f_GetEquip()), cost_)}); }

void EquipUpStarPanel::tryOnce() {
    // If a row is started while a single try is still out, this returns and the answer to that try
    // carries the row on.
    if (isAsked_) return;
    // Asked before each try, because the one before has used up some of what he had.
    if (!canTry()) {
        isAuto_ = false;
        return f_Show();
    }
    isAsked_ = true;
    // Nothing else waits for the answer, so that the player can stop at any time.
    DataPool::m_EquipPool->f_EquipUpStar(
        f_GetEquip().iId, cost_,
        {f_Later<>(&EquipUpStarPanel::tried), f_Later<int>(&EquipUpStarPanel::refused)});
}

// It goes on by itself until there is a star, or something is lacking.
void EquipUpStarPanel::tryAlone() {
    // A second press stops the row. A request that is already out still gets its answer, but no
    // other follows.
    if (std::exchange(isAuto_, false)) return f_Show();
    if (!canTry()) return;
    isAuto_ = true;
    f_Show();
    tryOnce();
}

void EquipUpStarPanel::tried() {
    // Has to be cleared before the next try, or tryOnce would return at once.
    isAsked_ = false;
    AudioManager::GetInstance().f_PlayAudioEffect("EquipStarUp");
    Effect::create("zr_zbsx_01", f_GetPage().f_GetObject("Icon"), {}, 1.8, .6);
    goOn();
}

void EquipUpStarPanel::goOn() {
    // Drawing comes first, since a new star clears isAuto_ there and then no further try is
    // planned.
    f_Show();
    if (isAuto_) f_After(0.2F, &EquipUpStarPanel::tryAgain);
}

void EquipUpStarPanel::tryAgain() {
    // The player may have stopped the row during the 0.2 seconds of waiting.
    if (isAuto_) tryOnce();
}

void EquipUpStarPanel::refused(int result) {
    isAsked_ = false;
    if (f_IsUnanswered(result)) isAuto_ = false;  // it may have been paid
    Ui_Trip(f_GetError(result));
    goOn();
}
