#pragma once
#include <array>
#include <map>
#include <optional>
#include <set>

#include "core/data/BaseDataPool.h"
#include "core/data/OfToday.h"
#include "core/data/Reddot.h"
#include "core/util/FormulaTools.h"
#include "guild/LegionConst.h"
#include "tables/GuildTables.h"
#include "tables/RowRef.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot LegionChapetAward = "LegionChapetAward";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_LegionDungeonInitChapter = 13060,
    CS_LegionDungeonInitFiniChapter = 13061,
    CS_LegionDungeonInitTollgate = 13062,
    CS_LegionDungeonChallenge = 13064,
    CS_LegionDungeonTollgateAward = 13065,
    CS_LegionDungeonChapterAward = 13066,
    CS_LegionDungeonReset = 13067,
    CS_LegionDungeonTimes = 13068,
    SC_LegionDungeonInitChapter = 33060,
    SC_LegionDungeonInitFiniChapter = 33061,
    SC_LegionDungeonInitTollgate = 33062,
    SC_LegionDungeonChallengeRet = 33063,
    SC_LegionDungeonTimes = 33068,
};

// The guild fights together against what guards a tollgate.
struct LegionTollgateHpMsg {
    i64 mHp;
    i64 mKillerId;  // the member who has struck the last blow
};
static_assert(sizeof(LegionTollgateHpMsg) == 16);

// A chapter has a tollgate for each camp of heroes.
struct LegionChapterPoolDT {
    u8 iId;
    std::array<LegionTollgateHpMsg, 4> mTollgates;

    RowRef<LegionChapterDT> mChapterTemplate() const;
    RowRef<LegionTollgateDT> mTollgateTemplate(int camp) const;  // from 1
    std::string_view mTollgateName(int camp) const;
    std::int64_t mTotalHpMax() const;
};
static_assert(sizeof(LegionChapterPoolDT) == 65);

std::int64_t f_GetHpMax(const LegionTollgateDT& tollgate);
// How much of him that is, from 0 to 1.
double f_GetShare(std::optional<std::int64_t> hp, RowRef<LegionTollgateDT> tollgate);

struct LegionDungeonChallengeRetMsg {
    i64 uDmg;
    i32 uContri;
    i32 uExp;  // for the guild
};
static_assert(sizeof(LegionDungeonChallengeRetMsg) == 16);

// A box that waits behind a passed tollgate. Nobody knows what is in it until somebody opens it.
struct LegionTollgateAwardPoolDT {
    std::int64_t m_iGetPlayer = 0;  // who has opened it
    int m_iAwardIdx = 0;            // what was in it: one of the awards of LegionTollgateBoxDT, from 1
};

// The dungeon of the player's guild. Its members can fight there by day, and each of them may open a box of
// each tollgate that they have passed. What they pass is there again the next day.
class LegionDungeonPool : public BaseDataPool<LegionChapterPoolDT> {
public:
    LegionDungeonPool();

    // Asks how far the guild is; with the chapter, also how strong its enemies are.
    void f_InitFiniChapter(SocketCallbackDT callbacks);
    void f_ExecuteAfterInitFiniChapterAndInitCurChapter(SocketCallbackDT callbacks);
    void f_InitChapter(int chapterId, SocketCallbackDT callbacks);
    int m_iCurDungeonChapId() const { return chapter_; }
    int m_iDungeonPassChap() const { return passed_; }  // the last one, ever
    bool f_IsFinisChapterToday(int chapterId) const { return finishedToday_->contains(chapterId); }

    // How much is left of who guards a tollgate, or all of a chapter: nothing until the server has told.
    std::optional<std::int64_t> f_GetHp(int chapterId, int camp) const;
    std::optional<std::int64_t> f_GetHp(int chapterId) const;
    bool f_HasFallen(int chapterId, int camp) const { return f_GetHp(chapterId, camp).value_or(1) < 1; }

    // Where it begins the next day: after the last chapter that was passed, or with it.
    enum ResetFlag : int { Normal, Back };
    ResetFlag m_ResetFlag() const { return resetFlag_; }
    int f_GetResetChapterId(ResetFlag flag) const;
    void f_ResetForServer(ResetFlag flag, SocketCallbackDT callbacks);

    static bool f_IsInOpenTime();
    int m_iDungeonLeftTimes() const;  // of the player's fights today; every two hours there is one more
    int m_iDungeonBuyLeftTimes() const;
    int f_GetBuyCost(int times) const { return f_GetBuyDungeonTimesSyceeCost(*buyTimes_, times); }
    static int f_GetBuyDungeonTimesSyceeCost(int bought, int times) {
        return FormulaTools::f_BattleBuyTimesCost(5 * LegionConst::LEGION_DUNGEON_SYCEE_PRE_TIME, bought,
                                                  times);
    }
    void f_BuyDungeonTimes(int times, SocketCallbackDT callbacks);

    void f_Challenge(int camp, SocketCallbackDT callbacks);      // in the current chapter; from 1
    std::optional<LegionDungeonChallengeRetMsg> m_ChallengeRet;  // nothing while a fight goes on

    // What is passed today, or is about to be, has boxes. The server tells of them when they are asked for.
    bool f_HasBoxes(int chapterId) const { return chapterId == chapter_ || f_IsFinisChapterToday(chapterId); }
    void f_InitTollgates(int chapterId, SocketCallbackDT callbacks);
    std::vector<LegionTollgateAwardPoolDT> f_GetTollgateAwardList(int chapterId, int camp) const;
    bool f_GetTollgateAwardCanGet(int chapterId, int camp) const;  // the player has opened none
    void f_TollgateAward(int chapterId, int camp, int box, SocketCallbackDT callbacks);  // from 1

    void f_ChapterAward(int chapterId, SocketCallbackDT callbacks);

private:
    struct AwardMsg {
        u8 idx;
        i64 userId;
        u8 awardIdx;
    };
    RowRef<LegionTollgateDT> f_GetTollgate(int chapterId, int camp) const;
    void f_ForgetGuards();
    void f_CheckChapterAward() const;
    void onProgress(int chapter, int passed, int resetFlag, std::span<const u8> finishedToday);

    int chapter_ = 0, passed_ = 0;
    std::set<int> told_;  // the chapters whose guards are known
    ResetFlag resetFlag_ = Normal;
    OfToday<std::set<int>> finishedToday_;
    OfToday<int> times_, buyTimes_;
    std::map<int, std::map<int, LegionTollgateAwardPoolDT>> opened_;  // by tollgate and box
};

namespace DataPool {
inline PoolRef<LegionDungeonPool> m_LegionDungeonPool;
}
