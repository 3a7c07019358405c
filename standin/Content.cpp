#include "standin/Content.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "engine/Bundle.h"
#include "engine/Storage.h"
#include "engine/Text.h"

namespace {
// Gives why no client could use it. Its path stands in a list with commas, and in a web address.
std::string faultOf(const std::string& path, std::string_view kind, bool isBundle) {
    constexpr std::array<std::string_view, 3> kKinds{"png", "wav", "mp3"};
    const auto mark = path.find_first_of(",#?%\\:\"\r\n");
    if (mark != path.npos) return fmt::format("\"{}\" can't stand in a name", path[mark]);
    return isBundle || std::ranges::count(kKinds, kind) ? "" : "it is no .png, .wav or .mp3";
}
}  // namespace

std::map<std::string, std::string> bundlesOf(const std::filesystem::path& folder,
                                             std::vector<std::string>* faults) {
    std::map<std::string, std::string> bundles;
    std::map<std::string, std::map<std::string, std::string>> assets;
    std::error_code none;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder, none)) {
        const auto file = entry.path().lexically_relative(folder);
        if (!entry.is_regular_file() || file.filename().string().starts_with('.')) continue;
        auto bytes = readFile(entry.path()).value_or("");
        const auto path = file.generic_string();
        const auto kind = foldCase(file.extension().string().erase(0, 1));
        const bool isBundle = bytes.starts_with(kBundleMark);
        if (const auto fault = faultOf(path, kind, isBundle); !fault.empty()) {
            if (faults) faults->push_back(fmt::format("{}: {}", path, fault));
        } else if (isBundle) {
            bundles[path] = std::move(bytes);
        } else {
            const auto bundle = file.has_parent_path() ? file.parent_path().filename() : file.stem();
            assets[foldCase(bundle.string()) + "_" + kind + ".bytes"][file.stem().string()] =
                std::move(bytes);
        }
    }
    for (const auto& [name, content] : assets) bundles[name] = packBundle(content);
    return bundles;
}
