#pragma once
#include "core/ui/PageCall.h"
#include "equipment/TreasurePool.h"
#include "heroes/TeamPool.h"

enum class TreasureManageTab { Intro, Inten, Refine, GetWay };

// The treasure that "TreasureManage" shows and makes better.
struct TreasureManageParam {
    static constexpr std::string_view page = "TreasureManage";
    TreasurePoolDT piece;  // one that the player doesn't own has only its template
    TreasureManageTab tab = TreasureManageTab::Intro;
    const TeamPoolDT* place = nullptr;  // the place of the lineup where it can be changed
};
