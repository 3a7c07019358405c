#include "engine/qt/Figure.h"

#include <QPointer>
#include <deque>

#include "engine/Log.h"
#include "engine/qt/Ink.h"
#include "engine/qt/LookTable.h"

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

std::deque<QPointer<Figure>>& queue() {
    static std::deque<QPointer<Figure>> figures;
    return figures;
}

// Heroes who look alike share their pictures, and who comes back soon needn't be drawn again. Takes what it
// has drawn off the room that a frame has for that, and gives null when there is too little to finish.
const HeroPictures* drawn(const HeroLook& look, double pixels, const ColourMatrix& colours, double& room) {
    struct Drawn {
        HeroLook look;
        double pixels;
        ColourMatrix colours;
        HeroPictures pictures;
        std::size_t joints;  // that are drawn
    };
    constexpr std::size_t kKept = 32;
    static std::vector<Drawn> all;  // the last used at the end
    const auto known = std::ranges::find_if(all, [&](const Drawn& drawn) {
        return drawn.pixels == pixels && drawn.colours == colours && drawn.look == look;
    });
    const double size = pixels * pixels;
    if (known != all.end()) {
        std::rotate(known, known + 1, all.end());
    } else {
        Drawn hero{look, pixels, colours, {}, 0};
        if (colours != kTrueColours) {
            const auto* original = drawn(look, pixels, kTrueColours, room);
            if (!original || room <= 0) return nullptr;
            hero.pictures = *original;
            for (hero.joints = Cape; hero.joints < kJoints; ++hero.joints, room -= size)
                recolour(hero.pictures[hero.joints].picture, colours);
        }
        if (all.size() == kKept) all.erase(all.begin());
        all.push_back(std::move(hero));
    }
    auto& hero = all.back();
    for (; hero.joints < kJoints; ++hero.joints) {
        if (room <= 0) return nullptr;
        hero.pictures[hero.joints] = paintJoint(look, hero.joints, pixels);
        room -= size;
    }
    return &hero.pictures;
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
    queueUp();
}

void Figure::setColours(const ColourMatrix& colours) {
    if (colours_ == colours) return;
    colours_ = colours;
    queueUp();
}

void Figure::setPose(const Pose& pose, double passed) {
    if (eased_ == 0) before_ = pose_;
    eased_ = std::min(1., eased_ + passed / kEaseOver);
    pose_ = eased_ < 1 ? between(before_, pose, eased_) : pose;
    pose_[Ground] = {.x = pose_[Body].x, .stretch = pose_[Body].y / 400};  // his shadow
    if (pixels() != pixels_) queueUp();
    arrange();
}

void Figure::queueUp() {
    if (!std::exchange(queued_, true)) queue().push_back(this);
}

bool Figure::drawNext() {
    double room{kJoints};  // for a hero of usual size
    while (!queue().empty()) {
        if (const auto next = queue().front(); next && !next->draw(room)) return true;
        queue().pop_front();
    }
    return false;
}

bool Figure::draw(double& room) {
    const double pixels = this->pixels();
    const auto* pictures = drawn(look_, pixels, grey_ ? kGreyColours : colours_, room);
    if (!pictures) return false;
    queued_ = false;
    pixels_ = pixels;
    pictures_ = *pictures;
    std::vector<Picture> shown;
    for (const auto& joint : pictures_)
        if (!joint.picture.isNull()) shown.push_back({joint.picture, joint.place});
    setPictures(std::move(shown));
    arrange();
    return true;
}

QTransform Figure::place(std::size_t joint) const {
    const auto& pose = pose_[joint];
    QTransform place;
    QPointF pivot = pictures_[joint].pivot;
    if (joint == Body || joint == Ground) {
        place.scale(flip_ ? -1 : 1, 1);
    } else {
        place = this->place(kCarriers[joint]);
        pivot -= pictures_[kCarriers[joint]].pivot;
    }
    place.translate(pivot.x() + pose.x, pivot.y() + pose.y);
    place.rotate(pose.turn);
    place.scale(1 - pose.stretch / 2, 1 + pose.stretch);
    return place;
}

void Figure::arrange() {
    std::vector<Cel> cels;
    for (std::size_t joint = 0; joint < kJoints; ++joint)
        if (!pictures_[joint].picture.isNull()) cels.push_back({cels.size(), place(joint)});
    show(std::move(cels));
}
