#include <chrono>
#include <filesystem>
#include <iostream>
#include <thread>

#include "standin/StandIn.h"
#include "tools/TableSource.h"

// standin CONTENT [PORT] [SWITCH=VALUE]... starts the servers with the sample world of that folder. Each line
// on the standard input is a switch, too.
int main(int count, char** words) {
    if (count < 2) {
        std::cerr << "standin CONTENT [PORT] [SWITCH=VALUE]...\n";
        return 2;
    }
    const std::filesystem::path content = words[1];
    try {
        const auto pack = [&](int firstDay) {
            std::vector<std::string> faults;
            const auto packed = packTables(content / "tables", faults, firstDay);
            for (const auto& fault : faults) std::cerr << fault << '\n';
            return packed;
        };
        StandIn servers({pack, content / "resources", content / "service"},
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
