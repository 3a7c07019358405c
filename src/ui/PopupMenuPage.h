#pragma once
#include "core/ui/CommonParams.h"
#include "core/ui/UIFramwork.h"

// Asks the player something, or tells him something that he has to close.
class PopupMenuPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override { f_Ask(f_Param<PopupMenuParams>(oData)); }

protected:
    void f_Ask(const PopupMenuParams& param);

private:
    void f_CustomAwake() override;
    void chooseFirst();
    void chooseSecond() { finish(mParam.mBtn2ClickHandle); }
    void touchBeside();
    void finish(Callback<> answer);

    PopupMenuParams mParam;
};
