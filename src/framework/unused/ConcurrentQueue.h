/*
 * Wraps a std::queue so that each operation holds one mutex from start to end.
 */
#pragma once
#include <mutex>
#include <optional>
#include <queue>

// A queue between threads.
template <class T>
class ConcurrentQueue {
public:
    void Enqueue(T item) {
        const std::scoped_lock guard(lock_);
        items_.push(std::move(item));
    }
    // Never waits for an item. The test and the removal share one lock, so no other consumer can
    // take the last item in between.
    std::optional<T> TryDequeue() {
        const std::scoped_lock guard(lock_);
        if (items_.empty()) return std::nullopt;
        std::optional<T> item(std::move(items_.front()));
        items_.pop();
        return item;
    }
    int Count() const {
        const std::scoped_lock guard(lock_);
        return static_cast<int>(items_.size());
    }
    void Clear() {
        const std::scoped_lock guard(lock_);
        items_ = {};
    }

private:
    mutable std::mutex lock_;
    std::queue<T> items_;
};
