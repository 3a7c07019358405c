/*
 * Shows four lists of players as tabs of one page, with the buttons that act on them. The table
 * kTabs ties each list to its widgets, its row method and its texts, and f_Show draws only the tab
 * named by shown_. The buttons send requests through FriendPool, and the answers come back to
 * small methods that tell the player the outcome. The rows themselves change when the pool
 * broadcasts UI_FRIENDDATA_UPDATE, so those methods don't touch them.
 */
#include "core/data/GameConst.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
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
using Type = EM_FriendListType;

// Numbers of texts for tr. The three from kPeerInBlack to kListFull have to stay in a row, because
// notReplied reaches them by counting on from the first.
constexpr int kNewDay = 1164, kGiven = 1165, kNotGiven = 1166, kAcceptedAll = 1167, kNoGift = 1168,
              kVigorFull = 1169, kAccepted = 1170, kNotAccepted = 1171, kUnblocked = 1173,
              kNotUnblocked = 1174, kReplied = 1175, kPeerInBlack = 1176, kInPeerBlack = 1177,
              kListFull = 1178, kNobodyApplied = 1179, kRepliedToAll = 1180;

// The player's friends, what they have given him, whom he doesn't want to hear, and who wants to be his
// friend.
class FriendPage : public WithList<UIFramwork> {
    // What sets one tab apart from the others. The method in show fills one row for one player,
    // and a text of 0 means that there is none in the table.
    struct Tab {
        Type list;
        std::string_view tab, panel, rows;
        void (FriendPage::*show)(UIPart& row, const BasePlayerPoolDT& player);
        int emptyTitle, emptyButton;  // texts
    };
    static const std::array<Tab, 4> kTabs;

