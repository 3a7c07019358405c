#pragma once
#include <functional>
#include <string>
#include <variant>
#include <vector>

#include "core/data/ReddotMessagePool.h"
#include "core/net/SocketCommand.h"
#include "core/ui/SubPanelBase.h"
#include "core/util/GameTools.h"
#include "events/NewYearAct.h"
#include "toolkit/AwardEntry.h"
#include "toolkit/GotoPage.h"

// What the welfare page offers, by the numbers that tables have for it.
enum class EM_ActivityType {
    None,
    DaySignIn,
    GrandSignIn,
    Banquet,
    LuckySymbol,
    WealthMan = 6,
    LoginGift,
    OpenServFund,
    OpenWelfare,
    MonthCard,
    OnlineAward,
    SkyFortune,
    LoginGiftNewServ,
    ExchangeCode,
    TenSycee,
    VipGift,
    WeekFund = 18,
};

struct ActivityPageParam {
    static constexpr std::string_view page = "ActivityPage";
    EM_ActivityType type;  // or what the player should see first

    static ActivityPageParam f_From(const Value& given) { return {given.valueOr(EM_ActivityType::None)}; }
};

// By its type an activity belongs to the welfare page or to that of the festival.
using ActivityType = std::variant<EM_ActivityType, EM_NewYearActType>;

// The page around the tabs. One of them may lead to another.
class ActivityHost : public UIFramwork {
public:
    virtual void f_Choose(ActivityType type) = 0;
};

// A tab of these pages, which know no more of it than this. It is made when the player first opens it.
struct ActivityTab {
    ActivityType type;
    int name;  // a text, or for the festival a GameNameParamDT
    std::string_view sprite;
    Reddot reddot = {};  // or none
    bool (*isOpen)() = [] { return true; };
    std::string_view content = "AwardTab";  // its template, beside the one of the page

    SubPanelBase& (*make)(SceneObject& content, UIView& page) = nullptr;
};

std::vector<ActivityTab>& f_GetActivityTabs();

// Ends the file of a tab's panel.
template <std::derived_from<SubPanelBase> Panel>
struct ActivityTabOf {
    explicit ActivityTabOf(ActivityTab tab) {
        tab.make = [](SceneObject& content, UIView& page) -> SubPanelBase& {
            return content.add<Panel>(page);
        };
        f_GetActivityTabs().push_back(tab);
    }
};

// A tab that lists awards. It says which, and how one is taken; all else is alike.
class AwardTab : public SubPanelBase {
protected:
    // The texts for who isn't given an award, and for when the tab isn't told what it shows.
    struct Refusals {
        int notTaken, notLoaded = 0;
    };
    AwardTab(UIView& parent, Refusals refusals) : SubPanelBase(parent), refusals_(refusals) {}
    SocketCallbackDT f_AnswerQuestion() { return f_Told(&AwardTab::f_Show, Failed{tr(refusals_.notLoaded)}); }

    struct Award {
        AwardEntry entry;
        std::function<void(SocketCallbackDT)> take = {};
        PageCall way = {};  // to where it is earned
    };
    virtual std::vector<Award> f_GetAwards() const = 0;
    virtual std::string f_GetHint() const = 0;  // what it is all about
    // A button beside that, for a tab that needs one.
    virtual std::string f_GetButton() const { return {}; }
    virtual void f_OnButton() {}

    // All that a pool offers, or those of a kind. `describe` says what there is to read about a row of its
    // table: an AwardEntry, or an Award with the way to it.
    template <class Pool, class Taker, class Row, class Describe>
    static std::vector<Award> f_GetOffers(
        Pool& pool, void (Taker::*take)(const Row&, SocketCallbackDT), Describe describe,
        bool (*isOfKind)(const std::type_identity_t<Row>&) = [](const Row&) { return true; }) {
        std::vector<Award> awards;
        for (const auto* offer : pool.f_GetOpenByState()) {
            if (!isOfKind(*offer->row)) continue;
            Award award{describe(*offer->row)};
            award.entry.state = pool.f_GetState(*offer);
            award.take = [&pool, take, row = offer->row](SocketCallbackDT answer) {
                if (pool.f_IsOpen(*row))
                    (pool.*take)(*row, std::move(answer));
                else  // meanwhile it has ended
                    answer.m_zqCallbackFail(eOR_OutOfTimeRange);
            };
            awards.push_back(std::move(award));
        }
        return awards;
    }

    void f_Init() override { f_RegClickEvent("BtnTop", &AwardTab::f_OnButton); }
    void f_Show() override;
    void f_ShowHint() { f_SetText("Hint", f_GetHint()); }

private:
    void showAward(UIPart& cell, const Award& award);
    void take(const Award& award);
    void taken(const AwardList& awards);
    void go(const PageCall& way) { f_GotoPage(f_GetPage(), way.name, way.param); }

    const Refusals refusals_;
};
