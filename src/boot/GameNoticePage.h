#pragma once
#include "boot/GameNoticePool.h"
#include "core/ui/UIFramwork.h"

// Shows a notice of the operators until its end. Some let nobody play on before that, or send him away.
class GameNoticePage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;  // with the GameNoticePoolDT

private:
    void f_CustomAwake() override;
    void countDown();
    void touchBeside();

    GameNoticePoolDT _GameNoticePoolDT{};
};
