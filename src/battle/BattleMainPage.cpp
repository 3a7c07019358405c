#include "battle/PageNames.h"
#include "core/data/GameConst.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "core/util/LocalDataTools.h"
#include "shop/RechargePool.h"
#include "tables/GeneralTables.h"

namespace {
constexpr int kRounds = 20, kFastest = 3;
constexpr int kSkipVip = 110;  // GameParamDT

bool isOpen(int speed) {
    if (speed == 1) return true;
    if (speed == 2) return f_GetIsOpensystem(EM_SysOpenLevel::BattleNumLevel);
    return f_GetIsOpensystem(EM_SysOpenLevel::BattleNum3Level) ||
           DataPool::m_RechargePool->f_GetCurLvVipPriValue(eVip_BattleTrebleSpeed) > 0;
}

bool canSkip() {
    const auto& fight = RuntimeValues::m_CurBattleConfig;
    if (fight.m_iTollgateId == GameConst::PLOT_TOLLGATEID) return true;  // he hasn't seen the game yet
    const bool isDungeon =
        fight.m_eBattleType >= eFight_DungeonMain && fight.m_eBattleType <= eFight_DailyPve;
    return fight.m_bIsHandle || f_GetIsOpensystem(EM_SysOpenLevel::DungeonJumpLevel) ||
           DataPool::m_UserData->f_GetVipLv() >= GameTools::f_GetGameParam(kSkipVip).iParam1 ||
           (isDungeon && DataPool::m_RechargePool->f_GetCurLvVipPriValue(eVip_DungeonSkip) > 0);
}

// What the player reads and does during a fight: the round, and how fast it goes. It stands in its scene.
class BattleMainPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnSpeed", &BattleMainPage::speedUp}, {"BtnSkip", &BattleMainPage::skip}});
    }

    void f_RegEvent() override {
        f_AddListener(UIMessageDef::UI_BATTLE_TURNINFOR, &BattleMainPage::showRound);
        int speed = LocalDataTools::f_GetLocalDataIfNotExitSetData(EM_LocalDataType::Int_BattleSpeed, 1);
        while (speed > 1 && !isOpen(speed)) --speed;
        setSpeed(speed);
        f_SetWhyNot("BtnSkip", canSkip() ? ""
                                         : fmt::format("Cấp {} hoặc VIP {} mới được bỏ qua trận đấu",
                                                       f_GetSysOpenLevel(EM_SysOpenLevel::DungeonJumpLevel),
                                                       GameTools::f_GetGameParam(kSkipVip).iParam1));
        showRound(1);
    }

    void showRound(const Value& round) {
        f_SetText("Round", fmt::format("Hiệp {} / {}", round.valueOr(1), kRounds));
    }

    // Those that are closed yet are passed over, and the next of them is told.
    void speedUp() {
        int next = speed_ % kFastest + 1;
        while (!isOpen(next)) next = next % kFastest + 1;
        if (next == 1 && speed_ < kFastest) {
            const auto closed =
                isOpen(2) ? EM_SysOpenLevel::BattleNum3Level : EM_SysOpenLevel::BattleNumLevel;
            Ui_Trip(fmt::format("Cấp {} mở tốc độ ×{}", f_GetSysOpenLevel(closed), isOpen(2) ? 3 : 2));
        }
        LocalDataTools::f_SetLocalData(EM_LocalDataType::Int_BattleSpeed, next);
        setSpeed(next);
    }

    void setSpeed(int speed) {
        speed_ = speed;
        f_SetText("BtnSpeed", fmt::format("×{}", speed));
        uiMessages().f_Broadcast(UIMessageDef::UI_BATTLE_SPEED, speed);
    }

    void skip() { uiMessages().f_Broadcast(UIMessageDef::UI_SHOWLASTTURN); }

    int speed_ = 1;
};
const PageOf<BattleMainPage> page(UIPageName::BattleMain, UIPlace::Itself);
}  // namespace
