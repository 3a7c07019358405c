/*
 * Gives each Qt Quick item one SceneObject, made when someone first asks for it and kept in a
 * table under the item's address. Searches and moves go straight to Qt's own item tree, so there
 * is no second tree to keep in step. Components belong to their object, while a flat list of
 * references, which turn null when a component ends, drives their steps. Ending has two stages:
 * the object and its components count as gone at once, and their memory follows later, so code of
 * theirs that is still running can finish.
 */
#include "engine/SceneObject.h"

#include <QMetaProperty>
#include <QPointer>
#include <QQuickItem>
#include <algorithm>
#include <deque>
#include <unordered_map>

#include "engine/Log.h"
#include "engine/MainLoop.h"
#include "engine/qt/CellLayer.h"
#include "engine/qt/Stage.h"
#include "engine/qt/TouchArea.h"

namespace {
using Objects = std::unordered_map<const QObject*, std::unique_ptr<SceneObject>>;
Objects& objects() {
    static auto& all = *new Objects;  // items may still go while the program ends
    return all;
}

// References of ended components turn null but keep their place until stepComponents sweeps them
// out, so indexes hold during a pass.
std::vector<Ref<Component>>& stepping() {
    static std::vector<Ref<Component>> all;
    return all;
}

// Out of service, but one of their own methods may have asked for it: they go before the next step.
std::vector<std::unique_ptr<Component>>& removed() {
    static std::vector<std::unique_ptr<Component>> all;
    return all;
}

void freeRemoved() {
    // The list is emptied before the first destructor runs. Whatever a destructor adds then lands
    // in a fresh vector, not in the one being cleared.
    std::exchange(removed(), {}).clear();  // others may go with one of them
}

constexpr const char* kKept = "keptAcrossScenes";

// The nearest item of that name below another, level by level.
QQuickItem* nearest(const QQuickItem* above, QStringView name) {
    // The queue makes the search breadth first: all direct children are compared before any
    // grandchild, and among equals the first in child order wins. The item above is not compared
    // itself.
    std::deque<const QQuickItem*> level{above};
    while (!level.empty()) {
        const auto children = level.front()->childItems();
        level.pop_front();
        for (auto* child : children) {
            if (child->objectName() == name) return child;
            level.push_back(child);
        }
    }
    return nullptr;
}

QQmlComponent* templateOf(const QQuickItem* item) {
    if (auto* described = item->property("described").value<QQmlComponent*>()) return described;
    // The pointer that make() left here turns null when the template is deleted, so clone()
    // reports that instead of using a dead one.
    return item->property("madeFrom").value<QPointer<QQmlComponent>>();
}

Ref<SceneObject> make(QQmlComponent& component, const Ref<SceneObject>& parent) {
    auto* item = Stage::instance().create(component, parent->item());
    if (!item) return nullptr;
    // Noted on the item so that clone() can find the template from the item alone.
    item->setProperty("madeFrom", QVariant::fromValue(QPointer(&component)));
    return SceneObject::of(item);
}
}  // namespace

SceneObject::SceneObject(QQuickItem* item) : item_(item) {
    QObject::connect(item, &QObject::destroyed, [](const QObject* gone) {
        // By now the item is no more than a QObject, so its address serves only as a key. The
        // entry leaves the table before endLife runs, and the wrapper is freed with the extracted
        // node.
        if (auto object = objects().extract(gone)) object.mapped()->endLife();
    });
}

SceneObject::~SceneObject() = default;

// Gives null for a null item and for one that has been ended but not yet deleted. Such an item
// keeps its entry until Qt destroys it, so it can't get a second wrapper in the meantime.
Ref<SceneObject> SceneObject::of(QQuickItem* item) {
    if (!item) return nullptr;
    auto& object = objects()[item];
    if (!object) object = std::make_unique<SceneObject>(item);
    return object->alive() ? object.get() : nullptr;
}

Ref<SceneObject> SceneObject::root() { return of(Stage::instance().root()); }

