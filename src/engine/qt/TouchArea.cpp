#include "engine/qt/TouchArea.h"

#include <QHoverEvent>
#include <QMouseEvent>
#include <QQuickWindow>
#include <QRegularExpression>
#include <cmath>

#include "engine/MainLoop.h"
#include "engine/SceneObject.h"
#include "engine/qt/CellLayer.h"
#include "engine/qt/SceneBridge.h"

namespace {
constexpr double kDragFrom = 24;     // design units; less is a trembling finger
constexpr double kSecondTouch = 60;  // as far from the first one, it was meant for the same place
constexpr double kHoldAfter = 0.5;   // seconds
constexpr double kSeenAfter = 0.3;
constexpr double kSeenAtLast = 1;   // by who never rests his finger
constexpr double kLongFrame = 0.1;  // he sees nothing new in the rest of a longer one, and what he touches
                                    // then is only heard after it

double watched = 0, lastFrame = 0;  // seconds
bool isOld(double change) { return watched + 1e-6 >= change + kSeenAfter; }

// What lies on top at a place of the window, leaving out one item and all in it.
QQuickItem* topmost(QPointF scenePosition, const QQuickItem* except = nullptr) {
    const std::function<QQuickItem*(QQuickItem*)> look = [&](QQuickItem* item) -> QQuickItem* {
        if (!item->isVisible() || !item->isEnabled() || item == except) return nullptr;
        if (item->clip() && !item->contains(item->mapFromScene(scenePosition))) return nullptr;
        auto children = item->childItems();
        if (!std::ranges::is_sorted(children, std::less{}, &QQuickItem::z))  // as most are
            std::ranges::stable_sort(children, std::less{}, &QQuickItem::z);
        for (auto child = children.rbegin(); child != children.rend(); ++child)
            if (auto* found = look(*child)) return found;
        const bool isHit =
            item->acceptedMouseButtons() != Qt::NoButton && item->contains(item->mapFromScene(scenePosition));
        return isHit ? item : nullptr;
    };
    auto* root = SceneObject::root()->item();  // nobody touches what lies beside the screen
    return root->contains(root->mapFromScene(scenePosition)) ? look(root) : nullptr;
}

// Where the player has touched last, and what lies there now, for how long.
struct Finger {
    QPointF place = {};
    const QQuickItem* above = nullptr;
    double since = -kSeenAfter, lookedAt = 0;
    double hastySince = -kSeenAtLast, hasty = -kSeenAfter;  // touches that counted for nothing
    const QQuickItem* growing = nullptr;                    // what makes something grow there

    bool isAt(QPointF other) const {
        const auto way = (other - place) / SceneObject::root()->item()->scale();
        return std::hypot(way.x(), way.y()) < kSecondTouch;
    }
    bool isHasty() const { return !isOld(hasty) && watched < hastySince + kSeenAtLast; }
    void noteHaste() {
        if (!isHasty()) hastySince = watched;
        hasty = watched;
    }
} finger;

// Where a page has opened, or what stood on one that has closed, and when.
struct Change {
    QRectF place;  // of the window
    double at;
};
std::vector<Change> changes;
double effect = -kSeenAfter;      // of what he has done
double payment = -kSeenAfter;     // which may have changed all prices
QPointer<const TouchArea> heard;  // whose touch is being heard
std::vector<const PriceTag*> priceTags;

void noteChange(const QQuickItem& item) {
    std::erase_if(changes, [](const Change& change) { return isOld(change.at); });
    changes.push_back({item.mapRectToScene(item.boundingRect()), watched});
}
}  // namespace

bool Reading::What::covers(const What& other, double most) const {
    return other.subject == subject && other.words == words &&
           static_cast<double>(other.number) <= most * static_cast<double>(number);
}

bool Reading::isNew(bool growing) const {
    constexpr double kStep = 1.5;
    return !isOld(now_.since) && !(growing && seen_.covers(now_, kStep));
}

