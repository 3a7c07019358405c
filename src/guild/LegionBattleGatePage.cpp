/*
 * Leads from a gate's defenders through a challenge to its result, in three pages that share
 * LegionBattlePool. The first lists the defenders of either side and hands on the gate and the
 * place in the list. The second offers the star counts not yet taken and asks for the fight. Both
 * let whyNot refuse the player first. The last page shows the result that the pool holds and its
 * awards.
 */
#include "battle/PageToFight.h"
#include "core/data/AwardTexts.h"
#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/WithList.h"
#include "framework/util/BaseTools.h"
#include "guild/LegionBattleParams.h"
#include "guild/LegionInfor.h"
#include "social/GeneralPlayerPool.h"
#include "social/PlayerCard.h"
#include "toolkit/BattleFinish.h"
#include "toolkit/FinishPage.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kNoResult = 2139;
constexpr int kAllStars = 3;

// Why the player can't fight somebody from whom so many stars are taken. Empty: he can.
std::string_view whyNot(int stars, std::string_view isNew, std::string_view hasFallen) {
    constexpr int kProbation = BaseTools::kDay;  // in the guild before the battle
    const auto& pool = *DataPool::m_LegionBattlePool;
    // The day in the guild must be over before the battle begins, not just as it begins: for a
    // start at 200000, joining at 113600 is too late and 113599 is enough. This is tested first,
    // so a new member hears this reason even when the battle is over.
    if (DataPool::m_LegionInfor->m_Self().ioTime + kProbation >= pool.f_GetBattleTime().begin) return isNew;
    if (!pool.f_IsInBattleTime()) return "Quân Đoàn chiến đã kết thúc";
    if (pool.m_Info().myChallengeTimes >= LegionBattlePool::m_iTimesLimit) return "Đã hết lượt khiêu chiến";
    // Comes last, as it concerns the defender and not the player. The callers bring their own
    // wording for this and for new members.
    return stars >= kAllStars ? hasFallen : "";
}

// Who defends a gate.
class LegionBattleGatePage : public WithList<PageWith<LegionBattleGatePageParam>> {
    void f_CustomAwake() override { f_ShowOn(UIMessageDef::UI_LEGION_BATTLE_DEFENCE_LIST_UPDATE); }
    void f_RegEvent() override {
        f_Every(1, &LegionBattleGatePage::f_Show);  // who they are is told later
    }
    void f_Ask() override {
        pool_.f_LegionBattleDefenceList(f_Param().isEnemy, f_Param().gate,
                                        f_AnswerList("Lỗi danh sách phòng thủ"));
    }
    void f_Show() override {
        const auto [isEnemy, gate] = f_Param();
        // Both sides have the same gates, so the side only picks the pool. This is a reference to
        // the pool's own list, not a copy.
        const auto& defenders =
            (isEnemy ? pool_.m_EnemyPoolDt : pool_.m_SelfPoolDt).f_GetGateNode(gate).m_DefenderNodes;
        int stars = 0;
        for (const auto& defender : defenders) stars += defender.uStar;
        f_SetText("GateName", f_GetGateName(gate));
        // The limit counts all places of the gate, filled or not: two defenders with 3 and 1 stars
        // taken at a gate for five show 4/15.
        f_SetText("TotalStarNum", fmt::format("Sao：{}/{}", stars, kAllStars * f_GetMemberMaxNum(gate)));
        f_SetText("ChallengeTimes", fmt::format("Lượt：[good]{}[-]", LegionBattlePool::m_iTimesLimit -
                                                                         pool_.m_Info().myChallengeTimes));
        f_ShowEmptyTip("Nobody", defenders.empty());
        f_Fill("Defenders", defenders, &LegionBattleGatePage::showDefender);
    }
    void showDefender(UIPart& cell, const LegionBattleDefenderMsg& defender, int place) {
        const auto player = DataPool::m_GeneralPlayerPool->f_GetPlayer(defender.userId);
        // Stays hidden until enough of the player's data has been read; the redraw each second
        // brings it up.
        cell.f_SetActive("Place", player.m_eReadPlayerStep >= eReadPlayer_Extend1);
        cell.f_SetRole("Hero", f_GetLookByCardId(player.m_CardId()));
        const auto texts = f_GetPlayerTexts(defender.userId);
        cell.f_SetText("Name", texts.name);
        cell.f_SetText("Power", texts.power);
        cell.f_Set("Stars", "value", int{defender.uStar});
        cell.f_SetActive("Broken", defender.uStar >= kAllStars);
        cell.f_RegClickEvent("Place", &LegionBattleGatePage::choose, place, int{defender.uStar});
    }
    void choose(int place, int stars) {
        // Asked before whyNot, so that a tap on the own guild's defender gets this answer whatever
        // the time or the attempts left.
        if (!f_Param().isEnemy) return Ui_Trip("Không thể khiêu chiến Quân Đoàn bản thân");
        const auto reason = whyNot(
            stars, "Thời gian tham gia Quân Đoàn của bạn ít hơn 24h，không thể tham chiến", "Đã công phá");
        if (!reason.empty()) return Ui_Trip(reason);
        // Hands over the place and not the stars, which the next page looks up for itself.
        f_OpenPage(LegionBattleChallengeParam{f_Param().gate, place});
    }

