#include <cstdio>
#include <string_view>

#include "core/ui/UIFeedback.h"
#include "engine/Application.h"
#include "framework/ui/zqUIManage.h"
#include "tools/SampleGame.h"
#include "ui/PageNames.h"

// Saves what pages look like to the sample player: showPage [--size 1280x720] PAGE FILE.png ...
// With PAGE/WIDGET, such as a tab, it touches that first.
int main(int count, char** words) {
    Application application({.headless = true});
    openSampleGame();
    const auto wait = [&] {
        for (int frame = 0; frame < 20; ++frame) {
            answerSampleGame();
            application.advance(0.02);
        }
    };
    bool good = count > 2;
    for (int i = 1; i + 1 < count; i += 2) {
        const std::string path = words[i], name = path.substr(0, path.find('/'));
        int width = 0, height = 0;
        if (name == "--size" && std::sscanf(words[i + 1], "%dx%d", &width, &height) == 2) {
            application.resize(width, height);
            continue;
        }
        f_OpenPage(UIPageName::MainMenu);  // behind a dialog
        openSamplePage(name);
        auto* page = zqUIManage::GetInstance().f_GetUIHandler(name);
        if (!page) std::fprintf(stderr, "%s can't be opened\n", name.c_str());
        if (page) {  // some pages stand in scenes of their own
            const auto isIn = [&](const char* scene) { return SceneObject::root()->find(scene)->find(name); };
            SceneObject::root()->find("BattleMain")->setActive(!!isIn("BattleMain"));
            SceneObject::root()->find("GameMain")->setActive(!isIn("LoginMain") && !isIn("BattleMain"));
            wait();
        }
        if (page && name != path) {
            application.layOut();
            const auto widget = SceneObject::root()->find(path);
            if (widget)
                application.touch(widget);
            else
                std::fprintf(stderr, "%s isn't there\n", path.c_str());
            good = good && widget;
            wait();
        }
        good = page && application.shoot(words[i + 1]) && good;
        f_ClosePage(name);
    }
    zqUIManage::GetInstance().f_Clear();
    if (count < 3) std::puts("showPage [--size 1280x720] PAGE FILE.png ...");
    return good ? 0 : 1;
}
