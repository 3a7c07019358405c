#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "engine/Callback.h"

class QQuickItem;
class SceneObject;

struct Point {
    double x = 0;
    double y = 0;
    friend bool operator==(const Point&, const Point&) = default;
};

// What the player did to a widget. `on` tells pressed or released, focus gained or lost, pointer in or out. A
// tooltip is wanted while the pointer rests on it.
struct InputEvent {
    enum Kind {
        Click,
        DoubleClick,
        Press,
        Hold,
        Hover,
        Select,
        Submit,
        Change,
        Scroll,
        ScrollEnd,
        DragStart,
        Drag,
        DragOver,
        DragOut,
        DragEnd,
        Drop,
        Key,
        Tooltip
    };
    Kind kind;
    Ref<SceneObject> widget{};
    bool on = false;
    Point delta{};             // of a drag or a scroll, in design units
    Ref<SceneObject> other{};  // what was dropped on the widget, or dragged over it
    int key = 0;               // of the keyboard, while the widget is selected: a capital letter, a digit
};

// Behaviour that is added to a scene object and goes with it.
class Component : public Target {
public:
    SceneObject& object() const { return *object_; }

protected:
    virtual void onCreate() {}   // once it is on its object
    virtual void onStep() {}     // each fixed step while the object is shown
    virtual void onDestroy() {}  // just before it goes

private:
    friend class SceneObject;
    SceneObject* object_ = nullptr;
};

// A thing on the screen with a name: a page, a widget, a hero. It is made from a template, a QML file under
// the assets, and stands for one named item of it; items without a name only serve the layout and are looked
// through.
class SceneObject final : public Target {
public:
    using Property = std::variant<bool, int, double, std::string>;

    // Makes an object from a template, named by its path without ending, or by its name alone. A faulty
    // template gives null and one line in the log with file and line number.
    static Ref<SceneObject> create(const std::string& path, const Ref<SceneObject>& parent);
    // One that shows nothing and holds others.
    static Ref<SceneObject> createGroup(std::string_view name, const Ref<SceneObject>& parent);
    // Another one like this, from the same template. For a Template part, the object that it describes.
    Ref<SceneObject> clone(const Ref<SceneObject>& parent) const;

    // The tree
    static Ref<SceneObject> root();
    std::string name() const;
    void setName(std::string_view name);
    // The nearest object of that name below this one; "List/3/Buy" looks for each name below the one before.
    Ref<SceneObject> find(std::string_view path) const;
    // What leads out of this one, by its template.
    std::vector<Ref<SceneObject>> exits() const;
    Ref<SceneObject> parent() const;
    std::vector<Ref<SceneObject>> children() const;
    Ref<SceneObject> child(std::size_t index) const;
    void moveTo(const Ref<SceneObject>& parent);
    void keepAcrossScenes();  // stays when the scene changes
    bool staysAcrossScenes() const;
    void destroy();     // before the next step
    void destroyNow();  // from this moment on; a handler that runs in it may finish

    bool active() const;   // its own switch
    bool shown() const;    // its own and those of all above it
    bool touched() const;  // the player's finger is on it, or on something in it
    void setActive(bool active);

    // Components
    template <std::derived_from<Component> T, class... Args>
    T& add(Args&&... args) {
        auto component = std::make_unique<T>(std::forward<Args>(args)...);
        T& added = *component;
        attach(std::move(component));
        return added;
    }
    template <class T>
    T* get() const {
        for (const auto& component : components_)
            if (auto* found = dynamic_cast<T*>(component.get())) return found;
        return nullptr;
    }
    void remove(Component& component);
    template <class T>
    std::vector<T*> all() const {
        std::vector<T*> found;
        for (const auto& component : components_)
            if (auto* match = dynamic_cast<T*>(component.get())) found.push_back(match);
        return found;
    }

    // Place and size, in design units (1920 x 1080) relative to the parent, y downwards
    Point position() const;
    void setPosition(Point position);
    Point onScreen(Point inside = {}) const;  // where a point of this object lies on the screen
    Point size() const;
    void setSize(Point size);
    double scale() const;
    void setScale(double scale);
    void setRotation(double degrees);
    double alpha() const;
    void setAlpha(double alpha);
    void setDepth(double depth);  // among its siblings; higher covers lower
    void raise();                 // over its siblings of the same depth

    // What a widget shows. Each part says which properties it has; one it lacks is a line in the log.
    void set(const char* property, const Property& value);
    bool has(const char* property) const;
    bool isOn(const char* property) const;
    double number(const char* property) const;
    std::string text(const char* property = "text") const;

    void setText(std::string_view text) { set("text", std::string(text)); }
    void setSprite(std::string_view name) { set("sprite", std::string(name)); }
    void setGrey(bool grey) { set("grey", grey); }
    void setChecked(bool checked) { set("checked", checked); }

    // Hears what the player does to this widget; one listener a widget.
    void onInput(Callback<const InputEvent&> listener);
    // What a touch on it is about. When that changes, it is another widget to the player.
    void setSubject(std::size_t subject);
    // What the player has done shows now: whatever he touches next may do something else. He isn't heard
    // before he can have seen that. When he has paid, it may cost more: he pays for nothing else as long as
    // he goes on touching.
    static void noteEffect(bool isPaid = false);
    // It makes something grow: who goes on touching the same button wants each touch to count, as long as its
    // price only climbs by steps.
    static void noteGrowth();
    // Whether he can have read what it costs that he has just touched. A request that takes that has to ask.
    static bool isPriceRead();

    // Lists and grids: `fillCell` is called for each cell that comes into view.
    using FillCell = Callback<SceneObject&, int>;
    void fill(int count, FillCell fillCell);
    void refill();             // fills the cells in view again
    void scrollTo(int index);  // whatever else scrolls goes back to its start

    // For the engine alone
    static Ref<SceneObject> of(QQuickItem* item);
    QQuickItem* item() const { return item_; }
    static void tell(QQuickItem* widget, const InputEvent& event);
    void tell(InputEvent event);
    static void stepComponents();

    explicit SceneObject(QQuickItem* item);
    ~SceneObject() override;

private:
    void attach(std::unique_ptr<Component> component);
    static void end(QQuickItem* item);

    QQuickItem* item_;
    bool active_ = true;
    std::vector<std::unique_ptr<Component>> components_;
    Callback<const InputEvent&> listener_;
};
