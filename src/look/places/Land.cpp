/*
 * Paints land, sky and plants of a place by two ways into one picture: broad things dot by dot
 * through line(), shapes with edges through painter_. Unevenness comes from a fixed tile of noise,
 * and light from Tones, tables that run from shade to sun. The constructor starts a picture of
 * half size, sky() sets the sun that later calls read, nearer() doubles the picture, and layers()
 * hands it out with the moving pieces. Calls take land units, which scale_ and top turn into dots.
 * As each call paints over the last, their order is the depth of the scene.
 */
#include <cmath>

#include "look/places/Place.h"

namespace {
// Clouds, rocks and leaves are uneven in the same way. A tile without edges, of
// sixteen waves each way.
class Noise {
public:
    // Built at the first call and then shared. The numbers start from a fixed state, so the tile
    // is the same in every run.
    static const Noise& instance() {
        static const Noise noise;
        return noise;
    }
    // From -1 to 1.
    float at(float x, float y) const {
        // After the shift the values are positive, so the cast rounds down. This holds for x and y
        // from -256 up, as 256 * 32 = 8192. An x of -1 becomes 8160, which is column 480 of the
        // tile, 32 before its right end.
        x = x * kDots + kAway, y = y * kDots + kAway;
        const int left = static_cast<int>(x), top = static_cast<int>(y);
        const float in = x - static_cast<float>(left), down = y - static_cast<float>(top);
        // The mask works as a remainder because kSide is a power of two. The neighbour is masked
        // as well, so column 511 blends into column 0 without a seam.
        const int column = left & (kSide - 1), next = (column + 1) & (kSide - 1);
        const float *upper = line(top), *lower = line(top + 1);
        const float above = upper[column] + (upper[next] - upper[column]) * in;
        return above + (lower[column] + (lower[next] - lower[column]) * in - above) * down;
    }
    // The same where it is too fine for anything between its dots to be seen.
    float dot(float x, float y) const {
        return line(static_cast<int>(y * kDots + kAway))[static_cast<int>(x * kDots + kAway) & (kSide - 1)];
    }

private:
    // One unit of x or y is 32 dots, so the tile repeats after 16 units. That is why the seeds
    // further down are drawn from 0 to 16.
    static constexpr int kSide = 512, kWaves = 16, kDots = kSide / kWaves;
    static constexpr float kAway = kSide * 16;  // all is to the right of it, so it needn't be rounded down

    const float* line(int row) const { return &dots_[static_cast<std::size_t>((row & (kSide - 1)) * kSide)]; }
    Noise() : dots_(kSide * kSide) {
        float strength = .85F;
        // Five layers, of 16, 32, 64, 128 and 256 waves, with strengths of .85, .425 and so on by
        // halves: broad forms with ever finer and weaker ones on top.
        for (int waves = kWaves; waves < kSide; waves *= 2, strength /= 2) add(waves, strength);
    }
    void add(int waves, float strength) {
        std::vector<float> points(static_cast<std::size_t>(waves * waves));
        for (auto& point : points) {
            // A Lehmer generator. The state must not become 0, or it would stay there; 64 bits
            // hold the product before the remainder is taken.
            state_ = state_ * 48271 % 2147483647;
            point = (static_cast<float>(state_ % 2001) / 1000 - 1) * strength;
        }
        struct Step {
            int from, to;
            float part;
        };
        std::vector<Step> steps;
        // Works out once, for rows and columns alike, which two points a dot lies between and how
        // far. With 16 waves dot 511 is at 15.97, between point 15 and, by the remainder, point 0,
        // which closes the tile. The eased share is flat at the points, so no creases show there.
        for (int i = 0; i < kSide; ++i) {
            const float at = static_cast<float>(i * waves) / kSide, part = at - std::floor(at);
            steps.push_back(
                {static_cast<int>(at), (static_cast<int>(at) + 1) % waves, part * part * (3 - 2 * part)});
        }
        auto* dot = dots_.data();
        for (const auto& [top, below, down] : steps)
            for (const auto& [left, next, in] : steps)
                *dot++ += std::lerp(std::lerp(points[top * waves + left], points[top * waves + next], in),
                                    std::lerp(points[below * waves + left], points[below * waves + next], in),
                                    down);
    }
    std::uint64_t state_ = 7;
    std::vector<float> dots_;
};
float noise(double x, double y) { return Noise::instance().at(static_cast<float>(x), static_cast<float>(y)); }
float speckle(double x, double y) {
    return Noise::instance().dot(static_cast<float>(x), static_cast<float>(y));
}

// The same along a line, where it is so soft that every eighth dot is enough.
class Along {
public:
    // Needs a call of next() for each dot from left to right, also for dots that stay unpainted,
    // or the values slip sideways. It suits slow changes only: in mist at scale .5, eight steps
    // cover about one dot of the tile.
    Along(double x, double step, double y) : x_(x), step_(step * kEvery), y_(y), now_(noise(x, y)) {}
    float next() {
        if (left_-- == 0) {
            left_ = kEvery - 1;
            // The rise is taken from the value reached, not from the last sample, so rounding
            // errors don't add up along a row.
            rise_ = (noise(x_ += step_, y_) - now_) / kEvery;
        }
        return now_ += rise_;
    }

private:
    static constexpr int kEvery = 8;
    double x_, step_, y_;
    float now_, rise_ = 0;
    int left_ = 0;
};

// By a share from 0 to 1.
QRgb blend(QRgb from, QRgb to, float part) {
    // The share runs from 0 to 256, not 255, so that a part of 1 gives exactly the second colour.
    // Callers rely on the clamp and pass parts below 0 or above 1 for "not at all" and "wholly".
    const auto share = static_cast<unsigned>(std::clamp(part, 0.F, 1.F) * 256);
    // Red and blue are worked out in one go. A channel comes to 255 * 256 at most, which fits in
    // its 16 bits, so blue can't spill into red.
    const QRgb outer = ((from & 0xff00ff) * (256 - share) + (to & 0xff00ff) * share) >> 8 & 0xff00ff;
    const QRgb green = ((from & 0xff00) * (256 - share) + (to & 0xff00) * share) >> 8 & 0xff00;
    return outer | green | 0xff000000;
}
const QColor kShade("#2c2a6a");
const QColor kBark("#7a4a38");
}  // namespace

