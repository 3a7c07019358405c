// How long the game stands still when a page opens, for the first time and again: the slowest ones, in
// milliseconds, and in frames in which the whole window is drawn once more. With names, these pages alone.
#include <QQuickWindow>
#include <algorithm>
#include <cstdio>
#include <span>

#include "Compare.h"
#include "boot/LoadingPage.h"
#include "core/Messages.h"
#include "core/data/PoolRef.h"
#include "core/ui/UIFeedback.h"
#include "engine/Application.h"
#include "engine/qt/Stage.h"
#include "framework/ui/zqUIManage.h"
#include "tools/SampleGame.h"
#include "ui/PageNames.h"

namespace {
constexpr std::size_t kListed = 20;

void draw() {
    Application::instance().advance(0.02);
    Stage::instance().window().grabWindow();
}

// The main menu comes in with its scene, behind the loading page.
void open(const std::string& page) {
    if (page == UIPageName::MainMenu)
        f_OpenPage(LoadingParam{EM_Scene::GameMain});
    else
        openSamplePage(page);
}

// The frame that takes longest, of those in which a page comes in.
double opening(const std::string& page) {
    double longest = secondsOf([&] {
        open(page);
        draw();
    });
    const auto isOnItsWay = [&] {
        return page == UIPageName::MainMenu && !zqUIManage::GetInstance().f_CheckUIIsOpen(page);
    };
    for (int frame = 0; frame < 12 || isOnItsWay(); ++frame) longest = std::max(longest, secondsOf(draw));
    f_ClosePage(page);
    draw();
    return longest;
}

// The usual one of those that draw the whole window, after something has happened.
template <class Event>
double drawingAfter(Event event) {
    std::vector<double> frames;
    for (int frame = 0; frame < 15; ++frame)
        frames.push_back(secondsOf([&] {
            event();
            SceneObject::root()->setPosition({frame % 2 * 1., 0});
            draw();
        }));
    std::ranges::nth_element(frames, frames.begin() + 7);
    return frames[7];
}

struct Opened {
    std::string page;
    double first, again;
};
}  // namespace

int main(int count, char** words) {
    Application application({.headless = true});
    openSampleGame();
    for (const auto* scene : {"BattleMain", "LoginMain"}) SceneObject::root()->find(scene)->setActive(false);
    LoadingPage::isStartGame = true;
    std::vector<std::string> pages(words + 1, words + count);
    if (pages.empty()) pages = zqUIManage::GetInstance().f_BuiltPages();
    std::vector<Opened> all;
    for (const auto& page : pages) {
        const double first = opening(page);
        all.push_back({page, first, opening(page)});
    }
    f_OpenPage(UIPageName::MainMenu);
    draw();
    application.advance(0.3);  // until the last page is gone
    const double frame = drawingAfter([] {});
    const double news = drawingAfter([] {
        PoolPlace::f_TellAll();
        uiMessages().f_Update();
    });
    std::printf("drawing the main menu again: %.1f ms, %.2f times that when each pool has heard something\n",
                frame * 1e3, news / frame);
    for (const auto& [title, when] :
         {std::pair{"for the first time", &Opened::first}, {"again", &Opened::again}}) {
        std::ranges::sort(all, std::greater(), when);
        std::printf("\nopened %s\n", title);
        for (const auto& opened : std::span(all).first(std::min(kListed, all.size())))
            std::printf("%7.1f ms %6.1f frames  %s\n", opened.*when * 1e3, opened.*when / frame,
                        opened.page.c_str());
    }
    std::fflush(stdout);
    zqUIManage::GetInstance().f_Clear();
}
