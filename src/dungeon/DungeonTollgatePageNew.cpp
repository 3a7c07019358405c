/*
 * Shows one chapter as a row of tollgates with their stars and boxes, and leads on to a fight, a
 * box or the next chapter. The chapter comes in through the page's parameter and points into
 * DungeonPool, so f_Show draws the current progress whenever it runs. Boxes are handed on with
 * small functions that read their state from the pool again, and taking one goes back through this
 * page to the pool. The tollgates of a chapter have to be loaded before its page is opened, as
 * goToNext does.
 */
#include "core/data/AwardPool.h"
#include "core/data/GameConst.h"
#include "core/data/ModelLook.h"
#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "dungeon/Spoils.h"
#include "events/RedPacketTaskPool.h"
#include "heroes/LineUpParams.h"
#include "pvp/PageNames.h"
#include "pvp/RankListPool.h"
#include "shop/ShopPageParam.h"
#include "tables/DungeonTables.h"
#include "toolkit/BoxCommonItem.h"

namespace {
// The road through a chapter, with somebody to beat at each tollgate.
class DungeonTollgatePageNew : public PageWith<DungeonTollgatePageParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnNext", &DungeonTollgatePageNew::goToNext},
                         {"BtnLineUp", &DungeonTollgatePageNew::f_OpenOver, LineUpPageParam{}},
                         {"BtnRank", &DungeonTollgatePageNew::f_OpenOver,
                          PageCall::f_ByName(UIPageName::RankListPage, RankListType::Duplicate)},
                         {"BtnRecruit", &DungeonTollgatePageNew::f_OpenOver, PageCall(ShopPageParam::page)}});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Energy});
        f_ShowOn(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE);
    }
    void f_RegEvent() override {
        // Set here and used up by the next f_Show, so that a later redraw leaves the road where
        // the player has scrolled it.
        isNew_ = true;
        f_ShowSpoilsOfFight();
    }

    void f_Show() override {
        const auto& chapter = *f_Param().mDungeonPoolDT;
        const auto& row = *chapter.mChapterTemplate();
        const auto tollgates = chapter.mTollgateList();
        f_SetText("Title", row.szChapterName);
        f_SetSprite("Map", row.szCheckpointMap);
        f_Fill("Tollgates", tollgates, &DungeonTollgatePageNew::showTollgate);
        if (std::exchange(isNew_, false)) {
            // A negative SelectIndex stands for the tollgate he has yet to pass. With five passed
            // that is index 5, and the road scrolls to 3, which leaves two earlier tollgates in
            // front of it.
            const int from = f_Param().SelectIndex;
            f_GetObject("Tollgates")->scrollTo((from < 0 ? int{chapter.mTollgatePassNum} : from) - 2);
        }
        // The most stars that can be had here, which is the other end of the star bar.
        showBoxes(chapter, GameConst::StarNumPreTollgate * static_cast<int>(tollgates.size()));
        f_SetActive("BtnNext", next() != nullptr);
        f_SetActive("BtnRecruit", hasRecruitTask());
    }
    // The chapter that has opened with the last victory here.
    const DungeonPoolDT* next() const {
        // The search compares addresses, so the parameter has to be the pool's own object and not
        // a copy of it. It also has to be in the list of its own type, as the step to the one
        // after it counts on a hit. The last chapter has none after it and gives null.
        const auto& chapter = *f_Param().mDungeonPoolDT;
        const auto chapters =
            DataPool::m_DungeonPool->f_GetChapters(static_cast<FightType>(chapter.mChapterType()));
        const auto after = std::ranges::find(chapters, &chapter) + 1;
        return chapter.f_IsPassed() && after != chapters.end() ? *after : nullptr;
    }
    void goToNext() {
        // The button is shown just when next() finds a chapter, which is why the result is used
        // here without a test.
        const auto* chapter = next();
        // The page is opened from the answer, since its cells read the tollgates from the pool as
        // soon as they are drawn.
        DataPool::m_DungeonPool->f_ExecuteAfterInitDungeon(*chapter,
                                                           f_Told(&DungeonTollgatePageNew::goTo, chapter));
    }
    void goTo(const DungeonPoolDT* chapter) { f_OpenPage(DungeonTollgatePageParam{chapter}); }
    static bool hasRecruitTask() {
        const auto& pool = *DataPool::m_RedPacketTaskPool;
        // A task that is finished but whose gift still waits counts too; the button goes once the
        // gift has been taken.
        return std::ranges::any_of(pool.f_GetOpen(), [&](const auto* task) {
            return task->row->iTaskType == RedPacketTaskPool::mRecruitGiftTaskID &&
                   pool.f_GetState(*task) != EM_AwardGetState::AlreadyGet;
        });
    }

    void showTollgate(UIPart& cell, int id, int number) {
        const auto& chapter = *f_Param().mDungeonPoolDT;
        const auto tollgate = DataPool::m_DungeonPool->f_GetDungeonTollgateForID(id);
        const auto& row = *tollgate.mTollgateTemplate();
        // Numbers start at 0. With three passed, 0 to 2 are walked, 3 is the current one, and
        // those from 4 on are locked.
        const bool isPassed = number < chapter.mTollgatePassNum, isNext = number == chapter.mTollgatePassNum;
        cell.f_Set("", "number", number);
        cell.f_Set("", "last", number + 1 == std::ssize(chapter.mTollgateList()));
        cell.f_Set("", "walked", isPassed);
        // nextName() is reached for locked tollgates alone. One of those lies beyond the current
        // one, so the current one is sure to exist and the lookup by mTollgatePassNum stays in
        // range.
        cell.f_SetWhyNot("Place", isPassed || isNext ? "" : fmt::format("Hãy vượt {} trước", nextName()));
        cell.f_Set("Place", "current", isNext);
        cell.f_SetRole("Model", f_GetLookByModelId(row.iModeId));
        cell.f_SetText("Name", row.szTollgateName);
        cell.f_Set("Stars", "value", int{tollgate.mStarNum});
        cell.f_RegClickEvent("Place", &DungeonTollgatePageNew::enter, &row);
        // Drawn from at once and also given to the box page, which may call it after the box was
        // taken. That is why it fetches the tollgate anew: the one above is a copy and would still
        // say that the box is there. The chapter is held by reference to the pool's object for the
        // same reason.
        const auto box = [id, number, &chapter] {
            using enum EM_AwardGetState;
            const auto tollgate = DataPool::m_DungeonPool->f_GetDungeonTollgateForID(id);
            // The order matters. No box comes first, and a taken box has to be ruled out before
            // the passed tollgate makes it one to get.
            return tollgate.mTollgateTemplate()->iBoxId < 1 ? Invalid
                   : tollgate.mIsBoxTaken                   ? AlreadyGet
                   : number < int{chapter.mTollgatePassNum} ? CanGet
                                                            : Lock;
        };
        f_ShowBox(cell, "Box", EM_BoxType::Tollgate, box(), "");
        cell.f_RegClickEvent(
            {{"Box",
              BoxGetSubPageParam{EM_BoxType::Tollgate, box, std::string(row.szTollgateName), row.iBoxId,
                                 f_Later<>(&DungeonTollgatePageNew::takeTollgateBox, &row)}}});
    }
    // The tollgate that he has yet to pass.
    std::string_view nextName() const {
        // Must not be called for a chapter that is passed to its end, because at() throws when no
        // tollgate is left.
        const auto& chapter = *f_Param().mDungeonPoolDT;
        const auto next = chapter.mTollgateList().at(static_cast<std::size_t>(int{chapter.mTollgatePassNum}));
        return tables::m_DungeonTollgateSC.f_GetSC(next)->szTollgateName;
    }
    void enter(RowRef<DungeonTollgateDT> tollgate) {
        AudioManager::GetInstance().f_PlayAudioVoice(tollgate->iModeId);
        f_OpenPage(DungeonChallengeParam{tollgate});
    }

    void showBoxes(const DungeonPoolDT& chapter, int mostStars) {
        f_SetText("StarSum", fmt::format("[star]★[-] {}/{}", chapter.mStarNum, mostStars));
        // With 12 of 30 stars the bar stands at 0.4. The lower bound of 1 keeps a chapter without
        // tollgates from dividing by zero.
        f_Set("StarBar", "value", static_cast<double>(chapter.mStarNum) / std::max(mostStars, 1));
        int number = 0;
        for (const auto& box : chapter.f_GetBoxes()) {
            const auto widget = fmt::format("Box{}", number);
            const auto stars = std::to_string(box.mBoxScore);
            // f_GetBoxes returns an array by value, so keeping a box would freeze its state. The
            // chapter's id and the place are kept instead, and both are copied because number goes
            // on counting.
            const auto state = [id = chapter.iId, place = static_cast<std::size_t>(number)] {
                return DataPool::m_DungeonPool->f_Get(id).f_GetBoxes().at(place).mBoxState;
            };
            f_ShowBox(*this, widget, EM_BoxType::Chapter, box.mBoxState, stars);
            f_RegClickEvent(
                {{widget, BoxGetSubPageParam{EM_BoxType::Chapter, state, stars, box.mBoxId,
                                             f_Later<>(&DungeonTollgatePageNew::takeBox, number)}}});
            ++number;
        }
    }
    // The number is the place in f_GetBoxes, from 0, and goes to the pool as the index of the box.
    void takeBox(int number) {
        DataPool::m_DungeonPool->f_DungeonChapterBox(*f_Param().mDungeonPoolDT, number, f_AnswerGains());
    }
    void takeTollgateBox(RowRef<DungeonTollgateDT> tollgate) {
        DataPool::m_DungeonPool->f_DungeonTollgateBox(*tollgate, f_AnswerGains());
    }

    bool isNew_ = false;  // the road has yet to show where he is
};

const PageOf<DungeonTollgatePageNew> page(DungeonTollgatePageParam::page);
}  // namespace
