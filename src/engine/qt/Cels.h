#pragma once
#include <QImage>
#include <QQuickItem>
#include <QTransform>
#include <vector>

// Pictures that are drawn once and then only moved: the joints of a hero, the sparks of an effect.
class Cels : public QQuickItem {
    Q_OBJECT
public:
    struct Picture {
        QImage image;
        QRectF place;  // around the point that it turns about
    };
    struct Cel {
        std::size_t picture;
        QTransform place;
        double alpha = 1;
    };
    explicit Cels(QQuickItem* parent = nullptr);

    void setPictures(std::vector<Picture> pictures);
    void show(std::vector<Cel> cels);  // from the back to the front
    std::size_t count() const { return cels_.size(); }

    // The pixels of the screen in a unit of this item, in steps that hide the difference.
    double pixels() const;

protected:
    QSGNode* updatePaintNode(QSGNode* node, UpdatePaintNodeData*) override;

private:
    bool looksLike(const Cel& a, const Cel& b, double seen) const;

    std::vector<Picture> pictures_;
    std::vector<Cel> cels_;
    bool redrawn_ = false;
};
