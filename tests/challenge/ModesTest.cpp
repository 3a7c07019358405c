#include "boot/PlayFixture.h"
#include "challenge/RunningManPool.h"
#include "core/data/DataPool.h"
#include "core/data/UserData.h"

namespace {
// Each mode from its door to its rewards, by touches.
struct ModesTest : PlayFixture {
    void play() {
        servers->set("level=42");
        logIn("minh");
        ASSERT_TRUE(choosesRole());
        touch("CreateRolePage/BtnBeginGame");
        ASSERT_TRUE(plays());
        ASSERT_TRUE(until([&] {  // an offer may lie above it at first
            touch("MainMenu/Btn_Challenge");
            return isOpen("ChallengeMenuPage");
        }));
    }
    bool opens(std::string_view page) {
        return until([&] { return isOpen(page) && !isOpen("WaitTipPage") && !isOpen("LoadingPage"); });
    }
    // Sees the fight through to its result, and comes back from there.
    void fight(std::string_view finish, std::string_view page) {
        ASSERT_TRUE(until([&] { return isOpen(finish); }, 200)) << finish;
        touch(fmt::format("{}/MaskClose", finish));
        ASSERT_TRUE(opens(page)) << page;
    }
    static int money(EM_UserAttrType kind) { return DataPool::m_UserData->f_GetProperty(kind); }
};

TEST_F(ModesTest, TheClimbBringsStarsAndTheyBuyHelp) {
    play();
    const auto& pool = *DataPool::m_RunningManPool;
    touch("ChallengeMenuPage/Btn_RunningMan");
    ASSERT_TRUE(opens("RunningManPage"));
    const int prestige = money(eUserAttr_Prestige);
    for (int tollgate = 0; tollgate < 3; ++tollgate) {
        touch("RunningManPage/BtnChallenge");
        touch("RunningManChallengePage/Grades/2/BtnChallenge");
        fight("RunningManBattleFinishPage", "RunningManPage");
        ASSERT_EQ(pool.m_Info().curStarNum, 3 * (tollgate + 1));
    }
    EXPECT_GT(money(eUserAttr_Prestige), prestige);
    ASSERT_TRUE(isOpen("RunningManBuffAddPage"));
    touch("RunningManBuffAddPage/BtnChallenge");
    EXPECT_TRUE(reads("Hãy chọn một trợ lực"));
    touch("RunningManBuffAddPage/Buffs/0/Plate");
    touch("RunningManBuffAddPage/BtnChallenge");
    EXPECT_TRUE(reads("Nhận thưởng chương thành công"));
    EXPECT_EQ(pool.m_iLeftStarNum(), 6);
    EXPECT_EQ(widget("RunningManPage/Chapter")->text(), "Ải Hổ Lao");

    touch("RunningManPage/BtnSweep");
    touch("PopupMenuPage/Btn1");
    ASSERT_TRUE(opens("RunningManSweepPage"));
    ASSERT_TRUE(until([] { return widget("RunningManSweepPage/BtnSweepFinish")->shown(); }));
    touch("RunningManSweepPage/BtnSweepFinish");
    EXPECT_EQ(pool.m_iCurPassChapter(), 3);
    touch("RunningManPage/BtnSweep");
    EXPECT_TRUE(reads("Không còn chương đạt 9 sao để quét"));

    touch("RunningManPage/BtnRankList");
    ASSERT_TRUE(opens("RunningManRankPage"));
    EXPECT_NE(widget("RunningManRankPage/RankItemParent/0/Name")->text(), "");
    touch("RunningManRankPage/BtnClose");

    touch("RunningManPage/BtnEliteChallenge");
    ASSERT_TRUE(opens("RunningManElitePage"));
    touch("RunningManElitePage/BtnChallenge");
    touch("RunningManEliteChallengePage/BtnChallenge");
    fight("RunningManEliteFinishPage", "RunningManElitePage");
    EXPECT_EQ(pool.m_iEliteTimesLeft(), 2);
    touch("RunningManElitePage/BtnBack");
    EXPECT_TRUE(isOpen("ChallengeMenuPage"));
}
}  // namespace
