#include "look/Effect.h"

#include "engine/Log.h"
#include "engine/MainLoop.h"
#include "engine/Movement.h"
#include "engine/qt/SceneBridge.h"
#include "look/LookTable.h"
#include "look/lights/LightPainter.h"
#include "look/lights/LightShow.h"

namespace {
// What the table says of an effect; one of its animations may have a line of its own.
struct Recipe {
    const LightShow* show = &LightShow::find("glow");
    std::array<QColor, 2> colours{"#ffe8b0", "#ffffff"};
    bool known = false;

    static Recipe of(const std::string& effect, const std::string& animation) {
        static const auto table = readLookTable("effects");
        const auto name = QString::fromStdString(effect);
        auto row = table.find(name + '/' + QString::fromStdString(animation));
        if (row == table.end()) row = table.find(name);
        if (row == table.end()) return {};
        const auto& fields = row->second;
        return {&LightShow::find(fields.value(1).toStdString()), {fields.value(2), fields.value(3)}, true};
    }
};

Point fromMiddle(const SceneObject& parent, Point at) {
    return {parent.size().x / 2 + at.x, parent.size().y / 2 + at.y};
}

struct NumberLook {
    const char *light, *deep;
    double size, first;  // how large it is in the end, and so many times that in the beginning
};
constexpr NumberLook kNumbers[]{{"#ffd23f", "#f0741c", 1.1, .3},
                                {"#ff7a4a", "#d8201a", 1.6, 1.8},
                                {"#8ef06a", "#2f9c3a", 1.1, .3},
                                {"#c8dcf0", "#6f8cb0", .9, .3}};

Cels& cels(const Effect& effect) { return static_cast<Cels&>(*effect.object().item()); }
}  // namespace

Ref<Effect> Effect::create(const std::string& name, const Ref<SceneObject>& parent, Point at, double scale,
                           double seconds) {
    const auto recipe = Recipe::of(name, "");
    if (!recipe.known) logWarning("there is no effect {}", name);
    const auto object = SceneObject::of(new Cels(parent->item()));
    object->setName(name);
    object->setPosition(fromMiddle(*parent, at));
    object->setScale(scale);
    auto& effect = object->add<Effect>(name);
    effect.play("animation", recipe.show->stays());
    if (seconds > 0)
        MainLoop::instance().once("the end of an effect", seconds,
                                  Callback<>(object.get(), &SceneObject::destroy));
    return &effect;
}

double Effect::lengthOf(const std::string& animation) const {
    return Recipe::of(name_, animation).show->seconds();
}

void Effect::switched() {
    const auto recipe = Recipe::of(name_, tracks()[0].now.name);
    show_ = recipe.show;
    seconds_ = 0;
    cels(*this).setPictures(recipe.show->pictures(recipe.colours));
}

// A glow goes on shining when its animation is through.
void Effect::show(double passed) {
    const bool isFirst = std::exchange(seconds_, seconds_ + passed) == 0;
    const auto& scene = SceneBridge::instance();
    const bool isDue = show_->breathes() ? scene.onBreath() : !show_->drifts() || scene.onPulse();
    if (!isDue && !isFirst) return;
    const auto* above = object().item()->parentItem();
    const QSizeF room = above->size().isEmpty() ? QSizeF(108, 108) : above->size();
    cels(*this).show(tracks()[0].now.name.empty() ? std::vector<Cels::Cel>() : show_->at(seconds_, room));
}

void Effect::prepare(const std::string& name) {
    const auto recipe = Recipe::of(name, "");
    recipe.show->prepare(recipe.colours);
}

void Effect::prepare(Number kind) {
    const auto& look = kNumbers[static_cast<std::size_t>(kind)];
    paintNumber("0123456789", look.light, look.deep);
}

void Effect::number(const std::string& text, Number kind, const Ref<SceneObject>& parent, Point at,
                    double scale) {
    const auto& [light, deep, usual, first] = kNumbers[static_cast<std::size_t>(kind)];
    const double size = usual * scale;
    auto* item = new Cels(parent->item());
    item->setPictures({paintNumber(QString::fromStdString(text), light, deep)});
    item->show({{0, {}}});
    const auto object = SceneObject::of(item);
    object->setName("Number");
    object->setDepth(1);
    Movement::scale(*object, size * first, size,
                    {.seconds = .25, .curve = Curve::Overshoot, .gameTime = true});
    Movement::position(*object, fromMiddle(*parent, at), fromMiddle(*parent, {at.x, at.y - 90}),
                       {.seconds = .95, .curve = Curve::EaseOut, .gameTime = true});
    Movement::alpha(*object, 1, 0, {.seconds = .3, .delay = .65, .gameTime = true})
        .onFinish(Callback<>(object.get(), &SceneObject::destroy));
}
