/*
 * Shows a single tollgate with its guard, his hit points and the rewards, starts the fight against
 * him, and afterwards shows what the player has achieved. Before the fight everything is read from
 * the dungeon pool and the chapter's template row. After it, the finish rule at the end of the
 * file and the finish page both go by the pool's m_ChallengeRet: the rule opens the page only when
 * a result is there.
 */
#include "battle/PageToFight.h"
#include "core/data/UserData.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UITexts.h"
#include "core/util/GameTools.h"
#include "guild/LegionDungeonPanel.h"
#include "guild/LegionDungeonParams.h"
#include "guild/LegionDungeonPool.h"
#include "guild/LegionTools.h"
#include "heroes/PageNames.h"
#include "tables/SkillTables.h"
#include "toolkit/BattleFinish.h"
#include "toolkit/FinishPage.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kContribution = 672, kExperience = 673, kForTheKiller = 674, kTimes = 675, kNoTimes = 676;
constexpr int kHasFallen = 666, kFailed = 667, kNoResult = 2134;
constexpr int kMostForDamage = 20;  // contribution on top

// Who guards a tollgate of the guild's dungeon, what a fight against him brings, and the way into it.
class LegionTollgateChallengePage : public PageToFight<LegionTollgateChallengeParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"LineupBtn", UIPageName::ClothArrayPage},
                         {"ChallengeBtn", &LegionTollgateChallengePage::fight}});
        // The guard belongs to the whole guild. This message redraws the page while it is open,
        // and f_Show then notices if another member has beaten him meanwhile.
        f_ShowOn(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE);
    }
    void f_RegEvent() override {
        f_OnNextDay(EM_LazyInitPool::LegionDungeonPool, &LegionTollgateChallengePage::f_Close);
    }

    void f_Show() override {
        const auto [chapterId, camp] = f_Param();
        const auto& chapter = pool_.f_Get(chapterId);
        // Dereferenced unchecked: the page may only be opened for a camp that has a template in
        // this chapter.
        const auto& row = *chapter.mTollgateTemplate(camp);
        if (pool_.f_HasFallen(chapterId, camp)) {  // another member was faster
            f_Close();
            return Ui_Trip(tr(kHasFallen, row.szName));
        }
        const auto guard = tables::m_MonsterSC.f_GetSC(row.iMonster[1]);
        f_SetText("TollgateName", row.szName);
        // A monster without a row gives model id 0.
        f_SetRole("Guard", f_GetLookByModelId(guard ? guard->iStatelId1 : 0));
        f_SetSprite("CampSprite", f_GetCampSprite(camp));
        f_SetText("CampTip", fmt::format("Quân {} trấn giữ", f_GetCardCamp(camp)));
        f_ShowHp(*this, "HpSlider", pool_.f_GetHp(chapterId, camp), f_GetHpMax(row));
        // Shows the range from the fixed contribution up to the most that damage can add: with
        // iContri 30 the text gets 30 and 50.
        f_SetText("ContriLabel", tr(kContribution, row.iContri, row.iContri + kMostForDamage));
        f_SetText("FiniExpLabel", tr(kExperience, row.iFiniExp));
        f_SetText("KillContriLabel", tr(kForTheKiller, row.iKillContri));
        f_SetText("ChallengeTimesLabel", tr(kTimes, pool_.m_iDungeonLeftTimes()));
        // The reason stays empty as long as at least one attempt is left.
        f_SetWhyNot("ChallengeBtn", pool_.m_iDungeonLeftTimes() < 1 ? tr(kNoTimes) : "");
    }

    // Only the camp is passed on, not the chapter that the page shows. What comes of the fight is
    // handled by the base class, which calls f_Refused when it is turned down.
    void fight() { pool_.f_Challenge(f_Param().camp, f_Fight()); }
    // Somebody else may have been faster.
    void f_Refused(int result) override {
        f_Close();
        Ui_Trip(f_GetFailure(result, tr(kFailed)));
        // Brings the pool up to date after the refusal. The callbacks are empty because this page
        // has been closed already.
        pool_.f_ExecuteAfterInitFiniChapterAndInitCurChapter({});
    }

    LegionDungeonPool& pool_ = *DataPool::m_LegionDungeonPool;
};
const PageOf<LegionTollgateChallengePage> page(LegionTollgateChallengeParam::page);

// What the player has done there for his guild.
class LegionDungeonFinishPage : public FinishPage {
    void f_Show() override {
        // Shown as a success whatever the outcome, since damage and contribution count here and
        // not a victory.
        f_ShowResult(true);
        RuntimeValues::m_LastFightIsTimeOut = false;  // nobody expects to win there alone
        // Without a stored result all values are those of a fresh message, so reading them needs
        // no further check.
        const auto result =
            DataPool::m_LegionDungeonPool->m_ChallengeRet.value_or(LegionDungeonChallengeRetMsg{});
        f_SetText("ContributionLabel",
                  fmt::format("[goldText]Điểm cống hiến： [-]{}", dotted(result.uContri)));
        f_SetText("DamageLabel", fmt::format("[goldText]Thiệt hại gây ra： [-]{}", dotted(result.uDmg)));
        // A fight that brought the guild no experience leaves the line out instead of showing 0.
        f_SetActive("LegionExpLabel", result.uExp != 0);
        f_SetText("LegionExpLabel", fmt::format("[goldText]EXP Quân Đoàn： [-]{}", dotted(result.uExp)));
    }
};
const PageOf<LegionDungeonFinishPage> finishPage("LegionDungeonFinishPage", UIPlace::Battle);
// The function is asked for the page when such a fight ends. While the pool has no result it
// returns an empty PageCall, so the finish page doesn't appear with mere default values.
const BattleFinish finish({eFight_LegionDungeon}, kNoResult, [] {
    return DataPool::m_LegionDungeonPool->m_ChallengeRet ? PageCall("LegionDungeonFinishPage") : PageCall();
});
}  // namespace
