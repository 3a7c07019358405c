#include "engine/Sound.h"

#include <QAudioSink>
#include <QGuiApplication>
#include <QMediaDevices>
#include <QThread>
#include <cmath>
#include <cstring>
#include <limits>
#include <map>
#include <mutex>

#include "engine/Log.h"
#include "engine/MainLoop.h"
#include "engine/Resources.h"

namespace {
// One sound as it is being played.
struct Voice {
    // The next sample for a card of that rate. Its loudness glides, since a jump in it is heard as a click.
    double next(double volume, int cardRate) {
        if (!sound) return 0;
        const double glide = 1 / (0.005 * cardRate);
        gain += std::clamp(volume - gain, -glide, glide);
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
    bool loop = false;
};
}  // namespace

struct SoundTrack {
    double next(int cardRate) {
        const double leaving = before.next(0, cardRate);
        if (before.gain == 0) before.sound = nullptr;
        return leaving + (paused && now.gain == 0 ? 0 : now.next(paused ? 0 : volume, cardRate));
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
};
Band& band() {
    static auto* const held = new Band;
    return *held;
}

// The sound card, on a thread of its own: a long frame doesn't make the music stutter.
class SoundCard : public QIODevice {
public:
    // Opens it with the first sound. Without a window nobody listens.
    static void open() {
        static std::unique_ptr<QThread> thread;
        if (thread || !QCoreApplication::instance() || QGuiApplication::platformName() == "offscreen") return;
        thread = std::make_unique<QThread>();
        auto* const card = new SoundCard;
        card->moveToThread(thread.get());
        QObject::connect(thread.get(), &QThread::started, card, &SoundCard::start);
        QObject::connect(thread.get(), &QThread::finished, card, &QObject::deleteLater);
        QObject::connect(qGuiApp, &QGuiApplication::applicationStateChanged, card, &SoundCard::follow);
        thread->start(QThread::TimeCriticalPriority);
        qAddPostRoutine([] {
            thread->quit();
            thread->wait();
            thread.reset();
        });
    }

private:
    // Again whenever headphones and the like come or go.
    void start() {
        if (!devices_) {
            devices_ = std::make_unique<QMediaDevices>();
            connect(devices_.get(), &QMediaDevices::audioOutputsChanged, this, &SoundCard::start);
            QIODevice::open(ReadOnly | Unbuffered);
        }
        sink_.reset();
        const auto device = QMediaDevices::defaultAudioOutput();
        if (device.isNull()) return;
        format_ = device.preferredFormat();
        format_.setSampleFormat(QAudioFormat::Int16);
        sink_ = std::make_unique<QAudioSink>(device, format_);
        sink_->setBufferSize(format_.bytesForDuration(60'000));
        sink_->start(this);
    }
    // In the background it is silent.
    void follow(Qt::ApplicationState state) {
        if (!sink_) return;
        if (state == Qt::ApplicationSuspended || state == Qt::ApplicationHidden)
            sink_->suspend();
        else
            sink_->resume();
    }

    qint64 readData(char* data, qint64 size) override {
        const auto channels = static_cast<std::size_t>(format_.channelCount());
        const auto frames = static_cast<std::size_t>(size) / sizeof(std::int16_t) / channels;
        mixed_.resize(frames);
        mixSound(mixed_, format_.sampleRate());
        auto* out = reinterpret_cast<std::int16_t*>(data);
        for (const auto sample : mixed_) out = std::fill_n(out, channels, sample);
        return static_cast<qint64>(frames * channels * sizeof(std::int16_t));
    }
    qint64 writeData(const char*, qint64) override { return -1; }
    bool isSequential() const override { return true; }

    std::unique_ptr<QMediaDevices> devices_;
    std::unique_ptr<QAudioSink> sink_;
    QAudioFormat format_;
    std::vector<std::int16_t> mixed_;
};
}  // namespace

void mixSound(std::span<std::int16_t> samples, int rate) {
    constexpr double kLoudest = std::numeric_limits<std::int16_t>::max();
    const std::scoped_lock guard(band().lock);
    for (auto& sample : samples) {
        double sum = 0;
        for (auto* track : band().tracks) sum += track->next(rate);
        sample = static_cast<std::int16_t>(std::clamp(sum, -kLoudest, kLoudest));
    }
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
    track_->now = {std::move(sound), 0, end, pitch, options.volume, options.loop};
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
