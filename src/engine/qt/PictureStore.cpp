#include "engine/qt/PictureStore.h"

#include <algorithm>
#include <numeric>

#include "engine/MainLoop.h"

namespace {
constexpr qsizetype kMostKept = 12 << 20;  // bytes: the last few pages
constexpr double kLongKept = 300;          // seconds

double now() { return MainLoop::instance().realTime(); }

qsizetype sizeOf(const Pictures& pictures) {
    return std::accumulate(
        pictures->begin(), pictures->end(), qsizetype{0},
        [](qsizetype sum, const Layer& layer) { return sum + layer.picture.sizeInBytes(); });
}
}  // namespace

PictureStore::PictureStore() {
    threads_.setMaxThreadCount(2);  // nobody waits for a landscape
    threads_.setExpiryTimeout(-1);  // they would have to open their fonts again
}

PictureStore::~PictureStore() {
    threads_.clear();
    threads_.waitForDone();
}

Pictures PictureStore::find(const QString& key) {
    const auto found = kept_.find(key);
    if (found == kept_.end()) return nullptr;
    found->second.lastUse = now();
    return found->second.pictures;
}

Pictures PictureStore::findLike(const QString& beginning) const {
    const auto found = kept_.lower_bound(beginning);
    return found != kept_.end() && found->first.startsWith(beginning) ? found->second.pictures : nullptr;
}

void PictureStore::letGo(const QString& key) {
    if (const auto found = kept_.find(key); found != kept_.end()) found->second.lastUse = now();
}

void PictureStore::forget() {
    std::vector<std::pair<double, QString>> unused;
    for (const auto& [key, kept] : kept_)
        if (kept.pictures.use_count() == 1) unused.emplace_back(kept.lastUse, key);
    std::ranges::sort(unused, std::greater());
    qsizetype bytes = 0;
    for (const auto& [lastUse, key] : unused)
        if ((bytes += sizeOf(kept_.at(key).pictures)) > kMostKept || lastUse < now() - kLongKept)
            kept_.erase(key);
}

PictureStore::Order PictureStore::order(const QString& key, std::function<Layers()> draw, Take take) {
    auto order = std::make_shared<const Take>(std::move(take));
    const std::scoped_lock guard(lock_);
    auto& waiting = waiting_[key];
    waiting.push_back(order);
    if (waiting.size() > 1) return order;
    threads_.start([this, key, draw = std::move(draw)] {
        if (!isWanted(key)) return;
        auto pictures = std::make_shared<const Layers>(draw());
        const std::scoped_lock guard(lock_);
        drawn_.push_back({key, std::move(pictures), {}});
    });
    return order;
}

// While a window is being resized, most sizes are over before their turn comes.
bool PictureStore::isWanted(const QString& key) {
    const std::scoped_lock guard(lock_);
    const auto waiting = waiting_.find(key);
    if (!std::ranges::all_of(waiting->second, &Waiting::value_type::expired)) return true;
    waiting_.erase(waiting);
    return false;
}

bool PictureStore::deliver() {
    std::vector<Drawn> drawn;
    {
        const std::scoped_lock guard(lock_);
        drawn.swap(drawn_);
        for (auto& done : drawn) done.waiting = waiting_.extract(done.key).mapped();
    }
    for (const auto& [key, pictures, waiting] : drawn) {
        kept_[key] = {pictures, now()};
        for (const auto& order : waiting)
            if (const auto take = order.lock()) (*take)(pictures);
    }
    if (!drawn.empty()) forget();  // there must be room for the new ones
    return !drawn.empty();
}

bool PictureStore::finish() {
    threads_.waitForDone();
    return deliver();
}
