#include <array>

#include "activities/ActivityTab.h"
#include "core/Messages.h"
#include "core/data/DataPool.h"
#include "core/data/MessageDef.h"
#include "core/data/UserData.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"

namespace {
using enum EM_ActivityType;

// As long as nothing has waited for the player.
constexpr std::array kOrder{GrandSignIn,  VipGift,   MonthCard,        OpenServFund, OpenWelfare, SkyFortune,
                            TenSycee,     WealthMan, DaySignIn,        OnlineAward,  Banquet,     LuckySymbol,
                            ExchangeCode, LoginGift, LoginGiftNewServ, WeekFund};

// Those that are open, and first those where something has waited last.
std::vector<ActivityTab> openTabs() {
    std::vector<ActivityTab> tabs;
    std::ranges::copy_if(f_GetActivityTabs(), std::back_inserter(tabs),
                         [](const ActivityTab& tab) { return tab.isOpen(); });
    const auto& latest = DataPool::m_ReddotMessagePool->f_GetLatest();
    std::ranges::stable_sort(tabs, {}, [&](const ActivityTab& tab) {
        return std::pair(std::ranges::find(latest, tab.reddot) - latest.begin(),
                         std::ranges::find(kOrder, tab.type) - kOrder.begin());
    });
    return tabs;
}

// All that is there to get for coming back: a tab for each kind.
class ActivityPage : public PageWith<ActivityPageParam> {
    void f_CustomAwake() override {
        f_RegClickEvent("BtnReturn", &ActivityPage::f_Back);
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_Energy});
    }
    void f_RegEvent() override {
        tabs_ = openTabs();
        std::vector<EM_ReddotMsgType> reddots;
        for (const auto& tab : tabs_) reddots.push_back(tab.reddot);
        f_Fill("ActBtnItemParent", tabs_, &ActivityPage::showButton);
        DataPool::m_ReddotMessagePool->f_Reg(reddots, root_, f_Later<int>(&ActivityPage::showButtons));
        f_AddListener(MessageDef::TheNextDay, &ActivityPage::openAgain, gameMessages());
        f_AddListener(UIMessageDef::UI_STARTGAME, &ActivityPage::openAgain);

        const auto wanted = std::ranges::find(tabs_, f_Param().type, &ActivityTab::type);
        const auto first = wanted == tabs_.end() ? tabs_.begin() : wanted;
        f_GetObject("ActBtnItemParent")->scrollTo(static_cast<int>(first - tabs_.begin()));
        open(*first);
    }
    void UI_UNHOLD(const Value& oData) override {
        PageWith::UI_UNHOLD(oData);
        openAgain();
    }
    void showButtons() { f_GetObject("ActBtnItemParent")->refill(); }
    void showButton(UIPart& cell, const ActivityTab& tab) {
        cell.f_SetText("Act", tr(tab.name));
        cell.f_SetSprite("Act", tab.sprite);
        cell.f_Set("Act", "chosen", tab.type == chosen_);
        cell.f_SetReddot("Act", tab.reddot != EM_ReddotMsgType::End &&
                                    DataPool::m_ReddotMessagePool->f_GetNum(tab.reddot) > 0);
        cell.f_RegClickEvent("Act", &ActivityPage::open, tab);
    }
    void open(const ActivityTab& tab) {
        for (const auto& [_, panel] : made_) panel->f_Close();
        chosen_ = tab.type;
        auto& panel = made_[tab.type];
        if (!panel) {
            const auto room = f_GetObject("ItemRoot");
            const auto content =
                SceneObject::create(fmt::format("UI/UIPrefab/GameMain/Activity/{}", tab.content), room);
            panel = &tab.make(*content, *this);
        }
        panel->f_Open();
        showButtons();
    }
    // Another day has begun, the connection was lost meanwhile, or the player has been to the shop.
    void openAgain() {
        if (const auto& panel = made_[chosen_]; panel) {
            panel->f_Close();
            panel->f_Open();
        }
    }

    std::vector<ActivityTab> tabs_;
    std::map<EM_ActivityType, Ref<SubPanelBase>> made_;
    EM_ActivityType chosen_ = None;
};

const PageOf<ActivityPage> page(UIPageName::ActivityPage);
}  // namespace
