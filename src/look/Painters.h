#pragma once
#include <QImage>
#include <QPainter>

#include "engine/qt/Look.h"

// The places behind pages and battles: the whole, and what moves in it.
Layers paintScenery(const PictureOrder& order);

// The pictures of the game: "NAME?GREY,FILL,TINT". assets/look/icons.tsv says which thing a name stands for;
// one that isn't there for its first letters on a coloured disc.
QImage paintSprite(const PictureOrder& order);

// What things stand on: a panel, a plate, a card or a button. A colour is the frame of a thing.
QImage paintSurface(const PictureOrder& order);
void drawSurface(QPainter& painter, const QRectF& r, const QString& name);
// That area, as it shows through the paper of a large sheet.
void paintMural(QPainter& painter, const QRectF& sheet, const QString& area);
void paintLogo(QPainter& painter, const QRectF& r);
// As large as there is room, in gold or in iron.
void paintWords(QPainter& painter, const QRectF& r, const QString& text, bool golden);

// What celebrates: rays in that colour, to be turned, and a ribbon for a few words.
void paintHalo(QPainter& painter, const QRectF& r, const QColor& tone);
void paintRibbon(QPainter& painter, const QRectF& r);
// A wheel of fortune: what turns, the light on one of its sectors, and what lies over them.
void paintDisc(QPainter& painter, const QRectF& r, int sectors);
void paintSector(QPainter& painter, const QRectF& r, int sectors);
void paintRim(QPainter& painter, const QRectF& r);
void paintLamp(QPainter& painter, const QRectF& r);
void paintPointer(QPainter& painter, const QRectF& r);
void paintHub(QPainter& painter, const QRectF& r);
// A card that is turned over, in the colour of who is on it.
void paintCardBack(QPainter& painter, const QRectF& r, const QColor& tone);
void paintCardFace(QPainter& painter, const QRectF& r, const QColor& tone);

// Fills the room with the picture that was made for the name, if there is one.
bool paintMade(QPainter& painter, const QRectF& room, const PictureOrder& order);
