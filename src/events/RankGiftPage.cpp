/*
 * Shows the gifts that go with each player level, with a list of levels on one side and the gifts
 * of the chosen level on the other. The levels are gathered once from the pool; opening the page
 * then chooses the latest one reached, draws everything and starts a timer that runs each second.
 * The time left decides the texts, masks and buy buttons, so the page is redrawn when it runs out.
 * Purchases go through the pool.
 */
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/util/GameTools.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "events/PageNames.h"
#include "events/RankGiftPool.h"
#include "framework/util/BaseTools.h"
#include "shop/ShopGoods.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/GotoPage.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kNotOpened = 1461, kNotLoaded = 1468, kNotBought = 1469;

RankGiftPool& pool() { return *DataPool::m_RankGiftPool; }

// Gifts that are cheap for a day after the player has reached their level. Each level tells what it opens,
// too.
class RankGiftPage : public UIFramwork {
    using Gift = Offer<RankGiftDT>;

    void f_CustomAwake() override {
        f_RegClickEvent("BtnLvUp", &RankGiftPage::goFighting);
        f_ShowMoney({eUserAttr_Sycee});
        constexpr int kGuide = 1105;
        f_SetRole("Model", f_GetLookByCardId(kGuide));
        // Keeps the first row of each open level and leaves out levels below 1: gifts of levels
        // 10, 10 and 20 give two entries. latest() needs these levels to rise in the order of the
        // table.
        for (const auto* gift : pool().f_GetAll())
            if (const int level = gift->row->iOpenLevel;
                level > 0 && !std::ranges::count(levels_, level, &RankGiftDT::iOpenLevel))
                levels_.push_back(gift->row);
    }
    void f_RegEvent() override {
        // latest() and chosen() read levels_ without a check, so an empty list must end here.
        if (levels_.empty()) return f_Close();
        chosen_ = latest();
        f_Show();
        // The list has to be filled by f_Show before it can scroll to a place.
        f_GetObject("LevelGridParent")->scrollTo(chosen_);
        f_Every(1, &RankGiftPage::showTime);
    }
    void f_Ask() override {
        pool().f_RequestRankGiftInfo(f_Told(&RankGiftPage::f_Show, Failed{tr(kNotLoaded)}));
    }

    static i32 level() { return DataPool::m_UserData->f_GetProperty(eUserAttr_Level); }
    static int secondsLeft(int level) {
        // Widened to 64 bits before the day is added, so the sum cannot overflow.
        const std::int64_t end = std::int64_t{pool().getLevelUpTime(level)} + BaseTools::kDay;
        // Never more than a full day, even if the clock used here is behind the time of the level.
        // The callers take 0 as over.
        return std::min(GameTools::f_GetSecondsUntil(end), BaseTools::kDay);
    }
    // The level that he has reached last, as they stand in the table.
    int latest() const {
        // With levels 10, 20 and 30, a player of level 25 matches the pair 20 and 30 and gets
        // place 1. Level 8 gives 0 and level 35 gives 2; the two early returns handle these ends,
        // where no pair would match.
        const int own = level();
        if (own <= levels_.front()->iOpenLevel) return 0;
        if (own >= levels_.back()->iOpenLevel) return static_cast<int>(levels_.size()) - 1;
        const auto last = std::ranges::adjacent_find(levels_, [=](const auto& reached, const auto& next) {
            return reached->iOpenLevel <= own && own < next->iOpenLevel;
        });
        return last == levels_.end() ? 0 : static_cast<int>(last - levels_.begin());
    }
    const RankGiftDT& chosen() const { return *levels_[static_cast<std::size_t>(chosen_)]; }
    std::vector<const Gift*> giftsOf(int level) const {
        std::vector<const Gift*> gifts;
        for (const auto* gift : pool().f_GetAll())
            if (gift->row->iOpenLevel == level) gifts.push_back(gift);
        // False sorts before true, so gifts that are bought out move to the end, and the stable
        // sort keeps the table's order within both groups.
        std::ranges::stable_sort(gifts, {},
                                 [](const Gift* gift) { return gift->times >= gift->row->iBuyTime; });
        return gifts;
    }

