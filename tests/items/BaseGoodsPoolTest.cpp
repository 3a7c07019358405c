/*
 * Checks how the bag follows item messages and what it passes on: the list of gains, the dot for
 * new goods and the message to pages that show prices. Messages go in through game.say(), and
 * their effects are read from the pools or counted on the UI messages. The gains pile up until a
 * use of goods begins a new list.
 */
#include "core/PoolFixture.h"
#include "core/data/AwardPool.h"
#include "core/data/ReddotMessagePool.h"
#include "core/ui/UIMessageDef.h"
#include "items/BaseGoodsPool.h"

namespace {
struct BaseGoodsPoolTest : PoolFixture {
    // Bound once when the fixture is built, so a test must not exchange the pools afterwards.
    BaseGoodsPool& bag = *DataPool::m_BaseGoodsPool;
    AwardList& gains = DataPool::m_AwardPool->m_GetLoginAward;

    static BaseGoodsPoolDT stack(std::int64_t id, int goods, int num) { return {{id}, {goods}, {num}}; }
};

TEST_F(BaseGoodsPoolTest, HoldsWhatTheServerTold) {
    game.say(SC_ItemInfo, kLoaded, 3, stack(1, 201, 3), stack(2, 201, 5), stack(3, 300, 1));
    EXPECT_EQ(bag.f_GetHaveNumByTemplate(201), 8);
    EXPECT_EQ(bag.f_GetHaveNumByTemplate(999), 0);
    const auto* shown = bag.f_GetForId(1);

    // Stack 1 falls to 1 and stack 2 keeps 5, which makes 6; the 100 of the unknown stack 7 must
    // not count.
    game.say(SC_ItemInfo, kChanged, 2, stack(1, 201, 1), stack(7, 201, 100));
    EXPECT_EQ(shown->m_iNum, 1);
    EXPECT_EQ(bag.f_GetHaveNumByTemplate(201), 6) << "a stack that was never told can't change";
    game.say(SC_ItemInfo, 5, 1, stack(1, 201, 9));
    EXPECT_EQ(shown->m_iNum, 1) << "nobody knows what has become of it";

    game.say(SC_ItemRemove, std::int64_t{1});
    EXPECT_EQ(bag.f_GetForId(1), nullptr);
    EXPECT_EQ(shown->m_iNum, 1) << "a page may still show it";
    game.say(SC_ItemInfo, kGained, 1, stack(1, 300, 2));
    EXPECT_EQ(bag.f_GetHaveNumByTemplate(300), 3);

    // After a lost connection the server tells everything again.
    game.say(SC_ItemInfo, kLoaded, 2, stack(2, 201, 4), stack(4, 201, 1));
    // Stack 2 now has 4 and the new stack 4 has 1. Stacks 1 and 3 aren't in the message but stay,
    // as no new login came before it.
    EXPECT_EQ(bag.f_GetHaveNumByTemplate(201), 5);
    EXPECT_EQ(bag.f_Count(), 4);
}

TEST_F(BaseGoodsPoolTest, OnlyMoreOfSomethingIsAGain) {
    game.say(SC_ItemInfo, kLoaded, 1, stack(1, 201, 3));
    game.say(SC_ItemInfo, kChanged, 1, stack(1, 201, 1));
    EXPECT_TRUE(gains.empty());
    // Growing from 1 to 3 gives 2, and the new stack gives 4. Both are the same goods and so share
    // one entry with 6, while the dot counts 2.
    game.say(SC_ItemInfo, kChanged, 1, stack(1, 201, 3));
    game.say(SC_ItemInfo, kGained, 1, stack(2, 201, 4));
    ASSERT_EQ(gains.size(), 1U);
    EXPECT_EQ(gains[0].mResourceNum, 6);
    EXPECT_EQ(DataPool::m_ReddotMessagePool->f_GetNum(EM_ReddotMsgType::GoodsBagNewGoods), 2);

    bag.f_Use(2, 1, 3, {});
    EXPECT_EQ(game.hear(CS_UseItem), CreateSocketBuf(std::int64_t{2}, 1, 3).f_GetBuf());
    EXPECT_TRUE(gains.empty()) << "holds what this use brings, and nothing else";
}

TEST_F(BaseGoodsPoolTest, WhoShowsGoodsAsAPriceIsToldOfEachChange) {
    game.say(SC_ItemInfo, kLoaded, 2, stack(1, 106, 3), stack(2, 107, 3));
    // Counting starts after the list is loaded, so the numbers below stem from the change and the
    // removal alone.
    const auto told = count(uiMessages(), UIMessageDef::UI_UPDATE_USERINFOR);
    game.say(SC_ItemInfo, kChanged, 1, stack(2, 107, 2));
    EXPECT_EQ(*told, 1);
    game.say(SC_ItemRemove, std::int64_t{1});
    EXPECT_EQ(*told, 2);
}
}  // namespace
