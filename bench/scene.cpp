// What the scene objects cost over the bare QML below them, and what closed pages leave behind.
#include <QBuffer>
#include <QQmlComponent>
#include <QQuickWindow>
#include <filesystem>
#include <fstream>

#include "Compare.h"
#include "engine/Application.h"
#include "engine/qt/Stage.h"
#include "look/Painters.h"

namespace {
// Returns the path without its ending, as the callers hand it on. The stream is a temporary that
// closes at the end of its line, so the file is complete before anyone reads it.
std::string write(const char* name, const char* qml) {
    const auto path = (std::filesystem::temp_directory_path() / name).string();
    std::ofstream(path + ".qml") << qml;
    return path;
}
// The 400 labels fill the page as 20 columns of 96 and 20 rows of 54. Label 45, for one, lies at x
// = 5 * 96 = 480 and y = 2 * 54 = 108.
std::string page() {
    return write("herocards-bench-page", R"(import QtQuick
import Look
Item {
    width: 1920; height: 1080
    Repeater { model: 400
        Label { objectName: "Count" + index; x: index % 20 * 96; y: Math.floor(index / 20) * 54; text: "0" } }
    Row { PushButton { objectName: "Buy"; text: "Mua" } PushButton { objectName: "Back"; text: "Về" } }
})");
}

void openPage(benchmark::State& state) {
    // File and component are made ready before the loop, so the bare way is timed for creating and
    // deleting items only.
    const auto path = page();
    auto* component = Stage::instance().find(path);
    const auto openQml = [&] {
        auto* item = qobject_cast<QQuickItem*>(component->create());
        item->setParentItem(Stage::instance().root());
        delete item;
    };
    compare(state, "times QML alone", openQml, [&] {
        const auto object = SceneObject::create(path, SceneObject::root());
        object->find("Buy")->onInput(Callback<const InputEvent&>([](const InputEvent&) {}));
        object->destroyNow();
        // No event loop runs between the turns, so objects given to deleteLater would pile up.
        // Sending these events here frees them within the time of the opening that made them.
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    });
}
// compare reports only the work's own seconds as the iteration's time; what the base takes shows
// up in the ratio alone.
BENCHMARK(openPage)->UseManualTime()->Unit(benchmark::kMicrosecond);

// One frame in which 60 of its 400 labels change.
void showFrame(benchmark::State& state) {
    const auto object = SceneObject::create(page(), SceneObject::root());
    std::vector<Ref<SceneObject>> labels;
    // Every sixth label, from Count0 to Count354, so the changes are spread over the page.
    for (int i = 0; i < 60; ++i) labels.push_back(object->find("Count" + std::to_string(i * 6)));
    std::vector<QQuickItem*> items;
    for (const auto& label : labels) items.push_back(label->item());
    const auto draw = [] { benchmark::DoNotOptimize(Stage::instance().window().grabWindow()); };
    // Both ways share this counter and the same labels. QML writes 1, the scene objects 2, QML 3:
    // each turn sets a text that differs from the one shown. With a counter for each, the second
    // way would set what is already there.
    int count = 0;
    const auto changeQml = [&] {
        ++count;
        for (auto* item : items) item->setProperty("text", QString::number(count));
        QCoreApplication::processEvents();
        draw();
    };
    compare(state, "times QML alone", changeQml, [&] {
        ++count;
        for (const auto& label : labels) label->setText(std::to_string(count));
        Application::instance().advance(0.02);
        draw();
    });
    object->destroyNow();
}
BENCHMARK(showFrame)->UseManualTime()->Unit(benchmark::kMicrosecond);

// What lies behind a page is painted, where others read pictures.
void paintPlace(benchmark::State& state) {
    // The PNG is encoded once and kept in memory, so the base times decoding and no disk.
    const PictureOrder order{"scenery", "town", {1920, 1080}, 1, {}};
    QByteArray file;
    QBuffer out(&file);
    paintScenery(order).front().picture.save(&out, "PNG");
    compare(
        state, "times reading it from a file", [&] { benchmark::DoNotOptimize(QImage::fromData(file)); },
        [&] { benchmark::DoNotOptimize(paintScenery(order)); });
}
BENCHMARK(paintPlace)->UseManualTime()->Unit(benchmark::kMillisecond)->Iterations(40);

// The program's memory in KB.
double memory() {
    // The number is the word right after the label. Without such a label the result is 0.
    std::ifstream status("/proc/self/status");
    for (std::string word; status >> word;)
        if (word == "VmRSS:") return status >> word, std::stod(word);
    return 0;
}

// Ten thousand openings: what the last nine thousand leave behind.
void openDialogs(benchmark::State& state) {
    const auto path = write("herocards-bench-dialog",
                            "import Look\nDialog { title: \"Thông Báo\"; Label { text: \"Xin chào\" } }");
    double before = 0;
    int count = 0;
    for (auto _ : state) {
        // Measured before the 1000th dialog is created, when 999 have come and gone, so that what
        // the first ones set up for good is not taken for a loss.
        if (++count == 1000) before = memory();
        SceneObject::create(path, SceneObject::root())->destroyNow();
        Application::instance().advance(0.02);
    }
    state.counters["gained KB"] = memory() - before;
}
// The count is fixed because the measure at the 1000th opening must be reached; with fewer, before
// would stay 0 and the counter would show the whole memory.
BENCHMARK(openDialogs)->Unit(benchmark::kMicrosecond)->Iterations(10000);
}  // namespace

int main(int argc, char** argv) {
    // Made before the benchmarks and destroyed after them, for they reach it through its instance.
    Application application({.width = 1920, .height = 1080, .headless = true});
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
