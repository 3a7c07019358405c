#include "core/net/CreateRoleState.h"

#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/ui/PageNames.h"
#include "core/ui/UIFeedback.h"

CreateRoleState::CreateRoleState(BaseSocket& socket) : SocketLoopState(socket, kCreateRole) {
    socket.f_AddListener(SC_RoleDIY, this, [this](int orCode) {
        if (orCode == OR_Succeed && _BaseSocket.f_GetSocketStatic() == EM_SocketStatic::OnLine)
            f_SetComplete(kLoop);
    });
}

void CreateRoleState::f_Enter(const Value& Obj) {
    SocketLoopState::f_Enter(Obj);
    DataPool::m_UserData->m_isHaveRole = false;
    f_OpenPage(UIPageName::CreateRolePage);
}
