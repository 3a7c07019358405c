#include <map>
#include <set>

#include "TestApp.h"
#include "engine/MainLoop.h"
#include "framework/ui/zqUIManage.h"
#include "tools/SampleGame.h"

namespace {
// Pages that go on by themselves, and such as only lead to another one.
const std::set<std::string_view> kRestless{"GainEquipShowPage", "LegionListPage", "LoadingPage",
                                           "OneKeyGrabTreasurePage", "TrialTowerPage"};

void pass(int seconds) {
    constexpr double kFrame = 0.3;  // the longest that passes whole
    for (double passed = 0; passed < seconds; passed += kFrame) MainLoop::instance().frame(kFrame);
}

// A hundred thousand players look at their pages, and the server pays for each question. All pages are open
// at once, one above the other, for then ten minutes pass once and not two hundred times.
TEST_F(SceneFixture, NoPageAsksAnythingInTenQuietMinutes) {
    openSampleGame();
    pass(2);  // until the client has the server's day
    answerSampleGame();
    auto& pages = zqUIManage::GetInstance();
    for (const auto& name : pages.f_BuiltPages())
        if (!kRestless.contains(name)) openSamplePage(name);
    const auto open = pages.f_GetInView().size();
    pass(5);
    answerSampleGame();
    std::map<int, int> asked;
    for (int minute = 0; minute < 10; ++minute) {
        pass(60);
        for (const int command : answerSampleGame()) ++asked[command];
    }
    for (const auto& [command, times] : asked)
        ADD_FAILURE() << "a page has asked " << command << ' ' << times << " times";
    EXPECT_GT(pages.f_GetInView().size(), open - 10) << "one of them has taken the place of the others";
    closeSampleGame();
}
}  // namespace
