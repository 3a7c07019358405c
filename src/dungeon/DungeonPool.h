#pragma once
#include <map>
#include <optional>

#include "battle/SweepResult.h"
#include "core/data/AwardState.h"
#include "core/data/BaseDataPool.h"
#include "core/data/BattleConfig.h"
#include "core/data/DailyQuery.h"
#include "core/data/OfToday.h"
#include "core/data/Reddot.h"
#include "core/data/ResourceCommonDT.h"
#include "tables/RowRef.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot LegendHavaTimes = "LegendHavaTimes";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_DungeonChapter = 10600,
    CS_DungeonTollgate = 10601,
    CS_DungeonChallenge = 10602,
    CS_DungeonSweep = 10604,
    CS_DungeonTollgateBox = 10605,
    CS_DungeonChapterBox = 10606,
    CS_DungeonLegend = 10607,
    CS_DungeonReset = 10608,
    CS_DungeonBoxOneKeyGet = 10610,
    CS_DungeonSweepAll = 10611,
    SC_DungeonChapter = 30600,
    SC_DungeonTollgate = 30601,
    SC_DungeonFinish = 30602,
    SC_DungeonLegend = 30607,
    SC_DungeonAwardChanged = 30608,
};

struct DungeonChapterDT;
struct DungeonTollgateDT;

// How far the player is in a chapter.
struct DungeonPoolDT {
    i32 iId;
    u8 mStarNum{};
    u8 mTollgatePassNum{};  // tollgates are passed in their order
    u8 mTakenBoxes{};       // a bit for each

    RowRef<DungeonChapterDT> mChapterTemplate() const;
    int mChapterType() const;
    std::vector<int> mTollgateList() const;  // DungeonTollgateDT, in play order
    bool f_IsPassed() const;
    std::array<BoxInfo, 3> f_GetBoxes() const;  // for stars
};
static_assert(sizeof(DungeonPoolDT) == 7);

struct DungeonTollgatePoolDT {
    i32 iId;
    u8 mStarNum{};
    u8 mTimes{};       // fights today
    u8 mResetTimes{};  // how often he has paid for more today
    u8 mIsBoxTaken{};

    RowRef<DungeonTollgateDT> mTollgateTemplate() const;
};
static_assert(sizeof(DungeonTollgatePoolDT) == 8);

struct DungeonFinishMsg {
    i32 tollgateId;
    u8 starNum;
    u8 isFirstWin;
};
static_assert(sizeof(DungeonFinishMsg) == 6);

// The chapters of the main line, of the elite and of the famous generals.
class DungeonPool : public BaseDataPool<DungeonPoolDT> {
public:
    DungeonPool();

    List f_GetChapters(FightType type) const { return f_GetAllFor(&DungeonPoolDT::mChapterType, int{type}); }
    // Until the one before it is passed.
    bool f_CheckChapterLockState(const DungeonPoolDT& chapter) const;
    int f_GetPassNum(FightType type) const;                        // chapters
    const DungeonPoolDT* f_GetFightChapter(FightType type) const;  // where the player is
    int f_GetMaxStraNum(FightType type) const;
    bool f_IsPassed(int tollgateId) const;
    bool f_CheckBoxGetRedPoint(FightType type) const;  // whether a box of a chapter waits for him

    // What may lie at a tollgate, with what all of them have for now.
    AwardList f_GetAwards(const DungeonTollgateDT& tollgate) const;

    // The server tells of a chapter's tollgates when they are asked for.
    void f_ExecuteAfterInitDungeon(const DungeonPoolDT& chapter, SocketCallbackDT callbacks);
    DungeonTollgatePoolDT f_GetDungeonTollgateForID(int iId) const;

    void f_DungeonChallenge(const DungeonTollgateDT& tollgate, SocketCallbackDT callbacks);
    std::optional<DungeonFinishMsg> m_ChallengeFinishRet;  // nothing while a fight goes on
    // How often he may still fight there today, and how often of that he could sweep it at once.
    int f_GetTimesLeft(const DungeonTollgateDT& tollgate) const;
    int f_GetSweepTimes(const DungeonTollgateDT& tollgate) const;
    static constexpr int kResetPrice = 50;  // sycee, and as much more each time
    // The sycee for more fights there, or nothing when he can't buy any more today.
    std::optional<int> f_GetResetPrice(const DungeonTollgateDT& tollgate) const;
    void f_DungeonReset(const DungeonTollgateDT& tollgate, SocketCallbackDT callbacks);
    void f_DungeonTollgateBox(const DungeonTollgateDT& tollgate, SocketCallbackDT callbacks);
    void f_DungeonChapterBox(const DungeonPoolDT& chapter, int idx, SocketCallbackDT callbacks);

    // All that waits in the boxes of such chapters.
    void f_OpenAllBoxes(FightType type, SocketCallbackDT callbacks);

    // Fights won again without a look at them. Their results are there when the request has succeeded.
    void f_DungeonSweep(const DungeonTollgateDT& tollgate, int times, SocketCallbackDT callbacks);
    const std::vector<SweepResult>& m_SweepResults() const { return sweepResults_; }

    // How often he may still fight famous generals today.
    DailyQuery f_DungeonLegend{CS_DungeonLegend};

private:
    void onChapters(std::span<const DungeonPoolDT> chapters);
    void onTollgates(int chapterId, std::span<const DungeonTollgatePoolDT> tollgates);
    void onTollgatesRefused(int chapterId, int result);
    bool f_CanBeatLegend() const;
    void f_CheckLegionRedDot() const;
    void f_AddSweepResult(AwardList awards);
    void f_Reset();

    struct Tollgate {
        DungeonTollgatePoolDT told;
        OfToday<bool> isOfToday;
    };
    std::map<int, Tollgate> tollgates_;
    std::map<int, int> loaded_;  // the chapters whose tollgates are known, and since which start
    int askedAt_ = 0;            // the login at which he last began a fight
    std::multimap<int, SocketCallbackDT> waiting_;
    std::vector<SweepResult> sweepResults_;
    RowRef<DungeonTollgateDT> swept_ = nullptr;
    int sweepTimes_ = 0;
    int legendTimes_ = 0;
    int legendTimesBought_ = 0;
    std::vector<int> addedAwards_;  // AwardDT
};

namespace DataPool {
inline PoolRef<DungeonPool> m_DungeonPool;
}
