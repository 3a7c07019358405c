#pragma once

enum class EM_GetWayToBattle { None = 1, CardBag, EquipBag, LineUpPage };

// Where the player was looking for a resource before going to fight for it. The main menu brings them back
// there.
struct GetWayToBattleParam {
    EM_GetWayToBattle em_GetWayToBattle = EM_GetWayToBattle::None;
    int m_GetWayResourceType = 0;
    int m_GetWayResourId = 0;
};
