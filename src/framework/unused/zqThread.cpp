/*
 * Calls run_ over and over on its own thread, asking mayGoOn before each piece.
 */
#include "framework/unused/zqThread.h"

#include "engine/Log.h"

zqThread::~zqThread() {
    f_Destory();
    if (thread_.joinable()) thread_.join();
}

void zqThread::f_Start() {
    // A thread that has finished stays joinable, so a second start does nothing.
    if (!thread_.joinable()) thread_ = std::thread(&zqThread::work, this);
}

void zqThread::f_Suspend() {
    const std::scoped_lock guard(lock_);
    suspended_ = true;
}

void zqThread::Resume() {
    const std::scoped_lock guard(lock_);
    suspended_ = false;
    resumed_.notify_one();
}

void zqThread::work() {
    guarded("a thread", [this] {
        while (mayGoOn() && run_()) {
        }
    });
}

bool zqThread::mayGoOn() {
    std::unique_lock guard(lock_);
    // The token also ends this wait, so a suspended thread can finish without Resume.
    resumed_.wait(guard, end_.get_token(), [this] { return !suspended_; });
    return !end_.stop_requested();
}
