#include <map>
#include <set>

#include "TestApp.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "engine/MainLoop.h"
#include "framework/ui/zqUIManage.h"
#include "pvp/GrabTreasurePool.h"
#include "tools/SampleGame.h"

namespace {
// What a page may ask again and again while nobody touches it.
const std::map<std::string_view, std::set<int>> kAllowed{
    {"OneKeyGrabTreasurePage", {CS_GrabTreasureOneKey}},  // it goes on until the player has the treasure
};

void pass(int seconds) {
    constexpr int kFrames = 5;  // a second
    for (int frame = 0; frame < seconds * kFrames; ++frame) MainLoop::instance().frame(1. / kFrames);
}

// A hundred thousand players look at their pages, and the server pays for each question.
TEST_F(SceneFixture, APageAsksNothingInTenQuietMinutes) {
    openSampleGame();
    const auto began = MainLoop::instance().now();
    for (const auto& name : zqUIManage::GetInstance().f_BuiltPages()) {
        if (name == LoadingParam::page) continue;  // it goes on by itself
        MainLoop::instance().setNow(began);
        openSamplePage(name);
        pass(5);
        answerSampleGame();
        std::map<int, int> asked;
        for (int minute = 0; minute < 10; ++minute) {
            pass(60);
            for (const int command : answerSampleGame()) ++asked[command];
        }
        const auto allowed = kAllowed.find(name);
        for (const auto& [command, times] : asked)
            EXPECT_TRUE(allowed != kAllowed.end() && allowed->second.contains(command))
                << name << " asks " << command << ' ' << times << " times";
        f_ClosePage(name);
    }
    closeSampleGame();
}
}  // namespace
