#include "TestApp.h"
#include "framework/unused/MobileTools.h"
#include "framework/unused/zqGameStatic.h"

namespace {
using Device = SceneFixture;

TEST_F(Device, TellsWhatItIsAndHowFastItDraws) {
    const auto label = make("Label { objectName: \"Rate\" }");
    label->add<zqGameStatic>();
    app.advance(0.28);
    EXPECT_EQ(label->text(), "");
    app.advance(0.04);
    EXPECT_EQ(label->text(), "FPS: 50.00");

    const auto info = MobileTools::GetMobileInfo();
    EXPECT_NE(info.find("\nOS: Linux"), std::string::npos) << info;
}
}  // namespace
