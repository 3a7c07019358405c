#include "engine/Sound.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <limits>
#include <map>
#include <mutex>

#include "engine/Log.h"
#include "engine/MainLoop.h"
#include "engine/Resources.h"
#include "engine/qt/SoundCard.h"

std::shared_ptr<const Sound> Sound::find(const std::string& name) {
    static std::map<std::string, std::shared_ptr<const Sound>> known;
    const auto [entry, isNew] = known.try_emplace(name);
    if (isNew) {
        entry->second = decode(readResource("sound/" + name + ".wav").value_or(""));
        if (!entry->second) logWarning("there is no sound called {}", name);
    }
    return entry->second;
}

// A WAV file is a list of chunks, each with a name of four letters and a size.
std::shared_ptr<const Sound> Sound::decode(std::string_view wav) {
    struct Chunk {
        char name[4];
        std::uint32_t size;
    };
    struct Format {
        std::uint16_t encoding, channels;
        std::uint32_t rate, bytesASecond;
        std::uint16_t bytesASample, bits;
    };
    if (wav.size() < 12 || !wav.starts_with("RIFF") || wav.substr(8, 4) != "WAVE") return {};
    const auto sound = std::make_shared<Sound>();
    for (wav.remove_prefix(12); wav.size() >= sizeof(Chunk);) {
        Chunk chunk;
        std::memcpy(&chunk, wav.data(), sizeof chunk);
        const std::string_view name(chunk.name, 4);
        const auto content = wav.substr(sizeof chunk, chunk.size);
        if (content.size() < chunk.size) return {};
        if (name == "fmt " && content.size() >= sizeof(Format)) {
            Format format;
            std::memcpy(&format, content.data(), sizeof format);
            if (format.encoding != 1 || format.channels != 1 || format.bits != 16) return {};
            sound->rate = static_cast<int>(format.rate);
        }
        if (name == "data") {
            sound->samples.resize(content.size() / 2);
            std::memcpy(sound->samples.data(), content.data(), content.size() / 2 * 2);
        }
        const auto padded = sizeof chunk + content.size() + content.size() % 2;
        wav.remove_prefix(std::min(padded, wav.size()));
    }
    return sound->rate > 0 && !sound->samples.empty() ? sound : nullptr;
}

namespace {
// One sound as it is being played.
struct Voice {
    // The next sample for a card of that rate. Its loudness glides, since a jump in it is heard as a click.
    double next(double volume, int cardRate) {
        if (!sound) return 0;
        if (!loop && end - at < fade * pitch * sound->rate) volume = 0;
        const double most = 1 / (fade * cardRate);
        gain += std::clamp(volume - gain, -most, most);
        const auto& samples = sound->samples;
        const auto here = static_cast<std::size_t>(at);
        const double after = here + 1 < samples.size() ? samples[here + 1] : loop ? samples[0] : 0;
        const double sample =
            std::lerp(static_cast<double>(samples[here]), after, at - static_cast<double>(here));
        at += pitch * sound->rate / cardRate;
        if (at >= end && loop) at = std::fmod(at, end);
        if (at >= end) sound = nullptr;
        return sample * gain;
    }

    std::shared_ptr<const Sound> sound;
    double at = 0, end = 0;  // in samples
    double pitch = 1;
    double gain = 0;
    double fade = 0;
    bool loop = false;
};
}  // namespace

struct SoundTrack {
    double next(int cardRate, bool isHeard) {
        const bool waits = paused || !isHeard;
        const double leaving = before.next(0, cardRate);
        if (before.gain == 0) before.sound = nullptr;
        return leaving + (waits && now.gain == 0 ? 0 : now.next(waits ? 0 : volume, cardRate));
    }

    Voice now, before;
    double volume = 1;
    bool paused = false;
};

namespace {
// All that sounds. It outlives the channels, whoever holds them.
struct Band {
    std::mutex lock;  // the sound card's thread reads what the main thread changes
    std::vector<SoundTrack*> tracks;
    std::vector<double> sum;
    bool isHeard = true;
};
Band& band() {
    static auto* const held = new Band;
    return *held;
}
}  // namespace

void mixSound(std::span<std::int16_t> samples, int rate) {
    constexpr double kLoudest = std::numeric_limits<std::int16_t>::max();
    auto& [lock, tracks, sum, isHeard] = band();
    const std::scoped_lock guard(lock);
    sum.assign(samples.size(), 0);
    for (auto* track : tracks)
        if (track->now.sound || track->before.sound)
            for (auto& level : sum) level += track->next(rate, isHeard);
    std::ranges::transform(sum, samples.begin(), [&](double level) {
        return static_cast<std::int16_t>(std::clamp(level, -kLoudest, kLoudest));
    });
}

void setSoundHeard(bool isHeard) {
    const std::scoped_lock guard(band().lock);
    if (!std::exchange(band().isHeard, isHeard) && isHeard)
        for (auto* track : band().tracks)
            if (!track->now.loop) track->now = {};
}

SoundChannel::SoundChannel() : track_(std::make_unique<SoundTrack>()) {
    const std::scoped_lock guard(band().lock);
    band().tracks.push_back(track_.get());
}

SoundChannel::~SoundChannel() {
    const std::scoped_lock guard(band().lock);
    std::erase(band().tracks, track_.get());
}

void SoundChannel::play(std::shared_ptr<const Sound> sound, const SoundOptions& options) {
    const double pitch = std::clamp(options.pitch, 0.1, 10.0), part = std::clamp(options.part, 0.01, 1.0);
    const double length = !sound         ? 0
                          : options.loop ? std::numeric_limits<double>::infinity()
                                         : sound->length() * part / pitch;
    ends_ = MainLoop::instance().realTime() + length;
    remaining_.reset();
    if (sound) SoundCard::open();

    const std::scoped_lock guard(band().lock);
    track_->before = std::exchange(track_->now, {});
    track_->paused = false;
    track_->volume = options.volume;
    if (!sound) return;
    const double end = static_cast<double>(sound->samples.size()) * part;
    const double gain = band().isHeard ? options.volume : 0;
    track_->now = {std::move(sound), 0, end, pitch, gain, options.fade, options.loop};
}

void SoundChannel::pause() {
    if (!remaining_) remaining_ = ends_ - MainLoop::instance().realTime();
    const std::scoped_lock guard(band().lock);
    track_->paused = true;
}

void SoundChannel::resume() {
    if (remaining_) ends_ = MainLoop::instance().realTime() + *std::exchange(remaining_, {});
    const std::scoped_lock guard(band().lock);
    track_->paused = false;
}

void SoundChannel::setVolume(double volume) {
    const std::scoped_lock guard(band().lock);
    track_->volume = volume;
}

bool SoundChannel::playing() const { return !remaining_ && ends_ > MainLoop::instance().realTime(); }
