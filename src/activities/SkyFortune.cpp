/*
 * Shows a wheel on which the player stakes sycee, and the tab that leads to it while a time window
 * is open. Both views read SkyFortunePool and refresh their countdown each second. A draw runs
 * from draw(), which keeps the staked row, through the pool's request to f_GetSector, which finds
 * where the hand stops, and f_ShowPrize, which works out the winnings. Both of these need the kept
 * row and the pool's m_GetSyceeTime.
 */
#include <algorithm>

#include "activities/ActivityTab.h"
#include "activities/SkyFortunePool.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/WheelPage.h"
#include "core/ui/WithList.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "tables/ActivityTables.h"

namespace {
constexpr int kSectors = 8;

SkyFortunePool& pool() { return *DataPool::m_SkyFortunePool; }

// Gives 0 when no window is open, which the callers take as the event being over.
int secondsLeft() {
    const auto window = pool().f_GetOpenTime();
    return window ? GameTools::f_GetSecondsUntil(BaseTools::f_Data2Int(window->iEndTime)) : 0;
}
std::string timeLeft() {
    constexpr int kLeft = 1366;
    const int left = secondsLeft();
    // Each unit is cut down to what the larger one leaves over: 93784 seconds are 1 day, 2 hours,
    // 3 minutes and 4 seconds.
    return tr(kLeft, left / BaseTools::kDay, left / 3600 % 24, left / 60 % 60, left % 60);
}

// 150 is "1.5".
std::string showTimes(int hundredths) { return withComma(fmt::format("{:g}", hundredths / 100.0)); }

// Tells of the wheel, and leads there.
class SkyFortuneTab : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override { f_RegClickEvent("BtnSeeAct", &SkyFortuneTab::open); }
    void f_RegEvent() override { f_Every(1, &SkyFortuneTab::f_Show); }
    void f_Show() override { f_SetText("LabelTimeLeft", timeLeft()); }
    void open() {
        constexpr int kOver = 1367;
        // The window can close while the tab is still on screen, so the time is checked again at
        // the click.
        if (!secondsLeft()) return Ui_Trip(tr(kOver));
        f_OpenOver("SkyFortunePage");
    }
};

// The wheel. The player stakes sycee, and a hand shows how many times over it comes back.
class SkyFortunePage : public WithList<WheelPage> {
    void f_CustomAwake() override {
        WheelPage::f_CustomAwake();
        f_RegClickEvent("BtnSkyFortune", &SkyFortunePage::draw);
    }
    // Only the countdown is renewed each second; the sectors and records wait for f_Show.
    void f_RegEvent() override { f_Every(1, &SkyFortunePage::showTime); }
    void f_Ask() override {
        constexpr auto kNotLoaded = "Truy vấn thất bại！";
        pool().f_QueryInfo(f_Told(&SkyFortunePage::f_ShowNews, Failed{kNotLoaded}));
        pool().f_QueryRecord(f_AnswerList(kNotLoaded));
    }
    void showTime() { f_SetText("LabelTimeLeft", timeLeft()); }
    void f_Show() override {
        showTime();
        // The pool's number falls below 0 if more draws were made than the VIP level allows, so it
        // is held at 0 here.
        f_SetText("LabelTimes",
                  fmt::format("Lượt còn lại: [goldText]{}", std::max(pool().f_GetTimesLeft(), 0)));
        // After the last draw there is no next row, and the button and sectors keep the texts they
        // had.
        if (const auto next = pool().f_GetNext()) {
            f_SetText("BtnSkyFortune", fmt::format("Quay  {} KNB", dotted(next->iParam)));
            // The row must list at least eight numbers, one for each sector, as at() throws on a
            // shorter list.
            const auto times = BaseTools::f_String2ArrayInt(next->szTimes);
            for (int sector = 0; sector < kSectors; ++sector)
                f_SetText(fmt::format("Item{}", sector + 1),
                          fmt::format("x{}", showTimes(times.at(static_cast<std::size_t>(sector)))));
        }
        f_SetWhyNot("BtnSkyFortune", whyNot());
        f_Fill("RecordParent", pool().listRecordFortune(), &SkyFortunePage::showRecord);
        f_ShowEmptyTip("NoRecord", pool().listRecordFortune().empty());
    }
    void showRecord(UIPart& cell, const DescendForuneRecordMsg& record) {
        cell.f_SetText("Record", fmt::format("Chúc mừng [good]{}[-] đã nhận được x[goldText]{}[-] lần KNB!",
                                             record.szRoleName, showTimes(record.iTimes)));
    }

    // The reason why he can't draw, or an empty text if he can. The order matters: the row must be
    // known to exist before its price is compared with his sycee, and having no draws left is told
    // before a lack of money.
    static std::string whyNot() {
        const auto next = pool().f_GetNext();
        if (!next) return "Đã hết lượt";
        if (pool().f_GetTimesLeft() < 1) return "Đã hết lượt, có thể nhận thêm khi tăng cấp VIP";
        return f_GetMoneyNum(eUserAttr_Sycee) < next->iParam ? "Không đủ KNB" : "";
    }
    void draw() {
        if (!secondsLeft()) return Ui_Trip("Sự kiện đã kết thúc");
        // Kept before the request, because the answer raises the pool's draw count and f_GetNext
        // then gives the following row, with another stake and other sectors.
        staked_ = pool().f_GetNext();
        pool().f_Fortune(f_Turn("Chúc phúc thất bại! "));
    }
    // The pool has gone on to the next draw, which may have other sectors.
    int f_GetSector() override {
        const auto sectors = BaseTools::f_String2ArrayInt(staked_->szTimes);
        // The position in the staked row's list is the sector, from 0: if 150 came back and is the
        // third number, the sector is 2. A number that is not found gives the length of the list,
        // which is 8 for a full one and so fails the test below; the hand then goes to sector 0
        // after a message.
        const auto sector = std::ranges::find(sectors, pool().m_GetSyceeTime) - sectors.begin();
        if (sector < kSectors) return static_cast<int>(sector);
        Ui_Trip("Bội số máy chủ trả về sai");
        return 0;
    }
    void f_ShowPrize() override {
        // The pool sets this to 0 when a draw is sent, so 0 means that no result has come and
        // there is nothing to show.
        const int won = pool().m_GetSyceeTime;
        if (!won) return;
        Ui_Trip(fmt::format("Chúc mừng nhận gấp {} lần KNB", showTimes(won)));
        // Multiplies before dividing, since the times are in hundredths: a stake of 200 at 150
        // gives 300, while 150 / 100 first would be cut to 1 and give 200.
        f_OpenPage(GainAwardParam{
            AwardList{{EM_ResourceType::Money, eUserAttr_Sycee, staked_->iParam * won / 100}}});
    }

    RowRef<DescendFortuneDT> staked_ = nullptr;
};

const ActivityTabOf<SkyFortuneTab> tab{{.type = EM_ActivityType::SkyFortune,
                                        .name = 1279,
                                        .sprite = "Act_SkyFortune",
                                        .reddot = EM_ReddotMsgType::SkyFortune,
                                        .isOpen = [] { return pool().f_GetOpenTime() != nullptr; },
                                        .content = "SkyFortuneExample"}};
const PageOf<SkyFortunePage> page("SkyFortunePage");
}  // namespace
