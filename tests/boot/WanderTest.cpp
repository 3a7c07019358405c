/*
 * Plays a new role into the main menu, lets a Wanderer touch things sixty times and reports each
 * fault it has found as a failure.
 */
#include "boot/PlayFixture.h"
#include "tools/Wanderer.h"

namespace {
TEST_F(PlayFixture, WhoeverTouchesAnythingGoesOnPlaying) {
    servers->set("level=70");
    app.resize(640, 360);  // is drawn at once
    logIn("minh");
    ASSERT_TRUE(choosesRole());
    touch("CreateRolePage/BtnBeginGame");
    ASSERT_TRUE(until([] { return isOpen("MainMenu") && !isOpen("LoadingPage"); }));
    // Its condition never holds, so until() just lets the time pass.
    const auto wait = [this](double seconds) { until([] { return false; }, seconds); };
    Wanderer wanderer(*servers, wait, 1);
    for (int touches = 0; touches < 60; ++touches) wanderer.touch();
    for (const auto& [fault, found] : wanderer.f_GetFaults()) ADD_FAILURE() << fault << found.first;
}
}  // namespace
