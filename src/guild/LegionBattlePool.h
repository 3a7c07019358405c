#pragma once
#include <array>
#include <optional>

#include "core/data/PagedList.h"
#include "core/data/PoolRef.h"
#include "core/data/Written.h"
#include "guild/LegionConst.h"

enum : int {
    CS_LegionBattleInit = 13800,
    CS_LegionBattleApply = 13802,
    CS_LegionBattleDefenceList = 13803,
    CS_LegionBattleChallenge = 13804,
    CS_LegionBattleTable = 13805,
    SC_LegionBattleInit = 33800,
    SC_LegionBattleView = 33801,
    SC_LegionBattleDefenceList = 33803,
    SC_LegionBattleChallengeRet = 33804,
    SC_LegionBattleTable = 33805,
};

enum LegionBattleState : std::uint8_t {
    eLegionBattle_NONE,
    eLegionBattle_Init,
    eLegionBattle_Matching,
    eLegionBattle_Fighting,
};

struct LegionBattleInitMsg {
    u8 state;             // a LegionBattleState
    i32 lastApplyTime;    // when the guild signed up, in Unix seconds; 0: it hasn't
    u8 myChallengeTimes;  // of the player, today
};
static_assert(sizeof(LegionBattleInitMsg) == 6);

struct LegionBattleGateInfoMsg {
    u8 memberNum;
    u8 starNum;
};
// How the gates of both castles stand, in the order of their types.
struct LegionBattleViewMsg {
    i64 enemyLegionId;
    Written<20> szEnemyLegionName;
    u8 isSelfNowWin;
    std::array<LegionBattleGateInfoMsg, 4> selfBattleInfo;
    std::array<LegionBattleGateInfoMsg, 4> enemyBattleInfo;
};
static_assert(sizeof(LegionBattleViewMsg) == 45);

enum LegionBattleGateType { eGate_Inside = 1, eGate_MainGate, eGate_RightGate, eGate_LeftGate };
std::string_view f_GetGateName(LegionBattleGateType gate);

struct LegionBattleDefenderMsg {
    i64 userId;
    u8 uStar;  // taken from him, up to 3
};
static_assert(sizeof(LegionBattleDefenderMsg) == 9);

// A gate of a guild's castle, with those who defend it.
struct LegionBattleGateNode {
    int m_iMemberNum = 0;
    i32 m_iStarNum;  // taken by the others
    std::vector<LegionBattleDefenderMsg> m_DefenderNodes = {};
};
constexpr int f_GetMemberMaxNum(LegionBattleGateType gate) { return gate == eGate_Inside ? 1 : 7; }

struct LegionBattleLegionPoolDT {
    std::int64_t m_lLegionId = 0;  // 0: nobody
    std::string m_szLegionName = {};
    std::array<LegionBattleGateNode, 4> gates = {};

    LegionBattleGateNode& f_GetGateNode(int gate) {
        return gates.at(static_cast<std::size_t>(i32{gate} - 1));
    }
    int m_iStarNum() const;
};

// Two guilds of this period, and how it ended.
struct LegionBattleTablePoolDT {
    u8 m_Ret;  // 0 not yet, 1 the first has won, 2 the second
    Written<20> m_szLegionNameA;
    Written<20> m_szLegionNameB;
};
static_assert(sizeof(LegionBattleTablePoolDT) == 41);

// On some days guilds storm each other's castles.
class LegionBattlePool : public Pool {
public:
    LegionBattlePool();

    void f_LegionBattleInit(SocketCallbackDT callbacks);
    const LegionBattleInitMsg& m_Info() const { return info_; }

    // From which level on a guild can sign up.
    static int f_GetLevelToSignUp();
    static bool f_IsEnableSignUp(int legionLv, int memberNum);
    void f_LegionBattleApply(SocketCallbackDT callbacks);
    static std::string f_GetBattleDays();
    // When the next battle begins and ends for this guild, in Unix seconds. It has to sign up before.
    struct Window {
        std::int64_t begin, end;
    };
    Window f_GetBattleTime() const { return f_GetBattleTime(now(), info_.lastApplyTime); }
    static Window f_GetBattleTime(std::int64_t time, int lastApplyTime);
    bool f_IsInBattleTime() const;

    LegionBattleLegionPoolDT m_SelfPoolDt, m_EnemyPoolDt;
    void f_LegionBattleDefenceList(bool isEnemy, LegionBattleGateType gate, SocketCallbackDT callbacks);

    static constexpr int m_iTimesLimit = 2;  // fights a day
    void f_LegionBattleChallenge(LegionBattleGateType gate, int idx, int starNum, SocketCallbackDT callbacks);
    std::optional<int> m_iChallengeRet;        // stars; nothing while a fight goes on
    static int f_GetAwardByStar(int starNum);  // an AwardDT

    PagedList<LegionBattleTablePoolDT> f_LegionBattleTable;
    int m_iPeriod = 0;
    i32 m_iListTime;  // when it began, in Unix seconds

private:
    static i32 now();

    LegionBattleInitMsg info_{};
};

namespace DataPool {
inline PoolRef<LegionBattlePool> m_LegionBattlePool;
}
