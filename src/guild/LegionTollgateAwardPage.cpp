/*
 * Shows the boxes of a chapter's tollgates on two pages with a common base: one lets the player
 * open a box, the other counts which awards are left. Chapter and camp live in the page parameter,
 * so a tab click changes the camp there and draws again, and whatever is drawn is read afresh from
 * the dungeon pool. An attempt to open a box passes the local checks first, then goes to the pool
 * with the box number, and its answer ends in opened() or refused(). Box and award numbers count
 * from 1, while the lists behind them count from 0.
 */
#include "core/data/AwardPool.h"
#include "core/net/SocketCommand.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "guild/LegionDungeonParams.h"
#include "guild/LegionDungeonPool.h"
#include "guild/LegionTimes.h"
#include "social/GeneralPlayerPool.h"
#include "tables/GuildTables.h"
#include "tables/HeroTables.h"

namespace {
constexpr int kNewDay = 685, kTimeLeft = 686, kNoBoxes = 687, kPassFirst = 688, kHasOne = 689;
constexpr int kIsOpen = 690, kOpened = 691, kFailed = 695, kRenewed = 700;
// Why the server refuses to open one.
constexpr std::pair<int, int> kReasons[]{
    {eOR_LegionTollgateBoxTimeErr, 692}, {eOR_LegionTollgateBoxOpened, 693}, {eOR_TimesLimit, 694}};

// The boxes behind the tollgates of a chapter, with a tab for each of these.
class BoxesPage : public PageWith<LegionTollgateAwardParam> {
protected:
    static constexpr int kCamps = eCardGroupHero;
    static std::string tabOf(int camp) { return fmt::format("SelectBtn{}", camp); }

    void f_CustomAwake() override {
        for (int camp = 1; camp <= kCamps; ++camp) f_RegClickEvent(tabOf(camp), &BoxesPage::choose, camp);
        f_ShowOn(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE);
    }
    void f_RegEvent() override {
        f_OnNextDay(EM_LazyInitPool::LegionDungeonPool, &BoxesPage::onNextDay);
        // f_Show is virtual, so this pointer reaches the derived page's version: each tick redraws
        // the whole page, and that keeps the countdown moving.
        f_Every(1, &BoxesPage::f_Show);
        f_GetObject(tabOf(f_Param().camp))->setChecked(true);
    }
    void f_Show() override {
        for (int camp = 1; camp <= kCamps; ++camp) f_SetText(tabOf(camp), f_Chapter().mTollgateName(camp));
    }

    const LegionChapterPoolDT& f_Chapter() const { return pool_.f_Get(f_Param().chapter); }
    std::vector<LegionTollgateAwardPoolDT> f_GetBoxes() const {
        return pool_.f_GetTollgateAwardList(f_Param().chapter, f_Param().camp);
    }
    // Null when the chapter has no template for the chosen camp, or the box table has no row for
    // that template.
    RowRef<LegionTollgateBoxDT> f_Row() const {
        const auto tollgate = f_Chapter().mTollgateTemplate(f_Param().camp);
        return tollgate ? tables::m_LegionTollgateBoxSC.f_GetSC(tollgate->iId) : nullptr;
    }
    // Counts from 1.
    ResourceCommonDT f_GetAward(int number) const {
        // Needs a row from f_Row(). Number 1 reads aAward[0]; 0 or a number past the end makes
        // at() throw.
        const auto& [type, id, count] = f_Row()->aAward.at(static_cast<std::size_t>(number - 1)).goods;
        return {type, id, count};
    }

    LegionDungeonPool& pool_ = *DataPool::m_LegionDungeonPool;

private:
    void choose(int camp) {
        // Written into the parameter and not into a field, so that f_GetBoxes(), f_Row() and the
        // preview opened from here all follow the tab.
        f_Param().camp = camp;
        f_Show();
    }
    void onNextDay() {
        Ui_Trip(tr(kNewDay));
        f_Close();
    }
};

// Lets the player open one box of each tollgate that has fallen. Who has opened the others can be seen.
class LegionTollgateAwardPage : public BoxesPage {
    void f_CustomAwake() override {
        BoxesPage::f_CustomAwake();
        f_RegClickEvent("AwardPreviewBtn", &LegionTollgateAwardPage::preview);
    }
    void f_RegEvent() override {
        BoxesPage::f_RegEvent();
        // Tabs count from 1, so 0 matches none of them and the first drawing after opening puts
        // the list at its top.
        shown_ = 0;
    }
    void f_Ask() override {
        pool_.f_InitTollgates(f_Param().chapter, f_Told(&LegionTollgateAwardPage::f_Show));
    }
    // Hands over the whole parameter, so the preview starts with the same chapter and the same
    // tab.
    void preview() { f_OpenPage(PageCall::f_ByName("LegionTollgateAwardPreviewPage", f_Param())); }

