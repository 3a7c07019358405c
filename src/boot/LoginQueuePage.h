#pragma once
#include "core/ui/UIFramwork.h"

// Tells the player his place in the queue of the server, and lets him leave it. Without a place from the
// server, it makes one up while the client goes on trying.
class LoginQueuePage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;  // with the place

private:
    void f_CustomAwake() override { f_RegClickEvent("BtnCancel", &LoginQueuePage::cancel); }
    void show(int pos, std::string_view wait);
    void moveUp();
    void cancel();

    int fakeWaitPos = 0;
};
