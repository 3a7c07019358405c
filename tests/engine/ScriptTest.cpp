/*
 * Plays small scripts against a page and checks which button is touched, how a failing script ends
 * and when its pictures are on disk. run() hands the script to the main loop and lets time pass;
 * the tests then read the page, the log lines and the folder.
 */
#include "TestApp.h"
#include "engine/MainLoop.h"
#include "engine/Script.h"

namespace {
struct ScriptTest : SceneFixture {
    int code = -1;
    Ref<SceneObject> page = make(R"(Item { width: 1920; height: 1080
        Item { visible: false; PushButton { objectName: "Go" } }
        Item { objectName: "Mine"; PushButton { objectName: "Go"; x: 300 } }
        Item { objectName: "Above"; visible: false; width: 1920; height: 1080; TouchArea { anchors.fill: parent } }
        Label { objectName: "Told" } })");

    void run(const std::string& script) {
        // The page is both where names are looked up and what run() shares with the tests. Twelve
        // seconds must outlast the waits in a script, for the result is read as soon as this
        // returns.
        MainLoop::instance().start("a script", playScript(script), page.get());
        app.advance(12);
    }
};

TEST_F(ScriptTest, TouchesWhatThePlayerSees) {
    int clicks = 0;
    page->find("Mine/Go")->onInput(Callback<const InputEvent&>(page.get(), [&](const InputEvent& event) {
        if (event.kind == InputEvent::Click) page->find("Told")->setText(fmt::format("lần {}", ++clicks));
    }));
    const auto picture = (folder / "a.png").string();
    // The first Go on the page is hidden, so a bare Go has to reach the one in Mine. With Mine/Go
    // that makes two clicks.
    run("wait Mine\nclick Go\n# twice\nclick Mine/Go\nexpect Told lần 2\nshot " + picture + "\nquit");
    EXPECT_EQ(clicks, 2);
    EXPECT_TRUE(std::filesystem::exists(picture));
}

TEST_F(ScriptTest, EndsAtTheStepThatCantBeDone) {
    page->find("Above")->setActive(true);
    for (const std::string step : {"click Go", "dance Go", "sleep long", "shot /no/such/folder/a.png"}) {
        // Else the picture of the step before would pass for this one's.
        std::filesystem::remove(folder / "failed.png");
        run("shot " + (folder / "a.png").string() + "\n" + step + "\nclick Other");
        EXPECT_EQ(lines.back(), "the script ends here: " + step);
        EXPECT_TRUE(std::filesystem::exists(folder / "failed.png")) << step;
    }
}

TEST_F(ScriptTest, WaitsForEachPictureWhileTheGameRuns) {
    const auto first = folder / "a.png", second = folder / "b.png";
    MainLoop::instance().start(
        "a script", playScript(fmt::format("shot {}\nshot {}", first.string(), second.string())), page.get());
    EXPECT_EQ(app.run(), 0);
    EXPECT_TRUE(std::filesystem::exists(first) && std::filesystem::exists(second));
}
}  // namespace
