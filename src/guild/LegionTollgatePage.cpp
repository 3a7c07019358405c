/*
 * Draws the tollgates of one chapter with guard, remaining hit points and killer, and leads on to
 * the challenge or to the boxes. The page itself keeps no more than its parameter; the state is in
 * the dungeon pool, and the page draws again on the pool's update message and on a timer. The
 * panel at the foot loads the present chapter, so f_Ask only has to care for the others. A click
 * on a tollgate must pass the checks in enter() before the challenge page opens.
 */
#include <cmath>

#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "guild/LegionDungeonPanel.h"
#include "guild/LegionDungeonParams.h"
#include "guild/LegionDungeonPool.h"
#include "guild/LegionTools.h"
#include "guild/PageNames.h"
#include "social/GeneralPlayerPool.h"
#include "tables/SkillTables.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kNewDay = 655, kChapter = 656, kBoxes = 657, kNoBoxes = 664, kIsPassed = 666;

// The four tollgates of a chapter, and how much the guild has left of who guards them.
class LegionTollgatePage : public PageWith<LegionTollgateParam> {
    void f_CustomAwake() override {
        f_RegClickEvent(
            {{"BackBtn", &LegionTollgatePage::back}, {"TollgateAwardBtn", &LegionTollgatePage::openBoxes}});
        f_AddPanel<LegionDungeonPanel>("Foot");
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_LegionContribution});
        f_ShowOn(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE);
    }
    void f_RegEvent() override {
        RuntimeValues::m_Battle2MenuProcessParam = {};
        f_OnNextDay(EM_LazyInitPool::LegionDungeonPool, &LegionTollgatePage::onNextDay);
        f_Every(1, &LegionTollgatePage::f_Show);  // who has passed them is told later
    }
    void f_Ask() override {  // the panel asks for the present chapter
        const int chapter = f_Param().chapter;
        // Another chapter is asked for only when the pool says that it has boxes. The callbacks
        // are empty: the page doesn't wait for the answer, as the timer and the update message
        // draw it again anyway.
        if (chapter != pool_.m_iCurDungeonChapId() && pool_.f_HasBoxes(chapter))
            pool_.f_InitChapter(chapter, {});
    }
    void onNextDay() {
        Ui_Trip(tr(kNewDay));
        back();
    }
    // After a fight the chapter page is opened anew; otherwise closing this page is enough. The
    // cast to void gives both branches of the conditional the same type.
    void back() { f_Param().isAfterFight ? void(f_GoOn(UIPageName::LegionChapterPage)) : f_Close(); }

    const LegionChapterPoolDT& chapter() const { return pool_.f_Get(f_Param().chapter); }
    void f_Show() override {
        const auto row = chapter().mChapterTemplate();
        const auto name = row ? row->szName : "";
        f_SetText("Title", fmt::format("{} {}", tr(kChapter, int{chapter().iId}), name));
        f_SetSprite("Map", fmt::format("Tex_Checkpoint_{}", int{chapter().iId}));  // the land of that chapter
        f_SetText("TollgateAwardBtn", tr(kBoxes, name));
        // The position in mTollgates is what tells the tollgates apart: showTollgate derives the
        // camp from it, so the list must stay in the order of the camps.
        f_Fill("Tollgates", chapter().mTollgates, &LegionTollgatePage::showTollgate);
    }
    void showTollgate(UIPart& cell, const LegionTollgateHpMsg& tollgate, int number) {
        // List positions count from 0 and camps from 1, so the first entry is camp 1.
        const int camp = number + 1;
        const auto row = chapter().mTollgateTemplate(camp);
        const auto hp = pool_.f_GetHp(f_Param().chapter, camp);
        const bool isPassed = pool_.f_HasFallen(f_Param().chapter, camp);
        // A missing template asks for monster 0, and a missing monster gives model id 0, so a gap
        // in the tables doesn't stop the drawing.
        const auto guard = tables::m_MonsterSC.f_GetSC(row ? row->iMonster[1] : 0);
        cell.f_Set("", "grey", isPassed);
        cell.f_SetRole("Guard", f_GetLookByModelId(guard ? guard->iStatelId1 : 0));
        cell.f_SetSprite("Camp", f_GetCampSprite(camp));
        cell.f_SetText("Name", chapter().mTollgateName(camp));
        const double left = f_GetShare(hp, row);
        cell.f_Set("Hp", "value", left);
        // Rounded up, so that a guard who still stands never reads 0%: a share of 0.002 is 0.2
        // percent and shows as 1%.
        cell.f_SetText("Hp", fmt::format("{:.0f}%", std::ceil(left * 100)));
        // Hidden for a fallen tollgate, and also while f_GetHp gives nothing to show.
        cell.f_SetActive("Hp", hp && !isPassed);
        // The id is 0 as long as no killer is known. A tollgate can therefore be grey already
        // while this text is still empty.
        cell.f_SetText("Killer",
                       tollgate.mKillerId
                           ? "Người kết liễu\n" + DataPool::m_GeneralPlayerPool->f_GetName(tollgate.mKillerId)
                           : "");
        cell.f_RegClickEvent("Place", &LegionTollgatePage::enter, camp);
    }

    // The opening hours come first, so outside them he reads about the hours even at a fallen
    // tollgate. The fallen state is tested at the click and not when drawing, because another
    // member may have won since then.
    void enter(int camp) {
        if (!LegionDungeonPool::f_IsInOpenTime())
            return Ui_Trip(fmt::format("Mỗi ngày {}:00-{}:00 giờ có thể khiêu chiến",
                                       LegionConst::LEGION_DUNGEON_BEGIN_TIME,
                                       LegionConst::LEGION_DUNGEON_END_TIME));
        if (pool_.f_HasFallen(f_Param().chapter, camp))
            return Ui_Trip(tr(kIsPassed, chapter().mTollgateName(camp)));
        f_OpenPage(LegionTollgateChallengeParam{f_Param().chapter, camp});
    }
    void openBoxes() {
        const int chapter = f_Param().chapter;
        if (!pool_.f_HasBoxes(chapter)) return Ui_Trip(tr(kNoBoxes));
        // Gives only the chapter; the boxes page starts with the camp that its parameter has by
        // default.
        f_OpenPage(LegionTollgateAwardParam{chapter});
    }

    LegionDungeonPool& pool_ = *DataPool::m_LegionDungeonPool;
};

const PageOf<LegionTollgatePage> page(LegionTollgateParam::page);
}  // namespace
