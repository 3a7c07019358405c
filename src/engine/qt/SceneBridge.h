#pragma once
#include <QObject>
#include <QQuickItem>

#include "engine/qt/Painting.h"

// What the QML parts call: they report what the player did, and ask for texts and pictures.
class SceneBridge : public QObject {
    Q_OBJECT
    Q_PROPERTY(qreal width READ width NOTIFY resized)    // of the screen in design units: 1920 or more
    Q_PROPERTY(qreal height READ height NOTIFY resized)  // 1080 or more
    Q_PROPERTY(qreal pixels READ pixels NOTIFY resized)  // of the screen in a design unit
    Q_PROPERTY(qreal swell READ swell NOTIFY breathed)   // from 0 to 1 and back, for what draws the eye
    Q_PROPERTY(qreal time READ time NOTIFY breathed)     // in seconds, for what drifts by
public:
    static SceneBridge& instance();

    qreal width() const { return size_.width(); }
    qreal height() const { return size_.height(); }
    qreal pixels() const { return pixels_; }
    void resize(QSizeF size, qreal pixels);
    qreal swell() const;
    qreal time() const;

    // Once a frame. In a few of them a second it is time for what only shows life: sparks on each pulse, and
    // what is as calm as a breath on every second one. It moves all together, for it is the new picture that
    // costs.
    void frame();
    bool onPulse() const { return onPulse_; }
    bool onBreath() const { return onPulse_ && pulses_ % 2 == 0; }

    Q_INVOKABLE void changed(QQuickItem* widget);    // value, choice or text
    Q_INVOKABLE void submitted(QQuickItem* widget);  // the enter key of a text field
    Q_INVOKABLE void selected(QQuickItem* widget, bool focus);
    Q_INVOKABLE void typed(QQuickItem* widget, int key);
    Q_INVOKABLE void scrolled(QQuickItem* widget, qreal x, qreal y);
    Q_INVOKABLE void scrollEnded(QQuickItem* widget);
    Q_INVOKABLE bool isListed(const QQuickItem* item) const;   // in a list or grid of like ones
    Q_INVOKABLE QPointF finger() const;                        // where it has touched last
    Q_INVOKABLE bool isPortrait(const QString& sprite) const;  // of somebody
    Q_INVOKABLE Painting* under(QQuickItem* text) const { return Painting::under(text); }  // its ground
    // The game's colour markup as styled text; everything else in it is shown as it stands.
    Q_INVOKABLE QString styled(const QString& markup, const QObject* theme) const;

signals:
    void resized();
    void breathed();

private:
    QSizeF size_{1920, 1080};
    qreal pixels_ = 1;
    int pulses_ = 0;
    bool onPulse_ = false;
};
