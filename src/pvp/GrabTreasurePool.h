#pragma once
#include <optional>

#include "battle/SweepResult.h"
#include "core/data/PoolRef.h"
#include "core/net/GameSocket.h"

enum : int {
    CS_TreasureSynthesisOnKey = 10708,
    CS_GrabTreasure = 13200,
    CS_GrabTreasureInfo = 13201,
    CS_GrabTreasureSweep = 13202,
    CS_GrabTreasureOneKey = 13203,
    SC_GrabTreasure = 33200,
    SC_GrabTreasureInfo = 33201,
    SC_GrabTreasureSweep = 33202,
    SC_GrabTreasureOneKey = 33203,
};

struct GrabTreasureRobotNode {
    u8 index;
    std::array<i16, 6> tempCardIDArray;  // a CardDT for each place, or 0
};
static_assert(sizeof(GrabTreasureRobotNode) == 13);

struct GrabTreasureInfoMsg {
    i16 treasureFragID;
    std::array<GrabTreasureRobotNode, 6> robots;
};
static_assert(sizeof(GrabTreasureInfoMsg) == 80);

// What a fight has brought.
struct GrabTreasurePoolDT {
    i16 treaFragID;          // a TreasureFragmentsDT, or 0
    i16 awardID;             // the AwardDT of the cards that he may turn
    ResourceAwardMsg award;  // and the one that he gets
    i16 star;                // 0: lost
};
static_assert(sizeof(GrabTreasurePoolDT) == 15);

struct GrabTreasureOneKeyMsg {
    i16 treaFragID;
    i16 awardId;
    ResourceAwardMsg award;
    u8 star;
};
static_assert(sizeof(GrabTreasureOneKeyMsg) == 14);

// Taking pieces of treasures from others. The server makes those up.
class GrabTreasurePool : public Pool {
public:
    static constexpr int kVigor = 2;  // that each fight costs

    GrabTreasurePool();

    void f_RequestRobotInfo(int treaFragId, SocketCallbackDT callbacks);
    const std::vector<GrabTreasureRobotNode>& robotInfoArray() const { return robots_; }

    void f_GrabTreasure(int treaFragId, const GrabTreasureRobotNode& robot, SocketCallbackDT callbacks);
    std::optional<GrabTreasurePoolDT> m_GrabRet;  // nothing while a fight goes on

    // Several times, without a look at the fights. Their results are there with the answer.
    void f_GrabTreasureSweep(int treaFragId, const GrabTreasureRobotNode& robot, SocketCallbackDT callbacks);
    // The same for the pieces of a treasure that he lacks. Each call adds its results to those before.
    void f_GrabTreasureOneKey(int treasureId, SocketCallbackDT callbacks);
    const std::vector<SweepResult>& m_Results() const { return results_; }
    void f_ForgetResults();
    bool f_HasFragment() const { return hasFragment_; }  // whether one of them has brought a piece

    // Makes treasures of their pieces.
    void f_TreasureSynthes(int treasureId, int num, SocketCallbackDT callbacks);

private:
    void f_AddResult(const GrabTreasurePoolDT& fight, std::string_view won, std::string_view lost);

    std::vector<GrabTreasureRobotNode> robots_;
    std::vector<SweepResult> results_;
    bool hasFragment_ = false;
};

namespace DataPool {
inline PoolRef<GrabTreasurePool> m_GrabTreasurePool;
}
