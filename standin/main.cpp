#include <chrono>
#include <filesystem>
#include <iostream>
#include <set>
#include <thread>

#include "standin/Content.h"
#include "standin/StandIn.h"
#include "tools/TableSource.h"

// standin CONTENT [PORT] [SWITCH=VALUE]... starts the servers with the sample world of that folder. Each line
// on the standard input is a switch, too.
// standin CONTENT publish FOLDER writes what their content host gives into a folder: docs/publishing.md.
int main(int count, char** words) {
    const bool publishes = count > 2 && words[2] == std::string_view("publish");
    if (count < 2 || (publishes && count != 4)) {
        std::cerr << "standin CONTENT [PORT] [SWITCH=VALUE]...\nstandin CONTENT publish FOLDER\n";
        return 2;
    }
    const std::filesystem::path content = words[1];
    try {
        bool isWhole = true;
        std::set<std::string> told;  // both worlds have these tables, and pack them anew for each round
        const auto pack = [&](int firstDay) {
            std::vector<std::string> faults;
            const auto packed = packTables(content / "tables", faults, firstDay);
            for (const auto& fault : faults)
                if (told.insert(fault).second) std::cerr << fault << '\n';
            isWhole = isWhole && faults.empty();
            return packed;
        };
        std::vector<std::string> unusable;
        bundlesOf(content / "resources", &unusable);
        for (const auto& fault : unusable) std::cerr << fault << '\n';
        isWhole = unusable.empty();
        const StandIn::World world{pack, content / "resources", content / "service"};
        if (publishes) {
            StandIn servers(world);
            if (isWhole) servers.publish(words[3]);
            return isWhole ? 0 : 1;
        }
        StandIn servers(world, count > 2 ? std::atoi(words[2]) : 0);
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
