#pragma once
#include <optional>

#include "core/data/BattleConfig.h"
#include "core/net/GameSocket.h"

// A fight against a player of another server. The server accepts it first; then it tells whether the fight
// took place, and how it was.
class CrossFight : public Target {
public:
    CrossFight(FightType type, int iCommand, int iResultCommand);

    void f_Start(const CreateSocketBuf& body, SocketCallbackDT callbacks);
    std::optional<bool> m_IsWin;  // nothing while it goes on

private:
    void onResult(int iOperateResult, u8 iResult);

    FightType type_;
    int command_;
};
