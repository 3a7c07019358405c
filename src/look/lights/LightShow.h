#pragma once
#include <array>
#include <map>
#include <string>

#include "engine/qt/Cels.h"

// The lights of an effect and how they move, from assets/look/lights.txt.
class LightShow {
public:
    static const LightShow& find(const std::string& name);

    double seconds() const { return seconds_; }
    bool stays() const { return stays_; }
    bool drifts() const;                         // so softly that a few pictures a second are enough
    bool breathes() const { return breathes_; }  // or even fewer
    std::vector<Cels::Picture> pictures(const std::array<QColor, 2>& colours) const;
    void prepare(const std::array<QColor, 2>& colours) const;  // has them drawn beforehand
    // How it looks at a moment, on something of that size.
    std::vector<Cels::Cel> at(double seconds, const QSizeF& room) const;

private:
    struct Lights {
        std::string way, look;
        double count = 1, delay = 0, life = 1, from = 0, to = 0, size = 60, end = 60, turn = 0, spin = 0,
               flat = 1, strength = 1, second = 0, high = 0, each = 0, room = 0;
    };
    struct Spot {
        QPointF place;
        double size, alpha, turn;
    };
    static std::map<std::string, LightShow> read();
    Spot spot(const Lights& lights, int i, double part, const QSizeF& room) const;

    double seconds_ = 0;
    bool stays_ = false, breathes_ = false;
    std::vector<Lights> lights_;
};
