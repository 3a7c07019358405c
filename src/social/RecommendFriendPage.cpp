/*
 * Lists recommended players and lets the player invite them or ask for others. Opening the page
 * asks FriendPool without force, and the refresh button asks with force. The answer, or
 * UI_FRIENDDATA_UPDATE, draws the list again from the pool. A timer runs beside this and switches
 * between the refresh button and its grey twin, which counts down the wait.
 */
#include "core/net/GameSocket.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/ui/WithList.h"
#include "core/util/GameTools.h"
#include "social/FriendPool.h"
#include "social/GeneralPlayerPool.h"
#include "social/PageNames.h"
#include "social/PlayerCard.h"
#include "social/PlayerParams.h"

namespace {
constexpr int kApplied = 1003, kNotApplied = 1004;

// Players whom the player may like to have as friends.
class RecommendFriendPage : public WithList<UIFramwork> {
    void f_CustomAwake() override {
        f_RegClickEvent("RefreshBtn", &RecommendFriendPage::refresh, true);
        f_ShowOn(UIMessageDef::UI_FRIENDDATA_UPDATE);
    }
    // The countdown has its own timer, so the rows needn't be filled again at each tick.
    void f_RegEvent() override { f_Every(1, &RecommendFriendPage::showWait); }
    void f_Ask() override { refresh(false); }
    void refresh(bool isForced) { DataPool::m_FriendPool->f_RefreshRecommendData(isForced, f_AnswerList()); }

    void f_Show() override {
        const auto players = DataPool::m_FriendPool->f_GetDataListByType(EM_FriendListType::Recommend);
        f_ShowEmptyTip("Nobody", players.empty());
        f_Fill("RecommendItemParent", players, &RecommendFriendPage::showPlayer);
        showWait();
    }
    void showWait() {
        // With an interval of 10 and a refresh at 100, server time 104 leaves 6 and shows the grey
        // button; at 110 the wait is 0 and the real one returns. Exactly one of the two is active.
        const int wait =
            DataPool::m_FriendPool->f_GetRefreshTime() - GameSocket::GetInstance().f_GetServerTime();
        f_SetActive("RefreshBtn", wait <= 0);
        f_SetActive("RefreshGrayBtn", wait > 0);
        f_SetText("RefreshGrayBtn", fmt::format("Đổi người khác ({})", wait));
    }
    void showPlayer(UIPart& row, const BasePlayerPoolDT& player) {
        f_ShowPlayer(row, player.iId);
        row.f_RegClickEvent({{"Icon", LookPlayerInfoParam{player.iId}},
                             {"ApplyBtn", &RecommendFriendPage::apply, std::int64_t{player.iId}}});
    }
    void apply(std::int64_t player) {
        const auto name = DataPool::m_GeneralPlayerPool->f_GetName(player);
        // No success callback is given. The tip below comes at once, before the server has
        // answered, and a refusal brings a second tip through notApplied.
        DataPool::m_FriendPool->f_ApplyFriend(player,
                                              {nullptr, f_Later<int>(&RecommendFriendPage::notApplied)});
        Ui_Trip(tr(kApplied, name));
    }
    void notApplied(int result) {
        const auto reason = f_GetFriendServerResultDesc("Đối phương ", result);
        // The friend texts come first; an empty reason means that they have none for this result.
        Ui_Trip(reason.empty() ? f_GetFailure(result, tr(kNotApplied)) : reason);
    }
};

const PageOf<RecommendFriendPage> page(UIPageName::RecommendFriendPage);
}  // namespace
