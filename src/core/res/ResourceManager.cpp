#include "core/res/ResourceManager.h"

#include <algorithm>
#include <filesystem>

#include "core/res/ResourceSC.h"
#include "core/res/UrlTools.h"
#include "engine/MainLoop.h"
#include "engine/Resources.h"
#include "engine/Storage.h"
#include "engine/Text.h"
#include "framework/util/BaseTools.h"
#include "framework/util/MessageBox.h"
#include "tables/GeneralTables.h"
#include "tables/SCPool.h"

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
     " Victory BattleVictory Gain_Purple Gain_Orange Gain_Red EquipRefine EquipStar EquipStarUp"
     " TreasureRfine CardRefine CardUpLevel Awaken SkyLife ArtifactUp Rebirth "},
    {"failure", " BattleFail "},
    {"voice-woman",
     " Intro_Girl role1 voice10011 voice10031 voice10051 voice10071 voice10091 voice11191 voice12171"
     " voice13021 voice13031 voice13091 voice14091 voice14161 "},
    {"voice-man", " Intro_Boy role0 voice "},
    {"music-battle", " BattleMusic challenge "},
    {"music-calm",
     " LoginBgMusic MainMusic Loading ChargeShop UI_Dungeon UI_Challenge UI_Arena UI_Legion UI_Rank "},
};

// "Victory2" and "Recycle_01" are among several that sound alike.
std::shared_ptr<const Sound> findRecording(const std::string& sound) {
    const auto kind = sound.substr(0, sound.find_last_not_of("_0123456789") + 1);
    for (const auto& name : {sound, kind})
        for (const auto& recording : kRecordings)
            if (recording.sounds.find(" " + name + " ") != name.npos) return Sound::find(recording.name);
    return {};
}

// One that was downloaded goes before the one that came with the client. A damaged one goes for good: the
// next start downloads it again.
std::optional<Bundle> openBundle(const std::string& file) {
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
    const int icon = BaseTools::f_ToNumber<int>(picture).value_or(0);
    for (const auto& atlas : tables().m_PngAtlasSC.f_GetAll())
        if (atlas.iStartId <= icon && icon <= atlas.iEndId) return std::string(atlas.szFileName);
    return picture;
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

Bundle::Asset ResourceManager::picture(const std::string& name) {
    const auto picture = name.substr(name.rfind('/') + 1);
    return read(foldCase(fileOf(picture)) + "_png.bytes", picture);
}

std::shared_ptr<const Sound> ResourceManager::f_GetAudioClip(const std::string& MusicName) {
    auto& known = sent_[MusicName];
    auto clip = known.lock();
    if (!clip) {
        const auto sent = read(foldCase(MusicName) + "_wav.bytes", MusicName);
        known = clip = sent ? Sound::decode(*sent) : nullptr;
    }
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
