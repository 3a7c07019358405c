/*
 * Loads sounds and mixes them for the sound card. SoundChannel::play wraps a Sound in a Voice and
 * puts it on the channel's SoundTrack; the card's thread calls mixSound, which adds up all tracks
 * and cuts the sum to 16 bits. WAV samples are kept decoded, while Opus stays packed and each Tape
 * decodes its own piece by piece. The lock in Band must be held for every change to a track, as
 * both threads use it. Whether a channel is playing is reckoned by the main loop's clock, not
 * reported by the card.
 */
#include "engine/Sound.h"

#include <opus/opusfile.h>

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

namespace {
// Opusfile decodes to 48 kHz, whatever the rate of the original recording.
constexpr int kOpusRate = 48000;

struct Close {
    void operator()(OggOpusFile* file) const { op_free(file); }
};
using OpusFile = std::unique_ptr<OggOpusFile, Close>;

OpusFile openOpus(std::string_view file) {
    // The bytes aren't copied, so they have to outlive the opened file.
    return OpusFile(
        op_open_memory(reinterpret_cast<const unsigned char*>(file.data()), file.size(), nullptr));
}

// A WAV file is a list of chunks, each with a name of four letters and a size.
std::shared_ptr<const Sound> decodeWav(std::string_view wav) {
    struct Chunk {
        char name[4];
        std::uint32_t size;
    };
    struct Format {
        std::uint16_t encoding, channels;
        std::uint32_t rate, bytesASecond;
        std::uint16_t bytesASample, bits;
    };
    // The first 12 bytes are "RIFF", a size and "WAVE"; decode() has already checked the first of
    // them.
    if (wav.size() < 12 || wav.substr(8, 4) != "WAVE") return {};
    const auto sound = std::make_shared<Sound>();
    for (wav.remove_prefix(12); wav.size() >= sizeof(Chunk);) {
        Chunk chunk;
        // Copied out, since a chunk may start at an address that isn't aligned for its numbers.
        std::memcpy(&chunk, wav.data(), sizeof chunk);
        const std::string_view name(chunk.name, 4);
        const auto content = wav.substr(sizeof chunk, chunk.size);
        // substr stops at the end of the file, so a shorter content means that the file was cut
        // off.
        if (content.size() < chunk.size) return {};
        if (name == "fmt " && content.size() >= sizeof(Format)) {
            Format format;
            std::memcpy(&format, content.data(), sizeof format);
            // Only plain 16-bit samples in one channel are taken, since Tape gives each sample to
            // both sides.
            if (format.encoding != 1 || format.channels != 1 || format.bits != 16) return {};
            sound->rate = static_cast<int>(format.rate);
        }
        if (name == "data") {
            sound->samples.resize(content.size() / 2);
            std::memcpy(sound->samples.data(), content.data(), content.size() / 2 * 2);
        }
        // A chunk of odd size is followed by a filler byte: 5 bytes of content take 8 + 5 + 1 =
        // 14. The limit in the next line allows for a last chunk without it.
        const auto padded = sizeof chunk + content.size() + content.size() % 2;
        wav.remove_prefix(std::min(padded, wav.size()));
    }
    sound->frames = std::ssize(sound->samples);
    return sound->rate > 0 && sound->frames > 0 ? sound : nullptr;
}
}  // namespace

std::shared_ptr<const Sound> Sound::find(const std::string& name) {
    static std::map<std::string, std::shared_ptr<const Sound>> known;
    // A failed search is kept as null too, so a missing sound is read and warned of only once.
    const auto [entry, isNew] = known.try_emplace(name);
    if (isNew) {
        entry->second = decode(readResource("sound/" + name + ".opus").value_or(""));
        if (!entry->second) logWarning("there is no sound called {}", name);
    }
    return entry->second;
}

std::shared_ptr<const Sound> Sound::decode(std::string_view file) {
    if (file.starts_with("RIFF")) return decodeWav(file);
    const auto opened = openOpus(file);
    // Opened here only to check the file and count its frames; -1 asks for all of it. Each Tape
    // opens the bytes again for itself, so one sound can play several times at once.
    const auto frames = opened ? op_pcm_total(opened.get(), -1) : 0;
    if (frames <= 0) return {};
    const auto sound = std::make_shared<Sound>();
    sound->opus = file;
    sound->frames = frames;
    sound->rate = kOpusRate;
    return sound;
}

