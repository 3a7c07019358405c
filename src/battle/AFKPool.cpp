/*
 * Works out idle earnings on the client between the server's messages. A message gives the seconds
 * already passed, which are kept as a starting moment; afkTime measures from there, and
 * f_GetAwardFor turns seconds into an award by level and bonus.
 */
#include "battle/AFKPool.h"

#include <algorithm>

#include "core/data/PoolOf.h"
#include "core/data/UserData.h"
#include "core/util/GameTools.h"
#include "shop/RechargePool.h"
#include "tables/DungeonTables.h"
#include "tables/GeneralTables.h"

namespace {
constexpr int kHour = 3600;
}

AFKAwardMsg f_GetAFKAward(const AFKConfigDT& level, int seconds, int bonusPercent) {
    const auto worth = [=](int eachMinute) {
        // Multiplied in 64 bits, and divided last so that the bonus isn't lost: 3599 seconds are
        // 59 minutes, which at 10 a minute and 20 percent give 59 * 10 * 120 / 100 = 708.
        return f_Nearest<int>(i64{seconds / 60} * eachMinute * (i64{100} + bonusPercent) / 100);
    };
    return {worth(level.iExp), worth(level.iMoney)};
}

AFKPool::AFKPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_AFKInfo, this, [this](int seconds) {
        since_ = GameSocket::GetInstance().f_GetServerTime() - seconds;
    });
    server.f_AddListener(SC_AFKGetAward, this, [this](const AFKAwardMsg& award) { award_ = award; });
}

void AFKPool::f_QueryAFKTimeInfo(SocketCallbackDT callbacks) {
    f_Request(CS_AFKTimeInfo, {}, std::move(callbacks));
}
void AFKPool::f_GetAward(SocketCallbackDT callbacks) { f_Request(CS_AFKGetAward, {}, std::move(callbacks)); }

int AFKPool::f_GetMostTime() const {
    constexpr int kHours = 8;
    const int hours = GameTools::f_GetGameParam(eParam_AFKHours).iParam1;
    return i32{hours ? hours : kHours} * kHour;
}

int AFKPool::afkTime() const {
    // Zero in since_ means that the server has told nothing yet. The lower bound covers a start
    // that lies ahead of the clock.
    return since_ ? std::clamp<int>(GameSocket::GetInstance().f_GetServerTime() - since_, 0, f_GetMostTime())
                  : 0;
}

AFKAwardMsg AFKPool::f_GetRate() const { return f_GetAwardFor(kHour); }
AFKAwardMsg AFKPool::f_GetEarned() const { return f_GetAwardFor(afkTime()); }

AFKAwardMsg AFKPool::f_GetAwardFor(int seconds) {
    const auto level =
        tables::m_AFKConfigSC.f_GetSCByLevel(DataPool::m_UserData->f_GetProperty(eUserAttr_Level));
    if (!level) return {};
    return f_GetAFKAward(*level, seconds, DataPool::m_RechargePool->f_GetCurLvVipPriValue(eVip_AFKBonus));
}

const PoolOf afkPool(DataPool::m_AFKPool);
