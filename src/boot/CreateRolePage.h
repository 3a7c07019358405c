#pragma once
#include <array>

#include "boot/RoleNamePage.h"
#include "engine/Model.h"
#include "framework/core/zqTimeEvent.h"

// A new player chooses which of two heroes he will be, and his name.
class CreateRolePage : public RoleNamePage {
public:
    void UI_OPEN(const Value& oData) override;

private:
    enum RoleType { Boy, Girl };

    void f_CustomAwake() override;
    void makeRole(RoleType type);
    void selectRole(RoleType type);
    void showSelected();
    void requestName() { f_RequestNewName(selectRoleType); }
    void submit();
    void onSubmitted(int orCode);
    void onSilence();
    void stopWaiting();

    RoleType selectRoleType = Boy;
    int patience_ = zqTimeEvent::kNone;
    std::array<Ref<Model>, 2> models_;
};
