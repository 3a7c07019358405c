#include "core/ui/UIFramwork.h"

#include "core/res/AudioManager.h"
#include "core/ui/UIFeedback.h"
#include "core/util/GameTools.h"
#include "framework/ui/zqUIHoldPool.h"
#include "framework/ui/zqUIManage.h"

void UIFramwork::f_Create() {
    root_ = &object();
    zqUIBase::f_Create();
}

void UIFramwork::UI_OPEN(const Value& oData) {
    f_Begin();
    object().raise();
    zqUIBase::UI_OPEN(oData);
    showMoney(true);
}

void UIFramwork::UI_CLOSE(const Value& oData) {
    const bool sounds = f_HasBegun() && _NeedCloseSound;
    if (f_IsOpen()) showMoney(false);
    for (const auto& panel : panels_)
        if (panel) panel->f_Close();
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
}

void UIFramwork::f_ShowMoney(std::vector<int> types) {
    money_ = std::move(types);
    if (f_HasBegun() && f_IsOpen()) showMoney(true);
}

void UIFramwork::showMoney(bool shown) const {
    if (money_.empty()) return;
    shown ? f_OpenPage(UIPageName::TopMoneyPage, money_) : f_ClosePage(UIPageName::TopMoneyPage);
}

void UIFramwork::f_Close() { f_ClosePage(m_strMonoName()); }

void UIFramwork::f_Back() {
    f_Close();
    zqUIHoldPool::GetInstance().f_UnHold();
}

bool UIFramwork::f_OpenOver(std::string_view page, const Value& oData) {
    if (!zqUIManage::GetInstance().f_IsBuilt(page)) {
        Ui_Trip(tr(912));
        return false;
    }
    zqUIHoldPool::GetInstance().f_Hold(*this);
    f_OpenPage(page, oData);
    const bool opened = zqUIManage::GetInstance().f_CheckUIIsOpen(page);
    if (!opened && !f_IsOpen()) zqUIHoldPool::GetInstance().f_UnHold();
    return opened;
}

void UIFramwork::f_OpenTab(int number) {
    const auto& chosen = tabs_.at(static_cast<std::size_t>(number));
    for (const auto& [tab, panel] : tabs_)
        if (panel != chosen.panel) panel->f_Close();
    if (chosen.tab) chosen.tab->setChecked(true);
    chosen.panel->f_Open();
}
