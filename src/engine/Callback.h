#pragma once
#include <functional>
#include <type_traits>
#include <utility>

#include "engine/Ref.h"

// A call to make later. It belongs to a target and is skipped once that is gone, so it never reaches a closed
// page. Callbacks of the same method on the same target are equal; a closure equals only its own copies.
template <class... Args>
class Callback {
public:
    Callback() = default;
    Callback(std::nullptr_t) {}

    template <std::derived_from<Target> T, class F>
    requires std::invocable<const F&, T*, Args...> Callback(T* target, F method)
        : target_(target), bound_(true), call_(std::make_shared<Method<T, F>>(target, method)) {}

    template <std::derived_from<Target> T, class F>
    requires std::invocable<const F&, Args...> Callback(T* owner, F closure)
        : target_(owner), bound_(true), call_(std::make_shared<Closure<F>>(std::move(closure))) {}

    // Without an owner, for what lives as long as the program.
    template <class F>
    requires(std::invocable<const F&, Args...> && !std::same_as<F, Callback>) Callback(F function)
        : call_(std::make_shared<Closure<F>>(std::move(function))) {}

    // Whether there is still somebody to call.
    explicit operator bool() const { return call_ && (!bound_ || target_); }

    // Gives false when nobody was there.
    bool operator()(Args... args) const {
        const auto held = call_;  // the handler may drop this very callback
        return callHeld(std::forward<Args>(args)...);
    }
    // The same for whoever keeps this callback until the call returns, at half the cost.
    bool callHeld(Args... args) const {
        if (!*this) return false;
        call_->run(std::forward<Args>(args)...);
        return true;
    }

    // The same for a message, which its target has heard then.
    void tell(Args... args) const {
        if (callHeld(std::forward<Args>(args)...) && target_) target_->onMessage();
    }

    friend bool operator==(const Callback& a, const Callback& b) {
        return a.call_ == b.call_ || (a && b && a.target_ == b.target_ && a.call_->equals(*b.call_));
    }

private:
    struct Call {
        virtual ~Call() = default;
        virtual void run(Args... args) const = 0;
        virtual bool equals(const Call& other) const = 0;
    };
    template <class F>
    struct Closure final : Call {
        explicit Closure(F f) : function(std::move(f)) {}
        void run(Args... args) const override { std::invoke(function, std::forward<Args>(args)...); }
        bool equals(const Call& other) const override {
            if constexpr (std::is_pointer_v<F>) {
                const auto* same = dynamic_cast<const Closure*>(&other);
                return same && same->function == function;
            }
            return this == &other;
        }
        F function;
    };
    template <class T, class F>
    struct Method final : Call {
        Method(T* t, F f) : target(t), method(std::move(f)) {}
        void run(Args... args) const override { std::invoke(method, target, std::forward<Args>(args)...); }
        bool equals(const Call& other) const override {
            if constexpr (std::is_member_pointer_v<F>) {
                const auto* same = dynamic_cast<const Method*>(&other);
                return same && same->method == method;
            }
            return this == &other;
        }
        T* target;
        F method;
    };

    Ref<Target> target_;
    bool bound_ = false;
    std::shared_ptr<const Call> call_;
};