// Gives the same tile to code outside this file, which can't see the helper functions above.
float unevenness(double x, double y) {
    return Noise::instance().at(static_cast<float>(x), static_cast<float>(y));
}

// A colour in the shade, as it is, and in the light.
struct Tones {
    // Both halves write entry 128, and both write the plain colour there, so the order doesn't
    // matter. A light of .5 is therefore the colour as it is, and 1 needs the 257th entry. The
    // table spares a blend for each dot.
    Tones(const QColor& dark, const QColor& plain, const QColor& light) {
        for (std::size_t i = 0; i < 129; ++i) {
            all[i] = blend(dark.rgb(), plain.rgb(), static_cast<float>(i) / 128);
            all[i + 128] = blend(plain.rgb(), light.rgb(), static_cast<float>(i) / 128);
        }
    }
    QRgb at(float light) const { return all[static_cast<std::size_t>(std::clamp(light, 0.F, 1.F) * 256)]; }
    std::array<QRgb, 257> all;
};

// The land is at least 1920 wide and 1080 high, and the window's shape adds to one of the two. At
// 1600 by 1200 right is 1920 and the height 1440; of the extra 360, 216 go above, so top is -216
// and bottom 1224. Each value uses the one before, so right, top and bottom must be declared in
// this order. Width and height must be above 0.
Place::Place(const QSize& size, const Colours& colours, unsigned seed)
    : right(size.width() / std::min(size.width() / 1920., size.height() / 1080.)),
      top((1080 - right * size.height() / size.width()) * .6),
      bottom(top + right * size.height() / size.width()),
      size_(size),
      colours_(colours),
      random_(seed) {
    // Half the size, with at least one more row and column than half, because nearer() also reads
    // the neighbour to the right and below: for a width of 1920 it needs column 960, and there are
    // 961.
    begin(QImage((size.width() + 3) / 2, (size.height() + 3) / 2, QImage::Format_RGB32),
          size.width() / right / 2);
}

void Place::begin(QImage picture, double scale) {
    // The old painter has to end before its picture is replaced. lines_ points straight into the
    // new picture's dots and is set along with it, as it would be stale after any other exchange.
    whole_.reset();
    picture_ = std::move(picture);
    scale_ = scale;
    lines_ = reinterpret_cast<QRgb*>(picture_.bits());
    painter_ = &whole_.emplace(&picture_);
    painter_->setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    painter_->scale(scale, scale);
    painter_->translate(0, -top);
}

// Doubles the picture: even dots are copied, odd ones are the mean of their neighbours. What was
// painted before becomes softer and cost a quarter of the dots. Call it once for a place, since a
// second call would enlarge the upper left quarter.
void Place::nearer() {
    QImage large(size_, QImage::Format_RGB32);
    // The mean of four channels at once. Shared bits count whole and differing ones half; the mask
    // drops each channel's lowest bit, which would slide into the next. 5 and 8 give 0 + (12 >> 1)
    // = 6.
    const auto half = [](QRgb a, QRgb b) { return (a & b) + (((a ^ b) & 0xfefefefe) >> 1); };
    for (int y = 0; y < size_.height(); ++y) {
        const auto *upper = line(y / 2), *lower = line(y / 2 + y % 2);
        auto* dots = reinterpret_cast<QRgb*>(large.scanLine(y));
        QRgb here = half(upper[0], lower[0]);
        for (int x = 0, width = size_.width(); x < width; x += 2) {
            const int next = x / 2 + 1;
            const QRgb beside = half(upper[next], lower[next]);
            dots[x] = here;
            // With an odd width the last pair has only its left dot.
            if (x + 1 < width) dots[x + 1] = half(here, beside);
            here = beside;
        }
    }
    begin(std::move(large), scale_ * 2);
}

// Ends the painting, so it comes last and once: the painter is gone and the moving pieces are
// handed over. The picture lies lowest and the pieces follow in the order they were made, so they
// cover even what was painted after them.
Layers Place::layers() {
    // A scene that never asked for nearer() is brought to full size here.
    if (picture_.size() != size_) nearer();
    whole_.reset();
    Layers all{{picture_, {0, 0, right, bottom - top}, {}}};
    for (auto& layer : moving_) {
        // Pivots were given in land units, where the picture begins at top; in the layers it
        // begins at 0.
        layer.pivot.ry() -= top;
        all.push_back(std::move(layer));
    }
    return all;
}

// Lets paint() work in its usual coordinates but on a clear picture of its own, which covers room,
// measured from the pivot. Only what goes through painter_ lands there; ball(), bare() and others
// that write through line() would still hit the main picture. A piece made before nearer() has
// half as many dots each way.
void Place::moving(Stir stir, const QPointF& pivot, const QRectF& room, const std::function<void()>& paint) {
    QImage own((room.size() * scale_).toSize() + QSize(1, 1), QImage::Format_ARGB32_Premultiplied);
    own.fill(Qt::transparent);
    QPainter painter(&own);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    painter.scale(scale_, scale_);
    painter.translate(-pivot - room.topLeft());
    auto* whole = std::exchange(painter_, &painter);
    paint();
    painter_ = whole;
    // The room is taken from the rounded size in dots, not from the one asked for, so a dot of the
    // piece is as large as one of the picture.
    moving_.push_back({own, {room.topLeft(), QSizeF(own.size()) / scale_}, pivot, stir});
}

