#pragma once
#include <array>
#include <string>
#include <vector>

#include "core/net/BaseSocket.h"
#include "core/ui/ShopMutiType.h"
#include "tables/ResourceTriple.h"

// Something on the shelves of a currency shop.
struct ShopGoods {
    int iId;
    ResourceTriple goods;
    std::array<ResourceTriple, 2> aPrice;
    int times;             // how often the player has bought it,
    int limit;             // and how often he can: see OfferPool
    int iStoreTabNo = 1;   // the shelf
    int iDiscount = 0;     // what he pays, in per cent; 0: all
    int iRefreshType = 0;  // when he can buy it again: 0 never, 1 every day, 2 every week
    int iOpenType = 1;     // who can buy it: see f_CheckOpen
    int iOpenValue = 0;
};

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
