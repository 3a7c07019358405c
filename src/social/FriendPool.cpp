/*
 * Holds the ids of friends, applicants, blocked and recommended players, along with the vigor that
 * friends give each other. The players' own data lies in GeneralPlayerPool, and
 * f_GetDataListByType joins the two. Requests go out through f_Request, while the lists change
 * mostly in the listeners set up by the constructor. Changes are announced through f_Changed with
 * the type of list, and pages as well as ChatPool act on that.
 */
#include "social/FriendPool.h"

#include <algorithm>
#include <tuple>

#include "core/Messages.h"
#include "core/data/GameConst.h"
#include "core/data/MessageDef.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/UserData.h"
#include "core/net/ChatSocket.h"
#include "core/ui/UIMessageDef.h"
#include "framework/util/MessageBox.h"
#include "social/GeneralPlayerPool.h"

struct FriendNodeMsg {
    i64 userId;
    UserViewMsg m_UserView;
    UserExtraMsg m_UserExtra;
};
static_assert(sizeof(FriendNodeMsg) == 77);

// The queries are looked up by the value of Type, here and in f_Update and f_ExecuteAfterInit, so
// their order has to follow that enum.
FriendPool::FriendPool()
    : queries_{DailyQuery(CR_InitFriend), DailyQuery(CR_VigorHistory), DailyQuery(CR_InitBlack),
               DailyQuery(CR_InitFriendApply)} {
    auto& server = ChatSocket::GetInstance();
    server.f_AddListener(RC_InitFriend, this, [this](int change, std::span<const FriendNodeMsg> friends) {
        std::vector<i64> told;
        for (const auto& [id, view, extra] : friends) {
            // The players have to be known before f_Update announces the list, since
            // f_GetDataListByType leaves out ids without data.
            DataPool::m_GeneralPlayerPool->f_AddPlayer(id, view);
            DataPool::m_GeneralPlayerPool->f_AddPlayer(id, extra);
            told.push_back(id);
        }
        f_Update(Type::Friend, change, told);
    });
    server.f_AddListener(RC_RemoveFriend, this, [this](i64 id) {
        std::erase(ids(Type::Friend), id);
        // A friend who goes takes his waiting gift with him, because gifts are picked out of the
        // friends.
        f_Changed(Type::Vigor);
        f_Changed(Type::Friend);
    });
    server.f_AddListener(CR_ReplyFriend, this, [](i64 userId, u8 uAccept) {
        MessageBox::DEBUG("Phản hồi từ yêu cầu thêm bạn,userId:{} result:{}", std::int64_t{userId},
                          int{uAccept});
    });
    f_HearList(RC_InitFriendApply, Type::Apply);
    f_HearList(RC_InitBlack, Type::Blacklist);
    // Being told nothing is handled as an update without ids, so the pages still hear of it. Vigor
    // is left out, having no ids of its own.
    for (const auto type : {Type::Friend, Type::Apply, Type::Blacklist})
        queries_.at(static_cast<std::size_t>(type)).m_ToldNothing = {this,
                                                                     [=, this] { f_Update(type, 0, {}); }};
    server.f_AddListener(RC_RecomFriend, this, &FriendPool::f_OnRecommended);
    server.f_AddListener(RC_VigorHistory, this,
                         [this](int /*change*/, std::span<const FriendVigorMsg> gifts) { f_OnVigor(gifts); });
    server.f_AddListener(RC_RelationUser, this, [this](int vigorTimes) {
        // The order matters: the old total is saved, then the new one is set, and only then is the
        // request finished, because FriendPage::accepted reads the difference of the two.
        mLastRecvVigorNum = *mRecvVigorNum;
        mRecvVigorNum = i32{vigorTimes};
        f_GetAnswering(CR_RecvVigor).f_Finish(CR_RecvVigor);
    });
    gameMessages().f_AddListener(MessageDef::TheNextDay,
                                 {this, [this](const Value&) { f_UpdateDataByNextDay(); }});
    DataPool::m_ReddotMessagePool->f_Follow(this, &FriendPool::f_CheckRedPoint);
}

