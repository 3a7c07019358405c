#pragma once
#include <optional>
#include <string>

#include "engine/Sound.h"

enum class EM_MusicType {
    LoginBg,
    MainBg,
    BattleMusic,
    challenge,
    BattleFail,
    BattleVictory,
    Loading,
    ChargeBg,
    Dungeon,
    UI_Challenge,
    Arena,
    Legion,
    UI_Rank
};

// All that the player hears. The stored volumes say whether music and sounds are on, each by itself.
class AudioManager {
public:
    static AudioManager& GetInstance();

    // In place of the music before; the same one goes on. It goes round, but for victory and defeat.
    void f_PlayAudioMusic(EM_MusicType audioMusicType);
    void f_PauseAudioMusic() { _Bgm.pause(); }
    void f_UnPauseAudioMusic();  // as loud as it is set now

    void f_PlayAudioButtle();  // the click of a button
    // `part` ends it early, after that part of its length.
    void f_PlayAudioEffect(const std::string& strMusicName, double volume = 1, double part = 1);
    // The blow of a fighter, at the pace of the battle: that of his skill, if it has one of its own. Blows
    // don't cut each other short.
    void f_PlayAudioMagic(double pitch, const std::string& strName = {});
    void f_PlayAudioVoice(int model);  // how a RoleModelDT greets, unless somebody speaks already
    void f_PlayAudioDialog(const std::string& strMusicName);  // ends the line before
    void f_StopAudioButtle();                                 // all but the music

private:
    AudioManager();

    SoundChannel _ButtleAudio;  // buttons
    SoundChannel _Bgm;
    std::optional<EM_MusicType> music_;
    SoundChannel _EffectAudio;
    SoundChannel _VoiceAudio;
};
