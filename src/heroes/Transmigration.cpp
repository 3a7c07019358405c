#include "heroes/Transmigration.h"

#include "framework/util/BaseTools.h"
#include "tables/HeroTables.h"

std::vector<RowRef<CardDT>> f_GetTransmigrationCampArr(const TransmigrationCardDT& given, int camp) {
    const auto camps = BaseTools::f_String2ArrayString(given.szCardTempId, "#");
    // The last group is that of all other camps.
    const auto group = static_cast<std::size_t>(camp >= eCardWei && camp <= eCardWu ? camp - eCardWei : 3);
    return tables::m_CardSC.f_GetListed(group < camps.size() ? camps[group] : "");
}

void f_GetChangeCard(int targetId, std::span<const i64> copies, SocketCallbackDT callbacks) {
    CreateSocketBuf body(targetId, static_cast<int>(copies.size()));
    for (const auto& copy : copies) body.f_Add(copy);
    f_Request(CS_CardTransmigration, body, std::move(callbacks));
}
