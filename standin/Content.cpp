/*
 * Turns a folder of loose pictures and sounds into the bundles that clients can load, and checks a
 * second folder of service texts. While bundlesOf walks its folder, faultOf judges each file and
 * gives an empty string for one that can be used. Ready bundles go straight into the result; the
 * rest are gathered by the bundle they belong to and packed after the walk. A fault is written
 * down as text and doesn't end the walk.
 */
#include "standin/Content.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "core/res/SoundTable.h"
#include "engine/Bundle.h"
#include "engine/Resources.h"
#include "engine/Sound.h"
#include "engine/Storage.h"
#include "engine/Text.h"
#include "framework/util/BaseTools.h"

namespace {
// The name by which clients ask for such a picture or sound, if it differs in its capitals.
std::string nameFor(const std::string& name, const std::string& kind) {
    // Built at the first call and kept for all later ones. The kind stands before the folded name,
    // so a picture and a sound of the same name don't get in each other's way.
    static const auto known = [] {
        std::map<std::string, std::string> names;
        const auto pictures = readResource("look/icons.tsv").value_or("");
        for (const auto& line : BaseTools::f_String2ArrayString(pictures, "\n"))
            if (const auto picture = line.substr(0, line.find('\t')); !picture.empty())
                names.emplace("png " + foldCase(picture), picture);
        for (const auto& sound : f_GetSounds()) names.emplace("wav " + foldCase(sound.name), sound.name);
        return names;
    }();
    const auto found = known.find(kind + ' ' + foldCase(name));
    // An unknown name comes back unchanged, so faultOf sees no difference and lets new names
    // through.
    return found == known.end() ? name : found->second;
}

// Gives why no client could use it. Its path stands in a list with commas, and in a web address.
std::string faultOf(const std::string& path, const std::string& kind, const std::string& bytes) {
    constexpr std::string_view kPicture = "\x89PNG";
    const auto mark = path.find_first_of(",#?%\\:\"\r\n");
    if (mark != path.npos) return fmt::format("\"{}\" can't stand in a name", path[mark]);
    // For a bundle the name and ending don't matter, only that it opens, so this comes before
    // those checks.
    if (bytes.starts_with(kBundleMark)) return Bundle::open(bytes, path) ? "" : "it is damaged";
    const auto name = std::filesystem::path(path).stem().string();
    if (const auto right = nameFor(name, kind); right != name) return "the game calls it " + right;
    if (kind == "png") return bytes.starts_with(kPicture) ? "" : "there is no PNG picture in it";
    if (kind != "wav") return "it is no .png, .wav or .opus";
    return Sound::decode(bytes) ? ""
                                : "there is no sound in it that is Opus, or WAV with one channel of 16 bits";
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
        // A file without an ending gets an empty kind, which faultOf turns down unless the file is
        // a bundle.
        auto kind = foldCase(file.extension().string().erase(0, 1));
        if (kind == "opus") kind = "wav";  // clients look for all sounds there
        const bool isBundle = bytes.starts_with(kBundleMark);
        if (const auto fault = faultOf(path, kind, bytes); !fault.empty()) {
            if (faults) faults->push_back(fmt::format("{}: {}", path, fault));
        } else if (isBundle) {
            bundles[path] = std::move(bytes);
        } else {
            // Only the innermost folder counts: a/10000Atlas/7.png and b/10000Atlas/8.png both
            // land in 10000atlas_png.bytes, as 7 and 8. Of two files with the same stem there, the
            // later one stays.
            const auto bundle = file.has_parent_path() ? file.parent_path().filename() : file.stem();
            assets[foldCase(bundle.string()) + "_" + kind + ".bytes"][file.stem().string()] =
                std::move(bytes);
        }
    }
    // A bundle put together here replaces a ready one of the same path.
    for (const auto& [name, content] : assets) bundles[name] = packBundle(content);
    return bundles;
}

std::vector<std::string> serviceFaults(const std::filesystem::path& folder) {
    constexpr std::array<std::string_view, 3> kTexts{"CheckPay.txt", "GMInfor.bytes", "Notice.bytes"};
    constexpr int kMostNews = 3;
    std::vector<std::string> faults;
    std::error_code none;
    for (const auto& entry : std::filesystem::directory_iterator(folder, none)) {
        const auto name = entry.path().filename().string();
        const auto blame = [&](const std::string& why) {
            faults.push_back(fmt::format("{}: {}", name, why));
        };
        const auto file = readFile(entry.path()).value_or("");
        const auto text = textIn(file);
        if (name.starts_with('.')) continue;
        if (!std::ranges::count(kTexts, name))
            blame(fmt::format("only {} are read", fmt::join(kTexts, ", ")));
        if (!text) blame("it isn't written in UTF-8");
        // Only Notice.bytes, the last of kTexts, is looked into further, so the order of that
        // array matters.
        if (!text || name != kTexts.back()) continue;
        int news = 0;
        for (const auto& section : BaseTools::f_String2ArrayString(*text, "AAABBB")) {
            if (section.size() <= 2) continue;  // the client skips them, too
            if (std::ranges::count(section, '#') != 2) blame("an entry is tab#title#text, with no other #");
            // The fourth entry and each after it are blamed, so five entries give this fault
            // twice. Malformed ones count, too.
            if (++news > kMostNews) blame("players see no more than three entries");
        }
    }
    return faults;
}
