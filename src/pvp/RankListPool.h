#pragma once
#include <array>
#include <map>
#include <optional>

#include "core/data/PagedList.h"
#include "core/data/PoolRef.h"
#include "core/data/Written.h"

enum : int {
    CS_RankerUserPower = 15040,
    CS_RankerLegionPower = 15041,
    CS_RankerUserLevel = 15042,
    CS_UserPowerPraise = 15043,
    CS_RankerUserDungeonStars = 15044,
    RC_LegionPowerInfo = 43006,
    RC_RankerUserPower = 46000,
    RC_RankerLegionPower = 46001,
    RC_RankerUserPowerSelf = 46002,
    RC_RankerLegionPowerSelf = 46003,
    RC_RankerUserDungeonStar = 46004,
    RC_RankerUserDungeonStarSelf = 46005,
    RC_RankerUserLevel = 46006,
    RC_RankerUserLevelSelf = 46007,
};

// The rankings, in the order of their tabs. The last two are those of ArenaPool and RunningManPool.
enum class RankListType { Power, Legion, Level, Duplicate, Arena, RunningMan };

// A player in a ranking, or a guild. GeneralPlayerPool knows more of him, f_GetLegionPowerInfo of it.
struct RankListPoolDT {
    std::int64_t iId;
    int m_Rank;               // 0: none
    int m_PraiseTimes = 0;    // how often others have praised him
    int m_iCurChapterId = 0;  // of the main line, as far as he has come
};

struct LegionPowerInfoMsg {
    i64 legionId;
    u8 lv;
    i64 legionPower;
    u8 iconId;
    Written<20> szLegionName;
    i64 chiefId;
    u8 uChiefFrameId;
    u8 uChiefVipLv;
    i32 chiefSex;
    i32 chiefLv;
    i32 chiefPower;
    Written<28> chiefName;
};
static_assert(sizeof(LegionPowerInfoMsg) == 88);

// The best players by power, level and stars of the main line, and the strongest guilds. They change at each
// full hour.
class RankListPool : public Pool {
public:
    RankListPool();

    // The first page, or one more.
    void f_ExecuteAfterRankList(RankListType type, bool first, SocketCallbackDT callbacks) {
        pages(type)(first, std::move(callbacks));
    }
    const std::vector<RankListPoolDT>& f_GetRankList(RankListType type) { return pages(type).rows; }
    // The player himself, or his guild; nothing until the server has told.
    const std::optional<RankListPoolDT>& f_GetSelfPoolDt(RankListType type) { return self(type); }
    std::int64_t m_SelfLegionPower() const { return selfLegionPower_; }
    const LegionPowerInfoMsg* f_GetLegionPowerInfo(std::int64_t legionId) const;

    // Anybody may praise another player once a day, and is thanked in sycee.
    static constexpr int PraiseAwardSyceeNum = 5;
    void f_PowerPraise(std::int64_t userId, SocketCallbackDT callbacks);
    bool AlreadyPraise() const { return selfPraiseTimes_ > 0; }

private:
    using Pages = PagedList<RankListPoolDT>;
    Pages& pages(RankListType type) { return pages_.at(static_cast<std::size_t>(type)); }
    std::optional<RankListPoolDT>& self(RankListType type) {
        return self_.at(static_cast<std::size_t>(type));
    }
    void save(RankListType type, const RankListPoolDT& row);

    std::array<Pages, 4> pages_;
    std::array<std::optional<RankListPoolDT>, 4> self_;
    std::map<std::int64_t, LegionPowerInfoMsg> legions_;
    std::int64_t selfLegionPower_ = 0;
    int selfPraiseTimes_ = 0;  // today
};

namespace DataPool {
inline PoolRef<RankListPool> m_RankListPool;
}
