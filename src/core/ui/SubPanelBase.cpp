#include "core/ui/SubPanelBase.h"

#include "core/ui/UIFramwork.h"

void SubPanelBase::onCreate() {
    root_ = &object();
    root_->setActive(false);
    mParentUI.panels_.push_back(this);
    f_Init();
}

void SubPanelBase::f_Open() {
    if (f_HasBegun()) return;
    f_Begin();
    root_->setActive(true);
    f_RegEvent();
}

void SubPanelBase::f_Close() {
    f_End();
    root_->setActive(false);
}
