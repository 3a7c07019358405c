/*
 * Shows the wheel of the seven stars with two lists beside it, the latest winners and the player's
 * own cards. All of them read SevenStarPool: a request goes out, the pool's listeners store what
 * the server tells, and the answer makes the page or list show itself again. A draw leaves its
 * result in mLottry, from which f_GetSector takes the place to stop and f_ShowPrize the prize to
 * announce. The times come from the trial tower's pool, and cards can be looked at for a day
 * longer than the wheel can be turned.
 */
#include <set>

#include "challenge/TrialTowerPool.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "core/ui/WheelPage.h"
#include "core/ui/WithList.h"
#include "core/util/GameTools.h"
#include "events/LeaveEvent.h"
#include "events/PageNames.h"
#include "events/SevenStarPool.h"
#include "framework/util/BaseTools.h"
#include "tables/EventTables.h"

namespace {
constexpr int kPrice = 1;
constexpr auto kNotLoaded = "Khởi tạo thất bại";

SevenStarPool& pool() { return *DataPool::m_SevenStarPool; }

// Who was lucky lately.
class SevenStarAwardList : public WithList<SubPanelBase> {
public:
    using WithList::WithList;

private:
    void f_Ask() override { pool().f_GetAwardList(f_AnswerList()); }
    void f_Show() override {
        // This is a copy, since the pool hands out its list as const and sorting needs one of its
        // own. The sort is stable, so records of the same second stay in the server's order.
        auto latest = pool().mRecord();
        std::ranges::stable_sort(latest, std::greater(), &LotteryRecordMsg::iTime);
        f_ShowEmptyTip("NoRecord", latest.empty());
        f_Fill("LabelParent", std::move(latest), &SevenStarAwardList::showRecord);
    }
    void showRecord(UIPart& cell, const LotteryRecordMsg& record) {
        cell.f_SetText("Label", fmt::format("[softText]{}, [-][goldText]{}[-][softText] nhận: {}",
                                            f_GetDayAndTime(record.iTime), record.szRoleName,
                                            ResourceCommonDT(record.uType, record.uId, record.uNum).mName));
    }
};

// The cards that the player has won. A code is only to be seen when he asks for it.
class ShopCardList : public WithList<SubPanelBase> {
public:
    using WithList::WithList;

private:
    // Codes that were revealed before are masked again from here on.
    void f_RegEvent() override { open_.clear(); }
    void f_Ask() override { pool().f_AwardList(f_AnswerList(kNotLoaded)); }
    void f_Show() override {
        f_Fill("ItemParent", pool().mShopCardList(), &ShopCardList::showCard);
        f_ShowEmptyTip("NoCard", pool().mShopCardList().empty());
    }
    void showCard(UIPart& cell, const SevenStarPool::ShopCard& card) {
        // What is shown depends on open_ and not on whether Key is filled: the pool keeps a code
        // after the player hides it.
        const bool isOpen = open_.contains(card.ID);
        cell.f_SetText("Time", f_GetDayAndTime(card.Time));
        cell.f_SetText("Key", isOpen ? card.Key : "**************");
        cell.f_SetActive("Show", !isOpen);
        cell.f_SetActive("Hide", isOpen);
        cell.f_RegClickEvent({{"Show", &ShopCardList::ask, card.ID}, {"Hide", &ShopCardList::hide, card.ID}});
    }
    void ask(int card) {
        // The card is marked as open only by a good answer, so a failed request leaves it masked.
        // After hiding a card, showing it again sends a new request.
        pool().f_GetShopCardKey(card, f_Answer(&ShopCardList::reveal, Failed{"Nhận thất bại"}, card));
    }
    void reveal(int card) {
        open_.insert(card);
        f_Show();
    }
    void hide(int card) {
        open_.erase(card);
        f_Show();
    }

