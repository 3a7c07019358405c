#pragma once
#include <QPointer>
#include <QQmlComponent>
#include <QQuickItem>
#include <functional>
#include <map>
#include <vector>

// Lays out the cells of a list or grid. Inside a scroll view it holds only as many cells as can be seen, and
// hands those that leave on one side to the rows that come in on the other.
class CellLayer : public QQuickItem {
    Q_OBJECT
    Q_PROPERTY(QQmlComponent* cell MEMBER cell_)
    Q_PROPERTY(qreal cellWidth MEMBER cellWidth_ NOTIFY relaid)
    Q_PROPERTY(qreal cellHeight READ cellHeight WRITE setCellHeight NOTIFY relaid)
    Q_PROPERTY(int lines MEMBER lines_ NOTIFY relaid)         // cells beside each other; 0: as many as fit
    Q_PROPERTY(bool sideways MEMBER sideways_ NOTIFY relaid)  // fills columns and scrolls to the right
    Q_PROPERTY(bool centred MEMBER centred_ NOTIFY relaid)    // a short line stands in the middle
    Q_PROPERTY(QQuickItem* view MEMBER view_ NOTIFY relaid)   // the scroll view around it, if any
    Q_PROPERTY(bool fills MEMBER fills_ NOTIFY relaid)  // rows that nearly fill the view stand further apart
    Q_PROPERTY(int count READ count NOTIFY countChanged)
public:
    using Fill = std::function<bool(QQuickItem*, int)>;  // whether it could be filled whole

    explicit CellLayer(QQuickItem* parent = nullptr);
    static CellLayer* in(QQuickItem* widget);

    int count() const { return count_; }
    bool scrolls() const { return view_; }
    qreal cellHeight() const { return cellHeight_ * apart_; }
    void setCellHeight(qreal height);
    void fill(int count, Fill fill);
    void refill();
    QPointF placeOf(int index) const;

signals:
    void relaid();
    void countChanged();

private slots:
    void layOut();

protected:
    void geometryChange(const QRectF& now, const QRectF& before) override;
    void componentComplete() override;

private:
    int across() const;
    void placeCells();
    void spread(int rows);
    void show(int index);
    bool begin(QQuickItem& cell, int index);
    void place(QQuickItem& cell, int index);
    static void retire(QQuickItem& cell);

    QQmlComponent* cell_ = nullptr;
    QQuickItem* view_ = nullptr;
    qreal cellWidth_ = 100, cellHeight_ = 100, apart_ = 1;
    int lines_ = 0, count_ = 0;
    bool sideways_ = false, centred_ = false, fills_ = false, laying_ = false;
    Fill fill_;
    std::map<int, QPointer<QQuickItem>> shown_;
    std::vector<QPointer<QQuickItem>> spare_;
};
