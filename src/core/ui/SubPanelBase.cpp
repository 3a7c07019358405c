/*
 * Keeps a panel hidden inside its page until f_Open, which does nothing once it has begun; f_Close
 * ends the view before hiding its object.
 */
#include "core/ui/SubPanelBase.h"

#include "core/ui/UIFramwork.h"

void SubPanelBase::onCreate() {
    root_ = &object();
    root_->setActive(false);
    parent_.panels_.push_back(this);
    f_RegExits([](UIPart& panel, SceneObject&) { dynamic_cast<SubPanelBase&>(panel).f_Close(); });
    f_Init();
}

void SubPanelBase::f_Open() {
    if (f_HasBegun()) return;
    root_->setActive(true);
    f_Begin();
}

void SubPanelBase::f_Close() {
    f_End();
    root_->setActive(false);
}
