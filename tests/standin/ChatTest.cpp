#include "social/ChatPool.h"
#include "standin/RealmFixture.h"

namespace {
struct ChatTest : RealmFixture {
    static int linesTold(Player& player) {
        return static_cast<int>(std::ranges::count(player.takeNews(), int{CR_Chat}, &Player::News::command));
    }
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
    const int greetings = begin(minh);
    whisper();
    Feature::follow(ChatGoesOn, minh);  // he has heard it
    EXPECT_EQ(begin(minh), greetings);
    whisper();
    whisper();
    EXPECT_EQ(begin(minh), greetings + 2);
    EXPECT_EQ(begin(minh), greetings);
}
}  // namespace
