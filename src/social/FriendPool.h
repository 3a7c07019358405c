#pragma once
#include <array>
#include <map>

#include "core/data/DailyQuery.h"
#include "core/data/GameConst.h"
#include "core/data/OfToday.h"
#include "core/data/PoolRef.h"
#include "core/data/Reddot.h"
#include "social/PlayerIds.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot FriendVigor = "FriendVigor";
inline constexpr Reddot FriendApply = "FriendApply";
}  // namespace EM_ReddotMsgType

enum : int {
    RC_RelationUser = 40010,
    CR_InitFriend = 40200,
    RC_InitFriend = 40201,
    CR_InitFriendApply = 40202,
    RC_InitFriendApply = 40203,
    CR_RecomFriend = 40204,
    RC_RecomFriend = 40205,
    CR_ApplyFriend = 40206,
    CR_ReplyFriend = 40207,
    CR_ApplyFriendByName = 40208,
    CR_RemoveFriend = 40210,
    RC_RemoveFriend = 40211,
    CR_SendVigor = 40220,
    CR_RecvVigor = 40221,
    CR_VigorHistory = 40222,
    RC_VigorHistory = 40223,
    CR_InitBlack = 40300,
    RC_InitBlack = 40301,
    CR_Black = 40302,
    CR_Disblack = 40303,
};

struct BasePlayerPoolDT;

struct FriendVigorMsg {
    u8 uMask;
    i64 friendId;
    i32 uTime;
};
static_assert(sizeof(FriendVigorMsg) == 13);

enum class EM_FriendListType { Friend, Vigor, Blacklist, Apply, Recommend };

// The player's friends, those who want to be, and those whom he doesn't want to hear. Friends give each other
// vigor every day. The pages hear UI_FRIENDDATA_UPDATE with the list that has changed.
class FriendPool : public Pool {
public:
    using Type = EM_FriendListType;

    FriendPool();

    // Each list is asked for before it is shown.
    void f_ExecuteAfterInit(Type type, SocketCallbackDT callbacks);
    bool f_IsTold(Type type) const { return queries_.at(static_cast<std::size_t>(type)).f_IsAnswered(); }
    // The best come first: friends who can be given something, who are online, who are strong. The vigor list
    // has those whose gift waits.
    std::vector<const BasePlayerPoolDT*> f_GetDataListByType(Type type) const;
    bool f_CheckIsIn(Type type, std::int64_t playerId) const;
    bool f_CheckIsIn(Type type, std::string_view playerName) const;
    bool f_CheckIsFull() const { return std::ssize(ids(Type::Friend)) >= GameConst::FriendMaxNum; }

    void f_ApplyFriend(std::int64_t playerId, SocketCallbackDT callbacks);
    void f_ApplyFriendByName(std::string_view playerName, SocketCallbackDT callbacks);
    void f_ReplyFriend(std::int64_t playerId, bool accept, SocketCallbackDT callbacks);
    void f_RemoveFriend(std::int64_t playerId, SocketCallbackDT callbacks);
    void f_Blacklist(std::int64_t playerId, SocketCallbackDT callbacks);
    void f_Disblacklist(std::int64_t playerId, SocketCallbackDT callbacks);

    // Players whom he might like. Others come every ten seconds at most: with force, or when there are none.
    void f_RefreshRecommendData(bool force, SocketCallbackDT callbacks);
    i32 f_GetRefreshTime() const { return refreshed_ + GameConst::RecommendRefreshInterval; }

    // Vigor, once a day for each friend. The player can accept so much a day; 0 accepts all gifts.
    void f_SendVigor(std::int64_t playerId, SocketCallbackDT callbacks);
    void f_RecvVigor(std::int64_t playerId, SocketCallbackDT callbacks);
    struct Vigor {
        bool mCanDonateVigor = true;
        bool mCanRecvVigor = false;
        int mDonateTime = 0;  // in Unix seconds
    };
    Vigor f_GetVigor(std::int64_t playerId) const;
    OfToday<i32> mRecvVigorNum;      // gifts of today,
    OfToday<i32> mLastRecvVigorNum;  // and before the last time

    void f_CheckRedPoint() const;

private:
    const PlayerIds& ids(Type type) const { return ids_[static_cast<std::size_t>(type)]; }
    PlayerIds& ids(Type type) { return ids_[static_cast<std::size_t>(type)]; }
    void f_HearList(int iCommand, Type type);
    void f_Update(Type type, int change, std::span<const i64> players);
    void f_OnRecommended(const std::array<i64, 10>& players);
    void f_OnVigor(std::span<const FriendVigorMsg> gifts);
    void f_Changed(Type type) const;
    void f_UpdateDataByNextDay();

    std::array<DailyQuery, 4> queries_;
    std::array<PlayerIds, 5> ids_;
    std::map<std::int64_t, OfToday<Vigor>> vigor_;
    i32 refreshed_;  // in Unix seconds
};

namespace DataPool {
inline PoolRef<FriendPool> m_FriendPool;
}
