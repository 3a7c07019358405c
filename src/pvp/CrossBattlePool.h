#pragma once
#include <map>

#include "core/data/DailyQuery.h"
#include "core/data/OfToday.h"
#include "core/data/PagedList.h"
#include "core/data/PoolRef.h"
#include "core/data/Written.h"
#include "pvp/CrossFight.h"
#include "shop/RechargePool.h"
#include "tables/GeneralTables.h"
#include "tables/PvpTables.h"

struct CrossBattleInfoMsg {
    u8 iZone;
    u8 iCrossLv;        // his title
    u8 iCrossIntegral;  // stars in it
    i16 iLeftTimes;
    i16 iBuyTimes;     // bought today
    u8 iWinningTimes;  // in a row
};
static_assert(sizeof(CrossBattleInfoMsg) == 8);

struct CrossPlayerMsg {
    i32 iTempId;
    u8 uFrameId;
    u8 uVipLv;
    i16 lv;
    i32 power;
    Written<28> szRoleName;
};
static_assert(sizeof(CrossPlayerMsg) == 40);

struct CrossEnemy {
    std::int64_t iId;
    int m_ServerId;  // a ServerInforDT
    int m_CardId;    // from 100 on a hero, below a head
    int m_FrameId;
    int m_Power;
    int m_level;
    std::string m_PlayerName;
};

struct CrossRankPoolDT {
    int m_Rank;
    int m_TitleId;
    int m_ServerId;
    std::int64_t m_PlayerPower;
    std::string m_PlayerName;
    std::int64_t m_ChaosScore = 0;  // of the chaos battle alone
};

// Fights against players of other servers. Those of a like power make up a zone with its own ranking. Wins
// bring score, more of it when they follow each other, and stars, which make titles.
class CrossBattlePool : public Pool {
public:
    DailyQuery f_BattleInit;  // asks how he stands
    const CrossBattleInfoMsg& m_Info() const { return info_; }
    bool f_IsKnown() const { return info_.iZone > 0; }  // whether the server has told that yet
    virtual bool f_IsHour() const { return true; }      // whether they fight at this time of the day
    // Null only without their tables.
    RowRef<CrossServerBattleZoneDT> ZoneTemplate() const;
    RowRef<CrossServerBattleTitleDT> TitleTemplate() const;
    int f_GetTitleAward() const;  // score that his title brings each day
    std::string_view f_GetTitleName(int id) const;
    std::string_view f_GetZoneName(int id) const;
    // As the ranking calls a server.
    std::string_view f_GetServerName(int serverId) const;

    void f_MatchBattle(SocketCallbackDT callbacks);
    std::optional<CrossEnemy> EnemyInfo;  // nothing until the server has found one
    CrossFight m_Fight;
    int ResultScore() const { return m_Fight.m_IsWin.value_or(false) ? winScore_ : loseScore_; }

    int BattleBuyTimesLimit() const;  // a day
    int f_GetTimesForSale() const { return BattleBuyTimesLimit() - m_Info().iBuyTimes; }
    int f_GetBuyCost(int times) const;
    void f_BuyTimes(int times, SocketCallbackDT callbacks);

    std::map<int, PagedList<CrossRankPoolDT>> RankDict;   // by zone
    void f_RankListSelf(SocketCallbackDT callbacks);      // asks for his own place
    std::optional<CrossRankPoolDT> SelfRankInfo() const;  // nothing until the server has told

protected:
    struct Rules {
        FightType fight;
        int gameParam;
        EM_VipPrivilege buyTimes;
        const Table<CrossServerBattleZoneDT>& zones;
        const Table<CrossServerBattleTitleDT>& titles;
        const Table<CrossServerBattleAwardDT>& awards;
        std::string_view ServerInforDT::*serverName;
        std::string_view timesUpdate;
        PagedList<CrossRankPoolDT>::IsOld isOldRank;
        // Both servers' commands for the same things.
        int CS_Infor, CS_Battle, CS_BuyTims, CS_Rank, CS_RankSelf;
        int SC_Infor, SC_Result;
    };
    explicit CrossBattlePool(const Rules& rules);

    void f_Meet(std::int64_t id, int server, const CrossPlayerMsg& enemy);
    template <class RankMsg>
    void f_HearRank(int iRankCommand, int iSelfCommand) {
        auto& server = GameSocket::GetInstance();
        server.f_AddListener(iRankCommand, this, [this](int zone, std::span<const RankMsg> players) {
            const auto known = RankDict.find(zone);
            if (known == RankDict.end())
                return logWarning("Máy chủ gửi dữ liệu từ các khu vực không tồn tại，zoneId:{}", zone);
            for (const RankMsg& player : players)
                known->second.f_Save(CrossRankPoolDT(player), &CrossRankPoolDT::m_Rank);
        });
        server.f_AddListener(iSelfCommand, this, [this](const RankMsg& self) { selfRank_ = self; });
    }

private:
    void onInfo(const CrossBattleInfoMsg& info);

    Rules rules_;
    DailyQuery askSelf_;
    CrossBattleInfoMsg info_{};
    OfToday<bool> isOfToday_;
    int winScore_ = 0, loseScore_ = 0;  // of the last fight, won or lost
    std::optional<CrossRankPoolDT> selfRank_;
};
