#pragma once
#include "core/ui/UIPageName.h"

// Tells the page manager where the template of each page lies, and under which object of the scene the page
// is placed.
struct UIRegister : private UIPageName {
    static void f_Init();
};
