/*
 * Keeps what the server has told of the patrol lands of the player and his friends, and sends the
 * requests about them. A request reports its end through the callbacks, while the data itself
 * comes in through the listeners set up in the constructor, which store it and broadcast
 * UI_PATROLEVENT_UPDATE for lands, events and friends. The lands of a player have to be stored
 * before events for them can be. Repeated requests for events or friends are held back by the time
 * of the last one.
 */
#include "challenge/PatrolPool.h"

#include "core/Messages.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/net/ChatSocket.h"
#include "core/ui/SystemOpen.h"
#include "core/ui/UIMessageDef.h"
#include "framework/util/MessageBox.h"
#include "social/GeneralPlayerPool.h"
#include "tables/ChallengeTables.h"

namespace {
i32 serverTime() { return GameSocket::GetInstance().f_GetServerTime(); }
}  // namespace

PatrolPool::PatrolPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_PatrolInit, this, &PatrolPool::saveLands);
    server.f_AddListener(SC_PatrolEvent, this, &PatrolPool::saveEvents);
    server.f_AddListener(SC_PatrolChallengeRet, this, [this](i8 isWin) { m_bIsWin = isWin >= 1; });
    server.f_AddListener(SC_PatrolPacify, this, [this](int todayTimes) { m_iPacifyTimes = i32{todayTimes}; });
    server.f_AddListener(RC_FriendsPatrol, this, [this](int, int, std::span<const FriendPatrolMsg> friends) {
        friendsTold_ = serverTime();
        for (const auto& each : friends) {
            // Merges by user id, so a friend told of twice is kept once, with the latest figures.
            std::erase_if(friends_, [&](const auto& known) { return known.userId == each.userId; });
            friends_.push_back(each);
        }
        // Who needs help most comes first, and then who is there.
        std::ranges::stable_sort(friends_, {}, [](const FriendPatrolMsg& each) {
            // Tuples sort ascending, hence the minus signs: 2 riots (-2) come before none, an
            // offline time of 0 before any other, and 900 before 500. A friend whom the player
            // pool doesn't know counts as there.
            const auto* player = DataPool::m_GeneralPlayerPool->f_GetForId(each.userId);
            const i32 offline = player ? player->m_UserExtra.offlineTime : i32();
            return std::tuple(-each.riotNum, offline != 0, -offline);
        });
        uiMessages().f_Broadcast(UIMessageDef::UI_PATROLEVENT_UPDATE);
    });
    DataPool::m_ReddotMessagePool->f_Follow(this, &PatrolPool::f_CheckPatrolReddot);
}

const PatrolPoolDT* PatrolPool::m_SelfPatrolDt() const { return f_GetForId(DataPool::m_UserData->m_iUserId); }

const PatrolPoolDT* PatrolPool::f_GetForId(std::int64_t userId) const {
    const auto found = players_.find(userId);
    return found == players_.end() ? nullptr : &found->second;
}

void PatrolPool::f_PatrolInit(std::int64_t userId, SocketCallbackDT callbacks) {
    f_Request(CS_PatrolInit, CreateSocketBuf(userId), std::move(callbacks));
}

void PatrolPool::f_PatrolChallenge(int landId, SocketCallbackDT callbacks) {
    // Cleared before sending, so that the result of an earlier fight can't be taken for this one.
    m_bIsWin.reset();
    RuntimeValues::m_CurBattleConfig.f_UpdateInfo(eFight_Patrol, 0, landId, 0);
    f_Request(CS_PatrolChallenge, CreateSocketBuf(landId), std::move(callbacks));
}

void PatrolPool::f_PatrolBegin(int landId, int cardId, int patrolTypeId, SocketCallbackDT callbacks) {
    f_Request(CS_PatrolBegin, CreateSocketBuf(landId, cardId, patrolTypeId), std::move(callbacks));
}

void PatrolPool::f_PatrolAward(int landId, SocketCallbackDT callbacks) {
    f_Request(CS_PatrolAward, CreateSocketBuf(landId), std::move(callbacks));
}

void PatrolPool::f_PatrolUpgrade(int landId, SocketCallbackDT callbacks) {
    f_Request(CS_PatrolUpgrade, CreateSocketBuf(landId), std::move(callbacks));
}

void PatrolPool::f_PatrolPacify(std::int64_t friendId, int landId, SocketCallbackDT callbacks) {
    f_Request(CS_PatrolPacify, CreateSocketBuf(friendId, landId), std::move(callbacks));
}

void PatrolPool::f_RequestEventByServer(const PatrolPoolDT& owner, const PatrolLandNode& land,
                                        SocketCallbackDT callbacks) {
    // A new entry starts with time 0, so the first request goes out. Asked at 100, a call at 101
    // reports success at once and one at 102 asks again; success may thus be heard while the
    // earlier answer is still on its way.
    auto& asked = eventsAsked_[{owner.iId, land.landId}].time;
    if (serverTime() - asked <= 1) {
        callbacks.m_zqCallbackSuc();
        return;
    }
    asked = serverTime();
    f_Request(CS_PatrolEvent,
              CreateSocketBuf(keyOf(owner), land.landId, static_cast<std::uint8_t>(land.m_EventList.size())),
              std::move(callbacks));
}

void PatrolPool::f_PatrolEventEx(SocketCallbackDT callbacks) {
    // The body is 0 for the player himself, then one byte per land in list order: lands holding 3,
    // 0 and 5 events give 0, 3, 0, 5.
    CreateSocketBuf body(std::int64_t{0});
    if (const auto* own = m_SelfPatrolDt())
        for (const auto& land : own->m_PatrolLands)
            body.f_Add(static_cast<std::uint8_t>(land.m_EventList.size()));
    f_Request(CS_PatrolEventEx, body, std::move(callbacks));
}

