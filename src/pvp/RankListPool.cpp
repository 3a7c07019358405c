/*
 * Keeps four rankings, of players by power, level and dungeon stars and of guilds, as the server
 * sends them. A page request goes out through a PagedList, while the rows arrive separately
 * through listeners, which turn each message into RankListPoolDT rows and give them to save().
 * That drops a row whose player or guild hasn't been described, so descriptions must come before
 * the rows that need them. The player's own standing comes in messages of its own and is kept
 * apart from the pages.
 */
#include "pvp/RankListPool.h"

#include "core/data/UserData.h"
#include "core/data/Written.h"
#include "core/net/ChatSocket.h"
#include "social/GeneralPlayerPool.h"

struct RankerUserPowerMsg {
    i64 userId;
    i16 rank;
    i32 iPraiseNum;
};
// 8 + 2 + 4 bytes: the fields must follow each other without padding, since arriving bytes are
// read as this struct. With ordinary alignment it would take 16.
static_assert(sizeof(RankerUserPowerMsg) == 14);

struct RankerLegionPowerMsg {
    i64 legionId;
    i16 rank;
};
static_assert(sizeof(RankerLegionPowerMsg) == 10);

struct RankerUserDungeonStarMsg {
    i64 userId;
    i16 rank;
    i16 iCurChapterId;
};
static_assert(sizeof(RankerUserDungeonStarMsg) == 12);

struct RankerUserLevelMsg {
    i64 userId;
    i16 rank;
};
static_assert(sizeof(RankerUserLevelMsg) == 10);

struct RankerUserPowerSelfMsg {
    i64 iPower;
    i16 iRank;
    i32 iPraiseNum0;  // given today
    i32 iPraiseNum1;  // received
    Written<20> szLegionName;
};
// 8 + 2 + 4 + 4 + 20, so the name takes exactly 20 bytes.
static_assert(sizeof(RankerUserPowerSelfMsg) == 38);

struct RankerLegionPowerSelfMsg {
    i64 legionId;  // 0: he has no guild
    i16 rank;
    i64 iPower;
};
static_assert(sizeof(RankerLegionPowerSelfMsg) == 18);

struct RankerUserDungeonStarSelfMsg {
    i32 iStars;
    i16 iRank;
    i16 iCurChapterId;
};
static_assert(sizeof(RankerUserDungeonStarSelfMsg) == 8);

namespace {
using enum RankListType;

// Compares whole hours, not the time passed: 7199 and 7200 are in hours 1 and 2, so one second
// makes a list old, while 3600 and 7199 are both in hour 1.
bool isOfOtherHour(i32 told, i32 now, bool /*first*/) { return told / 3600 != now / 3600; }

// The command is captured by copy because the function outlives this call. The page number travels
// as a single byte.
PagedList<RankListPoolDT> pagesOf(int command) {
    constexpr int kPages = 5;
    return {kPages, isOfOtherHour, [command](int page, SocketCallbackDT callbacks) {
                f_Request(command, CreateSocketBuf(static_cast<std::uint8_t>(page)), std::move(callbacks));
            }};
}

std::int64_t myId() { return DataPool::m_UserData->m_iUserId; }
}  // namespace

