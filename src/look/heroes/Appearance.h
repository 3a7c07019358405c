#pragma once
#include <map>
#include <optional>

#include "look/Drawing.h"
#include "look/heroes/HeroPainter.h"

// What is painted by itself. A mood only changes the features.
enum class Part { Cape, Leg, Skirt, Chest, Arm, Hair, Head, Features, Hat, Beard };

// A hero, put together from what a few words name: "man, ruddy skin, phoenix eyes, great beard, green hood".
// The first says how he is built. assets/look/heroes.txt has all that can be named, and the colours.
class Appearance {
public:
    using Colours = std::map<QString, QColor>;

    // He wears the usual dress unless the words name another. Drawings may use the given colours.
    Appearance(const QString& words, const QString& usualDress, Colours given);

    const QString& build() const { return build_; }
    QStringList missing() const;  // what nobody has drawn
    double height() const;        // of his head, with all that he wears on it

    // The head is painted around the neck, the body around the ground between his feet.
    void draw(Ink& ink, Part part, Mood mood = Calm) const;

private:
    struct Feature {
        QString name;
        std::vector<QColor> colours;
    };
    // By the last word of their names: nobody has two noses.
    struct Features : std::map<QString, Feature> {
        void add(const QStringList& described);
        bool has(const QString& name) const;
        std::optional<QColor> colour(const QString& feature, std::size_t index) const;
    };
    struct Piece {
        QString name;
        Part part;
        QStringList colours;  // unless he has others
        Drawing drawing;
    };
    QColor colour(const Features& features, const Piece& piece, const QString& name) const;

    QString build_;
    std::array<Features, kMoods> features_;
    std::vector<Piece> pieces_;  // from the back to the front
    Colours given_;
};
