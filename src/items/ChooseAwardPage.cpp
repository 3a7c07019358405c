#include <numeric>

#include "core/res/AudioManager.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UITexts.h"
#include "framework/util/MessageBox.h"
#include "framework/util/zqMath.h"
#include "items/ChooseAwardParam.h"
#include "look/Effect.h"

namespace {
constexpr std::array kCards{"Choose1", "Choose2", "Choose3"};
constexpr float kTurn = 0.33F;  // seconds until a card lies open

// After a victory the player turns one of three cards. It is always his award that he finds, and then he sees
// what the others might have been.
class ChooseAwardPage : public PageWith<ChooseAwardParam> {
    void f_CustomAwake() override {
        for (int card = 0; card < std::ssize(kCards); ++card)
            f_RegClickEvent(kCards[static_cast<std::size_t>(card)], &ChooseAwardPage::touch, card);
        f_RegClickEvent("BlackBG", &ChooseAwardPage::leave);
    }
    void f_RegEvent() override {
        isTouched_ = canLeave_ = false;
        f_SetText("Content", "Chọn một thẻ");
        for (const auto* card : kCards)
            for (const auto* state : {"open", "chosen"}) f_Set(card, state, false);
        const auto& [awards, chosen, _] = f_Param();
        const bool isThere = chosen >= 0 && chosen < std::ssize(awards);
        if (isThere && awards.size() >= kCards.size()) return;
        if (!isThere) Ui_Trip("Lỗi đoạt bảo，phần thưởng không nằm trong danh sách!");
        MessageBox::ASSERT("Tham số sai，không thể tạo giao diện thẻ");
        f_After(0, &ChooseAwardPage::finish);
        isTouched_ = true;
    }

    void touch(int card) {
        if (std::exchange(isTouched_, true)) return leave();
        turn(card, f_Param().mChooseIndex);
        f_After(2 * kTurn, &ChooseAwardPage::turnOthers, card);
    }
    void turn(int card, int award) {
        const auto* widget = kCards[static_cast<std::size_t>(card)];
        UIPart(*f_GetObject(widget), *this)
            .f_SetResource("AwardItem", f_Param().mListData[static_cast<std::size_t>(award)]);
        f_Set(widget, "open", true);
    }
    void turnOthers(int touched) {
        const auto& [awards, chosen, _] = f_Param();
        const auto& award = awards[static_cast<std::size_t>(chosen)];
        f_SetText("Content", "[goldText]Chúc mừng tướng quân nhận [-]" +
                                 f_GetImporentForName(award.mImportant, award.mName));
        const auto his = f_GetObject(kCards[static_cast<std::size_t>(touched)]);
        his->set("chosen", true);
        Effect::create("kapai_kpsphc_01", his->find("Light"), {}, 2, 2);
        AudioManager::GetInstance().f_PlayAudioEffect("Gain_Orange");

        std::vector<int> left(awards.size());
        std::iota(left.begin(), left.end(), 0);
        std::erase(left, chosen);
        for (int card = 0; card < std::ssize(kCards); ++card) {
            if (card == touched) continue;
            const auto next = left.begin() + zqMath::f_GetRand(0, static_cast<int>(left.size()));
            turn(card, *next);
            left.erase(next);
        }
        f_After(2 * kTurn, &ChooseAwardPage::letLeave);
        f_After(2 * kTurn + 2, &ChooseAwardPage::finish);
    }
    void letLeave() { canLeave_ = true; }
    void leave() {
        if (canLeave_) finish();
    }
    void finish() {
        const auto goOn = f_Param().mOnReturnCallback;
        f_Close();
        goOn();
    }

    bool isTouched_ = false, canLeave_ = false;
};

const PageOf<ChooseAwardPage> page(ChooseAwardParam::page, UIPlace::AboveAll);
}  // namespace
