/*
 * Checks which chat lines reach a player when Feature follows ChatStarts and ChatGoesOn, for
 * private lines sent while he was away and for what others say over several days. Pushes gather
 * until takeNews is called, so each count begins by throwing older ones away.
 */
#include "framework/util/BaseTools.h"
#include "social/BroadcastPool.h"
#include "social/ChatPool.h"
#include "standin/RealmFixture.h"

namespace {
struct ChatTest : RealmFixture {
    static int linesTold(Player& player) {
        return static_cast<int>(std::ranges::count(player.takeNews(), int{CR_Chat}, &Player::News::command));
    }
    // Lines are counted before the ping, so what the ping brings isn't in the result, and the next
    // call drops it.
    int begin(Player& player) {  // he finds the relation server
        player.takeNews();
        Feature::follow(ChatStarts, player);
        const int lines = linesTold(player);
        EXPECT_EQ(ask(player, PING), OR_Succeed);
        return lines;
    }
};

TEST_F(ChatTest, WhatWasSaidToHimAloneWhileHeWasAwayIsToldOnce) {
    realm->startLevel = 42;
    auto &minh = makeRole("minh"), &lan = makeRole("lan");
    const auto whisper = [&] {
        EXPECT_EQ(ask(lan, CR_Chat, ChatNoticeMsg{{eChan_Private}, {minh.id()}, {0}}, 1, u8{'x'}),
                  OR_Succeed);
    };
    begin(minh);
    whisper();
    Feature::follow(ChatGoesOn, minh);  // he has heard it
    EXPECT_EQ(begin(minh), 0);
    whisper();
    whisper();
    // Both unheard lines come at once, and being told by ChatStarts is enough to have heard them:
    // the next start tells none.
    EXPECT_EQ(begin(minh), 2);
    EXPECT_EQ(begin(minh), 0);
}

// Each time others, and after a lost line only what is new. All hear the same.
TEST_F(ChatTest, OthersTalkAndWinAllDayLong) {
    realm->startLevel = 42;
    auto &minh = makeRole("minh"), &lan = makeRole("lan");
    const auto hear = [&](Player& player) {
        std::vector<std::string> heard;
        EXPECT_EQ(ask(player, PING), OR_Succeed);
        player.takeNews();
        for (const auto occasion : {ChatStarts, ChatGoesOn}) Feature::follow(occasion, player);
        for (const auto& [push, body] : player.takeNews())
            if (push == CR_Chat || push == RC_OrangeCard) heard.emplace_back(body.f_GetBuf());
        player.commit();
        return heard;
    };
    std::set<std::string> all;
    for (int day = 0; day < 4; ++day) {
        const auto heard = hear(minh);
        EXPECT_GT(heard.size(), 3U);
        EXPECT_EQ(heard, hear(lan));
        EXPECT_TRUE(hear(minh).empty()) << "he has only been away for a moment";
        // insert gives false for a line known from an earlier day, and then the line must contain
        // the greeting, the only text that may recur.
        for (const auto& line : heard)
            EXPECT_TRUE(all.insert(line).second || line.find("Chào mừng") != line.npos) << line;
        realm->ahead += BaseTools::kDay;
    }
}
}  // namespace
