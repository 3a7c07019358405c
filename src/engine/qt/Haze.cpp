#include "engine/qt/Haze.h"

#include <QPainter>

#include "engine/qt/ImageNode.h"
#include "engine/qt/SceneBridge.h"

namespace {
constexpr double kFine = .25;  // dots in a design unit
constexpr double kEvery = 1;   // seconds

// The items that are drawn before this one, without those that they are part of.
std::vector<QQuickItem*> behind(QQuickItem* item) {
    std::vector<QQuickItem*> found;
    for (; item->parentItem(); item = item->parentItem()) {
        const auto beside = item->parentItem()->childItems();
        std::vector<QQuickItem*> before;
        for (auto* other : beside)
            if (other->isVisible() &&
                (other->z() < item->z() ||
                 (other->z() == item->z() && beside.indexOf(other) < beside.indexOf(item))))
                before.push_back(other);
        std::ranges::stable_sort(before, {}, &QQuickItem::z);
        found.insert(found.begin(), before.begin(), before.end());
    }
    return found;
}
}  // namespace

Haze::Haze(QQuickItem* parent) : QQuickItem(parent) {
    setFlag(ItemHasContents);
    connect(&SceneBridge::instance(), &SceneBridge::resized, this, &QQuickItem::polish);
    connect(&SceneBridge::instance(), &SceneBridge::breathed, this, [this] {
        if (SceneBridge::instance().time() > looked_ + kEvery) polish();
    });
}

void Haze::itemChange(ItemChange change, const ItemChangeData& data) {
    QQuickItem::itemChange(change, data);
    if (change != ItemVisibleHasChanged) return;
    behind_.clear();
    picture_ = {};
    polish();
}

void Haze::updatePolish() {
    if (!isVisible() || taken_ < behind_.size()) return;
    looked_ = SceneBridge::instance().time();
    behind_.clear();
    taken_ = 0;
    for (auto* item : ::behind(this)) {
        const auto size = (item->size() * kFine).toSize();
        if (size.isEmpty()) continue;
        const auto picture = item->grabToImage(size);
        if (!picture) continue;
        behind_.push_back({picture, item->mapRectToItem(this, item->boundingRect())});
        connect(picture.get(), &QQuickItemGrabResult::ready, this, [this] {
            if (++taken_ == behind_.size()) blur();
        });
    }
}

void Haze::blur() {
    QImage sharp((size() * kFine).toSize(), QImage::Format_RGB32);
    sharp.fill(Qt::black);
    QPainter painter(&sharp);
    painter.scale(kFine, kFine);
    for (const auto& [picture, place] : behind_) painter.drawImage(place, picture->image());
    painter.end();
    const auto flow = [&](int part) {
        sharp = sharp.scaled(part * size().toSize() / 36, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    };
    for (const int part : {1, 2, 4}) flow(part);
    picture_ = sharp;
    update();
}

QSGNode* Haze::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
    auto* node = imageNode(old, *window(), picture_);
    if (!node) return nullptr;
    node->setTexture(window()->createTextureFromImage(picture_));
    node->setSourceRect({{}, node->texture()->textureSize()});
    node->setRect(boundingRect());
    return node;
}
