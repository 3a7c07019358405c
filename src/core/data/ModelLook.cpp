#include "core/data/ModelLook.h"

#include "tables/HeroTables.h"
#include "tables/SCPool.h"
#include "tables/SkillTables.h"

RoleLook f_GetLookByModelId(int modelId) {
    const auto model = tables().m_RoleModelSC.f_GetSC(modelId);
    return model ? RoleLook{model->iModel, model->iIcon} : RoleLook{};
}

RoleLook f_GetLook(const CardDT& card) {
    return f_GetLookByModelId(card.iStatelId1 ? card.iStatelId1 : card.iStatelId2);
}
