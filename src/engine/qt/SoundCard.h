#pragma once
#include <QAudioSink>
#include <QIODevice>
#include <QMediaDevices>
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/Sound.h"

// Plays what the channels mix, on a thread of its own: a long frame doesn't make the music stutter.
class SoundCard : public QIODevice {
public:
    // The first sound opens it. Without a window nobody listens.
    static void open();

private:
    void start();
    void follow(Qt::ApplicationState state);
    qint64 readData(char* data, qint64 size) override;
    qint64 writeData(const char*, qint64) override { return -1; }
    bool isSequential() const override { return true; }

    std::unique_ptr<QMediaDevices> devices_;
    std::unique_ptr<QAudioSink> sink_;
    QAudioFormat format_;
    std::vector<SoundFrame> mixed_;
};
