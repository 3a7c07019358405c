/*
 * Shows one treasure and lets the player strengthen it, with a panel per tab that reads the piece
 * from the parent page. The feeding panel collects the ids of other treasures in its places,
 * previews the level they would bring, and sends them to the pool; the refining panel turns the
 * next refine row into a list of costs and sends only the treasure's id. Answers come back to the
 * panel, which gives feedback and draws itself again. The page decides which tabs a piece has and
 * sets their red dots.
 */
#include <limits>

#include "core/data/Quality.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "equipment/EquipTools.h"
#include "equipment/GearPage.h"
#include "equipment/TreasureManageParam.h"
#include "heroes/TeamRedPoint.h"
#include "toolkit/Costs.h"
#include "toolkit/Growth.h"

namespace {
using enum TreasureManageTab;
constexpr int kFed = 1801, kNotFed = 1802, kRefined = 1793;

// One treasure: what it does for its wearer, and behind each tab a way to make it better.
class TreasureManage
    : public GearPage<DataPool::m_TreasurePool, EM_ResourceType::Treasure, TreasureManageParam> {
    void f_CustomAwake() override;
    bool f_HasTab(TreasureManageTab tab) const override;
    void f_Show() override;
};

class TreasurePanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

protected:
    // The cast relies on these panels being added only by TreasureManage, whose piece is asked for
    // anew on each call, so no panel keeps its own copy.
    const TreasurePoolDT& f_GetTreasure() const {
        return static_cast<TreasureManage&>(mParentUI).f_GetPiece();
    }
};

class TreasureIntroPanel : public TreasurePanel {
public:
    using TreasurePanel::TreasurePanel;

private:
    void f_Show() override {
        const auto& treasure = f_GetTreasure();
        const auto row = treasure.m_TreasureDT();
        if (!row) return;
        std::vector<StatStep> steps;
        // A treasure that can't be worn has no use for a level, so the same line tells how much
        // experience it gives as food.
        if (treasure.f_CanWear())
            steps.push_back({"Cấp cường hoá", std::to_string(treasure.m_lvIntensify), {}});
        else
            steps.push_back({"Khi làm nguyên liệu", f_GetExpText(row->iExp), {}});
        for (const auto& pro : f_GetTreasurePro(treasure))
            if (pro.iPro) steps.push_back(f_GetStep(pro, 0));
        // An unrefined treasure gets no refine line, since level 0 would tell nothing.
        if (treasure.m_lvRefine) steps.push_back({"Cấp tinh luyện", std::to_string(treasure.m_lvRefine), {}});
        for (const auto& pro : f_GetTreasureRefinePro(treasure))
            if (pro.iPro) steps.push_back(f_GetStep(pro, 0));
        f_SetSteps(*this, "Pros", std::move(steps));
        f_SetText("ProTab_Master1", mastersOf(treasure));
        f_SetText("ProTab_Master2", f_GetTreasureIntenMaster(treasure));
        f_SetText("ParticularsTab_Label", row->szDescribe);
    }
    // Those that its wearer has reached, a line each.
    static std::string mastersOf(const TreasurePoolDT& treasure) {
        constexpr int kLevel = 1711;
        const auto* place = DataPool::m_TeamPool->f_GetTeamPoolDTForEquip(treasure.iId);
        std::string text;
        for (const auto& [type, name] : {std::pair{EM_MasterType::TreasureIntensify, "Cao Thủ Cường Hoá "},
                                         {EM_MasterType::TreasureRefine, "Cao Thủ Tinh Luyện "}}) {
            // A treasure that nobody wears has no place in the lineup, and level 0 is looked up
            // for it. A type without a row for its level is skipped, so the text can stay empty.
            const int level = place ? f_GetMasterLevel(type, *place) : 0;
            const auto master = f_GetMasterDT(type, level);
            if (!master) continue;
            text += (text.empty() ? "" : "\n") + (name + tr(kLevel, level));
            // The mark is swapped on first use: the first stat follows a colon, and later ones
            // follow a comma.
            for (const char* mark = ": "; const auto& [id, value] : master->aPro)
                if (id)
                    text += fmt::format("{}{} +{}", std::exchange(mark, ", "), f_GetProName(id),
                                        f_GetPercentagePro(id, value));
        }
        return text;
    }
};

