/*
 * Plays treasure raids through the client's pages and checks what the pools, the widgets and the
 * small server make of them. A test opens a page, touches a widget, lets the waiting request be
 * answered with answer(), and then reads the outcome. What the player owns is changed on the
 * server's side with give or pay, and tellGifts() follows before the client is touched again.
 * Whether a raid wins a piece isn't known beforehand, so several tests loop until pieces() shows
 * one, with a bound that ends them.
 */
#include "battle/BattleDataPool.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "items/BaseGoodsPool.h"
#include "pvp/GrabTreasureParams.h"
#include "pvp/GrabTreasurePool.h"
#include "standin/PlayedFixture.h"
#include "toolkit/GetWayPageParam.h"

namespace {
using enum EM_ResourceType;
constexpr int kDrum = 5006;
// pieces() adds up the copies of these three fragments. Zero therefore means that no raid has won
// yet, and the raids below stop as soon as it isn't zero or has reached three.
constexpr std::array kPieces{20061, 20062, 20063};

// Treasures are collected by touches, and the small servers follow.
struct RaidsTest : PlayedFixture {
    int money(EM_UserAttrType kind) { return DataPool::m_UserData->f_GetProperty(kind); }
    static int pieces() {
        int sum = 0;
        for (const int piece : kPieces) sum += f_GetGoodNum(TreasureFragment, piece);
        return sum;
    }
};

TEST_F(RaidsTest, SeveralRaidsAtOnceEndWithThePiece) {
    open(GrabTreasureParam{kDrum});
    touch("GrabTreasurePage/Piece0");
    ASSERT_EQ(answer(CS_GrabTreasureInfo), OR_Succeed);
    // A sweep may bring no piece, so it is repeated. Each fight costs 2 vigor, five of them 10,
    // and the assertion on vigor ends the test instead of letting it loop without means.
    while (!pieces()) {
        const int vigor = money(eUserAttr_Vigor);
        ASSERT_GT(vigor, 10);
        touch("SelectOpponentPage/ItemParent/0/BtnFiveGrab");
        ASSERT_EQ(answer(CS_GrabTreasureSweep), OR_Succeed);
        // This touch comes before the results have had time to appear, and the page has to ignore
        // it. The three seconds afterwards let them be shown.
        touch("GrabSweepResultPage/BtnClose");
        EXPECT_TRUE(isOpen("GrabSweepResultPage")) << "he hasn't seen them all";
        app.advance(3);
        const auto fights = DataPool::m_GrabTreasurePool->m_Results().size();
        // The cost follows the fights that took place, not the five that the button offers: with 3
        // results, a vigor of 40 must become 34.
        EXPECT_EQ(money(eUserAttr_Vigor), vigor - 2 * static_cast<int>(fights));
        // Rows count from 0, so the last of 5 results is row 4. That it exists shows that the list
        // was filled to its end.
        EXPECT_TRUE(widget(fmt::format("GrabSweepResultPage/ItemParent/{}", fights - 1)));
        touch("GrabSweepResultPage/BtnSweepEnd");
    }
    EXPECT_FALSE(isOpen("SelectOpponentPage"));
    EXPECT_EQ(widget("GrabTreasurePage/Piece0")->text("count"), "1");
}

TEST_F(RaidsTest, ABetterTreasureIsSoughtElsewhereUntilHeHasAPiece) {
    constexpr int kBook = 5021, kFirstPiece = 20211;
    open(GetWayPageParam{Treasure, kBook});
    EXPECT_FALSE(widget("GetWayPage/ItemParent/2/SprGoto")->active());
    // Without a piece the way to the raids is hidden. One fragment, told to the client, is enough
    // to make the same button usable.
    player->give(TreasureFragment, kFirstPiece, 1);
    tellGifts();
    touch("GetWayPage/ItemParent/2/SprGoto");
    EXPECT_EQ(widget("GrabTreasurePage/LabelTreasureName")->text(),
              f_GetImporentForName(5, "Thái Bình Yếu Thuật"));
}

TEST_F(RaidsTest, AllPiecesComeByThemselvesAndMakeTheTreasure) {
    open(GrabTreasureParam{kDrum});
    // Pays all but 3 vigor. A raid for 2 then leaves 1, too little for the next, so the loop below
    // soon has to expect a pill being used instead of a raid.
    player->pay(eUserAttr_Vigor, player->money(eUserAttr_Vigor) - 3);
    tellGifts();
    touch("GrabTreasurePage/AutoCommVigor");
    touch("GrabTreasurePage/BtnOnKey");
    const int pills = f_GetGoodNum(Good, 201);
    behind = 0.5;
    // The requests are the page's own; the loop merely foretells which one comes next from the
    // vigor left. Its limit of 30 keeps a page that makes no progress from holding up the test.
    for (std::size_t asked = 0; pieces() < 3;) {
        ASSERT_TRUE(isOpen("OneKeyGrabTreasurePage")) << testing::PrintToString(tips());
        EXPECT_EQ(answer(money(eUserAttr_Vigor) < 2 ? int{CS_UseItem} : CS_GrabTreasureOneKey), OR_Succeed);
        app.advance(3);
        ASSERT_LT(++asked, 30U);
    }
    // Fewer pills than before the raids prove that vigor was refilled on the way, as the touched
    // AutoCommVigor asks for.
    EXPECT_LT(f_GetGoodNum(Good, 201), pills);
    touch("OneKeyGrabTreasurePage/CloseBtn");
    const int drums = f_GetGoodNum(Treasure, kDrum);
    touch("GrabTreasurePage/BtnMix");
    ASSERT_EQ(answer(CS_TreasureSynthesisOnKey), OR_Succeed);
    EXPECT_EQ(f_GetGoodNum(Treasure, kDrum), drums + 1);
    EXPECT_EQ(pieces(), 0);
    EXPECT_TRUE(isOpen("GainEquipShowPage"));
}

TEST_F(RaidsTest, AnOpponentHasOneName) {
    open(GrabTreasureParam{kDrum});
    touch("GrabTreasurePage/Piece0");
    ASSERT_EQ(answer(CS_GrabTreasureInfo), OR_Succeed);
    const auto entry = widget("SelectOpponentPage/ItemParent/0");
    // The name in the opponent's row is the measure for the rest: one of his heroes, the page of
    // details about that hero and the head of the fight must show the same one.
    const auto name = entry->find("LabelRobotName")->text();
    const auto isHimself = [&](const Ref<SceneObject>& hero) {
        return hero->find("Icon")->text("name") == name;
    };
    const auto heroes = entry->find("RoleRoot")->children();
    const auto own = std::ranges::find_if(heroes, isHimself);
    ASSERT_NE(own, heroes.end());
    click((*own)->find("Icon"));
    EXPECT_EQ(widget("ResourceCommonItemDetailPage/Icon")->text("name"), name);
    EXPECT_EQ(widget("ResourceCommonItemDetailPage/HaveNum")->text(), "") << "nobody else can have him";
    touch("ResourceCommonItemDetailPage/BtnClose");
    touch("SelectOpponentPage/ItemParent/0/BtnGrab");
    ASSERT_EQ(answer(CS_GrabTreasure), OR_Succeed);
    EXPECT_EQ(std::string(DataPool::m_BattleDataPool->m_Fight()->head.szRivalName), name);
}

TEST_F(RaidsTest, RaidsThatBringNoResultEnd) {
    open(GrabTreasureParam{kDrum});
    touch("GrabTreasurePage/BtnOnKey");
    // Heard and answered by hand here, with no raid result sent along. A second later the count of
    // requests is still 1, so the page hasn't asked again although no piece came.
    game.hear(CS_GrabTreasureOneKey);
    game.answer(CS_GrabTreasureOneKey);
    app.advance(1);
    EXPECT_EQ(game.timesHeard(CS_GrabTreasureOneKey), 1);
    touch("OneKeyGrabTreasurePage/CloseBtn");
    touch("GrabTreasurePage/Piece0");
    answer(CS_GrabTreasureInfo);
    touch("SelectOpponentPage/ItemParent/0/BtnFiveGrab");
    game.hear(CS_GrabTreasureSweep);
    // A sweep whose message holds nothing but a 0 has no fights to show. The first touch must
    // close the page, unlike in the test above where results were still to come.
    game.say(SC_GrabTreasureSweep, 0);
    touch("GrabSweepResultPage/BtnClose");
    EXPECT_FALSE(isOpen("GrabSweepResultPage"));
}

TEST_F(RaidsTest, WhoHasWonNothingGoesOnWithTheSameOpponents) {
    // Counts the two outcomes, a raid without a piece and one with it. The loop ends once both
    // have been seen, or after 12 raids, in which case the last check fails if one is missing.
    int again = 0, done = 0;
    for (int raid = 0; (!again || !done) && raid < 12; ++raid) {
        // Pieces from an earlier round would make pieces() positive before the raid. Taking them
        // away lets it tell the outcome of this raid alone.
        for (const int piece : kPieces)
            if (const int own = f_GetGoodNum(TreasureFragment, piece))
                player->pay(TreasureFragment, piece, own);
        tellGifts();
        open(GrabTreasureParam{kDrum});
        touch("GrabTreasurePage/Piece0");
        answer(CS_GrabTreasureInfo);
        touch("SelectOpponentPage/ItemParent/0/BtnGrab");
        ASSERT_EQ(answer(CS_GrabTreasure), OR_Succeed);
        EXPECT_EQ(RuntimeValues::m_CurBattleConfig.m_eBattleType, eFight_GrabTreasure);
        // Stands for the change to the battle and back: the pages are closed, and the raid page is
        // opened anew with the parameter kept for the way back to the menu.
        for (const auto page : {LoadingParam::page, SelectOpponentParam::page, GrabTreasureParam::page})
            f_ClosePage(page);

        open(PageCall::f_ByName(GrabTreasureParam::page, RuntimeValues::m_Battle2MenuProcessParam));
        app.advance(0.2);
        EXPECT_EQ(isOpen("SelectOpponentPage"), pieces() == 0);
        // The conditional yields one of the two variables itself, so exactly one counter goes up.
        ++(pieces() ? done : again);
        // After a win no list of opponents is open, so there is nothing to answer or to close.
        if (pieces()) continue;
        answer(CS_GrabTreasureInfo);
        touch("SelectOpponentPage/BtnClose");
    }
    EXPECT_TRUE(again && done);
}
}  // namespace
