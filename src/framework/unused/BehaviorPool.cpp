#include "framework/unused/BehaviorPool.h"

void BehaviorPool::f_Proc() const {
    for (const auto& behavior :
         std::vector(behaviors_.f_GetAll())) {  // a copy, since behaviours may change the pool
        const bool met = !behavior->ConditionProc || behavior->ConditionProc();
        if (const auto& end = met ? behavior->EndProc_Suc : behavior->EndProc_Fail) end();
        if (!met && behavior->bConditionFailIsStop) return;
    }
}
