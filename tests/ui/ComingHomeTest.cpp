/*
 * Plays what a player meets on coming back from a fight or a lost connection: the way to easier
 * foes, help with silver, and news of power and levels. Tests change the player's own record or
 * RuntimeValues, pass the change on with tellGifts() or by reopening the main menu, and let time
 * run before they look at the pages. Celebrations wait for one another, so much here depends on
 * which page is closed first.
 */
#include <set>

#include "core/data/CelebrationPool.h"
#include "core/data/RuntimeValues.h"
#include "core/ui/CommonParams.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "heroes/FightPowerChangeParam.h"
#include "standin/PlayedFixture.h"
#include "tables/HeroTables.h"
#include "toolkit/GetWayPageParam.h"
#include "toolkit/GotoPage.h"
#include "ui/PageNames.h"

namespace {
struct ComingHomeTest : PlayedFixture {
    // RuntimeValues outlast a fixture, and a lost fight noted there would steer the next test's
    // main menu.
    ~ComingHomeTest() override { RuntimeValues::f_ReInit(); }
};

TEST_F(ComingHomeTest, TheDefeatedFindFoesWhoAreEasierThanTheLast) {
    // A defeat in the main chapters leads to the elite tab, and one among the elite leads to the
    // main tab.
    for (const auto& [lost, tab] :
         {std::pair{eFight_DungeonMain, "TabElite"}, std::pair{eFight_DungeonElite, "TabMain"}}) {
        RuntimeValues::m_CurBattleConfig.m_eBattleType = lost;
        RuntimeValues::m_Battle2MenuProcessParam = {EM_Battle2MenuType::BattleLose, {EasierFoes}};
        open(UIPageName::MainMenu);
        EXPECT_TRUE(widget("DungeonChapterPageNew")->find(tab)->isOn("checked"));
        touch("DungeonChapterPageNew/BtnBack");
        EXPECT_TRUE(isOpen(UIPageName::MainMenu));
        EXPECT_FALSE(isOpen("DungeonChapterPageNew"));
        // The next round needs the menu to open anew, because that is when the noted defeat is
        // acted upon.
        f_ClosePage(UIPageName::MainMenu);
    }
}

TEST_F(ComingHomeTest, WhoHasNoSilverLeftFindsThatFirst) {
    SceneObject::create("scenes/BattleMain", SceneObject::root());
    DataPool::m_DungeonPool->m_ChallengeFinishRet = {{110}, {0}, {}};
    open("BattleFinishPage");
    EXPECT_FALSE(widget("BattleFinishPage/BtnGetSilver")->active());
    // Takes exactly what he has. The button was hidden while he had silver and has to appear at 0.
    player->pay(eUserAttr_Money, player->money(eUserAttr_Money));
    tellGifts();
    app.advance(0.5);
    layOut();
    const auto silver = widget("BattleFinishPage/BtnGetSilver");
    for (const auto& way : silver->parent()->children())
        EXPECT_GE(way->position().x, silver->position().x) << way->name();
    touch("BattleFinishPage/BtnGetSilver");
    open(UIPageName::MainMenu);
    // The wish was noted on the results page and is carried out once the main menu opens, on top
    // of it.
    EXPECT_TRUE(isOpen(GetWayPageParam::page));
    EXPECT_TRUE(isOpen(UIPageName::MainMenu));
}

TEST_F(ComingHomeTest, ThePowerOfANewLevelIsToldWhereItCanBeRead) {
    open(UIPageName::MainMenu);
    app.advance(1);
    // Lowering the power last shown has the same effect as a rise by 100 that nobody has told him
    // of.
    RuntimeValues::m_ShownPower = RuntimeValues::m_ShownPower.value() - 100;  // he rose while he fought
    f_ClosePage(UIPageName::MainMenu);
    open(UIPageName::MainMenu);
    const auto tell = [&] {
        gameMessages().f_Broadcast(MessageDef::PlayerFightPowerChange);
        app.advance(.5);
        return isOpen(FightPowerChangeParam::page);
    };
    open(LoadingParam{EM_Scene::GameMain});
    // The loading page covers everything, so the news is held back. It must not count as told, or
    // the second try would find nothing left to tell.
    EXPECT_FALSE(tell());
    f_ClosePage(LoadingParam::page);
    EXPECT_TRUE(tell());
}

TEST_F(ComingHomeTest, NobodyStandsRightBehindAnotherHero) {
    open(UIPageName::MainMenu);
    // A set sorts the places and merges equal ones, so six entries mean that no two heroes share
    // an x, and neighbours in the set are neighbours on the stage.
    std::set<double> places;
    for (int i = 0; i < 6; ++i)
        places.insert(widget(fmt::format("MainMenu/ModelPoint/Model{}", i))->position().x);
    ASSERT_EQ(places.size(), 6U);
    for (auto place = std::next(places.begin()); place != places.end(); ++place)
        EXPECT_GT(*place, *std::prev(place) + 200);
}

TEST_F(ComingHomeTest, CelebrationsFollowEachOtherAfterTheResults) {
    const AwardList silver{{EM_ResourceType::Money, eUserAttr_Money, 50}};
    open(GainAwardParam{silver});
    for (int level = 71; level <= 72; ++level) {
        player->hero().m_iLv = level;
        tellGifts();
    }
    // Added after both levels but shown before them, so the order of the pages isn't that of their
    // arrival. The two levels become a single page from 70 to 72.
    DataPool::m_CelebrationPool->f_Add(DungeonFirstWinParam{"Làng Thanh Khê", silver});
    for (const auto page : {GainAwardParam::page, DungeonFirstWinParam::page, LevelUpParam::page}) {
        // A celebration follows a little after the page before it has closed. Each round checks
        // all three pages, so exactly one may be open.
        app.advance(0.3);
        for (const auto each : {GainAwardParam::page, DungeonFirstWinParam::page, LevelUpParam::page})
            EXPECT_EQ(isOpen(each), each == page) << each;
        f_ClosePage(page);
    }
    EXPECT_EQ(widget("LevelUpPage/OldLevel")->text(), "70");
    EXPECT_EQ(widget("LevelUpPage/NewLevel")->text(), "72");
}

TEST_F(ComingHomeTest, ALevelWonWhileTheLineWasDeadIsCelebratedAfterwards) {
    // The level rises while the line is down, so the game can notice it only on coming back, by
    // comparing it with the 70 it knew.
    game.hangUp();
    player->hero().m_iLv = 71;
    player->commit();
    player->takeNews();
    comeBack();
    app.advance(0.5);
    ASSERT_TRUE(isOpen(LevelUpParam::page));
    EXPECT_EQ(widget("LevelUpPage/OldLevel")->text(), "70");
    EXPECT_EQ(widget("LevelUpPage/NewLevel")->text(), "71");
}

TEST_F(ComingHomeTest, WhatHasOpenedLeadsThereALevelLaterToo) {
    player->hero().m_iLv = 33;  // the rebels came with the last one
    tellGifts();
    // The button for what opened at 32 is still offered on the page for 33.
    open(LevelUpParam{32, 33, {}});
    touch("LevelUpPage/SpriNorLv");
    EXPECT_TRUE(isOpen("RebelArmy"));
}

TEST_F(ComingHomeTest, NewLevelsTellWhatTheyHaveGivenWhateverTheFightsHaveTaken) {
    int given = 0;
    for (int level = 71; level <= 72; ++level) {  // in one sweep
        const auto& next = *tables::m_CarLvUpSC.f_GetSC(level);
        // He spends as much energy as the level will bring. If each gave 20, his energy would be
        // the same before and after, yet the page has to tell of 40, so it can't rely on the
        // difference.
        player->pay(eUserAttr_Energy, next.iAnergy);
        player->give(EM_ResourceType::Money, eUserAttr_Exp, next.iCardType);
        given += next.iAnergy;
    }
    // Told once for both levels, so one page covers the two.
    tellGifts();
    const int now = player->money(eUserAttr_Energy);
    EXPECT_EQ(DataPool::m_UserData->f_GetProperty(eUserAttr_Energy), now);
    app.advance(0.3);
    EXPECT_EQ(widget("LevelUpPage/OldEnergy")->text(), dotted(now - given));
    EXPECT_EQ(widget("LevelUpPage/NewEnergy")->text(), dotted(now));
    player->pay(eUserAttr_Energy, now);  // in the next sweep
    tellGifts();
    app.advance(0.3);
    // With all energy spent, the start would be 0 less the gift and so below zero; the page names
    // the gain alone instead.
    EXPECT_EQ(widget("LevelUpPage/OldEnergy")->text(), "[good]+" + dotted(given));
}
}  // namespace
