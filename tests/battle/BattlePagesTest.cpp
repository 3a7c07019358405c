/*
 * Puts the game into the moment after a fight and checks which page opens, what it shows and where
 * the player goes next. The fixture fills the table rows and the global RuntimeValues; a test then
 * lets the server speak through game.say, opens a page or calls f_BattleFinish, and moves the
 * clock with app.advance. The way home is read from m_curScene, and what the menu is to do there
 * from m_Battle2MenuProcessParam. Messages have to come before the page that shows them is opened,
 * except where a test is about a late one.
 */
#include "battle/AFKPool.h"
#include "battle/BattleDataPool.h"
#include "battle/FightRecord.h"
#include "core/PageFixture.h"
#include "core/data/AwardPool.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "dungeon/DungeonPool.h"
#include "framework/net/ZipTools.h"
#include "pvp/ArenaPool.h"
#include "social/GeneralPlayerPool.h"
#include "tables/DungeonTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "tables/SkillTables.h"
#include "toolkit/BattleFinish.h"

namespace {
// The table row, the battle config, the menu parameters and the result told by win() all carry
// this number, so the result belongs to the fight that is over.
constexpr int kTollgate = 101;

// A fight in the main dungeon is over.
struct BattlePagesTest : PageFixture {
    BattlePagesTest() {
        SceneObject::create("scenes/BattleMain", SceneObject::root());
        use(tables::m_TranslateLanguageSC, "2141@,@,Chưa có kết quả");
        use(tables::m_GameParamSC, "3@,5|5@,10");
        use(tables::m_DungeonTollgateSC, "101@,Cửa ải@,@,@,0@,0@,6");
        RuntimeValues::m_CurBattleConfig = {false, eFight_DungeonMain, 1, kTollgate, 0};
        RuntimeValues::m_Battle2MenuProcessParam = {EM_Battle2MenuType::Dungeon, {1, 1, kTollgate}};
        RuntimeValues::m_sLvInfo.f_UpdateInfo(10, 0);
        RuntimeValues::m_curScene = EM_Scene::BattleMain;
    }
    // RuntimeValues is global and outlives the fixture, so a scene or config left in it would
    // reach the next test.
    ~BattlePagesTest() override { RuntimeValues::f_ReInit(); }

