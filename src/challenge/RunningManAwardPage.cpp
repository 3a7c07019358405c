/*
 * Lists what the three boxes of a chapter hold, beside the player's present stars. The chapter
 * comes with the page's parameter and must not be null.
 */
#include "challenge/RunningManParams.h"
#include "challenge/RunningManPool.h"
#include "core/data/AwardTexts.h"
#include "core/data/GameConst.h"
#include "core/ui/UIFramwork.h"
#include "core/util/GameTools.h"

namespace {
constexpr int kStarsNow = 833, kTollgates = 834, kForStars = 836;

// What the box of a chapter brings for how many stars.
class RunningManAwardPage : public PageWith<RunningManAwardParam> {
    void f_Show() override {
        const auto& chapter = *f_Param().chapter;
        const auto& row = *chapter.m_ChapterTemplate();
        f_SetText("CurStar", tr(kStarsNow, DataPool::m_RunningManPool->m_Info().curStarNum));
        // Tollgates are numbered through all chapters: with three to a chapter, chapter 2 would
        // run from 4 to 6.
        const int last = chapter.iId * GameConst::RMTollgateNumPreChap;
        f_SetText("Desc", tr(kTollgates, last - GameConst::RMTollgateNumPreChap + 1, last));
        f_Fill("Boxes", std::array{row.iBox3, row.iBox6, row.iBox9}, &RunningManAwardPage::showBox);
    }
    void showBox(UIPart& cell, int award, int number) {
        // Numbers 0, 1 and 2 give 3, 6 and 9 stars, matching the order of the boxes in f_Show.
        cell.f_SetText("Title", tr(kForStars, 3 * number + 3));
        cell.f_SetResources("Awards", f_GetAwardPoolDTByAwardId(award));
    }
};

const PageOf<RunningManAwardPage> page(RunningManAwardParam::page);
}  // namespace
