#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

// A recording, ready to be played.
class Sound {
public:
    // assets/sound/<name>.opus, read once. Null, with a line in the log the first time, when there is none.
    static std::shared_ptr<const Sound> find(const std::string& name);
    // From an Opus file, which is decoded as it plays, or a WAV file with one channel of 16 bits, such as an
    // asset of a bundle. Null for anything else.
    static std::shared_ptr<const Sound> decode(std::string_view file);

    double length() const { return static_cast<double>(frames) / rate; }  // in seconds

    std::string opus;                   // the file, or else
    std::vector<std::int16_t> samples;  // all that is heard
    std::int64_t frames = 0;            // of its length
    int rate = 0;                       // frames a second
};

struct SoundOptions {
    double volume = 1;
    double pitch = 1;
    double part = 1;      // ends after that part of its length
    double fade = 0.005;  // seconds in which it falls silent, or comes back
    bool loop = false;
};

// One player of the band, for the music, the effects or the voices: it plays one sound at a time. Without a
// sound card it keeps time all the same.
class SoundChannel {
public:
    SoundChannel();
    SoundChannel(const SoundChannel&) = delete;
    SoundChannel& operator=(const SoundChannel&) = delete;
    ~SoundChannel();

    // From its start, in place of what was playing. Null is silence.
    void play(std::shared_ptr<const Sound> sound, const SoundOptions& options = {});
    void stop() { play(nullptr); }
    void pause();
    void resume();  // goes on where it was paused
    void setVolume(double volume);
    bool playing() const;

private:
    std::unique_ptr<struct SoundTrack> track_;
    double ends_ = 0;                  // in real time
    std::optional<double> remaining_;  // seconds, while it is paused
};

// For each ear.
struct SoundFrame {
    std::int16_t left, right;
};
// What all channels sound like together: the next frames for the sound card, which asks on a thread of its
// own.
void mixSound(std::span<SoundFrame> frames, int rate);
// While nobody hears it, what goes round waits, and the rest isn't made up for.
void setSoundHeard(bool isHeard);