// The lists must stand in the order of RankListType, whose values index them: Power 0, Legion 1,
// Level 2, Duplicate 3. Arena and RunningMan have no place here, and at() throws for them.
RankListPool::RankListPool()
    : pages_{pagesOf(CS_RankerUserPower), pagesOf(CS_RankerLegionPower), pagesOf(CS_RankerUserLevel),
             pagesOf(CS_RankerUserDungeonStars)} {
    // Each message begins with numbers that say nothing here.
    auto& server = ChatSocket::GetInstance();
    server.f_AddListener(RC_RankerUserPower, this,
                         [this](int, int, int, std::span<const RankerUserPowerMsg> players) {
                             for (const auto& [id, rank, praise] : players) save(Power, {id, rank, praise});
                         });
    server.f_AddListener(RC_RankerUserLevel, this,
                         [this](int, int, int, std::span<const RankerUserLevelMsg> players) {
                             for (const auto& [id, rank] : players) save(Level, {id, rank});
                         });
    server.f_AddListener(RC_RankerUserDungeonStar, this,
                         [this](int, int, int, std::span<const RankerUserDungeonStarMsg> players) {
                             // The 0 fills m_PraiseTimes, so that the chapter lands in the fourth
                             // field.
                             for (const auto& [id, rank, chapter] : players)
                                 save(Duplicate, {id, rank, 0, chapter});
                         });
    server.f_AddListener(RC_RankerLegionPower, this,
                         [this](int, int, std::span<const RankerLegionPowerMsg> legions) {
                             for (const auto& [id, rank] : legions) save(Legion, {id, rank});
                         });
    // save() looks for guilds in legions_, so this has to be heard before the ranking that names
    // the guild. A later message about the same guild replaces the earlier one.
    server.f_AddListener(RC_LegionPowerInfo, this, [this](const LegionPowerInfoMsg& info) {
        legions_[info.legionId] = info;
        auto& players = *DataPool::m_GeneralPlayerPool;
        if (!players.f_Knows(info.chiefId))  // nobody else may tell of him
            players.f_AddPlayer(
                info.chiefId,
                UserViewMsg{info.chiefSex, info.uChiefFrameId, info.uChiefVipLv, {}, info.chiefName});
    });

    // The message doesn't name the player, so his id is put in here. Praise given goes to
    // selfPraiseTimes_, which AlreadyPraise() reads; praise received goes into his row.
    server.f_AddListener(RC_RankerUserPowerSelf, this, [this](const RankerUserPowerSelfMsg& own) {
        selfPraiseTimes_ = own.iPraiseNum0;
        self(Power) = {myId(), own.iRank, own.iPraiseNum1};
    });
    server.f_AddListener(RC_RankerUserLevelSelf, this, [this](i16 rank) { self(Level) = {myId(), rank}; });
    server.f_AddListener(RC_RankerUserDungeonStarSelf, this, [this](const RankerUserDungeonStarSelfMsg& own) {
        self(Duplicate) = {myId(), own.iRank, 0, own.iCurChapterId};
    });
    server.f_AddListener(RC_RankerLegionPowerSelf, this, [this](const RankerLegionPowerSelfMsg& own) {
        selfLegionPower_ = own.iPower;
        // Emptied first, so that the row of a guild he has left doesn't stay when legionId is 0.
        self(Legion).reset();
        if (own.legionId) self(Legion) = {own.legionId, own.rank};
    });
}

// Those of whom the server hasn't told anything are left out.
void RankListPool::save(RankListType type, const RankListPoolDT& row) {
    // His own row is taken even if the check below then drops it from the page. Guild ids are left
    // out, as they could equal a player's id by chance.
    if (type != Legion && row.iId == myId()) self(type) = row;
    const bool isKnown =
        type == Legion ? legions_.contains(row.iId) : DataPool::m_GeneralPlayerPool->f_Knows(row.iId);
    if (!isKnown) return logWarning("the server ranks {}, whom it hasn't described", row.iId);
    pages(type).f_Save(row, &RankListPoolDT::iId);
}

// Null for a guild not yet described. The pointer stays valid, because a std::map doesn't move its
// entries and nothing here erases them.
const LegionPowerInfoMsg* RankListPool::f_GetLegionPowerInfo(std::int64_t legionId) const {
    const auto known = legions_.find(legionId);
    return known == legions_.end() ? nullptr : &known->second;
}

// After a refusal he may have praised somebody all the same, only unheard: the ranking tells it.
void RankListPool::f_PowerPraise(std::int64_t userId, SocketCallbackDT callbacks) {
    // Only a refusal discards the pages. selfPraiseTimes_ isn't touched here; it changes when the
    // server next sends the player's own standing.
    const Callback<int> refused(this, [this](int) { pages(Power).f_Forget(); });
    f_Request(CS_UserPowerPraise, CreateSocketBuf(userId), callbacks.f_After(nullptr, refused));
}

const PassedOn passedOn{CS_RankerUserPower, CS_RankerLegionPower, CS_RankerUserLevel,
                        CS_RankerUserDungeonStars, CS_UserPowerPraise};
const PoolOf rankListPool(DataPool::m_RankListPool);
