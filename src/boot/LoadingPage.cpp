/*
 * Carries the player from one scene to another behind a progress bar. Opening the page notes both
 * scenes and starts the load; each update then moves the bar, lets the loaded scene in once the
 * game has started too, and ends in arrive or goBack. On the way from the login to the main scene
 * a battle may take over: dream then swaps the target scene and the load while the page stays
 * open.
 */
#include "boot/LoadingPage.h"

#include "battle/BattleDataPool.h"
#include "battle/BattleMain.h"
#include "boot/PageNames.h"
#include "boot/SentLook.h"
#include "core/Messages.h"
#include "core/data/DataPool.h"
#include "core/data/GameConst.h"
#include "core/data/MessageDef.h"
#include "core/net/ChatSocket.h"
#include "core/net/GameSocket.h"
#include "core/net/SocketCommand.h"
#include "core/res/AudioManager.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/util/GameTools.h"
#include "dungeon/DungeonPool.h"
#include "dungeon/Spoils.h"
#include "framework/ui/zqUIHoldPool.h"
#include "framework/util/zqMath.h"
#include "look/Model.h"
#include "tables/DungeonTables.h"
#include "toolkit/RoleLook.h"
#include "ui/PageNames.h"

namespace {
constexpr float kPatience = 30;  // seconds for the server to start the game
constexpr int kFirstTip = 2061, kTips = 24;
constexpr std::array kRunners{1200, 1201, 1203, 1204, 1303, 1400};  // heroes whom everybody knows
}  // namespace

void LoadingPage::f_RegEvent() {
    const auto loadScene = f_Param().scene;
    // The exchange hands the old current scene to m_preScene. mayDream below and goBack both read
    // it, so this step has to come first.
    RuntimeValues::m_preScene = std::exchange(RuntimeValues::m_curScene, loadScene);
    logins = GameSocket::GetInstance().f_GetLogins();
    progress = 0;
    mayDream = loadScene == EM_Scene::GameMain && RuntimeValues::m_preScene == EM_Scene::Login;
    isFallingAsleep = isAskedAgain = false;
    f_Set("Progress", "value", 0.0);
    f_SetText("TextTips", tr(kFirstTip + zqMath::f_GetRand(0, kTips)));
    f_ShowSentLook(*this, "Tex_Bg1",
                   f_OwnPictures({"Tex_LoadingBg", "Tex_LoadingBg2", "Tex_LoadingBg3", "Tex_LoadingBg4",
                                  "Tex_LoadingBg5", "Tex_LoadingBg6"}));
    const auto runner = static_cast<std::size_t>(zqMath::f_GetRand(0, kRunners.size()));
    if (const auto model = f_SetRole("Runner", f_GetLookByCardId(kRunners[runner]))) model->play("Run", true);
    AudioManager::GetInstance().f_StopAudioButtle();
    change = f_LoadScene(loadScene, true);
    if (!isStartGame) f_After(kPatience, &LoadingPage::giveUp);
}

void LoadingPage::f_Update() {
    if (isStartGame && std::exchange(mayDream, false) && f_IsDreamAwaited()) askForDream();
    const double reached = change->progress() >= 0.88 ? 1 : change->progress();
    const double pace = isStartGame ? 0.05 : 0.01;
    // Each update covers a fixed share of what is left. From 0 towards 1, the pace 0.05 needs 69
    // updates to pass 0.97, and 0.01 needs 349. While the load is below 0.88 the goal is its own
    // progress, so a bar that began at 0 can't pass 0.97 yet.
    progress += pace * (reached - progress);
    const bool lacksFiles = f_Param().scene == EM_Scene::GameMain &&
                            zqUIManage::GetInstance().f_CheckUIIsOpen(UIPageName::ForceResLoadPage);
    const bool isReady = progress >= 0.97 && isStartGame && !lacksFiles && !isFallingAsleep;
    f_Set("Progress", "value", isReady ? 1.0 : progress);
    f_SetText("LabelLoading",
              fmt::format("Đang tải...{}%", isReady ? 100 : static_cast<int>(progress * 100)));
    if (isReady) change->release();
    if (change->failed()) return goBack("Không mở được màn chơi. Hãy thử lại.");
    if (!change->finished()) return;
    // A page is made by its first message: the menu in a frame of its own, while this page still covers it.
    auto& pages = zqUIManage::GetInstance();
    const bool isMade = f_Param().scene != EM_Scene::GameMain || pages.f_GetUIHandler(UIPageName::MainMenu);
    if (isMade || !pages.f_SendMsg(UIPageName::MainMenu, "make ready")) arrive();
}

// Newcomers first fight in a dream.
void LoadingPage::askForDream() {
    // Holds isReady back until the answer is in, or the main scene could be entered while the
    // battle is still being asked for.
    isFallingAsleep = true;
    DataPool::m_DungeonPool->f_DungeonChallenge(
        *tables::m_DungeonTollgateSC.f_GetSC(GameConst::PLOT_TOLLGATEID),
        f_Answer(&LoadingPage::dream, &LoadingPage::stayAwake));
}
void LoadingPage::dream() {
    isFallingAsleep = false;
    logins = GameSocket::GetInstance().f_GetLogins();
    // The scene in f_Param decides what arrive does, so from here on it begins a battle rather
    // than opening the menu.
    RuntimeValues::m_curScene = f_Param().scene = EM_Scene::BattleMain;
    change = f_LoadScene(f_Param().scene, true);
}
void LoadingPage::stayAwake(int result) {
    // Only the first missing answer leads to another try. A second one, like a refusal, lets the
    // player go on to the main scene.
    if (f_IsUnanswered(result) && !std::exchange(isAskedAgain, true)) return askForDream();
    isFallingAsleep = false;
    f_AwaitFirstWin(0);
}

void LoadingPage::giveUp() {
    // The timer still fires when the game has started in time, so the flag is looked at again
    // here.
    if (!isStartGame) goBack("Máy chủ không trả lời. Hãy đăng nhập lại.");
}

void LoadingPage::f_ForgetPlayer() {
    ChatSocket::Destroy();
    DataPool::f_InitPool();
    RuntimeValues::f_ReInit();
}

// The scene before still stands.
void LoadingPage::goBack(std::string_view reason) {
    // Put back first, because the test for the login below asks for the scene where the player is
    // now.
    RuntimeValues::m_curScene = RuntimeValues::m_preScene;
    change.reset();
    f_Close();
    UI_ShowFailContent(reason);
    if (RuntimeValues::m_curScene != EM_Scene::Login) return;
    GameSocket::GetInstance().f_Logout();
    f_ForgetPlayer();
    zqUIManage::GetInstance().f_CloseAll(UIPlace::Login);
    f_OpenPage(UIPageName::LoginPage);
}

void LoadingPage::arrive() {
    const auto loadScene = f_Param().scene;
    change.reset();
    zqUIHoldPool::GetInstance().f_ClearHold();  // they went with their scene
    f_ClosePage(TopMoneyParam::page);           // which showed it for one of them
    f_Close();
    if (loadScene == EM_Scene::Login) gameMessages().f_Broadcast(MessageDef::LOADING_LOGIN_SCENE_SUC);
    if (loadScene == EM_Scene::BattleMain) f_BeginBattle(logins);
    if (loadScene != EM_Scene::GameMain) return;
    DataPool::m_BattleDataPool->f_Clear();
    f_OpenPage(UIPageName::MainMenu);
}

static const PageOf<LoadingPage> page(LoadingParam::page, UIPlace::AboveAll);
