#include <gtest/gtest.h>

#include <cmath>
#include <numbers>

#include "engine/Log.h"
#include "engine/MainLoop.h"
#include "engine/Sound.h"

namespace {
constexpr int kRate = 8000;

// A second of a deep tone that ends where it began.
std::shared_ptr<const Sound> tone(double loudness) {
    const auto sound = std::make_shared<Sound>();
    sound->rate = kRate;
    for (int i = 0; i < kRate; ++i)
        sound->samples.push_back(
            static_cast<std::int16_t>(loudness * std::cos(2 * std::numbers::pi * 20 * i / kRate)));
    return sound;
}

std::vector<std::int16_t> listen(double seconds) {
    std::vector<std::int16_t> heard(static_cast<std::size_t>(seconds * kRate));
    mixSound(heard, kRate);
    return heard;
}

TEST(Sound, ChannelsSoundTogether) {
    SoundChannel music, effects, voices;
    EXPECT_EQ(listen(0.1), std::vector<std::int16_t>(800, 0));
    music.play(tone(8000), {.volume = 0.5, .loop = true});
    effects.play(tone(1000));
    EXPECT_EQ(listen(1).front(), 5000);
    EXPECT_EQ(listen(1).front(), 4000) << "one goes on, one is over";
    voices.play(tone(32000));
    EXPECT_EQ(listen(1).front(), 32767) << "too loud is not upside down";
}

TEST(Sound, NothingClicks) {
    SoundChannel music;
    int last = 0, jump = 0;
    const auto hear = [&](double seconds) {
        for (const int sample : listen(seconds))
            jump = std::max(jump, std::abs(sample - std::exchange(last, sample)));
    };
    music.play(tone(0));
    music.play(tone(8000), {.volume = 0, .loop = true});
    music.setVolume(1);
    hear(2.5);
    music.pause();
    hear(0.5);
    EXPECT_EQ(last, 0);
    music.resume();
    hear(0.3);
    music.play(tone(8000), {.volume = 0, .part = 0.5});
    music.setVolume(1);
    hear(0.6);
    EXPECT_EQ(last, 0);
    EXPECT_LT(jump, 400);
}

TEST(Sound, ChannelsKeepTimeWithoutASoundCard) {
    SoundChannel voice;
    const auto passes = [](double seconds) { MainLoop::instance().advance(seconds); };
    EXPECT_FALSE(voice.playing());
    voice.play(tone(1), {.pitch = 2, .part = 0.8});
    passes(0.3);
    EXPECT_TRUE(voice.playing());
    voice.pause();
    passes(5);
    EXPECT_FALSE(voice.playing());
    voice.resume();
    EXPECT_TRUE(voice.playing());
    passes(0.2);
    EXPECT_FALSE(voice.playing());
    voice.play(tone(1), {.loop = true});
    passes(60);
    EXPECT_TRUE(voice.playing());
    voice.stop();
    EXPECT_FALSE(voice.playing());
}

TEST(Sound, HasAllItsRecordings) {
    for (const auto* name : {"button", "open", "close", "success", "failure", "coins", "hit"}) {
        const auto sound = Sound::find(name);
        ASSERT_TRUE(sound) << name;
        EXPECT_LT(sound->length(), 4) << name;
    }
    for (const auto* name : {"music-calm", "music-battle"})
        EXPECT_GT(Sound::find(name)->length(), 15) << name;
}

TEST(Sound, AnUnknownNameIsOneLine) {
    struct : Target {
        int lines = 0;
    } log;
    onLogLine(
        Callback<LogLevel, const std::string&>(&log, [&](LogLevel, const std::string&) { ++log.lines; }));
    for (int i = 0; i < 3; ++i) EXPECT_EQ(Sound::find("no such sound"), nullptr);
    EXPECT_EQ(log.lines, 1);
}

TEST(Sound, ABrokenRecordingIsRefused) {
    using namespace std::string_literals;
    const auto wav =
        "RIFF\0\0\0\0WAVEfmt \x10\0\0\0\1\0\1\0\x40\x1f\0\0\x80\x3e\0\0\2\0\x10\0"s + "data\4\0\0\0\1\0\2\0"s;
    ASSERT_TRUE(Sound::decode(wav));
    EXPECT_EQ(Sound::decode(wav)->samples, (std::vector<std::int16_t>{1, 2}));
    for (std::size_t size = 0; size < wav.size(); ++size)
        EXPECT_FALSE(Sound::decode(wav.substr(0, size))) << size;
    auto eightBits = wav;
    eightBits[34] = 8;
    EXPECT_FALSE(Sound::decode(eightBits));
}
}  // namespace