void Reading::setSubject(std::size_t subject) {
    change({.subject = subject, .words = now_.words, .number = now_.number});
}

void Reading::setText(const QString& text) {
    What now{.subject = now_.subject};
    for (const auto sign : text)
        if (sign.isDigit())
            now.number = now.number * 10 + static_cast<qulonglong>(sign.digitValue());
        else
            now.words += sign;
    change(std::move(now));
}

// A cell that is filled anew may be about nothing for a moment that nobody sees.
void Reading::change(What now) {
    if (now_.covers(now)) return void(now_.number = now.number);
    if (now_.since < watched) seen_ = now_;
    now.since = seen_.covers(now) ? seen_.since : watched;
    now_ = std::move(now);
}

void Reading::keep(const Reading& before) {
    if (now_.subject == before.now_.subject) now_.since = before.now_.since;
}

PriceTag::PriceTag(QQuickItem* parent) : QQuickItem(parent) { priceTags.push_back(this); }
PriceTag::~PriceTag() { std::erase(priceTags, this); }

void PriceTag::setSprite(const QString& sprite) {
    sprite_ = sprite;
    change([&] { reading_.setSubject(qHash(sprite)); });
}

// Without its colours, and without how much of it he has.
void PriceTag::setText(const QString& text) {
    static const QRegularExpression besides("\\[[^\\]]*\\]|.*/");
    text_ = text;
    change([&] { reading_.setText(QString(text).remove(besides)); });
}

// What he has chosen himself he knows.
void PriceTag::change(const std::function<void()>& set) {
    const auto before = reading_;
    set();
    if (heard) reading_.keep(before);
}

// The prices of a button stand on it, or nowhere nearer to it on its page. Those in the entries of a list are
// theirs alone.
bool PriceTag::isNew(const QQuickItem* button, bool growing) {
    const auto& scene = SceneBridge::instance();
    bool isFound = false, isNew = false;
    for (auto near = button; near && !isFound; near = near->parentItem()) {
        for (const auto* tag : priceTags) {
            if (!tag->isVisible() || !tag->belongsTo(near)) continue;
            isFound = true;
            isNew |= tag->reading_.isNew(growing);
        }
        if (near->width() >= scene.width() && near->height() >= scene.height()) break;
    }
    return isNew;
}

bool PriceTag::belongsTo(const QQuickItem* room) const {
    for (auto above = parentItem(); above; above = above->parentItem()) {
        const auto* list = qobject_cast<const CellLayer*>(above);
        if (list && list->scrolls()) return false;
        if (above == room) return true;
    }
    return false;
}

TouchArea::TouchArea(QQuickItem* parent) : QQuickItem(parent) {
    setAcceptedMouseButtons(Qt::LeftButton);
    setAcceptHoverEvents(true);
}

TouchArea* TouchArea::of(const QQuickItem* widget) {
    for (auto* child : widget->childItems())
        if (auto* area = qobject_cast<TouchArea*>(child)) return area;
    return nullptr;
}

TouchArea* TouchArea::on(QQuickItem* widget) {
    if (auto* area = of(widget)) {
        area->setEnabled(true);  // it may have waited for a listener
        return area;
    }
    auto* area = new TouchArea(widget);
    area->setZ(-1);  // widgets inside it are touched first
    area->setSize(widget->size());
    const auto follow = [area, widget] { area->setSize(widget->size()); };
    connect(widget, &QQuickItem::widthChanged, area, follow);
    connect(widget, &QQuickItem::heightChanged, area, follow);
    return area;
}

void TouchArea::onFrame() {
    const double now = MainLoop::instance().realTime();
    watched += std::min(now - std::exchange(lastFrame, now), kLongFrame);
    if (SceneBridge::instance().onPulse()) watchFinger();
}

