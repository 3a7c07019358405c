/*
 * Shows the banquet: a button while a meal can be eaten, otherwise the time left until the next.
 * The state lives in ActivityCommonData; this tab asks for it, redraws when told, and sends the
 * request to eat. The answer leads to eaten(), which lists what the meal brought.
 */
#include "activities/ActivityCommonData.h"
#include "activities/ActivityTab.h"
#include "core/data/UserData.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "framework/util/BaseTools.h"

namespace {
// A meal at noon and one in the evening, which bring energy.
class BanquetTab : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override {
        constexpr int kHours = 1304;
        f_SetText("Hours", tr(kHours));
        f_RegClickEvent("BtnEat", &BanquetTab::eat);
    }
    // Redrawn each second, so the countdown runs and the button appears when a meal begins,
    // without any message.
    void f_RegEvent() override { f_Every(1, &BanquetTab::f_Show); }
    void f_Ask() override { data_.f_GetPowerInfo(f_Told(&BanquetTab::f_Show)); }
    void f_Show() override {
        const bool canEat = data_.f_CanEat();
        f_SetActive("BtnEat", canEat);
        f_SetActive("Wait", !canEat);
        f_SetText("TimeLeft", canEat ? "" : GameTools::f_GetStringBySecond(secondsLeft()));
    }
    // Until the next meal.
    static int secondsLeft() {
        constexpr int kNoon = 12 * 3600, kEvening = 18 * 3600;
        const int now = BaseTools::f_GetSecondOfDayByTime(GameSocket::GetInstance().f_GetServerTime());
        // At 14:00 it is 64800 - 50400 = 14400 seconds, four hours. From 18:00 on it counts to
        // noon of the next day: at 20:00 that is 16 hours.
        return (now < kNoon ? kNoon : now < kEvening ? kEvening : BaseTools::kDay + kNoon) - now;
    }
    void eat() {
        constexpr int kNotEaten = 1309;
        data_.f_Eat(f_Answer(&BanquetTab::eaten, Failed{tr(kNotEaten)}));
    }
    void eaten() {
        AwardList awards{{EM_ResourceType::Money, eUserAttr_Energy, data_.kMeal}};
        // The flag is set by f_OnMeal, which has to have handled the meal before this runs, or the
        // list would go by the meal before.
        if (data_.isGetSycee) awards.emplace_back(EM_ResourceType::Money, eUserAttr_Sycee, data_.kMeal);
        f_Show();
        f_OpenPage(GainAwardParam{awards});
    }

    ActivityCommonData& data_ = *DataPool::m_ActivityCommonData;
};

const ActivityTabOf<BanquetTab> tab{{.type = EM_ActivityType::Banquet,
                                     .name = 1280,
                                     .sprite = "Act_Banquet",
                                     .reddot = EM_ReddotMsgType::BanQuet,
                                     .content = "BanquetExample"}};
}  // namespace