// In the shade things take on the colour of the sky, in the light that of the
// sun.
QColor Place::dim(const QColor& colour, double share) const {
    return mixed(colour, mixed(kShade, colours_.zenith, .25), share);
}
QColor Place::bright(const QColor& colour, double share) const {
    return mixed(colour, mixed(colours_.sun, "#fff0a0", .35), share);
}

void Place::glow(double x, double y, double size, const QColor& colour) {
    QRadialGradient light(x, y, size);
    light.setColorAt(0, colour);
    light.setColorAt(.4, faint(colour, colour.alphaF() * .42));
    light.setColorAt(1, faint(colour, 0));
    painter_->fillRect(QRectF(x - size, y - size, size * 2, size * 2), light);
}

// A round gradient of radius 1, pressed flat by the scale. It is pushed a quarter of its size away
// from the sun: with size 100 and the sun on the left, its centre is at x + 25 and it reaches 80
// sideways and 13 up and down. Paint it before the thing that casts it.
void Place::shadow(double x, double y, double size) {
    QRadialGradient soft(0, 0, 1);
    soft.setColorAt(.3, faint(dim(colours_.near, .8), .42));
    soft.setColorAt(1, faint(dim(colours_.near, .8), 0));
    painter_->save();
    painter_->translate(x + (x > sun_.x() ? size : -size) * .25, y);
    painter_->scale(size * .8, size * .13);
    painter_->fillRect(QRectF(-1, -1, 2, 2), soft);
    painter_->restore();
}

// Sky and land

void Place::sky(double sunX, double sunY, double clouds) {
    // Kept for all that follows: shadows, slopes, leaves and bark ask on which side the sun is.
    sun_ = {sunX, sunY};
    const auto light = mixed(colours_.sun, Qt::white, .5).rgb();
    const auto dark = mixed(mixed(colours_.air, colours_.zenith, .35), colours_.sky, .3).rgb();
    const double horizon = 620;
    const auto seed = chance(0, 16);
    for (int row = 0; row < picture_.height(); ++row) {
        auto* dots = line(row);
        // high grows from .87 at the top to 3.33 at the horizon, which makes clouds smaller and
        // closer with distance.
        const double y = at(row), down = std::min(1., (y - top) / (horizon - top)),
                     high = 1 / (1.15 - down * .85);
        // The sky colour is reached at about three quarters of the way down. The air sets in
        // halfway and comes to .9 at the horizon, where far land fades into it.
        auto plain = blend(colours_.zenith.rgb(), colours_.sky.rgb(), static_cast<float>(down * 1.35));
        plain = blend(plain, colours_.air.rgb(), static_cast<float>(down * 1.8 - .9));
        for (int column = 0; column < picture_.width(); ++column) {
            const double x = column / scale_, dx = x - sunX, dy = y - sunY;
            // At 300 from the sun, near is about .5, so the share of light is .5 * .5 * .9, or
            // about .23.
            const double near = 1 / (1 + (dx * dx + dy * dy) * 1.1e-5);
            auto dot = blend(plain, light, static_cast<float>(near * near * .9));
            if (y < horizon && clouds > 0) {
                const double u = (x - middle) * .0019 * high + seed, v = y * .0042 * high;
                // Only noise above a limit is cloud. With clouds at .45 the limit is .05 at the
                // top and .2 at the horizon, so fewer reach down there.
                const float thick = noise(u, v) - static_cast<float>(.5 - clouds + down * .15);
                if (thick > 0) {
                    const float lit =
                        .5F + 1.6F * (thick - noise(u - .09 * std::clamp(dx / 200, -1., 1.), v - .1)) -
                        thick * .25F;
                    dot = blend(dot, blend(dark, light, lit), std::min(.95F, thick * 5));
                }
            }
            dots[column] = dot;
        }
    }
}

// They fade out towards their ends.
void Place::rays(double x, double y, double size) {
    constexpr int kRays = 18;
    const auto inner = colours_.air.rgb(), outer = colours_.sun.rgb();
    for (int row = this->row(y - size); row < this->row(y + size); ++row) {
        auto* dots = line(row);
        const double down = at(row) - y, reach = std::sqrt(std::max(0., size * size - down * down));
        for (int i = 0; i < kRays; ++i) {
            // The middles are at 10, 30, 50 degrees and so on, and a ray is at most 5.8 degrees to
            // each side. So none lies across the level line, where the tangent is 0 and a row
            // would have no ends.
            const double turn = (i + .5) * 2 * M_PI / kRays, half = i % 2 ? .05 : .1;
            if ((turn < M_PI) != (down > 0)) continue;
            const double soft = std::max(1., std::abs(1 / std::tan(turn)));  // the flatter, the longer a step
            // The list in braces makes minmax return values; with two plain arguments it would
            // return references to numbers that are already gone.
            const auto ends = std::minmax({down / std::tan(turn - half), down / std::tan(turn + half)});
            const double from = (x + std::clamp(ends.first, -reach, reach)) * scale_,
                         to = (x + std::clamp(ends.second, -reach, reach)) * scale_;
            for (int at = std::max(0, static_cast<int>(from)); at < std::min<double>(picture_.width(), to);
                 ++at) {
                const auto far = static_cast<float>(std::hypot(at / scale_ - x, down) / size);
                // Both formulas give about .2 at .45, so no ring is seen where they meet, and the
                // second reaches 0 at the end of the ray.
                const float light = far < .45F ? .6F - far * .9F : .36F * (1 - far);
                const auto edge =
                    static_cast<float>(std::min({1., (at + 1 - from) / soft, (to - at) / soft}));
                dots[at] = blend(dots[at], blend(inner, outer, far * 2.2F), light * edge);
            }
        }
    }
}

