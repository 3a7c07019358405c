#include "look/heroes/Armoury.h"

#include "look/LookTable.h"
#include "look/things/Things.h"

// "jade glaive" is held as every glaive.
Weaponry Weaponry::of(const QString& words) {
    static const auto table = readLookTable("weapons");
    auto name = words;
    auto row = table.find(name);
    for (; row == table.end() && name.contains(' '); row = table.find(name)) name = name.section(' ', 1);
    if (row == table.end()) return {words};
    const auto number = [&](int column) { return row->second.value(column).toDouble(); };
    return {words, row->second.value(1), number(2), {number(3), number(4)}, number(5)};
}

void Weaponry::draw(Ink& ink) const {
    auto& p = ink.painter();
    p.save();
    p.rotate(turn);
    p.scale(size / 100, size / 100);
    p.translate(-grip);
    Thing(thing).draw(ink);
    p.restore();
}
