#pragma once
#include <functional>
#include <memory>
#include <string>

#include "engine/qt/Painting.h"

// What is to be drawn. It is drawn beside the game, so all that this needs is in here.
struct PictureOrder {
    QString kind;  // a "surface", a "sprite" or a "scenery"
    QString name;
    QSize size;                               // in pixels
    double pixels = 1;                        // of the screen in a design unit
    std::shared_ptr<const std::string> made;  // a PNG file, if somebody has made one for the name
};

// How the game looks. The engine asks it for each picture by its name, and knows no painter.
class Look {
public:
    virtual ~Look() = default;
    static const Look& instance();
    static void use(const Look& look);  // before there is an application

    virtual void begin() const {}  // its fonts and widgets, once there is one
    virtual Layers paint(const PictureOrder&) const { return {}; }
    virtual Painting::Ground groundOf(const QString& /*surface*/) const { return Painting::Picture; }
    virtual bool isPortrait(const QString& /*sprite*/) const { return false; }
};

// Draws the picture of that kind and name, such as the "surface" called "lacquer", beside the game.
std::function<Layers()> painterOf(const QString& kind, const QString& name, const QSize& size, double pixels);
