#pragma once
#include <functional>
#include <string_view>
#include <vector>

#include "core/data/BattleConfig.h"
#include "engine/Value.h"

// How the fights of a mode end. It stands beside the page that shows their result:
//
//     const BattleFinish finish({.fights = {eFight_Arena},
//                                .page = UIPageName::ArenaFinishPage,
//                                .hasResult = [] { return DataPool::m_ArenaPool->m_ArenaRet.has_value(); },
//                                .lateText = 2131});
struct BattleFinish {
    struct Entry {
        std::vector<FightType> fights;
        std::string_view page;
        std::function<bool()> hasResult;    // whether the server has told it
        int lateText;                       // what the player reads when it never comes
        std::function<Value()> param = {};  // for the page
    };

    explicit BattleFinish(Entry entry);
};

// Once the last blow is seen, or when there is nothing to see: shows the result, which leads back to the main
// scene.
void f_BattleFinish();
