/*
 * Brings both sides of a battle between servers into the same form, so that a page can draw them
 * alike. The player is read from his own pools, the opponent from what the battle's pool has kept
 * of him.
 */
#include "pvp/CrossFighter.h"

#include "core/data/UserData.h"
#include "core/ui/UITexts.h"
#include "heroes/CardPool.h"
#include "heroes/TeamPool.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"

CrossFighter f_GetOwnFighter() {
    const auto& player = *DataPool::m_UserData;
    const auto* role = DataPool::m_CardPool->mRolePoolDt();
    // Without a role or its card the quality is 1 and the look stays empty.
    const int quality = role && role->m_CardDT() ? role->m_CardDT()->iImportant : 1;
    return {role ? f_GetLook(*role) : RoleLook{},
            quality,
            f_GetImporentForName(quality, player.m_szRoleName),
            player.m_strServerName,
            player.f_GetProperty(eUserAttr_Level),
            DataPool::m_TeamPool->f_GetTotalBattlePower()};
}

CrossFighter f_GetFighter(const CrossEnemy& enemy) {
    constexpr int kMan = 1000, kHeads = 2;  // a man or a woman, or else a dress or hero
    // Ids 0 and 1 become 1000 and 1001; from 2 on they are used as they are.
    return {f_GetLookByCardId(enemy.m_CardId < kHeads ? kMan + enemy.m_CardId : enemy.m_CardId),
            enemy.m_FrameId,
            f_GetImporentForName(enemy.m_FrameId, enemy.m_PlayerName),
            std::string(tables::m_ServerInforSC.f_GetText(enemy.m_ServerId, &ServerInforDT::szName)),
            enemy.m_level,
            enemy.m_Power};
}
