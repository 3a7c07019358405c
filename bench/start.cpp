// How long the player waits from the first moment to the login page, and for what. The content comes from
// this machine.
#include <chrono>
#include <cstdio>
#include <filesystem>

#include "boot/PageNames.h"
#include "boot/glo_Main.h"
#include "core/Messages.h"
#include "core/data/GloConfig.h"
#include "core/ui/UIMessageDef.h"
#include "engine/Application.h"
#include "engine/MainLoop.h"
#include "engine/Storage.h"
#include "framework/ui/zqUIManage.h"
#include "standin/StandIn.h"
#include "tools/TableSource.h"

namespace {
using Clock = std::chrono::steady_clock;

// Each line tells the time since the line before: tells at 300 ms and 450 ms print 300.0 and
// 150.0. It is made before the application, so the first line covers the engine's start, and it
// outlives the listeners that refer to it. Those are added in its name, as a Target.
struct Story : Target {
    Clock::time_point last = Clock::now();
    void tell(const char* what) {
        const auto now = Clock::now();
        std::printf("%7.1f ms  %s\n",
                    std::chrono::duration<double, std::milli>(now - std::exchange(last, now)).count(), what);
    }
};
}  // namespace

// A second start, with what the first one left, is a program of its own.
int main(int count, char** words) {
    // The second start is called with one more word, so it neither empties the folder nor starts a
    // third.
    const bool isFirst = count == 1;
    const auto data = std::filesystem::temp_directory_path() / "herocards-bench-start";
    if (isFirst) std::filesystem::remove_all(data);
    const StandIn servers({sampleTablesFrom, {}, ""});
    std::printf("%s\n", isFirst ? "The first start" : "The second start");

    Story story;
    {
        Application application({.headless = true});
        story.tell("the engine and its window");
        setDataFolder(data);
        // Folder and addresses are set before glo_Main is made, so the game finds them from its
        // first step.
        GloConfig::glo_strHttpServer = GloConfig::glo_strCDNServer = servers.contentUrl();
        const glo_Main game;
        story.tell("the services of the game, and the logo");
        const auto hear = [&](std::string_view message, const char* what) {
            // The text is captured by value, since the parameter is gone once hear returns, long
            // before the message comes.
            uiMessages().f_AddListener(message, {&story, [&story, what](const Value&) { story.tell(what); }});
        };
        hear("START_LOG", "the version file");
        hear(UIMessageDef::UI_RESOURCECOMPLETE, "tables, resources and pools");
        auto frame = Clock::now();
        while (!zqUIManage::GetInstance().f_CheckUIIsOpen(UIPageName::LoginPage)) {
            const auto now = Clock::now();
            // The loop gets the real time since the last frame, so waits last as long as for a
            // player. The advance after it adds none.
            MainLoop::instance().frame(
                std::chrono::duration<double>(now - std::exchange(frame, now)).count());
            application.advance(0);
        }
        story.tell("the rest of the logo's second, and the login page");
        settings().save();
    }
    // The second program writes to the same output, so these lines must be out before it starts.
    // The game and its application are already gone, with the block above.
    std::fflush(stdout);
    return isFirst ? std::system((std::string(words[0]) + " again").c_str()) : 0;
}
