#pragma once
#include <optional>
#include <set>

#include "core/data/AwardState.h"
#include "core/data/BaseDataPool.h"
#include "core/data/Reddot.h"
#include "tables/ChallengeTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot RebelArmy = "RebelArmy";
inline constexpr Reddot RebelArmyAward = "RebelArmyAward";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_CrusadeRebelInit = 12900,
    CS_CrusadeRebelExploitAward = 12903,
    CS_CrusadeRebelDmgRank = 12904,
    CS_CrusadeRebelExploitRank = 12905,
    CS_CrusadeRebelShare = 12906,
    SC_CrusadeRebelInit = 32900,
    SC_CrusadeRebelTrigger = 32901,
    SC_CrusadeRebelRet = 32902,
    SC_CrusadeRebelDmgRank = 32904,
    SC_CrusadeRebelExploitRank = 32905,
    CR_CrusadeRebelList = 42901,
    CR_CrusadeRebel = 42902,
    RC_CrusadeRebelList = 42903,
};

// A rebel army, named by the player who has discovered it. It goes away after some time.
struct RebelPoolDT {
    i64 iId;  // that player
    i32 m_iTempleteId;
    i32 m_RevelLv;
    u8 m_Color;
    i32 hpPercent;  // of kFull
    i32 m_EndTime;
    i32 shareTime;

    static constexpr int kFull = 100'000'000;
    RowRef<RebelArmyDeployDT> m_RebelArmyDeploy() const {
        return tables::m_RebelArmyDeploySC.f_GetSC(m_iTempleteId);
    }
    RowRef<RebelArmyDT> m_RebelArmy() const {
        return tables::m_RebelArmySC.f_GetSC(100'000 + m_Color * 10'000 + m_RevelLv);
    }
    std::int64_t f_GetMostHp() const;
    bool f_IsThere() const;
};
static_assert(sizeof(RebelPoolDT) == 29);

// What the player has done against rebels.
struct CrusadeRebelInitMsg {
    u8 isShare;
    i32 uExploit;
    i32 maxDmg;
    u8 rankExploit;  // 0: none
    u8 rankDmg;
    std::array<i32, 6> uAwardFlag;  // a decimal digit for each award, 1 when he has it
};
static_assert(sizeof(CrusadeRebelInitMsg) == 35);

// How an attack ended.
struct CrusadeRebelRetMsg {
    u8 isWin;
    u64 uDmg;
    u32 uExploit;
    i32 uBattleFeat;
    u8 isCanShare;
};
static_assert(sizeof(CrusadeRebelRetMsg) == 18);

struct CrusadeRebelRankInfo {
    i64 userId;  // 0: nobody
    i32 uDmg;    // or exploit
};
struct CrusadeRebelRankMsg {
    i64 userid;
    std::array<CrusadeRebelRankInfo, 5> Info;
};
static_assert(sizeof(CrusadeRebelRankMsg) == 68);

// Who leads the rebels of a deployment, a CardDT, and what they are called for him.
int f_GetRebelLeader(int deployId);
std::string f_GetRebelName(int deployId, int quality);
// How many tokens an attack takes at that time.
int f_GetCrusadeCost(bool isAllOut, int time);

struct ExploitAward {
    RowRef<ExploitAwardDT> m_ExploitAwardDT;
    EM_AwardGetState iState;
    int iIndex;  // from 1
};

// The rebel armies that the player can fight: his own, and those that others share with him.
class RebelArmyPool : public BaseDataPool<RebelPoolDT> {
public:
    RebelArmyPool();

    CrusadeRebelInitMsg tRebelInit;
    RebelPoolDT tRebelInfo;  // discovered last; a page that has shown it sets its id to 0
    std::optional<CrusadeRebelRetMsg> mRebelArmyFinish;  // of the last attack; nothing while it goes on

    // The rebel that the player has discovered himself, or null.
    const RebelPoolDT* m_UserFindRebelarmy();
    // Those that there is room for: first his own, and last whom somebody has beaten.
    std::vector<const RebelPoolDT*> f_GetVisible();
    // What exploits bring at his level.
    std::vector<ExploitAward> f_GetExploitAward() const;

    void f_CrusadeRebelInit();
    void f_CrusadeRebelList(Callback<> told = nullptr);
    void CR_CrusadeRebel(std::int64_t discovererId, bool isAllOut, SocketCallbackDT callbacks);
    void f_CrusadeRebelShare(SocketCallbackDT callbacks);
    void f_CrusadeRebelExploitAward(int index, SocketCallbackDT callbacks);  // from 1; 0 takes all
    // Who is best today, as far as it was asked for.
    void f_CrusadeRebelDPSRank(SocketCallbackDT callbacks);
    void f_CrusadeRebelExploitRank(SocketCallbackDT callbacks);
    CrusadeRebelRankMsg m_BestByDamage{}, m_BestByExploit{};

private:
    void f_CheckExploitAward() const;
    void f_CheckRebel() const;
    void saveList(std::span<const RebelPoolDT> rebels);

    std::set<int> taken_;  // awards, by their index, since the server has told of them
    i32 ownUntil_;         // when the rebel goes that he has discovered himself
    std::vector<Callback<>> listTold_;
    i32 listAsked_;      // when, in Unix seconds,
    int listLogin_ = 0;  // and in which login
};

namespace DataPool {
inline PoolRef<RebelArmyPool> m_RebelArmyPool;
}
