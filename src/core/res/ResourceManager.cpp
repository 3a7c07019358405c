/*
 * Finds pictures and sounds in bundles, which are opened at the first request and stay in bundles_
 * until they have been idle for a while. Both kinds go through read: picture serves the source
 * that the constructor registers, and f_GetSentClip decodes sounds and shares them while they are
 * in use. f_GetAudioClip falls back on the recording that the SoundTable names.
 */
#include "core/res/ResourceManager.h"

#include <algorithm>
#include <filesystem>

#include "core/res/ResourceSC.h"
#include "core/res/SoundTable.h"
#include "core/res/UrlTools.h"
#include "engine/MainLoop.h"
#include "engine/Resources.h"
#include "engine/Storage.h"
#include "engine/Text.h"
#include "framework/util/BaseTools.h"
#include "framework/util/MessageBox.h"
#include "tables/GeneralTables.h"

namespace {
constexpr double kKeepOpen = 60;  // seconds

// One that was downloaded goes before the one that came with the client. A damaged one goes for good: the
// next start downloads it again.
std::optional<Bundle> openBundle(const std::string& file) {
    // A file that the list doesn't name is not opened, even if it lies in the folder.
    if (!ResourceSC::GetInstance().f_GetResourceDT(file)) return {};
    const auto path = UrlTools::f_GetLocalMainPath() / file;
    if (const auto sent = readFile(path)) {
        if (auto bundle = Bundle::open(*sent, file)) return bundle;
        std::error_code none;
        std::filesystem::remove(path, none);
    }
    const auto packed = readResource(file);
    return packed ? Bundle::open(*packed, file) : std::nullopt;
}

// Icons have numbers, and share the file that a table names.
std::string fileOf(const std::string& picture) {
    // Both ends of a range belong to it; a number outside them all is treated as a plain name.
    if (const auto icon = BaseTools::f_ToNumber<int>(picture))
        for (const auto& atlas : tables::m_PngAtlasSC.f_GetAll())
            if (atlas.iStartId <= *icon && *icon <= atlas.iEndId) return std::string(atlas.szFileName);
    return foldCase(picture);
}
}  // namespace

ResourceManager& ResourceManager::GetInstance() {
    static ResourceManager manager;
    return manager;
}

ResourceManager::ResourceManager() {
    MainLoop::instance().repeat("closing idle bundles", kKeepOpen, kKeepOpen,
                                Callback<>(this, &ResourceManager::closeIdle));
    setPictureSource([this](const std::string& name) { return picture(name); });
}

void ResourceManager::f_Renew() {
    // Has to go first, or a picture read again for renewPictures could come from the old bundle.
    // sent_ stays, so a clip in use remains the same until its last holder lets go.
    bundles_.clear();
    renewPictures();
}

Bundle::Asset ResourceManager::picture(const std::string& name) {
    // Without a slash rfind gives npos, and npos + 1 is 0, so the whole name is kept.
    const auto picture = name.substr(name.rfind('/') + 1);
    return read(fileOf(picture) + "_png.bytes", picture);
}

std::shared_ptr<const Sound> ResourceManager::f_GetSentClip(const std::string& MusicName) {
    auto& known = sent_[MusicName];
    auto clip = known.lock();
    if (clip) return clip;
    const auto file = foldCase(MusicName);
    auto sent = read(file + "_mp3.bytes", MusicName);  // a line that somebody speaks
    if (!sent) sent = read(file + "_wav.bytes", MusicName);
    // The map holds the clip weakly: once the last user drops it, the next request decodes it
    // again.
    if (sent) known = clip = Sound::decode(*sent);
    return clip;
}

std::shared_ptr<const Sound> ResourceManager::f_GetAudioClip(const std::string& MusicName) {
    if (auto sent = f_GetSentClip(MusicName)) return sent;
    const auto* row = f_GetSound(MusicName);
    auto own = row ? Sound::find(std::string(row->recording)) : nullptr;
    if (!own) MessageBox::ASSERT("Không tìm thấy nhạc nền {}", MusicName);
    return own;
}

Bundle::Asset ResourceManager::read(const std::string& file, const std::string& asset) {
    auto found = bundles_.find(file);
    if (found == bundles_.end()) {
        auto bundle = openBundle(file);
        // A failure isn't stored, so a later request tries to open the file again.
        if (!bundle) return {};
        found = bundles_.emplace(file, Opened{std::move(*bundle), 0}).first;
    }
    found->second.lastUse = MainLoop::instance().realTime();
    return found->second.bundle.take(asset);
}

void ResourceManager::closeIdle() {
    // The check comes once in kKeepOpen, so with checks at 120 and 180 a bundle last used at 70
    // survives the first and is closed by the second.
    const double before = MainLoop::instance().realTime() - kKeepOpen;
    std::erase_if(bundles_, [&](const auto& opened) { return opened.second.lastUse < before; });
}
