#pragma once
#include "core/net/GameSocket.h"
#include "core/util/GameTools.h"
#include "framework/util/BaseTools.h"

// A text with hours, minutes and seconds in its {0}, {1} and {2}, and what else belongs into it.
template <class... Parts>
std::string f_GetTimeText(int textId, std::int64_t seconds, const Parts&... parts) {
    return tr(textId, seconds / 3600, seconds / 60 % 60, seconds % 60, parts...);
}

// In seconds.
inline int f_GetLeftOfToday() {
    return BaseTools::kDay - BaseTools::f_GetSecondOfDayByTime(GameSocket::GetInstance().f_GetServerTime());
}
