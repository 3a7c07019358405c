/*
 * Unpacks each fight that the server sends and keeps it until f_Clear or the next one.
 */
#include "battle/BattleDataPool.h"

#include "core/data/PoolOf.h"
#include "core/net/GameSocket.h"
#include "framework/net/ZipTools.h"

BattleDataPool::BattleDataPool() {
    GameSocket::GetInstance().f_AddListener(SC_FightRet, this, &BattleDataPool::f_Hear);
}

void BattleDataPool::f_Clear(std::string_view rivalName) {
    fight_.reset();
    rivalName_ = rivalName;
    isBroken_ = false;
}

// An exception while unpacking or reading leaves fight_ as it was and isBroken_ set.
void BattleDataPool::f_Hear(int length, std::string_view packed) {
    isBroken_ = true;  // unless the next line succeeds
    fight_ = f_ReadFight(ZipTools::UnCompressRaw(packed, length));
    if (!rivalName_.empty()) fight_->head.szRivalName = rivalName_;
    isBroken_ = false;
}

const PoolOf battleDataPool(DataPool::m_BattleDataPool);
