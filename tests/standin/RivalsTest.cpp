#include "framework/util/BaseTools.h"
#include "social/GeneralPlayerPool.h"
#include "standin/Battle.h"
#include "standin/Progress.h"
#include "standin/RealmFixture.h"
#include "standin/Rivals.h"

namespace {
using RivalsTest = RealmFixture;

TEST_F(RivalsTest, EachHasANameAndIsNearlyAsStrongAsHisPlace) {
    std::set<std::string> names;
    for (int place = 1; place <= kRivals; ++place) names.insert(rivalName(rivalId(place)));
    EXPECT_EQ(names.size(), kRivals);

    int before = std::numeric_limits<int>::max();
    for (int place = 1; place <= kRivals; place += 21) {
        auto& rival = *realm->findById(rivalId(place));
        const int power = Progress::of(rival, eAchv_Power);
        EXPECT_LT(power, before * 1.2) << place;
        EXPECT_GT(power, 0) << place;
        before = power;
    }
}

TEST_F(RivalsTest, TheyGrowButForTheLast) {
    const auto levels = [this] {
        std::vector<int> levels;
        for (const int place : {1, 100, kRivals}) levels.push_back(realm->findById(rivalId(place))->level());
        return levels;
    };
    auto& player = makeRole("minh");
    const auto before = levels();
    realm->ahead += 8 * BaseTools::kDay;
    ASSERT_EQ(ask(player, PING), OR_Succeed);
    EXPECT_EQ(levels(), (std::vector{before[0] + 3, before[1] + 3, before[2]}));
}

TEST_F(RivalsTest, WhatHappensToOneIsForgotten) {
    auto& player = makeRole("minh");
    const auto id = rivalId(kRivals);
    realm->findById(id)->hero().m_iLv = 99;
    EXPECT_EQ(ask(player, CR_UserExtra, id, u8{eReadPlayer_Extend1}), OR_Succeed);
    EXPECT_LT(realm->findById(id)->level(), 99);
    EXPECT_EQ(realm->findByName(realm->findById(id)->name())->id(), id);
}
}  // namespace
