/*
 * Reads the options, sets up the application, its storage and the server addresses, and then runs
 * the main loop until it ends. The game itself is built either at once or, with --ask, when the
 * debug screen calls back. Wrong options or an unreadable script end with 2, an exception with 1,
 * and otherwise the result of the loop is returned.
 */
#include <cstdlib>
#include <iostream>
#include <optional>
#include <string_view>

#include "boot/GameStartDebugScreen.h"
#include "boot/glo_Main.h"
#include "core/data/GloConfig.h"
#include "engine/Application.h"
#include "engine/MainLoop.h"
#include "engine/Script.h"
#include "engine/Storage.h"

namespace {
constexpr const char* kUsage = R"(herocards [OPTION]...
  --content URL     where the version file, the tables and the resources come from; https for players
  --data DIR        where everything that the game stores is kept
  --size 1280x720   of the window
  --headless        draws without a window
  --ask             asks for the servers before the game starts
  --script FILE     plays by itself: wait, click, type, drag, expect, back, sleep, shot, quit
)";

struct Options {
    Application::Options application;
    std::string content = "http://127.0.0.1:38080";
    std::string data, script;
    bool ask = false;
};

bool read(int count, char** words, Options& options) {
    for (int i = 1; i < count; ++i) {
        const std::string_view name = words[i];
        if (name == "--headless" || name == "--ask") {
            (name == "--ask" ? options.ask : options.application.headless) = true;
            continue;
        }
        // The options from here on take a value. With "--data" as the last word, i reaches count
        // and the usage is shown instead of reading past the end.
        if (++i == count) return false;
        if (name == "--content")
            options.content = words[i];
        else if (name == "--data")
            options.data = words[i];
        else if (name == "--script")
            options.script = words[i];
        else if (name != "--size" ||
                 std::sscanf(words[i], "%dx%d", &options.application.width, &options.application.height) != 2)
            return false;
    }
    return true;
}
}  // namespace

int main(int count, char** words) try {
    Options options;
    if (!read(count, words, options)) {
        std::cerr << kUsage;
        return 2;
    }
    Application application(options.application);
    // Must come before the keychain is opened and glo_Main reads its settings, since both need the
    // data folder.
    if (!options.data.empty()) setDataFolder(options.data);
    openKeychain();
    GloConfig::glo_strHttpServer = GloConfig::glo_strCDNServer = GloConfig::glo_strGmtServer =
        options.content;
    // Declared after the application, so it is destroyed before it. It stays empty until start
    // runs, which under --ask is some time later, and so it has to live here and not in the
    // callback.
    std::optional<glo_Main> game;
    const auto start = [&game] { game.emplace(); };
    options.ask ? GameStartDebugScreen::f_Open(Callback<>(start)) : start();
    if (!options.script.empty()) {
        const auto script = readFile(options.script);
        if (!script) {
            std::cerr << "no script " << options.script << '\n';
            return 2;
        }
        // The script runs as a task of the same main loop, so it plays nothing before run().
        MainLoop::instance().start("the script", playScript(*script));
    }
    return application.run();
} catch (const std::exception& fault) {
    std::cerr << fault.what() << '\n';
    return 1;
}
