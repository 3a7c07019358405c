#pragma once
#include "engine/Ref.h"
#include "framework/net/SockBaseDT.h"

// Tells everybody when a new day begins on the server, where it is always Vietnamese time.
class NewDayTimer : public Target {
public:
    // The server may say more than once that the game starts. There is still one new day a day.
    void f_Start();

    static int f_GetDay();        // a number for today, which begins with it,
    static int f_GetServerDay();  // and for the server's day, which begins before

private:
    void check();

    i32 _nextDayTime;  // in Unix seconds, as f_GetServerTime gives them; 0 before the game has started
};
