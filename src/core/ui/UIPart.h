#pragma once
#include <concepts>
#include <functional>
#include <initializer_list>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "core/data/PoolRef.h"
#include "core/data/Reddot.h"
#include "core/ui/PageCall.h"
#include "engine/SceneObject.h"
#include "engine/Text.h"

class Model;
class UIView;
struct ResourceCommonDT;
struct RoleLook;

// A part of the screen with widgets of its own, reached by their names: a page, a panel in it, a cell of a
// list. A widget that its template lacks is a line in the log, and nothing else.
class UIPart {
public:
    virtual ~UIPart() = default;

    // A click and what it calls: a method of the view, or of the page around it, with the arguments that
    // stand behind it. It may ask for the widget before them.
    struct Click {
        template <class Owner, class F, class... Args>
        Click(std::string_view widget, F Owner::*method, Args... args)
            : widget(widget),
              subject((std::size_t{0} + ... + f_Hash(args))),
              call([=](UIPart& view, SceneObject& clicked) {
                  auto& owner = view.f_Owner<Owner>();
                  if constexpr (std::invocable<F Owner::*, Owner&, const Args&...>)
                      std::invoke(method, owner, args...);
                  else
                      std::invoke(method, owner, clicked, args...);
              }) {}

        // One that opens a page above this one.
        Click(std::string_view widget, PageCall page);

        using Call = std::function<void(UIPart& view, SceneObject& clicked)>;
        Click(std::string_view widget, Call call) : widget(widget), call(std::move(call)) {}

        std::string_view widget;
        std::size_t subject = 0;  // what it is about, as far as the arguments tell
        Call call;

    private:
        template <class T>
        static std::size_t f_Hash(const T& arg) {
            using Plain = typename KeptAs<T>::type;
            if constexpr (std::is_default_constructible_v<std::hash<Plain>>)
                return std::hash<Plain>{}(static_cast<Plain>(arg));
            else if constexpr (requires { arg ? &*arg : nullptr; })
                return arg ? std::hash<const void*>{}(&*arg) : 0;  // a row
            return 0;
        }
    };

    // A cell, whose clicks its view handles.
    UIPart(SceneObject& root, UIPart& view) : root_(&root), self_(view.self_), view_(view.view_) {}

    // Without a name, the part itself.
    Ref<SceneObject> f_GetObject(std::string_view widget) const;
    bool f_IsAtEnd(std::string_view list) const { return f_GetObject(list)->number("atYEnd") > 0; }

    // A text or a number, also as it lies in a message.
    template <class T>
    void f_SetText(std::string_view widget, const T& value) {
        if constexpr (std::convertible_to<const T&, std::string_view>)
            f_Set(widget, "text", std::string(std::string_view(value)));
        else
            f_Set(widget, "text", dotted(static_cast<typename KeptAs<T>::type>(value)));
    }
    void f_SetSprite(std::string_view widget, std::string_view name) {
        f_Set(widget, "sprite", std::string(name));
    }
    void f_SetSprite(std::string_view widget, int icon) { f_SetSprite(widget, std::to_string(icon)); }
    void f_SetReddot(std::string_view widget, bool shown) { f_Set(widget, "dot", shown); }
    // Any other property of a widget: "value", "enabled", "quality" ... "grey" is for pictures and places: a
    // button becomes so by f_SetWhyNot.
    void f_Set(std::string_view widget, const char* property, const SceneObject::Property& value);
    void f_SetActive(std::string_view widget, bool active);
    // Why a button can't be used right now: then it is grey, and says so when it is touched. Without a reason
    // it can be used; it is grey as well when he can't pay for it, but then leads to where he gets more.
    void f_SetWhyNot(std::string_view button, std::string why, bool canPay = true);
    // A `ResourceIcon`, which tells more about the thing when it is touched. An `Entry` says its name, too.
    void f_SetResource(std::string_view widget, const ResourceCommonDT& resource);
    // The same for a list or grid, such as an `AwardRow`, whose cells have an "Icon" each.
    void f_SetResources(std::string_view list, const std::vector<ResourceCommonDT>& resources);
    // Lets somebody stand in a `Hero`, and gives him for what he does next.
    Ref<Model> f_SetRole(std::string_view widget, const RoleLook& look);

