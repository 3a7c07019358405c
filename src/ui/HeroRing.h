#pragma once
#include <array>

#include "core/ui/SubPanelBase.h"

// The lineup in the middle of the main menu: six places in a ring, which a finger turns. One hero more stands
// beside it, whom the player chooses.
class HeroRing : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    static constexpr int kPlaces = 6;

    void f_Init() override;
    void f_Show() override;
    void onStep() override;
    void OnModelClick(int position);
    void f_ChangeDisplayRole();

    void pull(const InputEvent& drag);
    void letGo();
    void arrange();

    std::array<Ref<SceneObject>, kPlaces> places_;  // by position in the lineup
    int displayRole = 0;

    double turned_ = 0;  // to the right, in places
    double pulled_ = 0;  // since the finger came down
    double target_ = 0;  // where the ring goes by itself
    bool turning_ = false;
};