void PatrolPool::f_PatrolingCheckTime(const PatrolPoolDT& owner, const PatrolLandNode& land) {
    if (!land.m_iEndTime()) return;
    const i32 left = land.m_iEndTime() - serverTime();
    // Something happens whenever this comes to an end, counted back from the end of the patrol.
    const int interval = std::max(land.m_PatrolTypeTemplate()->iEventCD * 60, 1);
    // Rounded up, so that the number drops just when an interval ends. With iEventCD 10 the
    // interval is 600 seconds: 1201 left give 3, 1200 give 2, and 0 is reached only at the end.
    const int intervalsLeft = (i32{std::max<int>(left, 0)} + interval - 1) / interval;
    auto& asked = eventsAsked_[{owner.iId, land.landId}];
    // Only a changed number leads to a request, however often a page calls. The stored number
    // starts at 0, so a patrol still under way is asked about on the first call.
    if (std::exchange(asked.intervalsLeft, intervalsLeft) == intervalsLeft) return;
    f_RequestEventByServer(owner, land);
    if (!intervalsLeft) f_PatrolInit(keyOf(owner), {});  // whether the hero is back
}

void PatrolPool::f_RequestPatrolFriendInfo(SocketCallbackDT callbacks) {
    constexpr int kFresh = 8;
    // Told at 100, the list serves until 108. A negative difference, when the clock reads earlier
    // than that, counts as stale.
    if (const int since = serverTime() - friendsTold_; 0 <= since && since <= kFresh) {
        callbacks.m_zqCallbackSuc();
        return;
    }
    // The listener only merges, so friends who are gone would linger without this.
    friends_.clear();
    ChatSocket::GetInstance().f_Request(CR_FriendsPatrol, {}, std::move(callbacks),
                                        GameSocket::GetInstance());
}

void PatrolPool::f_InitReddotData(SocketCallbackDT callbacks) {
    if (f_GetIsOpensystem(EM_SysOpenLevel::PatrolLevel)) return f_PatrolInit(0, std::move(callbacks));
    callbacks.m_zqCallbackSuc();
}

void PatrolPool::f_CheckPatrolReddot() const {
    const auto* own = f_GetIsOpensystem(EM_SysOpenLevel::PatrolLevel) ? m_SelfPatrolDt() : nullptr;
    // A patrol whose end has passed counts as well, even if the server hasn't yet told of its new
    // state.
    const auto isOver = [](const PatrolLandNode& land) {
        return land.m_State == PatrolLandState::GetAward ||
               (land.m_iEndTime() && land.m_iEndTime() < serverTime());
    };
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::PatrolGetAward,
                                            own && std::ranges::any_of(own->m_PatrolLands, isOver));
}

void PatrolPool::saveLands(i64 ownerId, std::span<const PatrolLandMsg> lands) {
    auto& owner = players_.try_emplace(ownerId, PatrolPoolDT{ownerId, {}}).first->second;
    auto& known = owner.m_PatrolLands;
    // Filled from the table once; later answers change the nodes in place, so references to lands
    // stay valid.
    if (known.empty())
        for (const auto& land : tables::m_PatrolLandSC.f_GetAll()) known.emplace_back(land);
    for (const auto& info : lands) {
        const auto land = std::ranges::find(known, info.landId, &PatrolLandNode::landId);
        if (land == known.end()) {
            MessageBox::ASSERT("Cập nhật dữ liệu tuần tra không tồn tại ,LandId:{}", info.landId);
            continue;
        }
        // Remembered before the update, to catch the moment when a patrol ends and fetch its last
        // events.
        const bool wasThere = land->m_State == PatrolLandState::Patroling;
        land->f_UpdateInfo(info);
        if (wasThere && land->m_State == PatrolLandState::GetAward) f_RequestEventByServer(owner, *land);
        // A land the server tells of opens those that name it in iUnlock: news of land 1 turns a
        // locked land with iUnlock 1 to CanAttack. The test for Lock keeps lands that are further
        // on from falling back.
        for (auto& next : known)
            if (next.m_Template->iUnlock == info.landId && next.m_State == PatrolLandState::Lock)
                next.m_State = PatrolLandState::CanAttack;
    }
    uiMessages().f_Broadcast(UIMessageDef::UI_PATROLEVENT_UPDATE);
}

void PatrolPool::saveEvents(i64 ownerId, int landId, std::span<const PatrolEventMsg> events) {
    const auto owner = players_.find(ownerId);
    if (owner == players_.end()) return MessageBox::ASSERT("Xảy ra lỗi với thông báo sự kiện Patrol");
    auto& lands = owner->second.m_PatrolLands;
    const auto land = std::ranges::find(lands, landId, &PatrolLandNode::landId);
    if (land == lands.end()) return MessageBox::ASSERT("Không tìm thấy dữ liệu đất tương ứng, Id:{}", landId);
    for (const auto& event : events) land->f_AddEvent(event);
    uiMessages().f_Broadcast(UIMessageDef::UI_PATROLEVENT_UPDATE);
}

// The server knows the player himself by 0.
std::int64_t PatrolPool::keyOf(const PatrolPoolDT& owner) const {
    // Compares addresses, so owner must be the object stored in players_; a copy would go out with
    // its real id.
    return &owner == m_SelfPatrolDt() ? 0 : owner.iId;
}

const PoolOf patrolPool(DataPool::m_PatrolPool);
