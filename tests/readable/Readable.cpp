// Opens all pages and their tabs, and fails for each text that players can't read: letters smaller than 18
// pixels at 1280x720, with less than 4.5 times the contrast to what they stand on, or without the marks above
// them, as "Cấp" becomes "Câp" at the upper edge of a list. Things in a row also try the longest names that
// the tables have. With arguments, these pages alone.
#include <QFont>
#include <QFontMetricsF>
#include <QImage>
#include <QQuickWindow>
#include <QRegularExpression>
#include <algorithm>
#include <cmath>
#include <cstdio>
#include <set>

#include "core/data/ResourceCommonDT.h"
#include "core/ui/UIFeedback.h"
#include "engine/Application.h"
#include "engine/SceneObject.h"
#include "engine/qt/Painting.h"
#include "engine/qt/Stage.h"
#include "engine/qt/TouchArea.h"
#include "framework/ui/zqUIManage.h"
#include "tables/EquipTables.h"
#include "tables/HeroTables.h"
#include "tools/SampleGame.h"

namespace {
// The 18 pixels are 27 units, as 1.5 units make one pixel at that size.
constexpr double kSmallest = 27, kContrast = 4.5;  // in design units
constexpr double kFade = 40;                       // pixels at the end of what scrolls
// Stands for the ground of letters that have an outline or a dark plate of their own.
const QColor kEdge("#24120e");

// A set, so the same fault in two entries of a list is told once, and the lines come out sorted.
std::set<QString> faults;

// Weighs the three parts after undoing the curve in which the screen's colours are stored. Black
// gives 0 and white 1.
double light(const QColor& colour) {
    const auto linear = [](double part) {
        return part <= .04045 ? part / 12.92 : std::pow((part + .055) / 1.055, 2.4);
    };
    return .2126 * linear(colour.redF()) + .7152 * linear(colour.greenF()) + .0722 * linear(colour.blueF());
}
// Doesn't depend on the order of the two. It runs from 1 for equal light to 1.05 / .05 = 21 for
// black on white.
double contrast(double one, double other) {
    return (std::max(one, other) + .05) / (std::min(one, other) + .05);
}

// No dialog lies above it.
bool isOnTop(const QQuickItem& page, QPointF place) {
    const auto* touched = TouchArea::widgetAt(place);
    // A place where nothing can be touched counts as free too.
    return !touched || touched == &page || page.isAncestorOf(touched);
}

void findLabels(QQuickItem& item, QRectF seen, double strength, const QQuickItem& page,
                std::vector<QQuickItem*>& labels) {
    // Opacities multiply on the way down: .95 inside .9 makes .855, which is below the limit, and
    // so the whole branch is left out as fading.
    strength *= item.opacity();
    const auto place = item.mapRectToScene(item.boundingRect());
    // `seen` is passed by value, so a view narrows it for its own children and not for its
    // neighbours. Only the right and lower ends lose the strip where things fade.
    if (item.clip()) seen &= place.adjusted(0, 0, -kFade, -kFade);
    if (!item.isVisible() || strength < .9) return;
    // Labels are known by this property and not by their type. What lies inside one is not
    // searched for more.
    const bool isLabel = item.metaObject()->indexOfProperty("styled") >= 0;
    if (isLabel && !item.property("text").toString().isEmpty() && seen.contains(place.center()) &&
        isOnTop(page, place.center()))
        labels.push_back(&item);
    for (auto* child : item.childItems())
        if (!isLabel) findLabels(*child, seen, strength, page, labels);
}

// Where its letters are.
QRectF lettersOf(const QQuickItem& label) {
    // Letters count at most up to the width of their item, so the room that is left is never
    // negative.
    const QSizeF size(std::min(label.property("contentWidth").toReal(), label.width()),
                      label.property("contentHeight").toReal());
    const int align = label.property("effectiveHorizontalAlignment").toInt();
    const double room = label.width() - size.width();
    // With 200 units for letters of 120, the room is 80: they begin at 80 when aligned right, at
    // 40 when centred, and else at 0.
    const double x = align & Qt::AlignRight ? room : align & Qt::AlignHCenter ? room / 2 : 0;
    const int upright = label.property("verticalAlignment").toInt();
    return label.mapRectToScene(
        {{x, upright & Qt::AlignVCenter ? (label.height() - size.height()) / 2 : 0}, size});
}

// Whether the marks above its letters end where a list or view begins.
bool isCut(const QQuickItem& label) {
    static const QRegularExpression markup("\\[[^]]*\\]");
    // Markup has no height, and only the first line can touch the upper edge.
    const auto line = label.property("text").toString().remove(markup).section('\n', 0, 0);
    // Measured from the baseline, so it is negative for what stands above it. Added to the
    // baseline's offset it gives the top of the highest mark.
    const double above = QFontMetricsF(label.property("font").value<QFont>()).tightBoundingRect(line).top();
    const double top = label.mapToScene({0, label.baselineOffset() + above}).y();
    // A list that has been scrolled may well cut its first line, so only views at their beginning
    // count. Items without `contentY` read as 0 and are included. One pixel is allowed for
    // rounding.
    for (const auto* view = label.parentItem(); view; view = view->parentItem())
        if (view->clip() && view->property("contentY").toReal() <= 0 &&
            top < view->mapToScene({0, 0}).y() - 1)
            return true;
    return false;
}

std::vector<QString> longestNames() {
    std::set<QString> names;
    const auto add = [&](EM_ResourceType type, const auto& table) {
        for (const auto& row : table.f_GetAll())
            names.insert(QString::fromStdString(ResourceCommonDT(type, row.iId, 1).mName));
    };
    add(EM_ResourceType::EquipFragment, tables::m_EquipFragmentsSC);
    add(EM_ResourceType::TreasureFragment, tables::m_TreasureFragmentsSC);
    add(EM_ResourceType::CardFragment, tables::m_CardFragmentSC);
    std::vector<QString> longest(names.begin(), names.end());
    // Goes by the number of characters, not by the width in pixels. Several names are kept, as the
    // one with the most characters needn't take the most lines.
    std::ranges::sort(longest, std::greater(), &QString::size);
    longest.resize(std::min<std::size_t>(longest.size(), 4));
    return longest;
}

// Where a row of things cuts off what their names say last.
void tryNames(const std::string& page, QQuickItem& part, const QQuickItem* row = nullptr) {
    if (!part.isVisible()) return;
    // What clips and has no more content than height is a row that can't be scrolled down, so
    // whatever hangs out of it is lost. A higher content resets `row`, since the rest can be
    // scrolled into view. Items without `contentHeight` read as 0 and count as rows.
    if (part.clip()) row = part.property("contentHeight").toReal() <= part.height() + 1 ? &part : nullptr;
    const auto name = part.property("name").toString();
    if (row && part.property("named").toBool() && part.property("fragment").isValid() && !name.isEmpty()) {
        // Gathered once, when the first thing in a row is met; by then the sample game is open.
        static const auto longest = longestNames();
        for (const auto& tried : longest) {
            part.setProperty("name", tried);
            for (const auto* label : part.childItems())
                if (label->property("text").toString() == tried &&
                    label->mapToItem(row, {0, label->property("contentHeight").toReal()}).y() >
                        row->height() + 2)
                    faults.insert(QString::fromStdString(page) + ": a row is too low for \"" + tried + '"');
        }
        // The real name has to be back before the labels are gathered, or the page would be judged
        // by the one tried last.
        part.setProperty("name", name);
    }
    for (auto* child : part.childItems()) tryNames(page, *child, row);
}

// How light most of what lies there is.
double lightAt(const QImage& picture, const QRect& place) {
    std::vector<double> all;
    for (int y = place.top(); y <= place.bottom(); y += 2)
        for (int x = place.left(); x <= place.right(); x += 3) all.push_back(light(picture.pixelColor(x, y)));
    // No light is negative, so -1 tells the caller that there is no ground to compare with.
    if (all.empty()) return -1;
    const auto middle = all.begin() + static_cast<std::ptrdiff_t>(all.size() / 2);
    // Puts the median in its place without sorting the rest. A few bright specks behind the
    // letters don't move it, as they would move an average.
    std::ranges::nth_element(all, middle);
    return *middle;
}

// A `Tag` brings its dark ground along.
bool hasOwnGround(const QQuickItem& label) {
    // A child with a negative z is drawn behind its parent. Hiding the label for the picture hides
    // this child as well, so its ground can't be measured there and has to be known.
    return std::ranges::any_of(label.childItems(), [](const QQuickItem* child) {
        return child->inherits("Painting") && child->isVisible() && child->z() < 0;
    });
}

void read(const std::string& name, const SceneObject& page) {
    auto& stage = Stage::instance();
    Application::instance().layOut();
    std::vector<QQuickItem*> labels;
    tryNames(name, *page.item());
    findLabels(*page.item(), QRectF({}, stage.window().size()), 1, *page.item(), labels);
    // The picture has to show what lies behind the letters. Opacity keeps the labels in their
    // places, whereas rows and columns would close up around invisible items.
    for (auto* label : labels) label->setOpacity(0);
    auto picture = stage.window().grabWindow();
    while (stage.pictures().finish()) picture = stage.window().grabWindow();
    for (auto* label : labels) label->setOpacity(1);

    // Plain numbers such as "3/5", "x10" or "12.5K" may be smaller than other text. Their contrast
    // is still checked.
    static const QRegularExpression colour("color=\"(#\\w+)\""), number("^[-+×x\\d.,/%]*(K|Tr|Tỷ)?$");
    for (auto* label : labels) {
        const auto text = label->property("text").toString();
        if (text.contains("[star]")) continue;
        const auto tell = [&](const QString& what) {
            faults.insert(QString("%1: \"%2\" %3").arg(QString::fromStdString(name), text.left(50), what));
        };
        const auto font = label->property("font").value<QFont>();
        // The label's scale in the window divided by that of the stage leaves what the page itself
        // does: letters of 30 in a part shrunk to .8 have 24 units, whatever size the window has.
        const double size = font.pixelSize() * label->mapRectToScene({0, 0, 1, 1}).height() /
                            stage.root()->mapRectToScene({0, 0, 1, 1}).height();
        if (isCut(*label)) tell("lacks the marks above its letters");
        if (size < kSmallest - .5 && !number.match(text).hasMatch()) tell(QString("has %1 units").arg(size));

        // Markup may colour single words, so each of its colours has to stand out by itself,
        // besides that of the label.
        std::vector<QColor> inks{label->property("ink").value<QColor>()};
        for (auto found = colour.globalMatch(label->property("styled").toString()); found.hasNext();)
            inks.emplace_back(found.next().captured(1));
        // Style 1 is the outline of Qt's text. Outlined letters stand against their edge, whatever
        // picture lies behind.
        const bool edged =
            label->property("ground").toInt() == Painting::Picture || label->property("style").toInt() == 1;
        // The place is cut to the picture, because pixels outside of it can't be read. If nothing
        // is left, the ground is -1 and no contrast is judged.
        const double ground = edged || hasOwnGround(*label)
                                  ? light(kEdge)
                                  : lightAt(picture, lettersOf(*label).toRect() & picture.rect());
        for (const auto& ink : inks)
            if (const double sharp = contrast(light(ink), ground); ground >= 0 && sharp < kContrast)
                tell(QString("in %1 has a contrast of %2").arg(ink.name()).arg(sharp, 0, 'f', 1));
    }
}

// With each tab, also those behind another one.
void readTabs(const std::string& name, const SceneObject& page, const SceneObject& part,
              std::set<std::string>& opened) {
    for (const auto& widget : part.children()) {
        if (!widget || !widget->shown()) continue;
        // `opened` is shared by the whole recursion. A tab that is in it already isn't touched
        // again, which is what brings the search to an end.
        if (widget->has("checked") && opened.insert(part.name() + '/' + widget->name()).second) {
            widget->setChecked(true);
            widget->tell({InputEvent::Click});
            answerSampleGame();
            Application::instance().advance(1);
            read(name + '/' + widget->name(), page);
            // Begins at the page again and not at this part, since the tab may have brought
            // further tabs anywhere on it.
            readTabs(name, page, page, opened);
        }
        // The touch on a tab may have removed this widget, so it is tested once more.
        if (widget) readTabs(name, page, *widget, opened);
    }
}
}  // namespace

int main(int count, char** words) {
    Application application({.headless = true});
    openSampleGame();
    for (const auto* scene : {"BattleMain", "LoginMain"}) SceneObject::root()->find(scene)->setActive(false);
    auto& pages = zqUIManage::GetInstance();
    std::vector<std::string> names(words + 1, words + count);
    if (names.empty()) names = pages.f_BuiltPages();
    for (const auto& name : names) {
        openSamplePage(name);
        answerSampleGame();
        application.advance(1);
        // A name that opened nothing is passed over without a fault.
        if (const auto page = SceneObject::root()->find(name)) {
            read(name, *page);
            std::set<std::string> opened;
            readTabs(name, *page, *page, opened);
        }
        // Left open, it could lie above the next page, whose labels would then be skipped as
        // covered.
        f_ClosePage(name);
    }
    for (const auto& fault : faults) std::puts(fault.toUtf8().constData());
    pages.f_Clear();
    return faults.empty() ? 0 : 1;
}
