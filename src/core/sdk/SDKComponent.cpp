/*
 * Keeps the one SDKComponent that the game talks to, and falls back to a helper that answers
 * sign-in, payment and exit with the matching broadcast at once.
 */
#include "core/sdk/SDKComponent.h"

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/sdk/PayResultDT.h"
#include "framework/util/MessageBox.h"

namespace {
// For who plays without a publisher, as on a computer. The server decides whether he gets something for
// nothing.
class NoChannelSDKHelper : public SDKComponent {
    // Keeps f_NeedsLogin false, although ChannelUserId stays empty with this helper.
    bool IsChannel() const override { return false; }
    std::string f_GetSdkChannelType() override { return "NoChannelSDK"; }
    void f_Login() override { gameMessages().f_Broadcast(MessageDef::SDK_LOGIN_RESULT); }
    void f_SwitchAccount() override { gameMessages().f_Broadcast(MessageDef::SDK_CHANGE_ACCOUNT); }
    // The goods number goes out as payTemplateId, and orderId stays empty.
    void f_Pccaccy(const OrderInfo& order) override {
        gameMessages().f_Broadcast(MessageDef::SDK_PAY_RESULT,
                                   PayResultDT{EM_PayResult::Whitelist, order.goodsID});
    }
    void f_Exit() override { gameMessages().f_Broadcast(MessageDef::SDK_EXIT_BY_GAMEUI); }
    void f_SetRoleInfo(EM_SetRoleInfoType) override {}
    void f_Request(const std::string& what, const std::vector<std::string>&) override {
        MessageBox::DEBUG("NoChannelSDK f_{}", what);
    }
};

// Made on the first call, so GetInstance works even before f_Init.
std::unique_ptr<SDKComponent>& instance() {
    static std::unique_ptr<SDKComponent> held = std::make_unique<NoChannelSDKHelper>();
    return held;
}
}  // namespace

SDKComponent& SDKComponent::GetInstance() { return *instance(); }

// Destroys the helper held so far, so a reference from GetInstance must not be kept across this
// call.
void SDKComponent::f_Init(std::unique_ptr<SDKComponent> helper) {
    instance() = helper ? std::move(helper) : std::make_unique<NoChannelSDKHelper>();
}