Ref<SceneObject> SceneObject::create(const std::string& path, const Ref<SceneObject>& parent) {
    auto* component = Stage::instance().find(path);
    const auto made = component ? make(*component, parent) : nullptr;
    // A name given by the template wins. Otherwise "pages/Login" gives "Login"; without a slash,
    // rfind gives npos, and npos + 1 wraps to 0, so the whole path is taken.
    if (made && made->name().empty()) made->setName(path.substr(path.rfind('/') + 1));
    return made;
}

Ref<SceneObject> SceneObject::createGroup(std::string_view name, const Ref<SceneObject>& parent) {
    // The constructor sets the parent for ownership as well as for drawing, so the group is
    // deleted along with its parent.
    const auto made = of(new QQuickItem(parent->item_));
    made->setName(name);
    return made;
}

Ref<SceneObject> SceneObject::clone(const Ref<SceneObject>& parent) const {
    auto* component = templateOf(item_);
    if (!component) {
        logError("{} can't be cloned: it is neither a template nor made from one", name());
        return nullptr;
    }
    // The copy starts as the template makes it. Nothing that was set on this object since is
    // carried over, except the name where the template gives none.
    const auto made = make(*component, parent);
    if (made && made->name().empty()) made->setName(name());
    return made;
}

std::string SceneObject::name() const { return item_->objectName().toStdString(); }
void SceneObject::setName(std::string_view name) {
    item_->setObjectName(QString::fromUtf8(name.data(), static_cast<qsizetype>(name.size())));
}

Ref<SceneObject> SceneObject::find(std::string_view path) const {
    const auto names = QString::fromUtf8(path.data(), static_cast<qsizetype>(path.size()));
    QQuickItem* item = item_;
    // Each name is looked for below the previous hit, with no way back: if the nearest "List"
    // holds no "3", the result is null even when another "List" has one.
    for (const auto name : QStringView(names).split('/'))
        if (item) item = nearest(item, name);
    return of(item);
}

std::vector<Ref<SceneObject>> SceneObject::exits() const {
    std::vector<Ref<SceneObject>> found;
    // Goes down until it meets a touch area and not below it. What is reported is the item that
    // the area lies in, since that is the widget.
    const std::function<void(const QQuickItem&)> look = [&](const QQuickItem& item) {
        for (auto* child : item.childItems())
            if (const auto* area = qobject_cast<TouchArea*>(child); !area)
                look(*child);
            else if (area->leadsOut())
                found.push_back(of(area->parentItem()));
    };
    look(*item_);
    return found;
}

Ref<SceneObject> SceneObject::parent() const {
    for (auto* above = item_->parentItem(); above; above = above->parentItem())
        if (!above->objectName().isEmpty()) return of(above);
    return nullptr;
}

std::vector<Ref<SceneObject>> SceneObject::children() const {
    std::vector<Ref<SceneObject>> found;
    for (auto* child : namedChildren(item_)) found.push_back(of(child));
    return found;
}

Ref<SceneObject> SceneObject::child(std::size_t index) const {
    // The list is built anew for each call, so a loop over many indexes does better to take
    // children() once.
    const auto all = children();
    return index < all.size() ? all[index] : nullptr;
}

void SceneObject::moveTo(const Ref<SceneObject>& parent) {
    // Qt keeps two parents: this one decides who deletes the item, the next where it is drawn. If
    // only the second changed, the item would still die with its old parent.
    item_->setParent(parent->item_);
    item_->setParentItem(parent->item_);
}

void SceneObject::keepAcrossScenes() { item_->setProperty(kKept, true); }
bool SceneObject::staysAcrossScenes() const { return item_->property(kKept).toBool(); }

void SceneObject::destroy() {
    // The reference turns null if the object ends before this runs, and then only the freeing is
    // left to do.
    MainLoop::instance().post([self = Ref(this)] {
        if (self) self->destroyNow();
        freeRemoved();  // before their timers come, in this very frame
    });
}

