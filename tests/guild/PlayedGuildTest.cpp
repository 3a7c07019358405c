/*
 * Plays guild scenes against servers whose clock and connection the tests control through
 * servers->set(). The fixture moves the time to a Wednesday soon after noon and plays until the
 * main menu can be used. One test fights a battle, lets the day run out and fetches the prize from
 * the award centre. The other loses the connection during four different deeds and checks that
 * each was asked for and counted once.
 */
#include "boot/ModesFixture.h"
#include "core/data/AwardPool.h"
#include "core/data/CelebrationPool.h"
#include "engine/WallClock.h"
#include "framework/util/BaseTools.h"
#include "guild/LegionBattlePool.h"
#include "guild/LegionDungeonPool.h"
#include "guild/LegionInfor.h"
#include "guild/LegionRedPacketPool.h"
#include "guild/LegionSkillPool.h"

namespace {
// On a day of battle, soon after noon.
struct PlayedGuildTest : ModesFixture {
    // kNoon is in seconds since midnight. kForBattle is the award type by which the battle's prize
    // is recognised.
    static constexpr int kNoon = BaseTools::kDay / 2, kForBattle = 9;

    PlayedGuildTest() {
        constexpr int kWednesday = 3, kSoonAfter = 300;
        const auto now = WallClock::time();
        // Gives 7 to 13 days, so the target is at least a week ahead. On a Friday it is (3 + 7 -
        // 5) % 7 + 7 = 12.
        const int days = (kWednesday + 7 - BaseTools::f_GetDayOfWeekByTime(now)) % 7 + 7;
        // The seconds already gone today are taken off, so the clock lands on 12:05 whatever the
        // hour is now. At 15:00 that is the whole days less 2 hours 55 minutes.
        servers->set(fmt::format("later={}", days * BaseTools::kDay + kNoon + kSoonAfter -
                                                 BaseTools::f_GetSecondOfDayByTime(now)));
        play(70);
        touch("ChallengeMenuPage/BackBtn");
    }
};

TEST_F(PlayedGuildTest, ABattleBringsSomethingAtOnceAndMoreWhenItIsOver) {
    ASSERT_TRUE(until([] { return widget("MainMenu/LegionBattleBtn")->shown(); }));
    touch("MainMenu/LegionBattleBtn");
    ASSERT_TRUE(opens("LegionBattlePage"));
    touch("LegionBattlePage/BattleItem4");
    // A null widget counts as not yet, so this waits until the seventh defender's row exists.
    ASSERT_TRUE(until([] { return widget("LegionBattleGatePage/Defenders/6/Place"); }));
    ASSERT_TRUE(opens("LegionBattleGatePage"));
    touch("LegionBattleGatePage/Defenders/6/Place");
    const int coins = money(eUserAttr_LegionContribution);
    touch("LegionBattleChallengePage/ChallengeBtn1");
    fight("LegionBattleFinishPage", "LegionBattleGatePage");
    EXPECT_EQ(DataPool::m_LegionBattlePool->m_iChallengeRet, 1);
    EXPECT_EQ(money(eUserAttr_LegionContribution), coins + 60);
    touch("LegionBattleGatePage/BtnBack");

    // 11 hours 54 minutes on from 12:05 is 23:59, just before the day of battle ends. The sign-up
    // time falling back to zero shows that the client has noticed the new day.
    servers->set(fmt::format("later={}", kNoon - 360));
    ASSERT_TRUE(until([] { return !DataPool::m_LegionBattlePool->m_Info().lastApplyTime; }));
    app.advance(60);  // then the menu asks for news again
    touch("LegionBattlePage/SigupSubPanel/BtnClose");
    ASSERT_TRUE(opens("LegionMenuPage"));
    touch("LegionMenuPage/BackBtn");
    // Gives the place of the first battle prize, or the number of awards if there is none. Hence
    // prize() < waiting() means that it is there, and equality that it is gone.
    const auto prize = [] {
        const auto awards = DataPool::m_AwardPool->f_GetAll();
        const auto is = [](const auto* award) { return award->m_CenterAwardType == kForBattle; };
        return std::ranges::find_if(awards, is) - awards.begin();
    };
    const auto waiting = [] { return DataPool::m_AwardPool->f_Count(); };
    ASSERT_TRUE(until([&] { return prize() < waiting(); }));
    const int before = waiting();
    touch("MainMenu/BtnAwardCenter");
    ASSERT_TRUE(opens("Award"));
    // The row is scrolled to first, because the prize may lie below the visible part of the list.
    widget("Award/AwardParent")->scrollTo(static_cast<int>(prize()));
    touch(fmt::format("Award/AwardParent/{}/Name", prize()));
    touch("Award/Get");
    ASSERT_TRUE(opens("GainAwardShowPage"));
    EXPECT_EQ(waiting(), before - 1);
    EXPECT_EQ(prize(), waiting()) << "it is there once";
}

TEST_F(PlayedGuildTest, WhatIsDoneAsTheConnectionIsLostIsDoneOnce) {
    const auto& packets = *DataPool::m_LegionRedPacketPool;
    const struct {
        std::string_view door, page, back;
        std::vector<std::string_view> touches;
        int command;
        // Has to go from 0 to 1 when the deed is done once. Ten packets left to receive give 10 -
        // 10 = 0 and nine give 1; the skill has to start at level 3, so that level 4 gives 1.
        std::function<int()> count;
    } cases[]{
        {"Btn_Sacrifice",
         "LegionSacrifice",
         "BackBtn",
         {"LegionSacrifice/SureBtn"},
         CS_LegionSacrifice,
         [] { return DataPool::m_LegionInfor->m_Self().SacrificeType > 0 ? 1 : 0; }},
        {"RedPacketBtn",
         "LegionRedPacketPage",
         "BackBtn",
         {"LegionRedPacketPage/BtnSendTap", "LegionRedPacketPage/SendMoneyTap/BtnSendMoney"},
         CS_LegionAwardRedPacket,
         [&] { return packets.m_curSendPacketTimes; }},
        {"RedPacketBtn",
         "LegionRedPacketPage",
         "BackBtn",
         {"LegionRedPacketPage/ItemParent/0/BtnGet"},
         CS_LegionReceiveRedPacket,
         [&] { return 10 - packets.m_TodayLeftRecvTimes; }},
        {"SkillBtn",
         "LegionSkillPage",
         "BtnClose",
         {"LegionSkillPage/LegionSkillParent/0/BtnUpLevel", "PopupMenuPage/Btn1"},
         CS_LegionSkillUp,
         [] { return DataPool::m_LegionSkillPool->f_GetForId(1)->m_SkillLevel - 3; }},
    };
    touch("MainMenu/Btn_Legion");
    for (const auto& [door, page, back, touches, command, count] : cases) {
        SCOPED_TRACE(command);
        ASSERT_TRUE(opens("LegionMenuPage"));
        touch(fmt::format("LegionMenuPage/{}", door));
        ASSERT_TRUE(opens(page));
        // Set only when the page is open, so that the command under test is the one that loses the
        // connection.
        servers->set(fmt::format("lose={}", command));
        for (const auto& each : touches) touch(each);
        // The loss may be switched off only after the server has been asked, or the command would
        // simply be answered.
        EXPECT_TRUE(until([&] { return servers->asked(command) == 1; }));
        servers->set("lose=0");
        EXPECT_TRUE(reads("Mất kết nối đến máy chủ"));
        EXPECT_TRUE(until([&] { return count() == 1 && !isOpen("WaitTipPage"); }));
        // Asked again after the client has recovered, since a repeated request would have arrived
        // by then.
        EXPECT_EQ(servers->asked(command), 1);
        // A celebration still waiting could open over the page after the close below and catch the
        // touch on the back button.
        EXPECT_TRUE(until([] { return !DataPool::m_CelebrationPool->f_IsWaiting(); }));
        f_ClosePage("GainAwardShowPage");  // what it has brought, if anything
        touch(fmt::format("{}/{}", page, back));
        app.advance(3);  // until nothing floats by any more
    }
}
}  // namespace
