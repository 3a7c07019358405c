#pragma once
#include "framework/ui/FLEventDispatcherMono.h"

// What stands on a scene and can be paused: a building or a role.
class MonoPauseRun : public FLEventDispatcherMono {
public:
    void f_SetChildIsBuild() { child_ = 1; }
    void f_SetChildIsRole() { child_ = 2; }
    int f_GetChindType() const { return child_; }

    // For those who derive from it.
    virtual bool f_LostBlood(MonoPauseRun& /*tMonoPauseRun*/, int /*iNum*/, int /*iAttackType*/,
                             int /*iTemp1*/, int /*iTemp2*/) {
        return true;
    }
    virtual void f_CustomUpdate() {}

private:
    int child_ = 0;
};
