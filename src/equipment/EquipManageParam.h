#pragma once
#include "core/ui/PageCall.h"
#include "equipment/EquipPool.h"
#include "heroes/TeamPool.h"

enum class EquipManageTab { Intro, Inten, Refine, UpStar, GetWay };

// The piece of equipment that "EquipManage" shows and makes better.
struct EquipManageParam {
    static constexpr std::string_view page = "EquipManage";
    EquipPoolDT piece;  // one that the player doesn't own has only its template
    EquipManageTab tab = EquipManageTab::Intro;
    const TeamPoolDT* place = nullptr;  // the place of the lineup where it can be changed
};
