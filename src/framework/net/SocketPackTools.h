#pragma once
#include <string>
#include <string_view>

#include "framework/net/SockBaseDT.h"

// What stands before each body, in both directions.
struct NetMsgHead {
    u16 wTemp;  // how many bytes follow this field
    i32 byVar;
    i32 wLen;  // the same again; of a received packet no more is read than this says
    i32 byHostCmd;
    i32 wAssistantCmd;  // the command
};
static_assert(sizeof(NetMsgHead) == 18);

// What a received packet is. The servers leave the last four at 0.
struct SockHead {
    int iBodyLen = 0;
    int iPackType = 0;  // the command
    int iRecvUserID = 0;
    int iTemp = 0;
    int iTemp1 = 0;
    int iTemp2 = 0;
};

// What a connection says in place of a length.
struct zqSocketCode {
    static constexpr int SOCKET_ERROR = -1;      // not sent, but may be later
    static constexpr int SOCKET_SEND_FAIL = -2;  // lost while it was sent

    // Why no packet will follow.
    static constexpr int kLost = -99;
    static constexpr int kLostInside = -98;  // in the middle of a packet, or it is too long to be received
    static constexpr int kMalformed = -96;
};

// How packets are put together, and cut out of a stream.
class SocketPackTools {
public:
    static constexpr int HEADLEN = sizeof(NetMsgHead) - sizeof(NetMsgHead::wTemp);
    static constexpr int kLongestReceived = 20480;

    // Fills in the lengths of the head.
    static std::string PackBody(NetMsgHead& stHead, std::string_view BodyBytes);

    // How many bytes the packet at the front of the stream takes, whether or not they are all there: 0 when
    // that can't be told yet, and a code when it can't be trusted. A stream of blocks has packets of one
    // length.
    static int packetLength(std::string_view stream, int iBlockLen = 0);
};
