#pragma once
#include <vector>

#include "engine/Application.h"
#include "framework/ui/zqUIEventListener.h"

// All that is shown in an object and hears touches.
inline std::vector<Ref<SceneObject>> f_GetButtons(const SceneObject& above) {
    std::vector<Ref<SceneObject>> buttons;
    for (const auto& child : above.children()) {
        if (!child->shown()) continue;
        if (child->get<zqUIEventListener>()) buttons.push_back(child);
        for (const auto& button : f_GetButtons(*child)) buttons.push_back(button);
    }
    return buttons;
}

// Where a finger would touch a widget, and whether it would reach it there.
inline Point f_GetCentre(const SceneObject& widget) {
    const auto size = widget.size();
    return widget.onScreen({size.x / 2, size.y / 2});
}
inline bool f_CanBeTouched(const SceneObject& widget) {
    return widget.shown() && Application::instance().reaches(widget, f_GetCentre(widget));
}
inline void f_Touch(Point place) {
    Application::instance().press(place);
    Application::instance().release(place);
}
