#pragma once
#include "core/ui/UIFramwork.h"

// Keeps the player from touching anything while the game waits for an answer. Who opens it closes it.
class WaitTipPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;
    void UI_CLOSE(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void show() { f_SetActive("DelayShowItem", true); }
};
