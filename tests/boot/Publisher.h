/*
 * Takes the place of the Android bridge, so that tests can play the game's publisher. The client's
 * helper calls in through call, which records the arguments and puts the chosen answer on the main
 * loop; tell then hands it to the listener that the helper has set. A test may also use tell
 * directly, for an answer that nobody asked for.
 */
#pragma once
#include <fmt/format.h>

#include <map>
#include <nlohmann/json.hpp>

#include "boot/OrvikAndroidBridge.h"
#include "boot/OrvikSDKHelper.h"
#include "engine/MainLoop.h"

// Answers as the real one does. A test chooses how:
//
//     publisher.answers["requestPay"] = {"onPayCancel"};
//     publisher.answers["requestPay"] = {.callback = "onPaySuccess", .after = 90, .times = 2};
//     publisher.answers.erase("requestPay");  // never
class Publisher : public OrvikAndroidBridge, public Target {
public:
    struct Answer {
        std::string callback;
        double after = 0.1;
        int times = 1;
    };
    // A method without an entry here is recorded but gets no callback.
    std::map<std::string, Answer> answers{{"requestLogin", {"onLoginSuccess"}},
                                          {"requestSwitchAccount", {"onSwitchAccountSuccess"}},
                                          {"requestPay", {"onPaySuccess"}},
                                          {"requestExit", {"onExitSuccess"}}};
    std::string userId = "p-1", token = "topsecret";

    using Call = std::vector<std::string>;  // its arguments
    std::map<std::string, std::vector<Call>> calls;

    // The publisher of the game until the test ends.
    static Publisher& open() {
        auto publisher = std::make_unique<Publisher>();
        auto& opened = *publisher;
        // The bridge must be in place before the helper is chosen, since f_InitSDK throws for this
        // helper when there is none.
        OrvikAndroidBridge::instance = std::move(publisher);
        OrvikSDKHelper::f_InitSDK("OrvikSDKHelper");
        return opened;
    }
    static void close() {
        // The reverse order of open: the client changes to the helper without a channel before the
        // bridge goes away.
        OrvikSDKHelper::f_InitSDK("NoChannelSDKHelper");
        OrvikAndroidBridge::instance.reset();
    }

    void tell(const std::string& callback, const nlohmann::json& answer = {}) {
        // Without a second argument the listener gets the text "null", which is JSON but no
        // object.
        listener_(callback, answer.dump());
    }

private:
    std::string call(const std::string& method, const Call& arguments) override {
        calls[method].push_back(arguments);
        if (const auto found = answers.find(method); found != answers.end()) {
            const auto& [callback, after, times] = found->second;
            // The answer is composed now and not when it is sent, so a userId changed in between
            // doesn't alter it.
            const auto text = describe(method, arguments);
            for (int i = 0; i < times; ++i)
                MainLoop::instance().once("the publisher", after,
                                          {this, [this, callback, text] { tell(callback, text); }});
        }
        return method == "getChannelType" ? "orvik" : "";
    }
    void setListener(Listener listener) override { listener_ = std::move(listener); }

    nlohmann::json describe(const std::string& method, const Call& arguments) {
        if (method != "requestPay")
            return {{"userId", userId}, {"userToken", token}, {"userName", "Minh"}, {"msg", ""}};
        // The call has been recorded already, so the first purchase is order-1. The fifth and
        // seventh arguments come back unchanged, which lets the client recognise its own purchase.
        return {{"orderId", fmt::format("order-{}", calls[method].size())},
                {"cpOrderId", arguments.at(4)},
                {"extraParam", arguments.at(6)}};
    }

    Listener listener_;
};
