#include "engine/Application.h"

#ifdef __GLIBC__
#include <malloc.h>
#endif
#include <openssl/crypto.h>

#include <QAnimationDriver>
#include <QClipboard>
#include <QDesktopServices>
#include <QElapsedTimer>
#include <QGuiApplication>
#include <QImage>
#include <QKeyEvent>
#include <QMouseEvent>
#include <QTimer>

#include "engine/Log.h"
#include "engine/MainLoop.h"
#include "engine/Sound.h"
#include "engine/WallClock.h"
#include "engine/qt/Look.h"
#include "engine/qt/SceneBridge.h"
#include "engine/qt/Stage.h"
#include "engine/qt/TouchArea.h"

namespace {
Application* application = nullptr;
constexpr int kFrame = 16, kFrameUnseen = 250;  // milliseconds

// Where nobody looks, templates move by the game's time, too. Only a PauseAnimation goes by Qt's own clock.
class Movements : public QAnimationDriver {
public:
    void start() override {
        begin_ = MainLoop::instance().realTime();
        QAnimationDriver::start();
    }
    qint64 elapsed() const override {
        return std::llround(1000 * (MainLoop::instance().realTime() - begin_));
    }

private:
    double begin_ = 0;
};

// Qt wants its own words before the first object.
void prepare(bool headless) {
    // Kept compiled parts aren't renewed when only a part inside them has changed with an update.
    qputenv("QML_DISABLE_DISK_CACHE", "1");
    if (headless) {
        qputenv("QT_QPA_PLATFORM", "offscreen");
        qputenv("QT_QUICK_BACKEND", "software");
    }
#ifdef __GLIBC__
    // Large pictures lie by themselves, so that all of their memory comes back.
    mallopt(M_MMAP_THRESHOLD, 1 << 18);
#endif
    // Threads of the network may still end while the program does, and then need what this would tidy away.
    OPENSSL_init_crypto(OPENSSL_INIT_NO_ATEXIT, nullptr);
}

// What is inside follows the size around it, and the other way round.
void polish(QQuickItem& item) {
    item.ensurePolished();
    for (auto* child : item.childItems())
        if (child->isVisible()) polish(*child);
    item.ensurePolished();
}
}  // namespace

struct Application::Private : QObject, Target {
    explicit Private(const Options& options) : qt(argc, argv) {
        QGuiApplication::setApplicationDisplayName(QString::fromStdString(options.title));
        Look::instance().begin();
        stage.window().setColor(Qt::black);
        stage.window().setTitle(QString::fromStdString(options.title));
        stage.window().resize(options.width, options.height);
        stage.window().installEventFilter(this);
        if (options.headless) {
            movements.install();
            // Advancing would start it, and whatever moves next would make up for all the time since.
            const auto advance = [this] {
                if (movements.isRunning()) movements.advance();
            };
            MainLoop::instance().everyFrame("movements", {this, advance});
        }
        connect(&qt, &QGuiApplication::applicationStateChanged, this, [this](Qt::ApplicationState state) {
            const bool away = state == Qt::ApplicationSuspended || state == Qt::ApplicationHidden;
            if (away != std::exchange(paused, away)) tellAll(pauseListeners, "going away", away);
            watch();
        });
    }

    template <class... Args>
    static void tellAll(std::vector<Callback<Args...>>& listeners, const char* what, Args... args) {
        for (std::size_t i = 0; i < listeners.size(); ++i) {
            const auto listener = listeners[i];
            guarded(what, [&] { listener(args...); });
        }
        std::erase_if(listeners, [](const auto& listener) { return !listener; });
    }

    // A key reaches the window only after the text field that has the focus refused it.
    bool eventFilter(QObject*, QEvent* event) override {
        if (event->type() == QEvent::Close) {
            event->ignore();
            application->quit();
            return true;
        }
        if (event->type() == QEvent::Expose) watch();
        if (event->type() == QEvent::UpdateRequest)  // frames that nobody sees are only drawn by shoot()
            return !timer.isActive();
        if (event->type() != QEvent::KeyPress) return false;
        const auto key = static_cast<QKeyEvent*>(event)->key();
        if (key != Qt::Key_Back && key != Qt::Key_Escape) return false;
        if (auto* focus = stage.window().activeFocusItem(); focus && focus->inherits("QQuickTextInput"))
            focus->setFocus(false);
        else
            tellAll(backListeners, "the back key");
        return true;
    }

    // Time goes on for the servers while nobody looks, but in silence.
    void watch() {
        const bool isSeen = stage.window().isExposed() && !paused;
        timer.setInterval(isSeen ? kFrame : kFrameUnseen);
        setSoundHeard(isSeen);
    }

    // What waits for events inside of a frame, as the keychain does, begins no other one there.
    void frame() {
        if (std::exchange(isInFrame, true)) return;
        const double elapsed = static_cast<double>(sinceFrame.restart()) / 1000;
        MainLoop::instance().frame(elapsed);
        MainLoop::instance().setNow(WallClock::now());
        isInFrame = false;
    }

    // By hand, time passes until the player has seen what lies at a place.
    template <class Place>
    static void look(Place place) {
        constexpr double kLongest = 1;  // seconds, where it never rests
        auto& application = Application::instance();
        const double giveUpAt = MainLoop::instance().realTime() + kLongest;
        while (!application.d_->timer.isActive() && !application.isSeen(place()) &&
               MainLoop::instance().realTime() < giveUpAt)
            application.advance(MainLoop::kStep);
    }

