#include "engine/qt/Figure.h"

#include "engine/Log.h"
#include "engine/qt/LookTable.h"
#include "engine/qt/Stage.h"

namespace {
constexpr double kEaseOver = 0.12;  // seconds

constexpr auto kCarriers = [] {
    std::array<std::size_t, kJoints> carriers{};
    for (const auto joint : {FarLeg, NearLeg, Skirt, Chest}) carriers[joint] = Body;
    for (const auto joint : {Cape, OffHand, Head, Arm}) carriers[joint] = Chest;
    carriers[Weapon] = Arm;
    return carriers;
}();

const LookTable& heroes() {
    static const auto table = readLookTable("heroes");
    return table;
}
}  // namespace

Figure::Figure(QQuickItem* parent) : Cels(parent) {
    for (const auto change : {&Figure::changed, &Figure::ringChanged, &Figure::modelChanged})
        connect(this, change, this, &Figure::dress);
    connect(this, &Figure::modelChanged, [this] {
        if (!heroes().contains(model_)) logWarning("there is no hero {}", model_.toStdString());
    });
}

void Figure::dress() {
    auto row = heroes().find(model_);
    if (row == heroes().end() && !model_.isEmpty()) row = heroes().find("14011");  // nobody goes faceless
    const auto field = [&](int column) {
        return row == heroes().end() ? QString() : row->second.value(column);
    };
    look_ = {face_.isEmpty() ? field(2) : face_, weapon_.isEmpty() ? field(3) : weapon_,
             robe_.isValid() ? robe_ : QColor(field(1)), ring_, quality_};
    polish();
}

void Figure::setColours(const ColourMatrix& colours) {
    if (colours_ == colours) return;
    colours_ = colours;
    polish();
}

void Figure::setPose(const Pose& pose, double passed) {
    if (eased_ == 0) before_ = pose_;
    eased_ = std::min(1., eased_ + passed / kEaseOver);
    pose_ = eased_ < 1 ? between(before_, pose, eased_) : pose;
    pose_[Ground] = {.x = pose_[Body].x, .stretch = pose_[Body].y / 400};  // his shadow
    if (pixels() != pixels_) polish();
    arrange();
}

// Heroes who look alike share their pictures. Until new ones are there he wears the old.
void Figure::updatePolish() {
    pixels_ = pixels();
    const auto& colours = grey_ ? kGreyColours : colours_;
    const auto key =
        QStringList{look_.face,
                    look_.weapon,
                    look_.robe.name(),
                    look_.ring.name(QColor::HexArgb),
                    QString::number(look_.quality),
                    QString::number(pixels_),
                    QByteArray::fromRawData(reinterpret_cast<const char*>(&colours), sizeof colours).toHex()}
            .join(' ');
    if (std::exchange(wanted_, key) == key) return arrange();  // he only looks the other way
    order_.reset();
    auto& pictures = Stage::instance().pictures();
    if (const auto* kept = pictures.find(key)) return wear(*kept);
    order_ = pictures.order(
        key, [look = look_, pixels = pixels_, colours] { return paintHero(look, pixels, colours); },
        [this](const Layers& joints) { wear(joints); });
}

void Figure::wear(const Layers& joints) {
    joints_ = joints;
    std::vector<Picture> shown;
    for (const auto& joint : joints)
        if (!joint.picture.isNull()) shown.push_back({joint.picture, joint.place});
    setPictures(std::move(shown));
    arrange();
}

QTransform Figure::place(std::size_t joint) const {
    const auto& pose = pose_[joint];
    QTransform place;
    QPointF pivot = joints_[joint].pivot;
    if (joint == Body || joint == Ground) {
        place.scale(flip_ ? -1 : 1, 1);
    } else {
        place = this->place(kCarriers[joint]);
        pivot -= joints_[kCarriers[joint]].pivot;
    }
    place.translate(pivot.x() + pose.x, pivot.y() + pose.y);
    place.rotate(pose.turn);
    place.scale(1 - pose.stretch / 2, 1 + pose.stretch);
    return place;
}

void Figure::arrange() {
    std::vector<Cel> cels;
    for (std::size_t joint = 0; joint < joints_.size(); ++joint)
        if (!joints_[joint].picture.isNull()) cels.push_back({cels.size(), place(joint)});
    show(std::move(cels));
}
