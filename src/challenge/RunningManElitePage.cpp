/*
 * Lists the famous generals as a path, marks the chosen one and opens the page to fight him.
 * Whether a general can be reached depends on two marks in the pool: the chapters ever passed and
 * the generals already beaten. The choice starts at the general whom the pool proposes, and a tap
 * moves it and redraws the list.
 */
#include "challenge/PageNames.h"
#include "challenge/RunningManFrame.h"
#include "challenge/RunningManParams.h"
#include "core/data/GameConst.h"
#include "core/data/ModelLook.h"
#include "core/ui/UIFeedback.h"
#include "tables/ChallengeTables.h"

namespace {
// The famous generals, one for each chapter that the player has ever passed.
class RunningManElitePage : public RunningManFrame {
    void f_CustomAwake() override {
        RunningManFrame::f_CustomAwake();
        f_RegClickEvent("BtnChallenge", &RunningManElitePage::challenge);
    }
    void f_RegEvent() override {
        chosen_ = pool_.f_GetCurElite();
        RunningManFrame::f_RegEvent();
        f_After(0, &RunningManElitePage::showChosen);
    }
    // Ids count from 1 and cells from 0, so general 5 sits in cell 4 and the list scrolls to cell
    // 3, which keeps the one before him in sight.
    void showChosen() { f_GetObject("Tollgates")->scrollTo(chosen_->iId - 2); }

    void f_Show() override {
        RunningManFrame::f_Show();
        f_Fill("Tollgates", tables::m_RunningManEliteSC.f_GetAll(), &RunningManElitePage::showTollgate);
    }
    // What has to be passed before it, if anything.
    std::string f_GetLock(const RunningManEliteDT& tollgate) const {
        // General n needs chapter n, and the lock names that chapter's last tollgate: with three
        // tollgates to a chapter, general 4 asks for tollgate 12. This is tested first, so it wins
        // when both conditions are unmet.
        if (pool_.m_Info().historyChapter < tollgate.iId)
            return std::to_string(tollgate.iId * GameConst::RMTollgateNumPreChap);
        // With 3 generals beaten, 3 + 1 >= 4 opens general 4, while general 5 is locked and names
        // the one before him.
        if (pool_.m_Info().eliteFirstProg + 1 >= tollgate.iId) return {};
        const auto before = tables::m_RunningManEliteSC.f_GetSC(tollgate.iId - 1);
        return before ? std::string(before->szName) : std::to_string(tollgate.iId - 1);
    }
    void showTollgate(UIPart& cell, const RunningManEliteDT& tollgate) {
        const auto lock = f_GetLock(tollgate);
        cell.f_Set("", "number", tollgate.iId - 1);
        // Compares an id with the size of the table, which holds as long as the ids run from 1
        // without gaps.
        cell.f_Set("", "last", tollgate.iId == std::ssize(tables::m_RunningManEliteSC.f_GetAll()));
        cell.f_Set("", "walked", tollgate.iId <= pool_.m_Info().eliteFirstProg);
        cell.f_SetWhyNot("Place", lock.empty() ? "" : fmt::format("Hãy vượt ải {} trước", lock));
        // Both sides point to rows of the same table, so equal addresses mean the same general.
        cell.f_Set("Place", "current", &tollgate == chosen_);
        cell.f_SetRole("Model", f_GetLookByModelId(tollgate.iShowMonster));
        cell.f_SetText("Name", tollgate.szName);
        cell.f_SetText("LockDesc", lock.empty() ? "" : fmt::format("Vượt ải {} mở", lock));
        cell.f_RegClickEvent("Place", &RunningManElitePage::choose, &tollgate);
    }
    void choose(RowRef<RunningManEliteDT> tollgate) {
        chosen_ = tollgate;
        f_Show();
    }
    void challenge() { f_OpenPage(RunningManEliteChallengeParam{chosen_}); }

    RowRef<RunningManEliteDT> chosen_ = nullptr;
};

const PageOf<RunningManElitePage> page(UIPageName::RunningManElitePage);
}  // namespace
