/*
 * Holds the red packets of the player's guild and the ranking of those who gave them. The
 * constructor registers listeners that store what the server sends; the request methods only send
 * and hand on the caller's callbacks, so results are read from the pool afterwards. A request for
 * the list sets a flag that makes the next list replace the stored one. When a packet has been
 * given, the list is asked for again, and when the guild is dissolved or left the packets are
 * dropped.
 */
#include "guild/LegionRedPacketPool.h"

#include "core/Messages.h"
#include "core/data/MessageDef.h"
#include "core/data/ReddotMessagePool.h"
#include "core/net/SocketCommand.h"

namespace {
// Those that he hasn't taken come first, and of these the ones with something left.
auto orderOf(const RedPacketPoolDT* packet) {
    const auto [sycee, shares] = f_GetContent(packet->em_redPacket);
    // Tuples compare from the left and false comes before true, so a used-up packet sinks below an
    // open one only among those equally taken or untaken. The id settles ties and keeps the order
    // the same from list to list.
    return std::tuple(packet->m_MyIsGet > 0, packet->m_CurSycee >= sycee, packet->m_CurCount >= shares,
                      std::int64_t{packet->iId});
}
}  // namespace

RedPacketContent f_GetContent(int packetType) {
    switch (packetType) {
        case Packet200:
            return {200, 10};
        case Packet500:
            return {500, 15};
        case Packet1000:
            return {1000, 20};
        default:
            // An unknown type gets 0 sycee and 0 shares, so f_IsOpen finds 0 < 0 and such a packet
            // does not count as open.
            return {};
    }
}

bool RedPacketPoolDT::f_IsOpen() const {
    const auto [sycee, shares] = f_GetContent(em_redPacket);
    // Either limit closes a packet: a Packet200 with 150 sycee in 9 shares is open, with 10 shares
    // it is not.
    return !m_MyIsGet && m_CurSycee < sycee && m_CurCount < shares;
}

LegionRedPacketPool::LegionRedPacketPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_LegionRedPacketInfo, this,
                         [this](int sent, int left, std::span<const RedPacketPoolDT> packets) {
                             m_IsKnown = true;
                             // Clears once per request. A list that arrives without a new request
                             // is saved on top of what is there.
                             if (std::exchange(begins_, false)) f_Clear();
                             m_curSendPacketTimes = sent;
                             m_TodayLeftRecvTimes = left;
                             for (const auto& packet : packets) f_Save(packet);
                             f_Sort(orderOf);
                         });
    server.f_AddListener(SC_LegionAwardRedPacket, this,
                         [this](u8 /*packetType*/) { f_GetRedPacketInfo({}); });
    server.f_AddListener(SC_LegionReceiveRedPacket, this, [this](i64 /*packet*/, i16 sycee) {
        // Stored before f_Finish, so that whoever waits for the request can read the new amount.
        m_GetSycee = sycee;
        GameSocket::GetInstance().f_Finish(CS_LegionReceiveRedPacket);
    });
    server.f_AddListener(RC_LegionRankList, this, [this](std::span<const RedPacketRankPoolDT> players) {
        rank_.assign(players.begin(), players.end());
        // Both parts sort downwards: the larger sum first, and between equal sums the larger id.
        std::ranges::sort(rank_, std::ranges::greater(), [](const RedPacketRankPoolDT& player) {
            return std::pair(int{player.m_SyceeCount}, std::int64_t{player.iId});
        });
    });
    gameMessages().f_AddListener(MessageDef::LEGION_DISSOLVE_OR_QUIT,
                                 {this, [this](const Value&) { f_Forget(); }});
    DataPool::m_ReddotMessagePool->f_Follow(this, &LegionRedPacketPool::f_CheckRedPoint);
}

void LegionRedPacketPool::f_Forget() {
    f_Clear();
    // Without this an emptied pool would look like a guild that has no packets.
    m_IsKnown = false;
}

void LegionRedPacketPool::f_CheckRedPoint() const {
    const auto open = std::ranges::count_if(f_GetAll(), &RedPacketPoolDT::f_IsOpen);
    // With no takes left the number is 0 however many packets are open; with one left and three
    // open it is 3.
    DataPool::m_ReddotMessagePool->f_MsgSet(EM_ReddotMsgType::LegionRedPacket,
                                            m_TodayLeftRecvTimes > 0 ? static_cast<int>(open) : 0);
}

void LegionRedPacketPool::f_GetRedPacketInfo(SocketCallbackDT callbacks) {
    begins_ = true;
    f_Request(CS_LegionRedPacketInfo, {}, std::move(callbacks));
}
void LegionRedPacketPool::f_SendRedPacket(RedPacketType packetType, SocketCallbackDT callbacks) {
    f_Request(CS_LegionAwardRedPacket, CreateSocketBuf(static_cast<std::uint8_t>(packetType)),
              std::move(callbacks));
}
void LegionRedPacketPool::f_ReceiveRedPacket(std::int64_t packetId, SocketCallbackDT callbacks) {
    const Callback<int> refused(this, [=, this](int result) {
        if (result == eOR_OutOfTimeRange) f_Delete(packetId);  // it has expired
    });
    // The outcome comes as a message of its own, SC_LegionReceiveRedPacket, whose listener
    // finishes the request.
    callbacks.m_bAnsweredLater = true;
    f_Request(CS_LegionReceiveRedPacket, CreateSocketBuf(packetId), callbacks.f_After(nullptr, refused));
}
void LegionRedPacketPool::f_GetRankInfo(SocketCallbackDT callbacks) {
    f_Request(CS_LegionRankList, {}, std::move(callbacks));
}

const PoolOf legionRedPacketPool(DataPool::m_LegionRedPacketPool);
