#pragma once
#include "core/data/PoolRef.h"
#include "core/data/Reddot.h"
#include "core/net/GameSocket.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot BattleForm_CanAct = "BattleForm_CanAct";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_QueryBattleFormation = 11500,
    CS_BattleFormation = 11501,
    SC_BattleForm = 32500,
};

// The battle formations: a chain of stars that the player lights one after another. Each makes all heroes
// stronger.
class BattleFormPool : public Pool {
public:
    BattleFormPool();

    // The star lit last, a BattleFormationsDT; 0 before any.
    i32 iDestinyProgress;

    // Asks how far the player has come, unless the server has told already.
    void f_QueryBattleForm(SocketCallbackDT callbacks = {});
    // Lights the next one.
    void f_BattleForm(SocketCallbackDT callbacks);

private:
    void CheckRedPoint() const;
    bool isInitServerData = false;
};

namespace DataPool {
inline PoolRef<BattleFormPool> m_BattleFormPool;
}
