#include "engine/qt/Things.h"

#include <array>
#include <map>

#include "engine/Resources.h"
#include "engine/qt/Drawing.h"

namespace {
using Colours = std::array<QColor, 2>;  // what "main" and "trim" mean in a thing

struct Thing {
    struct Layer {
        Drawing strokes;
        QString part;  // another thing upon them
        QTransform place;
    };
    QStringList colours;  // unless somebody asks for others
    std::vector<Layer> layers;

    void add(const QString& line) {
        if (layers.empty() || !layers.back().part.isEmpty()) layers.push_back({});
        auto& [strokes, part, place] = layers.back();
        const auto words = line.split(' ', Qt::SkipEmptyParts);
        if (words.front() != "put") return strokes.add(line);
        const auto number = [&](int index) { return words[index].toDouble(); };
        place.translate(number(1), number(2));
        place.rotate(number(4));
        place.scale(number(3) / 100, std::abs(number(3)) / 100);
        place.translate(-50, -50);
        part = words.mid(5).join(' ');
    }
};

// What assets/look/things.txt says.
class Things {
public:
    static const Things& instance() {
        static const Things things;
        return things;
    }

    using See = std::function<void(const Drawing& strokes, const QTransform& place, const Colours& colours)>;
    // Goes through a thing and its parts, from the back to the front. False when one of them isn't there.
    bool visit(const QString& words, const See& see, const QTransform& place = {},
               const Colours& around = {}) const {
        auto rest = words.split(' ');
        QStringList asked;
        auto thing = things_.find(words);
        while (thing == things_.end() && rest.size() > 1 && colours_.contains(rest.front())) {
            asked.push_back(rest.takeFirst());
            thing = things_.find(rest.join(' '));
        }
        if (thing == things_.end()) return false;
        Colours own;
        for (qsizetype i = 0; i < 2; ++i)
            own[i] = colour(asked.value(i, thing->second.colours.value(i)), around);
        bool whole = true;
        for (const auto& layer : thing->second.layers) {
            see(layer.strokes, place, own);
            if (!layer.part.isEmpty()) whole &= visit(layer.part, see, layer.place * place, own);
        }
        return whole;
    }

    QColor colour(const QString& name, const Colours& own) const {
        if (name == "main") return own[0];
        if (name == "trim") return own[1];
        const auto known = colours_.find(name);
        return known == colours_.end() ? QColor(name) : known->second;
    }

private:
    Things() {
        Thing* last = nullptr;
        const auto text = QString::fromStdString(readResource("look/things.txt").value_or(""));
        for (const auto& line : text.split('\n')) {
            const auto kind = line.section(' ', 0, 0), rest = line.section(' ', 1);
            const auto name = rest.section(": ", 0, 0), value = rest.section(": ", 1);
            if (line.startsWith("  ")) last->add(line);
            if (kind == "colour") colours_[name] = QColor(value);
            if (kind == "thing") last = &(things_[name] = {value.split(' '), {}});
        }
    }

    std::map<QString, Thing> things_;
    std::map<QString, QColor> colours_{{"main", {}}, {"trim", {}}};
};
}  // namespace

void drawThing(Ink& ink, const QString& words) {
    const auto& things = Things::instance();
    ink.painter().save();
    const auto whole = ink.painter().transform();
    things.visit(words, [&](const Drawing& strokes, const QTransform& place, const Colours& colours) {
        ink.painter().setTransform(place * whole);
        strokes.draw(ink, [&](const QString& name) { return things.colour(name, colours); });
    });
    ink.painter().restore();
}

QRectF sizeOfThing(const QString& words) {
    QRectF used;
    const bool whole =
        Things::instance().visit(words, [&](const Drawing& strokes, const QTransform& place, const Colours&) {
            used |= strokes.bounds(place);
        });
    return whole ? used : QRectF();
}
