#include "heroes/FightPowerWatch.h"

#include "activities/ActivityCommonData.h"
#include "core/data/MessageDef.h"
#include "core/data/RuntimeValues.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "framework/ui/zqUIManage.h"
#include "heroes/FightPowerChangeParam.h"
#include "heroes/TeamPool.h"

void FightPowerWatch::f_RegEvent() {
    f_AddListener(MessageDef::PlayerFightPowerChange, &FightPowerWatch::hear, gameMessages());
    if (!RuntimeValues::m_ShownPower) remember();
    DataPool::m_ActivityCommonData->f_QueryMonthCard();  // they count as well
}

void FightPowerWatch::remember() {
    RuntimeValues::m_ShownPower = DataPool::m_TeamPool->f_GetTotalBattlePower();
}

// It waits until the server has told all that has changed.
void FightPowerWatch::hear(const Value& isNews) {
    if (!isNews.valueOr(true)) return remember();
    zqTimeEvent::GetInstance().f_UnRegEvent(timer_);
    timer_ = f_After(0.3F, &FightPowerWatch::look);
}

// On his way to a fight or back he would see nothing. He is told with his new level, or with the next change.
void FightPowerWatch::look() {
    if (zqUIManage::GetInstance().f_CheckUIIsOpen(LoadingParam::page)) return;
    const int before = RuntimeValues::m_ShownPower.value();
    remember();
    const int now = RuntimeValues::m_ShownPower.value();
    if (now != before) f_OpenPage(FightPowerChangeParam{now, before});
}
