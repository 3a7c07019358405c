/*
 * Shows one daily dungeon with its gates, and starts a fight at the gate the player picks. f_Show
 * gathers the gates whose iType is the dungeon's id and fills a cell for each, with its level
 * limit, power, first award and whatever stands in the way. A change of day redraws or closes the
 * page, and fight() hands the gate to the daily pool.
 */
#include "battle/PageToFight.h"
#include "core/data/UserData.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "dungeon/DailyPveInfoPool.h"
#include "dungeon/DungeonParams.h"
#include "tables/DungeonTables.h"
#include "toolkit/EnoughMoney.h"

namespace {
// The difficulties of a dungeon of the day, from which the player chooses one.
class SelectDifficultyPage : public PageToFight<SelectDifficultyParam> {
    void f_CustomAwake() override {
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
        f_ShowOn(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE);
    }
    void f_RegEvent() override {
        f_AddListener(UIMessageDef::UI_THENEXTDAY_UIPROCESS, &SelectDifficultyPage::onNextDay);
    }
    // The new day may not be one on which this dungeon opens, and then the page closes. Otherwise
    // it is drawn anew, since the state of the day's victory may have changed.
    void onNextDay() { DataPool::m_DailyPveInfoPool->f_IsOpen(*f_Param().dungeon) ? f_Show() : f_Close(); }
    // The state belongs to the dungeon and not to a gate, so one victory bars all its gates.
    bool isPassed() const {
        const auto& pool = *DataPool::m_DailyPveInfoPool;
        return pool.f_GetState(pool.f_Get(f_Param().dungeon->iId)) == EM_AwardGetState::AlreadyGet;
    }

    void f_Show() override {
        const auto& dungeon = *f_Param().dungeon;
        f_SetText("Name", DailyPveInfoPool::f_GetName(dungeon));
        f_SetSprite("Picture", DailyPveInfoPool::f_GetPicture(dungeon));
        f_SetText("State", isPassed() ? "Hôm nay đã vượt, mai quay lại nhé" : "Mỗi ngày vượt một lần");
        f_SetText("Energy", dungeon.iTiLi);
        std::vector<RowRef<DailyPveGateDT>> gates;
        for (const auto& gate : tables::m_DailyPveGateSC.f_GetAll())
            if (gate.iType == dungeon.iId) gates.push_back(&gate);
        f_Fill("Gates", gates, &SelectDifficultyPage::showGate);
    }
    void showGate(UIPart& cell, const DailyPveGateDT& gate, int number) {
        const bool isOpen = DataPool::m_UserData->f_GetProperty(eUserAttr_Level) >= gate.iLevelLimit1;
        // A gate without a name is called by its position, counted from 1: number 0 gives "Độ khó
        // 1".
        cell.f_SetText("Level", gate.szLevelName1.empty() ? fmt::format("Độ khó {}", number + 1)
                                                          : std::string(gate.szLevelName1));
        cell.f_SetSprite("LevelIcon", gate.szLevelIcon1);
        cell.f_SetText("Power", fmt::format("Lực chiến {}", gate.szZhanLi1));
        const auto award = GameTools::f_GetListCommonDT(gate.szAward);
        cell.f_SetActive("Award", !award.empty());
        if (!award.empty()) cell.f_SetResource("Award", award[0]);
        cell.f_Set("", "grey", !isOpen);
        const auto opens = isOpen ? "" : fmt::format("Cấp {} mở", gate.iLevelLimit1);
        cell.f_SetText("BtnFight", isOpen ? "Khiêu Chiến" : opens);
        // The level comes before the victory: at level 25 a gate with limit 30 says "Cấp 30 mở"
        // even if the dungeon has been passed today.
        cell.f_SetWhyNot("BtnFight", isOpen && isPassed() ? "Hôm nay đã vượt phó bản này" : opens,
                         f_IsEnoughMoney(eUserAttr_Energy, f_Param().dungeon->iTiLi, false));
        cell.f_RegClickEvent("BtnFight", &SelectDifficultyPage::fight, &gate);
    }
    void fight(RowRef<DailyPveGateDT> gate) {
        // The energy is tested again at the click, and a shortage stops here before the pool hears
        // of the fight.
        if (!f_IsEnoughMoney(eUserAttr_Energy, f_Param().dungeon->iTiLi, true)) return;
        DataPool::m_DailyPveInfoPool->f_DailyPveFight(*gate, f_Fight());
    }
};

const PageOf<SelectDifficultyPage> page(SelectDifficultyParam::page);
}  // namespace
