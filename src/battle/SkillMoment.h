#pragma once
#include "battle/RoleControl.h"

// The great moment of a skill: the field darkens behind those whom it concerns, its hero comes large across
// the screen, the view moves in, and the blow fills the field.
class SkillMoment final : public Component {
public:
    // He is the next: a picture as large as that takes a while.
    void f_Expect(const RoleControl& hero, std::string_view skill);
    void f_Begin(const RoleControl& hero, std::vector<RoleControl*> concerned);
    void f_Cross(std::string_view skill);               // he does, large across the screen
    void f_Gather();                                    // he is about to strike
    void f_Fill(const std::string& blow, Point place);  // he has struck
    void f_Hit(const std::string& blow, Point place);   // it lands there
    void f_End();

private:
    void onCreate() override;
    void setConcerned(std::vector<RoleControl*> roles);
    void light(const std::string& effect, Point at) const;
    void look(Point at, double nearness, double seconds) const;
    Movement& darken(double to, double seconds) const;

    const RoleControl *hero_ = nullptr, *expected_ = nullptr;
    std::vector<RoleControl*> concerned_;
    Ref<SceneObject> view_, dusk_, lights_, panels_, cut_, next_;
};
