#include "engine/qt/Painting.h"

#include <QQuickWindow>
#include <QSGImageNode>

#include "engine/qt/SceneBridge.h"
#include "engine/qt/Stage.h"

Painting::Painting(QQuickItem* parent) : QQuickItem(parent) {
    setFlag(ItemHasContents);
    connect(this, &Painting::changed, this, &QQuickItem::polish);
    connect(&SceneBridge::instance(), &SceneBridge::resized, this, &QQuickItem::polish);
}

void Painting::geometryChange(const QRectF& now, const QRectF& before) {
    QQuickItem::geometryChange(now, before);
    if (now.size() == before.size()) return;
    polish();
    update();
}

void Painting::itemChange(ItemChange change, const ItemChangeData& data) {
    QQuickItem::itemChange(change, data);
    if (change == ItemVisibleHasChanged && data.boolValue) polish();
}

void Painting::updatePolish() {
    const double pixels = SceneBridge::instance().pixels();
    const auto drawn = side_ > 0 ? QSize(side_, side_) : (size() * pixels).toSize();
    if (!isVisible() || drawn.isEmpty()) return;
    const auto key =
        source_.isEmpty() ? "" : QString("%1 %2x%3").arg(source_).arg(drawn.width()).arg(drawn.height());
    if (key == wanted_) return;
    wanted_ = key;
    if (key.isEmpty()) return take(key, {});
    Stage::instance().pictures().order(key, source_, drawn, *this);
}

void Painting::take(const QString& key, const QImage& picture) {
    if (key != wanted_) return;  // it shows something else by now
    picture_ = picture;
    isNew_ = true;
    update();
}

QSGNode* Painting::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
    auto* node = static_cast<QSGImageNode*>(old);
    if (picture_.isNull()) {
        delete node;
        return nullptr;
    }
    if (!node) {
        node = window()->createImageNode();
        node->setOwnsTexture(true);
        node->setFiltering(QSGTexture::Linear);
    }
    if (std::exchange(isNew_, false) || !node->texture()) {
        node->setTexture(window()->createTextureFromImage(picture_, QQuickWindow::TextureCanUseAtlas));
        node->setSourceRect({{}, node->texture()->textureSize()});
    }
    QRectF place({}, side_ > 0 ? QSizeF(picture_.size()).scaled(size(), Qt::KeepAspectRatio) : size());
    place.moveCenter(boundingRect().center());
    node->setRect(place);
    return node;
}
