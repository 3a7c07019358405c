#pragma once
#include "core/ui/UIFramwork.h"

// The moment of a joint skill.
class FitSkillPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;  // with a FitSkillParam

private:
    void f_CustomAwake() override { _NeedCloseSound = false; }
    void showHero(UIPart& cell, const struct RoleLook& hero, int index);
    void enter(const Ref<SceneObject>& widget, const RoleLook& hero);
};
