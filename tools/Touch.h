#pragma once
#include "engine/Application.h"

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
