// What the game takes while the player only looks at a page: of one core, and as if so many times a second
// the whole window were drawn once more.
#include <QQuickWindow>
#include <cstdio>
#include <ctime>

#include "Compare.h"
#include "core/ui/UIFeedback.h"
#include "engine/Application.h"
#include "engine/MainLoop.h"
#include "engine/Routine.h"
#include "engine/qt/Stage.h"
#include "framework/ui/zqUIManage.h"
#include "guild/PageNames.h"
#include "heroes/PageNames.h"
#include "tools/SampleGame.h"
#include "ui/PageNames.h"

namespace {
constexpr double kUntilStill = 2, kLook = 4;  // seconds

// Of all threads, for Qt fills what is large with several.
double secondsSince(std::clock_t began) { return static_cast<double>(std::clock() - began) / CLOCKS_PER_SEC; }

double drawingAgain() {
    std::vector<double> frames;
    for (int frame = 0; frame < 15; ++frame) {
        SceneObject::root()->setPosition({frame % 2 * 1., 0});
        const auto began = std::clock();
        Stage::instance().window().grabWindow();
        frames.push_back(secondsSince(began));
    }
    std::ranges::nth_element(frames, frames.begin() + 7);
    return frames[7];
}

Routine look() {
    for (const std::string_view page :
         {UIPageName::MainMenu, UIPageName::CardBagPage, UIPageName::LegionMenuPage}) {
        openSamplePage(std::string(page));
        for (const double from = MainLoop::instance().time();
             MainLoop::instance().time() < from + kUntilStill;) {
            answerSampleGame();
            co_yield nextFrame();
        }
        const auto began = std::clock();
        const double from = MainLoop::instance().realTime();
        co_yield seconds(kLook);
        const double part = secondsSince(began) / (MainLoop::instance().realTime() - from);
        std::printf("%5.1f%% of a core, %4.1f whole pictures a second  %s\n", part * 100,
                    part / drawingAgain(), page.data());
        f_ClosePage(page);
    }
    Application::instance().quit();
}
}  // namespace

int main() {
    Application application({.width = 1920, .height = 1080, .headless = true});
    openSampleGame();
    for (const auto* scene : {"BattleMain", "LoginMain"}) SceneObject::root()->find(scene)->setActive(false);
    MainLoop::instance().start("looking at pages", look());
    application.run();
    std::fflush(stdout);
    zqUIManage::GetInstance().f_Clear();
}
