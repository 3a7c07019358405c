#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/Callback.h"

// The publisher's part of the program, which comes with his platform. Both sides call each other by name, he
// with a JSON object, and none waits for the other: what he answers comes later, more than once, or never.
class OrvikAndroidBridge {
public:
    virtual ~OrvikAndroidBridge() = default;

    // Gives a text where the method has one.
    virtual std::string call(const std::string& method, const std::vector<std::string>& arguments) = 0;
    // Who hears his callbacks, on the main thread.
    using Listener = Callback<const std::string&, const std::string&>;  // name, JSON
    virtual void setListener(Listener listener) = 0;

    // Null where there is no publisher.
    inline static std::unique_ptr<OrvikAndroidBridge> instance;
};
