#pragma once
#include "core/data/DataPool.h"
#include "core/data/ResourcePool.h"
#include "heroes/TeamPool.h"

// Things that heroes wear: equipment and treasures. A record has the part that it is for, and a quality.
template <class Record, EM_ResourceType Type>
class WearablePool : public ResourcePool<Record, Type> {
public:
    // Those for a part that nobody wears.
    typename BaseDataPool<Record>::List f_GetLeft(int part) const {
        auto left = this->f_GetAllFor(&Record::m_iSite, part);
        std::erase_if(left, [](const Record* piece) { return isWorn(piece); });
        return left;
    }

protected:
    static bool isWorn(const Record* piece) {
        return DataPool::m_TeamPool->f_GetTeamPoolDTForEquip(piece->iId);
    }
};