void Place::cloud(double x, double y, double size) {
    const Tones tones(mixed(colours_.sky, colours_.air, .6), mixed(colours_.air, Qt::white, .6),
                      mixed(colours_.sun, Qt::white, .75));
    for (int i = 0; i < 15; ++i) {
        // i * 7 % 15 visits each place once but out of order, so neighbours overlap unevenly. The
        // last six balls aren't raised and form the flat base in front.
        const double to = (i * 7 % 15) / 7. - 1, high = 1 - to * to,
                     radius = size * chance(.22, .3 + high * .3);
        ball(x + to * size * 1.2, y - radius * .5 - high * size * chance(0, .5) * (i < 9), radius,
             radius * .8, tones, .12, 0, 90);
    }
}

// The flanks that look to the sun are bright, and their edges wind downwards.
void Place::range(std::vector<float> tops, double y, double height, const QColor& stone, double snow,
                  double facets) {
    // tops holds the height of the skyline for each column of the picture, in land units, and must
    // have as many entries as the picture is wide. From here on they are rows of dots.
    for (auto& each : tops) each = static_cast<float>((each - top) * scale_);
    const Tones rock(dim(stone, .5), stone, bright(stone, .5));
    const Tones white(dim("#d8e4fa", .3), "#e8f0fc", mixed(colours_.sun, Qt::white, .8));
    const int width = picture_.width(), foot = row(y), reach = std::max(2, static_cast<int>(14 * scale_));
    const auto air = colours_.air.rgb();
    // The slope is above 0 where the land rises to the right and thus looks left. way turns the
    // sign when the sun is on the right, so sunny flanks count as bright on either side.
    const float way = sun_.x() < middle ? 1.F : -1.F;
    const auto slope = [&](int at) {
        at = std::clamp(at, reach, width - 1 - reach);
        return (tops[at - reach] - tops[at + reach]) / static_cast<float>(reach * 2);
    };
    std::vector<float> edges;
    // Turns the distance straight down from the skyline into the distance to the slope itself. On
    // a side of three up to one across the factor is .32, so steep edges are smoothed as well as
    // level ones.
    for (int x = 0; x < width; ++x)
        edges.push_back(1 /
                        std::hypot(1.F, (tops[std::max(x - 1, 0)] - tops[std::min(x + 1, width - 1)]) / 2));
    const double seed = chance(0, 16);
    for (int row = std::max(0, static_cast<int>(*std::ranges::min_element(tops))); row < foot; ++row) {
        auto* dots = line(row);
        const double up = (foot - row) / scale_;
        const auto deep = static_cast<float>(1 - up / height);  // 0 at the top
        for (int x = 0; x < width; ++x) {
            const float below = (static_cast<float>(row) - tops[x] + .5F) * edges[x];
            if (below < 0) continue;
            const float uneven = noise(x / scale_ * .012 + seed, up * .006),
                        rough = speckle(x / scale_ * .05, up * .03 + seed);
            // The slope is looked up in a column to the side, by an amount that follows the noise
            // and grows with depth. So the line between light and shade winds downwards and
            // doesn't drop straight from the summit.
            const float wind = (uneven * 60 + below * .22F * way / static_cast<float>(scale_)) *
                               static_cast<float>(facets * scale_);
            const float light =
                .46F + slope(x + static_cast<int>(wind)) * way * .84F + uneven * .26F + rough * .12F;
            auto dot = rock.at(light);
            if (snow > 0 && deep + uneven * .3F < snow) dot = white.at(light + .1F);
            // Haze sets in at .28 of the depth and is .9 at the foot, which parts a range from the
            // next one before it. The last share, below, smooths the skyline.
            dots[x] = blend(dots[x], blend(dot, air, deep * 1.25F - .35F), below);
        }
    }
}

void Place::peaks(double y, double height, double size, const QColor& stone) {
    // Starts as a flat line at y, where range() paints nothing. Peaks are then cut into it, and
    // where two overlap the higher one stays.
    std::vector<float> tops(static_cast<std::size_t>(picture_.width()), static_cast<float>(y));
    for (double x = size * chance(-.3, .2); x < right + size / 2; x += size * chance(.5, 1.1)) {
        const double half = size * chance(.22, .42), high = height * chance(.4, 1), seed = chance(0, 16),
                     lean = chance(-.3, .3);
        for (int column = std::max(0, static_cast<int>((x - half) * scale_));
             column < std::min(picture_.width(), static_cast<int>((x + half) * scale_)); ++column) {
            // lean moves the summit but not the feet, since 1 - away * away is 0 at both ends. The
            // check for 1 also keeps the power below from taking a negative number.
            const double at = column / scale_, away = (at - x) / half,
                         bent = std::abs(away + lean * (1 - away * away));
            if (bent >= 1) continue;
            const double up = std::pow(1 - std::pow(bent, 2.2), .55) * (1 + .16 * noise(at * .02, seed));
            tops[column] = std::min(tops[column], static_cast<float>(y - high * up));
        }
    }
    range(std::move(tops), y, height, stone, 0, 1);
}

void Place::crags(double y, double height, double size, const QColor& stone, double snow) {
    std::vector<float> tops;
    const double seed = chance(0, 16);
    for (int x = 0; x < picture_.width(); ++x) {
        const double at = x / scale_ / size;
        // Noise passes through 0 quickly, so one minus its absolute value gives sharp crests
        // there. A finer copy adds a fifth, and the clamp keeps at least .05 of the height
        // everywhere.
        const double sharp = 1 - 1.5 * std::abs(noise(at, seed)),
                     fine = 1 - std::abs(noise(at * 3.1, seed + 3));
        tops.push_back(static_cast<float>(y - height * std::clamp(sharp * .8 + fine * .2, .05, 1.)));
    }
    range(std::move(tops), y, height, stone, snow, 1.4);
}

