#include <gtest/gtest.h>

#include "look/LookTable.h"
#include "look/heroes/HeroPainter.h"
#include "look/things/Things.h"

namespace {
// An icon is a head, the colour of a frame, or a thing; a hero bears one.
TEST(ThingsTest, AllThatTheTablesNameCanBePainted) {
    const auto isThing = [](const QString& words) { return !Thing(words).room().isNull(); };
    auto icons = readLookTable("icons"), heroes = readLookTable("heroes");
    icons.erase("icon");
    heroes.erase("model");
    for (const auto& [icon, row] : icons)
        EXPECT_TRUE(row[1].startsWith('#') || lookOf(row[1]) || isThing(row[1])) << icon.toStdString();
    for (const auto& [model, row] : heroes)
        EXPECT_TRUE(isThing(lookOf(model)->weapon)) << model.toStdString();
}
}  // namespace
