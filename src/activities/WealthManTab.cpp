/*
 * Lets the player make timed visits and empty the bowl that they fill. The counts live in
 * ActivityCommonData and the display is worked out from there, so the tab keeps none itself. A
 * visit goes from welcome through the server to welcomed; the bowl goes from showBowl through the
 * page it opens to takeBowl and bowlTaken. Both answers call f_Show before they tell him what he
 * gained.
 */
#include "activities/ActivityCommonData.h"
#include "activities/ActivityTab.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UITexts.h"
#include "items/AwardSubPageParam.h"
#include "tables/ActivityTables.h"

namespace {
constexpr int kMost = ActivityCommonData::maxWealthTimes;
constexpr int kNotWelcomed = 1333, kNotTaken = 1334, kNotLoaded = 1335;

// The man of wealth, and his bowl, which fills with each visit.
class WealthManTab : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override {
        f_RegClickEvent({{"BtnWealth", &WealthManTab::welcome}, {"IconSycee", &WealthManTab::showBowl}});
    }
    // Just the countdown moves each second; the bowl and the day's count wait for f_Show.
    void f_RegEvent() override { f_Every(1, &WealthManTab::showTime); }
    void f_Ask() override {
        data_.f_QueryWealthManInfo(f_Told(&WealthManTab::f_Show, Failed{tr(kNotLoaded)}));
    }
    static RowRef<WealthManDT> level() {
        return tables::m_WealthManSC.f_GetSC(DataPool::m_UserData->f_GetProperty(eUserAttr_Level));
    }
    AwardList bowl() const {
        const auto row = level();
        if (!row) return {};
        return {{row->totalReward.iType, row->totalReward.iId, data_.WealthTotalFortune()}};
    }
    // In the bowl: none any more once he has taken what they brought.
    int visits() const {
        // A full bowl is 2 * kMost visits, and the total may still stand there once he has emptied
        // it, so WealthBoxCanGet tells the two cases apart. If kMost were 3, a total of 6 would
        // count as 6 before the taking and as 0 after it, while 5 counts as 5 either way.
        const int all = data_.WealthTotalTimes();
        return all < 2 * kMost || data_.WealthBoxCanGet() ? all : 0;
    }
    int secondsLeft() const { return GameTools::f_GetSecondsUntil(data_.f_GetWealthTime()); }

    void f_Show() override {
        constexpr int kToday = 1325;
        f_SetText("LabelWealthTimes", tr(kToday, data_.WealthDayTimes(), kMost));
        f_SetText("BowlHint", bowlHint());
        f_SetReddot("IconSycee", data_.WealthBoxCanGet());
        f_Set("BowlProgress", "value", static_cast<double>(visits()) / (2 * kMost));
        showTime();
    }
    void showTime() {
        constexpr int kOver = 1323, kLater = 1324;
        const bool isOver = data_.WealthDayTimes() >= kMost;
        // The order matters: when the day's visits are used up, the limit is named even if a
        // countdown still runs. The text is empty just when the red dot below is lit.
        f_SetWhyNot("BtnWealth", isOver          ? tr(kOver, kMost)
                                 : secondsLeft() ? tr(kLater) + GameTools::f_GetStringBySecond(secondsLeft())
                                                 : "");
        f_SetReddot("BtnWealth", !isOver && !secondsLeft());
        f_SetText("LabelTimeLeft",
                  isOver || !secondsLeft() ? "" : GameTools::f_GetStringBySecond(secondsLeft()));
    }
    std::string bowlHint() const {
        constexpr int kEmpty = 1331, kFilling = 1327, kFull = 1329;
        const auto things = bowl();
        if (visits() < 1 || things.empty()) return tr(kEmpty);
        const auto sum = f_CountToChineseStr(data_.WealthTotalFortune());
        return visits() < 2 * kMost ? tr(kFilling, sum, things[0].mName, 2 * kMost - visits())
                                    : tr(kFull, sum, things[0].mName);
    }

    void welcome() { data_.f_WealthManGet(f_Answer(&WealthManTab::welcomed, Failed{tr(kNotWelcomed)})); }
    void welcomed() {
        constexpr int kGained = 1332;
        f_Show();
        if (const auto row = level())
            Ui_Trip(fmt::format("{}{} {}", tr(kGained), dotted(row->oneReward.iNum),
                                ResourceCommonDT(row->oneReward.iType, row->oneReward.iId, 1).mName));
    }

    void showBowl() {
        constexpr int kTitle = 1322, kContent = 1557;
        if (!data_.WealthBoxCanGet()) return;
        // A function and not a value, so that the opened page can ask again after the taking.
        const auto state = [] {
            using enum EM_AwardGetState;
            return DataPool::m_ActivityCommonData->WealthBoxCanGet() ? CanGet : AlreadyGet;
        };
        f_OpenPage(
            AwardSubPageParam{state, tr(kTitle), tr(kContent), bowl(), f_Later<>(&WealthManTab::takeBowl)});
    }
    void takeBowl() {
        // bowl() is worked out before the request is answered and handed on to bowlTaken, which
        // could otherwise find the amount already changed.
        data_.f_WealthManFortune(f_Answer(&WealthManTab::bowlTaken, Failed{tr(kNotTaken)}, bowl()));
    }
    void bowlTaken(const AwardList& things) {
        f_Show();
        f_OpenPage(GainAwardParam{things});
    }

    ActivityCommonData& data_ = *DataPool::m_ActivityCommonData;
};

const ActivityTabOf<WealthManTab> tab{{.type = EM_ActivityType::WealthMan,
                                       .name = 1282,
                                       .sprite = "Act_WealthMan",
                                       .reddot = EM_ReddotMsgType::WealthMan,
                                       .content = "WealthManExample"}};
}  // namespace
