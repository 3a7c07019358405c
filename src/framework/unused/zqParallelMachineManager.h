#pragma once
#include <memory>
#include <vector>

#include "framework/core/zqCallback.h"

// One of several things that go on side by side.
class zqParallelMachineBaseState {
public:
    explicit zqParallelMachineBaseState(int tiId) : iId(tiId) {}
    virtual ~zqParallelMachineBaseState() = default;

    virtual void f_Enter(const Value& /*Obj*/) { complete_ = false; }
    virtual void f_Execute() {}
    virtual void f_Exit() {}

    void f_SetComplete() { complete_ = true; }
    bool isComplete() const { return complete_; }

    const int iId;

private:
    bool complete_ = false;
};

// Runs states side by side, and calls back once all of them are complete.
class zqParallelMachineManager {
public:
    void f_RegState(std::shared_ptr<zqParallelMachineBaseState> state) {
        states_.push_back(std::move(state));
    }
    void f_Start(zqCallback tccCallback);
    void f_Update();
    void f_Reset();

private:
    std::vector<std::shared_ptr<zqParallelMachineBaseState>> states_;
    zqCallback completed_;
    bool running_ = false;
};
