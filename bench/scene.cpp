// What the scene objects cost over the bare QML below them. Each layer time stands beside that of QML alone.
#include <benchmark/benchmark.h>

#include <QQmlComponent>
#include <QQuickWindow>
#include <filesystem>
#include <fstream>

#include "engine/Application.h"
#include "engine/qt/Stage.h"

namespace {
constexpr const char* kPage = R"(import QtQuick
import Look
Item {
    width: 1920; height: 1080
    Repeater { model: 400
        Label { objectName: "Count" + index; x: index % 20 * 96; y: Math.floor(index / 20) * 54; text: "0" } }
    Row { PushButton { objectName: "Buy"; text: "Mua" } PushButton { objectName: "Back"; text: "Về" } }
})";

std::string page() {
    const auto path = std::filesystem::temp_directory_path() / "herocards-bench";
    std::ofstream(path.string() + ".qml") << kPage;
    return path;
}

void openQml(benchmark::State& state) {
    auto* component = Stage::instance().find(page());
    for (auto _ : state) {
        auto* item = qobject_cast<QQuickItem*>(component->create());
        item->setParentItem(Stage::instance().root());
        delete item;
    }
}
BENCHMARK(openQml)->Unit(benchmark::kMicrosecond);

void openPage(benchmark::State& state) {
    const auto path = page();
    for (auto _ : state) {
        const auto object = SceneObject::create(path, SceneObject::root());
        object->find("Buy")->onInput(Callback<const InputEvent&>([](const InputEvent&) {}));
        object->destroyNow();
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    }
}
BENCHMARK(openPage)->Unit(benchmark::kMicrosecond);

// The program's memory in KB.
double memory() {
    std::ifstream status("/proc/self/status");
    for (std::string word; status >> word;)
        if (word == "VmRSS:") return status >> word, std::stod(word);
    return 0;
}

// Ten thousand openings: what the last nine thousand leave behind.
void openDialog(benchmark::State& state) {
    const auto path = (std::filesystem::temp_directory_path() / "herocards-bench-dialog").string();
    std::ofstream(path + ".qml") << "import Look\nDialog { title: \"Thông Báo\"; Label { text: \"Xin chào\" } }";
    double before = 0;
    int count = 0;
    for (auto _ : state) {
        if (++count == 1000) before = memory();
        SceneObject::create(path, SceneObject::root())->destroyNow();
        Application::instance().advance(0.02);
    }
    state.counters["gainedKB"] = memory() - before;
}
BENCHMARK(openDialog)->Unit(benchmark::kMicrosecond)->Iterations(10000);

void frameQml(benchmark::State& state) {
    const auto object = SceneObject::create(page(), SceneObject::root());
    std::vector<QObject*> labels;
    for (int i = 0; i < 60; ++i) labels.push_back(object->find("Count" + std::to_string(i * 6))->item());
    int count = 0;
    for (auto _ : state) {
        ++count;
        for (auto* label : labels) label->setProperty("text", QString::number(count));
        benchmark::DoNotOptimize(Stage::instance().window().grabWindow());
    }
    object->destroyNow();
}
BENCHMARK(frameQml)->Unit(benchmark::kMicrosecond);

void framePage(benchmark::State& state) {
    const auto object = SceneObject::create(page(), SceneObject::root());
    std::vector<Ref<SceneObject>> labels;
    for (int i = 0; i < 60; ++i) labels.push_back(object->find("Count" + std::to_string(i * 6)));
    int count = 0;
    for (auto _ : state) {
        ++count;
        for (const auto& label : labels) label->setText(std::to_string(count));
        Application::instance().advance(0.02);
        benchmark::DoNotOptimize(Stage::instance().window().grabWindow());
    }
    object->destroyNow();
}
BENCHMARK(framePage)->Unit(benchmark::kMicrosecond);
}  // namespace

int main(int argc, char** argv) {
    Application application({.width = 1920, .height = 1080, .headless = true});
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
