/*
 * Shows the lineup as a ring that can be turned, and one chosen hero beside it. f_Show fills the
 * places by position in the lineup, while arrange alone decides where they stand, from turned_. A
 * drag moves turned_ directly through pull; letGo then sets target_, and onStep carries the ring
 * there. While turning_ is set, pulls are ignored, so finger and movement don't both change
 * turned_.
 */
#include "ui/HeroRing.h"

#include <cmath>

#include "core/data/UserData.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "heroes/CardPool.h"
#include "heroes/LineUpParams.h"
#include "heroes/TeamPool.h"
#include "look/Effect.h"
#include "toolkit/RoleLook.h"

namespace {
// A drag of 250 turns the ring by a quarter of a place.
constexpr double kPullForAPlace = 1000;
constexpr double kStep = 0.05;  // of the way to the next place

// The places one after another as the ring turns to the right, from the front one on. Who stands behind looks
// through between two others, so that nobody is hidden.
struct Place {
    double x, y, scale;
};
constexpr std::array<Place, 6> kRing{
    {{0, 0, 1}, {430, -125, .88}, {634, -300, .72}, {215, -300, .72}, {-215, -300, .72}, {-430, -125, .88}}};
// Where in the ring each position of the lineup begins: the strongest stand in front.
constexpr std::array kStart{0, 5, 1, 4, 2, 3};

// Mixes the two places between which a turn lies. At -0.25 the whole part is -1, which wraps to
// place 5, and the rest is 0.75, so x is -430 + 0.75 * 430 = -107.5.
Place placeAt(double turn) {
    const double whole = std::floor(turn), part = turn - whole;
    // Rounding down keeps the index within 0 to 5 for negative turns too, where % would give a
    // negative rest.
    const auto index = [](double at) { return static_cast<std::size_t>(at - 6 * std::floor(at / 6)); };
    const auto &from = kRing[index(whole)], &to = kRing[index(whole + 1)];
    return {std::lerp(from.x, to.x, part), std::lerp(from.y, to.y, part),
            std::lerp(from.scale, to.scale, part)};
}

const CardPoolDT* heroAt(int position) { return DataPool::m_TeamPool->f_GetFormationPosCardPoolDT(position); }

void showHero(UIPart& place, const CardPoolDT* hero) {
    place.f_SetRole("Model", hero ? f_GetLook(*hero) : RoleLook{});
    if (hero && hero->m_CardDT()) place.f_Set("Model", "quality", hero->m_CardDT()->iImportant);
}

std::string nameOf(const CardPoolDT& hero) {
    if (hero.f_IsRole()) return DataPool::m_UserData->m_szRoleName;
    return hero.m_CardDT() ? std::string(hero.m_CardDT()->szName) : "";
}
}  // namespace

void HeroRing::f_Init() {
    // The heroes and the empty places take drags as well as the slide area, so a pull may begin on
    // any of them.
    const auto turns = [](UIPart& part, std::string_view widget) {
        part.f_RegInputEvent(widget, InputEvent::Drag, &HeroRing::pull);
        part.f_RegInputEvent(widget, InputEvent::DragEnd, &HeroRing::letGo);
    };
    turns(*this, "BtnSlide");
    for (int i = 0; i < kPlaces; ++i) {
        places_[i] = f_GetObject("ModelPoint/Model" + std::to_string(i));
        Effect::create("main_shanguang_01", places_[i]->find("Particle"));
        UIPart place(*places_[i], *this);
        for (const auto* widget : {"Model", "TouchEnter"}) {
            place.f_RegClickEvent(widget, &HeroRing::OnModelClick, i);
            turns(place, widget);
        }
    }
    f_RegClickEvent("Btn_ChangeRole", &HeroRing::f_ChangeDisplayRole);
    f_ShowOn(UIMessageDef::UI_UPDATE_MODELINFOR);
}

void HeroRing::f_Show() {
    for (int i = 0; i < kPlaces; ++i) {
        UIPart place(*places_[i], *this);
        const auto* hero = heroAt(i);
        showHero(place, hero);
        place.f_Set("Model", "name", hero ? nameOf(*hero) : "");
        // The first position is open from the start and has no system to ask for.
        const bool isOpen = i == 0 || f_GetIsOpensystem(f_GetTeamPosSystem(i));
        place.f_SetActive("TouchEnter", !hero);
        place.f_SetActive("Particle", hero && hero->m_iLvAwaken > 1);
        place.f_SetSprite("Sign", isOpen ? "Icon_Plus" : "Icon_Lock");
        place.f_SetText("LabelTouchLineUp",
                        isOpen ? "Xếp tướng" : tr(8, f_GetSysOpenLevel(f_GetTeamPosSystem(i))));
    }
    UIPart beside(*f_GetObject("ModelPoint_New"), *this);
    showHero(beside, heroAt(displayRole));
    arrange();
}

void HeroRing::OnModelClick(int position) {
    // A position that is still locked doesn't open the lineup.
    if (position == 0 || f_CheckIsOpensystem(f_GetTeamPosSystem(position), 1))
        mParentUI.f_OpenOver(LineUpPageParam{position});
}

// To the next one of the lineup who is there.
void HeroRing::f_ChangeDisplayRole() {
    // Position 0 ends the search even if nobody stands there, otherwise an empty lineup would loop
    // forever. From 2, with 3 to 5 empty, it comes to 0.
    do displayRole = (displayRole + 1) % kPlaces;
    while (!heroAt(displayRole) && displayRole != 0);
    f_Show();
}

void HeroRing::pull(const InputEvent& drag) {
    if (turning_) return;
    pulled_ += drag.delta.x;
    turned_ += drag.delta.x / kPullForAPlace;
    arrange();
}

// It never springs back, but goes on to the next place.
void HeroRing::letGo() {
    // A mere touch, or a pull that came back to where it began, leaves the ring as it is.
    if (pulled_ == 0) return;
    // The sum of the pull gives the direction: let go at 0.25 after a pull to the right, the ring
    // goes on to 1; at -0.25 after one to the left, to -1.
    target_ = std::exchange(pulled_, 0) > 0 ? std::floor(turned_) + 1 : std::ceil(turned_) - 1;
    turning_ = true;
}

void HeroRing::onStep() {
    if (!turning_) return;
    const double left = target_ - turned_;
    turning_ = std::abs(left) > kStep;
    // The last piece, no longer than a step, is set to target_ exactly; full steps could swing
    // around it without end.
    turned_ = turning_ ? turned_ + std::copysign(kStep, left) : target_;
    arrange();
}

void HeroRing::arrange() {
    for (std::size_t i = 0; i < kPlaces; ++i) {
        // turned_ isn't brought back into 0 to 6; placeAt does the wrapping.
        const auto [x, y, scale] = placeAt(kStart[i] + turned_);
        places_[i]->setPosition({x, y});
        places_[i]->setScale(scale);
        // Depth follows y, from 0 in front to -300 at the back, and has to change with it as
        // heroes pass each other.
        places_[i]->setDepth(y);
    }
}
