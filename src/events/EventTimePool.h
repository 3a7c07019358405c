#pragma once
#include <array>
#include <map>
#include <set>

#include "core/data/AwardState.h"
#include "core/data/DailyQuery.h"
#include "core/data/PoolRef.h"
#include "events/EventRanking.h"
#include "tables/RowRef.h"

enum : int {
    CS_GetVoteAppAward = 16128,
    CS_EventTimeInfo = 16129,
    CS_GetTripleMoney = 16140,
    CS_GetLevelGift = 16141,
    CS_GetBattlePassTaskAward = 16142,
    CS_GetBattlePassInfo = 16144,
    CS_GetBattlePassAward = 16146,
    CS_RankingBattlePassList = 16148,
    SC_RankingBattlePassList = 32708,
    SC_RankingBattlePassMyRank = 32709,
    SC_EventTimeInfo = 36211,
};

struct BattlePassAwardDT;
struct BattlePassTaskDT;
struct EventTimeDT;
struct LevelGiftDT;
struct TripleMoneyDT;

// How far the player is with one thing in an event. What the numbers mean depends on the event.
struct EventTimeInfoMsg {
    i32 itype;
    std::array<i32, 4> idata;
    i32 ieventtime;  // the EventTimeDT
    i32 ievent;      // a row of the event's own table

    friend bool operator==(const EventTimeInfoMsg&, const EventTimeInfoMsg&) = default;
};
static_assert(sizeof(EventTimeInfoMsg) == 28);

// The events that the EventTimeDT table switches on and off: a vote, offers for money, a battle pass.
class EventTimePool : public Pool {
public:
    EventTimePool();

    // Whether it runs, and has something left for the player.
    bool f_IsOpen(const EventTimeDT& event) const;

    void f_QueryInfo(const EventTimeDT& event, SocketCallbackDT callbacks);
    const EventTimeInfoMsg& f_GetInfo(int eventTime, int event) const;     // all 0 when there is none
    void f_GetAward(int eventTime, int vote, SocketCallbackDT callbacks);  // for a vote, a VoteAppDT
    // The row with the price and the content of a level gift. Of some the server chooses another one.
    const LevelGiftDT& f_GetOffer(const LevelGiftDT& gift) const;

    // When it ends, in Unix seconds; 0 when that isn't the same for all players.
    static std::int64_t f_GetEnd(const EventTimeDT& event);
    std::set<int> m_Voted;  // the votes, VoteAppDTs, for which the player has been to the store

    // The battle pass. Tasks bring points, which raise the level of the pass; so does sycee. Each level has
    // an award for everybody, and one for those who bought the pass.
    static constexpr int kBattlePass = 99999;  // its state, beside those of its tasks
    struct BattlePass {
        int score;
        int levelTaken;
        bool isBought;
        int boughtLevelTaken;
    };
    BattlePass f_GetBattlePass(int eventTime) const;
    EM_AwardGetState f_GetState(int eventTime, const BattlePassAwardDT& award, bool forBuyers) const;
    // Awards of all levels at once.
    void f_GetBattlePassAward(int eventTime, SocketCallbackDT callbacks);

    // A task has stages, one after the other.
    struct BattlePassTask {
        EM_AwardGetState state;
        int progress;
        int iConditionParam;  // that the stage takes,
        int iScore;           // and brings
    };
    BattlePassTask f_GetTask(int eventTime, const BattlePassTaskDT& task) const;
    void f_GetBattlePassTaskAward(int eventTime, const BattlePassTaskDT& task, SocketCallbackDT callbacks);
    // Whether a task or a level is to be rewarded.
    bool f_HasTaskAward(int eventTime) const;
    bool f_HasLevelAward(int eventTime) const;
    bool f_HasReddot(const EventTimeDT& event) const;

    // What TripleMoneyPage sells: two packs, or none.
    static std::vector<RowRef<TripleMoneyDT>> f_GetTriplePacks(int eventTime);

    // Asks for more of its ranking, from the first on.
    void f_GetBattlePassRankList(int eventTime, SocketCallbackDT callbacks);
    const EventRanking& f_GetRanking(int eventTime) { return rankings_[eventTime]; }
    int f_GetMyRank(int eventTime) const;  // -1: none

private:
    void f_EventTimeInfo(const EventTimeInfoMsg& info);

    std::map<std::pair<int, int>, EventTimeInfoMsg> infos_;
    std::map<int, DailyQuery> queries_;
    std::map<int, EventRanking> rankings_;
    std::map<int, int> myRanks_;
};

namespace DataPool {
inline PoolRef<EventTimePool> m_EventTimePool;
}
