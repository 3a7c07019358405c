#pragma once

// The kinds of fights. The first ones are also the kinds of dungeon chapters.
enum FightType {
    eFight_Invalid,
    eFight_DungeonMain,
    eFight_DungeonElite,
    eFight_Legend,
    eFight_DailyPve,
    eFight_Rebel = 6,
    eFight_Friend,
    eFight_Guild,
    eFight_Arena = 10,
    eFight_ArenaSweep,
    eFight_CrusadeRebel,
    eFight_Boss,
    eFight_LegionDungeon,
    eFight_GrabTreasure,
    eFight_GrabTreasureSweep,
    eFight_RunningMan = 18,
    eFight_RunningManElite,
    eFight_Patrol,
    eFight_LegionBattle,
    eFight_CrossServerBattle,
    eFight_CardBattle,
    eFight_TrialTower,
    eFight_ChaosBattle,
};

// The fight that is about to start, or goes on.
struct BattleConfig {
    bool m_bIsHandle = false;  // the player has won it before
    FightType m_eBattleType = eFight_Invalid;
    int m_iChapterId = 0;
    int m_iTollgateId = 0;
    int m_iSceneId = 0;

    // What every feature does before it starts a fight. It also sets the way back.
    void f_UpdateInfo(FightType battleType, int chapterId, int tollgateId, int sceneId);
    // The same for a fight that borrows its place from the dungeon.
    void f_UpdateInfo(FightType battleType);
};