// Other treasures are fed to this one. Each point of experience costs a piece of money, too.
class TreasureIntenPanel : public TreasurePanel {
public:
    using TreasurePanel::TreasurePanel;

private:
    using Places = std::array<i64, 5>;  // 0 is an empty one; the last always is
    static constexpr std::size_t kPlaces = 4;

    void f_Init() override {
        for (std::size_t place = 0; place < kPlaces; ++place)
            f_RegClickEvent("Food" + std::to_string(place + 1), &TreasureIntenPanel::choose, place);
        f_RegClickEvent({{"Intensify_Butten", &TreasureIntenPanel::ask},
                         {"Intensify_AutoAdd", &TreasureIntenPanel::addAll},
                         {"BtnCloseFood", &TreasureIntenPanel::closeList}});
    }
    // The choice is dropped here and not in f_Show, because f_Show also runs after each pick and
    // would empty the places just filled.
    void f_RegEvent() override {
        food_ = {};
        closeList();
    }
    void f_Show() override;

    int timesIn(const TreasurePoolDT& other) const {
        return static_cast<int>(std::ranges::count(food_, other.iId));
    }
    // Empty places and ids that are no longer in the pool add nothing. The sum is also the price
    // in money, so f_Show and ask both use it. The row is read unchecked because f_GetFood, where
    // the ids come from, leaves out treasures without one.
    int expOfFood() const {
        int exp = 0;
        for (const auto& id : food_)
            if (const auto other = DataPool::m_TreasurePool->f_GetForId(id))
                exp += other->m_TreasureDT()->iExp;
        return exp;
    }

    // Adds up the cost of each level still ahead, less the experience already stored. With 20
    // stored and two levels left that cost 100 and 200, the result is 280. The sum is 64 bits wide
    // because it spans all remaining levels.
    std::int64_t expToTop() const {
        const auto& treasure = f_GetTreasure();
        std::int64_t exp = -std::int64_t{treasure.m_ExpIntensify};
        for (int level = treasure.m_lvIntensify;
             const auto next = f_GetTreasureUpDT(treasure.m_iImportant(), level + 1); ++level)
            exp += next->iIntensifyExp;
        return exp;
    }

    // A red treasure may be offered food up to Oragen, all others up to Purple. This is wider than
    // what f_ChooseFood picks unasked, which is why ask has a question for precious food.
    std::vector<const TreasurePoolDT*> findMore() const {
        const auto& treasure = f_GetTreasure();
        auto food = DataPool::m_TreasurePool->f_GetFood(treasure, treasure.m_iImportant() == EM_Important::Red
                                                                      ? EM_Important::Oragen
                                                                      : EM_Important::Purple);
        std::erase_if(food, [&](const auto* other) {
            // What already lies in the places is taken off the offer. A stack of 3 beads with 2
            // placed is still listed with 1 left, while a treasure that isn't a bead disappears
            // after its first use.
            const int times = timesIn(*other);
            return times >= other->m_iNum || (times && !other->f_IsBead());
        });
        return food;
    }

