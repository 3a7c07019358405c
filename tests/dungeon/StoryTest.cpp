/*
 * Runs the dialogue of one tollgate from a few table rows written here. A broadcast event of the
 * fight makes the pool choose lines, DialogPage types them, and DIALOGSTARBATTLE lets the fight go
 * on; hear() follows that path for one event, hearAll() for a whole fight. The config of the
 * current fight and the debug switch are static, so the destructor puts them back for the tests
 * that follow.
 */
#include "core/PageFixture.h"
#include "core/data/UserData.h"
#include "core/ui/UIMessageDef.h"
#include "dungeon/DialogPool.h"
#include "dungeon/DungeonPool.h"
#include "tables/DungeonTables.h"
#include "tables/GeneralTables.h"

namespace {
constexpr int kVillage = 101, kBandit = 9001;

struct StoryTest : PageFixture {
    StoryTest() {
        // id, tollgate, when, of whom, speaker, model, side, words
        use(tables::m_DungeonDialogSC,
            "1@,101@,1@,0@,Lan@,0@,2@,Giặc đến!|2@,101@,1@,0@,Minh@,0@,1@,Đi "
            "thôi!|3@,101@,2@,0@,Lan@,0@,2@,Thắng "
            "rồi!|4@,101@,3@,9001@,Giặc@,0@,1@,Hự...|5@,101@,4@,0@,Minh@,0@,1@,Viện binh!");
        // The 5 at the end is the id of the dialogue line "Viện binh!".
        use(tables::m_PlotSC, "1@,101@,1@,2@,1@,5");  // with the second round
        RuntimeValues::m_CurBattleConfig = {.m_eBattleType = eFight_DungeonMain, .m_iTollgateId = kVillage};
    }
    ~StoryTest() override {
        RuntimeValues::m_CurBattleConfig = {};
        DialogPool::DebugSwitch = false;
    }

    static void begin() { DataPool::m_DialogPool->f_UpdateCurDialogData(RuntimeValues::m_CurBattleConfig); }
    // What is said until the fight goes on.
    std::string hear(std::string_view when, int what = 0) {
        // Counting begins before the broadcast, or the message would be missed when there is
        // nothing to say.
        const auto goesOn = count(uiMessages(), UIMessageDef::DIALOGSTARBATTLE);
        uiMessages().f_Broadcast(when, what);
        app.advance(0);
        std::string said;
        while (isOpen("DialogPage")) {
            EXPECT_EQ(*goesOn, 0);
            touch("DialogPage/MaskNext");  // completes the line
            said += widget("DialogPage/Content")->text();
            touch("DialogPage/MaskNext");
        }
        app.advance(0);
        // Exactly one message, also when nothing was said: without it the fight would stand still,
        // and a second would start it twice.
        EXPECT_EQ(*goesOn, 1);
        return said;
    }
    std::string hearAll(int stars) {
        // The stars are told before begin(), so that the lines are chosen with them known.
        game.say(SC_DungeonFinish, kVillage, static_cast<std::uint8_t>(stars), u8{0});
        begin();
        auto all = hear(UIMessageDef::UI_DIALOG_BATTLESTART);
        for (const int round : {1, 2, 3}) all += hear(UIMessageDef::UI_PLOT_CHECK, round);
        // The bandit dies twice, yet his line may be heard once.
        for (int dead = 0; dead < 2; ++dead) all += hear(UIMessageDef::UI_DIALOG_ROLEBEFOREDEATH, kBandit);
        return all + hear(UIMessageDef::UI_DIALOG_BATTLEFINISH);
    }
};

TEST_F(StoryTest, TheStoryIsToldOnce) {
    auto& fight = RuntimeValues::m_CurBattleConfig;
    // With 0 stars the fight isn't won, so the closing line is held back and can still be told
    // after the next one.
    EXPECT_EQ(hearAll(0), "Giặc đến!Đi thôi!Viện binh!Hự...");
    EXPECT_EQ(hearAll(3), "Thắng rồi!") << "who tries again knows how it begins";
    fight.m_bIsHandle = true;
    EXPECT_EQ(hearAll(3), "");
    // The switch overrides both what was already told and m_bIsHandle, which is still set, but not
    // the battle type changed below.
    DialogPool::DebugSwitch = true;
    EXPECT_EQ(hearAll(3), "Giặc đến!Đi thôi!Viện binh!Hự...Thắng rồi!");
    fight.m_eBattleType = eFight_Arena;
    EXPECT_EQ(hearAll(3), "");
}

TEST_F(StoryTest, WordsAreTypedAndCanBeLeftOut) {
    begin();
    uiMessages().f_Broadcast(UIMessageDef::UI_DIALOG_BATTLESTART);
    app.advance(0);
    app.advance(.1);
    const auto text = widget("DialogPage/Content")->text();
    // The text begins and ends like the whole line without being equal to it: the part not yet
    // typed is already there, set apart by something in between.
    EXPECT_TRUE(text.starts_with("Giặ") && text.ends_with("n!") && text != "Giặc đến!") << text;
    app.advance(1);
    EXPECT_EQ(widget("DialogPage/Content")->text(), "Giặc đến!");
    EXPECT_EQ(widget("DialogPage/Speaker")->text(), "Lan");
    touch("DialogPage/BtnSkip");
    // Skipping also leaves out the second line, "Đi thôi!".
    EXPECT_FALSE(isOpen("DialogPage"));

    DialogPool::DebugSwitch = true;
    begin();
    uiMessages().f_Broadcast(UIMessageDef::UI_DIALOG_BATTLESTART);
    app.advance(0);
    RuntimeValues::m_curScene = EM_Scene::Login;
    app.advance(.1);
    EXPECT_FALSE(isOpen("DialogPage")) << "he has been logged out";
}
}  // namespace
