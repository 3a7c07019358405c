/*
 * Holds the state of the climb: the results of each chapter, the player's totals, the last fight,
 * the last sweep and the ranks. Requests go out with the caller's callbacks, while the data itself
 * arrives through the listeners set up in the constructor, so pages read the pool and do not take
 * data from answers. The chapters are first made blank from the table and then overwritten by what
 * the server tells; a reset or a new day makes them blank again. The functions at the end turn the
 * per-grade lists of the tables into awards and texts.
 */
#include "challenge/RunningManPool.h"

#include "core/Messages.h"
#include "core/data/AwardTexts.h"
#include "core/data/GameConst.h"
#include "core/data/MessageDef.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/net/ChatSocket.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "dungeon/GuidancePool.h"
#include "framework/util/BaseTools.h"
#include "framework/util/MessageBox.h"
#include "shop/RechargePool.h"
#include "tables/ChallengeTables.h"

namespace {
constexpr int kPageRows = 10, kPages = 5;

struct RankInfo {
    i64 userId;  // 0: nobody
    u16 hisStars;
};
struct RankMsg {
    i64 userId;
    i32 page;
    std::array<RankInfo, kPageRows> info;
};
// 8 + 4 + 10 * (8 + 2) = 112, so there is no padding between the fields. A changed field or row
// count stops the build here instead of garbling the ranks that are read.
static_assert(sizeof(RankMsg) == 112);

// Without first nothing counts as old, however long ago it was told. Exactly 30 is still fresh; 31
// is not.
bool isOld(i32 told, i32 now, bool first) { return first && now - told > 30; }
}  // namespace

// Joins three lists by position: table row, guard and result. The results decide the length, so
// the answer has as many entries as iRet even when the lists in the table are shorter; the gaps
// are then looked up as id 0 and get monster 0.
std::vector<RunningManTollgate> RunningManChapterPoolDT::m_TollgatePoolDTs() const {
    std::vector<RunningManTollgate> tollgates(iRet.size());
    const auto ids = BaseTools::f_String2ArrayInt(m_ChapterTemplate()->szTollgateIds);
    const auto monsters = BaseTools::f_String2ArrayInt(m_ChapterTemplate()->szShowMonsters);
    for (std::size_t i = 0; i < tollgates.size(); ++i)
        tollgates[i] = {tables::m_RunningManTollgateSC.f_GetSC(i < ids.size() ? ids[i] : 0),
                        i < monsters.size() ? monsters[i] : 0, iRet[i]};
    return tollgates;
}

// The box depends on the sum of the stars: 3 + 2 + 2 = 7 misses 9 and gives iBox6, and below 3
// there is none. A lost tollgate is negative and would lower the sum, so the number means
// something for a passed chapter only.
int RunningManChapterPoolDT::f_GetBoxAward() const {
    const int stars = iRet[0] + iRet[1] + iRet[2];
    const auto& chapter = *m_ChapterTemplate();
    return stars >= 9 ? chapter.iBox9 : stars >= 6 ? chapter.iBox6 : stars >= 3 ? chapter.iBox3 : 0;
}

// m_iBuffIdx counts from 1, and 0 means that nothing was bought. The same place picks the bonus
// and its strength: index 2 reads m_Buff[1] and then iValue[1] of that row. An index out of range
// or a missing row gives an empty bonus, which callers recognise by its iProId of 0.
PropertyBonus RunningManChapterPoolDT::f_GetBuff() const {
    if (m_iBuffIdx < 1 || m_iBuffIdx > m_Buff.size()) return {};
    const auto option = static_cast<std::size_t>(m_iBuffIdx - 1);
    const auto buff = tables::m_RunningManBuffSC.f_GetSC(m_Buff[option]);
    return buff ? PropertyBonus{buff->iAttrId, buff->iValue[option]} : PropertyBonus{};
}

