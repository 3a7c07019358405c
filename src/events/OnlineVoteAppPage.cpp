/*
 * Sends the player to the store to rate the game and then hands out an award for it. The page
 * takes the first vote row of its event; pressing the vote button marks that row as voted in the
 * pool, which makes the award button appear. Whether the award was taken is read from the event's
 * information in the pool.
 */
#include "core/data/AwardTexts.h"
#include "core/sdk/SDKComponent.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "events/EventTimePool.h"
#include "shop/EventOfferParams.h"
#include "tables/EventTables.h"

namespace {
// An award for who rates the game in the store.
class OnlineVoteAppPage : public PageWith<OnlineVoteAppParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"VoteBtn", &OnlineVoteAppPage::vote}, {"GetBtn", &OnlineVoteAppPage::take}});
        f_ShowOn(UIMessageDef::UI_VOTE_APP_AWARD);
    }
    void f_RegEvent() override {
        const auto votes = tables::m_VoteAppSC.f_GetSCByEventTimeId(f_Param().event);
        // f_Show and both buttons read vote_, so the page cannot stay open without a row.
        if (votes.empty()) return f_Close();
        vote_ = votes.front();
    }
    void f_Show() override {
        const bool isTaken = pool_.f_GetInfo(f_Param().event, vote_->iId).idata[0] > 0;
        f_SetResources("GoodsParent", f_GetAwardByString(vote_->szAward));
        const bool hasVoted = pool_.m_Voted.contains(vote_->iId);
        // Exactly one of the three parts is active: taken hides both buttons, and otherwise
        // hasVoted chooses between them.
        f_SetActive("VoteBtn", !hasVoted && !isTaken);
        f_SetActive("GetBtn", hasVoted && !isTaken);
        f_SetActive("HasGet", isTaken);
    }
    void vote() {
        SDKComponent::GetInstance().f_OpenStore(std::string(vote_->szAndroid));
        // Opening the store is what counts as the vote. The mark is kept in the pool, so it
        // outlasts this page.
        pool_.m_Voted.insert(vote_->iId);
        f_Show();
    }
    void take() {
        constexpr int kNotTaken = 1274;
        pool_.f_GetAward(f_Param().event, vote_->iId, f_AnswerGains(Failed{tr(kNotTaken)}));
    }

    RowRef<VoteAppDT> vote_ = nullptr;
    EventTimePool& pool_ = *DataPool::m_EventTimePool;
};

const PageOf<OnlineVoteAppPage> page(UIPageName::OnlineVoteAppPage);
}  // namespace
