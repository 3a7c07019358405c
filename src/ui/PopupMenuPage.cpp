#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"
#include "framework/ui/zqUIEventListener.h"
#include "ui/PopupMenuGoodsParams.h"

namespace {
// Asks the player something, or tells him something that he has to close.
class Question : public UIFramwork {
protected:
    void f_Show() override {
        const auto& question = f_Asked();
        f_SetText("Title", question.mTitle);
        f_SetText("Content", question.mContent);
        f_SetText("Btn1", question.mBtn1Label);
        f_SetText("Btn2", question.mBtn2Label);
        f_SetActive("Toggle", question.mSaveParam);
    }

private:
    virtual const PopupMenuParams& f_Asked() const = 0;

    void f_CustomAwake() override {
        f_RegClickEvent({{"Btn1", &Question::chooseFirst},
                         {"Btn2", &Question::chooseSecond},
                         {"MaskClose", &Question::touchBeside}});
    }
    void f_RegEvent() override {
        const auto clicked = zqUIEventListener::f_GetClicked();
        auto above = clicked;
        while (above && above != &object()) above = above->parent();
        if (!above) askedBy_ = clicked;  // or it follows from the last one
        isOffered_ = false;
    }
    // What it is about may be no longer needed, such as more fights when a new day has brought some.
    void f_Update() override {
        const bool isOffered = askedBy_ && askedBy_->active() && !askedBy_->isOn("grey");
        if (std::exchange(isOffered_, isOffered) && !isOffered) f_Close();
    }
    void chooseFirst() {
        if (const auto* setting = f_Asked().mSaveParam)
            LocalDataTools::f_SetLocalData(*setting, f_GetObject("Toggle")->isOn("checked"));
        finish(f_Asked().mBtn1ClickHandle);
    }
    void chooseSecond() { finish(f_Asked().mBtn2ClickHandle); }
    // A question has to be answered; a notice may be waved away.
    void touchBeside() {
        if (f_Asked().mBtn2Label.empty()) finish(f_Asked().mBtn1ClickHandle);
    }
    // It closes first, for the answer may open it again with the next question.
    void finish(const Callback<>& answer) {
        f_Close();
        answer();
    }

    Ref<SceneObject> askedBy_;  // the button that has led to the question,
    bool isOffered_ = false;    // and whether it still does
};

class PopupMenuPage : public PageWith<PopupMenuParams, Question> {
    const PopupMenuParams& f_Asked() const override { return f_Param(); }
};

// The same question, with a picture of what it is about.
class PopupMenuGoodsPage : public PageWith<PopupMenuGoodsParams, Question> {
    const PopupMenuParams& f_Asked() const override { return f_Param(); }
    void f_Show() override {
        Question::f_Show();
        f_SetResource("AwardTipShowItem", f_Param().mResourceData);
        f_SetText("Content2", f_Param().mContent2);
    }
};

const PageOf<PopupMenuPage> page(PopupMenuParams::page, UIPlace::AboveAll);
const PageOf<PopupMenuGoodsPage> goods(PopupMenuGoodsParams::page, UIPlace::AboveAll);
}  // namespace
