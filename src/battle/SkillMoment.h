#pragma once
#include "battle/BattleView.h"
#include "battle/RoleControl.h"

// The great moment of a skill: the field darkens behind those whom it concerns, its hero comes large across
// the screen, the view moves in, and the blow fills the place where it lands.
class SkillMoment final : public Component {
public:
    // Where all those stand whom it reaches: one, a row, a lane or everybody.
    struct Area {
        Point middle, size;
        static Area f_Around(const std::vector<Point>& places);
        Point f_Chest() const { return {middle.x, middle.y - RoleControl::kChest}; }
    };

    // He is the next: a picture as large as that takes a while.
    void f_Expect(const RoleControl& hero, std::string_view skill);
    void f_Begin(const RoleControl& hero, std::vector<RoleControl*> concerned);
    void f_Cross(std::string_view skill);  // he does, large across the screen
    void f_Gather(Point at);               // he is about to strike, there
    static void f_Prepare(const std::string& blow);
    void f_Fill(const std::string& blow, Area area, bool isJoint);                        // he has struck
    void f_Hit(const std::string& blow, const std::vector<Point>& places, bool flashes);  // it lands there
    void f_End();

private:
    void onCreate() override;
    void setConcerned(std::vector<RoleControl*> roles);
    void light(const std::string& effect, Area area, double size = 1) const;
    Movement& darken(double to, double seconds, double delay = 0) const;

    const RoleControl *hero_ = nullptr, *expected_ = nullptr;
    std::vector<RoleControl*> concerned_;
    const BattleView* view_ = nullptr;
    Ref<SceneObject> dusk_, lights_, panels_, cut_, next_;
};
