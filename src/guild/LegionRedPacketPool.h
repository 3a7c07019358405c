#pragma once
#include "core/data/BaseDataPool.h"
#include "core/data/Reddot.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot LegionRedPacket = "LegionRedPacket";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_LegionAwardRedPacket = 13070,
    CS_LegionReceiveRedPacket = 13071,
    CS_LegionRankList = 13072,
    CS_LegionRedPacketInfo = 13073,
    SC_LegionAwardRedPacket = 33070,
    SC_LegionReceiveRedPacket = 33071,
    RC_LegionRankList = 33072,
    SC_LegionRedPacketInfo = 33073,
};

enum RedPacketType { Packet200 = 1, Packet500, Packet1000 };

// What is in such a packet.
struct RedPacketContent {
    int sycee = 0;
    int shares = 0;
};
RedPacketContent f_GetContent(int packetType);

// Sycee that a member of the guild gives to the others, a share to each.
struct RedPacketPoolDT {
    i64 iId;
    u8 em_redPacket;  // a RedPacketType
    i64 m_PlayerId;   // who gives it
    u8 m_CurCount;    // shares that are taken,
    i16 m_CurSycee;   // with so much in them
    u8 m_MyIsGet;     // one of them by the player

    bool f_IsOpen() const;
};
static_assert(sizeof(RedPacketPoolDT) == 21);

struct RedPacketRankPoolDT {
    i64 iId;  // a player
    i32 m_SyceeCount;
};
static_assert(sizeof(RedPacketRankPoolDT) == 12);

class LegionRedPacketPool : public BaseDataPool<RedPacketPoolDT> {
public:
    LegionRedPacketPool();

    static constexpr int m_DaySendPacketTimes = 5;
    int m_curSendPacketTimes = 0;  // today
    int m_TodayLeftRecvTimes = 0;

    bool m_IsKnown = false;  // the server has told what there is
    // Those that he can take come first.
    void f_GetRedPacketInfo(SocketCallbackDT callbacks);
    void f_SendRedPacket(RedPacketType packetType, SocketCallbackDT callbacks);
    void f_ReceiveRedPacket(std::int64_t packetId, SocketCallbackDT callbacks);
    int m_GetSycee = 0;  // what was in his last share

    // Who has given most, from the first on.
    void f_GetRankInfo(SocketCallbackDT callbacks);
    const std::vector<RedPacketRankPoolDT>& listBlissRank() const { return rank_; }

private:
    void f_Forget();
    void f_CheckRedPoint() const;

    bool begins_ = false;  // with the next list, which he has asked for, they are all told anew
    std::vector<RedPacketRankPoolDT> rank_;
};

namespace DataPool {
inline PoolRef<LegionRedPacketPool> m_LegionRedPacketPool;
}
