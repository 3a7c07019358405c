/*
 * Feeds purchase records to the recharge pool as server messages and checks the sums, counts and
 * VIP values the pool derives from them. The fixture fills small tables first, because a record
 * carries just an id, a time and a kind, and the amounts come from the table rows. Times are laid
 * around midnight of the server's day, so that the today, day and window queries have known
 * answers. The server opening time is a static shared with other tests, so the fixture sets it
 * back when it goes.
 */
#include "core/PoolFixture.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "shop/RechargePool.h"
#include "tables/GeneralTables.h"
#include "tables/ShopTables.h"

namespace {
constexpr int kPack = 0, kGift = 1, kTriple = 2, kBattlePass = 3;
constexpr int kHour = 60 * 60;

struct RechargePoolTest : PoolFixture {
    RechargePool& pool = *DataPool::m_RechargePool;
    const int midnight =
        static_cast<int>(GameTools::f_GetZeroTimestamp(GameSocket::GetInstance().f_GetServerTime()));

    RechargePoolTest() {
        // id, price, name, first, bonus, weight, worth
        use(tables::m_PaySC, "1@,25@,@,0@,0@,1@,25|3@,16@,@,0@,0@,1.5@,20|4@,48@,@,0@,0@,1@,48");
        use(tables::m_GameParamSC, "94@,7|116@,98");
    }
    ~RechargePoolTest() override { GameTools::OpenSeverTime = 0; }

    static RechargeRecordMsg record(int id, int time, int kind = kPack) { return {{id}, {time}, {kind}}; }
};

// Three amounts are kept apart here: the price (16), the price times its weight (16 * 1.5 = 24)
// and the worth (20). The battle pass counts nothing in the plain sum but 490 in the worth, which
// is five times the 98 set for parameter 116.
TEST_F(RechargePoolTest, SumsWhatWasPaid) {
    game.say(SC_RechargeRecord, 3, record(3, midnight + kHour), record(4, midnight - kHour),
             record(99, midnight + kHour, kBattlePass));
    EXPECT_EQ(pool.f_GetAllRechageMoney(), 16 + 48);
    EXPECT_EQ(pool.f_GetAllRechageMoney(midnight, midnight + kHour + 1), 24) << "weighted";
    // The purchase lies exactly on the end of this window and is left out; one second more, as
    // above, takes it in.
    EXPECT_EQ(pool.f_GetAllRechageMoney(midnight, midnight + kHour), 0) << "without the end";
    EXPECT_EQ(pool.f_GetAllRechageMoney_ZorFunc(), 20 + 48 + 490);
    EXPECT_EQ(pool.f_GetAllRechageMoneyToday(), 20 + 490);
    EXPECT_EQ(pool.f_GetDayRechageMoneyMax_ZorFunc(BaseTools::time_t2DateTime(midnight - 1)), 48);
    EXPECT_EQ(pool.f_GetDayRechageMoneyMax(BaseTools::time_t2DateTime(midnight)), 16);
    EXPECT_EQ(pool.f_GetDayRechageMoneyMax(BaseTools::time_t2DateTime(midnight + 365 * BaseTools::kDay)), 0)
        << "a year later";
    EXPECT_TRUE(pool.f_GetIsSingleRecharge_ZorFunc(490, midnight, midnight + 2 * kHour));
    // The pack worth 48 was paid an hour before midnight, so this window doesn't hold it.
    EXPECT_FALSE(pool.f_GetIsSingleRecharge_ZorFunc(48, midnight, midnight + 2 * kHour));
}

// A long list comes in several messages, and two purchases of one second look alike.
TEST_F(RechargePoolTest, CountsEachPurchaseOnceWhenTheServerTellsAllAgain) {
    game.say(SC_RechargeRecord, 2, record(3, 100), record(4, 200));
    game.say(SC_RechargeRecord, 1, record(4, 200));
    EXPECT_EQ(pool.f_GetPayRecordCount(), 3);
    game.hangUp();
    app.advance(5);
    game.hear(CS_UserLogin);
    game.say(SC_RechargeRecord, 1, record(3, 100));
    game.say(SC_RechargeRecord, 3, record(4, 200), record(4, 200), record(4, 200));
    EXPECT_EQ(pool.f_GetPayRecordCount(), 4) << "he had bought one more when the line was cut";
}

TEST_F(RechargePoolTest, TheFirstDaysOfAServerDropOutOfAWindowThatBeganThere) {
    const int opened = midnight - 7 * BaseTools::kDay;
    GameTools::OpenSeverTime = opened;
    game.say(SC_RechargeRecord, 2, record(3, opened + kHour), record(4, opened + 6 * BaseTools::kDay));
    // The 20 paid an hour after the opening drops out, while the 48 paid six days after it stays.
    EXPECT_EQ(pool.f_GetAllRechageMoney_ZorFunc(opened, opened + 30 * BaseTools::kDay), 48);
    GameTools::OpenSeverTime = opened + 2 * BaseTools::kDay;  // not over yet
    EXPECT_EQ(pool.f_GetAllRechageMoney_ZorFunc(opened, opened + 30 * BaseTools::kDay), 68);
}

// A record of the same id but of the gift kind must not unlock the card, so the id alone doesn't
// decide.
TEST_F(RechargePoolTest, AMonthCardIsAPack) {
    game.say(SC_RechargeRecord, 1, record(1, 100, kGift));
    EXPECT_FALSE(pool.f_GetMonthCard(1));
    game.say(SC_RechargeRecord, 1, record(1, 100));
    EXPECT_TRUE(pool.f_GetMonthCard(1));

    RechargeHistoryMsg history;
    history.nodes[0] = {{3}, {2}};
    game.say(SC_RechargeHistory, history);
    EXPECT_EQ(pool.f_GetBuyTimes(3), 2);
    EXPECT_EQ(pool.f_GetBuyTimes(4), 0);
}

TEST_F(RechargePoolTest, KnowsWhatAVipLevelBrings) {
    // The first row gives 0, 0, 4, 5 for the levels 0 to 3, so level 2 is the first that brings
    // something. Levels outside the range yield 0 instead of reading past the row.
    use(tables::m_VipPrivilegeSC, "3@,@,2@,0@,0@,4@,5|7@,@,6@,200");
    EXPECT_EQ(pool.f_GetVipPriValue(eVip_OpenSweep, 2), 4);
    for (const int level : {-1, 16}) EXPECT_EQ(pool.f_GetVipPriValue(eVip_GeneralBag, level), 0);
    EXPECT_EQ(pool.f_SweepVipLvLimit(), 2);
    EXPECT_EQ(pool.f_GetVipLvLimit(eVip_GeneralBag), 0);
    EXPECT_EQ(pool.f_GetCurLvVipPriValue(eVip_GeneralBag), 200);
}
}  // namespace
