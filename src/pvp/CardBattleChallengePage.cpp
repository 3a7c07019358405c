/*
 * Shows the player's attack line-up, his figures for today and the rivals he may challenge, and
 * turns his clicks into requests to the card battle pool. Nothing is kept here: f_Show reads the
 * pool afresh, and a timer repeats it each second so that the countdown and the reasons against a
 * button stay current. Answers to requests lead back to f_Show, except that of a fight that has
 * begun, which loads the battle scene.
 */
#include "pvp/CardBattleChallengePage.h"

#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"
#include "pvp/CrossFighter.h"
#include "pvp/PageNames.h"
#include "pvp/RivalHeroes.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"

namespace {
constexpr std::string_view kNoTeam = "Đội hình không hợp lệ";

CardBattlePool& pool() { return *DataPool::m_CardBattlePool; }
// The line-up is compared with six zeros, so one hero in any place is enough to count as a team.
bool hasTeam() { return pool().AtkClothList != CardBattleCloth{}; }
std::string whyNoFight() {
    // The first reason that holds is the one he reads: the team, then the hour, then the attempts.
    // An empty string says that none was found.
    if (!hasTeam()) return std::string(kNoTeam);
    if (pool().f_GetState() == CardBattleState::BetweenApplyBattle) {
        const auto begins = BaseTools::time_t2DateTime(CardBattlePool::f_GetBattleTime().begin);
        return fmt::format("Hội võ đang trong giai đoạn chuẩn bị，sẽ bắt đầu lúc {}:{:02}", begins.hour,
                           begins.minute);
    }
    return pool().m_Info().iBattleTimes < 1 ? "Đã dùng hết lượt khiêu chiến hôm nay" : "";
}
int secondsToRefresh() { return GameTools::f_GetSecondsUntil(pool().m_NextRefreshEnemy); }
std::string whyNoRefresh() {
    if (!hasTeam()) return std::string(kNoTeam);
    if (pool().m_Info().iBattleTimes < 1) return "Đã hết lượt khiêu chiến hôm nay, không cần làm mới";
    const int wait = secondsToRefresh();
    return wait ? fmt::format("Không thể làm mới liên tục，hãy thử lại sau {}", wait) : "";
}
}  // namespace

void CardBattleChallengePage::f_Init() {
    constexpr int kHelp = 15;
    f_RegClickEvent({{"mBtnRefreshEnemy", &CardBattleChallengePage::refresh},
                     {"mBtnClothArray", &CardBattleChallengePage::arrange},
                     {"mBtnHelp", CommonHelpParam{kHelp}}});
}
void CardBattleChallengePage::f_RegEvent() { f_Every(1, &CardBattleChallengePage::f_Show); }
void CardBattleChallengePage::f_Ask() {
    // The pool sets the next refresh ten seconds after rivals arrive, so whoever reopens the page
    // sooner keeps the list he had.
    if (hasTeam() && !secondsToRefresh()) refresh();
}

