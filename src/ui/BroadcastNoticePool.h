#pragma once
#include <string>
#include <vector>

#include "core/data/PoolRef.h"
#include "framework/net/SockBaseDT.h"

enum : int {
    BS_HourseLight = 90003,
};

// What the operators let run through the main menu. Times are the server's.
struct BroadcastNoticePoolDT {
    i32 uMsgId;
    i32 uStartTime;     // from this second
    i32 uOverTime;      // to that one
    i32 uShowDeleTime;  // seconds from one showing to the next
    Text<256> szContext;
};
static_assert(sizeof(BroadcastNoticePoolDT) == 272);

// These notices, and when the player last saw each of them.
class BroadcastNoticePool : public Pool {
public:
    BroadcastNoticePool();

    // Of those that are due, the one that has waited longest, which begins to wait anew. Empty when none is.
    std::string f_TakeDue();

private:
    struct Notice {
        BroadcastNoticePoolDT told;
        i32 lastShowTime{};
    };
    void OnServerNoticeCardCallback(const BroadcastNoticePoolDT& told);

    std::vector<Notice> notices_;
};

namespace DataPool {
inline PoolRef<BroadcastNoticePool> m_BroadcastNoticePool;
}
