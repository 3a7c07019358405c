#include "core/res/ResourceManager.h"

#include <algorithm>
#include <filesystem>

#include "core/data/GloConfig.h"
#include "engine/MainLoop.h"
#include "engine/Resources.h"
#include "engine/Storage.h"
#include "engine/Text.h"
#include "framework/util/MessageBox.h"

namespace {
constexpr double kKeepOpen = 60;  // seconds

// Our own recordings, and all that each is heard for.
struct Recording {
    const char* name;
    std::string_view sounds;
};
constexpr Recording kRecordings[] = {
    {"button", " ButtonNormal "},
    {"close", " UI_Close "},
    {"open", " TenRaffle Gain_Whith "},
    {"coins", " OpenMarket Recycle "},
    {"hit", " Hit FitMagic BattleFormLight WearEquipment EquipInten TreasureInten "},
    {"success",
     " Victory BattleVictory Gain_Purple Gain_Orange Gain_Red EquipRefine EquipStar EquipStarUp "
     "TreasureRfine "
     "CardRefine CardUpLevel Awaken SkyLife ArtifactUp Rebirth "},
    {"failure", " BattleFail "},
    {"music-battle", " BattleMusic challenge "},
    {"music-calm",
     " LoginBgMusic MainMusic Loading ChargeShop UI_Dungeon UI_Challenge UI_Arena UI_Legion UI_Rank "},
};

// "Victory2" and "Recycle_01" are among several that sound alike.
std::shared_ptr<const Sound> findRecording(const std::string& sound) {
    const auto name = " " + sound.substr(0, sound.find_last_not_of("_0123456789") + 1) + " ";
    for (const auto& recording : kRecordings)
        if (recording.sounds.find(name) != name.npos) return Sound::find(recording.name);
    return {};
}

// A new one that was downloaded goes before the one that came with the client.
std::optional<Bundle> openBundle(const std::string& file) {
    if (const auto sent = readFile(dataFolder() / GloConfig::glo_ProName / file))
        if (auto bundle = Bundle::open(*sent, file)) return bundle;
    const auto packed = readResource(GloConfig::glo_ProName + "/" + file);
    return packed ? Bundle::open(*packed, file) : std::nullopt;
}
}  // namespace

ResourceManager& ResourceManager::GetInstance() {
    static ResourceManager manager;
    return manager;
}

ResourceManager::ResourceManager() {
    MainLoop::instance().repeat("closing idle bundles", kKeepOpen, kKeepOpen,
                                Callback<>(this, &ResourceManager::closeIdle));
}

std::shared_ptr<const Sound> ResourceManager::f_GetAudioClip(const std::string& MusicName) {
    const auto sent = read(foldCase(MusicName) + "_wav.bytes", MusicName);
    auto clip = sent ? Sound::decode(*sent) : nullptr;
    if (!clip) clip = findRecording(MusicName);
    if (!clip) MessageBox::ASSERT("Không tìm thấy nhạc nền {}", MusicName);
    return clip;
}

Bundle::Asset ResourceManager::read(const std::string& file, const std::string& asset) {
    auto found = bundles_.find(file);
    if (found == bundles_.end()) {
        auto bundle = openBundle(file);
        if (!bundle) return {};
        found = bundles_.emplace(file, Opened{std::move(*bundle), 0}).first;
    }
    found->second.lastUse = MainLoop::instance().realTime();
    return found->second.bundle.take(asset);
}

void ResourceManager::closeIdle() {
    const double before = MainLoop::instance().realTime() - kKeepOpen;
    std::erase_if(bundles_, [&](const auto& opened) { return opened.second.lastUse < before; });
}
