/*
 * Lets a member make his daily gift to the guild and collect the chests that the guild's common
 * progress opens. The state of the day lives in the guild's pools; the page itself keeps only the
 * chosen type until the gift is made. Drawing takes prices and texts from the tables for that type
 * and the chests from the row for the guild's level. After a gift, whether accepted or refused,
 * the state is asked for again.
 */
#include "core/data/ModelLook.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "guild/LegionTools.h"
#include "guild/PageNames.h"
#include "items/AwardSubPageParam.h"
#include "tables/GuildTables.h"
#include "toolkit/BoxCommonItem.h"
#include "toolkit/Costs.h"
#include "toolkit/EnoughMoney.h"

namespace {
constexpr int kBoxes = std::tuple_size_v<decltype(LegionAwardDT::aBox)>;

// Each member gives something to his guild once a day. Together they open the chests.
class LegionSacrifice : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent("SureBtn", &LegionSacrifice::sacrifice);
        for (int box = 0; box < kBoxes; ++box)
            f_RegClickEvent(fmt::format("Box{}", box), &LegionSacrifice::openBox, box);
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_LegionContribution});
        f_ShowOn(UIMessageDef::UI_SELF_LEGION_INFO_UPDATE);
        f_ShowOn(UIMessageDef::UI_LEGION_MEMBER_DATA_UPDATE);
    }
    // A choice left from an earlier visit is dropped; the page begins with the first type.
    void f_RegEvent() override { selected_ = 1; }
    void f_Ask() override {
        legions_.f_ExecuteAfterLegionInit();
        DataPool::m_LegionPlayerPool->f_ExecuteAfterLegionMemInit(f_Told(&LegionSacrifice::f_Show));
        legions_.f_SendSacrificeInfo();
    }

    // Both a flag and an id: 0 while nothing is given today, otherwise the type that was given.
    int doneToday() const { return legions_.m_Self().SacrificeType; }
    // The gift already made overrides the choice, so that after type 2 was given the page shows
    // type 2 whatever selected_ holds.
    int selected() const { return doneToday() ? doneToday() : selected_; }
    // Null without a guild or without a row for its level, so callers must test it before use.
    RowRef<LegionAwardDT> awards() const {
        const auto* own = legions_.f_getUserLegion();
        return own ? tables::m_LegionAwardSC.f_GetSC(own->Lv) : nullptr;
    }

    void f_Show() override {
        constexpr int kNames = 704, kProgress = 712, kPeople = 713;
        if (const auto* own = legions_.f_getUserLegion()) {
            f_SetText("LegionName", own->LegionName);
            f_SetText("LegionLv", fmt::format("Cấp {}", own->Lv));
            f_ShowLegionExp(*this, "LegionExpSlider", *own);
        }
        const auto types = tables::m_LegionSacrificeSC.f_GetAll();
        f_Fill("SacrificeTypes", types, &LegionSacrifice::showType);
        if (const auto row = tables::m_LegionSacrificeSC.f_GetSC(selected())) {
            f_SetRole("NpcMode", f_GetLookByModelId(row->iNpc));
            f_SetText("NpcText", doneToday() ? row->szAlreadyText : row->szNotText);
            // The names lie one after another from kNames on: type 1 reads text 704, type 2 reads
            // 705.
            f_SetText("NpcName", tr(kNames + selected() - 1));
            const Cost cost(EM_ResourceType::Money, row->iCostType, row->iCostCount);
            f_SetText("SureBtn", fmt::format("Hiến {} {}", dotted(row->iCostCount), cost.resource.mName));
            f_SetStep(*this, "SureBtn", {cost});
        }
        f_SetActive("SureBtn", !doneToday());
        const auto members = DataPool::m_LegionPlayerPool->f_GetMembers();
        f_SetText("SacrificeNum", tr(kProgress, progress()));
        // Whoever has a contribution above 0 today counts as having taken part, out of all
        // members.
        f_SetText("SacrificePeople",
                  tr(kPeople,
                     std::ranges::count_if(members, [](const auto& each) { return each.m_iTodayContri > 0; }),
                     members.size()));
        showBoxes();
    }
    void showType(UIPart& cell, const LegionSacrificeDT& type) {
        const bool isDone = type.iId == doneToday();
        cell.f_SetText("SacrificeName", type.szName);
        for (const auto& [label, gain] : {std::pair("SacrificeProgress", type.iSacrificeNum),
                                          {"LegionExp", type.iSacrificeExpNum},
                                          {"LegionContri", type.iSacrificeContributeNum}})
            cell.f_Set(label, "value", fmt::format("+{}", dotted(gain)));
        f_SetPrice(cell, "Cost", type.iCostType, type.iCostCount);
        cell.f_SetActive("Cost", !isDone);
        cell.f_SetActive("AlreadyTip", isDone);
        // Compares with selected(), not selected_, so the mark stays on the type given once the
        // day's gift is made.
        cell.f_Set("", "checked", type.iId == selected());
        cell.f_RegClickEvent(&LegionSacrifice::select, type.iId);
    }
    void select(int type) {
        // Once something is given the choice is fixed; the redraw below then puts the mark back
        // where it was.
        if (!doneToday()) selected_ = type;
        f_Show();
    }

    int progress() const { return legions_.m_LegionSacrifice().uSacrifice; }
    void showBoxes() {
        // At least 1, so that a missing row or a maximum of 0 doesn't divide by zero. It is a
        // double to keep the fraction: 10 of 40 sets the slider to 0.25.
        const double most = awards() ? std::max(awards()->iMax, 1) : 1;
        f_Set("SacrificeSlider", "value", progress() / most);
        for (int box = 0; box < kBoxes; ++box) {
            const auto widget = fmt::format("Box{}", box);
            const int need = awards() ? awards()->aBox.at(static_cast<std::size_t>(box)).iNeedNum : 0;
            f_ShowBox(*this, widget, EM_BoxType::Task, legions_.f_GetSacrificeBox(box), std::to_string(need));
            // On the same scale as the slider, so that a chest needing 20 of 40 stands at 0.5 and
            // is reached just when the slider gets there.
            f_Set(widget, "at", need / most);
        }
    }
    void openBox(int number) {
        if (!awards()) return;
        const auto& box = awards()->aBox.at(static_cast<std::size_t>(number));
        // The state is passed as a function rather than a value, so it can be read afresh while
        // the award page is open. The texts are copied into strings of their own.
        f_OpenPage(AwardSubPageParam{[number] { return DataPool::m_LegionInfor->f_GetSacrificeBox(number); },
                                     std::string(box.szName),
                                     std::string(box.szPopText),
                                     {{box.goods.iType, box.goods.iId, box.goods.iNum}},
                                     f_Later<>(&LegionSacrifice::takeBox, number)});
    }
    void takeBox(int number) {
        constexpr int kLocked = 714;
        // Asked again here because the state can change between the opening of the award page and
        // the taking.
        if (legions_.f_GetSacrificeBox(number) == EM_AwardGetState::Lock)
            return Ui_Trip(tr(kLocked));  // a new day has begun
        // The page counts chests from 0 and the request from 1, so Box0 is sent as 1.
        legions_.f_SendGetBox(number + 1, f_AnswerGains());
    }

    void sacrifice() {
        constexpr int kNotOpen = 707, kDoneToday = 708;
        const auto row = tables::m_LegionSacrificeSC.f_GetSC(selected());
        // Tested before anything reads the row, as a type can be without one.
        if (!row) return Ui_Trip(tr(kNotOpen));
        // The button is hidden after the gift, but the state may have changed since the page was
        // drawn.
        if (doneToday()) return Ui_Trip(tr(kDoneToday));
        // The request goes out only if the price can be paid.
        if (f_IsEnoughMoney(row->iCostType, row->iCostCount, true))
            legions_.f_SendSacrifice(row->iId,
                                     f_Answer(&LegionSacrifice::sacrificed, &LegionSacrifice::refused));
    }
    void sacrificed() {
        constexpr int kDone = 709;
        Ui_Trip(tr(kDone));
        legions_.f_SendSacrificeInfo();
    }
    // The guild may stand otherwise than he has seen.
    void refused(int result) {
        constexpr int kNotDone = 710;
        Ui_Trip(f_GetFailure(result, tr(kNotDone)));
        legions_.f_SendSacrificeInfo();
    }

    LegionInfor& legions_ = *DataPool::m_LegionInfor;
    int selected_ = 1;
};

const PageOf<LegionSacrifice> page(UIPageName::LegionSacrifice);
}  // namespace
