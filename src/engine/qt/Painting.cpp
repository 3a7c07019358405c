#include "engine/qt/Painting.h"

#include "engine/qt/ImageNode.h"
#include "engine/qt/Landscape.h"
#include "engine/qt/Look.h"
#include "engine/qt/SceneBridge.h"

Painting::Painting(QQuickItem* parent) : QQuickItem(parent) {
    setFlag(ItemHasContents);
    connect(this, &Painting::changed, this, &QQuickItem::polish);
    connect(&SceneBridge::instance(), &SceneBridge::resized, this, &QQuickItem::polish);
}

Painting::Ground Painting::ground() const { return Look::instance().groundOf(subject_); }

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
