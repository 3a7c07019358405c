#include "core/ui/WheelPage.h"

#include <cmath>
#include <numbers>

#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/ui/UIFeedback.h"
#include "engine/MainLoop.h"

namespace {
// Turns a second, how that grows each second, and how fast the wheel still is a whole turn before its end:
// the last sectors go by so slowly that each may be the one.
constexpr double kTopSpeed = 1.9, kFaster = 2.8, kNearEnd = 1.35, kSlowing = .6;
const double kWay = kTopSpeed * kTopSpeed / 2 / kFaster + std::pow(kTopSpeed / kNearEnd, 1 / kSlowing);
constexpr double kThere = 0.0005;
// It has just not enough force for one more peg: that bends the pointer, and the wheel rolls back so far, in
// sectors.
constexpr double kBack = .36, kRollsBack = .55;  // seconds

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
    speed_ = rolled_ = 0;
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
    const double passed = now() - std::exchange(last_, now()),
                 sectors = f_GetObject("Wheel")->number("sectors"), back = kBack / sectors,
                 left = aim_ ? *aim_ + back - hand_ : kWay;
    if (rolled_ > 0 || left < kThere) {
        rolled_ += passed / kRollsBack;
        if (rolled_ >= 1) return f_Arrive();
        hand_ = *aim_ + back * std::cos(rolled_ * 1.5 * std::numbers::pi) * (1 - rolled_);
    } else {
        speed_ = std::min({speed_ + kFaster * passed, kTopSpeed, kNearEnd * std::pow(left, kSlowing)});
        const double before = std::exchange(hand_, hand_ + std::min(speed_ * passed, left));
        if (std::lround(hand_ * sectors) > std::lround(before * sectors))
            AudioManager::GetInstance().f_PlayAudioEffect("WheelPeg");
    }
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
