#pragma once
#include "core/data/DailyQuery.h"
#include "core/data/OfferPool.h"
#include "core/data/Reddot.h"
#include "tables/ActivityTables.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot ActOpenServFund = "ActOpenServFund";
inline constexpr Reddot ActOpenWelfare = "ActOpenWelfare";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_QueryOpenServFund = 11800,
    CS_GetOpenServFund = 11801,
    CS_GetAllServFund = 11803,
    CS_BuyOpenServFund = 11804,
    CS_QBuyOpenServFund = 11805,
    SC_OpenServFund = 31800,
    SC_AllServFund = 31801,
    SC_BuyOpenServFund = 31802,
};

// A fund that pays back, level by level, what the player has put into it. And the more players buy it, the
// more everybody on the server is given.
class OpenServFundPool : public OfferPool<OpenServFundDT> {
public:
    static constexpr int kPrice = 1000, kVip = 5;                // who may buy it
    enum EM_OpenServFundType { OpenServFund = 1, OpenWelfare };  // the iActType of a gift

    OpenServFundPool();

    void f_QueryBuyInfo(SocketCallbackDT callbacks = {});  // whether he and how many others have bought it
    DailyQuery f_QueryOpenServFundInfo{CS_QueryOpenServFund};
    void f_BuyServFund(SocketCallbackDT callbacks);
    void f_Get(const OpenServFundDT& gift, SocketCallbackDT callbacks);

    bool m_HasBuyOpenServFund = false;
    int m_buyFundCount = 0;  // on the whole server

private:
    void f_CheckRedPoint() const override;
    bool f_IsEarned(const OpenServFundDT& gift) const override;
};

namespace DataPool {
inline PoolRef<OpenServFundPool> m_OpenServFundPool;
}