void CardBattleChallengePage::f_Show() {
    const auto& info = pool().m_Info();
    const auto battle = CardBattlePool::f_GetBattleTime();
    // Counted from the midnight before the battle instead of read off a clock: from 18:00 for 360
    // minutes gives 1440 minutes, shown as 24:00:00 and not as 00:00:00.
    const auto ends = (battle.end - GameTools::f_GetZeroTimestamp(battle.begin)) / 60;  // midnight is hour 24
    f_SetResources("mClothGrid", f_GetHeroesOf(DataPool::m_UserData->m_szRoleName, pool().AtkClothList));
    f_SetText("mChallengeTimes",
              fmt::format("Lượt khiêu chiến hôm nay：[good]{} [-]lần", int{info.iBattleTimes}));
    f_SetText("mChallengeEndTime",
              fmt::format("Thời gian kết thúc: [good]{:02}:{:02}:00[-]", ends / 60, ends % 60));
    f_SetText("mSelfName", f_GetOwnFighter().name);
    f_SetText("mSelfRecord", fmt::format("Thành tích：[good] {}[-] Thắng [good]{}[-] Thua",
                                         int{info.iWinningTimes}, int{info.iLostingTimes}));
    f_Fill("mEnemyItemParent", pool().EnemyList(), &CardBattleChallengePage::showEnemy);
    f_SetActive("NoEnemy", pool().EnemyList().empty());
    showWait();
}
void CardBattleChallengePage::showEnemy(UIPart& cell, const CardBattleEnemyPoolDT& enemy) {
    cell.f_SetText("mServerName",
                   tables::m_ServerInforSC.f_GetText(enemy.ServerId, &ServerInforDT::szChannel));
    const std::string name = enemy.PlayerName;
    cell.f_SetText("mPlayerName", name);
    cell.f_SetResources("mGrid", f_GetHeroesOf(name, enemy.ClothPoolDtList));
    cell.f_SetWhyNot("mBtnChallenge", whyNoFight());
    cell.f_RegClickEvent("mBtnChallenge", &CardBattleChallengePage::challenge, enemy);
}
void CardBattleChallengePage::showWait() {
    const int wait = secondsToRefresh();
    // The label counts down by itself, even while whyNoRefresh puts another reason first, such as
    // a missing team.
    f_SetText("mBtnRefreshEnemy", wait ? fmt::format("Làm mới（{}）", wait) : "Làm mới");
    f_SetWhyNot("mBtnRefreshEnemy", whyNoRefresh());
}

// When the page opens they come by themselves, unless he has just met others.
void CardBattleChallengePage::refresh() {
    pool().f_RefreshEnemyList(
        f_Told(&CardBattleChallengePage::refreshed, &CardBattleChallengePage::notRefreshed));
}
void CardBattleChallengePage::refreshed() {
    Ui_Trip("Làm mới thành công");
    // The answer has replaced the whole list, so a place scrolled to in the old one means nothing
    // any more.
    f_GetObject("mEnemyItemParent")->scrollTo(0);
    f_Show();
}
void CardBattleChallengePage::notRefreshed(int result) {
    // f_Ask sends the same request without a click, so these two results would otherwise bring up
    // a message for merely opening the page.
    if (result != eOR_CrossCardBattleNoRegedit && result != eOR_CrossCardBattleIsResult)
        Ui_Trip(f_GetFailure(result, "Làm mới lỗi: "));
    f_Show();
}

void CardBattleChallengePage::challenge(const CardBattleEnemyPoolDT& enemy) {
    // Just the rival's iId goes to the server; the rest of the row is for show.
    pool().f_ChallengeEnemy(enemy,
                            f_Answer(&CardBattleChallengePage::begin, &CardBattleChallengePage::notBegun));
}
void CardBattleChallengePage::begin() { f_OpenPage(LoadingParam{EM_Scene::BattleMain}); }
// The fight may have taken place, if only its answer was lost.
void CardBattleChallengePage::notBegun(int result) {
    Ui_Trip(result == eOR_CrossCardBattleNoRegedit  ? "Không được phép tham gia khi chưa đăng ký"
            : result == eOR_CrossCardBattleIsResult ? "Thiên hạ hội võ sẽ tổng kết hôm nay"
                                                    : f_GetFailure(result, "Lỗi khiêu chiến: "));
    // Forgotten first, so that the query asks again and the attempts shown are the server's count,
    // whether or not the fight was held. If this fails too, nothing more is said.
    pool().f_CardBattleInit.f_Forget();
    pool().f_CardBattleInit({f_Later<>(&CardBattleChallengePage::f_Show), {}});
}
void CardBattleChallengePage::arrange() {
    // The other page only moves heroes who are already lined up, so without a team there would be
    // nothing to move.
    hasTeam() ? f_OpenPage(UIPageName::CardBattleClothPage) : Ui_Trip(kNoTeam);
}