void Place::hills(double y, double height, double size, const QColor& grass) {
    std::vector<float> tops;
    const double seed = chance(0, 16);
    for (int x = 0; x < picture_.width(); ++x)
        tops.push_back(static_cast<float>(y - height * (.55 + .6 * noise(x / scale_ / size, seed))));
    range(std::move(tops), y, height, grass, 0, .6);
}

void Place::cliffs(double y, double height, double gap, const QColor& stone) {
    std::vector<float> tops;
    const double seed = chance(0, 16);
    for (int x = 0; x < picture_.width(); ++x) {
        // 0 at the edge of the gap and 1 at the sides of the picture. Within the gap it is
        // negative, and there the height is set to 0, as a broken power of a negative number is
        // not a number. The walls rise fast: at a tenth of the way they have .45 of their height.
        const double at = x / scale_, away = (std::abs(at - middle) - gap / 2) / (middle - gap / 2);
        const double up = away < 0 ? 0
                                   : std::pow(away, .35) * (.85 + .3 * noise(at * .004, seed)) +
                                         .08 * noise(at * .03, seed);
        tops.push_back(static_cast<float>(y - height * up));
    }
    // range() is told 2.6 times the height, so for it even a point as high as height lies .62
    // deep. Haze therefore covers the cliffs from about .4 at such a point to .9 at the foot.
    range(std::move(tops), y, height * 2.6, stone, 0, 1.6);
}

void Place::mist(double y, double height, double share) {
    const auto air = colours_.air.rgb();
    const double seed = chance(0, 16);
    for (int row = this->row(y - height); row < this->row(y + height); ++row) {
        auto* dots = line(row);
        const double away = (at(row) - y) / height;
        // Full in the middle and nothing at y - height and y + height, so the band has no edges.
        const auto thick = static_cast<float>((1 - away * away) * share);
        Along uneven(seed, .002 / scale_, away * .5 + seed);
        for (int x = 0; x < picture_.width(); ++x)
            dots[x] = blend(dots[x], air, thick * (.75F + .7F * uneven.next()));
    }
}

// What stands behind it looks back from below.
void Place::water(double y, double to) {
    // Reads only rows above the shore and writes only below, so it can't mirror itself. Whatever
    // is to be mirrored must be painted before, and whatever floats after.
    const int shore = row(y);
    const auto deep = mixed(colours_.zenith, "#2a7ab8", .5).rgb(),
               glint = mixed(colours_.sun, Qt::white, .5).rgb();
    for (int row = shore; row < this->row(to); ++row) {
        auto* dots = line(row);
        // near is 1 at the shore and a third 100 units down. Waves grow broader towards the
        // player, and the deep colour takes more of the mirror's place, from .25 to .45.
        const double down = (row - shore) / scale_, near = 1 / (1 + down * .02);
        for (int x = 0; x < picture_.width(); ++x) {
            const float wave = noise((x / scale_ - middle) * .01 * near, 36 * near);
            // The mirror is pressed to .9 of its height: 100 rows down shows the 91st row above
            // the shore, moved by the wave. The clamp below holds it to rows that exist.
            const int from = shore - 1 - static_cast<int>((row - shore) * .9 + wave * 9 * scale_);
            auto dot = blend(line(std::clamp(from, 0, std::max(0, shore - 1)))[x], deep,
                             static_cast<float>(.55 - .3 * near) + wave * .22F);
            // Only waves above .52 catch the sun; below that the share is negative and blend()
            // leaves the dot as it is.
            dots[x] = blend(dot, glint, (wave - .52F) * 3.4F);
        }
    }
}

void Place::ground(double y, double rough) {
    const Tones tones(dim(colours_.near, .3), mixed(colours_.ground, colours_.near, .4),
                      bright(colours_.ground, .4));
    const auto air = colours_.air.rgb();
    const auto broad = static_cast<float>(rough * .3), fine = static_cast<float>(rough * .12);
    const double seed = chance(0, 16);
    for (int row = this->row(y); row < picture_.height(); ++row) {
        auto* dots = line(row);
        // away is 6.7 at the far edge and 1 at 340 below it, so grain is fine far off and broad in
        // front.
        const double down = at(row) - y, part = down / (bottom - y), away = 400 / (60 + down);
        const auto plain = static_cast<float>(.74 - part * .3), haze = static_cast<float>(.5 - part * 2.2);
        Along patches(-middle * .0028 * away, .0028 * away / scale_, away * 2.2 + seed);
        for (int x = 0; x < picture_.width(); ++x) {
            const float blades = speckle((x / scale_ - middle) * .02 * away, away * 20);
            const auto dot = tones.at(plain + patches.next() * broad + blades * fine);
            // Replaces what was there down to the bottom, so it hides the feet of everything
            // painted earlier. The haze ends at .23 of the way: for a ground from 610 to 1080,
            // about 107 below its edge.
            dots[x] = haze > 0 ? blend(dot, air, haze) : dot;
        }
    }
}

// Earth where nothing grows, with worn edges.
void Place::bare(double from, double to, const QColor& earth,
                 const std::function<QPointF(double)>& middleAndHalf) {
    const Tones tones(dim(earth, .2), earth, bright(earth, .45));
    const double seed = chance(0, 16);
    for (int row = this->row(from); row < this->row(to); ++row) {
        // The edge grows softer towards the player. The max keeps the divisor at 60 or more for
        // rows above 500.
        const double y = at(row), away = 400 / (60 + std::max(0., y - 500)), soft = 22 + (y - from) * .1;
        // For each row the caller gives the middle as x and half the width as y.
        const auto place = middleAndHalf(y);
        const double left = place.x() - place.y() - 60, half = place.y() / soft, step = 1 / scale_ / soft;
        // 60 more on either side than the plain width, as room for the worn edge.
        const int begin = std::max(0, static_cast<int>(left * scale_)),
                  end = std::min(picture_.width(), static_cast<int>((left + 2 * place.y() + 120) * scale_));
        Along worn((begin / scale_ - place.x()) * .006 * away, .006 * away / scale_, away * .9 + seed);
        auto* dots = line(row);
        for (int x = begin; x < end; ++x) {
            const float uneven = worn.next();
            const auto in =
                static_cast<float>(x * step - place.x() / soft);  // from the middle, in soft edges
            // Counted in soft edges: with half the width 150 and soft 30, a dot 120 from the
            // middle is 5 - 4 = 1 inside, before the wear. The blend below gives it .8, and from
            // 1.25 on the earth is full.
            const float inside = static_cast<float>(half) - std::abs(in) + uneven * 1.4F;
            if (inside <= 0) continue;
            const auto dot = tones.at(.62F + uneven * .16F - in / static_cast<float>(half + 1) * .1F);
            dots[x] = inside < 1.25F ? blend(dots[x], dot, inside * .8F) : dot;
        }
    }
}

