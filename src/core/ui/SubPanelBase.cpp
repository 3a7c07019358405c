#include "core/ui/SubPanelBase.h"

#include "core/ui/UIFramwork.h"

void SubPanelBase::onCreate() {
    root_ = &object();
    root_->setActive(false);
    mParentUI.panels_.push_back(this);
    f_Init();
}

void SubPanelBase::f_Open() {
    if (f_IsOpened()) return;
    f_Opened();
    root_->setActive(true);
    f_RegEvent();
}

void SubPanelBase::f_Close() {
    f_Closed();
    root_->setActive(false);
}
