#include "boot/registerPages.h"

#include "boot/registerBootPages.h"
#include "core/ui/UIRegister.h"
#include "ui/registerUiPages.h"

void registerPages() {
    UIRegister::f_Init();
    registerBootPages();
    registerUiPages();
}
