/*
 * Sends the requests for wearing, making and selling awakening items, and puts an item's bonuses
 * into words. The requests don't change the pool here; it learns its contents from the list
 * messages it listens to.
 */
#include "equipment/AwakenEquipPool.h"

#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"

void AwakenEquipPool::f_Equip(std::int64_t cardId, int index, SocketCallbackDT callbacks) {
    // The slot travels as a single byte, so the cast fixes the layout of the message.
    f_Request(CS_CardAwakenEquip, CreateSocketBuf(cardId, static_cast<std::uint8_t>(index)),
              std::move(callbacks));
}

void AwakenEquipPool::f_Sythe(int templateId, int num, SocketCallbackDT callbacks) {
    f_Request(CS_AwakenEquipSynthesis, CreateSocketBuf(templateId, num), std::move(callbacks));
}

void AwakenEquipPool::f_Sell(std::int64_t iId, int num, SocketCallbackDT callbacks) {
    f_Request(CS_AwakenEquipSell, CreateSocketBuf(iId, num), std::move(callbacks));
}

// Both defences are always alike.
std::string f_GetAwakenEquipPro(const AwakenEquipDT& item) {
    constexpr std::size_t kDefence = 2;
    constexpr int kDefenceText = 152;
    std::string text;
    // Stops at index 2, whose value is shown once under the common name of both defences. Entries
    // with id 0 are left out.
    for (std::size_t i = 0; i <= kDefence; ++i) {
        const auto& [id, value] = item.aAddPro[i];
        if (id)
            text +=
                fmt::format("{} [text]+{}[-]   ", i == kDefence ? tr(kDefenceText) : f_GetProName(id), value);
    }
    return text;
}

const PoolOf awakenEquipPool(DataPool::m_AwakenEquipPool);
