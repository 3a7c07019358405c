#include "core/ui/MenuEntry.h"

#include <algorithm>

namespace {
std::vector<MenuEntries (*)()>& registered() {
    static std::vector<MenuEntries (*)()> all;
    return all;
}
}  // namespace

void f_RegMenuEntries(MenuEntries (*entries)()) {
    if (!std::ranges::count(registered(), entries)) registered().push_back(entries);
}

MenuEntries f_GetMenuEntries() {
    MenuEntries all;
    for (const auto& entries : registered()) std::ranges::move(entries(), std::back_inserter(all));
    return all;
}
