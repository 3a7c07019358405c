#pragma once
#include "framework/core/zqMessagePoolV2.h"

// What the services of the game tell each other: the connection is back, a new day began.
inline zqMessagePoolV2& gameMessages() {
    static zqMessagePoolV2 pool;
    return pool;
}

// What the pages are told, such as that their records changed.
inline zqMessagePoolV2& uiMessages() {
    static zqMessagePoolV2 pool;
    return pool;
}
