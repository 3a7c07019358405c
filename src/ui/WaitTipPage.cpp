#include <algorithm>

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/RuntimeValues.h"
#include "core/net/GameSocket.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "engine/MainLoop.h"

namespace {
constexpr double kPatience = 8;

// Keeps the player from touching anything while the game waits for an answer. Who opens it closes it, or he
// himself when that takes too long.
class WaitTipPage : public PageWith<WaitTipParam> {
    void f_CustomAwake() override {
        _NeedCloseSound = false;
        f_SetActive("DelayShowItem", false);
        f_RegClickEvent({{"Mask", &WaitTipPage::hurry}, {"BtnCancel", &WaitTipPage::giveUp}});
    }
    // Most answers come so soon that the player needn't see it. When it opens again at once, such as for what
    // became of a lost one, he has waited since before.
    void f_RegEvent() override {
        if (now() != closed_) begun_ = now();
        f_SetActive("BtnCancel", false);
        f_After(left(kPatience), &WaitTipPage::f_SetActive, "BtnCancel", true);
        if (f_Param().isForce)
            show();
        else
            f_After(left(1), &WaitTipPage::show);
    }
    static double now() { return MainLoop::instance().realTime(); }
    float left(double seconds) const { return static_cast<float>(std::max(0.0, begun_ + seconds - now())); }
    void f_Update() override {
        const auto& why = RuntimeValues::m_WhyOut;
        f_SetText("Sign", why.empty() ? "Đang chờ máy chủ…" : why);
    }
    void UI_CLOSE(const Value& oData) override {
        if (f_IsOpen()) closed_ = now();
        UIFramwork::UI_CLOSE(oData);
        f_SetActive("DelayShowItem", false);
    }
    void show() { f_SetActive("DelayShowItem", true); }
    void hurry() { gameMessages().f_Broadcast(MessageDef::RETRYCONNECT); }
    void giveUp() {
        f_Close();
        GameSocket::f_GiveUp();
    }

    double begun_ = 0, closed_ = -1;
};

const PageOf<WaitTipPage> page(WaitTipParam::page, UIPlace::AboveAll);
}  // namespace
