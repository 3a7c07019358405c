/*
 * Checks what the client knows about dungeons and what it shows of them: which chapters are open,
 * how tollgates are loaded, what fights and sweeps bring, and when a red dot calls the player. The
 * tests play the server: game.say sends a message, game.expect and game.hear take a request, and
 * game.answer settles one. The same small world of chapters serves tests of the pool alone and
 * tests that open pages.
 */
#include "core/OfferFixture.h"
#include "core/PageFixture.h"
#include "core/data/AwardPool.h"
#include "core/data/UserData.h"
#include "dungeon/DailyPveInfoPool.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "tables/DungeonTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "toolkit/GetWayPageParam.h"

namespace {
constexpr int kFirst = 1, kSecond = 2, kElite = 1001;
constexpr int kVillage = 101, kField = 102, kRiver = 201;
constexpr int kKey = 301;

// The base class is a parameter so that both kinds of tests share these rows. That is why
// inherited members are reached through this->, without which their names wouldn't be looked up
// there.
template <class Fixture>
struct DungeonTest : Fixture {
    DungeonPool* dungeon = nullptr;

    DungeonTest() {
        // id, type, name, text, picture, hero, tollgates, boxes
        this->use(tables::m_DungeonChapterSC,
                  "1@,1@,Khăn Vàng@,@,@,0@,101;102@,50@,3@,51@,6|2@,1@,Hổ Lao@,@,@,0@,201@,52@,3|"
                  "1001@,2@,Khăn Vàng@,@,@,0@,100101");
        // id, name, text, words, model, monsters, energy, times, award, ..., chapter
        this->use(
            tables::m_DungeonTollgateSC,
            "101@,Làng@,@,@,0@,@,5@,10@,7@,0@,0@,0@,0@,0@,@,@,1|102@,Đồng@,@,@,0@,@,5@,10@,7@,0@,0@,0@,0@,0@,"
            "@,@,1|201@,Sông@,@,@,0@,@,5@,10@,7@,0@,0@,0@,0@,0@,@,@,2|"
            "100101@,Làng@,@,@,0@,@,5@,3@,0@,0@,0@,0@,0@,0@,@,@,1001");
        this->use(tables::m_GameParamSC, "3@,10|5@,100");
        // The pools are set up after the rows are in place; tests that bring other chapters or
        // daily dungeons call this again.
        DataPool::f_InitPool();
        dungeon = &*DataPool::m_DungeonPool;
    }

