/*
 * Chooses which music is heard and plays effects, blows and voices beside it. begin finds the
 * recording for a kind of music and starts its player where needed; scene_ and pages_ keep what
 * was asked for. follow, run at each request for music and every frame, pauses the old music and
 * resumes the wanted one. Players are kept by recording, not by name, so names that share a
 * recording share its player and its position.
 */
#include "core/res/AudioManager.h"

#include <algorithm>

#include "core/data/RuntimeValues.h"
#include "core/res/ResourceManager.h"
#include "core/res/SoundTable.h"
#include "core/util/LocalDataTools.h"
#include "engine/MainLoop.h"
#include "framework/util/BaseTools.h"
#include "framework/util/zqMath.h"

namespace {
// Of these there are six of each.
constexpr bool hasSeveral(EM_MusicType music) {
    return music == EM_MusicType::BattleMusic || music == EM_MusicType::challenge;
}
constexpr bool beginsAnew(EM_MusicType music) {
    return hasSeveral(music) || music == EM_MusicType::BattleFail || music == EM_MusicType::BattleVictory;
}
// Indexed by the number of an EM_MusicType, so both lists must keep the same order and length.
constexpr const char* kMusic[] = {"LoginBgMusic",  "MainMusic", "BattleMusic", "challenge",  "BattleFail",
                                  "BattleVictory", "Loading",   "ChargeShop",  "UI_Dungeon", "UI_Challenge",
                                  "UI_Arena",      "UI_Legion", "UI_Rank"};

std::shared_ptr<const Sound> clip(const std::string& name) {
    return ResourceManager::GetInstance().f_GetAudioClip(name);
}

double musicVolume() {
    return LocalDataTools::f_GetLocalDataIfNotExitSetData(EM_LocalDataType::Float_MusicVolumn, 1);
}
// Only the recording is at hand here, so the fanfare is known by its clip, and other music takes
// the volume of MainMusic. With the setting at 0.5 that gives 0.225 and 0.1. Both names need a row
// in the SoundTable, since f_GetSound gives null without one.
double volumeOf(const std::shared_ptr<const Sound>& music) {
    constexpr const char* kFanfare = "BattleVictory";
    return musicVolume() * f_GetSound(music == clip(kFanfare) ? kFanfare : "MainMusic")->volume;
}
double soundVolume() {
    return LocalDataTools::f_GetLocalDataIfNotExitSetData(EM_LocalDataType::Float_EffectVolumn, 1);
}

// By their models.
constexpr int kLadies[] = {10011, 10031, 10051, 10071, 10091, 11191, 12171,
                           13021, 13031, 13091, 14091, 14161, 21041};

SoundOptions optionsOf(const std::string& name) {
    constexpr double kFade = 0.15;
    const auto* row = f_GetSound(name);
    // A sound that was sent may have no row; it plays at the player's volume.
    if (!row) return {.volume = soundVolume()};
    SoundOptions options{.volume = soundVolume() * row->volume, .part = row->part};
    if (row->part < 1) options.fade = kFade;
    return options;
}
}  // namespace

AudioManager& AudioManager::GetInstance() {
    static AudioManager manager;
    return manager;
}

AudioManager::AudioManager() {
    RuntimeValues::m_isPlayMusic = musicVolume() > 0;
    RuntimeValues::m_isPlaySound = soundVolume() > 0;
    MainLoop::instance().everyFrame("the music of pages", {this, &AudioManager::follow});
}

void AudioManager::f_PlayAudioMusic(EM_MusicType audioMusicType, bool isLoop) {
    // A new scene drops the music of pages even if they are still open.
    pages_.clear();
    scene_ = begin(audioMusicType, isLoop);
    follow();
}

void AudioManager::f_PlayAudioMusic(EM_MusicType audioMusicType, Target& page) {
    pages_.emplace_back(&page, begin(audioMusicType, true));
    follow();
}

AudioManager::Recording AudioManager::begin(EM_MusicType music, bool isLoop) {
    constexpr double kFade = 0.4;
    std::string name = kMusic[static_cast<int>(music)];
    if (hasSeveral(music)) name += std::to_string(zqMath::f_GetRand(1, 7));
    auto recording = clip(name);
    const auto [found, isNew] = music_.try_emplace(recording);
    auto& player = found->second;
    const bool sounds = recording == heard_ && player.playing();
    // Fight music that is already heard runs on: in the SoundTable challenge1 to challenge6 share
    // one recording, so a second duel doesn't restart it.
    if (isNew || (beginsAnew(music) && !sounds))
        player.play(recording, {.volume = volumeOf(recording), .fade = kFade, .loop = isLoop});
    return recording;
}

// However a page has gone, the one below it has its music back.
void AudioManager::follow() {
    // A page may go from the middle too; what is left at the back is the latest still open.
    std::erase_if(pages_, [](const auto& page) { return !page.first; });
    const auto& wanted = pages_.empty() ? scene_ : pages_.back().second;
    if (wanted == heard_) return;
    f_PauseAudioMusic();
    heard_ = wanted;
    // begin may have started the player already, so with music off it has to be paused here.
    if (musicVolume() > 0)
        f_UnPauseAudioMusic();
    else
        f_PauseAudioMusic();
}

void AudioManager::f_UnPauseAudioMusic() {
    // The setting may have changed while this music was paused.
    music_[heard_].setVolume(volumeOf(heard_));
    music_[heard_].resume();
}

void AudioManager::f_PlayAudioEffect(const std::string& strMusicName) {
    const auto sound = clip(strMusicName);
    // SkyLife and EquipStarUp share a recording in the SoundTable, and so a player: one of them
    // cuts the other.
    if (sound) effects_[sound].play(sound, optionsOf(strMusicName));
}

void AudioManager::f_PlayAudioMagic(const std::string& strName, double pitch) {
    if (_MagicAudio.playing()) return;
    auto options = optionsOf(strName);
    options.pitch = 1.5 * pitch;
    _MagicAudio.play(clip(strName), options);
}

void AudioManager::f_PlayAudioVoice(int model) {
    if (!_VoiceAudio.playing()) f_PlayAudioDialog(fmt::format("voice{}", model));
}

// Whom nobody has recorded speaks with one of our two voices, in his own pitch.
void AudioManager::f_PlayAudioDialog(const std::string& strMusicName) {
    constexpr std::string_view kHero = "voice";
    // An empty name isn't looked up, as f_GetAudioClip would raise its message for it.
    if (!strMusicName.starts_with(kHero) || ResourceManager::GetInstance().f_GetSentClip(strMusicName))
        return _VoiceAudio.play(strMusicName.empty() ? nullptr : clip(strMusicName),
                                {.volume = soundVolume()});
    const int model = BaseTools::atoi(strMusicName.substr(kHero.size()));
    // The digits before the last choose one of nine pitches from 0.88 to 1.12. For 10011, 1001 * 4
    // = 4004 and 4004 % 9 = 8, so the pitch is 0.88 + 0.24 = 1.12; the model is among kLadies and
    // speaks with role1.
    const double pitch = 0.88 + 0.03 * (model / 10 * 4 % 9);
    _VoiceAudio.play(clip(std::ranges::count(kLadies, model) ? "role1" : "role0"),
                     {.volume = soundVolume(), .pitch = pitch});
}

void AudioManager::f_StopAudioButtle() {
    for (auto& [recording, player] : effects_) player.stop();
    _MagicAudio.stop();
    _VoiceAudio.stop();
}
