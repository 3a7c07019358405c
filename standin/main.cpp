#include <fmt/format.h>

#include <chrono>
#include <filesystem>
#include <iostream>
#include <thread>

#include "framework/util/BaseTools.h"
#include "standin/Content.h"
#include "standin/StandIn.h"
#include "tools/TableCheck.h"
#include "tools/TableSource.h"

// standin CONTENT [PORT] [SWITCH=VALUE]... starts the servers with the sample world of that folder. Each line
// on the standard input is a switch, too.
// standin CONTENT publish FOLDER writes what their content host gives into a folder: docs/publishing.md.
int main(int count, char** words) {
    const bool publishes = count == 4 && words[2] == std::string_view("publish");
    const auto port = count > 2 && !publishes ? BaseTools::f_ToNumber<int>(words[2]) : 0;
    if (count < 2 || !port) {
        std::cerr << "standin CONTENT [PORT] [SWITCH=VALUE]...\nstandin CONTENT publish FOLDER\n";
        return 2;
    }
    const std::filesystem::path content = words[1];
    try {
        bool isSound = true;
        const auto tell = [&](const char* folder, const std::vector<std::string>& faults) {
            for (const auto& fault : faults) std::cerr << (content / folder / fault).string() << '\n';
            isSound = isSound && faults.empty();
        };
        std::vector<std::string> unusable;
        bundlesOf(content / "resources", &unusable);
        tell("tables", checkTables(content / "tables"));
        tell("resources", unusable);
        tell("service", serviceFaults(content / "service"));
        if (publishes && !isSound) return 1;

        const auto pack = [&](int firstDay) {
            std::vector<std::string> told;
            return packTables(content / "tables", told, firstDay);
        };
        StandIn servers({pack, content / "resources", content / "service"}, *port);
        if (publishes) return servers.publish(words[3]), 0;
        for (int i = 3; i < count; ++i)
            if (!servers.set(words[i])) throw std::runtime_error(fmt::format("no such switch: {}", words[i]));
        std::cout << "ready: " << servers.contentUrl() << std::endl;
        for (std::string line; std::getline(std::cin, line);)
            if (!servers.set(line)) std::cerr << "no such switch: " << line << '\n';
        for (;;) std::this_thread::sleep_for(std::chrono::hours(1));  // without an input, until it is stopped
    } catch (const std::exception& fault) {
        std::cerr << fault.what() << '\n';
        return 1;
    }
}
