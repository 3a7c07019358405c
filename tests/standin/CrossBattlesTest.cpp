/*
 * Drives the pages of two kinds of cross-server battle by touches and checks what the client's
 * pools and the realm hold afterwards. A test opens a page, takes the request that it sends with
 * answer or hear, and moves time with app.advance or realm->ahead. Taking a request with hear and
 * then hanging up loses the reply, and passing it to realm->answer in between loses it after the
 * realm has acted. Where the pages don't matter, the realm is asked directly.
 */
#include "engine/WallClock.h"
#include "framework/util/BaseTools.h"
#include "pvp/ChaosBattlePool.h"
#include "pvp/CrossScores.h"
#include "pvp/CrossServerBattlePool.h"
#include "pvp/PageNames.h"
#include "standin/Feature.h"
#include "standin/PlayedFixture.h"
#include "tables/PvpTables.h"

namespace {
struct CrossBattlesTest : PlayedFixture {
    // A Monday at noon, when fights are open. At nine on the same day they are not, as
    // WhoCannotFightIsToldAndMayGoOn shows.
    CrossBattlesTest() { at({2026, 3, 2, 12}); }
    int score() { return DataPool::m_UserData->f_GetProperty(eUserAttr_CrossServerScore); }
};

TEST_F(CrossBattlesTest, TheEnemyShowsBeforeTheFight) {
    const auto& pool = *DataPool::m_CrossServerBattlePool;
    // The player's server gets another number than 1, so that the enemy's server id below tells
    // the two apart.
    realm->server = 2;
    open(UIPageName::CrossServerBattlePage);
    ASSERT_EQ(answer(CS_CrossBattleInfor), OR_Succeed);
    const int before = score(), left = pool.m_Info().iLeftTimes;
    touch("CrossServerBattlePage/BtnMatch");
    // A touch during the search only brings a tip. It mustn't send a second request, which the
    // count of CS_CrossBattle at the end confirms.
    touch("CrossServerBattlePage/MatchMask");
    EXPECT_EQ(tips().back(), "Đang tìm đối thủ, hãy đợi");
    ASSERT_EQ(answer(CS_CrossBattle), OR_Succeed);
    EXPECT_FALSE(widget("CrossServerBattlePage/EndMatchEnemy")->active()) << "he is still being sought";
    EXPECT_FALSE(isOpen("TopMoneyPage")) << "its score would tell who wins";
    // The result is known since the answer, but the page reveals it in steps: the enemy is shown
    // after one second, and after five the battle is loading.
    app.advance(1);
    EXPECT_TRUE(widget("CrossServerBattlePage/EndMatchEnemy")->active());
    EXPECT_EQ(pool.EnemyInfo->m_ServerId, 1) << "from the other server";
    EXPECT_TRUE(isOpen("CrossServerBattlePage"));
    app.advance(4);
    EXPECT_TRUE(isOpen("LoadingPage"));
    EXPECT_EQ(RuntimeValues::m_CurBattleConfig.m_eBattleType, eFight_CrossServerBattle);
    EXPECT_EQ(game.timesHeard(CS_CrossBattle), 1);
    EXPECT_EQ(pool.m_Info().iLeftTimes, left - 1);
    EXPECT_EQ(score(), before + pool.ResultScore());
}

TEST_F(CrossBattlesTest, WhoCannotFightIsToldAndMayGoOn) {
    open(UIPageName::ChaosBattlePage);
    // The first request for the info fails. The next touch on the match button therefore asks for
    // the info again and starts no fight; only the touch after a good answer sends CS_ChaosBattle.
    game.hear(CS_ChaosBattleInfor);
    game.answer(CS_ChaosBattleInfor, eOR_ParamErr);
    touch("ChaosBattlePage/BtnMatch");
    EXPECT_EQ(answer(CS_ChaosBattleInfor), OR_Succeed) << "nobody knows how many fights are left";
    touch("ChaosBattlePage/BtnMatch");
    game.hear(CS_ChaosBattle);
    // The fight was asked for, but its answer is lost. Five seconds later the page must be usable
    // again, without the mask and the grey button, and it asks for the info anew because the
    // number of fights left is uncertain.
    game.hangUp();
    app.advance(5);
    EXPECT_FALSE(widget("ChaosBattlePage/MatchMask")->active());
    EXPECT_FALSE(widget("ChaosBattlePage/BtnMatch")->isOn("grey"));
    EXPECT_EQ(answer(CS_ChaosBattleInfor), OR_Succeed) << "the fight may have taken place";
    at({2026, 3, 2, 9});
    app.advance(1);
    touch("ChaosBattlePage/BtnMatch");
    EXPECT_EQ(tips().back(), "Chưa tới thời gian khiêu chiến");
}

TEST_F(CrossBattlesTest, WhatWasBoughtUnheardIsCounted) {
    open(UIPageName::CrossServerBattlePage);
    answer(CS_CrossBattleInfor);
    // info refers to the pool's own data and shows what is there after the reconnection, while
    // left keeps the old number.
    const auto& info = DataPool::m_CrossServerBattlePool->m_Info();
    const int left = info.iLeftTimes;
    touch("CrossServerBattlePage/BtnBuyTimes");
    touch("LegionDungeonBuyPage/SureBtn");
    // The second touch comes while the first purchase has no answer yet. It mustn't buy again, so
    // iBuyTimes ends at 1 and not at 2.
    touch("LegionDungeonBuyPage/SureBtn");
    // The realm carries the purchase out here, but its answer isn't handed to the game before the
    // connection goes. Only the info asked for after coming back can tell of it.
    realm->answer(*player, CS_CrossBattleBuyTims, ReadBuf(game.hear(CS_CrossBattleBuyTims)));
    game.hangUp();
    comeBack();
    EXPECT_EQ(answer(CS_CrossBattleInfor), OR_Succeed);
    EXPECT_EQ(info.iLeftTimes, left + 1);
    EXPECT_EQ(info.iBuyTimes, 1) << "the next one costs more";
}

TEST_F(CrossBattlesTest, ARankingSurvivesALostConnection) {
    open(UIPageName::ChaosBattleRankPage);
    const auto& rows = DataPool::m_ChaosBattlePool->RankDict.at(1).rows;
    game.hear(CS_ChaosRank);
    game.answer(CS_ChaosRank, eOR_ParamErr);
    app.advance(0.5);
    touch("ChaosBattleRankPage/NullDataTip");  // it says that a touch asks again
    game.hear(CS_ChaosRank);
    game.hangUp();
    EXPECT_TRUE(widget("ChaosBattleRankPage/NullDataTip")->text().starts_with("Chưa tải được"));
    comeBack();
    answer(CS_ChaosRank);
    EXPECT_EQ(rows.size(), 10U);
    touch("ChaosBattleRankPage/TabGrid/0");
    app.advance(0.1);
    // The three are the request that failed, the one that was lost and the one after coming back.
    // Touching the tab that is already open adds none.
    EXPECT_EQ(game.timesHeard(CS_ChaosRank), 3) << "it is open already";

    const auto list = widget("ChaosBattleRankPage/RankItemParent");
    // Goes to the last known row and reports the end of scrolling, upon which the page asks for
    // the rows that follow.
    const auto readOn = [&] {
        list->scrollTo(static_cast<int>(rows.size()) - 1);
        SceneObject::tell(list->item(), {InputEvent::ScrollEnd});
    };
    readOn();
    realm->answer(*player, CS_ChaosRank, ReadBuf(game.hear(CS_ChaosRank)));
    tellNews();  // the rows, but not the answer
    EXPECT_EQ(rows.size(), 20U);
    // The new rows stay although their request never ended. After the reconnection the list is
    // read from its start, ten rows and ten more; added to the old 20 they would make 40.
    game.hangUp();
    comeBack();
    answer(CS_ChaosRank);  // which begins anew
    readOn();
    answer(CS_ChaosRank);
    EXPECT_EQ(rows.size(), 20U) << "nobody stands there twice";
}

TEST_F(CrossBattlesTest, ARankingIsReadToItsEndAndTheRankRises) {
    auto& pool = *DataPool::m_CrossServerBattlePool;
    app.advance(1.1);         // the day has begun
    pool.f_RankListSelf({});  // as the same page did before a fight
    answer(CS_CrossRankSelf);
    open(UIPageName::CrossServerBattleRankPage);
    answer(CS_CrossRank);
    const auto& rows = pool.RankDict.at(1).rows;
    // Ends at 100 rows or as soon as an answer brings nothing new, so a list that stops growing
    // fails the check of its size instead of looping forever. At ten rows an answer, the first
    // request and nine passes make ten requests.
    for (std::size_t known = 0; known < rows.size() && rows.size() < 100;) {
        known = rows.size();
        const auto list = widget("CrossServerBattleRankPage/RankItemParent");
        list->scrollTo(static_cast<int>(known) - 1);
        SceneObject::tell(list->item(), {InputEvent::ScrollEnd});
        ASSERT_EQ(answer(CS_CrossRank), OR_Succeed);
    }
    EXPECT_EQ(rows.size(), 100U);
    EXPECT_EQ(game.timesHeard(CS_CrossRank), 10);
    for (std::size_t row = 0; row < rows.size(); ++row) {
        ASSERT_EQ(rows[row].m_Rank, std::ssize(rows) ? int(row) + 1 : 0);
        ASSERT_LE(rows[row].m_PlayerPower, tables::m_CrossServerBattleZoneSC.f_GetSC(1)->iEndPower);
    }
}

// By what his fights have brought this week. His rivals fight on, and on Monday all begin anew.
TEST_F(CrossBattlesTest, NobodyHasWonForGood) {
    struct Seen {
        int own;
        std::int64_t best;
    };
    const auto look = [&](const DateTime& time) {
        // The shift is worked out from WallClock each time, so the result doesn't depend on
        // earlier shifts, and the same moment can be looked at repeatedly.
        realm->ahead = static_cast<int>(BaseTools::DateTime2time_t(time) - WallClock::time());
        player->takeNews();
        const CreateSocketBuf list(std::int16_t{4}, std::uint8_t{0});
        EXPECT_EQ(realm->answer(*player, CS_ChaosRankSelf, ReadBuf("")), OR_Succeed);
        EXPECT_EQ(realm->answer(*player, CS_ChaosRank, ReadBuf(list.f_GetBuf())), OR_Succeed);
        // If neither push arrives, the zeros stay; a rank of 0 thus also means that he has none.
        Seen seen{};
        for (const auto& [push, body] : player->takeNews()) {
            ReadBuf rows(body.f_GetBuf());
            if (push == SC_ChaosRankSelf) seen.own = rows.f_ReadObj<ChaosRankMsg>().uRankIdx;
            if (push != SC_ChaosRank) continue;
            // Two ints precede the records in this list and must be read first. The record after
            // them is the leader's, while SC_ChaosRankSelf holds a bare record.
            rows.f_ReadInt(), rows.f_ReadInt();
            seen.best = rows.f_ReadObj<ChaosRankMsg>().uChaosScore;
        }
        return seen;
    };
    const auto tuesday = look({2026, 3, 3, 12}), sunday = look({2026, 3, 8, 22});
    EXPECT_GT(tuesday.own, 0);
    // A larger number is a worse place: his rivals have overtaken him while he rested. Below, ten
    // fights on the same Sunday make the number smaller again.
    EXPECT_GT(sunday.own, tuesday.own) << "he hasn't fought since";
    EXPECT_GT(sunday.best, 2 * tuesday.best);
    player->give(EM_ResourceType::Money, eUserAttr_ChaosScore, 500);
    EXPECT_EQ(look({2026, 3, 8, 22}).own, sunday.own) << "what he has to spend doesn't matter";
    for (int fight = 0; fight < 10; ++fight)
        EXPECT_EQ(realm->answer(*player, CS_ChaosBattle, ReadBuf("")), OR_Succeed);
    EXPECT_LT(look({2026, 3, 8, 22}).own, sunday.own);

    // In the new week he has no rank until he fights. The leader has less than on Tuesday at the
    // same hour, having had a day less to gather it.
    const auto monday = look({2026, 3, 9, 12});
    EXPECT_EQ(monday.own, 0);
    EXPECT_LT(monday.best, tuesday.best);
}

TEST_F(CrossBattlesTest, TitlesAndRanksArePaidForOnceADay) {
    open(UIPageName::CrossServerBattlePage);
    answer(CS_CrossBattleInfor);
    open(UIPageName::ChaosBattlePage);
    answer(CS_ChaosBattleInfor);
    const auto paid = [&](int reason) {
        return std::ranges::count_if(
            (*player)[kAwards], [=](const AwardPoolDT& award) { return award.m_CenterAwardType == reason; });
    };
    // Nothing is due on the first day, and each later day adds one award for either reason. The
    // second ping of a day adds none, so the counts run 0, 1, 2.
    for (int day = 0; day < 3; ++day) {
        for (int request = 0; request < 2; ++request) realm->answer(*player, PING, ReadBuf(""));
        EXPECT_EQ(paid(10), day);
        EXPECT_EQ(paid(11), day);
        realm->ahead += BaseTools::kDay;
    }
}
}  // namespace
