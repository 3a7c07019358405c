#include "core/data/AwardTexts.h"
#include "core/data/DataPool.h"
#include "core/data/GameConst.h"
#include "core/data/ModelLook.h"
#include "core/data/UserData.h"
#include "core/ui/Scenes.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/LocalDataTools.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "heroes/TeamPool.h"
#include "shop/EnoughMoney.h"
#include "shop/RechargePool.h"
#include "tables/DungeonTables.h"

namespace {
// Who waits at a tollgate, what a victory brings, and the way into the fight.
class DungeonChallengePage : public PageWith<DungeonChallengeParam> {
    void f_CustomAwake() override {
        f_RegClickEvent({{"MaskClose", &DungeonChallengePage::f_Close},
                         {"BtnClose", &DungeonChallengePage::f_Close},
                         {"BtnFight", &DungeonChallengePage::fight}});
        f_ShowOn(UIMessageDef::UI_DUNGEON_CHAPTER_UPDATE);
        f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    }

    void f_Show() override {
        const auto& row = *f_Param().tollgate;
        const auto tollgate = DataPool::m_DungeonPool->f_GetDungeonTollgateForID(row.iId);
        const int power = DataPool::m_TeamPool->f_GetTotalBattlePower();
        f_SetText("Name", row.szTollgateName);
        f_SetRole("Model", f_GetLookByModelId(row.iModeId));
        f_SetText("Words", row.szModeDialog);
        f_Set("Stars", "value", int{tollgate.mStarNum});
        f_SetText("Desc", row.szTollgateDesc);
        f_SetText("NeedPower", row.iFightValue);
        f_SetText("OwnPower", fmt::format("[{}]{}[-]", power < row.iFightValue ? "ff6a55" : "7ed957", power));
        f_SetText("Times", fmt::format("{}/{}", row.iCountLimit - tollgate.mTimes, row.iCountLimit));
        f_SetText("Energy", row.iEnergyCost);
        f_SetActive("FirstWin", row.iFirstWinSycee > 0 && tollgate.mStarNum == 0);
        f_SetText("FirstWinSycee", row.iFirstWinSycee);
        // TODO(dungeon): sweeps, and more fights for sycee
        f_SetActive("BtnSweep", false);
        f_SetActive("BtnMore", false);
        f_SetResources("Awards", f_GetAwardPoolDTByAwardId(row.iPond));
    }

    void fight() {
        const auto& row = *f_Param().tollgate;
        if (!f_IsEnoughMoney(eUserAttr_Energy, row.iEnergyCost, true, *this)) return;
        LocalDataTools::f_SetLocalData(kLastChapter, row.iDungeonChapter);
        DataPool::m_DungeonPool->f_DungeonChallenge(
            row, f_Answer(&DungeonChallengePage::begin, &DungeonChallengePage::refused));
    }
    void begin() { f_OpenPage(LoadingParam{EM_Scene::BattleMain}); }
    void refused(int result) {
        RuntimeValues::m_Battle2MenuProcessParam = {};
        Ui_Trip(f_GetError(result));
    }
};

const PageOf<DungeonChallengePage> page(UIPageName::DungeonChallengePage);
}  // namespace
