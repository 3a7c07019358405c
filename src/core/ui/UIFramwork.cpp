#include "core/ui/UIFramwork.h"

#include "core/res/AudioManager.h"
#include "core/ui/UIFeedback.h"
#include "core/util/GameTools.h"
#include "framework/ui/BaseUIMessageDef.h"
#include "framework/ui/zqUIHoldPool.h"
#include "framework/ui/zqUIManage.h"

void UIFramwork::f_Create() {
    root_ = &object();
    zqUIBase::f_Create();
}

void UIFramwork::UI_OPEN(const Value& oData) {
    f_Opened();
    object().raise();
    zqUIBase::UI_OPEN(oData);
}

void UIFramwork::UI_CLOSE(const Value& oData) {
    const bool sounds = f_IsOpened() && _NeedCloseSound;
    for (const auto& [tab, panel] : tabs_) panel->f_Close();
    f_Closed();
    zqUIBase::UI_CLOSE(oData);
    if (sounds) AudioManager::GetInstance().f_PlayAudioEffect("UI_Close");
}

void UIFramwork::f_Close() {
    zqUIManage::GetInstance().f_SendMsg(m_strMonoName(), BaseUIMessageDef::UI_CLOSE);
}

void UIFramwork::f_Back() {
    f_Close();
    zqUIHoldPool::GetInstance().f_UnHold();
}

void UIFramwork::f_OpenOver(std::string_view page, const Value& oData) {
    auto& pages = zqUIManage::GetInstance();
    if (!pages.f_IsBuilt(page)) return Ui_Trip(tr(912));
    zqUIHoldPool::GetInstance().f_Hold(*this);
    if (!pages.f_SendMsg(page, BaseUIMessageDef::UI_OPEN, oData)) zqUIHoldPool::GetInstance().f_UnHold();
}

void UIFramwork::f_OpenTab(int number) {
    const auto& chosen = tabs_.at(static_cast<std::size_t>(number));
    for (const auto& [tab, panel] : tabs_)
        if (panel != chosen.panel) panel->f_Close();
    if (chosen.tab) chosen.tab->setChecked(true);
    chosen.panel->f_Open();
}
