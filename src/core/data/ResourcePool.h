#pragma once
#include <array>

#include "core/data/AwardPool.h"
#include "core/ui/UIHoldings.h"

enum : int {
    CS_Recycle = 10021,
    CS_Rebirth = 10022,
};

// Things that the player owns, some of a kind: goods, heroes, equipment. A record has the id of its template,
// and when it is a stack also the number of them.
template <class Record, EM_ResourceType Type>
class ResourcePool : public BaseDataPool<Record> {
public:
    ResourcePool() {
        f_RegCounter(Type, [self = Ref(this)](int id) { return self->f_GetHaveNumByTemplate(id); });
    }

    i32 f_GetHaveNumByTemplate(int templateId) const {
        i32 num;
        for (const Record* record : this->f_GetAll())
            if (record->m_iTempleteId == templateId) num += numOf(record);
        return num;
    }

    // Turns up to five of them into what they are worth; 0 is an empty place.
    void f_Recycle(const std::array<i64, 5>& ids, SocketCallbackDT callbacks) {
        CreateSocketBuf body(Type);
        for (const auto id : ids) body.f_Add(id);
        ::f_Request(CS_Recycle, body, std::move(callbacks));
    }
    // Makes one as new, and gives back what the player has spent on it.
    void f_Rebirth(std::int64_t iId, SocketCallbackDT callbacks) {
        ::f_Request(CS_Rebirth, CreateSocketBuf(Type, iId), std::move(callbacks));
    }

protected:
    void f_Changed(const Record* was, const Record* is) override {
        if (is) AwardPool::f_AddAward(Type, is->m_iTempleteId, numOf(is) - numOf(was));
    }
    void f_Missed(const Record* was, const Record* is) override { ResourcePool::f_Changed(was, is); }

private:
    static i32 numOf(const Record* record) {
        if (!record) return {};
        if constexpr (requires { record->m_iNum; }) return record->m_iNum;
        return {1};
    }
};
