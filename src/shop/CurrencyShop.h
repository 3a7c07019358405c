#pragma once
#include <string>
#include <vector>

#include "core/net/BaseSocket.h"
#include "core/ui/ShopMutiType.h"
#include "shop/ShopGoods.h"

// A shop that sells for what the player wins in one part of the game.
class CurrencyShop {
public:
    virtual ~CurrencyShop() = default;
    virtual void f_ShopInit(SocketCallbackDT callbacks) = 0;
    virtual void f_Buy(int iId, int iNum, SocketCallbackDT callbacks) = 0;
    // What there is for the player's level.
    virtual std::vector<ShopGoods> f_GetGoods() const = 0;
};

CurrencyShop& f_GetCurrencyShop(EM_ShopMutiType type);

// Whether the player may buy what a shop keeps for some, and what he reads about that.
struct OpenCondition {
    bool isOpen;
    std::string HintStr;
};
OpenCondition f_CheckOpen(int OpenType, int OpenValue);
