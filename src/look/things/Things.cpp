/*
 * Builds a Thing from a text of recipes and draws it. Book parses that text once; Thing::add then
 * looks a recipe up, settles its two colours and turns its lines into parts, calling itself for
 * each "put" line. room() and draw() only walk the finished parts.
 */
#include "look/things/Things.h"

#include <map>

#include "engine/Resources.h"

namespace {
struct Recipe {
    QStringList colours;  // unless somebody asks for others
    QStringList lines;
};

// What assets/look/things.txt says. It is read whole, and a thing understood when somebody wants it.
struct Book {
    std::map<QString, Recipe> things;
    // These two stand here without a colour so that add() accepts them as colour words; colourOf()
    // answers them before it looks here.
    std::map<QString, QColor> colours{{"main", {}}, {"trim", {}}};

    static const Book& instance() {
        static const Book book;
        return book;
    }

private:
    Book() {
        // Points into the map, whose entries stay in place as others are added. Indented lines
        // need a "thing" line before them.
        Recipe* last = nullptr;
        const auto text = QString::fromStdString(readResource("look/things.txt").value_or(""));
        for (const auto& line : text.split('\n')) {
            if (line.startsWith("  ")) {
                last->lines.push_back(line);
                continue;
            }
            const auto kind = line.section(' ', 0, 0), rest = line.section(' ', 1);
            const auto name = rest.section(": ", 0, 0), value = rest.section(": ", 1);
            if (kind == "colour") colours[name] = QColor(value);
            if (kind == "thing") last = &(things[name] = {value.split(' '), {}});
        }
    }
};

QColor colourOf(const QString& name, const std::array<QColor, 2>& own) {
    if (name == "main") return own[0];
    if (name == "trim") return own[1];
    const auto& known = Book::instance().colours;
    const auto found = known.find(name);
    return found == known.end() ? QColor(name) : found->second;
}
}  // namespace

Thing::Thing(const QString& words) {
    // One missing part empties the whole, so no half-built thing is drawn and room() is null.
    if (!add(words, {}, {})) parts_.clear();
}

bool Thing::add(const QString& words, const QTransform& place, const Colours& around) {
    const auto& [things, colours] = Book::instance();
    auto name = words.split(' ');
    QStringList asked;
    auto found = things.find(words);
    // The full words come first, then leading colours are taken off: "blue stone" is sought whole,
    // then as "stone" with blue asked for.
    for (; found == things.end() && colours.contains(name.front()); found = things.find(name.join(' '))) {
        asked.push_back(name.takeFirst());
        if (name.isEmpty()) return false;
    }
    if (found == things.end()) return false;
    const auto& recipe = found->second;
    Colours own;
    for (std::size_t i = 0; i < own.size(); ++i) {
        const auto index = static_cast<qsizetype>(i);
        own[i] = colourOf(asked.value(index, recipe.colours.value(index)), around);
    }
    bool isNew = true;
    for (const auto& line : recipe.lines) {
        if (!line.startsWith("  put ")) {
            // Strokes after a "put" need a part of their own, as the last one then belongs to the
            // inner thing.
            if (std::exchange(isNew, false)) parts_.push_back({place, own, {}});
            parts_.back().strokes.add(line);
            continue;
        }
        const auto put = line.split(' ', Qt::SkipEmptyParts);
        const auto number = [&](int index) { return put[index].toDouble(); };
        // The numbers are x, y, size in percent and angle. "put 30 40 50 0" lays the inner box
        // from (5, 15) to (55, 65), its centre at (30, 40). A negative size mirrors it left to
        // right.
        QTransform inner;
        inner.translate(number(1), number(2));
        inner.rotate(number(4));
        inner.scale(number(3) / 100, std::abs(number(3)) / 100);
        inner.translate(-50, -50);
        if (!add(put.mid(5).join(' '), inner * place, own)) return false;
        isNew = true;
    }
    return true;
}

QRectF Thing::room() const {
    QRectF room;
    for (const auto& part : parts_) room |= part.strokes.bounds(part.place);
    return room;
}

void Thing::draw(Ink& ink) const {
    auto& painter = ink.painter();
    const auto whole = painter.transform();
    for (const auto& part : parts_) {
        painter.setTransform(part.place * whole);
        part.strokes.draw(ink, [&](const QString& name) { return colourOf(name, part.colours); });
    }
    painter.setTransform(whole);
}
