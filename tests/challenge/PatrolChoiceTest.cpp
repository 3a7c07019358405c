/*
 * Follows the choices a player makes about his patrols when the server's news is late, refused or
 * at odds with the pool. Most steps call the pool or touch a page and then let answer() settle the
 * request, whose code is checked. Each test begins with CS_PatrolInit, as the player's own lands
 * are unknown before it.
 */
#include "challenge/PageNames.h"
#include "challenge/PatrolOnekeyData.h"
#include "challenge/PatrolParams.h"
#include "standin/PlayedFixture.h"

namespace {
using PatrolChoiceTest = PlayedFixture;

TEST_F(PatrolChoiceTest, WhoIsAwayIsNotProposedElsewhere) {
    auto& pool = *DataPool::m_PatrolPool;
    pool.f_PatrolInit(0, {});
    ASSERT_EQ(answer(CS_PatrolInit), OR_Succeed);
    pool.f_PatrolAward(1, {});
    ASSERT_EQ(answer(CS_PatrolAward), OR_Succeed);
    const auto& home = pool.m_SelfPatrolDt()->m_PatrolLands.front();
    ASSERT_NE(home.cardId, 0);
    EXPECT_EQ(PatrolOnekeyData(home).cardId, home.cardId) << "who was there last";
    // The hero of land 1 now goes to land 2, so the proposal for land 1 must drop from him to 0,
    // which is nobody.
    pool.f_PatrolBegin(2, home.cardId, home.patrolId, {});
    ASSERT_EQ(answer(CS_PatrolBegin), OR_Succeed);
    EXPECT_EQ(PatrolOnekeyData(home).cardId, 0);
}

TEST_F(PatrolChoiceTest, ALandOpensAlsoWithoutNewsOfItsPatrol) {
    open(PatrolPageParam{});
    ASSERT_EQ(answer(CS_PatrolInit), OR_Succeed);
    app.advance(2);  // what the clock asks for comes first
    touch("PatrolPage/Lands/0/Place");
    game.hear(CS_PatrolEvent);
    game.answer(CS_PatrolEvent, eOR_ParamErr);
    EXPECT_TRUE(isOpen(PatrolLandParam::page));
}

TEST_F(PatrolChoiceTest, WhatHeHasTakenBeforeARefusalIsShown) {
    auto& pool = *DataPool::m_PatrolPool;
    pool.f_PatrolInit(0, {});
    ASSERT_EQ(answer(CS_PatrolInit), OR_Succeed);
    const auto& lands = pool.m_SelfPatrolDt()->m_PatrolLands;
    // A copy of land 1, award included, is told as land 2. The pool now believes in two awards
    // while the server knows of one, so the second request is refused after the first has
    // succeeded.
    auto other = static_cast<const PatrolLandMsg&>(lands[0]);
    other.landId = 2;
    game.say(SC_PatrolInit, player->id(), 1, other);
    pool.f_PatrolEventEx({});
    ASSERT_EQ(answer(CS_PatrolEventEx), OR_Succeed);
    open(UIPageName::PatrolAwardOnekeyPage);
    touch("PatrolAwardOnekeyPage/BtnGetAward");
    EXPECT_EQ(answer(CS_PatrolAward), OR_Succeed);
    EXPECT_EQ(answer(CS_PatrolAward), eOR_NotAllowBuyCond);
    EXPECT_TRUE(isOpen("GainAwardShowPage"));
}
}  // namespace
