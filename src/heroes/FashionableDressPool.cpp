/*
 * Holds the player's dresses, finds the one a hero wears, and sends requests to put on or take
 * off. Changes arrive through the list messages heard here, and are then broadcast to the pages.
 */
#include "heroes/FashionableDressPool.h"

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"

FashionableDressPool::FashionableDressPool() {
    f_HearList(SC_FashionInfo, SC_FashionRemove);
    f_RegCounter(EM_ResourceType::Fashion, [self = Ref(this)](int id) {
        return f_Nearest<int>(std::ssize(self->f_GetAllFor(&FashionDressPoolDT::m_iTempId, id)));
    });
}

const FashionDressPoolDT* FashionableDressPool::f_GetWorn(std::int64_t heroId) const {
    const auto dress = std::ranges::find(f_GetAll(), heroId, &FashionDressPoolDT::m_iCaridId);
    // Dresses that nobody wears carry hero id 0, so a search for 0 could find one of them; the
    // test for heroId turns that into null.
    return heroId && dress != f_GetAll().end() ? *dress : nullptr;
}

void FashionableDressPool::f_Equip(std::int64_t heroId, std::int64_t dressId, SocketCallbackDT callbacks) {
    f_Request(CS_FashionEquip, CreateSocketBuf(dressId, heroId), std::move(callbacks));
}

void FashionableDressPool::f_UnEquip(std::int64_t dressId, SocketCallbackDT callbacks) {
    f_Request(CS_FashionUnequip, CreateSocketBuf(dressId), std::move(callbacks));
}

void FashionableDressPool::f_Loaded() {
    uiMessages().f_Broadcast(UIMessageDef::UI_UPDATE_USERINFOR);
    uiMessages().f_Broadcast(UIMessageDef::UI_UPDATE_MODELINFOR);
}

// A single change can alter the lineup's strength, so it is announced besides the looks. Loading
// announces only the looks.
void FashionableDressPool::f_Changed(const FashionDressPoolDT* /*was*/, const FashionDressPoolDT* /*is*/) {
    f_Loaded();
    gameMessages().f_Broadcast(MessageDef::PlayerFightPowerChange);
}

const PoolOf fanshionableDressPool(DataPool::m_FanshionableDressPool);
