#pragma once
#include <optional>

#include "core/data/BaseDataPool.h"
#include "core/data/DailyQuery.h"
#include "core/data/PagedList.h"
#include "core/data/Reddot.h"
#include "core/data/ResourceCommonDT.h"
#include "tables/ChallengeTables.h"
#include "tables/PropertyBonus.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot RunningManEliteLeftTimes = "RunningManEliteLeftTimes";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_RunningManInit = 13100,
    CS_RunningManChallenge = 13102,
    CS_RunningManChapBox = 13103,
    CS_RunningManBuff = 13104,
    CS_RunningManReset = 13106,
    CS_RunningManSweep = 13107,
    CS_RunningManRank = 13108,
    CS_RunningManElite = 13109,
    CS_RunningManEliteTimes = 13110,
    SC_RunningMan = 33100,
    SC_RunningManChap = 33101,
    SC_RunningManRet = 33102,
    CS_RunningManSweepRet = 33107,
    SC_RunningManRank = 33108,
    SC_RunningManEliteRet = 33109,
    SC_RunningManRankMySelf = 33110,
};

// One of the three tollgates of a chapter.
struct RunningManTollgate {
    RowRef<RunningManTollgateDT> m_TollgateTemplate;
    int m_iMonsterId;  // the look of its guardian
    int m_iResult;     // stars won; below 0 the player has lost, at that difficulty
};

// A chapter of this climb, as far as the player has come.
struct RunningManChapterPoolDT {
    u16 iId;
    u8 m_iBoxTimes;  // not 0: he has opened its box
    u8 m_iBuffIdx;   // the bonus that he has chosen, from 1
    std::array<u8, 3> m_Buff;
    std::array<i8, 3> iRet;

    RowRef<RunningManChapterDT> m_ChapterTemplate() const {
        return tables::m_RunningManChapterSC.f_GetSC(iId);
    }
    std::vector<RunningManTollgate> m_TollgatePoolDTs() const;
    int f_GetBoxAward() const;  // an AwardDT, by the stars of all three; 0 for too few
    PropertyBonus f_GetBuff() const;
};
static_assert(sizeof(RunningManChapterPoolDT) == 10);

// How far the player is today, and how far he has ever been.
struct RunningManMsg {
    u16 historyStarNum;
    u16 historyChapter;
    u16 history3StarsChapter;  // with all stars
    u16 eliteFirstProg;        // the last elite tollgate that he has passed
    u16 curStarNum;
    u16 usedStarNum;  // for bonuses
    u8 resetTimes;
    u8 eliteTimes;
    u8 eliteBuyTimes;
};
static_assert(sizeof(RunningManMsg) == 15);

struct RunningManRetMsg {
    u16 uChap;
    u8 idx;   // tollgate, from 1
    i8 iRet;  // as a tollgate's result
    u16 uAwardMoneyRate;
    u16 uAwardPrestRate;
};
static_assert(sizeof(RunningManRetMsg) == 8);

struct RunningManEliteRetMsg {
    u16 uTollgate;
    u8 isWin;
    u8 isFirst;
};
static_assert(sizeof(RunningManEliteRetMsg) == 4);

struct RunningManRankPoolDT {
    int m_iRank;
    std::int64_t m_iPlayerId;
    int m_iStarNum;
};

// A line of what a sweep has brought, in the order in which the player reads them.
struct RunningManSweepResult {
    enum RunningManSweepType { Tollgate, Buff, ChapBox, Total } m_eResultType;
    int m_iTollgateId = 0;
    i32 m_iMoney{}, m_iPrestige{};
    std::string m_szMoneyDesc = {}, m_szPrestigeDesc = {};  // when it was more than usual
    PropertyBonus m_BuffProperty = {};
    int m_iBuffIdx = 0;
    AwardList m_ChapBoxAward = {};
};

// The daily climb: chapters of three tollgates, each harder for more stars, until the player loses.
class RunningManPool : public BaseDataPool<RunningManChapterPoolDT> {
public:
    RunningManPool();

    // Asks how far he is, once a day.
    DailyQuery f_ExecuteAfterRunningManInit{CS_RunningManInit};
    const RunningManMsg& m_Info() const { return info_; }
    int m_iCurPassChapter() const;  // the last chapter that he has passed, or 0
    bool m_bIsLose() const;
    int m_iLeftStarNum() const { return info_.curStarNum - info_.usedStarNum; }
    int m_iResetTimesLimit() const;
    std::vector<PropertyBonus> m_BuffPropertyList() const;  // one for each property

    // `tollgate` is the one of that chapter from 1, and `star` how hard it shall be, up to 3.
    void f_RunningManChallenge(const RunningManChapterPoolDT& chapter, int tollgate, int star,
                               SocketCallbackDT callbacks);
    std::optional<RunningManRetMsg> m_ChallengeFinishRet;  // nothing while a fight goes on
    static constexpr int kBuffCost = 3;  // stars for the first bonus, and as many more for each next one
    void f_RunningManBuff(int chapterId, int buff, SocketCallbackDT callbacks);  // from 1
    void f_RunningManChapBox(int chapterId, SocketCallbackDT callbacks);
    void f_RunningManReset(SocketCallbackDT callbacks);
    // Passes all chapters at once that he has passed with all stars before.
    void f_RunningManSweep(SocketCallbackDT callbacks);
    const std::vector<RunningManSweepResult>& m_SweepResults() const { return sweep_; }

    // Elite tollgates, which open with the chapters. Some tries a day are free.
    RowRef<RunningManEliteDT> f_GetCurElite() const;  // the next one, or the last that is open
    int m_iEliteTimesLeft() const;
    void f_RunningManElite(const RunningManEliteDT& tollgate, SocketCallbackDT callbacks);
    std::optional<RunningManEliteRetMsg> m_EliteChallengeFinishRet;
    void f_RunningManEliteTimes(SocketCallbackDT callbacks);  // buys one

    // The players with the most stars: the first page, or one more.
    PagedList<RunningManRankPoolDT> m_RankList;
    RunningManRankPoolDT f_GetMyRankData() const;

private:
    void f_CheckEliTimesLeft() const;
    void f_Reset();
    struct SweepRate {
        u16 uAwardMoneyRate;  // in percent
        u16 uAwardPrestRate;
    };
    void saveSweep(int chapterId, int tollgate, std::span<const SweepRate> rates);

    RunningManMsg info_;
    std::vector<RunningManSweepResult> sweep_;
    int myRank_ = 0;
};

// An entry of a list that has one for each difficulty, from 1.
int f_GetForStar(std::string_view list, int star);
// What is asked for to pass a tollgate at a difficulty, from 1.
std::string f_GetPassTypeDesc(const RunningManTollgateDT& tollgate, int star);
// What one of its awards, szMoneys or szPrests, comes to at a rate in percent, and the word for such a rate.
int f_GetTollgateAward(std::string_view awards, int star, int rate);
std::string f_GetCritDesc(int rate);

namespace DataPool {
inline PoolRef<RunningManPool> m_RunningManPool;
}
