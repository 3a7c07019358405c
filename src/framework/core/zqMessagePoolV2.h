#pragma once
#include <deque>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "framework/core/zqCallback.h"

// Carries messages by name between parts that don't know each other: "the gold changed", "open this page".
class zqMessagePoolV2 {
public:
    void f_AddListener(std::string_view eventType, zqCallback handler);
    // Gives false when others listen to that name, but not this one.
    bool f_RemoveListener(std::string_view eventType, const zqCallback& handler);
    // Takes effect with the next update: who listens to that name again before then brings all of them back.
    void f_RemoveListener(std::string_view eventType);

    // Queues a message for the next update. Gives the length of the queue, or 0 when nobody listens.
    int f_Broadcast(std::string_view eventType, Value data = {});
    // Delivers it at once. Gives the number of listeners.
    int f_ForceBroadcast(std::string_view eventType, const Value& data = {});

    // Delivers what is queued, and what the listeners broadcast meanwhile.
    void f_Update();
    // Forgets all listeners, but still delivers what is queued for them.
    void f_Clear();

    // What follows from all that an update has told.
    Callback<> m_Updated;

private:
    struct Listener {
        zqCallback handler;
        bool called = false;
    };
    struct MessageListenerList {
        std::string name;
        std::vector<Listener> listeners;
        bool dead = false;
    };
    struct QueuedMessage {
        std::shared_ptr<MessageListenerList> to;
        Value data;
    };

    std::shared_ptr<MessageListenerList> find(std::string_view eventType) const;
    static int deliver(MessageListenerList& to, const Value& data);

    std::map<std::string, std::shared_ptr<MessageListenerList>, std::less<>> lists_;
    std::deque<QueuedMessage> queue_;
};
