#pragma once
#include "core/data/ReddotMessagePool.h"
#include "core/data/ResourcePool.h"

// How many fragments make which thing. Unknown ones make nothing.
struct FragmentRecipe {
    int need = 0, whole = 0;
};

// Fragments, so many of which make one thing: a record knows the recipe. The red dot counts the stacks that
// are enough.
template <class Record, EM_ResourceType Type, const Reddot& Enough, int Synthesis>
class FragmentPool : public ResourcePool<Record, Type> {
public:
    FragmentPool() { DataPool::m_ReddotMessagePool->f_Follow(this, &FragmentPool::f_ReCheckRedPoint); }

    // Makes so many of what these are fragments of.
    void f_Synthesis(int templateId, int num, SocketCallbackDT callbacks) {
        f_Request(Synthesis, CreateSocketBuf(templateId, num), std::move(callbacks));
    }

private:
    void f_ReCheckRedPoint() const {
        const auto enough = std::ranges::count_if(this->f_GetAll(), &Record::f_IsEnough);
        DataPool::m_ReddotMessagePool->f_MsgSet(Enough, static_cast<int>(enough));
    }
};
