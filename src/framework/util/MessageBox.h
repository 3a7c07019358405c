#pragma once
#include <fmt/format.h>

#include <string>

#include "engine/Callback.h"

// Hears a debug line: with 1 for a failed expectation, with 0 for any other.
using zqMessageBoxCallback = Callback<int, const std::string&>;

// Where the whole game writes its debug lines. They go to one listener, which may collect them, and to the
// engine's log while that is open. Neither kind stops anything.
class MessageBox {
public:
    static void f_RegLogCall(zqMessageBoxCallback tccMessageBoxCallback);
    static void f_OpenLog();
    static void f_CloseLog();

    template <class... Args>
    static void DEBUG(fmt::format_string<Args...> text, Args&&... args) {
        if (isHeard()) write(0, fmt::format(text, std::forward<Args>(args)...));
    }
    template <class... Args>
    static void ASSERT(fmt::format_string<Args...> text, Args&&... args) {
        if (isHeard()) write(1, fmt::format(text, std::forward<Args>(args)...));
    }

private:
    static bool isHeard();
    static void write(int iMsgType, const std::string& strMsg);
};
