#pragma once
#include <array>

#include "equipment/EquipManageParam.h"
#include "equipment/EquipTools.h"
#include "equipment/GearPage.h"

// One piece of equipment: what it does for its wearer, and behind each tab a way to make it better.
class EquipManage : public GearPage<DataPool::m_EquipPool, EM_ResourceType::Equip, EquipManageParam> {
public:
    void UI_CLOSE(const Value& oData) override;

private:
    void f_CustomAwake() override;
    bool f_HasTab(EquipManageTab tab) const override;
    void sendRefining();
    void f_ChooseTab(EquipManageTab tab) override;
    void f_Show() override;
};

class EquipPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

protected:
    const EquipPoolDT& f_GetEquip() const { return static_cast<EquipManage&>(mParentUI).f_GetPiece(); }
};

class EquipIntroPanel : public EquipPanel {
public:
    using EquipPanel::EquipPanel;

private:
    void f_Show() override;
    void showSet(const EquipPoolDT& piece);
    void showSetPiece(UIPart& cell, const ResourceCommonDT& piece);
};

class EquipIntenPanel : public EquipPanel {
public:
    using EquipPanel::EquipPanel;

private:
    void f_Init() override;
    void f_Show() override;
    int getLevels(int most) const;
    void strengthen(int most);
    void gained(const EquipIntensifyMsg& gain);
};

// Stones go into the piece for as long as the player holds his finger on them. He sees at once what they
// bring; the server is told when he pauses.
class EquipRefinePanel : public EquipPanel {
public:
    using EquipPanel::EquipPanel;

    void f_Send();

private:
    using Numbers = std::array<int, kRefineStones>;

    void f_Init() override;
    void f_RegEvent() override;
    void f_Show() override;
    void press(std::size_t kind, const InputEvent& event);
    void repeat();
    void use();
    void throwStone(int stone);
    void rest();
    void answered();
    void refused(int result);
    std::string whyNoOneKey() const;
    void openOneKey();

    EquipPoolDT shown_{};  // the piece with all that has gone into it
    Numbers left_{};       // stones
    Numbers used_{};       // and those that the server doesn't know of yet
    int asked_ = 0;        // requests without an answer
    std::size_t held_ = 0;
    int times_ = 1;  // stones at once
    int timer_;
};

class EquipUpStarPanel : public EquipPanel {
public:
    using EquipPanel::EquipPanel;

private:
    void f_Init() override;
    void f_RegEvent() override;
    void f_Show() override;
    void choose(EquipPool::StarCost cost);
    bool canTry();
    void tryOnce();
    void tryAlone();
    void tried();
    void goOn();
    void tryAgain();
    void refused(int result);

    EquipPool::StarCost cost_ = EquipPool::Money;
    std::int64_t piece_ = 0;
    int stars_ = 0;
    bool isAuto_ = false;
    bool isAsked_ = false;
};
