/*
 * Checks the rivals with whom the realm fills its ladder: their names, strength, growth over weeks
 * and independence from what a player does. rivalId() names a rival by his number and rivalAt()
 * tells who holds a place now, so the tests can follow both a rival and the ladder. Strength is
 * sampled at every 21st place, with some tolerance between neighbours.
 */
#include "framework/util/BaseTools.h"
#include "social/GeneralPlayerPool.h"
#include "standin/Battle.h"
#include "standin/Progress.h"
#include "standin/RealmFixture.h"
#include "standin/Rivals.h"

namespace {
using RivalsTest = RealmFixture;

TEST_F(RivalsTest, EachHasANameAndIsNearlyAsStrongAsHisPlace) {
    // A set drops equal names, so its size reaches kRivals only if no two are the same.
    std::set<std::string> names;
    for (int place = 1; place <= kRivals; ++place) names.insert(rivalName(rivalId(place)));
    EXPECT_EQ(names.size(), kRivals);

    // Starts so high that the first rival passes. Each later one may be less than a fifth stronger
    // than the sample before: after 1000, 1199 passes and 1200 fails.
    int before = std::numeric_limits<int>::max();
    for (int place = 1; place <= kRivals; place += 21) {
        auto& rival = *realm->findById(rivalId(place));
        const int power = Progress::of(rival, eAchv_Power);
        EXPECT_LT(power, before * 1.2) << place;
        EXPECT_GT(power, 0) << place;
        before = power;
    }
}

// In ten weeks each grows or has left, and the ladder is another one, still in the order of their strength.
TEST_F(RivalsTest, TheyOvertakeEachOther) {
    constexpr int kBest = 10, kWeeks = 10;
    // Follows a number, not a place, so it stays with the same rival however the ladder changes.
    const auto levelOf = [this](int number) { return realm->findById(rivalId(number))->level(); };
    const auto best = [this] {
        std::vector<std::int64_t> ids;
        for (int place = 1; place <= kBest; ++place) ids.push_back(rivalAt(*realm, place));
        return ids;
    };
    auto& player = makeRole("minh");
    // Equal ladders fall together in the set. The start and ten weeks give 11 at most, and more
    // than 5 must differ.
    std::set ladders{best()};
    std::map<int, int> levels;
    for (int number = 1; number < kRivals; number += 33) levels[number] = levelOf(number);
    for (int week = 0; week < kWeeks; ++week) {
        realm->ahead += 7 * BaseTools::kDay;
        // The ladder is read after this request, which lets the realm act on the week that has
        // passed.
        ASSERT_EQ(ask(player, PING), OR_Succeed);
        ladders.insert(best());
        for (auto& [number, before] : levels) {
            const int now = levelOf(number);
            EXPECT_GE(now, before) << number;
            before = now;
        }
    }
    EXPECT_GT(ladders.size(), 5U);
    int before = std::numeric_limits<int>::max();
    for (int place = 1; place <= kRivals; place += 21) {
        const int power = Progress::of(*realm->findById(rivalAt(*realm, place)), eAchv_Power);
        EXPECT_LT(power, before * 1.2) << place;
        before = power;
    }
}

TEST_F(RivalsTest, WhatHappensToOneIsForgotten) {
    auto& player = makeRole("minh");
    const auto id = rivalId(kRivals);
    // Changed directly in the realm's player. After the next request he is looked up again instead
    // of through a kept reference, and the 99 must be gone.
    realm->findById(id)->hero().m_iLv = 99;
    EXPECT_EQ(ask(player, CR_UserExtra, id, u8{eReadPlayer_Extend1}), OR_Succeed);
    EXPECT_LT(realm->findById(id)->level(), 99);
    EXPECT_EQ(realm->findByName(realm->findById(id)->name())->id(), id);
}
}  // namespace
