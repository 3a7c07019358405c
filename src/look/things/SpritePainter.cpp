/*
 * Paints a square icon for an order's name, which may carry a tail such as "name?1,0.5,red". The
 * picture is drawn in full colour first and recoloured at the end. A name is tried as a head, then
 * through the "icons" table as a head, a frame or a Thing, and what none of these can paint gets
 * its initials.
 */
#include "look/LookTable.h"
#include "look/Painters.h"
#include "look/heroes/HeroPainter.h"
#include "look/things/Things.h"

namespace {
// "Icon_Legion" becomes "LE" on a disc of its own colour.
void drawInitials(QPainter& painter, const QString& name, int side) {
    const auto hue = static_cast<int>(qHash(name) % 360);
    painter.setPen(QPen(QColor::fromHsv(hue, 90, 230), side / 24.0));
    painter.setBrush(QColor::fromHsv(hue, 130, 120));
    painter.drawEllipse(QRectF(0, 0, side, side).marginsRemoved(QMarginsF() + side / 16.0));
    QFont font("Noto Sans");
    font.setPixelSize(side * 2 / 5);
    font.setBold(true);
    painter.setFont(font);
    painter.setPen(Qt::white);
    painter.drawText(QRectF(0, 0, side, side), Qt::AlignCenter, name.section('_', -1).left(2).toUpper());
}

void draw(QPainter& painter, const QString& name, int side) {
    if (paintHead(painter, name, side)) return;
    // Read at the first call and kept for all later ones.
    static const auto icons = readLookTable("icons");
    const auto row = icons.find(name);
    if (row == icons.end()) return drawInitials(painter, name, side);
    const auto& look = row->second[1];
    if (paintHead(painter, look, side)) return;
    if (look.startsWith('#')) return drawSurface(painter, QRectF(0, 0, side, side), look);  // a frame
    const Thing thing(look);
    const auto room = thing.room();
    // A null room means the words make no thing; it would also make the division below one by
    // zero.
    if (room.isNull()) return drawInitials(painter, name, side);
    constexpr double kRoom = .94;  // the line of ink needs the rest
    // With side 100 and a room of 50 x 80 the factor is 94 / 80 = 1.175, so the height becomes 94.
    const double pixels = side * kRoom / std::max(room.width(), room.height());
    // The last call acts first on a point: centre to origin, scale, then to the middle.
    painter.translate(side / 2., side / 2.);
    painter.scale(pixels, pixels);
    painter.translate(-room.center());
    Ink ink(painter);
    thing.draw(ink);
}

ColourMatrix shade(bool grey, const QColor& tone) {
    auto colours = grey ? ColorMatrixTools::gray : ColorMatrixTools::normal;
    const float tones[]{tone.redF(), tone.greenF(), tone.blueF()};
    for (std::size_t i = 0; i < 3; ++i)
        for (float& part : colours[i]) part *= tones[i];
    return colours;
}
}  // namespace

QImage paintSprite(const PictureOrder& order) {
    const auto name = order.name.section('?', 0, 0);
    // The tail holds grey, the share of the width to paint, and a tone. Without a tail it is
    // plain, whole and untinted.
    const auto how = order.name.section('?', 1).split(',');
    const int side = order.size.width();
    QImage picture(side, side, QImage::Format_ARGB32_Premultiplied);
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    painter.setClipRect(QRectF(0, 0, side * how.value(1, "1").toDouble(), side));
    if (!paintMade(painter, QRectF(0, 0, side, side), order)) draw(painter, name, side);
    // The painter has to let go of the picture before recolour changes its pixels.
    painter.end();
    const bool grey = how.value(0) == "1";
    const QColor tone(how.value(2));
    if (grey || tone.isValid()) recolour(picture, shade(grey, tone.isValid() ? tone : Qt::white));
    return picture;
}
