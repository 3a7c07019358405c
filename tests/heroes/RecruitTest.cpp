#include "core/data/AwardPool.h"
#include "core/ui/UIHoldings.h"
#include "heroes/CardPool.h"
#include "heroes/ShopLotteryPool.h"
#include "shop/ShopPageParam.h"
#include "standin/PlayedFixture.h"

namespace {
constexpr int kToken = 206;

struct RecruitTest : PlayedFixture {
    int heroes() const { return DataPool::m_CardPool->f_Count(); }
    // The lights go out, then the heroes appear one by one.
    void watch() {
        // Stops once the later part is shown; the limit of 60 seconds keeps a show that never ends
        // from hanging the test.
        for (int second = 0; second < 60 && !widget("GainEquipShowPage/ObjShowLater")->shown(); ++second)
            app.advance(1);
    }
};

TEST_F(RecruitTest, AFreeHeroIsFollowedByAnotherAndThenByTenWithABonus) {
    open(ShopPageParam::page);
    const int tokens = f_GetMoneyNum(kToken), had = heroes();

    touch("ShopPage/ObjRecruitContent/BtnOnce");
    ASSERT_EQ(answer(CS_ShopLotteryBuy), OR_Succeed);
    watch();
    EXPECT_EQ(f_GetMoneyNum(kToken), tokens) << "the first one is free";
    touch("GainEquipShowPage/Btn_Again");
    ASSERT_EQ(answer(CS_ShopLotteryBuy), OR_Succeed);
    watch();
    EXPECT_EQ(f_GetMoneyNum(kToken), tokens - 1);
    touch("GainEquipShowPage/Btn_Exit");

    ASSERT_TRUE(isOpen("ShopPage"));
    touch("ShopPage/ObjRecruitContent/BtnTen");
    ASSERT_EQ(answer(CS_ShopLotteryBuy), OR_Succeed);
    watch();
    EXPECT_EQ(f_GetMoneyNum(kToken), tokens - 11);
    // One free, one paid, ten more and the bonus: 1 + 1 + 10 + 1 = 13, for 1 + 10 = 11 tokens.
    EXPECT_EQ(heroes(), had + 13);
    touch("GainEquipShowPage/Btn_Exit");
    touch("ShopPage/ObjRecruitContent/BtnTen");
    EXPECT_TRUE(isOpen("GetWayPage")) << "there are no tokens left";
}

TEST_F(RecruitTest, HeroesAreCelebratedWhenTheyHaveCome) {
    open(ShopPageParam::page);
    touch("ShopPage/ObjRecruitContent/BtnOnce");
    ASSERT_EQ(answer(CS_ShopLotteryBuy), OR_Succeed);
    watch();
    touch("GainEquipShowPage/Btn_Exit");

    touch("ShopPage/ObjRecruitContent/BtnOnce");
    // The request is answered without its award, so even five seconds later nothing is celebrated.
    game.hear(CS_ShopLotteryBuy);
    game.answer(CS_ShopLotteryBuy);
    app.advance(5);
    EXPECT_FALSE(isOpen("GainEquipShowPage"));
    EXPECT_TRUE(isOpen("ShopPage"));
    // Three parallel lists of type, id and number: one card 1104.
    const ResourceAwardMsg late{{static_cast<std::uint8_t>(EM_ResourceType::Card)}, {1104}, {1}};
    game.say(SC_RandAward, int{eAward_Lottery}, 1, late);
    watch();
    EXPECT_EQ(widget("GainEquipShowPage/TenNode")->children().size(), 1U);
    EXPECT_TRUE(widget("GainEquipShowPage/Btn_Again")->shown());
    const auto price = [this] { return widget("GainEquipShowPage/Money")->text(); };
    EXPECT_EQ(price(), "1");
    player->pay(EM_ResourceType::Good, kToken, f_GetMoneyNum(kToken));
    tellGifts();
    app.advance(0.1);
    EXPECT_EQ(price(), "[bad]1[-]") << "the tokens are taken late";
}
}  // namespace
