/*
 * Puts the trial tower on screen: a room at its foot where the player enters, free or for a token,
 * the page of the floor where he stands, and the page that follows a fight. What is shown comes
 * from TrialTowerPool, and isEnter decides between the first two: entering leads from the room to
 * the floor, and the floor page goes back when it finds isEnter false. Both redraw on a timer, so
 * the remaining time and a change of round show without a click.
 */
#include "battle/PageToFight.h"
#include "challenge/PageNames.h"
#include "challenge/TrialTowerPool.h"
#include "core/data/AwardPool.h"
#include "core/data/AwardTexts.h"
#include "core/data/GameConst.h"
#include "core/data/ModelLook.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "events/LeaveEvent.h"
#include "events/PageNames.h"
#include "heroes/PageNames.h"
#include "tables/ChallengeTables.h"
#include "toolkit/BattleFinish.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/FinishPage.h"
#include "toolkit/GotoPage.h"
#include "toolkit/RoleLook.h"
#include "ui/PopupMenuGoodsParams.h"

namespace {
constexpr int kNoResult = 2141;
constexpr auto kNotEntered = "Tiến vào thất bại";
constexpr float kMinute = 60, kClock = kMinute / 2;

// Splits seconds into days, hours and minutes and drops the rest: 93780 gives 1 day and 02:03. The
// callers clamp to 0 first, since a negative number would come out with minus signs.
std::string timeLeft(int seconds) {
    return fmt::format("[faintText]Thời gian còn lại: [-][good]{} ngày {:02}:{:02}", seconds / 86400,
                       seconds % 86400 / 3600, seconds % 3600 / 60);
}
// Goes below 0 once the end has passed, and far below when mNowEndTime gives 0 for no end. The
// room needs that raw value to see that time is up.
int secondsLeft() {
    return DataPool::m_TrialTowerPool->mNowEndTime() - GameSocket::GetInstance().f_GetServerTime();
}
ResourceCommonDT one(int token) { return {EM_ResourceType::Good, token, 1}; }
int tokens(int goods) { return f_GetGoodNum(EM_ResourceType::Good, goods); }

// Who is in while it closes is told so, whatever the server's code would say.
void tellRefusal(int result, std::string_view failed = {}) {
    Ui_Trip(DataPool::m_TrialTowerPool->isOpen() || f_IsUnanswered(result) ? f_GetFailure(result, failed)
                                                                           : "Tháp Thí Luyện đã đóng cửa");
}

std::string whyNoStars() {
    constexpr auto kStars = EM_SysOpenLevel::SevenStarOpenLv;
    return f_GetIsOpensystem(kStars) ? "" : fmt::format("Cấp {} mở Thất Tinh", f_GetSysOpenLevel(kStars));
}

std::string nameOf(const TrialTowerDT& floor) {
    return floor.szTollgateName.empty() ? fmt::format("Tầng {}", floor.iId)
                                        : std::string(floor.szTollgateName);
}

std::vector<RowRef<TrialTowerDT>> floorsFromTheTop() {
    std::vector<RowRef<TrialTowerDT>> floors;
    for (const auto& floor : tables::m_TrialTowerSC.f_GetAll()) floors.push_back(&floor);
    std::ranges::reverse(floors);
    return floors;
}

// The foot of the tower, with what each floor brings.
class TrialTowerRoomPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent({{"Btn_jinru", &TrialTowerRoomPage::enter},
                         {"SevenStar", &TrialTowerRoomPage::f_OpenOver, UIPageName::SevenStarPage}});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_Energy});
    }
    void f_RegEvent() override {
        f_GetObject("ItemParent")->scrollTo(0);
        f_Every(kClock, &TrialTowerRoomPage::f_Show);
    }
    void f_Show() override {
        f_SetText("ResTime", timeLeft(std::max(secondsLeft(), 0)));
        f_SetActive("First", pool_.isFirst);
        f_SetActive("Consume", !pool_.isFirst && !pool_.isEnter);
        const bool hasToken = tokens(TrialTowerPool::kEntryToken) > 0;
        f_SetText("Consume", f_GetEnoughText(hasToken, "x1"));
        // Who is in already or has his first time free needs no token, so the lack of one must not
        // hold him back.
        f_SetWhyNot("Btn_jinru", "", hasToken || isFree());
        f_SetWhyNot("SevenStar", whyNoStars());
        f_Fill("ItemParent", floorsFromTheTop(), &TrialTowerRoomPage::showFloor);
        if (secondsLeft() < 1) f_LeaveEvent(*this);
    }
    void showFloor(UIPart& cell, const TrialTowerDT& floor) {
        cell.f_SetText("Title", fmt::format("Tầng {}", floor.iId));
        cell.f_SetResources("Awards", f_GetAwardPoolDTByAwardId(floor.iPond));
    }
    bool isFree() const { return pool_.isEnter || pool_.isFirst; }
    // isFree is tested first, so the token is checked only when entry costs one. If the pool
    // already knows the floor, f_Enter reports success at once and climb follows without a
    // request.
    void enter() {
        if (isFree() || f_CheckEnoughWaste(*this, {one(TrialTowerPool::kEntryToken)}))
            pool_.f_Enter(f_Answer(&TrialTowerRoomPage::climb, &TrialTowerRoomPage::refused));
    }
    void refused(int result) { tellRefusal(result, kNotEntered); }
    void climb() { f_GoOn(UIPageName::TrialTowerPage); }

    TrialTowerPool& pool_ = *DataPool::m_TrialTowerPool;
};

