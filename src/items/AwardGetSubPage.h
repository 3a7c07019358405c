#pragma once
#include "core/ui/UIFramwork.h"
#include "items/AwardSubPageParam.h"

// An award with what it is for. The page that opens it takes it for the player.
class AwardGetSubPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void get() { get_(); }

    Callback<> get_;
};
