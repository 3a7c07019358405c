#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/RuntimeValues.h"
#include "core/net/GameSocket.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"

namespace {
constexpr float kPatience = 8;

// Keeps the player from touching anything while the game waits for an answer. Who opens it closes it, or he
// himself when that takes too long.
class WaitTipPage : public PageWith<WaitTipParam> {
    void f_CustomAwake() override {
        _NeedCloseSound = false;
        f_SetActive("DelayShowItem", false);
        f_RegClickEvent({{"Mask", &WaitTipPage::hurry}, {"BtnCancel", &WaitTipPage::giveUp}});
    }
    // Most answers come so soon that the player needn't see it.
    void f_RegEvent() override {
        f_SetActive("BtnCancel", false);
        f_After(kPatience, &WaitTipPage::f_SetActive, "BtnCancel", true);
        if (f_Param().isForce)
            show();
        else
            f_After(1, &WaitTipPage::show);
    }
    void f_Update() override {
        const auto& why = RuntimeValues::m_WhyOut;
        f_SetText("Sign", why.empty() ? "Đang chờ máy chủ…" : why);
    }
    void UI_CLOSE(const Value& oData) override {
        UIFramwork::UI_CLOSE(oData);
        f_SetActive("DelayShowItem", false);
    }
    void show() { f_SetActive("DelayShowItem", true); }
    void hurry() { gameMessages().f_Broadcast(MessageDef::RETRYCONNECT); }
    void giveUp() {
        f_Close();
        GameSocket::f_GiveUp();
        f_SetActive("BtnCancel", true);  // if he has to wait again, for what became of it
    }
};

const PageOf<WaitTipPage> page(WaitTipParam::page, UIPlace::AboveAll);
}  // namespace
