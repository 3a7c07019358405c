#pragma once
#include <QQuickItem>
#include <functional>

#include "engine/Ref.h"

struct InputEvent;

// What the player reads somewhere, and since when. A number that falls takes nothing from him, such as
// seconds.
class Reading {
public:
    void setSubject(std::size_t subject);
    void setText(const QString& text);
    // Whether he can't have read it yet. Who makes something grow knows that its price climbs with it.
    bool isNew(bool growing) const;
    // He knows already what it says now.
    void keep(const Reading& before);

private:
    struct What {
        std::size_t subject = 0;
        QString words = {};
        qulonglong number = 0;  // among them, such as a price
        double since = 0;

        bool covers(const What& other, double most = 1) const;
    };
    void change(What now);

    What now_, seen_;
};

// What something costs, beside the buttons that take it.
class PriceTag : public QQuickItem {
    Q_OBJECT
    Q_PROPERTY(QString sprite MEMBER sprite_ WRITE setSprite)
    Q_PROPERTY(QString text MEMBER text_ WRITE setText)
public:
    explicit PriceTag(QQuickItem* parent = nullptr);
    ~PriceTag() override;
    // Whether he can't have read yet what is taken by a button.
    static bool isNew(const QQuickItem* button, bool growing);

private:
    bool belongsTo(const QQuickItem* room) const;
    void setSprite(const QString& sprite);
    void setText(const QString& text);
    void change(const std::function<void()>& set);

    QString sprite_, text_;
    Reading reading_;
};

// Makes its parent a widget that can be touched. The scroll view around it takes a touch over as soon as it
// becomes a drag, unless the widget itself is there to be dragged.
class TouchArea : public QQuickItem, public Target {
    Q_OBJECT
    Q_PROPERTY(bool pressed READ pressed NOTIFY pressedChanged)
    Q_PROPERTY(bool drags MEMBER drags_)
    Q_PROPERTY(bool waits MEMBER waits_)                      // it only keeps touches back for a moment
    Q_PROPERTY(bool leadsOut READ leadsOut MEMBER leadsOut_)  // of what it stands on
public:
    explicit TouchArea(QQuickItem* parent = nullptr);
    // The area that makes an item a widget, added when it has none.
    static TouchArea* on(QQuickItem* widget);
    static TouchArea* of(const QQuickItem* widget);  // or null
    // The topmost widget at a place of the window, leaving out one and all in it.
    static QQuickItem* widgetAt(QPointF scenePosition, const QQuickItem* except = nullptr);

    // A touch counts for nothing where the player can't have seen yet what lies there: a page has just
    // opened, or a dialog has closed that lay over it, the widget is about something else, or it has moved
    // under his finger. Who touches it nevertheless has to rest his finger first.
    static bool isHeard(QPointF scenePosition);
    // The same with what it may cost. Only a request that takes something has to ask whether the player can
    // have read that when he touched what is being heard.
    static bool isSeen(QPointF scenePosition);
    static bool isPriceRead();
    static void onFrame();
    static QPointF lastTouch();  // where he has touched last
    Reading reading;             // of what it does
    // What he has done shows, so everything may do something else now, or cost more. Nobody pays twice by a
    // trembling finger.
    static void noteEffect(bool isPaid);
    // It makes something grow. So he may go on touching the same button, and each touch counts.
    static void noteGrowth();

    bool pressed() const { return pressed_; }
    bool leadsOut() const { return leadsOut_; }

signals:
    void pressedChanged();
    void clicked();

protected:
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseDoubleClickEvent(QMouseEvent* event) override;
    void mouseUngrabEvent() override;
    void hoverEnterEvent(QHoverEvent*) override;
    void hoverLeaveEvent(QHoverEvent*) override;
    void itemChange(ItemChange change, const ItemChangeData& data) override;

private:
    static void watchFinger();
    static bool isNew(QPointF scenePosition);
    bool isPriceOld() const;
    void tell(const InputEvent& event) const;
    void setPressed(bool pressed);
    void hold();
    void dragOver(QQuickItem* widget);
    void endDrag(QPointF scenePosition);
    QPointF inDesignUnits(QPointF sceneDelta) const;

    bool drags_ = false, waits_ = false, leadsOut_ = false;
    bool pressed_ = false;
    bool dragging_ = false;
    int holding_ = 0;  // the call that waits until the touch is a long one
    int resting_ = 0;  // the same for the pointer that rests here
    bool explained_ = false;
    double pressedAt_ = 0;
    QPointF start_, last_;
    QPointer<QQuickItem> over_;
};
