#include "look/heroes/Figure.h"

#include "engine/Log.h"

namespace {
constexpr double kEaseOver = 0.12, kBlink = 0.25;  // seconds

constexpr auto kCarriers = [] {
    std::array<std::size_t, kJoints> carriers{};
    for (const auto joint : {FarLeg, NearLeg, Skirt, Chest}) carriers[joint] = Body;
    for (const auto joint : {Cape, OffHand, Head, Arm}) carriers[joint] = Chest;
    for (const auto joint : {Hair, Beard}) carriers[joint] = Head;
    carriers[Weapon] = Arm;
    return carriers;
}();
}  // namespace

Figure::Figure(QQuickItem* parent) : Cels(parent) {
    for (const auto change : {&Figure::changed, &Figure::ringChanged, &Figure::modelChanged})
        connect(this, change, this, &Figure::dress);
    connect(this, &Figure::modelChanged, [this] {
        if (!lookOf(model_)) logWarning("there is no hero {}", model_.toStdString());
    });
}

void Figure::dress() {
    auto look = lookOf(model_);
    if (!look && !model_.isEmpty()) look = lookOf("14011");  // nobody goes faceless
    look_ = look.value_or(HeroLook());
    look_.ring = ring_;
    look_.quality = quality_;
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
    swing(passed);
    awake_ += passed;
    const double blinks = 2.5 + static_cast<double>(qHash(look_.words) % 30) / 10;  // not all at once
    if (pose_.mood == Calm && std::fmod(awake_, blinks) > blinks - kBlink) pose_.mood = Blink;
    if (pixels() != pixels_) polish();
    arrange();
}

// Hair, feathers and a long beard follow the head as on a spring.
void Figure::swing(double passed) {
    constexpr double kPull = 200, kDrag = 9;
    const double head = pose_[Body].turn + pose_[Chest].turn + pose_[Head].turn;
    swing_ = (swing_ + passed * kPull * (head - hang_)) / (1 + passed * kDrag + passed * passed * kPull);
    hang_ += passed * swing_;
    pose_[Hair].turn = pose_[Beard].turn = std::clamp(hang_ - head, -16., 16.);
}

// Heroes who look alike share their pictures. Until new ones are there he wears the old.
void Figure::updatePolish() {
    pixels_ = pixels();
    const auto& colours = grey_ ? ColorMatrixTools::gray : colours_;
    const auto look =
        QStringList{look_.words,
                    look_.weapon,
                    look_.robe.name(),
                    look_.ring.name(QColor::HexArgb),
                    QString::number(look_.quality),
                    QByteArray::fromRawData(reinterpret_cast<const char*>(&colours), sizeof colours).toHex()}
            .join(' ') +
        ' ';
    // Or it is nobody yet.
    if (pictures_.ask(look_.words.isEmpty() ? QString() : look + QString::number(pixels_))) {
        pictures_.borrow(look);
        pictures_.draw(
            [look = look_, pixels = pixels_, colours] { return paintHero(look, pixels, colours); });
    }
    arrange();  // he may only look the other way
}

void Figure::wear(const Layers& joints) {
    joints_ = joints;
    std::vector<Picture> shown;
    for (const auto& joint : joints) shown.push_back({joint.picture, joint.place});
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
    const auto add = [&](std::size_t layer, std::size_t joint) {
        if (layer < joints_.size() && !joints_[layer].picture.isNull()) cels.push_back({layer, place(joint)});
    };
    for (std::size_t joint = 0; joint < kJoints; ++joint) {
        add(joint, joint);
        if (joint == Head && pose_.mood != Calm) add(kJoints - 1 + pose_.mood, Head);
    }
    show(std::move(cels));
}
