#pragma once
#include <utility>

#include "core/data/NewDayTimer.h"

// What the server tells for a day, such as how often the player has fought. The next day begins without it.
// The server begins its day some seconds before the client, and what it has told since then stays.
template <class T>
class OfToday {
public:
    OfToday() = default;
    OfToday(T told) : value_(std::move(told)), day_(NewDayTimer::f_GetServerDay()) {}

    const T& operator*() const {
        static const T none{};
        return day_ < NewDayTimer::f_GetDay() ? none : value_;
    }
    const T* operator->() const { return &**this; }

private:
    T value_{};
    int day_ = 0;
};
