#pragma once
#include "core/data/DailyQuery.h"
#include "core/data/OfToday.h"
#include "core/data/PoolRef.h"
#include "core/data/Written.h"
#include "pvp/CrossFight.h"

enum : int {
    CS_CrossCardBattleInfor = 16030,
    CS_CrossCardRandUser = 16040,
    CS_CrossCardBattle = 16050,
    CS_CrossCardRandCard = 16060,
    CS_CrossCardSaveFormation = 16070,
    SC_CrossCardBattleInfor = 36040,
    SC_CrossCardBattleRandCard = 36050,
    SC_CrossCardBattlePlayer = 36060,
    SC_CrossCardBattleResult = 36070,
    SC_CrossCardBattleFormation = 36080,
};

struct GameParamDT;

enum class CardBattleState { Invalid, InApply, BetweenApplyBattle, InBattle };

struct CardBattleInfoMsg {
    u8 iBattleTimes;   // challenges that are left today
    u8 iReflashTimes;  // new teams that are left today
    u8 iWinningTimes;
    u8 iLostingTimes;
};
static_assert(sizeof(CardBattleInfoMsg) == 4);

using CardBattleCloth = std::array<i32, 6>;  // a CardDT for each place, or 0

struct CardBattleEnemyPoolDT {
    i64 iId;
    i32 ServerId;  // a ServerInforDT
    CardBattleCloth ClothPoolDtList;
    Written<28> PlayerName;
};
static_assert(sizeof(CardBattleEnemyPoolDT) == 64);

// On some days all players fight with heroes that fall to them by chance. First they line them up, and later
// they challenge others who have done so.
class CardBattlePool : public Pool {
public:
    CardBattlePool();

    CardBattleState f_GetState() const;
    static std::vector<int> f_GetWeekdays();  // 0 is Sunday
    // When either part of today begins and ends, in Unix seconds.
    struct Window {
        std::int64_t begin, end;
    };
    static Window f_GetApplyTime();
    static Window f_GetBattleTime();

    DailyQuery f_CardBattleInit{CS_CrossCardBattleInfor, CreateSocketBuf(0)};
    const CardBattleInfoMsg& m_Info() const { return info_; }

    const std::vector<int>& m_Team() const { return team_; }  // the heroes, each a CardDT
    void f_RefreshCardTeam(SocketCallbackDT callbacks);
    const CardBattleCloth& DefClothList() const { return defence_; }
    // The same heroes in the order in which they attack. Nobody else knows it.
    CardBattleCloth AtkClothList{};
    void f_SetDefClothArray(const CardBattleCloth& cloth, SocketCallbackDT callbacks);

    void f_RefreshEnemyList(SocketCallbackDT callbacks);
    const std::vector<CardBattleEnemyPoolDT>& EnemyList() const { return enemies_; }
    CrossFight m_Fight{eFight_CardBattle, CS_CrossCardBattle, SC_CrossCardBattleResult};
    void f_ChallengeEnemy(const CardBattleEnemyPoolDT& enemy, SocketCallbackDT callbacks) {
        m_Fight.f_Start(CreateSocketBuf(enemy.iId), std::move(callbacks));
    }

    // When he may do each of these again, in Unix seconds.
    int m_NextRefreshTeam = 0, m_NextSetDefCloth = 0, m_NextRefreshEnemy = 0;

private:
    static Window windowOf(GameParamDT time);

    CardBattleInfoMsg info_{};
    OfToday<bool> isOfToday_;
    std::vector<int> team_;
    CardBattleCloth defence_{};
    std::vector<CardBattleEnemyPoolDT> enemies_;
};

namespace DataPool {
inline PoolRef<CardBattlePool> m_CardBattlePool;
}
