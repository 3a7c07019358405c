#pragma once
#include "core/data/ResourcePool.h"
#include "tables/EquipTables.h"

enum : int {
    CS_CardAwakenEquip = 10105,
    CS_AwakenEquipInfo = 10800,
    CS_AwakenEquipSynthesis = 10801,
    CS_AwakenEquipSell = 10802,
    SC_AwakenEquipInfo = 30800,
    SC_AwakenEquipRemove = 30801,
};

// Awakening items of one kind.
struct AwakenEquipPoolDT {
    i64 iId;
    i32 m_iTempleteId;
    i32 m_iNum;

    RowRef<AwakenEquipDT> m_AwakenEquipDT() const { return tables::m_AwakenEquipSC.f_GetSC(m_iTempleteId); }
};
static_assert(sizeof(AwakenEquipPoolDT) == 16);

// The items that heroes wear to awaken.
class AwakenEquipPool : public ResourcePool<AwakenEquipPoolDT, EM_ResourceType::AwakenEquip> {
public:
    AwakenEquipPool() { f_HearList(SC_AwakenEquipInfo, SC_AwakenEquipRemove); }

    // A hero puts on the item that his next step asks for in a slot, 0 to 3.
    void f_Equip(std::int64_t cardId, int index, SocketCallbackDT callbacks);
    // Makes so many of a kind out of others.
    void f_Sythe(int templateId, int num, SocketCallbackDT callbacks);
    void f_Sell(std::int64_t iId, int num, SocketCallbackDT callbacks);
};

// What an item does for the hero who wears it, in words.
std::string f_GetAwakenEquipPro(const AwakenEquipDT& item);

namespace DataPool {
inline PoolRef<AwakenEquipPool> m_AwakenEquipPool;
}
