#pragma once
#include <optional>

#include "core/Messages.h"
#include "core/net/BaseSocket.h"
#include "core/ui/UIPart.h"
#include "framework/core/zqTimeEvent.h"

// A part that opens and closes: a page, or a panel in it. What it begins while it is open ends when it
// closes; what it begins when it is made lasts as long as itself.
class UIView : public UIPart {
protected:
    explicit UIView(Component& self) : UIPart(self) {}

    // Opening and closing. Opened again, it begins anew.
    void f_Begin() { open_.emplace(); }
    void f_End() { open_.reset(); }
    bool f_HasBegun() const { return open_.has_value(); }

    // A call of one of its methods, with the arguments that stand behind it, to hand to whoever makes it
    // later.
    template <class... Given, class Page, class F, class... Args>
    Callback<Given...> f_Later(F Page::*method, Args... args) {
        return {open_ ? &*open_ : static_cast<Target*>(self_),
                [=, page = static_cast<Page*>(this)](Given... given) {
                    if constexpr (std::invocable<F Page::*, Page&, const Args&..., Given...>)
                        std::invoke(method, *page, args..., std::forward<Given>(given)...);
                    else
                        std::invoke(method, *page, args...);
                }};
    }

    template <class Page, class F>
    void f_AddListener(std::string_view message, F Page::*method, zqMessagePoolV2& pool = uiMessages()) {
        pool.f_AddListener(std::string(message), f_Later<const Value&>(method));
    }

    // Both give the id that zqTimeEvent ends the timer by.
    template <class Page, class F, class... Args>
    int f_Every(float seconds, F Page::*method, Args... args) {
        return zqTimeEvent::GetInstance().f_RegEvent(seconds, true, {},
                                                     f_Later<const Value&>(method, args...));
    }
    template <class Page, class F, class... Args>
    int f_After(float seconds, F Page::*method, Args... args) {
        return zqTimeEvent::GetInstance().f_RegEvent(seconds, false, {},
                                                     f_Later<const Value&>(method, args...));
    }

    // For a request: the player waits until the server has answered, and reads why when it refuses.
    //
    //     DataPool::m_BaseGoodsPool->f_UseItem(id, count, f_Answer(&GoodsBagPage::showGain, id));
    template <class Page, class F, class... Args>
    SocketCallbackDT f_Answer(F Page::*done, Args... args) {
        return answer(f_Later<>(done, args...), {});
    }
    // The same, where a refusal, with its EM_OperateResult, is more than a text.
    template <class Page, class F, class Refused, class G>
    SocketCallbackDT f_Answer(F Page::*done, G Refused::*refused) {
        return answer(f_Later<>(done), f_Later<int>(refused));
    }

private:
    static SocketCallbackDT answer(Callback<> done, Callback<int> refused);

    std::optional<Target> open_;
};
