/*
 * Feeds server messages to the data pools and checks what they hold after a new login, over
 * midnight and with the largest and smallest numbers. game.say() delivers a message, and the pools
 * are then read directly, with no page between. The kind in a list message decides its effect:
 * kLoaded tells what there is, kGained adds and kChanged alters. The clock matters as well, since
 * a login and the change of day are reached by advancing it.
 */
#include "activities/ActivityCommonData.h"
#include "activities/SevenActivityTaskPool.h"
#include "core/PoolFixture.h"
#include "core/data/AwardPool.h"
#include "core/util/GameTools.h"
#include "guild/LegionDungeonPool.h"
#include "heroes/BattleFormPool.h"
#include "heroes/ShopLotteryPool.h"
#include "heroes/TariningAndTacticalPool.h"
#include "items/BaseGoodsPool.h"
#include "pvp/ArenaPool.h"
#include "shop/FirstRechargePool.h"
#include "shop/ShopResourcePool.h"
#include "tables/PvpTables.h"
#include "tables/ShopTables.h"

namespace {
constexpr int kPotion = 1001;

// Within one login, list messages add to each other, as a long list comes in pieces. The first one
// after a new login starts the list afresh, so stacks 2 and 4 vanish and the order becomes that of
// the new messages.
TEST_F(PoolFixture, ANewLoginTellsAllThatThereIs) {
    const auto& goods = *DataPool::m_BaseGoodsPool;
    const auto stacks = [&] {
        std::string text;
        for (const auto* stack : goods.f_GetAll())
            text += fmt::format("{}:{} ", std::int64_t{stack->iId}, int{stack->m_iNum});
        return text;
    };
    const auto stack = [](int id, int num) { return BaseGoodsPoolDT{{id}, {kPotion}, {num}}; };
    const auto logIn = [&] {
        game.hangUp();
        app.advance(6);
        game.hear(CS_UserLogin);
    };
    game.say(SC_ItemInfo, kLoaded, 2, stack(1, 10), stack(2, 20));
    game.say(SC_ItemInfo, kLoaded, 2, stack(3, 30), stack(4, 40));  // a long list
    EXPECT_EQ(stacks(), "1:10 2:20 3:30 4:40 ");
    // Kept across the login on purpose. Stack 3 is missing from the first new message and comes
    // with the second, so its object must outlive the gap and be filled again rather than
    // replaced.
    const auto* shown = goods.f_GetForId(3);

    logIn();
    EXPECT_EQ(goods.f_Count(), 4) << "until the server says otherwise";
    game.say(SC_ItemInfo, kLoaded, 2, stack(5, 50), stack(1, 11));
    game.say(SC_ItemInfo, kLoaded, 1, stack(3, 33));
    EXPECT_EQ(stacks(), "5:50 1:11 3:33 ");
    EXPECT_EQ(shown->m_iNum, 33) << "a page that shows it follows";
    EXPECT_EQ(goods.f_GetForId(2), nullptr);
    // Stack 5 is new with 50, stack 1 grew from 10 to 11 and stack 3 from 30 to 33. The lost
    // stacks take nothing away, and the list of the first login counted as no gain.
    EXPECT_EQ(DataPool::m_AwardPool->m_GetLoginAward.at(0).mResourceNum, 50 + 1 + 3) << "came meanwhile";

    game.say(SC_ItemInfo, kGained, 1, stack(2, 2));
    EXPECT_EQ(stacks(), "5:50 1:11 3:33 2:2 ");
    logIn();
    // An empty list is an answer too: it must clear the pool rather than leave the old stacks.
    game.say(SC_ItemInfo, kLoaded, 0);
    EXPECT_EQ(stacks(), "");
}

// The followed function asks for the number of potions itself. After the gain nothing but the news
// from PoolPlace is handed to f_Count(), and that must be enough to have the function run again.
TEST_F(PoolFixture, WhoeverAsksHowManyThereAreFollowsThem) {
    constexpr Reddot kDot = "Potions";
    auto& dots = *DataPool::m_ReddotMessagePool;
    dots.f_Follow(&dots, [&] { dots.f_MsgSet(kDot, f_GetGoodNum(EM_ResourceType::Good, kPotion)); });
    const auto counted = [&] {
        dots.f_Count(PoolPlace::f_TakeNews());
        return dots.f_GetNum(kDot);
    };
    EXPECT_EQ(counted(), 0);
    game.say(SC_ItemInfo, kGained, 1, BaseGoodsPoolDT{{1}, {kPotion}, {3}});
    EXPECT_EQ(counted(), 3);
}

// With a clock five seconds behind, 23:59:56 here is already 00:00:01 at the server. The 1 told
// for entry 1 thus belongs to the new day and must survive the client's own midnight, while the 3
// of entry 2 is of the old day and falls to 0.
TEST_F(PoolFixture, TheFirstSecondsOfADayBelongToIt) {
    use(tables::m_ShopResourceSC, "1|2");
    DataPool::f_InitPool();
    auto& shop = *DataPool::m_ShopResourcePool;
    const auto& dungeon = *DataPool::m_LegionDungeonPool;
    at({2026, 3, 1, 23, 59, 50});
    game.say(SC_RoleEnterGame, 0);
    game.say(SC_ShopResourceInfo, kLoaded, 2, i32{1}, u16{3}, i32{2}, u16{3});
    game.say(SC_LegionDungeonTimes, u8{4}, u8{4});
    at({2026, 3, 1, 23, 59, 56});  // the client's clock is five seconds behind
    game.say(SC_ShopResourceInfo, kChanged, 1, i32{1}, u16{1});
    EXPECT_EQ(shop.f_GetForId(2)->times, 3);
    app.advance(10);
    EXPECT_EQ(shop.f_GetForId(1)->times, 1);
    EXPECT_EQ(shop.f_GetForId(2)->times, 0);
    EXPECT_EQ(dungeon.f_GetBuyCost(1), 50);
}

// Two stacks of the largest int have a sum that doesn't fit, so both the total and the gain must
// stop at that largest value instead of wrapping round.
TEST_F(PoolFixture, NumbersAtTheirEndsStayThere) {
    using Int = std::numeric_limits<int>;
    const auto stack = [](int id, int num) { return BaseGoodsPoolDT{{id}, {kPotion}, {num}}; };
    game.say(SC_ItemInfo, kGained, 2, stack(1, Int::max()), stack(2, Int::max()));
    EXPECT_EQ(DataPool::m_BaseGoodsPool->f_GetHaveNumByTemplate(kPotion), Int::max());
    EXPECT_EQ(DataPool::m_AwardPool->m_GetLoginAward.front().mResourceNum, Int::max());

    // The sanitizer sees the rest.
    use(tables::m_ShopLotterySC, "1");
    use(tables::m_ArenaMatchSC, "1@,1@,10@,5");
    use(tables::m_FirstRechargeSC, "1");
    for (const int end : {Int::min(), Int::max()}) {
        // Stack 1 goes from the largest number to the smallest and back, so even the difference
        // between old and new is too big for an int.
        game.say(SC_ItemInfo, kChanged, 1, stack(1, end));
        game.say(SC_ShopLotteryInfo, kGained, 1, ShopLotteryPoolDT{{1}, {end}, {end}});
        game.say(SC_BattleForm, end);
        game.say(SC_TacticalFormat, end);
        game.say(SC_LuckySymbol, end, end, end);
        game.say(SC_WealthManInfo, WealthManInfoMsg{{1}, {1}, {1}, {1}, {end}});
        game.say(SC_Arena, ArenaMsg{{1}, {end}, {end}, {end}});
        game.say(SC_ArenaRet, ArenaRetMsg{{1}, {end}, {end}, {end}, {end}, {}});
        game.say(SC_FirstRechargeInfo, kLoaded, 1, FirstRechargePoolDT{{1}, {end}, {}, {end}});
        game.say(SC_OpenServTime, end);
        game.say(PING_Reps, end);
        // Two seconds let whatever runs on the clock work with these numbers before the next
        // round.
        app.advance(2);
    }
    // Not owned by the fixture, so an extreme value would be carried into later tests.
    GameTools::OpenSeverTime = 0;
}
}  // namespace
