/*
 * Sends a named event to the dispatchers on a scene object, its own first and then, if asked,
 * those below it. All are collected before the first is told, so listeners may change the scene
 * without disturbing the walk.
 */
#include "framework/unused/zqMessage.h"

#include "framework/ui/FLEventDispatcherMono.h"

namespace {
void collect(const SceneObject& object, bool andBelow, std::vector<Ref<FLEventDispatcherMono>>& found) {
    for (auto* component : object.all<FLEventDispatcherMono>()) found.push_back(component);
    if (!andBelow) return;
    for (const auto& child : object.children()) collect(*child, true, found);
}
}  // namespace

bool zqMessage::SendMessage(const Ref<SceneObject>& target, std::string_view functionName,
                            bool includeChildren) {
    if (functionName.empty() || !target) return false;
    std::vector<Ref<FLEventDispatcherMono>> components;
    collect(*target, includeChildren, components);
    for (const auto& component : components)  // one that hears it may end another
        if (component) component->DispatchEvent(functionName, target);
    // True means that the event was sent out, even if no component was found.
    return true;
}
