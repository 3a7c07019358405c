#pragma once
#include <initializer_list>
#include <map>

#include "engine/qt/Ink.h"

// What places are built of, from the back to the front. Lengths are design units, so a place is as large as
// the page before it. What stands has its x in the middle and its y at the foot; what hangs has its y at the
// top. The light comes from the upper left, and "air" lies over all that is there already: it moves away.
class Place {
public:
    struct Colours {
        QColor zenith, sky, sun, air, far, ground, near;
    };
    struct Scene {
        Colours colours;
        void (*paint)(Place& at);
    };
    Place(QPainter& painter, const QSizeF& size, const Colours& colours);
    const double right, bottom;  // where it ends
    QColor tiles{0x2f, 0x9a, 0x98};

    void sky();
    void lower();  // on a tablet, what comes next stands as much lower as the heroes
    void cloud(double x, double y, double size);
    void peak(double x, double y, double size, double height);
    void air(double share);
    void shade(double share);
    void ground(double y);
    void square(double x, double y, double size);
    void paving(double y);
    void water(double y, double height);
    void glow(double x, double y, double size, const QColor& colour);

    void roof(double x, double y, double size, const QColor& tiles);
    void tower(double x, double y, double size, int storeys);
    void house(double x, double y, double size);
    void gate(double x, double y, double size);
    void arch(double x, double y, double size, double height, const char* sign);
    void wall(double y, double height, const QColor& stone);
    void palisade(double y, double height);
    void bridge(double x, double y, double size, double length);
    void tree(double x, double y, double size, const QColor& leaves);
    void branch(double x, double y, double size, const QColor& leaves);  // a negative size grows to the left
    void bamboo(double x, double height);
    void fields(double y, double height);
    void path(double x, double y, double size, double height);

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
    void window(double x, double y, double size);

    // Where the sky opens over somebody
    void rays(double x, double y, double size);
    void pillar(double x, double y, double size);
    void billow(double x, double y, double size);
    void dais(double x, double y, double size);

    // Where armies meet
    void company(double x, double y, double size, const QColor& silk);
    void trodden(const QColor& earth);
    void grass(double top, const QColor& leaves);
    void sun(double x, double y, double size);
    void flakes(const QColor& colour, double size);

    void beam(double x, double y, double size, double height, const QColor& colour, double line = 4);
    void stand(const char* thing, double x, double y, double size);  // one of assets/look/things.txt
    void hang(const char* thing, double x, double y, double size, double turn = 0);

private:
    using Path = QPainterPath;
    void cover(const QBrush& brush);
    void draw(const char* outline, double x, double y, double size, double height, const QBrush& brush,
              double line = 4);
    void lines(const char* outline, double x, double y, double size, double height, const QColor& colour,
               double line);
    void disc(double x, double y, double radius, const QColor& colour, double line = 4);
    void marks(double x, double y, double size, double height, const QColor& stone);
    void dark(double x, double y, double size, double height, double share = .25);
    void shadow(double x, double y, double size);
    void puffs(double x, double y, double size, const QColor& colour, double line);

    QPainter& painter_;
    const Colours& colours_;
    Ink ink_;
};

// "Battle1" to "Battle5", and the "gate" before all.
extern const std::map<QString, Place::Scene> kBattlefields;

// Paints the place with that name, if there is one.
bool paintPlace(QPainter& painter, const QSize& size, const QString& name);
