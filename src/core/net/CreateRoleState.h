#pragma once
#include "core/net/SocketLoopState.h"

// Waits until a new player has chosen a role and a name for it. The page does that: it asks with
// CS_QueryRandRoleName and CS_RoleDIY, and hears the answers, like any other page.
class CreateRoleState : public SocketLoopState {
public:
    explicit CreateRoleState(BaseSocket& socket);

    void f_Enter(const Value& Obj) override;
};
