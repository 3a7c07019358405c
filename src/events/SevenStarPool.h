#pragma once
#include "core/data/PoolRef.h"
#include "events/TurntablePool.h"

enum : int {
    CS_SevenStarLightInfo = 16120,
    CS_SevenStarLightLottery = 16121,
    CS_SevenStarBlessLevelUp = 16122,
    CS_SevenStarGiftAwardList = 16123,
    CS_SevenStarGiftAwardKey = 16124,
    CS_SevenStarLightAwardList = 16125,
    SC_SevenStarInfo = 36120,
    SC_SevenStarLottery = 36121,
    SC_SevenStarBlessLevelUp = 36122,
    SC_SevenStarGiftAwardList = 36123,
    SC_SevenStarGiftAwardKey = 36124,
    SC_SevenStarLotteryAwardList = 36125,
};

// A wheel whose first prize is a card from a shop: the code on it is worth something there.
class SevenStarPool : public Pool {
public:
    static constexpr int kFire = 210, kOldFire = 211;  // goods: the one draws, the other blesses
    static constexpr int kBlessPrice = 10;
    static constexpr int kCard = 1;  // the slot of the first prize

    SevenStarPool();

    void f_InitInfo(SocketCallbackDT callbacks);
    void f_Lottery(SocketCallbackDT callbacks);  // draws
    i32 mLottry;                                 // what has come of it, a SevenStarLotteryDT
    void f_BlessLevelUp(SocketCallbackDT callbacks);
    int mBless = 0;
    int mAwardRemain = 1;  // first prizes that are left

    void f_GetAwardList(SocketCallbackDT callbacks);
    const std::vector<LotteryRecordMsg>& mRecord() const { return records_; }

    struct ShopCard {
        int ID;
        int Time;         // when he won it, in Unix seconds
        std::string Key;  // its code; empty until the player has asked for it
    };
    void f_AwardList(SocketCallbackDT callbacks);
    void f_GetShopCardKey(int id, SocketCallbackDT callbacks);
    const std::vector<ShopCard>& mShopCardList() const { return cards_; }  // the latest first

private:
    std::vector<LotteryRecordMsg> records_;
    std::vector<ShopCard> cards_;
};

namespace DataPool {
inline PoolRef<SevenStarPool> m_SevenStarPool;
}
