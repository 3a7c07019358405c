#include "core/ui/WheelPage.h"

#include <cmath>

#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/ui/UIFeedback.h"
#include "engine/MainLoop.h"

namespace {
// Turns a second, and how that grows and shrinks each second.
constexpr double kTopSpeed = 1.7, kFaster = 2.6, kSlower = 0.75;
constexpr double kWay = kTopSpeed * kTopSpeed / 2 * (1 / kFaster + 1 / kSlower);  // through all of that
constexpr double kThere = 0.0005;

double now() { return MainLoop::instance().realTime(); }
}  // namespace

void WheelPage::f_CustomAwake() {
    f_RegClickEvent("BtnBlackBg", &WheelPage::f_Arrive);
    f_ShowMoney({eUserAttr_Sycee});
}

SocketCallbackDT WheelPage::f_Turn(std::string_view refusal) {
    f_ShowMoney({});  // it would tell the end before the wheel does
    f_SetActive("BtnBlackBg", true);
    refusal_ = refusal;
    speed_ = 0;
    aim_.reset();
    last_ = now();
    if (!call_) call_ = MainLoop::instance().everyFrame("a wheel", Callback<>(this, &WheelPage::f_Step));
    return f_Answer(&WheelPage::f_OnAnswer, &WheelPage::f_OnRefused);
}

void WheelPage::f_OnAnswer() {
    if (!call_) return f_ShowPrize();  // nobody has expected it any more
    const double sector = f_GetSector() / f_GetObject("Wheel")->number("sectors");
    aim_ = std::ceil(hand_ + kWay - sector) + sector;
}

void WheelPage::f_OnRefused(int result) {
    f_Stop();
    f_ShowNews();
    Ui_Trip(f_GetFailure(result, refusal_));
}

void WheelPage::f_ShowNews() {
    if (f_IsInView()) f_ShowAll();
}

void WheelPage::f_Step() {
    const double passed = now() - std::exchange(last_, now());
    speed_ = std::min(speed_ + kFaster * passed, kTopSpeed);
    if (aim_) speed_ = std::min(speed_, std::sqrt(2 * kSlower * (*aim_ - hand_)));
    hand_ += speed_ * passed;
    if (aim_ && *aim_ - hand_ < kThere) return f_Arrive();
    f_Set("Wheel", "hand", hand_);
}

void WheelPage::f_Arrive() {
    if (!aim_) return;
    hand_ = *aim_ - std::floor(*aim_);
    f_Set("Wheel", "hand", hand_);
    AudioManager::GetInstance().f_PlayAudioEffect("Victory1");
    f_Stop();
    f_ShowNews();
    f_ShowPrize();
}

void WheelPage::f_Stop() {
    MainLoop::instance().cancel(std::exchange(call_, 0));
    aim_.reset();
    f_SetActive("BtnBlackBg", false);
    f_ShowMoney({eUserAttr_Sycee});
}

void WheelPage::UI_CLOSE(const Value& oData) {
    const bool hasWon = aim_.has_value();
    if (call_) f_Stop();
    UIFramwork::UI_CLOSE(oData);
    if (hasWon) f_ShowPrize();
}