    void choose(std::size_t place) {
        constexpr int kNoFood = 1788;
        if (findMore().empty()) return Ui_Trip(tr(kNoFood));
        // The place is remembered until take writes the picked id into it, so it must be set
        // before the list opens.
        place_ = place;
        f_SetActive("UpSelection", true);
        showList();
    }
    void showList() { f_Fill("DogFoodParent", findMore(), &TreasureIntenPanel::showFood); }
    void showFood(UIPart& cell, const TreasurePoolDT& other) {
        cell.f_SetResource("Icon", {EM_ResourceType::Treasure, other.m_iTempleteId, 0});
        constexpr int kLeft = 1786;
        cell.f_SetText("Exp", f_GetExpText(other.m_TreasureDT()->iExp));
        cell.f_SetText("Left", other.m_iNum > 1 ? tr(kLeft, other.m_iNum - timesIn(other)) : "");
        cell.f_RegClickEvent(&TreasureIntenPanel::take, std::int64_t{other.iId});
    }
    void take(std::int64_t id) {
        food_[place_] = id;
        closeList();
        f_Show();
    }
    void closeList() { f_SetActive("UpSelection", false); }
    void addAll() {
        constexpr int kNoFood = 1787, kBead = 5000;
        food_ = {};
        auto chosen = DataPool::m_TreasurePool->f_ChooseFood(
            f_GetTreasure(), DataPool::m_UserData->f_GetProperty(eUserAttr_Money));
        // With too little money for even one piece, the choice is repeated as if money were no
        // limit. The places then fill up, the price becomes visible, and the cost check in ask
        // names what is missing.
        if (chosen.empty())  // then he reads what he lacks
            chosen = DataPool::m_TreasurePool->f_ChooseFood(f_GetTreasure(), std::numeric_limits<int>::max());
        std::size_t place = 0;
        auto need = expToTop();
        for (const auto& [other, num] : chosen)
            for (int copy = 0; copy < num && place < kPlaces && need > 0; ++copy) {
                food_[place++] = other->iId;
                need -= other->m_TreasureDT()->iExp;
            }
        f_Show();
        // Only when not a single place could be filled is the player sent to the page that tells
        // where to get food.
        if (place) return;
        Ui_Trip(tr(kNoFood));
        f_OpenPage(GetWayPageParam{EM_ResourceType::Treasure, kBead});
    }

    void ask() {
        constexpr int kNoMoney = 1795, kTitle = 1797, kQuestion = 1798, kConfirm = 1799, kCancel = 1800;
        if (!f_CheckCosts({{EM_ResourceType::Money, eUserAttr_Money, expOfFood(), kNoMoney}})) return;
        // Food of Purple quality or better needs a confirmation, as it is used up. Beads are
        // exempt whatever their quality, since they have no other use.
        const bool isPrecious = std::ranges::any_of(food_, [](std::int64_t id) {
            const auto* other = DataPool::m_TreasurePool->f_GetForId(id);
            return other && other->m_iImportant() >= EM_Important::Purple && !other->f_IsBead();
        });
        if (!isPrecious) return feed();
        f_OpenPage(PopupMenuParams{.mTitle = tr(kTitle),
                                   .mContent = tr(kQuestion),
                                   .mBtn1Label = tr(kConfirm),
                                   .mBtn1ClickHandle = f_Later<>(&TreasureIntenPanel::feed),
                                   .mBtn2Label = tr(kCancel)});
    }
    void feed() {
        // The places are emptied as the request goes out, so the same food isn't sent twice, and
        // they stay empty if it is refused. The level before feeding travels with the callback,
        // because by the time fed runs the treasure may have a new one.
        DataPool::m_TreasurePool->f_Intensify(f_GetTreasure().iId, std::exchange(food_, {}),
                                              f_Answer(&TreasureIntenPanel::fed, &TreasureIntenPanel::refused,
                                                       int{f_GetTreasure().m_lvIntensify}));
    }
    void fed(int levelBefore) {
        f_ShowGrowth(f_GetPage().f_GetObject("Icon"), Growth::TreasureFed,
                     f_GetTreasure().m_lvIntensify - levelBefore);
        Ui_Trip(tr(kFed));
        f_Show();
    }
    void refused(int result) {
        Ui_Trip(f_GetFailure(result, tr(kNotFed, "")));
        f_Show();
    }

