#include "core/data/NewDayTimer.h"

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/PoolRef.h"
#include "core/net/GameSocket.h"
#include "engine/MainLoop.h"
#include "framework/util/BaseTools.h"

namespace {
constexpr int kMinute = 60;
constexpr int kLate = 4;  // seconds, so that the server has surely begun its new day

i32 nextDay() {
    const std::int64_t time = GameSocket::GetInstance().f_GetServerTime();
    return f_Nearest<int>(time - BaseTools::f_GetSecondOfDayByTime(time) + BaseTools::kDay + kLate);
}
}  // namespace

int NewDayTimer::f_GetDay() {
    return BaseTools::f_GetTotalDaysByTime(GameSocket::GetInstance().f_GetServerTime() - kLate);
}

int NewDayTimer::f_GetServerDay() {
    return BaseTools::f_GetTotalDaysByTime(GameSocket::GetInstance().f_GetServerTime() +
                                           BaseSocket::kOnTheWay);
}

void NewDayTimer::f_Start() {
    if (_nextDayTime) return;
    _nextDayTime = nextDay();
    MainLoop::instance().repeat("the day change", 1, 1, Callback<>(this, &NewDayTimer::check));
}

// Looks at the clock, as no timer is right after hours of battles in slow motion or a phone's sleep.
void NewDayTimer::check() {
    const int time = GameSocket::GetInstance().f_GetServerTime();
    // Somebody had set the device's clock forward. The server only corrects it by seconds.
    if (_nextDayTime - time > BaseTools::kDay + kMinute) _nextDayTime = nextDay();
    if (time < _nextDayTime) return;
    _nextDayTime = nextDay();
    gameMessages().f_Broadcast(MessageDef::TheNextDay);
    PoolPlace::f_TellAll();
}
