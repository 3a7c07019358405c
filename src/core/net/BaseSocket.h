#pragma once
#include <deque>
#include <memory>
#include <string>
#include <vector>

#include "core/net/SocketCommand.h"
#include "framework/core/zqMachineManager.h"
#include "framework/net/CreateSocketBuf.h"
#include "framework/net/zqSocketMessagePool.h"
#include "framework/net/zqSoket.h"

class SocketLoopState;

// How far a connection has come.
enum class EM_SocketStatic { OffLine, Connecting, ConnectSuc, Logining, OnLine, LoginEro };

// What to do with the answer to a request.
struct SocketCallbackDT {
    Callback<> m_zqCallbackSuc;
    Callback<int> m_zqCallbackFail;  // hears the EM_OperateResult
};

// A connection to one of the servers. Once told to log in it stays logged in: it notices when the server is
// gone, and comes back by itself.
class BaseSocket : public Target {
public:
    // Listens to what the server tells by itself. The parameters of the handler say what is in the message,
    // as in zqSocketMessagePool:
    //
    //     GameSocket::GetInstance().f_AddListener(SC_CardInit, this, &CardPool::onCards);
    template <class T, class F>
    void f_AddListener(int iCommand, T* target, F handler, bool bAlive = true) {
        m_GMSocketMessagePool.f_AddListener(iCommand, target, std::move(handler), bAlive);
    }

    // Asks the server for something. Exactly one of the callbacks is called, once: with OR_Error_Disconnect
    // when the connection was lost before the answer came, as nobody knows then what the server did.
    //
    //     GameSocket::GetInstance().f_Request(CS_UseItem, CreateSocketBuf(iId, iCount),
    //                                         {{this, &BagPage::onUsed}, {this, &BagPage::onRefused}});
    //
    // Requests wait while there is no connection. Some are asked of one server and answered by the other.
    void f_Request(int iCommand, const CreateSocketBuf& bBodyBuf, SocketCallbackDT tSocketCallbackDT) {
        f_Request(iCommand, bBodyBuf, std::move(tSocketCallbackDT), *this);
    }
    void f_Request(int iCommand, const CreateSocketBuf& bBodyBuf, SocketCallbackDT tSocketCallbackDT,
                   BaseSocket& answering);
    // The same for what needs no answer.
    void f_SendBuf(int iCommand, const CreateSocketBuf& bBodyBuf = {}) { f_Request(iCommand, bBodyBuf, {}); }

    // The server's clock, in Unix seconds.
    int f_GetServerTime() const;

    // What the main component calls in each step.
    void f_Update();
    // Ends the connection. A connection that was logged in logs in again.
    void f_Close();
};
