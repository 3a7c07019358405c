#pragma once
#include <string_view>

#include "engine/SceneObject.h"

class zqMessage {
public:
    // Tells all components of a scene object, and of those below it if asked to, which hear it by
    // AddEventListener(functionName, ...) and are given the target. Nobody has to. Gives false without a name
    // or a target.
    static bool SendMessage(const Ref<SceneObject>& target, std::string_view functionName,
                            bool includeChildren);
};
