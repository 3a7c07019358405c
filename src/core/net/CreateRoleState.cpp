#include "core/net/CreateRoleState.h"

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/net/SocketCommand.h"
#include "core/ui/CommonParams.h"
#include "core/ui/PageNames.h"
#include "core/ui/UIFeedback.h"

CreateRoleState::CreateRoleState(BaseSocket& socket) : SocketLoopState(socket, kCreateRole) {
    socket.f_AddListener(SC_RoleDIY, this, [this](int orCode) {
        if (orCode == OR_Succeed && _BaseSocket.f_GetSocketStatic() == EM_SocketStatic::OnLine)
            f_SetComplete(kLoop);
    });
}

// A server that was set back may have lost the role of a player who is in the middle of the game. All that he
// sees has gone with it.
void CreateRoleState::f_Enter(const Value& Obj) {
    SocketLoopState::f_Enter(Obj);
    if (RuntimeValues::m_curScene != EM_Scene::Login)
        return f_OpenPage(TopPopupMenuParams{.mTitle = "Thông báo",
                                             .mContent = "Máy chủ không còn nhân vật này. Hãy đăng nhập lại.",
                                             .mBtn1Label = "Đăng Nhập",
                                             .mBtn1ClickHandle = Callback<>([] {
                                                 gameMessages().f_Broadcast(MessageDef::SDK_CHANGE_ACCOUNT);
                                             })});
    DataPool::m_UserData->m_isHaveRole = false;
    f_OpenPage(UIPageName::CreateRolePage);
}
