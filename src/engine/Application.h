#pragma once
#include <memory>
#include <string>

#include "engine/SceneObject.h"

// The program as the player's device sees it: one window, one life, going into the background and back.
class Application {
public:
    struct Options {
        std::string title = "Herocards";
        int width = 1280;
        int height = 720;
        bool headless = false;  // draws without a window, for scripts and tests
    };
    explicit Application(const Options& options);
    ~Application();
    static Application& instance();

    // Runs until quit() is called or the window is closed.
    int run();
    void quit(int exitCode = 0);

    // Makes time pass by hand, with all that the player would see and hear of it. With 0, no time passes, but
    // what comes from outside arrives: a test that waits for a download calls it until that has finished.
    void advance(double seconds);
    // Puts all that is shown in its place, as drawing it does: touches and tests find it there.
    void layOut();
    // Saves what the window shows as a picture.
    bool shoot(const std::string& path);

    void resize(int width, int height);  // the window, in pixels

    // A touch or click at a place of the design space, as if the player had done it. By hand, time passes
    // until he has seen what lies there; blindly, he doesn't look.
    void press(Point place, bool blindly = false);
    void touch(const Ref<const SceneObject>& widget);  // in its middle
    void moveTo(Point place);
    void release(Point place);
    // Whether a touch at that place reaches the widget, or something in it, and isn't caught by what lies
    // above.
    bool reaches(const SceneObject& widget, Point place) const;
    // Whether a touch there counts, for he can have seen what he touches,
    bool isHeard(Point place) const;
    bool isSeen(Point place) const;      // and what it costs.
    void type(const std::string& text);  // into the text field that has the focus
    void pressBack();

    void openInBrowser(const std::string& address);  // of the web, and no other
    void copyText(const std::string& text);          // for the player to paste elsewhere

    void onPause(Callback<bool> listener);  // true: gone into the background
    void onBack(Callback<> listener);       // the back key, unless a text field takes it
    void onQuit(Callback<> listener);

private:
    struct Private;
    std::unique_ptr<Private> d_;
};
