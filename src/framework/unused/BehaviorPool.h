#pragma once
#include "framework/core/zqBasePool.h"

using zqBehaviorCallback = std::function<bool()>;

// What to do when a condition is met, and when it isn't. No condition is always met.
struct BehaviorDT : BasePoolDT<int> {
    bool bConditionFailIsStop = true;
    zqBehaviorCallback ConditionProc;
    zqBehaviorCallback EndProc_Suc;
    zqBehaviorCallback EndProc_Fail;
};

// Goes through behaviours in order, until one that must not fail does.
class BehaviorPool {
public:
    explicit BehaviorPool(std::string strRegDTName) : behaviors_(std::move(strRegDTName)) {}

    void f_AddBehavior(std::shared_ptr<BehaviorDT> behavior) { behaviors_.f_Save(std::move(behavior)); }
    void f_RemoveBehavior(const BehaviorDT& behavior) { behaviors_.f_Delete(behavior.iId()); }
    void f_ClearBeharior() { behaviors_.f_Clear(); }
    void f_Proc() const;

private:
    zqBasePool<BehaviorDT> behaviors_;
};