struct TrialTowerParam {
    static constexpr auto page = UIPageName::TrialTowerPage;
    static TrialTowerParam f_From(const Value&) { return {}; }
};

// The floor that the player has come to.
class TrialTowerPage : public PageToFight<TrialTowerParam> {
    using State = TrialTowerPool::TowerState;

    void f_CustomAwake() override {
        constexpr int kHelp = 9;
        f_RegClickEvent({{"BtnHelp", CommonHelpParam{kHelp}},
                         {"Btn_bz", UIPageName::ClothArrayPage},
                         {"Btn_qxmd", &TrialTowerPage::f_OpenOver, UIPageName::SevenStarPage},
                         {"Btn_Challenge", &TrialTowerPage::challenge},
                         {"Btn_Sweep", &TrialTowerPage::askForSweep},
                         {"Btn_Reset", &TrialTowerPage::reset}});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_Energy});
    }
    void f_RegEvent() override {
        shown_ = 0;
        f_Every(kClock, &TrialTowerPage::f_Show);
    }
    // Entering again is how the floor is learned after SC_TowerInit has made the pool forget it.
    // This is asked only for a player who is in, since for others the same request would be a real
    // entry, which is left to the room.
    void f_Ask() override {
        if (pool_.isEnter) pool_.f_Enter(f_Told(&TrialTowerPage::f_Show, &TrialTowerPage::notEntered));
    }
    void notEntered(int result) {
        tellRefusal(result, kNotEntered);
        f_Close();
    }

    // As stand caps NowTower at the table's size, this keeps the id between 1 and the last floor;
    // a NowTower of 0 gives the first.
    const TrialTowerDT& floor() const {
        return *tables::m_TrialTowerSC.f_GetSC(std::max<int>(pool_.NowTower, 1));
    }
    void f_Show() override {
        if (!pool_.isEnter) return void(f_GoOn(UIPageName::TrialTowerRoomPage));  // another round has begun
        const auto& row = floor();
        f_Fill("ItemParent", floorsFromTheTop(), &TrialTowerPage::showFloor);
        // Turns the ladder only when the floor has changed, so that the timed redraw doesn't pull
        // it away from where the player has scrolled. The list runs from the top: of 50 floors,
        // floor 10 has index 40, and 38 leaves two higher ones before it.
        if (std::exchange(shown_, row.iId) != row.iId)
            f_GetObject("ItemParent")
                ->scrollTo(static_cast<int>(tables::m_TrialTowerSC.size()) - row.iId - 2);
        f_SetText("Name", nameOf(row));
        f_SetText("MaxPass", fmt::format("Tầng cao nhất: {}", pool_.Max));
        f_SetText("NeedBattle", row.iFightValue);
        f_SetText("Time", timeLeft(std::max(secondsLeft(), 0)));
        // Counts the floors below this one: on floor 11 of 50 the bar stands at 10 / 50 = 0.2.
        f_Set("Bar", "value", (row.iId - 1.0) / static_cast<double>(tables::m_TrialTowerSC.size()));
        f_SetRole("Role", f_GetLookByModelId(row.iModeId));
        f_Set("Role", "grey", pool_.NowState != State::NoEnter);
        f_SetText("State", pool_.NowState == State::Suc    ? "Đã vượt đỉnh tháp"
                           : pool_.NowState == State::Fail ? "Dừng bước tại đây"
                                                           : "");
        f_SetResources("AwardParent", f_GetAwardPoolDTByAwardId(row.iPond));
        for (const auto* deed : {"Btn_Challenge", "Btn_Sweep"})
            f_SetActive(deed, pool_.NowState == State::NoEnter);
        f_SetActive("Btn_Reset", pool_.NowState != State::NoEnter);
        f_SetWhyNot("Btn_qxmd", whyNoStars());
        // Max is the highest floor reached, not beaten: winning on floor 1 makes it 2, so 1 means
        // that none has been passed. A sweep also needs NowTower below Max, or there is nothing
        // left to cover.
        f_SetWhyNot("Btn_Sweep",
                    pool_.Max <= 1                ? "Chưa vượt tầng nào để quét"
                    : pool_.NowTower >= pool_.Max ? "Không thể quét, đã đạt tầng cao nhất hiện tại"
                                                  : "",
                    tokens(TrialTowerPool::kSweepToken) > 0);
    }
    void showFloor(UIPart& cell, const TrialTowerDT& row) {
        cell.f_Set("", "passed", row.iId < pool_.NowTower);
        cell.f_Set("Select", "checked", row.iId == floor().iId);
        cell.f_SetSprite("Icon", f_GetLookByModelId(row.iModeId).icon);
        cell.f_SetText("Label", fmt::format("Ải {}", row.iId));
    }

    void challenge() { pool_.f_Challeng(f_Fight()); }
    void f_Refused(int result) override { tellRefusal(result, "Yêu cầu khiêu chiến thất bại"); }
    void refused(int result) { tellRefusal(result); }
    // A successful reset makes the pool leave the tower, so f_Show then finds isEnter false and
    // leads back to the room.
    void reset() { pool_.f_Reset(f_Answer(&TrialTowerPage::f_Show, &TrialTowerPage::refused)); }
    // The token is checked before the question is put, and nothing is sent until the player
    // confirms and sweep runs.
    void askForSweep() {
        if (!f_CheckEnoughWaste(*this, {one(TrialTowerPool::kSweepToken)})) return;
        f_OpenPage(PopupMenuGoodsParams{
            {.mTitle = "Nhắc nhở",
             .mContent = "Quét sẽ hoàn thành tất cả các tầng cho đến tầng cao nhất hiện tại",
             .mBtn1Label = "Quét",
             .mBtn1ClickHandle = f_Later<>(&TrialTowerPage::sweep),
             .mBtn2Label = "Huỷ"},
            one(TrialTowerPool::kSweepToken),
            "Quét"});
    }
    void sweep() { pool_.f_Sweep(f_Answer(&TrialTowerPage::swept, &TrialTowerPage::refused)); }
    void swept() {
        f_Show();
        DataPool::m_AwardPool->f_ShowGains();
    }

    TrialTowerPool& pool_ = *DataPool::m_TrialTowerPool;
    int shown_ = 0;  // the floor to which the ladder has been turned
};

