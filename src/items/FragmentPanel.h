#pragma once
#include "core/data/ReddotMessagePool.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "dungeon/GuidancePool.h"
#include "items/GainEquipShowParam.h"
#include "toolkit/GetWayPageParam.h"
#include "ui/MutiOperateParam.h"

// What the tabs of fragments differ in.
struct FragmentKind {
    EM_ResourceType fragment, whole;
    Reddot news, enough;    // some are new, or make a whole thing
    EM_GetWayToBattle bag;  // to come back to from a fight for more
    const char* title;
};

// The tab of a bag with fragments: enough of them make a whole thing.
template <auto& Pool, const FragmentKind& Kind>
class FragmentPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    using Record = std::remove_cvref_t<decltype(*Pool->f_GetAll().front())>;

    void f_Init() override { f_ShowOn(UIMessageDef::UI_STARTGAME); }  // after a lost connection
    void f_RegEvent() override {
        f_GetObject("FragmentItemParent")->scrollTo(0);
        DataPool::m_ReddotMessagePool->f_MsgSet(Kind.news, 0);
    }
    void f_Show() override {
        Pool->f_SortList();
        f_Fill("FragmentItemParent", Pool->f_GetAll(), &FragmentPanel::showFragment);
        f_SetActive("NoHave", Pool->f_Count() == 0);
    }
    void showFragment(UIPart& cell, const Record& stack) {
        const int need = stack.m_Recipe().need;
        cell.f_SetResource("Icon", {Kind.fragment, stack.m_iTempleteId, 0});
        cell.f_SetText("Num", fmt::format("{}/{}", dotted(stack.m_iNum), dotted(need)));
        cell.f_Set("Num", "value", need ? double(stack.m_iNum) / need : 0);
        cell.f_SetActive("BtnSynthesis", stack.f_IsEnough());
        cell.f_SetActive("BtnGet", !stack.f_IsEnough());
        cell.f_RegClickEvent({{"BtnSynthesis", &FragmentPanel::choose, stack.iId},
                              {"BtnGet", &FragmentPanel::findMore, int{stack.m_iTempleteId}}});
    }
    void choose(std::int64_t id) {
        const auto* stack = Pool->f_GetForId(id);
        if (!stack || !stack->f_IsEnough()) return f_Show();
        const int fragment = stack->m_iTempleteId;
        const auto most = [id] {
            const auto* stack = Pool->f_GetForId(id);
            return stack ? stack->m_iNum / stack->m_Recipe().need : 0;
        };
        if (most() == 1) return compose(fragment, stack->m_Recipe().whole, 1);
        f_OpenPage(MutiOperateParam{.title = Kind.title,
                                    .mResourceData = {Kind.fragment, fragment, 0},
                                    .most = most,
                                    .onConfirmOperateCallback = f_Later<int>(
                                        &FragmentPanel::compose, fragment, stack->m_Recipe().whole)});
    }
    void compose(int fragment, int whole, int count) {
        Pool->f_Synthesis(fragment, count, f_Answer(&FragmentPanel::celebrate, whole, count));
    }
    void celebrate(int whole, int count) {
        DataPool::m_GuidancePool->m_OtherSave = true;
        f_OpenOver(GainEquipShowParam{Kind.whole, {whole}, count});
    }
    void findMore(int fragment) {
        RuntimeValues::mGetWayToBattleParam = {Kind.bag, static_cast<int>(Kind.fragment), fragment};
        f_OpenPage(GetWayPageParam{Kind.fragment, fragment});
    }
};

// A bag with such a tab beside the one of whole things.
template <class WholePanel, const Reddot& News, auto& FragmentPool, const FragmentKind& Kind>
class FragmentBagPage : public UIFramwork {
    void f_CustomAwake() override {
        f_AddTab<WholePanel>("Btn_CardPage", "CardDragObj");
        f_AddTab<FragmentPanel<FragmentPool, Kind>>("Btn_FragmentPage", "FragmentDragObj");
        f_RegReddot("Btn_CardPage", {News});
        f_RegReddot("Btn_FragmentPage", {Kind.news, Kind.enough});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_Energy});
    }
    // Who went to fight for fragments comes back to them.
    void f_RegEvent() override {
        constexpr int kFragments = 1;
        if (RuntimeValues::mGetWayToBattleParam.m_GetWayResourceType == static_cast<int>(Kind.fragment))
            f_OpenTab(kFragments);
    }
};