bool TouchArea::isNew(QPointF scenePosition) {
    watchFinger();
    const auto* area = qobject_cast<TouchArea*>(topmost(scenePosition));
    const bool growing = area && area == finger.growing;
    return (area && area->reading.isNew(growing)) ||
           (finger.isAt(scenePosition) && (finger.isHasty() || !isOld(finger.since))) ||
           std::ranges::any_of(changes, [&](const Change& change) {
               return !isOld(change.at) && change.place.contains(scenePosition);
           });
}

bool TouchArea::isHeard(QPointF scenePosition) {
    const bool growing =
        finger.growing && finger.isAt(scenePosition) && topmost(scenePosition) == finger.growing;
    return (growing || isOld(effect)) && !isNew(scenePosition);
}

bool TouchArea::isSeen(QPointF scenePosition) {
    const auto* area = qobject_cast<TouchArea*>(topmost(scenePosition));
    return isHeard(scenePosition) && (!area || area->isPriceOld());
}

bool TouchArea::isPriceOld() const {
    return isOld(payment) && !PriceTag::isNew(parentItem(), this == finger.growing);
}

bool TouchArea::isPriceRead() {
    if (!heard || heard->isPriceOld()) return true;
    finger.noteHaste();
    return false;
}

QPointF TouchArea::lastTouch() { return finger.place; }

void TouchArea::noteEffect(bool isPaid) {
    (isPaid ? payment : effect) = watched;
    if (isPaid) finger.growing = nullptr;
}

void TouchArea::noteGrowth() { finger.growing = finger.above; }

void TouchArea::watchFinger() {
    const auto* above = topmost(finger.place);
    const auto* area = qobject_cast<const TouchArea*>(above);
    const double before = std::exchange(finger.lookedAt, watched);
    if (above == finger.above || (area && area->waits_)) return;
    finger.above = above;
    finger.since = before;
}

// The ground of a page, or what covers all of it. The player has seen through it to what lies beside the
// things that stood on it.
void TouchArea::itemChange(ItemChange change, const ItemChangeData& data) {
    QQuickItem::itemChange(change, data);
    const auto& scene = SceneBridge::instance();
    if (change != ItemVisibleHasChanged || waits_ || width() < scene.width() || height() < scene.height())
        return;
    if (isVisible()) return noteChange(*this);
    const auto* ground = parentItem();
    if (!ground || !ground->parentItem()) return;
    const auto beside = ground->parentItem()->childItems();
    for (auto above = std::ranges::find(beside, ground) + 1; above != beside.end(); ++above)
        if ((*above)->isVisible()) noteChange(**above);
}

void TouchArea::tell(const InputEvent& event) const { SceneObject::tell(parentItem(), event); }

void TouchArea::setPressed(bool pressed) {
    if (pressed_ == pressed) return;
    pressed_ = pressed;
    auto& loop = MainLoop::instance();
    loop.cancel(holding_);
    pressedAt_ = loop.realTime();
    if (pressed) holding_ = loop.everyFrame("a long touch", Callback<>(this, &TouchArea::hold));
    emit pressedChanged();
    tell({.kind = InputEvent::Press, .on = pressed});
}

void TouchArea::hold() {
    if (MainLoop::instance().realTime() < pressedAt_ + kHoldAfter) return;
    MainLoop::instance().cancel(holding_);
    tell({.kind = InputEvent::Hold});
}

void TouchArea::mousePressEvent(QMouseEvent* event) {
    event->accept();
    // A touch beside a text field ends the writing, so that no half-composed letter is lost.
    if (auto* field = window()->activeFocusItem(); field && field->flags() & ItemAcceptsInputMethod)
        field->setFocus(false);
    setKeepMouseGrab(drags_);
    start_ = last_ = event->scenePosition();
    dragging_ = false;
    const bool isHasty = isNew(start_);
    if (!waits_) {
        if (!finger.isAt(start_)) finger = {.lookedAt = finger.lookedAt};
        if (isHasty || !isOld(payment)) finger.noteHaste();
        finger.place = start_;
        finger.above = topmost(start_);
    } else if (!finger.growing) {  // he can't wait, and what comes is new to him
        finger.hasty = finger.hastySince = watched;
    }
    if (!isHasty && (isOld(effect) || finger.growing == this)) setPressed(true);
}

