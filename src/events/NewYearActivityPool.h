#pragma once
#include "core/data/PoolRef.h"
#include "core/data/Reddot.h"
#include "core/data/ResourceCommonDT.h"
#include "events/FestivalExchangePool.h"
#include "tables/RowRef.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot MammonSendGifts = "MammonSendGifts";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_NewYearGiftInfo = 15002,
    CS_NewYearGiftRecv = 15003,
    CS_NewYearStepInfo = 15004,
    CS_NewYearStep = 15005,
    CS_MammonGiftInfo = 15020,
    CS_MammonGiftAward = 15021,
    SC_NewYearGiftInfo = 35002,
    SC_NewYearGiftRet = 35003,
    SC_NewYearStepInfo = 35004,
    SC_NewYearStepRet = 35005,
    SC_MammonGiftInfo = 35020,
};

struct MammonSendGiftDT;

// Three small activities of the new-year festival.
class NewYearActivityPool : public Pool {
public:
    NewYearActivityPool();

    // The god of wealth has a gift for each day.
    DailyQuery f_MammonSendGiftNewInfo{CS_MammonGiftInfo};
    void f_MammonSendGiftGet2(SocketCallbackDT callbacks);
    RowRef<MammonSendGiftDT> f_GetMammonGift() const;  // of today, or null
    bool m_bMammonSendGiftIsGet = false;

    // The gift that he had before these.
    void f_MammonSendGiftInfo(SocketCallbackDT callbacks);
    void f_MammonSendGiftGet(SocketCallbackDT callbacks);
    i32 m_MammonSendGiftTimes;        // how often it was taken today,
    AwardList m_MammonSendGiftAward;  // and what that has brought last

    // A walk around the board: each step costs points, and may bring an award.
    static constexpr int kStepCost = 60;
    void f_SendDogNewYearInfo(SocketCallbackDT callbacks);
    void f_SendDogNewYearStep(SocketCallbackDT callbacks);
    i32 m_DogNewYearResidueIntegral;  // points that are left
    i32 m_DogNewYearStepNum;
    int m_DogNewYearIntegral() const { return m_DogNewYearResidueIntegral + kStepCost * m_DogNewYearStepNum; }

    FestivalExchangePool m_FestivalExchange;

private:
    void f_CheckRedPoint() const;

    int gift_ = 0;
};

namespace DataPool {
inline PoolRef<NewYearActivityPool> m_NewYearActivityPool;
}
