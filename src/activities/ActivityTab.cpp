/*
 * Holds the list in which tabs register themselves, and the shared course of a tab that lists
 * awards. f_Show draws what f_GetAwards returns, a click takes one award, and the answer redraws
 * the list and hands the next one to the gain page.
 */
#include "activities/ActivityTab.h"

#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"

std::vector<ActivityTab>& f_GetActivityTabs() {
    // Made at the first call, because constants in other files register here during start-up, in
    // no fixed order between files.
    static std::vector<ActivityTab> tabs;
    return tabs;
}

void AwardTab::f_Show() {
    f_ShowHint();
    const auto button = f_GetButton();
    f_SetActive("BtnTop", !button.empty());
    f_SetText("BtnTop", button);
    f_Fill("List", f_GetAwards(), &AwardTab::showAward);
}

void AwardTab::showAward(UIPart& cell, const Award& award) {
    auto entry = award.entry;
    entry.isReachable = static_cast<bool>(award.way);
    f_ShowAwardEntry(cell, entry);
    cell.f_RegClickEvent({{"BtnGet", &AwardTab::take, award}, {"BtnGo", &AwardTab::go, award.way}});
}

void AwardTab::take(const Award& award) {
    award.take(f_Answer(&AwardTab::taken, Failed{tr(refusals_.notTaken)}, award.entry.awards));
}

void AwardTab::taken(const AwardList& awards) {
    f_Show();
    // Asked for anew, so that the search sees the states as they are after the award was taken.
    const auto all = f_GetAwards();
    const auto next = std::ranges::find(all, EM_AwardGetState::CanGet,
                                        [](const Award& award) { return award.entry.state; });
    f_OpenPage(GainAwardParam{awards, next == all.end() ? Callback<>() : f_Later<>(&AwardTab::take, *next)});
}