    // The values are the chapter, its stars, the number of passed tollgates and the boxes taken.
    void tell(const DungeonPoolDT& chapter) { this->game.say(SC_DungeonChapter, 1, chapter); }
    const DungeonTollgateDT& tollgate(int id) { return *tables::m_DungeonTollgateSC.f_GetSC(id); }
};
using DungeonPoolTest = DungeonTest<OfferFixture>;
using DungeonPagesTest = DungeonTest<PageFixture>;

TEST_F(DungeonPoolTest, APassedChapterOpensTheNext) {
    const auto isLocked = [&](int id) { return dungeon->f_CheckChapterLockState(*dungeon->f_GetForId(id)); };
    // Starts a fight only to read the flag that it leaves in the battle settings.
    const auto isPassedBefore = [&](int tollgateId) {
        dungeon->f_DungeonChallenge(tollgate(tollgateId), {});
        return RuntimeValues::m_CurBattleConfig.m_bIsHandle;
    };
    EXPECT_TRUE(!isLocked(kFirst) && isLocked(kSecond) && !isLocked(kElite));

    // One of two tollgates is passed, which isn't enough for the next chapter. Three stars reach
    // the first box, so the red dot is on.
    tell({{kFirst}, {3}, {1}, {0}});
    EXPECT_TRUE(isLocked(kSecond));
    EXPECT_TRUE(isPassedBefore(kVillage));
    EXPECT_FALSE(isPassedBefore(kField) || isPassedBefore(kRiver));
    EXPECT_TRUE(dungeon->f_CheckBoxGetRedPoint(eFight_DungeonMain));

    // Now both tollgates are passed. The first box is taken and the second needs 6 stars, so 5
    // bring no dot.
    tell({{kFirst}, {5}, {2}, {1}});
    EXPECT_FALSE(isLocked(kSecond));
    EXPECT_EQ(dungeon->f_GetFightChapter(eFight_DungeonMain)->iId, kSecond);
    EXPECT_FALSE(dungeon->f_CheckBoxGetRedPoint(eFight_DungeonMain))
        << "one is taken, the next needs a star more";

    tell({{kSecond}, {2}, {1}, {0}});
    EXPECT_EQ(dungeon->f_GetFightChapter(eFight_DungeonMain)->iId, kSecond) << "there is no further one";
    EXPECT_EQ(dungeon->f_GetPassNum(eFight_DungeonMain), 2);
    // 5 stars from the first chapter and 2 from the second.
    EXPECT_EQ(dungeon->f_GetMaxStraNum(eFight_DungeonMain), 7);
    // There is no row for chapter 77; the message must simply be survived.
    tell({{77}, {1}, {1}, {0}});
}

TEST_F(DungeonPoolTest, EachChapterWaitsForItsOwnTollgates) {
    std::string answers;
    const auto ask = [&](int chapter, std::string answer) {
        // Each question leaves its mark in answers, plain if the tollgates came and after "no" if
        // they didn't, so the string shows both outcome and order.
        dungeon->f_ExecuteAfterInitDungeon(*dungeon->f_GetForId(chapter),
                                           {{this, [&, answer] { answers += answer; }},
                                            {this, [&, answer](int) { answers += "no " + answer; }}});
    };
    // Two questions about one chapter share a single request, and both are told when its answer
    // comes. The third question waits on for its own chapter.
    ask(kFirst, "1");
    ask(kFirst, "2");
    ask(kSecond, "3");
    game.expect(CS_DungeonTollgate, kFirst);
    game.expect(CS_DungeonTollgate, kSecond);
    game.say(SC_DungeonTollgate, kFirst, 1, DungeonTollgatePoolDT{{kVillage}, {3}, {2}, {0}, {0}});
    game.answer(CS_DungeonTollgate);
    EXPECT_EQ(answers, "12");
    EXPECT_EQ(dungeon->f_GetDungeonTollgateForID(kVillage).mTimes, 2);

    ask(kElite, "4");
    game.hear(CS_DungeonTollgate);
    // Answers settle the requests in the order they were sent, so the first failure belongs to the
    // second chapter and the next one to the elite chapter.
    game.answer(CS_DungeonTollgate, OR_Error_Disconnect);
    EXPECT_EQ(answers, "12no 3");
    game.answer(CS_DungeonTollgate, OR_Error_Disconnect);
    EXPECT_EQ(answers, "12no 3no 4");
    // The first chapter is already loaded, so the answer comes at once and the number of requests
    // stays at 3.
    ask(kFirst, "5");
    EXPECT_EQ(answers, "12no 3no 45");
    EXPECT_EQ(game.timesHeard(CS_DungeonTollgate), 3);

    answers.clear();
    ask(kSecond, "6");  // and only this answer is lost
    ask(kElite, "7");
    // The message names the elite chapter, though it was asked for last. So 7 is told first, and
    // the failure that follows falls to 6. An elite chapter without any fought tollgate counts as
    // loaded too.
    game.say(SC_DungeonTollgate, kElite, 0);
    game.answer(CS_DungeonTollgate);
    game.answer(CS_DungeonTollgate, OR_Error_Disconnect);
    EXPECT_EQ(answers, "7no 6");

    // A new day sets the fights back to 0 but keeps the stars.
    startNextDay();
    EXPECT_EQ(dungeon->f_GetDungeonTollgateForID(kVillage).mTimes, 0);
    EXPECT_EQ(dungeon->f_GetDungeonTollgateForID(kVillage).mStarNum, 3);
}

TEST_F(DungeonPoolTest, AFightThatBringsNothingDoesntShowWhatTheOneBeforeHasBrought) {
    const auto& spoils = DataPool::m_AwardPool->f_GetAwardPoolDTByType(eAward_Dungeon);
    const std::function<void()> fights[]{
        [&] { dungeon->f_DungeonChallenge(tollgate(kVillage), {}); },
        [] { DataPool::m_DailyPveInfoPool->f_DailyPveFight({}, {}); },
    };
    for (const auto& fight : fights) {
        // The award stands for what an earlier fight has brought. Starting the next one must empty
        // the list at once, before the server says anything; spoils is a reference and shows that
        // directly.
        game.say(SC_RandAward, int{eAward_Dungeon}, 1, ResourceAwardMsg{{2}, {kKey}, {1}});
        EXPECT_EQ(spoils.size(), 1);
        fight();
        EXPECT_TRUE(spoils.empty());
    }
}

TEST_F(DungeonPoolTest, ASweepGrowsWithTheLevelsThatItBrings) {
    // A sweep costs 5 energy and row 3 of the parameters holds 10, so at level 2 the first fight
    // gives 5 * 2 * 10 = 100. That is more than the 90 for level 3, so the second gives 5 * 3 * 10
    // = 150.
    use(tables::m_CarLvUpSC, "3@,90|4@,1000");
    setLevel(2);
    dungeon->f_DungeonSweep(tollgate(kVillage), 2, {});
    game.expect(CS_DungeonSweep, kVillage, 2);
    // Every message holds the same key twice, which is added up: the second has 2 + 10 = 12. The
    // third comes uninvited and must not make a result.
    for (int i = 0; i < 3; ++i)
        game.say(SC_RandAward, int{eAward_Sweep}, 2, ResourceAwardMsg{{2}, {kKey}, {i + 1}},
                 ResourceAwardMsg{{2}, {kKey}, {10}});
    const auto& results = dungeon->m_SweepResults();
    ASSERT_EQ(results.size(), 2U) << "nobody has asked for a third";
    EXPECT_EQ(results[0].mExp, 100);
    EXPECT_EQ(results[1].mExp, 150);
    EXPECT_EQ(results[1].mAwards.at(0).mResourceNum, 12) << "in all";
    EXPECT_TRUE(DataPool::m_AwardPool->f_GetAwardPoolDTByType(eAward_Sweep).empty());
}

TEST_F(DungeonPoolTest, FamousGeneralsCallWhomeverTheyHaveSomethingFor) {
    constexpr int kLegend = 2001, kFirstGeneral = 200101;
    use(tables::m_DungeonChapterSC, "2001@,3@,Quan Vũ@,@,@,0@,200101;200102");
    use(tables::m_DungeonTollgateSC,
        "200101@,Ải@,@,@,0@,@,10@,1@,0@,0@,5000@,0@,0@,0@,@,@,2001|"
        "200102@,Đèo@,@,@,0@,@,10@,1@,0@,0@,9000@,0@,0@,0@,@,@,2001");
    use(tables::m_GameParamSC, "16@,1");
    DataPool::f_InitPool();
    setLevel(1);
    // The message sets the fights left for today, and the dot then counts them only if some
    // general can be fought.
    const auto dot = [&](int fightsLeft) {
        game.say(SC_DungeonLegend, fightsLeft, 0);
        return reddot(EM_ReddotMsgType::LegendHavaTimes);
    };
    EXPECT_EQ(dot(3), 0) << "both are too strong for him";
    tell({{kLegend}, {3}, {1}, {0}});
    EXPECT_EQ(dot(3), 3) << "he has won there before";
    // The tollgate allows one fight a day and this tells that it is used up. The other general is
    // still too strong, so the two fights left call nobody.
    game.say(SC_DungeonTollgate, kLegend, 1, DungeonTollgatePoolDT{{kFirstGeneral}, {3}, {1}, {0}, {0}});
    EXPECT_EQ(dot(2), 0) << "but not twice a day";
}

TEST_F(DungeonPoolTest, DailyDungeonsAreThereOnTheirDays) {
    use(tables::m_DailyPveInfoSC, "1@,Kho@,@,0@,1@,1|2@,Bếp@,@,0@,1@,0@,1");
    DataPool::f_InitPool();
    const auto& daily = *DataPool::m_DailyPveInfoPool;
    at({2026, 3, 1, 12});  // a Sunday
    // Tells that one of the two dungeons has been fought already, so on Sunday both are listed but
    // only one still calls.
    game.say(SC_DailyPveFightInfo, 1, std::uint8_t{2}, std::uint8_t{1});
    EXPECT_EQ(states(daily), "+.");
    EXPECT_EQ(reddot(EM_ReddotMsgType::DailyPve), 1);
    at({2026, 3, 2, 12});
    EXPECT_EQ(states(daily), "+");
}

TEST_F(DungeonPagesTest, APlaceSaysHowManyFightsAreLeftThere) {
    // The tollgates of type 1 have award 7, so with this row they become places where the key is
    // found.
    use(tables::m_AwardSC, "7@,1@,@,2;301;1");
    use(tables::m_GetWaySC, "301@,2@,Khoá@,DungeonChapterPageNew@,1@,Ải");
    use(tables::m_TranslateLanguageSC, "1654@,@,{0} lần@,|1659@,@, rơi@,");
    // With the first tollgate passed, the second one, place 1, can be reached, while place 2 lies
    // in the chapter that is still locked.
    tell({{kFirst}, {2}, {1}, {0}});
    open(GetWayPageParam{EM_ResourceType::Good, kKey});
    const auto way = [&](int place, std::string_view part) {
        return widget(fmt::format("GetWayPage/ItemParent/{}/{}", place, part));
    };
    EXPECT_EQ(way(1, "Descri")->text(), "[Khăn Vàng-Đồng] rơi");
    EXPECT_TRUE(way(1, "SprGoto")->active());
    EXPECT_FALSE(way(2, "SprGoto")->active()) << "he hasn't come so far";

    // Four of the ten fights are used, which leaves 6.
    game.say(SC_DungeonTollgate, kFirst, 1, DungeonTollgatePoolDT{{kField}, {0}, {4}, {0}, {0}});
    EXPECT_EQ(way(1, "Name")->text(), "Ải  (6/10 lần)");
    touch("GetWayPage/ItemParent/1/SprGoto");
    app.advance(.1);
    EXPECT_EQ(widget("DungeonTollgatePageNew/Title")->text(), "Khăn Vàng") << "right to the place";
}

TEST_F(DungeonPagesTest, WhatSeveralSweepsHaveBroughtIsToldInTheEnd) {
    constexpr int kFormFragment = 109;
    game.say(SC_UserAttr, 1, UserAttrMsg{u8{eUserAttr_Energy}, {100}});
    game.say(SC_DungeonTollgate, kFirst, 1, DungeonTollgatePoolDT{{kVillage}, {3}, {0}, {0}, {0}});
    f_Sweep({&tollgate(kVillage), 1});
    // Waits for the request before it gives the award, so that the award belongs to this sweep.
    const auto sweep = [&](int fragments) {
        game.hear(CS_DungeonSweep);
        game.say(SC_RandAward, int{eAward_Sweep}, 1, ResourceAwardMsg{{2}, {kFormFragment}, {fragments}});
        game.answer(CS_DungeonSweep);
    };
    sweep(3);
    touch("DungeonSweepPage/BtnAgain");
    sweep(4);
    touch("DungeonSweepPage/BtnClose");
    app.advance(.1);
    // 3 and 4 fragments are told as one sum, and only after closing. The bag shows 0 because only
    // awards were sent here, no change of the bag.
    EXPECT_EQ(widget("BattleFormFragmentPage/Words")->text(), "Nhận 7 Tàn Quyển Bát Trận, hiện có 0.");
}
}  // namespace
