/*
 * Sends a fight to the server and keeps its outcome. f_Start wipes the last outcome and the battle
 * data before it asks; onResult then stores the new outcome and ends the request.
 */
#include "pvp/CrossFight.h"

#include "battle/BattleDataPool.h"
#include "core/data/RuntimeValues.h"

CrossFight::CrossFight(FightType type, int iCommand, int iResultCommand) : type_(type), command_(iCommand) {
    GameSocket::GetInstance().f_AddListener(iResultCommand, this, &CrossFight::onResult);
}

void CrossFight::f_Start(const CreateSocketBuf& body, SocketCallbackDT callbacks) {
    m_IsWin.reset();
    DataPool::m_BattleDataPool->f_Clear();
    RuntimeValues::m_isFightAsked = true;
    // Being accepted does not end the request; onResult does that with f_Finish.
    callbacks.m_bAnsweredLater = true;
    const Callback<> done(this, [this] {
        RuntimeValues::m_isFightAsked = false;
        RuntimeValues::m_CurBattleConfig.f_UpdateInfo(type_, 0, 0, 0);
    });
    const Callback<int> refused(this, [](int) { RuntimeValues::m_isFightAsked = false; });
    f_Request(command_, body, callbacks.f_After(done, refused));
}

void CrossFight::onResult(int iOperateResult, u8 iResult) {
    // Stored before the request is finished, so that whoever waited for it can read the outcome.
    m_IsWin = iResult > 0;
    GameSocket::GetInstance().f_Finish(command_, iOperateResult);
}
