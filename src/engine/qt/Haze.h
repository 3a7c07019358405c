#pragma once
#include <QQuickItem>
#include <QQuickItemGrabResult>
#include <vector>

// What lies behind a page, out of focus. It looks again each second, so what has come or gone there is soon
// seen.
class Haze : public QQuickItem {
    Q_OBJECT
public:
    explicit Haze(QQuickItem* parent = nullptr);

protected:
    void itemChange(ItemChange change, const ItemChangeData& data) override;
    void updatePolish() override;
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    struct Part {
        QSharedPointer<QQuickItemGrabResult> picture;
        QRectF place;
    };
    void blur();

    std::vector<Part> behind_;  // from the back to the front
    std::size_t taken_ = 0;     // of these
    double looked_ = 0;         // when
    QImage picture_;
};
