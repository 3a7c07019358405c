// What the game holds of the machine's memory, against the engine alone with its empty window: at the menu,
// after all pages have been opened, and when they have long not been seen.
#include <QQuickWindow>
#include <cstdio>
#include <fstream>
#include <string>

#include "core/ui/UIFeedback.h"
#include "engine/Application.h"
#include "engine/qt/Stage.h"
#include "framework/ui/zqUIManage.h"
#include "tools/SampleGame.h"
#include "ui/PageNames.h"

namespace {
constexpr std::size_t kTour = 35;  // pages

// With the libraries, whoever else uses them.
double megabytes() {
    std::ifstream sums("/proc/self/smaps_rollup");
    for (std::string word; sums >> word;)
        if (word == "Rss:") return sums >> word, std::stod(word) / 1024;
    return 0;
}

void tell(const char* when) {
    static const double engine = megabytes();
    std::printf("%4.0f MB %5.2f times  %s\n", megabytes(), megabytes() / engine, when);
}

void look(double seconds) {
    Application::instance().advance(seconds);
    Stage::instance().pictures().finish();
    Stage::instance().window().grabWindow();
}
}  // namespace

int main() {
    Application application({.width = 1920, .height = 1080, .headless = true});
    look(0.02);
    tell("the engine alone");
    openSampleGame();
    for (const auto* scene : {"BattleMain", "LoginMain"}) SceneObject::root()->find(scene)->setActive(false);
    f_OpenPage(UIPageName::MainMenu);
    look(1);
    tell("the main menu");
    std::size_t opened = 0;
    for (const auto& page : zqUIManage::GetInstance().f_BuiltPages()) {
        openSamplePage(page);
        look(0.3);
        f_ClosePage(page);
        if (++opened == kTour) tell("after a tour of 35 pages");
    }
    tell("after all pages");
    f_OpenPage(UIPageName::MainMenu);
    for (int minute = 0; minute < 30; ++minute) look(60);
    tell("half an hour later");
    std::fflush(stdout);
    zqUIManage::GetInstance().f_Clear();
}