// Paints an ellipse, as a round place looks from the side: full width at y, narrowing to nothing
// half the height above and below. The max guards the root against rounding at the ends.
void Place::square(double x, double y, double size, double height, const QColor& earth) {
    bare(y - height / 2, y + height / 2, earth, [&](double at) {
        const double away = 2 * (at - y) / height;
        return QPointF(x, size / 2 * std::sqrt(std::max(0., 1 - away * away)));
    });
}

// Needs two points or more, in order of y and with no two alike, as their distance divides. The
// search stops at the last point, so there is one to work with even past the end.
void Place::road(std::initializer_list<std::array<double, 3>> way, const QColor& earth) {
    bare((*way.begin())[1], (*(way.end() - 1))[1], earth, [&](double y) {
        const auto* next =
            std::find_if(way.begin() + 1, way.end() - 1, [&](const auto& point) { return point[1] > y; });
        const auto& [x0, y0, from] = *(next - 1);
        const auto& [x1, y1, to] = *next;
        const double part = std::clamp((y - y0) / (y1 - y0), 0., 1.), turned = part * part * (3 - 2 * part);
        // The middle is eased between points, so bends are soft, while the width grows evenly.
        // Halfway from x 60 and width 30 to x -40 and width 110 it gives x 10 and half a width of
        // 35.
        return QPointF(std::lerp(x0, x1, turned), std::lerp(from, to, part) / 2);
    });
}

// Slabs that grow towards the player.
void Place::paving(double y) {
    Path joints;
    // The cross joints lie 20, 49 and 91 below y, each gap 1.45 times the last. The long ones
    // spread from 90 apart to 330 at the bottom, which gives the same depth.
    for (double row = 20, at = y; (at += row) < bottom; row *= 1.45) {
        joints.moveTo(0, at);
        joints.lineTo(right, at);
    }
    for (int i = -12; i <= 12; ++i) {
        joints.moveTo(middle + i * 90, y);
        joints.lineTo(middle + i * 330, bottom);
    }
    painter_->strokePath(joints, QPen(faint(dim(colours_.near, .5), .4), 3));
}

// Steps of rice, in which the sky is seen.
void Place::terraces(double y, double to, const QColor& rice) {
    const Tones tones(dim(rice, .45), rice, bright(rice, .5));
    const auto sky = mixed(colours_.sky, Qt::white, .5).rgb(), air = colours_.air.rgb();
    const double seed = chance(0, 16);
    for (int row = this->row(y); row < this->row(to); ++row) {
        auto* dots = line(row);
        const double down = (at(row) - y) / (to - y), away = 1 / (.25 + down);
        for (int x = 0; x < picture_.width(); ++x) {
            const double in = x / scale_ - middle;
            // Each whole number is one terrace. The logarithm crowds them in the distance: without
            // noise, about fourteen steps lie between the far edge and the near one.
            const float high = noise(in * .0016 * away + seed, away * .9 + seed) * 3 +
                               static_cast<float>(9 * std::log(.25 + down));
            const float step = high - std::floor(high);
            // high is negative far off, where a remainder would be negative too; the mask still
            // gives 0 to 3. So -13 becomes field 3.
            const int field = static_cast<int>(std::floor(high)) & 3;
            auto dot = tones.at(.5F + .2F * static_cast<float>(field % 2) +
                                speckle(in * .05 * away, away * 22) * .14F);
            if (field == 2) dot = blend(dot, sky, .62F);
            // The last .18 of a step is its bank, bright at first and dark where the next terrace
            // begins.
            if (step > .82F) dot = tones.at(.95F - (step - .82F) * 4);
            dots[x] = blend(dot, air, static_cast<float>(.55 - down * 1.4));
        }
    }
}

// What grows there

// A ragged ball of leaves or vapour.
void Place::ball(double x, double y, double size, double height, const Tones& tones, double light,
                 double haze, double leaf, double thick) {
    const auto rx = static_cast<float>(size * scale_), ry = static_cast<float>(height * scale_),
               mx = static_cast<float>(x * scale_), my = static_cast<float>((y - top) * scale_);
    // leaf is the size of the grain in land units. thick below 1 is the cover at the heart of the
    // ball, for smoke. From 1 on it stands for a solid ball whose edge is a few dots wide, softer
    // when the ball is small.
    const auto hidden = static_cast<float>(haze), fine = static_cast<float>(1 / (leaf * scale_)),
               base = static_cast<float>(.46 + light), way = sun_.x() < x ? .26F : -.26F,
               sharp = thick < 1 ? static_cast<float>(thick) : std::min(ry / 2, 6.F);
    const auto air = colours_.air.rgb();
    const auto& noise = Noise::instance();
    const int width = picture_.width(),
              last = std::min(picture_.height(), static_cast<int>(my + ry * 1.2F) + 1);
    for (int row = std::max(0, static_cast<int>(my - ry * 1.2F)); row < last; ++row) {
        auto* dots = line(row);
        const float dy = (static_cast<float>(row) - my) / ry,
                    room = rx * std::sqrt(std::max(0.F, 1.4F - dy * dy));
        const int end = std::min(width, static_cast<int>(mx + room) + 1);
        for (int column = std::max(0, static_cast<int>(mx - room)); column < end; ++column) {
            const float dx = (static_cast<float>(column) - mx) / rx;
            // Taken from the place in the picture, not in the ball, so the grain runs on from one
            // ball into the next.
            const float rough = noise.dot(static_cast<float>(column) * fine, static_cast<float>(row) * fine);
            const float edge = (1 - dx * dx - dy * dy - rough * .42F) * sharp;
            if (edge <= 0) continue;
            // Brighter towards the sun and upwards, darker below. The light on a ball is thus the
            // same in trees, clouds and smoke.
            auto dot = tones.at(base - dx * way - dy * .46F + rough * .3F);
            if (hidden > 0) dot = blend(dot, air, hidden);
            dots[column] = edge < 1 ? blend(dots[column], dot, edge) : dot;
        }
    }
}

