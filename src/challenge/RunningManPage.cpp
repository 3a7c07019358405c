/*
 * Shows the chapter where the player stands and lets him fight, sweep or start over. Nearly
 * everything is derived from the results in the pool: where() finds the chapter, won() the next
 * tollgate in it, and the whyNo methods give the reason why a button is shut, or an empty text.
 * After loading, a sweep or a claimed award, f_Arrive looks for passed chapters that still owe a
 * bonus or a box and settles them one at a time.
 */
#include "challenge/PageNames.h"
#include "challenge/RunningManFrame.h"
#include "challenge/RunningManParams.h"
#include "core/data/GameConst.h"
#include "core/data/ModelLook.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/util/GameTools.h"
#include "dungeon/Spoils.h"
#include "items/AwardTipPageParam.h"

namespace {
constexpr int kLostNoSweep = 809, kNothingToSweep = 810, kSweepTo = 811, kTitle = 812, kYes = 813, kNo = 814,
              kLost = 817, kAtTheTop = 818, kNoResets = 819, kNothingToReset = 820, kReset = 821,
              kBoxTaken = 822, kBox = 823;

// The chapter where the player is, with its three tollgates.
class RunningManPage : public RunningManFrame {
    void f_CustomAwake() override {
        RunningManFrame::f_CustomAwake();
        f_RegClickEvent({{"BtnChallenge", &RunningManPage::challenge},
                         {"BtnReset", &RunningManPage::askForReset},
                         {"BtnSweep", &RunningManPage::askForSweep},
                         {"BtnPassAward", &RunningManPage::showAwards},
                         {"BtnRankList", &RunningManPage::readRanks}});
    }
    void f_RegEvent() override {
        RunningManFrame::f_RegEvent();
        f_ShowSpoils({});  // a rebel whom he has met on the way
    }
    void f_Show() override {
        RunningManFrame::f_Show();
        const auto& chapter = where();
        f_SetText("Chapter", chapter.m_ChapterTemplate()->szName);
        f_Fill("Tollgates", chapter.m_TollgatePoolDTs(), &RunningManPage::showTollgate);
        f_SetWhyNot("BtnChallenge", whyNoFight());
        f_SetWhyNot("BtnReset", whyNoReset());
        f_SetWhyNot("BtnSweep", whyNoSweep());
    }
    // A defeat shuts off all fights until the climb is reset. All tollgates of the shown chapter
    // can be won only at the very top, since where() otherwise moves on to the next chapter.
    std::string whyNoFight() const {
        return pool_.m_bIsLose() ? tr(kLost) : won() == GameConst::RMTollgateNumPreChap ? tr(kAtTheTop) : "";
    }
    // Numbers count from 0 here: with 1 tollgate won, cells 0 and 1 are free, and cell 2 names
    // entry 1 as the one to pass first. whyNoFight has ruled out a full chapter by then, so won()
    // is a valid place in the list.
    std::string whyNotTo(int number) const {
        if (auto why = whyNoFight(); !why.empty() || number <= won()) return why;
        const auto next = where().m_TollgatePoolDTs().at(static_cast<std::size_t>(won())).m_TollgateTemplate;
        return fmt::format("Hãy vượt {} trước", next->szName);
    }
    void showTollgate(UIPart& cell, const RunningManTollgate& tollgate, int number) {
        const int next = won();
        cell.f_Set("", "number", number);
        cell.f_Set("", "last", number + 1 == GameConst::RMTollgateNumPreChap);
        cell.f_Set("", "walked", number < next);
        cell.f_SetWhyNot("Place", whyNotTo(number));
        cell.f_Set("Place", "grey", number > next);  // whoever is beaten stays bright
        cell.f_Set("Place", "current", number == next && !pool_.m_bIsLose());
        // Tollgates are fought in order, so the lost one is the first that is not won.
        cell.f_SetActive("Lost", number == next && pool_.m_bIsLose());
        cell.f_SetRole("Model", f_GetLookByModelId(tollgate.m_iMonsterId));
        const auto row = tollgate.m_TollgateTemplate;
        cell.f_SetText("Name", row ? fmt::format("{}. {}", row->iId, row->szName) : "");
        // A lost fight is kept as a negative number and must show no stars.
        cell.f_Set("Stars", "value", std::max(tollgate.m_iResult, 0));
        // Any open place leads to the next tollgate, not to the one tapped; beaten ones are not
        // fought again.
        cell.f_RegClickEvent("Place", &RunningManPage::challenge);
    }

