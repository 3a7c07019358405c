#include <fmt/format.h>

#include <cstdio>
#include <string_view>

#include "core/ui/UIFeedback.h"
#include "engine/Application.h"
#include "framework/ui/zqUIManage.h"
#include "tools/SampleGame.h"
#include "ui/PageNames.h"

// Saves what pages look like to the sample player: showPage [--size 1280x720] PAGE FILE.png ...
// With PAGE/WIDGET, such as a tab, it touches that first, and what follows after a comma, such as
// PAGE/TAB,PAGE/BUTTON. PAGE:1 is its second example, if it has more. After
// "--film 0.1" there are twelve pictures of each, so many seconds apart, from the moment when it opens or is
// touched.
int main(int count, char** words) {
    Application application({.headless = true});
    openSampleGame();
    const auto wait = [&] {
        for (int frame = 0; frame < 20; ++frame) {
            answerSampleGame();
            application.advance(0.02);
        }
    };
    double apart = 0;
    const auto shoot = [&](std::string file) {
        if (!apart) return application.shoot(file);
        bool good = true;
        for (int picture = 0; picture < 12; ++picture) {
            for (double passed = 0; passed < apart; passed += 0.02) {
                answerSampleGame();
                application.advance(0.02);
            }
            good = good &&
                   application.shoot(fmt::format("{}-{:02}.png", file.substr(0, file.rfind('.')), picture));
        }
        return good;
    };
    bool good = count > 2;
    for (int i = 1; i + 1 < count; i += 2) {
        const std::string path = words[i], name = path.substr(0, path.find_first_of("/:"));
        const auto colon = path.find(':'), slash = path.find('/');
        int width = 0, height = 0;
        if (name == "--size" && std::sscanf(words[i + 1], "%dx%d", &width, &height) == 2) {
            application.resize(width, height);
            continue;
        }
        if (name == "--film") {
            apart = std::stod(words[i + 1]);
            continue;
        }
        f_OpenPage(UIPageName::MainMenu);  // behind a dialog
        if (apart) wait();
        openSamplePage(name, colon == std::string::npos ? 0 : std::stoi(path.substr(colon + 1)));
        auto* page = zqUIManage::GetInstance().f_GetUIHandler(name);
        if (!page) std::fprintf(stderr, "%s can't be opened\n", name.c_str());
        if (page) {  // some pages stand in scenes of their own
            const auto isIn = [&](const char* scene) { return SceneObject::root()->find(scene)->find(name); };
            SceneObject::root()->find("BattleMain")->setActive(!!isIn("BattleMain"));
            SceneObject::root()->find("GameMain")->setActive(!isIn("LoginMain") && !isIn("BattleMain"));
            if (!apart || slash != std::string::npos) wait();
        }
        for (auto at = slash; page && at != std::string::npos;) {
            application.layOut();
            const auto next = path.find(',', at);
            const auto touched = at == slash ? name + path.substr(at, next - at) : path.substr(at, next - at);
            const auto widget = SceneObject::root()->find(touched);
            if (widget)
                application.touch(widget);
            else
                std::fprintf(stderr, "%s isn't there\n", touched.c_str());
            good = good && widget;
            at = next == std::string::npos ? next : next + 1;
            if (!apart || at != std::string::npos) wait();
        }
        good = page && shoot(words[i + 1]) && good;
        f_ClosePage(name);
    }
    zqUIManage::GetInstance().f_Clear();
    if (count < 3) std::puts("showPage [--size 1280x720] PAGE FILE.png ...");
    return good ? 0 : 1;
}
