/*
 * Runs the page on which a player is matched with an enemy and sent into the fight, for any mode
 * that describes itself through f_Mode. A match goes from match through onMatched and showEnemy to
 * countDown, which opens the battle scene; a refusal or a missing enemy leaves that path by
 * endMatch. While isMatching_ is set, f_Show changes nothing. One timer_ serves first the tips and
 * then the countdown, so the old one has to be stopped before the new one starts.
 */
#include "pvp/CrossBattlePage.h"

#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "engine/MainLoop.h"
#include "look/Effect.h"
#include "pvp/CrossFighter.h"
#include "shop/ShopMutiParam.h"
#include "social/PlayerCard.h"
#include "toolkit/EnoughMoney.h"

namespace {
constexpr int kBusy = 1015;
constexpr double kSeek = 1;      // seconds at least until the enemy shows,
constexpr int kShowEnemy = 3;    // and then until the fight
constexpr int kStreakMost = 10;  // wins in a row that bring more

// The side is the start of each part's name: "Self" fills SelfIcon and SelfPlayerName, "Enemy"
// their counterparts.
void showFighter(UIPart& part, const std::string& side, const CrossFighter& fighter) {
    part.f_SetRole(side + "Icon", fighter.look);
    part.f_SetText(side + "PlayerName", fighter.name);
    part.f_SetText(side + "ServerInfo", fmt::format("{}  Cấp {}", fighter.server, fighter.level));
    part.f_SetText(side + "PlayerPower", f_GetPowerText(fighter.power));
}
}  // namespace

void CrossBattlePage::f_CustomAwake() {
    f_RegClickEvent({{"BtnMatch", &CrossBattlePage::match},
                     {"MatchMask", [](UIPart&, SceneObject&) { Ui_Trip(tr(kBusy)); }},
                     {"BtnBuyTimes", &CrossBattlePage::buyTimes},
                     {"BtnShop", &CrossBattlePage::openShop},
                     {"BtnRank", &CrossBattlePage::openRank},
                     {"BtnHelp", &CrossBattlePage::help}});
    f_ShowOn(f_Mode().timesUpdate);
    f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
}

void CrossBattlePage::f_RegEvent() {
    constexpr int kOpensAt = 1011;
    if (!f_CheckIsOpensystem(f_Mode().system, kOpensAt)) return f_Close();
    // With no match running this still puts the page in its idle state: mask off, texts empty,
    // money on view.
    endMatch();
    f_Every(1, &CrossBattlePage::showWhyNoMatch);
}
void CrossBattlePage::f_Ask() { f_Mode().pool.f_BattleInit(f_Told(&CrossBattlePage::f_Show)); }

void CrossBattlePage::f_Show() {
    if (isMatching_) return;  // the server tells already what the fight has brought
    constexpr int kTimesLeft = 1013;
    const auto& pool = f_Mode().pool;
    const auto& info = pool.m_Info();
    showWhyNoMatch();
    showFighter(*this, "Self", f_GetOwnFighter());
    // Everything below needs the server's answer; his own fighter and the match button do not.
    if (!pool.f_IsKnown()) return;
    f_SetWhyNot("BtnBuyTimes", pool.f_GetTimesForSale() < 1 ? "Đã hết lượt mua" : "",
                f_IsEnoughMoney(eUserAttr_Sycee, pool.f_GetBuyCost(1), false));
    f_SetText("Score", DataPool::m_UserData->f_GetProperty(f_Mode().score));
    f_SetText("LeftBattleTimes", tr(kTimesLeft, int{info.iLeftTimes}));
    if (const auto title = pool.TitleTemplate()) {
        f_SetText("JobTitle", title->szName);
        f_Set("StarGrid", "maximum", title->iStarNum);
        f_Set("StarGrid", "value", int{info.iCrossIntegral});
    }
    if (const auto zone = pool.ZoneTemplate()) {
        // An iEndPower of 0 means that the zone has no upper limit.
        f_SetText("BattleZone", fmt::format("{}, Lực Chiến: {}-{}", zone->szName, dotted(zone->iBeginPower),
                                            zone->iEndPower ? dotted(zone->iEndPower) : "Max"));
        f_SetText("WinAward", zone->iWinAward);
        f_SetText("LoseAward", zone->iLoseAward);
        // The bonus grows with each win up to the tenth: at 5 a win, 3 wins bring 15, and 12 wins
        // bring 50.
        f_SetText("WinStreakAward", zone->iWinSteakAward * std::min<int>(info.iWinningTimes, kStreakMost));
    }
    // The first win is not yet a streak, so 4 wins show as 3, while 0 and 1 both show as 0.
    f_SetText("CurWinStreak", std::max<int>(0, info.iWinningTimes - 1));
    f_SetText("JobTitleAward", pool.f_GetTitleAward());
}

void CrossBattlePage::buyTimes() {
    // Without the server's figures there is nothing to sell by, so the click asks for them again.
    f_Mode().pool.f_IsKnown() ? f_OpenPage(BuyTimesParam{f_Mode().attempts}) : f_AskAgain();
}
void CrossBattlePage::openShop() { f_OpenOver(ShopMutiParam{f_Mode().shop}); }
void CrossBattlePage::openRank() { f_OpenOver(f_Mode().rankPage); }
void CrossBattlePage::help() { f_OpenPage(CommonHelpParam{f_Mode().help}); }

