#pragma once
#include <array>

#include "core/ui/SubPanelBase.h"
#include "heroes/ClothArrayData.h"
#include "toolkit/RoleLook.h"

// A battlefield on which the player drags six heroes to their spots: who comes to another's changes places
// with him. Its widget is a `HeroField`.
class HeroField : public SubPanelBase {
public:
    static constexpr int kPlaces = 6;
    using Order = ClothArrayData::Order;  // which of them, from 0, stands on each spot

    // Who is let go beside all spots goes back, unless `left` takes him away.
    explicit HeroField(UIView& parent, Callback<int> left = nullptr)
        : SubPanelBase(parent), left_(std::move(left)) {}

    const Order& f_GetOrder() const { return order_; }
    void f_SetOrder(const Order& order);  // unless he holds one of them: what he is doing counts
    void f_SetHero(int hero, const RoleLook& look, int quality);
    int f_GetHeroAt(Point onScreen) const;  // whose spot is there, or -1

private:
    void f_Init() override;
    void lift(int hero);
    void drag(int hero, const InputEvent& event);
    void drop(int hero);

    int spotAt(Point place) const;
    int spotOf(int hero) const;
    void light();
    void arrange(double seconds);

    Callback<int> left_;
    Order order_;
    std::array<Ref<SceneObject>, kPlaces> spots_;
    std::array<Ref<SceneObject>, kPlaces> roles_;
    int held_ = -1;            // who is under the finger,
    int from_ = 0, over_ = 0;  // the spot that he comes from, and where he would go
};
