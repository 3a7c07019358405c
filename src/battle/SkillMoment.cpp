#include "battle/SkillMoment.h"

#include <algorithm>
#include <cmath>

#include "engine/Effect.h"

namespace {
constexpr double kCross = .5;   // seconds in which he crosses the screen
constexpr double kNear = 1.12;  // with more, everybody would have to be drawn anew
constexpr Point kMiddle{960, 540};
constexpr auto kNight = "#12081c";
constexpr auto kGlare = "#fffbe8";

Point chestAt(Point ground) { return {ground.x, ground.y - RoleControl::kChest}; }
}  // namespace

void SkillMoment::onCreate() {
    view_ = object().find("View");
    dusk_ = object().find("Dusk");
    lights_ = object().find("Lights");
    panels_ = object().find("HPPanel");
}

void SkillMoment::f_Expect(const RoleControl& hero, std::string_view skill) {
    if (next_) next_->destroy();
    expected_ = &hero;
    next_ = SceneObject::create("UI/UIPrefab/BattleScene/SkillCut", object().find("Cuts"));
    next_->setText(skill);
    const auto large = Model::create(hero.m_Who().look.model, next_->find("Place"));
    for (auto* part : {&large->object(), next_.get()}) part->set("quality", hero.m_Who().quality);
    large->object().set("flip", hero.m_IsFoe());
    next_->set("foe", hero.m_IsFoe());
}

void SkillMoment::f_Begin(const RoleControl& hero, std::vector<RoleControl*> concerned) {
    hero_ = &hero;
    setConcerned(std::move(concerned));
    dusk_->set("tint", kNight);
    darken(.78, .12);
    for (const auto& last : lights_->children()) last->destroyNow();
    lights_->set("flip", hero.m_IsFoe());
    Movement::alpha(*lights_, 1, 1, {.seconds = 0});
    Movement::alpha(*panels_, 1, 0, {.seconds = .1, .gameTime = true});
}

void SkillMoment::f_Cross(std::string_view skill) {
    if (!next_ || expected_ != hero_) f_Expect(*hero_, skill);
    cut_ = std::exchange(next_, nullptr);
    cut_->find("Place")->child(0)->get<Model>()->play("Charge");
    Movement::number(
        *cut_, 0, 1,
        Callback<double>(cut_.get(), [cut = cut_.get()](double moment) { cut->set("moment", moment); }),
        {.seconds = kCross, .curve = Curve::Linear, .gameTime = true});
}

void SkillMoment::f_Gather() {
    const auto hero = chestAt(hero_->object().position());
    light("gather", hero);
    look(hero, kNear, .7);
}

void SkillMoment::f_Fill(const std::string& blow, Point place) {
    constexpr Point kOwnSide{570, 740}, kOtherSide{1350, 740};
    const auto side = place.x < kMiddle.x ? kOwnSide : kOtherSide;
    light(blow + "/field", {std::lerp(side.x, place.x, .3), side.y});
    look(chestAt(place), kNear, .2);
}

void SkillMoment::f_Hit(const std::string& blow, Point place) {
    light(blow + "/impact", chestAt(place));
    Movement::tint(*dusk_, kGlare, kNight, {.seconds = .2, .curve = Curve::EaseIn, .gameTime = true});
}

void SkillMoment::f_End() {
    const Pace soon{.seconds = .2, .gameTime = true};
    Movement::alpha(*lights_, 1, 0, soon);
    Movement::alpha(*panels_, 0, 1, soon);
    darken(0, .25).onFinish(Callback<>(this, [this] { setConcerned({}); }));
    look(kMiddle, 1, .25);
    if (cut_) cut_->destroy();
}

void SkillMoment::setConcerned(std::vector<RoleControl*> roles) {
    for (auto* role : concerned_) role->f_StandOut(false);
    concerned_ = std::move(roles);
    for (auto* role : concerned_) role->f_StandOut(true);
}

// They are all made for who looks to the right.
void SkillMoment::light(const std::string& effect, Point at) const {
    const double aside = at.x - kMiddle.x;
    Effect::create(effect, lights_, {hero_->m_IsFoe() ? -aside : aside, at.y - kMiddle.y}, 1, 1.4);
}

// The nearer it is, the more it turns to that place, as far as the field reaches.
void SkillMoment::look(Point at, double nearness, double seconds) const {
    const auto turn = [=](double to, double middle) {
        return 2 * (1 - nearness) * std::clamp(to - middle, -middle / 2, middle / 2);
    };
    const Pace pace{.seconds = seconds, .curve = Curve::EaseOut, .gameTime = true};
    Movement::scale(*view_, view_->scale(), nearness, pace);
    Movement::position(*view_, view_->position(), {turn(at.x, kMiddle.x), turn(at.y, kMiddle.y)}, pace);
}

Movement& SkillMoment::darken(double to, double seconds) const {
    return Movement::alpha(*dusk_, dusk_->alpha(), to, {.seconds = seconds, .gameTime = true});
}
