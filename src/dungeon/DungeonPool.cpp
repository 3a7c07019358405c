/*
 * Keeps the player's progress through chapters and tollgates as the server tells it, and derives
 * from it what is passed, locked, affordable or worth a red dot. Chapters exist from the start,
 * while tollgate records are fetched by chapter through f_ExecuteAfterInitDungeon, which holds the
 * callers until the answer arrives. Fights and sweeps first set up shared state, such as the
 * battle's config or the sweep's list, and then send their request. Changes are announced by
 * UI_DUNGEON_CHAPTER_UPDATE.
 */
#include "dungeon/DungeonPool.h"

#include <numeric>
#include <ranges>

#include "core/Messages.h"
#include "core/data/AwardPool.h"
#include "core/data/AwardTexts.h"
#include "core/data/GameConst.h"
#include "core/data/MessageDef.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/FormulaTools.h"
#include "dungeon/Spoils.h"
#include "framework/util/BaseTools.h"
#include "framework/util/MessageBox.h"
#include "heroes/TeamPool.h"
#include "shop/RechargePool.h"
#include "tables/DungeonTables.h"

RowRef<DungeonChapterDT> DungeonPoolDT::mChapterTemplate() const {
    return tables::m_DungeonChapterSC.f_GetSC(iId);
}
int DungeonPoolDT::mChapterType() const { return mChapterTemplate()->iChapterType; }
// The ids come in the order in which the chapter is fought, which the count of passed tollgates
// relies on.
std::vector<int> DungeonPoolDT::mTollgateList() const {
    std::vector<int> ids;
    for (const auto tollgate : tables::m_DungeonTollgateSC.f_GetListed(mChapterTemplate()->szTollgateId))
        ids.push_back(tollgate->iId);
    return ids;
}
// A count is enough because tollgates are passed in order. A chapter without tollgates would count
// as passed.
bool DungeonPoolDT::f_IsPassed() const { return mTollgatePassNum >= std::ssize(mTollgateList()); }

std::array<BoxInfo, 3> DungeonPoolDT::f_GetBoxes() const {
    using enum EM_AwardGetState;
    std::array<BoxInfo, 3> boxes;
    for (std::size_t idx = 0; idx < boxes.size(); ++idx) {
        const auto& [iAwardId, iNeedStar] = mChapterTemplate()->aBox[idx];
        // One bit for each box: a value of 5, binary 101, means that the first and the third are
        // taken.
        const bool isTaken = mTakenBoxes >> idx & 1;
        if (iAwardId)
            boxes[idx] = {isTaken ? AlreadyGet : mStarNum >= iNeedStar ? CanGet : Lock, iNeedStar, iAwardId};
    }
    return boxes;
}

RowRef<DungeonTollgateDT> DungeonTollgatePoolDT::mTollgateTemplate() const {
    return tables::m_DungeonTollgateSC.f_GetSC(iId);
}

namespace {
bool isLegend(const DungeonTollgateDT& tollgate) {
    const auto chapter = tables::m_DungeonChapterSC.f_GetSC(tollgate.iDungeonChapter);
    return chapter && chapter->iChapterType == eFight_Legend;
}
}  // namespace

DungeonPool::DungeonPool() {
    // Each chapter of the table gets an entry without progress, so lists and locks work before the
    // server has spoken. onChapters also takes a missing entry as proof that the table lacks the
    // chapter.
    for (const DungeonChapterDT& chapter : tables::m_DungeonChapterSC.f_GetAll()) f_Save({chapter.iId});

    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_DungeonChapter, this, &DungeonPool::onChapters);
    server.f_AddListener(SC_DungeonTollgate, this, &DungeonPool::onTollgates);
    server.f_AddListener(SC_DungeonFinish, this,
                         [this](const DungeonFinishMsg& result) { m_ChallengeFinishRet = result; });
    server.f_AddListener(SC_RandAward, this, [this](int source, std::span<const ResourceAwardMsg> awards) {
        if (source != eAward_Sweep) return;
        AwardList sum;
        // One message stands for one sweep; equal awards within it are merged into a single entry.
        for (const auto& award : awards) f_MergeAward(sum, award);
        f_AddSweepResult(std::move(sum));
    });
    server.f_AddListener(SC_DungeonAwardChanged, this, [this](std::span<const i32> awards) {
        // The list replaces the former one as a whole, so an empty message ends the extra awards.
        addedAwards_.assign(awards.begin(), awards.end());
        uiMessages().f_Broadcast(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE);
    });
    server.f_AddListener(SC_DungeonLegend, this, [this](int times, int bought) {
        legendTimes_ = times;
        legendTimesBought_ = bought;
        uiMessages().f_Broadcast(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE);
    });
    gameMessages().f_AddListener(MessageDef::TheNextDay, {this, [this](const Value&) { f_Reset(); }});
    DataPool::m_ReddotMessagePool->f_Follow(this, &DungeonPool::f_CheckLegionRedDot);
    // What the server told may have been lost with the connection before this one, or with the game.
    uiMessages().f_AddListener(std::string(UIMessageDef::UI_STARTGAME),
                               {this, [this](const Value&) {
                                    // A different login count means that he has logged in again
                                    // since the challenge was sent.
                                    if (askedAt_ != GameSocket::GetInstance().f_GetLogins()) f_TellFirstWin();
                                    // The map is emptied before the loop, so each chapter counts
                                    // as unknown and is really asked for again. The loop runs over
                                    // the old copy, which answers can't disturb.
                                    for (const auto& [id, _] : std::exchange(loaded_, {}))
                                        if (const auto* chapter = f_GetForId(id))
                                            f_ExecuteAfterInitDungeon(*chapter, {});
                                }});
}

