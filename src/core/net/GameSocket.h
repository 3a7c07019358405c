#pragma once
#include "core/data/NewDayTimer.h"
#include "core/net/BaseSocket.h"

// The connection to the game server, which carries nearly all that the player does.
class GameSocket : public BaseSocket {
public:
    static GameSocket& GetInstance();
    // Forgets the connection, its listeners and its requests. The next GetInstance makes a new one.
    static void Destroy();

    // Both go to the server that the player chose. The callback of a login hears each refusal, and then that
    // it worked; after that the connection logs in by itself when it has to.
    void f_Login(Callback<int> tccCallback);
    void f_CreateAccount(std::string strName, std::string strPwd, Callback<int> tccCallback);
    // Gives up, or leaves the game.
    void f_Logout();

    // The server wants the player no more.
    void f_KickoutByServer(int iResult);

private:
    GameSocket();

    void On_StartGame(int);

    NewDayTimer _Day2Day;
};

// Asks one of the servers for something, as BaseSocket::f_Request says. The command says which.
void f_Request(int iCommand, const CreateSocketBuf& bBodyBuf, SocketCallbackDT tSocketCallbackDT);
