#pragma once
#include <QCache>
#include <QPointer>
#include <QThreadPool>
#include <map>
#include <mutex>
#include <vector>

#include "engine/qt/Painters.h"

class Painting;

// Has pictures drawn on a thread of its own. Each is drawn once for a size and then kept for a while: pages
// come back.
class PictureStore {
public:
    PictureStore();
    ~PictureStore();

    // Gives the picture to that item, now or when it is there. Its key says which it is.
    void order(const QString& key, const QString& source, const QSize& size, Painting& whoWaits);
    void deliver();
    bool finish();  // waits for all that is ordered; false when that is nothing

private:
    struct Drawn {
        QString key;
        QImage picture;
    };
    QCache<QString, QImage> kept_{96 << 20};  // bytes
    std::map<QString, std::vector<QPointer<Painting>>> waiting_;
    std::mutex lock_;
    std::vector<Drawn> drawn_;
    QThreadPool thread_;
};
