#include "engine/qt/Look.h"

#include "engine/Log.h"
#include "engine/Resources.h"
#include "engine/qt/SceneBridge.h"

namespace {
const Look none;
const Look* inUse = &none;
PictureSource pictureSource;
}  // namespace

const Look& Look::instance() { return *inUse; }
void Look::use(const Look& look) { inUse = &look; }

// What is made for a name is read at once: only the painter works beside the game.
std::function<Layers()> painterOf(const QString& kind, const QString& name, const QSize& size,
                                  double pixels) {
    PictureOrder order{kind, name, size, pixels, {}};
    if (pictureSource && kind != "surface")
        guarded("reading a picture",
                [&] { order.made = pictureSource(order.name.section('?', 0, 0).toStdString()); });
    return [=] { return Look::instance().paint(order); };
}

void setPictureSource(PictureSource from) { pictureSource = std::move(from); }
void renewPictures() {
    PictureUse::renew();
    emit SceneBridge::instance().resized();
}
