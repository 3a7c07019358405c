#include "engine/qt/Stage.h"

#include <QDirIterator>
#include <QFile>
#include <QHash>
#include <QOffscreenSurface>
#include <QOpenGLContext>
#include <QOpenGLFunctions>
#include <QQmlContext>
#include <QQmlInfo>
#include <set>

#include "engine/Log.h"
#include "engine/qt/BuiltInResources.h"
#include "engine/qt/CellLayer.h"
#include "engine/qt/Haze.h"
#include "engine/qt/Landscape.h"
#include "engine/qt/LanguageSetting.h"
#include "engine/qt/Painting.h"
#include "engine/qt/SceneBridge.h"
#include "engine/qt/TouchArea.h"

namespace {
Stage* stage = nullptr;

struct Measured : QQuickItem {
    using QQuickItem::heightValid;
    using QQuickItem::widthValid;
};

// A Row is as wide as all that stands in it, and a Column as high. If something in it is so by its size in
// turn, both grow for ever, and the game stands still. So its size stays what it is.
void keepFromGrowing(QQuickItem& item) {
    const bool isRow = item.inherits("QQuickRow");
    if (!isRow && !item.inherits("QQuickColumn")) return;
    if ((item.*(isRow ? &Measured::widthValid : &Measured::heightValid))()) return;
    const auto sizes = [&] {
        std::vector<qreal> all;
        for (const auto* child : item.childItems()) all.push_back(isRow ? child->width() : child->height());
        return all;
    };
    const auto before = sizes();
    const auto size = isRow ? item.width() : item.height();
    const auto resize = [&](qreal to) { isRow ? item.setWidth(to) : item.setHeight(to); };
    resize(size + 1);
    if (sizes() == before) return isRow ? item.resetWidth() : item.resetHeight();
    resize(size);
    qmlWarning(&item) << "something in it is as large as this itself";
}

std::string plain(const QUrl& url) { return url.path().mid(1).toStdString(); }

void logErrors(const QList<QQmlError>& errors) {
    for (const auto& error : errors)
        logError("{}:{}: {}", plain(error.url()), error.line(), error.description().toStdString());
}

// The line of a file where that name is given for the last time.
int lineOfName(const QUrl& url, const QString& name) {
    QFile file(url.isLocalFile() ? url.toLocalFile() : ":" + url.path());
    if (!file.open(QIODevice::ReadOnly)) return 0;
    const auto lines = QString::fromUtf8(file.readAll()).split('\n');
    for (auto i = lines.size(); i > 0; --i)
        if (lines[i - 1].contains("objectName: \"" + name + '"')) return static_cast<int>(i);
    return 0;
}

// Qt's own software renderer takes a fraction of the time and memory of a GL that is software, too.
bool hasGraphicsCard() {
    QOffscreenSurface surface;
    surface.create();
    QOpenGLContext context;
    if (!context.create() || !context.makeCurrent(&surface)) return false;
    const auto* name = reinterpret_cast<const char*>(context.functions()->glGetString(GL_RENDERER));
    const auto is = [&](const char* known) {
        return std::string_view(name).find(known) != std::string_view::npos;
    };
    return name && !is("llvmpipe") && !is("softpipe") && !is("SwiftShader");
}

std::unique_ptr<QQuickWindow> makeWindow() {
    if (QQuickWindow::sceneGraphBackend() != "software" && !hasGraphicsCard())
        QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);
    return std::make_unique<QQuickWindow>();
}

// Where the template of that name lies.
QString folderOf(const QString& file) {
    static const auto folders = [] {
        QHash<QString, QString> found;
        for (QDirIterator files(":/assets", {"*.qml"}, QDir::Files, QDirIterator::Subdirectories);
             files.hasNext();) {
            const QFileInfo each(files.next());
            if (found.contains(each.fileName()))
                logError("Two templates are called {}", plain(each.fileName()));
            found[each.fileName()] = each.path().mid(QStringLiteral(":/assets/").size()) + '/';
        }
        return found;
    }();
    return folders[file];
}

QUrl urlOf(const std::string& path) {
    auto file = QString::fromStdString(path) + ".qml";
    if (!file.contains('/')) file.prepend(folderOf(file));
    return file.startsWith('/') ? QUrl::fromLocalFile(file) : QUrl("qrc:/assets/" + file);
}
}  // namespace

std::vector<QQuickItem*> namedChildren(const QQuickItem* item) {
    std::vector<QQuickItem*> named;
    for (auto* child : item->childItems()) {
        const auto found = child->objectName().isEmpty() ? namedChildren(child) : std::vector{child};
        named.insert(named.end(), found.begin(), found.end());
    }
    return named;
}