void DungeonPool::f_Reset() {
    uiMessages().f_Broadcast(UIMessageDef::UI_THENEXTDAY_UIPROCESS, EM_LazyInitPool::DungeonPool);
}

void DungeonPool::onChapters(std::span<const DungeonPoolDT> chapters) {
    for (const auto& chapter : chapters)
        if (f_GetForId(chapter.iId))
            f_Save(chapter);
        else
            logWarning("the server tells of chapter {}, which isn't in the table", chapter.iId);
    // Reports totals, not gains, so telling the same state again does no harm to the value sent.
    const auto report = [](EM_AchvType type, int value) {
        gameMessages().f_Broadcast(MessageDef::TaskAchvUpdateProgress, TaskProgress{type, value});
    };
    report(eAchv_MainTollgateStars, f_GetMaxStraNum(eFight_DungeonMain));
    report(eAchv_EliteTollgateStars, f_GetMaxStraNum(eFight_DungeonElite));
    report(eAchv_EliteChapters, f_GetPassNum(eFight_DungeonElite));
    uiMessages().f_Broadcast(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE);
}

// Counts the passed chapters up to the first unfinished one: passed, passed, unfinished, passed
// gives 2. The result is also the index of the chapter to fight in.
int DungeonPool::f_GetPassNum(FightType type) const {
    const List chapters = f_GetChapters(type);
    const auto next = std::ranges::find_if_not(chapters, &DungeonPoolDT::f_IsPassed);
    return static_cast<int>(next - chapters.begin());
}

const DungeonPoolDT* DungeonPool::f_GetFightChapter(FightType type) const {
    const List chapters = f_GetChapters(type);
    if (chapters.empty()) return nullptr;
    // With all 5 chapters passed the count is 5, beyond the end, so the last one, index 4, is
    // returned.
    return chapters[std::min(static_cast<std::size_t>(f_GetPassNum(type)), chapters.size() - 1)];
}

bool DungeonPool::f_CheckChapterLockState(const DungeonPoolDT& chapter) const {
    const auto type = static_cast<FightType>(chapter.mChapterType());
    const List chapters = f_GetChapters(type);
    // With 2 chapters passed, indexes 0 to 2 are open and 3 is the first locked one.
    return std::ranges::find(chapters, &chapter) - chapters.begin() > f_GetPassNum(type);
}

int DungeonPool::f_GetMaxStraNum(FightType type) const {
    const List chapters = f_GetChapters(type);
    return std::accumulate(chapters.begin(), chapters.end(), 0,
                           [](int stars, const auto* chapter) { return stars + chapter->mStarNum; });
}

bool DungeonPool::f_IsPassed(int tollgateId) const {
    const auto tollgate = tables::m_DungeonTollgateSC.f_GetSC(tollgateId);
    const auto* chapter = tollgate ? f_GetForId(tollgate->iDungeonChapter) : nullptr;
    if (!chapter) return false;
    const auto inOrder = chapter->mTollgateList();
    // With 3 tollgates passed, positions 0 to 2 are passed and 3 is not.
    return std::ranges::find(inOrder, tollgateId) - inOrder.begin() < chapter->mTollgatePassNum;
}

bool DungeonPool::f_CheckBoxGetRedPoint(FightType type) const {
    return std::ranges::any_of(f_GetChapters(type), [](const auto* chapter) {
        return std::ranges::count(chapter->f_GetBoxes(), EM_AwardGetState::CanGet, &BoxInfo::mBoxState) > 0;
    });
}

AwardList DungeonPool::f_GetAwards(const DungeonTollgateDT& tollgate) const {
    auto awards = addedAwards_;
    // The tollgate's own awards go in front of the extra ones, in a copy that leaves addedAwards_
    // as it was.
    awards.insert(awards.begin(), tollgate.iPond);
    return f_GetAwardPoolDTByAwardIdArray(awards);
}

