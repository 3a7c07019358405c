/*
 * Looks up model and face through the hero's model id; an unknown id gives zeros.
 */
#include "core/data/ModelLook.h"

#include "tables/HeroTables.h"
#include "tables/SkillTables.h"

RoleLook f_GetLookByModelId(int modelId) {
    const auto model = tables::m_RoleModelSC.f_GetSC(modelId);
    return model ? RoleLook{model->iModel, model->iIcon} : RoleLook{};
}

// iStatelId2 only counts when iStatelId1 is 0.
int f_GetModelId(const CardDT& card) { return card.iStatelId1 ? card.iStatelId1 : card.iStatelId2; }
RoleLook f_GetLook(const CardDT& card) { return f_GetLookByModelId(f_GetModelId(card)); }
