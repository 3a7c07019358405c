/*
 * Handles patrols for many lands at once: one page sends heroes out, the other collects what they
 * have brought. Both build their list in f_RegEvent from the player's own lands and then work
 * through it one request at a time, where the answer to one triggers the next. A refusal ends the
 * chain, but what has been done up to then stays done. The first page remembers its place by an
 * index, the second by removing finished lands from the front of a queue.
 */
#include <deque>

#include "challenge/PageNames.h"
#include "challenge/PatrolOnekeyData.h"
#include "challenge/PatrolParams.h"
#include "core/data/AwardTexts.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "tables/HeroTables.h"
#include "toolkit/EnoughMoney.h"

namespace {
constexpr int kNoLand = 918, kNoHero = 919, kUse = 920, kToBegin = 921, kTitle = 922, kYes = 923, kNo = 924,
              kAllBegun = 925, kFailed = 926;

// Sends heroes to all lands that are free, one after the other.
class PatrolOnekeyPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent("BtnBeginPatrol", &PatrolOnekeyPage::askToBegin);
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    }
    void f_RegEvent() override {
        // The list is rebuilt from the pool, so nothing chosen before survives this call.
        choices_.clear();
        if (const auto* own = pool_.m_SelfPatrolDt())
            for (const auto& land : own->m_PatrolLands)
                if (land.m_State == PatrolLandState::CanPatrol) choices_.emplace_back(land);
        // Everything below reads patrolTypeDt without a check, so choices without a type must go.
        std::erase_if(choices_, [](const auto& choice) { return !choice.patrolTypeDt; });
        std::set<int> taken;  // he may have been the last in several lands
        // The first land keeps the hero and later ones lose him: cards 7, 7, 3 become 7, 0, 3. A
        // second 0 is merely set to 0 again.
        for (auto& choice : choices_)
            if (!taken.insert(choice.cardId).second) choice.cardId = 0;
        f_GetObject("OnekeyItemParent")->scrollTo(0);
    }

    // Prices in the same coin are added up, because three patrols at 20 each need 60, although 20
    // might be there for any single one.
    AwardList costs() const {
        AwardList sum;
        for (const auto& choice : choices_)
            f_MergeAward(
                sum, {EM_ResourceType::Money, choice.patrolTypeDt->iCoinId, choice.patrolTypeDt->iCoinNum});
        return sum;
    }
    void f_Show() override {
        f_Fill("OnekeyItemParent", choices_, &PatrolOnekeyPage::showLand);
        f_Fill("CostItemParent", costs(), &PatrolOnekeyPage::showCost);
        // With no land in the list, both this and canPay are true. The button then works, and
        // askToBegin explains that no land is free.
        const bool isReady = std::ranges::count(choices_, 0, &PatrolOnekeyData::cardId) == 0;
        const bool canPay = std::ranges::all_of(costs(), [](const ResourceCommonDT& cost) {
            return f_IsEnoughMoney(cost.mResourceId, cost.mResourceNum, false);
        });
        f_SetWhyNot("BtnBeginPatrol", isReady ? "" : tr(kNoHero), canPay);
    }
    void showLand(UIPart& cell, const PatrolOnekeyData& choice, int number) {
        const auto hero = choice.cardDt();
        cell.f_SetSprite("LandIcon", fmt::format("Icon_Land0{}", choice.patrolLandDt->iId));
        cell.f_SetText("LandName", choice.patrolLandDt->szName);
        cell.f_SetText("TipDesc", hero ? fmt::format("Tướng tuần tra：{}",
                                                     f_GetImporentForName(hero->iImportant, hero->szName))
                                       : "Nhấn “+” để thêm tướng");
        f_ShowPatrolChoice(cell, choice);
        cell.f_SetActive("CardIcon", hero != nullptr);
        if (hero) cell.f_SetResource("CardIcon", {EM_ResourceType::Card, hero->iId, 1});
        cell.f_SetActive("BtnDown", hero != nullptr);
        // The number is the index in choices_ and is handed to the handlers. BtnDown reuses onCard
        // with card 0, which takes the hero out again.
        cell.f_RegClickEvent({{"BtnSelect", &PatrolOnekeyPage::selectCard, number},
                              {"BtnDown", &PatrolOnekeyPage::onCard, number, 0}});
        cell.f_RegInputEvent("BtnSelectType", InputEvent::Change, &PatrolOnekeyPage::chooseType, number);
        cell.f_RegInputEvent("BtnSelectTime", InputEvent::Change, &PatrolOnekeyPage::chooseTime, number);
    }
    void showCost(UIPart& cell, const ResourceCommonDT& cost) {
        f_SetPrice(cell, "Cost", cost.mResourceId, cost.mResourceNum);
    }

    // Throws if the number is out of range; a negative one turns into a huge index and throws as
    // well.
    PatrolOnekeyData& at(int number) { return choices_.at(static_cast<std::size_t>(number)); }
    void chooseType(int number, const InputEvent& change) {
        auto& choice = at(number);
        // Passes the present hours on, so changing the type keeps an 8-hour patrol at 8 hours if
        // the new type has that, and else takes its longest.
        choice.f_ChooseType(static_cast<int>(change.widget->number("index")) + 1, choice.patrolTypeDt->iTime);
        f_Show();
    }
    void chooseTime(int number, const InputEvent& change) {
        at(number).f_ChooseTime(static_cast<int>(change.widget->number("index")));
        f_Show();
    }
    void selectCard(int number) {
        // Includes the hero of the land being changed, and 0 if some land has none yet.
        std::set<int> taken;
        for (const auto& choice : choices_) taken.insert(choice.cardId);
        f_OpenPage(PatrolSelectCardParam{std::move(taken), f_Later<int>(&PatrolOnekeyPage::onCard, number)});
    }
    void onCard(int number, int card) {
        at(number).cardId = card;
        f_Show();
    }

    void askToBegin() {
        if (choices_.empty()) {
            f_Close();
            return Ui_Trip(tr(kNoLand));
        }
        std::string content = tr(kUse);
        for (const auto& cost : costs()) {
            // Checks the sums before asking, so the player isn't led to confirm what he can't pay;
            // the first coin he lacks ends it.
            if (!f_IsEnoughMoney(cost.mResourceId, cost.mResourceNum, true)) return;
            // The text still equals its beginning just for the first cost; later ones get a
            // joining word in front.
            content += fmt::format("{} {} X{} ", content == tr(kUse) ? "" : "Với", cost.mName,
                                   dotted(cost.mResourceNum));
        }
        f_OpenPage(PopupMenuParams{.mTitle = tr(kTitle),
                                   .mContent = content + tr(kToBegin),
                                   .mBtn1Label = tr(kYes),
                                   .mBtn1ClickHandle = f_Later<>(&PatrolOnekeyPage::begin, 0),
                                   .mBtn2Label = tr(kNo)});
    }
    // Each call sends one land and returns. goOn calls it with the next number once the answer is
    // here, until the number equals the size of the list.
    void begin(int number) {
        if (number == std::ssize(choices_)) {
            f_Close();
            return Ui_Trip(tr(kAllBegun));
        }
        const auto& choice = at(number);
        // Set before sending, since the answers don't say which land they are about.
        begun_ = number;
        pool_.f_PatrolBegin(choice.patrolLandDt->iId, choice.cardId, choice.patrolTypeDt->iId,
                            f_Answer(&PatrolOnekeyPage::goOn, &PatrolOnekeyPage::refused));
    }
    void goOn() { begin(begun_ + 1); }
    // Lands before begun_ are already on patrol and stay so; those after it are not sent.
    void refused(int result) {
        f_Close();
        UI_ShowFailContent(f_GetFailure(result, tr(kFailed, at(begun_).patrolLandDt->iId, "")));
    }

    PatrolPool& pool_ = *DataPool::m_PatrolPool;
    std::vector<PatrolOnekeyData> choices_;
    int begun_ = 0;  // the land whose patrol begins now
};