Stage::Stage() : engine_(std::make_unique<QQmlEngine>()), window_(makeWindow()) {
    stage = this;
    openBuiltInResources();
    qmlRegisterSingletonInstance("Engine", 1, 0, "Scene", &SceneBridge::instance());
    qmlRegisterType<LanguageSetting>("Engine", 1, 0, "LanguageSetting");
    qmlRegisterType<TouchArea>("Engine", 1, 0, "TouchArea");
    qmlRegisterType<PriceTag>("Engine", 1, 0, "PriceTag");
    qmlRegisterType<CellLayer>("Engine", 1, 0, "CellLayer");
    qmlRegisterType<Painting>("Engine", 1, 0, "Painting");
    qmlRegisterType<Landscape>("Engine", 1, 0, "Landscape");
    qmlRegisterType<Haze>("Engine", 1, 0, "Haze");
    engine_->setIncubationController(&incubation_);
    engine_->addImportPath("qrc:/");
    engine_->setOutputWarningsToStandardError(false);
    QObject::connect(engine_.get(), &QQmlEngine::warnings, engine_.get(), logErrors);

    // All templates begin like this one. Qt Quick comes in packages of its own, and each may be missing.
    QQmlComponent first(engine_.get());
    first.setData("import QtQuick\nItem {}", {});
    if (first.isError())
        throw std::runtime_error("Qt Quick isn't whole on this machine: " +
                                 first.errors().first().description().toStdString());

    root_ = new QQuickItem(window_->contentItem());
    root_->setObjectName("Root");
    root_->setTransformOrigin(QQuickItem::TopLeft);
    const auto fits = [this] { fit(); };
    QObject::connect(window_.get(), &QWindow::widthChanged, root_, fits);
    QObject::connect(window_.get(), &QWindow::heightChanged, root_, fits);
    QObject::connect(window_.get(), &QWindow::screenChanged, root_, fits);  // it may have finer pixels
    fit();
}

Stage::~Stage() {
    delete root_;
    templates_.clear();
    // Only with a frame does the renderer let go of pictures, and of those that go with it, with the next.
    for (int frame = 0; frame < 3 && window_->isVisible(); ++frame) {
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        window_->releaseResources();
        window_->grabWindow();
    }
    window_.reset();
    engine_.reset();
    stage = nullptr;
}

Stage& Stage::instance() {
    if (!stage) throw std::logic_error("the application hasn't been started");
    return *stage;
}

void Stage::fit() {
    const double scale = std::min(window_->width() / 1920.0, window_->height() / 1080.0);
    if (scale <= 0) return;
    root_->setScale(scale);
    root_->setSize({window_->width() / scale, window_->height() / scale});
    SceneBridge::instance().resize(root_->size(), scale * window_->effectiveDevicePixelRatio());
}

QQmlComponent* Stage::find(const std::string& path) {
    auto& component = templates_[path];
    if (!component) component = std::make_unique<QQmlComponent>(engine_.get(), urlOf(path));
    if (component->isReady()) return component.get();
    logErrors(component->errors());
    component.reset();  // it may be mended by the next time
    return nullptr;
}

QQuickItem* Stage::create(QQmlComponent& component, QQuickItem* parent) {
    auto* made = component.beginCreate(component.creationContext() ? component.creationContext()
                                                                   : engine_->rootContext());
    auto* item = qobject_cast<QQuickItem*>(made);
    if (item) {
        item->setParent(parent);
        item->setParentItem(parent);
    }
    if (made) component.completeCreate();
    if (!item) {
        logErrors(component.errors());
        if (made) logError("{} is nothing that can be shown", plain(component.url()));
        delete made;
        return nullptr;
    }
    check(component, item);
    return item;
}

void Stage::check(QQmlComponent& component, QQuickItem* item) {
    if (component.property("checked").toBool()) return;
    component.setProperty("checked", true);
    std::vector<QQuickItem*> items{item};
    while (!items.empty()) {
        auto* each = items.back();
        items.pop_back();
        keepFromGrowing(*each);
        const auto inside = each->childItems();
        items.insert(items.end(), inside.begin(), inside.end());
    }
    if (component.url().isEmpty()) return;
    std::vector<QQuickItem*> level{item};
    while (!level.empty()) {
        const auto named = namedChildren(level.back());
        level.pop_back();
        std::set<QString> names;
        for (auto* child : named) {
            if (names.insert(child->objectName()).second) continue;
            logError("{}:{}: two widgets are called {}", plain(component.url()),
                     lineOfName(component.url(), child->objectName()), child->objectName().toStdString());
        }
        level.insert(level.end(), named.begin(), named.end());
    }
}
