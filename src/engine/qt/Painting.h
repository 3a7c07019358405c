#pragma once
#include <QQuickItem>

#include "engine/qt/PictureUse.h"

// Draws the pictures of that name, such as "surface/lacquer", beside the game.
std::function<Layers()> painterOf(const QString& source, const QSize& size, double pixels);

// A picture that is drawn by its name. It is asked for right before a frame:
// nothing is drawn for a name or a size that didn't last, nor for what is hidden. What was there stays until
// then.
class Painting : public QQuickItem {
    Q_OBJECT
    Q_PROPERTY(QString source MEMBER source_ NOTIFY changed)
    Q_PROPERTY(int side MEMBER side_ NOTIFY changed)  // in pixels, of a square one; the others fill the item
public:
    explicit Painting(QQuickItem* parent = nullptr);

signals:
    void changed();

protected:
    void geometryChange(const QRectF& now, const QRectF& before) override;
    void updatePolish() override;
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    void show(const Layers& pictures);

    QString source_;
    int side_ = 0;
    PictureUse pictures_{*this, [this](const Layers& pictures) { show(pictures); }};
    QImage picture_;
    bool isNew_ = false;
};
