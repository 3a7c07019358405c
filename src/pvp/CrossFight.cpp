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
    callbacks.m_bAnsweredLater = true;
    callbacks.m_zqCallbackSuc = {this, [this, told = callbacks.m_zqCallbackSuc] {
                                     RuntimeValues::m_isFightAsked = false;
                                     RuntimeValues::m_CurBattleConfig.f_UpdateInfo(type_, 0, 0, 0);
                                     told();
                                 }};
    callbacks.m_zqCallbackFail = {this, [told = callbacks.m_zqCallbackFail](int result) {
                                      RuntimeValues::m_isFightAsked = false;
                                      told(result);
                                  }};
    f_Request(command_, body, std::move(callbacks));
}

void CrossFight::onResult(int iOperateResult, u8 iResult) {
    m_IsWin = iResult > 0;
    GameSocket::GetInstance().f_Answer(command_, iOperateResult);
}
