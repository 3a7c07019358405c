#pragma once
#include "core/data/OfferPool.h"
#include "core/util/GameTools.h"
#include "events/NewYearAct.h"

// What an activity of the festival offers. Each thing has its own time.
template <class Row>
class FestivalPool : public OfferPool<Row> {
public:
    // When the first of what is open now ends, in Unix seconds; 0 when nothing is.
    template <class F>
    std::int64_t f_GetEnd(F counts) const {
        const auto open = this->f_GetOpen();
        const auto found = std::ranges::find_if(open, [&](const auto* offer) { return counts(*offer->row); });
        if (found == open.end()) return 0;
        const Row& first = *(*found)->row;
        if constexpr (requires { first.iTimeEnd; })
            return GameTools::f_GetActTimeForOpenSeverTime_Zor(first.iTimeEnd);
        else
            return GameTools::f_GetActTimeForOpenSeverTime_Zor(first.iEndTime);
    }

    std::int64_t f_GetEnd() const {
        return f_GetEnd([](const Row&) { return true; });
    }

protected:
    using OfferPool<Row>::OfferPool;

    void f_CheckRedPoint() const override {
        if (f_IsFestivalLevel()) OfferPool<Row>::f_CheckRedPoint();
    }
};
