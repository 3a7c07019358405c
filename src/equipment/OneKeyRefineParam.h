#pragma once
#include "core/ui/PageCall.h"
#include "equipment/EquipPool.h"

// The piece that "OneKeyEquipRefine" raises by several levels at once.
struct OneKeyRefineParam {
    static constexpr auto page = UIPageName::OneKeyEquipRefine;
    const EquipPoolDT* m_EquipPoolDT;
};
