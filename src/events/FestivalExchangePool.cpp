/*
 * Builds the exchange pool over its table, listens for the server's pairs of numbers and requests
 * a trade by id.
 */
#include "events/FestivalExchangePool.h"

#include "tables/EventTables.h"

FestivalExchangePool::FestivalExchangePool() : FestivalPool(tables::m_FestivalExchangeSC.f_GetAll()) {
    f_HearTimes<i32, i32>(SC_FestivalExchange);
}

void FestivalExchangePool::f_GetFestivaExchange(int id, SocketCallbackDT callbacks) {
    f_Request(CS_FestivalExchange, CreateSocketBuf(id), std::move(callbacks));
}
