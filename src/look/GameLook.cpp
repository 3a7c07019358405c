#include <QSet>
#include <QtQml>

#include "engine/qt/Look.h"
#include "look/Fonts.h"
#include "look/Painters.h"
#include "look/heroes/Figure.h"
#include "look/places/Place.h"

namespace {
class GameLook : public Look {
public:
    GameLook() { use(*this); }

private:
    void begin() const override {
        addFonts();
        qmlRegisterType<Figure>("Engine", 1, 0, "Figure");
    }

    Layers paint(const PictureOrder& order) const override {
        if (order.kind == "scenery") return paintScenery(order);
        return {{order.kind == "sprite" ? paintSprite(order) : paintSurface(order), {}, {}}};
    }

    Painting::Ground groundOf(const QString& surface) const override {
        static const QSet<QString> kLight{"",       "lacquer", "card", "well", "pill",  "band",
                                          "bubble", "tab",     "gold", "gain", "storey"};
        const auto kind = surface.section('-', 0, 0);
        return kind == "niche" ? Painting::Picture : kLight.contains(kind) ? Painting::Paper : Painting::Dark;
    }

    bool isPortrait(const QString& sprite) const override { return lookOf(sprite).has_value(); }
};

const GameLook look;
}  // namespace

Layers paintScenery(const PictureOrder& order) {
    if (order.made) {
        QImage picture(order.size, QImage::Format_RGB32);
        QPainter painter(&picture);
        painter.setRenderHint(QPainter::SmoothPixmapTransform);
        if (paintMade(painter, picture.rect(), order)) return {{picture, {{}, QSizeF(order.size)}, {}}};
    }
    return paintPlace(order.size, order.name);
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
