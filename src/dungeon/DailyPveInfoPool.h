#pragma once
#include "core/data/DailyQuery.h"
#include "core/data/OfferPool.h"
#include "core/data/Reddot.h"
#include "tables/DungeonTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot DailyPve = "DailyPve";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_DailyPveFight = 12000,
    CS_DailyPveFightInfo = 12001,
    SC_DailyPveFight = 32000,
    SC_DailyPveFightInfo = 32001,
};

struct DailyPveFightMsg {
    i32 gateId;
    u8 isWin;
};
static_assert(sizeof(DailyPveFightMsg) == 5);

// The dungeons of the day, which the player can pass once, at the difficulty that he likes.
class DailyPveInfoPool : public OfferPool<DailyPveInfoDT> {
public:
    DailyPveInfoPool();

    DailyQuery f_DailyPveInfo{CS_DailyPveFightInfo};
    void f_DailyPveFight(const DailyPveGateDT& gate, SocketCallbackDT callbacks);
    std::optional<DailyPveFightMsg> m_FightRet;  // nothing while a fight goes on

    bool f_IsOpen(const DailyPveInfoDT& dungeon) const override;
    static std::string f_GetName(const DailyPveInfoDT& dungeon);
    static std::string f_GetPicture(const DailyPveInfoDT& dungeon);       // the large one
    std::string f_GetTime(const DailyPveInfoDT& dungeon) const override;  // the weekdays
};

namespace DataPool {
inline PoolRef<DailyPveInfoPool> m_DailyPveInfoPool;
}
