#pragma once
#include <concepts>
#include <cstddef>
#include <memory>
#include <stdexcept>

// Anything that a Ref or a Callback can point to: it takes its name off their list when it goes.
class Target {
public:
    Target() = default;
    Target(const Target&) {}  // a copy lives a life of its own
    Target& operator=(const Target&) { return *this; }
    virtual ~Target() = default;

    bool alive() const { return life_ != nullptr; }
    // A message has reached it: what it knows may be new.
    virtual void onMessage() {}

protected:
    // From here on every Ref is empty, even while the memory stays for a handler that still runs in it.
    void endLife() { life_.reset(); }

private:
    template <class T>
    friend class Ref;
    std::shared_ptr<void> life_ = std::make_shared<char>();
};

// Points to a Target and turns empty when that is destroyed. Reaching through an empty Ref throws, which
// ends the handler that did it and nothing else.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target) : target_(target) {
        if (target) life_ = static_cast<const Target*>(target)->life_;
    }
    template <class U>
    requires std::convertible_to<U*, T*> Ref(const Ref<U>& other) : Ref(other.get()) {}

    T* get() const { return life_.expired() ? nullptr : target_; }
    explicit operator bool() const { return !life_.expired(); }
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (life_.expired()) throw std::logic_error("reached for an object that is gone");
        return *target_;
    }
    friend bool operator==(const Ref& a, const Ref& b) { return a.get() == b.get(); }
    friend bool operator==(const Ref& a, const T* b) { return a.get() == b; }

private:
    T* target_ = nullptr;
    std::weak_ptr<void> life_;
};
