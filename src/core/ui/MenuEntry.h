#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "core/data/ReddotMessagePool.h"
#include "core/ui/PageCall.h"
#include "core/ui/SystemOpen.h"

// Where the doors of the main menu stand.
struct MenuGrid {
    static constexpr std::string_view Foot = "FootGrid";          // for every day, in large
    static constexpr std::string_view Battle = "BattleGrid";      // the one way into battle
    static constexpr std::string_view Side = "SideGrid";          // below the player's name
    static constexpr std::string_view Top = "TopRightGrid";       // what is there to get
    static constexpr std::string_view Events = "TopRightGrid2";   // what is open for some time only
    static constexpr std::string_view Events2 = "TopRightGrid3";  // below these
    static constexpr std::string_view Backpack = "BackpackGrid";  // behind the button "Túi Đồ"
    static constexpr std::string_view More = "MoreGrid";          // behind the button "Thêm"
};

// A door of the main menu. The features bring theirs, and the menu knows no more of a feature than this. A
// door whose page isn't built yet is there, but closed.
struct MenuEntry {
    std::string widget;  // its name
    std::string_view grid;
    std::string_view text = {};
    PageCall page = {};  // or none, for a door that only does what `entered` says
    std::string sprite = page.name;
    std::function<std::string()> timer = {};  // in place of the text, where that changes with each second
    bool isDialog = false;                    // the menu stays in view behind it

    // All this is looked at again each second while the player is at the menu.
    int shownFrom = 0;  // his level
    std::function<bool()> isShown = {};
    int openFrom = 0;    // his level again,
    int closedText = 8;  // and the text that tells it to who comes too early

    std::vector<Reddot> reddots = {};      // a red dot for as long as something of these waits,
    std::function<bool()> hasReddot = {};  // or for as long as this says so
    std::function<void()> entered = {};
    std::function<bool()> opensItself = {};  // when the player comes to the menu
    // Asks the servers what it needs to know: once he can enter, and again after a lost connection or on
    // another day. What changes meanwhile, they tell by themselves.
    void (*refresh)() = nullptr;
    // They count what he does, and don't tell: they are asked whenever he comes back to the menu.
    bool countsDeeds = false;
};

using MenuEntries = std::vector<MenuEntry>;

// Ends the file that lists a feature's doors. They stand in the order of the features here, and those of a
// new one at the end.
struct MenuDoors {
    enum Order {
        Boot,
        Heroes,
        Guild,
        Items,
        Shop,
        Challenge,
        Social,
        Activities,
        Pvp,
        Equipment,
        Dungeon,
        Battle,
        Events,
        New
    };
    MenuDoors(Order order, MenuEntries (*entries)());
    explicit MenuDoors(MenuEntries (*entries)()) : MenuDoors(New, entries) {}
};
MenuEntries f_GetMenuEntries();
