/*
 * Builds a scene with a QML incubator in short slices, one per frame, and then swaps it for the
 * old one. begin() holds the change under way; its frame call takes it from Making to Made, where
 * a held one waits, and on to Shown, or to Failed, and then cancels itself.
 */
#include "engine/Scene.h"

#include <QQmlIncubator>

#include "engine/Log.h"
#include "engine/MainLoop.h"
#include "engine/SceneObject.h"
#include "engine/qt/Stage.h"

namespace {
constexpr int kMillisecondsAFrame = 5;

std::string& currentPath() {
    static std::string path;
    return path;
}
std::shared_ptr<SceneChange>& underWay() {
    static std::shared_ptr<SceneChange> change;
    return change;
}
}  // namespace

struct SceneChange::Private : QQmlIncubator {
    Private() : QQmlIncubator(Asynchronous) {}
    // It is made out of sight; a parent that shows would draw it half done.
    void setInitialState(QObject* made) override {
        if (auto* item = qobject_cast<QQuickItem*>(made)) item->setVisible(false);
    }
};

std::shared_ptr<SceneChange> SceneChange::begin(const std::string& path, bool hold) {
    underWay() = std::shared_ptr<SceneChange>(new SceneChange(path, hold));
    return underWay();
}

SceneChange::SceneChange(std::string path, bool hold)
    : path_(std::move(path)), hold_(hold), d_(std::make_unique<Private>()) {
    call_ = MainLoop::instance().everyFrame("the scene change", Callback<>(this, &SceneChange::frame));
    // A path without a component fails at once, and the next frame only ends the call.
    if (auto* component = ::Stage::instance().find(path_))
        component->create(*d_);
    else
        stage_ = Failed;
}

SceneChange::~SceneChange() {
    MainLoop::instance().cancel(call_);
    // Until it is shown, the made object belongs to this change alone. While it is still being
    // made, object() is null and nothing is deleted.
    if (stage_ != Shown) delete d_->object();
}

double SceneChange::progress() const { return stage_ == Shown ? 1 : stage_ == Made ? 0.9 : 0.5; }

const std::string& SceneChange::current() { return currentPath(); }

void SceneChange::frame() {
    const auto self = underWay();  // may be replaced by what the new scene does
    if (stage_ == Making) {
        ::Stage::instance().engine().incubationController()->incubateFor(kMillisecondsAFrame);
        // A scene's root has to be a QQuickItem; anything else that was made counts as failed.
        if (d_->isReady()) stage_ = qobject_cast<QQuickItem*>(d_->object()) ? Made : Failed;
        if (d_->isError()) stage_ = Failed;
        if (stage_ == Failed) logError("the scene {} can't be made", path_);
    }
    if (stage_ == Made && !hold_) show();
    if (finished()) MainLoop::instance().cancel(call_);
}

void SceneChange::show() {
    const auto root = SceneObject::root();
    // The old scene goes before the new item is attached, which would otherwise stand among these
    // children itself.
    for (const auto& old : root->children())
        if (!old->staysAcrossScenes()) old->destroyNow();
    auto* item = qobject_cast<QQuickItem*>(d_->object());
    // The first parent owns the item, the second places it in the visual tree; Qt keeps the two
    // apart.
    item->setParent(root->item());
    item->setParentItem(root->item());
    item->setZ(-1);  // below what stays
    item->setVisible(true);
    // The last part of the path: "scenes/Town" gives "Town". Without a slash, rfind gives npos,
    // which plus 1 is 0, so the whole path is the name.
    if (item->objectName().isEmpty())
        item->setObjectName(QString::fromStdString(path_.substr(path_.rfind('/') + 1)));
    stage_ = Shown;
    currentPath() = path_;
    logInfo("scene {}", path_);
}
