/*
 * Shows the castles of both guilds during a battle and, outside it, the panel where a guild signs
 * up. Everything drawn comes from the shared LegionBattlePool: requests go out through it, and a
 * tick each second redraws the page, so countdowns and late answers appear without a callback of
 * their own. The side being looked at is kept in isEnemy_, which decides the gates shown and the
 * castle that a tapped gate belongs to. What the pool holds on both sides counts only while
 * isFighting() is true.
 */
#include "core/data/RuntimeValues.h"
#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "guild/LegionBattleParams.h"
#include "guild/LegionInfor.h"
#include "guild/LegionPlayerPool.h"
#include "guild/LegionTimes.h"
#include "guild/PageNames.h"
#include "heroes/PageNames.h"

namespace {
constexpr int kEndsIn = 486, kBeginsIn = 487, kTimes = 488, kNobody = 489;
constexpr int kPairing = 490, kNotNow = 491, kNoEnemy = 492;
constexpr int kRules = 494, kOn = 495, kTimeLeft = 496, kNeeds = 497, kSignedUp = 498, kNotSignedUp = 501;
constexpr int kMembers = 509, kStars = 510;
constexpr int kHelp = 20;

// Server time, the clock that the pool measures its battle window with, so the countdowns here
// agree with it.
i32 now() { return GameSocket::GetInstance().f_GetServerTime(); }

// Signs the guild up for the next battle.
class LegionBattleSignupSubPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override {
        f_RegClickEvent({{"BtnSignup", &LegionBattleSignupSubPanel::signUp},
                         {"BtnClose", &LegionBattleSignupSubPanel::leave}});
    }
    // Closing the panel lasts only until this runs again; then it shows once more, even to a guild
    // that has signed up.
    void f_RegEvent() override { isHidden_ = false; }
    void f_Show() override {
        const bool hasSignedUp = pool_.m_Info().lastApplyTime != 0;
        // Hiding works only once the guild has signed up: with isHidden_ set but lastApplyTime 0
        // the panel still shows. In battle time it gives way to the castles in either case.
        root_->setActive(!(isHidden_ && hasSignedUp) && !pool_.f_IsInBattleTime());
        f_SetText("Desc", tr(kRules, tr(kOn) + LegionBattlePool::f_GetBattleDays(), 23, 55,
                             LegionConst::LEGION_BATTLE_SIGNUP_MEMBERNUM_LIMIT));
        // Once a battle has begun its start lies in the past, so 100 seconds into it the
        // difference would be -100; the lower bound keeps it at 0.
        f_SetText("BeginTime",
                  f_GetTimeText(kTimeLeft, std::max<std::int64_t>(pool_.f_GetBattleTime().begin - now(), 0)));
        f_SetActive("BtnSignup", !hasSignedUp);
        const auto* guild = DataPool::m_LegionInfor->f_getUserLegion();
        const auto& members = *DataPool::m_LegionPlayerPool;
        // A missing permission is named first; level and member count are looked at only if there
        // is none. A null guild counts as falling short of both, and the check for it must stay
        // ahead of guild->Lv.
        auto whyNot = members.f_WhyNotPermitted(EM_LegionOperateType::LegionBattleSignUp);
        if (whyNot.empty() &&
            !(guild && LegionBattlePool::f_IsEnableSignUp(guild->Lv, members.m_iMemberNum())))
            whyNot = tr(kNeeds, LegionBattlePool::f_GetLevelToSignUp(),
                        LegionConst::LEGION_BATTLE_SIGNUP_MEMBERNUM_LIMIT);
        f_SetWhyNot("BtnSignup", whyNot);
        f_SetActive("SignedUp", hasSignedUp);
    }
    // Before that there is nothing else to see.
    void leave() {
        if (!pool_.m_Info().lastApplyTime) return f_GetPage().f_Close();
        isHidden_ = true;
        f_Show();
    }

