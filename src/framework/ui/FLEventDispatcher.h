#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "framework/core/zqCallback.h"

// Hands named events to those who listen. What is added or removed takes effect with the next event: it is
// never called by the event under way, and still called by that one.
class FLEventDispatcher {
public:
    void AddEventListener(std::string_view eventType, zqCallback handler);
    void RemoveEventListener(std::string_view eventType, zqCallback handler);
    void DispatchEvent(std::string_view eventType, const Value& oData);

private:
    struct PendingListener {
        std::string eventType;
        zqCallback handler;
    };
    std::map<std::string, std::vector<zqCallback>, std::less<>> handlers_;
    std::vector<PendingListener> adding_, removing_;
};
