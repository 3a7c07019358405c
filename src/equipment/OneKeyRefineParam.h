#pragma once
#include "core/ui/UIFramwork.h"
#include "equipment/EquipPool.h"

// The piece that "OneKeyEquipRefine" raises by several levels at once.
struct OneKeyRefineParam {
    static constexpr auto page = UIPageName::OneKeyEquipRefine;
    const EquipPoolDT* m_EquipPoolDT;
    Ref<UIFramwork> m_CallUIBase = nullptr;  // where the player comes back to when he lacks stones
};
