#pragma once
#include "core/ui/UIFramwork.h"
#include "items/GainEquipShowParam.h"

// The great moment when the player gets a hero, or something as rare. Lights tell how good they are, then
// they appear one by one.
class GainEquipShowPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

private:
    void f_CustomAwake() override;
    void showLight(UIPart& slot, int id);
    void prepare(UIPart& place, int id);
    void begin();
    void appear();
    void goOn();
    void showNextCost();
    void back();
    void recruitAgain();

    ResourceCommonDT gained(int id) const { return {tequip.m_Type, id, 1}; }

    GainEquipShowParam tequip;
    std::size_t Count = 0;  // that have appeared
};
