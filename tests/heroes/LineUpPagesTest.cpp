/*
 * Changes the lineup, its stand-by heroes and its equipment, and compares what the client promised
 * or shows with what the servers made of it. Requests go out by touch or directly through the team
 * pool, and answer() yields the result before anything is compared. Several tests cut the
 * connection between a request and its answer. After that the client has to agree with the server
 * again, without repeating what arrived or announcing what did not happen.
 */
#include <numeric>
#include <set>

#include "core/data/UserData.h"
#include "core/util/GameTools.h"
#include "heroes/CardPool.h"
#include "heroes/FateTripParam.h"
#include "heroes/LineUpParams.h"
#include "heroes/PageNames.h"
#include "standin/PlayedFixture.h"

namespace {
// The lineup is changed by touches, and the small servers follow.
struct LineUpPagesTest : PlayedFixture {
    TeamPool& team = *DataPool::m_TeamPool;

    int money() const { return DataPool::m_UserData->f_GetProperty(eUserAttr_Money); }
    // Collects the fates that are fulfilled now. As a set it counts a fate shared by several
    // heroes once, and lets two moments be compared.
    std::set<int> fates() const {
        std::set<int> holding;
        for (const auto* hero : team.f_GetHeroes())
            for (const auto& [fate, isOk] : team.f_GetCardFate(*hero))
                if (isOk) holding.insert(fate->iId);
        return holding;
    }
};

TEST_F(LineUpPagesTest, ThePlayerReadsBeforehandWhatAHeroBrings) {
    int brought = 0;
    // 1 to 5 are places in the lineup and -1 stands for the first stand-by place. So 3 becomes
    // SelectCardParam{3, -1} and -1 becomes {0, 0}.
    for (const int place : {1, 2, 3, 4, 5, -1}) {
        const auto* replaced = SelectCardParam{std::max(place, 0), place < 0 ? 0 : -1}.f_GetHero();
        for (const auto* hero : DataPool::m_CardPool->f_GetCardLeft(replaced)) {
            // Fates, promise and power have to be taken before the hero is put in, because they
            // describe the lineup without him.
            const auto before = fates();
            const int promised = team.f_GetFatesWith(*hero, replaced, place);
            const int power = team.f_GetPowerWith(*hero, place, place < 0 ? 0 : -1);
            // An ASSERT in here leaves only this lambda; the test itself goes on after a failure.
            const auto put = [&](std::int64_t id) {
                place < 0 ? team.f_ChangeReinforce(0, id, {}) : team.f_ChangeTeamCard(place, id, {});
                ASSERT_EQ(answer(place < 0 ? CS_ReinforceFight : CS_FormationChangeCard), OR_Succeed);
            };
            put(hero->iId);
            const auto after = fates();
            EXPECT_EQ(team.f_GetTotalBattlePower(), power) << hero->m_CardDT()->szName << " at " << place;
            // Counts only fates that have newly begun. Those lost with the replaced hero are not
            // set against them.
            const auto begun = std::ranges::count_if(after, [&](int fate) { return !before.contains(fate); });
            EXPECT_EQ(begun, promised) << hero->m_CardDT()->szName << " at " << place;
            brought += promised;
            // Restores the former hero, or empties the place with 0, so that the next candidate is
            // measured against the same lineup.
            put(replaced ? std::int64_t{replaced->iId} : 0);
        }
    }
    // Without a single promised fate the comparisons above would hold as 0 == 0 and prove nothing.
    EXPECT_GT(brought, 0);
}

TEST_F(LineUpPagesTest, WhoMakesTheLineupStrongestStandsFirst) {
    player->give(EM_ResourceType::Card, 1104, 500);
    tellGifts();
    ASSERT_GT(DataPool::m_CardPool->f_Count(), 500) << "they come in several packets";
    const SelectCardParam place{3, -1};
    int most = 0;
    // The best power is worked out over all candidates, independently of the page's sorting, and
    // the first row must then reach it.
    for (const auto* hero : DataPool::m_CardPool->f_GetCardLeft(place.f_GetHero()))
        most = std::max(most, team.f_GetPowerWith(*hero, place.position, place.standBy));
    open(place);
    touch("SelectCardPage/List/0/BtnFight");
    ASSERT_EQ(answer(CS_FormationChangeCard), OR_Succeed);
    EXPECT_EQ(team.f_GetTotalBattlePower(), most);
}

TEST_F(LineUpPagesTest, OneKeyBringsAllEquipmentToOneLevelForWhatItHasSaid) {
    player->give(EM_ResourceType::Money, eUserAttr_Money, 50'000'000);
    tellGifts();
    open(LineUpPageParam{3});
    const auto levels = [this] { return team.f_GetForId(3)->f_GetLevels(EM_MasterType::EquipIntensify); };
    const auto before = levels();
    const int had = money();
    touch("LineUpPage/BtnIntenOneKey");
    ASSERT_TRUE(isOpen("PopupMenuPage"));
    touch("PopupMenuPage/Btn1");
    // One confirmation leads to one command for each piece, and the levels are final only after
    // the last answer.
    for (std::size_t piece = 0; piece < before.size(); ++piece)
        ASSERT_EQ(answer(CS_EquipIntensifyOneKey), OR_Succeed);
    const auto after = levels();
    EXPECT_GT(after[0], before[0]);
    EXPECT_EQ(std::ranges::count(after, after[0]), std::ssize(after));
    EXPECT_LT(money(), had);

    const auto sum = [](const auto& all) { return std::accumulate(all.begin(), all.end(), 0); };
    // Looked up anew at each call, because the widget is gone three seconds later.
    const auto shown = [this] { return widget("LineUpPage/ModelPoint/Growth"); };
    ASSERT_TRUE(shown());
    // From levels 1, 2, 3, 4 to 5, 5, 5, 5 the page would have to show 20 - 10 = 10 steps.
    EXPECT_EQ(shown()->number("steps"), sum(after) - sum(before));
    app.advance(3);
    EXPECT_FALSE(shown());
}

// Runs the same test with both values of behind; the offer to strengthen has to appear either way.
struct BetterPieceTest : LineUpPagesTest, testing::WithParamInterface<double> {};
INSTANTIATE_TEST_SUITE_P(, BetterPieceTest, testing::Values(0, 0.5));

TEST_P(BetterPieceTest, IsOfferedToBeStrengthenedWhenItIsWeakerAtFirst) {
    behind = GetParam();
    player->give(EM_ResourceType::Money, eUserAttr_Money, 50'000'000);
    player->give(EM_ResourceType::Equip, 3045, 1);
    tellGifts();
    open(LineUpPageParam{3});
    touch("LineUpPage/BtnEquipOneKey");
    ASSERT_EQ(answer(CS_FormationChangeEquipOneKey), OR_Succeed);
    ASSERT_TRUE(isOpen("PopupMenuPage"));
    touch("PopupMenuPage/Btn1");
    EXPECT_EQ(answer(CS_EquipIntensifyOneKey), OR_Succeed);
}

TEST_F(LineUpPagesTest, WhoOwnsNothingIsNotPraisedForIt) {
    // The hero keeps place 3 but wears nothing any more, before the pieces themselves are removed.
    game.say(SC_FormationInfo, kChanged, 1, TeamPoolDT{u8{3}, (*player)[kLineup].find(3)->m_iCardId, {}});
    // Walks over a copy of the list, since each message takes a piece out of the pool's own one.
    for (const auto* piece : std::vector(DataPool::m_EquipPool->f_GetAll()))
        game.say(SC_EquipRemove, piece->iId);
    for (const auto* piece : std::vector(DataPool::m_TreasurePool->f_GetAll()))
        game.say(SC_TreasureRemove, piece->iId);
    open(LineUpPageParam{3});
    touch("LineUpPage/BtnEquipOneKey");
    EXPECT_EQ(tips(), std::vector<std::string>{"Bạn chưa có trang bị nào để mặc"});
}

TEST_F(LineUpPagesTest, WhoStandsByIsWithdrawnAndCanBeLinedUpAgain) {
    const auto standBy = [this] { return std::int64_t{team.m_ReinforceCardId()[0]}; };
    open(LineUpPageParam{eFormationPos_Reinforce});
    // The stand-by place may be empty at the start, and then somebody is put there first so that
    // there is a hero to withdraw.
    if (!standBy()) {
        touch("LineUpPage/StandBy/0");
        touch("SelectCardPage/List/0/BtnFight");
        ASSERT_EQ(answer(CS_ReinforceFight), OR_Succeed);
    }
    const auto* hero = DataPool::m_CardPool->f_GetForId(standBy());
    ASSERT_TRUE(hero);
    // Tells whether the hero can be chosen again, that is, whether he is among those not lined up.
    const auto left = [&] {
        const auto all = DataPool::m_CardPool->f_GetCardLeft(nullptr);
        return std::ranges::find(all, hero) != all.end();
    };
    EXPECT_FALSE(left());
    touch("LineUpPage/StandBy/0/BtnDown");
    ASSERT_EQ(answer(CS_ReinforceFight), OR_Succeed);
    EXPECT_EQ(standBy(), 0);
    EXPECT_TRUE(left());
    EXPECT_FALSE(widget("LineUpPage/StandBy/0/BtnDown")->active());
}

TEST_F(LineUpPagesTest, WhoIsDraggedToAnothersSpotChangesPlacesWithHim) {
    open(UIPageName::ClothArrayPage);
    const auto hero = widget("ClothArrayPage/Role0/Model");
    const auto from = hero->onScreen({0, -80});
    const auto spot = [&](int i) { return widget("ClothArrayPage/Spot" + std::to_string(i))->onScreen(); };
    // The finger takes hold of the model away from its origin, so it is moved by the distance
    // between the spots and not to the spot itself.
    const Point way{spot(4).x - spot(0).x, spot(4).y - spot(0).y};
    app.press(from);
    // Moves in ten parts, as a drag would, instead of one jump.
    for (int step = 1; step <= 10; ++step)
        app.moveTo({from.x + way.x * step / 10, from.y + way.y * step / 10});
    app.release({from.x + way.x, from.y + way.y});
    app.advance(1);
    touch("ClothArrayPage/BtnClose");
    // Places 0 and 4 have changed their numbers and the others stay. The order is sent when the
    // page closes.
    const std::array<u8, 6> order{u8{4}, u8{1}, u8{2}, u8{3}, u8{0}, u8{5}};
    game.expect(CS_FightPos, order);
    EXPECT_FALSE(isOpen("ClothArrayPage"));

    // The order was sent but not confirmed, so the client has to send it again after coming back.
    // Once SC_FightPos has confirmed it, a second loss must not cause a third sending.
    game.hangUp();
    comeBack();
    app.advance(1);
    game.expect(CS_FightPos, order);
    game.say(SC_FightPos, order);
    game.hangUp();
    comeBack();
    app.advance(1);
    EXPECT_EQ(game.timesHeard(CS_FightPos), 2) << "it has arrived";
}

TEST_F(LineUpPagesTest, AfterALostConnectionNoBondBeginsAnew) {
    open(LineUpPageParam{eFormationPos_Reinforce});
    touch("LineUpPage/StandBy/0");
    touch("SelectCardPage/List/0/BtnFight");
    // The request is taken but left unanswered, so the hero has not been lined up and no bond may
    // be shown. The selection page stays open for another try.
    game.hear(CS_ReinforceFight);
    game.hangUp();
    app.advance(0.5);
    EXPECT_FALSE(tips().empty());
    comeBack();
    app.advance(1);
    EXPECT_FALSE(isOpen(FateTripParam::page));
    touch("SelectCardPage/List/0/BtnFight");
    EXPECT_EQ(answer(CS_ReinforceFight), OR_Succeed);
    EXPECT_FALSE(isOpen("SelectCardPage"));
}

TEST_F(LineUpPagesTest, WhatHasWorkedIsNotCalledAFailureWhenItsAnswerIsLost) {
    player->give(EM_ResourceType::Money, eUserAttr_Money, 50'000'000);
    player->give(EM_ResourceType::Equip, 3045, 1);
    tellGifts();
    struct Deed {
        std::vector<std::string> touches;
        int command;
    };
    const std::vector<Deed> deeds{
        {{"LineUpPage/BtnChange", "SelectCardPage/List/0/BtnFight"}, CS_FormationChangeCard},
        {{"LineUpPage/BtnEquipOneKey"}, CS_FormationChangeEquipOneKey},
        {{"LineUpPage/BtnIntenOneKey", "PopupMenuPage/Btn1"}, CS_EquipIntensifyOneKey}};
    open(LineUpPageParam{3});
    for (const auto& [touches, command] : deeds) {
        // Lets the earlier tips pass, so that the list below holds only what this deed has caused.
        app.advance(3);
        for (const auto& widget : touches) touch(widget);
        lose(command);
        EXPECT_EQ(tips(), std::vector<std::string>{"Mất kết nối đến máy chủ"}) << command;
        comeBack();
        app.advance(1);
        EXPECT_FALSE(isOpen("SelectCardPage"));
        // The server carried out the deed although its answer was lost, so the client's record
        // must match the server's byte for byte. The comparison needs the pool to know every place
        // of the lineup.
        for (const auto& place : (*player)[kLineup])
            EXPECT_EQ(std::memcmp(&place, team.f_GetForId(place.iId), sizeof place), 0) << command;
    }
}
}  // namespace
