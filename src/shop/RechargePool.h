#pragma once
#include <cstdint>
#include <deque>
#include <span>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "core/data/PoolRef.h"
#include "core/net/GameSocket.h"

enum : int {
    CS_Recharge = 11101,
    CS_PaySDK = 11104,
    CS_RechargeCoin = 11109,
    CS_BuyCoinSDK = 11110,
    CS_RechargeTripleMoney = 11111,
    CS_RechargeLevelGift = 11112,
    CS_RechargeBattlePass = 11113,
    CS_RechargeScoreBattlePass = 11114,
    SC_RechargeHistory = 31100,
    SC_RechargeSuc = 31101,
    SC_UnsettledPay = 31104,
    SC_RechargeRecord = 31105,
};

struct DateTime;
struct PayResultDT;

// What a VIP level brings: the ids of VipPrivilegeDT.
enum EM_VipPrivilege {
    eVip_LvExp = 1,
    eVip_LootTreasure5Times,
    eVip_OpenSweep,
    eVip_LootTreasureOnkey,
    eVip_RefineOnekey,
    eVip_BattleTrebleSpeed,
    eVip_GeneralBag,
    eVip_TreasureBag,
    eVip_EquipUpstarOnkey,
    eVip_TreasureUpOnkey,
    eVip_EquipCritDoubleLv1,
    eVip_EquipCritDoubleLv2,
    eVip_AwakenShopRefresh,
    eVip_CallValuablesTimes,
    eVip_TollgateReset,
    eVip_ShopGodGeneralRefresh,
    eVip_BuyCrusadeToken,
    eVip_BuyOrangeTreasureBox,
    eVip_BuyOrangeEquipBox,
    eVip_BuyAdvancedExpStone,
    eVip_BuyVigorPill,
    eVip_BuyEnergyPill,
    eVip_BuyMoney,
    eVip_FamousGeneral,
    eVip_LegionDungeonBuyTimes,
    eVip_RunningManResetTimes,
    eVip_RunningManEliteBuyTimes,
    eVip_DungeonSkip,
    eVip_CrossServerBattleBuyTimes,
    eVip_CrusadeRebel,
    eVip_ChaosBattleBuyTimes,
    eVip_AFKBonus,
};

struct RechargeTimesMsg {
    i32 id;  // a PccaccyDT, or 0
    i32 times;
};
static_assert(sizeof(RechargeTimesMsg) == 8);

struct RechargeHistoryMsg {
    std::array<RechargeTimesMsg, 10> nodes;
};
static_assert(sizeof(RechargeHistoryMsg) == 80);

struct RechargeRecordMsg {
    i32 payId;
    i32 time;
    i32 ePayFromConfig;  // where the payId belongs: 0 PccaccyDT, 1 LevelGiftDT, 2 TripleMoneyDT, 3 a battle
                         // pass

    friend bool operator==(const RechargeRecordMsg&, const RechargeRecordMsg&) = default;
};
static_assert(sizeof(RechargeRecordMsg) == 12);

struct UnsettledPayMsg {
    i32 payId;
    Text<33> szSerial;  // the order
};
static_assert(sizeof(UnsettledPayMsg) == 37);

// What the player has paid for, and what his VIP level brings him.
class RechargePool : public Pool {
public:
    RechargePool();

    // The value of a privilege at a VIP level, or at the player's; 0 without it.
    int f_GetVipPriValue(EM_VipPrivilege vipPrivilegeType, int vipLv) const;
    int f_GetCurLvVipPriValue(EM_VipPrivilege vipPrivilegeType) const;
    // The first VIP level that has it.
    int f_GetVipLvLimit(EM_VipPrivilege vipPrivilegeType) const;
    int f_SweepVipLvLimit() const { return f_GetVipLvLimit(eVip_OpenSweep); }

    // How often the player has bought a recharge pack.
    int f_GetBuyTimes(int payId) const;

    // The sums of what he has paid: in all, from one time up to another, today, and on a day. And whether one
    // purchase alone was worth so much. These take each purchase for a recharge pack, and count its price:
    int f_GetAllRechageMoney() const;
    int f_GetAllRechageMoney(std::int64_t timeStart, std::int64_t timeEnd) const;
    int f_GetDayRechageMoneyMax(const DateTime& DayNum) const;
    bool f_GetIsSingleRecharge(int RechargeNum, std::int64_t timeStart, std::int64_t timeEnd) const;
    // These know gifts and battle passes too, and count what each is worth in the recharge activities. Once
    // the first days of a server are over, what was paid in them is left out of a time that began there.
    int f_GetAllRechageMoney_ZorFunc() const;
    int f_GetAllRechageMoney_ZorFunc(std::int64_t timeStart, std::int64_t timeEnd) const;
    int f_GetAllRechageMoneyToday() const;
    int f_GetDayRechageMoneyMax_ZorFunc(const DateTime& DayNum) const;
    bool f_GetIsSingleRecharge_ZorFunc(int RechargeNum, std::int64_t timeStart, std::int64_t timeEnd) const;

    bool f_GetMonthCard(int MonthCardid) const;
    int f_GetPayRecordCount() const { return static_cast<int>(payRecordList.size()); }

    // Each buys with pay coins. What it brings is told by the pools of those things.
    void RechargeCoin(int id, SocketCallbackDT callbacks);  // a PccaccyDT
    void BuyCoinSDK(SocketCallbackDT callbacks);
    void RechargeTripleMoney(int iIdEventTime, int id, SocketCallbackDT callbacks);
    void RechargeLevelGift(int iIdEventTime, int id, SocketCallbackDT callbacks);
    void RechargeBattlePass(int iIdEventTime, int idinfo, SocketCallbackDT callbacks);
    void RechargeScoreBattlePass(int iIdEventTime, int count, SocketCallbackDT callbacks);
    // These belong to the check of payments.
    void RechargeWhitelist(int id, SocketCallbackDT callbacks);
    void RechargeSDK(std::string_view orderId, SocketCallbackDT callbacks);

    // Payments that the server knows of and nobody has confirmed, for instance because the game ended too
    // soon. The player has them checked one after the other.
    const std::vector<UnsettledPayMsg>& UnsettledPayList() const { return unsettledPayList; }
    void f_StartProcessUnsettledPay();
    bool f_IsProcessing() const { return unsettledPayProcessing; }
    // Tells him how the check of one ended.
    void f_ProcessUnsettledPay(bool isConfirmed, const PayResultDT& pay);
    // What he reads about a payment that the server doesn't confirm.
    static std::string f_GetUnconfirmed(std::string_view orderId);

private:
    void f_OnRechargeRecord(std::span<const RechargeRecordMsg> records);
    void f_OnUnsettledPay(std::span<const UnsettledPayMsg> pays);
    void f_ProcessNextUnsettledPay(std::string_view orderId);

    std::unordered_map<int, int> buyTimes_;  // by pack
    std::vector<RechargeRecordMsg> payRecordList;
    std::deque<RechargeRecordMsg> untold_;  // of them, since the last login
    int login_ = 0;
    std::vector<UnsettledPayMsg> unsettledPayList;
    bool unsettledPayProcessing = false;
};

namespace DataPool {
inline PoolRef<RechargePool> m_RechargePool;
}
