#include <cmath>

#include "core/data/DataPool.h"
#include "core/res/AudioManager.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "engine/Model.h"
#include "engine/Movement.h"
#include "heroes/CardPoolDT.h"
#include "heroes/ClothArrayData.h"
#include "heroes/RoleLook.h"
#include "heroes/TeamPool.h"

namespace {
constexpr double kReach = 260;  // from a hero to the spot where he goes when he is let go

// Which hero stands where on the battlefield. One who is dragged to another's spot changes places with him.
class ClothArrayPage : public UIFramwork {
    static constexpr int kPlaces = 6;

    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnClose", &ClothArrayPage::leave}, {"Mask", &ClothArrayPage::leave}});
        for (int i = 0; i < kPlaces; ++i) {
            spots_[i] = f_GetObject("Spot" + std::to_string(i));
            roles_[i] = f_GetObject("Role" + std::to_string(i));
            UIPart role(*roles_[i], *this);
            role.f_RegInputEvent("Model", InputEvent::DragStart, &ClothArrayPage::lift, i);
            role.f_RegInputEvent("Model", InputEvent::Drag, &ClothArrayPage::drag, i);
            role.f_RegInputEvent("Model", InputEvent::DragEnd, &ClothArrayPage::drop, i);
        }
        f_ShowOn(UIMessageDef::UI_UPDATE_MODELINFOR);
    }
    void f_RegEvent() override {
        f_AddListener(UIMessageDef::UI_ClothArrayChanged, &ClothArrayPage::takeOrder);
        held_ = -1;
        takeOrder();
    }
    void takeOrder() {
        if (held_ >= 0) return;  // what he is doing counts
        order_ = DataPool::m_ClosethArrayData->m_aClothArrayTeamPoolID();
        arrange(0);
    }
    void f_Show() override {
        for (int i = 0; i < kPlaces; ++i) {
            const auto* hero = DataPool::m_TeamPool->f_GetFormationPosCardPoolDT(i);
            UIPart role(*roles_[i], *this);
            role.f_SetRole("Model", hero ? f_GetLook(*hero) : RoleLook{});
            if (hero && hero->m_CardDT()) role.f_Set("Model", "quality", hero->m_CardDT()->iImportant);
        }
    }

    void lift(int place) {
        if (held_ >= 0) return;  // another finger
        held_ = place;
        from_ = over_ = spotOf(place);
        roles_[place]->setDepth(5000);
        Movement::scale(*roles_[place], 1, 1.2, {.seconds = 0.12, .curve = Curve::EaseOut});
        if (auto* model = roles_[place]->find("Model")->get<Model>()) model->play("Run", true);
        light();
    }
    // The others make room while he is still in the air.
    void drag(int place, const InputEvent& event) {
        if (held_ != place) return;
        auto& role = *roles_[place];
        const auto [x, y] = role.position();
        role.setPosition({x + event.delta.x, y + event.delta.y});
        const int over = nearest(role.position());
        if (over == over_) return;
        std::swap(order_[over_], order_[from_]);
        std::swap(order_[over], order_[from_]);
        over_ = over;
        light();
        arrange(0.18);
    }
    void drop(int place) {
        if (held_ != place) return;
        held_ = -1;
        Movement::scale(*roles_[place], 1.2, 1, {.seconds = 0.18, .curve = Curve::EaseIn});
        if (auto* model = roles_[place]->find("Model")->get<Model>()) model->play("Stand", true);
        AudioManager::GetInstance().f_PlayAudioButtle();
        light();
        arrange(0.18);
    }

    int spotOf(int place) const {
        return static_cast<int>(std::ranges::find(order_, place) - order_.begin());
    }
    int nearest(Point at) const {
        int found = from_;
        double least = kReach;
        for (int i = 0; i < kPlaces; ++i) {
            const auto spot = spots_[i]->position();
            const double way = std::hypot(spot.x - at.x, spot.y - at.y);
            if (way < least) least = way, found = i;
        }
        return found;
    }
    void light() {
        for (int i = 0; i < kPlaces; ++i) spots_[i]->set("checked", held_ >= 0 && i == over_);
    }
    void arrange(double seconds) {
        for (int i = 0; i < kPlaces; ++i) {
            const int place = order_[i];
            if (place == held_ || place >= kPlaces) continue;
            auto& role = *roles_[place];
            const auto spot = spots_[i]->position();
            role.setDepth(spot.y);
            Movement::position(role, seconds > 0 ? role.position() : spot, spot,
                               {.seconds = seconds, .curve = Curve::EaseOut});
        }
    }

    void leave() {
        auto& known = *DataPool::m_ClosethArrayData;
        if (order_ != known.m_aClothArrayTeamPoolID()) known.CommitData(order_);
        f_Close();
        uiMessages().f_Broadcast(UIMessageDef::UI_ClothArrayPage_CLOSE);
    }

    ClothArrayData::Order order_;
    std::array<Ref<SceneObject>, kPlaces> spots_;  // of the battlefield
    std::array<Ref<SceneObject>, kPlaces> roles_;  // by their place in the lineup
    int held_ = -1;                                // who is under the finger,
    int from_ = 0, over_ = 0;                      // the spot that he comes from, and where he would go
};

const PageOf<ClothArrayPage> page(UIPageName::ClothArrayPage);
}  // namespace
