// Makes the sounds of the game, since there are no recordings: plucked strings, a bamboo flute, drums, coins
// and voices, in the five-tone scale. `synthesize FOLDER` writes them as WAV files.
//
//     g++ -std=c++20 -O2 tools/synthesize.cpp -o /tmp/synthesize && /tmp/synthesize assets/sound
#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>
#include <cstdio>
#include <fstream>
#include <numbers>
#include <random>
#include <string>
#include <string_view>
#include <vector>

namespace {
constexpr int kRate = 22050;
constexpr double kTurn = 2 * std::numbers::pi;
using Wave = std::vector<double>;

std::size_t samplesIn(double seconds) { return static_cast<std::size_t>(std::lround(seconds * kRate)); }

double noise() {
    static std::minstd_rand random(7);
    return std::uniform_real_distribution(-1.0, 1.0)(random);
}

// A note that gives each moment, in seconds, its level.
template <class F>
Wave wave(double seconds, F level) {
    Wave made(samplesIn(seconds));
    for (std::size_t i = 0; i < made.size(); ++i) made[i] = level(static_cast<double>(i) / kRate);
    const auto end = std::min(made.size(), samplesIn(0.02));  // never ends with a click
    for (std::size_t i = 0; i < end; ++i)
        made[made.size() - 1 - i] *= static_cast<double>(i) / static_cast<double>(end);
    return made;
}

// A partial tone that dies away, on top of what is there.
void ring(Wave& on, double pitch, double loudness, double fade) {
    if (pitch > 0.45 * kRate) return;
    const auto tone = wave(static_cast<double>(on.size()) / kRate, [&](double t) {
        return loudness * std::min(t / 0.002, 1.0) * std::exp(-t * fade) * std::sin(kTurn * pitch * t);
    });
    for (std::size_t i = 0; i < on.size(); ++i) on[i] += tone[i];
}

// The instruments: a note of that pitch, to be held that long.
Wave zither(double pitch, double held) {
    Wave note(samplesIn(held + 1.2));
    for (int n = 1; n <= 16; ++n)  // a string plucked at an eighth of its length
        ring(note, pitch * n * std::sqrt(1 + 0.0002 * n * n), 1.4 * std::sin(n * std::numbers::pi / 8) / n,
             1.6 + 0.9 * n);
    return note;
}

Wave flute(double pitch, double held) {
    double breath = 0, turn = 0;
    return wave(held + 0.12, [&](double t) {
        const double shape = std::min({t / 0.07, 1.0, (held + 0.12 - t) / 0.12});
        const double tremble = std::sin(kTurn * 5.2 * t) * std::clamp((t - 0.25) / 0.5, 0.0, 1.0);
        turn += kTurn * pitch * (1 + 0.005 * tremble) / kRate;
        breath += 0.25 * (noise() - breath);
        return 0.5 * shape * (1 + 0.12 * tremble) *
               (std::sin(turn) + 0.28 * std::sin(2 * turn) + 0.12 * std::sin(3 * turn) + 0.12 * breath);
    });
}

Wave drum(double pitch, double) {
    double skin = 0;
    return wave(0.7, [&](double t) {
        skin += 0.3 * (noise() - skin);
        const double turn =
            kTurn * pitch * (t + 0.035 * (1 - std::exp(-t * 28)));  // the pitch falls from twice as high
        return std::min(t / 0.002, 1.0) *
               (std::exp(-t * 9) * std::sin(turn) + 0.5 * std::exp(-t * 60) * skin);
    });
}

Wave wood(double pitch, double) {
    Wave note(samplesIn(0.16));
    ring(note, pitch, 0.8, 45);
    ring(note, pitch * 2.42, 0.35, 70);
    return note;
}

Wave metal(double pitch, double held) {
    Wave note(samplesIn(held + 0.5));
    for (const double partial : {1.0, 1.52, 2.03, 2.74})
        ring(note, pitch * partial, 0.4 / partial, 7 + 3 * partial);
    return note;
}

// Somebody who opens his mouth: the sound of his throat, of which the mouth lets some tones through.
Wave voice(double pitch, double held) {
    const double mouth = pitch < 180 ? 1 : 1.17;  // a woman's is shorter
    double turn = 0;
    return wave(held + 0.1, [&](double t) {
        const double open = std::min(t / 0.12, 1.0);
        turn += kTurn * pitch * (1.06 - 0.25 * t) / kRate;
        double level = 0.15 * std::exp(-t * 30) * noise();
        for (int n = 1; n * pitch < 3500; ++n)
            for (const auto [tone, width, loudness] :
                 {std::array{450 + 280 * open, 90.0, 1.0}, std::array{1250 - 120 * open, 110.0, 0.6},
                  std::array{2500.0, 170.0, 0.25}})
                level +=
                    loudness * std::sin(n * turn) / n / (1 + std::pow((n * pitch / mouth - tone) / width, 2));
        return std::min({t / 0.03, 1.0, (held + 0.1 - t) / 0.1}) * level;
    });
}

// Notes are written one character a beat: 0 to 9 and a to z climb the five-tone scale, '-' holds, '.' rests,
// and a space is for the eye.
struct Part {
    Wave (*instrument)(double pitch, double held);
    double loudness;
    double lowest;  // pitch of the note 0
    std::string_view notes;
};

struct Piece {
    std::string name;
    double beat;  // in seconds
    double loudness;
    bool loops;
    std::vector<int> scale;  // in half tones
    std::vector<Part> parts;
};

double pitchOf(const Piece& piece, const Part& part, char note) {
    const int step = note <= '9' ? note - '0' : note - 'a' + 10;
    return part.lowest * std::exp2(step / 5 + piece.scale[static_cast<std::size_t>(step % 5)] / 12.0);
}

// What sounds beyond the end of a loop belongs to its beginning.
void add(Wave& to, std::size_t at, const Wave& note, double loudness) {
    for (std::size_t i = 0; i < note.size(); ++i) to[(at + i) % to.size()] += loudness * note[i];
}

Wave play(const Piece& piece) {
    std::size_t beats = 0;
    std::vector<std::string> scores;
    for (const auto& part : piece.parts) {
        auto& score = scores.emplace_back(part.notes);
        std::erase(score, ' ');
        beats = std::max(beats, score.size());
    }
    Wave played(samplesIn(static_cast<double>(beats) * piece.beat + (piece.loops ? 0 : 1.8)));
    for (std::size_t p = 0; p < scores.size(); ++p) {
        const auto& part = piece.parts[p];
        for (std::size_t i = 0; i < beats; ++i) {  // a short score is played again and again
            const auto& score = scores[p];
            const char note = score[i % score.size()];
            if (note == '.' || note == '-' || (!piece.loops && i >= score.size())) continue;
            const auto end = std::min(score.find_first_not_of('-', i % score.size() + 1), score.size());
            const double held = static_cast<double>(end - i % score.size()) * piece.beat;
            add(played, samplesIn(static_cast<double>(i) * piece.beat),
                part.instrument(pitchOf(piece, part, note), held), part.loudness);
        }
    }
    return played;
}

// Adds the echo of a small hall. A loop goes through it twice, so that its beginning holds the echo of its
// end.
void echo(Wave& played, bool loops) {
    const Wave dry = played;
    for (const double way : {0.0297, 0.0371, 0.0411, 0.0437}) {
        Wave air(samplesIn(way));
        double dull = 0;
        for (std::size_t i = 0, end = dry.size() * (loops ? 2 : 1); i < end; ++i) {
            double& sound = air[i % air.size()];
            dull += 0.5 * (sound - dull);
            if (i + dry.size() >= end) played[i % dry.size()] += 0.07 * sound;
            sound = dry[i % dry.size()] + 0.78 * dull;
        }
    }
}

void finish(Wave& played, const Piece& piece) {
    const auto [lowest, highest] = std::ranges::minmax(played);
    const double loudest = std::max(-lowest, highest);
    const auto silent = [&](double level) { return std::abs(level) < 0.002 * loudest; };
    if (!piece.loops)
        played.erase(std::find_if_not(played.rbegin(), played.rend(), silent).base(), played.end());
    for (auto& level : played) level *= piece.loudness / loudest;
}

void write(const std::string& path, const Wave& played) {
    std::ofstream file(path, std::ios::binary);
    const auto put = [&](std::uint32_t number, int size) {
        file.write(reinterpret_cast<const char*>(&number), size);
    };
    const auto size = static_cast<std::uint32_t>(played.size() * 2);
    file << "RIFF";
    put(size + 36, 4);
    file << "WAVEfmt ";
    put(16, 4);
    put(1, 2);  // plain samples
    put(1, 2);  // of one channel
    put(kRate, 4);
    put(kRate * 2, 4);
    put(2, 2);
    put(16, 2);
    file << "data";
    put(size, 4);
    for (const double level : played) put(static_cast<std::uint16_t>(std::lround(level * 32767)), 2);
}

const std::vector<int> kBright = {0, 2, 4, 7, 9}, kDark = {0, 3, 5, 7, 10};

const std::vector<Piece> kPieces = {
    {"button", 0.03, 0.5, false, kBright, {{wood, 1, 740, "0"}, {wood, 0.5, 1109, ".0"}}},
    {"open", 0.055, 0.45, false, kBright, {{zither, 1, 440, "0357"}, {wood, 0.3, 500, "0"}}},
    {"close", 0.055, 0.45, false, kBright, {{zither, 1, 440, "530"}, {wood, 0.3, 400, "..0"}}},
    {"success",
     0.1,
     0.6,
     false,
     kBright,
     {{zither, 1, 294, "0357a---"}, {flute, 0.5, 587, "...3.5------"}, {metal, 0.25, 1175, "....0-5--"}}},
    {"failure", 0.2, 0.6, false, kDark, {{zither, 1, 147, "5-43-0---"}, {drum, 0.9, 65, ".....0"}}},
    {"coins", 0.045, 0.5, false, kBright, {{metal, 1, 2093, "3.0.42.5.3"}, {metal, 0.6, 2637, ".2.5..0.4."}}},
    {"hit", 0.03, 0.75, false, kDark, {{drum, 1, 85, "0"}, {wood, 0.5, 310, "0"}, {metal, 0.25, 880, ".0"}}},
    {"music-calm",
     60.0 / 72 / 2,
     0.5,
     true,
     kBright,
     {{flute, 0.55, 293.66, "5---4-2- 3-----2- 1---2-3- 4---3--- 5---6-7- 6-5-4--- 3-4-2-1- 0------."},
      {zither, 0.5, 146.83, "03578753 0378.873 1468.864 4579.975 03578a85 1468b864 3.68b86. 0357a---"},
      {zither, 0.7, 73.42, "0------- 3------- 1------- 4------- 0------- 1------- 3------- 0-------"},
      {metal, 0.08, 1174.7, "0---.... ........ ........ ..3-...."}}},
    {"music-battle",
     60.0 / 132 / 4,
     0.55,
     true,
     kDark,
     {{drum, 1, 62, "0..0..0.0...0.0. 0..0..0.0.0.0000"},
      {drum, 0.45, 150, "....0.......0..0 ....0.......0.0."},
      {wood, 0.14, 800, "0.1.0.1.0.1.0.11"},
      {zither, 0.55, 110, "0.0530.50.0535.3 0.0530.50.0575.3 2.2752.72.2757.5 1.1641.64.4979.7"},
      {flute, 0.6, 220,
       "................ ................ ................ ................"
       "5-------3---2--- 3-----------0-1- 2-------3---5--- 4-----------3---"
       "5-------7---6--- 5--------------- 7-------6---5--- 6-----4-3-------"
       "5---3---2---1--- 0-------2---3--- 5---7---9---7--- 8-------7------."}}},
    {"voice-man", 0.06, 0.35, false, kDark, {{voice, 1, 98, "2-1---"}}},
    {"voice-woman", 0.06, 0.3, false, kBright, {{voice, 1, 220, "1-2---"}}},
};
}  // namespace

int main(int count, char** arguments) {
    if (count != 2) return std::fputs("usage: synthesize FOLDER\n", stderr), 2;
    for (const auto& piece : kPieces) {
        auto played = play(piece);
        echo(played, piece.loops);
        finish(played, piece);
        write(arguments[1] + ("/" + piece.name) + ".wav", played);
    }
}
