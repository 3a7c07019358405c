/*
 * Receives the input of one widget through hear, which reports touches to the UI manager and asks
 * its guard, then runs the handler for that kind of event and last the click or press handler.
 * When that last call yields false, the message in the public fields goes to a page instead. All
 * relays share clicked_, which is set only while a click is being handled.
 */
#include "framework/ui/zqUIEventListener.h"

#include "framework/ui/zqUIManage.h"

zqUIEventListener& zqUIEventListener::Get(SceneObject& widget) {
    auto* relay = widget.get<zqUIEventListener>();
    return relay ? *relay : widget.add<zqUIEventListener>();
}

void zqUIEventListener::onCreate() {
    object().onInput(Callback<const InputEvent&>(this, &zqUIEventListener::hear));
}

// Clicks and presses share data1_ and data2_, so whichever is registered last sets the values for
// both.
void zqUIEventListener::f_RegClick(VoidDelegateV2 hCallBackFun, Value oSaveData1, Value oSaveData2) {
    click_ = std::move(hCallBackFun);
    data1_ = std::move(oSaveData1);
    data2_ = std::move(oSaveData2);
}

void zqUIEventListener::f_RegPress(VoidDelegateV2 hPressCallBackFun, Value oSaveData1) {
    press_ = std::move(hPressCallBackFun);
    data1_ = std::move(oSaveData1);
    data2_ = {};
}

void zqUIEventListener::f_RegEvent(InputEvent::Kind kind, Callback<const InputEvent&> handler) {
    others_[kind] = std::move(handler);
}

// The handlers are copied: any of them may close the page, and this relay with it.
void zqUIEventListener::hear(const InputEvent& event) {
    const bool isTouch = event.kind == InputEvent::Click || event.kind == InputEvent::Press;
    auto& manager = zqUIManage::GetInstance();
    if (isTouch) {
        // Comes before the guard, so a refused touch also counts as a sign of the player.
        manager.f_ClickHappened();
        if (!manager.f_CheckClickButton(object().name())) return;
    }
    if (const auto other = others_.find(event.kind); other != others_.end()) {
        const auto handler = other->second;
        handler(event);
    }
    // The handler above may have destroyed this relay, so alive() comes before any member is read
    // again.
    if (!isTouch || !alive()) return;
    if (event.kind == InputEvent::Press) {
        const auto press = press_;
        if (!press(event.widget, event.on, Value(data1_))) tellPage();
        return;
    }
    const auto click = click_;
    struct Clicking {
        Ref<SceneObject> before;
        ~Clicking() { clicked_ = before; }
    };
    // Clicks can nest: when the handler of A sets off a click on B, clicked_ goes from A to B and
    // back to A, even if a handler throws.
    const Clicking clicking{std::exchange(clicked_, event.widget)};
    if (!click(event.widget, Value(data1_), Value(data2_))) tellPage();
    manager.f_ClickAccepted();
}

void zqUIEventListener::tellPage() const {
    // Copies, since the message may close the page that owns this relay while it's still being
    // delivered.
    const auto page = m_strRecvMonoName, message = m_strMsgType;
    const auto data = m_oData;
    zqUIManage::GetInstance().f_SendMsg(page, message, data);
}
