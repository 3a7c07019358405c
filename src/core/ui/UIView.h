#pragma once
#include <array>
#include <map>
#include <optional>
#include <vector>

#include "core/Messages.h"
#include "core/net/BaseSocket.h"
#include "core/ui/PageCall.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UIPart.h"
#include "framework/core/zqTimeEvent.h"

class SubPanelBase;
class UIFramwork;
enum class EM_MusicType;

// What the player reads when a request is refused: what has failed, and why. An EM_OperateResult that means
// something of its own there has a text for that, which he reads alone.
//
//     Failed{tr(kNotRefreshed), {{eOR_TimesLimit, kNoneLeft}}}
struct Failed {
    std::string what;
    std::map<int, int> reasons = {};
};

// A part that opens and closes: a page, or a panel in it. What it begins while it is open ends when it
// closes; what it begins when it is made lasts as long as itself.
class UIView : public UIPart {
public:
    virtual UIFramwork& f_GetPage() = 0;  // itself, or the page around it

    // Opens a page in place of this one, which comes back after it with all else that it covers. Gives false
    // when it doesn't open.
    bool f_OpenOver(const PageCall& page);
    // The same for good: this one doesn't come back, but what it had covered.
    bool f_GoOn(const PageCall& page);

protected:
    explicit UIView(Component& self) : UIPart(self) {}

    virtual void f_RegEvent() {}  // whenever it opens: listeners, timers, the first choice
    // Asks the servers for what the pools don't know by themselves: when it opens, and again when the
    // connection to one of them was lost, the player has paid, or another day has begun.
    virtual void f_Ask() {}
    // Does that at once, for an event has begun or the player wants to know.
    void f_AskAgain();
    // What they have answered counts until this changes: the starts of both servers, and the day.
    static std::array<int, 3> f_GetMoment();
    // Whether they have answered it before: who leads to a page may have asked already.
    bool f_AsksAgain() const { return asksAgain_; }
    // Shows all that there is to see: when it opens, each time it comes back into view, and whenever a pool
    // that it reads has heard something.
    virtual void f_Show() {}
    // Does that also when this is told.
    void f_ShowOn(std::string_view message, zqMessagePoolV2& pool = uiMessages());

    // A panel that is open whenever this view is.
    template <std::derived_from<SubPanelBase> Panel, class... Args>
    Panel& f_AddPanel(std::string_view widget, Args&&... args) {
        auto& panel = f_GetObject(widget)->template add<Panel>(*this, std::forward<Args>(args)...);
        always_.push_back(&panel);
        return panel;
    }
    // A tab, and the panel that it opens, which is made then with copies of `args`. The first one is open
    // when the view opens, unless f_RegEvent opens another.
    template <std::derived_from<SubPanelBase> Panel, class... Args>
    void f_AddTab(std::string_view tab, std::string_view panel, Args... args) {
        f_RegClickEvent(tab, &UIView::f_OpenTab, static_cast<int>(tabs_.size()));
        const auto room = f_GetObject(panel);
        room->setActive(false);
        tabs_.push_back({f_GetObject(tab), [=, this]() -> SubPanelBase& {
                             if (room->has("filled")) room->set("filled", true);
                             return room->template add<Panel>(*this, args...);
                         }});
    }
    void f_OpenTab(int number);

    // Opening and closing.
    void f_Begin();
    void f_End();
    bool f_HasBegun() const { return open_.has_value(); }
    void f_ShowAll();  // with the panels in it, and what they have to ask again
    virtual bool f_IsInView() const = 0;
    // On the way into a fight nothing changes any more, for that would tell how it ends.
    static bool f_IsLeaving();
    // What the player has done shows with its answer: what it was about may be gone before that.
    static bool f_IsDeedAwaited();

    // A call of one of its methods, with the arguments that stand behind it, to hand to whoever makes it
    // later.
    template <class... Given, class Owner, class F, class... Args>
    Callback<Given...> f_Later(F Owner::*method, Args... args) {
        return {lasting(), [=, this, owner = &f_Owner<Owner>()](Given... given) {
                    const auto work = f_Work();
                    if constexpr (std::invocable<F Owner::*, Owner&, const Args&..., Given...>)
                        std::invoke(method, *owner, args..., std::forward<Given>(given)...);
                    else
                        std::invoke(method, *owner, args...);
                }};
    }

