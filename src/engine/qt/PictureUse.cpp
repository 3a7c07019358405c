#include "engine/qt/PictureUse.h"

#include "engine/qt/Stage.h"

namespace {
QString edition;
}

void PictureUse::renew() {
    static int number = 0;
    edition = QString(" #%1").arg(++number);
}

PictureUse::PictureUse(QQuickItem& item, Show show) : item_(item), show_(std::move(show)) {
    QObject::connect(&item, &QQuickItem::visibleChanged, Callback<>(this, &PictureUse::onSight));
}

void PictureUse::onSight() {
    if (item_.isVisible()) return item_.polish();
    order_.reset();
    if (held_) Stage::instance().pictures().letGo(key_);
    key_.clear();
    if (held_) take(nullptr);
}

bool PictureUse::ask(const QString& name) {
    const auto key = name.isEmpty() || edition.isEmpty() ? name : name + edition;
    if (std::exchange(key_, key) == key) return false;
    order_.reset();
    const auto kept = key.isEmpty() ? nullptr : Stage::instance().pictures().find(key);
    if (kept || key.isEmpty()) take(kept);
    return !kept && !key.isEmpty();
}

void PictureUse::draw(std::function<Layers()> painter) {
    order_ = Stage::instance().pictures().order(key_, std::move(painter),
                                                [this](const Pictures& pictures) { take(pictures); });
}

void PictureUse::borrow(const QString& beginning) {
    if (held_) return;
    if (const auto like = Stage::instance().pictures().findLike(beginning)) show_(*like);
}

void PictureUse::take(const Pictures& pictures) {
    held_ = pictures;
    show_(held_ ? *held_ : Layers());
}
