#pragma once
#include "engine/Animation.h"
#include "look/ColourMatrix.h"

class Figure;

// Moves a hero: "Stand", "Run", "Leap", "Dodge", "Attack", "Skill", "Hit", "Thrown", "Death" and "Victory".
// Its object is a Hero part, which has a `model`, a `quality`, a `name` and `health`, and may be `grey` or
// `flip`.
class Model final : public Animation {
public:
    // A hero by the id of his model. He stands still until he is told what to play.
    static Ref<Model> create(int id, const Ref<SceneObject>& parent);

    void setColours(const ColourMatrix& colours);

    // How his weapon is used: "swing", "twin", "thrust", "guard", and from afar "shoot", "throw", "cast".
    std::string weapon() const;
    double strikes(const std::string& name) const;  // seconds until the blow of that animation lands

private:
    void onCreate() override;
    double lengthOf(const std::string& name) const override;
    void switched() override;
    void show(double passed) override;

    Figure* figure_ = nullptr;
    double passed_ = 0;  // since he was last moved
};
