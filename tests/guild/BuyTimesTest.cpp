/*
 * Checks the page that sells further attempts for the battle between servers: how many can be
 * chosen, what they cost, and when it doesn't stay open. Each test starts from offer, which tells
 * the client how many were bought and then opens the page.
 */
#include "guild/BuyTimesParam.h"
#include "pvp/CrossServerBattlePool.h"
#include "shop/PayTipParam.h"
#include "standin/PlayedFixture.h"

namespace {
constexpr auto kPage = BuyTimesParam::page;

struct BuyTimesTest : PlayedFixture {
    // So many may still be bought today.
    void offer(int times) {
        // The server tells what was bought, not what is left: offer(0) sends the whole limit.
        const int bought = DataPool::m_CrossServerBattlePool->BattleBuyTimesLimit() - times;
        game.say(SC_CrossBattleInfor,
                 CrossBattleInfoMsg{{1}, {1}, {0}, {2}, {static_cast<std::int16_t>(bought)}, {0}});
        open(BuyTimesParam{EM_BuyTimesType::CrossServerBattle});
    }
};

TEST_F(BuyTimesTest, AttemptsAreSoldUntilNoneIsLeft) {
    offer(3);
    // Ten are more than the three on offer, so the choice stops at 3, in the price as in the
    // request.
    touch("LegionDungeonBuyPage/+10");
    EXPECT_EQ(widget("LegionDungeonBuyPage/SyceeCostLabel")->text(),
              std::to_string(DataPool::m_CrossServerBattlePool->f_GetBuyCost(3)));
    touch("LegionDungeonBuyPage/SureBtn");
    game.expect(CS_CrossBattleBuyTims, std::uint8_t{3});
    game.answer(CS_CrossBattleBuyTims, eOR_LevelLimit);
    EXPECT_FALSE(isOpen(kPage));
    EXPECT_EQ(tips().back(), "Mua lượt Đỉnh Phong thất bại: Chưa đủ cấp");

    offer(0);
    EXPECT_FALSE(isOpen(kPage));
    EXPECT_EQ(tips().back(), "Đã hết lượt mua");
}

TEST_F(BuyTimesTest, WhoCannotPayIsLedToWhereHeGetsMore) {
    player->pay(eUserAttr_Sycee, player->money(eUserAttr_Sycee));
    tellGifts();
    offer(3);
    EXPECT_FALSE(isOpen(kPage));
    EXPECT_TRUE(isOpen(PayTipParam::page));
}
}  // namespace
