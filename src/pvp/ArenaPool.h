#pragma once
#include <optional>

#include "core/data/PagedList.h"
#include "core/data/PoolRef.h"
#include "core/data/ResourceCommonDT.h"
#include "core/data/Written.h"
#include "core/ui/PageCall.h"
#include "core/util/LocalDataTools.h"

enum : int {
    CS_ArenaList = 12701,
    CS_ArenaChallenge = 12702,
    CS_ArenaSweep = 12703,
    CS_ArenaChooseAward = 12704,
    CS_ArenaRankList = 12705,
    SC_Arena = 32700,
    RC_ArenaList = 32701,
    SC_ArenaRet = 32702,
    SC_ArenaSweepRet = 32703,
    SC_ArenaChooseAward = 32704,
    RC_ArenaRankList = 32705,
};

struct ArenaMsg {
    u8 isOnRank;
    i32 uRank;
    i32 uiHighstRank;  // the best ever; 0: none
    i32 uTimes;        // fights today
};
static_assert(sizeof(ArenaMsg) == 13);

// A player on the ladder. GeneralPlayerPool knows more of him.
struct ArenaPoolDT {
    i64 iId;
    i32 m_iRank;
};
static_assert(sizeof(ArenaPoolDT) == 12);

struct ArenaRetMsg {
    u8 isWin;
    i32 oldRank;
    i32 curRank;
    i32 rankBreakNum;  // by so many he is better than ever
    i32 iRivalPower;
    Written<28> szRivalName;
};
static_assert(sizeof(ArenaRetMsg) == 45);

// Three cards, and which of them he has turned.
struct ArenaChooseAwardMsg {
    u8 idx;
    std::array<ResourceAwardMsg, 3> awards;
};
static_assert(sizeof(ArenaChooseAwardMsg) == 28);

// A new best rank, which pays sycee.
struct ArenaBreakRankInfo {
    int mCurRank;
    int mRankBreakNum;
    int mBreakSyceeNum;
    bool mIsFirst;  // he had no rank before
};

// What several fights in a row have brought.
struct HandilyChallengeResultParam {
    static constexpr std::string_view page = "HandilyChallengeResultPage";
    int useItemNum = 0;  // vigor pills
    int ChallengeTimes = 0;
    AwardList RewardList = {};
};

// Whom newcomers meet there, until they have seen how that ended.
inline constexpr LocalSetting<std::string> kArenaFakePlayerName{"ArenaFakePlayerName"};
inline constexpr LocalSetting<int> kArenaFakePlayerPower{"ArenaFakePlayerPower"};
int f_GetFakePlayerCard();  // he looks as everybody does at first

// His rank, as far as he has heard.
inline constexpr LocalSetting<int> kArenaRank{"ArenaRank", settings, f_ForPlayer};

// The arena: a ladder on which players take each other's rank.
class ArenaPool : public Pool {
public:
    ArenaPool();

    const ArenaMsg& m_Info() const { return info_; }
    int m_iRank() const { return info_.isOnRank ? int{info_.uRank} : 0; }  // 0: none yet
    int m_iTargetRank() const;  // from which on the award is the next better one

    // Those near him, from the best down.
    void f_ArenaList(SocketCallbackDT callbacks);
    const std::vector<ArenaPoolDT>& mArenaList() const { return arenaList_; }
    // The first ten are not for those beyond the twentieth.
    bool f_CheckChallengeRankLimit(int rank) const { return rank <= 10 && info_.uRank > 20; }

    void f_ArenaChallenge(const ArenaPoolDT& rival, bool isPlotFight, SocketCallbackDT callbacks);
    std::optional<ArenaRetMsg> m_ArenaRet;             // nothing while a fight goes on
    std::optional<ArenaBreakRankInfo> mBreakRankInfo;  // until he has seen it
    void f_ArenaChooseAward(int idx, Callback<const ArenaChooseAwardMsg&> callback);

    void f_ArenaSweep(int rank, int times, bool isAutoCostVigor, SocketCallbackDT callbacks);
    const HandilyChallengeResultParam& m_SweepRet() const { return sweep_; }

    // The first thirty.
    PagedList<ArenaPoolDT> m_RankList;
    ArenaPoolDT f_GetMyRankData() const;  // with rank 0 when he is far behind

private:
    struct RankListMsg {
        i64 userId;
        std::array<i64, 30> rankUserId;
    };
    void onStanding(const ArenaMsg& info);
    void tellOvertaken();
    void onResult(const ArenaRetMsg& result);
    void turnUnseen();
    void onSweep(int part, int items, int fights, std::span<const ResourceAwardMsg> awards);

    ArenaMsg info_{};
    std::optional<int> fightsSeen_;  // of today, before one whose answer was lost
    std::vector<ArenaPoolDT> arenaList_;
    Callback<const ArenaChooseAwardMsg&> chosen_;
    HandilyChallengeResultParam sweep_;
};

// Sycee for so many ranks past the old best one, up to `curRank`.
int f_GetRankBreakSycee(int curRank, int breakRank);

namespace DataPool {
inline PoolRef<ArenaPool> m_ArenaPool;
}