    bool isPassed() const { return pool_.f_HasFallen(f_Param().chapter, f_Param().camp); }
    // The same three conditions that open() tests one by one. Here they only decide whether the
    // countdown is shown, so a change to one place belongs in the other too.
    bool canOpen() const {
        const auto [chapter, camp] = f_Param();
        return pool_.f_HasBoxes(chapter) && isPassed() && pool_.f_GetTollgateAwardCanGet(chapter, camp);
    }
    void f_Show() override {
        BoxesPage::f_Show();
        for (int camp = 1; camp <= kCamps; ++camp) {
            const auto row = f_Chapter().mTollgateTemplate(camp);
            if (row) f_SetSprite(tabOf(camp) + "/Flag", row->iBoxImage);
            f_Set(tabOf(camp) + "/Hp", "value", f_GetShare(pool_.f_GetHp(f_Param().chapter, camp), row));
        }
        // Scrolls to the top only when the tab has changed; otherwise each timer tick would pull
        // the list away from under the player. Going from tab 1 to tab 2, exchange gives 1 and
        // stores 2, so it scrolls; at the next tick it gives 2 and the list stays.
        if (std::exchange(shown_, f_Param().camp) != f_Param().camp)
            f_GetObject("AwardItemParent")->scrollTo(0);
        // The countdown appears while he can still open a box, a hint while the tollgate stands,
        // and nothing once it has fallen but there is no box for him.
        f_SetText("TimeTip", canOpen()     ? f_GetTimeText(kTimeLeft, f_GetLeftOfToday())
                             : !isPassed() ? tr(kPassFirst, f_Chapter().mTollgateName(f_Param().camp))
                                           : "");
        f_Fill("AwardItemParent", f_GetBoxes(), &LegionTollgateAwardPage::showBox);
    }
    void showBox(UIPart& cell, const LegionTollgateAwardPoolDT& box, int index) {
        // The index counts from 0, so these are the boxes that read 3, 8, 11 and 16.
        constexpr std::array kFramed{2, 7, 10, 15};
        const bool isOpen = box.m_iGetPlayer != 0;
        cell.f_Set("Place", "checked", std::ranges::count(kFramed, index) > 0);
        cell.f_SetActive("Closed", !isOpen);
        cell.f_SetText("Number", index + 1);
        cell.f_SetActive("Icon", isOpen);
        // Only for an opened box, since f_GetAward counts from 1 and throws for an award index of
        // 0.
        if (isOpen) cell.f_SetResource("Icon", f_GetAward(box.m_iAwardIdx));
        cell.f_SetText("Player", isOpen ? DataPool::m_GeneralPlayerPool->f_GetName(box.m_iGetPlayer) : "");
        cell.f_RegClickEvent("Place", &LegionTollgateAwardPage::open, index + 1);
    }

    // The order decides which reason he reads: the first check that fails answers, and nothing is
    // sent. The checks go by what the pool knows at that moment, so the server may still refuse,
    // for instance when another member has just opened the same box.
    void open(int box) {
        const auto [chapter, camp] = f_Param();
        if (!pool_.f_HasBoxes(chapter)) return Ui_Trip(tr(kNoBoxes));
        if (!isPassed()) return Ui_Trip(tr(kPassFirst, f_Chapter().mTollgateName(f_Param().camp)));
        if (!pool_.f_GetTollgateAwardCanGet(chapter, camp)) return Ui_Trip(tr(kHasOne));
        if (f_GetBoxes().at(static_cast<std::size_t>(box - 1)).m_iGetPlayer) return Ui_Trip(tr(kIsOpen));
        pool_.f_TollgateAward(chapter, camp, box,
                              f_Answer(&LegionTollgateAwardPage::opened, &LegionTollgateAwardPage::refused));
    }
    void opened() {
        Ui_Trip(tr(kOpened));
        DataPool::m_AwardPool->f_ShowGains();
    }
    // A result listed in kReasons has its own text, any other gets the general failure. Either way
    // the page asks again, because a refusal may mean that the boxes shown are out of date.
    void refused(int result) {
        const auto reason = std::ranges::find(kReasons, result, &std::pair<int, int>::first);
        Ui_Trip(reason == std::end(kReasons) ? f_GetFailure(result, tr(kFailed)) : tr(reason->second));
        f_AskAgain();
    }

    int shown_ = 0;  // the tollgate whose boxes the list shows
};

// What the boxes of a tollgate hold, and how many still have it.
class LegionTollgateAwardPreviewPage : public BoxesPage {
    void f_CustomAwake() override { BoxesPage::f_CustomAwake(); }
    void f_Show() override {
        BoxesPage::f_Show();
        f_SetText("TimeTip", f_GetTimeText(kRenewed, f_GetLeftOfToday()));
        std::vector<int> awards;
        if (const auto row = f_Row())
            for (int number = 1; const auto& award : row->aAward) {
                // Slots without goods are left out, but the number goes on counting. With slot 2
                // empty the list holds 1, 3 and so on, and each number still fits f_GetAward and
                // m_iAwardIdx.
                if (award.goods.iType) awards.push_back(number);
                ++number;
            }
        f_Fill("AwardCountItemParent", awards, &LegionTollgateAwardPreviewPage::showAward);
    }
    void showAward(UIPart& cell, int number) {
        const int all = f_Row()->aAward.at(static_cast<std::size_t>(number - 1)).iGenCount;
        // Each opened box carries the number of its award, so counting equal numbers tells how
        // often this one is gone. With iGenCount 5 and two of them opened the text is "3/5"; it
        // never falls below 0.
        const auto opened = std::ranges::count(f_GetBoxes(), number, &LegionTollgateAwardPoolDT::m_iAwardIdx);
        cell.f_SetResource("Icon", f_GetAward(number));
        cell.f_SetText("Count", fmt::format("{}/{}", std::max<std::int64_t>(0, all - opened), all));
    }
};

const PageOf<LegionTollgateAwardPage> page(LegionTollgateAwardParam::page);
// This name must equal the one that preview() gives to PageCall::f_ByName.
const PageOf<LegionTollgateAwardPreviewPage> previewPage("LegionTollgateAwardPreviewPage");
}  // namespace
