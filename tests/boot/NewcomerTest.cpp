/*
 * Plays as somebody new until his level or the step he was led to is the wanted one. playUntil
 * calls goOn over and over, and each call deals with what is open at that moment: a dialog first,
 * then the guiding hand, then pages to close, then the next fight. A step followed for the first
 * time may bring a Mishap, and a fight that he comes back to unchanged sends him to train his
 * heroes. The tests differ in the state set on the server and in the mishap.
 */
#include <functional>
#include <set>

#include "boot/PlayFixture.h"
#include "core/data/UserData.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/LocalDataTools.h"
#include "dungeon/GuidancePool.h"
#include "engine/MainLoop.h"
#include "framework/util/BaseTools.h"

namespace {
// What befalls somebody after each step that he was led to for the first time.
enum Mishap { None, GameClosed, ConnectionLost, PageLeft };

// Somebody who has never played: he touches what he is led to, closes what lies in his way, goes on to the
// next fight, and looks after his heroes when he has lost one.
struct NewcomerTest : PlayFixture {
    explicit NewcomerTest(std::string_view beginning = "grown=1", Mishap mishap = GameClosed)
        : mishap_(mishap) {
        servers->set(beginning);
        GloConfig::glo_StarGuidance = true;
        logIn("minh");
        EXPECT_TRUE(choosesRole());
        touch("CreateRolePage/BtnBeginGame");
    }

    static int level() { return DataPool::m_UserData->f_GetProperty(eUserAttr_Level); }
    // False if the widget is missing or hidden, and then nothing was touched, but also if
    // WaitTipPage stays open after the touch.
    bool tries(const std::string& path, double seconds = .6) {
        const auto there = widget(path);
        if (!there || !there->shown()) return false;
        touch(path);
        app.advance(seconds);
        return until([] { return !isOpen("WaitTipPage"); });
    }
    // Stops at the first path that works, so the order of the list is its priority.
    bool triesOneOf(std::initializer_list<const char*> paths) {
        return std::ranges::any_of(paths, [this](const char* path) { return tries(path); });
    }
    // The place on a map where he stands, if it is on that one. Only what is in sight has its cells.
    static std::string current(std::string_view map) {
        // The map's page must be open, as its widget isn't checked here. The mark may be on the
        // cell or on its Place.
        for (const auto& cell : widget(map)->children())
            if (cell->find("Place") && (cell->isOn("current") || cell->find("Place")->isOn("current")))
                return fmt::format("{}/{}/Place", map, cell->name());
        return {};
    }

    void goOn() {
        app.advance(.6);
        if (isOpen("LoadingPage")) return;
        // No return after this, so that the same call can still close what the end of the fight
        // opens.
        if (RuntimeValues::m_curScene == EM_Scene::BattleMain)  // he has seen enough
            uiMessages().f_Broadcast(UIMessageDef::UI_SHOWLASTTURN);
        if (tries("DialogPage/BtnSkip") || tries("ChooseAwardPage/Choose2", 4)) return;
        if (const auto hand = widget("CommonUI/Guidance"); hand && hand->active()) return follow(hand);
        if (triesOneOf({"LevelUpPage/BtnClose", "BattleFinishPage/MaskClose", "ArenaFinishPage/MaskClose",
                        "DungeonFirstWinPage/BtnClose", "LevelGiftPage/BtnClose",
                        "GainEquipShowPage/Btn_Exit", "RebelAymyTriggen/Close",
                        "DungeonChallengePage/BtnFight"}))
            return;
        // Guidance is on but no hand shows: he waits for the next call rather than wander off.
        if (DataPool::m_GuidancePool->IsEnter) return;
        if (isOpen("DungeonTollgatePageNew")) return fightNext();
        if (isOpen("DungeonChapterPageNew"))
            tries(current("DungeonChapterPageNew/Chapters"));
        else if (!goesBack())
            tries("MainMenu/Btn_Dungeon");
    }
    bool goesBack() {
        // One page for each call. goOn deals with the two dungeon maps before it comes here; they
        // are listed for follow, which leaves any page.
        return triesOneOf({"DungeonChallengePage/BtnClose", "DungeonTollgatePageNew/BtnBack",
                           "DungeonChapterPageNew/BtnBack", "ShopPage/BtnReturn", "SelectCardPage/BtnBack",
                           "LineUpPage/BtnBack", "BattleFormPage/BtnBack", "ArenaPageNew/Btn_Back",
                           "PatrolPage/BtnReturn", "RebelArmyPage/Btn_Close", "LegionListPage/BackBtn",
                           "LegionMenuPage/BackBtn", "ChallengeMenuPage/BackBtn"});
    }
    void follow(const Ref<SceneObject>& hand) {
        // Read before the click, which may move the guidance on to another step.
        const int step = DataPool::m_GuidancePool->iGuidanceID;
        click(hand);
        // A mishap befalls each step once. When he is led to the same step again, insert finds it
        // known and he gets past it.
        if (!steps_.insert(step).second || mishap_ == None) return;
        if (mishap_ == ConnectionLost) return void(servers->set("drop=game"));
        app.advance(mishap_ == PageLeft ? .05 : .6);  // the former is before a hand shows there
        if (mishap_ == PageLeft) return void(goesBack());
        end();
        start();
        touch("LoginPage/BtnLogin");
        EXPECT_TRUE(plays()) << step;
    }
    void fightNext() {
        const auto next = current("DungeonTollgatePageNew/Tollgates");
        if (next.empty()) return void(tries("DungeonTollgatePageNew/BtnNext"));
        // The first try at a place stores it and fights. After a victory another place is current,
        // so he fights again; after a defeat the same one comes back, equals fought_, and he goes
        // to train.
        if (std::exchange(fought_, next) != next) return void(tries(next));
        // Forgotten, so that he tries this place again after the training instead of training once
        // more.
        fought_.clear();
        tries("DungeonTollgatePageNew/BtnBack");
        tries("DungeonChapterPageNew/BtnBack");
        trainHeroes();
    }
    void trainHeroes() {
        ++trained_;
        tries("LevelGiftPage/BtnClose");
        tries("MainMenu/BtnRecruitCard");
        // Recruits until the button or the page with the gain fails him.
        while (tries("ShopPage/ObjRecruitContent/BtnOnce", 4) && tries("GainEquipShowPage/Btn_Exit")) {
        }
        tries("GetWayPage/BtnClose");
        tries("ShopPage/BtnReturn");
        tries("LevelGiftPage/BtnClose");
        tries("MainMenu/BtnClothArray");
        for (int place = 0; place < 6; ++place) {
            tries(fmt::format("LineUpPage/Places/{}", place));
            tries("SelectCardPage/List/0/BtnFight");
            tries("LineUpPage/BtnEquipOneKey");
            if (tries("LineUpPage/BtnIntenOneKey")) tries("PopupMenuPage/Btn1", 2);
            tries("LineUpPage/ModelPoint");
            // Feeds the hero until he has the player's level, or until a page opens that offers
            // more of what has run out. The pages are asked first, before the label is read.
            if (tries("CardProperty/UpBtn"))
                while (!isOpen("GetWayPage") && !isOpen("BuyGoodOnekeyPage") && level() > heroLevel())
                    tries("CardProperty/AddExp");
            triesOneOf({"GetWayPage/BtnClose", "BuyGoodOnekeyPage/BtnCancelBuy"});
            tries("CardProperty/ExitBtn");
        }
        tries("LineUpPage/BtnBack");
    }
    static int heroLevel() {
        // Skips the words before the number, as in "Lv 12", which gives 12. The label must have a
        // digit, or substr throws.
        const auto text = widget("CardProperty/ShowLv")->text();
        return BaseTools::atoi(text.substr(text.find_first_of("0123456789")));
    }