RunningManPool::RunningManPool()
    : m_RankList(kPages, isOld, [](int page, SocketCallbackDT callbacks) {
          f_Request(CS_RunningManRank, CreateSocketBuf(page), std::move(callbacks));
      }) {
    // Has to come before the listeners take effect, because the one for chapters accepts only ids
    // that are already here.
    f_Reset();

    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_RunningMan, this, [this](const RunningManMsg& info) {
        info_ = info;
        gameMessages().f_Broadcast(MessageDef::TaskAchvUpdateProgress,
                                   TaskProgress{eAchv_RunningManStars, info.historyStarNum});
    });
    server.f_AddListener(SC_RunningManChap, this, [this](std::span<const RunningManChapterPoolDT> chapters) {
        for (const auto& chapter : chapters)
            if (f_GetForId(chapter.iId))
                f_Save(chapter);
            else
                MessageBox::ASSERT("Máy chủ gửi dữ liệu chương không tồn tại ,chương Id:{}", chapter.iId);
    });
    // Kept until the next fight is asked for; the result page reads it after the battle.
    server.f_AddListener(SC_RunningManRet, this, [this](const RunningManRetMsg& result) {
        m_ChallengeFinishRet = result;
        DataPool::m_GuidancePool->m_OtherSave = true;
    });
    server.f_AddListener(SC_RunningManEliteRet, this,
                         [this](const RunningManEliteRetMsg& result) { m_EliteChallengeFinishRet = result; });
    server.f_AddListener(CS_RunningManSweepRet, this, &RunningManPool::saveSweep);
    server.f_AddListener(SC_RunningManRankMySelf, this, [this](i16 /*stars*/, u8 rank) { myRank_ = rank; });
    // The ranks come in over the chat connection, unlike the other messages here.
    ChatSocket::GetInstance().f_AddListener(SC_RunningManRank, this, [this](const RankMsg& best) {
        for (int i = 0; const auto& [userId, stars] : best.info) {
            // Pages count from 0 and ranks from 1: the third row of page 2 is rank 2 * 10 + 3 =
            // 23. The counter also moves on for empty rows, which are then not saved, so a gap
            // does not shift the ranks behind it.
            const RunningManRankPoolDT row{best.page * kPageRows + ++i, userId, stars};
            if (userId) m_RankList.f_Save(row, &RunningManRankPoolDT::m_iPlayerId);
        }
    });

    // Clears the day's counters and the chapters first, then waits for the pool's data, and only
    // then tells the pages. Told earlier, they would draw blank chapters.
    gameMessages().f_AddListener(
        MessageDef::TheNextDay, {this, [this](const Value&) {
                                     info_.eliteTimes = info_.eliteBuyTimes = 0;
                                     f_Reset();
                                     f_ExecuteAfterRunningManInit(
                                         {{this,
                                           [] {
                                               uiMessages().f_Broadcast(UIMessageDef::UI_THENEXTDAY_UIPROCESS,
                                                                        EM_LazyInitPool::RunningManPool);
                                           }},
                                          {}});
                                 }});
    DataPool::m_ReddotMessagePool->f_Follow(this, &RunningManPool::f_CheckEliTimesLeft);
}

// The highest chapter whose last tollgate is won, or 0 when there is none; callers add 1 to get
// the chapter to play.
int RunningManPool::m_iCurPassChapter() const {
    int last = 0;
    for (const auto* chapter : f_GetAll())
        if (chapter->iRet.back() > 0) last = std::max<int>(last, chapter->iId);
    return last;
}

// One negative result in any chapter is enough: the climb stands still until the chapters are
// wiped.
bool RunningManPool::m_bIsLose() const {
    return std::ranges::any_of(f_GetAll(), [](const RunningManChapterPoolDT* chapter) {
        return std::ranges::any_of(chapter->iRet, [](int result) { return result < 0; });
    });
}

int RunningManPool::m_iResetTimesLimit() const {
    return DataPool::m_RechargePool->f_GetCurLvVipPriValue(eVip_RunningManResetTimes);
}

// Bonuses for the same property are added up: 10 from one chapter and 15 from another make a
// single entry of 25. Chapters without a bonus are skipped, and the entries keep the order in
// which their properties first turn up.
std::vector<PropertyBonus> RunningManPool::m_BuffPropertyList() const {
    std::vector<PropertyBonus> sums;
    for (const auto* chapter : f_GetAll()) {
        const auto buff = chapter->f_GetBuff();
        if (!buff.iProId) continue;
        const auto known = std::ranges::find(sums, buff.iProId, &PropertyBonus::iProId);
        if (known == sums.end())
            sums.push_back(buff);
        else
            known->iPro += buff.iPro;
    }
    return sums;
}

void RunningManPool::f_RunningManChallenge(const RunningManChapterPoolDT& chapter, int tollgate, int star,
                                           SocketCallbackDT callbacks) {
    // The old result must go first. If this fight brings none, the check after the battle would
    // otherwise show the previous one.
    m_ChallengeFinishRet.reset();
    const auto row =
        chapter.m_TollgatePoolDTs().at(static_cast<std::size_t>(tollgate - 1)).m_TollgateTemplate;
    // Set before the request goes out, so the scene is known whenever the battle begins. A missing
    // row leaves 0 for both tollgate and scene.
    RuntimeValues::m_CurBattleConfig.f_UpdateInfo(eFight_RunningMan, chapter.iId, row ? row->iId : 0,
                                                  row ? row->iSceneId : 0);
    // The casts fix the width of the fields: two bytes for the chapter, one each for tollgate and
    // grade. The tollgate goes out counted from 1, as it came in.
    f_Request(
        CS_RunningManChallenge,
        CreateSocketBuf(chapter.iId, static_cast<std::uint8_t>(tollgate), static_cast<std::uint8_t>(star)),
        std::move(callbacks));
}

