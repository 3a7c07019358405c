/*
 * Keeps the player's standing on the ladder and carries his fights, sweeps and card choices to the
 * server. The data comes back through the listeners set in the constructor, which fill the fields
 * the pages read. A fight runs from f_ArenaChallenge to onResult. If the connection breaks before
 * the result, fightsSeen_ keeps the old number of fights, and an onStanding with a higher one
 * leads to turnUnseen, which turns a card for him.
 */
#include "pvp/ArenaPool.h"

#include "core/Messages.h"
#include "core/data/CelebrationPool.h"
#include "core/data/GameConst.h"
#include "core/data/MessageDef.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/net/ChatSocket.h"
#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIMessageDef.h"
#include "dungeon/GuidancePool.h"
#include "engine/MainLoop.h"
#include "engine/Text.h"
#include "items/ChooseAwardParam.h"
#include "social/GeneralPlayerPool.h"
#include "tables/PvpTables.h"

namespace {
// Both list listeners filter with it, so a player must be in GeneralPlayerPool before the list
// arrives, or his row is dropped with a warning.
bool isKnown(const ArenaPoolDT& player) {
    if (DataPool::m_GeneralPlayerPool->f_Knows(player.iId)) return true;
    logWarning("Không tìm thấy thông tin người chơi tương ứng, Id:{}", std::int64_t{player.iId});
    return false;
}

bool isOld(i32 told, i32 now, bool /*first*/) { return now - told > 100; }
}  // namespace

int f_GetFakePlayerCard() {
    const bool isWoman = DataPool::m_UserData->f_GetProperty(eUserAttr_MainCard) % 2;
    return isWoman ? GameConst::WomanCardId : GameConst::ManCardId;
}

ArenaPool::ArenaPool()
    : m_RankList(1, isOld, [](int /*page*/, SocketCallbackDT callbacks) {
          f_Request(CS_ArenaRankList, {}, std::move(callbacks));
      }) {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_Arena, this, &ArenaPool::onStanding);
    server.f_AddListener(SC_ArenaRet, this, &ArenaPool::onResult);
    server.f_AddListener(SC_ArenaSweepRet, this, &ArenaPool::onSweep);
    server.f_AddListener(SC_ArenaChooseAward, this,
                         [this](const ArenaChooseAwardMsg& award) { chosen_(award); });

    auto& relations = ChatSocket::GetInstance();
    relations.f_AddListener(RC_ArenaList, this, [this](int, int, std::span<const ArenaPoolDT> players) {
        arenaList_.clear();
        std::ranges::copy_if(players, std::back_inserter(arenaList_), isKnown);
        std::ranges::stable_sort(arenaList_, {}, &ArenaPoolDT::m_iRank);
    });
    relations.f_AddListener(RC_ArenaRankList, this, [this](const RankListMsg& best) {
        auto& rows = m_RankList.rows;
        rows.clear();
        // The rank is counted up before the check, so a dropped player leaves a gap instead of
        // moving the others up: with the third unknown, the rows start 1, 2, 4.
        for (int rank = 0; const i64 iId : best.rankUserId)
            if (const ArenaPoolDT player{iId, {++rank}}; isKnown(player)) rows.push_back(player);
    });

    gameMessages().f_AddListener(MessageDef::TheNextDay, {this, [this](const Value&) {
                                                              uiMessages().f_Broadcast(
                                                                  UIMessageDef::UI_THENEXTDAY_UIPROCESS,
                                                                  EM_LazyInitPool::ArenaPool);
                                                          }});
}

void ArenaPool::onStanding(const ArenaMsg& info) {
    info_ = info;
    tellOvertaken();
    // With 3 remembered, 4 means that the lost fight was counted after all. fightsSeen_ stays set,
    // so that an answered fight or a sweep can still call off the turn before it runs.
    if (!fightsSeen_ || info.uTimes <= *fightsSeen_) return;
    constexpr double kLater = 1;  // than all else that the fight has brought
    MainLoop::instance().once("the cards of an unseen fight", kLater, {this, &ArenaPool::turnUnseen});
}

// Others may take his rank while he is away, too.
void ArenaPool::tellOvertaken() {
    const int known = LocalDataTools::f_GetLocalDataIfNotExitSetData(kArenaRank, m_iRank());
    if (known == m_iRank()) return;
    LocalDataTools::f_SetLocalData(kArenaRank, m_iRank());
    // From 12 to 15 he is told that 3 have passed him. A known rank of 0, a better rank and a fall
    // out of the ladder bring no message.
    if (known && m_iRank() > known)
        DataPool::m_CelebrationPool->f_Add(
            LabelTipParam{fmt::format("Đấu Trường: {} người đã vượt bạn, bạn còn hạng {}",
                                      dotted(std::int64_t{m_iRank()} - known), dotted(m_iRank()))});
}

// Counts on the bands running from best to worst. With bands 1-1, 2-5 and 6-10, rank 7 gives 5,
// rank 1 gives 1, and rank 0 matches none and gives 10.
int ArenaPool::m_iTargetRank() const {
    int better = 0;
    const int rank = m_iRank();
    for (const ArenaRankAwardDT& band : tables::m_ArenaRankAwardSC.f_GetAll()) {
        if (band.iMin <= rank && rank <= band.iMax) return better ? better : band.iMax;
        better = band.iMax;
    }
    return better;
}

