#include <ranges>

#include "core/data/RuntimeValues.h"
#include "events/LevelGiftFlags.h"
#include "shop/EventOfferParams.h"
#include "shop/RechargePool.h"
#include "standin/PlayedFixture.h"

namespace {
TEST_F(PlayedFixture, AGiftThatTheServerChoosesIsSoldAsWhatItIs) {
    constexpr int kEvent = 2, kPrice = 93;
    const auto& pays = *DataPool::m_RechargePool;
    player->give(EM_ResourceType::Money, eUserAttr_Coin, 1000);
    tellGifts();
    open(LevelGiftParam{kEvent});
    while (widget("LevelGiftPage/Right")->active()) touch("LevelGiftPage/Right");
    EXPECT_EQ(widget("LevelGiftPage/Name")->text(), "Phản lợi 900%");
    EXPECT_EQ(widget("LevelGiftPage/BtnPayType")->text(), fmt::format("{} Kim Phiếu", kPrice));

    // Noted before the first touch, so both sums show a second payment: 93 may go once, not 186.
    const int coins = player->money(eUserAttr_Coin), paid = pays.f_GetAllRechageMoney_ZorFunc();
    touch("LevelGiftPage/BtnPayType");
    touch("PopupMenuPage/Btn1");
    touch("LevelGiftPage/BtnPayType");
    EXPECT_FALSE(isOpen("PopupMenuPage")) << "who touches twice buys once";
    EXPECT_EQ(answer(CS_RechargeLevelGift), OR_Succeed);
    EXPECT_EQ(player->money(eUserAttr_Coin), coins - kPrice);
    EXPECT_EQ(pays.f_GetAllRechageMoney_ZorFunc(), paid + kPrice);
}

TEST_F(PlayedFixture, GiftsOpenTheirPageOnceForAllOfThem) {
    constexpr int kEvent = 2;
    const auto flags = f_GetLevelGiftFlags();
    // With a single gift marked, the test couldn't tell one from all.
    ASSERT_GT(std::ranges::count(std::views::values(flags), true), 1);
    RuntimeValues::OpenPopupLevelGiftId = flags.begin()->first;
    open(LevelGiftParam{kEvent});
    // Asks for the flags anew, as `flags` is a copy from before the page opened.
    EXPECT_EQ(std::ranges::count(std::views::values(f_GetLevelGiftFlags()), true), 0);
}
}  // namespace
