#include "engine/qt/SceneBridge.h"

#include <QColor>
#include <QJSValue>
#include <QRegularExpression>
#include <cmath>

#include "engine/MainLoop.h"
#include "engine/SceneObject.h"
#include "engine/qt/CellLayer.h"
#include "engine/qt/Look.h"
#include "engine/qt/TouchArea.h"

namespace {
constexpr double kPulse = 8;  // a second

// Signs that are as wide as a Chinese letter, as Latin letters have them.
QString narrowed(QString text) {
    static constexpr std::pair<char16_t, const char*> kSigns[]{{u'！', "! "}, {u'（', " ("}, {u'）', ") "},
                                                               {u'，', ", "}, {u'。', ". "}, {u'：', ": "},
                                                               {u'？', "? "}};
    static const QRegularExpression needless(" +([ ,.:!?)]|$)");
    const auto written = text.size();
    for (const auto& [wide, sign] : kSigns) text.replace(wide, QString(sign));
    return text.size() == written ? text : text.replace(needless, "\\1");
}

// A colour of Theme, or one of several. Gives nothing for what isn't one.
QString named(const QObject& theme, const QString& name, const QString& number) {
    const auto value = theme.property(name.toUtf8());
    if (!number.isEmpty()) return value.value<QJSValue>().property(number.toUInt()).toString();
    return value.typeId() == QMetaType::QColor ? value.value<QColor>().name(QColor::HexArgb) : QString();
}

// How light people see it, from 0 to 1.
double lightOf(const QColor& colour) {
    const auto linear = [](double part) { return std::pow(part, 2.2); };
    return .2126 * linear(colour.redF()) + .7152 * linear(colour.greenF()) + .0722 * linear(colour.blueF());
}

// A colour that a text brings along, as dark as the paper of the theme needs it.
QString onGround(QColor colour, const QObject& theme) {
    constexpr double kInk = .09;
    if (theme.property("text").value<QColor>().lightnessF() < .5)
        while (lightOf(colour) > kInk) colour = colour.darker(106);
    return colour.name(QColor::HexArgb);
}
}  // namespace

SceneBridge& SceneBridge::instance() {
    static SceneBridge bridge;
    return bridge;
}

void SceneBridge::resize(QSizeF size, qreal pixels) {
    if (size == size_ && pixels == pixels_) return;
    size_ = size;
    pixels_ = pixels;
    emit resized();
}

qreal SceneBridge::swell() const { return .5 - .5 * std::cos(M_PI * time()); }
qreal SceneBridge::time() const { return MainLoop::instance().realTime(); }

void SceneBridge::frame() {
    const int pulses = static_cast<int>(time() * kPulse);
    onPulse_ = std::exchange(pulses_, pulses) != pulses;
    if (onBreath()) emit breathed();
}

void SceneBridge::changed(QQuickItem* widget) { SceneObject::tell(widget, {.kind = InputEvent::Change}); }
void SceneBridge::submitted(QQuickItem* widget) { SceneObject::tell(widget, {.kind = InputEvent::Submit}); }
QPointF SceneBridge::finger() const {
    return SceneObject::root()->item()->mapFromScene(TouchArea::lastTouch());
}
void SceneBridge::selected(QQuickItem* widget, bool focus) {
    SceneObject::tell(widget, {.kind = InputEvent::Select, .on = focus});
}
void SceneBridge::typed(QQuickItem* widget, int key) {
    SceneObject::tell(widget, {.kind = InputEvent::Key, .key = key});
}
void SceneBridge::scrolled(QQuickItem* widget, qreal x, qreal y) {
    SceneObject::tell(widget, {.kind = InputEvent::Scroll, .delta = {x, y}});
}
void SceneBridge::scrollEnded(QQuickItem* widget) {
    SceneObject::tell(widget, {.kind = InputEvent::ScrollEnd});
}

// [good], [quality5] and all that Theme has open a colour, and so do [rrggbb] and [rrggbbaa]. [-] closes the
// last one. Colours nest.
QString SceneBridge::styled(const QString& written, const QObject* theme) const {
    static const QRegularExpression tag(R"(\[(?:([0-9a-fA-F]{6})([0-9a-fA-F]{2})?|([a-zA-Z]+)(\d?)|-)\])");
    const QString markup = narrowed(written);
    QString styled;
    int open = 0;
    qsizetype from = 0;
    const auto plain = [&](qsizetype to) {
        styled += markup.mid(from, to - from).toHtmlEscaped().replace('\n', "<br>").replace("  ", " &nbsp;");
    };
    for (auto found = tag.globalMatch(markup); found.hasNext();) {
        const auto match = found.next();
        const bool closes = match.captured() == "[-]";
        const auto colour = match.hasCaptured(3)
                                ? named(*theme, match.captured(3), match.captured(4))
                                : onGround("#" + match.captured(2) + match.captured(1), *theme);
        if (closes ? open == 0 : colour.isEmpty()) continue;  // shown as it stands
        plain(match.capturedStart());
        from = match.capturedEnd();
        styled += closes ? "</font>" : "<font color=\"" + colour + "\">";
        open += closes ? -1 : 1;
    }
    plain(markup.size());
    return styled + QString("</font>").repeated(open);
}

bool SceneBridge::isListed(const QQuickItem* item) const {
    while (item && !qobject_cast<const CellLayer*>(item)) item = item->parentItem();
    return item;
}

bool SceneBridge::isPortrait(const QString& sprite) const { return Look::instance().isPortrait(sprite); }
