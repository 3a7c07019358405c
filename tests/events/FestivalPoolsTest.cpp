/*
 * Sends server messages to the festival's data pools and checks what they make of them: which
 * offers can be taken, which red dots light up, and whether the festival is open. A test sets the
 * tables its offers come from, then calls begin(), then speaks as the server through game.say. A
 * pool's offers are read as a string with one character each: + can be taken, - is not reached
 * yet, . is taken.
 */
#include "activities/SevenActivityTaskPool.h"
#include "core/OfferFixture.h"
#include "core/data/UserData.h"
#include "core/util/GameTools.h"
#include "events/NewYearActivityPool.h"
#include "events/NewYearSignPool.h"
#include "events/RedPacketExchangePool.h"
#include "events/RedPacketTaskPool.h"
#include "events/TotalConsumptionPool.h"
#include "items/BaseGoodsPool.h"
#include "shop/HistoryConstPool.h"
#include "shop/RechargeAwardPools.h"
#include "shop/RechargePool.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "tables/GuildTables.h"
#include "tables/ShopTables.h"

namespace {
struct FestivalPoolsTest : OfferFixture {
    // Sixty days after the server has opened; the first thirty are over.
    FestivalPoolsTest() {
        use(tables::m_PaySC, "1@,50@,@,0@,0@,1@,50");
        use(tables::m_GameParamSC, "50@,20260301@,20260311|52@,10|94@,30");
    }
    // The opening time lives outside the fixture, so without this the next test would start with
    // what this one left.
    ~FestivalPoolsTest() override { GameTools::OpenSeverTime = 0; }