    void signUp() {
        pool_.f_LegionBattleApply(
            f_Answer(&LegionBattleSignupSubPanel::signedUp, &LegionBattleSignupSubPanel::refused));
    }
    void signedUp() {
        Ui_Trip(tr(kSignedUp));
        f_Show();
    }
    // The times limit is told to the player as being signed up already. kTooFew takes the member
    // count before the level, the other way round from kNeeds. The redraw follows every refusal,
    // as the pool may hold something new by then.
    void refused(int result) {
        constexpr int kIsSignedUp = 499, kTooFew = 500;
        Ui_Trip(result == eOR_TimesLimit ? tr(kIsSignedUp)
                : result == eOR_LegionMenNotEnough
                    ? tr(kTooFew, LegionConst::LEGION_BATTLE_SIGNUP_MEMBERNUM_LIMIT,
                         LegionBattlePool::f_GetLevelToSignUp())
                    : f_GetFailure(result, tr(kNotSignedUp)));
        f_Show();
    }

    LegionBattlePool& pool_ = *DataPool::m_LegionBattlePool;
    bool isHidden_ = false;
};

// The castles of two guilds at war, the enemy's first, each with four gates.
class LegionBattlePage : public PageWith<LegionBattleParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnSelfLegion", &LegionBattlePage::look, false},
                         {"BtnEnemyLegion", &LegionBattlePage::look, true},
                         {"BtnLineup", UIPageName::ClothArrayPage},
                         {"BtnLegionBattleAward", UIPageName::LegionBattleAwardPage},
                         {"BtnLegionBattleList", &LegionBattlePage::showTable},
                         {"Btn_Help", CommonHelpParam{kHelp}}});
        // Gates count from 1 to 4, and the same number names the widget, so BattleItem1 is bound
        // to the inner gate.
        for (int gate = eGate_Inside; gate <= eGate_LeftGate; ++gate)
            f_RegClickEvent(fmt::format("BattleItem{}", gate), &LegionBattlePage::enter,
                            static_cast<LegionBattleGateType>(gate));
        f_AddPanel<LegionBattleSignupSubPanel>("SigupSubPanel");
    }
    void f_RegEvent() override {
        // The record of the last fight is emptied so that it can't lead a later opening back to
        // the same gate; the gate for this opening is read from f_Param() below.
        RuntimeValues::m_Battle2MenuProcessParam = {};
        f_Every(1, &LegionBattlePage::tick);
        // Has to be set before the first tick, which would otherwise take a battle already under
        // way for one that has just begun and send another request.
        wasBattling_ = pool_.f_IsInBattleTime();
        // Also sets isEnemy_ for openGate, so a player coming back from a fight lands at the
        // enemy's gate.
        look(true);
        if (f_Param().gate && wasBattling_)  // the battle may have ended during his fight
            f_After(0, &LegionBattlePage::openGate, static_cast<LegionBattleGateType>(f_Param().gate));
    }
    void f_Ask() override {
        // Noted here so that the tick counts its patience from this request and doesn't repeat it
        // a second later.
        askedAt_ = now();
        DataPool::m_LegionPlayerPool->f_ExecuteAfterLegionMemInit();
        pool_.f_LegionBattleInit(f_Told(&LegionBattlePage::f_ShowAll));
    }
    // The enemy is found some time after the battle has begun. Nobody has to wait for the answer.
    void tick() {
        constexpr int kPatience = 10;
        const bool isBattling = pool_.f_IsInBattleTime();
        // The exchange stores the new state and returns the old one, so this is true for a single
        // tick at the start of a battle and a single one at its end.
        const bool hasTurned = std::exchange(wasBattling_, isBattling) != isBattling;
        // While pairing lasts, a request made at second 100 is repeated at 110 at the earliest.
        // The empty callbacks are enough, because the next tick draws whatever has arrived.
        if (hasTurned || (isPairing() && now() >= askedAt_ + kPatience)) {
            askedAt_ = now();
            pool_.f_LegionBattleInit({});
        }
        f_ShowAll();
    }
    bool isPairing() const {
        const int state = pool_.m_Info().state;
        return state == eLegionBattle_Init || state == eLegionBattle_Matching;
    }
    // Before that, what is known of both sides is left from an earlier battle.
    bool isFighting() const { return pool_.f_IsInBattleTime() && !isPairing(); }

    void look(bool isEnemy) {
        isEnemy_ = isEnemy;
        // The button is checked from code too, since f_RegEvent calls this without a click.
        f_GetObject(isEnemy ? "BtnEnemyLegion" : "BtnSelfLegion")->setChecked(true);
        f_Show();
    }
    LegionBattleLegionPoolDT& side() const { return isEnemy_ ? pool_.m_EnemyPoolDt : pool_.m_SelfPoolDt; }
    void f_Show() override {
        const bool isBattling = pool_.f_IsInBattleTime();
        const auto [begin, end] = pool_.f_GetBattleTime();
        // The stars of a side are those that the other one has taken from it.
        f_SetText("SelfStarNum", isFighting() ? pool_.m_EnemyPoolDt.m_iStarNum() : 0);
        // If our gates have lost 3, 0, 2 and 1 stars, the enemy is shown with 6.
        f_SetText("EnemyStarNum", isFighting() ? pool_.m_SelfPoolDt.m_iStarNum() : 0);
        f_SetText("SelfLegionName", DataPool::m_LegionInfor->m_szLegionName());
        // Blank until the fight is on, as an older name may still be held; after that an empty
        // name means that no opponent was found.
        f_SetText("EnemyLegionName", !isFighting() ? ""
                                     : pool_.m_EnemyPoolDt.m_szLegionName.empty()
                                         ? tr(kNobody)
                                         : pool_.m_EnemyPoolDt.m_szLegionName);
        f_SetText("ChallengeTimes",
                  tr(kTimes, LegionBattlePool::m_iTimesLimit - pool_.m_Info().myChallengeTimes));
        // The blank is for the second in which the battle begins between two readings of the
        // clock: isBattling is still false, yet begin is no longer ahead.
        f_SetText("EndTip", isBattling      ? f_GetTimeText(kEndsIn, end - now())
                            : begin > now() ? f_GetTimeText(kBeginsIn, begin - now())
                                            : "");
        for (int gate = eGate_Inside; gate <= eGate_LeftGate; ++gate)
            showGate(static_cast<LegionBattleGateType>(gate));
    }
    void showGate(LegionBattleGateType gate) {
        const auto& node = side().f_GetGateNode(gate);
        // An id of 0 means that nobody holds this castle, so its gates keep their names but show
        // no numbers.
        const bool isKnown = isFighting() && side().m_lLegionId;
        f_SetText(fmt::format("BattleItem{}", gate), f_GetGateName(gate));
        f_SetText(fmt::format("GateInfo{}", gate),
                  isKnown
                      ? fmt::format("{}  {}", tr(kMembers, node.m_iMemberNum), tr(kStars, node.m_iStarNum))
                      : "");
    }

    // The order matters: the id may be left from an earlier battle, so it says something only
    // after pairing and battle time have been checked.
    void enter(LegionBattleGateType gate) {
        if (isPairing()) return Ui_Trip(tr(kPairing));
        if (!pool_.f_IsInBattleTime()) return Ui_Trip(tr(kNotNow));
        if (!side().m_lLegionId) return Ui_Trip(tr(kNoEnemy));
        openGate(gate);
    }
    // Checks nothing itself; enter does so before calling it, and f_RegEvent at least makes sure
    // that the battle is on.
    void openGate(LegionBattleGateType gate) { f_OpenPage(LegionBattleGatePageParam{isEnemy_, gate}); }

    void showTable() {
        constexpr int kNotTold = 493;
        // The table is fetched first and the list page opened from the answer, so a failed request
        // leaves the player here with a message.
        pool_.f_LegionBattleTable(true, f_Told(&LegionBattlePage::openTable, Failed{tr(kNotTold)}));
    }
    void openTable() { f_OpenPage(UIPageName::LegionBattleListPage); }

    LegionBattlePool& pool_ = *DataPool::m_LegionBattlePool;
    bool isEnemy_ = true;
    bool wasBattling_ = false;
    int askedAt_ = 0;
};

const PageOf<LegionBattlePage> page(LegionBattleParam::page);
}  // namespace
