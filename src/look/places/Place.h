#pragma once
#include <initializer_list>
#include <map>
#include <optional>
#include <random>

#include "engine/qt/PictureStore.h"
#include "look/Ink.h"

struct Tones;

// What places are painted of, from the back to the front. Lengths are design units, so a place is as large as
// the page before it. What stands has its x in the middle and its y at the foot; what hangs has its y at the
// top. All is lit by the sun of its sky. What comes before "nearer" looks softer, and takes a quarter of the
// time: it is painted at half the size.
class Place {
public:
    struct Colours {
        QColor zenith, sky, sun, air, far, ground, near;
    };
    struct Scene {
        Colours colours;
        void (*paint)(Place& at);
    };
    Place(const QSize& size, const Colours& colours, unsigned seed);
    // Where it ends. On a tablet there is more sky above 0, and more ground below 1080.
    const double right, top, bottom, middle = right / 2;
    static constexpr double bank = 500;  // where guards stand, water ends here
    QColor tiles{0x2f, 0x8a, 0x96};

    void nearer();
    Layers layers();

    // Sky and land
    void sky(double sunX, double sunY, double clouds = .5);
    void rays(double x, double y, double size);
    void cloud(double x, double y, double size);
    void mist(double y, double height, double share = 1);
    void peaks(double y, double height, double size, const QColor& stone);  // round and steep, one by one
    void crags(double y, double height, double size, const QColor& stone, double snow = 0);
    void hills(double y, double height, double size, const QColor& grass);
    void cliffs(double y, double height, double gap, const QColor& stone);  // on both sides
    void water(double y, double to);
    void ground(double y, double rough = .6);
    void square(double x, double y, double size, double height, const QColor& earth);
    void road(std::initializer_list<std::array<double, 3>> way, const QColor& earth);  // x, y and how broad

    void paving(double y);
    void terraces(double y, double to, const QColor& rice);
    void plume(double x, double y, double size, const QColor& smoke);

    // What grows there
    void woods(double y, double height, double size, const QColor& leaves);
    void tree(double x, double y, double size, const QColor& leaves);
    void pine(double x, double y, double size);  // a negative size leans to the left
    void fir(double x, double y, double size, const QColor& needles, double snow = 0);
    void willow(double x, double y, double size, const QColor& leaves);
    void bamboo(double x, double height);
    void branch(double x, double y, double size, const QColor& leaves);
    void tufts(const QColor& leaves, const QColor& flowers);

    // What people build, and put up
    void roof(double x, double y, double size, const QColor& tiles);
    void tower(double x, double y, double size, int storeys);
    void house(double x, double y, double size);
    void gate(double x, double y, double size);
    void arch(double x, double y, double size, double height, const char* sign);
    void wall(double y, double height, const QColor& stone);
    void palisade(double y, double height);
    void ship(double x, double y, double size);
    void bridge(double x, double y, double size, double length);
    void awning(double x, double y, double size, const QColor& cloth);
    void stall(double x, double y, double size, const QColor& cloth,
               std::initializer_list<const char*> goods);
    void banner(double x, double y, double height, const QColor& silk, const char* sign);
    void cloth(double x, double y, double size, double length, const QColor& silk);
    void lanterns(QPointF from, QPointF to, int count, double size);
    void pennants(QPointF from, QPointF to, int count, double size);
    void tent(double x, double y, double size, const QColor& cloth);
    void crate(double x, double y, double size);
    void shelf(double x, double y, double size, int boards, std::initializer_list<const char*> things);
    void blind(double x, double y, double size, double length);
    void stands(double y, double height);
    void milestone(double x, double y, double height, int number);
    void rack(double x, double y, double height, std::initializer_list<const char*> weapons);
    void drum(double x, double y, double size);
    void strawMan(double x, double y, double height);
    void hearth(double x, double y, double size);
    void sparks(double x, double y, double size);
    void sign(const char* thing, double x, double y, double size);
    void terrace(double x, double y, double size, double height);
    void room(double x, double y, double size, const QColor& plaster);
    void beam(double x, double y, double size, double height, const QColor& colour, double line = 2.4);
    void falling(const QColor& colour, int count);  // petals, leaves or snow
    void birds(int count);
    void smoke(double x, double y);
    void glints(double y, double to, double bridge = -999);
    void stand(const char* thing, double x, double y, double size);  // one of assets/look/things.txt
    void hang(const char* thing, double x, double y, double size, double turn = 0);
    void dangle(const char* thing, double x, double y, double size, double turn = 0);  // the wind moves it
    void glow(double x, double y, double size, const QColor& colour);
    void company(double x, double y, double size, const QColor& silk);
    void fire(double x, double y, double size);

    // Where the sky opens over somebody: Skies.cpp
    void heaven();
    void starlight();
    void pillar(double x, double y, double size);
    void billow(double x, double y, double size);
    void dais(double x, double y, double size);

private:
    using Path = QPainterPath;
    // Paints something that takes up so much room around its pivot by itself: it moves, in front of all.
    void moving(Stir stir, const QPointF& pivot, const QRectF& room, const std::function<void()>& paint);
    void range(std::vector<float> tops, double y, double height, const QColor& stone, double snow,
               double facets);
    void bare(double from, double to, const QColor& earth,
              const std::function<QPointF(double y)>& middleAndHalf);
    void ball(double x, double y, double size, double height, const Tones& tones, double light, double haze,
              double leaf, double thick = 1);
    void crown(double x, double y, double size, double height, const QColor& leaves, double leaf);
    void draw(const Path& path, const QColor& colour, double line = 2.4);
    void draw(const char* outline, double x, double y, double size, double height, const QColor& colour,
              double line = 2.4);
    void lines(const char* outline, double x, double y, double size, double height, const QColor& colour,
               double line);
    void disc(double x, double y, double radius, const QColor& colour, double line = 2.4);
    void marks(double x, double y, double size, double height, const QColor& stone);
    void dark(double x, double y, double size, double height, double share = .25);
    void fill(const Path& path, const QBrush& brush) { painter_->fillPath(path, brush); }
    void shadow(double x, double y, double size);
    QColor dim(const QColor& colour, double share) const;
    QColor bright(const QColor& colour, double share) const;
    void begin(QImage picture, double scale);
    int row(double y) const { return std::clamp(static_cast<int>((y - top) * scale_), 0, picture_.height()); }
    double at(int row) const { return row / scale_ + top; }
    QRgb* line(int y) { return lines_ + static_cast<std::ptrdiff_t>(y) * picture_.width(); }
    // By chance, but always the same for the same place.
    double chance() { return static_cast<double>(random_() % 10007) / 10007; }
    double chance(double low, double high) { return low + (high - low) * chance(); }

    const QSize size_;
    const Colours& colours_;
    QImage picture_;
    QRgb* lines_ = nullptr;
    double scale_ = 0;
    std::optional<QPainter> whole_;
    QPainter* painter_ = nullptr;
    Layers moving_;
    QPointF sun_;
    std::minstd_rand random_;
};

// By their names: where the game's pages are, the lands of its chapters, where one fights, and what opens
// over great heroes.
extern const std::map<QString, Place::Scene> kAreas, kChapters, kBattlefields, kSkies;

// How light or dark a spot is by chance, from -1 to 1. It begins anew after 16 waves.
float unevenness(double x, double y);

// The place of that name, or one of the lands.
Layers paintPlace(const QSize& size, const QString& name);