void FriendPool::f_HearList(int iCommand, Type type) {
    ChatSocket::GetInstance().f_AddListener(
        iCommand, this,
        [this, type](int change, std::span<const i64> players) { f_Update(type, change, players); });
}

void FriendPool::f_Update(Type type, int change, std::span<const i64> players) {
    // The ids change before the broadcast. ChatPool asks f_CheckIsIn as soon as it hears of the
    // blacklist, and would otherwise go by the old one.
    ids(type).f_Update(change, players, queries_.at(static_cast<std::size_t>(type)));
    f_Changed(type);
}

void FriendPool::f_ExecuteAfterInit(Type type, SocketCallbackDT callbacks) {
    queries_.at(static_cast<std::size_t>(type))(std::move(callbacks));
}

std::vector<const BasePlayerPoolDT*> FriendPool::f_GetDataListByType(Type type) const {
    std::vector<const BasePlayerPoolDT*> players;
    // There are no ids for Vigor: the list is made of the friends whose gift can be accepted.
    for (const std::int64_t id : ids(type == Type::Vigor ? Type::Friend : type)) {
        const auto* player = DataPool::m_GeneralPlayerPool->f_GetForId(id);
        if (player && (type != Type::Vigor || f_GetVigor(id).mCanRecvVigor)) players.push_back(player);
    }
    std::ranges::sort(players, {}, [&](const BasePlayerPoolDT* player) {
        const bool isFriend = type == Type::Friend;
        // False sorts before true. Friends to whom the player can still give come first, then
        // those without an offline time, then the stronger: of two who can be given to, one online
        // with 100 stands before one offline with 900. The other lists go by battle power alone.
        return std::tuple(isFriend && !f_GetVigor(player->iId).mCanDonateVigor,
                          isFriend && player->m_UserExtra.offlineTime > 0, -player->m_UserExtra.iBattlePower);
    });
    return players;
}

bool FriendPool::f_CheckIsIn(Type type, std::int64_t playerId) const { return ids(type).contains(playerId); }

bool FriendPool::f_CheckIsIn(Type type, std::string_view playerName) const {
    // Finds only players whose data is known, whereas the search by id needs no data.
    return std::ranges::any_of(f_GetDataListByType(type), [=](const BasePlayerPoolDT* player) {
        return player->m_UserView.m_szName == playerName;
    });
}

void FriendPool::f_ApplyFriend(std::int64_t playerId, SocketCallbackDT callbacks) {
    // He leaves the recommended list at once, without waiting for the answer.
    if (std::erase(ids(Type::Recommend), playerId)) f_Changed(Type::Recommend);
    f_Request(CR_ApplyFriend, CreateSocketBuf(playerId), std::move(callbacks));
}

void FriendPool::f_ApplyFriendByName(std::string_view playerName, SocketCallbackDT callbacks) {
    f_Request(CR_ApplyFriendByName, CreateSocketBuf(Text<28>(playerName)), std::move(callbacks));
}

void FriendPool::f_ReplyFriend(std::int64_t playerId, bool accept, SocketCallbackDT callbacks) {
    f_Request(CR_ReplyFriend, CreateSocketBuf(playerId, std::uint8_t{accept}), std::move(callbacks));
}

void FriendPool::f_RemoveFriend(std::int64_t playerId, SocketCallbackDT callbacks) {
    // The friend stays in the list until the server sends RC_RemoveFriend.
    f_Request(CR_RemoveFriend, CreateSocketBuf(playerId), std::move(callbacks));
}

void FriendPool::f_Blacklist(std::int64_t playerId, SocketCallbackDT callbacks) {
    f_Request(CR_Black, CreateSocketBuf(playerId), std::move(callbacks));
}

void FriendPool::f_Disblacklist(std::int64_t playerId, SocketCallbackDT callbacks) {
    f_Request(CR_Disblack, CreateSocketBuf(playerId), std::move(callbacks));
}

