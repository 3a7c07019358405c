#pragma once

// Tells the page manager where the template of each page lies, and under which object of the scene the page
// is placed.
struct UIRegister {
    static void f_Init();
};
