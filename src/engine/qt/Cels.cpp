#include "engine/qt/Cels.h"

#include <QQuickWindow>
#include <QSGImageNode>
#include <cmath>

namespace {
// A transform node, because the software renderer places new nodes by what it knows of their parent.
struct Sheaf : QSGTransformNode {
    std::vector<std::unique_ptr<QSGTexture>> textures;
};

// Its place and its picture hang below it.
QSGOpacityNode* newNode(QQuickWindow& window) {
    auto* node = new QSGOpacityNode;
    auto* place = new QSGTransformNode;
    auto* image = window.createImageNode();
    image->setFiltering(QSGTexture::Linear);
    place->appendChildNode(image);
    node->appendChildNode(place);
    return node;
}
}  // namespace

Cels::Cels(QQuickItem* parent) : QQuickItem(parent) { setFlag(ItemHasContents); }

void Cels::setPictures(std::vector<Picture> pictures) {
    pictures_ = std::move(pictures);
    cels_.clear();
    redrawn_ = true;
    update();
}

// Each stays where it is until its way can be seen, and only those that move are drawn anew.
void Cels::show(std::vector<Cel> cels) {
    const double seen = .5 / pixels();
    bool isNew = cels.size() != cels_.size();
    for (std::size_t i = 0; i < std::min(cels.size(), cels_.size()); ++i)
        if (looksLike(cels[i], cels_[i], seen))
            cels[i] = cels_[i];
        else
            isNew = true;
    if (!isNew) return;
    cels_ = std::move(cels);
    update();
}

// Half a pixel can't be seen, and every change costs a new frame.
bool Cels::looksLike(const Cel& a, const Cel& b, double seen) const {
    if (a.picture != b.picture || std::abs(a.alpha - b.alpha) > .01) return false;
    const auto& place = pictures_[a.picture].place;
    return std::ranges::all_of(std::array{place.topLeft(), place.bottomRight()}, [&](QPointF corner) {
        return (a.place.map(corner) - b.place.map(corner)).manhattanLength() < seen;
    });
}

double Cels::pixels() const {
    const double scale = std::sqrt(std::abs(itemTransform(nullptr, nullptr).determinant())) *
                         (window() ? window()->effectiveDevicePixelRatio() : 1);
    return std::exp2(std::ceil(2 * std::log2(std::clamp(scale * .9, .4, 4.))) / 2);
}

QSGNode* Cels::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
    auto* sheaf = static_cast<Sheaf*>(old);
    if (!sheaf) redrawn_ = true;
    if (std::exchange(redrawn_, false)) {
        delete sheaf;
        sheaf = new Sheaf;
        sheaf->textures.resize(pictures_.size());  // each comes with its first use
    }
    while (sheaf->childCount() > static_cast<int>(cels_.size())) delete sheaf->lastChild();
    auto* node = sheaf->firstChild();
    for (const auto& cel : cels_) {
        const bool isNew = !node;
        if (isNew) node = newNode(*window());
        static_cast<QSGOpacityNode*>(node)->setOpacity(cel.alpha);
        auto* place = static_cast<QSGTransformNode*>(node->firstChild());
        if (const QMatrix4x4 matrix(cel.place); matrix != place->matrix()) place->setMatrix(matrix);
        auto* image = static_cast<QSGImageNode*>(place->firstChild());
        auto& texture = sheaf->textures[cel.picture];
        if (!texture)
            texture.reset(window()->createTextureFromImage(pictures_[cel.picture].image,
                                                           QQuickWindow::TextureCanUseAtlas));
        if (image->texture() != texture.get()) {
            image->setTexture(texture.get());
            image->setSourceRect({{}, texture->textureSize()});
            image->setRect(pictures_[cel.picture].place);
        }
        if (isNew) sheaf->appendChildNode(node);  // not before it has its picture
        node = node->nextSibling();
    }
    return sheaf;
}
