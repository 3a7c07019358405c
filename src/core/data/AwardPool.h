#pragma once
#include <array>
#include <map>
#include <set>

#include "core/data/BaseDataPool.h"
#include "core/data/Reddot.h"
#include "core/data/ResourceCommonDT.h"
#include "core/data/RuntimeValues.h"
#include "tables/RowRef.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot CardBagNewGoods = "CardBagNewGoods";
inline constexpr Reddot EquipBagNewGoods = "EquipBagNewGoods";
inline constexpr Reddot GoodsBagNewGoods = "GoodsBagNewGoods";
inline constexpr Reddot AwakenBagNewGoods = "AwakenBagNewGoods";
inline constexpr Reddot TreasureBagNewGoods = "TreasureBagNewGoods";
inline constexpr Reddot CardFragmentBagNewGoods = "CardFragmentBagNewGoods";
inline constexpr Reddot EquipFragmentBagNewGoods = "EquipFragmentBagNewGoods";
inline constexpr Reddot TreasureFragmentBagNewGoods = "TreasureFragmentBagNewGoods";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_CdkeyAward = 10016,
    CS_AwardCenterRecvAll = 10018,
    CS_AwardCenter = 10019,
    CS_AwardCenterRecv = 10020,
    SC_RandAward = 30018,
    SC_AwardCenter = 30019,
    SC_AwardCenterRemove = 30020,
    SC_AwardCenterRcvAll = 30025,
};

struct AwardCentreDT;

// An award that waits in the award centre until the player takes it: a compensation, the prize for a rank.
struct AwardPoolDT {
    i64 iId;
    u8 m_CenterAwardType;
    std::array<i32, 2> m_Param;  // for the texts
    std::array<ResourceAwardMsg, 4> m_Goods;

    RowRef<AwardCentreDT> m_AwardCenterDT() const;  // the texts that say what it is for
};
static_assert(sizeof(AwardPoolDT) == 53);

// What the server has given the player for one of these.
enum EM_AwardSource {
    eAward_Dungeon = 1,
    eAward_Sweep,  // one for each fight, for the dungeon
    eAward_Lottery,
    eAward_UseItem,
    eAward_BattleFormation,
    eAward_Cdkey,
};

// All that the player gets: what waits in the award centre, what came for a fight or a gift code, and what
// came in while a page waited for its request.
class AwardPool : public BaseDataPool<AwardPoolDT> {
public:
    AwardPool();

    // The award centre. The server tells its awards one by one; `changed` hears of each, until another one
    // asks.
    void f_AwardCenter(Callback<> changed);
    void f_Get(std::int64_t id, SocketCallbackDT callbacks);
    void f_OneKeyRewardGet(SocketCallbackDT callbacks);

    void f_ExchangeCode(std::string_view code, SocketCallbackDT callbacks);

    const AwardList& f_GetAwardPoolDTByType(EM_AwardSource source) { return mDataDic[source]; }
    // Whoever asks for new ones does so first: the answer may come before them.
    void f_Forget(EM_AwardSource source) { mDataDic[source].clear(); }

    // What has come since the player's last deed. Its page shows that when the request has succeeded, or as
    // soon as it comes.
    AwardList m_GetLoginAward;
    void f_BeginDeed();
    bool f_ShowGains(Callback<> takeNext = nullptr);  // false when there is nothing yet
    void f_AnswerLost();                              // he is told what it has brought whenever that comes
    // The pools of the player's things say when there are more.
    static void f_AddAward(EM_ResourceType type, int tempId, int num) {
        if (num > 0 && RuntimeValues::m_curScene == EM_Scene::GameMain) f_Gain(type, tempId, num);
    }

private:
    static void f_Gain(EM_ResourceType type, int tempId, int num);
    void f_Celebrate();
    void f_CelebrateLate();
    void f_OneKeyAward(std::span<const ResourceAwardMsg> awards);

    std::map<int, AwardList> mDataDic;
    Callback<> ShowAward;
    std::set<std::int64_t> untold_;  // since the last login
    double expectedUntil_ = 0;       // what the last deed has brought
};

namespace DataPool {
inline PoolRef<AwardPool> m_AwardPool;
}
