#pragma once
#include <string>
#include <string_view>

#include "framework/net/SocketReceiver.h"

// A connection to a server. It belongs to the main thread: f_Update, called in each step, tells whether
// connecting worked, and what has arrived.
class zqSoket : public Target {
public:
    // Web players have commands beyond 16 bits.
    explicit zqSoket(bool bForWebPlayer = false) : forWebPlayer_(bForWebPlayer) {}
    ~zqSoket() override { Close(); }

    // Tells tccCallback whether it worked, at the latest after iTime milliseconds; without one it waits that
    // long itself. Gives false when it can't even start, or when an earlier connection must be closed first.
    bool Connect(const std::string& strSvrIP, int iPort, SocketRecvCallback func, Callback<bool> tccCallback,
                 int iTime, bool bDelay = false, bool bCloseThread = false);
    // The next update still tells what arrived before.
    void Close();
    void f_Update();
    bool f_TestSocket() const { return connected_ && !receiver_.lost(); }

    // The packet of a request, for f_Send.
    std::string f_CreateSocketPack(int wAssistantCmd, std::string_view bBodyBuf, int iServerType,
                                   int byVar) const;
    // All give the number of bytes sent, or a zqSocketCode.
    int f_SendBuf(int wAssistantCmd, std::string_view bBodyBuf, int iServerType, int byVar);
    int f_SendBuf(NetMsgHead& stHead, std::string_view bBodyBuf) {  // a head of one's own, without lengths
        return f_Send(SocketPackTools::PackBody(stHead, bBodyBuf));
    }
    int f_Send(std::string_view bytes);

protected:
    int blockLength_ = 0;  // of the blocks that a zqBufSoket receives

private:
    void SettleConnect();

    const bool forWebPlayer_;
    int socket_ = -1;
    bool connecting_ = false;
    bool connected_ = false;
    bool withoutThread_ = false;
    double connectUntil_ = 0;
    Callback<bool> answer_;
    SocketRecvCallback listener_;
    SocketReceiver receiver_;
};

// A connection whose server sends blocks of one length, without heads. Each is heard with the result 0.
class zqBufSoket : public zqSoket {
public:
    bool Connect(const std::string& strSvrIP, int iPort, SocketRecvCallback func, Callback<bool> tccCallback,
                 int iRecvBufLen, int iTime);
};
