/*
 * Holds the state of the seven stars' wheel and talks to the server about it. Requests carry only
 * the callbacks of the caller; the data itself arrives in the listeners, which are set up once in
 * the constructor and write to the members that the page reads. A draw is special in that its
 * request is finished by the message with the result.
 */
#include "events/SevenStarPool.h"

#include "core/data/PoolOf.h"

// A card as the server lists it. The code isn't part of it and comes in a message of its own.
struct SevenStarGiftAwardMsg {
    i32 uId;
    i32 iTime;
};
static_assert(sizeof(SevenStarGiftAwardMsg) == 8);

SevenStarPool::SevenStarPool() {
    auto& server = GameSocket::GetInstance();
    server.f_AddListener(SC_SevenStarInfo, this, [this](int uBlessValue, int uAwardRemain) {
        mBless = uBlessValue;
        mAwardRemain = uAwardRemain;
    });
    server.f_AddListener(SC_SevenStarBlessLevelUp, this, [this](int uBlessValue) { mBless = uBlessValue; });
    server.f_AddListener(SC_SevenStarLottery, this, [this](int uId, int uAwardRemain) {
        mLottry = uId;
        mAwardRemain = uAwardRemain;
        // Ends the request that f_Lottery left open. It has to come after the two assignments,
        // since the callbacks it sets off read the result.
        GameSocket::GetInstance().f_Finish(CS_SevenStarLightLottery);
    });
    server.f_AddListener(SC_SevenStarLotteryAwardList, this,
                         [this](int /*change*/, std::span<const LotteryRecordMsg> records) {
                             // Unlike the cards below, this list is replaced as a whole.
                             records_.assign(records.begin(), records.end());
                         });
    server.f_AddListener(SC_SevenStarGiftAwardList, this,
                         [this](int /*change*/, std::span<const SevenStarGiftAwardMsg> cards) {
                             // Cards that are known already are left alone, so that a code fetched
                             // earlier isn't lost. If card 7 is here with its code and the message
                             // names 7 and 9, only 9 is added, with an empty code.
                             for (const auto& [id, time] : cards)
                                 if (!std::ranges::count(cards_, int{id}, &ShopCard::ID))
                                     cards_.push_back({id, time, {}});
                             std::ranges::sort(cards_, std::greater(), &ShopCard::Time);
                         });
    server.f_AddListener(SC_SevenStarGiftAwardKey, this, [this](int uid, const Text<64>& szKey) {
        const auto card = std::ranges::find(cards_, uid, &ShopCard::ID);
        // A code for a card that isn't in the list is dropped.
        if (card != cards_.end()) card->Key = szKey;
    });
}

void SevenStarPool::f_InitInfo(SocketCallbackDT callbacks) {
    f_Request(CS_SevenStarLightInfo, {}, std::move(callbacks));
}

void SevenStarPool::f_Lottery(SocketCallbackDT callbacks) {
    // Keeps the request open until SC_SevenStarLottery finishes it. Without this the callbacks
    // could run while mLottry still holds the previous result.
    callbacks.m_bAnsweredLater = true;
    f_Request(CS_SevenStarLightLottery, {}, std::move(callbacks));
}

void SevenStarPool::f_BlessLevelUp(SocketCallbackDT callbacks) {
    f_Request(CS_SevenStarBlessLevelUp, {}, std::move(callbacks));
}

void SevenStarPool::f_GetAwardList(SocketCallbackDT callbacks) {
    f_Request(CS_SevenStarLightAwardList, {}, std::move(callbacks));
}

void SevenStarPool::f_AwardList(SocketCallbackDT callbacks) {
    f_Request(CS_SevenStarGiftAwardList, {}, std::move(callbacks));
}

void SevenStarPool::f_GetShopCardKey(int id, SocketCallbackDT callbacks) {
    f_Request(CS_SevenStarGiftAwardKey, CreateSocketBuf(id), std::move(callbacks));
}

const PoolOf sevenStarPool(DataPool::m_SevenStarPool);
