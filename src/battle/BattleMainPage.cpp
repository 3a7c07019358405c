#include "battle/BattleMainPage.h"

#include "core/data/DataPool.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "core/util/LocalDataTools.h"
#include "shop/RechargePool.h"
#include "tables/GeneralTables.h"

namespace {
constexpr int kRounds = 20, kFastest = 3;
constexpr int kSkipLevel = 34, kSkipVip = 110;  // GameParamDT

bool isOpen(int speed) {
    if (speed == 1) return true;
    if (speed == 2) return f_GetIsOpensystem(EM_SysOpenLevel::BattleNumLevel);
    return f_GetIsOpensystem(EM_SysOpenLevel::BattleNum3Level) ||
           DataPool::m_RechargePool->f_GetCurLvVipPriValue(eVip_BattleTrebleSpeed) > 0;
}

bool canSkip() {
    const auto& fight = RuntimeValues::m_CurBattleConfig;
    const auto& self = *DataPool::m_UserData;
    const bool isDungeon =
        fight.m_eBattleType >= eFight_DungeonMain && fight.m_eBattleType <= eFight_DailyPve;
    const bool isNew =
        (fight.m_eBattleType == eFight_DungeonMain || fight.m_eBattleType == eFight_DungeonElite) &&
        !fight.m_bIsHandle;
    return self.f_GetVipLv() >= GameTools::f_GetGameParam(kSkipVip).iParam1 ||
           (isDungeon && DataPool::m_RechargePool->f_GetCurLvVipPriValue(eVip_DungeonSkip) > 0) ||
           (!isNew && f_GetIsOpensystem(EM_SysOpenLevel::DungeonJumpLevel));
}
}  // namespace

void BattleMainPage::f_CustomAwake() {
    f_RegClickEvent({{"BtnSpeed", &BattleMainPage::speedUp}, {"BtnSkip", &BattleMainPage::skip}});
}

void BattleMainPage::UI_OPEN(const Value& oData) {
    UIFramwork::UI_OPEN(oData);
    f_AddListener(UIMessageDef::UI_BATTLE_TURNINFOR, &BattleMainPage::showRound);
    int speed = LocalDataTools::f_GetLocalDataIfNotExitSetData(EM_LocalDataType::Int_BattleSpeed, 1);
    while (speed > 1 && !isOpen(speed)) --speed;
    setSpeed(speed);
}

void BattleMainPage::showRound(const Value& round) {
    f_SetText("Round", fmt::format("Hiệp {} / {}", round.valueOr(1), kRounds));
}

// Those that are closed yet are passed over.
void BattleMainPage::speedUp() {
    int next = speed_ % kFastest + 1;
    while (!isOpen(next)) next = next % kFastest + 1;
    if (next == 1 && speed_ < kFastest) {
        const auto closed = speed_ == 1 ? EM_SysOpenLevel::BattleNumLevel : EM_SysOpenLevel::BattleNum3Level;
        Ui_Trip(fmt::format("Cấp {} mở tốc độ ×{}", f_GetSysOpenLevel(closed), speed_ + 1));
    }
    LocalDataTools::f_SetLocalData(EM_LocalDataType::Int_BattleSpeed, next);
    setSpeed(next);
}

void BattleMainPage::setSpeed(int speed) {
    speed_ = speed;
    f_SetText("BtnSpeed", fmt::format("×{}", speed));
    uiMessages().f_Broadcast(UIMessageDef::UI_BATTLE_SPEED, speed);
}

void BattleMainPage::skip() {
    if (canSkip()) {
        uiMessages().f_Broadcast(UIMessageDef::UI_SHOWLASTTURN);
        return;
    }
    Ui_Trip(fmt::format("Cấp {} hoặc VIP {} mới được bỏ qua trận đấu",
                        GameTools::f_GetGameParam(kSkipLevel).iParam1,
                        GameTools::f_GetGameParam(kSkipVip).iParam1));
}
