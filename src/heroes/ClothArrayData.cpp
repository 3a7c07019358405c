/*
 * Keeps the order last told by the server and sends the player's wishes. Only the listener changes
 * order_ after construction, so a commit shows once the server confirms it.
 */
#include "heroes/ClothArrayData.h"

#include <algorithm>

#include "core/Messages.h"
#include "core/data/PoolOf.h"
#include "core/net/SocketCommand.h"
#include "core/ui/UIMessageDef.h"
#include "dungeon/GuidancePool.h"

ClothArrayData::ClothArrayData() {
    GameSocket::GetInstance().f_AddListener(SC_FightPos, this, [this](const Order& order) {
        order_ = order;
        DataPool::m_GuidancePool->m_OtherSave = true;
        uiMessages().f_Broadcast(UIMessageDef::UI_ClothArrayChanged);
    });
}

void ClothArrayData::CommitData(const Order& order) {
    wanted_ = order;
    // Compares with the newest wish, not the one sent at first. The repeated request has no
    // callback, so it goes out once per unanswered commit.
    const Callback<int> sendAgain(this, [this](int result) {
        if (f_IsUnanswered(result) && order_ != wanted_)
            GameSocket::GetInstance().f_SendBuf(CS_FightPos, CreateSocketBuf(wanted_));
    });
    GameSocket::GetInstance().f_Request(CS_FightPos, CreateSocketBuf(order), {{}, sendAgain});
}

void ClothArrayData::CheckAndCommitClothArray() {
    constexpr Order kPlain{u8{0}, u8{1}, u8{2}, u8{3}, u8{4}, u8{5}};
    if (!std::ranges::is_permutation(order_, kPlain)) CommitData(kPlain);
}

const PoolOf closethArrayData(DataPool::m_ClosethArrayData);
