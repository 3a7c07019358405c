#pragma once
#include "engine/qt/Cels.h"
#include "engine/qt/PictureUse.h"

// The place behind a page, by its name. In the wind of its own, a few things in it move: so calmly that a few
// pictures a second are enough.
class Landscape : public Cels {
    Q_OBJECT
    Q_PROPERTY(QString sprite MEMBER sprite_ NOTIFY changed)
public:
    explicit Landscape(QQuickItem* parent = nullptr);

signals:
    void changed();

protected:
    void geometryChange(const QRectF& now, const QRectF& before) override;
    void updatePolish() override;

private:
    void take(const Layers& layers);
    void stir();

    QString sprite_;
    Layers layers_;
    PictureUse pictures_{*this, [this](const Layers& layers) { take(layers); }};
};
