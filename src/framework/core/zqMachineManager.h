#pragma once
#include <optional>

#include "engine/Ref.h"
#include "engine/Value.h"
#include "framework/core/zqBasePool.h"

class zqMachineManager;

// One thing that a machine can be doing, such as connecting or logging in. Its key is 1 or more.
class zqMachineStateBase : public BasePoolDT<int>, public Target {
public:
    explicit zqMachineStateBase(int tiId) : BasePoolDT(tiId) {}

    virtual void f_Enter(const Value& /*Obj*/) {}
    virtual void f_Execute() {}
    virtual void f_Exit() {}

    // Ends the machine's current state, be it this one or another: at its next update the machine enters the
    // state of that id with the data. The last call before that counts.
    void f_SetComplete(int tiId, Value Obj = {});
    std::shared_ptr<zqMachineStateBase> f_GetOtherStateBase(int iId) const;

private:
    friend zqMachineManager;
    zqMachineManager* machine_ = nullptr;
};

// Runs one state at a time. Asked to go on to a state that it doesn't have, it falls back to its loop state.
class zqMachineManager {
public:
    using State = std::shared_ptr<zqMachineStateBase>;

    // With bDebug the debug lines tell of every switch.
    explicit zqMachineManager(State tBaseLoopState, bool bDebug = false);
    zqMachineManager(const zqMachineManager&) = delete;  // the states know their machine

    void f_RegState(State state);
    void f_UnRegState(int iStateId) { states_.f_Delete(iStateId); }
    State f_GetStaticBase(int iId) const { return iId < 1 ? nullptr : states_.f_GetForId(iId); }
    State f_GetCurMachineState() const { return current_; }

    // Switches at once. The state needn't be registered.
    void f_ChangeState(State state, const Value& Obj = {});
    void f_ChangeState(int iStateId, const Value& Obj = {}) {
        f_ChangeState(states_.f_GetForId(iStateId), Obj);
    }

    // Lets the current state work, or makes the switch that it asked for.
    void f_Update();

private:
    friend zqMachineStateBase;
    struct Next {
        int id;
        Value data;
    };
    void setNext(int from, Next next);

    zqBasePool<zqMachineStateBase> states_{"zqMachineStateBase"};
    State loop_;
    State current_;
    std::optional<Next> next_;
    bool debug_;
};
