#pragma once
#include "core/ui/PageCall.h"
#include "equipment/EquipPool.h"

// The piece that "OneKeyEquipRefine" raises by several levels at once.
struct OneKeyRefineParam {
    static constexpr std::string_view page = "OneKeyEquipRefine";
    const EquipPoolDT* m_EquipPoolDT;
};
