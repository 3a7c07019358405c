/*
 * Lets players found, join, lead and leave guilds, and watches the guilds that live in the realm
 * without them. Membership is kept twice, in the player's own kGuildPlace and in kGuildMembers of
 * the realm's commons, so a test that puts somebody into a guild by hand has to write both.
 * Waiting times, sacrifices, chests and applicants go by the day, which is why the tests move
 * realm->ahead and then send a request that lets the realm catch up.
 */
#include "activities/TaskAchvPool.h"
#include "framework/util/BaseTools.h"
#include "guild/LegionSkillPool.h"
#include "standin/Guild.h"
#include "standin/Progress.h"
#include "standin/RealmFixture.h"
#include "standin/Rivals.h"

namespace {
struct GuildTest : RealmFixture {
    Player& makeGrown(std::string_view name) {
        auto& player = makeRole(name);
        player.hero().m_iLv = 30;
        player.give(thingsIn("1;6;5000#1;7;2000#1;8;900000#1;18;5000"));
        player.commit();
        return player;
    }
    int found(Player& player, std::string_view name) {
        return ask(player, CS_LegionFound, u8{201}, u8{0}, Text<20>(name));
    }
    static int postOf(Player& player) { return player[kGuildPlace].pos; }
    // He is let into the guild of the other.
    void join(Player& player, Player& chief) {
        // The guild's id is read from the chief's own place, so he must be in the guild already.
        // The application has to come first, as an answer to somebody who hasn't asked is refused;
        // the 1 lets him in.
        EXPECT_EQ(ask(player, CS_LegionApply, std::int64_t{chief[kGuildPlace].legionId}), OR_Succeed);
        EXPECT_EQ(ask(chief, CS_LegionRespond, player.id(), u8{1}), OR_Succeed);
    }
};

TEST_F(GuildTest, WhoFoundsAGuildTakesOthersInAndLetsThemGo) {
    auto &minh = makeGrown("minh"), &lan = makeGrown("lan");
    EXPECT_EQ(found(minh, "Đào Viên"), eOR_LegionDuplicateName);
    EXPECT_EQ(found(minh, "Mây#Gió"), eOR_ParamErr) << "texts are joined by this";
    EXPECT_EQ(found(minh, "Mây"), OR_Succeed);
    // makeGrown gave him 2000 and founding takes 300. The two refused attempts before it have cost
    // nothing.
    EXPECT_EQ(minh.money(eUserAttr_Sycee), 1700);
    EXPECT_EQ(found(minh, "Gió Lớn"), eOR_LegionAlreadyIn);

    const std::int64_t guild = minh[kGuildPlace].legionId;
    EXPECT_EQ(ask(minh, CS_LegionRespond, lan.id(), u8{1}), eOR_LegionApplyOvertime) << "she hasn't asked";
    join(lan, minh);
    EXPECT_EQ(postOf(lan), eLegionPos_Member);
    // The chief can't simply go. He may dissolve the guild, or hand it over as in
    // EachPostHasItsRights.
    EXPECT_EQ(ask(minh, CS_LegionQuit), eOR_LegionRankLimit);
    EXPECT_EQ(ask(minh, CS_LegionKickout, lan.id()), OR_Succeed);
    EXPECT_EQ(postOf(lan), eLegionPos_None);
    EXPECT_EQ(ask(lan, CS_LegionApply, guild), eOR_LegionApplyOvertime);
    // Whoever was put out has to wait for a day: the application just before is refused, and one
    // second after the day is over she gets in.
    realm->ahead += BaseTools::kDay + 1;
    join(lan, minh);
    EXPECT_EQ(ask(minh, CS_LegionDissolve), OR_Succeed);
    EXPECT_EQ(postOf(lan), eLegionPos_None);
    EXPECT_EQ(ask(minh, CR_LegionInfo, 0), eOR_LegionNone);
    realm->ahead += BaseTools::kDay + 1;
    EXPECT_EQ(found(minh, "Gió"), OR_Succeed);
    EXPECT_NE(minh[kGuildPlace].legionId, guild) << "its dungeon is another one";
}

TEST_F(GuildTest, AStrangersGuildDecidesByItself) {
    constexpr std::int64_t kForTheBest = 5, kFull = 2, kForEverybody = 14;
    auto& minh = makeGrown("minh");
    // Just the level at which guilds open, so guild 5 refuses him for his level while guild 14
    // takes him.
    minh.hero().m_iLv = minh.opensAt(EM_SysOpenLevel::LegionLevel);
    minh.commit();
    EXPECT_EQ(ask(minh, CS_LegionApply, kFull), eOR_LegionNoMore);
    EXPECT_EQ(ask(minh, CS_LegionApply, kForTheBest), eOR_LevelLimit);
    EXPECT_EQ(ask(minh, CS_LegionApply, kForEverybody), OR_Succeed);
    // Applying only leaves a request behind. No player answers it here; a minute later the next
    // request finds him a member.
    realm->ahead += 60;
    EXPECT_EQ(ask(minh, CS_LegionApplyList), OR_Succeed);
    EXPECT_EQ(minh[kGuildPlace].legionId, kForEverybody);
}

TEST_F(GuildTest, EachDayOthersWantToComeInAsLongAsThereIsRoom) {
    // A role made at this start level already has a place in a guild and may answer its
    // applicants, so nothing has to be founded or joined first.
    realm->startLevel = 42;
    auto& deputy = makeRole("minh");
    const auto applicants = [&] {
        // The ping lets the realm bring the applicants up to date for the day. What it pushes is
        // dropped, so that only the list asked for next is read.
        EXPECT_EQ(ask(deputy, PING), OR_Succeed);
        deputy.takeNews();
        EXPECT_EQ(ask(deputy, CS_LegionApplicantList), OR_Succeed);
        std::set<std::int64_t> ids;
        for (const auto& [push, body] : deputy.takeNews()) {
            if (push != RC_LegionApplicantList) continue;
            ReadBuf list(body.f_GetBuf());
            // Three ints that don't matter here come before the number of ids and must be read to
            // get to it. An empty list gives an empty set, which ends the loop below.
            list.f_ReadInt(), list.f_ReadInt(), list.f_ReadInt();
            for (int left = list.f_ReadInt(); left > 0; --left) ids.insert(list.f_ReadLong());
        }
        return ids;
    };
    const auto first = applicants();
    EXPECT_EQ(first.size(), 4U);
    realm->ahead += 3 * BaseTools::kDay;
    const auto others = applicants();
    EXPECT_EQ(others.size(), 4U) << "those who had no answer have gone elsewhere";
    EXPECT_NE(others, first);
    int days = 0;
    // Takes in everybody who asks, day after day, until a day brings nobody because there is no
    // room left. The results of the answers aren't checked, only that no applicant stays open; the
    // assertion stops the loop if the guild never fills.
    for (auto each = others; !each.empty(); each = applicants(), ++days) {
        ASSERT_LT(days, 10);
        for (const auto id : each) ask(deputy, CS_LegionRespond, id, u8{1});
        EXPECT_TRUE(applicants().empty()) << "all have an answer";
        realm->ahead += BaseTools::kDay;
    }
    EXPECT_GT(days, 0);
}

TEST_F(GuildTest, EachPostHasItsRights) {
    auto &chief = makeGrown("minh"), &deputy = makeGrown("lan"), &member = makeGrown("hoa"),
         &other = makeGrown("an");
    ASSERT_EQ(found(chief, "Mây"), OR_Succeed);
    for (auto* player : {&deputy, &member, &other}) join(*player, chief);
    ASSERT_EQ(ask(chief, CS_LegionAppoint, deputy.id()), OR_Succeed);
    addExp(*realm, guildOf(chief), 9000);
    // The guild's experience lies in the commons, so these are committed and not a player.
    realm->commons().commit();

    const auto notice = [&](Player& player) { return ask(player, CS_Notice, Text<80>("Đánh!")); };
    const auto skill = [&](Player& player) { return ask(player, CS_LegionSkillOpen, u8{1}); };
    const auto level = [&](Player& player) { return ask(player, CS_LegionUpLevel); };
    const auto depose = [&](Player& player) { return ask(player, CS_LegionDismiss, deputy.id()); };
    const auto kick = [&](Player& player) { return ask(player, CS_LegionKickout, other.id()); };
    // The rows depend on their order and on member, deputy and chief acting in turn. The deputy
    // opens the skill, so the chief finds it at its limit and gets eOR_LevelLimit. The fourth row
    // takes the deputy's post away, so whatever needs a deputy must stand before it.
    const struct {
        std::function<int(Player&)> act;
        int member, deputy, chief;
    } cases[]{{notice, eOR_LegionRankLimit, OR_Succeed, OR_Succeed},
              {skill, eOR_LegionRankLimit, OR_Succeed, eOR_LevelLimit},
              {level, eOR_LegionRankLimit, eOR_LegionRankLimit, OR_Succeed},
              {depose, eOR_LegionRankLimit, eOR_LegionRankLimit, OR_Succeed},
              {kick, eOR_LegionRankLimit, eOR_LegionRankLimit, OR_Succeed}};
    for (int at = 0; const auto& [act, ofMember, ofDeputy, ofChief] : cases) {
        EXPECT_EQ(act(member), ofMember) << at;
        EXPECT_EQ(act(deputy), ofDeputy) << at;
        EXPECT_EQ(act(chief), ofChief) << at++;
    }
    // Both posts change in one request. The old chief becomes a member, not a deputy, and can't
    // impeach his successor here.
    EXPECT_EQ(ask(chief, CS_LegionHandover, member.id()), OR_Succeed);
    EXPECT_EQ(postOf(member), eLegionPos_Chief);
    EXPECT_EQ(postOf(chief), eLegionPos_Member);
    EXPECT_EQ(ask(chief, CS_LegionImpeach), eOR_LegionImpeachErr);
}

TEST_F(GuildTest, ASacrificeADayFillsTheChests) {
    auto& minh = makeGrown("minh");
    ASSERT_EQ(found(minh, "Mây"), OR_Succeed);
    // There is one sacrifice a day, whichever it is: after 3, 1 is refused too until the next day.
    // The 500 count for the guild and as his own gift of the day, but the second chest takes more.
    EXPECT_EQ(ask(minh, CS_LegionSacrifice, u8{3}), OR_Succeed);
    EXPECT_EQ(ask(minh, CS_LegionSacrifice, u8{1}), eOR_TimesLimit);
    EXPECT_GE(guildOf(minh).exp, 500);
    EXPECT_GE(givenToday(*realm, minh.id()), 500);
    EXPECT_EQ(ask(minh, CS_LegionSacrificeAward, u8{2}), eOR_NotAllowBuyCond);
    realm->ahead += BaseTools::kDay;
    EXPECT_EQ(ask(minh, CS_LegionSacrifice, u8{1}), OR_Succeed);

    // Only roles made from now on start at this level; minh stays as he is.
    realm->startLevel = 42;
    auto& sample = makeRole("lan");
    for (std::uint8_t chest = 1; chest <= 4; ++chest)
        EXPECT_EQ(ask(sample, CS_LegionSacrificeAward, u8{chest}), OR_Succeed)
            << "the others have given enough";
    EXPECT_EQ(ask(sample, CS_LegionSacrificeAward, u8{1}), eOR_TimesLimit);
    // Each chest taken sets a decimal digit to 1, so four of them give 1111.
    EXPECT_EQ(sample[kGuildPlace].SacrificeAward, 1111);
}

TEST_F(GuildTest, GuildsLiveWithoutPlayers) {
    const auto guilds = [this] {
        std::vector<std::pair<int, int>> all;
        // Pairs compare by level first and by experience only at equal levels. A guild that rose
        // from (3, 900) to (4, 50) has therefore grown, although its second number fell.
        for (const auto& guild : realm->commons()[kGuilds]) all.emplace_back(guild.level, guild.exp);
        return all;
    };
    auto& minh = makeRole("minh");
    const auto before = guilds();
    realm->ahead += 30 * BaseTools::kDay;
    EXPECT_EQ(ask(minh, PING), OR_Succeed);
    const auto after = guilds();
    // Guilds are compared by position, so they have to keep their order in kGuilds.
    for (std::size_t at = 0; at < before.size(); ++at) EXPECT_GT(after[at], before[at]) << at;
    // Members who have left must not go on giving: nobody may be gone and have a gift of today.
    for (const auto& member : realm->commons()[kGuildMembers])
        EXPECT_FALSE(hasLeft(member.iId) && givenToday(*realm, member.iId)) << member.iId;
}

// Whoever gives as much as he can opens all chests of the day, wherever he belongs.
TEST_F(GuildTest, EachGuildFillsItsChestsHoweverItGrows) {
    std::vector<std::int64_t> guilds;
    for (const auto& guild : realm->commons()[kGuilds]) guilds.push_back(guild.iId);
    for (const auto guild : guilds) {
        // The guild's id serves as the role's name, by which join finds him again on each day
        // below.
        auto& member = makeGrown(std::to_string(guild));
        // Puts him in by hand, without an application, so a full guild or one with a high level
        // limit can't refuse him. The guild's list and his own place must name the same guild and
        // post.
        realm->commons()[kGuildMembers].add({{member.id()}, {guild}, {eLegionPos_Member}, {}, {}});
        member[kGuildPlace].legionId = guild;
        member[kGuildPlace].pos = eLegionPos_Member;
        member.commit();
    }
    constexpr int kDays = 5;
    for (int day = 0; day <= kDays; ++day, realm->ahead += BaseTools::kDay)
        for (const auto guild : guilds) {
            auto& member = realm->join(std::to_string(guild));
            EXPECT_EQ(ask(member, PING), OR_Succeed);
            addExp(*realm, guildOf(member), 100'000);
            realm->commons().commit();
            // Only day 0 and day 5 are tried, the days between just let the guilds grow by 100'000
            // each. The chests are thus checked at a low and at a much higher level.
            if (day % kDays) continue;
            EXPECT_EQ(ask(member, CS_LegionSacrifice, u8{3}), OR_Succeed);
            for (std::uint8_t chest = 1; chest <= 4; ++chest)
                EXPECT_EQ(ask(member, CS_LegionSacrificeAward, u8{chest}), OR_Succeed)
                    << "guild " << guild << " at level " << int{guildOf(member).level} << " on day " << day;
        }
    // Makes sure that the growth really led to high levels; otherwise the second check would prove
    // little.
    EXPECT_GT(std::ranges::max(realm->commons()[kGuilds], {}, &Guild::level).level, 8);
}

TEST_F(GuildTest, WhatIsLearnedMakesHeroesStrongerInAGuild) {
    realm->startLevel = 42;
    auto& sample = makeRole("minh");
    // Works the strength out anew at each call, so the calls below can be compared.
    const auto power = [&] { return Progress::of(sample, eAchv_Power); };
    const int before = power();
    EXPECT_EQ(ask(sample, CS_LegionSkillUp, u8{1}), OR_Succeed);
    EXPECT_EQ(ask(sample, CS_LegionSkillUp, u8{1}), eOR_LevelLimit) << "the guild allows no more";
    const int learned = power();
    EXPECT_GT(learned, before);
    EXPECT_EQ(ask(sample, CS_LegionQuit), OR_Succeed);
    // It falls below what it was before the lesson, not just below learned: outside a guild more
    // than the newly learned step stops counting.
    EXPECT_LT(power(), before);
}
}  // namespace
