#include "core/data/DataPool.h"
#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "shop/FirstRechargePool.h"
#include "shop/RechargePool.h"
#include "shop/ShowVipParam.h"
#include "tables/GeneralTables.h"
#include "tables/SCPool.h"
#include "tables/ShopTables.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kHeroes = 98;  // the one of each stage
constexpr int kStageName = 2273, kCondition = 2195, kPaid = 2196;

// What players get for paying for the first time: three stages, each with an award on three days.
class FirstRechargePageNew : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent(
            {{"BlackBg", &FirstRechargePageNew::f_Close},
             {"BtnClose", &FirstRechargePageNew::f_Close},
             {"GoPay", &FirstRechargePageNew::f_OpenOver, ShowVipParam{EM_ShowVipTab::Recharge}}});
        for (int stage = 0; stage < 3; ++stage)
            f_RegClickEvent(tabOf(stage), &FirstRechargePageNew::choose, stage);
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    }
    void f_Ask() override {
        DataPool::m_FirstRechargePool->f_QueryInfo(f_Answer(&FirstRechargePageNew::f_Show));
    }
    void f_Show() override {
        const auto& heroes = GameTools::f_GetGameParam(kHeroes);
        const int hero =
            std::array{heroes.iParam1, heroes.iParam2, heroes.iParam3}.at(static_cast<std::size_t>(stage_));
        for (int stage = 0; stage < 3; ++stage) f_SetText(tabOf(stage), tr(kStageName + stage));
        f_GetObject(tabOf(stage_))->setChecked(true);
        f_SetRole("Model", f_GetLookByCardId(hero));
        f_Set("Model", "name", ResourceCommonDT(EM_ResourceType::Card, hero, 1).mName);

        const int paid = DataPool::m_RechargePool->f_GetAllRechageMoney_ZorFunc(),
                  needed = stage().iCondition;
        f_SetText("Desc", tr(kCondition, needed));
        f_SetText("Desc2", tr(kPaid, paid, paid, needed));
        f_Fill("Days", std::array{stage().szAward, stage().szAward1, stage().szAward2},
               &FirstRechargePageNew::showDay);
    }
    void showDay(UIPart& row, std::string_view awards, int day) {
        using enum EM_AwardGetState;
        const auto state = DataPool::m_FirstRechargePool->f_GetState(stage(), day);
        row.f_SetText("Day", fmt::format("Ngày {}", day + 1));
        row.f_SetResources("GoodsParent", GameTools::f_GetListCommonDT(awards));
        row.f_SetText("GetBtn", state == AlreadyGet ? "Đã Nhận" : "Nhận");
        row.f_Set("GetBtn", "enabled", state != AlreadyGet);
        row.f_Set("GetBtn", "grey", state == Lock);
        row.f_SetReddot("GetBtn", state == CanGet);
        row.f_RegClickEvent("GetBtn", &FirstRechargePageNew::take, day);
    }

    static std::string tabOf(int stage) {
        return std::array{"Btn6", "Btn68", "Btn198"}.at(static_cast<std::size_t>(stage));
    }
    const FirstRechargeDT& stage() const { return *tables().m_FirstRechargeSC.f_GetSC(stage_ + 1); }
    void choose(int stage) {
        stage_ = stage;
        f_Show();
    }
    void take(int day) {
        if (DataPool::m_FirstRechargePool->f_GetState(stage(), day) != EM_AwardGetState::CanGet)
            return Ui_Trip("Chưa đủ điều kiện nhận thưởng");
        DataPool::m_FirstRechargePool->f_GetAward(stage().iId, day, f_AnswerGains());
    }

    int stage_ = 0;
};

const PageOf<FirstRechargePageNew> page(UIPageName::FirstRechargePageNew);
}  // namespace
