#pragma once
#include <string>

#include "engine/MainLoop.h"
#include "engine/SceneObject.h"

// Shows on the label that it is added to how much is drawn, and how fast.
class zqGameStatic : public Component {
public:
    double updateInterval = 0.3;  // seconds
    bool isPaticleCountShown = false, isFpsShown = true, isVerticesShown = false, isTrianglesShown = false,
         isMeshesShown = false;

private:
    void onCreate() override;
    void count();
    std::string f_GetText(double rate) const;

    int frames_ = 0;
    double since_ = 0;
};