// Whether the player has beaten the guardian of a floor, and what that has brought.
class TrialTowerFinshPage : public FinishPage {
    // value() demands a result, which holds because the BattleFinish below names this page only
    // when FinshRet is set.
    void f_Show() override {
        const auto& tower = *DataPool::m_TrialTowerPool;
        const bool isWin = tower.FinshRet.value();
        f_ShowResult(isWin, 0, DefeatMusic::GoesRound);
        f_SetRole("RoleParent", f_GetLookByCardId(GameConst::PlayerRoleId));
        if (!isWin) return;
        // This takes FoughtTower because a win has already moved NowTower on: after a victory on
        // floor 5 it is 6, which would show the name and awards of the wrong floor.
        const auto floor = tables::m_TrialTowerSC.f_GetSC(tower.FoughtTower);
        f_SetText("Floor", floor ? nameOf(*floor) : "");
        f_SetResources("Awards", f_GetAwardPoolDTByAwardId(floor ? floor->iPond : 0));
    }
};

const PageOf<TrialTowerRoomPage> roomPage(UIPageName::TrialTowerRoomPage);
const PageOf<TrialTowerPage> page(UIPageName::TrialTowerPage);
// It stands open at times, and who hasn't gone in yet comes to its gate.
const struct TowerWay {
    // The pool is looked up inside the lambda, when the way is taken, and not while this static
    // object is being built.
    TowerWay() {
        f_RegWay(UIPageName::TrialTowerPage, [](UIFramwork& from, const Value&) {
            const auto& tower = *DataPool::m_TrialTowerPool;
            if (!tower.isOpen()) return Ui_Trip("Chưa đến thời gian mở"), false;
            return from.f_OpenOver(tower.isEnter ? UIPageName::TrialTowerPage
                                                 : UIPageName::TrialTowerRoomPage);
        });
    }
} way;
const PageOf<TrialTowerFinshPage> finishPage("TrialTowerFinshPage", UIPlace::Battle);
// Without a result, as when the fight's end went unheard, the PageCall is empty and no finish page
// is named.
const BattleFinish finish({eFight_TrialTower}, kNoResult, [] {
    return DataPool::m_TrialTowerPool->FinshRet ? PageCall("TrialTowerFinshPage") : PageCall();
});
}  // namespace