    void f_CustomAwake() override {
        f_RegClickEvent({{"NullDataBtn", &FriendPage::helpWithEmptyList},
                         {"RecommendBtn", UIPageName::RecommendFriendPage},
                         {"AddBtn", UIPageName::AddFriendPage},
                         {"OnekeyRecvVigorBtn", &FriendPage::accept, 0},
                         {"OnekeyAgreeBtn", &FriendPage::agreeWithAll}});
        // One handler serves the four tabs, each handing over its own list.
        for (const auto& tab : kTabs) f_RegClickEvent(tab.tab, &FriendPage::select, tab.list);
        f_RegReddot("VigorBtn", {EM_ReddotMsgType::FriendVigor});
        f_RegReddot("FriendApplyBtn", {EM_ReddotMsgType::FriendApply});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money, eUserAttr_Vigor});
        f_ShowOn(UIMessageDef::UI_FRIENDDATA_UPDATE);
    }
    void f_RegEvent() override {
        // The page starts on the friends again, whichever tab was shown before.
        shown_ = Type::Friend;
        f_OnNextDay(EM_LazyInitPool::FriendPool, &FriendPage::tellOfNewDay);
    }
    // Once the last one is answered, all are, or have been refused.
    void f_Ask() override {
        auto& pool = *DataPool::m_FriendPool;
        for (const auto list : {Type::Vigor, Type::Blacklist, Type::Apply}) pool.f_ExecuteAfterInit(list, {});
        pool.f_ExecuteAfterInit(Type::Friend, f_AnswerList());
    }

    void f_Show() override {
        auto& pool = *DataPool::m_FriendPool;
        for (const auto& tab : kTabs) {
            const bool isShown = tab.list == shown_;
            f_Set(tab.tab, "checked", isShown);
            f_SetActive(tab.panel, isShown);
            if (!isShown) continue;
            const auto players = pool.f_GetDataListByType(tab.list);
            // Gifts are picked out of the friends, so an empty gift tab proves nothing until both
            // lists have been told.
            const bool isTold =
                pool.f_IsTold(tab.list) && (tab.list != Type::Vigor || pool.f_IsTold(Type::Friend));
            // An empty list has two faces: the panel with advice if the server has told of it, or
            // else the tip that it hasn't been told.
            f_SetActive("NullDataSubPanel", players.empty() && isTold);
            f_ShowEmptyTip("NotTold", players.empty() && !isTold);
            f_Set("NotTold", "refused", true);
            f_SetWhyNot("OnekeyRecvVigorBtn", whyNoVigor());
            f_SetWhyNot("OnekeyAgreeBtn", players.empty() ? tr(kNobodyApplied) : "");
            f_SetActive("NullDataBtn", tab.emptyButton);
            f_SetText("NullDataBtn", tab.emptyButton ? tr(tab.emptyButton) : "");
            f_SetText("NullDataTitle", tab.emptyTitle ? tr(tab.emptyTitle) : "Chưa chặn ai");
            f_Fill(tab.rows, players, tab.show);
        }
        const auto count = pool.f_GetDataListByType(Type::Friend).size();
        // A count of 0 is shown only once the friends have been told, so that a list still on its
        // way doesn't look like having no friends.
        f_SetActive("FriendNumLabel", count || pool.f_IsTold(Type::Friend));
        f_SetText("FriendNumLabel", fmt::format("Bạn hữu: {}/{}", count, GameConst::FriendMaxNum));
        f_SetActive("VigorRecvNum", count || pool.f_IsTold(Type::Friend));
        f_SetText("VigorRecvNum",
                  fmt::format("Hôm nay đã nhận: {}/{}", *pool.mRecvVigorNum, GameConst::RecvVigorMaxNum));
    }
    void select(Type list) {
        shown_ = list;
        f_Show();
    }
    void tellOfNewDay() {
        // The other two tabs show nothing that depends on the day, so the player isn't disturbed
        // there.
        if (shown_ == Type::Friend || shown_ == Type::Vigor) Ui_Trip(tr(kNewDay));
        f_Show();
    }
    void helpWithEmptyList() {
        // Without gifts he is led to his friends, and from the other tabs to players whom he could
        // befriend.
        shown_ == Type::Vigor ? select(Type::Friend) : f_OpenPage(UIPageName::RecommendFriendPage);
    }

    static void showPlayer(UIPart& row, const BasePlayerPoolDT& player) {
        f_ShowPlayer(row, player.iId);
        row.f_RegClickEvent({{"Icon", LookPlayerInfoParam{player.iId}}});
    }

    void showFriend(UIPart& row, const BasePlayerPoolDT& player) {
        // Just one of the button and the tip is shown, depending on whether the player can still
        // give to this friend.
        const bool canGive = DataPool::m_FriendPool->f_GetVigor(player.iId).mCanDonateVigor;
        showPlayer(row, player);
        row.f_SetText("TimeLabel", f_GetLastSeen(player.iId));
        row.f_SetActive("DonateVigorBtn", canGive);
        row.f_SetActive("AlreadyDonateTip", !canGive);
        row.f_RegClickEvent("DonateVigorBtn", &FriendPage::give, std::int64_t{player.iId});
    }
    void give(std::int64_t player) {
        DataPool::m_FriendPool->f_SendVigor(player, f_Answer(&FriendPage::given, Failed{tr(kNotGiven)}));
    }
    void given() { Ui_Trip(tr(kGiven)); }

    void showGift(UIPart& row, const BasePlayerPoolDT& player) {
        showPlayer(row, player);
        row.f_SetText("Time",
                      f_GetTimeDescFromNow(DataPool::m_FriendPool->f_GetVigor(player.iId).mDonateTime));
        row.f_SetWhyNot("GetVigorBtn", whyNoVigor());
        row.f_RegClickEvent("GetVigorBtn", &FriendPage::accept, std::int64_t{player.iId});
    }
    // The first reason that holds is told, and an empty text means that he may accept. The day's
    // limit comes before the missing gifts: with both true, he hears that he has accepted all.
    // Vigor exactly at the limit already counts as full. FriendPool::f_CheckRedPoint uses the same
    // two limits, so the dot and the buttons should be changed together.
    static std::string whyNoVigor() {
        const auto& pool = *DataPool::m_FriendPool;
        if (*pool.mRecvVigorNum >= GameConst::RecvVigorMaxNum) return tr(kAcceptedAll);
        if (pool.f_GetDataListByType(Type::Vigor).empty()) return tr(kNoGift);
        const int vigor = DataPool::m_UserData->f_GetProperty(eUserAttr_Vigor);
        return vigor < GameConst::VigorEcoverLimit ? "" : tr(kVigorFull);
    }
    // The gift of one friend, or with 0 those of all.
    void accept(std::int64_t player) {
        DataPool::m_FriendPool->f_RecvVigor(player,
                                            f_Answer(&FriendPage::accepted, Failed{tr(kNotAccepted)}));
    }
    void accepted() {
        const auto& pool = *DataPool::m_FriendPool;
        // The pool keeps the total from before the last answer beside the new one, and the
        // difference is what has just come in: from 3 to 8 tells of 5. That works for one gift and
        // for all at once.
        Ui_Trip(tr(kAccepted, *pool.mRecvVigorNum - *pool.mLastRecvVigorNum));
    }

    void showBlocked(UIPart& row, const BasePlayerPoolDT& player) {
        showPlayer(row, player);
        row.f_RegClickEvent("DisblacklistBtn", &FriendPage::unblock, std::int64_t{player.iId});
    }
    void unblock(std::int64_t player) {
        DataPool::m_FriendPool->f_Disblacklist(player,
                                               f_Answer(&FriendPage::unblocked, &FriendPage::notUnblocked));
    }
    void unblocked() { Ui_Trip(tr(kUnblocked)); }
    void notUnblocked(int result) { UI_ShowFailContent(f_GetFailure(result, tr(kNotUnblocked))); }

    void showApplicant(UIPart& row, const BasePlayerPoolDT& player) {
        showPlayer(row, player);
        row.f_RegClickEvent({{"AgreeBtn", &FriendPage::reply, std::int64_t{player.iId}, true},
                             {"RefuseBtn", &FriendPage::reply, std::int64_t{player.iId}, false}});
    }
    void reply(std::int64_t player, bool accepts) {
        DataPool::m_FriendPool->f_ReplyFriend(player, accepts,
                                              f_Answer(&FriendPage::replied, &FriendPage::notReplied));
    }
    void replied() { Ui_Trip(tr(kReplied)); }
    void notReplied(int result) {
        // The refusals between these two codes have texts of their own, found by distance: a
        // result one above eOR_PeerInBlack gives 1176 + 1 = 1177. The rest get the general error
        // text.
        const bool hasText = result >= eOR_PeerInBlack && result <= eOR_FriendListIsFull;
        Ui_Trip(hasText ? tr(kPeerInBlack + result - eOR_PeerInBlack) : f_GetError(result));
    }

    // One after the other, so that a full list ends it.
    void agreeWithAll() {
        waiting_.clear();
        // The ids are copied, so the list may change between the answers without upsetting the
        // round. The pool sorts applicants by battle power, so the strongest are answered first,
        // which matters when the places run out.
        for (const auto* player : DataPool::m_FriendPool->f_GetDataListByType(Type::Apply))
            waiting_.push_back(player->iId);
        if (waiting_.empty()) return Ui_Trip(tr(kNobodyApplied));
        // Taking from the back is cheap, hence the turn: A, B, C is kept as C, B, A, and A goes
        // first.
        std::ranges::reverse(waiting_);
        agreeWithNext();
    }
    void agreeWithNext() {
        if (waiting_.empty()) return Ui_Trip(tr(kRepliedToAll));
        const std::int64_t player = waiting_.back();
        // Taken out before the answer is known, so that a refused applicant isn't tried again in
        // the same round. Each success calls this method anew, until nobody is left.
        waiting_.pop_back();
        DataPool::m_FriendPool->f_ReplyFriend(player, true,
                                              f_Answer(&FriendPage::agreeWithNext, &FriendPage::notAgreed));
    }
    void notAgreed(int result) {
        notReplied(result);
        // Any other refusal concerns this applicant alone, so the round goes on. Whoever is left
        // over after a stop stays in waiting_ until agreeWithAll clears it.
        if (!f_IsUnanswered(result) && result != eOR_FriendListIsFull) agreeWithNext();
    }

    Type shown_ = Type::Friend;
    std::vector<std::int64_t> waiting_;  // applicants with whom he agrees, the next one last
};

// Stands after the class because it names its methods. The two numbers are the title and the
// button text for an empty list; the blacklist has 0 for both, so f_Show writes a fixed title and
// hides the button.
const std::array<FriendPage::Tab, 4> FriendPage::kTabs{
    {{Type::Friend, "FriendBtn", "FriendPagePanel", "FriendItemParent", &FriendPage::showFriend, 1161, 1158},
     {Type::Vigor, "VigorBtn", "VigorPagePanel", "VigorItemParent", &FriendPage::showGift, 1162, 1159},
     {Type::Blacklist, "BlacklistBtn", "BlacklistPagePanel", "BlacklistItemParent", &FriendPage::showBlocked,
      0, 0},
     {Type::Apply, "FriendApplyBtn", "FriendApplyPagePanel", "FriendApplyItemParent",
      &FriendPage::showApplicant, 1163, 1160}}};

const PageOf<FriendPage> page(UIPageName::FriendPage);
}  // namespace
