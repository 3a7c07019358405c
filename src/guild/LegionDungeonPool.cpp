/*
 * Keeps what the client knows of the guild's dungeon: its progress, the health of the guards, the
 * opened boxes and the player's attempts. The methods that ask the server only send; the listeners
 * set up in the constructor write the answers into the fields and tell the pages to redraw, except
 * for the result of a fight, which is just stored. Health and boxes last for a day or until the
 * player leaves the guild. Much hangs on chapter_, which is 0 until the first progress arrives, so
 * that has to be asked for before a chapter's guards or a fight.
 */
#include "guild/LegionDungeonPool.h"

#include <numeric>

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/ui/UIMessageDef.h"
#include "framework/util/BaseTools.h"
#include "guild/LegionInfor.h"
#include "shop/RechargePool.h"
#include "tables/GuildTables.h"
#include "tables/SkillTables.h"

namespace {
constexpr int kAwards = std::tuple_size_v<decltype(LegionTollgateBoxDT::aAward)>;

int hourNow() {
    return BaseTools::f_GetSecondOfDayByTime(GameSocket::GetInstance().f_GetServerTime()) / 3600;
}

// How the servers name a tollgate.
int keyOf(int chapterId, int camp) { return chapterId * 10 + camp; }

void tellPages() { uiMessages().f_Broadcast(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE); }
}  // namespace

RowRef<LegionChapterDT> LegionChapterPoolDT::mChapterTemplate() const {
    return tables::m_LegionChapterSC.f_GetSC(iId);
}
RowRef<LegionTollgateDT> LegionChapterPoolDT::mTollgateTemplate(int camp) const {
    const auto row = mChapterTemplate();
    // Camps count from 1 and the array from 0. A camp outside the array makes at() throw.
    return row ? tables::m_LegionTollgateSC.f_GetSC(row->iTollgateId.at(static_cast<std::size_t>(camp - 1)))
               : nullptr;
}
std::string_view LegionChapterPoolDT::mTollgateName(int camp) const {
    const auto row = mTollgateTemplate(camp);
    return row ? row->szName : "";
}
std::int64_t LegionChapterPoolDT::mTotalHpMax() const {
    std::int64_t sum = 0;
    for (int camp = 1; camp <= std::ssize(mTollgates); ++camp)
        if (const auto tollgate = mTollgateTemplate(camp)) sum += f_GetHpMax(*tollgate);
    return sum;
}

std::int64_t f_GetHpMax(const LegionTollgateDT& tollgate) {
    // The sum starts as a 64-bit number so that it is carried on as one. A monster that has no row
    // adds nothing.
    return std::accumulate(tollgate.iMonster.begin(), tollgate.iMonster.end(), std::int64_t{0},
                           [](std::int64_t sum, int id) {
                               const auto monster = tables::m_MonsterSC.f_GetSC(id);
                               return sum + (monster ? monster->iHp : 0);
                           });
}

double f_GetShare(std::optional<std::int64_t> hp, RowRef<LegionTollgateDT> tollgate) {
    // 300 left of 1200 give 0.25. An unknown health, a missing row and a tollgate without health
    // all give 0, so a caller can't tell these from a fallen guard.
    const std::int64_t most = tollgate ? f_GetHpMax(*tollgate) : 0;
    return hp && most ? static_cast<double>(*hp) / static_cast<double>(most) : 0;
}

