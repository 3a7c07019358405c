#include "framework/unused/MobileTools.h"

#include <fmt/format.h>
#include <sys/utsname.h>
#include <unistd.h>

#include <fstream>
#include <thread>

std::string MobileTools::GetMobileInfo() {
    std::string model;
    std::getline(std::ifstream("/sys/devices/virtual/dmi/id/product_name"), model);
    utsname system{};
    uname(&system);
    const auto memory = sysconf(_SC_PHYS_PAGES) / 1024 * sysconf(_SC_PAGESIZE) / 1024;
    return fmt::format("DM: {}\nOS: {} {}\nPT: {}\nPC: {}\nSMS: {}\nPCNAME: {}\n", model, system.sysname,
                       system.release, system.machine, std::thread::hardware_concurrency(), memory,
                       system.nodename);
}
