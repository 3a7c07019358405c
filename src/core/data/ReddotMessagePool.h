#pragma once
#include <array>
#include <vector>

#include "core/data/PoolRef.h"
#include "engine/SceneObject.h"

// What can wait for the player behind a button.
enum class EM_ReddotMsgType {
    TaskPage_Daily,
    TaskPage_Achievement,
    EquipBag_Fragment,
    CardBag_Fragment,
    BattleForm_CanAct,
    NorAdmiralFree,
    GenAdmiralFree,
    ShopGiftBuy,
    FirstRecharge,
    ChatWordNewMsg,
    ChatLegionNewMsg,
    ChatTeamNewMsg,
    ChatPrivateNewMsg,
    FriendVigor,
    FriendApply,
    RunningManEliteLeftTimes,
    TreasureCanFix,
    DailyPve,
    LegendHavaTimes,
    UserSign,
    GrandSign,
    BanQuet,
    LuckySymbolFree,
    WealthMan,
    LoginGift,
    LoginGiftNewServ,
    MonthCardGet,
    RankGiftBuy,
    ActOpenServFund,
    ActOpenWelfare,
    OnlineAward,
    SkyFortune,
    CardBagNewGoods,
    EquipBagNewGoods,
    GoodsBagNewGoods,
    AwakenBagNewGoods,
    TreasureBagNewGoods,
    CardFragmentBagNewGoods,
    EquipFragmentBagNewGoods,
    TreasureFragmentBagNewGoods,
    LegionApplicantList,
    LegionChapetAward,
    LegionRedPacket,
    PatrolGetAward,
    RebelArmy,
    SevenDayTask,
    SevenDayNumPage1,
    SevenDayNumPage2,
    SevenDayNumPage3,
    SevenDayNumPage4,
    SevenDayNumPage5,
    SevenDayNumPage6,
    SevenDayNumPage7,
    SingleRecharge,
    MutiRecharge,
    RedPacketTask,
    RecruitGift,
    RedPacketExchange,
    TotalConst,
    NewYearSelling,
    MammonSendGifts,
    NewYearSign,
    TenSycee,
    VipGift,
    RebelArmyAward,
    WeekFund,
    TariningGetAward,
    TransmigrationTreasure,
    TacticalStdySkill,
    End,
};

// Counts what waits for the player, and tells the buttons that lead there, so that they can show a red dot.
class ReddotMessagePool : public Pool {
public:
    using Type = EM_ReddotMsgType;

    ReddotMessagePool();

    // Has a pool count what waits, by a function that sets the types which it is about. It is called again
    // whenever a pool that it reads has heard something, and each second, for time brings things as well.
    template <class Kind, class F>
    void f_Follow(Kind* pool, F count) {
        counters_.push_back({pool, {pool, count}, PoolSet().set()});
    }
    void f_Count(const PoolSet& news = PoolSet().set());

    void f_MsgAdd(Type type) { f_MsgSet(type, f_GetNum(type) + 1); }
    void f_MsgSubtract(Type type) { f_MsgSet(type, f_GetNum(type) - 1); }
    void f_MsgReset(Type type) { f_MsgSet(type, 0); }
    void f_MsgSet(Type type, int iNum);
    int f_GetNum(Type type) const { return _aNum[static_cast<int>(type)]; }
    // What has waited since the login, the latest first: the order for the buttons of a page.
    const std::vector<Type>& f_GetLatest() const { return _aLatest; }

    // The button is told the count, now and after each change, for as long as it exists. One that stands for
    // several types is told 99 when there is any, or 0.
    void f_Reg(std::vector<Type> types, Ref<SceneObject> obj, Callback<int> show);
    // Tells it again, where showing it depends on more than the count.
    void f_ForceUpdateUI(Type type);

private:
    struct Counter {
        Ref<const Pool> pool;
        Callback<> count;
        PoolSet reads;
    };
    struct ReddotObjDT {
        std::vector<Type> types;
        Ref<SceneObject> obj;
        Callback<int> show;
    };
    void f_UpdateUI(const ReddotObjDT& dot) const;

    std::array<int, static_cast<int>(Type::End)> _aNum{};
    std::vector<Type> _aLatest;
    std::vector<ReddotObjDT> _aData;
    std::vector<Counter> counters_;
    bool isCounting_ = false;  // what is as before isn't the latest again
};

namespace DataPool {
inline PoolRef<ReddotMessagePool> m_ReddotMessagePool;
}
