#pragma once
#include <chrono>
#include <functional>
#include <limits>
#include <memory>
#include <string>
#include <vector>

#include "framework/core/zqMachineManager.h"
#include "framework/net/CreateSocketBuf.h"
#include "framework/net/zqSocketMessagePool.h"
#include "framework/net/zqSoket.h"

// How far a connection has come.
enum class EM_SocketStatic { OffLine, Connecting, ConnectSuc, Logining, OnLine, LoginEro };

struct SocketAddress {
    std::string m_szIp;
    int m_iPort = 0;
};

// What to do with the answer to a request, and what kind of request it is.
struct SocketCallbackDT {
    Callback<> m_zqCallbackSuc;
    Callback<int> m_zqCallbackFail;  // hears the EM_OperateResult
    // The server only accepts the request, and says later what came of it. The pool that hears that calls
    // f_Finish.
    bool m_bAnsweredLater = false;
    // The player has decided it by what he saw, such as a price,
    bool m_bIsDeed = false;
    // and can't have seen it right. So it isn't sent.
    bool m_bIsUnseen = false;

    bool f_IsAwaited() const { return m_zqCallbackSuc || m_zqCallbackFail; }
    // The same with these called before, for a pool that has to hear the answer first.
    SocketCallbackDT f_After(Callback<> done, Callback<int> refused = nullptr) const;
};

// A connection to one of the servers. Once told to log in it stays logged in: it notices when the server is
// gone, and comes back by itself.
class BaseSocket : public Target, public std::enable_shared_from_this<BaseSocket> {
public:
    // Listens to what the server tells by itself. The parameters of the handler say what is in the message,
    // as in zqSocketMessagePool:
    //
    //     GameSocket::GetInstance().f_AddListener(SC_CardInit, this, &CardPool::onCards);
    template <class T, class F>
    void f_AddListener(int iCommand, T* target, F handler, bool bAlive = true) {
        m_GMSocketMessagePool.f_AddListener(iCommand, target, std::move(handler), bAlive);
    }

    // Asks the server for something, or waits to do so until it is there. One of the callbacks hears the
    // answer:
    //
    //     GameSocket::GetInstance().f_Request(CS_UseItem, CreateSocketBuf(iId, iCount),
    //                                         {{this, &BagPage::onUsed}, {this, &BagPage::onRefused}});
    //
    // The answer comes after all that the server tells with it, whatever it tells first.
    //
    // A request is refused with OR_Error_ConnectTimeOut when half a minute has brought no connection: it was
    // never sent. When the connection is lost after that, or half a minute brings no answer, it is refused
    // with OR_Error_Disconnect: nobody knows whether the server has done it. Until that is known, a player
    // who decides the same again hears what becomes of the first request, and anything else of its kind is
    // refused.
    //
    // What a player has decided before a login isn't sent after it, for it may cost something else by then.
    // It is refused with OR_Error_Unseen, once the login has told how things stand.
    void f_Request(int iCommand, const CreateSocketBuf& bBodyBuf, SocketCallbackDT tSocketCallbackDT) {
        f_Request(iCommand, bBodyBuf, std::move(tSocketCallbackDT), *this);
    }
    // For what is asked of one server and answered by the other.
    void f_Request(int iCommand, const CreateSocketBuf& bBodyBuf, SocketCallbackDT tSocketCallbackDT,
                   BaseSocket& answering);
    // What has come of a request that the server had only accepted.
    void f_Finish(int iCommand, int iResult = 0);
    // The player doesn't want to wait for any answer any longer: all requests are refused as if it had taken
    // half a minute.
    static void f_GiveUp();
    // For a request that needs no answer. It waits for the server as long as it takes.
    void f_SendBuf(int iCommand, const CreateSocketBuf& bBodyBuf = {}) { f_Request(iCommand, bBodyBuf, {}); }

    // The server's clock, in Unix seconds. It is some of them behind: better late than asking too early.
    i32 f_GetServerTime() const;
    static constexpr int kOnTheWay = 5;

    // What the server told before the last login may have changed while nobody heard it.
    int f_GetLogins() const { return logins_; }
    // What was asked of the server counts until this changes: after a login, and after f_AskAnew.
    int f_GetStarts() const { return starts_; }
    // All pages ask again for what they show.
    void f_AskAnew();

    // What the main component calls in each step.
    void f_Update();
    // Hangs up. A connection that is in use, or being made, is made anew.
    void f_Close();
    // Nothing that still waits for the server is sent any more.
    void f_DropRequests();

    // The rest is for the states of the connection.
    void f_RegState(std::shared_ptr<zqMachineStateBase> state) {
        _SocketMachineManger.f_RegState(std::move(state));
    }
    EM_SocketStatic f_GetSocketStatic() const { return _EM_SocketStatic; }
    void f_SetSocketStatic(EM_SocketStatic tEM_SocketStatic);
    bool Connect(const SocketAddress& stIp, Callback<bool> tccCallback, int iTime);
    bool f_TestSocket() const { return m_Socket.f_TestSocket(); }
    bool f_HasHeard() const { return hasHeard_; }  // anything, in this step
    bool f_IsAwaited() const;                      // by somebody who has asked for something
    // Sends at once, past all that waits.
    void f_SendBuf2Force(int iCommand, const CreateSocketBuf& bBodyBuf = {});
    // Sends the request that has waited longest.
    void f_DispSendCatchBuf();
    void UpdateServerTime(int iTime);
    void f_Started();  // the login has told all that it tells

protected:
    explicit BaseSocket(std::string strName);
    ~BaseSocket() override = default;

    zqMachineManager& f_GetMachine() { return _SocketMachineManger; }

private:
    struct Request {
        int iCommand;
        std::string bytes;
        SocketCallbackDT tSocketCallbackDT;
        Ref<BaseSocket> asked, answering;
        double until;  // the answer may come
        enum { Waits, IsSent, IsAccepted } stage = Waits;
        // After so many pings to the answering server: when it answers the next one, the request is settled.
        int lostAfter = kNotLost;

        static constexpr int kNotLost = std::numeric_limits<int>::max();

        bool f_CanBeAnswered() const;
        bool f_IsDeedThatWaitsFor(const BaseSocket& socket) const;
    };
    struct Answer {
        int iCommand, iResult;
        SocketCallbackDT callbacks;
        double until = 0;  // the server may tell what belongs to it

        void f_Tell() const;
    };
    static void f_Refuse(double until);
    std::vector<Request>::iterator f_FindSent(int iCommand, bool isAccepted);
    static void f_End(std::vector<Request>::iterator ended, int iResult);
    bool f_HasSent(const Request& request) const;
    void f_Settle(const std::function<bool(const Request&)>& isOver);

    void f_TellAnswers();

    void f_Router(int iResult, const SockHead& stHead, std::string_view bytes);
    void On_CMsg_GameCommandReturn(int iCommand, int iResult);
    void On_Ping(int iTime);

    const std::string m_strTTTT;  // GameSocket or ChatSocket, for the log
    EM_SocketStatic _EM_SocketStatic = EM_SocketStatic::OffLine;
    zqSoket m_Socket;
    zqSocketMessagePool m_GMSocketMessagePool;
    zqMachineManager _SocketMachineManger;
    inline static std::vector<Request> requests_;  // of both connections, as one may answer for the other
    std::vector<Answer> answers_;
    bool hasHeard_ = false;  // something in this step
    std::chrono::system_clock::duration serverAhead_{};
    int logins_ = 0, starts_ = 0;
    enum { Nothing, All, Old } told_ = Nothing;  // of how things stand. A lost line makes it old
    int pings_ = 0, pongs_ = 0;                  // on this line
};
