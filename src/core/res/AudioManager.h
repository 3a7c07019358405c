#pragma once
#include <map>
#include <string>
#include <utility>
#include <vector>

#include "engine/Ref.h"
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
//
// Each recording has a player of its own, so none cuts another. Asked for again, a sound begins anew, but a
// blow and a greeting are heard out.
class AudioManager : public Target {
public:
    static AudioManager& GetInstance();

    // The music of the scene. It goes on where it was left, but a fight's begins anew.
    void f_PlayAudioMusic(EM_MusicType audioMusicType, bool isLoop = true);
    // The music of a page, in place of that until the page is gone. Pages do it by f_PlayMusic.
    void f_PlayAudioMusic(EM_MusicType audioMusicType, Target& page);
    void f_PauseAudioMusic() { music_[heard_].pause(); }
    void f_UnPauseAudioMusic();  // as loud as it is set now

    void f_PlayAudioButtle() { f_PlayAudioEffect("ButtonNormal"); }   // the click of a button
    void f_PlayAudioEffect(const std::string& strMusicName);          // one of the SoundTable
    void f_PlayAudioMagic(const std::string& strName, double pitch);  // the blow of a fighter
    void f_PlayAudioVoice(int model);  // how a RoleModelDT greets, unless somebody speaks already
    void f_PlayAudioDialog(const std::string& strMusicName);  // ends the line before
    void f_StopAudioButtle();                                 // all but the music

private:
    using Recording = std::shared_ptr<const Sound>;

    AudioManager();
    Recording begin(EM_MusicType music, bool isLoop);
    void follow();

    std::map<Recording, SoundChannel> music_, effects_;
    SoundChannel _MagicAudio, _VoiceAudio;
    Recording heard_;  // the music that plays now
    Recording scene_;
    std::vector<std::pair<Ref<Target>, Recording>> pages_;  // of those that are open, the latest last
};