void RunningManPool::f_RunningManBuff(int chapterId, int buff, SocketCallbackDT callbacks) {
    f_Request(CS_RunningManBuff,
              CreateSocketBuf(static_cast<std::uint16_t>(chapterId), static_cast<std::uint8_t>(buff)),
              std::move(callbacks));
}

void RunningManPool::f_RunningManChapBox(int chapterId, SocketCallbackDT callbacks) {
    f_Request(CS_RunningManChapBox, CreateSocketBuf(static_cast<std::uint16_t>(chapterId)),
              std::move(callbacks));
}

// The new state may come before the answer, so the old one goes at once. Refused, it comes back.
void RunningManPool::f_RunningManReset(SocketCallbackDT callbacks) {
    f_Reset();
    // Nothing is kept of what was wiped, so after a refusal the pool asks the server for the whole
    // state again. The caller's own callbacks stay in force.
    const Callback<int> refused(this, [](int) { GameSocket::GetInstance().f_SendBuf(CS_RunningManInit); });
    f_Request(CS_RunningManReset, {}, callbacks.f_After(nullptr, refused));
}

void RunningManPool::f_RunningManSweep(SocketCallbackDT callbacks) {
    f_Request(CS_RunningManSweep, {}, std::move(callbacks));
}

// The next general to fight, held back by the chapters ever passed and by the end of the table.
// With 5 chapters and 2 generals beaten it is 3; with 2 chapters and 2 beaten it stays at 2, whom
// he has beaten already. The lower bound of 1 covers a player who has passed no chapter.
RowRef<RunningManEliteDT> RunningManPool::f_GetCurElite() const {
    const int last = static_cast<int>(tables::m_RunningManEliteSC.size());
    const int next = std::min<int>({info_.historyChapter, info_.eliteFirstProg + 1, last});
    return tables::m_RunningManEliteSC.f_GetSC(std::max(next, 1));
}

// Purchases raise the daily limit and do not lower the used count: a limit of 3 with 2 bought and
// 4 used leaves 1.
int RunningManPool::m_iEliteTimesLeft() const {
    return GameConst::RMEliteTimesLimit + info_.eliteBuyTimes - info_.eliteTimes;
}

// The dot asks for a passed chapter just as the tab does, so it does not point to a side that
// would turn the player away.
void RunningManPool::f_CheckEliTimesLeft() const {
    const bool isOpen = info_.historyChapter > 0 && f_GetIsOpensystem(EM_SysOpenLevel::RunningManLvel);
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::RunningManEliteLeftTimes,
                                            isOpen && m_iEliteTimesLeft() > 0);
}

void RunningManPool::f_RunningManElite(const RunningManEliteDT& tollgate, SocketCallbackDT callbacks) {
    // Cleared for the same reason as in f_RunningManChallenge.
    m_EliteChallengeFinishRet.reset();
    // Generals belong to no chapter, so the id stands in both places.
    RuntimeValues::m_CurBattleConfig.f_UpdateInfo(eFight_RunningManElite, tollgate.iId, tollgate.iId,
                                                  tollgate.iSceneId);
    f_Request(CS_RunningManElite, CreateSocketBuf(static_cast<std::uint16_t>(tollgate.iId)),
              std::move(callbacks));
}

void RunningManPool::f_RunningManEliteTimes(SocketCallbackDT callbacks) {
    f_Request(CS_RunningManEliteTimes, {}, std::move(callbacks));
}

// The player's own row is taken from the list if he is in it. Otherwise one is made from the rank
// that the server told separately and the star record in info_, which is why the listener for that
// rank can ignore the stars it is sent.
RunningManRankPoolDT RunningManPool::f_GetMyRankData() const {
    const auto id = DataPool::m_UserData->m_iUserId;
    const auto& rows = m_RankList.rows;
    const auto own = std::ranges::find(rows, id, &RunningManRankPoolDT::m_iPlayerId);
    return own == rows.end() ? RunningManRankPoolDT{myRank_, id, info_.historyStarNum} : *own;
}

// Saving a blank chapter under an id replaces the one kept there, so results, bonus and box are
// all forgotten at once.
void RunningManPool::f_Reset() {
    for (const auto& row : tables::m_RunningManChapterSC.f_GetAll()) {
        RunningManChapterPoolDT chapter;
        chapter.iId = static_cast<std::uint16_t>(row.iId);
        f_Save(chapter);
    }
}

