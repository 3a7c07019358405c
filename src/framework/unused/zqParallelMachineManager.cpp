/*
 * Executes every unfinished state once per f_Update, and calls back when a pass finds none left.
 * The callback therefore comes in the update after the last state finished, or in the first one if
 * no states are registered.
 */
#include "framework/unused/zqParallelMachineManager.h"

void zqParallelMachineManager::f_Start(zqCallback tccCallback) {
    completed_ = std::move(tccCallback);
    running_ = true;
}

void zqParallelMachineManager::f_Update() {
    if (!running_) return;
    bool allComplete = true;
    for (const auto& state : std::vector(states_)) {  // a copy, since a state may reset the machine
        if (state->isComplete()) continue;
        allComplete = false;
        state->f_Execute();
    }
    if (!allComplete) return;
    // Cleared before the call, so that a callback which starts the machine again is not undone.
    running_ = false;
    completed_({});
}

void zqParallelMachineManager::f_Reset() {
    running_ = false;
    states_.clear();
}
