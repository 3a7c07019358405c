/*
 * Counts frames and, each time updateInterval has passed, writes the rate and the chosen counts to
 * the label. The main loop calls count() every frame; f_GetText() then walks the scene, but only
 * if a line other than the frame rate is shown, since that walk visits the whole active tree.
 */
#include "framework/unused/zqGameStatic.h"

#include <fmt/format.h>

#include "look/Effect.h"
#include "look/Model.h"

namespace {
// Each joint of a hero and each spark of an effect is a picture on a mesh of its own.
struct Drawn {
    std::size_t joints = 0, sparks = 0;

    void add(const SceneObject& object) {
        // Leaves out everything below an inactive object too, as the walk ends here.
        if (!object.active()) return;
        if (const auto* hero = object.get<Model>()) joints += hero->pictures();
        if (const auto* effect = object.get<Effect>()) sparks += effect->pictures();
        for (const auto& child : object.children()) add(*child);
    }
};
// A picture is a rectangle of two triangles, so 10 pictures make 40 vertices and 20 triangles.
constexpr int kVertices = 4, kTriangles = 2;
}  // namespace

void zqGameStatic::onCreate() {
    since_ = MainLoop::instance().realTime();
    MainLoop::instance().everyFrame("the frame rate", Callback<>(this, &zqGameStatic::count));
}

void zqGameStatic::count() {
    ++frames_;
    const double now = MainLoop::instance().realTime();
    if (now - since_ < updateInterval) return;
    // Divides by the time that really passed, not by the interval: 20 frames in 0.4 seconds are 50
    // a second. The exchange starts the next count at 0.
    object().setText(f_GetText(std::exchange(frames_, 0) / (now - since_)));
    since_ = now;
}

std::string zqGameStatic::f_GetText(double rate) const {
    Drawn drawn;
    if (isPaticleCountShown || isVerticesShown || isTrianglesShown || isMeshesShown)
        drawn.add(*SceneObject::root());
    const auto meshes = drawn.joints + drawn.sparks;
    // A hidden line stays as an empty one, so the others keep their places on the label.
    const auto line = [](bool isShown, const std::string& text) { return (isShown ? text : "") + '\n'; };
    return line(isFpsShown, fmt::format("FPS: {:.2f}", rate)) +
           line(isPaticleCountShown, fmt::format("Paticle count: {}", drawn.sparks)) +
           line(isVerticesShown, fmt::format("vertices: {}", kVertices * meshes)) +
           line(isTrianglesShown, fmt::format("triangles: {}(m: {}; s: {})", kTriangles * meshes,
                                              kTriangles * drawn.sparks, kTriangles * drawn.joints)) +
           line(isMeshesShown, fmt::format("meshes: {}", meshes));
}
