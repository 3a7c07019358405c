#include "look/lights/LightShow.h"

#include <cmath>
#include <sstream>

#include "engine/Resources.h"
#include "look/lights/LightPainter.h"

namespace {
// By chance, but always the same for the same light; from 0 to 1.
double chance(int light, double salt) {
    const double wave = std::sin(light * 127.1 + salt * 311.7) * 43758.5453;
    return wave - std::floor(wave);
}

QPointF onFrame(const QSizeF& frame, double part) {
    const double w = frame.width(), h = frame.height();
    double way = (part - std::floor(part)) * 2 * (w + h);
    if (way < w) return {way - w / 2, -h / 2};
    if ((way -= w) < h) return {w / 2, way - h / 2};
    if ((way -= h) < w) return {w / 2 - way, h / 2};
    return {-w / 2, h / 2 - (way - w)};
}
}  // namespace

std::map<std::string, LightShow> LightShow::read() {
    static const std::map<std::string, double Lights::*> kParts{
        {"count", &Lights::count}, {"delay", &Lights::delay},   {"life", &Lights::life},
        {"from", &Lights::from},   {"to", &Lights::to},         {"size", &Lights::size},
        {"end", &Lights::end},     {"turn", &Lights::turn},     {"spin", &Lights::spin},
        {"flat", &Lights::flat},   {"second", &Lights::second}, {"strength", &Lights::strength},
        {"high", &Lights::high},   {"each", &Lights::each},     {"room", &Lights::room}};
    std::map<std::string, LightShow> shows;
    LightShow* show = nullptr;
    std::istringstream lines(readResource("look/lights.txt").value_or(""));
    for (std::string line; std::getline(lines, line);) {
        std::istringstream words(line);
        std::string first, second, word;
        if (!(words >> first >> second) || first == "#") continue;
        if (std::isalpha(second[0])) {
            auto& lights = show->lights_.emplace_back(Lights{first, second});
            while (words >> word) words >> lights.*kParts.at(word);
        } else {
            show = &shows[first];
            show->seconds_ = std::stod(second);
            show->stays_ = static_cast<bool>(words >> word);
            show->breathes_ = word == "breathes";
        }
    }
    return shows;
}

const LightShow& LightShow::find(const std::string& name) {
    static const auto shows = read();
    return shows.at(name);
}

bool LightShow::drifts() const {
    return stays_ && std::ranges::none_of(lights_, [](const Lights& lights) {
               return lights.way == "around" || lights.way == "across";
           });
}

std::vector<Cels::Picture> LightShow::pictures(const std::array<QColor, 2>& colours) const {
    std::vector<Cels::Picture> pictures;
    for (const auto& lights : lights_)
        pictures.push_back(paintLight(lights.look, colours[lights.second > 0]));
    return pictures;
}

void LightShow::prepare(const std::array<QColor, 2>& colours) const {
    for (const auto& lights : lights_) prepareLight(lights.look, colours[lights.second > 0]);
}

std::vector<Cels::Cel> LightShow::at(double seconds, const QSizeF& room) const {
    std::vector<Cels::Cel> cels;
    for (std::size_t picture = 0; picture < lights_.size(); ++picture) {
        const auto& lights = lights_[picture];
        for (int i = 0; i < lights.count; ++i) {
            double part = (seconds - lights.delay - i * lights.each) / lights.life;
            if (stays_ && lights.way != "around") part += i / lights.count;
            if (stays_) part -= std::floor(part);
            if (part < 0 || part >= 1) continue;
            const auto spot = this->spot(lights, i, part, room);
            QTransform place;
            place.translate(spot.place.x(), spot.place.y() - lights.high);
            place.scale(spot.size, spot.size * lights.flat);
            place.rotate(spot.turn);
            cels.push_back({picture, place, spot.alpha * lights.strength});
        }
    }
    return cels;
}

// One of the lights, when a part of its life is over.
LightShow::Spot LightShow::spot(const Lights& lights, int i, double part, const QSizeF& room) const {
    if (lights.way == "across")
        return {{room.width() * (part - .5), 0}, room.height(), std::sin(M_PI * part), 0};
    if (lights.way == "around") {  // two heads, each with a tail
        const double behind = 2 * (i / 2) / lights.count;
        return {onFrame(room, part + i % 2 * .5 - behind * .24), std::lerp(lights.size, lights.end, behind),
                1 - behind, 0};
    }
    const double slowing = part * (2 - part);
    Spot spot{{}, std::lerp(lights.size, lights.end, slowing), 1, lights.turn + lights.spin * part};
    if (!stays_) spot.alpha = std::min(1., part * 10) * (1 - part * part);
    if (stays_ && lights.count > 1) spot.alpha = std::sin(M_PI * part);
    if (lights.way == "up" || lights.way == "down") {
        // Each stands a little before the last one, and far from it: by the golden section.
        const double column = i * .618 + chance(i, 1) / lights.count, row = (i + chance(i, 2)) / lights.count;
        const QPointF reach(lights.from + lights.room * room.width() / 2,
                            lights.from * .26 + lights.room * room.height() / 2);
        spot.place = {reach.x() * (2 * (column - std::floor(column)) - 1), reach.y() * (2 * row - 1)};
        if (lights.way == "up")
            spot.place.ry() -= lights.to * (.7 + .3 * chance(i, 3)) * slowing;
        else  // it comes along its own direction, and sticks in the ground
            spot.place -= QLineF::fromPolar(lights.to * std::max(0., 1 - part / .3), -lights.turn).p2();
    } else {
        const double angle = 360 * (i + .6 * chance(i, 4)) / lights.count;
        const double distance = std::lerp(lights.from, lights.to * (.7 + .3 * chance(i, 5)), slowing);
        spot.place = QLineF::fromPolar(distance, -angle).p2();
        if (lights.look == "Spark") spot.turn = angle;
    }
    return spot;
}
