/*
 * Fits festival exchange rows into the shared offer pool by telling it when an offer is open and
 * what its limit is. Both come straight from the row, so the table alone decides them, while
 * trades go out as requests.
 */
#pragma once
#include "core/data/DailyQuery.h"
#include "events/FestivalPool.h"
#include "tables/EventTables.h"

enum : int {
    CS_FestivalExchangeInfo = 16110,
    CS_FestivalExchange = 16111,
    SC_FestivalExchange = 36111,
};

// What the player can trade in while a festival lasts.
class FestivalExchangePool : public FestivalPool<FestivalExchangeDT> {
public:
    FestivalExchangePool();

    DailyQuery f_FestivalExchangeInfo{CS_FestivalExchangeInfo};
    void f_GetFestivaExchange(int id, SocketCallbackDT callbacks);

    bool f_IsOpen(const FestivalExchangeDT& offer) const override {
        return GameTools::f_CheckTime(offer.iBeginTime, offer.iEndTime);
    }
    int f_GetLimit(const FestivalExchangeDT& offer) const override { return offer.iCount; }
};
