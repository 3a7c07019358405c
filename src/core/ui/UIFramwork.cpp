#include "core/ui/UIFramwork.h"

#include "core/res/AudioManager.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "framework/ui/zqUIHoldPool.h"

void UIFramwork::f_Create() {
    root_ = &object();
    zqUIBase::f_Create();
}

void UIFramwork::UI_OPEN(const Value& oData) {
    f_Take(oData);
    object().raise();
    zqUIBase::UI_OPEN(oData);
    showMoney(true);
    guarded(m_strMonoName(), [this] { f_Begin(); });
}

void UIFramwork::UI_CLOSE(const Value& oData) {
    const bool sounds = f_HasBegun() && _NeedCloseSound;
    if (f_IsOpen()) showMoney(false);
    f_End();
    zqUIBase::UI_CLOSE(oData);
    if (sounds) AudioManager::GetInstance().f_PlayAudioEffect("UI_Close");
}

void UIFramwork::UI_HOLD(const Value& oData) {
    zqUIBase::UI_HOLD(oData);
    showMoney(false);
}

void UIFramwork::UI_UNHOLD(const Value& oData) {
    zqUIBase::UI_UNHOLD(oData);
    showMoney(true);
    guarded(m_strMonoName(), [this] {
        f_HasBegun() ? f_ShowAll() : f_Begin();  // it was opened and closed again meanwhile
    });
}

void UIFramwork::f_ShowMoney(std::vector<int> types) {
    money_ = std::move(types);
    if (f_HasBegun() && f_IsOpen()) showMoney(true);
}

void UIFramwork::showMoney(bool shown) const {
    if (money_.empty()) return;
    shown ? f_OpenPage(TopMoneyParam{money_}) : f_ClosePage(UIPageName::TopMoneyPage);
}

void UIFramwork::f_Close() { f_ClosePage(m_strMonoName()); }

void UIFramwork::f_Back() {
    f_Close();
    zqUIHoldPool::GetInstance().f_UnHold();
}
