#pragma once
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <memory>

#include "engine/Application.h"
#include "engine/Log.h"

// The one application of a test program, without a window. It ends before the program does, as in real life.
class TestApp : public testing::Environment {
public:
    static Application& instance() { return *held(); }
    void SetUp() override {
        clear();  // a run that was killed had the same number
        held() = std::make_unique<Application>(Application::Options{.headless = true});
    }
    void TearDown() override {
        held().reset();
        clear();  // the settings are saved once more at the end
    }
    // For all that a test writes.
    static std::filesystem::path folder() {
        return std::filesystem::temp_directory_path() / fmt::format("herocards-test-{}", getpid());
    }

    // Pages keep theirs for the whole run.
    static std::filesystem::path templates() { return folder() += "-templates"; }

private:
    static void clear() {
        for (const auto& written : {folder(), templates()}) std::filesystem::remove_all(written);
    }
    static std::unique_ptr<Application>& held() {
        static std::unique_ptr<Application> application;
        return application;
    }
};
inline auto* const testApp = testing::AddGlobalTestEnvironment(new TestApp);

// Tests on the scene: it is empty afterwards. Log lines are kept, and templates can be written on the spot.
struct SceneFixture : testing::Test, Target {
    Application& app = TestApp::instance();
    std::vector<std::string> lines;
    std::filesystem::path folder = TestApp::folder();

    SceneFixture() {
        std::filesystem::create_directories(folder);
        onLogLine(Callback<LogLevel, const std::string&>(
            this, [this](LogLevel, const std::string& l) { lines.push_back(l); }));
    }
    ~SceneFixture() override {
        for (const auto& child : SceneObject::root()->children()) child->destroyNow();
        app.advance(0.02);
        std::filesystem::remove_all(folder);
    }
    // The path of a template with that QML; its fourth line is the first of what is given.
    std::string write(const std::string& qml) {
        static int number = 0;
        std::filesystem::create_directories(TestApp::templates());
        const auto path = TestApp::templates() / fmt::format("Page{}", ++number);
        std::ofstream(path.string() + ".qml") << "import QtQuick\nimport Look\nimport Engine\n" << qml;
        return path;
    }
    Ref<SceneObject> make(const std::string& qml) {
        return SceneObject::create(write(qml), SceneObject::root());
    }
    void layOut() { app.layOut(); }
    void click(const Ref<SceneObject>& widget) { app.touch(widget); }
};
