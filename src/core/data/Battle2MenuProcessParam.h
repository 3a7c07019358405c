#pragma once
#include <vector>

enum class EM_Battle2MenuType {
    None,
    Dungeon,
    Arena,
    CrusadeRebel,
    GrabTreasure,
    RunningMan,
    RunningManElite,
    BattleLose,
    Patrol,
    LegionDungeon,
    LegionBattle,
    CrossServerBattle,
    CardBattle,
    TrialTower,
    ChaosBattle,
};

// Where the player comes out after a fight. An empty one says nowhere in particular.
struct Battle2MenuProcessParam {
    EM_Battle2MenuType m_emType = EM_Battle2MenuType::None;
    std::vector<int> m_Params;  // such as the chapter
};
