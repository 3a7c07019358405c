/*
 * Finds the pool behind each type of currency shop, and judges whether the player meets the
 * condition set on an article. f_CheckOpen() returns the verdict together with a text, which is
 * filled in even when the condition is met, so callers must look at isOpen and not at the text.
 */
#include "shop/CurrencyShop.h"

#include "challenge/RunningManPool.h"
#include "core/data/UserData.h"
#include "core/util/GameTools.h"
#include "guild/LegionInfor.h"
#include "guild/LegionShopPools.h"
#include "pvp/ArenaPool.h"
#include "shop/CurrencyShopPools.h"

namespace {
constexpr int kNeedsLevel = 1994, kNeedsStars = 1995, kNeedsRank = 1996, kNeedsGuild = 1997;
}  // namespace

CurrencyShop& f_GetCurrencyShop(EM_ShopMutiType type) {
    switch (type) {
        case eShopMuti_Reputation:
            return *DataPool::m_shopReputationPool;
        case eShopMuti_Legion:
            return *DataPool::m_ShopLegionPool;
        case eShopMuti_RunningMan:
            return *DataPool::m_RunningManShopPool;
        case eShopMuti_BattleFeatShop:
            return *DataPool::m_BattleFeatShopPool;
        case eShopMuti_CrossServerBattle:
            return *DataPool::m_CrossServerBattleShopPool;
        case eShopMuti_ChaosBattle:
            return *DataPool::m_ChaosBattleShopPool;
    }
    // Reached by types that have no currency shop.
    throw std::out_of_range("there is no such shop");
}

OpenCondition f_CheckOpen(int OpenType, int OpenValue) {
    // Counts from 1, so 0 isn't a condition and ends in the default: closed, with no text.
    enum { Everybody = 1, Level, RunningManStars, ArenaRank, LegionLv };
    switch (OpenType) {
        case Everybody:
            return {true, {}};
        case Level:
            return {DataPool::m_UserData->f_GetProperty(eUserAttr_Level) >= OpenValue,
                    tr(kNeedsLevel, OpenValue)};
        case RunningManStars:
            // Before the server's answer, 0 stars may just mean unknown. Any other number is used
            // at once.
            if (!DataPool::m_RunningManPool->f_ExecuteAfterRunningManInit.f_IsAnswered() &&
                !DataPool::m_RunningManPool->m_Info().historyStarNum)
                return {false, "Chưa rõ số sao"};
            return {DataPool::m_RunningManPool->m_Info().historyStarNum >= OpenValue,
                    tr(kNeedsStars, OpenValue)};
        case ArenaRank:  // also for who has none yet
            // A smaller rank is better: with a limit of 10, rank 8 may buy and rank 11 may not.
            return {DataPool::m_ArenaPool->m_Info().uiHighstRank <= OpenValue, tr(kNeedsRank, OpenValue)};
        case LegionLv: {
            const auto* guild = DataPool::m_LegionInfor->f_getUserLegion();
            // He has a guild, but its data isn't here yet. Without a guild he gets the text about
            // the level needed.
            if (!guild && DataPool::m_LegionInfor->m_Self().legionId) return {false, "Chưa rõ cấp Quân Đoàn"};
            return {guild && guild->Lv >= OpenValue, tr(kNeedsGuild, OpenValue)};
        }
        default:
            return {false, {}};
    }
}
