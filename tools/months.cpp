#include <sys/wait.h>

#include <cstdio>
#include <fstream>
#include <map>
#include <set>
#include <sstream>

#include "activities/ActivityTab.h"
#include "core/data/AwardPool.h"
#include "core/data/UserData.h"
#include "core/ui/MenuEntry.h"
#include "dungeon/DungeonPool.h"
#include "engine/MainLoop.h"
#include "engine/WallClock.h"
#include "framework/ui/zqUIManage.h"
#include "framework/util/BaseTools.h"
#include "heroes/TeamPool.h"
#include "pvp/ArenaPool.h"
#include "tables/GeneralTables.h"
#include "tools/PlayedGame.h"
#include "tools/novice/Novice.h"
#include "tools/novice/Sense.h"

namespace {
constexpr int kDays = 70;

// What the game offers for some time only.
std::vector<std::string> openEvents() {
    std::vector<std::string> open;
    const int level = f_GetOwn(eUserAttr_Level);
    for (const auto& door : f_GetMenuEntries())
        if (door.isShown && door.isShown() && level >= std::max(door.shownFrom, door.openFrom))
            open.push_back(fmt::format("{} {}", door.widget, door.text));
    for (const auto& tab : f_GetActivityTabs()) {
        const auto* festival = std::get_if<EM_NewYearActType>(&tab.type);
        if (festival ? !_CheckOpenTime(*festival) : !tab.isOpen()) continue;
        open.push_back(festival ? std::string(tables::m_GameNameParamSC.f_GetSC(tab.name)->szParam1)
                                : tr(tab.name));
    }
    return open;
}

// He comes home, looks around, and plays by what the game suggests until his time is over or he is tired.
void sit(const std::string& name, int day, const std::filesystem::path& folder, int minutes, int switches,
         char** words) {
    const int running = std::min(day, 1);  // days that the servers have run for when he comes
    WallClock::begin(WallClock::time() + (day - running) * BaseTools::kDay);
    PlayedGame game;
    for (int i = 0; i < switches; ++i) game.servers.set(words[i]);
    game.servers.set("players=" + (folder / "players").string());
    game.servers.set(fmt::format("later={}", running * BaseTools::kDay));
    game.start();
    Novice novice(game.servers, [&](double seconds) {
        constexpr double kFrame = .1;  // as on a slow phone, to be done sooner
        for (; seconds > kFrame; seconds -= kFrame) {
            MainLoop::instance().frame(kFrame - MainLoop::kStep);
            game.application.advance(MainLoop::kStep);
        }
        game.application.advance(seconds);
    });
    novice.comeIn(name);
    constexpr double kToLookAround = 20;
    while (novice.f_GetStory().played < kToLookAround) novice.wait(1);
    std::ofstream seen(folder / "seen", std::ios::app);
    for (const auto& event : openEvents()) seen << event << '\t' << day << '\n';
    std::map<int, int> waiting;
    for (const auto* award : DataPool::m_AwardPool->f_GetAll()) ++waiting[award->m_CenterAwardType];
    const int rank = DataPool::m_ArenaPool->m_iRank();

    const auto& story = novice.f_GetStory();
    while (story.played < 60 * minutes && !story.nights) novice.goOn();
    fmt::print("{:3} {:6} {:5} {:7} {:8} {:9} {:9} {:5} >{:4} {:2}/{:2} ", day, name,
               f_GetOwn(eUserAttr_Level),
               int{DataPool::m_DungeonPool->f_GetFightChapter(eFight_DungeonMain)->iId},
               DataPool::m_TeamPool->f_GetTotalBattlePower(), f_GetOwn(eUserAttr_Money),
               f_GetOwn(eUserAttr_Sycee), rank, DataPool::m_ArenaPool->m_iRank(), story.lost, story.fights);
    for (const auto& [reason, times] : waiting)
        fmt::print(" {} x{},", tables::m_AwardCentreSC.f_GetSC(reason)->szTitle, times);
    fmt::print("\n");
    for (const auto& [what, times] : novice.f_GetInVain()) seen << "in vain: " << what << '\t' << day << '\n';
}
}  // namespace

// months MINUTES [SWITCH=VALUE]... lets a server run for ten weeks of its own time. One plays there so long
// each day, another one once a week. It tells how far they are, which awards waited for them, and on which
// days each event was open. With "months 20 level=70" they begin rich, and with "months 0" they only look in.
int main(int count, char** words) {
    const int minutes = count > 1 ? std::atoi(words[1]) : 20;
    const auto folder =
        std::filesystem::temp_directory_path() / ("herocards-months-" + std::to_string(getpid()));
    std::filesystem::create_directories(folder);
    std::puts("day who    level chapter    power    silver     sycee   arena  lost  waited");
    for (int day = 0; day < kDays; ++day)
        for (const auto* name : {"daily", "weekly"}) {
            if (name == std::string("weekly") && day % 7) continue;
            std::fflush(stdout);
            if (const auto child = fork()) {  // the game is started anew for each
                waitpid(child, nullptr, 0);
                continue;
            }
            sit(name, day, folder, minutes, std::max(count - 2, 0), words + 2);
            return 0;
        }
    std::map<std::string, std::set<int>> days;
    std::ifstream seen(folder / "seen");
    for (std::string what, day; std::getline(seen, what, '\t') && std::getline(seen, day);)
        days[what].insert(BaseTools::atoi(day));
    for (const auto& [what, on] : days) {
        fmt::print("{}:", what);
        for (const int day : on)  // such as 0-4 14-18
            if (!on.contains(day - 1))
                fmt::print(" {}", day);
            else if (!on.contains(day + 1))
                fmt::print("-{}", day);
        fmt::print("\n");
    }
    std::filesystem::remove_all(folder);
}
