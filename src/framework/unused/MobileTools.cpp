/*
 * Builds a text report on the machine from sysfs, uname and sysconf, as found on Linux. What
 * cannot be read does not stop the report: a missing file gives an empty text, or 0 for the video
 * memory.
 */
#include "framework/unused/MobileTools.h"

#include <fmt/format.h>
#include <sys/utsname.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <thread>

namespace {
// The first line of a file, or nothing.
std::string lineOf(const std::string& path) {
    std::string line;
    std::getline(std::ifstream(path), line);
    return line;
}
}  // namespace

std::string MobileTools::GetMobileInfo() {
    const std::string graphics = "/sys/class/drm/card0/device/";
    std::error_code none;
    const auto driver = std::filesystem::read_symlink(graphics + "driver", none).filename().string();
    // The file states bytes, and the shift by 20 makes MiB of them: 8589934592 becomes 8192. atoll
    // turns an empty line into 0.
    const auto videoMemory = std::atoll(lineOf(graphics + "mem_info_vram_total").c_str()) >> 20;
    utsname system{};
    uname(&system);
    // In MiB. Dividing once before the multiplication keeps the product small: 4194304 pages of
    // 4096 bytes go 4096, 16777216, 16384.
    const auto memory = sysconf(_SC_PHYS_PAGES) / 1024 * sysconf(_SC_PAGESIZE) / 1024;
    return fmt::format(
        "DM: {}\nOS: {} {}\nPT: {}\nPC: {}\nGDN: {}\nSMS: {}\nGMS: {}\nGPUID: {}\nPCNAME: {}\n",
        lineOf("/sys/devices/virtual/dmi/id/product_name"), system.sysname, system.release, system.machine,
        std::thread::hardware_concurrency(), driver, memory, videoMemory, lineOf(graphics + "device"),
        system.nodename);
}
