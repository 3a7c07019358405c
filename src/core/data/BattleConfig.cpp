/*
 * Records which fight is about to start and, from that, where the player comes out afterwards.
 * Both overloads end in the longer f_UpdateInfo, which fills the config, sets the global way back
 * and refreshes m_sLvInfo. The short one first borrows a place from the dungeon tables.
 */
#include "core/data/BattleConfig.h"

#include <algorithm>

#include "core/data/RuntimeValues.h"
#include "framework/util/BaseTools.h"
#include "framework/util/MessageBox.h"
#include "tables/DungeonTables.h"

namespace {
// The way back from a fight. Whoever starts one that is missing here sets it by themselves.
Battle2MenuProcessParam wayBack(const BattleConfig& fight) {
    using enum EM_Battle2MenuType;
    switch (fight.m_eBattleType) {
        case eFight_DungeonMain:
        case eFight_DungeonElite:
        case eFight_Legend:
        case eFight_DailyPve:
            // The order of the parameters is kind, chapter, tollgate; whoever reads m_Params
            // relies on it.
            return {Dungeon, {fight.m_eBattleType, fight.m_iChapterId, fight.m_iTollgateId}};
        case eFight_Arena:
            return {Arena, {}};
        case eFight_CrusadeRebel:
            return {CrusadeRebel, {}};
        case eFight_LegionDungeon:
            return {LegionDungeon, {fight.m_iChapterId}};
        case eFight_GrabTreasure:
            return {GrabTreasure, {}};
        case eFight_RunningMan:
            return {RunningMan, {}};
        case eFight_RunningManElite:
            return {RunningManElite, {}};
        case eFight_Patrol:
            return {Patrol, {}};
        case eFight_LegionBattle:
            return {LegionBattle, {fight.m_iChapterId}};
        case eFight_CrossServerBattle:
            return {CrossServerBattle, {}};
        case eFight_CardBattle:
            return {CardBattle, {}};
        case eFight_ChaosBattle:
            return {ChaosBattle, {}};
        default:
            // Returning the present value leaves the way back as it was. eFight_TrialTower ends
            // here, so its way back has to be set apart from this call.
            return RuntimeValues::m_Battle2MenuProcessParam;
    }
}
}  // namespace

void BattleConfig::f_UpdateInfo(FightType battleType, int chapterId, int tollgateId, int sceneId) {
    *this = {false, battleType, chapterId, tollgateId, sceneId};
    // wayBack reads the kind, chapter and tollgate from this object, so the assignment above must
    // come first. That assignment also resets m_bIsHandle to false, so a caller that sets it has
    // to do so after this call.
    RuntimeValues::m_Battle2MenuProcessParam = wayBack(*this);
    RuntimeValues::m_sLvInfo.f_UpdateInfo();
}

void BattleConfig::f_UpdateInfo(FightType battleType) {
    const auto chapters = tables::m_DungeonChapterSC.f_GetAll();
    // The first chapter of the kind is taken, then the first id in its list: one that starts with
    // 301 gives tollgate 301. Without a chapter the fight goes on with zeros, and without a
    // tollgate row only the scene is 0.
    const auto chapter = std::ranges::find(chapters, battleType, &DungeonChapterDT::iChapterType);
    if (chapter == chapters.end()) {
        MessageBox::ASSERT("Dữ liệu phụ bản không tồn tại type:{}", static_cast<int>(battleType));
        return f_UpdateInfo(battleType, 0, 0, 0);
    }
    const int tollgateId = BaseTools::f_String2ArrayInt(chapter->szTollgateId).front();
    const auto tollgate = tables::m_DungeonTollgateSC.f_GetSC(tollgateId);
    f_UpdateInfo(battleType, chapter->iId, tollgateId, tollgate ? tollgate->iSceneId : 0);
}
