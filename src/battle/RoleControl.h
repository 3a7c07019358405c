#pragma once
#include "battle/HpMpPanel.h"
#include "engine/Movement.h"
#include "look/Model.h"

// A fighter on the battlefield: where he stands, how he moves, and what a blow does to him. What has become
// of him is told by f_Show alone; all else only looks so.
class RoleControl final : public Component {
public:
    static constexpr double kSize = 1.5;           // of the figures, as they are drawn
    static constexpr double kChest = 110 * kSize;  // above the ground

    static RoleControl& f_Create(const FightRoleMsg& role, FightRole who, const Ref<SceneObject>& field,
                                 const Ref<SceneObject>& panels);

    const FightRole& m_Who() const { return who_; }
    bool m_IsFoe() const { return isFoe_; }
    Point m_Home() const { return home_; }
    bool f_IsHome() const { return object().position() == home_; }
    HpMpPanel& m_Panel() const { return *panel_; }
    std::string f_Weapon() const { return model_->weapon(); }

    void f_Show(const FightState::Role& now);

    void f_Enter(double seconds);  // runs in from his side
    void f_Leave();                // another one takes his place
    void f_StepTo(Point place, double seconds);
    void f_StepBack(double seconds);
    double f_Strike(bool isSkill);  // gives the seconds until the blow lands
    void f_Suffer(bool isCritical, bool isSkill);
    void f_Dodge();
    void f_Fall();
    void f_Cheer();
    void f_GiveWay(bool gives);  // to who strikes behind him: he is hardly seen
    bool f_GivesWay() const { return givesWay_; }
    void f_StandOut(bool stands);  // of the darkness, when it falls on the field
    void f_Settle();               // leaves all that he was about to do

private:
    void move(Point from, Point to, Pace pace);
    void fade(double to, Pace pace);
    void grow(double to);  // so many times his usual size
    void setDepth(double y);
    void stir(double after = 0);  // the dust where he then stands

    FightRole who_;
    bool isFoe_ = false, isThere_ = false, givesWay_ = false, standsOut_ = false;
    Point home_;
    Ref<Model> model_;
    Ref<HpMpPanel> panel_;
};
