#pragma once
#include "engine/qt/Cels.h"
#include "engine/qt/PictureUse.h"
#include "look/ColourMatrix.h"
#include "look/heroes/Motion.h"

// A jointed hero, known by the id of his model. His origin is the ground between his feet.
class Figure : public Cels {
    Q_OBJECT
    Q_PROPERTY(QString model MEMBER model_ NOTIFY modelChanged)
    Q_PROPERTY(int quality MEMBER quality_ NOTIFY changed)
    Q_PROPERTY(QColor ring MEMBER ring_ NOTIFY ringChanged)  // on the ground around him
    Q_PROPERTY(bool grey MEMBER grey_ NOTIFY changed)
    Q_PROPERTY(bool flip MEMBER flip_ NOTIFY changed)  // looks to the left
public:
    explicit Figure(QQuickItem* parent = nullptr);

    const HeroLook& look() const { return look_; }
    void setColours(const ColourMatrix& colours);
    void setPose(const Pose& pose, double passed);
    void easeOver() { eased_ = 0; }  // goes softly from where he stands into the next poses
    bool easesOver() const { return eased_ < 1; }

signals:
    void changed();
    void modelChanged();
    void ringChanged();

protected:
    void updatePolish() override;

private:
    void dress();
    void wear(const Layers& joints);
    void arrange();
    QTransform place(std::size_t joint) const;
    void swing(double passed);

    QString model_;
    QColor ring_;
    int quality_ = 0;
    bool grey_ = false, flip_ = false;
    ColourMatrix colours_ = ColorMatrixTools::normal;

    HeroLook look_;
    Layers joints_;
    double pixels_ = 0;
    PictureUse pictures_{*this, [this](const Layers& joints) { wear(joints); }};
    Pose pose_{}, before_{};
    double eased_ = 1;
    double awake_ = 0;             // seconds
    double hang_ = 0, swing_ = 0;  // how his hair is turned, and how fast it turns
};
