#pragma once
#include <QQuickItem>

#include "engine/qt/PictureUse.h"

// A picture that is drawn by its name: a "surface" or a "sprite". It is asked for right before a frame:
// nothing is drawn for a name or a size that didn't last, nor for what is hidden. What was there stays until
// then.
class Painting : public QQuickItem {
    Q_OBJECT
    Q_PROPERTY(QString kind MEMBER kind_ NOTIFY changed)
    Q_PROPERTY(QString subject MEMBER subject_ NOTIFY changed)
    Q_PROPERTY(Ground ground READ ground NOTIFY changed)
    Q_PROPERTY(int side MEMBER side_ NOTIFY changed)  // in pixels, of a square one; the others fill the item
public:
    // What letters stand on: ink on paper, light ones on what is dark, with a dark edge on a picture. A label
    // has 0 until it is in its place.
    enum Ground { Paper = 1, Dark, Picture };
    Q_ENUM(Ground)

    explicit Painting(QQuickItem* parent = nullptr);
    Ground ground() const;
    static Painting* under(QQuickItem* item);  // the nearest that it stands on, but no landscape

signals:
    void changed();

protected:
    void geometryChange(const QRectF& now, const QRectF& before) override;
    void updatePolish() override;
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    void show(const Layers& pictures);

    QString kind_, subject_;
    int side_ = 0;
    PictureUse pictures_{*this, [this](const Layers& pictures) { show(pictures); }};
    QImage picture_;
    bool isNew_ = false;
};
