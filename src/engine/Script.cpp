/*
 * Plays a script against the running application, as a routine that hands control back between
 * tries. Each line becomes a Step, which is tried once a frame until it succeeds, so scripts
 * needn't know how long loading or animations take. Touches go through the application at the
 * centre of a widget that is shown and can be reached there. The first step that throws or runs
 * out of time ends the program with a picture and exit code 1.
 */
#include "engine/Script.h"

#include <filesystem>
#include <sstream>

#include "engine/Application.h"
#include "engine/Log.h"
#include "engine/MainLoop.h"

namespace {
constexpr double kPatience = 10;
constexpr int kFrames = 300;  // which come late on a busy machine

// The first shown object of that path; pages out of sight may hold widgets of the same names.
Ref<SceneObject> findShown(const SceneObject& above, std::string_view path) {
    // A hit on the first name isn't final. With two shown pages called "Page", "Page/Buy" finds
    // the one that holds a "Buy", since the search goes on when the rest of the path is missing
    // below a hit.
    const auto slash = path.find('/');
    const auto name = path.substr(0, slash);
    for (const auto& child : above.children()) {
        if (!child->shown()) continue;
        if (child->name() == name) {
            if (slash == std::string_view::npos) return child;
            if (const auto found = findShown(*child, path.substr(slash + 1))) return found;
        }
        if (const auto found = findShown(*child, path)) return found;
    }
    return nullptr;
}

Point centre(const SceneObject& widget) {
    const auto size = widget.size();
    return widget.onScreen({size.x / 2, size.y / 2});
}

struct Step {
    explicit Step(const std::string& line) : text(line) {
        std::istringstream words(line);
        words >> verb;
        // These two take no widget, so all that follows the verb is their rest, spaces included.
        // For a bare verb the reads fail and leave both empty.
        if (verb != "sleep" && verb != "shot") words >> widget;
        std::getline(words >> std::ws, rest);
    }

    // Gives false while it can't be done, for so many seconds by now.
    bool tryOnce(double waited) const {
        auto& app = Application::instance();
        // A missing or faulty number makes stod throw, which ends the script at once.
        if (verb == "sleep") return waited >= std::stod(rest);
        if (verb == "shot") return app.shoot(rest);
        if (verb == "back") return app.pressBack(), true;
        const auto target = findShown(*SceneObject::root(), widget);
        if (!target) return false;
        if (verb == "wait") return true;
        // Without a text to expect, find() matches at 0, so whatever the widget says will do as
        // long as it isn't empty.
        if (verb == "expect")
            return !target->text().empty() && target->text().find(rest) != std::string::npos;
        const auto place = centre(*target);
        if (!app.reaches(*target, place) || !app.isSeen(place)) return false;
        if (verb == "click" || verb == "type") {
            // The touch comes before the text, so that the widget is selected when the typing
            // starts.
            app.press(place);
            app.release(place);
            if (verb == "type") app.type(rest);
            return true;
        }
        if (verb == "drag") {
            Point way;
            std::istringstream(rest) >> way.x >> way.y;
            app.press(place);
            // Moves in fifths, as a finger passes through places in between: a way of 100 goes
            // through 20, 40, 60 and 80, and ends at 100, where it is released.
            for (int i = 1; i <= 5; ++i) app.moveTo({place.x + way.x * i / 5, place.y + way.y * i / 5});
            app.release({place.x + way.x, place.y + way.y});
            return true;
        }
        throw std::runtime_error("there is no such step");
    }

    std::string text, verb, widget, rest;
};
}  // namespace

// The script is taken by value because a coroutine keeps its parameters across frames, and a
// reference could outlive its string.
Routine playScript(std::string script) {
    auto& app = Application::instance();
    std::filesystem::path pictures = ".";
    std::istringstream lines(std::move(script));
    for (std::string line; std::getline(lines, line);) {
        if (line.empty() || line.starts_with('#')) continue;
        const Step step(line);
        if (step.verb == "quit") break;
        const auto waited = [began = MainLoop::instance().realTime()] {
            return MainLoop::instance().realTime() - began;
        };
        bool done = false;
        // A step gives up only when both the seconds and the frames are used up. At 60 frames a
        // second, ten seconds decide; at 10 a second only 100 frames have passed by then, and the
        // step gets 30 seconds. A sleep has no limit but its own, and an exception ends the loop
        // with done still false.
        for (int frame = 0; guarded(step.text, [&] { done = step.tryOnce(waited()); }) && !done &&
                            (step.verb == "sleep" || waited() < kPatience || frame < kFrames);
             ++frame)
            co_yield nextFrame();
        if (!done) {
            logError("the script ends here: {}", step.text);
            app.shoot(pictures / "failed.png");
            app.quit(1);
            // Leaves here so that the plain quit() at the end isn't reached after the one with
            // exit code 1.
            co_return;
        }
        // Remembered for the picture of a failure: after "out/a.png" it goes to "out", after a
        // bare file name to the working directory.
        if (step.verb == "shot") pictures = std::filesystem::path(step.rest).parent_path();
        // Even a step that succeeds at once is followed by a frame, so that the game can react
        // before the next one.
        co_yield nextFrame();
    }
    app.quit();
}