// Several chapters may be asked for at once, and a command return doesn't say which one it is for.
void DungeonPool::f_ExecuteAfterInitDungeon(const DungeonPoolDT& chapter, SocketCallbackDT callbacks) {
    const auto known = loaded_.find(chapter.iId);
    // Records count as known only within the connection start in which they arrived; after another
    // start they are fetched anew.
    if (known != loaded_.end() && known->second == GameSocket::GetInstance().f_GetStarts())
        return void(callbacks.m_zqCallbackSuc());
    // Has to be looked up before the caller is added, or the chapter would always seem to be asked
    // for and no request would go out.
    const bool isAsked = waiting_.contains(chapter.iId);
    waiting_.emplace(chapter.iId, std::move(callbacks));
    // Success has no callback here, since onTollgates serves those who wait once the records are
    // there. Only a refusal is handled.
    if (!isAsked)
        f_Request(
            CS_DungeonTollgate, CreateSocketBuf(chapter.iId),
            {nullptr, {this, [this, id = int{chapter.iId}](int result) { onTollgatesRefused(id, result); }}});
}

void DungeonPool::onTollgates(int chapterId, std::span<const DungeonTollgatePoolDT> tollgates) {
    for (const auto& tollgate : tollgates) tollgates_[tollgate.iId] = {tollgate, true};
    // Noted before anyone is called back, so a caller who asks again from the callback is served
    // at once.
    loaded_[chapterId] = GameSocket::GetInstance().f_GetStarts();
    uiMessages().f_Broadcast(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE);
    // Each one is taken out before it is called, so a callback may add to waiting_ without harm to
    // the loop.
    while (const auto waiting = waiting_.extract(chapterId))
        guarded("who asked for tollgates", [&] { waiting.mapped().m_zqCallbackSuc(); });
}

// While several wait, another answer may have been taken for the one that was lost. So whoever is left hears
// of it.
void DungeonPool::onTollgatesRefused(int chapterId, int result) {
    // If a refusal comes for chapter 5, which no longer waits, while 3 still does, those waiting
    // for 3 are told.
    if (!waiting_.empty() && !waiting_.contains(chapterId)) chapterId = waiting_.begin()->first;
    while (const auto waiting = waiting_.extract(chapterId))
        guarded("who asked for tollgates", [&] { waiting.mapped().m_zqCallbackFail(result); });
}

DungeonTollgatePoolDT DungeonPool::f_GetDungeonTollgateForID(int iId) const {
    const auto known = tollgates_.find(iId);
    if (known == tollgates_.end()) return {.iId = iId};
    // A copy is changed, not the record: tries and resets from an earlier day read as 0, while the
    // stars remain.
    auto [tollgate, isOfToday] = known->second;
    if (!*isOfToday) tollgate.mTimes = tollgate.mResetTimes = 0;
    return tollgate;
}

void DungeonPool::f_DungeonChallenge(const DungeonTollgateDT& tollgate, SocketCallbackDT callbacks) {
    m_ChallengeFinishRet.reset();
    const auto* chapter = f_GetForId(tollgate.iDungeonChapter);
    if (chapter) {
        auto& fight = RuntimeValues::m_CurBattleConfig;
        fight.f_UpdateInfo(static_cast<FightType>(chapter->mChapterType()), chapter->iId, tollgate.iId,
                           chapter->mChapterTemplate()->iBattleSceneMap);
        // DialogPool reads this flag and tells no story at a tollgate that is already passed.
        fight.m_bIsHandle = f_IsPassed(tollgate.iId);
    }
    // Has to be decided before the fight, because a victory makes the tollgate count as passed.
    if (!f_IsPassed(tollgate.iId)) f_AwaitFirstWin(tollgate.iId);
    // Lets the UI_STARTGAME listener notice a login that came between the challenge and its
    // result.
    askedAt_ = GameSocket::GetInstance().f_GetLogins();
    DataPool::m_AwardPool->f_Forget(eAward_Dungeon);
    f_Request(CS_DungeonChallenge, CreateSocketBuf(tollgate.iId), std::move(callbacks));
}

