/*
 * Fills in the head sprite, its quality and the coloured name from the hero in mRolePoolDt.
 * Without that hero or its m_CardDT the widgets stay as they are.
 */
#include "ui/OwnHead.h"

#include "core/data/UserData.h"
#include "core/ui/UIPart.h"
#include "core/ui/UITexts.h"
#include "heroes/CardPool.h"
#include "toolkit/RoleLook.h"

void f_ShowOwnHead(UIPart& part, std::string_view nameLabel) {
    const auto* role = DataPool::m_CardPool->mRolePoolDt();
    if (!role || !role->m_CardDT()) return;
    const int quality = role->m_CardDT()->iImportant;
    part.f_SetSprite("SpriteHead", f_GetLook(*role).icon);
    part.f_Set("SpriteHead", "quality", quality);
    part.f_SetText(nameLabel, f_GetImporentForName(quality, DataPool::m_UserData->m_szRoleName));
}
