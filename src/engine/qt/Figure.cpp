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
int painted = 0;

// Heroes who look alike share their pictures, and who comes back soon needn't be drawn again.
HeroPictures drawn(const HeroLook& look, double pixels, const ColourMatrix& colours) {
    struct Drawn {
        HeroLook look;
        double pixels;
        ColourMatrix colours;
        HeroPictures pictures;
    };
    constexpr std::size_t kKept = 32;
    static std::vector<Drawn> all;  // the last used at the end
    const auto known = std::ranges::find_if(all, [&](const Drawn& drawn) {
        return drawn.pixels == pixels && drawn.colours == colours && drawn.look == look;
    });
    if (known != all.end()) {
        std::rotate(known, known + 1, all.end());
        return all.back().pictures;
    }
    ++painted;
    auto pictures = colours == kTrueColours ? paintHero(look, pixels) : drawn(look, pixels, kTrueColours);
    if (colours != kTrueColours)
        for (std::size_t joint = Cape; joint < kJoints; ++joint) recolour(pictures[joint].picture, colours);
    if (all.size() == kKept) all.erase(all.begin());
    all.push_back({look, pixels, colours, pictures});
    return pictures;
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
    for (const int before = painted; painted == before && !queue().empty();) {
        const auto next = queue().front();
        queue().pop_front();
        if (next) next->draw();
    }
    return !queue().empty();
}

void Figure::draw() {
    queued_ = false;
    pixels_ = pixels();
    pictures_ = drawn(look_, pixels_, grey_ ? kGreyColours : colours_);
    std::vector<Picture> shown;
    for (const auto& joint : pictures_)
        if (!joint.picture.isNull()) shown.push_back({joint.picture, joint.place});
    setPictures(std::move(shown));
    arrange();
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
