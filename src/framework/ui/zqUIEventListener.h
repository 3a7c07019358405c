#pragma once
#include <map>
#include <string>

#include "engine/SceneObject.h"
#include "engine/Value.h"

// What a click or a press calls: the widget, and two loose values that were given with the call.
using VoidDelegateV2 = Callback<const Ref<SceneObject>&, const Value&, const Value&>;

// Stands between the player's fingers and the pages: a click or a press passes the guard of the UI manager
// before its handler hears of it.
class zqUIEventListener final : public Component {
public:
    // The relay of a widget, which gets one when it has none.
    static zqUIEventListener& Get(SceneObject& widget);
    // The widget whose click is being heard, if any.
    static Ref<SceneObject> f_GetClicked() { return clicked_; }

    void f_RegClick(VoidDelegateV2 hCallBackFun, Value oSaveData1 = {}, Value oSaveData2 = {});
    // The handler hears each press with true and each release with false as its first value.
    void f_RegPress(VoidDelegateV2 hPressCallBackFun, Value oSaveData1 = {});
    // Any other event: drags, drops, changes, focus, keys.
    void f_RegEvent(InputEvent::Kind kind, Callback<const InputEvent&> handler);

    Value parameter;  // free for the page

    // What a click or press tells which page, when nobody listens for it here.
    std::string m_strRecvMonoName, m_strMsgType;
    Value m_oData;

private:
    void onCreate() override;
    void onDestroy() override { object().onInput(nullptr); }
    void hear(const InputEvent& event);
    void tellPage() const;

    inline static Ref<SceneObject> clicked_;
    VoidDelegateV2 click_, press_;
    Value data1_, data2_;
    std::map<InputEvent::Kind, Callback<const InputEvent&>> others_;
};