void Place::crown(double x, double y, double size, double height, const QColor& leaves, double leaf) {
    const Tones tones(dim(leaves, .62), leaves, bright(leaves, .62));
    constexpr int kBalls = 12;
    // From the outermost ball inwards, so the middle lies on top. A turn of 2.4 with the root of
    // the number spreads them evenly, like seeds in a sunflower. Lower and outer balls are darker,
    // which rounds the crown.
    for (int i = kBalls; i > 0; --i) {
        const double far = std::sqrt(static_cast<double>(i) / kBalls), turn = i * 2.4;
        const double in = far * std::cos(turn), down = far * std::sin(turn), radius = size * chance(.15, .21);
        ball(x + in * size * .36, y + down * height * .34, radius * 1.1, radius * .86, tones,
             -.1 - down * .14 - .06 * far, 0, leaf);
    }
}

void Place::woods(double y, double height, double size, const QColor& leaves) {
    const Tones tones(dim(leaves, .6), leaves, bright(leaves, .55));
    const double step = size * .5, seed = chance(0, 16);
    // Rows go from the back to the front, each covering part of the last. The haze falls from .4
    // in the furthest row towards 0.
    for (double down = 0; down < height; down += step / 2)
        for (double x = -chance() * step; x < right + size; x += step * chance(.7, 1.3)) {
            const double radius = size * chance(.3, .5);
            ball(x, y - height + down + size * .4 + noise(x * .003, seed) * height * .5, radius, radius,
                 tones, chance(-.08, .08), .4 * (1 - down / height), size * .12);
        }
}

void Place::tree(double x, double y, double size, const QColor& leaves) {
    shadow(x, y, size * .6);
    Path trunk(QPointF(x - size * .08, y + size * .015));
    trunk.cubicTo(x - size * .02, y - size * .12, x - size * .05, y - size * .3, x - size * .2,
                  y - size * .56);
    trunk.lineTo(x - size * .15, y - size * .58);
    trunk.quadTo(x - size * .03, y - size * .42, x, y - size * .4);
    trunk.quadTo(x + size * .06, y - size * .46, x + size * .18, y - size * .6);
    trunk.lineTo(x + size * .22, y - size * .57);
    trunk.cubicTo(x + size * .06, y - size * .34, x + size * .03, y - size * .12, x + size * .1,
                  y + size * .01);
    trunk.quadTo(x + size * .02, y + size * .05, x - size * .08, y + size * .015);
    QLinearGradient bark(x - size * .07, 0, x + size * .07, 0);
    // The comparison is used as a number, 0 or 1, and so picks the end of the gradient. The side
    // to the sun gets the bright bark, the next line gives the other side the dark one.
    bark.setColorAt(sun_.x() > x, bright(kBark, .3));
    bark.setColorAt(sun_.x() <= x, dim(kBark, .5));
    fill(trunk, bark);
    crown(x, y - size * .7, size * .95, size * .62, leaves, size * .02 + 3);
}

void Place::fir(double x, double y, double size, const QColor& needles, double snow) {
    shadow(x, y, size * .4);
    beam(x, y + size * .01, size * .06, size * .2, kBark, 0);
    const Tones green(dim(needles, .6), needles, bright(needles, .45));
    const Tones white(dim("#c8d8f4", .25), "#e4eefc", "#ffffff");
    // Tiers go from the bottom up, from .25 of the size to .054 in half width. Snow follows its
    // own tier at once, so the next tier covers part of it. snow scales its width, and 0 leaves it
    // out.
    for (int i = 0; i < 8; ++i) {
        const double up = .14 + i * .105, half = size * (.25 - i * .028);
        ball(x, y - size * up, half, size * .085, green, -.05, 0, size * .012 + 3);
        if (snow > 0)
            ball(x - half * .06, y - size * (up + .03), half * .86 * snow, size * .05, white, .12, 0,
                 size * .02 + 3);
    }
}

// Its twigs hang down to the ground.
void Place::willow(double x, double y, double size, const QColor& leaves) {
    shadow(x, y, size * .6);
    draw("M 10 100 Q 46 60 30 0 L 62 0 Q 60 60 96 100 Z", x, y + size * .01, size * .16, size * .7, kBark, 0);
    const Tones tones(dim(leaves, .55), leaves, bright(leaves, .6));
    for (int i = 0; i < 24; ++i) {
        const double in = std::sin(i * 2.4) * (.5 - i * .006),
                     length = size * (.2 + .16 * (1 - in * in * 3) * chance(.5, 1.2));
        ball(x + in * size, y - size * (.86 - std::abs(in) * .5) + length * .7, size * .055, length, tones,
             -.12 + i * .008, 0, size * .014 + 3);
    }
    for (int i = 0; i < 7; ++i)
        ball(x + (i - 3) * size * .1, y - size * (.88 - std::abs(i - 3.) * .03), size * .1, size * .07, tones,
             .06, 0, size * .014 + 3);
}