std::string CrossBattlePage::whyNoMatch() const {
    constexpr int kNoTimes = 1016;
    if (isMatching_) return tr(kBusy);
    const auto& pool = f_Mode().pool;
    if (!pool.f_IsHour()) return "Chưa tới thời gian khiêu chiến";
    // Attempts that are not known yet are no reason against a match: the button stays usable, and
    // match then asks for them.
    return pool.f_IsKnown() && pool.m_Info().iLeftTimes < 1 ? tr(kNoTimes) : "";
}
void CrossBattlePage::showWhyNoMatch() { f_SetWhyNot("BtnMatch", whyNoMatch()); }

// The fight is over before the player has met his enemy: the server tells both at once.
void CrossBattlePage::match() {
    constexpr float kTip = 0.5F;
    if (!f_Mode().pool.f_IsKnown()) return f_AskAgain();
    // Set before showWhyNoMatch, which reads it to block the button.
    isMatching_ = true;
    matchedSince_ = MainLoop::instance().time();
    f_SetActive("MatchMask", true);
    showWhyNoMatch();
    f_ShowMoney({});  // it would tell how the fight ends
    tip_ = 0;
    tellNext();
    timer_ = f_Every(kTip, &CrossBattlePage::tellNext);
    f_Mode().pool.f_MatchBattle(
        {f_Later<>(&CrossBattlePage::onMatched), f_Later<int>(&CrossBattlePage::onRefused)});
}
void CrossBattlePage::tellNext() {
    constexpr int kFirstTip = 1022, kTips = 3;
    // The texts go round: 1022, 1023, 1024 and then 1022 again.
    f_SetText("MatchTip", tr(kFirstTip + tip_++ % kTips));
}
// The fight may have taken place, if only its answer was lost.
void CrossBattlePage::onRefused(int result) {
    Ui_Trip(f_GetMatchError(result));
    // This must come before the new query is answered, because f_Show returns at once while a
    // match is running and the old figures would stay.
    endMatch();
    f_Mode().pool.f_BattleInit.f_Forget();
    f_Mode().pool.f_BattleInit({f_Later<>(&CrossBattlePage::f_Show), {}});
}
std::string CrossBattlePage::f_GetMatchError(int result) const {
    constexpr int kNoMore = 1019, kFailed = 1020;
    return result == eOR_CrossBattleTims || result == eOR_ChaosBattleTims
               ? tr(kNoMore)
               : f_GetFailure(result, tr(kFailed, ""));
}

void CrossBattlePage::onMatched() {
    const double passed = MainLoop::instance().time() - matchedSince_;
    // An answer after 0.3 seconds waits another 0.7; one after 1.4 seconds shows the enemy without
    // further delay.
    f_After(static_cast<float>(std::max(0.0, kSeek - passed)), &CrossBattlePage::showEnemy);
}
void CrossBattlePage::showEnemy() {
    constexpr int kNobody = 1021;
    const auto& enemy = f_Mode().pool.EnemyInfo;
    // The request can succeed and still bring no enemy. The match ends before f_Show, which would
    // otherwise do nothing.
    if (!enemy) {
        Ui_Trip(tr(kNobody));
        endMatch();
        return f_Show();
    }
    // Stopped before timer_ is given to the countdown; otherwise its handle would be lost and the
    // tips would go on.
    zqTimeEvent::GetInstance().f_UnRegEvent(timer_);
    f_SetText("MatchTip", "");
    f_SetActive("MatchEnemy", false);
    f_SetActive("EndMatchEnemy", true);
    showFighter(*this, "Enemy", f_GetFighter(*enemy));
    Effect::create("effect_vs_pipei_01", f_GetObject("MagicParent"), {}, 2, kShowEnemy);
    secondsLeft_ = kShowEnemy;
    countDown();
    timer_ = f_Every(1, &CrossBattlePage::countDown);
}
void CrossBattlePage::countDown() {
    f_SetText("ShowEnemyTime", secondsLeft_);
    // It shows 3 at once, then 2, 1 and 0 a second apart, and goes on to the fight at 0.
    if (secondsLeft_-- > 0) return;
    f_OpenPage(LoadingParam{EM_Scene::BattleMain});
    // Stops the timer as well; at its next tick the count would be below 0 and the scene would be
    // opened a second time.
    endMatch();
}

void CrossBattlePage::endMatch() {
    // The handle is cleared as it is used, so a later call does not stop the same timer again.
    zqTimeEvent::GetInstance().f_UnRegEvent(std::exchange(timer_, 0));
    isMatching_ = false;
    f_SetText("MatchTip", "");
    f_SetText("ShowEnemyTime", "");
    f_SetActive("MatchMask", false);
    f_SetActive("MatchEnemy", true);
    f_SetActive("EndMatchEnemy", false);
    showWhyNoMatch();
    // Brings back the money that match had hidden, now that it can no longer give away the result.
    f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, f_Mode().score});
}