    LegionBattlePool& pool_ = *DataPool::m_LegionBattlePool;
};
const PageOf<LegionBattleGatePage> gatePage(LegionBattleGatePageParam::page);

// How many stars the player tries to take from a defender. More are harder to get.
class LegionBattleChallengePage : public PageToFight<LegionBattleChallengeParam> {
    void f_CustomAwake() override {
        for (int stars = 1; stars <= kAllStars; ++stars)
            f_RegClickEvent(fmt::format("ChallengeBtn{}", stars), &LegionBattleChallengePage::fight, stars);
        f_ShowOn(UIMessageDef::UI_LEGION_BATTLE_DEFENCE_LIST_UPDATE);
    }
    int taken() const {
        const auto [gate, place] = f_Param();
        // Read from the pool at each call, because the list may change while the page is open. A
        // place beyond its end counts as fully taken, which locks all the buttons and makes whyNot
        // refuse.
        const auto& defenders = pool_.m_EnemyPoolDt.f_GetGateNode(gate).m_DefenderNodes;
        return place < std::ssize(defenders) ? int{defenders[static_cast<std::size_t>(place)].uStar}
                                             : kAllStars;
    }
    void f_Show() override {
        for (int stars = 1; stars <= kAllStars; ++stars) {
            // A challenge must beat what is taken: with 1 star gone, the first button gives way to
            // its lock and 2 and 3 stay.
            f_SetActive(fmt::format("ChallengeBtn{}", stars), stars > taken());
            f_SetActive(fmt::format("LockTip{}", stars), stars <= taken());
        }
    }
    void fight(int stars) {
        // Tested again at the click, since the battle may have ended or the stars may have gone
        // after the page was opened.
        const auto reason =
            whyNot(taken(), "Để tham chiến thời gian tham gia Quân Đoàn phải hơn 24h", "Đã bị công phá");
        if (!reason.empty()) return Ui_Trip(reason);
        pool_.f_LegionBattleChallenge(f_Param().gate, f_Param().defender, stars, f_Fight());
    }
    void f_Refused(int result) override {
        Ui_Trip(result == eOR_TimesLimit        ? "Đã hết lượt khiêu chiến"
                : result == eOR_LegionEnemyBusy ? "Khu vực đã được người khác khiêu chiến"
                : result == eOR_LegionBattleInvalidMen ? "Thành viên mới không được tham chiến(chưa đủ 24h)"
                                                       : f_GetFailure(result, "Lỗi Quân Đoàn chiến: "));
        // A refusal can mean that the list here is out of date, so the enemy's is asked for again.
        // Its update message redraws the page.
        pool_.f_LegionBattleDefenceList(true, f_Param().gate, {});
    }

    LegionBattlePool& pool_ = *DataPool::m_LegionBattlePool;
};
const PageOf<LegionBattleChallengePage> challengePage(LegionBattleChallengeParam::page);

// The stars that the player has taken, and what they bring him. A defeat brings something, too.
class LegionBattleFinishPage : public FinishPage {
    void f_Show() override {
        // No result counts as 0 stars, the same as a defeat.
        const int stars = DataPool::m_LegionBattlePool->m_iChallengeRet.value_or(0);
        const auto awards = f_GetAwardPoolDTByAwardId(LegionBattlePool::f_GetAwardByStar(stars));
        f_ShowResult(stars > 0, stars);
        f_SetResources("AwardGrid", awards);
        // Only a defeat opens the award page as well, a little later, so that the result is seen
        // first.
        if (stars == 0) f_After(1, &LegionBattleFinishPage::showConsolation, awards);
    }
    void showConsolation(const AwardList& awards) { f_OpenPage(GainAwardParam{awards}); }
};
const PageOf<LegionBattleFinishPage> finishPage("LegionBattleFinishPage", UIPlace::Battle);
const BattleFinish finish({eFight_LegionBattle}, kNoResult, [] {
    // Asks whether there is a result, not how many stars it has: a defeat holds 0 and still gets
    // its page. Without a result the call is empty.
    return DataPool::m_LegionBattlePool->m_iChallengeRet ? PageCall("LegionBattleFinishPage") : PageCall();
});
}  // namespace
