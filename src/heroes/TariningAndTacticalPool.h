#pragma once
#include <optional>

#include "core/data/DailyQuery.h"
#include "core/data/PoolRef.h"
#include "core/data/Reddot.h"

namespace EM_ReddotMsgType {
inline constexpr Reddot TariningGetAward = "TariningGetAward";
inline constexpr Reddot TacticalStdySkill = "TacticalStdySkill";
}  // namespace EM_ReddotMsgType

enum : int {
    CS_TacticalTransInfo = 15110,
    CS_TacticalTrans = 15111,
    CS_TacticalPickup = 15112,
    CS_TacticalTransSycee = 15113,
    CS_TacticalTransOnekey = 15114,
    CS_TacticalPickupOneKey = 15115,
    CS_TacticalFormat = 15116,
    CS_TacticalStudy = 15117,
    CS_TacticalUse = 15118,
    SC_TacticalTransInfo = 35110,
    SC_TacticalFormat = 35116,
};

// Something that the training brings, and when.
struct TariningInfoMsg {
    i32 TimeStamp;
    u8 awardType;  // 0: the place is free
    i32 awardId;
    i32 Num;
};
static_assert(sizeof(TariningInfoMsg) == 13);

struct TacticalTransInfoMsg {
    i32 TariningTime;  // seconds that one takes
    std::array<TariningInfoMsg, 20> m_TariningInfo;
};
static_assert(sizeof(TacticalTransInfoMsg) == 264);

// The training ground, where time brings things, and the tactics that the player learns there for his heroes.
class TariningAndTacticalPool : public Pool {
public:
    TariningAndTacticalPool();

    // Each asks how far the player is.
    DailyQuery f_TrainingSendInfo{CS_TacticalTransInfo};
    DailyQuery f_TacticalSendInfo{CS_TacticalFormat};

    // Training begins for silver, or for KNB and is done at once. Silver also pays for all free places.
    void f_TacticalTrans(SocketCallbackDT callbacks);
    void f_TacticalTransSycee(SocketCallbackDT callbacks);
    void f_TacticalTransOnekey(SocketCallbackDT callbacks);
    // Takes what is ready.
    void f_TacticalPickup(int place, SocketCallbackDT callbacks);
    void f_TacticalPickupOneKey(SocketCallbackDT callbacks);
    // Learns the next tactic, or has a hero use one kind of them.
    void f_TacticalStudy(SocketCallbackDT callbacks);
    void f_TacticalUse(std::int64_t heroId, int kind, SocketCallbackDT callbacks);

    // Null until the server has told.
    const TacticalTransInfoMsg* sakInfo() const { return training_ ? &*training_ : nullptr; }
    // The tactic learned last, a TacticalDT; 0 before any.
    i32 TacticalInfo_maxFormatId() const { return learned_.value_or(i32()); }
    bool f_IsTacticKnown() const { return learned_.has_value(); }

private:
    void CheckRedPoint() const;
    std::optional<TacticalTransInfoMsg> training_;
    std::optional<i32> learned_;
};

namespace DataPool {
inline PoolRef<TariningAndTacticalPool> m_TariningAndTacticalPool;
}
