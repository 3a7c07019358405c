/*
 * Names the events by which pages are driven; the dispatcher finds handlers by exact text, so
 * senders and listeners should use these constants.
 */
#pragma once
#include <string_view>

// The messages that every page understands.
struct BaseUIMessageDef {
    static constexpr std::string_view UI_OPEN = "UI_OPEN";
    static constexpr std::string_view UI_CLOSE = "UI_CLOSE";
    static constexpr std::string_view UI_HOLD = "UI_HOLD";
    static constexpr std::string_view UI_UNHOLD = "UI_UNHOLD";
    // zqUIBase itself binds only the four above.
    static constexpr std::string_view UI_UPDATE = "UI_UPDATE";
    static constexpr std::string_view UI_DESTORY = "UI_DESTORY";
    static constexpr std::string_view UI_DEBUGMSG = "UI_DEBUGMSG";
};
