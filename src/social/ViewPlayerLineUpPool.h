#pragma once
#include <array>
#include <vector>

#include "core/data/PoolRef.h"
#include "core/net/GameSocket.h"

enum : int {
    CS_QueryOtherFormation = 10405,
    SC_QueryOtherFormation = 30405,
};

// What another player's hero wears; tempId is 0 for nothing.
struct FormationEquipInfo {
    i32 tempId;
    u8 stars;
    i16 lvIntensify;
    i16 lvRefine;
};
static_assert(sizeof(FormationEquipInfo) == 9);

struct FormationTreasureInfo {
    i32 tempId;
    i16 lvIntensify;
    i16 lvRefine;
};
static_assert(sizeof(FormationTreasureInfo) == 8);

// A hero in the lineup of another player.
struct ViewPlayerTeamPoolDT {
    i16 tempId;
    i16 lv;
    i32 evolveId;  // a CardEvolveDT, or 0
    i16 lvAwaken;
    std::array<FormationEquipInfo, 4> otherEquipInfo;  // from the weapon on
    std::array<FormationTreasureInfo, 2> otherTreasureInfo;

    int miEvolveLv() const;
};
static_assert(sizeof(ViewPlayerTeamPoolDT) == 62);

// The lineup of the player who was asked for last. The first hero is himself.
class ViewPlayerLineUpPool : public Pool {
public:
    ViewPlayerLineUpPool();

    void f_QueryPlayerTeam(std::int64_t friendId, SocketCallbackDT callbacks);

    const std::vector<ViewPlayerTeamPoolDT>& f_GetAll() const { return heroes_; }

private:
    std::vector<ViewPlayerTeamPoolDT> heroes_;
};

namespace DataPool {
inline PoolRef<ViewPlayerLineUpPool> m_ViewPlayerLineUpPool;
}
