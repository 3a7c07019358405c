#pragma once
#include "core/ui/UIView.h"

class UIFramwork;

// A panel inside a page that opens and closes by itself, such as what stands behind a tab. It closes with its
// page at the latest.
class SubPanelBase : public Component, public UIView {
public:
    explicit SubPanelBase(UIFramwork& parentUI)
        : UIView(static_cast<Component&>(*this)), mParentUI(parentUI) {}

    void f_Open();
    void f_Close();

protected:
    virtual void f_Init() {}      // once: find widgets, bind clicks
    virtual void f_RegEvent() {}  // whenever it opens

    UIFramwork& mParentUI;

private:
    void onCreate() override;
};
