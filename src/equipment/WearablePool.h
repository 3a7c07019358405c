#pragma once
#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/ResourcePool.h"
#include "core/ui/UIMessageDef.h"
#include "heroes/TeamPool.h"

// Things that heroes wear: equipment and treasures. A record has the part that it is for, and a quality.
template <class Record, EM_ResourceType Type>
class WearablePool : public ResourcePool<Record, Type> {
public:
    // One as the player first gets it.
    static Record f_GetFresh(int templateId) {
        Record fresh{};
        fresh.m_iTempleteId = templateId;
        fresh.m_lvIntensify = 1;
        return fresh;
    }
    // Those for a part that nobody wears.
    typename BaseDataPool<Record>::List f_GetLeft(int part) const {
        auto left = this->f_GetAllFor(&Record::m_iSite, part);
        std::erase_if(left, [](const Record* piece) { return isWorn(piece); });
        return left;
    }

protected:
    // What makes a piece better makes its wearer stronger.
    void f_Changed(const Record* was, const Record* is) override {
        ResourcePool<Record, Type>::f_Changed(was, is);
        if (!was || !is) return;
        uiMessages().f_Broadcast(UIMessageDef::UI_UPDATE_MODELINFOR);
        if (isWorn(is)) gameMessages().f_Broadcast(MessageDef::PlayerFightPowerChange);
    }
    static bool isWorn(const Record* piece) {
        return DataPool::m_TeamPool->f_GetTeamPoolDTForEquip(piece->iId);
    }
};
