/*
 * Plays recorded fights in the battle scene and checks that each comes to the same end, whatever
 * the speed, the length of a frame or the disturbance. A test first lets the server tell a fight,
 * then begin() builds the scene and starts it, pass() runs frames and tell() sends what the
 * buttons would send. The end is recognised by the FIGHTPAUSE message, which is counted in ends.
 * What the health panels show at the end is compared as text by seen().
 */
#include "battle/BattleDataPool.h"
#include "battle/BattleMain.h"
#include "battle/FightFixture.h"
#include "battle/FightState.h"
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/LocalDataTools.h"
#include "dungeon/DungeonPool.h"
#include "framework/ui/zqUIManage.h"
#include "heroes/CardPool.h"
#include "tables/HeroTables.h"

namespace {
// The battle scene has just come in.
struct ReplayTest : FightFixture {
    // Counts FIGHTPAUSE since the last begin(). A pause sent by a test counts as well, so such a
    // test has to set it back to 0 before it resumes.
    std::shared_ptr<int> ends;

    ~ReplayTest() override {
        zqUIManage::GetInstance().f_Clear();
        RuntimeValues::m_curScene = EM_Scene::Login;
        MainLoop::instance().advance(3);  // the end of the last fight, which leads nowhere now
        RuntimeValues::m_CurBattleConfig = {};
        RuntimeValues::mLevelUpPageParam.reset();
    }

    // It can be called again within a test: the scene and pages of the fight before are removed
    // first, or find() could meet the old ones. The counter is renewed before the battle starts,
    // so it belongs to this fight alone.
    void begin() {
        if (const auto before = SceneObject::root()->find("BattleMain")) before->destroyNow();
        zqUIManage::GetInstance().f_Clear();
        SceneObject::create("scenes/BattleMain", SceneObject::root());
        RuntimeValues::m_curScene = EM_Scene::BattleMain;
        ends = count(uiMessages(), UIMessageDef::FIGHTPAUSE);
        f_BeginBattle(GameSocket::GetInstance().f_GetLogins());
    }

    // Runs until the time is used up or the fight has ended, whichever comes first. With 0 seconds
    // no frame runs, and once ends is above zero further calls do nothing.
    void pass(double seconds, double frame) {
        for (; seconds > 0 && *ends == 0; seconds -= frame) MainLoop::instance().frame(frame);
    }
    static void tell(std::string_view message, const Value& data = {}) {
        uiMessages().f_Broadcast(message, data);
    }

    // The three brothers stand together.
    static FightResult fightOfTwelve(unsigned seed = 1) {
        // The order of the ids gives the places, from 0 to 5, and everybody has level 40.
        const auto team = [](std::initializer_list<int> ids) {
            Lineup lineup;
            for (const int id : ids)
                lineup.push_back(hero(static_cast<int>(lineup.size()), *tables::m_CardSC.f_GetSC(id), 40));
            return lineup;
        };
        return fight(team({1202, 1203, 1204, 1200, 1205, 1201}), team({1100, 1103, 1107, 1400, 1409, 1105}),
                     seed);
    }

