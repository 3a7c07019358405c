#include "heroes/FightPowerWatch.h"

#include "activities/ActivityCommonData.h"
#include "core/data/MessageDef.h"
#include "core/ui/UIFeedback.h"
#include "heroes/FightPowerChangeParam.h"
#include "heroes/TeamPool.h"

void FightPowerWatch::f_RegEvent() {
    f_AddListener(MessageDef::PlayerFightPowerChange, &FightPowerWatch::hear, gameMessages());
    remember();
    DataPool::m_ActivityCommonData->f_QueryMonthCard();  // they count as well
}

void FightPowerWatch::remember() { power_ = DataPool::m_TeamPool->f_GetTotalBattlePower(); }

// It waits until the server has told all that has changed.
void FightPowerWatch::hear(const Value& isNews) {
    if (!isNews.valueOr(true)) return remember();
    zqTimeEvent::GetInstance().f_UnRegEvent(timer_);
    timer_ = f_After(0.3F, &FightPowerWatch::look);
}

void FightPowerWatch::look() {
    const int now = DataPool::m_TeamPool->f_GetTotalBattlePower();
    const int before = std::exchange(power_, now);
    if (now != before) f_OpenPage(FightPowerChangeParam{now, before});
}
