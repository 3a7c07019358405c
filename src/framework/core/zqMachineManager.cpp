#include "framework/core/zqMachineManager.h"

#include "engine/Log.h"
#include "framework/util/MessageBox.h"

void zqMachineStateBase::f_SetComplete(int tiId, Value Obj) {
    machine_->setNext(iId(), {tiId, std::move(Obj)});
}

std::shared_ptr<zqMachineStateBase> zqMachineStateBase::f_GetOtherStateBase(int iId) const {
    return machine_->f_GetStaticBase(iId);
}

zqMachineManager::zqMachineManager(State tBaseLoopState, bool bDebug)
    : loop_(std::move(tBaseLoopState)), debug_(bDebug) {
    if (loop_)
        f_RegState(loop_);
    else
        logError("Loop状态不能为空");
}

void zqMachineManager::f_RegState(State state) {
    state->machine_ = this;
    states_.f_Save(std::move(state));
}

void zqMachineManager::f_ChangeState(State state, const Value& Obj) {
    if (!state) {
        if (debug_) MessageBox::ASSERT("状态数据非法");
        return;
    }
    if (current_) current_->f_Exit();
    if (debug_) MessageBox::DEBUG("切换新状态{}", state->iId());
    state->machine_ = this;
    current_ = state;
    next_.reset();
    state->f_Enter(Obj);
}

void zqMachineManager::f_Update() {
    const auto state = current_;  // what it does may end it, and the machine too
    if (!state) return;
    if (!next_) return state->f_Execute();

    const auto [id, data] = *std::exchange(next_, std::nullopt);
    if (debug_) MessageBox::DEBUG("当前状态完成，切换下一状态{}>>{}", state->iId(), id);
    if (const auto next = f_GetStaticBase(id))
        f_ChangeState(next, data);
    else
        f_ChangeState(loop_);
}

void zqMachineManager::setNext(int from, Next next) {
    const int current = current_ ? current_->iId() : from;
    if (debug_ && current != from) MessageBox::DEBUG("非当前状态内切换操作，跨状态切换。");
    if (debug_) MessageBox::DEBUG("结束状态自己进入新状态{}>>{}", current, next.id);
    next_ = std::move(next);
}
