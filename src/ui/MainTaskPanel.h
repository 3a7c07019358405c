#pragma once
#include "core/ui/SubPanelBase.h"
#include "tables/RowRef.h"

struct TaskDailyDT;

// The strip that tells the player what to do next, leads him there, and gives him what it brings.
class MainTaskPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    void f_Init() override;
    void f_Ask() override;
    void f_Show() override;
    void f_TaskMainInitFail();
    void UI_BtnTaskGoto();
    void UI_BtnTaskGet();
    void showAward(int iMoney);

    RowRef<TaskDailyDT> task_ = nullptr;
    int asked_ = 0;  // for that task, since the menu or the connection was opened; the server may not follow
};