    void begin() {
        DataPool::f_InitPool();
        game.say(SC_OpenServTime, timeOf(20260101));
        // Noon, 63 days after the opening and inside the span from 1 to 10 March that the running
        // offers use.
        at({2026, 3, 5, 12});
        setLevel(10);
    }
    // One payment by row 1 of m_PaySC, which counts as 50, an hour into the given day.
    void pay(int date) { game.say(SC_RechargeRecord, 1, RechargeRecordMsg{{1}, {timeOf(date) + 3600}, {0}}); }
    static int timeOf(int date) { return static_cast<int>(BaseTools::f_Data2Int(date)); }
    struct Task {
        u8 type;
        i32 progress;
    };
};

TEST_F(FestivalPoolsTest, TasksAreCountedByTypeFromACertainLevelOn) {
    // id, text, type, target, awards, page, its parameter, begin, end
    const std::string in = "@,@,@,@,@,0@,20260301@,20260310", over = "@,@,@,@,@,0@,20260201@,20260210";
    // Tasks 1 and 2 share type 3, so a progress of 20 meets the target of 10 but not that of 30.
    // Task 4 needs only 1, but its time ended in February, so it gets no character at all.
    use(tables::m_RedPacketTaskSC,
        "1@,@,3@,10" + in + "|2@,@,3@,30" + in + "|3@,@,12@,5" + in + "|4@,@,3@,1" + over);
    begin();
    const auto& pool = *DataPool::m_RedPacketTaskPool;
    setLevel(9);
    game.say(SC_RedPacketTaskInfo, 0, 2, Task{{3}, {20}}, Task{{12}, {5}});
    EXPECT_EQ(states(pool), "+-+");
    EXPECT_EQ(reddot(EM_ReddotMsgType::RedPacketTask), 0);
    setLevel(10);
    // Task 1 is now taken. Task 3 can still be, and it calls through the RecruitGift dot, not
    // through that of the red packet tasks.
    game.say(SC_RedPacketTaskState, 0, 1, std::int16_t{1}, std::uint8_t{1});
    EXPECT_EQ(states(pool), ".-+");
    EXPECT_EQ(reddot(EM_ReddotMsgType::RedPacketTask), 0);
    EXPECT_EQ(reddot(EM_ReddotMsgType::RecruitGift), 1);
    EXPECT_EQ(pool.f_GetEnd(), timeOf(20260310));
    EXPECT_TRUE(_CheckOpenTime(EM_NewYearActType::RecruitGift));
    EXPECT_FALSE(_CheckOpenTime(EM_NewYearActType::RedPacketExchange));
    EXPECT_TRUE(f_IsOpenNewYearAct());
}

TEST_F(FestivalPoolsTest, TheDaysOfTheGodOfWealthOpenItForWhatDoesNotDoSoItself) {
    use(tables::m_GameParamSC, "40@,20260320@,20260325");
    begin();
    at({2026, 3, 22, 12});
    EXPECT_FALSE(f_IsOpenNewYearAct()) << "there would be nothing to see";
    use(tables::m_GameParamSC, "92@,1");
    EXPECT_TRUE(f_IsOpenNewYearAct());
    // The second date is already outside the span: by noon of the 25th it is over.
    at({2026, 3, 25, 12});
    EXPECT_FALSE(f_IsOpenNewYearAct());
}

TEST_F(FestivalPoolsTest, TheGodOfWealthCallsWhoHasNotTakenHisGift) {
    use(tables::m_MammonSendGiftSC, "4@,1;7;50@,1@,20260305");
    begin();
    const auto calls = [this](int level, int gift, std::uint8_t isTaken) {
        setLevel(level);
        game.say(SC_MammonGiftInfo, gift, isTaken);
        return reddot(EM_ReddotMsgType::MammonSendGifts);
    };
    EXPECT_EQ(calls(24, 4, 0), 0);
    EXPECT_EQ(calls(25, 4, 0), 1);
    EXPECT_EQ(calls(25, 4, 1), 0);
    EXPECT_EQ(calls(25, 0, 0), 0) << "there is none on this day";
}

TEST_F(FestivalPoolsTest, RedPacketsBuyPrizes) {
    // The price has two parts, three of item 361 and one of item 362, and both must be owned
    // before the prize can be taken.
    use(tables::m_RedPacketExChangeSC, "1@,2@,2;361;3#2;362;1@,1@,7@,9@,20260301@,20260310");
    begin();
    const auto& pool = *DataPool::m_RedPacketExchangePool;
    game.say(SC_ItemInfo, kLoaded, 1, BaseGoodsPoolDT{{1}, {361}, {3}});
    EXPECT_EQ(states(pool), "-");
    game.say(SC_ItemInfo, kGained, 1, BaseGoodsPoolDT{{2}, {362}, {1}});
    EXPECT_EQ(states(pool), "+");
    game.say(SC_RedPacketExchangeInfo, 1, 1, 2);
    EXPECT_EQ(states(pool), ".");
}

TEST_F(FestivalPoolsTest, PaymentsCountInTheirTime) {
    use(tables::m_NewYearSingleRechargeAwardSC, "1@,50@,@,20260301@,20260310|2@,100@,@,20260301@,20260310");
    use(tables::m_NewYearMultiRechargeAwardSC, "1@,50@,@,20260301@,20260310|2@,100@,@,20260301@,20260310");
    begin();
    // This one lies before the offers begin. The two in March are 50 each: neither reaches 100
    // alone, but together they do.
    pay(20260228);
    pay(20260302);
    pay(20260304);
    const auto& single = *DataPool::m_SingleRechargePool;
    const auto& all = *DataPool::m_MutiRechargePool;
    EXPECT_EQ(states(single), "+-");
    EXPECT_EQ(states(all), "++");
    // One message serves both pools: its first record marks offer 1 of the single payments, its
    // second offer 2 of the summed ones.
    game.say(SC_NewYearRechargeAwardInfo, 0, 2, std::int16_t{1}, std::uint8_t{1}, std::int16_t{2},
             std::uint8_t{2});
    EXPECT_EQ(states(single), ".-");
    EXPECT_EQ(states(all), "+.");
}

TEST_F(FestivalPoolsTest, SpendingIsRewarded) {
    use(tables::m_NewYearSyceeConsumeSC, "1@,10@,@,20260301@,20260310|2@,11@,@,20260301@,20260310");
    begin();
    // The 99 were spent a day too early. If they counted, the offer at 11 would be met too; the 10
    // of the first day do count.
    game.say(SC_CostRecord, kLoaded, 2, CostRecordMsg{{20260228}, {99}}, CostRecordMsg{{20260301}, {10}});
    EXPECT_EQ(states(*DataPool::m_TotalConsumptionPool), "+-");
    game.say(SC_NewYearSyceeConsumeInfo, 0, 1, 1);
    EXPECT_EQ(states(*DataPool::m_TotalConsumptionPool), ".-");
}

TEST_F(FestivalPoolsTest, EachDayOfSigningInHasItsPrice) {
    use(tables::m_NewYearSignSC, "1@,0|2@,50|3@,60");
    begin();
    auto& pool = *DataPool::m_NewYearSignPool;
    const auto tell = [&](int days, int last) {
        game.say(SC_NewYearSignInfo, static_cast<std::uint8_t>(days), timeOf(last) + 3600);
        std::string text;
        // The characters stand in the order of the state's values: 0 is +, 1 is - and 2 is a dot.
        for (const int day : {1, 2, 3}) text += "+-."[static_cast<int>(pool.f_GetState(day))];
        return text + (reddot(EM_ReddotMsgType::NewYearSign) ? "!" : "");
    };
    EXPECT_EQ(tell(0, 20260304), "+--!");
    EXPECT_EQ(tell(1, 20260304), ".--!") << "he hasn't seen it yet";
    EXPECT_EQ(tell(1, 20260305), ".--") << "he was here today";
    pool.f_SeeSign();
    EXPECT_EQ(tell(1, 20260304), ".--");
    // 50 paid today meet the price of day 2, but not the 60 of day 3, which therefore stays locked
    // in the last check.
    pay(20260305);
    EXPECT_EQ(tell(1, 20260304), ".+-!");
    EXPECT_EQ(tell(1, 20260305), ".--") << "once a day";
    EXPECT_EQ(tell(2, 20260304), "..-");
}
}  // namespace
