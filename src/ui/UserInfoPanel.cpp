/*
 * Fills the player's panel from the data pools. f_Show writes the head and name through
 * f_ShowOwnHead, then the hero, the ids, power, level and experience. It ends with ChangeTimes,
 * which f_RegEvent also repeats on a timer, so that the countdowns move on without a full redraw.
 * Both read DataPool each time and keep no copy in the panel.
 */
#include "ui/UserInfoPanel.h"

#include "boot/PageNames.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/net/GameSocket.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "engine/Application.h"
#include "heroes/CardPool.h"
#include "heroes/TeamPool.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "toolkit/EnoughMoney.h"
#include "toolkit/RoleLook.h"
#include "ui/FashionPanel.h"
#include "ui/OwnHead.h"

namespace {
constexpr int kServer = 1263, kFull = 1240;
}  // namespace

void UserInfoPanel::f_Init() {
    f_AddPanel<FashionPanel>("FashionObj");
    f_RegClickEvent({{"BtnReviseName", UIPageName::RenamePage},
                     {"CopyBtn", &UserInfoPanel::copyId},
                     {"BtnAddEnergy", &UserInfoPanel::getMore, eUserAttr_Energy},
                     {"BtnAddVigor", &UserInfoPanel::getMore, eUserAttr_Vigor},
                     {"BtnAddChallenge", &UserInfoPanel::getMore, eUserAttr_CrusadeToken}});
    f_ShowOn(UIMessageDef::UI_UPDATE_USERINFOR);
    f_ShowOn(UIMessageDef::UI_UPDATE_MODELINFOR);
}

void UserInfoPanel::f_RegEvent() { f_Every(1, &UserInfoPanel::ChangeTimes); }

void UserInfoPanel::f_Show() {
    const auto& user = *DataPool::m_UserData;
    f_ShowOwnHead(*this, "UserName");
    // f_ShowOwnHead makes the same check for itself; without a hero this part is skipped, and the
    // texts below are still written.
    if (const auto* role = DataPool::m_CardPool->mRolePoolDt(); role && role->m_CardDT()) {
        f_SetRole("Hero", f_GetLook(*role));
        f_Set("Hero", "quality", role->m_CardDT()->iImportant);
    }
    f_SetText("PlayerIdContent", std::to_string(user.m_iUserId));
    f_SetText("ServerIdContent", fmt::format("{}{} {}", tr(kServer), user.m_iServerId, user.m_strServerName));
    f_SetText("LabelCardPowValue", DataPool::m_TeamPool->f_GetTotalBattlePower());
    f_SetText("LabelVip", fmt::format("VIP {}", user.f_GetVipLv()));

    const auto level = user.f_GetProperty(eUserAttr_Level);
    // The row of the next level holds the goal: at level 30 it is row 31. When there is no such
    // row, "max" stands after the slash.
    const auto next = tables::m_CarLvUpSC.f_GetSC(level + 1);
    f_SetText("LabelLevel", fmt::format("Cấp {}", level));
    f_SetText("LabelEx", fmt::format("{}/{}", dotted(user.f_GetProperty(eUserAttr_Exp)),
                                     next ? dotted(next->iCardType) : "max"));
    f_Set("SliderLevelBg", "value", user.mExpPercent());
    ChangeTimes();
}

void UserInfoPanel::ChangeTimes() {
    const auto& user = *DataPool::m_UserData;
    showStamina("Energy", eUserAttr_Energy, GameConst::EnergyEcoverLimit, eParam_EnergyMinutes,
                user.m_lastEnergyRestoreTime);
    showStamina("Vigor", eUserAttr_Vigor, GameConst::VigorEcoverLimit, eParam_VigorMinutes,
                user.m_lastVigorRestoreTime);
    showStamina("Challenge", eUserAttr_CrusadeToken, GameConst::CrusadeTokenEcoverLimit,
                eParam_CrusadeTokenMinutes, user.m_lastCrusadeRestoreTime);
}

void UserInfoPanel::showStamina(std::string_view widgets, int attribute, int most, int interval,
                                i32 restoredAt) {
    const int has = DataPool::m_UserData->f_GetProperty(attribute);
    // iParam1 counts minutes: restored at 1000 with 5 minutes, next is 1300, and at server time
    // 1180 there are 120 seconds left.
    const i32 next = restoredAt + GameTools::f_GetGameParam(interval).iParam1 * 60;
    const int timeLeft = next - GameSocket::GetInstance().f_GetServerTime();
    f_SetText(fmt::format("{}Value", widgets), fmt::format("{}/{}", has, most));
    // An amount above the limit, such as 130/120, reads as full as well.
    f_SetText(fmt::format("{}TimeLeftValue", widgets),
              has >= most ? tr(kFull) : GameTools::f_GetStringBySecond(timeLeft));
}

void UserInfoPanel::getMore(int attribute) { f_GetMoreMoney(attribute); }

void UserInfoPanel::copyId() {
    // Takes the text from the label, so what is copied is what f_Show last wrote there.
    Application::instance().copyText(f_GetObject("PlayerIdContent")->text());
    Ui_Trip("Đã Copy");
}
