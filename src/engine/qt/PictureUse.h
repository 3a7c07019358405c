#pragma once
#include <QQuickItem>

#include "engine/Callback.h"
#include "engine/qt/PictureStore.h"

// The pictures that an item shows. It asks for them whenever it is polished, and lets go of them as soon
// as it is out of sight.
class PictureUse : public Target {
public:
    using Show = std::function<void(const Layers&)>;
    PictureUse(QQuickItem& item, Show show);

    // Shows those of that key, and none for an empty one. Until they are there it goes on with the last.
    // Gives whether they have to be drawn for it.
    [[nodiscard]] bool ask(const QString& key);
    void draw(std::function<Layers()> painter);
    static void renew();  // what was drawn for a key so far is no longer what it stands for
    // Until then, who has none yet shows any whose key begins like that: the same in another size.
    void borrow(const QString& beginning);

private:
    void onSight();
    void take(const Pictures& pictures);

    QQuickItem& item_;
    Show show_;
    QString key_;
    Pictures held_;
    PictureStore::Order order_;
};