LegionDungeonPool::LegionDungeonPool() {
    f_ForgetGuards();
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_LegionDungeonInitChapter, this, [this](const LegionChapterPoolDT& chapter) {
        // A chapter that isn't in the table is ignored. For the others told_ records that the
        // saved health comes from the server and isn't the zero that f_ForgetGuards puts there.
        if (f_GetForId(chapter.iId)) {
            f_Save(chapter);
            told_.insert(chapter.iId);
        }
        tellPages();
    });
    server.f_AddListener(SC_LegionDungeonInitFiniChapter, this, &LegionDungeonPool::onProgress);
    server.f_AddListener(SC_LegionDungeonInitTollgate, this,
                         [this](int key, std::span<const AwardMsg> boxes) {
                             // The key is that of keyOf: 123 is camp 3 of chapter 12. Boxes are
                             // added to those already known, and an award outside 1 to kAwards is
                             // dropped, so each stored index names an award.
                             for (const auto& [idx, userId, awardIdx] : boxes)
                                 if (awardIdx >= 1 && awardIdx <= kAwards)
                                     opened_[key][idx] = {userId, awardIdx};
                             tellPages();
                         });
    server.f_AddListener(SC_LegionDungeonChallengeRet, this,
                         [this](const LegionDungeonChallengeRetMsg& result) { m_ChallengeRet = result; });
    server.f_AddListener(SC_LegionDungeonTimes, this, [this](u8 times, u8 buyTimes) {
        times_ = int{times};
        buyTimes_ = int{buyTimes};
        tellPages();
    });
    // The next guild that he comes into is elsewhere.
    gameMessages().f_AddListener(MessageDef::LEGION_DISSOLVE_OR_QUIT, {this, [this](const Value&) {
                                                                           // The guards go first, because onProgress tells the
                                                                           // pages to redraw and they must not find those of
                                                                           // the old guild. The player's counts of attempts
                                                                           // aren't touched.
                                                                           f_ForgetGuards();
                                                                           onProgress(0, 0, Normal, {});
                                                                       }});
    gameMessages().f_AddListener(MessageDef::TheNextDay, {this, [this](const Value&) {
                                                              // Forgetting comes before the broadcast, so that
                                                              // pages which redraw on it don't read yesterday's
                                                              // guards. chapter_ and passed_ stay until the server
                                                              // sends new progress.
                                                              f_ForgetGuards();
                                                              uiMessages().f_Broadcast(
                                                                  UIMessageDef::UI_THENEXTDAY_UIPROCESS,
                                                                  EM_LazyInitPool::LegionDungeonPool);
                                                          }});
    DataPool::m_ReddotMessagePool->f_Follow(this, &LegionDungeonPool::f_CheckChapterAward);
}

void LegionDungeonPool::f_ForgetGuards() {
    opened_.clear();
    told_.clear();
    // Gives every chapter of the table an entry whose guards have 0 health. f_GetHp relies on that
    // zero for past chapters and on the emptied told_ to keep it from counting for the others. Ids
    // have to fit into a byte.
    for (const LegionChapterDT& row : tables::m_LegionChapterSC.f_GetAll())
        f_Save({{static_cast<std::uint8_t>(row.iId)}, {}});
}

// Without a word from the server, only those of the present chapter are unknown: all before it have fallen,
// and nobody has fought the others yet.
std::optional<std::int64_t> LegionDungeonPool::f_GetHp(int chapterId, int camp) const {
    // With chapter 5 as the present one and no word on any guards, chapter 4 gives the stored 0,
    // chapter 5 nothing and chapter 6 the full health. A chapter finished today counts as past
    // whatever its number. While chapter_ is 0, a chapter that is neither finished today nor told
    // of gives nothing.
    const bool isPast = chapterId < chapter_ || f_IsFinisChapterToday(chapterId);
    if (!isPast && !told_.contains(chapterId)) {
        const auto tollgate = f_GetTollgate(chapterId, camp);
        return chapter_ && chapterId > chapter_ && tollgate ? std::optional(f_GetHpMax(*tollgate))
                                                            : std::nullopt;
    }
    return std::int64_t{f_Get(chapterId).mTollgates.at(static_cast<std::size_t>(camp - 1)).mHp};
}
std::optional<std::int64_t> LegionDungeonPool::f_GetHp(int chapterId) const {
    std::int64_t sum = 0;
    for (int camp = 1; camp <= std::ssize(f_Get(chapterId).mTollgates); ++camp) {
        const auto left = f_GetHp(chapterId, camp);
        // One unknown guard makes the whole sum unknown, since a partial sum would look like
        // damage done.
        if (!left) return {};
        sum += *left;
    }
    return sum;
}

void LegionDungeonPool::onProgress(int chapter, int passed, int resetFlag,
                                   std::span<const u8> finishedToday) {
    chapter_ = chapter;
    passed_ = passed;
    resetFlag_ = static_cast<ResetFlag>(resetFlag);
    finishedToday_ = std::set<int>(finishedToday.begin(), finishedToday.end());
    tellPages();
}