    // What the player reads of everybody: health, anger and what acts on him.
    static std::vector<std::string> seen() {
        std::vector<std::string> all;
        for (const auto& panel : SceneObject::root()->find("HPPanel")->children()) {
            // Health is written with five decimals, so tiny differences from adding up other frame
            // lengths do not make two equal endings look different.
            auto text = fmt::format("{:.5f} {}", panel->number("health"), panel->number("anger"));
            for (int i = 0; i < 4; ++i) text += ' ' + panel->find(fmt::format("Buf{}", i))->text("sprite");
            all.push_back(text);
        }
        return all;
    }
    // Of those with whom it began.
    static int fallen(int side, const FightRecord& record) {
        const auto panels = SceneObject::root()->find("HPPanel")->children();
        int count = 0;
        // The panels stand in the order of the record's roles, so one index serves both.
        for (std::size_t i = 0; i < panels.size(); ++i)
            count += record.roles[i].place / 6 == side && !record.f_IsHidden(i) &&
                     panels[i]->number("health") == 0;
        return count;
    }
};

TEST_F(ReplayTest, EndsAsTheServerSaysAtEverySpeedAndWithEverySkip) {
    constexpr double kLongest = 1000;
    for (unsigned seed = 0; seed < 6; ++seed) {
        const int level = 1 + below(80);
        const auto defender = heroes(level);
        auto attacker = heroes(level);
        // A line-up has at least one hero, so front() is there. He may be the same hero as one
        // already in the team.
        attacker.push_back(heroes(level).front());
        attacker.back().since = 1 + below(4);  // a friend who joins him
        const auto result = fight(attacker, defender, seed);
        const auto record = read(result);
        game.say(SC_FightRet, result.record);

        // The first showing runs undisturbed in long frames. Its end is checked against the
        // server's result and then serves as the measure for the others.
        begin();
        pass(kLongest, .3);
        ASSERT_EQ(*ends, 1);
        const auto whole = seen();
        EXPECT_EQ(fallen(0, record), result.dead);
        EXPECT_EQ(fallen(1, record) == std::ssize(defender), result.isWin);

        // The fight is not told again, as the pool still holds it. The skip comes before the first
        // frame, after two seconds or after nine.
        for (const double skipAt : {0., 2., 9.}) {
            begin();
            tell(UIMessageDef::UI_BATTLE_SPEED, 1 + below(3));
            // A frame lasts from .02 to .4 seconds, at one of three speeds, so steps fall together
            // in ever different ways.
            pass(skipAt, .02 * (1 + below(20)));
            tell(UIMessageDef::UI_SHOWLASTTURN);
            pass(20, .02);
            ASSERT_EQ(*ends, 1);
            EXPECT_EQ(seen(), whole) << "skipped after " << skipAt;
        }
    }
}

// Six on each side run past each other, three at a time in a joint skill.
TEST_F(ReplayTest, NobodysNameIsCoveredForLong) {
    game.say(SC_FightRet, fightOfTwelve().record);
    begin();
    std::map<std::pair<std::size_t, std::size_t>, int> covered;  // for so many steps
    int longest = 0;
    while (*ends == 0) {
        // Just one frame, so that each position is looked at.
        pass(.02, .02);
        const auto all = SceneObject::root()->find("HPPanel");
        const auto panels = all->children();
        for (std::size_t a = 0; a < panels.size(); ++a)
            for (std::size_t b = 0; b < a; ++b) {
                const auto &one = *panels[a], &other = *panels[b];
                const auto top = [](const SceneObject& panel) {
                    return panel.position().y - panel.number("lift");
                };
                // Only panels that are fully visible can cover each other, and they do so when
                // they are closer than 55 in height and 130 in width.
                const bool covers = all->active() && one.alpha() == 1 && other.alpha() == 1 &&
                                    std::abs(top(one) - top(other)) < 55 &&
                                    std::abs(one.position().x - other.position().x) < 130;
                auto& steps = covered[{a, b}];
                // The count starts again as soon as the two part, so only uninterrupted covering
                // adds up.
                steps = covers ? steps + 1 : 0;
                longest = std::max(longest, steps);
            }
    }
    // Five steps of .02 seconds are a tenth of a second.
    EXPECT_LE(longest, 5);
}

TEST_F(ReplayTest, NothingDisturbsAJointSkill) {
    const auto isJoined = [] { return zqUIManage::GetInstance().f_CheckUIIsOpen("FitSkillPage"); };
    // Starts the fight again and stops .2 seconds into its first joint skill. The ASSERT leaves
    // only this lambda, not the test that calls it.
    const auto untilJoined = [&] {
        begin();
        while (*ends == 0 && !isJoined()) pass(.02, .02);
        pass(.2, .02);
        ASSERT_TRUE(isJoined());
    };
    game.say(SC_FightRet, fightOfTwelve().record);
    begin();
    pass(1000, .3);
    const auto whole = seen();

    // A map runs in the order of its names, not in the order written here, so each case has to
    // restore what the next one needs. Whatever happens, the fight must end like the undisturbed
    // one, even if the server tells another fight meanwhile.
    for (const auto& [what, happens] : std::map<std::string, std::function<void()>>{
             {"faster", [] { tell(UIMessageDef::UI_BATTLE_SPEED, 3); }},
             {"skipped", [] { tell(UIMessageDef::UI_SHOWLASTTURN); }},
             {"skipped twice",
              [&] {
                  // The second skip arrives while the first may still be at work, and must not end
                  // the fight twice.
                  tell(UIMessageDef::UI_SHOWLASTTURN);
                  pass(.1, .02);
                  tell(UIMessageDef::UI_SHOWLASTTURN);
              }},
             {"held up",
              [&] {
                  tell(UIMessageDef::FIGHTPAUSE);
                  pass(.02, .02);
                  // The pause has raised ends, which stops pass(), so the frames are run directly.
                  // For ten seconds the joint skill must stay open, then the counter is set back
                  // before the fight resumes.
                  for (int i = 0; i < 100; ++i) MainLoop::instance().frame(.1);
                  EXPECT_TRUE(isJoined());
                  *ends = 0;
                  tell(UIMessageDef::FIGHTRESUME);
              }},
             {"the line is cut", [&] { game.hangUp(); }},
             {"another fight is told", [&] { game.say(SC_FightRet, fightOfTwelve(2).record); }}}) {
        // Told anew for each case, because one of them leaves another fight in the pool and one
        // cuts the line.
        game.say(SC_FightRet, fightOfTwelve().record);
        untilJoined();
        happens();
        pass(3, .1);
        tell(UIMessageDef::UI_SHOWLASTTURN);
        pass(30, .1);
        EXPECT_EQ(*ends, 1) << what;
        EXPECT_EQ(seen(), whole) << what;
        EXPECT_FALSE(isJoined()) << what;
        // The cut line is followed by a new login, which is taken here before the next case speaks
        // to the game.
        if (what == "the line is cut") game.hear(CS_UserLogin);
    }

    untilJoined();
    click(SceneObject::root()->find("FitSkillPage/Panel"));
    pass(.1, .02);
    EXPECT_FALSE(isJoined()) << "a touch ends it";

    untilJoined();
    tell(UIMessageDef::UI_BATTLE_SPEED, 3);
    SceneObject::root()->find("BattleMain")->destroyNow();  // he is logged out
    // The scene disappears in the middle of a joint skill at speed 3. A frame of .1 must then move
    // the time by about .1, so no changed pace may stay behind in the main loop.
    const double before = MainLoop::instance().time();
    MainLoop::instance().frame(.1);
    EXPECT_NEAR(MainLoop::instance().time() - before, .1, .03) << "time goes on as always";
    EXPECT_EQ(*ends, 0);
}

TEST_F(ReplayTest, WithoutAFightTheWayLeadsOn) {
    begin();
    // Without a fight the scene waits for one: still after 9.5 seconds, no longer after 10.5.
    pass(9.5, .1);
    EXPECT_EQ(*ends, 0);
    pass(1, .1);
    EXPECT_EQ(*ends, 1);

    begin();
    tell(UIMessageDef::UI_SHOWLASTTURN);
    pass(.1, .02);
    EXPECT_EQ(*ends, 1) << "at once when he wants to";

    begin();
    game.hangUp();
    pass(.1, .02);
    EXPECT_EQ(*ends, 1) << "it went with the line";
    game.hear(CS_UserLogin);

    // A broken packet ends the wait within a second, as no fight can come of it.
    game.say(SC_FightRet, 100, 3, u8{1}, u8{2}, u8{3});  // a broken one
    begin();
    pass(1, .1);
    EXPECT_EQ(*ends, 1);
}

TEST_F(ReplayTest, DialogsHoldItUp) {
    const auto result = fight(heroes(30), heroes(30), 1);
    game.say(SC_FightRet, result.record);
    const auto rounds = count(uiMessages(), UIMessageDef::UI_BATTLE_TURNINFOR);
    f_CreateCommonUI();
    RuntimeValues::m_CurBattleConfig = {.m_eBattleType = eFight_DungeonMain, .m_iTollgateId = 101};
    begin();
    // A whole minute passes without a round, because the dialog of this tollgate has to be read
    // first.
    pass(60, .1);
    EXPECT_TRUE(zqUIManage::GetInstance().f_CheckUIIsOpen("DialogPage"));
    EXPECT_EQ(*rounds, 0);
    app.shoot(folder / "dialog.png");
    click(SceneObject::root()->find("DialogPage/BtnSkip"));
    pass(.5, .02);
    EXPECT_EQ(*rounds, 1);
    auto before = seen();
    // A message that pops up holds the fight in the same way, and closing it lets the health and
    // anger change again.
    UI_ShowFailContent("Có tin!");
    pass(60, .1);
    EXPECT_EQ(seen(), before) << "whatever the player has to read";
    f_ClosePage(PopupMenuParams::page);
    pass(3, .1);
    EXPECT_NE(seen(), before);
    tell(UIMessageDef::FIGHTPAUSE);
    pass(.1, .02);
    before = seen();
    // These are 60 seconds, run past pass(), which the pause has stopped.
    for (int i = 0; i < 600; ++i) MainLoop::instance().frame(.1);
    EXPECT_EQ(seen(), before);
    *ends = 0;
    // The counter is back at 0 by now, or the next pass() would return without a frame.
    tell(UIMessageDef::FIGHTRESUME);
    pass(1000, .3);
    EXPECT_EQ(*ends, 1);
}

TEST_F(ReplayTest, WhoSkipsTheEntranceHearsTheEndOfThisFight) {
    const auto hears = [] { return zqUIManage::GetInstance().f_CheckUIIsOpen("DialogPage"); };
    f_CreateCommonUI();
    game.say(SC_FightRet, fightOfTwelve().record);
    // The fight is the same both times and only the tollgate differs, so the speaker shows that
    // the dialog belongs to the current one and not to the one before.
    for (const int tollgate : {101, 65535}) {
        game.say(SC_DungeonFinish, tollgate, u8{3}, u8{0});
        RuntimeValues::m_CurBattleConfig = {.m_eBattleType = eFight_DungeonMain, .m_iTollgateId = tollgate};
        begin();
        // The skip comes before the first frame and takes the entrance with it, but not the dialog
        // at the end, which must open within 30 seconds.
        tell(UIMessageDef::UI_SHOWLASTTURN);
        for (int i = 0; i < 300 && !hears(); ++i) pass(.1, .1);
        ASSERT_TRUE(hears());
        auto& page = *zqUIManage::GetInstance().f_GetUIHandler("DialogPage");
        EXPECT_EQ(page.f_GetObject("Speaker")->text(), tollgate == 101 ? "Hoàng Nguyệt Anh" : "Quan Vũ");
        click(page.f_GetObject("BtnSkip"));
        EXPECT_FALSE(hears());
    }
}

// Whatever the reader lets through can be shown.
TEST_F(ReplayTest, ADamagedFightStillEnds) {
    const auto result = fight(heroes(40), heroes(40), 3);
    ReadBuf message(result.record.f_GetBuf());
    const int length = message.f_ReadInt();
    const auto whole = ZipTools::UnCompressRaw(message.f_ReadEndString(), length);
    int shown = 0;
    for (int i = 0; i < 60; ++i) {
        // Three bytes of the unpacked record get random values, which may happen to equal the old
        // ones. The record keeps its length and is packed again properly, so the damage reaches
        // the reader instead of failing at unpacking.
        auto damaged = whole;
        for (int change = 0; change < 3; ++change)
            damaged[static_cast<std::size_t>(below(whole.size()))] = static_cast<char>(below(256));
        CreateSocketBuf body(static_cast<int>(damaged.size()));
        body.f_AddEndString(ZipTools::Deflate(damaged));
        game.say(SC_FightRet, body);
        // Counts the damaged fights that the reader has accepted. More than ten of the sixty must
        // be, or the test would hardly show any of them.
        shown += !DataPool::m_BattleDataPool->m_IsBroken();
        begin();
        pass(3, .1);
        tell(UIMessageDef::UI_SHOWLASTTURN);
        pass(30, .1);
        ASSERT_EQ(*ends, 1);
    }
    EXPECT_GT(shown, 10);
}

TEST_F(ReplayTest, AFightInWhichNothingHappensEnds) {
    // One role and no steps at all: the end has to come without a round or a cast to lead to it.
    CreateSocketBuf record(FightHeadMsg{}, 1, FightRoleMsg{{0}, {0}, {1204}, {}, {100}, {100}, {}}, 0);
    CreateSocketBuf packed(record.f_GetLen());
    packed.f_AddEndString(ZipTools::Deflate(record.f_GetBuf()));
    game.say(SC_FightRet, packed);
    begin();
    pass(5, .1);
    EXPECT_EQ(*ends, 1);
}

TEST_F(ReplayTest, SpeedAndSkipOpenWithLevelAndVip) {
    // The speeds are the labels after three touches, starting from 1: "×2×3×1" goes through all
    // three, "×2×1×2" lacks the third, and "×1×1×1" does not move.
    struct Case {
        int level, vipPoints;
        FightType fight;
        bool wasWon;
        std::string speeds;  // after each touch
        bool skips;
    };
    // The double speed is missing at level 2 and there at level 3, the triple at level 16 but not
    // at 13. With 200 VIP points even level 1 goes from 1 to 3 and back, without stopping at 2. A
    // tollgate already won can be skipped at level 2.
    for (const auto& [level, vipPoints, type, wasWon, speeds, skips] :
         {Case{2, 0, eFight_DungeonMain, true, "×1×1×1", true},
          Case{3, 0, eFight_DungeonElite, false, "×2×1×2", false},
          Case{12, 0, eFight_Arena, false, "×2×1×2", false},
          Case{13, 0, eFight_DungeonElite, false, "×2×1×2", true},
          Case{16, 0, eFight_Arena, false, "×2×3×1", true},
          Case{1, 200, eFight_DungeonMain, false, "×3×1×3", true}}) {
        // The level to be tested arrives as that of this card, and the VIP points as a user
        // attribute. Both must be there before begin().
        CardPoolDT role{};
        role.iId = 1;
        role.m_iTempleteId = 1000;
        role.m_iLv = level;
        game.say(SC_CardInit, kLoaded, 1, role);
        game.say(SC_UserAttr, 1, UserAttrMsg{{eUserAttr_Vip}, {vipPoints}});
        RuntimeValues::m_CurBattleConfig = {.m_bIsHandle = wasWon, .m_eBattleType = type};
        // The chosen speed is stored and would carry over from the case before, so each one starts
        // from 1.
        LocalDataTools::f_SetLocalData(EM_LocalDataType::Int_BattleSpeed, 1);
        begin();
        const auto touch = [&](const char* button) {
            app.shoot(folder / "battle.png");
            click(SceneObject::root()->find(button));
            app.advance(0);
        };
        std::string shown;
        for (int i = 0; i < 3; ++i) {
            touch("BtnSpeed");
            shown += SceneObject::root()->find("BtnSpeed")->text();
        }
        EXPECT_EQ(shown, speeds) << "level " << level;
        // Counting starts after the touches on the speed. The button sends the skip once where it
        // is open and not at all where it is closed, which compares with the bool as 1 or 0.
        const auto skipped = count(uiMessages(), UIMessageDef::UI_SHOWLASTTURN);
        touch("BtnSkip");
        EXPECT_EQ(*skipped, skips) << "level " << level << ", fight " << type;
    }
}
}  // namespace
