#pragma once
#include <QCache>
#include <QImage>
#include <QThreadPool>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <vector>

// One of the pictures that something is made of.
struct Layer {
    QImage picture;
    QRectF place;   // from the pivot
    QPointF pivot;  // what it turns about, in design units from the origin of the whole
};
using Layers = std::vector<Layer>;

// Has pictures drawn beside the game. Each is drawn once and then kept for a while: pages come back.
class PictureStore {
public:
    using Take = std::function<void(const Layers&)>;
    // Whoever no longer wants his pictures lets go of it, and nobody draws them for him.
    using Order = std::shared_ptr<const Take>;

    PictureStore();
    ~PictureStore();

    const Layers* find(const QString& key) const { return kept_.object(key); }
    // Hands over the pictures right before a frame. The key says which they are.
    [[nodiscard]] Order order(const QString& key, std::function<Layers()> draw, Take take);
    bool deliver();  // false when nothing is there
    bool finish();   // the same, once all that is ordered has been drawn

private:
    using Waiting = std::vector<std::weak_ptr<const Take>>;
    struct Drawn {
        QString key;
        Layers layers;
        Waiting waiting;
    };
    bool isWanted(const QString& key);

    QCache<QString, Layers> kept_{96 << 20};  // bytes
    std::mutex lock_;                         // guards the next two
    std::map<QString, Waiting> waiting_;
    std::vector<Drawn> drawn_;
    QThreadPool threads_;
};