    // IDs of the cards whose code is visible. They are kept here and not in the cells, because
    // each f_Show fills the cells anew.
    std::set<int> open_;
};

// The wheel of the seven stars. Its first prize is a card from a shop, which only the blessed can win.
class SevenStarPage : public WheelPage {
    void f_CustomAwake() override {
        constexpr int kHelp = 12;
        WheelPage::f_CustomAwake();
        f_RegClickEvent({{"Lottery", &SevenStarPage::draw},
                         {"TSGL", &SevenStarPage::askToBless},
                         {"btnHelp", CommonHelpParam{kHelp}}});
        f_AddTab<SevenStarAwardList>("CJJL", "AwardList");
        f_AddTab<ShopCardList>("GWKJL", "ShopCardList");
        // The widgets are named after the IDs of the slots, so a row with ID 3 needs a widget
        // Item3.
        for (const auto& slot : tables::m_SevenStarLotterySC.f_GetAll())
            f_SetResource(fmt::format("Item{}", slot.iId),
                          {slot.award.iType, slot.award.iId, slot.award.iNum});
    }
    void f_RegEvent() override { f_Every(1, &SevenStarPage::passTime); }
    void f_Ask() override { pool().f_InitInfo(f_Told(&SevenStarPage::f_ShowNews, Failed{kNotLoaded})); }
    static int end() { return DataPool::m_TrialTowerPool->mNowEndTime(); }
    // A day is added to the end of the draws. An hour after end() the button for drawing only
    // gives a message, while the cards still have 23 hours.
    static int secondsForCards() { return GameTools::f_GetSecondsUntil(end() + BaseTools::kDay); }
    void showTime() {
        f_SetText("ActResTime", f_GetTimeLeft("Thắp đèn còn", GameTools::f_GetSecondsUntil(end())));
        f_SetText("ConverResTime", f_GetTimeLeft("Đổi thẻ còn", secondsForCards()));
    }
    void passTime() {
        showTime();
        // The page is left when the time for the cards is up, not when the draws end, so that
        // winners can still fetch their codes.
        if (!secondsForCards()) f_LeaveEvent(*this);
    }
    void f_Show() override {
        const bool isBlessed = pool().mBless > 0;
        f_SetActive("Item1/lock", !isBlessed);
        f_Set("Item1", "grey", pool().mAwardRemain < 1);
        // The number of the slot that the wheel passes over, or 0 for none. With a blessing of 3
        // and one card left it is 0; with no blessing or no card left it is 1, the slot of the
        // card.
        f_Set("Wheel", "skipped", isBlessed && pool().mAwardRemain > 0 ? 0 : SevenStarPool::kCard);
        f_SetText("WisNum", fmt::format("[{}]{}", isBlessed ? "good" : "bad", pool().mBless));
        showPrice("Lottery", SevenStarPool::kFire, kPrice);
        showPrice("TSGL", SevenStarPool::kOldFire, SevenStarPool::kBlessPrice);
        showTime();
    }
    // The widget for the price is named after its button, as LotteryPrice for Lottery. Who has 3
    // of 10 sees 3/10 and gets a reason why the button won't do; with enough goods the reason is
    // empty.
    void showPrice(std::string_view button, int goods, int number) {
        const auto widget = fmt::format("{}Price", button);
        const int has = f_GetGoodNum(EM_ResourceType::Good, goods);
        f_SetResource(widget, {EM_ResourceType::Good, goods, number});
        f_Set(widget, "count", fmt::format("{}/{}", has, number));
        f_SetWhyNot(button, has < number ? "Không đủ vật phẩm" : "");
    }

    void draw() {
        // Needed because the page stays open for a day after the last draw.
        if (!GameTools::f_GetSecondsUntil(end())) return Ui_Trip("Đã hết hạn");
        pool().f_Lottery(f_Turn("Bốc thăm thất bại. "));
    }
    // Who wins the card may have lost his blessing with it.
    int f_GetSector() override {
        // The last card may be gone with this draw as well. A refresh would then have set the
        // wheel to pass over the very slot where it has to stop, so that is undone first.
        if (pool().mLottry == SevenStarPool::kCard) f_Set("Wheel", "skipped", 0);
        // Slots count from 1 and sectors from 0: slot 4 is sector 3. The lower bound keeps a
        // result of 0 from becoming -1.
        return std::max<int>(pool().mLottry - 1, 0);
    }
    void f_ShowPrize() override {
        // Nobody waits for these two answers, hence the empty callbacks; the pool's listeners
        // store the lists.
        pool().f_GetAwardList({});  // both lists may have one more
        pool().f_AwardList({});
        if (pool().mLottry == SevenStarPool::kCard)
            return Ui_Trip("Chúc mừng nhận được thẻ khuyến mãi! Mã thẻ ở mục Thẻ Của Bạn");
        // The card has returned above with a message of its own, so this opens for the other slots
        // only. A result without a row in the table opens nothing.
        if (const auto won = tables::m_SevenStarLotterySC.f_GetSC(pool().mLottry))
            f_OpenPage(GainAwardParam{{{won->award.iType, won->award.iId, won->award.iNum}}});
    }

    void askToBless() {
        const auto& dontAsk = EM_LocalDataType::SevenStarBlessUp;
        // False is the value for a player who has not chosen yet, so he is asked. The popup gets
        // the same key to save his choice, and once that is true the blessing goes ahead without a
        // question.
        if (LocalDataTools::f_GetLocalDataIfNotExitSetData(dontAsk, false)) return bless();
        const ResourceCommonDT price(EM_ResourceType::Good, SevenStarPool::kOldFire,
                                     SevenStarPool::kBlessPrice);
        f_OpenPage(PopupMenuParams{
            .mTitle = "Nhắc nhở",
            .mContent = fmt::format("Sử dụng {} {} để tăng tỉ lệ?", price.mResourceNum, price.mName),
            .mBtn1Label = "Xác nhận",
            .mBtn1ClickHandle = f_Later<>(&SevenStarPage::bless),
            .mBtn2Label = "Huỷ",
            .mSaveParam = &dontAsk});
    }
    // The new blessing reaches the pool through its listener; f_Show then updates the lock, the
    // skipped slot and the prices, which all depend on it.
    void bless() { pool().f_BlessLevelUp(f_Answer(&SevenStarPage::f_Show, Failed{"Thăng cấp thất bại"})); }
};

const PageOf<SevenStarPage> page(UIPageName::SevenStarPage);
}  // namespace
