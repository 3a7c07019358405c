#include "framework/core/zqMessagePoolV2.h"

#include <algorithm>

#include "engine/Log.h"

void zqMessagePoolV2::f_AddListener(std::string_view eventType, zqCallback handler) {
    auto& list = lists_[std::string(eventType)];
    if (!list) list = std::make_shared<MessageListenerList>(std::string(eventType));
    list->dead = false;
    list->listeners.push_back({std::move(handler)});
}

// A removed listener is emptied at once and swept by the next update, since it may be in the middle of a
// delivery.
bool zqMessagePoolV2::f_RemoveListener(std::string_view eventType, const zqCallback& handler) {
    const auto list = find(eventType);
    if (!list) return true;
    const auto found = std::ranges::find(list->listeners, handler, &Listener::handler);
    if (found == list->listeners.end()) return false;
    found->handler = nullptr;
    return true;
}

void zqMessagePoolV2::f_RemoveListener(std::string_view eventType) {
    if (const auto list = find(eventType)) list->dead = true;
}

int zqMessagePoolV2::f_Broadcast(std::string_view eventType, Value data) {
    const auto list = find(eventType);
    if (!list || list->dead) return 0;
    queue_.push_back({list, std::move(data)});
    return static_cast<int>(queue_.size());
}

int zqMessagePoolV2::f_ForceBroadcast(std::string_view eventType, const Value& data) {
    const auto list = find(eventType);
    return list && !list->dead ? deliver(*list, data) : 0;
}

void zqMessagePoolV2::f_Update() {
    while (!queue_.empty()) {
        const auto message = std::move(queue_.front());
        queue_.pop_front();
        if (!message.to->dead) deliver(*message.to, message.data);
    }
    std::erase_if(lists_, [](const auto& entry) {
        auto& [name, listeners, dead] = *entry.second;
        std::erase_if(listeners, [](const Listener& listener) { return !listener.handler; });
        return dead || listeners.empty();
    });
    m_Updated();
}

void zqMessagePoolV2::f_Clear() { lists_.clear(); }

std::shared_ptr<zqMessagePoolV2::MessageListenerList> zqMessagePoolV2::find(
    std::string_view eventType) const {
    const auto found = lists_.find(eventType);
    return found == lists_.end() ? nullptr : found->second;
}

// Walked by position, since handlers may add listeners. When a handler broadcasts the same name again, that
// newer message reaches everybody, and the rest of this delivery is dropped: nobody hears the old news after
// the new.
int zqMessagePoolV2::deliver(MessageListenerList& to, const Value& data) {
    const auto count = to.listeners.size();
    for (auto& listener : to.listeners) listener.called = false;
    for (std::size_t i = 0; i < to.listeners.size(); ++i) {
        if (std::exchange(to.listeners[i].called, true)) continue;
        const auto handler = to.listeners[i].handler;
        guarded(to.name, [&] { handler.tell(data); });
    }
    return static_cast<int>(count);
}
