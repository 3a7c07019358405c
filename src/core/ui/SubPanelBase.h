#pragma once
#include "core/ui/UIView.h"

// A panel inside a page that opens and closes by itself, such as what stands behind a tab. It closes with
// what it stands in at the latest.
class SubPanelBase : public Component, public UIView {
public:
    explicit SubPanelBase(UIView& parent)
        : UIView(static_cast<Component&>(*this)), mParentUI(parent.f_GetPage()), parent_(parent) {}

    void f_Open();
    void f_Close();
    UIFramwork& f_GetPage() override { return mParentUI; }
    bool f_IsInView() const override { return f_HasBegun() && parent_.f_IsInView(); }

protected:
    virtual void f_Init() {}  // once: what each widget does

    UIFramwork& mParentUI;

private:
    void onCreate() override;
    UIPart* f_GetAround() override { return &parent_; }

    UIView& parent_;
};