    template <class Owner, class F>
    void f_AddListener(std::string_view message, F Owner::*method, zqMessagePoolV2& pool = uiMessages()) {
        pool.f_AddListener(std::string(message), f_Later<const Value&>(method));
    }

    // When the daily records of a feature have begun anew.
    template <class Owner, class F>
    void f_OnNextDay(EM_LazyInitPool whose, F Owner::*method) {
        onNextDay(whose, f_Later<>(method));
    }

    // Both give the id that zqTimeEvent ends the timer by.
    template <class Owner, class F, class... Args>
    int f_Every(float seconds, F Owner::*method, Args... args) {
        return zqTimeEvent::GetInstance().f_RegEvent(seconds, true, {},
                                                     f_Later<const Value&>(method, args...));
    }
    template <class Owner, class F, class... Args>
    int f_After(float seconds, F Owner::*method, Args... args) {
        return zqTimeEvent::GetInstance().f_RegEvent(seconds, false, {},
                                                     f_Later<const Value&>(method, args...));
    }

    // While it is open, in place of the music below it.
    void f_PlayMusic(EM_MusicType music);

    // For what the player decides: he waits until the server has answered, and reads why when it refuses. A
    // method that hears a refusal, with its EM_OperateResult, may say more than that.
    //
    //     DataPool::m_BaseGoodsPool->f_UseItem(id, count, f_Answer(&GoodsBagPage::showGain, id));
    //     ... f_Answer(&AwakenEquipBagPage::sold, Failed{tr(kNotSold)})
    //     ... f_Answer(&RenamePage::onRenamed, &RenamePage::onRefused)
    template <class F, class... Args>
    SocketCallbackDT f_Answer(F done, Args... args) {
        return decide(f_Hearing(done, std::move(args)...));
    }
    // The same for one that brings the player something: he sees that, and what is new here.
    SocketCallbackDT f_AnswerGains(Failed failed = {});
    // The same for what nobody decides, such as the questions of f_Ask.
    template <class F, class... Args>
    SocketCallbackDT f_Told(F done, Args... args) {
        return learn(f_Hearing(done, std::move(args)...));
    }

private:
    friend SubPanelBase;
    friend UIFramwork;
    Work f_Work() override;
    void ask();
    Ref<Target> opening();  // which what it opens closes with
    void showGains();
    void onNextDay(EM_LazyInitPool whose, Callback<> begun);
    Target* lasting() { return open_ ? &*open_ : static_cast<Target*>(self_); }
    struct Tab {
        Ref<SceneObject> tab;
        std::function<SubPanelBase&()> make;
        Ref<SubPanelBase> panel = {};
    };
    // Who hears the answer to a request.
    struct Hearing {
        Callback<> done;
        Callback<int> refused = {};
        Failed failed = {};
    };
    template <class Owner, class F, class... Args>
    Hearing f_Hearing(F Owner::*done, Args... args) {
        return {f_Later<>(done, args...)};
    }
    template <class Owner, class F, class... Args>
    Hearing f_Hearing(F Owner::*done, Failed failed, Args... args) {
        return {f_Later<>(done, args...), {}, std::move(failed)};
    }
    template <class Owner, class F, class Refused, class G, class... Args>
    Hearing f_Hearing(F Owner::*done, G Refused::*refused, Args... args) {
        return {f_Later<>(done, args...), f_Later<int>(refused)};
    }
    SocketCallbackDT decide(const Hearing& hearing) const;
    static SocketCallbackDT learn(const Hearing& hearing);
    class Showing;

    std::optional<Target> open_;
    bool isShowing_ = false;
    bool asksAgain_ = false;
    std::array<int, 3> asked_{};
    std::vector<Tab> tabs_;
    std::vector<Ref<SubPanelBase>> always_;
    std::vector<Ref<SubPanelBase>> panels_;  // all of them close with it
};
