#include "battle/SkillMoment.h"

#include <algorithm>

#include "core/res/AudioManager.h"
#include "look/Effect.h"

namespace {
constexpr double kCross = .5;  // seconds in which he crosses the screen
constexpr Point kMiddle{960, 540};
constexpr Point kAlone{160, 60};  // the ground that somebody takes
constexpr auto kNight = "#12081c";
constexpr auto kGlare = "#fffbe8";

Point chestAt(Point ground) { return {ground.x, ground.y - RoleControl::kChest}; }
}  // namespace

SkillMoment::Area SkillMoment::Area::f_Around(const std::vector<Point>& places) {
    const auto [left, right] = std::ranges::minmax(places, {}, &Point::x);
    const auto [top, bottom] = std::ranges::minmax(places, {}, &Point::y);
    return {{(left.x + right.x) / 2, (top.y + bottom.y) / 2},
            {right.x - left.x + kAlone.x, bottom.y - top.y + kAlone.y}};
}

void SkillMoment::onCreate() {
    view_ = object().get<BattleView>();
    dusk_ = object().find("Dusk");
    lights_ = object().find("Lights");
    panels_ = object().find("HPPanel");
}

void SkillMoment::f_Expect(const RoleControl& hero, std::string_view skill) {
    if (next_ && expected_ == &hero && next_->text() == skill) return;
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
    panels_->set("dark", true);  // at once, for fading letters cost frames
}

void SkillMoment::f_Cross(std::string_view skill) {
    f_Expect(*hero_, skill);
    cut_ = std::exchange(next_, nullptr);
    AudioManager::GetInstance().f_PlayAudioEffect("Skill");
    cut_->find("Place")->child(0)->get<Model>()->play("Charge");
    Movement::number(
        *cut_, 0, 1,
        Callback<double>(cut_.get(), [cut = cut_.get()](double moment) { cut->set("moment", moment); }),
        {.seconds = kCross, .curve = Curve::Linear, .gameTime = true});
}

void SkillMoment::f_Gather(Point at) {
    light("gather", {chestAt(hero_->object().position()), {}});
    view_->f_MoveIn(chestAt(at), BattleView::kNearest, .7);
}

void SkillMoment::f_Prepare(const std::string& blow) {
    for (const auto* part : {"", "/field", "/impact"}) Effect::prepare(blow + part);
}

// What reaches only one is as great to him, and nothing is greater than what several do together.
void SkillMoment::f_Fill(const std::string& blow, Area area, bool isJoint) {
    light(blow + "/field", area, isJoint || area.size == kAlone ? 1.2 : 1);
    view_->f_MoveIn(area.f_Chest(), BattleView::kNearest, .2);
}

// Many stand so close that one is enough, and six large ones would cost frames.
void SkillMoment::f_Hit(const std::string& blow, const std::vector<Point>& places, bool flashes) {
    const bool isOne = places.size() == 1 || places.size() > 3;
    for (const auto place : isOne ? std::vector{Area::f_Around(places).middle} : places)
        light(blow + "/impact", {chestAt(place), {}}, isOne ? 1 : .6);
    if (flashes)
        Movement::tint(*dusk_, kGlare, kNight, {.seconds = .12, .curve = Curve::EaseOut, .gameTime = true});
}

void SkillMoment::f_End() {
    Movement::alpha(*lights_, 1, 0, {.seconds = .2, .gameTime = true});
    // Not before it is sure that the next skill doesn't follow at once.
    darken(0, .25, .15).onFinish(Callback<>(this, [this] {
        setConcerned({});
        panels_->set("dark", false);
    }));
    view_->f_MoveOut();
    if (cut_) cut_->destroy();
}

void SkillMoment::setConcerned(std::vector<RoleControl*> roles) {
    for (auto* role : concerned_) role->f_StandOut(false);
    concerned_ = std::move(roles);
    for (auto* role : concerned_) role->f_StandOut(true);
}

// They are all made for who looks to the right.
void SkillMoment::light(const std::string& effect, Area area, double size) const {
    const auto place = SceneObject::createGroup("Place", lights_);
    place->setSize(area.size);
    const double aside = area.middle.x - kMiddle.x;
    place->setPosition(
        {kMiddle.x + (hero_->m_IsFoe() ? -aside : aside) - area.size.x / 2, area.middle.y - area.size.y / 2});
    Effect::create(effect, place, {}, size, 1.4);
}

Movement& SkillMoment::darken(double to, double seconds, double delay) const {
    return Movement::alpha(*dusk_, dusk_->alpha(), to,
                           {.seconds = seconds, .delay = delay, .gameTime = true});
}
