#include "core/data/AwardTexts.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "events/EventRankPanel.h"
#include "events/EventTimePool.h"
#include "events/LeaveEvent.h"
#include "shop/EventOfferParams.h"
#include "shop/PaidOffer.h"
#include "shop/RechargePool.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "toolkit/AwardEntry.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/GotoPage.h"

namespace {
constexpr int kNotTaken = 1274;

// What the panels know of the page: its event.
template <std::derived_from<SubPanelBase> Base>
class PassPanel : public Base {
public:
    PassPanel(UIView& parent, const int& event) : Base(parent), event_(event) {}

protected:
    const int& event_;
    EventTimePool& pool_ = *DataPool::m_EventTimePool;
};

// Tasks bring points. Each has stages, one after the other.
class TaskPanel : public PassPanel<SubPanelBase> {
public:
    using PassPanel::PassPanel;

private:
    void f_RegEvent() override { f_ShowOn(UIMessageDef::UI_VOTE_APP_AWARD); }
    void f_Show() override {
        std::vector<RowRef<BattlePassTaskDT>> tasks;
        for (const auto& task : tables::m_BattlePassTaskSC.f_GetAll()) tasks.push_back(&task);
        std::ranges::stable_sort(tasks, {},
                                 [this](const auto task) { return pool_.f_GetTask(event_, *task).state; });
        f_Fill("Tasks", tasks, &TaskPanel::showTask);
    }
    void showTask(UIPart& cell, const BattlePassTaskDT& task) {
        const auto [state, progress, target, score] = pool_.f_GetTask(event_, task);
        const auto name = f_ReplaceName(task.szDesc, GameConst::ReplaceFlag, dotted(target));
        f_ShowAwardEntry(
            cell, {fmt::format("{}  [good]+{} điểm[-]", name, score), {}, state, progress, target, true});
        cell.f_RegClickEvent(
            {{"BtnGet", &TaskPanel::take, &task}, {"BtnGo", &TaskPanel::go, task.iCondition}});
    }
    void take(RowRef<BattlePassTaskDT> task) {
        pool_.f_GetBattlePassTaskAward(event_, *task, f_Answer(&TaskPanel::f_Show, Failed{tr(kNotTaken)}));
    }
    void go(EM_DailyTaskCondition condition) { f_DailyGoto(f_GetPage(), condition); }
};

// Points raise the level, and each level has an award for everybody, and one for who bought the pass.
class LevelPanel : public PassPanel<SubPanelBase> {
public:
    using PassPanel::PassPanel;

private:
    void f_Init() override { f_RegClickEvent("BtnGetAward", &LevelPanel::take); }
    void f_RegEvent() override {
        f_ShowOn(UIMessageDef::UI_VOTE_APP_AWARD);
        f_Show();
        f_GetObject("Levels")->scrollTo(pool_.f_GetBattlePass(event_).levelTaken);
    }
    void f_Show() override {
        const bool canTake = pool_.f_HasLevelAward(event_);
        f_SetActive("VipLock", !pool_.f_GetBattlePass(event_).isBought);
        f_SetWhyNot("BtnGetAward", canTake ? "" : "Chưa có thưởng để nhận");
        f_SetReddot("BtnGetAward", canTake);
        f_Fill("Levels", tables::m_BattlePassAwardSC.f_GetAll(), &LevelPanel::showLevel);
    }
    void showLevel(UIPart& cell, const BattlePassAwardDT& level) {
        cell.f_SetText("Level", fmt::format("Cấp {}", level.iLevel));
        cell.f_SetText("Score", level.iScore);
        showPrizes(cell, "Nor", 1, level.szAwardLow, pool_.f_GetState(event_, level, false));
        showPrizes(cell, "Vip", 2, level.szAwardHight, pool_.f_GetState(event_, level, true));
    }
    static void showPrizes(UIPart& cell, std::string_view column, std::size_t places, std::string_view award,
                           EM_AwardGetState state) {
        const auto things = f_GetAwardByString(award);
        for (std::size_t i = 0; i < places; ++i) {
            const auto widget = fmt::format("{}{}", column, i + 1);
            cell.f_SetActive(widget, i < things.size());
            if (i >= things.size()) continue;
            cell.f_SetResource(widget, things[i]);
            cell.f_Set(widget, "locked", state == EM_AwardGetState::Lock);
            cell.f_Set(widget, "done", state == EM_AwardGetState::AlreadyGet);
        }
    }
    void take() { pool_.f_GetBattlePassAward(event_, f_AnswerGains(Failed{tr(kNotTaken)})); }
};

class RankPanel : public PassPanel<EventRankPanel> {
public:
    using PassPanel::PassPanel;

private:
    void f_AskForMore(SocketCallbackDT callbacks) override {
        pool_.f_GetBattlePassRankList(event_, std::move(callbacks));
    }
    const EventRanking& f_GetRanking() const override { return pool_.f_GetRanking(event_); }
    std::string_view f_GetAward(int rank) const override {
        const auto award = tables::m_BattlePassRankingSC.GetAwardDTByRank(rank);
        return award ? award->szAward : "";
    }
    std::string f_GetMyRank() const override {
        constexpr int kLast = 50;
        const int rank = pool_.f_GetMyRank(event_);
        return rank < 1 || rank > kLast ? "---" : dotted(rank);
    }
    int f_GetMyScore() const override { return pool_.f_GetBattlePass(event_).score; }
};

class BattlePassPage : public PageWith<BattlePassParam> {
    static constexpr int kScoreStep = 100;

    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnBuy", &BattlePassPage::buyPass},
                         {"Plus", &BattlePassPage::chooseScore, 0},
                         {"BtnAdd", &BattlePassPage::addScore, kScoreStep},
                         {"BtnReduce", &BattlePassPage::addScore, -kScoreStep},
                         {"BtnBlack", &BattlePassPage::hideScore},
                         {"BtnCancel", &BattlePassPage::hideScore},
                         {"BtnConfirm", &BattlePassPage::askForScore}});
        f_AddTab<TaskPanel>("Tab1", "TaskPanel", std::cref(event_));
        f_AddTab<LevelPanel>("Tab2", "AwardPanel", std::cref(event_));
        f_AddTab<RankPanel>("Tab3", "RankPanel", std::cref(event_));
        f_ShowOn(UIMessageDef::UI_VOTE_APP_AWARD);
    }
    void f_RegEvent() override {
        event_ = f_Param().event;
        hideScore();
        f_Every(1, &BattlePassPage::passTime);
    }
    void f_Ask() override {
        pool_.f_QueryInfo(event(), f_Told(&BattlePassPage::f_Show, Failed{"Tải sự kiện thất bại"}));
    }
    void f_Show() override {
        const auto pass = pool_.f_GetBattlePass(event_);
        const auto levels = tables::m_BattlePassAwardSC.f_GetAll();
        const auto next = std::ranges::upper_bound(levels, pass.score, {}, &BattlePassAwardDT::iScore);
        const bool isLast = next == levels.end();
        f_SetText("Level", next == levels.begin() ? 0 : int{std::prev(next)->iLevel});
        f_SetText("Slider", isLast ? "Max" : fmt::format("{}/{}", dotted(pass.score), dotted(next->iScore)));
        f_Set("Slider", "value", isLast ? 1 : static_cast<double>(pass.score) / next->iScore);
        f_SetActive("BtnBuy", !pass.isBought);
        f_SetText("BtnBuy", fmt::format("Mua Chiến Lệnh Cao Cấp  {} Kim Phiếu", dotted(prices().iParam1)));
        f_SetWhyNot("BtnBuy", "", f_IsEnoughMoney(eUserAttr_Coin, prices().iParam1, false));
        f_SetActive("Bought", pass.isBought);
        f_SetReddot("Tab1", pool_.f_HasTaskAward(event_));
        f_SetReddot("Tab2", pool_.f_HasLevelAward(event_));
        countDown();
    }
    const EventTimeDT& event() const { return *tables::m_EventTimeSC.f_GetSC(event_); }
    void passTime() {
        countDown();
        if (!pool_.f_IsOpen(event())) f_LeaveEvent(*this);
    }
    void countDown() {
        const auto end = EventTimePool::f_GetEnd(event());
        f_SetText("ActivityEndTime", end ? f_GetTimeLeft(GameTools::f_GetSecondsUntil(end)) : "");
    }

    static const GameParamDT& prices() { return GameTools::f_GetGameParam(eParam_BattlePass); }
    void buyPass() {
        if (!f_AskForCoins(prices().iParam1, "Chiến Lệnh Cao Cấp", f_Later<>(&BattlePassPage::payPass),
                           f_Later<>(&BattlePassPage::buyPass)))
            f_GetCoins(*this, prices().iParam1);
    }
    void payPass() {
        DataPool::m_RechargePool->RechargeBattlePass(event_, EventTimePool::kBattlePass,
                                                     f_Answer(&BattlePassPage::bought, Failed{kNotSold}));
    }

    void chooseScore(int count) {
        score_ = count;
        f_SetActive("BuyScorePanel", true);
        f_SetText("InputBuyCount", score_);
        f_SetText("NoteCost", fmt::format("Cần {} KNB để mua {} điểm", dotted(cost()), dotted(score_)));
        f_SetWhyNot("BtnConfirm", score_ < 1 ? "Hãy chọn số điểm muốn mua" : "",
                    f_IsEnoughMoney(eUserAttr_Sycee, cost(), false));
    }
    void addScore(int count) { chooseScore(std::max(0, score_ + count)); }
    void hideScore() { f_SetActive("BuyScorePanel", false); }
    int cost() const { return score_ * prices().iParam2; }
    void askForScore() {
        hideScore();
        if (!f_IsEnoughMoney(eUserAttr_Sycee, cost(), true)) return;
        f_OpenPage(PopupMenuParams{
            .mTitle = "Xác Nhận",
            .mContent = fmt::format("Sử dụng {} KNB\nmua {} điểm", dotted(cost()), dotted(score_)),
            .mBtn1Label = "Xác nhận",
            .mBtn1ClickHandle = f_Later<>(&BattlePassPage::payScore, score_),
            .mBtn2Label = "Huỷ"});
    }
    void payScore(int count) {
        DataPool::m_RechargePool->RechargeScoreBattlePass(
            event_, count, f_Answer(&BattlePassPage::bought, Failed{kNotSold}));
    }
    void bought() {
        Ui_Trip("Mua gói thành công");
        f_ShowAll();
    }

    int event_ = 0;
    int score_ = 0;  // points that he is about to buy
    EventTimePool& pool_ = *DataPool::m_EventTimePool;
};

const PageOf<BattlePassPage> page(UIPageName::BattlePassPage);
}  // namespace
