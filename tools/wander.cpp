#include <chrono>
#include <cstdio>
#include <cstdlib>

#include "engine/Log.h"
#include "tools/PlayedGame.h"
#include "tools/Wanderer.h"

// wander [SECONDS] [SEED] plays the whole game at random for that long, and tells what it has found: faults,
// and which widgets have never done anything. The same seed begins the same way.
int main(int count, char** words) {
    const auto seconds = std::chrono::seconds(count > 1 ? std::atoi(words[1]) : 60);
    const auto seed = static_cast<unsigned>(count > 2 ? std::atoi(words[2]) : 1);
    const auto end = std::chrono::steady_clock::now() + seconds;
    PlayedGame game;
    game.servers.set("level=70");
    GloConfig::glo_StarGuidance = false;
    game.start();
    std::size_t faults = 0;
    Wanderer wanderer(
        game.servers, [&](double seconds) { game.wait(seconds); }, seed);
    int touches = 0;
    while (std::chrono::steady_clock::now() < end) {
        wanderer.touch();
        ++touches;
        for (; faults < wanderer.f_GetFaults().size(); ++faults) {
            const auto picture = fmt::format("fault{}.png", faults + 1);
            game.application.shoot(picture);
            std::printf("%s: %s\n\n", picture.c_str(), wanderer.f_GetFaults()[faults].c_str());
            std::fflush(stdout);
        }
    }
    std::printf("%d touches, %zu widgets, %zu faults. Nothing ever came of touching:\n", touches,
                wanderer.f_GetTouched().size(), faults);
    for (const auto& [place, touched] : wanderer.f_GetTouched())
        if (touched.times && !touched.answered)
            std::printf("  %s (%d times)\n", place.c_str(), touched.times);
    return faults > 0;
}
