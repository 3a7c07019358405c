#include "engine/qt/SceneBridge.h"

#include <QFile>
#include <QHash>
#include <QRegularExpression>

#include "engine/SceneObject.h"

namespace {
void tell(QQuickItem* item, InputEvent event) {
    const auto widget = SceneObject::of(item);
    if (!widget) return;
    event.widget = widget;
    widget->tell(event);
}

// Lines of a name and its emoji.
QHash<QString, QString> readGlyphs() {
    QHash<QString, QString> glyphs;
    QFile file(":/assets/look/icons.tsv");
    if (!file.open(QIODevice::ReadOnly)) return glyphs;
    for (const auto& line : QString::fromUtf8(file.readAll()).split('\n'))
        glyphs.insert(line.section('\t', 0, 0), line.section('\t', 1, 1));
    return glyphs;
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

void SceneBridge::changed(QQuickItem* widget) { tell(widget, {.kind = InputEvent::Change}); }
void SceneBridge::submitted(QQuickItem* widget) { tell(widget, {.kind = InputEvent::Submit}); }
void SceneBridge::selected(QQuickItem* widget, bool focus) {
    tell(widget, {.kind = InputEvent::Select, .on = focus});
}
void SceneBridge::scrolled(QQuickItem* widget, qreal dx, qreal dy) {
    tell(widget, {.kind = InputEvent::Scroll, .delta = {dx, dy}});
}
void SceneBridge::scrollEnded(QQuickItem* widget) { tell(widget, {.kind = InputEvent::ScrollEnd}); }

// [rrggbb] and [rrggbbaa] open a colour, [-] closes the last one. Colours nest.
QString SceneBridge::styled(const QString& markup) const {
    static const QRegularExpression tag(R"(\[(?:([0-9a-fA-F]{6})([0-9a-fA-F]{2})?|-)\])");
    QString styled;
    int open = 0;
    qsizetype from = 0;
    const auto plain = [&](qsizetype to) {
        styled += markup.mid(from, to - from).toHtmlEscaped().replace('\n', "<br>").replace("  ", " &nbsp;");
    };
    for (auto found = tag.globalMatch(markup); found.hasNext();) {
        const auto match = found.next();
        const bool closes = match.capturedLength(1) == 0;
        if (closes && open == 0) continue;  // nothing to close: shown as it stands
        plain(match.capturedStart());
        from = match.capturedEnd();
        styled +=
            closes ? QString("</font>") : "<font color=\"#" + match.captured(2) + match.captured(1) + "\">";
        open += closes ? -1 : 1;
    }
    plain(markup.size());
    return styled + QString("</font>").repeated(open);
}

QString SceneBridge::glyph(const QString& name) const {
    static const auto glyphs = readGlyphs();
    return glyphs.value(name);
}