void LegionDungeonPool::f_InitFiniChapter(SocketCallbackDT callbacks) {
    f_Request(CS_LegionDungeonInitFiniChapter, {}, std::move(callbacks));
}
void LegionDungeonPool::f_InitChapter(int chapterId, SocketCallbackDT callbacks) {
    f_Request(CS_LegionDungeonInitChapter, CreateSocketBuf(static_cast<std::uint8_t>(chapterId)),
              std::move(callbacks));
}
void LegionDungeonPool::f_ExecuteAfterInitFiniChapterAndInitCurChapter(SocketCallbackDT callbacks) {
    // The second request needs chapter_, which the first one's answer brings, so the lambda reads
    // it when it runs and not now. The callbacks are copied because both steps use them: if the
    // first request fails, the caller's failure callback runs and the second is never sent.
    f_InitFiniChapter(
        {{this, [=, this] { f_InitChapter(chapter_, callbacks); }}, callbacks.m_zqCallbackFail});
}

int LegionDungeonPool::f_GetResetChapterId(ResetFlag flag) const {
    const auto* guild = DataPool::m_LegionInfor->f_getUserLegion();
    const auto level = guild ? guild->mLevelTemplate() : nullptr;
    // Before any chapter is passed, and once the last one is, both flags lead to the current
    // chapter.
    if (!passed_ || !f_Count() || passed_ >= f_GetAll().back()->iId) return chapter_;
    // With 7 passed, Normal gives 8 if the guild's level allows chapter 8, and otherwise 7 again.
    // Back gives 7. Without a guild or a row for its level, Normal acts like Back.
    return flag == Normal && level && passed_ < level->iDungeonChapter ? passed_ + 1 : passed_;
}
void LegionDungeonPool::f_ResetForServer(ResetFlag flag, SocketCallbackDT callbacks) {
    f_Request(CS_LegionDungeonReset, CreateSocketBuf(static_cast<std::uint8_t>(flag)), std::move(callbacks));
}

bool LegionDungeonPool::f_IsInOpenTime() {
    // The closing hour is excluded: open from 10:00 to 21:59.
    return hourNow() >= LegionConst::LEGION_DUNGEON_BEGIN_TIME &&
           hourNow() < LegionConst::LEGION_DUNGEON_END_TIME;
}

int LegionDungeonPool::m_iDungeonLeftTimes() const {
    // Five fights, plus those bought, less those used, plus one for every two full hours since
    // opening. At 15:00 with 1 bought and 3 used that is 5 + 1 - 3 + 5 / 2 = 5, as the division
    // drops the half. The clamp gives no extra fight before 10 and holds the extra at 6 from 22
    // on.
    return LegionConst::LEGION_DUNGEON_INIT_TIMES_LIMIT + *buyTimes_ - *times_ +
           (std::clamp(hourNow(), LegionConst::LEGION_DUNGEON_BEGIN_TIME,
                       LegionConst::LEGION_DUNGEON_END_TIME) -
            LegionConst::LEGION_DUNGEON_BEGIN_TIME) /
               LegionConst::LEGION_DUNGEON_TIMES_RECOVER_TIME;
}
int LegionDungeonPool::m_iDungeonBuyLeftTimes() const {
    return DataPool::m_RechargePool->f_GetCurLvVipPriValue(eVip_LegionDungeonBuyTimes) - *buyTimes_;
}
void LegionDungeonPool::f_BuyDungeonTimes(int times, SocketCallbackDT callbacks) {
    f_Request(CS_LegionDungeonTimes, CreateSocketBuf(static_cast<std::uint8_t>(times)), std::move(callbacks));
}

RowRef<LegionTollgateDT> LegionDungeonPool::f_GetTollgate(int chapterId, int camp) const {
    const auto* chapter = f_GetForId(chapterId);
    return chapter ? chapter->mTollgateTemplate(camp) : nullptr;
}

