/*
 * Fills one award cell from an entry: its name, progress, awards, and the button or label that
 * fits its state.
 */
#include "toolkit/AwardEntry.h"

#include "core/ui/UIPart.h"
#include "core/ui/UITexts.h"

void f_ShowAwardEntry(UIPart& cell, const AwardEntry& entry) {
    using enum EM_AwardGetState;
    cell.f_SetText("Name", entry.name);
    // A full bar never stands beside what can't be had, because its time is over.
    const bool isCounted = entry.target > 0 && (entry.state != Lock || entry.current < entry.target);
    cell.f_SetActive("Progress", isCounted);
    if (isCounted) {
        // The bar stops at the target: 7 of 5 shows as full, 5/5.
        const int current = std::min(entry.current, entry.target);
        cell.f_Set("Progress", "value", static_cast<double>(current) / entry.target);
        cell.f_SetText("Progress",
                       fmt::format("{}/{}", f_CountToChineseStr(current), f_CountToChineseStr(entry.target)));
    }
    // A copy, as the entry is const and the gray of taken awards is only for show.
    auto awards = entry.awards;
    for (auto& award : awards) award.isGray = entry.state == AlreadyGet;
    cell.f_SetResources("Awards", awards);
    cell.f_SetActive("BtnGet", entry.state == CanGet);
    // A locked entry shows either the way to earn it or the wait, never both.
    cell.f_SetActive("BtnGo", entry.state == Lock && entry.isReachable);
    cell.f_SetActive("Wait", entry.state == Lock && !entry.isReachable);
    cell.f_SetActive("HasGet", entry.state == AlreadyGet);
}
