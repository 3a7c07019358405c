/*
 * Queues changes to the listeners and applies them around an event of whatever name: additions
 * before its handlers are called, removals afterwards.
 */
#include "framework/ui/FLEventDispatcher.h"

#include <algorithm>

#include "engine/Log.h"

void FLEventDispatcher::AddEventListener(std::string_view eventType, zqCallback handler) {
    adding_.push_back({std::string(eventType), std::move(handler)});
}

void FLEventDispatcher::RemoveEventListener(std::string_view eventType, zqCallback handler) {
    removing_.push_back({std::string(eventType), std::move(handler)});
}

void FLEventDispatcher::DispatchEvent(std::string_view eventType, const Value& oData) {
    // The queue is emptied first, so what a handler adds waits for the next event.
    for (auto& [name, handler] : std::exchange(adding_, {})) {
        auto& handlers = handlers_[name];
        // A handler added twice is called once.
        if (std::ranges::find(handlers, handler) == handlers.end()) handlers.push_back(std::move(handler));
    }
    if (const auto found = handlers_.find(eventType); found != handlers_.end()) {
        // A copy, because a handler may dispatch another event, which can change this list.
        const auto handlers = found->second;
        for (const auto& handler : handlers) guarded(eventType, [&] { handler(oData); });
    }
    for (const auto& [name, handler] : std::exchange(removing_, {})) {
        auto& handlers = handlers_[name];
        if (const auto found = std::ranges::find(handlers, handler); found != handlers.end())
            handlers.erase(found);
    }
}
