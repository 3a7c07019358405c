#include <set>

#include "boot/PlayFixture.h"
#include "core/data/DataPool.h"
#include "core/data/UserData.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/LocalDataTools.h"
#include "dungeon/GuidancePool.h"
#include "engine/MainLoop.h"
#include "framework/util/BaseTools.h"

namespace {
// Somebody who has never played: he touches what he is led to, closes what lies in his way, goes on to the
// next fight, and looks after his heroes when he has lost one.
struct NewcomerTest : PlayFixture {
    NewcomerTest() {
        GloConfig::glo_StarGuidance = true;
        logIn("minh");
        EXPECT_TRUE(choosesRole());
        touch("CreateRolePage/BtnBeginGame");
    }

    static int level() { return DataPool::m_UserData->f_GetProperty(eUserAttr_Level); }
    bool tries(const std::string& path, double seconds = .6) {
        const auto there = widget(path);
        if (!there || !there->shown()) return false;
        touch(path);
        app.advance(seconds);
        return until([] { return !isOpen("WaitTipPage"); });
    }
    bool triesOneOf(std::initializer_list<const char*> paths) {
        return std::ranges::any_of(paths, [this](const char* path) { return tries(path); });
    }
    // The place on a map where he stands, if it is on that one.
    static std::string current(std::string_view map) {
        for (int number = 0; const auto cell = widget(fmt::format("{}/{}", map, number)); ++number)
            if (cell->isOn("current") || cell->find("Place")->isOn("current"))
                return fmt::format("{}/{}/Place", map, number);
        return {};
    }

    void goOn() {
        app.advance(.6);
        if (isOpen("LoadingPage")) return;
        if (RuntimeValues::m_curScene == EM_Scene::BattleMain)  // he has seen enough
            uiMessages().f_Broadcast(UIMessageDef::UI_SHOWLASTTURN);
        if (tries("DialogPage/BtnSkip")) return;
        if (const auto hand = widget("CommonUI/Guidance"); hand && hand->active()) return follow(hand);
        if (triesOneOf({"LevelUpPage/BtnClose", "BattleFinishPage/MaskClose", "DungeonFirstWinPage/BtnClose",
                        "LevelGiftPage/BtnClose", "GainEquipShowPage/Btn_Exit", "ShopPage/BtnReturn",
                        "LineUpPage/BtnBack", "DungeonChallengePage/BtnFight"}))
            return;
        if (DataPool::m_GuidancePool->IsEnter) return;
        if (isOpen("DungeonTollgatePageNew")) return fightNext();
        if (isOpen("DungeonChapterPageNew"))
            tries(current("DungeonChapterPageNew/Chapters"));
        else
            tries("MainMenu/Btn_Dungeon");
    }
    // After each new step he closes the game, and comes back.
    void follow(const Ref<SceneObject>& hand) {
        const int step = DataPool::m_GuidancePool->iGuidanceID;
        click(hand);
        if (!steps_.insert(step).second) return;
        app.advance(.6);
        end();
        start();
        touch("LoginPage/BtnLogin");
        EXPECT_TRUE(plays()) << step;
    }
    void fightNext() {
        const auto next = current("DungeonTollgatePageNew/Tollgates");
        if (next.empty()) return void(tries("DungeonTollgatePageNew/BtnBack"));
        if (std::exchange(fought_, next) != next) return void(tries(next));
        fought_.clear();
        tries("DungeonTollgatePageNew/BtnBack");
        tries("DungeonChapterPageNew/BtnBack");
        trainHeroes();
    }
    void trainHeroes() {
        ++trained_;
        tries("LevelGiftPage/BtnClose");
        tries("MainMenu/BtnRecruitCard");
        while (tries("ShopPage/ObjRecruitContent/BtnOnce", 4) && tries("GainEquipShowPage/Btn_Exit")) {
        }
        tries("GetWayPage/BtnClose");
        tries("ShopPage/BtnReturn");
        tries("LevelGiftPage/BtnClose");
        tries("MainMenu/BtnClothArray");
        for (int place = 0; place < 3; ++place) {
            tries(fmt::format("LineUpPage/Places/{}", place));
            tries("SelectCardPage/List/0/BtnFight");
            tries("LineUpPage/BtnEquipOneKey");
            if (tries("LineUpPage/BtnIntenOneKey")) tries("PopupMenuPage/Btn1", 2);
            tries("LineUpPage/ModelPoint");
            if (tries("CardProperty/UpBtn"))
                while (!isOpen("GetWayPage") && level() > heroLevel()) tries("CardProperty/AddExp");
            tries("GetWayPage/BtnClose");
            tries("CardProperty/ExitBtn");
        }
        tries("LineUpPage/BtnBack");
    }
    static int heroLevel() {
        return BaseTools::f_ToNumber<int>(widget("CardProperty/ShowLv")->text().substr(3)).value_or(0);
    }

    std::string fought_;
    int trained_ = 0;
    std::set<int> steps_;  // that he was led to
};

TEST_F(NewcomerTest, IsLedUntilHeCanGoAlone) {
    const double began = MainLoop::instance().realTime();
    while (level() < 10) {
        goOn();
        ASSERT_LT(MainLoop::instance().realTime(), began + 400) << "stuck at level " << level();
    }
    EXPECT_EQ(LocalDataTools::f_GetLocalData(EM_LocalDataType::FirstGuidance), 1023)
        << "he was led to the end of all that his level has";
    EXPECT_EQ(trained_, 1) << "the first great foe can be beaten by whoever looks after his heroes";
}
}  // namespace
