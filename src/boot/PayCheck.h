#pragma once
#include <deque>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "core/sdk/PayResultDT.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

// Asks the game server about each payment until it knows of it, and tells the player how that ended.
class PayCheck : public Target {
public:
    PayCheck();

    // Another player comes. What isn't confirmed by now, the server tells the one who has paid, at his next
    // login.
    void f_Clear();

private:
    void f_OnSDKPayResult(const PayResultDT& pay);
    Routine checkPaid(PayResultDT pay);
    Routine workOffQueue();
    Routine confirm(std::string orderId, const std::vector<double>& pauses, bool& isConfirmed);

    std::deque<PayResultDT> payResultQueue;  // one after the other, with the player waiting
    std::map<std::string, bool> orders_;  // those that were told, and whether the server has confirmed them
    bool asking_ = false;
    std::optional<Target> player_{std::in_place};  // all checks end with him
};
