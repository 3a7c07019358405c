#include "battle/RoleControl.h"

#include <algorithm>

#include "core/res/AudioManager.h"
#include "engine/MainLoop.h"
#include "look/Effect.h"

namespace {
constexpr double kWidth = 1920;
constexpr ColourMatrix kFlash{{{.4F, 0, 0, .6F}, {0, .4F, 0, .6F}, {0, 0, .4F, .6F}, {0, 0, 0, 1}}};

// Lanes lie below each other, and the middle one begins half a place farther in: nobody stands right behind
// another one, and what stands above a head has the gap there. The defender stands as in a mirror.
Point homeOf(int place) {
    const int lane = place % 3, row = place % 6 / 3;
    const double x = (lane == 1 ? 800 : 605) - 390 * row;
    return {place < 6 ? x : kWidth - x, 515.0 + 220 * lane};
}
}  // namespace

RoleControl& RoleControl::f_Create(const FightRoleMsg& role, FightRole who, const Ref<SceneObject>& field,
                                   const Ref<SceneObject>& panels) {
    const auto object = SceneObject::create("GamePrefab/Role", field);
    auto& control = object->add<RoleControl>();
    control.who_ = std::move(who);
    control.isFoe_ = role.place >= 6;
    control.home_ = homeOf(role.place);
    object->set("model", std::to_string(control.who_.look.model));
    object->set("quality", control.who_.quality);
    object->set("flip", control.isFoe_);
    object->setScale(kSize);
    control.model_ = &object->add<Model>();
    control.model_->play("Stand", true);
    control.panel_ = &SceneObject::create("UI/UIPrefab/BattleScene/HP", panels)->add<HpMpPanel>();
    control.panel_->f_Init(control.who_, role.maxHp, control.isFoe_);
    control.f_Settle();
    return control;
}

void RoleControl::f_Show(const FightState::Role& now) {
    isThere_ = now.f_Stands();
    panel_->f_Show(now);
}

void RoleControl::move(Point from, Point to, Pace pace) {
    pace.gameTime = true;
    setDepth(std::max(from.y, to.y));
    // Where he is going he may stand behind others.
    Movement::position(object(), from, to, pace).onFinish(Callback<>(this, [=, this] { setDepth(to.y); }));
    Movement::position(panel_->object(), from, to, pace);
}

void RoleControl::setDepth(double y) {
    constexpr double kBeforeDusk = 3000;  // which lies at 2000: BattleMain.qml
    object().setDepth(standsOut_ ? y + kBeforeDusk : y);
}

void RoleControl::stir(double after) {
    MainLoop::instance().once("dust", after, Callback<>(this, [this] {
                                  const auto field = object().parent();
                                  const auto [x, y] = object().position();
                                  const Point at{x - field->size().x / 2, y - field->size().y / 2};
                                  Effect::create("dust", field, at, kSize, .6)->object().setDepth(y + 1);
                              }));
}

void RoleControl::f_StandOut(bool stands) {
    standsOut_ = stands;
    panel_->object().set("standsOut", stands);
    setDepth(object().position().y);
}

void RoleControl::grow(double to) {
    Movement::scale(object(), object().scale(), kSize * to, {.seconds = .25, .gameTime = true});
}

void RoleControl::fade(double to, Pace pace) {
    pace.gameTime = true;
    Movement::alpha(object(), object().alpha(), to, pace);
    Movement::alpha(panel_->object(), panel_->object().alpha(), to, {.seconds = .3, .gameTime = true});
}

void RoleControl::f_Enter(double seconds) {
    f_Settle();
    model_->play("Run");
    model_->queue("Run");
    model_->queue("Stand", true);
    move({home_.x + (isFoe_ ? 900 : -900), home_.y}, home_, {.seconds = seconds, .curve = Curve::EaseOut});
}

void RoleControl::f_Leave() { fade(0, {.seconds = .3}); }

void RoleControl::f_StepTo(Point place, double seconds) {
    model_->play("Run", true);
    stir();
    move(object().position(), place, {.seconds = seconds, .curve = Curve::EaseInOut});
}

void RoleControl::f_StepBack(double seconds) {
    grow(1);
    if (f_IsHome() || !isThere_) return;
    model_->play("Leap");
    model_->queue("Stand", true);
    move(object().position(), home_, {.seconds = seconds, .curve = Curve::EaseOut});
    stir(seconds);
}

double RoleControl::f_Strike(bool isSkill) {
    const char* name = isSkill ? "Skill" : "Attack";
    model_->play(name);
    model_->queue("Stand", true);
    if (isSkill) grow(1.2);
    return model_->strikes(name);
}

void RoleControl::f_Suffer(bool isCritical, bool isSkill) {
    model_->play(isSkill ? "Thrown" : "Hit");
    model_->queue("Stand", true);
    stir(isSkill ? .4 : .05);
    if (!isCritical) return;
    model_->setColours(kFlash);
    MainLoop::instance().once("the end of a flash", .1,
                              Callback<>(this, [this] { model_->setColours(ColorMatrixTools::normal); }));
}

void RoleControl::f_Dodge() {
    model_->play("Dodge");
    model_->queue("Stand", true);
}

void RoleControl::f_Fall() {
    constexpr double kLies = .7;       // seconds until he does
    constexpr double kStaggers = 130;  // forward, or he would fall out of the picture
    model_->play("Death");
    move(object().position(), {home_.x + (isFoe_ ? -kStaggers : kStaggers), home_.y},
         {.seconds = kLies, .curve = Curve::EaseOut});
    stir(kLies);
    MainLoop::instance().once(
        "a fall", kLies, Callback<>(this, [] { AudioManager::GetInstance().f_PlayAudioEffect("Fall"); }));
    Effect::create("fallen", &object(), {}, 1, 1.3);
    fade(0, {.seconds = .5, .delay = 1.1});
}

void RoleControl::f_Cheer() { model_->play("Victory", true); }

void RoleControl::f_GiveWay(bool gives) {
    givesWay_ = gives;
    for (const auto& [part, hidden] : {std::pair(&object(), .25), std::pair(&panel_->object(), 0.)})
        Movement::alpha(*part, part->alpha(), gives ? hidden : 1, {.seconds = .15, .gameTime = true});
}

void RoleControl::f_Settle() {
    givesWay_ = false;
    model_->play("Stand", true);
    model_->setColours(ColorMatrixTools::normal);
    move(home_, home_, {.seconds = 0});
    grow(1);
    const double alpha = isThere_ ? 1 : 0;
    for (auto* part : {&object(), &panel_->object()}) Movement::alpha(*part, alpha, alpha, {.seconds = 0});
}
