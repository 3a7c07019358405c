#pragma once
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"

// The base of a page or panel with a list that a server tells when it is asked. While there is nothing in it,
// an `EmptyTip` in its place says why, and after a refusal a touch there asks again:
//
//     class BestPage : public WithList<UIFramwork> {
//         void f_Ask() override { pool_.f_AskForBest(f_AnswerList()); }
//         void f_Show() override {
//             f_Fill("List", pool_.m_Best(), &BestPage::showPlayer);
//             f_ShowEmptyTip("Nobody", pool_.m_Best().empty());
//         }
template <std::derived_from<UIView> Base>
class WithList : public Base {
protected:
    using Base::Base;

    // After a refusal the player reads why, and what has failed if the page tells it.
    SocketCallbackDT f_AnswerList(std::string failed = {}) {
        answer_ = Answer::None;
        failed_ = std::move(failed);
        return this->f_Told(&WithList::told, &WithList::refused);
    }
    void f_ShowEmptyTip(std::string_view tip, bool isEmpty) {
        this->f_SetActive(tip, isEmpty && answer_ != Answer::None);
        this->f_Set(tip, "refused", answer_ == Answer::Refused);
        this->f_RegClickEvent(tip, &WithList::askAgain);
    }
    bool f_IsListTold() const { return answer_ == Answer::Told; }

private:
    void told() { tell(Answer::Told); }
    void refused(int result) {
        Ui_Trip(f_GetFailure(result, failed_));
        tell(Answer::Refused);
    }
    void askAgain() { this->f_AskAgain(); }

    enum class Answer { None, Told, Refused } answer_{};
    void tell(Answer answer) {
        answer_ = answer;
        if (this->f_IsInView()) this->f_Show();
    }
    std::string failed_;
};
