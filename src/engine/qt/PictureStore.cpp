#include "engine/qt/PictureStore.h"

#include <algorithm>
#include <numeric>

PictureStore::PictureStore() {
    threads_.setMaxThreadCount(2);  // nobody waits for a landscape
    threads_.setExpiryTimeout(-1);  // they would have to open their fonts again
}

PictureStore::~PictureStore() {
    threads_.clear();
    threads_.waitForDone();
}

PictureStore::Order PictureStore::order(const QString& key, std::function<Layers()> draw, Take take) {
    auto order = std::make_shared<const Take>(std::move(take));
    const std::scoped_lock guard(lock_);
    auto& waiting = waiting_[key];
    waiting.push_back(order);
    if (waiting.size() > 1) return order;
    threads_.start([this, key, draw = std::move(draw)] {
        if (!isWanted(key)) return;
        auto layers = draw();
        const std::scoped_lock guard(lock_);
        drawn_.push_back({key, std::move(layers), {}});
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
    for (const auto& [key, layers, waiting] : drawn) {
        const auto bytes = std::accumulate(
            layers.begin(), layers.end(), qsizetype{0},
            [](qsizetype sum, const Layer& layer) { return sum + layer.picture.sizeInBytes(); });
        kept_.insert(key, new Layers(layers), bytes);
        for (const auto& order : waiting)
            if (const auto take = order.lock()) (*take)(layers);
    }
    return !drawn.empty();
}

bool PictureStore::finish() {
    threads_.waitForDone();
    return deliver();
}
