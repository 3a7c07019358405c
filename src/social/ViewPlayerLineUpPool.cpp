/*
 * Asks the server for another player's lineup and keeps the latest answer for readers of the pool.
 */
#include "social/ViewPlayerLineUpPool.h"

#include "core/data/PoolOf.h"
#include "tables/HeroTables.h"

int ViewPlayerTeamPoolDT::miEvolveLv() const {
    // An evolveId that finds no row counts as level 0.
    const auto step = tables::m_CardEvolveSC.f_GetSC(evolveId);
    return step ? step->iEvoLv : 0;
}

ViewPlayerLineUpPool::ViewPlayerLineUpPool() {
    GameSocket::GetInstance().f_AddListener(
        SC_QueryOtherFormation, this,
        [this](int, int, int /*dress*/, std::span<const ViewPlayerTeamPoolDT> heroes) {
            // Replaces the whole list; until this runs, f_GetAll still returns the previous
            // player's heroes.
            heroes_.assign(heroes.begin(), heroes.end());
        });
}

void ViewPlayerLineUpPool::f_QueryPlayerTeam(std::int64_t friendId, SocketCallbackDT callbacks) {
    f_Request(CS_QueryOtherFormation, CreateSocketBuf(friendId), std::move(callbacks));
}

const PoolOf viewPlayerLineUpPool(DataPool::m_ViewPlayerLineUpPool);
