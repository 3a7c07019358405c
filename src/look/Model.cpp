#include "look/Model.h"

#include <cmath>

#include "engine/qt/SceneBridge.h"
#include "look/heroes/Figure.h"

namespace {
// An archer attacks in another way than a swordsman.
const Motion* motionOf(const Figure& figure, const std::string& name) {
    const auto* own = Motion::find(name + '-' + weaponUse(figure.look().weapon));
    return own ? own : Motion::find(name);
}
}  // namespace

Ref<Model> Model::create(int id, const Ref<SceneObject>& parent) {
    const auto hero = SceneObject::create("look/Hero", parent);
    hero->set("model", std::to_string(id));
    return &hero->add<Model>();
}

void Model::onCreate() {
    figure_ = qobject_cast<Figure*>(object().item());
    if (!figure_) throw std::logic_error(object().name() + " is no hero");
    Animation::onCreate();
}

void Model::setColours(const ColourMatrix& colours) { figure_->setColours(colours); }

std::string Model::weapon() const { return weaponUse(figure_->look().weapon); }

double Model::strikes(const std::string& name) const {
    const auto* motion = motionOf(*figure_, name);
    return motion ? motion->strikes() : 0;
}

double Model::lengthOf(const std::string& name) const {
    const auto* motion = motionOf(*figure_, name);
    return motion ? motion->seconds() : 0;
}

void Model::switched() { figure_->easeOver(); }

void Model::show(double passed) {
    const bool breathes = std::ranges::all_of(
        tracks(), [](const Track& track) { return track.now.name.empty() || track.now.name == "Stand"; });
    passed_ += passed;
    if (breathes && !figure_->easesOver() && !SceneBridge::instance().onBreath()) return;
    Pose pose{};
    for (const auto& track : tracks())
        if (const auto* motion = motionOf(*figure_, track.now.name))
            motion->apply(pose, track.now.loop ? std::fmod(track.now.at, track.now.length) : track.now.at);
    figure_->setPose(pose, std::exchange(passed_, 0));
}
