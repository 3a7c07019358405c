#include "look/Fonts.h"

#include <QDataStream>
#include <QFontDatabase>
#include <QGuiApplication>
#include <QIODevice>
#include <cmath>
#include <map>

#include "engine/Resources.h"
#include "look/Ink.h"

namespace {
constexpr int kEm = 1000, kRise = 860;  // units of the font, and how many of them stand on the line
constexpr char kFamily[] = "Marks";

template <class... Fields>
QByteArray bytes(Fields... fields) {
    QByteArray written;
    QDataStream stream(&written, QIODevice::WriteOnly);
    (stream << ... << fields);
    return written;
}

QByteArray padded(QByteArray table) { return table.append((4 - table.size() % 4) % 4, '\0'); }

// A glyph of straight lines: marks are small.
QByteArray glyphOf(const QPainterPath& outline) {
    QByteArray ends, flags, x, y;
    QPoint last, low(kEm, kEm), high(-kEm, -kEm);
    qint16 contours = 0;
    quint16 points = 0;
    for (const auto& contour :
         outline.toSubpathPolygons(QTransform(kEm / 100., 0, 0, kEm / -100., 0, kRise))) {
        for (const auto& corner : contour.first(contour.size() - contour.isClosed())) {
            const QPoint point = corner.toPoint();
            flags += bytes(quint8{1});
            x += bytes(static_cast<qint16>(point.x() - last.x()));
            y += bytes(static_cast<qint16>(point.y() - last.y()));
            low = {std::min(low.x(), point.x()), std::min(low.y(), point.y())};
            high = {std::max(high.x(), point.x()), std::max(high.y(), point.y())};
            last = point;
            ++points;
        }
        ends += bytes(static_cast<quint16>(points - 1));
        ++contours;
    }
    const auto part = [](int value) { return static_cast<qint16>(value); };
    return padded(bytes(contours, part(low.x()), part(low.y()), part(high.x()), part(high.y())) + ends +
                  bytes(quint16{0}) + flags + x + y);
}

// As TrueType wants it.
QByteArray makeFont(const std::map<char32_t, QPainterPath>& marks) {
    constexpr qint16 kAscent = kRise, kDescent = kRise - kEm;
    const auto count = static_cast<quint16>(marks.size() + 1);  // the first glyph is none
    QByteArray glyphs, places = bytes(quint32{0}, quint32{0}), widths = bytes(quint16{kEm}, qint16{0}),
                       groups;
    quint32 index = 0;
    for (const auto& [letter, outline] : marks) {
        const auto glyph = glyphOf(outline);
        glyphs += glyph;
        places += bytes(static_cast<quint32>(glyphs.size()));
        widths += bytes(quint16{kEm}) + glyph.mid(2, 2);  // where it begins
        groups += bytes(quint32{letter}, quint32{letter}, ++index);
    }
    QByteArray name;
    for (const char letter : std::string_view(kFamily)) name += bytes(quint16(letter));
    const quint16 length = static_cast<quint16>(name.size());
    const std::map<QByteArray, QByteArray> tables{
        {"cmap", bytes(quint16{0}, quint16{1}, quint16{3}, quint16{10}, quint32{12}, quint16{12}, quint16{0},
                       static_cast<quint32>(16 + groups.size()), quint32{0}, index) +
                     groups},
        {"glyf", glyphs},
        {"head", bytes(quint32{0x10000}, quint32{0x10000}, quint32{0}, quint32{0x5F0F3CF5}, quint16{0},
                       quint16{kEm}, quint64{0}, quint64{0}, qint16{0}, kDescent, qint16{kEm}, kAscent,
                       quint16{0}, quint16{8}, qint16{2}, qint16{1}, qint16{0})},
        {"hhea", bytes(quint32{0x10000}, kAscent, kDescent, qint16{0}, quint16{kEm}, qint16{0}, qint16{0},
                       qint16{kEm}, qint16{1}, qint16{0}, qint16{0}, quint64{0}, qint16{0}, count)},
        {"hmtx", widths},
        {"loca", places},
        {"maxp", bytes(quint32{0x10000}, count, quint16{2000}, quint16{100}, quint16{0}, quint16{0},
                       quint16{1}, quint64{0}, quint64{0})},
        {"name",
         bytes(quint16{0}, quint16{2}, quint16{30}, quint16{3}, quint16{1}, quint16{0x409}, quint16{1},
               length, quint16{0}, quint16{3}, quint16{1}, quint16{0x409}, quint16{4}, length, quint16{0}) +
             name},
    };
    QByteArray head = bytes(quint32{0x10000}, static_cast<quint16>(tables.size()), quint16{128}, quint16{3},
                            static_cast<quint16>(tables.size() * 16 - 128));
    QByteArray body;
    for (const auto& [tag, table] : tables) {
        head += tag + bytes(quint32{0}, static_cast<quint32>(12 + 16 * tables.size() + body.size()),
                            static_cast<quint32>(table.size()));
        body += padded(table);
    }
    return head + body;
}

void addMarks() {
    std::map<char32_t, QPainterPath> marks;
    const auto text = QString::fromStdString(readResource("look/marks.txt").value_or(""));
    for (const auto& line : text.split('\n'))
        if (const auto words = line.split(' '); words.size() > 2 && words[0] != "#")
            marks[words[0].toUcs4().front()] = outlined(words.mid(1));
    QFontDatabase::addApplicationFontFromData(makeFont(marks));
    QFont::insertSubstitution("Noto Sans", kFamily);
}
}  // namespace

void addFonts() {
    addMarks();
    QFont font("Noto Sans");
    font.setPixelSize(27);
    QGuiApplication::setFont(font);
    QFont::insertSubstitution("League Spartan", "Noto Sans");  // where it isn't installed
    // Where players write, their emojis have colours.
    QFont::insertSubstitutions("Speech", {"Noto Sans", "Noto Color Emoji"});
}
