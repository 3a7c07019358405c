/*
 * Mixes sounds into memory and looks at the samples, so no sound card is needed. The channels feed
 * one mixer, and listen() takes the next stretch from it: each call goes on where the last one
 * ended, so their order matters. Other tests move only the main loop's clock, or decode recordings
 * and look them up by name.
 */
#include <gtest/gtest.h>

#include <algorithm>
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
    // A cosine starts at its peak, so the first sample is the loudness itself, and 20 whole waves
    // of 400 samples lead back there. At a loudness of 8000 neighbours differ by 126 at most.
    for (int i = 0; i < kRate; ++i)
        sound->samples.push_back(
            static_cast<std::int16_t>(loudness * std::cos(2 * std::numbers::pi * 20 * i / kRate)));
    sound->frames = kRate;
    return sound;
}

std::vector<std::int16_t> listen(double seconds) {
    std::vector<SoundFrame> heard(static_cast<std::size_t>(seconds * kRate));
    mixSound(heard, kRate);
    std::vector<std::int16_t> left;
    for (const auto& frame : heard) left.push_back(frame.left);
    return left;
}

TEST(Sound, ChannelsSoundTogether) {
    SoundChannel music, effects, voices;
    EXPECT_EQ(listen(0.1), std::vector<std::int16_t>(800, 0));
    music.play(tone(8000), {.volume = 0.5, .loop = true});
    effects.play(tone(1000));
    // 8000 at half volume and 1000 make 5000. Once the effect is over 4000 stay, and 32000 on top
    // would be 36000, which is held at the largest 16-bit value.
    EXPECT_EQ(listen(1).front(), 5000);
    EXPECT_EQ(listen(1).front(), 4000) << "one goes on, one is over";
    voices.play(tone(32000));
    EXPECT_EQ(listen(1).front(), 32767) << "too loud is not upside down";
}

TEST(Sound, NothingClicks) {
    SoundChannel music;
    int last = 0, jump = 0;
    const auto hear = [&](double seconds) {
        // exchange() hands back the sample before and keeps this one, so a jump between two calls
        // of hear() counts too.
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
    // Half of the tone ends at a peak, where a plain cut would drop by 8000 at once. Staying below
    // 400 takes a gradual end.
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
    // 0.8 of a second at double pitch lasts 0.4. It still plays after 0.3, the five seconds of the
    // pause don't count, and 0.2 more end it.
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

// Decoded as it plays, and once more from the beginning.
TEST(Sound, MusicGoesRoundWithoutASeam) {
    const auto music = Sound::find("defeat");
    ASSERT_TRUE(music);
    SoundChannel channel;
    channel.play(music, {.loop = true});
    const auto first = listen(music->length()), second = listen(music->length());
    EXPECT_GT(std::ranges::max(first), 5000);
    EXPECT_LT(std::abs(first.back() - second.front()), 1000);
    for (std::size_t i = kRate; i < first.size(); i += 997) EXPECT_NEAR(first[i], second[i], 100) << i;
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
    // The suffix s keeps the zero bytes; a string made from the plain literal would end at the
    // first of them.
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