namespace {
struct Frame {
    double left = 0, right = 0;
};

// Gives the frames of a recording one after the other, and again from its beginning.
class Tape {
public:
    Tape() = default;
    explicit Tape(std::shared_ptr<const Sound> sound) : sound_(std::move(sound)) {}
    explicit operator bool() const { return sound_ != nullptr; }
    const Sound& sound() const { return *sound_; }

    Frame next() {
        if (sound_->opus.empty()) {
            const double sample = sound_->samples[at_];
            // decodeWav gives no sound without samples, so this never divides by zero.
            at_ = (at_ + 1) % sound_->samples.size();
            return {sample, sample};
        }
        if (at_ == decoded_.size()) decode();
        // Nothing decoded means the end was reached, so it goes back to the start and tries once
        // more. If that gives nothing either, the frame is silent.
        if (decoded_.empty() && op_pcm_seek(opus_.get(), 0) == 0) decode();
        if (decoded_.empty()) return {};
        at_ += 2;
        return {static_cast<double>(decoded_[at_ - 2]), static_cast<double>(decoded_[at_ - 1])};
    }

private:
    void decode() {
        // The longest packet is 120 ms, which at 48 kHz is 5760 frames, each with a left and a
        // right sample.
        constexpr std::size_t kMost = 5760 * 2;  // a packet has no more
        if (!opus_) opus_ = openOpus(sound_->opus);
        decoded_.resize(kMost);
        // The size passed counts single samples, but the result counts frames: 960 frames fill
        // 1920 places. Errors are negative and count as 0 below.
        const int frames = op_read_stereo(opus_.get(), decoded_.data(), kMost);
        decoded_.resize(static_cast<std::size_t>(std::max(frames, 0)) * 2);
        at_ = 0;
    }

    // Declared before opus_, which reads this sound's bytes, so that it is destroyed after it.
    std::shared_ptr<const Sound> sound_;
    OpusFile opus_;
    std::vector<std::int16_t> decoded_;
    std::size_t at_ = 0;
};

// One sound as it is being played.
struct Voice {
    Voice() = default;
    // The first call of next() reads two frames and takes them off `left`, so the 2 in `at` is
    // added beforehand; for that, `at` has to be declared before `left`. The gain starts at full
    // volume, so a sound isn't faded in.
    Voice(std::shared_ptr<const Sound> sound, const SoundOptions& options, double part)
        : tape(sound),
          pitch(options.pitch),
          gain(options.volume),
          fade(options.fade),
          left(at + part * static_cast<double>(sound->frames)),
          loop(options.loop) {}

    // The next frame for a card of that rate. Its loudness glides, since a jump in it is heard as a click.
    Frame next(double volume, int cardRate) {
        if (!tape) return {};
        // Moves on by whole frames until `at` lies between `here` and `after`. A pace above the
        // card's rate passes over some frames, a slower one uses the same pair several times.
        for (; at >= 1; --at, --left) here = std::exchange(after, tape.next());
        if (!loop && left <= 0) tape = {};
        if (!tape) return {};
        const double pace = pitch * tape.sound().rate;
        // Starts the fade-out early enough to be silent at the end: with a fade of 0.1 seconds at
        // 48000 frames a second, when 4800 are left.
        if (!loop && left < fade * pace) volume = 0;
        // The most that the gain may change in a frame, so that going from 0 to 1 takes the whole
        // fade: 1/4800 for 0.1 seconds at 48000. A fade of 0 makes it infinite, and the gain jumps
        // at once.
        const double most = 1 / (fade * cardRate);
        gain += std::clamp(volume - gain, -most, most);
        // Takes the old place for this frame and moves on for the next. At 0.25 the result is
        // three quarters `here` and one quarter `after`.
        const double between = std::exchange(at, at + pace / cardRate);
        return {gain * std::lerp(here.left, after.left, between),
                gain * std::lerp(here.right, after.right, between)};
    }

    Tape tape;
    Frame here, after;
    double at = 2;  // between them, once they are read: only the card's thread has the time to decode
    double pitch = 1;
    double gain = 0;
    double fade = 0;
    double left = 0;  // frames until it is over
    bool loop = false;
};
}  // namespace

