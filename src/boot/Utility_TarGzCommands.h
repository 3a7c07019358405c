#pragma once
#include <filesystem>
#include <string_view>

struct Utility_TarGzCommands {
    // Unpacks a gzipped tar archive below a folder. Entries that would land elsewhere, and links, are
    // refused. Throws when it can't be unpacked whole.
    static void ExtractTGZ(std::string_view gzArchive, const std::filesystem::path& destFolder);
};
