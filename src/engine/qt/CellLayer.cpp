#include "engine/qt/CellLayer.h"

#include <cmath>
#include <ranges>

#include "engine/qt/Stage.h"

CellLayer::CellLayer(QQuickItem* parent) : QQuickItem(parent) {
    connect(this, &CellLayer::relaid, this, &CellLayer::layOut);
}

CellLayer* CellLayer::in(QQuickItem* widget) {
    if (auto* layer = qobject_cast<CellLayer*>(widget)) return layer;
    for (auto* child : widget->childItems())
        if (auto* layer = in(child)) return layer;
    return nullptr;
}

void CellLayer::componentComplete() {
    QQuickItem::componentComplete();
    if (view_)
        for (const char* change : {SIGNAL(contentXChanged()), SIGNAL(contentYChanged()),
                                   SIGNAL(widthChanged()), SIGNAL(heightChanged())})
            connect(view_, change, this, SLOT(layOut()));
    layOut();
}

void CellLayer::geometryChange(const QRectF& now, const QRectF& before) {
    QQuickItem::geometryChange(now, before);
    if (now.size() != before.size()) layOut();
}

void CellLayer::fill(int count, Fill fill) {
    fill_ = std::move(fill);
    count_ = std::max(count, 0);
    emit countChanged();
    refill();
}

// The last spare cell is taken first, so each one keeps its place.
void CellLayer::refill() {
    for (const auto& [index, cell] : std::views::reverse(shown_))
        if (cell) spare_.push_back(cell);
    shown_.clear();
    layOut();
}

void CellLayer::setCellHeight(qreal height) {
    if (std::exchange(cellHeight_, height) != height) emit relaid();
}

int CellLayer::across() const {
    if (lines_ > 0) return lines_;
    const qreal room = view_ ? (sideways_ ? view_->height() : view_->width()) : 0;
    if (!view_) return std::max(1, sideways_ ? 1 : count_);  // a plain row or column
    return std::max(1, static_cast<int>((room + 0.5) / (sideways_ ? cellHeight() : cellWidth_)));
}

QPointF CellLayer::placeOf(int index) const {
    const int line = index % across(), along = index / across();
    if (sideways_) return {along * cellWidth_, line * cellHeight()};
    const int inLine = std::min(across(), count_ - along * across());
    const qreal shift = centred_ ? (std::min(across(), count_) - inLine) * cellWidth_ / 2 : 0;
    return {line * cellWidth_ + shift, along * cellHeight()};
}

// Creating and filling cells changes sizes, which asks for a new layout: the one under way covers it.
void CellLayer::layOut() {
    if (!isComponentComplete() || laying_) return;
    laying_ = true;
    const QSizeF size(cellWidth_, cellHeight());
    placeCells();
    if (size != QSizeF(cellWidth_, cellHeight())) placeCells();  // what they hold has changed their size
    laying_ = false;
}

void CellLayer::placeCells() {
    const int across = this->across();
    const int lines = (count_ + across - 1) / across;
    if (fills_ && !sideways_) spread(lines);
    setImplicitSize((sideways_ ? lines : std::min(count_, across)) * cellWidth_,
                    (sideways_ ? std::min(count_, across) : lines) * cellHeight());

    int from = 0, to = count_;
    if (view_) {
        const qreal step = sideways_ ? cellWidth_ : cellHeight();
        const QPointF origin = mapFromItem(view_, {0, 0});
        const qreal start = sideways_ ? origin.x() : origin.y();
        const qreal room = sideways_ ? view_->width() : view_->height();
        from = std::clamp(static_cast<int>(std::floor(start / step)) * across, 0, count_);
        to = std::clamp(static_cast<int>(std::ceil((start + room) / step)) * across, from, count_);
    }
    std::erase_if(shown_, [&](const auto& entry) {
        if (entry.first >= from && entry.first < to) return false;
        spare_.push_back(entry.second);
        return true;
    });
    for (int index = from; index < to; ++index) show(index);
    for (const auto& cell : spare_)
        if (cell) retire(*cell);
}

void CellLayer::spread(int rows) {
    constexpr qreal kMost = 1.36;
    const qreal was = apart_, room = rows ? view_->height() / (rows * cellHeight_) : 1;
    apart_ = room > 1 && room < kMost ? room : 1;
    if (apart_ != was) emit relaid();
}

void CellLayer::show(int index) {
    auto& cell = shown_[index];
    if (cell) return place(*cell, index);
    while (!spare_.empty() && !cell) {
        cell = spare_.back();
        spare_.pop_back();
    }
    if (cell && begin(*cell, index)) return;
    if (cell) {  // the rest of it would still show, and do, what it did before
        retire(*cell);
        cell->deleteLater();
    }
    cell = cell_ ? Stage::instance().create(*cell_, this) : nullptr;
    if (cell) begin(*cell, index);
}

bool CellLayer::begin(QQuickItem& cell, int index) {
    cell.setObjectName(QString::number(index));  // so that "List/3/Buy" finds it
    place(cell, index);
    return !fill_ || fill_(&cell, index);
}

void CellLayer::place(QQuickItem& cell, int index) {
    cell.setPosition(placeOf(index));
    cell.setVisible(true);
}

void CellLayer::retire(QQuickItem& cell) {
    cell.setVisible(false);
    cell.setObjectName("spare");  // its number belongs to another one now
}
