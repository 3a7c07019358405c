#pragma once
#include "core/ui/UIFramwork.h"

// Lets the player use several of the same goods at once, wherever he runs out of what they bring.
class UseGoodOnekeyPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;  // with the id of the goods

private:
    void f_CustomAwake() override;
    void countChanged();
    void tellFull() const;
    void use();
    void useNext();
    void refused(int result);

    int goodId = 0;
    int most = 0;
    std::vector<std::int64_t> stacks;  // that can still be taken from, the next one last
    int left = 0;                      // to be used
};