    // The last chapter stays in sight when all are passed.
    const RunningManChapterPoolDT& where() const {
        // With no chapter passed m_iCurPassChapter is 0, which leads to chapter 1. Past the last
        // chapter the lookup gives null.
        const auto* next = pool_.f_GetForId(pool_.m_iCurPassChapter() + 1);
        return next ? *next : pool_.f_Get(pool_.m_iCurPassChapter());
    }
    int won() const {
        return static_cast<int>(std::ranges::count_if(where().iRet, [](int result) { return result > 0; }));
    }

    // A passed chapter first offers a bonus, and then its box.
    void f_Arrive() override {
        for (const auto* chapter : pool_.f_GetAll()) {
            // The last tollgate can be won only after the others, so its result alone tells
            // whether the chapter is passed.
            if (chapter->iRet.back() <= 0) continue;
            // With too few stars for even the cheapest option the bonus is skipped, and the box
            // can still be claimed.
            if (!chapter->m_iBuffIdx && pool_.m_iLeftStarNum() >= RunningManPool::kBuffCost)
                return f_OpenPage(RunningManBuffAddPageParam{chapter, f_Later<>(&RunningManPage::goOn)});
            if (!chapter->m_iBoxTimes)
                return pool_.f_RunningManChapBox(chapter->iId, f_Told(&RunningManPage::taken, chapter));
        }
    }
    void goOn() {
        f_Show();
        f_Arrive();
    }
    void taken(const RunningManChapterPoolDT* chapter) {
        Ui_Trip(tr(kBoxTaken));
        f_OpenPage(AwardTipPageParam{tr(kBox), chapter->f_GetBoxAward()});
        goOn();
    }

    // won() counts from 0 and the parameter from 1: after 2 victories this opens tollgate 3.
    void challenge() { f_OpenPage(RunningManChallengeParam{&where(), won() + 1}); }

    void ask(const std::string& question, Callback<> yes) {
        f_OpenPage(PopupMenuParams{.mTitle = tr(kTitle),
                                   .mContent = question,
                                   .mBtn1Label = tr(kYes),
                                   .mBtn1ClickHandle = std::move(yes),
                                   .mBtn2Label = tr(kNo)});
    }
    // Tollgates passed in this climb: 2 full chapters of three and 1 victory in the next give 2 *
    // 3 + 1 = 7. At the top where() stays on the last chapter, whose victories are already in the
    // first part; the remainder 3 % 3 = 0 keeps them from counting twice.
    int passed() const {
        return pool_.m_iCurPassChapter() * GameConst::RMTollgateNumPreChap +
               won() % GameConst::RMTollgateNumPreChap;
    }
    std::string whyNoReset() const {
        if (pool_.m_Info().resetTimes >= pool_.m_iResetTimesLimit()) return tr(kNoResets);
        // A defeat at the very first tollgate leaves passed() at 0, yet the player needs the reset
        // to go on, so the defeat counts by itself.
        return passed() || pool_.m_bIsLose() ? "" : tr(kNothingToReset);
    }
    void askForReset() { ask(tr(kReset, passed()), f_Later<>(&RunningManPage::reset)); }
    void reset() { pool_.f_RunningManReset(f_Answer(&RunningManPage::f_Show)); }

    // Sweeping reaches as far as the player once got with three stars, but not past the chapters
    // that exist: a record of 12 with 10 chapters gives 10.
    int lastToSweep() const {
        return std::min(int{pool_.m_Info().history3StarsChapter}, static_cast<int>(pool_.f_GetAll().size()));
    }
    std::string whyNoSweep() const {
        if (pool_.m_bIsLose()) return tr(kLostNoSweep);
        // Chapters at or below the current one are done already, so a sweep needs a target beyond
        // it.
        return pool_.m_iCurPassChapter() >= lastToSweep() ? tr(kNothingToSweep) : "";
    }
    void askForSweep() {
        // The question names a tollgate and not a chapter: up to chapter 4, with three tollgates
        // each, it says 12.
        ask(tr(kSweepTo, lastToSweep() * GameConst::RMTollgateNumPreChap), f_Later<>(&RunningManPage::sweep));
    }
    void sweep() { pool_.f_RunningManSweep(f_Answer(&RunningManPage::showSweep)); }
    // Redraws and settles bonuses and boxes first; the list of what the sweep brought is opened
    // last.
    void showSweep() {
        goOn();
        f_OpenPage(UIPageName::RunningManSweepPage);
    }

    void showAwards() { f_OpenPage(RunningManAwardParam{&where()}); }
    // The rank page opens from the callback, once the list has been read.
    void readRanks() { pool_.m_RankList(true, f_Told(&RunningManPage::showRanks)); }
    void showRanks() { f_OpenPage(UIPageName::RunningManRankPage); }
};

const PageOf<RunningManPage> page(UIPageName::RunningManPage);
}  // namespace
