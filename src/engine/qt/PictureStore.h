#pragma once
#include <QImage>
#include <QThreadPool>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <vector>

// How something moves by itself in a landscape.
enum class Stir { Still, Swing, Wave, Flicker, Fall, Fly, Rise, Glint };

// One of the pictures that something is made of.
struct Layer {
    QImage picture;
    QRectF place;   // from the pivot
    QPointF pivot;  // what it turns about, in design units from the origin of the whole
    Stir stir = Stir::Still;
};
using Layers = std::vector<Layer>;

using Pictures = std::shared_ptr<const Layers>;

// Has pictures drawn beside the game. Each is drawn once for all who show it. Of those that nobody holds any
// more the last ones are kept: pages come back.
class PictureStore {
public:
    using Take = std::function<void(const Pictures&)>;
    // Whoever no longer wants his pictures lets go of it, and nobody draws them for him.
    using Order = std::shared_ptr<const Take>;

    PictureStore();
    ~PictureStore();

    Pictures find(const QString& key);
    Pictures findLike(const QString& beginning) const;  // of a key
    // Hands over the pictures right before a frame. The key says which they are.
    [[nodiscard]] Order order(const QString& key, std::function<Layers()> draw, Take take);
    bool deliver();                  // false when nothing is there
    bool finish();                   // the same, once all that is ordered has been drawn
    void letGo(const QString& key);  // by one who has held them
    void forget();                   // what has long not been held, or is too much

private:
    using Waiting = std::vector<std::weak_ptr<const Take>>;
    struct Drawn {
        QString key;
        Pictures pictures;
        Waiting waiting;
    };
    struct Kept {
        Pictures pictures;
        double lastUse;
    };
    bool isWanted(const QString& key);

    std::map<QString, Kept> kept_;
    std::mutex lock_;  // guards the next two
    std::map<QString, Waiting> waiting_;
    std::vector<Drawn> drawn_;
    QThreadPool threads_;
};
