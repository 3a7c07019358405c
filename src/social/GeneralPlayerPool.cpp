/*
 * Keeps one record for each player the client hears of, and answers those who ask about one. A
 * question goes through f_ReadInfor, which calls back at once if enough is known, and otherwise
 * may queue a Reader and send CR_UserExtra. News comes in through the listeners or f_AddPlayer and
 * ends in save, which stores the record and then wakes the readers it satisfies. For the player
 * himself f_GetPlayer puts the record together from the other pools instead of asking the server.
 */
#include "social/GeneralPlayerPool.h"

#include "core/data/GameConst.h"
#include "core/data/UserData.h"
#include "core/net/ChatSocket.h"
#include "dungeon/DungeonPool.h"
#include "guild/LegionInfor.h"
#include "heroes/CardPool.h"
#include "heroes/FashionableDressPool.h"
#include "heroes/TeamPool.h"
#include "tables/HeroTables.h"

// For others uSex decides: 0 and 1 pick the two standard cards, and another value is itself the id
// of a dress, so 57 gives 57. The player's own record gives PlayerRoleId whatever he wears.
int BasePlayerPoolDT::m_CardId() const {
    if (m_eReadPlayerStep == eReadPlayer_None) return 0;
    if (iId == DataPool::m_UserData->m_iUserId) return GameConst::PlayerRoleId;
    switch (m_UserView.uSex) {
        case 0:
            return GameConst::ManCardId;
        case 1:
            return GameConst::WomanCardId;
        default:
            return m_UserView.uSex;
    }
}

GeneralPlayerPool::GeneralPlayerPool() {
    auto& server = ChatSocket::GetInstance();
    server.f_AddListener(RC_UserView, this,
                         [this](const PlayerViewMsg& player) { f_AddPlayer(player.id, player.m_UserView); });
    server.f_AddListener(RC_UserExtra, this, [this](const PlayerExtraMsg& player) {
        f_AddPlayer(player.id, player.m_UserExtra);
    });
    server.f_AddListener(RC_UserName, this, [this](i64 id, const Written<28>& name) {
        // A new name for somebody unknown is dropped, since the rest of his record would be blank.
        if (!f_GetForId(id)) return;
        auto player = get(id);
        player.m_UserView.m_szName = name;
        save(player);
    });
}

void GeneralPlayerPool::f_ReadInfor(std::int64_t iId, EM_ReadPlayerStep step,
                                    Callback<const BasePlayerPoolDT&> callback) {
    const auto* known = f_GetForId(iId);
    if (known && known->m_eReadPlayerStep >= step) return void(callback(*known));
    const int start = ChatSocket::GetInstance().f_GetStarts();  // the answer may be lost with the connection
    // A question that is still out covers an equal or smaller one: a pending Extend1 (1) serves
    // Base (0), but not the reverse. One sent on an earlier connection doesn't count, so it is
    // asked again.
    const bool isAsked = std::ranges::any_of(readers_, [=](const Reader& reader) {
        return reader.iId == iId && reader.step >= step && reader.start == start;
    });
    // The reader that causes the sending is kept even without a callback, because its entry stops
    // the next call from asking again. While a question is out, callers without a callback add
    // nothing, so redrawing a list doesn't lengthen the queue.
    if (callback || !isAsked) readers_.push_back({iId, step, std::move(callback), isAsked ? -1 : start});
    if (!isAsked) ChatSocket::GetInstance().f_SendBuf(CR_UserExtra, CreateSocketBuf(iId, step));
}

std::string GeneralPlayerPool::f_GetName(std::int64_t iId) {
    const auto& self = *DataPool::m_UserData;
    if (iId == self.m_iUserId) return self.m_szRoleName;
    return std::string(f_GetPlayer(iId, eReadPlayer_Base).m_UserView.m_szName);
}

BasePlayerPoolDT GeneralPlayerPool::f_GetPlayer(std::int64_t iId, EM_ReadPlayerStep step) {
    // This must come before f_ReadInfor, which then finds the own record at Extend1 and sends
    // nothing. Id 0 is not asked for and gives a blank record.
    if (iId == DataPool::m_UserData->m_iUserId) f_SelfPlayerInfoDispose();
    if (iId) f_ReadInfor(iId, step, nullptr);
    return get(iId);
}

bool GeneralPlayerPool::f_Knows(std::int64_t iId) const {
    return iId == DataPool::m_UserData->m_iUserId || f_GetForId(iId);
}

// The servers tell others how he looks, and not himself.
void GeneralPlayerPool::f_SelfPlayerInfoDispose() {
    const auto& self = *DataPool::m_UserData;
    const auto* role = DataPool::m_CardPool->mRolePoolDt();
    const auto* dress = role ? DataPool::m_FanshionableDressPool->f_GetWorn(role->iId) : nullptr;
    auto player = get(self.m_iUserId);
    // Without a dress, uSex falls back to the parity of the main card, 0 or 1, which m_CardId
    // reads as man or woman.
    player.m_UserView = {
        {dress ? int{dress->m_iTempId} : self.f_GetProperty(eUserAttr_MainCard) % 2},
        {static_cast<std::uint8_t>(role && role->m_CardDT() ? role->m_CardDT()->iImportant : 0)},
        {static_cast<std::uint8_t>(self.f_GetVipLv())},
        {0},
        self.m_szRoleName};
    player.m_UserExtra = {{static_cast<std::int16_t>(self.f_GetProperty(eUserAttr_Level))},
                          {DataPool::m_TeamPool->f_GetTotalBattlePower()},
                          {0},
                          {DataPool::m_DungeonPool->f_GetMaxStraNum(eFight_DungeonMain)},
                          DataPool::m_LegionInfor->m_szLegionName()};
    player.m_eReadPlayerStep = eReadPlayer_Extend1;
    save(player);
}

void GeneralPlayerPool::f_AddPlayer(std::int64_t iId, const UserViewMsg& view) {
    auto player = get(iId);
    player.m_UserView = view;
    // A view that arrives after the extra data must not lower the step: max(1, 0) stays 1.
    player.m_eReadPlayerStep = std::max(player.m_eReadPlayerStep, eReadPlayer_Base);
    save(player);
}

void GeneralPlayerPool::f_AddPlayer(std::int64_t iId, const UserExtraMsg& extra) {
    auto player = get(iId);
    player.m_UserExtra = extra;
    player.m_eReadPlayerStep = eReadPlayer_Extend1;
    save(player);
}

BasePlayerPoolDT GeneralPlayerPool::get(std::int64_t iId) const {
    const auto* known = f_GetForId(iId);
    // The blank record has step None and is not stored, so asking about a stranger doesn't make
    // him known.
    return known ? *known : BasePlayerPoolDT{{iId}, {}};
}

void GeneralPlayerPool::save(const BasePlayerPoolDT& player) {
    f_Save(player);
    const auto isAnswered = [&](const Reader& reader) {
        return reader.iId == player.iId && reader.step <= player.m_eReadPlayerStep;
    };
    // Readers who need more than has come stay in front, in their order. The others are copied out
    // and erased before the first callback runs, because a callback may call f_ReadInfor and so
    // change readers_.
    const auto answered = std::ranges::stable_partition(readers_, std::not_fn(isAnswered));
    const std::vector<Reader> told(answered.begin(), answered.end());
    readers_.erase(answered.begin(), readers_.end());
    for (const auto& reader : told)
        guarded("who asked for a player", [&] { reader.callback(*f_GetForId(player.iId)); });
}

const PoolOf generalPlayerPool(DataPool::m_GeneralPlayerPool);
