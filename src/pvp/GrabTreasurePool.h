#pragma once
#include <optional>

#include "core/data/ResourceCommonDT.h"
#include "core/net/GameSocket.h"

struct GrabTreasureRobotNode {
    u8 index;
    std::array<i16, 6> tempCardIDArray;  // a CardDT for each place, or 0
};
static_assert(sizeof(GrabTreasureRobotNode) == 13);

// What a fight has brought.
struct GrabTreasurePoolDT {
    i16 treaFragID;          // a TreasureFragmentsDT, or 0
    i16 awardID;             // the AwardDT of the cards that he may turn
    ResourceAwardMsg award;  // and the one that he gets
    i16 star;                // 0: lost
};
static_assert(sizeof(GrabTreasurePoolDT) == 15);

// Taking pieces of treasures from others. The server makes those up.
class GrabTreasurePool : public Target {
public:
    GrabTreasurePool();

    void f_RequestRobotInfo(int treaFragId, SocketCallbackDT callbacks);
    const std::vector<GrabTreasureRobotNode>& robotInfoArray() const { return robots_; }

    void f_GrabTreasure(int treaFragId, const GrabTreasureRobotNode& robot, SocketCallbackDT callbacks);
    std::optional<GrabTreasurePoolDT> m_GrabRet;  // nothing while a fight goes on

    // Five times, without a look at the fights. The results are there when `done` hears of it.
    void f_GrabTreasureSweep(int treaFragId, const GrabTreasureRobotNode& robot, Callback<> done,
                             Callback<int> refused);
    const std::vector<GrabTreasurePoolDT>& m_SweepResults() const { return sweep_; }

    // Fights for the pieces of a treasure that he lacks. What they bring is added here, until he has seen it.
    void f_GrabTreasureOneKey(int treasureId, SocketCallbackDT callbacks);
    std::vector<GrabTreasurePoolDT> m_GrabTreasureOneKeyResult;

    // Makes treasures of their pieces.
    void f_TreasureSynthes(int treasureId, int num, SocketCallbackDT callbacks);

private:
    std::vector<GrabTreasureRobotNode> robots_;
    std::vector<GrabTreasurePoolDT> sweep_;
};
