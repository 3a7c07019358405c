/*
 * Keeps how far the player has come in the chain of battle formations, as the server tells it, and
 * lights a red dot when he can pay for the next star. Neither request changes the progress here:
 * the new value comes through the SC_BattleForm listener, which also marks the data as loaded.
 */
#include "heroes/BattleFormPool.h"

#include "core/Messages.h"
#include "core/data/ReddotMessagePool.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIMessageDef.h"
#include "heroes/FightPowerNews.h"
#include "items/BaseGoodsPool.h"
#include "tables/HeroTables.h"

BattleFormPool::BattleFormPool() {
    GameSocket::GetInstance().f_AddListener(SC_BattleForm, this, [this](int id) {
        iDestinyProgress = id;
        // The exchange hands over the flag's old value, so f_TellPower gets false for the first
        // message and true for later ones.
        f_TellPower(std::exchange(isInitServerData, true));
        uiMessages().f_Broadcast(UIMessageDef::UI_UPDATE_USERINFOR);
    });
    DataPool::m_ReddotMessagePool->f_Follow(this, &BattleFormPool::CheckRedPoint);
}

void BattleFormPool::f_QueryBattleForm(SocketCallbackDT callbacks) {
    if (!isInitServerData) return f_Request(CS_QueryBattleFormation, {}, std::move(callbacks));
    callbacks.m_zqCallbackSuc();
}

void BattleFormPool::f_BattleForm(SocketCallbackDT callbacks) {
    f_Request(CS_BattleFormation, {}, std::move(callbacks));
}

void BattleFormPool::CheckRedPoint() const {
    const auto next = tables::m_BattleFormationsSC.f_GetSC(iDestinyProgress + 1);
    // Past the last star there is no next row, so this test comes first: it keeps the dot dark and
    // guards the reads of next below.
    const bool canLight =
        next && f_GetIsOpensystem(EM_SysOpenLevel::BattleFormLevel) &&
        DataPool::m_BaseGoodsPool->f_GetHaveNumByTemplate(next->iActivePorpID) >= next->iActivePorpCount;
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::BattleForm_CanAct, canLight);
}

const PoolOf battleFormPool(DataPool::m_BattleFormPool);
