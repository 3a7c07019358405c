#include "challenge/PatrolOnekeyData.h"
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
    pool.f_PatrolBegin(2, home.cardId, home.patrolId, {});
    ASSERT_EQ(answer(CS_PatrolBegin), OR_Succeed);
    EXPECT_EQ(PatrolOnekeyData(home).cardId, 0);
}
}  // namespace