// What all patrols that are over have brought, to be taken land by land.
class PatrolAwardOnekeyPage : public UIFramwork {
    void f_CustomAwake() override { f_RegClickEvent("BtnGetAward", &PatrolAwardOnekeyPage::begin); }
    void f_RegEvent() override {
        // Both lists start empty, or lands and gains from an earlier opening would be counted
        // again.
        lands_.clear();
        gained_.clear();
        AwardList normal, bySkill;
        // Takes a copy of the award, gives it the partial number and leaves out zeros, so the
        // grids get no empty entries.
        const auto add = [](AwardList& list, ResourceCommonDT award, int number) {
            award.mResourceNum = number;
            if (number) f_MergeAward(list, std::move(award));
        };
        if (const auto* own = DataPool::m_PatrolPool->m_SelfPatrolDt())
            for (const auto& land : own->m_PatrolLands) {
                if (land.m_State != PatrolLandState::GetAward) continue;
                auto& awards = lands_.emplace_back(Land{land.landId, {}}).awards;
                for (const auto& event : land.m_EventList) {
                    const auto award = event.awardDt();
                    if (!award) continue;
                    // The land's skill accounts for one part of the multiple. With 31 pieces and
                    // uParam[2] at 11 the multiple is 3: the skill gets 31 / 3 = 10 and normal the
                    // other 21, so rounding loses nothing. A doubled event has a multiple of at
                    // least 2, which rules out a division by zero.
                    const int share = event.isSkillDouble() ? award->mResourceNum / event.awardMultiple() : 0;
                    // The land keeps the full number for the final summary; the split is for
                    // display.
                    add(awards, *award, award->mResourceNum);
                    add(bySkill, *award, share);
                    add(normal, *award, award->mResourceNum - share);
                }
            }
        f_SetResources("Normal", normal);
        f_SetResources("SkillAwards", bySkill);
        f_SetActive("Skill", !bySkill.empty());
    }
    void begin() {
        if (lands_.empty()) {
            f_Close();
            return Ui_Trip("Không có phần thưởng để nhận");
        }
        take();
    }
    void take() {
        DataPool::m_PatrolPool->f_PatrolAward(
            lands_.front().id, f_Answer(&PatrolAwardOnekeyPage::goOn, &PatrolAwardOnekeyPage::refused));
    }
    void goOn() {
        // Counted as gained only after the answer, and before pop_front destroys the land's list.
        for (const auto& award : lands_.front().awards) f_MergeAward(gained_, award);
        lands_.pop_front();
        lands_.empty() ? leave() : take();
    }
    // Ends both the full run and a broken one, and shows whatever was gained until then, if
    // anything.
    void leave() {
        f_Close();
        if (!gained_.empty()) f_OpenPage(GainAwardParam{gained_});
    }
    void refused(int result) {
        // Comes first, so awards already taken are still shown when a later land is refused.
        leave();
        UI_ShowFailContent(f_GetFailure(result, "Nhận thưởng tuần tra thất bại: "));
    }

    // Keeps its own copy of the awards, as the land's events may be cleared once they are taken.
    struct Land {
        int id;
        AwardList awards;
    };
    std::deque<Land> lands_;  // where he has yet to take them
    AwardList gained_;
};

// These objects tie the page classes to the shared names.
const PageOf<PatrolOnekeyPage> page(UIPageName::PatrolOnekeyPage);
const PageOf<PatrolAwardOnekeyPage> awardPage(UIPageName::PatrolAwardOnekeyPage);
}  // namespace
