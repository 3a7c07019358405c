/*
 * Feeds server messages and small tables to the event pools and checks the state they work out:
 * stages, red dots, open events, rankings and records. No pages are involved, so a test reads the
 * pool directly after a message. States are compared as letters: "+" can be collected, "." has
 * been, "-" isn't reached yet and "x" doesn't exist. Many checks build on what earlier messages in
 * the same test left behind, so their order matters.
 */
#include "core/OfferFixture.h"
#include "core/data/UserData.h"
#include "core/util/GameTools.h"
#include "events/EventTimePool.h"
#include "events/RankGiftPool.h"
#include "events/SevenStarPool.h"
#include "events/TimeDiscountPool.h"
#include "tables/EventTables.h"
#include "tables/GeneralTables.h"
#include "tables/ShopTables.h"

namespace {
struct EventPoolsTest : OfferFixture {
    static EventRankingMsg row(int rank) { return {{rank}, "Lan", {0}}; }
};

TEST_F(EventPoolsTest, ABattlePassRewardsStagesAndLevels) {
    // A message about an event carries either the id of a task or this number, which stands for
    // the pass as a whole.
    constexpr int kPass = 99999;
    // id, button, icon, type, begin, end, close, place, level, page
    use(tables::m_EventTimeSC, "3@,@,@,1@,0@,0@,0@,1@,0@,BattlePassPage");
    // From the 10 on, the columns are pairs of target and score, seven stages in all, from 10 for
    // 30 points up to 300 for 120.
    use(tables::m_BattlePassTaskSC,
        "1@,1@,0@,0@,0@,@,4@,10@,30@,30@,40@,60@,50@,100@,60@,150@,80@,200@,100@,300@,120");
    use(tables::m_BattlePassAwardSC, "1@,1@,100|2@,2@,200");
    const auto& event = *tables::m_EventTimeSC.f_GetSC(3);
    const auto& task = *tables::m_BattlePassTaskSC.f_GetSC(1);
    EXPECT_EQ(EventTimePool::f_GetEnd(event), 0) << "this one goes on for ever";
    const auto& pool = *DataPool::m_EventTimePool;
    const auto tell = [&](int about, std::array<i32, 4> data) {
        game.say(SC_EventTimeInfo, EventTimeInfoMsg{{}, data, {3}, {about}});
    };
    // Stages are collected one by one: with progress 30 and none collected, the first stage is
    // still shown with its target of 10, although the second is filled too. With one collected, 29
    // falls just short of 30. After the seventh there is no further stage, so the last target and
    // score stay on show.
    const struct {
        int progress, stage;
        char state;
        int target, score;
    } stages[] = {{9, 0, '-', 10, 30},
                  {30, 0, '+', 10, 30},
                  {29, 1, '-', 30, 40},
                  {300, 6, '+', 300, 120},
                  {999, 7, '.', 300, 120}};
    for (const auto& [progress, stage, state, target, score] : stages) {
        tell(1, {{{progress}, {stage}}});
        const auto now = pool.f_GetTask(3, task);
        EXPECT_EQ(letter(now.state), state) << progress;
        EXPECT_EQ(now.iConditionParam, target);
        EXPECT_EQ(now.iScore, score);
        EXPECT_EQ(pool.f_HasReddot(event), state == '+');
    }
    // The letters go level by level, first the award for everyone, then the one for buyers. With
    // 250 points both levels, at 100 and 200, are reached. Having taken one free award gives
    // ".-+-", as buyers' awards stay shut until the pass is bought. In the last case it is bought,
    // both free awards and one for buyers are taken, and only the last is left.
    const struct {
        std::array<i32, 4> pass;
        const char* states;
    } levels[] = {{{{{99}}}, "----"},
                  {{{{100}}}, "+---"},
                  {{{{250}, {1}}}, ".-+-"},
                  {{{{250}, {2}, {1}, {1}}}, "...+"}};
    for (const auto& [pass, states] : levels) {
        tell(kPass, pass);
        std::string shown;
        for (const auto& level : tables::m_BattlePassAwardSC.f_GetAll())
            for (const bool forBuyers : {false, true}) shown += letter(pool.f_GetState(3, level, forBuyers));
        EXPECT_EQ(shown, states);
        // The loop above ended with its task fully collected, so a dot here can come only from the
        // levels.
        EXPECT_EQ(pool.f_HasReddot(event), shown.find('+') != shown.npos);
    }
}

TEST_F(EventPoolsTest, AnEventWithNothingToShowHasNoDoor) {
    // None of the four has an end, so whether one is open depends on its content alone. The third
    // names a page that the game doesn't have and stays shut throughout.
    use(tables::m_EventTimeSC,
        "1@,@,@,1@,0@,0@,0@,1@,0@,BattlePassPage|"
        "2@,@,@,1@,0@,0@,0@,1@,0@,RankingPowerPage|"
        "3@,@,@,1@,0@,0@,0@,1@,0@,PageOfAnotherYear|"
        "4@,@,@,1@,0@,0@,0@,1@,0@,TripleMoneyPage");
    constexpr std::string_view kPack = "1@,4@,50@,Lan@,1@,1@,1@,50@,1@,@,@,@,";
    use(tables::m_TripleMoneySC, kPack);
    const auto open = [] {
        std::string ids;
        for (const auto& event : tables::m_EventTimeSC.f_GetAll())
            if (DataPool::m_EventTimePool->f_IsOpen(event)) ids += std::to_string(event.iId);
        return ids;
    };
    // A single pack isn't enough to open the fourth event.
    EXPECT_EQ(open(), "");
    use(tables::m_BattlePassTaskSC,
        "1@,1@,0@,0@,0@,@,4@,10@,30@,30@,40@,60@,50@,100@,60@,150@,80@,200@,100@,300@,120");
    EXPECT_EQ(open(), "1");
    use(tables::m_BattlePassAwardSC, "1@,1@,0");
    // The level needs 0 points and so is reached, but the server has told nothing of the pass yet.
    EXPECT_FALSE(DataPool::m_EventTimePool->f_HasReddot(*tables::m_EventTimeSC.f_GetSC(1)))
        << "he may have taken the first level's award";
    use(tables::m_RankingPowerAwardSC, "1@,2@,1@,1@,1;2;100");
    EXPECT_EQ(open(), "12");
    // Cutting off the leading id lets the same row serve for packs 2 and 3.
    use(tables::m_TripleMoneySC, fmt::format("{0}|2{1}|3{1}", kPack, kPack.substr(1)));
    EXPECT_EQ(open(), "124");
    // The loose numbers have the layout of EventTimeInfoMsg: a leading field, four of data, then
    // the event and what it is about. The first of the data is the 1 that marks the pack as sold.
    for (const int pack : {1, 2}) game.say(SC_EventTimeInfo, 0, 1, 0, 0, 0, 4, pack);  // sold
    EXPECT_EQ(open(), "12") << "its page shows no third pack";
}

TEST_F(EventPoolsTest, ARankingGoesOnWhereItEndedUntilItIsOld) {
    auto& pool = *DataPool::m_EventTimePool;
    int answers = 0;
    const auto ask = [&] { pool.f_GetBattlePassRankList(3, {{this, [&] { ++answers; }}, nullptr}); };
    ask();
    // The request names the number of places already known and the event, so the next one starts
    // at 2.
    game.expect(CS_RankingBattlePassList, 0, 3);
    game.say(SC_RankingBattlePassList, 3, 2, row(1), row(2));
    game.answer(CS_RankingBattlePassList);
    ask();
    game.expect(CS_RankingBattlePassList, 2, 3);
    // An empty answer marks the end of the list. The third question is then answered from the pool
    // at once, which is why three answers are counted though the server gave two.
    game.say(SC_RankingBattlePassList, 3, 0);
    game.answer(CS_RankingBattlePassList);
    ask();
    EXPECT_EQ(answers, 3) << "there are no more";
    EXPECT_EQ(pool.f_GetRanking(3).f_GetRankList().size(), 2U);
    // After half an hour the list counts as old. It is emptied as soon as the question is asked,
    // before new places arrive, so old and new ones don't mix.
    game.say(PING_Reps, game.serverTime += 30 * 60);
    ask();
    game.expect(CS_RankingBattlePassList, 0, 3);
    EXPECT_TRUE(pool.f_GetRanking(3).f_GetRankList().empty());
}

TEST_F(EventPoolsTest, AGiftForALevelIsSoldForADay) {
    // id, level, place, goods, price, times
    use(tables::m_RankGiftSC, "1@,10@,0@,2@,1@,1@,50@,2|2@,10@,0@,2@,2@,1@,50@,1|3@,20@,0@,2@,3@,1@,50@,1");
    DataPool::f_InitPool();
    setLevel(15);
    // The day is counted from five seconds behind the server's time. A level reached exactly a day
    // before that is too old, and one second later is still in time.
    const int now = game.serverTime - 5;
    const auto reached = [&](int time) {
        game.say(SC_RankAllow, 2, std::array<i32, 2>{{{10}, {time}}}, std::array<i32, 2>{{{20}, {time}}});
        return reddot(EM_ReddotMsgType::RankGiftBuy);
    };
    EXPECT_EQ(reached(now - BaseTools::kDay), 0);
    EXPECT_EQ(reached(now - BaseTools::kDay + 1), 2) << "he hasn't reached level 20";
    // Each of the two gifts has been bought once. The first may be bought twice and remains, while
    // the second is used up.
    game.say(SC_GiftBuy, 2, 1, std::uint8_t{1}, 2, std::uint8_t{1});
    EXPECT_EQ(reddot(EM_ReddotMsgType::RankGiftBuy), 1);
    EXPECT_TRUE(DataPool::m_RankGiftPool->f_CheckGiftIsOpen());
}

TEST_F(EventPoolsTest, TheWheelTellsWhatItPaidAndToWhom) {
    use(tables::m_TurntableLotterySC, "1@,1@,7@,0|2@,2@,201@,5");
    use(tables::m_TurntableBoxSC, "1@,10@,501|2@,20@,502|3@,30@,503");
    auto& wheel = *DataPool::m_TurntablePool;
    // After the count of 3 come pairs of slot and amount. Slot 2 is sent with 0 and takes its 5
    // from the table, slot 1 brings its own 777, and 99 isn't in the table and is left out of the
    // list.
    game.say(SC_TurntableLottery, 3, 2, 0, 1, 777, 99, 0);
    EXPECT_EQ(wheel.m_TempIdList, (std::vector{2, 1}));
    EXPECT_EQ(wheel.m_TurntableAwardList[0].mResourceNum, 5);
    EXPECT_EQ(wheel.m_TurntableAwardList[1].mResourceNum, 777) << "from the jackpot";

    LotteryRecordMsg winner{};
    const auto told = [&](int mode, int jackpot, std::vector<int> times) {
        CreateSocketBuf winners;
        for (const int time : times) {
            winner.iTime = time;
            winners.f_Add(winner);
        }
        const int count = static_cast<int>(times.size());
        // The two modes differ in form: one sends the number of winners, the other an eight-byte
        // zero in its place.
        mode ? game.say(SC_TurntableInfo, mode, jackpot, count, winners)
             : game.say(SC_TurntableInfo, mode, jackpot, std::int64_t{}, winners);
        std::string list;
        for (const auto& each : wheel.m_RecordList()) list += fmt::format("{} ", each.iTime);
        return list + std::to_string(wheel.m_CurSyceeRemain);
    };
    // Winners arrive oldest first and are listed newest first. Mode 1 adds to the list. Mode 0
    // replaces it, but only if it brings a jackpot: with 0 the old jackpot and winners stay, and a
    // winner who is already listed isn't added again.
    EXPECT_EQ(told(0, 5000, {1, 2}), "2 1 5000");
    EXPECT_EQ(told(1, 5100, {3, 4}), "4 3 2 1 5100");
    EXPECT_EQ(told(0, 0, {5}), "5 4 3 2 1 5100") << "some servers leave out what hasn't changed";
    EXPECT_EQ(told(0, 0, {5}), "5 4 3 2 1 5100");
    EXPECT_EQ(told(0, 0, {}), "5 4 3 2 1 5100");
    EXPECT_EQ(told(0, 5200, {6, 7}), "7 6 5200");

    // After 25 turns the chest for 10 is ready, the one for 20 has been taken and the one for 30
    // is out of reach. The fourth index lies beyond the table and has to be answered without
    // failing.
    game.say(SC_TurntableBoxInfo, TurntableBoxInfoMsg{{25}, {{{2}, {1}, {0}}}});
    std::string chests;
    for (int idx = 0; idx < 4; ++idx) chests += letter(wheel.f_GetBoxInfo(idx).mBoxState);
    EXPECT_EQ(chests, "+.-x");
}

TEST_F(EventPoolsTest, ShopCardsKeepTheirCodes) {
    auto& pool = *DataPool::m_SevenStarPool;
    game.say(SC_SevenStarGiftAwardList, 0, 1, 7, 100);
    game.say(SC_SevenStarGiftAwardKey, 7, Text<64>("ABC-7"));
    // Card 7 is sent again with another time, but the known card keeps both its time and the code
    // that came separately. Only card 8 is new, and it goes to the front.
    game.say(SC_SevenStarGiftAwardList, 0, 2, 7, 999, 8, 200);
    ASSERT_EQ(pool.mShopCardList().size(), 2U);
    EXPECT_EQ(pool.mShopCardList()[0].ID, 8);
    EXPECT_EQ(pool.mShopCardList()[1].Key, "ABC-7");
    EXPECT_EQ(pool.mShopCardList()[1].Time, 100);
}

TEST_F(EventPoolsTest, DiscountsAreReplacedAsAWhole) {
    use(tables::m_DiscountPropSC, "1@,20200101@,20300101@,10@,20|2@,20200101@,20210101@,30@,40|3");
    auto& pool = *DataPool::m_TimeDiscountPool;
    // Of the six places sent, the table knows the first two. The unknown 404 and the three empty
    // ones are dropped, which leaves 2.
    const auto offer = [&](int first) {
        game.say(SC_DiscountPropInfo, 40,
                 std::array<DiscountPropPoolDT, 6>{{{{first}, {}}, {{3}, {}}, {{404}, {}}}});
        return pool.f_Count();
    };
    EXPECT_EQ(offer(1), 2);
    EXPECT_EQ(offer(2), 2);
    // Progress belongs to the offer as a whole and is set to the number sent, while the purchase
    // is counted on the one discount.
    game.say(SC_DiscountProp, 2, 60);
    EXPECT_EQ(pool.f_GetForId(1), nullptr);
    EXPECT_EQ(pool.f_GetForId(2)->m_BuyTimes, 1);
    EXPECT_EQ(pool.m_proc, 60);

    const auto buyEnough = [&] { game.say(SC_DiscountProp, 2, TimeDiscountPool::kFull); };
    buyEnough();
    // Collecting takes both a full progress and a payment, and here the server reports the
    // payment.
    game.say(SC_DiscountRechargeInfo, 1, 0, 0);
    EXPECT_TRUE(pool.f_CanCollect());
    pool.f_ChargeGet({});
    game.hear(CS_DsicountRecharge);
    game.answer(CS_DsicountRecharge);
    // Collecting has used up the payment too, so filling the progress alone isn't enough a second
    // time.
    buyEnough();
    EXPECT_FALSE(pool.f_CanCollect()) << "he has yet to pay for the next one";

    // Whether the event is open goes by the table and not by the discounts on offer: row 1 has
    // left the pool, yet its levels 10 to 20 open the event, both ends included. Level 30 fits row
    // 2, but that row's dates have run out.
    const struct {
        int level;
        bool open;
    } cases[] = {{9, false}, {10, true}, {20, true}, {21, false}, {30, false}};
    for (const auto& [level, open] : cases) {
        setLevel(level);
        EXPECT_EQ(pool.f_CheckOpenTimeLimitActTime(), open) << level;
    }
}
}  // namespace
