/*
 * Takes a new role name, typed or proposed, checks price and name, and requests the change. The
 * wanted name waits in asked_ until onRenamed writes it into the user data, opens the user info
 * page and tells the listeners to refresh.
 */
#include "boot/PageNames.h"
#include "boot/RoleNamePage.h"
#include "core/Messages.h"
#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/data/Written.h"
#include "core/net/SocketCommand.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"
#include "toolkit/EnoughMoney.h"
#include "ui/PageNames.h"

namespace {
// The name faults fill 2036 to 2040, one for each offset f_GetRoleName can add, so a sixth reason
// would run into kRenamed.
constexpr int kTooExpensive = 2035, kFirstNameFault = 2036, kRenamed = 2041, kNameTaken = 2042,
              kNotRenamed = 2043;

// Gives the player another name, for some sycee.
class RenamePage : public RoleNamePage {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnConfirm", &RenamePage::rename}, {"BtnDice", &RenamePage::proposeName}});
    }
    void f_RegEvent() override { f_SetText("InputRoleName", DataPool::m_UserData->m_szRoleName); }
    void f_Show() override {
        f_SetPrice(*this, "Cost", eUserAttr_Sycee, GameConst::RenamePrice);
        f_SetWhyNot("BtnConfirm", "", f_IsEnoughMoney(eUserAttr_Sycee, GameConst::RenamePrice, false));
    }
    // An even main card value gives 0, a man's name, and an odd one gives 1, a woman's.
    void proposeName() { f_RequestNewName(DataPool::m_UserData->f_GetProperty(eUserAttr_MainCard) % 2); }
    void rename() {
        const auto& player = *DataPool::m_UserData;
        // An unchanged name closes the page without a price check or a request.
        if (f_GetObject("InputRoleName")->text() == player.m_szRoleName) return f_Close();
        if (!f_CanPay(eUserAttr_Sycee, GameConst::RenamePrice, tr(kTooExpensive))) return;
        asked_ = f_GetRoleName(kFirstNameFault);
        // Empty means that f_GetRoleName has already told the player why.
        if (asked_.empty()) return;
        DataPool::m_UserData->f_ChangeName(
            asked_,
            f_Answer(&RenamePage::onRenamed, Failed{tr(kNotRenamed), {{eOR_DuplicateRoleName, kNameTaken}}}));
    }
    void onRenamed() {
        // The input field may have changed while the answer was under way, so the name that was
        // asked for counts.
        DataPool::m_UserData->m_szRoleName = Written<28>(asked_);
        Ui_Trip(tr(kRenamed));
        f_Close();
        f_OpenPage(UIPageName::UserInfoPage);
        uiMessages().f_Broadcast(UIMessageDef::UI_UPDATE_USERINFOR);
        uiMessages().f_Broadcast(UIMessageDef::UI_UPDATE_MODELINFOR);
    }

    std::string asked_;
};

const PageOf<RenamePage> page(UIPageName::RenamePage);
}  // namespace
