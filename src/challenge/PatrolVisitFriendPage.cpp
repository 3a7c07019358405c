/*
 * Lists the friends with their lands, patrols and riots, and takes the player to one of them. The
 * list lives in PatrolPool, already sorted, and is drawn again whenever the pool broadcasts. A
 * visit goes in two steps: the friend's lands are loaded first, and only then does the page close
 * and hand his id to the opener.
 */
#include "challenge/PatrolParams.h"
#include "challenge/PatrolPool.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/WithList.h"
#include "core/util/GameTools.h"
#include "social/GeneralPlayerPool.h"
#include "social/PageNames.h"
#include "social/PlayerCard.h"

namespace {
constexpr int kNotTold = 875, kHelpsLeft = 943, kIsHere = 944, kArrived = 945, kNotVisited = 946,
              kConquered = 948, kOnPatrol = 949, kRiots = 950;

// The player's friends, and how things stand in their lands.
class PatrolVisitFriendPage : public WithList<PageWith<PatrolVisitFriendParam>> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"FriendNullTip", UIPageName::RecommendFriendPage}});
        f_ShowOn(UIMessageDef::UI_PATROLEVENT_UPDATE);
    }
    void f_RegEvent() override { f_GetObject("FriendItemParent")->scrollTo(0); }
    void f_Ask() override { pool_.f_RequestPatrolFriendInfo(f_AnswerList(tr(kNotTold))); }
    void f_Show() override {
        const auto& friends = pool_.m_FriendInfoList();
        f_Fill("FriendItemParent", friends, &PatrolVisitFriendPage::showFriend);
        // An empty list means no friends only once it has been told; until then the other tip
        // shows.
        f_SetActive("FriendNull", friends.empty() && f_IsListTold());
        f_ShowEmptyTip("NotTold", friends.empty() && !f_IsListTold());
        f_SetText("PacifyRiotTimes", tr(kHelpsLeft, PatrolPool::m_iPacifyTimesLimit - *pool_.m_iPacifyTimes));
    }
    void showFriend(UIPart& cell, const FriendPatrolMsg& friendly) {
        f_ShowPlayer(cell, friendly.userId);
        cell.f_SetText("TimeLabel", f_GetLastSeen(friendly.userId));
        cell.f_SetText("UnlockNum", tr(kConquered, int{friendly.landNum}));
        cell.f_SetText("PatrolingNum", tr(kOnPatrol, int{friendly.patrolNum}));
        cell.f_SetText("RiotingNum", friendly.riotNum
                                         ? fmt::format("[bad]{}[-]", tr(kRiots, int{friendly.riotNum}))
                                         : tr(kRiots, 0));
        // The id is copied, for the list behind friendly is cleared and rebuilt by a new request.
        cell.f_RegClickEvent("BtnVisit", &PatrolVisitFriendPage::visit, std::int64_t{friendly.userId});
    }
    void visit(std::int64_t userId) {
        if (userId == f_Param().shown) return Ui_Trip(tr(kIsHere));
        // The opener draws the lands from the pool, so the page waits until they have been told.
        // If that fails, it stays open for another choice.
        pool_.f_PatrolInit(userId, f_Told(&PatrolVisitFriendPage::arrive, Failed{tr(kNotVisited)}, userId));
    }
    void arrive(std::int64_t userId) {
        const auto visited = f_Param().onVisited;
        f_Close();
        Ui_Trip(tr(kArrived));
        visited(userId);
    }

    PatrolPool& pool_ = *DataPool::m_PatrolPool;
};

const PageOf<PatrolVisitFriendPage> page(PatrolVisitFriendParam::page);
}  // namespace
