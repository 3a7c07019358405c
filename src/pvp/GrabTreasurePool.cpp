#include "pvp/GrabTreasurePool.h"

#include "core/data/PoolOf.h"
#include "core/data/RuntimeValues.h"

struct GrabTreasureInfoMsg {
    i16 treasureFragID;
    std::array<GrabTreasureRobotNode, 6> robots;
};
static_assert(sizeof(GrabTreasureInfoMsg) == 80);

struct GrabTreasureOneKeyMsg {
    i16 treaFragId;
    i16 awardId;
    ResourceAwardMsg award;
    u8 star;
};
static_assert(sizeof(GrabTreasureOneKeyMsg) == 14);

GrabTreasurePool::GrabTreasurePool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_GrabTreasureInfo, this, [this](const GrabTreasureInfoMsg& info) {
        robots_.assign(info.robots.begin(), info.robots.end());
    });
    server.f_AddListener(SC_GrabTreasure, this,
                         [this](const GrabTreasurePoolDT& result) { m_GrabRet = result; });
    server.f_AddListener(SC_GrabTreasureSweep, this, [this](std::span<const GrabTreasurePoolDT> results) {
        sweep_.assign(results.begin(), results.end());
        GameSocket::GetInstance().f_Answer(CS_GrabTreasureSweep);
    });
    server.f_AddListener(SC_GrabTreasureOneKey, this, [this](std::span<const GrabTreasureOneKeyMsg> results) {
        for (const auto& [treaFragId, awardId, award, star] : results)
            m_GrabTreasureOneKeyResult.push_back({treaFragId, awardId, award, {star}});
    });
}

void GrabTreasurePool::f_RequestRobotInfo(int treaFragId, SocketCallbackDT callbacks) {
    f_Request(CS_GrabTreasureInfo, CreateSocketBuf(static_cast<std::int16_t>(treaFragId)),
              std::move(callbacks));
}

void GrabTreasurePool::f_GrabTreasure(int treaFragId, const GrabTreasureRobotNode& robot,
                                      SocketCallbackDT callbacks) {
    m_GrabRet.reset();
    RuntimeValues::m_CurBattleConfig.f_UpdateInfo(eFight_GrabTreasure, 0, 0, 0);
    f_Request(CS_GrabTreasure, CreateSocketBuf(static_cast<std::int16_t>(treaFragId), robot.index),
              std::move(callbacks));
}

void GrabTreasurePool::f_GrabTreasureSweep(int treaFragId, const GrabTreasureRobotNode& robot,
                                           Callback<> done, Callback<int> refused) {
    sweep_.clear();
    RuntimeValues::m_CurBattleConfig.f_UpdateInfo(eFight_GrabTreasureSweep, 0, 0, 0);
    f_Request(CS_GrabTreasureSweep, CreateSocketBuf(static_cast<std::int16_t>(treaFragId), robot.index),
              {std::move(done), std::move(refused), true});
}

void GrabTreasurePool::f_GrabTreasureOneKey(int treasureId, SocketCallbackDT callbacks) {
    f_Request(CS_GrabTreasureOneKey, CreateSocketBuf(treasureId), std::move(callbacks));
}

void GrabTreasurePool::f_TreasureSynthes(int treasureId, int num, SocketCallbackDT callbacks) {
    f_Request(CS_TreasureSynthesisOnKey, CreateSocketBuf(treasureId, num), std::move(callbacks));
}

const PoolOf pool(DataPool::m_GrabTreasurePool);
