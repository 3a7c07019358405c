#pragma once
#include "core/ui/UIFramwork.h"

// Tells about a thing whose icon the player touched, or what is in it when it is a box to choose from. Under
// its second name it tells about one of these.
class ResourceCommonItemDetailPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;  // with a ResourceCommonDT

private:
    void f_CustomAwake() override;
    void showContent(UIPart& cell, const ResourceCommonDT& content);
};
