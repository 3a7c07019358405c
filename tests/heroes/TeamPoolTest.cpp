/*
 * Checks what the client works out from the server's messages about lineup, reinforcements,
 * equipment and goods: who stands where, which fates hold, how strong a hero is, what could be
 * worn better and which red dots light. The fixture fills small tables and then says the loading
 * messages, so each test starts from the same four heroes. A test changes that state with further
 * messages and asks the pools again. Tables are put in place before the message or question that
 * needs them.
 */
#include "core/PoolFixture.h"
#include "core/data/UserData.h"
#include "equipment/EquipTools.h"
#include "heroes/BattleFormPool.h"
#include "heroes/CardPool.h"
#include "heroes/ShopLotteryPool.h"
#include "heroes/TeamRedPoint.h"
#include "items/BaseGoodsPool.h"
#include "tables/EquipTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "tables/ShopTables.h"

namespace {
// The player is hero 1. Triệu Vân, 2, fights beside him and carries a sword and a treasure.
struct TeamPoolTest : PoolFixture {
    static constexpr int kSword = 3000, kSpear = 3001, kHelmet = 3002, kPearl = 5010;
    TeamPool& team = *DataPool::m_TeamPool;

    // Cards come before the formation that names them by id. Hero 2 ends up with 207 attack: 100
    // of his own, 50 + 5 * 10 from the sword at level 6, and 7 from the treasure. Heroes 3 and 4
    // stand nowhere.
    TeamPoolTest() {
        use(tables::m_CardSC,
            "1000@,Lan@,1@,5|1204@,Triệu Vân@,0@,5@,0@,2@,100|1205@,Trương Phi@,0@,4@,0@,2|1302@,Chu "
            "Du@,0@,3");
        use(tables::m_EquipSC,
            "3000@,Kiếm@,0@,4@,@,1@,0@,0@,1@,50@,10|3001@,Thương@,0@,5@,@,1|3002@,Mũ@,0@,4@,@,3");
        use(tables::m_TreasureSC, "5010@,Ngọc@,0@,4@,@,5@,1@,7");
        game.say(SC_CardInit, kLoaded, 4, hero(1, 1000, 44), hero(2, 1204, 30), hero(3, 1205, 1),
                 hero(4, 1302, 1));
        game.say(SC_EquipInfo, kLoaded, 3, piece(21, kSword, 6), piece(22, kSpear, 1), piece(23, kHelmet, 1));
        TreasurePoolDT pearl{};
        pearl.iId = 31;
        pearl.m_iTempleteId = kPearl;
        pearl.m_lvIntensify = 1;
        game.say(SC_TreasureInfo, kLoaded, 1, pearl);
        game.say(SC_FormationInfo, kLoaded, 2, place(0, 1), place(3, 2, {i64{21}, {}, {}, {}, i64{31}}));
    }

