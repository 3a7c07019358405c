#include "engine/qt/Landscape.h"

#include <cmath>

#include "engine/MainLoop.h"
#include "engine/qt/Look.h"
#include "engine/qt/SceneBridge.h"

namespace {
// Where a thing is at a moment, in a landscape of that size. Gusts go through it from left to right.
Cels::Cel stirred(const Layer& layer, std::size_t index, double time, const QSizeF& room) {
    const QPointF& from = layer.pivot;
    const auto own = static_cast<double>(index);
    const double gust = std::sin(time * 1.1 - from.x() / 340) + .4 * std::sin(time * 2.3 - from.x() / 170);
    // As far as it has come, and from the other side again.
    const auto around = [](double way, double length) { return way - std::floor(way / length) * length; };
    Cels::Cel cel{index, {}, 1};
    auto& place = cel.place;
    switch (layer.stir) {
        case Stir::Still:
            break;
        case Stir::Swing:
            place.translate(from.x(), from.y());
            place.rotate(3 * gust);
            break;
        case Stir::Wave:
            place.translate(from.x(), from.y());
            place.shear(.035 * gust, 0);
            break;
        case Stir::Flicker:
            place.translate(from.x(), from.y());
            place.shear(.08 * std::sin(time * 7 + own), 0);
            place.scale(1, .95 + .08 * std::sin(time * 11 + own * 2));
            break;
        case Stir::Fall: {
            const double speed = 24 + 9 * std::sin(own * 2.4);
            place.translate(
                around(from.x() + time * speed * .7 + 30 * std::sin(time * .7 + own), room.width() + 80) - 40,
                around(from.y() + time * speed, room.height() + 80) - 40);
            place.rotate(time * speed + own * 50);
            break;
        }
        case Stir::Fly:
            place.translate(around(from.x() + time * 30, room.width() + 400) - 200,
                            from.y() + 16 * std::sin(time * .5 + own));
            place.scale(1, .55 + .45 * std::sin(time * 5 + own));
            break;
        case Stir::Rise: {
            const double part = around(time / 12 + own * .618, 1);
            place.translate(from.x() + 90 * part * part, from.y() - 190 * part);
            place.scale(.4 + part, .4 + part);
            cel.alpha = .6 * std::sin(M_PI * part);
            break;
        }
        case Stir::Glint:
            place.translate(from.x(), from.y());
            cel.alpha = std::max(0., std::sin(time * 1.3 + own * 2.4));
            break;
    }
    return cel;
}
}  // namespace

Landscape::Landscape(QQuickItem* parent) : Cels(parent) {
    connect(this, &Landscape::changed, this, &QQuickItem::polish);
    connect(&SceneBridge::instance(), &SceneBridge::resized, this, &QQuickItem::polish);
    connect(&SceneBridge::instance(), &SceneBridge::breathed, this, &Landscape::stir);
}

void Landscape::geometryChange(const QRectF& now, const QRectF& before) {
    QQuickItem::geometryChange(now, before);
    if (now.size() != before.size()) polish();
}

void Landscape::updatePolish() {
    const double pixels = SceneBridge::instance().pixels();
    const auto drawn = (size() * pixels).toSize();
    if (!isVisible() || drawn.isEmpty()) return;
    const auto key = QString("scenery/%1 %2x%3").arg(sprite_).arg(drawn.width()).arg(drawn.height());
    if (pictures_.ask(sprite_.isEmpty() ? QString() : key))
        pictures_.draw(painterOf("scenery", sprite_, drawn, pixels));
    stir();
}

void Landscape::take(const Layers& layers) {
    layers_ = layers;
    std::vector<Picture> pictures;
    for (const auto& layer : layers) pictures.push_back({layer.picture, layer.place});
    setPictures(std::move(pictures));
    stir();
}

void Landscape::stir() {
    if (layers_.empty() || !isVisible()) return;
    const auto room = layers_.front().place.size();
    const auto whole = QTransform::fromScale(width() / room.width(), height() / room.height());
    std::vector<Cel> cels;
    for (std::size_t i = 0; i < layers_.size(); ++i) {
        cels.push_back(stirred(layers_[i], i, MainLoop::instance().realTime(), room));
        cels.back().place *= whole;
    }
    show(std::move(cels));
}
