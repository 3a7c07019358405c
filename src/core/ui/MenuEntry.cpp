/*
 * Gathers the main menu's doors: each MenuDoors registers a function on construction, and
 * f_GetMenuEntries calls them by Order, equal ones in order of registration.
 */
#include "core/ui/MenuEntry.h"

#include <algorithm>
#include <map>

namespace {
std::multimap<MenuDoors::Order, MenuEntries (*)()>& lists() {
    static std::multimap<MenuDoors::Order, MenuEntries (*)()> all;
    return all;
}
}  // namespace

MenuDoors::MenuDoors(Order order, MenuEntries (*entries)()) { lists().emplace(order, entries); }

MenuEntries f_GetMenuEntries() {
    MenuEntries all;
    for (const auto& [order, entries] : lists()) std::ranges::move(entries(), std::back_inserter(all));
    return all;
}