// A rate for each tollgate, from that one on. What the chapters say is new by now.
void RunningManPool::saveSweep(int chapterId, int tollgate, std::span<const SweepRate> rates) {
    constexpr int kAllStars = 3;
    // Gathers money, prestige and box contents over the whole sweep and is added at the end, so
    // the last entry is the sum even when no rates came.
    RunningManSweepResult total{RunningManSweepResult::Total};
    sweep_.clear();
    for (const auto& [moneyRate, prestigeRate] : rates) {
        // Looked up in each round because chapterId moves on below. Rates that reach past the last
        // chapter end the loop, and what was gathered so far is kept.
        const auto* chapter = f_GetForId(chapterId);
        if (!chapter) break;
        // tollgate counts from 0 here. One without a row gets no entry but still uses up its rate,
        // so the later rates stay with their own tollgates.
        if (const auto row =
                chapter->m_TollgatePoolDTs().at(static_cast<std::size_t>(tollgate)).m_TollgateTemplate) {
            const int money = f_GetTollgateAward(row->szMoneys, kAllStars, moneyRate);
            const int prestige = f_GetTollgateAward(row->szPrests, kAllStars, prestigeRate);
            sweep_.push_back({RunningManSweepResult::Tollgate, row->iId, money, prestige,
                              f_GetCritDesc(moneyRate), f_GetCritDesc(prestigeRate)});
            total.m_iMoney += money;
            total.m_iPrestige += prestige;
        }
        // Until the chapter is full the next rate belongs to the same chapter. Starting at
        // tollgate 1 of chapter 2 with three results each, five rates cover its places 1 and 2 and
        // then places 0 to 2 of chapter 3; the bonus and box follow at the end of each chapter.
        if (++tollgate < std::ssize(chapter->iRet)) continue;

        if (const auto buff = chapter->f_GetBuff(); buff.iProId)
            sweep_.push_back({.m_eResultType = RunningManSweepResult::Buff,
                              .m_BuffProperty = buff,
                              .m_iBuffIdx = chapter->m_iBuffIdx});
        const auto box = f_GetAwardPoolDTByAwardId(chapter->f_GetBoxAward());
        sweep_.push_back({.m_eResultType = RunningManSweepResult::ChapBox, .m_ChapBoxAward = box});
        // Box contents go into the total, while bonuses do not: they are listed with their chapter
        // only.
        for (const auto& award : box) f_MergeAward(total.m_ChapBoxAward, award);
        tollgate = 0;
        ++chapterId;
    }
    sweep_.push_back(total);
}

// The list has one entry for each grade, counted from 1: from 100, 200 and 300, grade 2 takes 200.
// Grade 0, grade 4 or an empty list gives 0 instead of reading outside.
int f_GetForStar(std::string_view list, int star) {
    const auto entries = BaseTools::f_String2ArrayInt(list);
    return star >= 1 && star <= std::ssize(entries) ? entries[static_cast<std::size_t>(star - 1)] : 0;
}

std::string f_GetPassTypeDesc(const RunningManTollgateDT& tollgate, int star) {
    static constexpr std::array kTexts{"Quét sạch kẻ địch", "Thắng trong {0} hiệp",
                                       "HP toàn đội còn trên {0}%", "Chết tối đa {0} người"};
    // Types count from 1 as well, so this must be tested before the text is picked. A wrong type
    // is reported and leaves the description empty.
    if (tollgate.iPassType < 1 || tollgate.iPassType > std::ssize(kTexts)) {
        MessageBox::ASSERT("Mô tả kiểu dữ liệu sai {}", tollgate.iPassType);
        return {};
    }
    // Type 2 picks the second text and puts the grade's parameter into it: with 15, 10 and 5,
    // grade 3 asks for a victory within 5 rounds. The first text has no gap, so its parameter goes
    // unused.
    return GameTools::f_Fill(kTexts[static_cast<std::size_t>(tollgate.iPassType - 1)],
                             {dotted(f_GetForStar(tollgate.szPassParams, star))});
}

int f_GetTollgateAward(std::string_view awards, int star, int rate) {
    // Multiplied in 64 bits, because 20,000,000 at a rate of 150 passes through 3,000,000,000,
    // more than an int holds. The division drops the fraction: 33 at 125 gives 4125 / 100 = 41.
    return f_Nearest<int>(std::int64_t{rate} * f_GetForStar(awards, star) / 100);
}

// Shows just the part above the normal 100: a rate of 150 reads +50%, while 100 or less gives no
// text.
std::string f_GetCritDesc(int rate) {
    return rate > 100 ? fmt::format("[goldText]（+{}%）[-]", rate - 100) : "";
}

const PassedOn passedOn{CS_RunningManRank};
const PoolOf runningManPool(DataPool::m_RunningManPool);