// Blades at the player's feet, highest in the corners, and flowers between
// them.
void Place::tufts(const QColor& leaves, const QColor& flowers) {
    const QColor tones[]{dim(leaves, .45), dim(leaves, .1), bright(leaves, .35)};
    for (int i = 0; i < 90; ++i) {
        // The product of two chances is mostly small, which gathers the blades in the corners,
        // where they are also highest. y lies 12 below the picture, so no roots are seen.
        const double in = chance() * chance() * .5, size = 130 * (1 - in * 1.7) * chance(.6, 1.1) + 14;
        const double x = i % 2 ? in * right : right - in * right, y = bottom + 12;
        Path blades;
        for (int blade = -2; blade <= 2; ++blade) {
            const double root = x + blade * size * .07,
                         tip = x + blade * size * .26 + size * chance(-.12, .12);
            blades.moveTo(root - size * .035, y);
            blades.quadTo(root - size * .02, y - size * .6, tip, y - size * (1 - std::abs(blade) * .14));
            blades.quadTo(root + size * .05, y - size * .5, root + size * .04, y);
        }
        // The first thirty tufts are dark, the next thirty plain and the last thirty light, from
        // back to front. The dark ones bear no flowers.
        fill(blades, tones[i / 30]);
        if (i < 30 || i % 4) continue;
        for (int petal = 0; petal < 5; ++petal) {
            const QPointF to(std::cos(petal * 1.257), std::sin(petal * 1.257));
            disc(x + to.x() * size * .08, y - size + to.y() * size * .08, size * .055, flowers, 0);
        }
        disc(x, y - size, size * .04, "#f8c040", 0);
    }
}

// Smoke that leans with the wind.
void Place::plume(double x, double y, double size, const QColor& smoke) {
    const Tones tones(dim(smoke, .5), smoke, bright(smoke, .6));
    // From the top down, so the thick smoke at the foot covers the thin. It drifts by the square
    // of its height: with a size of 360 the top is 180 to the right. The cover falls from .85 to
    // .25.
    for (int i = 30; i >= 0; --i) {
        const double up = i / 30., radius = size * (.05 + up * .16) * chance(.7, 1.3);
        ball(x + size * (up * up * .5 + chance(-.1, .1) * (up + .2)), y - up * size, radius, radius * .8,
             tones, .04, 0, 40, .85 - up * .6);
    }
}

void Place::pine(double x, double y, double size) {
    // The sign of size only chooses the side; all lengths below use its absolute value.
    const double way = size < 0 ? -1 : 1;
    size = std::abs(size);
    const auto at = [&](double in, double up) { return QPointF(x + way * in * size, y - up * size); };
    Path trunk(at(-.06, -.01));
    // The boughs overlap the trunk. By the default rule of odd and even, the shared parts would be
    // left open.
    trunk.setFillRule(Qt::WindingFill);
    trunk.cubicTo(at(-.02, .2), at(-.14, .34), at(-.04, .5));
    trunk.cubicTo(at(.04, .64), at(.1, .72), at(.07, .94));
    trunk.lineTo(at(.09, .94));
    trunk.cubicTo(at(.15, .7), at(.1, .62), at(.03, .48));
    trunk.cubicTo(at(-.06, .34), at(.05, .2), at(.05, -.01));
    trunk.closeSubpath();
    for (const auto& bough : {QPolygonF{at(-.05, .38), at(-.3, .52), at(-.03, .44)},
                              QPolygonF{at(.02, .55), at(.36, .62), at(.08, .6)}})
        trunk.addPolygon(bough);
    QLinearGradient bark(x - size * .1, 0, x + size * .1, 0);
    bark.setColorAt(sun_.x() > x, bright("#94563a", .3));
    bark.setColorAt(sun_.x() <= x, dim("#94563a", .5));
    fill(trunk, bark);
    const auto needles = mixed("#2c8a50", colours_.near, .25);
    const Tones tones(dim(needles, .65), needles, bright(needles, .5));
    for (const auto& [in, up, wide] :
         {std::tuple{-.3, .54, .2}, {.38, .64, .22}, {-.12, .75, .2}, {.24, .83, .17}, {.06, .96, .18}})
        for (int i = 0; i < 5; ++i) {
            // Gives -.68, 0, .68, -.34 and .34, so the pad isn't laid from one side to the other.
            // Its middle is raised a little, which makes it a flat dome.
            const double to = (i * 2 % 5 - 2) * .34;
            ball(at(in + to * wide, 0).x(), at(0, up).y() - (1 - to * to) * wide * size * .16,
                 wide * size * .5, wide * size * .2, tones, 0, 0, size * .012 + 3);
        }
}

void Place::branch(double x, double y, double size, const QColor& leaves) {
    const double way = size < 0 ? -1 : 1;
    size = std::abs(size);
    Path wood(QPointF(x, y));
    wood.cubicTo(x + way * size * .3, y + size * .02, x + way * size * .6, y + size * .1, x + way * size,
                 y + size * .3);
    wood.cubicTo(x + way * size * .6, y + size * .16, x + way * size * .3, y + size * .1, x, y + size * .12);
    fill(wood, dim(kBark, .25));
    const Tones tones(dim(leaves, .5), leaves, bright(mixed(leaves, Qt::white, .4), .5));
    for (int i = 0; i < 16; ++i) {
        // Leaves follow the droop of the wood by the square of the way out and grow smaller
        // towards the tip, from 1.15 to about .59 of the drawn radius.
        const double part = i / 16., radius = size * chance(.06, .13) * (1.15 - part * .6);
        ball(x + way * part * size, y + size * (part * part * .28 + chance(-.04, .1)), radius, radius * .8,
             tones, chance(-.1, .1), 0, size * .012 + 3);
    }
}