    // Zero stars tell a defeat, as TheDefeatedGetStronger uses it. The stars and the last field
    // travel as single bytes, hence the cast and u8.
    void win(int stars) { game.say(SC_DungeonFinish, kTollgate, static_cast<std::uint8_t>(stars), u8{0}); }
    bool isGoingHome() const { return RuntimeValues::m_curScene == EM_Scene::GameMain; }
};

TEST_F(BattlePagesTest, AFightLeadsToItsResultOrHome) {
    // No result has come yet, so this call starts a wait. After 1.5 seconds it is still open, and
    // a result that comes then is shown.
    f_BattleFinish();
    app.advance(1.5);
    EXPECT_FALSE(isOpen("BattleFinishPage") || isGoingHome());
    win(3);
    app.advance(0.1);
    EXPECT_TRUE(isOpen("BattleFinishPage")) << "a late result is a result";

    f_ClosePage("BattleFinishPage");
    // The first result is taken away, so that the second wait finds nothing.
    DataPool::m_DungeonPool->m_ChallengeFinishRet.reset();
    f_BattleFinish();
    // This is longer than the wait, which then gives up, goes home and shows text 2141 from the
    // fixture's table.
    app.advance(2.1);
    EXPECT_TRUE(isGoingHome());
    EXPECT_EQ(tips(), std::vector<std::string>{"Chưa có kết quả"});
}

TEST_F(BattlePagesTest, TheStoryFightLeadsHome) {
    // No result is told for this fight, and none is waited for: 0.1 seconds are enough to be home.
    // The menu type falls back to None, so the dungeon set by the fixture is not opened again.
    RuntimeValues::m_CurBattleConfig.m_iTollgateId = GameConst::PLOT_TOLLGATEID;
    f_BattleFinish();
    app.advance(0.1);
    EXPECT_TRUE(isGoingHome());
    EXPECT_EQ(RuntimeValues::m_Battle2MenuProcessParam.m_emType, EM_Battle2MenuType::None);
}

TEST_F(BattlePagesTest, AVictoryShowsWhatItHasBrought) {
    game.say(SC_RandAward, int{eAward_Dungeon}, 1, ResourceAwardMsg{{1}, {eUserAttr_Sycee}, {20}});
    win(2);
    open("BattleFinishPage");
    EXPECT_EQ(widget("BattleFinishPage/ExpLabel")->text(), "EXP +300");
    EXPECT_EQ(widget("BattleFinishPage/MoneyLabel")->text(), "480");
    // The stars appear with time. They are numbered from 0, so two stars light Star1 but not
    // Star2, and the rule for the missing one is shown.
    app.advance(1);
    EXPECT_TRUE(widget("BattleFinishPage/StarRule")->active()) << "what the third one takes";
    EXPECT_TRUE(widget("BattleFinishPage/Star1")->active());
    EXPECT_FALSE(widget("BattleFinishPage/Star2")->active());
    EXPECT_EQ(widget("BattleFinishPage/Awards/0/Icon")->text("count"), "20");
    touch("BattleFinishPage/MaskClose");
    EXPECT_TRUE(isGoingHome());
}

TEST_F(BattlePagesTest, AHastyTouchBringsWhatTheVictoryIsWorth) {
    game.say(SC_RandAward, int{eAward_Dungeon}, 1, ResourceAwardMsg{{1}, {eUserAttr_Sycee}, {20}});
    win(3);
    open("BattleFinishPage");
    // The page has had no time to show everything. The first touch only completes it, with the
    // third star and the award, and the second one leaves.
    touch("BattleFinishPage/MaskClose");
    EXPECT_FALSE(isGoingHome());
    EXPECT_TRUE(widget("BattleFinishPage/Star2")->active());
    EXPECT_EQ(widget("BattleFinishPage/Awards/0/Icon")->text("count"), "20");
    touch("BattleFinishPage/MaskClose");
    EXPECT_TRUE(isGoingHome());
}

TEST_F(BattlePagesTest, AVictoryOnTheLadderLeadsToItsCardsAndOnHoweverLongTheyLie) {
    auto& players = *DataPool::m_GeneralPlayerPool;
    // The level is ten times the id, 70 for Minh and 80 for Lan, so the label on the page tells
    // which of them it has taken.
    for (const auto& [id, name] : {std::pair(7, "Minh"), std::pair(8, "Lan")}) {
        players.f_AddPlayer(id, UserViewMsg{{}, {}, {}, {}, name});
        players.f_AddPlayer(id, UserExtraMsg{{static_cast<std::int16_t>(10 * id)}, {}, {}, {}, {}});
    }
    // Player 7 is challenged, but the answer names Lan. The page has to follow the answer and show
    // level 80, not the 70 of the one who was challenged.
    DataPool::m_ArenaPool->f_ArenaChallenge({{7}, {4}}, false, {});
    game.say(SC_ArenaRet, ArenaRetMsg{{1}, {5}, {4}, {}, {}, "Lan"});
    open("ArenaFinishPage");
    EXPECT_EQ(widget("ArenaFinishPage/Level_Enemy")->text(), "Cấp 80") << "she has taken that rank meanwhile";

    touch("ArenaFinishPage/MaskClose");
    const ResourceAwardMsg sycee{{1}, {eUserAttr_Sycee}, {20}};
    game.say(SC_ArenaChooseAward, ArenaChooseAwardMsg{{1}, {sycee, sycee, sycee}});
    // Even 150 seconds without a choice lead nowhere. Only after a card is touched does the page
    // go home, within four seconds.
    app.advance(150);
    EXPECT_FALSE(isGoingHome());
    touch("ChooseAwardPage/Choose1");
    app.advance(4);
    EXPECT_TRUE(isGoingHome());
}

TEST_F(BattlePagesTest, TheDefeatedGetStronger) {
    win(0);
    use(tables::m_TranslateLanguageSC, "2254@,@,Hết 20 hiệp");
    // The page takes this flag as the reason for the defeat, shows text 2254 for it and clears it,
    // so that a later defeat does not repeat it.
    RuntimeValues::m_LastFightIsTimeOut = true;
    open("BattleFinishPage");
    EXPECT_FALSE(widget("BattleFinishPage/WinPage")->active());
    EXPECT_EQ(widget("BattleFinishPage/WhyLost")->text(), "Hết 20 hiệp");
    EXPECT_FALSE(RuntimeValues::m_LastFightIsTimeOut) << "he is told once";
    // The button leads home and leaves BattleLose with the number 2, from which the menu can tell
    // which button was touched.
    touch("BattleFinishPage/BtnEquipIntensify");
    EXPECT_TRUE(isGoingHome());
    EXPECT_EQ(RuntimeValues::m_Battle2MenuProcessParam.m_emType, EM_Battle2MenuType::BattleLose);
    EXPECT_EQ(RuntimeValues::m_Battle2MenuProcessParam.m_Params, std::vector{2});
}

TEST_F(BattlePagesTest, TheStatisticsSayWhoDidWhat) {
    use(tables::m_CardSC, "1204@,Quan Vũ@,0@,5");
    use(tables::m_MonsterSC, "9001@,Giặc@,2");
    // Places 0 to 5 are the player's side and 6 to 11 the enemy's, so place 7 puts the foe into
    // EnemyList.
    const FightRoleMsg hero{{0}, {0}, {1204}, {}, {100}, {100}, {}},
        foe{{7}, {1}, {9001}, {}, {100}, {100}, {}};
    // One bit for each role, counted from 0: bit 2 hides the third role, the second hero below. As
    // no step lets him enter, OwnList has no second row.
    constexpr int kNeverEntered = 1 << 2;
    CreateSocketBuf record(FightHeadMsg{{}, {}, {kNeverEntered}, {}}, 3, hero, foe, hero, 6);
    // Hits count for whoever cast last. Role 0 casts and role 1 loses 30, which gives Quan Vũ 30
    // damage, and the heal gives him 5. The burn of 50 is nobody's damage. Then role 1 casts, and
    // its critical hit of 12 counts for Giặc.
    for (const auto& [kind, role, value] : {std::tuple{eStep_Cast, 0, 1},
                                            {eStep_Hurt, 1, 30},
                                            {eStep_Heal, 0, 5},
                                            {eStep_Burn, 1, 50},
                                            {eStep_Cast, 1, 1},
                                            {eStep_Crit, 0, 12}})
        record.f_Add(
            FightStepMsg{{static_cast<std::uint8_t>(kind)}, {static_cast<std::uint8_t>(role)}, {value}});
    // A fight travels as the length of the unpacked record, followed by the packed bytes up to the
    // end.
    CreateSocketBuf packed(record.f_GetLen());
    packed.f_AddEndString(ZipTools::Deflate(record.f_GetBuf()));
    game.say(SC_FightRet, packed);
    open("BattleDataPag");
    const auto seen = [&](const std::string& list) {
        const auto role = widget("BattleDataPag/" + list + "/0");
        return std::vector{role->find("Name")->text(), role->find("Damage")->text(),
                           role->find("Healed")->text()};
    };
    EXPECT_EQ(seen("OwnList"), (std::vector<std::string>{"Quan Vũ", "30", "5"}));
    EXPECT_EQ(seen("EnemyList"), (std::vector<std::string>{"Giặc", "12", "0"}));
    EXPECT_FALSE(SceneObject::root()->find("BattleDataPag/OwnList/1"));
}

TEST_F(BattlePagesTest, IdleHeroesEarn) {
    RuntimeValues::m_curScene = EM_Scene::GameMain;
    // The last two numbers are experience and money for a minute: 2 and 30. The rate for an hour
    // is therefore 30 * 60 = 1.800.
    use(tables::m_AFKConfigSC, "1@,0@,2@,30");
    use(tables::m_GameParamSC, "107@,12");
    at({2026, 3, 1, 12, 0});
    game.say(SC_AFKInfo, 50);
    open("AFKPInfoPage");
    touch("AFKPInfoPage/BtnGet");
    EXPECT_EQ(game.timesHeard(CS_AFKGetAward), 0) << "nothing is earned in the first minute";

    // Only whole minutes count: 90 * 2 = 180 experience, and the 59 seconds add nothing.
    game.say(SC_AFKInfo, 90 * 60 + 59);
    app.advance(1.1);
    EXPECT_EQ(widget("AFKPInfoPage/ExpSum")->text(), "180");
    EXPECT_EQ(widget("AFKPInfoPage/MoneyRate")->text(), "+1.800/giờ");
    touch("AFKPInfoPage/BtnGet");
    game.expect(CS_AFKGetAward);
    // The award and the new idle time of zero are told before the answer to the request, so the
    // page must already show 0 once the answer is in. The money is 90 * 30 = 2.700.
    game.say(SC_AFKGetAward, 180, 2700);
    game.say(SC_AFKInfo, 0);
    game.answer(CS_AFKGetAward);
    EXPECT_EQ(widget("AFKPInfoPage/MoneySum")->text(), "0");
    EXPECT_EQ(widget("GainAwardShowPage/CommonItemGrid/1/Icon")->text("count"), "2.700");

    // Eight hours are 480 minutes, and the 50 adds half again. Money is 1'000'000 * 480 * 1.5 =
    // 720'000'000, while the experience would exceed an int and stops at its maximum.
    AFKConfigDT generous{};
    generous.iExp = 2'000'000'000;
    generous.iMoney = 1'000'000;
    const auto award = f_GetAFKAward(generous, 8 * 3600, 50);
    EXPECT_EQ(int{award.exp}, std::numeric_limits<int>::max());
    EXPECT_EQ(int{award.money}, 720'000'000);

    // Parameter 107 was set to 12 above and limits the idle time in hours, so 100 hours count as
    // 12.
    game.say(SC_AFKInfo, 100 * 3600);
    EXPECT_EQ(DataPool::m_AFKPool->afkTime(), 12 * 3600);
}
}  // namespace
