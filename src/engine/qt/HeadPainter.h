#pragma once
#include <map>

#include "engine/qt/HeroPainter.h"
#include "engine/qt/Ink.h"

// What is painted by itself, from the back to the front. A mood only changes the features.
enum class HeadLayer { Hair, Head, Features, Hat, Beard };

// A head, put together from what a few words name: "man, ruddy skin, phoenix eyes, great beard, green hood".
// The first says how he is built. assets/look/heads.txt has the parts and colours.
class Face {
public:
    explicit Face(const QString& words);

    const QString& build() const { return build_; }
    QStringList missing() const;  // features that nobody has drawn
    QColor skin() const;
    double height() const;                                         // with all that he wears on it
    void draw(Ink& ink, HeadLayer layer, Mood mood = Calm) const;  // around the neck

private:
    struct Feature {
        QString part;
        std::vector<QColor> colours;
    };
    void add(const QString& words);
    bool has(const QString& part) const;
    std::optional<QColor> colour(const QString& feature, std::size_t index) const;

    QString build_;
    std::map<QString, Feature> features_;  // by the last word: nobody has two noses
};
