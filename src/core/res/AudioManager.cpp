#include "core/res/AudioManager.h"

#include "core/data/RuntimeValues.h"
#include "core/res/ResourceManager.h"
#include "core/util/LocalDataTools.h"
#include "framework/util/zqMath.h"

namespace {
// Of these there are six of each.
constexpr bool hasSeveral(EM_MusicType music) {
    return music == EM_MusicType::BattleMusic || music == EM_MusicType::challenge;
}
constexpr const char* kMusic[] = {"LoginBgMusic",  "MainMusic", "BattleMusic", "challenge",  "BattleFail",
                                  "BattleVictory", "Loading",   "ChargeShop",  "UI_Dungeon", "UI_Challenge",
                                  "UI_Arena",      "UI_Legion", "UI_Rank"};

double musicVolume() {
    constexpr double kBehindTheRest = 0.2;
    return kBehindTheRest *
           LocalDataTools::f_GetLocalDataIfNotExitSetData(EM_LocalDataType::Float_MusicVolumn, 1);
}
double soundVolume() {
    return LocalDataTools::f_GetLocalDataIfNotExitSetData(EM_LocalDataType::Float_EffectVolumn, 1);
}

std::shared_ptr<const Sound> clip(const std::string& name) {
    return ResourceManager::GetInstance().f_GetAudioClip(name);
}
}  // namespace

AudioManager& AudioManager::GetInstance() {
    static AudioManager manager;
    return manager;
}

AudioManager::AudioManager() {
    RuntimeValues::m_isPlayMusic = musicVolume() > 0;
    RuntimeValues::m_isPlaySound = soundVolume() > 0;
}

void AudioManager::f_PlayAudioMusic(EM_MusicType audioMusicType) {
    if (std::exchange(music_, audioMusicType) == audioMusicType && _Bgm.playing()) return;
    const bool ends =
        audioMusicType == EM_MusicType::BattleFail || audioMusicType == EM_MusicType::BattleVictory;
    std::string name = kMusic[static_cast<int>(audioMusicType)];
    if (hasSeveral(audioMusicType)) name += std::to_string(zqMath::f_GetRand(1, 7));
    _Bgm.play(clip(name), {.volume = musicVolume(), .loop = !ends});
}

void AudioManager::f_UnPauseAudioMusic() {
    _Bgm.setVolume(musicVolume());
    _Bgm.resume();
}

void AudioManager::f_PlayAudioButtle() { _ButtleAudio.play(clip("ButtonNormal"), {.volume = soundVolume()}); }

void AudioManager::f_PlayAudioEffect(const std::string& strMusicName, double volume, double part) {
    _EffectAudio.play(clip(strMusicName), {.volume = soundVolume() * volume, .part = part});
}

void AudioManager::f_PlayAudioMagic(double pitch, const std::string& strName) {
    if (_EffectAudio.playing()) return;
    auto blow = strName.empty() ? nullptr : clip(strName);
    if (!blow) blow = clip("Hit");
    _EffectAudio.play(std::move(blow), {.volume = soundVolume() * 0.35, .pitch = pitch * 1.5});
}

void AudioManager::f_PlayAudioVoice(int model) {
    if (!_VoiceAudio.playing())
        _VoiceAudio.play(clip(fmt::format("voice{}", model)), {.volume = soundVolume()});
}

void AudioManager::f_PlayAudioDialog(const std::string& strMusicName) {
    _VoiceAudio.play(strMusicName.empty() ? nullptr : clip(strMusicName), {.volume = soundVolume()});
}

void AudioManager::f_StopAudioButtle() {
    for (auto* channel : {&_ButtleAudio, &_EffectAudio, &_VoiceAudio}) channel->stop();
}