void LegionDungeonPool::f_Challenge(int camp, SocketCallbackDT callbacks) {
    // Cleared before the request, so that the result of an earlier fight can't be taken for that
    // of this one.
    m_ChallengeRet.reset();
    const auto tollgate = f_GetTollgate(chapter_, camp);
    RuntimeValues::m_CurBattleConfig.f_UpdateInfo(eFight_LegionDungeon, chapter_, camp,
                                                  tollgate ? tollgate->iScene : 0);
    f_Request(CS_LegionDungeonChallenge, CreateSocketBuf(static_cast<std::uint8_t>(camp)),
              std::move(callbacks));
}

// Only who has fallen leaves boxes. The last answer comes when all are there.
void LegionDungeonPool::f_InitTollgates(int chapterId, SocketCallbackDT callbacks) {
    std::vector<int> fallen;
    for (int camp = 1; camp <= std::ssize(f_Get(chapterId).mTollgates); ++camp)
        if (f_HasFallen(chapterId, camp)) fallen.push_back(keyOf(chapterId, camp));
    // No request means no answer, so success is reported at once, before this method returns;
    // otherwise the caller would wait for ever. If camps 1 and 3 of chapter 12 have fallen, 121
    // and 123 are asked for and the callbacks go with 123.
    if (fallen.empty()) return void(callbacks.m_zqCallbackSuc());
    for (const int key : fallen)
        f_Request(CS_LegionDungeonInitTollgate, CreateSocketBuf(key),
                  key == fallen.back() ? callbacks : SocketCallbackDT());
}

std::vector<LegionTollgateAwardPoolDT> LegionDungeonPool::f_GetTollgateAwardList(int chapterId,
                                                                                 int camp) const {
    const auto tollgate = f_GetTollgate(chapterId, camp);
    const auto row = tollgate ? tables::m_LegionTollgateBoxSC.f_GetSC(tollgate->iId) : nullptr;
    if (!row) return {};
    // Each award says how many boxes hold it: counts of 10, 5 and 5 make 20 boxes. All start as
    // unopened, with 0 for the player and the award, and what the server told is then laid over
    // them, box 3 at index 2. Numbers beyond the count are passed over.
    int count = 0;
    for (const auto& award : row->aAward) count += award.iGenCount;
    std::vector<LegionTollgateAwardPoolDT> boxes(static_cast<std::size_t>(count));
    if (const auto opened = opened_.find(keyOf(chapterId, camp)); opened != opened_.end())
        for (const auto& [idx, box] : opened->second)
            if (idx >= 1 && idx <= count) boxes[static_cast<std::size_t>(idx - 1)] = box;
    return boxes;
}

bool LegionDungeonPool::f_GetTollgateAwardCanGet(int chapterId, int camp) const {
    // Also true when the tollgate has no boxes in the table, or when the server hasn't told of
    // them yet. It doesn't check that the guard has fallen.
    return std::ranges::count(f_GetTollgateAwardList(chapterId, camp), DataPool::m_UserData->m_iUserId,
                              &LegionTollgateAwardPoolDT::m_iGetPlayer) == 0;
}
void LegionDungeonPool::f_TollgateAward(int chapterId, int camp, int box, SocketCallbackDT callbacks) {
    // Nothing is marked as opened here; opened_ gains a box only when the server tells of it.
    f_Request(CS_LegionDungeonTollgateAward,
              CreateSocketBuf(keyOf(chapterId, camp), static_cast<std::uint8_t>(box)), std::move(callbacks));
}

void LegionDungeonPool::f_ChapterAward(int chapterId, SocketCallbackDT callbacks) {
    f_Request(CS_LegionDungeonChapterAward, CreateSocketBuf(static_cast<std::uint8_t>(chapterId)),
              std::move(callbacks));
}
void LegionDungeonPool::f_CheckChapterAward() const {
    const auto& self = DataPool::m_LegionInfor->m_Self();
    // The dot shows while the player is in a guild and the chapter recorded for his awards lies
    // below the last one passed: with 3 recorded and 5 passed it is on, with 5 and 5 it is off.
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::LegionChapetAward,
                                            self.legionId && self.uDungeonAwardChaper < passed_);
}

const PoolOf legionDungeonPool(DataPool::m_LegionDungeonPool);