    void f_Show() override {
        f_Fill("LevelGridParent", levels_, &RankGiftPage::showLevel);
        // The guide is shown only while the chosen level is still ahead of the player.
        f_SetActive("Model", level() < chosen().iOpenLevel);
        f_Fill("GridContentParent", giftsOf(chosen().iOpenLevel), &RankGiftPage::showGift);
        showTime();
    }
    void showTime() {
        constexpr int kOver = 1462, kLeft = 1463, kOpens = 1465;
        const int openLevel = chosen().iOpenLevel;
        const int left = secondsLeft(openLevel);
        // The level is tested first, because a level not yet reached has no time left either and
        // would read as over.
        f_SetText("LabelTips", level() < openLevel ? tr(kOpens, openLevel, chosen().szTitile)
                               : left              ? tr(kLeft) + " " + GameTools::f_GetStringBySecond(left)
                                                   : "[bad]" + tr(kOver));
        // isOver_ is updated before f_Show, which calls showTime again. The inner call then finds
        // no change, and the two do not go on calling each other.
        const bool wasOver = std::exchange(isOver_, !left);
        if (isOver_ != wasOver) f_Show();
    }
    void showLevel(UIPart& cell, const RankGiftDT& row, int place) {
        constexpr int kLevel = 1470;
        const bool isReached = level() >= row.iOpenLevel;
        const auto gifts = giftsOf(row.iOpenLevel);
        cell.f_Set("Level", "checked", place == chosen_);
        cell.f_SetSprite("SprIcon", row.szGetWayGoPage);
        cell.f_SetText("LabelLevel", tr(kLevel, row.iOpenLevel));
        cell.f_SetText("LabelTitle", row.szTitile);
        cell.f_SetText("LabelFunc", row.szDescribe);
        // Masks both the levels still ahead and those whose day has passed.
        cell.f_SetActive("LvMask", !isReached || !secondsLeft(row.iOpenLevel));
        cell.f_SetActive("BtnGoto", isReached);
        // Hints at a gift that is open and not bought out; whether the player has the money plays
        // no part.
        cell.f_SetReddot("Level", std::ranges::any_of(gifts, [](const Gift* gift) {
                             return pool().f_IsOpen(*gift->row) && gift->times < gift->row->iBuyTime;
                         }));
        cell.f_RegClickEvent(
            {{"Level", &RankGiftPage::choose, place}, {"BtnGoto", &RankGiftPage::go, place}});
    }
    void showGift(UIPart& cell, const Gift& gift) {
        constexpr int kFromLevel = 2;
        const auto& row = *gift.row;
        // A level still ahead is not over, though its seconds left are used up too.
        const bool isOver = level() >= row.iOpenLevel && !secondsLeft(row.iOpenLevel);
        f_ShowGoods(cell,
                    {.iId = gift.iId,
                     .goods = row.reward,
                     .aPrice = {{{static_cast<int>(EM_ResourceType::Money), eUserAttr_Sycee, row.iBuyPrice}}},
                     .times = gift.times,
                     .limit = row.iBuyTime,
                     .iReduction = row.iDiscount,
                     .iOpenType = kFromLevel,
                     .iOpenValue = row.iOpenLevel});
        cell.f_SetText("Limit", level() < row.iOpenLevel
                                    ? fmt::format("Đạt cấp {} có thể mua", row.iOpenLevel)
                                    : fmt::format("Đã mua: {}/{} lần", gift.times, row.iBuyTime));
        cell.f_SetText("SoldOut", isOver ? "Đã quá hạn" : "Đã mua hết");
        // Has to follow f_ShowGoods, so that an expired gift loses its buy button even if
        // purchases are left.
        if (isOver) {
            cell.f_SetActive("BtnBuy", false);
            cell.f_SetActive("SoldOut", true);
        }
        // giftsOf returns pointers to the pool's offers, so this address does not depend on its
        // temporary list.
        cell.f_RegClickEvent("BtnBuy", &RankGiftPage::buy, &gift);
    }

    void choose(int place) {
        chosen_ = place;
        f_Show();
    }
    void buy(const Gift* gift) {
        constexpr int kNoSycee = 1467, kOver = 1462;
        // Checked again on the click, as the day may have ended since the page was last drawn.
        if (!secondsLeft(gift->row->iOpenLevel)) return Ui_Trip(tr(kOver));
        if (!f_CanPay(eUserAttr_Sycee, gift->row->iBuyPrice, tr(kNoSycee))) return;
        pool().f_BuyRankGift(gift->iId, f_AnswerGains(Failed{tr(kNotBought)}));
    }
    void go(int place) { f_GotoPage(*this, levels_[static_cast<std::size_t>(place)]->szGetWayGoPage); }
    void goFighting() {
        auto& dungeon = *DataPool::m_DungeonPool;
        // Without a chapter the button does nothing. Otherwise the chapter page is opened by the
        // success callback, and a failure shows kNotOpened.
        if (const auto* chapter = dungeon.f_GetFightChapter(eFight_DungeonMain))
            dungeon.f_ExecuteAfterInitDungeon(*chapter,
                                              f_Told(&RankGiftPage::f_OpenOver, Failed{tr(kNotOpened)},
                                                     PageCall(DungeonTollgatePageParam{chapter})));
    }

    std::vector<RowRef<RankGiftDT>> levels_;  // the first gift of each
    // A place in levels_, not a level.
    int chosen_ = 0;
    // What showTime found last for the chosen level, kept to notice the change.
    bool isOver_ = false;
};

const PageOf<RankGiftPage> page(UIPageName::RankGiftPage);
}  // namespace
