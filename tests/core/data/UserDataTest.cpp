/*
 * Checks how the player's data follow the server's messages: one at login fills them, and later
 * ones, sent here by tell(), change a single attribute. Such a change can also count as a gain,
 * set the VIP level or add to what the current deed has given back.
 */
#include "core/PoolFixture.h"
#include "core/data/AwardPool.h"
#include "core/data/MessageDef.h"
#include "core/data/UserData.h"
#include "tables/HeroTables.h"
#include "tables/ShopTables.h"

namespace {
struct UserDataTest : PoolFixture {
    UserData& user = *DataPool::m_UserData;

    void tell(int attribute, int value) {
        game.say(SC_UserAttr, 1, UserAttrMsg{{static_cast<std::uint8_t>(attribute)}, {value}});
    }
};

TEST_F(UserDataTest, TheLoginTellsAllAndLaterMessagesWhatChanged) {
    UserAttrInitMsg all{.createTime = {1'600'000'000}, .loginDays = {5}, .attr = {}, .szRoleName = "Lan"};
    all.attr[eUserAttr_MainCard] = 1001;
    all.attr[eUserAttr_Money] = 100;
    game.say(SC_UserAttrInit, all);
    EXPECT_EQ(user.m_szRoleName, "Lan");
    EXPECT_STREQ(user.m_szSexDesc(), "Nữ");

    const auto& gains = DataPool::m_AwardPool->m_GetLoginAward;
    // From 100 to 250 is a gain of 150. The fall to 30 takes nothing from it, and the power, the
    // level and the unknown attribute 200 add nothing.
    tell(eUserAttr_Money, 250);
    tell(eUserAttr_Money, 30);
    tell(eUserAttr_Energy, 80);  // comes back by itself, so it's no gain
    tell(eUserAttr_CardPower, 900);
    tell(eUserAttr_Level, 12);
    tell(200, 1);
    EXPECT_EQ(user.f_GetProperty(eUserAttr_Money), 30);
    ASSERT_EQ(gains.size(), 1U);
    EXPECT_EQ(gains[0].mResourceNum, 150);
}

TEST_F(UserDataTest, PointsMakeTheVipLevel) {
    std::string thresholds;
    for (int level = 1; level <= 16; ++level) thresholds += fmt::format("@,{}", level * 10);
    use(tables::m_VipPrivilegeSC, "1@,@,0" + thresholds);
    std::string told;
    gameMessages().f_AddListener(
        MessageDef::PlayerVipUpdate,
        {this, [&](const Value& level) { told += fmt::format("{} ", *level.get<int>()); }});
    // The thresholds are 0, 10, 20 and so on up to 160. 25 points reach level 2; 1000 pass the
    // sixteenth threshold too, but 15 is told.
    for (const int points : {0, 9, 10, 25, 1000}) tell(eUserAttr_Vip, points);
    EXPECT_EQ(told, "0 0 1 2 15 ");
}

TEST_F(UserDataTest, ExperienceFillsABarAndNoMore) {
    use(tables::m_CarLvUpSC, "2@,100|3@,0");
    user.m_Level = 1;
    for (const auto& [exp, share] : {std::pair{-5, 0.F}, {50, .5F}, {150, 1.F}}) {
        user.m_Exp = exp;
        EXPECT_EQ(user.mExpPercent(), share) << exp;
    }
    // Level 2 finds the price 0 in row 3, and level 3 finds no row 4.
    for (const int level : {2, 3}) {  // without a price, or without a next one
        user.m_Level = level;
        EXPECT_EQ(user.mExpPercent(), 1) << level;
    }
}

TEST_F(UserDataTest, WhatADeedHasGivenBackIsKnownWhateverItHasTaken) {
    tell(eUserAttr_Energy, 120);
    DataPool::m_AwardPool->f_BeginDeed();
    // Rises are added and falls ignored: 110 to 120 gives 10 and 100 to 115 gives 15, though the
    // energy ends below its first 120.
    for (const int energy : {110, 120, 100, 115}) tell(eUserAttr_Energy, energy);
    tell(eUserAttr_Vigor, 3);
    EXPECT_EQ(user.m_Gain.iEnergy, 10 + 15);
    EXPECT_EQ(user.m_Gain.iVigor, 3);
}

TEST_F(UserDataTest, TheNextLoginStartsWithFreshPools) {
    user.m_iUserId = 7;
    const Ref<UserData> before = DataPool::m_UserData;
    // This destroys the old UserData, to which the fixture's user still refers, so the last check
    // goes through DataPool.
    DataPool::f_InitPool();
    EXPECT_FALSE(before);
    EXPECT_EQ(DataPool::m_UserData->m_iUserId, -99);
}
}  // namespace