// What a channel plays, with the sound before it, which fades out while the new one already runs.
// `volume` is the goal that the gain of `now` glides to.
struct SoundTrack {
    void add(std::span<Frame> sum, int cardRate, bool isHeard) {
        const bool waits = paused || !isHeard;
        for (auto& [left, right] : sum) {
            if (!now.tape && !before.tape) return;
            const auto leaving = before.next(0, cardRate);
            // The gain lands on exactly 0 at the end of its glide, and then the old sound can go.
            if (before.gain == 0) before.tape = {};
            // While it waits, the sound first fades to silence and then isn't read any further, so
            // it goes on later from where it stopped.
            const auto heard = waits && now.gain == 0 ? Frame() : now.next(waits ? 0 : volume, cardRate);
            left += leaving.left + heard.left;
            right += leaving.right + heard.right;
        }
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
    std::vector<Frame> sum;
    bool isHeard = true;
};
Band& band() {
    static auto* const held = new Band;
    return *held;
}
}  // namespace

void mixSound(std::span<SoundFrame> frames, int rate) {
    auto& [lock, tracks, sum, isHeard] = band();
    const std::scoped_lock guard(lock);
    sum.assign(frames.size(), {});
    for (auto* track : tracks) track->add(sum, rate, isHeard);
    const auto level = [](double sample) {
        // Tracks add up beyond 16 bits: two samples of 20000 make 40000, which is cut to 32767.
        constexpr double kLoudest = std::numeric_limits<std::int16_t>::max();
        return static_cast<std::int16_t>(std::clamp(sample, -kLoudest, kLoudest));
    };
    std::ranges::transform(sum, frames.begin(), [&](const Frame& frame) {
        return SoundFrame{level(frame.left), level(frame.right)};
    });
}

void setSoundHeard(bool isHeard) {
    const std::scoped_lock guard(band().lock);
    // When sound is heard again, loops go on, but single sounds are dropped: they stood still
    // while the clock behind playing() ran on, and would come too late.
    if (!std::exchange(band().isHeard, isHeard) && isHeard)
        for (auto* track : band().tracks)
            if (!track->now.loop) track->now = {};
}

SoundChannel::SoundChannel() : track_(std::make_unique<SoundTrack>()) {
    const std::scoped_lock guard(band().lock);
    band().tracks.push_back(track_.get());
}

SoundChannel::~SoundChannel() {
    // Waits for a mix in progress, so the card's thread is done with the track before it is freed.
    const std::scoped_lock guard(band().lock);
    std::erase(band().tracks, track_.get());
}

// A null sound serves to stop the channel: the length is 0, and the sound that was playing fades
// out.
void SoundChannel::play(std::shared_ptr<const Sound> sound, const SoundOptions& options) {
    const double part = std::clamp(options.part, 0.01, 1.0);
    // In seconds of the clock: 3 seconds with a part of 0.5 and a pitch of 1.5 last 1 second. A
    // loop never ends by itself.
    const double length = !sound         ? 0
                          : options.loop ? std::numeric_limits<double>::infinity()
                                         : sound->length() * part / options.pitch;
    ends_ = MainLoop::instance().realTime() + length;
    remaining_.reset();
    if (sound) SoundCard::open();
    // Built before the lock is taken, so that the card's thread waits as briefly as possible.
    auto voice = sound ? Voice(std::move(sound), options, part) : Voice();

    const std::scoped_lock guard(band().lock);
    // From 0 it stands still at once; otherwise it would first use up its beginning in a fade-out.
    if (!band().isHeard) voice.gain = 0;
    track_->before = std::exchange(track_->now, std::move(voice));
    track_->paused = false;
    track_->volume = options.volume;
}

void SoundChannel::pause() {
    // Only the first pause counts. ends_ stays put during a pause, so reckoning again would lose
    // the time spent in it.
    if (!remaining_) remaining_ = ends_ - MainLoop::instance().realTime();
    const std::scoped_lock guard(band().lock);
    track_->paused = true;
}

void SoundChannel::resume() {
    // Moves the end by the length of the pause: with 3 seconds left, resuming at 20 gives 23.
    // Without a pause before it, the end stays as it is.
    if (remaining_) ends_ = MainLoop::instance().realTime() + *std::exchange(remaining_, {});
    const std::scoped_lock guard(band().lock);
    track_->paused = false;
}

void SoundChannel::setVolume(double volume) {
    const std::scoped_lock guard(band().lock);
    track_->volume = volume;
}

bool SoundChannel::playing() const { return !remaining_ && ends_ > MainLoop::instance().realTime(); }
