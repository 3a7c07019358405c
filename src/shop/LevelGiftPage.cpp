#include "core/data/RuntimeValues.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "events/EventTimePool.h"
#include "events/LeaveEvent.h"
#include "events/LevelGiftFlags.h"
#include "shop/EventOfferParams.h"
#include "shop/PaidOffer.h"
#include "shop/RechargePool.h"
#include "shop/ShowVipParam.h"
#include "tables/GeneralTables.h"
#include "tables/ShopTables.h"
#include "toolkit/RoleLook.h"

namespace {
// Who offers the two gifts that the server chooses, by their names, and all others: CardDT.
struct Giver {
    std::string_view gift;
    int hero;
};
constexpr std::array kGivers{Giver{"Phản lợi 800%", 1409}, Giver{"Phản lợi 900%", 1309}, Giver{"", 1302}};

i32 now() { return GameSocket::GetInstance().f_GetServerTime(); }

// Gifts for pay coins, which are only there for some hours after the player has reached a level.
class LevelGiftPage : public PageWith<LevelGiftParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"Left", &LevelGiftPage::turn, -1},
                         {"Right", &LevelGiftPage::turn, 1},
                         {"BtnPayType", &LevelGiftPage::buy}});
        f_ShowOn(UIMessageDef::UI_VOTE_APP_AWARD);
    }
    void f_RegEvent() override {
        gifts_ = findGifts();
        const int wanted = std::exchange(RuntimeValues::OpenPopupLevelGiftId, 0);
        const auto gift = std::ranges::find(gifts_, wanted, &LevelGiftDT::iId);
        index_ = gift == gifts_.end() ? 0 : gift - gifts_.begin();
        if (wanted > 0)  // those beside it are a touch away, and needn't open it again
            for (const auto& [id, waits] : f_GetLevelGiftFlags()) CreatLocalDataLevelGift(id, false);
        f_Every(1, &LevelGiftPage::tick);
    }
    void f_Ask() override {
        if (!f_AsksAgain()) return;
        auto& events = *DataPool::m_EventTimePool;
        events.f_QueryInfo(*tables::m_EventTimeSC.f_GetSC(f_Param().event), f_Told(&LevelGiftPage::f_Show));
    }
    void f_Show() override {
        auto gifts = findGifts();
        if (gifts.empty()) return isOver() ? f_LeaveEvent(*this) : f_Close();
        gifts_ = std::move(gifts);
        index_ = std::clamp<std::ptrdiff_t>(index_, 0, std::ssize(gifts_) - 1);
        const auto& gift = *gifts_[static_cast<std::size_t>(index_)];
        const auto& shown = DataPool::m_EventTimePool->f_GetOffer(gift);
        f_ShowOffer(*this, {.name = shown.szPayDesc,
                            .price = shown.iPayNum,
                            .awards = GameTools::f_GetListCommonDT(shown.szAward),
                            .times = infoOf(gift)[2],
                            .limit = gift.iMaxNum});
        const bool isForLevel = gift.iType == LevelGiftDT::ForLevel;  // the others only have a name
        f_SetActive("PayDesc", isForLevel);
        f_SetText("PayDesc", fmt::format("Đạt cấp {}, nhận quà đặc biệt\ngia tăng lực chiến", gift.iParam1));
        const auto giver = std::ranges::find_if(
            kGivers, [&](const Giver& each) { return each.gift.empty() || each.gift == shown.szPayDesc; });
        f_SetRole("Char", f_GetLookByCardId(giver->hero));
        f_SetActive("Left", index_ > 0);
        f_SetActive("Right", index_ + 1 < std::ssize(gifts_));
        countDown();
    }
    bool isOver() const { return !gifts_.empty() && infoOf(current())[1] < now(); }
    void countDown() { f_SetText("ActivityEndTime", f_GetTimeLeft(infoOf(current())[1] - now())); }
    void tick() { isOver() ? f_Show() : countDown(); }
    void turn(int step) {
        index_ += step;
        f_Show();
    }

    const std::array<i32, 4>& infoOf(const LevelGiftDT& gift) const {
        return DataPool::m_EventTimePool->f_GetInfo(f_Param().event, gift.iId).idata;
    }
    std::vector<RowRef<LevelGiftDT>> findGifts() const {
        auto gifts = tables::m_LevelGiftSC.f_GetSCByEventTimeId(f_Param().event);
        std::erase_if(gifts, [this](RowRef<LevelGiftDT> gift) {
            return infoOf(*gift)[1] < now() || infoOf(*gift)[2] >= gift->iMaxNum;
        });
        return gifts;
    }
    const LevelGiftDT& current() const { return *gifts_.at(static_cast<std::size_t>(index_)); }

    void buy() { ask(&current()); }
    void ask(RowRef<LevelGiftDT> gift) {
        if (infoOf(*gift)[1] < now()) return Ui_Trip("Đã hết hạn!");
        const auto& shown = DataPool::m_EventTimePool->f_GetOffer(*gift);
        if (!f_AskForCoins(shown.iPayNum, shown.szPayDesc, f_Later<>(&LevelGiftPage::pay, gift->iId),
                           f_Later<>(&LevelGiftPage::ask, gift)))
            f_OpenOver(ShowVipParam{EM_ShowVipTab::RechargeCoin, shown.iPayNum});
    }
    void pay(int gift) {
        DataPool::m_RechargePool->RechargeLevelGift(f_Param().event, gift, f_AnswerGains(Failed{kNotSold}));
    }

    std::vector<RowRef<LevelGiftDT>> gifts_;
    std::ptrdiff_t index_ = 0;
};

const PageOf<LevelGiftPage> page(UIPageName::LevelGiftPage);
}  // namespace