    Places food_{};
    std::size_t place_ = 0;
};

void TreasureIntenPanel::f_Show() {
    const auto& treasure = f_GetTreasure();
    const auto row = treasure.m_TreasureDT();
    if (!row) return;
    // What the food would make of it, or else what the next level brings.
    const int quality = treasure.m_iImportant(), cost = expOfFood();
    // The stored experience and the food are spent level by level. At level 3 with 20 stored, food
    // worth 150 and costs of 100 and 200, the total 170 pays for level 4 and leaves 70, which the
    // bar shows as 70/200. At the top there is no next row, and the loop ends.
    int level = treasure.m_lvIntensify, exp = treasure.m_ExpIntensify + cost;
    RowRef<TreasureUpConsumeDT> next;
    while ((next = f_GetTreasureUpDT(quality, level + 1)) && exp >= next->iIntensifyExp) {
        exp -= next->iIntensifyExp;
        ++level;
    }
    // Without food the preview is one level ahead, if there is one. With food it is the level
    // really reached, which may be the present one; gain is then 0 and no target level is shown.
    const int reached = !cost && next ? level + 1 : level;
    const int gain = reached - treasure.m_lvIntensify;
    std::vector<StatStep> steps{
        {"Cấp", std::to_string(treasure.m_lvIntensify), gain ? std::to_string(reached) : ""}};
    const auto now = f_GetTreasurePro(treasure);
    for (std::size_t i = 0; i < now.size(); ++i)
        if (now[i].iProId) steps.push_back(f_GetStep(now[i], gain * row->aInten[i].iAddPro));
    f_SetSteps(*this, "Steps", std::move(steps));
    f_Set("Intensify_Exp", "value", next ? double(exp) / next->iIntensifyExp : 1.0);
    f_SetText("Intensify_Exp", next ? fmt::format("{}/{}", dotted(exp), dotted(next->iIntensifyExp)) : "MAX");
    f_SetPrice(*this, "Intensify_Consume", eUserAttr_Money, cost);
    constexpr int kMost = 1794, kEmpty = 1796;
    // A treasure at its top level blocks the button, the automatic choice and every place. Empty
    // places block only the button, so that the player can still fill them.
    const auto whyNot = treasure.m_lvIntensify < f_GetTreasureIntenManx(quality) ? "" : tr(kMost);
    f_SetStep(*this, "Intensify_Butten", {{EM_ResourceType::Money, eUserAttr_Money, cost}},
              whyNot.empty() && !cost ? tr(kEmpty) : whyNot);
    f_SetWhyNot("Intensify_AutoAdd", whyNot);
    for (std::size_t place = 0; place < kPlaces; ++place) {
        const auto icon = "Food" + std::to_string(place + 1);
        const auto* other = DataPool::m_TreasurePool->f_GetForId(food_[place]);
        const ResourceCommonDT food(EM_ResourceType::Treasure, other ? int{other->m_iTempleteId} : 0, 0);
        f_SetWhyNot(icon, whyNot);
        f_SetSprite(icon, other ? std::to_string(food.mIcon) : "");
        f_Set(icon, "quality", other ? food.mImportant : 1);
    }
    showList();
}

