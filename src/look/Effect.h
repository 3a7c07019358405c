#pragma once
#include "engine/Animation.h"

class LightShow;

// Light and sparks: a burst where something succeeds, a glow that runs around a frame, the trail of a blade.
// assets/look/effects.tsv says what each name looks like. What stays, such as a glow, plays in a loop.
class Effect final : public Animation {
public:
    // At a place from the middle of its parent. It goes after that many seconds; with 0 it stays as long as
    // its parent.
    static Ref<Effect> create(const std::string& name, const Ref<SceneObject>& parent, Point at = {},
                              double scale = 1, double seconds = 0);

    // Has its lights drawn beforehand: the first time takes a moment.
    static void prepare(const std::string& name);

    enum class Number { Damage, Critical, Heal, Miss };
    // A number, or word, that jumps up there and is gone.
    static void number(const std::string& text, Number kind, const Ref<SceneObject>& parent, Point at,
                       double scale = 1);

    static void prepare(Number kind);

    explicit Effect(std::string name) : name_(std::move(name)) {}

private:
    double lengthOf(const std::string& animation) const override;
    void switched() override;
    void show(double passed) override;

    std::string name_;
    const LightShow* show_ = nullptr;
    double seconds_ = 0;
};
