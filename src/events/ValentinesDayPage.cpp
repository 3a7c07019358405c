/*
 * Shows four heroes to whom the player can give roses, the boxes that the score opens and the time
 * that is left. Opening the page asks the pool for the state, and f_Show then draws everything
 * from the pool and the player's holdings. A click on a hero changes chosen_ and redraws; a click
 * on a present button sends that hero 1 or 10 roses, and the answer leads through given to another
 * redraw and the page of gains. A repeating timer updates the countdown and leaves the event when
 * it runs out.
 */
#include "core/data/AwardTexts.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "events/LeaveEvent.h"
#include "events/PageNames.h"
#include "events/ValentinesDayPool.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "toolkit/BoxCommonItem.h"
#include "toolkit/GetWayPageParam.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kBoxes = ValentinesDayPool::kBoxes;
// The place in this list, from 0, is the hero number that the pool sends and counts by, while the
// widgets count from 1: place 0 is card 1119 in Role1. Reordering the cards would give the roses
// to another hero, and a fifth card would make f_GetRoses throw, as it holds four numbers.
constexpr std::array kHeroes{1119, 1217, 1302, 1409};

ValentinesDayPool& pool() { return *DataPool::m_ValentinesDayPool; }
// Counted anew on each call, so that a redraw after a gift shows what is really left.
int roses() { return f_GetGoodNum(EM_ResourceType::Good, ValentinesDayPool::kRose); }

// The player gives roses to one of four heroes.
class ValentinesDayPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent(
            {{"PresentOne", &ValentinesDayPage::give, 1}, {"PresentTen", &ValentinesDayPage::give, 10}});
        for (int hero = 0; hero < std::ssize(kHeroes); ++hero) {
            const auto widget = fmt::format("Role{}", hero + 1);
            const int card = kHeroes.at(static_cast<std::size_t>(hero));
            f_SetRole(widget + "/Model", f_GetLookByCardId(card));
            // Without a row for the card the name in the widget stays as it is.
            if (const auto row = tables::m_CardSC.f_GetSC(card)) f_SetText(widget + "/RoleName", row->szName);
            f_RegClickEvent(widget, &ValentinesDayPage::choose, hero);
        }
        f_SetResources("GoodsParent",
                       f_GetAwardPoolDTByAwardId(GameTools::f_GetGameParam(eParam_RoseGift).iParam1));
    }
    void f_RegEvent() override {
        // The choice doesn't outlast a visit: the first hero is chosen again.
        chosen_ = 0;
        f_Every(1, &ValentinesDayPage::passTime);
    }
    void f_Ask() override {
        pool().f_ValentinesInfo(f_Told(&ValentinesDayPage::f_Show, Failed{"Tải sự kiện thất bại"}));
    }
    static int secondsLeft() { return GameTools::f_GetSecondsUntil(ValentinesDayPool::f_GetEndTime()); }
    void showTime() { f_SetText("OverTime", f_GetTimeLeft("Thời gian sự kiện còn:", secondsLeft())); }
    void passTime() {
        // The text is brought up to date first, so it has reached the end before the page is left.
        showTime();
        if (!secondsLeft()) f_LeaveEvent(*this);
    }
    void f_Show() override {
        constexpr int kMostShown = 2000;
        for (int hero = 0; hero < std::ssize(kHeroes); ++hero) {
            const auto widget = fmt::format("Role{}", hero + 1);
            f_Set(widget, "checked", hero == chosen_);
            f_SetText(widget + "/RoseNum",
                      fmt::format("Đã nhận [goldText]{}[-] Hoa", pool().f_GetRoses(hero)));
        }
        const auto box = [](int number) { return pool().f_GetBoxInfo(number); };
        // The boxes get the full score, along with the score that the last box, number 3, asks
        // for. The cap of kMostShown applies just to the text below: a score of 2350 reads as 2000
        // there.
        f_ShowBoxes(*this, "HeartPlan", EM_BoxType::Event, kBoxes, box, pool().m_iGrade(),
                    box(kBoxes - 1).mBoxScore, f_Later<int>(&ValentinesDayPage::takeBox));
        f_SetText("SroceNum", fmt::format("Tình cảm: {}", dotted(std::min(pool().m_iGrade(), kMostShown))));
        f_SetText("RosesHeld", fmt::format("Số hoa có: {}", dotted(roses())));
        // No reason is given here, because give tells the player himself. With 7 roses the first
        // button passes and the second doesn't.
        f_SetWhyNot("PresentOne", "", roses() >= 1);
        f_SetWhyNot("PresentTen", "", roses() >= 10);
        showTime();
    }
    void choose(int hero) {
        chosen_ = hero;
        f_Show();
    }

    void give(int number) {
        // Too few roses end here without a request, and the player is led to the ways of getting
        // more.
        if (roses() < number) {
            Ui_Trip("Không đủ hoa");
            return f_OpenPage(GetWayPageParam{EM_ResourceType::Good, ValentinesDayPool::kRose});
        }
        pool().f_ValentinesSendRose(chosen_, number,
                                    f_Answer(&ValentinesDayPage::given, Failed{"Tặng hoa thất bại"}));
    }
    void given() {
        // The pool emptied this list before sending, so what it holds now came after this gift.
        // The page is redrawn first, also when there is nothing to show as a gain.
        f_Show();
        const auto& thanks = pool().m_ValentinesDayAwardList;
        if (!thanks.empty()) f_OpenPage(GainAwardParam{thanks});
    }

    void takeBox(int number) {
        pool().f_ValentinesGetBox(number, f_AnswerGains(Failed{"Nhận quà thất bại"}));
    }

    // A place in kHeroes, from 0.
    int chosen_ = 0;
};

const PageOf<ValentinesDayPage> page(UIPageName::ValentinesDayPage);
}  // namespace
