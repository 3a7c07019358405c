#pragma once
#include <deque>
#include <map>
#include <optional>
#include <set>

#include "activities/HalfDiscountPool.h"
#include "core/data/DailyQuery.h"
#include "core/data/Reddot.h"
#include "heroes/TeamPool.h"
#include "tables/TaskTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot SevenDayTask = "SevenDayTask";
// One for each day.
inline constexpr std::array<Reddot, 7> SevenDayNumPage{"SevenDay1", "SevenDay2", "SevenDay3", "SevenDay4",
                                                       "SevenDay5", "SevenDay6", "SevenDay7"};
}  // namespace EM_ReddotMsgType

enum : int {
    CS_SevenDayTaskInfo = 13600,
    CS_SevenDayTaskAward = 13601,
    CS_SevenDayAchieve = 13602,
    CS_OpenServTime = 13607,
    SC_SevenDayTaskInfo = 33600,
    SC_SevenDayTaskAward = 33601,
    SC_OpenServTime = 33607,
};

// What a task of the carnival is about: the itype of its row.
enum EM_SevenDayTaskType : std::uint8_t {
    eSevenDay_Login = 1,
    eSevenDay_Days_Recharge_X,
    eSevenDay_Lv_X,
    eSevenDay_FightPower_X,
    eSevenDay_MainPve_X,
    eSevenDay_Battle_X_Card,
    eSevenDay_Battle_X_Card_Q_X,
    eSevenDay_Battle_X_CardWear_Q_X,
    eSevenDay_Battle_X_WearEquip_X,
    eSevenDay_Battle_X_WearRefine_X,
    eSevenDay_Battle_X_MagicStren_X,
    eSevenDay_Battle_X_MagicRefine_X,
    eSevenDay_WearEquip_Refine_X,
    eSevenDay_FightGeneral_Draw_X,
    eSevenDay_GodGeneral_Draw_X,
    eSevenDay_Arena_Rank_X,
    eSevenDay_Card_Fit_X,
    eSevenDay_Card_DiamondFit_X,
    eSevenDay_Magic_Synthesis_X,
    eSevenDay_Magic_Synthesis_Q_X,
    eSevenDay_Through_Rank_X,
    eSevenDay_Through_Reset_X,
    eSevenDay_Through_Star_X,
    eSevenDay_Retain24,
    eSevenDay_Legion_Make,
    eSevenDay_Legion_Publicity_H,
    eSevenDay_Legion_Publicity_M,
    eSevenDay_Legion_Publicity_L,
    eSevenDay_FightGeneral_Shop_Refresh_X,
    eSevenDay_FightGeneral_Shop_Buy_X,
    eSevenDay_Arena_Shop_Consume_X,
    eSevenDay_Rebels_Shop_Consume_X,
    eSevenDay_God_Shop_Consume_X,
    eSevenDay_Shop_Sycee_Consume_X,
    eSevenDay_MainCard_Advanced_X,
    eSevenDay_LifStar_X,
    eSevenDay_LifStar_Max,
    eSevenDay_Crusade_Buy,
    eSevenDay_Rebels_Dam_Max,
    eSevenDay_Rebels_Exploits_X,
    eSevenDay_Patrol_H_X,
    eSevenDay_Patrol_X,
    eSevenDay_Magic_Refine_Max,
    eSevenDay_ThroughShop_Consume_X,
    eSevenDay_Recharge_X,
    eSevenDay_Treasure_Grab_X,
    eSevenDay_MainPve_Win_X,
    eSevenDay_Arena_Win_X,
    eSevenDay_ElitePve_Fight_X,
    eSevenDay_Retain50,
    eSevenDay_Retain51,
    eSevenDay_High_CardDraw10_X,
    eSevenDay_PluginLv_X,
    eSevenDay_BattleCard_Advance_X,
    eSevenDay_SendEngery_X,
    eSevenDay_Rebels_Attack_X,
    eSevenDay_MainPve_Star_X,
    eSevenDay_ElitePve_Clearance_X,
    eSevenDay_ElitePve_Star_X,
    eSevenDay_Rebels_Beat_X,
    eSevenDay_AllServ_Welfare_X,
    eSevenDay_Login_Count,
    eSevenDay_Retain63,
    eSevenDay_MonthCard,
    eSevenDay_Treasure_Syn_Purple,
    eSevenDay_Treasure_Syn_Orange,
};

// How far a lineup is in a task; nothing for those that aren't about it.
std::optional<int> f_GetProgress(const SevenActivityTaskDT& task, const TeamCount& team);

// The carnival of a new server: seven days, each with tasks and goods of its own. What was reached in time
// can be collected for three days more.
class SevenActivityTaskPool : public OfferPool<SevenActivityTaskDT> {
public:
    static constexpr int kLifelongCard = 1103;  // the task for it; the other one is for the month card

    SevenActivityTaskPool();

    DailyQuery f_GetOpenTime{CS_OpenServTime, CreateSocketBuf(1)};  // when the server opened
    void f_GetTaskInfo(SocketCallbackDT callbacks = {});
    void f_GetSevenAward(const SevenActivityTaskDT& task, SocketCallbackDT callbacks);
    HalfDiscountPool m_HalfDiscountPool;

    // Which day it is, from 1; each begins at the hour when the server opened. And the ends, in Unix seconds.
    static int CreateDayNum();
    static i32 f_GetEnd();
    static i32 f_GetAwardEnd();

    bool f_IsOpen(const SevenActivityTaskDT& task) const override { return task.iDayNum <= CreateDayNum(); }
    struct Progress {
        int current;
        int target;
    };
    Progress f_GetProgress(const SevenActivityTaskDT& task) const;
    static int f_GetTarget(const SevenActivityTaskDT& task) {
        return task.iCondition2 ? task.iCondition2 : task.iCondition1;
    }
    static bool f_IsRank(const SevenActivityTaskDT& task);  // which is the better the less it is
    static bool f_IsReached(const SevenActivityTaskDT& task, int current);
    // Whether what the player does from now on counts for it.
    static bool f_StillCounts(const SevenActivityTaskDT& task);

    // Tells the server which tasks are finished, of those that only the client can measure.
    void _LoadDate();

private:
    void f_CheckRedPoint() const override;
    bool f_IsEarned(const SevenActivityTaskDT& task) const override { return finished_.contains(task.iId); }
    template <class F>
    void f_Report(F which);
    void f_ReportNext();
    void f_FollowClock();

    std::map<int, int> m_taskInfo;  // what the server has counted, by type
    std::set<int> finished_;
    int day_ = 0;
    std::deque<int> reports_;  // one after the other, for an answer doesn't say which task it is about
};

namespace DataPool {
inline PoolRef<SevenActivityTaskPool> m_SevenActivityTaskPool;
}
