#pragma once
#include <functional>

#include "engine/SceneObject.h"

enum class Curve { Linear, EaseIn, EaseOut, EaseInOut, Overshoot, Bounce };

struct Pace {
    double seconds = 0.3;
    Curve curve = Curve::EaseInOut;
    double delay = 0;
    enum Repeat { Once, Loop, PingPong } repeat = Once;
    bool gameTime = false;  // stands still and hurries with the game; else it follows the player's own time
};

// Leads something of a scene object from one value to another. It starts by itself; an object has one
// movement of each kind, and a new one takes over from the old. Only numbers can run side by side.
//
//     Movement::scale(*button, 1, 1.2, {.seconds = 0.5, .repeat = Pace::PingPong});
//     Movement::alpha(*panel, 1, 0).onFinish(Callback<>(this, &TipPage::close));
class Movement final : public Component {
public:
    static Movement& position(SceneObject& object, Point from, Point to, Pace pace = {});
    static Movement& size(SceneObject& object, Point from, Point to, Pace pace = {});
    static Movement& scale(SceneObject& object, double from, double to, Pace pace = {});
    static Movement& rotation(SceneObject& object, double from, double to, Pace pace = {});
    static Movement& alpha(SceneObject& object, double from, double to, Pace pace = {});
    static Movement& tint(SceneObject& object, std::string_view from, std::string_view to, Pace pace = {});
    // Any number, such as one that counts up: `apply` gets each value on the way.
    static Movement& number(SceneObject& object, double from, double to, Callback<double> apply,
                            Pace pace = {});

    void play();      // from where it stands to its end
    void playBack();  // from where it stands to its start
    void reset();     // to its start, and stand still
    void stop();      // stand still where it is
    bool playing() const { return playing_; }
    Movement& onFinish(Callback<> listener);  // told at the end of each play; never when it repeats

    enum Kind { Position, Size, Scale, Rotation, Alpha, Tint, Number };
    Movement(Kind kind, std::function<void(double)> apply, Pace pace);

private:
    static Movement& start(SceneObject& object, Kind kind, std::function<void(double)> apply, Pace pace);
    void go(int direction);
    void frame();
    double clock() const;
    void onDestroy() override { stop(); }

    Kind kind_;
    std::function<void(double)> apply_;
    Pace pace_;
    double at_ = 0;  // 0 at its start, 1 at its end
    double last_ = 0, wait_ = 0;
    int direction_ = 1;
    bool playing_ = false;
    int call_ = 0;
    Callback<> finished_;
};
