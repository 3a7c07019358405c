#pragma once
#include <condition_variable>
#include <functional>
#include <mutex>
#include <stop_token>
#include <thread>

// Work in the background that can be paused and ended, but only between two pieces of it. Goes with its
// owner, who waits for the piece under way.
class zqThread {
public:
    // Does one piece of the work, and says whether there is more.
    using Piece = std::function<bool()>;

    explicit zqThread(Piece f_Run) : run_(std::move(f_Run)) {}
    ~zqThread();

    void f_Start();
    void f_Destory() { end_.request_stop(); }
    void f_Suspend();
    void Resume();

private:
    void work();
    bool mayGoOn();

    Piece run_;
    std::stop_source end_;
    std::mutex lock_;  // guards suspended_
    std::condition_variable_any resumed_;
    bool suspended_ = false;
    std::thread thread_;
};
