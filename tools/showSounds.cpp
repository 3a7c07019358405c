// Says how loud the game plays each sound: its loudest moment in LUFS (ITU-R BS.1770), as a whole and as a
// phone gives it, which has nothing below 300 Hz. Names that have no recording of their own are told, too.
//
//     showSounds [NAME...]
#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <map>
#include <numbers>
#include <vector>

#include "core/res/AudioManager.h"
#include "core/res/ResourceManager.h"
#include "core/res/SoundTable.h"
#include "engine/Application.h"
#include "engine/MainLoop.h"
#include "engine/Storage.h"

namespace {
// The sound is mixed at this rate, and the fixed coefficients in loudest() hold for 48 kHz only,
// so neither can change alone.
constexpr int kRate = 48000;

// A second-order filter, fed one sample at a time, with its coefficients divided by a0 beforehand.
// What it still owes the next two samples stays in first_ and second_, so each stream needs a
// Filter of its own, fed in order.
class Filter {
public:
    Filter(std::array<double, 3> b, std::array<double, 2> a) : b_(b), a_(a) {}
    static Filter highPass(double pitch) {
        const double turn = 2 * std::numbers::pi * pitch / kRate,
                     alpha = std::sin(turn) / std::numbers::sqrt2, c = std::cos(turn), whole = 1 + alpha;
        return {{(1 + c) / 2 / whole, -(1 + c) / whole, (1 + c) / 2 / whole},
                {-2 * c / whole, (1 - alpha) / whole}};
    }
    double operator()(double in) {
        const double out = b_[0] * in + first_;
        first_ = b_[1] * in - a_[0] * out + second_;
        second_ = b_[2] * in - a_[1] * out;
        return out;
    }

private:
    std::array<double, 3> b_;
    std::array<double, 2> a_;
    double first_ = 0, second_ = 0;
};

// Of what two ears hear, weighted like these.
double loudest(const std::vector<SoundFrame>& heard, bool isPhone) {
    constexpr std::size_t kStep = kRate / 10, kMoment = 4;
    std::vector<double> steps(heard.size() / kStep + kMoment);
    for (const auto ear : {&SoundFrame::left, &SoundFrame::right}) {
        Filter head({1.53512485958697, -2.69169618940638, 1.19839281085285},
                    {-1.69065929318241, 0.73248077421585}),
            low({1, -2, 1}, {-1.99004745483398, 0.99007225036621});
        // Two in a row fall twice as steeply below 300 Hz. The copy is taken before any sample, so
        // both start from rest.
        auto steep = Filter::highPass(300), steeper = steep;
        for (std::size_t i = 0; i < heard.size(); ++i) {
            double level = low(head(heard[i].*ear / 32768.0));
            if (isPhone) level = steeper(steep(level));
            steps[i / kStep] += level * level / (kStep * kMoment);
        }
    }
    // Keeps the logarithm finite: silence gives about -90.7.
    double most = 1e-9;
    for (std::size_t i = 0; i + kMoment <= steps.size(); ++i)
        most = std::max(most, steps[i] + steps[i + 1] + steps[i + 2] + steps[i + 3]);
    return 10 * std::log10(most) - 0.691;
}

std::vector<SoundFrame> listenTo(const std::string& name) {
    auto& audio = AudioManager::GetInstance();
    if (name.starts_with("Hit"))
        audio.f_PlayAudioMagic(name, 1);
    else
        audio.f_PlayAudioEffect(name);
    const auto recording = ResourceManager::GetInstance().f_GetAudioClip(name);
    // A tenth of a second more than the recording, which main() takes off again when it prints the
    // seconds.
    std::vector<SoundFrame> heard(static_cast<std::size_t>((recording->length() + 0.1) * kRate));
    mixSound(heard, kRate);
    // Game time moves on by the length of the sound before the next one starts.
    MainLoop::instance().advance(recording->length());
    return heard;
}
}  // namespace

int main(int count, char** arguments) {
    const std::vector<std::string_view> wanted(arguments + 1, arguments + count);
    // The process number keeps runs at the same time out of each other's folder.
    const auto folder = std::filesystem::temp_directory_path() / fmt::format("herocards-sounds-{}", getpid());
    setDataFolder(folder);
    const Application application({.headless = true});
    std::map<std::string_view, std::string_view> owners;
    fmt::print("{:<16}{:>6}{:>9}{:>9}\n", "LUFS", "whole", "phone", "seconds");
    for (const auto& row : f_GetSounds()) {
        // Comes before the check of the wanted names, so that the first row with a recording owns
        // it even when only a later one was asked for.
        const auto [owner, isOwn] = owners.try_emplace(row.recording, row.name);
        if (!wanted.empty() && !std::ranges::count(wanted, row.name)) continue;
        if (!isOwn) {
            fmt::print("{:<16}  has no recording of its own, and sounds like {}\n", row.name, owner->second);
            continue;
        }
        const auto heard = listenTo(std::string(row.name));
        fmt::print("{:<16}{:>6.1f}{:>9.1f}{:>9.1f}\n", row.name, loudest(heard, false), loudest(heard, true),
                   static_cast<double>(heard.size()) / kRate - 0.1);
    }
    std::filesystem::remove_all(folder);
}