int DungeonPool::f_GetTimesLeft(const DungeonTollgateDT& tollgate) const {
    const int left = tollgate.iCountLimit - f_GetDungeonTollgateForID(tollgate.iId).mTimes;
    // Legends also share one stock of tries: with 2 left at this tollgate but 1 in the stock, 1
    // remains.
    return isLegend(tollgate) ? std::min(left, legendTimes_) : left;
}
int DungeonPool::f_GetSweepTimes(const DungeonTollgateDT& tollgate) const {
    const int energy = DataPool::m_UserData->f_GetProperty(eUserAttr_Energy);
    const int most = std::min(f_GetTimesLeft(tollgate), GameConst::TollgateSweepMaxNum);
    // The smallest of three limits counts: 23 energy at a cost of 5 allows 4 sweeps, if tries and
    // the maximum do. A cost of 0 skips the division.
    return tollgate.iEnergyCost ? std::min(most, energy / tollgate.iEnergyCost) : most;
}
std::optional<int> DungeonPool::f_GetResetPrice(const DungeonTollgateDT& tollgate) const {
    const bool isGeneral = isLegend(tollgate);
    // Purchases for legends are counted together, those for other tollgates one by one.
    const i32 bought{isGeneral ? legendTimesBought_ : f_GetDungeonTollgateForID(tollgate.iId).mResetTimes};
    const auto privilege = isGeneral ? eVip_FamousGeneral : eVip_TollgateReset;
    if (bought >= DataPool::m_RechargePool->f_GetCurLvVipPriValue(privilege)) return {};
    // Each purchase costs one step more: after 2 purchases the third costs three times
    // kResetPrice.
    return kResetPrice * (bought + 1);
}
void DungeonPool::f_DungeonReset(const DungeonTollgateDT& tollgate, SocketCallbackDT callbacks) {
    f_Request(CS_DungeonReset, CreateSocketBuf(tollgate.iId), std::move(callbacks));
}
void DungeonPool::f_DungeonTollgateBox(const DungeonTollgateDT& tollgate, SocketCallbackDT callbacks) {
    f_Request(CS_DungeonTollgateBox, CreateSocketBuf(tollgate.iId), std::move(callbacks));
}
void DungeonPool::f_DungeonChapterBox(const DungeonPoolDT& chapter, int idx, SocketCallbackDT callbacks) {
    f_Request(CS_DungeonChapterBox, CreateSocketBuf(chapter.iId, idx), std::move(callbacks));
}

void DungeonPool::f_OpenAllBoxes(FightType type, SocketCallbackDT callbacks) {
    f_Request(CS_DungeonBoxOneKeyGet, CreateSocketBuf(int{type}), std::move(callbacks));
}

void DungeonPool::f_DungeonSweep(const DungeonTollgateDT& tollgate, int times, SocketCallbackDT callbacks) {
    // All of this is set before the request, because the awards arrive as messages of their own
    // and f_AddSweepResult needs the row, the count and the level at the start.
    swept_ = &tollgate;
    sweepTimes_ = times;
    sweepResults_.clear();
    RuntimeValues::m_sLvInfo.f_UpdateInfo();
    f_Request(CS_DungeonSweep, CreateSocketBuf(tollgate.iId, times), std::move(callbacks));
}

void DungeonPool::f_AddSweepResult(AwardList awards) {
    // More awards than sweeps asked for are reported and dropped, so the list never outgrows
    // sweepTimes_.
    if (std::ssize(sweepResults_) >= sweepTimes_)
        return MessageBox::ASSERT("Số lần quét và số phần thưởng không đồng nhất");
    auto& player = RuntimeValues::m_sLvInfo;
    // Experience and money depend on the level reached so far, and the gain is added only at the
    // end. A level won by the second sweep therefore raises the yield from the third on.
    const auto exp = FormulaTools::f_EnergyCost2Exp(player.m_iAddLv, swept_->iEnergyCost);
    const auto addExp = FormulaTools::f_Exp2AddExp(exp);
    sweepResults_.push_back({std::move(awards), exp, addExp,
                             FormulaTools::f_EnergyCost2Money(player.m_iAddLv, swept_->iEnergyCost)});
    player.f_AddExp(exp + addExp);
}

// He beats those again whom he has beaten before, and the next one once he is strong enough.
bool DungeonPool::f_CanBeatLegend() const {
    const auto canBeat = [this](int id) {
        const auto& row = *tables::m_DungeonTollgateSC.f_GetSC(id);
        return f_GetTimesLeft(row) > 0 &&
               (f_IsPassed(id) || DataPool::m_TeamPool->f_GetTotalBattlePower() >= row.iFightValue);
    };
    for (const auto* chapter : f_GetChapters(eFight_Legend)) {
        const auto tollgates = chapter->mTollgateList();
        // Looks at the passed tollgates and the one after them: with 2 passed, the first 3. If all
        // are passed, take stops at the end of the list.
        if (std::ranges::any_of(tollgates | std::views::take(chapter->mTollgatePassNum + 1), canBeat))
            return true;
        // Chapters after an unfinished one are locked, so the search ends here.
        if (!chapter->f_IsPassed()) return false;
    }
    return false;
}

void DungeonPool::f_CheckLegionRedDot() const {
    const bool isWorthIt = f_GetIsOpensystem(EM_SysOpenLevel::LegendLevel) && f_CanBeatLegend();
    // Sends 0 when the system is closed or no legend can be beaten, even if tries are left.
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::LegendHavaTimes, isWorthIt ? legendTimes_ : 0);
}

const PoolOf dungeonPool(DataPool::m_DungeonPool);
