#pragma once
#include <vector>

#include "core/ui/MenuEntry.h"
#include "core/ui/UIFramwork.h"

class HeroRing;

// Where the player comes home to: who he is, his heroes, what to do next, and a door to everything else.
class MainMenu : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;
    void UI_UNHOLD(const Value& oData) override;

private:
    struct Door {
        MenuEntry entry;
        Ref<SceneObject> widget;
    };

    void f_CustomAwake() override;

    void addDoor(const MenuEntry& entry);
    void showDoors();
    void enter(int door);
    void arrive();
    void askForNews();
    void ShowContent(std::string_view panel);
    void HideContent(std::string_view panel);

    void getMore(int currency);
    void InitOrUpdateUIData();
    void showNextSystem();
    void _ShowGameNotice(const Value& notice);
    void ShowLevelUp();
    void f_TipTimeOut();
    void f_TipUnsettledPay();
    void f_Battle2MenuProcess();
    void backToWhatWasSought();

    std::vector<Door> doors_;
    double askedAt_ = -100;  // long ago
    Ref<HeroRing> heroes_;
    std::vector<Ref<SubPanelBase>> parts_;  // with him
};
