/*
 * Shows six heroes on six spots and lets one at a time be dragged to another. order_ maps each
 * spot to a hero, and changes while he is still in the air; held_, from_ and over_ describe the
 * drag. lift sets them, drag swaps, and drop lets arrange move him to his spot.
 */
#include "heroes/HeroField.h"

#include <cmath>

#include "core/res/AudioManager.h"
#include "engine/Movement.h"
#include "look/Model.h"

void HeroField::f_Init() {
    for (int i = 0; i < kPlaces; ++i) {
        spots_[i] = f_GetObject("Spot" + std::to_string(i));
        roles_[i] = f_GetObject("Role" + std::to_string(i));
        UIPart role(*roles_[i], *this);
        role.f_RegInputEvent("Model", InputEvent::DragStart, &HeroField::lift, i);
        role.f_RegInputEvent("Model", InputEvent::Drag, &HeroField::drag, i);
        role.f_RegInputEvent("Model", InputEvent::DragEnd, &HeroField::drop, i);
    }
}

void HeroField::f_SetOrder(const Order& order) {
    // A new order during a drag would clash with from_ and over_, which drag uses to undo its
    // swaps.
    if (held_ >= 0) return;
    order_ = order;
    arrange(0);
}

void HeroField::f_SetHero(int hero, const RoleLook& look, int quality) {
    UIPart role(*roles_[hero], *this);
    role.f_SetRole("Model", look);
    role.f_Set("Model", "quality", quality);
}

int HeroField::f_GetHeroAt(Point onScreen) const {
    // The points (0,0) and (1,1) give offset and scale. If x becomes 100 and 102, a screen x of
    // 300 is 100 on the field.
    const auto origin = root_->onScreen(), unit = root_->onScreen({1, 1});
    const int spot = spotAt(
        {(onScreen.x - origin.x) / (unit.x - origin.x), (onScreen.y - origin.y) / (unit.y - origin.y)});
    return spot < 0 ? -1 : int{order_[spot]};
}

void HeroField::lift(int hero) {
    if (held_ >= 0) return;  // another finger
    held_ = hero;
    from_ = over_ = spotOf(hero);
    roles_[hero]->setDepth(5000);
    Movement::scale(*roles_[hero], 1, 1.2, {.seconds = 0.12, .curve = Curve::EaseOut});
    if (auto* model = roles_[hero]->find("Model")->get<Model>()) model->play("Run", true);
    light();
}
// The others make room while he is still in the air.
void HeroField::drag(int hero, const InputEvent& event) {
    if (held_ != hero) return;
    auto& role = *roles_[hero];
    const auto [x, y] = role.position();
    role.setPosition({x + event.delta.x / root_->scale(), y + event.delta.y / root_->scale()});
    // Away from all spots he counts as back where he came from.
    const int spot = spotAt(role.position()), over = spot < 0 ? from_ : spot;
    if (over == over_) return;
    // The first swap undoes the last one, so only two heroes ever trade places. From 0 1 2 3 4 5,
    // hero 0 over spot 2 gives 2 1 0 3 4 5, and then over spot 4 gives 4 1 2 3 0 5.
    std::swap(order_[over_], order_[from_]);
    std::swap(order_[over], order_[from_]);
    over_ = over;
    light();
    arrange(0.18);
}
void HeroField::drop(int hero) {
    if (held_ != hero) return;
    // Has to come before arrange, which leaves out the held hero.
    held_ = -1;
    Movement::scale(*roles_[hero], 1.2, 1, {.seconds = 0.18, .curve = Curve::EaseIn});
    if (auto* model = roles_[hero]->find("Model")->get<Model>()) model->play("Stand", true);
    AudioManager::GetInstance().f_PlayAudioButtle();
    if (spotAt(roles_[hero]->position()) < 0) left_(hero);
    light();
    arrange(0.18);
}

int HeroField::spotOf(int hero) const {
    return static_cast<int>(std::ranges::find(order_, hero) - order_.begin());
}
int HeroField::spotAt(Point place) const {
    int found = -1;
    double least = 260;  // further away he isn't meant to go there
    for (int i = 0; i < kPlaces; ++i) {
        const auto spot = spots_[i]->position();
        const double way = std::hypot(spot.x - place.x, spot.y - place.y);
        if (way < least) least = way, found = i;
    }
    return found;
}
void HeroField::light() {
    for (int i = 0; i < kPlaces; ++i) spots_[i]->set("checked", held_ >= 0 && i == over_);
}
void HeroField::arrange(double seconds) {
    for (int i = 0; i < kPlaces; ++i) {
        const int hero = order_[i];
        if (hero == held_ || hero >= kPlaces) continue;
        auto& role = *roles_[hero];
        const auto spot = spots_[i]->position();
        // Heroes with a greater y get a greater depth.
        role.setDepth(spot.y);
        Movement::position(role, seconds > 0 ? role.position() : spot, spot,
                           {.seconds = seconds, .curve = Curve::EaseOut});
    }
}
