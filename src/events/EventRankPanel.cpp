#include "events/EventRankPanel.h"

#include "core/data/AwardTexts.h"
#include "core/data/UserData.h"
#include "core/ui/UITexts.h"
#include "pvp/RankText.h"

void EventRankPanel::f_Init() { f_RegInputEvent("RankList", InputEvent::ScrollEnd, &EventRankPanel::readOn); }

void EventRankPanel::f_RegEvent() { f_GetObject("RankList")->scrollTo(0); }

void EventRankPanel::f_Show() {
    f_Fill("RankList", f_GetRanking().f_GetRankList(), &EventRankPanel::showRow);
    f_SetActive("Nobody", f_GetRanking().f_IsEmpty());
    f_SetText("MyInfoItem/RankLabel", f_GetMyRank());
    f_SetText("MyInfoItem/NameLabel", DataPool::m_UserData->m_szRoleName);
    f_SetText("MyInfoItem/PowerLabel", f_CountToChineseStr(f_GetMyScore()));
}

void EventRankPanel::showRow(UIPart& row, const EventRankingMsg& player) {
    row.f_SetText("RankLabel", f_GetRankText(player.rank));
    row.f_SetText("NameLabel", std::string(player.szRoleName));
    row.f_SetText("PowerLabel", f_CountToChineseStr(player.ift));
    row.f_SetResources("Awards", f_GetAwardByString(f_GetAward(player.rank)));
}

void EventRankPanel::readOn() {
    if (f_IsAtEnd("RankList")) f_AskForMore();
}
