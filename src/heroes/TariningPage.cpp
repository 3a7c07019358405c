/*
 * Shows the training places with their clocks and lets the player fill them or take what is ready.
 * f_Show draws everything from the pool's sakInfo, once a second and after each answer to a
 * training request. The buttons for training pass through canTrain, which checks news, room and
 * money in that order before a request is sent. The page keeps no state of its own.
 */
#include <algorithm>

#include "core/data/ReddotMessagePool.h"
#include "core/data/ResourceCommonDT.h"
#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "core/util/GameTools.h"
#include "heroes/PageNames.h"
#include "heroes/TariningAndTacticalPool.h"
#include "tables/GeneralTables.h"
#include "toolkit/EnoughMoney.h"

namespace {
// The training ground. Each place brings its award after a while.
class TariningPage : public UIFramwork {
    void f_CustomAwake() override {
        f_RegClickEvent({{"BtnPickupAll", &TariningPage::takeAll},
                         {"BtnTrain", &TariningPage::train},
                         {"BtnTrainAll", &TariningPage::trainAll},
                         {"BtnTrainNow", &TariningPage::trainNow},
                         {"BtnTactical", &TariningPage::f_OpenOver, UIPageName::TacticalPage}});
        f_RegReddot("BtnTactical", {EM_ReddotMsgType::TacticalStdySkill});
        f_RegReddot("BtnPickupAll", {EM_ReddotMsgType::TariningGetAward});
        f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money});
    }
    // The clocks run by the server's time, and a place becomes ready merely because time passes,
    // so the page has to be redrawn without any message.
    void f_RegEvent() override { f_Every(1, &TariningPage::f_Show); }
    void f_Ask() override {
        DataPool::m_TariningAndTacticalPool->f_TrainingSendInfo(f_Told(&TariningPage::f_Show));
        // The page itself draws nothing from this, but the red dot on BtnTactical needs to know
        // how far the player has learned.
        DataPool::m_TariningAndTacticalPool->f_TacticalSendInfo();
    }

    void f_Show() override {
        const auto* info = DataPool::m_TariningAndTacticalPool->sakInfo();
        // The timer may come before the first answer.
        if (!info) return;
        f_Fill("Places", info->m_TariningInfo, &TariningPage::showPlace);
        const int silver = price(eParam_TrainingForSilver);
        showPrice("Train", eUserAttr_Money, silver);
        // Pays for all free places at once: at 500 silver, three free ones cost 1500. With none
        // free the price of one is shown rather than 0.
        showPrice("TrainAll", eUserAttr_Money, silver * std::max(1, freePlaces()));
        showPrice("TrainNow", eUserAttr_Sycee, price(eParam_TrainingForSycee));
        const bool isReady = DataPool::m_ReddotMessagePool->f_GetNum(EM_ReddotMsgType::TariningGetAward) > 0;
        f_SetWhyNot("BtnPickupAll", isReady ? "" : "Chưa có phần thưởng nào sẵn sàng");
    }
    void showPrice(const std::string& way, EM_UserAttrType money, int cost) {
        // The widgets are found by name: "Train" stands for "TrainCost" and "BtnTrain", so a new
        // way needs both.
        f_SetPrice(*this, way + "Cost", money, cost);
        f_SetWhyNot("Btn" + way, freePlaces() ? "" : "Không còn chỗ trống",
                    f_IsEnoughMoney(money, cost, false));
    }
    void showPlace(UIPart& cell, const TariningInfoMsg& award, int place) {
        // An award due at 1000 has 60 seconds left at 940 and is ready from 1000 on. For a free
        // place the number means nothing, so isFree is looked at first.
        const int left = award.TimeStamp - GameSocket::GetInstance().f_GetServerTime();
        const bool isFree = !award.awardType, isReady = !isFree && left <= 0;
        cell.f_Set("Plate", "checked", isReady);
        cell.f_SetActive("Icon", !isFree);
        if (!isFree) {
            ResourceCommonDT thing(award.awardType, award.awardId, award.Num);
            thing.isGray = !isReady;
            cell.f_SetResource("Icon", thing);
        }
        cell.f_SetText("Clock", isFree    ? ""
                                : isReady ? "[good]Nhận[-]"
                                          : GameTools::f_GetStringBySecond(left));
        // Only the index goes along; touch reads the place anew, as it may have changed since it
        // was drawn.
        cell.f_RegClickEvent(&TariningPage::touch, place);
        if (isReady) cell.f_RegClickEvent("Icon", &TariningPage::touch, place);
    }

    static int price(int param) { return GameTools::f_GetGameParam(param).iParam1; }
    static int freePlaces() {
        const auto* info = DataPool::m_TariningAndTacticalPool->sakInfo();
        // Without news this is 0, the same as when all places are taken, so callers that must tell
        // the two apart check sakInfo first.
        return info ? static_cast<int>(
                          std::ranges::count(info->m_TariningInfo, 0, &TariningInfoMsg::awardType))
                    : 0;
    }

    void touch(int place) {
        const auto& award = DataPool::m_TariningAndTacticalPool->sakInfo()->m_TariningInfo.at(
            static_cast<std::size_t>(place));
        // No place is sent with the request, so it is not the touched one in particular that is
        // asked for.
        if (!award.awardType) return train();
        // Still in training: the touch does nothing.
        if (award.TimeStamp > GameSocket::GetInstance().f_GetServerTime()) return;
        DataPool::m_TariningAndTacticalPool->f_TacticalPickup(place, f_AnswerGains());
    }
    void takeAll() {
        if (!DataPool::m_TariningAndTacticalPool->sakInfo()) return f_AskAgain();
        DataPool::m_TariningAndTacticalPool->f_TacticalPickupOneKey(f_AnswerGains());
    }

    bool canTrain(EM_UserAttrType money, int cost) {
        // Has to come first, or a player without news would be told that there is no room. The
        // comma makes the call and then returns false.
        if (!DataPool::m_TariningAndTacticalPool->sakInfo()) return f_AskAgain(), false;
        if (!freePlaces()) return Ui_Trip("Không còn chỗ trống"), false;
        return f_IsEnoughMoney(money, cost, true);
    }
    void train() {
        if (canTrain(eUserAttr_Money, price(eParam_TrainingForSilver)))
            DataPool::m_TariningAndTacticalPool->f_TacticalTrans(f_Answer(&TariningPage::f_Show));
    }
    void trainAll() {
        // With no free place the cost would be 0, but canTrain turns back before it looks at the
        // money.
        if (canTrain(eUserAttr_Money, price(eParam_TrainingForSilver) * freePlaces()))
            DataPool::m_TariningAndTacticalPool->f_TacticalTransOnekey(f_Answer(&TariningPage::f_Show));
    }
    void trainNow() {
        if (canTrain(eUserAttr_Sycee, price(eParam_TrainingForSycee)))
            DataPool::m_TariningAndTacticalPool->f_TacticalTransSycee(f_Answer(&TariningPage::f_Show));
    }
};

const PageOf<TariningPage> page(UIPageName::TariningPage);
}  // namespace
