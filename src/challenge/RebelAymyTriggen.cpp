/*
 * Announces the rebel in the pool's tRebelInfo, with his leader, name and level, and takes the
 * player to the rebel page on a click. It reads the pool directly, so tRebelInfo must be filled
 * before the page opens.
 */
#include "challenge/PageNames.h"
#include "challenge/RebelArmyPool.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/util/GameTools.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/GuidancePool.h"
#include "dungeon/PageNames.h"
#include "toolkit/RoleLook.h"

namespace {
constexpr int kClosed = 742, kFound = 1082;

// Tells the player of a rebel whom he has found on his way, and leads there.
class RebelAymyTriggen : public UIFramwork {
    void f_CustomAwake() override { f_RegClickEvent("Suc", &RebelAymyTriggen::goThere); }
    void f_RegEvent() override { DataPool::m_GuidancePool->f_ChangeGuidanceType(eGuidance_RebelArmy); }
    void f_Show() override {
        const auto& rebel = DataPool::m_RebelArmyPool->tRebelInfo;
        f_SetRole("Leader", f_GetLookByCardId(f_GetRebelLeader(rebel.m_iTempleteId)));
        f_SetText("introduce",
                  tr(kFound, f_GetRebelName(rebel.m_iTempleteId, rebel.m_Color), int{rebel.m_RevelLv}));
    }
    void goThere() {
        // If the feature is not open for the player yet, this page and the dialogs below stay as
        // they are.
        if (!f_CheckIsOpensystem(EM_SysOpenLevel::RebelArmyLevel, kClosed)) return;
        auto& pages = zqUIManage::GetInstance();
        // These dialogs, this page among them, are closed first so that none is left open when the
        // rebel page comes.
        for (const auto dialog :
             {DungeonSweepParam::page, DungeonChallengeParam::page, OneKeySweepParam::page,
              UIPageName::MainLineTreasureBookPage, UIPageName::RebelAymyTriggen})
            if (pages.f_CheckUIIsOpen(dialog)) f_ClosePage(dialog);
        f_OpenOver(UIPageName::RebelArmy);
    }
};

const PageOf<RebelAymyTriggen> page(UIPageName::RebelAymyTriggen);
}  // namespace
