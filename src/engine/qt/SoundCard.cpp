#include "engine/qt/SoundCard.h"

#include <QGuiApplication>
#include <QThread>

void SoundCard::open() {
    static std::unique_ptr<QThread> thread;
    if (thread || !QCoreApplication::instance() || QGuiApplication::platformName() == "offscreen") return;
    thread = std::make_unique<QThread>();
    auto* const card = new SoundCard;
    card->moveToThread(thread.get());
    connect(thread.get(), &QThread::started, card, &SoundCard::start);
    connect(thread.get(), &QThread::finished, card, &QObject::deleteLater);
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, card, &SoundCard::follow);
    thread->start(QThread::TimeCriticalPriority);
    qAddPostRoutine([] {
        thread->quit();
        thread->wait();
        thread.reset();
    });
}

// Again whenever headphones and the like come or go.
void SoundCard::start() {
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
    constexpr qint64 kMicrosecondsAhead = 60'000;
    sink_->setBufferSize(format_.bytesForDuration(kMicrosecondsAhead));
    sink_->start(this);
}

// In the background it is silent.
void SoundCard::follow(Qt::ApplicationState state) {
    if (!sink_) return;
    if (state == Qt::ApplicationSuspended || state == Qt::ApplicationHidden)
        sink_->suspend();
    else
        sink_->resume();
}

qint64 SoundCard::readData(char* data, qint64 size) {
    const auto channels = static_cast<std::size_t>(format_.channelCount());
    const auto frames = static_cast<std::size_t>(size) / sizeof(std::int16_t) / channels;
    mixed_.resize(frames);
    mixSound(mixed_, format_.sampleRate());
    auto* out = reinterpret_cast<std::int16_t*>(data);
    for (const auto [left, right] : mixed_)
        for (std::size_t channel = 0; channel < channels; ++channel)
            *out++ = channels == 1 ? static_cast<std::int16_t>((left + right) / 2)
                     : channel % 2 ? right
                                   : left;
    return static_cast<qint64>(frames * channels * sizeof(std::int16_t));
}
