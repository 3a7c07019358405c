#pragma once
#include <functional>
#include <vector>

#include "core/data/BattleConfig.h"
#include "core/ui/PageCall.h"

// How the fights of a mode end. It stands beside the page that shows their result:
//
//     const BattleFinish finish({eFight_Arena}, 2131, [] {
//         return DataPool::m_ArenaPool->m_ArenaRet ? PageCall("ArenaFinishPage") : PageCall();
//     });
class BattleFinish {
public:
    // The page, or none until the server has told the result; and the text for the player when it never does.
    using Result = std::function<PageCall()>;
    BattleFinish(std::vector<FightType> fights, int lateText, Result result);
};

// Once the last blow is seen, or when there is nothing to see: shows the result, which leads back to the main
// scene.
void f_BattleFinish();
