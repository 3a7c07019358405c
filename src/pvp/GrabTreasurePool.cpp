/*
 * Sends the requests for treasure raids to the server and keeps what it answers for the pages to
 * read. Requests go out through f_Request; the listeners set up in the constructor fill robots_,
 * m_GrabRet and results_. Sweeps and one-key raids both pass through f_AddResult, which turns a
 * fight into a SweepResult, but a sweep replaces the results while one-key raids add to them.
 * Whoever wants a fresh list for one-key raids must call f_ForgetResults first.
 */
#include "pvp/GrabTreasurePool.h"

#include "core/data/PoolOf.h"
#include "core/data/RuntimeValues.h"
#include "core/ui/UITexts.h"
#include "core/util/FormulaTools.h"
#include "core/util/GameTools.h"

GrabTreasurePool::GrabTreasurePool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_GrabTreasureInfo, this, [this](const GrabTreasureInfoMsg& info) {
        robots_.assign(info.robots.begin(), info.robots.end());
        // Matches m_bAnsweredLater in f_RequestRobotInfo, and comes after robots_ is filled so
        // that whoever is called back finds the new robots.
        GameSocket::GetInstance().f_Finish(CS_GrabTreasureInfo);
    });
    server.f_AddListener(SC_GrabTreasure, this,
                         [this](const GrabTreasurePoolDT& result) { m_GrabRet = result; });
    server.f_AddListener(SC_GrabTreasureSweep, this, [this](std::span<const GrabTreasurePoolDT> results) {
        // Leaves hasFragment_ alone: f_GrabTreasureSweep has reset it along with the request.
        results_.clear();
        for (const auto& result : results) {
            f_AddResult(result, "[softText]Đoạt bảo thành công, nhận ",
                        "Tướng quân đoạt bảo thất bại, hãy thử lại lần nữa~");
            // Reads the result that f_AddResult has just pushed, so it must follow that call.
            RuntimeValues::m_sLvInfo.f_AddExp(results_.back().mExp + results_.back().mAddExp);
        }
        GameSocket::GetInstance().f_Finish(CS_GrabTreasureSweep);
    });
    server.f_AddListener(SC_GrabTreasureOneKey, this, [this](std::span<const GrabTreasureOneKeyMsg> results) {
        constexpr int kWon = 787, kLost = 788;
        for (const auto& [treaFragId, awardId, award, star] : results)
            f_AddResult({treaFragId, awardId, award, {star}}, tr(kWon), tr(kLost));
    });
}

void GrabTreasurePool::f_ForgetResults() {
    results_.clear();
    hasFragment_ = false;
    RuntimeValues::m_sLvInfo.f_UpdateInfo();
}

// Each fight costs vigor and teaches something, also a lost one.
void GrabTreasurePool::f_AddResult(const GrabTreasurePoolDT& fight, std::string_view won,
                                   std::string_view lost) {
    // Exp and money depend on his level and the vigor spent, not on how the fight ended.
    const int level = RuntimeValues::m_sLvInfo.m_iAddLv;
    const auto exp = FormulaTools::f_VigorCost2Exp(level, kVigor);
    SweepResult result{.mAwards = {},
                       .mExp = exp,
                       .mAddExp = FormulaTools::f_Exp2AddExp(exp),
                       .mMoney = FormulaTools::f_VigorCost2Money(level, kVigor),
                       .mNote = std::string(lost)};
    // The piece decides the note, the star decides the award. With treaFragID 0 and star 2 the
    // lost text stays, yet the award is added.
    if (fight.treaFragID > 0) {
        const ResourceCommonDT fragment(EM_ResourceType::TreasureFragment, fight.treaFragID, 1);
        result.mNote = std::string(won) + f_GetImporentForName(fragment.mImportant, fragment.mName);
        result.mAwards.push_back(fragment);
        hasFragment_ = true;
    }
    if (fight.star > 0) result.mAwards.emplace_back(fight.award);
    results_.push_back(std::move(result));
}

void GrabTreasurePool::f_RequestRobotInfo(int treaFragId, SocketCallbackDT callbacks) {
    callbacks.m_bAnsweredLater = true;
    f_Request(CS_GrabTreasureInfo, CreateSocketBuf(static_cast<std::int16_t>(treaFragId)),
              std::move(callbacks));
}

void GrabTreasurePool::f_GrabTreasure(int treaFragId, const GrabTreasureRobotNode& robot,
                                      SocketCallbackDT callbacks) {
    // Must happen before the request, or the result of the last fight would pass for this one's.
    m_GrabRet.reset();
    RuntimeValues::m_CurBattleConfig.f_UpdateInfo(eFight_GrabTreasure, 0, 0, 0);
    RuntimeValues::m_Battle2MenuProcessParam.m_Params = {treaFragId};
    f_Request(CS_GrabTreasure, CreateSocketBuf(static_cast<std::int16_t>(treaFragId), robot.index),
              std::move(callbacks));
}

void GrabTreasurePool::f_GrabTreasureSweep(int treaFragId, const GrabTreasureRobotNode& robot,
                                           SocketCallbackDT callbacks) {
    f_ForgetResults();
    callbacks.m_bAnsweredLater = true;
    f_Request(CS_GrabTreasureSweep, CreateSocketBuf(static_cast<std::int16_t>(treaFragId), robot.index),
              std::move(callbacks));
}

void GrabTreasurePool::f_GrabTreasureOneKey(int treasureId, SocketCallbackDT callbacks) {
    // Neither clears results_ nor sets m_bAnsweredLater, so a caller can repeat it and see the
    // list grow.
    f_Request(CS_GrabTreasureOneKey, CreateSocketBuf(treasureId), std::move(callbacks));
}

void GrabTreasurePool::f_TreasureSynthes(int treasureId, int num, SocketCallbackDT callbacks) {
    f_Request(CS_TreasureSynthesisOnKey, CreateSocketBuf(treasureId, num), std::move(callbacks));
}

const PoolOf grabTreasurePool(DataPool::m_GrabTreasurePool);
