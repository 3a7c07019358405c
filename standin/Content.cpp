#include "standin/Content.h"

#include "engine/Bundle.h"
#include "engine/Storage.h"
#include "engine/Text.h"

std::map<std::string, std::string> bundlesOf(const std::filesystem::path& folder) {
    std::map<std::string, std::string> bundles;
    std::map<std::string, std::map<std::string, std::string>> assets;
    std::error_code none;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder, none)) {
        if (!entry.is_regular_file()) continue;
        const auto file = entry.path().lexically_relative(folder);
        auto bytes = readFile(entry.path()).value_or("");
        if (bytes.starts_with(kBundleMark)) {
            bundles[file.generic_string()] = std::move(bytes);
            continue;
        }
        const auto bundle = file.has_parent_path() ? file.parent_path().filename() : file.stem();
        const auto kind = file.extension().string().substr(1);
        assets[foldCase(bundle.string()) + "_" + kind + ".bytes"][file.stem().string()] = std::move(bytes);
    }
    for (const auto& [name, content] : assets) bundles[name] = packBundle(content);
    return bundles;
}
