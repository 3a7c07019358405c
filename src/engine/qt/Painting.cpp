#include "engine/qt/Painting.h"

#include <QSet>

#include "engine/Log.h"
#include "engine/Resources.h"
#include "engine/qt/ImageNode.h"
#include "engine/qt/Landscape.h"
#include "engine/qt/Painters.h"
#include "engine/qt/SceneBridge.h"

namespace {
PictureSource pictureSource;
}  // namespace

// What is made for a name is read at once: only the painter works beside the game.
std::function<Layers()> painterOf(const QString& kind, const QString& name, const QSize& size,
                                  double pixels) {
    PictureOrder order{name, size, pixels, {}};
    if (pictureSource && kind != "surface")
        guarded("reading a picture",
                [&] { order.made = pictureSource(order.name.section('?', 0, 0).toStdString()); });
    if (kind == "scenery") return [=] { return paintScenery(order); };
    const auto paint = kind == "sprite" ? paintSprite : paintSurface;
    return [=] { return Layers{{paint(order), {}, {}}}; };
}

void setPictureSource(PictureSource from) { pictureSource = std::move(from); }
void renewPictures() {
    PictureUse::renew();
    emit SceneBridge::instance().resized();
}

bool paintMade(QPainter& painter, const QRectF& room, const PictureOrder& order) {
    QImage picture;
    if (order.made) picture.loadFromData(QByteArray::fromStdString(*order.made), "PNG");
    if (picture.isNull()) return false;
    QRectF shown({}, room.size().scaled(picture.size(), Qt::KeepAspectRatio));
    shown.moveCenter(QRectF(picture.rect()).center());
    painter.drawImage(room, picture, shown);
    return true;
}

Painting::Painting(QQuickItem* parent) : QQuickItem(parent) {
    setFlag(ItemHasContents);
    connect(this, &Painting::changed, this, &QQuickItem::polish);
    connect(&SceneBridge::instance(), &SceneBridge::resized, this, &QQuickItem::polish);
}

Painting::Ground Painting::ground() const {
    static const QSet<QString> kLight{"",       "lacquer", "card", "well", "pill",  "band",
                                      "bubble", "tab",     "gold", "gain", "storey"};
    const auto kind = subject_.section('-', 0, 0);
    return kind == "niche" ? Picture : kLight.contains(kind) ? Paper : Dark;
}

Painting* Painting::under(QQuickItem* item) {
    for (; item && !qobject_cast<Landscape*>(item); item = item->parentItem())
        if (auto* painting = qobject_cast<Painting*>(item); painting && painting->kind_ != "sprite")
            return painting;
    return nullptr;
}

void Painting::geometryChange(const QRectF& now, const QRectF& before) {
    QQuickItem::geometryChange(now, before);
    if (now.size() == before.size()) return;
    polish();
    update();
}

void Painting::updatePolish() {
    const double pixels = SceneBridge::instance().pixels();
    const auto drawn = side_ > 0 ? QSize(side_, side_) : (size() * pixels).toSize();
    if (!isVisible() || drawn.isEmpty()) return;
    const auto key = QString("%1/%2 %3x%4").arg(kind_, subject_).arg(drawn.width()).arg(drawn.height());
    if (pictures_.ask(subject_.isEmpty() ? QString() : key))
        pictures_.draw(painterOf(kind_, subject_, drawn, pixels));
}

void Painting::show(const Layers& pictures) {
    picture_ = pictures.empty() ? QImage() : pictures.front().picture;
    isNew_ = true;
    update();
}

QSGNode* Painting::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
    auto* node = imageNode(old, *window(), picture_);
    if (!node) return nullptr;
    if (std::exchange(isNew_, false) || !node->texture()) {
        node->setTexture(window()->createTextureFromImage(picture_, QQuickWindow::TextureCanUseAtlas));
        node->setSourceRect({{}, node->texture()->textureSize()});
    }
    QRectF place({}, side_ > 0 ? QSizeF(picture_.size()).scaled(size(), Qt::KeepAspectRatio) : size());
    place.moveCenter(boundingRect().center());
    node->setRect(place);
    return node;
}
