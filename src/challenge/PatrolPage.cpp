/*
 * Draws the patrol lands of one player, the user's own or a friend's, and leads on to the pages
 * where something can be done with them. Whose lands these are is told by shown_ alone; the lands
 * themselves stay in PatrolPool and are looked up there whenever they are drawn or clicked.
 * Requests go through the pool, and the page draws again on their answer, on UI_PATROLEVENT_UPDATE
 * or with the next tick. Switching to another player therefore means setting shown_ once his lands
 * are in the pool, then calling f_Show.
 */
#include "challenge/PageNames.h"
#include "challenge/PatrolParams.h"
#include "challenge/PatrolPool.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "social/GeneralPlayerPool.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kHelpsLeft = 870, kLocked = 871, kNobody = 872, kNothingToTake = 873, kHome = 876,
              kNotTold = 877;
using enum PatrolLandState;

// The lands of a player: his own, or those of a friend whom he visits.
class PatrolPage : public PageWith<PatrolPageParam> {
    void f_CustomAwake() override {
        constexpr int kHelp = 21;
        f_RegClickEvent({{"Btn_Help", CommonHelpParam{kHelp}},
                         {"BtnSkill", UIPageName::PatrolSkillPage},
                         {"BtnPatrolOnekey", UIPageName::PatrolOnekeyPage},
                         {"BtnGetAwardOnekey", &PatrolPage::askForAwards},
                         {"BtnVisitFriend", &PatrolPage::askForFriends},
                         {"BtnReturnSelf", &PatrolPage::goHome}});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_Vigor});
        // The pool broadcasts this after storing lands, events or friends, which is how answers to
        // requests without callbacks, as in goHome, get drawn.
        f_ShowOn(UIMessageDef::UI_PATROLEVENT_UPDATE);
    }
    void f_RegEvent() override {
        RuntimeValues::m_Battle2MenuProcessParam = {};
        shown_ = DataPool::m_UserData->m_iUserId;
        f_Every(1, &PatrolPage::tick);
    }
    // The player's own lands are asked for by 0, a friend's by user id. The list of friends is
    // left out when the page asks again, or it would open anew over the lands.
    void f_Ask() override {
        if (f_Param().visits && !f_AsksAgain()) askForFriends();
        pool_.f_PatrolInit(isHome() ? 0 : shown_, f_Told(&PatrolPage::f_Show, &PatrolPage::refused));
    }
    // Nothing can be shown of who isn't known.
    void refused(int result) {
        UI_ShowFailContent(f_GetFailure(result, tr(kNotTold)));
        // Lands from an earlier answer stay on view; the page closes only when there are none to
        // draw.
        if (!pool_.f_GetForId(shown_)) f_Close();
    }
    void tick() {
        const auto* player = pool_.f_GetForId(shown_);
        if (!player) return;
        // Runs each second, but the pool sends a request only when the number of event intervals
        // left has changed. The redrawing afterwards keeps the countdowns moving.
        for (const auto& land : player->m_PatrolLands)
            if (land.m_State == Patroling) pool_.f_PatrolingCheckTime(*player, land);
        f_Show();
    }

    bool isHome() const { return shown_ == DataPool::m_UserData->m_iUserId; }
    bool has(PatrolLandState state) const {
        const auto* player = pool_.f_GetForId(shown_);
        return player && std::ranges::count(player->m_PatrolLands, state, &PatrolLandNode::m_State) > 0;
    }
    void f_Show() override {
        const auto* player = pool_.f_GetForId(shown_);
        if (!player) return;
        f_Fill("Lands", player->m_PatrolLands, &PatrolPage::showLand);
        f_SetText("Title",
                  isHome() ? "Tuần Tra"
                           : fmt::format("Lãnh Địa {}", DataPool::m_GeneralPlayerPool->f_GetName(shown_)));
        f_SetActive("BtnSkill", isHome());
        f_SetActive("BtnReturnSelf", !isHome());
        f_SetActive("BtnGetAwardOnekey", isHome() && has(GetAward));
        // A waiting award goes first: with one land in GetAward and two in CanPatrol, only the
        // award button is active.
        f_SetActive("BtnPatrolOnekey", isHome() && !has(GetAward) && has(CanPatrol));
        f_SetText("PacifyRiotTimes", tr(kHelpsLeft, PatrolPool::m_iPacifyTimesLimit - *pool_.m_iPacifyTimes));
    }
    void showLand(UIPart& cell, const PatrolLandNode& land, int number) {
        static constexpr std::array kStates{"🔒 Chưa mở", "⚔ Có thể chiếm", "[good]Trống[-]", "Đang tuần tra",
                                            "[goldText]Đã xong[-]"};
        // Negative once the end has passed, and then TimeLabel stays blank: an end of 1000 gives
        // 60 at server time 940, and -1 at 1001.
        const int left = land.m_iEndTime() - GameSocket::GetInstance().f_GetServerTime();
        cell.f_Set("", "number", number);
        cell.f_Set("", "last", land.landId == pool_.f_Get(shown_).m_PatrolLands.back().landId);
        cell.f_Set("", "walked", land.m_State != Lock && land.m_State != CanAttack);
        cell.f_Set("Place", "locked", land.m_State == Lock);
        cell.f_SetSprite("LandIcon", fmt::format("Icon_Land{:02}", int{land.landId}));
        cell.f_SetRole("Guard", land.m_bHasHero() ? f_GetLookByCardId(land.cardId) : RoleLook{});
        cell.f_SetText("NameLabel", land.lv > 0
                                        ? fmt::format("{} · {}", land.m_Template->szName, int{land.lv})
                                        : std::string(land.m_Template->szName));
        cell.f_SetActive("AwardTip", isHome() && land.m_State == GetAward);
        // A riot hides the text of the state. kStates is indexed by the number of the state, so
        // its order must follow PatrolLandState; at() throws for a state without a text.
        cell.f_SetText("State", land.m_bIsRiot() ? "[bad]🔥 Có loạn, chờ bạn hữu![-]"
                                                 : kStates.at(static_cast<std::size_t>(land.m_State)));
        cell.f_SetText("TimeLabel",
                       land.m_iEndTime() && left >= 0 ? GameTools::f_GetStringBySecond(left) : "");
        cell.f_RegClickEvent("Place", &PatrolPage::enter, int{land.landId});
    }
    void enter(int landId) {
        const auto& player = pool_.f_Get(shown_);
        const auto& land = player.f_GetLand(landId);
        if (isHome() && land.m_State == Lock) return Ui_Trip(tr(kLocked, land.m_szUnlockLandName()));
        if (!isHome() && land.m_State != Patroling) return Ui_Trip(tr(kNobody));
        // Kept in a field because open() takes no arguments and may run only when the answer has
        // come.
        entered_ = landId;
        if (land.m_State == CanAttack || land.m_State == CanPatrol) return open();
        // Also without news of the patrol, its award can be taken.
        pool_.f_RequestEventByServer(player, land, f_Told(&PatrolPage::open, &PatrolPage::open));
    }
    void open() { f_OpenPage(PatrolLandParam{shown_, entered_}); }

    void askForAwards() {
        constexpr int kNotTaken = 874;
        if (!has(GetAward)) return Ui_Trip(tr(kNothingToTake));
        pool_.f_PatrolEventEx(f_Answer(&PatrolPage::showAwards, Failed{tr(kNotTaken)}));
    }
    void showAwards() { f_OpenPage(UIPageName::PatrolAwardOnekeyPage); }

    void askForFriends() {
        constexpr int kNoFriends = 875;
        pool_.f_RequestPatrolFriendInfo(f_Told(&PatrolPage::showFriends, Failed{tr(kNoFriends)}));
    }
    void showFriends() {
        // shown_ goes along so that the list can turn down a visit to the lands already on view;
        // visit() gets the chosen id back.
        f_OpenPage(PatrolVisitFriendParam{shown_, f_Later<std::int64_t>(&PatrolPage::visit)});
    }
    // Sends no request: the lands must be in the pool already, since f_Show returns without
    // drawing for an unknown player. The page of friends loads them before it calls this.
    void visit(std::int64_t userId) {
        shown_ = userId;
        f_GetObject("Lands")->scrollTo(0);
        f_Show();
    }
    void goHome() {
        Ui_Trip(tr(kHome));
        visit(DataPool::m_UserData->m_iUserId);
        pool_.f_PatrolInit(0, {});  // the connection may have been lost while he was away
    }

    PatrolPool& pool_ = *DataPool::m_PatrolPool;
    std::int64_t shown_ = 0;
    int entered_ = 0;  // the land that he looks at from near by
};

const PageOf<PatrolPage> page(PatrolPageParam::page);
}  // namespace
