#include "engine/qt/PictureStore.h"

#include "engine/Log.h"
#include "engine/Resources.h"
#include "engine/qt/Painting.h"
#include "engine/qt/SceneBridge.h"

namespace {
PictureSource source;

QImage paint(const QString& painter, const PictureOrder& order) {
    if (painter == "scenery") return paintScenery(order);
    return painter == "sprite" ? paintSprite(order) : paintSurface(order);
}
}  // namespace

void setPictureSource(PictureSource from) { source = std::move(from); }

bool paintMade(QPainter& painter, const QRectF& room, const PictureOrder& order) {
    QImage picture;
    if (order.made) picture.loadFromData(QByteArray::fromStdString(*order.made), "PNG");
    if (picture.isNull()) return false;
    QRectF shown({}, room.size().scaled(picture.size(), Qt::KeepAspectRatio));
    shown.moveCenter(QRectF(picture.rect()).center());
    painter.drawImage(room, picture, shown);
    return true;
}

PictureStore::PictureStore() {
    thread_.setMaxThreadCount(1);
    thread_.setExpiryTimeout(-1);  // it would have to open its fonts again
}

PictureStore::~PictureStore() {
    thread_.clear();
    thread_.waitForDone();
}

void PictureStore::order(const QString& key, const QString& wanted, const QSize& size, Painting& whoWaits) {
    if (const auto* kept = kept_.object(key)) return whoWaits.take(key, *kept);
    auto& waiting = waiting_[key];
    waiting.emplace_back(&whoWaits);
    if (waiting.size() > 1) return;
    const auto painter = wanted.section('/', 0, 0);
    PictureOrder order{wanted.section('/', 1), size, SceneBridge::instance().pixels(), {}};
    if (source && painter != "surface")
        guarded("reading a picture",
                [&] { order.made = source(order.name.section('?', 0, 0).toStdString()); });
    thread_.start([this, key, painter, order] {
        auto picture = paint(painter, order);
        const std::scoped_lock guard(lock_);
        drawn_.push_back({key, std::move(picture)});
    });
}

void PictureStore::deliver() {
    std::vector<Drawn> drawn;
    {
        const std::scoped_lock guard(lock_);
        drawn.swap(drawn_);
    }
    for (const auto& [key, picture] : drawn) {
        kept_.insert(key, new QImage(picture), picture.sizeInBytes());
        const auto waiting = waiting_.extract(key);
        for (const auto& who : waiting.mapped())
            if (who) who->take(key, picture);
    }
}

bool PictureStore::finish() {
    if (waiting_.empty()) return false;
    thread_.waitForDone();
    deliver();
    return true;
}