void TouchArea::mouseMoveEvent(QMouseEvent* event) {
    if (!pressed_) return;
    const auto place = event->scenePosition();
    if (!dragging_) {
        const auto way = inDesignUnits(place - start_);
        if (std::hypot(way.x(), way.y()) < kDragFrom) return;
        dragging_ = true;
        MainLoop::instance().cancel(holding_);
        tell({.kind = InputEvent::DragStart});
    }
    const auto delta = inDesignUnits(place - std::exchange(last_, place));
    tell({.kind = InputEvent::Drag, .delta = {delta.x(), delta.y()}});
    if (drags_) dragOver(widgetAt(place, parentItem()));
}

void TouchArea::dragOver(QQuickItem* widget) {
    if (widget == over_) return;
    const auto dragged = SceneObject::of(parentItem());
    SceneObject::tell(std::exchange(over_, widget), {.kind = InputEvent::DragOut, .other = dragged});
    SceneObject::tell(widget, {.kind = InputEvent::DragOver, .other = dragged});
}

void TouchArea::mouseReleaseEvent(QMouseEvent* event) {
    const bool clicks = pressed_ && !dragging_ && contains(event->position());
    setPressed(false);
    if (dragging_) endDrag(event->scenePosition());
    if (!clicks) return;
    // He knows what the widget itself says next, such as how fast a fight is.
    const QPointer<TouchArea> self(this);
    const auto before = reading;
    heard = this;
    emit clicked();
    tell({.kind = InputEvent::Click});
    heard = nullptr;
    if (self) reading.keep(before);
}

void TouchArea::endDrag(QPointF scenePosition) {
    const auto dragged = SceneObject::of(parentItem());
    dragging_ = false;
    over_ = nullptr;
    if (drags_)
        SceneObject::tell(widgetAt(scenePosition, parentItem()),
                          {.kind = InputEvent::Drop, .other = dragged});
    tell({.kind = InputEvent::DragEnd});
}

// A double click is two clicks to the widget as well.
void TouchArea::mouseDoubleClickEvent(QMouseEvent* event) {
    if (pressed_) tell({.kind = InputEvent::DoubleClick});
    event->accept();
}

// The scroll view took the touch over, or the widget went out of sight under the finger.
void TouchArea::mouseUngrabEvent() {
    setPressed(false);
    if (!std::exchange(dragging_, false)) return;
    dragOver(nullptr);
    tell({.kind = InputEvent::DragEnd});
}

void TouchArea::hoverEnterEvent(QHoverEvent*) {
    const auto explain = [this] { tell({.kind = InputEvent::Tooltip, .on = explained_ = true}); };
    resting_ = MainLoop::instance().once("a pointer that rests", kHoldAfter, {this, explain});
    tell({.kind = InputEvent::Hover, .on = true});
}
void TouchArea::hoverLeaveEvent(QHoverEvent*) {
    MainLoop::instance().cancel(resting_);
    if (std::exchange(explained_, false)) tell({.kind = InputEvent::Tooltip, .on = false});
    tell({.kind = InputEvent::Hover, .on = false});
}

QPointF TouchArea::inDesignUnits(QPointF sceneDelta) const {
    const auto* root = SceneObject::root()->item();
    return root->mapFromScene(sceneDelta) - root->mapFromScene({0, 0});
}

QQuickItem* TouchArea::widgetAt(QPointF scenePosition, const QQuickItem* except) {
    auto* found = topmost(scenePosition, except);
    return qobject_cast<TouchArea*>(found) ? found->parentItem() : found;
}