    // Each click is followed by the sound of a button. What only leads out needs none: its template says so.
    //
    //     f_RegClickEvent({{"TabGifts", &ShopPage::showTab, Gifts},
    //                      {"BtnVip", ShowVipParam::page}});
    //     cell.f_RegClickEvent("BtnBuy", &ShopPage::buy, goods.iId());
    void f_RegClickEvent(std::initializer_list<Click> clicks);
    template <class Owner, class F, class... Args>
    void f_RegClickEvent(std::string_view widget, F Owner::*method, Args... args) {
        f_RegClickEvent({Click(widget, method, std::move(args)...)});
    }
    // A touch anywhere on this part, such as a row.
    template <class Owner, class F, class... Args>
    void f_RegClickEvent(F Owner::*method, Args... args) {
        f_RegClickEvent({Click("", method, std::move(args)...)});
    }

    // Anything else that the player does to a widget: he changes it, holds it down, drags it. The method may
    // ask for the event.
    //
    //     f_RegInputEvent("Volume", InputEvent::Change, &SettingsPage::setVolume);
    template <class Owner, class F, class... Args>
    void f_RegInputEvent(std::string_view widget, InputEvent::Kind kind, F Owner::*method, Args... args) {
        hear(widget, kind, [=](UIPart& view, const InputEvent& event) {
            auto& owner = view.f_Owner<Owner>();
            if constexpr (std::invocable<F Owner::*, Owner&, const Args&..., const InputEvent&>)
                std::invoke(method, owner, args..., event);
            else
                std::invoke(method, owner, args...);
        });
    }

    // The widget has a red dot for as long as something of these kinds waits for the player.
    void f_RegReddot(std::string_view widget, std::vector<Reddot> types);

    // Fills a list or grid. The method shows one of the items, as soon as its cell comes into view; it may
    // ask for its number, too.
    //
    //     f_Fill("List", pool.f_GetAll(), &ShopPage::showGoods);
    //
    //     void ShopPage::showGoods(UIPart& cell, const Goods& goods) ...
    template <class Items, class Owner, class F>
    void f_Fill(std::string_view list, Items items, F Owner::*show) {
        const int count = static_cast<int>(std::size(items));
        fill(list, count, [items = std::move(items), show](UIPart& view, UIPart& cell, int index) {
            auto& owner = view.f_Owner<Owner>();
            const auto& held = items[static_cast<std::size_t>(index)];
            auto& item = [&]() -> auto& {
                if constexpr (requires { *held; })
                    return *held;
                else
                    return held;
            }
            ();
            if constexpr (std::invocable<F Owner::*, Owner&, UIPart&, decltype(item), int>)
                std::invoke(show, owner, cell, item, index);
            else
                std::invoke(show, owner, cell, item);
        });
    }
    // By a function that needs nothing else of the view.
    template <class Items, class Item>
    void f_Fill(std::string_view list, Items items, void (*show)(UIPart& cell, const Item& item)) {
        const int count = static_cast<int>(std::size(items));
        fill(list, count, [items = std::move(items), show](UIPart&, UIPart& cell, int index) {
            show(cell, items[static_cast<std::size_t>(index)]);
        });
    }

protected:
    explicit UIPart(Component& self) : self_(&self), view_(this) {}

    // Whose method it is: this view, or what lies around it, up to the page.
    template <class Owner>
    Owner& f_Owner() {
        for (UIPart* part = this; part; part = part->f_GetAround())
            if (auto* owner = dynamic_cast<Owner*>(part)) return *owner;
        throw std::logic_error(root_->name() + " is given a method of another page");
    }
    virtual UIPart* f_GetAround() { return nullptr; }

    // As long as this lives, a view is at work. The pools that it reads are noted: when one has heard
    // something, its page is shown anew. The pages that it opens close with it.
    class Work {
    public:
        Work(UIView* view, PoolSet& reads) : reader_(reads), before_(std::exchange(view_, view)) {
            if (!depth_++) ++count_;
        }
        ~Work() {
            --depth_;
            view_ = before_;
        }
        Work(const Work&) = delete;
        Work& operator=(const Work&) = delete;
        static UIView* f_GetView() { return view_; }
        static int f_GetNumber() { return depth_ ? count_ : 0; }  // of all that one event brings about

    private:
        inline static UIView* view_ = nullptr;
        inline static int depth_ = 0, count_ = 0;
        PoolPlace::Reader reader_;
        UIView* before_;
    };
    virtual Work f_Work();
    static Work f_WorkOfNobody();

    void f_RegExits(const Click::Call& close);  // what leads out in its template does that

    Ref<SceneObject> root_;

private:
    friend class UIView;
    void f_RegClick(SceneObject& widget, const Click& click);
    void hear(std::string_view widget, InputEvent::Kind kind,
              std::function<void(UIPart&, const InputEvent&)> call);
    void fill(std::string_view list, int count, std::function<void(UIPart&, UIPart&, int)> show);

    Component* self_;
    UIPart* view_;  // whose methods are called
};
