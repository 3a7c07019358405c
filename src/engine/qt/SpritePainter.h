#pragma once
#include "engine/qt/PicturePainter.h"

// Draws the pictures of the game: "image://sprite/NAME?GREY,FILL,TINT". No artist has drawn any, so a name
// stands for a glyph of the emoji font, and one without a glyph for its first letters on a coloured disc.
class SpritePainter : public PicturePainter {
protected:
    QImage paint(const QString& id, const QSize& size) override;
};