// The memory goes with the next turn of the event loop, so a handler of this very object may finish.
void SceneObject::destroyNow() {
    if (!alive()) return;
    item_->setVisible(false);
    // Out of the tree first, so that searches from above no longer meet it. The item itself still
    // exists while end() runs, so onDestroy can read it.
    item_->setParentItem(nullptr);
    end(item_);
    item_->deleteLater();
    MainLoop::instance().post(&freeRemoved);
}

// Children end before their parent, so the onDestroy of a component still finds the objects above
// it alive. Items without a wrapper are walked through too, as there may be objects below them.
void SceneObject::end(QQuickItem* item) {
    for (auto* child : item->childItems()) end(child);
    const auto found = objects().find(item);
    if (found == objects().end()) return;
    // The last component added goes first, so one may rely in its onDestroy on those added before
    // it. Asking for the last anew each time copes with handlers that remove others.
    auto& object = *found->second;
    while (!object.components_.empty()) object.remove(*object.components_.back());
    object.endLife();
}

// Qt's isVisible() is false as soon as anything above is hidden, so under a hidden parent only
// active_ knows the object's own switch. After setActive(true) on a hidden page, active() is true
// and shown() false.
bool SceneObject::active() const {
    const auto* above = item_->parentItem();
    return above && !above->isVisible() ? active_ : item_->isVisible();
}
bool SceneObject::shown() const { return item_->isVisible(); }
bool SceneObject::touched() const {
    const auto* touched = Stage::instance().window().mouseGrabberItem();
    return touched && (touched == item_ || item_->isAncestorOf(touched));
}
void SceneObject::setActive(bool active) {
    active_ = active;
    item_->setVisible(active);
}

void SceneObject::attach(std::unique_ptr<Component> component) {
    auto& added = *component;
    // Owner and both lists are set up before onCreate, so that it can already use object() and
    // find its component through get().
    added.object_ = this;
    components_.push_back(std::move(component));
    stepping().push_back(&added);
    added.onCreate();
}

void SceneObject::remove(Component& component) {
    const auto held = std::ranges::find(components_, &component, &std::unique_ptr<Component>::get);
    if (held == components_.end()) return;
    // Taken out of components_ before onDestroy, so that a nested call for the same component
    // finds nothing and returns. The memory is only parked, since a component may be removing
    // itself from one of its own methods.
    removed().push_back(std::move(*held));
    components_.erase(held);
    guarded("the end of " + name(), [&] { component.onDestroy(); });
    // Only after onDestroy, so that references to the component still work there. From here on
    // they are null, which keeps it from being stepped.
    component.endLife();
}

void SceneObject::stepComponents() {
    freeRemoved();
    auto& all = stepping();
    // An index and a fresh size() each time, because onStep may add components and make the vector
    // move. Those added during the pass get their first step in it.
    for (std::size_t i = 0; i < all.size(); ++i) {
        auto* component = all[i].get();
        if (!component || !component->object().shown()) continue;
        // The step may have ended its own component, so the entry is read again before its object
        // is named.
        if (!guarded("a step", [&] { component->onStep(); }) && all[i])
            logError("in {}", component->object().name());
    }
    // Swept only after the pass: erasing inside it would shift entries and skip some.
    std::erase_if(all, [](const auto& component) { return !component; });
}

Point SceneObject::position() const { return {item_->x(), item_->y()}; }
void SceneObject::setPosition(Point position) { item_->setPosition({position.x, position.y}); }
Point SceneObject::onScreen(Point inside) const {
    const auto place = Stage::instance().root()->mapFromItem(item_, QPointF(inside.x, inside.y));
    return {place.x(), place.y()};
}
Point SceneObject::size() const { return {item_->width(), item_->height()}; }
void SceneObject::setSize(Point size) { item_->setSize({size.x, size.y}); }
double SceneObject::scale() const { return item_->scale(); }
void SceneObject::setScale(double scale) { item_->setScale(scale); }
void SceneObject::setRotation(double degrees) { item_->setRotation(degrees); }
double SceneObject::alpha() const { return item_->opacity(); }
void SceneObject::setAlpha(double alpha) { item_->setOpacity(alpha); }
void SceneObject::setDepth(double depth) { item_->setZ(depth); }
void SceneObject::raise() {
    // Among siblings of equal depth the last child is drawn on top. The object needs a parent
    // here, and an item can't be stacked after itself.
    auto* top = item_->parentItem()->childItems().last();
    if (top != item_) item_->stackAfter(top);
}