    static CardPoolDT hero(std::int64_t id, int card, int level) {
        CardPoolDT hero;
        hero.iId = id;
        hero.m_iTempleteId = card;
        hero.m_iLv = level;
        return hero;
    }
    static EquipPoolDT piece(std::int64_t id, int equip, int level) {
        EquipPoolDT piece;
        piece.iId = id;
        piece.m_iTempleteId = equip;
        piece.m_lvIntensify = level;
        return piece;
    }
    // A hero id of 0 empties the place. The slots of worn count from part 1, so the treasure of
    // part 5 has index 4.
    static TeamPoolDT place(int position, std::int64_t hero, std::array<i64, 7> worn = {}) {
        return {u8(position), {hero}, worn};
    }
    static BaseGoodsPoolDT goods(std::int64_t id, int goods, int num) { return {{id}, {goods}, {num}}; }
};

TEST_F(TeamPoolTest, TheServerSaysWhoStandsWhereAndWearsWhat) {
    EXPECT_EQ(team.f_GetFormationPosCardPoolDT(3)->iId, 2);
    EXPECT_EQ(team.f_GetFormationPosCardPoolDT(1), nullptr);
    EXPECT_EQ(team.f_GetHowEquip(21), "Triệu Vân");
    EXPECT_EQ(team.f_GetHowEquip(31), "Triệu Vân");
    EXPECT_EQ(team.f_GetHowEquip(0), "");

    // This pointer is kept across the next message on purpose: the entry is changed in place, so
    // whoever holds it sees the place become empty.
    const auto* shown = team.f_GetForId(3);
    game.say(SC_FormationInfo, kChanged, 2, place(3, 0), place(1, 3));
    EXPECT_EQ(shown->m_CardPoolDT(), nullptr);
    EXPECT_EQ(team.f_GetTeamPoolDTForEquip(21), nullptr);
    EXPECT_EQ(team.f_GetFormationPosCardPoolDT(1)->iId, 3) << "a place that was empty";

    // Hero 4 only reinforces: f_CheckHaveCardForTemp counts him, f_CheckInTeamByKeyId does not.
    // Card 1204 has left the lineup and counts no longer, though the player still owns him.
    game.say(SC_ReinforceInfo, std::array<i64, 6>{i64{0}, i64{4}});
    EXPECT_TRUE(team.f_CheckHaveCardForTemp(1302));
    EXPECT_FALSE(team.f_CheckInTeamByKeyId(1302));
    EXPECT_FALSE(team.f_CheckHaveCardForTemp(1204));
}

TEST_F(TeamPoolTest, FatesHoldWithTheRightPartners) {
    // Seven ids are listed, but the 0 is skipped, so six fates are left.
    use(tables::m_CardFateSC, "1204@,@,0@,0@,1;2;3;4;5;0;6");
    // Type 4 asks for heroes, 6 for equipment, 8 for a treasure. All the heroes named must be
    // there, while one of the pieces is enough: fate 3 holds with the sword 3000 alone. A lone 0
    // asks for nobody, so fate 6 holds.
    use(tables::m_CardFateDataSC,
        "1@,@,4@,1000;1302|2@,@,4@,1000;1205|3@,@,6@,3002;3000|4@,@,6@,3002|5@,@,8@,5010;0|6@,@,4@,0");
    const auto holding = [this](std::int64_t id) {
        std::string holding;
        for (const auto& fate : team.f_GetCardFate(*DataPool::m_CardPool->f_GetForId(id)))
            holding += fate.isOk ? std::to_string(fate.m_CardFateDataDT->iId) : "-";
        return holding;
    };
    EXPECT_EQ(holding(2), "--3-56");
    // Card 1302 as a reinforcement completes fate 1, whose other partner, card 1000, is the
    // player.
    game.say(SC_ReinforceInfo, std::array<i64, 6>{i64{4}});
    EXPECT_EQ(holding(2), "1-3-56");
    game.say(SC_FormationInfo, kChanged, 1, place(3, 0));
    EXPECT_EQ(holding(2), "------") << "only in the lineup";
}

TEST_F(TeamPoolTest, WhatAHeroWearsAndHisFriendsMakeHimStronger) {
    EXPECT_EQ(team.f_GetCardAllProperty(*DataPool::m_CardPool->f_GetForId(2)).f_GetProperty(1),
              100 + 100 + 7);
    // Attack is the only property in these tables, and each point is worth 3.
    EXPECT_EQ(team.f_GetTotalBattlePower(), 3 * 207);

    use(tables::m_SetEquipSC, "1@,@,3000@,3010@,3002@,3011@,1@,1000@,1@,5000");
    use(tables::m_MasterSC, "1@,1@,1@,1@,300|2@,1@,9@,1@,10000|3@,3@,1@,1@,70");
    use(tables::m_AuraCampSC, "1@,2@,1@,1;5#2;4|2@,2@,2@,1;50");
    game.say(SC_FormationInfo, kChanged, 1, place(3, 2, {i64{21}, {}, i64{23}, {}, i64{31}}));
    // Sword and helmet are two pieces of the set and bring 1000; the stage with 5000 is not
    // reached. The aura has one hero of kind 2, which gives 5 and not 50.
    EXPECT_EQ(team.f_GetCardAllProperty(*DataPool::m_CardPool->f_GetForId(2)).f_GetProperty(1),
              207 + 1000 + 5);
    EXPECT_EQ(f_GetMasterLevel(EM_MasterType::EquipIntensify, *team.f_GetForId(3)), -1)
        << "he lacks two pieces";
    use(tables::m_BattleFormationsSC, "1@,0@,@,0@,@,109@,2@,1@,4|2@,0@,@,0@,@,109@,2@,1@,400");
    game.say(SC_BattleForm, 1);
    // Hero 4 stands nowhere and has no attack of his own, yet shares what holds for all: 5 from
    // the aura and 4 from the first star. The second star, with 400, is not lit yet.
    EXPECT_EQ(team.f_GetCardAllProperty(*DataPool::m_CardPool->f_GetForId(4)).f_GetProperty(1), 9);
}

TEST_F(TeamPoolTest, OneKeyPutsOnWhatIsBetter) {
    const auto ids = [this](int position) {
        return fmt::format("{}", fmt::join(team.f_GetEquipOneKey(*team.f_GetForId(position)), " "));
    };
    // One number for each part, 0 where nothing better is free. The spear has quality 5 against
    // the sword's 4, the helmet fills an empty part, and the treasure is already worn.
    EXPECT_EQ(ids(3), "22 0 23 0 0 0");
    EXPECT_EQ(ids(0), "22 0 23 0 0 0") << "what another one wears stays with him";
    game.say(SC_FormationInfo, kChanged, 1, place(3, 2, {i64{22}, {}, i64{23}}));
    // The new formation leaves out the treasure, so it is free again and is offered for part 5.
    EXPECT_EQ(ids(3), "0 0 0 0 31 0");
}

TEST_F(TeamPoolTest, AHeroLearnsFromGoodsThatThePlayerCanPayFor) {
    // Reaching level 31 takes 250 experience for a hero of this quality.
    use(tables::m_CarLvUpSC, "31@,0@,0@,0@,0@,0@,0@,0@,250");
    use(tables::m_BaseGoodsSC,
        "10@,@,0@,0@,@,0@,0@,@,0@,6@,100@,1|11@,@,0@,0@,@,0@,0@,@,0@,6@,500@,2|12@,@,0@,0@,@,0@,0@,@,0@,5@,"
        "900@,0");
    const auto& zhao = *DataPool::m_CardPool->f_GetForId(2);
    // Food costs as much money as it gives experience, and the player must own more than that: 300
    // is refused for three hundreds, 301 will do. Two hundreds and a five hundred cost 700, since
    // the small food is eaten first. The nine goods of id 12 are of another type and never help,
    // as the third case shows.
    const struct {
        int hundreds, fiveHundreds, money;
        bool can;
    } cases[] = {
        {3, 0, 300, false}, {3, 0, 301, true}, {2, 0, 9999, false}, {2, 1, 700, false}, {2, 1, 701, true}};
    for (const auto& [hundreds, fiveHundreds, money, can] : cases) {
        game.say(SC_ItemInfo, kLoaded, 3, goods(1, 12, 9), goods(2, 11, fiveHundreds),
                 goods(3, 10, hundreds));
        game.say(SC_UserAttr, 1, UserAttrMsg{u8{eUserAttr_Money}, {money}});
        EXPECT_EQ(f_CheckTeamCardIsCanLvUp(zhao), can) << hundreds << " " << fiveHundreds << " " << money;
    }
    EXPECT_FALSE(f_CheckTeamCardIsCanLvUp(*DataPool::m_CardPool->f_GetForId(1))) << "the player himself";
    use(tables::m_CarLvUpSC, "31@,0@,0@,0@,0@,0@,0@,0@,350");
    // Three stacks would give 300 of the 350 needed, so the fourth must be counted as well. The
    // 701 money of the last case covers the 400.
    game.say(SC_ItemInfo, kLoaded, 4, goods(2, 10, 1), goods(3, 10, 1), goods(4, 10, 1), goods(5, 10, 1));
    EXPECT_TRUE(f_CheckTeamCardIsCanLvUp(zhao)) << "from all his stacks, though not at once";
}

TEST_F(TeamPoolTest, OpenPlacesWaitForHeroes) {
    EXPECT_TRUE(f_CheckForceRedPoint());
    // Hero 3 is named twice to fill the third place as well, so that no open place is left empty.
    // The player's own hero is at level 44.
    game.say(SC_ReinforceInfo, std::array<i64, 6>{i64{3}, i64{4}, i64{3}});
    EXPECT_FALSE(f_CheckForceRedPoint()) << "the fourth place opens at level 45, and nobody is left";
    EXPECT_FALSE(f_CheckTeamPoolDTRedPoint(nullptr, 1));
}

TEST_F(TeamPoolTest, ABetterCopyCanTakeTheirPlaceButNobodyStandsTwice) {
    auto& cards = *DataPool::m_CardPool;
    auto evolved = hero(5, 1204, 1), second = hero(6, 1204, 1);
    evolved.m_iEvolveId = 120401;
    game.say(SC_CardInit, kGained, 2, evolved, second);
    game.say(SC_ReinforceInfo, std::array<i64, 6>{i64{3}});
    const auto ids = [](const CardPool::List& heroes) {
        std::string ids;
        for (const auto* hero : heroes) ids += std::to_string(hero->iId);
        return ids;
    };
    // Heroes 5 and 6 are copies of card 1204, who stands in the lineup, so they are left out here.
    // They may come in only when hero 2 himself is the one replaced; replacing hero 3 does not
    // admit them.
    EXPECT_EQ(ids(cards.f_GetCardLeft()), "4");
    EXPECT_EQ(ids(cards.f_GetCardLeft(cards.f_GetForId(2))), "456");
    EXPECT_EQ(ids(cards.f_GetCardLeft(cards.f_GetForId(3))), "4");
    EXPECT_EQ(ids(cards.f_GetCopies(1204)), "6") << "only those into whom nothing was put";
    // The second argument leaves out one hero by id, here the last copy there was.
    EXPECT_EQ(ids(cards.f_GetCopies(1204, 6)), "");
    EXPECT_EQ(ids(cards.f_GetCopies(1205)), "") << "he stands by";
}

TEST_F(TeamPoolTest, RedDotsSayWhatCanBeDone) {
    use(tables::m_BattleFormationsSC, "1@,0@,@,0@,@,109@,2@,1@,4");
    game.say(SC_BattleForm, 0);
    EXPECT_EQ(reddot(EM_ReddotMsgType::BattleForm_CanAct), 0);
    // The first star costs two goods of id 109, exactly what is given here.
    game.say(SC_ItemInfo, kGained, 1, goods(1, 109, 2));
    EXPECT_EQ(reddot(EM_ReddotMsgType::BattleForm_CanAct), 1);
    game.say(SC_ItemRemove, std::int64_t{1});
    EXPECT_EQ(reddot(EM_ReddotMsgType::BattleForm_CanAct), 0);

    // The second column is the wait in minutes. 660 seconds are past the 600 of the first lottery,
    // while 1190 are ten short of the 1200 of the second.
    use(tables::m_ShopLotterySC, "1@,10|2@,20");
    const auto drawn = [&](int lottery, int seconds) {
        return ShopLotteryPoolDT{u8(lottery), {5}, {game.serverTime - seconds}};
    };
    game.say(SC_ShopLotteryInfo, kLoaded, 2, drawn(1, 660), drawn(2, 1190));
    EXPECT_EQ(reddot(EM_ReddotMsgType::NorAdmiralFree), 1);
    EXPECT_EQ(reddot(EM_ReddotMsgType::GenAdmiralFree), 0);
    app.advance(21);
    EXPECT_EQ(reddot(EM_ReddotMsgType::GenAdmiralFree), 1) << "time alone brings it";
}
}  // namespace
