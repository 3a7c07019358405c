#pragma once
#include <memory>
#include <string>

#include "engine/Ref.h"

// The next scene on its way in. It is made in the background, a little each frame, while the old one still
// shows; then it takes the old one's place, together with the objects that stay across scenes.
class SceneChange : public Target {
public:
    // From a template; it is the last word: a change that was still under way is dropped.
    static std::shared_ptr<SceneChange> begin(const std::string& path, bool hold = false);
    ~SceneChange() override;

    double progress() const;           // 0.9 when all is made, 1 when it shows
    void release() { hold_ = false; }  // lets a held scene come in as soon as it is made
    bool finished() const { return stage_ == Shown || stage_ == Failed; }
    bool failed() const { return stage_ == Failed; }

    // The path of the scene that shows.
    static const std::string& current();

private:
    enum Stage { Making, Made, Shown, Failed };
    struct Private;
    SceneChange(std::string path, bool hold);
    void frame();
    void show();

    std::string path_;
    bool hold_;
    Stage stage_ = Making;
    int call_;
    std::unique_ptr<Private> d_;
};
