#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <utility>

#include "core/net/GameSocket.h"
#include "framework/core/zqBasePool.h"

// Records of the server's, such as the player's heroes or goods: what the last pushes made of them. Only
// pushes change them; a page that wants a change asks the server for it.
//
// Most lists come with a number that says what happened to their records, so a pool says once which message
// it hears:
//
//     BaseGoodsPool::BaseGoodsPool() : BaseDataPool("BaseGoodsPoolDT") {
//         f_HearList(SC_ItemInfo, &BaseGoodsPool::f_Socket_AddData, &BaseGoodsPool::f_Socket_UpdateData);
//     }
template <class Record>
class BaseDataPool : public Target, public zqBasePool<Record> {
protected:
    using zqBasePool<Record>::zqBasePool;

    // `add` gets each record that came with the first list or, with true, that the player has just gained;
    // `update` each one that changed.
    template <class Pool, class Message>
    void f_HearList(int iCommand, void (Pool::*add)(const Message&, bool bNew),
                    void (Pool::*update)(const Message&)) {
        GameSocket::GetInstance().f_AddListener(
            iCommand, static_cast<Pool*>(this),
            [this, add, update](int iChange, std::span<const Message> records) {
                enum { Loaded, Gained, Changed };
                auto* pool = static_cast<Pool*>(this);
                for (const auto& record : records) {
                    if (iChange == Loaded || iChange == Gained) (pool->*add)(record, iChange == Gained);
                    if (iChange == Changed) (pool->*update)(record);
                }
            });
    }
};

// The key of the server's records.
using PoolKey = std::int64_t;
