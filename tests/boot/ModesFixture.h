#pragma once
#include "boot/PlayFixture.h"
#include "core/data/UserData.h"

// Plays a mode from its door to its rewards, by touches.
struct ModesFixture : PlayFixture {
    void play(int level = 42) {
        servers->set(fmt::format("level={}", level));
        logIn("minh");
        ASSERT_TRUE(choosesRole());
        touch("CreateRolePage/BtnBeginGame");
        ASSERT_TRUE(plays());
        ASSERT_TRUE(until([&] {  // an offer may lie above it at first
            touch("MainMenu/Btn_Challenge");
            return isOpen("ChallengeMenuPage");
        }));
    }
    // The later ones lie beyond the edge of the screen.
    void enter(std::string_view door) {
        const auto list = widget("ChallengeMenuPage/MenuScrollView");
        const auto there = widget(fmt::format("ChallengeMenuPage/{}", door));
        list->set("contentX", std::min(there->number("x"), list->number("contentWidth") - list->size().x));
        touch(fmt::format("ChallengeMenuPage/{}", door));
    }
    bool opens(std::string_view page, double most = 60) {
        return until([&] { return isOpen(page) && !isOpen("WaitTipPage") && !isOpen("LoadingPage"); }, most);
    }
    // Sees how the fight begins and how it ends, and comes back from there.
    void fight(std::string_view finish, std::string_view page) {
        ASSERT_TRUE(until([] { return isOpen("BattleMainPage"); }));
        touch("BattleMainPage/BtnSkip");
        ASSERT_TRUE(until([&] { return isOpen(finish); }, 200)) << finish;
        app.advance(1.5);  // until he has seen all stars
        touch(fmt::format("{}/MaskClose", finish));
        ASSERT_TRUE(opens(page)) << page;
    }
    static int money(EM_UserAttrType kind) { return DataPool::m_UserData->f_GetProperty(kind); }
};
