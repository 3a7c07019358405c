#pragma once
#include <vector>

#include "core/data/PoolRef.h"
#include "core/ui/PageCall.h"
#include "framework/net/SockBaseDT.h"

enum : int {
    SC_GameNotice = 90002,
};

// What the operators have to say to everybody who plays now. Times are the server's.
struct GameNoticePoolDT {
    i32 iId;
    i32 m_iStarTime;
    i32 m_iEndTime;
    i32 m_iIsLockGame;  // 1: nobody plays on before its end
    i32 m_iQuitGame;    // 1: everybody has to leave
    Text<64> m_szTitle;
    Text<512> m_szContext;
};
static_assert(sizeof(GameNoticePoolDT) == 596);

struct GameNoticeParam {
    static constexpr std::string_view page = "GameNoticePage";
    GameNoticePoolDT notice;
};

// Holds notices back until their time has come and the player is out of battle.
class GameNoticePool : public Pool {
public:
    GameNoticePool();

private:
    void _AddData(const GameNoticePoolDT& notice);
    void _Star();

    std::vector<GameNoticePoolDT> waiting_;
};

namespace DataPool {
inline PoolRef<GameNoticePool> m_GameNoticePool;
}
