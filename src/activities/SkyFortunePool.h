#pragma once
#include <vector>

#include "core/data/DailyQuery.h"
#include "core/data/PoolRef.h"
#include "core/data/Reddot.h"
#include "core/data/Written.h"
#include "tables/RowRef.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot SkyFortune = "SkyFortune";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_DescendFortuneInfo = 13500,
    CS_DescendFortune = 13501,
    CS_DescendForuneRecord = 13502,
    SC_DescendFortuneInfo = 33500,
    SC_DescendFortune = 33501,
    SC_DescendForuneRecord = 33502,
};

struct DescendFortuneDT;
struct OpenSkyFortuneTimeDT;

// What somebody was lucky with.
struct DescendForuneRecordMsg {
    Written<28> szRoleName;
    i16 iTimes;  // the sycee came back so many times over, in hundredths
};
static_assert(sizeof(DescendForuneRecordMsg) == 30);

// A wheel of fortune: the player stakes sycee, and gets it back several times over.
class SkyFortunePool : public Pool {
public:
    SkyFortunePool();

    DailyQuery f_QueryInfo{CS_DescendFortuneInfo};
    void f_QueryRecord(SocketCallbackDT callbacks);
    void f_Fortune(SocketCallbackDT callbacks);  // draws
    int m_GetSyceeTime = 0;                      // what has come of it, as in the records; 0: nobody knows
    const std::vector<DescendForuneRecordMsg>& listRecordFortune() const { return records_; }

    // The window that is open, and the next draw with what it costs; null when there is none.
    RowRef<OpenSkyFortuneTimeDT> f_GetOpenTime() const;
    RowRef<DescendFortuneDT> f_GetNext() const;
    int f_GetTimesLeft() const;  // VIPs have more

private:
    void CheckRedPoint() const;

    i32 mTimes;            // draws so far
    int mOpenSevDay = -1;  // of the server, or -1 before it has told that
    std::vector<DescendForuneRecordMsg> records_;
};

namespace DataPool {
inline PoolRef<SkyFortunePool> m_SkyFortunePool;
}
