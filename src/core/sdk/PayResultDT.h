#pragma once
#include <string>

enum class EM_PayResult {
    Success,       // the publisher took the money just now
    UnsettledPay,  // he took it earlier, and nobody asked about it since
    Whitelist,     // there is no publisher; the server gives it to testers for nothing
};

// A purchase that the game server has yet to confirm: what SDK_PAY_RESULT tells.
struct PayResultDT {
    EM_PayResult result;
    int payTemplateId;  // the PccaccyDT, or 0
    std::string orderId = {};
};
