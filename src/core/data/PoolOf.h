#pragma once
#include <functional>
#include <memory>

#include "core/data/PoolRef.h"

template <class Kind>
inline constexpr char kPoolKind = 0;  // its address tells the kinds apart

using PoolMaker = std::function<std::unique_ptr<Target>()>;
void f_RegPool(const void* kind, PoolMaker make);

// Has a pool made for each login. It stands at the end of the pool's .cpp:
//
//     const PoolOf cardPool(DataPool::m_CardPool);
template <std::derived_from<Pool> Kind>
struct PoolOf {
    explicit PoolOf(PoolRef<Kind>& place) {
        f_RegPool(&kPoolKind<Kind>, [&place] {
            auto pool = place.template f_Make<Kind>();
            place = pool.get();
            return pool;
        });
    }
};
