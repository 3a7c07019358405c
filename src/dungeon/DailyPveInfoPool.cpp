/*
 * Holds the daily dungeons as offers built from their table, tells on which days each one is open
 * and sends the request to fight at a gate. The constructor listens for the fight's result and
 * keeps it in m_FightRet, which a new request empties first.
 */
#include "dungeon/DailyPveInfoPool.h"

#include "core/data/AwardPool.h"
#include "core/data/RuntimeValues.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UITexts.h"
#include "framework/util/BaseTools.h"
#include "tables/DungeonTables.h"

DailyPveInfoPool::DailyPveInfoPool()
    : OfferPool(tables::m_DailyPveInfoSC.f_GetAll(), EM_ReddotMsgType::DailyPve) {
    f_HearTimes<u8, u8>(SC_DailyPveFightInfo);
    GameSocket::GetInstance().f_AddListener(SC_DailyPveFight, this,
                                            [this](const DailyPveFightMsg& result) { m_FightRet = result; });
    f_ResetDaily();
}

void DailyPveInfoPool::f_DailyPveFight(const DailyPveGateDT& gate, SocketCallbackDT callbacks) {
    // Result and old dungeon awards are dropped before the request goes out, so that nothing from
    // an earlier fight passes for this one's.
    m_FightRet.reset();
    RuntimeValues::m_CurBattleConfig.f_UpdateInfo(eFight_DailyPve, gate.iType, gate.iId, 0);
    DataPool::m_AwardPool->f_Forget(eAward_Dungeon);
    f_Request(CS_DailyPveFight, CreateSocketBuf(gate.iId), std::move(callbacks));
}

bool DailyPveInfoPool::f_IsOpen(const DailyPveInfoDT& dungeon) const {
    const auto today = BaseTools::f_GetDayOfWeekByTime(GameSocket::GetInstance().f_GetServerTime());
    // The day comes from the server's clock, and the system's level must allow it too.
    return dungeon.iOpen.at(static_cast<std::size_t>(today)) &&
           f_GetIsOpensystem(EM_SysOpenLevel::DailyPveLevel);
}

std::string DailyPveInfoPool::f_GetTime(const DailyPveInfoDT& dungeon) const {
    std::vector<int> days;
    // Day 0 goes last: a dungeon open on 0, 1 and 3 gives 1, 3, 0.
    for (const int day : {1, 2, 3, 4, 5, 6, 0})
        if (dungeon.iOpen.at(static_cast<std::size_t>(day)) == 1) days.push_back(day);
    return f_GetWeekdays(days);
}

std::string DailyPveInfoPool::f_GetName(const DailyPveInfoDT& dungeon) {
    return dungeon.szName.empty() ? fmt::format("Phó Bản Ngày {}", dungeon.iId) : std::string(dungeon.szName);
}

std::string DailyPveInfoPool::f_GetPicture(const DailyPveInfoDT& dungeon) {
    // "tower_icon" gives "tower"; a name without "_icon" stays whole, since find then yields npos.
    return std::string(dungeon.szIcon.substr(0, dungeon.szIcon.find("_icon")));
}

const PoolOf dailyPveInfoPool(DataPool::m_DailyPveInfoPool);
