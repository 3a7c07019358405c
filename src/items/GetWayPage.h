#pragma once
#include "core/ui/UIFramwork.h"

class GetWayContent;

// Tells the player who lacks something where he gets it.
class GetWayPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;  // with a GetWayPageParam
    void UI_UNHOLD(const Value& oData) override;
    void UI_CLOSE(const Value& oData) override;

private:
    void f_CustomAwake() override;

    Ref<GetWayContent> content_;
};
