#pragma once
#include "engine/MainLoop.h"
#include "engine/SceneObject.h"

// Shows the frame rate on the label that it is added to.
class zqGameStatic : public Component {
public:
    double updateInterval = 0.3;  // seconds

private:
    void onCreate() override;
    void count();

    int frames_ = 0;
    double since_ = 0;
};
