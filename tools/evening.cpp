#include <cstdio>
#include <cstdlib>
#include <limits>

#include "core/data/UserData.h"
#include "dungeon/DungeonPool.h"
#include "engine/Application.h"
#include "engine/Log.h"
#include "heroes/TeamPool.h"
#include "tools/PlayedGame.h"
#include "tools/novice/Novice.h"
#include "tools/novice/Sense.h"

namespace {
// Each touch with the silver, sycee and power that it has brought or cost, and a picture after some of them.
void watch(const Novice& novice, const std::string& folder) {
    static int touches = 0, silver = 0, sycee = 0, power = 0;
    static std::string last;
    const auto gain = [](int& had, int has) { return has - std::exchange(had, has); };
    const int moreSilver = gain(silver, f_GetOwn(eUserAttr_Money)),
              moreSycee = gain(sycee, f_GetOwn(eUserAttr_Sycee)),
              morePower = gain(power, DataPool::m_TeamPool->f_GetTotalBattlePower());
    const auto& now = novice.f_GetPath().back();
    if (std::exchange(last, now) != now || moreSilver || moreSycee || morePower)
        std::printf("%d %s %+d %+d %+d\n", touches, now.c_str(), moreSilver, moreSycee, morePower);
    std::fflush(stdout);
    ++touches;
    if (touches % 100 == 0) Application::instance().shoot(fmt::format("{}/{}.png", folder, touches));
}
}  // namespace

// evening [LEVEL [HOURS [MINUTES]]] plays a new game from its first touch up to that level, by what the game
// suggests, and tells how it went. It begins so many hours from now, as a day of the week has its own gifts
// and dungeons, and each hour its own luck. Who has only some minutes a day comes back 23 hours later.
int main(int count, char** words) {
    const int last = count > 1 ? std::atoi(words[1]) : 50;
    PlayedGame game;
    if (count > 2) game.servers.set(fmt::format("later={}", 3600 * std::atoi(words[2])));
    game.start();
    Novice novice(game.servers, [&](double seconds) { game.application.advance(seconds); });
    novice.comeIn("minh");
    std::puts("level  hours  nights  chapter  lost  of  energy      silver  sycee    power");
    const auto& story = novice.f_GetStory();
    const double day = count > 3 ? 60. * std::atoi(words[3]) : std::numeric_limits<double>::infinity();
    double bedtime = day;
    for (int level = 1, nights = 0; level < last;) {
        novice.goOn();
        if (story.played > bedtime) {
            novice.sleep(23);
            bedtime = story.played + day;
        }
        if (const char* folder = std::getenv("WATCH")) watch(novice, folder);
        if (f_GetOwn(eUserAttr_Level) == level && story.nights == nights) continue;
        level = f_GetOwn(eUserAttr_Level);
        nights = story.nights;
        std::printf("%5d %6.2f %7d %8d %5d %3d %7d %11d %6d %8d\n", level, story.played / 3600, story.nights,
                    DataPool::m_DungeonPool->f_GetFightChapter(eFight_DungeonMain)->iId.value, story.lost,
                    story.fights, f_GetOwn(eUserAttr_Energy), f_GetOwn(eUserAttr_Money),
                    f_GetOwn(eUserAttr_Sycee), DataPool::m_TeamPool->f_GetTotalBattlePower());
        std::fflush(stdout);
    }
    std::printf("\nThe greatest wall: %s, %d times lost in a row\n", story.worstFoe.c_str(), story.worst);
    for (const auto& [what, times] : novice.f_GetInVain())
        std::printf("In vain: %s (%d times)\n", what.c_str(), times);
}
