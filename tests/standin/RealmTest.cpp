/*
 * Checks the realm's rules by asking it directly: refusals, costs, time, and how players are kept
 * on disk. A test usually gives goods, commits, asks, and compares the result code with what the
 * player then has. Time passes by raising realm->ahead, and a PING afterwards lets the realm act
 * on the new hour. The tests of keeping drop the realm and open its folder again, so they look
 * players up anew by name.
 */
#include "battle/AFKPool.h"
#include "framework/util/BaseTools.h"
#include "items/BaseGoodsPool.h"
#include "standin/RealmFixture.h"
#include "tables/TaskTables.h"

namespace {
// The three parts of kRoleExp make 480, which takes a new hero to level 4. What is given beyond
// that stays as experience on the new level.
constexpr int kPotion = 200, kChest = 302, kKey = 321, kRoleExp = 80 + 160 + 240;
using enum EM_ResourceType;
using RealmTest = RealmFixture;

TEST_F(RealmTest, WhoIsRefusedKeepsAllThatHeHad) {
    auto& player = makeRole("minh");
    player.give(Good, kChest, 1);
    player.give(Good, kKey, 2);
    player.commit();
    // The news of the gifts is dropped here, so that the later check for empty news speaks of the
    // refused request alone.
    player.takeNews();
    // Two keys would do for two chests, but there is one chest. The request is refused as a whole:
    // neither the chest nor a key is taken.
    EXPECT_EQ(ask(player, CS_UseItem, stackOf(player, kChest), 2, 0), eOR_ItemError)
        << "one chest is missing";
    EXPECT_EQ(count(player, kChest), 1);
    EXPECT_EQ(count(player, kKey), 2);
    EXPECT_TRUE(player.takeNews().empty());
    EXPECT_EQ(ask(player, CS_UseItem, std::int64_t{999}, 1, 0), eOR_ItemError);
    // No fields are sent at all, so reading the request fails before there is any stack to look
    // for.
    EXPECT_EQ(ask(player, CS_UseItem), eOR_ParamErr) << "half a request";
    EXPECT_EQ(ask(player, 19999), eOR_Default) << "nobody's request";
    EXPECT_EQ(ask(player, CS_ChangeName, Text<28>("lan")), eOR_Sycee);
}

TEST_F(RealmTest, WhoIsRefusedHearsWhatTheNightHasBrought) {
    realm->startLevel = 70;
    auto& player = makeRole("minh");
    // A day passes before the request. Although it is refused, the award message of the new day
    // must still reach the player.
    realm->ahead += BaseTools::kDay;
    EXPECT_EQ(ask(player, CS_ChangeName, Text<28>("minh")), eOR_DuplicateRoleName);
    EXPECT_TRUE(std::ranges::count(player.takeNews(), int{SC_AwardCenter}, &Player::News::command));
}

TEST_F(RealmTest, APlayerOpensAsManyChestsAsHeHasKeysFor) {
    auto& player = makeRole("minh");
    player.give(Good, kChest, 3);
    player.give(Good, kKey, 2);
    player.commit();
    // Three are asked for with two keys. The request succeeds with two chests opened, 3 - 2 = 1
    // left and no key, and the next one is refused since nothing could be opened.
    EXPECT_EQ(ask(player, CS_UseItem, stackOf(player, kChest), 3, 0), OR_Succeed);
    EXPECT_EQ(count(player, kChest), 1);
    EXPECT_EQ(count(player, kKey), 0);
    EXPECT_EQ(ask(player, CS_UseItem, stackOf(player, kChest), 1, 0), eOR_ItemError);
}

TEST_F(RealmTest, TheClientHearsWhatHasChangedAndNothingElse) {
    auto& player = makeRole("minh");
    player.give(Good, kPotion, 1);
    // Energy starts at 100, so 50 are left, and the potion's 30 make the 80 that the client must
    // hear.
    player.pay(eUserAttr_Energy, 50);
    player.commit();
    player.takeNews();
    // Read before the potion is used up, because the stack is gone afterwards while the removal
    // message still names its id.
    const auto potions = stackOf(player, kPotion);
    ASSERT_EQ(ask(player, CS_UseItem, potions, 1, 0), OR_Succeed);
    const auto news = player.takeNews();
    std::map<int, std::string> told;
    // Keeps the last body of each command. Looking one up with [] adds an empty body if it is
    // missing, which then fails the comparison.
    for (const auto& [command, body] : news) told[command] = body.f_GetBuf();
    EXPECT_EQ(told[SC_UserAttr], CreateSocketBuf(1, UserAttrMsg{{eUserAttr_Energy}, {80}}).f_GetBuf());
    EXPECT_EQ(told[SC_ItemRemove], CreateSocketBuf(potions).f_GetBuf());
    EXPECT_FALSE(told.contains(SC_CardInit) || told.contains(SC_ItemInfo));
}

TEST_F(RealmTest, ExperienceRaisesTheHeroByTheTable) {
    auto& player = makeRole("minh");
    player.give(Money, eUserAttr_Exp, kRoleExp + 5);
    EXPECT_EQ(player.level(), 4);
    EXPECT_EQ(player.hero().m_iExp, 5);
}

TEST_F(RealmTest, EnergyComesBackWithTimeAndDeedsOfTheDayAreForgotten) {
    constexpr auto kDeed = EM_DailyTaskCondition::MainTollgate;
    constexpr int kPoint = 6 * 60;
    auto& player = makeRole("minh");
    player.pay(eUserAttr_Energy, 50);
    player.did<kDeed>();
    ASSERT_EQ(ask(player, PING), OR_Succeed);
    // Three and a half waits of 360 seconds bring 3 points, 50 to 53. The half left over must
    // count on, so that another half wait makes 54.
    realm->ahead += 3 * kPoint + kPoint / 2;
    ASSERT_EQ(ask(player, PING), OR_Succeed);
    EXPECT_EQ(player.money(eUserAttr_Energy), 53);
    realm->ahead += kPoint / 2;
    ASSERT_EQ(ask(player, PING), OR_Succeed);
    EXPECT_EQ(player.money(eUserAttr_Energy), 54) << "half a wait isn't lost";
    // A day holds 240 waits, but energy stops at 100. The list of today's deeds is emptied, while
    // the total that timesDone() reads keeps its 1.
    realm->ahead += BaseTools::kDay;
    ASSERT_EQ(ask(player, PING), OR_Succeed);
    EXPECT_EQ(player.money(eUserAttr_Energy), 100);
    EXPECT_EQ(player[kDeedsToday].size(), 0U);
    EXPECT_EQ(player.timesDone(kDeed), 1);

    player.pay(eUserAttr_Energy, 50);
    ASSERT_EQ(ask(player, PING), OR_Succeed);
    // The PING after this shows the realm the earlier clock. One wait from there must bring a
    // point; counted from the old time, the player would have to make up three waits first.
    realm->ahead -= 3 * kPoint;
    ASSERT_EQ(ask(player, PING), OR_Succeed);
    realm->ahead += kPoint;
    ASSERT_EQ(ask(player, PING), OR_Succeed);
    EXPECT_EQ(player.money(eUserAttr_Energy), 51) << "though its clock was put back";
}

TEST_F(RealmTest, WhatHeroesEarnAloneIsPaidOnce) {
    auto& player = makeRole("minh");
    const int before = player.money(eUserAttr_Money);
    realm->ahead += 3600;
    ASSERT_EQ(ask(player, CS_AFKGetAward), OR_Succeed);
    const int after = player.money(eUserAttr_Money);
    // An hour brings at least 24 a minute, 60 * 24 = 1440. It is a lower bound, so the exact sum
    // may be higher.
    EXPECT_GE(after, before + 60 * 24);
    // Asked again at once, the request still succeeds but adds nothing, since the hour has been
    // paid for.
    ASSERT_EQ(ask(player, CS_AFKGetAward), OR_Succeed);
    EXPECT_EQ(player.money(eUserAttr_Money), after);
}

TEST_F(RealmTest, PlayersComeBackAndDamagedFilesArePutAside) {
    // Only the id is kept, not the reference, because the realm that owns the player is dropped
    // below.
    const auto id = makeRole("minh").id();
    makeRole("lan").give(Money, eUserAttr_Exp, kRoleExp);
    realm->join("lan").commit();
    const auto file = folder / fmt::format("{}.player", id);
    auto bytes = readFile(file).value();
    // One flipped bit in the middle is enough for the file to be refused and renamed to .old.
    // Flipping the same bit again later restores it.
    bytes[bytes.size() / 2] ^= 1;
    std::ofstream(file) << bytes;

    realm.reset();
    realm = open();
    EXPECT_EQ(realm->join("lan").name(), "lan");
    EXPECT_EQ(realm->join("lan").level(), 4);
    EXPECT_TRUE(realm->join("minh").name().empty());
    EXPECT_NE(realm->join("minh").id(), id) << "others may still speak of him";
    EXPECT_TRUE(std::filesystem::exists(file.string() + ".old"));

    // The second argument names another world, which may share the folder while the first is open.
    // Without it the world is the same one, and opening it twice throws.
    Realm other(sampleTables());
    other.keepIn(folder, "other");
    EXPECT_TRUE(other.join("lan").name().empty()) << "each world has players of its own";
    EXPECT_ANY_THROW(Realm(sampleTables()).keepIn(folder)) << "two games would write over each other's";

    // The new minh is saved under his new id. With the old file whole again as .old, the next
    // opening must prefer the old player of that name.
    realm->join("minh").commit();
    realm->commons();
    bytes[bytes.size() / 2] ^= 1;
    std::ofstream(file.string() + ".old") << bytes;
    // The same for the file of what players share: the readable one is set aside and an unreadable
    // one takes its place. Opening must swap them, so that the foreign text ends up as .old.
    const auto shared = folder / "1.player", aside = folder / "1.player.old";
    std::filesystem::rename(shared, aside);
    std::ofstream(shared) << "in a form of its own";
    realm.reset();
    realm = open();
    EXPECT_EQ(realm->join("minh").id(), id) << "only another version couldn't read him";
    EXPECT_TRUE(realm->players.contains("")) << "nor what all have in common";
    EXPECT_EQ(readFile(aside), "in a form of its own") << "which that version has, too";
}

TEST_F(RealmTest, WhatAnotherVersionKeepsWaitsForIt) {
    // The list of known records before the test adds its own. Restoring it after each run makes
    // the next one meet those records as unknown.
    const auto known = Kept::all();
    // One run of a version that knows a single extra record. The record is built as the argument,
    // before the realm opens, so the realm can read it from the file; the result is the value
    // found there.
    const auto playedBy = [&](const auto& version, int deeds) {
        realm.reset();
        realm = open();
        auto& player = realm->join("minh");
        const int before = static_cast<int>(player[version]);
        player[version] = deeds;
        player.commit();
        Kept::all() = known;
        return before;
    };
    makeRole("minh");
    EXPECT_EQ(playedBy(KeptRecord<i32>("deedsOfTomorrow"), 7), 0);
    // The same name with another type is another record: it starts at 0 and its 9 must not replace
    // the 7. A run that knows neither follows, and both values must outlast it.
    EXPECT_EQ(playedBy(KeptRecord<i64>("deedsOfTomorrow"), 9), 0);
    EXPECT_EQ(playedBy(KeptRecord<i32>("nothingElse"), 1), 0);
    EXPECT_EQ(playedBy(KeptRecord<i32>("deedsOfTomorrow"), 8), 7);
    EXPECT_EQ(playedBy(KeptRecord<i64>("deedsOfTomorrow"), 9), 9);
}

TEST_F(RealmTest, WhatADiskHasNoRoomForIsKeptLater) {
    auto& player = makeRole("minh");
    // A directory in the place of the temporary file makes writing fail. The request itself still
    // succeeds, isKept() reports the delay, and the next request after the directory is gone saves
    // the potions.
    const auto obstacle = folder / fmt::format("{}.player.new", player.id());
    std::filesystem::create_directory(obstacle);
    player.give(Good, kPotion, 3);
    ASSERT_EQ(ask(player, PING), OR_Succeed);
    EXPECT_FALSE(realm->isKept());
    std::filesystem::remove(obstacle);
    ASSERT_EQ(ask(player, PING), OR_Succeed);
    EXPECT_TRUE(realm->isKept());
    realm.reset();
    realm = open();
    EXPECT_EQ(count(realm->join("minh"), kPotion), 3);
}

TEST_F(RealmTest, TheSamplePlayerHasSomethingOfEachKind) {
    // Must be set before the role is made, since the role gets its level and belongings then.
    realm->startLevel = 42;
    auto& player = makeRole("minh");
    EXPECT_EQ(player[kLineup].size(), 6U);
    for (const auto& place : player[kLineup])
        for (int part = eEquipPart_Weapon; part <= eEquipPare_MagicRight; ++part)
            EXPECT_TRUE(place.m_aEqupId[static_cast<std::size_t>(part - 1)]) << int{place.iId} << ' ' << part;
    const auto hasSome = [&](const auto&... lists) { return ((player[lists].size() > 0) && ...); };
    EXPECT_TRUE(hasSome(kHeroes, kHeroFragments, kGoods, kEquips, kEquipFragments, kTreasures,
                        kTreasureFragments, kAwakenEquips, kDresses, kAwards));
}
}  // namespace
