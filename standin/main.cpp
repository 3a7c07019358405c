#include <chrono>
#include <filesystem>
#include <iostream>
#include <span>
#include <thread>

#include "engine/Storage.h"
#include "standin/Realm.h"
#include "standin/StandIn.h"
#include "tools/TableSource.h"

// standin CONTENT [PORT] [SWITCH=VALUE]... starts the servers with the sample world of that folder. Each line
// on the standard input is a switch, too.
int main(int count, char** words) {
    if (count < 2) {
        std::cerr << "standin CONTENT [PORT] [SWITCH=VALUE]...\n";
        return 2;
    }
    constexpr std::string_view kPlayers = "players=";
    const std::filesystem::path content = words[1];
    try {
        std::filesystem::path players;
        for (const std::string_view word : std::span(words, static_cast<std::size_t>(count)))
            if (word.starts_with(kPlayers)) players = word.substr(kPlayers.size());
        std::vector<std::string> faults;
        const auto tables = packTables(content / "tables", faults, Realm::roundBeganIn(players));
        for (const auto& fault : faults) std::cerr << fault << '\n';
        StandIn servers({tables, content / "resources", content / "service"},
                        count > 2 ? std::atoi(words[2]) : 0);
        for (int i = 3; i < count; ++i)
            if (!servers.set(words[i])) std::cerr << "no such switch: " << words[i] << '\n';
        std::cout << "ready: " << servers.contentUrl() << std::endl;
        for (std::string line; std::getline(std::cin, line);)
            if (!servers.set(line)) std::cerr << "no such switch: " << line << '\n';
        for (;;) std::this_thread::sleep_for(std::chrono::hours(1));  // without an input, until it is stopped
    } catch (const std::exception& fault) {
        std::cerr << fault.what() << '\n';
        return 1;
    }
}