void ArenaPool::f_ArenaList(SocketCallbackDT callbacks) { f_Request(CS_ArenaList, {}, std::move(callbacks)); }

void ArenaPool::f_ArenaChallenge(const ArenaPoolDT& rival, bool isPlotFight, SocketCallbackDT callbacks) {
    RuntimeValues::m_CurBattleConfig.f_UpdateInfo(eFight_Arena);
    // Has to be empty before the request: onResult ignores a result while one is held, and
    // `refused` takes an empty one as the sign that the answer was lost.
    m_ArenaRet.reset();
    const Callback<int> refused(this, [this, fights = int{info_.uTimes}](int result) {
        if (result == OR_Error_Disconnect && !m_ArenaRet) fightsSeen_ = fights;
    });
    const Callback<> seen(this, [this] { fightsSeen_.reset(); });
    f_Request(CS_ArenaChallenge, CreateSocketBuf(rival.m_iRank, isPlotFight),
              callbacks.f_After(seen, refused));
}

// The server refuses when he has lost it.
void ArenaPool::turnUnseen() {
    if (!std::exchange(fightsSeen_, {})) return;  // it was another fight, and he has seen that
    f_ArenaChooseAward(1, {this, [](const ArenaChooseAwardMsg& cards) {
                               DataPool::m_CelebrationPool->f_Add(
                                   ChooseAwardParam{{cards.awards.begin(), cards.awards.end()}, cards.idx});
                           }});
}

void ArenaPool::onResult(const ArenaRetMsg& result) {
    if (m_ArenaRet) return;  // told twice, but paid once
    m_ArenaRet = result;
    const int sycee = f_GetRankBreakSycee(info_.uRank, result.rankBreakNum);
    if (sycee > 0) mBreakRankInfo = {info_.uRank, result.rankBreakNum, sycee, !result.oldRank};
    DataPool::m_GuidancePool->m_OtherSave = true;
}

void ArenaPool::f_ArenaChooseAward(int idx, Callback<const ArenaChooseAwardMsg&> callback) {
    // Set before sending, so that the answer finds it. There is one slot: a second call before the
    // answer replaces the first callback.
    chosen_ = std::move(callback);
    GameSocket::GetInstance().f_SendBuf(CS_ArenaChooseAward, CreateSocketBuf(static_cast<std::uint8_t>(idx)));
}

void ArenaPool::f_ArenaSweep(int rank, int times, bool isAutoCostVigor, SocketCallbackDT callbacks) {
    RuntimeValues::m_sLvInfo.f_UpdateInfo();
    // The result comes by a message of its own, and onSweep ends the request with f_Finish after
    // the last part.
    callbacks.m_bAnsweredLater = true;
    f_Request(CS_ArenaSweep, CreateSocketBuf(rank, static_cast<std::uint8_t>(times), isAutoCostVigor),
              std::move(callbacks));
}

// A long result comes in parts.
void ArenaPool::onSweep(int part, int items, int fights, std::span<const ResourceAwardMsg> awards) {
    enum { First = 1, Last = 4 };
    // The bits may be joined: 5 is a whole result in one part, while 1, 0, 4 is one in three.
    // Items and fights are overwritten by each part, but awards are appended.
    if (part & First) sweep_ = {};
    fightsSeen_.reset();
    sweep_.useItemNum = items;
    sweep_.ChallengeTimes = fights;
    sweep_.RewardList.insert(sweep_.RewardList.end(), awards.begin(), awards.end());
    if (part & Last) GameSocket::GetInstance().f_Finish(CS_ArenaSweep);
}

ArenaPoolDT ArenaPool::f_GetMyRankData() const {
    constexpr int kShown = 50;
    const auto id = DataPool::m_UserData->m_iUserId;
    const auto& best = m_RankList.rows;
    const auto own = std::ranges::find(best, id, &ArenaPoolDT::iId);
    // A row in the fetched list wins over info_. Otherwise rank 50 is given as 50 and rank 51 as
    // 0.
    return own != best.end() ? *own : ArenaPoolDT{{id}, {m_iRank() <= kShown ? m_iRank() : 0}};
}

int f_GetRankBreakSycee(int curRank, int breakRank) {
    i32 sycee;
    if (curRank < 1) return sycee;  // he has no rank yet
    for (const ArenaMatchDT& band : tables::m_ArenaMatchSC.f_GetAll()) {
        // The new ranks run from curRank to curRank + breakRank - 1. For 4 and 4 that is 4 to 7: a
        // band 1-5 counts 2 of them, a band 6-10 the other 2, and a band 11-20 comes out negative
        // and is skipped.
        const int last = std::min<int>(band.iMax, i32{curRank} + breakRank - 1);
        const i32 passed = i32{last} - std::max(band.iMin, curRank) + 1;
        if (passed > 0) sycee += passed * band.iBreakSycee;
    }
    return sycee;
}

const PassedOn passedOn{CS_ArenaList, CS_ArenaRankList};
const PoolOf arenaPool(DataPool::m_ArenaPool);
