#pragma once
#include <bitset>
#include <cstddef>
#include <memory>
#include <stdexcept>
#include <utility>

#include "engine/Ref.h"

// Some of the pools.
using PoolSet = std::bitset<256>;

// Where a pool is found. It notes who reads it, and whether it has heard something new since.
class PoolPlace {
public:
    // As long as this lives, each pool that is read is noted in a set.
    class Reader {
    public:
        explicit Reader(PoolSet& read) : before_(std::exchange(read_, &read)) {}
        ~Reader() { read_ = before_; }
        Reader(const Reader&) = delete;
        Reader& operator=(const Reader&) = delete;

    private:
        PoolSet* before_;
    };

    // Those that have heard something since this was asked last.
    static PoolSet f_TakeNews() { return std::exchange(news_, {}); }
    static void f_TellAll() { news_.set(); }

    // Makes the pool that stands here.
    template <class Kind>
    std::unique_ptr<Kind> f_Make() const {
        filled_ = this;
        auto pool = std::make_unique<Kind>();
        filled_ = nullptr;
        return pool;
    }

protected:
    void note() const {
        if (read_) read_->set(number_);
    }

private:
    friend class Pool;

    inline static std::size_t count_ = 0;
    inline static PoolSet* read_ = nullptr;
    inline static PoolSet news_;

    inline static const PoolPlace* filled_ = nullptr;  // by the pool that is being made

    static std::size_t next() {
        if (count_ == PoolSet().size()) throw std::length_error("PoolSet has no room for so many pools");
        return count_++;
    }

    std::size_t number_ = next();
};

// The base of all pools. A message to one, also to one inside another, is news to who reads what stands in
// that place.
class Pool : public Target {
public:
    // Who reaches it past its place, as f_GetGoodNum does, reads it, too.
    void f_NoteReading() const {
        if (place_) place_->note();
    }

private:
    void onMessage() override {
        if (place_) PoolPlace::news_.set(place_->number_);
    }
    const PoolPlace* place_ = PoolPlace::filled_;
};

template <class Kind>
class PoolRef : public PoolPlace {
public:
    PoolRef& operator=(Kind* pool) {
        pool_ = pool;
        return *this;
    }

    Kind& operator*() const {
        note();
        return *pool_;
    }
    Kind* operator->() const { return &**this; }
    operator Ref<Kind>() const { return pool_; }
    explicit operator bool() const { return static_cast<bool>(pool_); }

private:
    Ref<Kind> pool_;
};
