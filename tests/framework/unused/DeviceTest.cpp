/*
 * Runs the frame-rate label and the device report inside a test scene. The label's text is
 * compared after fixed steps of app time, first with the frame rate alone, then with counts for a
 * model and an effect in the scene.
 */
#include "TestApp.h"
#include "framework/unused/MobileTools.h"
#include "framework/unused/zqGameStatic.h"
#include "look/Effect.h"
#include "look/Model.h"

namespace {
using Device = SceneFixture;

TEST_F(Device, TellsWhatItIsAndHowFastItDraws) {
    const auto label = make("Label { objectName: \"Rate\" }");
    auto& shown = label->add<zqGameStatic>();
    // Still empty after 0.28 s and filled by 0.32 s, so each 0.32 s step below is long enough for
    // fresh text.
    app.advance(0.28);
    EXPECT_EQ(label->text(), "");
    app.advance(0.04);
    EXPECT_EQ(label->text(), "FPS: 50.00\n\n\n\n\n");

    const auto hero = Model::create(12031, SceneObject::root());
    shown.isFpsShown = false;
    shown.isPaticleCountShown = shown.isVerticesShown = shown.isTrianglesShown = shown.isMeshesShown = true;
    app.advance(0.02);
    EXPECT_TRUE(app.shoot(folder / "hero.png"));  // waits until he has been drawn
    app.advance(0.32);
    const auto joints = hero->pictures();
    EXPECT_GT(joints, 5U);
    // Each picture counts as four vertices and two triangles: 6 joints would give 24 and 12.
    EXPECT_EQ(label->text(),
              fmt::format("\nPaticle count: 0\nvertices: {}\ntriangles: {}(m: 0; s: {})\nmeshes: {}\n",
                          4 * joints, 2 * joints, 2 * joints, joints));
    Effect::create("huishou_fenjie_01", SceneObject::root());
    app.advance(0.32);
    EXPECT_EQ(label->text().find("Paticle count: 0\n"), std::string::npos);

    const auto info = MobileTools::GetMobileInfo();
    for (const auto* property : {"\nOS: Linux", "\nGDN: ", "\nGMS: ", "\nGPUID: "})
        EXPECT_NE(info.find(property), std::string::npos) << info;
}
}  // namespace
