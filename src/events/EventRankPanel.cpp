#include "events/EventRankPanel.h"

#include "core/data/AwardTexts.h"
#include "core/data/UserData.h"
#include "core/ui/UITexts.h"
#include "pvp/RankText.h"

void EventRankPanel::f_Init() { f_RegInputEvent("RankList", InputEvent::ScrollEnd, &EventRankPanel::readOn); }

void EventRankPanel::f_RegEvent() { f_GetObject("RankList")->scrollTo(0); }

void EventRankPanel::f_Ask() { f_AskForMore(f_AnswerList("Tải bảng xếp hạng thất bại")); }

void EventRankPanel::f_Show() {
    const auto& rows = f_GetRanking().f_GetRankList();
    f_Fill("RankList", rows, &EventRankPanel::showRow);
    f_ShowEmptyTip("Nobody", rows.empty());
    f_SetText("MyInfoItem/RankLabel", rows.empty() && !f_IsListTold() ? "" : f_GetMyRank());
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
    if (f_IsAtEnd("RankList")) f_AskAgain();
}
