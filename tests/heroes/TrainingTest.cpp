#include "core/data/Quality.h"
#include "core/data/UserData.h"
#include "core/ui/UIFramwork.h"
#include "core/util/GameTools.h"
#include "engine/Text.h"
#include "equipment/AwakenEquipPool.h"
#include "heroes/BattleFormPool.h"
#include "heroes/CardBox.h"
#include "heroes/CardPool.h"
#include "heroes/PageNames.h"
#include "heroes/TariningAndTacticalPool.h"
#include "heroes/TeamPool.h"
#include "heroes/Transmigration.h"
#include "items/BaseGoodsPool.h"
#include "items/PageNames.h"
#include "items/Returns.h"
#include "standin/PlayedFixture.h"
#include "tables/EquipTables.h"
#include "tables/HeroTables.h"
#include "tools/Touch.h"

namespace {
using enum EM_ResourceType;
using enum CardBoxTab;

// Heroes are raised by touches, and the small servers follow.
struct TrainingTest : PlayedFixture {
    using PlayedFixture::PlayedFixture;

    // Takes the id from the server's list and the record from the client's pool, so the result is
    // what the client believes. A change to the server's hero is seen here only after the client
    // has been told.
    const CardPoolDT& hero(std::size_t place) {
        return *DataPool::m_CardPool->f_GetForId((*player)[kHeroes].begin()[place].iId);
    }
    void openHero(const CardPoolDT& hero, CardBoxTab tab) {
        open(CardBox{hero, CardBoxOpenType::battleArray, tab});
    }
    int power(const CardPoolDT& hero) const {
        return DataPool::m_TeamPool->f_GetCardAllProperty(hero).f_GetBattlePower();
    }
    // Reads the first row of a tab's growth list, which holds the power expected after the next
    // step. It must be read before the button is touched.
    std::string promised(std::string_view tab) const {
        return widget(fmt::format("CardProperty/{}/Growth/0", tab))->text("next");
    }
    int count(int goods) const { return DataPool::m_BaseGoodsPool->f_GetHaveNumByTemplate(goods); }
    int money() const { return DataPool::m_UserData->f_GetProperty(eUserAttr_Money); }
};

TEST_F(TrainingTest, EachStepBringsWhatThePageHasPromised) {
    for (const auto& [id, number] : {std::pair{100, 9999}, {106, 999}, {107, 99}, {129, 99}})
        player->give(Good, id, number);
    // Of the foods 124 to 129 only 129 is left, with the number given above. The client's own
    // count is what the server takes away, so both must agree before this point.
    for (const int food : {124, 125, 126, 127, 128}) player->pay(Good, food, count(food));
    (*player)[kHeroes].begin()[1].m_iEvolveId = hero(1).m_iTempleteId * 100 + 2;
    player->give(Card, hero(1).m_iTempleteId, 30);
    for (int item = 2011; item < 2060; ++item)
        if (tables::m_AwakenEquipSC.f_GetSC(item)) player->give(AwakenEquip, item, 9);
    player->give(Money, eUserAttr_Money, 100'000'000);
    tellGifts();

    struct Step {
        CardBoxTab tab;
        const char *panel, *button;
        int command;
    };
    // The promise and the power are read before the touch. Afterwards the power must have risen
    // and be the very number promised, so a page that promises too much fails as well as one that
    // promises too little.
    for (const auto& [tab, panel, button, command] :
         {Step{Inten, "UpLv", "AddExp", CS_CardLvUp},
          {Refine, "Quality", "MF", CS_CardEvolve},
          {Artifact, "ArtifactRoot", "ArtifactUpgradeBtn", CS_CardArtifactUpgrade}}) {
        openHero(hero(1), tab);
        const auto next = promised(panel);
        const int before = power(hero(1));
        touch(fmt::format("CardProperty/{}/{}", panel, button));
        ASSERT_EQ(answer(command), OR_Succeed) << panel;
        EXPECT_GT(power(hero(1)), before) << panel;
        EXPECT_EQ(next, dotted(power(hero(1)))) << panel;
    }
    touch("CardProperty/Succeed");

    openHero(hero(1), Awaken);
    // Read before any piece is put on, so the promise covers the missing pieces and the new level
    // together.
    const auto next = promised("Awanken");
    const int steps = hero(1).m_iLvAwaken;
    touch("CardProperty/Btn_Awaken");
    // Each digit of the flag stands for one of four pieces, so 1111 means that all are worn. The
    // loop also ends when the button already offers the awakening, when the server refuses, or
    // after five requests, so it cannot run for ever.
    while (hero(1).m_iFlagAwaken != 1111 && game.timesHeard(CS_CardAwakenEquip) < 5)
        if (answer(CS_CardAwakenEquip) != OR_Succeed ||
            widget("CardProperty/Btn_Awaken")->text() == "Thức Tỉnh")
            break;
    touch("CardProperty/Btn_Awaken");
    ASSERT_EQ(answer(CS_CardAwaken), OR_Succeed);
    EXPECT_EQ(hero(1).m_iLvAwaken, steps + 1);
    EXPECT_EQ(next, dotted(power(hero(1))));
}

TEST_F(TrainingTest, WhoHasLostHisPlaceCannotBeReplacedThere) {
    openHero(hero(1), CardBoxTab::Intro);
    EXPECT_TRUE(widget("CardProperty/Chage")->shown());
    const auto heroes = DataPool::m_CardPool->f_GetAll();
    // Somebody without a place is needed for the second half; the assertion below keeps end() from
    // being dereferenced if there is none.
    const auto idle = std::ranges::find_if(
        heroes, [](const auto* each) { return !DataPool::m_TeamPool->f_GetTeamPoolDTForCard(each->iId); });
    ASSERT_NE(idle, heroes.end());
    openHero(**idle, CardBoxTab::Intro);
    EXPECT_FALSE(widget("CardProperty/Chage")->shown());
}

struct YoungPlayerTest : TrainingTest {
    YoungPlayerTest() : TrainingTest(12) {}
};

TEST_F(YoungPlayerTest, AHeroRisesAsFarAsPromisedByOneMeal) {
    for (const int food : {124, 125, 126, 127, 128}) player->pay(Good, food, count(food));
    player->give(Good, 129, 9);
    // Both levels are set on the server's hero with no experience, so each meal starts at the very
    // beginning of a level. The promise is read anew in each round.
    for (const int level : {1, 11}) {
        auto& raised = (*player)[kHeroes].begin()[1];
        raised.m_iLv = level;
        raised.m_iExp = 0;
        tellGifts();
        openHero(hero(1), Inten);
        const auto next = promised("UpLv");
        touch("CardProperty/AddExp");
        ASSERT_EQ(answer(CS_CardLvUp), OR_Succeed);
        EXPECT_EQ(next, dotted(power(hero(1)))) << "from level " << level;
    }
}

TEST_F(TrainingTest, EachQuickTouchRaisesAHero) {
    constexpr int kTouches = 8;
    player->give(Good, 124, 9999);
    player->give(Good, 127, 9999);
    (*player)[kHeroes].begin()[1].m_iLv = 20;
    (*player)[kHeroes].begin()[1].m_iExp = 0;
    tellGifts();
    openHero(hero(1), Inten);
    app.advance(1);
    layOut();
    // The place of the button is taken once, after the page has settled and been laid out, and
    // used for all the touches.
    const auto finger = f_GetCentre(*widget("CardProperty/AddExp"));
    for (int touch = 0; touch < kTouches; ++touch) {
        // No time passes between the touches apart from the answers, so a button that needed a
        // pause would swallow one, and its answer would be missing.
        app.press(finger, true);
        app.release(finger);
        EXPECT_EQ(answer(CS_CardLvUp), OR_Succeed) << touch;
    }
}

TEST_F(TrainingTest, NothingIsSentForWhatCannotBePaid) {
    // The server's player loses all his money and the client is told. The page must then decide by
    // itself: it shows where to get more and sends no request.
    player->pay(eUserAttr_Money, player->money(eUserAttr_Money));
    tellGifts();
    openHero(hero(1), Refine);
    touch("CardProperty/MF");
    EXPECT_TRUE(isOpen("GetWayPage"));
    touch("GetWayPage/BtnClose");
    EXPECT_EQ(game.timesHeard(CS_CardEvolve), 0);
}

TEST_F(TrainingTest, ALostAnswerLeavesThePageAlive) {
    openHero(hero(2), Inten);
    touch("CardProperty/AddExp");
    // The server hears the request, but the line breaks before it answers. The page must not go on
    // waiting: after the return its tabs still change, and a second request is sent and answered.
    game.hear(CS_CardLvUp);
    game.hangUp();
    comeBack();
    touch("CardProperty/MForwardBtn");
    EXPECT_TRUE(widget("CardProperty/Quality")->active());
    touch("CardProperty/UpBtn");
    touch("CardProperty/AddExp");
    EXPECT_EQ(answer(CS_CardLvUp), OR_Succeed);
}

TEST_F(TrainingTest, ATacticIsInUseThoughItsAnswerWasLost) {
    open(UIPageName::TacticalPage);
    answer(CS_TacticalFormat);
    touch("TacticalPage/Kinds/1/BtnUse");
    lose(CS_TacticalUse);
    EXPECT_EQ(tips(), std::vector<std::string>{"Mất kết nối đến máy chủ"});
    comeBack();
    // The use itself was never confirmed. The mark comes from the state asked for again after the
    // return, not from the touch.
    answer(CS_TacticalFormat);
    EXPECT_TRUE(widget("TacticalPage/Kinds/1/InUse")->active());
}

TEST_F(TrainingTest, WhatWasBurntOrLitUnheardIsSeenAfterwards) {
    open(UIPageName::Recycle);
    touch("Recycle/AutoAddBtn");
    touch("Recycle/RecycleSucBtn");
    // The answer is lost though the burning has happened. After the return the furnace must be
    // empty and the award shown, or the player would take the heroes for still there.
    lose(CS_Recycle);
    comeBack();
    app.advance(1);
    EXPECT_TRUE(widget("Recycle/Hint")->active()) << "nothing lies in the furnace";
    EXPECT_TRUE(isOpen("GainAwardShowPage")) << "he is told what it has brought";
    f_ClosePage("GainAwardShowPage");

    open(UIPageName::BattleFormPage);
    const auto star = widget("BattleFormPage/StarName")->text();
    touch("BattleFormPage/BtnLight");
    lose(CS_BattleFormation);
    comeBack();
    app.advance(1);
    // The star was lit although its answer was lost, so the page must have moved on; the next
    // touch then asks for the following star and is accepted.
    EXPECT_NE(widget("BattleFormPage/StarName")->text(), star);
    touch("BattleFormPage/BtnLight");
    EXPECT_EQ(answer(CS_BattleFormation), OR_Succeed);
}

TEST_F(TrainingTest, WhoComesBackToTheStarsGoesOnWithTheNextOne) {
    open(UIPageName::BattleFormPage);
    const auto star = [this] { return widget("BattleFormPage/StarName")->text(); };
    const auto next = star();
    touch("BattleFormPage/Types/0");
    EXPECT_NE(star(), next);
    // The cast to a reference throws if the page is of another kind, so the test fails here and
    // not later on a null pointer.
    auto& page = dynamic_cast<UIFramwork&>(*pages.f_GetUIHandler("BattleFormPage"));
    page.f_OpenOver(f_GetCardBox(1102, CardBoxOpenType::handbook));
    touch("CardProperty/ExitBtn");
    // The choice of another type is not kept: coming back from the page above shows the next star
    // to light once more.
    EXPECT_EQ(star(), next);
}

TEST_F(TrainingTest, TheSkyIsTriedUntilItGivesALevel) {
    player->give(Good, 108, 9000);
    tellGifts();
    // A reference into the client's pool, not a copy: the loop below ends only because the record
    // is changed in place when the server tells of the new level.
    const auto& raised = hero(5);
    const int level = raised.uSkyDestinyLv;
    openHero(raised, Sky);
    touch("CardProperty/Sky_SkyBtn");
    ASSERT_EQ(answer(CS_CardSkyDestiny), OR_Succeed);
    app.advance(1);
    // One second without a further request shows that a touch alone does not start the series.
    EXPECT_EQ(game.timesHeard(CS_CardSkyDestiny), 1) << "by hand it is one try";
    touch("CardProperty/AutoSky");
    // Switching to automatic tries asks for consent first; only the next touch of the button
    // starts them.
    touch("PopupMenuPage/Btn1");
    touch("CardProperty/Sky_SkyBtn");
    // Each round answers one try and gives the page time to show it and send the next. The
    // assertion ends the loop if no request follows or the server refuses.
    while (raised.uSkyDestinyLv == level) {
        ASSERT_EQ(answer(CS_CardSkyDestiny), OR_Succeed);
        app.advance(30);
    }
    EXPECT_TRUE(widget("CardProperty/Succeed")->active());
    EXPECT_FALSE(widget("CardProperty/AutoSky")->isOn("checked"));
    const auto gained = widget("CardProperty/Succeed/Growth")->children();
    EXPECT_EQ(gained.size(), 7U) << "his power, four rates and two skills";
    // A row whose old and new values are equal would promise nothing, so all seven must differ.
    for (const auto& row : gained) EXPECT_NE(row->text("value"), row->text("next")) << row->text();
}

TEST_F(TrainingTest, TheOpenTabDoesNotAskWhetherToLeaveIt) {
    auto& raised = (*player)[kHeroes].begin()[1];
    // Progress towards the next sky level is what makes the page ask before the tab is left.
    // Touching the open tab again leaves nothing, so only UpBtn brings the question.
    raised.uSkyDestinyExp = 10;
    tellGifts();
    openHero(hero(1), Sky);
    touch("CardProperty/SkyBtn");
    EXPECT_FALSE(isOpen("PopupMenuPage"));
    touch("CardProperty/UpBtn");
    EXPECT_TRUE(isOpen("PopupMenuPage"));
}

TEST_F(TrainingTest, ALevelThatHisFoodDoesNotReachIsNotPromised) {
    for (const int food : {124, 125, 126, 127, 128, 129}) player->pay(Good, food, count(food));
    // A single piece of the food 124 is far from enough at level 60, so the power of the next
    // level is shown faint and not as a promise.
    player->give(Good, 124, 1);
    auto& raised = (*player)[kHeroes].begin()[1];
    raised.m_iLv = 60;
    raised.m_iExp = 0;
    tellGifts();
    openHero(hero(1), Inten);
    EXPECT_TRUE(promised("UpLv").starts_with("[faintText]")) << promised("UpLv");
}

// The hero may come before the tries that have raised him.
TEST_F(TrainingTest, ASkyLevelIsCelebratedInWhateverOrderItIsTold) {
    // A copy: the test raises it and sends it as the server's news, while the client's own record
    // stays as it is until then.
    CardPoolDT raised = hero(5);
    openHero(raised, Sky);
    touch("CardProperty/Sky_SkyBtn");
    game.hear(CS_CardSkyDestiny);
    // Power and sky level are joined into one text, so a change in either of them is noticed.
    const auto seen = [this] {
        return widget("CardProperty/Ce_Label")->text() + widget("CardProperty/Now_SkyLabel")->text();
    };
    const auto before = seen();
    raised.uSkyDestinyLv = static_cast<std::int16_t>(raised.uSkyDestinyLv + 1);
    // The raised hero is told first and the tries after him. The page must hold back the new
    // numbers until the tries have been shown: unchanged after 0.5 seconds, new after one more.
    game.say(SC_CardInit, 2, 1, raised);
    app.advance(0.1);
    game.say(SC_CardSkyDestiny, raised.iId, 1, 3, u8{10}, u8{10}, u8{10});
    game.answer(CS_CardSkyDestiny, OR_Succeed);
    app.advance(0.5);
    EXPECT_EQ(seen(), before) << "the tries come first";
    app.advance(1);
    EXPECT_TRUE(widget("CardProperty/Succeed")->active());
    EXPECT_NE(seen(), before);
}

TEST_F(TrainingTest, WhoLeavesTheTriesSeesWhatHasComeOfThem) {
    CardPoolDT raised = hero(5);
    openHero(raised, Sky);
    const auto before = widget("CardProperty/Ce_Label")->text();
    touch("CardProperty/Sky_SkyBtn");
    game.hear(CS_CardSkyDestiny);
    raised.uSkyDestinyLv = static_cast<std::int16_t>(raised.uSkyDestinyLv + 1);
    raised.uSkyDestinyExp = 0;
    game.say(SC_CardInit, 2, 1, raised);
    game.say(SC_CardSkyDestiny, raised.iId, 1, 3, u8{10}, u8{10}, u8{10});
    game.answer(CS_CardSkyDestiny, OR_Succeed);
    // Still within the time in which the tries are shown, so the old power must stand. Leaving the
    // tab now must bring the new one, or it would stay hidden for good.
    app.advance(0.3);
    ASSERT_EQ(widget("CardProperty/Ce_Label")->text(), before);
    touch("CardProperty/IntroduceBtn");
    app.advance(1);
    EXPECT_NE(widget("CardProperty/Ce_Label")->text(), before);
}

TEST_F(TrainingTest, AHeroShownOverAnotherGivesHimBack) {
    openHero(hero(1), Inten);
    const auto name = widget("CardProperty/CardName")->text();
    auto& page = dynamic_cast<UIFramwork&>(*pages.f_GetUIHandler("CardProperty"));
    // The same page is used for both heroes, so it has to remember the one below together with his
    // tab. The hero from the handbook belongs to nobody and has no tab for training.
    page.f_OpenOver(f_GetCardBox(1102, CardBoxOpenType::handbook));
    EXPECT_NE(widget("CardProperty/CardName")->text(), name);
    EXPECT_FALSE(widget("CardProperty/UpBtn")->active());
    touch("CardProperty/ExitBtn");
    EXPECT_EQ(widget("CardProperty/CardName")->text(), name);
    EXPECT_TRUE(widget("CardProperty/UpLv")->active());
}

TEST_F(TrainingTest, OnlyUntouchedCopiesAreGivenForAnotherHero) {
    constexpr int kGiven = 1104;  // two copies for one
    player->give(Money, eUserAttr_GeneralSoul, 100'000);
    (*player)[kHeroes].find(DataPool::m_CardPool->f_GetCopies(kGiven).front()->iId)->m_iExp = 1;
    tellGifts();
    // Counted after one copy has received a single point of experience and the client knows of it,
    // so that one is already missing here and must not be spent.
    const auto copies = DataPool::m_CardPool->f_GetCopies(kGiven).size();
    open(UIPageName::CardChangePage);
    touch("CardChangePage/BtnWu");
    EXPECT_EQ(tips().size(), 1U) << "nobody is chosen yet";
    // Walks along the list until an icon bears the name of the card to give, or until there are no
    // icons left.
    int at = 0;
    const auto icon = [&] { return fmt::format("CardChangePage/SeleCardItemParent/{}/Icon", at); };
    while (widget(icon()) && widget(icon())->text("name") != tables::m_CardSC.f_GetSC(kGiven)->szName) ++at;
    touch(icon());
    touch("CardChangePage/BtnWu");
    touch("CardChangePage/CardSelectItemParent/0/Icon");
    touch("CardChangePage/BtnChange");
    ASSERT_EQ(answer(CS_CardTransmigration), OR_Succeed);
    // The number of copies falls by the price in the table, two for this card, and the one with
    // experience is not touched.
    EXPECT_EQ(DataPool::m_CardPool->f_GetCopies(kGiven).size(),
              copies - tables::m_TransmigrationCardSC.f_GetSC(kGiven)->iCost);
    EXPECT_TRUE(isOpen("GainEquipShowPage"));
}

// The examples are worked out by hand.
TEST_F(TrainingTest, WhatWasPutIntoAHeroComesBack) {
    // Gives the returns as "type;id;number ", so the tests below compare kind, amount and order at
    // once.
    const auto list = [](const CardPoolDT& hero, Giving giving) {
        const CardPoolDT* const heroes[]{&hero};
        const Returns returns(heroes, giving);
        std::string text;
        for (const auto& [type, id, num] : returns.f_GetAll())
            text += fmt::format("{};{};{} ", int{type}, int{id}, int{num});
        return text;
    };
    auto yun = f_GetCardBox(1104, CardBoxOpenType::Bag).m_Card;
    const auto souls = [&] { return list(yun, Giving::Recycle); };
    EXPECT_EQ(list(yun, Giving::Rebirth), "");
    // What an untouched hero brings when he is burnt. The later results are this text with the
    // returned food and money after it, so the base need not be written out.
    const auto fresh = souls();
    EXPECT_TRUE(fresh.starts_with("1;13;")) << fresh;
    yun.m_iExp = 24'999;
    // One food 129 and one 127 together are worth exactly 25,000: with one point less the 127 is
    // missing and the rest is dropped. The money, 1;8, comes back in full, one for each point.
    EXPECT_EQ(souls(), fresh + "2;129;1 1;8;24999 ") << "what is less than the least food is lost";
    yun.m_iExp = 25'000;
    EXPECT_EQ(souls(), fresh + "2;129;1 2;127;1 1;8;25000 ");
}

TEST_F(TrainingTest, TheFurnaceGivesWhatItHasShown) {
    open(UIPageName::Recycle);
    touch("Recycle/AutoAddBtn");
    // The page now asks what was spent on the heroes it has put in, and the five questions are
    // answered before the shown number is read; earlier it could still lack something.
    app.advance(0.1);
    while (game.timesHeard(CS_CardCostHistory) < 5) answer(CS_CardCostHistory);
    const int souls = DataPool::m_UserData->f_GetProperty(eUserAttr_GeneralSoul);
    const int heroes = DataPool::m_CardPool->f_Count();
    const auto shown = widget("Recycle/ReturnParent/0/Icon")->text("count");
    touch("Recycle/RecycleSucBtn");
    ASSERT_EQ(answer(CS_Recycle), OR_Succeed);
    EXPECT_TRUE(widget("Recycle/Preview")->active()) << "they are seen flying into the fire";
    // Neither a second touch nor the way back may send anything while the burning is shown, hence
    // the single request counted below.
    touch("Recycle/RecycleSucBtn");
    touch("Recycle/Back");
    EXPECT_EQ(game.timesHeard(CS_Recycle), 1) << "they are gone already";
    EXPECT_EQ(DataPool::m_CardPool->f_Count(), heroes - 5);
    // The souls gained are compared with the number on the first icon, so the preview and the
    // server must reckon alike.
    EXPECT_EQ(std::to_string(DataPool::m_UserData->f_GetProperty(eUserAttr_GeneralSoul) - souls), shown);
    app.advance(2);
    EXPECT_TRUE(isOpen("GainAwardShowPage"));
}

TEST_F(TrainingTest, NobodyBurnsWhatIsPreciousByMistake) {
    for (const bool isPrecious : {false, true}) {
        open(UIPageName::Recycle);
        // Looks for the first icon that is precious, or in the first round one that is not. The
        // search stops at the end of the list, where the assertion reports that nobody fits.
        int place = 0;
        const auto icon = [&] { return widget(fmt::format("Recycle/List/{}/Icon", place)); };
        while (icon() && (icon()->number("quality") >= EM_Important::Purple) != isPrecious) ++place;
        ASSERT_TRUE(icon());
        click(icon());
        touch("Recycle/RecycleSucBtn");
        EXPECT_EQ(isOpen("PopupMenuPage"), isPrecious);
        if (isPrecious) touch("PopupMenuPage/Btn1");
        EXPECT_EQ(answer(CS_Recycle), OR_Succeed);
        app.advance(2);
        // Both pages are closed so that the second round opens an empty furnace.
        for (const auto* page : {"GainAwardShowPage", "Recycle"}) f_ClosePage(page);
    }
}

// Lucky levels cost nothing, so they give nothing back.
TEST_F(TrainingTest, AdornedEquipmentGivesBackExactlyWhatItHasCost) {
    constexpr int kSpear = 3030, kShards = 4030;
    player->give(Equip, kSpear, 1);
    player->give(EquipFragment, kShards, 100);
    player->give(Money, eUserAttr_Money, 100'000'000);
    // The spear was given just now and is therefore the last in the list.
    const std::int64_t spear = (*player)[kEquips].end()[-1].iId;
    const auto shards = [&] {
        const auto stacks = (*player)[kEquipFragments];
        return int{std::ranges::find(stacks, kShards, &Stack::m_iTempleteId)->m_iNum};
    };
    // Taken after the gifts and before any spending, so these are the amounts that must come back.
    const int money = player->money(eUserAttr_Money), sycee = player->money(eUserAttr_Sycee), had = shards();
    const auto ask = [&](int command, const auto&... fields) {
        const CreateSocketBuf request(fields...);
        EXPECT_EQ(realm->answer(*player, command, ReadBuf(request.f_GetBuf())), OR_Succeed) << command;
    };
    ask(CS_EquipIntensifyOneKey, spear, std::int16_t{90});
    // Each of the three ways to pay is used three times.
    for (const auto cost : {EquipPool::Money, EquipPool::Sycee, EquipPool::Fragments})
        for (int times = 0; times < 3; ++times) ask(CS_EquipStarsup, spear, static_cast<std::uint8_t>(cost));
    // Makes sure that something was spent at all; otherwise the equalities below would hold for
    // doing nothing.
    EXPECT_LT(player->money(eUserAttr_Money), money);
    ask(CS_Recycle, static_cast<std::uint8_t>(Equip), std::array<i64, 5>{i64{spear}});
    EXPECT_EQ(player->money(eUserAttr_Money), money);
    EXPECT_EQ(player->money(eUserAttr_Sycee), sycee);
    EXPECT_EQ(shards(), had);
}

TEST_F(TrainingTest, ARefusalSaysWhatHasFailed) {
    openHero(hero(1), Inten);
    touch("CardProperty/AddExp");
    // Hearing the request without the server's own answer lets the test reply with an error of its
    // choice; the tip must name both the action and the reason.
    game.hear(CS_CardLvUp);
    game.answer(CS_CardLvUp, eOR_CardError);
    EXPECT_EQ(tips(), std::vector{"Thăng cấp thất bại: " + f_GetError(eOR_CardError)});
}

struct FateTest : PageFixture {};

TEST_F(FateTest, ItsNameIsReadOnceWhateverStandsBehindIt) {
    use(tables::m_CardSC, "1204@,Triệu Vân@,0@,5");
    use(tables::m_CardFateSC, "1204@,@,0@,0@,1;2;3;4");
    std::string rows;
    // The braces take the columns between name and description, so the first word is the name. The
    // description repeats it with a colon and a space, with a wide colon, with a colon alone, or
    // not at all; the page must show "Công" each time.
    for (const auto* text : {"1@,Gió{}Gió: Công|", "2@,Gió{}Gió：Công|", "3@,Gió{}Gió:Công|", "4@,Gió{}Công"})
        rows += fmt::format(fmt::runtime(text), "@,4@,@,0@,0@,0@,0@,0@,0@,0@,0@,");
    use(tables::m_CardFateDataSC, rows);
    open(f_GetCardBox(1204, CardBoxOpenType::handbook));
    for (int fate = 0; fate < 4; ++fate)
        EXPECT_EQ(widget(fmt::format("CardProperty/Fates/{}/Desc", fate))->text(), "Công") << fate;
}

struct NewcomersGroundTest : PlayedFixture {
    NewcomersGroundTest() : PlayedFixture(1) {}
};

TEST_F(NewcomersGroundTest, NothingIsSaidOfItsPlacesBeforeTheyAreKnown) {
    open(UIPageName::TariningPage);
    // The question is heard but the line breaks before the answer, so the page is open and knows
    // nothing of its places. Touching the button must then add no tip.
    game.hear(CS_TacticalTransInfo);
    game.hangUp();
    app.advance(0.5);
    const auto told = tips();
    touch("TariningPage/BtnTrain");
    EXPECT_EQ(tips(), told);
    comeBack();
    EXPECT_EQ(answer(CS_TacticalTransInfo), OR_Succeed);
    // Only the answer after the return brings the places, all 20 of them.
    EXPECT_EQ(widget("TariningPage/Places")->children().size(), 20U);
}
}  // namespace