void FriendPool::f_RefreshRecommendData(bool force, SocketCallbackDT callbacks) {
    const i32 now = GameSocket::GetInstance().f_GetServerTime();
    const bool areThere = !ids(Type::Recommend).empty();
    // Players who are already there are kept unless a refresh is forced and its time has come. The
    // caller still hears of success, so it can go on in the same way. An empty list is asked for
    // at any time.
    if (areThere && (!force || now < f_GetRefreshTime())) return void(callbacks.m_zqCallbackSuc());
    refreshed_ = now;
    f_Request(CR_RecomFriend, {}, std::move(callbacks));
}

void FriendPool::f_OnRecommended(const std::array<i64, 10>& players) {
    auto& recommended = ids(Type::Recommend);
    recommended.clear();
    for (const std::int64_t id : players) {
        const bool isKnown =
            f_CheckIsIn(Type::Friend, id) || f_CheckIsIn(Type::Blacklist, id) || f_CheckIsIn(Type::Apply, id);
        // An id of 0 is an unused place in the fixed array. Friends, blocked players and
        // applicants are passed over, as there is no use in recommending them.
        if (id && !isKnown) recommended.f_Add(id);
    }
}

void FriendPool::f_SendVigor(std::int64_t playerId, SocketCallbackDT callbacks) {
    f_Request(CR_SendVigor, CreateSocketBuf(playerId), std::move(callbacks));
}

void FriendPool::f_RecvVigor(std::int64_t playerId, SocketCallbackDT callbacks) {
    // Leaves the success to the listener for RC_RelationUser, which finishes this request once the
    // new total is there.
    callbacks.m_bAnsweredLater = true;
    f_Request(CR_RecvVigor, CreateSocketBuf(playerId), std::move(callbacks));
}

FriendPool::Vigor FriendPool::f_GetVigor(std::int64_t playerId) const {
    const auto known = vigor_.find(playerId);
    return known == vigor_.end() ? Vigor{} : *known->second;
}

void FriendPool::f_OnVigor(std::span<const FriendVigorMsg> gifts) {
    enum { Given, Waiting, Accepted = 3 };
    for (const auto& [mask, id, time] : gifts) {
        // Starts from what is known, since one entry tells of one direction only: a gift from the
        // friend mustn't undo that the player has already given today.
        auto vigor = f_GetVigor(id);
        if (mask == Given) vigor.mCanDonateVigor = false;
        if (mask == Waiting || mask == Accepted) vigor.mCanRecvVigor = mask == Waiting;
        if (mask != Given) vigor.mDonateTime = time;  // of the friend's gift, not of the player's own
        vigor_[id] = vigor;
    }
    f_Changed(Type::Vigor);
}

void FriendPool::f_Changed(Type type) const {
    uiMessages().f_Broadcast(UIMessageDef::UI_FRIENDDATA_UPDATE, type);
}

void FriendPool::f_CheckRedPoint() const {
    const auto count = [this](Type type) { return static_cast<int>(f_GetDataListByType(type).size()); };
    // With the day's limit reached or the vigor full, waiting gifts are of no use yet, so they
    // count as 0 for the dot.
    const bool takesMore = *mRecvVigorNum < GameConst::RecvVigorMaxNum &&
                           DataPool::m_UserData->f_GetProperty(eUserAttr_Vigor) < GameConst::VigorEcoverLimit;
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::FriendVigor,
                                            takesMore ? count(Type::Vigor) : 0);
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::FriendApply, count(Type::Apply));
}

// Changes no data here; it passes the new day on to the pages under this pool's name.
void FriendPool::f_UpdateDataByNextDay() {
    uiMessages().f_Broadcast(UIMessageDef::UI_THENEXTDAY_UIPROCESS, EM_LazyInitPool::FriendPool);
}

const PoolOf friendPool(DataPool::m_FriendPool);
