#include <array>
#include <map>
#include <tuple>

#include "activities/ActivityTab.h"
#include "core/data/UserData.h"
#include "core/ui/MenuEntry.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "tables/GeneralTables.h"

namespace {
constexpr int kOver = 1474;

// As long as nothing has waited for the player. Those of the festival stand as they are numbered.
constexpr std::array kOrder = [] {
    using enum EM_ActivityType;
    return std::array{GrandSignIn,  VipGift,   MonthCard,        OpenServFund, OpenWelfare, SkyFortune,
                      TenSycee,     WealthMan, DaySignIn,        OnlineAward,  Banquet,     LuckySymbol,
                      ExchangeCode, LoginGift, LoginGiftNewServ, WeekFund};
}();

std::string nameOf(const ActivityTab& tab) {
    if (std::holds_alternative<EM_ActivityType>(tab.type)) return tr(tab.name);
    const auto name = tables::m_GameNameParamSC.f_GetSC(tab.name);
    return name ? std::string(name->szParam1) : "";
}

bool isOpen(const ActivityTab& tab) {
    const auto* festival = std::get_if<EM_NewYearActType>(&tab.type);
    return festival ? _CheckOpenTime(*festival) : tab.isOpen();
}

bool hasReddot(const ActivityTab& tab) { return DataPool::m_ReddotMessagePool->f_GetNum(tab.reddot) > 0; }

// The tabs of a page that are open: first those where something waits, and of these the latest.
std::vector<ActivityTab> openTabs(std::size_t page) {
    std::vector<ActivityTab> tabs;
    std::ranges::copy_if(f_GetActivityTabs(), std::back_inserter(tabs),
                         [=](const ActivityTab& tab) { return tab.type.index() == page && isOpen(tab); });
    const auto& latest = DataPool::m_ReddotMessagePool->f_GetLatest();
    std::ranges::sort(tabs, {}, [&](const ActivityTab& tab) {
        const auto place =
            std::ranges::find_if(kOrder, [&](auto type) { return tab.type == ActivityType(type); });
        return std::tuple(!hasReddot(tab), std::ranges::find(latest, tab.reddot) - latest.begin(),
                          place - kOrder.begin(), tab.type);
    });
    return tabs;
}

// A page with a tab for each activity.
class ActivityTabs : public ActivityHost {
    virtual ActivityType f_GetWanted() const = 0;

    void f_CustomAwake() override { f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_Energy}); }
    void f_RegEvent() override {
        tabs_ = openTabs(f_GetWanted().index());
        if (tabs_.empty()) {
            Ui_Trip(tr(kOver));
            return f_Close();
        }
        const auto wanted = std::ranges::find(tabs_, f_GetWanted(), &ActivityTab::type);
        lead(wanted == tabs_.end() ? tabs_.begin() : wanted);
        f_Every(1, &ActivityTabs::f_Show);
    }
    // An open tab asks for itself. What waits behind the others, the door of the page asks for, but not as
    // long as the player is in here.
    void f_Ask() override {
        if (!f_AsksAgain()) return;
        for (const auto& door : f_GetMenuEntries())
            if (door.page.name == m_strMonoName() && door.refresh) door.refresh();
    }
    void f_Choose(ActivityType type) override {
        const auto tab = std::ranges::find(tabs_, type, &ActivityTab::type);
        if (tab != tabs_.end()) lead(tab);
    }
    // To one that he hasn't touched, and may not have seen.
    void lead(std::vector<ActivityTab>::const_iterator tab) {
        open(*tab);
        f_GetObject("ActBtnItemParent")->scrollTo(static_cast<int>(tab - tabs_.begin()));
    }
    void showButtons() { f_Fill("ActBtnItemParent", tabs_, &ActivityTabs::showButton); }
    void showButton(UIPart& cell, const ActivityTab& tab) {
        cell.f_SetText("Act", nameOf(tab));
        cell.f_SetSprite("Act", tab.sprite);
        cell.f_Set("Act", "chosen", tab.type == chosen_);
        cell.f_SetReddot("Act", hasReddot(tab));
        cell.f_RegClickEvent("Act", &ActivityTabs::open, tab);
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
    // Another day may have begun, or the last thing been taken. What opens meanwhile comes last.
    void f_Show() override {
        std::erase_if(tabs_, std::not_fn(isOpen));
        for (const auto& tab : openTabs(f_GetWanted().index()))
            if (!std::ranges::count(tabs_, tab.type, &ActivityTab::type)) tabs_.push_back(tab);
        showButtons();
        if (std::ranges::count(tabs_, chosen_, &ActivityTab::type) || !f_MayEnd()) return;
        Ui_Trip(tr(kOver));
        tabs_.empty() ? f_Close() : lead(tabs_.begin());
    }

    std::vector<ActivityTab> tabs_;
    std::map<ActivityType, Ref<SubPanelBase>> made_;
    ActivityType chosen_;
};

template <PageParam Param>
class ActivityPage : public PageWith<Param, ActivityTabs> {
    ActivityType f_GetWanted() const override { return this->f_Param().type; }
};

const PageOf<ActivityPage<ActivityPageParam>> welfare(ActivityPageParam::page);
const PageOf<ActivityPage<NewYearActParam>> festival(NewYearActParam::page);
}  // namespace
