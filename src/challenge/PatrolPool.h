#pragma once
#include <algorithm>
#include <map>
#include <stdexcept>

#include "challenge/PatrolLand.h"
#include "core/data/OfToday.h"
#include "core/data/PoolRef.h"
#include "core/data/Reddot.h"
#include "core/net/GameSocket.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot PatrolGetAward = "PatrolGetAward";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_PatrolInit = 13300,
    CS_PatrolChallenge = 13301,
    CS_PatrolEvent = 13302,
    CS_PatrolBegin = 13303,
    CS_PatrolPacify = 13304,
    CS_PatrolUpgrade = 13305,
    CS_PatrolAward = 13306,
    CS_PatrolPacifyOnekey = 13307,
    CS_PatrolEventEx = 13308,
    SC_PatrolInit = 33300,
    SC_PatrolChallengeRet = 33301,
    SC_PatrolEvent = 33302,
    SC_PatrolPacify = 33304,
    SC_PatrolPacifyOnekey = 33306,
    CR_FriendsPatrol = 41000,
    RC_FriendsPatrol = 41001,
};

// The lands of a player.
struct PatrolPoolDT {
    std::int64_t iId;
    std::vector<PatrolLandNode> m_PatrolLands;

    const PatrolLandNode& f_GetLand(int landId) const {
        const auto land = std::ranges::find(m_PatrolLands, landId, &PatrolLandNode::landId);
        return land == m_PatrolLands.end() ? throw std::out_of_range("no such land") : *land;
    }
};

// How many lands a friend has, and what goes on there.
struct FriendPatrolMsg {
    i64 userId;
    u8 landNum;
    u8 patrolNum;
    u8 riotNum;
};
static_assert(sizeof(FriendPatrolMsg) == 11);

// Heroes on patrol, in the player's lands and in those of his friends. Where there is a riot in a land, only
// friends of its owner can end it.
class PatrolPool : public Pool {
public:
    PatrolPool();

    // Null until the server has told.
    const PatrolPoolDT* m_SelfPatrolDt() const;
    const PatrolPoolDT* f_GetForId(std::int64_t userId) const;
    const PatrolPoolDT& f_Get(std::int64_t userId) const { return players_.at(userId); }  // who is known
    const std::vector<FriendPatrolMsg>& m_FriendInfoList() const { return friends_; }     // riots first

    static constexpr int m_iPacifyTimesLimit = 20;
    OfToday<i32> m_iPacifyTimes;
    std::optional<bool> m_bIsWin;  // the last fight for a land; nothing while it goes on

    void f_PatrolInit(std::int64_t userId, SocketCallbackDT callbacks);  // 0: the player's own
    void f_PatrolChallenge(int landId, SocketCallbackDT callbacks);
    void f_PatrolBegin(int landId, int cardId, int patrolTypeId, SocketCallbackDT callbacks);
    void f_PatrolAward(int landId, SocketCallbackDT callbacks);
    void f_PatrolUpgrade(int landId, SocketCallbackDT callbacks);  // its skill
    void f_PatrolPacify(std::int64_t friendId, int landId, SocketCallbackDT callbacks);

    // What has happened since the last time. UI_PATROLEVENT_UPDATE tells that there is something,
    // also of the lands and the friends.
    void f_RequestEventByServer(const PatrolPoolDT& owner, const PatrolLandNode& land,
                                SocketCallbackDT callbacks = {});
    void f_PatrolEventEx(SocketCallbackDT callbacks);  // in all of the player's lands
    // For a page that shows a patrol, now and then: asks by itself when something may have happened.
    void f_PatrolingCheckTime(const PatrolPoolDT& owner, const PatrolLandNode& land);

    void f_RequestPatrolFriendInfo(SocketCallbackDT callbacks);

    // Asks whether an award waits.
    void f_InitReddotData(SocketCallbackDT callbacks = {});

private:
    void f_CheckPatrolReddot() const;
    void saveLands(i64 ownerId, std::span<const PatrolLandMsg> lands);
    void saveEvents(i64 ownerId, int landId, std::span<const PatrolEventMsg> events);
    std::int64_t keyOf(const PatrolPoolDT& owner) const;

    std::map<std::int64_t, PatrolPoolDT> players_;
    struct Asked {
        int time = 0;
        int intervalsLeft = 0;
    };
    std::map<std::pair<std::int64_t, int>, Asked> eventsAsked_;  // by player and land
    std::vector<FriendPatrolMsg> friends_;
    i32 friendsTold_;  // when, in Unix seconds
};

namespace DataPool {
inline PoolRef<PatrolPool> m_PatrolPool;
}