bool SceneObject::has(const char* property) const {
    return item_->metaObject()->indexOfProperty(property) >= 0;
}

void SceneObject::set(const char* property, const Property& value) {
    // Looked up first because QObject::setProperty would quietly add a dynamic property under a
    // misspelt name.
    const int index = item_->metaObject()->indexOfProperty(property);
    if (index < 0) return logError("{} has no {}", name(), property);
    const auto held = std::visit(
        [](const auto& plain) {
            if constexpr (std::same_as<std::decay_t<decltype(plain)>, std::string>)
                return QVariant(QString::fromStdString(plain));
            else
                return QVariant(plain);
        },
        value);
    if (!item_->metaObject()->property(index).write(item_, held))
        logError("{}'s {} can't be {}", name(), property, held.toString().toStdString());
    // A new text also goes to the touch area, where there is one, so that its reading keeps up
    // with what the widget says.
    if (std::string_view(property) != "text") return;
    if (auto* area = TouchArea::of(item_)) area->reading.setText(held.toString());
}

bool SceneObject::isOn(const char* property) const { return item_->property(property).toBool(); }
double SceneObject::number(const char* property) const { return item_->property(property).toDouble(); }
std::string SceneObject::text(const char* property) const {
    return item_->property(property).toString().toStdString();
}

void SceneObject::onInput(Callback<const InputEvent&> listener) {
    listener_ = std::move(listener);
    TouchArea::on(item_);
}

void SceneObject::setSubject(std::size_t subject) { TouchArea::on(item_)->reading.setSubject(subject); }
void SceneObject::noteEffect(bool isPaid) { TouchArea::noteEffect(isPaid); }
void SceneObject::noteGrowth() { TouchArea::noteGrowth(); }
bool SceneObject::isPriceRead() { return TouchArea::isPriceRead(); }

// An item that was destroyed stays until the event is over, so only the object can be gone here.
void SceneObject::tell(QQuickItem* widget, const InputEvent& event) {
    if (const auto object = of(widget)) object->tell(event);
}

void SceneObject::tell(InputEvent event) {
    event.widget = this;
    // A copy, since the listener may call onInput and so replace the very function that is
    // running.
    const auto listener = listener_;
    if (listener) guarded("the touch of " + name(), [&] { listener(event); });
}

void SceneObject::fill(int count, FillCell fillCell) {
    auto* cells = CellLayer::in(item_);
    if (!cells) return logError("{} is no list", name());
    // The lambda holds its own copy of fillCell, because the cells outlast this call: refill() has
    // them filled again without passing it.
    cells->fill(count, [fillCell](QQuickItem* cell, int index) {
        return guarded("filling a cell", [&] { fillCell(*SceneObject::of(cell), index); });
    });
}

void SceneObject::refill() {
    if (auto* cells = CellLayer::in(item_)) cells->refill();
}

void SceneObject::scrollTo(int index) {
    const auto* cells = CellLayer::in(item_);
    // A negative index counts as 0. Without cells the place is 0, 0, which scrolls back to the
    // start.
    const auto place = cells ? cells->placeOf(std::max(index, 0)) : QPointF();
    const auto scroll = [this](const char* content, qreal to, const char* length, qreal room) {
        // Stops at the end of the content. With a length of 1000 and room for 300, a place at 400
        // gives 400, but one at 900 gives 700. Content shorter than the room gives a negative
        // number, which becomes 0.
        item_->setProperty(content, std::clamp(item_->property(length).toReal() - room, 0.0, to));
    };
    scroll("contentX", place.x(), "contentWidth", item_->width());
    scroll("contentY", place.y(), "contentHeight", item_->height());
}