    static std::string top() {
        const auto pages = zqUIManage::GetInstance().f_GetInView();
        return pages.empty() ? "no page" : pages.back()->object().name();
    }
    static int ledTo() { return LocalDataTools::f_GetLocalData(EM_LocalDataType::FirstGuidance); }
    // The condition is asked before the first step, and the time only after each goOn. A failed
    // ASSERT_LT leaves just this method, so the test's own checks still run.
    void playUntil(const std::function<bool()>& reached) {
        const double began = MainLoop::instance().realTime();
        while (!reached()) {
            goOn();
            ASSERT_LT(MainLoop::instance().realTime(), began + 400)
                << "stuck at level " << level() << ", led to " << ledTo() << ", on " << top();
        }
    }

    Mishap mishap_;
    std::string fought_;
    int trained_ = 0;
    std::set<int> steps_;  // that he was led to
};

// Runs with the default mishap, so the game is closed and started again after each new step.
TEST_F(NewcomerTest, IsLedUntilHeCanGoAlone) {
    playUntil([] { return ledTo() == 1023; });
}

struct CarefulNewcomerTest : NewcomerTest {
    CarefulNewcomerTest() : NewcomerTest("grown=1", None) {}
};
TEST_F(CarefulNewcomerTest, GrowsUpByHimself) {
    playUntil([] { return level() >= 10 && !isOpen("LoadingPage"); });
    EXPECT_EQ(ledTo(), 1023) << "he was led to the end of all that his level has";
    // Each training stands for one fight that he came back to, so these bounds say how often he
    // may lose.
    EXPECT_GE(trained_, 1) << "nobody has asked anything of him";
    EXPECT_LE(trained_, 3) << "great foes can be beaten by whoever looks after his heroes";
}

// One who has come far since he was last led. He is shown all that has opened.
struct LateNewcomerTest : NewcomerTest, testing::WithParamInterface<Mishap> {
    LateNewcomerTest() : NewcomerTest("grown=32", GetParam()) {
        // The base constructor has just touched BtnBeginGame. From here the server is told that
        // step 1023 is behind him, so that only later ones remain.
        EXPECT_TRUE(until([] { return isOpen("LoadingPage"); }));
        GameSocket::GetInstance().f_SendBuf(CS_SetNewbieStep, CreateSocketBuf(1023));
    }
};
TEST_P(LateNewcomerTest, IsLedToTheEndWhateverBefallsHim) {
    playUntil([] { return ledTo() == 2030; });
}
INSTANTIATE_TEST_SUITE_P(Newcomer, LateNewcomerTest, testing::Values(GameClosed, ConnectionLost, PageLeft));

struct ExperiencedTest : NewcomerTest {
    ExperiencedTest() : NewcomerTest("level=32", None) {}
};
TEST_F(ExperiencedTest, IsOnlyLedToWhatHeHasNotSeen) {
    constexpr int kFirst = 2027, kLast = 2030;
    playUntil([] { return ledTo() == kLast; });
    // The set is ordered, so its first step is the smallest and speaks for all the others.
    EXPECT_GE(*steps_.begin(), kFirst);
}
}  // namespace