class TreasureRefinePanel : public TreasurePanel {
public:
    using TreasurePanel::TreasurePanel;

private:
    void f_Init() override { f_RegClickEvent("Refine_BtnRefine", &TreasureRefinePanel::refine); }
    Costs costs() const {
        constexpr int kNoMoney = 1790, kNoPills = 1791, kNoCopies = 1792;
        const auto& treasure = f_GetTreasure();
        const auto next = f_GetTreasureRefinePillNum(treasure);
        if (!next) return {};
        Costs costs{{EM_ResourceType::Money, eUserAttr_Money, next->iGoldNum, kNoMoney},
                    {EM_ResourceType::Good, next->iRefinePillId, next->iRefineNum, kNoPills}};
        if (next->iTreasureNum) {
            // The treasure isn't a copy of itself.
            Cost copies(EM_ResourceType::Treasure, treasure.m_iTempleteId, next->iTreasureNum, kNoCopies);
            // The count is made here, because it must include only copies that can be spent:
            // unworn, without any progress, and not the treasure being refined. With two such
            // copies besides itself, has becomes 2.
            copies.has = 0;
            for (const auto* spare : DataPool::m_TreasurePool->f_GetSpare(treasure.m_iTempleteId))
                if (spare->iId != treasure.iId) copies.has += spare->m_iNum;
            costs.push_back(copies);
        }
        return costs;
    }
    void f_Show() override {
        const auto& treasure = f_GetTreasure();
        const auto row = treasure.m_TreasureDT();
        if (!row) return;
        const bool isMost = !f_GetTreasureRefinePillNum(treasure);
        std::vector<StatStep> steps{{"Cấp tinh luyện", std::to_string(treasure.m_lvRefine),
                                     isMost ? "" : std::to_string(treasure.m_lvRefine + 1)}};
        const auto now = f_GetTreasureRefinePro(treasure);
        for (std::size_t i = 0; i < now.size(); ++i)
            if (row->aRefinPro[i].iProId)
                steps.push_back(f_GetStep({row->aRefinPro[i].iProId, now[i].iPro},
                                          isMost ? 0 : int{row->aRefinPro[i].iPro}));
        f_SetSteps(*this, "Steps", std::move(steps));
        f_SetActive("Max", isMost);
        constexpr int kMost = 1789;
        f_SetCosts(*this, "Consume", costs());
        f_SetStep(*this, "Refine_BtnRefine", costs(), isMost ? tr(kMost) : "");
    }
    void refine() {
        // The costs are worked out again on the tap, so the check uses what the player owns at
        // that moment and not what was last drawn.
        if (f_CheckCosts(costs()))
            DataPool::m_TreasurePool->f_Refine(f_GetTreasure().iId, f_Answer(&TreasureRefinePanel::refined));
    }
    void refined() {
        f_ShowGrowth(f_GetPage().f_GetObject("Icon"), Growth::TreasureRefined);
        Ui_Trip(tr(kRefined));
        f_Show();
    }
};

void TreasureManage::f_CustomAwake() {
    f_AddTab<TreasureIntroPanel>("Btn_Introduce", "Introduce");
    f_AddTab<TreasureIntenPanel>("Btn_Intensify", "Intensify");
    f_AddTab<TreasureRefinePanel>("Btn_Refine", "Refine");
    GearPage::f_CustomAwake();
}

bool TreasureManage::f_HasTab(TreasureManageTab tab) const {
    const auto& treasure = f_GetPiece();
    // An id of 0 marks a piece that the player doesn't own. It gets the introduction and the ways
    // to obtain it, but nothing that would need a record to improve. Refining also asks for Oragen
    // quality or better.
    const bool isOwn = treasure.iId != 0, canGrow = isOwn && treasure.f_CanWear();
    switch (tab) {
        case Intro:
            return true;
        case Inten:
            return canGrow;
        case Refine:
            return canGrow && treasure.m_iImportant() >= EM_Important::Oragen;
        case GetWay:
            return !isOwn;
    }
    return false;
}

void TreasureManage::f_Show() {
    GearPage::f_Show();
    const auto& treasure = f_GetPiece();
    // The dots are worked out after the base page has shown the piece, and again on each later
    // show, so they follow the piece's present state.
    const auto dots = f_CheckTeamTreasureRedPoint(&treasure, treasure.m_iSite());
    f_SetReddot("Btn_Intensify", dots.canIntensify);
    f_SetReddot("Btn_Refine", dots.canRefine);
    f_SetReddot("Chage", dots.canEquipBetter);
}

const PageOf<TreasureManage> page(TreasureManageParam::page);
}  // namespace