    void mouse(QEvent::Type type, Point place, Qt::MouseButtons held) {
        const auto at = stage.root()->mapToScene({place.x, place.y});
        const auto button = type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton;
        QMouseEvent event(type, at, stage.window().mapToGlobal(at), button, held, Qt::NoModifier);
        QCoreApplication::sendEvent(&stage.window(), &event);
    }

    int argc = 1;
    char name[10] = "herocards";
    char* argv[2] = {name, nullptr};
    QGuiApplication qt;
    Movements movements;
    Stage stage;
    QTimer timer;
    QElapsedTimer sinceFrame;
    bool paused = false, isInFrame = false;
    std::vector<Callback<bool>> pauseListeners;
    std::vector<Callback<>> backListeners, quitListeners;
};

Application::Application(const Options& options) {
    prepare(options.headless);
    application = this;
    d_ = std::make_unique<Private>(options);
    MainLoop::instance().everyStep("components", Callback<>(d_.get(), &SceneObject::stepComponents));
    const auto frame = [] {
        Stage::instance().pictures().deliver();
        SceneBridge::instance().frame();
        TouchArea::onFrame();
    };
    MainLoop::instance().everyFrame("what moves by itself", {d_.get(), frame});
    const auto giveBack = [] {
        Stage::instance().pictures().forget();
#ifdef __GLIBC__
        malloc_trim(0);
#endif
    };
    MainLoop::instance().repeat("giving memory back", 5, 5, {d_.get(), giveBack});
}

Application::~Application() {
    d_.reset();
    application = nullptr;
}

Application& Application::instance() {
    if (!application) throw std::logic_error("the application hasn't been started");
    return *application;
}

int Application::run() {
    d_->stage.window().show();
    d_->timer.setTimerType(Qt::PreciseTimer);
    QObject::connect(&d_->timer, &QTimer::timeout, d_.get(), [this] { d_->frame(); });
    d_->sinceFrame.start();
    d_->timer.start(kFrame);
    return QGuiApplication::exec();
}

void Application::quit(int exitCode) {
    auto listeners = std::exchange(d_->quitListeners, {});  // told once, whoever asks again
    Private::tellAll(listeners, "the end");
    QGuiApplication::exit(exitCode);
}

void Application::advance(double seconds) {
    for (auto frames = std::max(1L, std::lround(seconds / MainLoop::kStep)); frames > 0; --frames) {
        MainLoop::instance().frame(std::min(seconds, MainLoop::kStep));
        QCoreApplication::processEvents();
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    }
}

void Application::layOut() {
    d_->stage.window().show();
    polish(*d_->stage.window().contentItem());
}

bool Application::shoot(const std::string& path) {
    d_->stage.window().show();
    auto picture = d_->stage.window().grabWindow();
    while (d_->stage.pictures().finish()) picture = d_->stage.window().grabWindow();
    for (int look = 0; look < 2; ++look) {  // what lies behind a dialog is only now there to be seen
        emit SceneBridge::instance().resized();
        QCoreApplication::sendPostedEvents();
        picture = d_->stage.window().grabWindow();
    }
    return picture.save(QString::fromStdString(path));
}

void Application::resize(int width, int height) { d_->stage.window().resize(width, height); }

void Application::press(Point place, bool blindly) {
    if (!blindly) d_->look([=] { return place; });
    d_->mouse(QEvent::MouseButtonPress, place, Qt::LeftButton);
}
void Application::touch(const Ref<const SceneObject>& widget) {
    const auto middle = [&] { return widget->onScreen({widget->size().x / 2, widget->size().y / 2}); };
    d_->look(middle);  // it may still move into its place
    const auto place = middle();
    press(place, true);
    release(place);
}
void Application::moveTo(Point place) { d_->mouse(QEvent::MouseMove, place, Qt::LeftButton); }
void Application::release(Point place) { d_->mouse(QEvent::MouseButtonRelease, place, Qt::NoButton); }

bool Application::reaches(const SceneObject& widget, Point place) const {
    const auto* hit = TouchArea::widgetAt(d_->stage.root()->mapToScene({place.x, place.y}));
    while (hit && hit != widget.item()) hit = hit->parentItem();
    return hit != nullptr;
}

bool Application::isHeard(Point place) const {
    return TouchArea::isHeard(d_->stage.root()->mapToScene({place.x, place.y}));
}

bool Application::isSeen(Point place) const {
    return TouchArea::isSeen(d_->stage.root()->mapToScene({place.x, place.y}));
}

void Application::type(const std::string& text) {
    QInputMethodEvent event;
    event.setCommitString(QString::fromStdString(text));
    if (auto* field = d_->stage.window().focusObject()) QCoreApplication::sendEvent(field, &event);
}

void Application::pressBack() {
    QKeyEvent event(QEvent::KeyPress, Qt::Key_Back, Qt::NoModifier);
    QCoreApplication::sendEvent(&d_->stage.window(), &event);
}

void Application::openInBrowser(const std::string& address) {
    const QUrl url(QString::fromStdString(address), QUrl::StrictMode);
    if (url.scheme() == "https" || url.scheme() == "http") QDesktopServices::openUrl(url);
}

void Application::copyText(const std::string& text) {
    QGuiApplication::clipboard()->setText(QString::fromStdString(text));
}

void Application::onPause(Callback<bool> listener) { d_->pauseListeners.push_back(std::move(listener)); }
void Application::onBack(Callback<> listener) { d_->backListeners.push_back(std::move(listener)); }
void Application::onQuit(Callback<> listener) { d_->quitListeners.push_back(std::move(listener)); }
