#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "shop/FirstRechargePool.h"
#include "shop/PageNames.h"
#include "shop/RechargePool.h"
#include "shop/ShowVipParam.h"
#include "tables/GeneralTables.h"
#include "tables/ShopTables.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kHeroes = 98;  // the one of each stage
constexpr int kStageName = 2273, kStagePrice = 2197, kCondition = 2195, kPaid = 2196;
constexpr std::array kTabs{"Btn6", "Btn68", "Btn198"};
constexpr int kNotLoaded = 1381, kNotTaken = 1382;

// What players get for paying for the first time, in three stages: one award for each.
class FirstRechargePage : public UIFramwork {
protected:
    void f_CustomAwake() override {
        f_RegClickEvent({{"Get", &FirstRechargePage::takeStage},
                         {"GoPay", &FirstRechargePage::f_OpenOver, ShowVipParam{EM_ShowVipTab::Recharge}}});
        for (int stage = 0; std::cmp_less(stage, kTabs.size()); ++stage)
            f_RegClickEvent(kTabs[static_cast<std::size_t>(stage)], &FirstRechargePage::choose, stage);
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    }
    void f_RegEvent() override {
        while (!rowOf(stage_) && std::cmp_less(stage_, kTabs.size())) ++stage_;
        if (std::cmp_equal(stage_, kTabs.size())) stage_ = 0, f_Close();
    }
    void f_Show() override {
        const int paid = f_GetPaid(), needed = f_GetStage().iCondition;
        for (int place = 0; const auto* tab : kTabs) {
            f_SetActive(tab, rowOf(place) != nullptr);
            if (rowOf(place)) f_SetText(tab, f_GetName(place));
            ++place;
        }
        f_GetObject(kTabs[static_cast<std::size_t>(stage_)])->setChecked(true);
        f_SetText("Desc", tr(kCondition, needed));
        f_SetText("Desc2", tr(kPaid, paid, paid, needed));
        f_SetActive("Get", !pool().f_GetForId(f_GetStage().iId));
        f_SetWhyNot("Get", paid < needed ? kTooLittle : "");
        f_ShowAwards();
    }
    virtual void f_ShowAwards() {
        const bool isTaken = pool().f_GetForId(f_GetStage().iId);
        if (isTaken && std::exchange(taking_, -1) == stage_)  // the next one, then
            return choose(rowOf(stage_ + 1) && stage_ + 1 < std::ssize(kTabs) ? stage_ + 1 : stage_);
        f_SetResources("GoodsParent", GameTools::f_GetListCommonDT(f_GetStage().szAward));
    }
    virtual int f_GetPaid() const { return DataPool::m_RechargePool->f_GetAllRechageMoney(); }
    virtual std::string f_GetName(int stage) const { return tr(kStagePrice, rowOf(stage)->iCondition); }

    static FirstRechargePool& pool() { return *DataPool::m_FirstRechargePool; }
    const FirstRechargeDT& f_GetStage() const { return *rowOf(stage_); }
    static constexpr auto kTooLittle = "Chưa đủ điều kiện nhận thưởng";

    int stage_ = 0;

private:
    static RowRef<FirstRechargeDT> rowOf(int stage) { return tables::m_FirstRechargeSC.f_GetSC(stage + 1); }
    void f_Ask() override { pool().f_QueryInfo(f_Told(&FirstRechargePage::f_Show, Failed{tr(kNotLoaded)})); }
    void choose(int stage) {
        stage_ = stage;
        f_Show();
    }
    void takeStage() {
        taking_ = stage_;
        pool().f_GetAward(f_GetStage().iId, f_AnswerGains(Failed{tr(kNotTaken)}));
    }

    int taking_ = -1;
};

// The same with an award on each of three days, and somebody who comes with each stage.
class FirstRechargePageNew : public FirstRechargePage {
    void f_ShowAwards() override {
        const auto& heroes = GameTools::f_GetGameParam(kHeroes);
        const int hero =
            std::array{heroes.iParam1, heroes.iParam2, heroes.iParam3}.at(static_cast<std::size_t>(stage_));
        f_SetRole("Model", f_GetLookByCardId(hero));
        f_Set("Model", "name", ResourceCommonDT(EM_ResourceType::Card, hero, 1).mName);
        const auto& stage = f_GetStage();
        f_Fill("Days", std::array{stage.szAward, stage.szAward1, stage.szAward2},
               &FirstRechargePageNew::showDay);
    }
    void showDay(UIPart& row, std::string_view awards, int day) {
        using enum EM_AwardGetState;
        const auto state = pool().f_GetState(f_GetStage(), day);
        row.f_SetText("Day", fmt::format("Ngày {}", day + 1));
        row.f_SetResources("GoodsParent", GameTools::f_GetListCommonDT(awards));
        row.f_SetText("GetBtn", state == AlreadyGet ? "Đã Nhận" : "Nhận");
        row.f_Set("GetBtn", "enabled", state != AlreadyGet);
        row.f_SetWhyNot("GetBtn", state == Lock ? kTooLittle : "");
        row.f_SetReddot("GetBtn", state == CanGet);
        row.f_RegClickEvent("GetBtn", &FirstRechargePageNew::takeDay, day);
    }
    int f_GetPaid() const override { return DataPool::m_RechargePool->f_GetAllRechageMoney_ZorFunc(); }
    std::string f_GetName(int stage) const override { return tr(kStageName + stage); }

    void takeDay(int day) { pool().f_GetAward(f_GetStage().iId, day, f_AnswerGains(Failed{tr(kNotTaken)})); }
};

const PageOf<FirstRechargePage> page("FirstRechargePage");
const PageOf<FirstRechargePageNew> pageNew(UIPageName::FirstRechargePageNew);
}  // namespace
