#include "core/ui/UIFramwork.h"

// Says how the game masters can be reached.
class ConnectGMPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override {  // with the text
        UIFramwork::UI_OPEN(oData);
        f_SetText("LabelContent", oData.valueOr(std::string()));
    }

private:
    void f_CustomAwake() override { f_RegClickEvent("BlackBG", &ConnectGMPage::f_Close); }
};

const PageOf<ConnectGMPage> page(UIPageName::ConnectGMPage);
