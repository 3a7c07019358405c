#pragma once
#include "core/net/BaseSocket.h"

// A short question to the game itself. Servers answer in order, so with the answer the client has heard all
// that earlier requests have done. A ping wouldn't do: it may be answered at the gate, while the game behind
// it hangs. This one is about the month cards, which costs the server little.
enum : int { CS_AfterGame = 11901 };
void f_AfterGame(SocketCallbackDT callbacks);
