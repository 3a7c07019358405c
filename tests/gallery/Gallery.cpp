#include <chrono>
#include <filesystem>
#include <span>
#include <thread>

#include "engine/Application.h"
#include "engine/Log.h"

namespace fs = std::filesystem;

// Opens each page of a folder in three shapes of window, and saves what it looks like.
int main(int argc, char** argv) {
    if (argc < 3) {
        fmt::print("gallery FOLDER-OF-PICTURES PAGE.qml...\n");
        return 2;
    }
    Application app({.headless = true});
    const fs::path pictures = argv[1];
    fs::create_directories(pictures);
    bool complete = true;
    for (const auto& [width, height] : {std::pair{1280, 720}, {1600, 720}, {960, 720}}) {
        app.resize(width, height);
        for (const fs::path file : std::span(argv + 2, argv + argc)) {
            const auto path = fs::absolute(file).replace_extension();
            const auto page = SceneObject::create(path, SceneObject::root());
            if (!page) return 1;
            for (int frame = 0; frame < 30; ++frame) {  // pages come in by the real clock
                app.advance(0.02);
                std::this_thread::sleep_for(std::chrono::milliseconds(10));
            }
            const auto picture = pictures / fmt::format("{}-{}x{}.png", path.stem().string(), width, height);
            complete &= app.shoot(picture);
            page->destroyNow();
            app.advance(0.02);
        }
    }
    return complete ? 0 : 1;
}
