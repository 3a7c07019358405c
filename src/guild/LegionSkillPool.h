#pragma once
#include "core/data/BaseDataPool.h"
#include "heroes/RoleProperty.h"
#include "tables/RowRef.h"

enum : int {
    CS_LegionSkillOpen = 13050,
    CS_LegionSkillUp = 13051,
    CS_LegionSkillInfo = 13052,
    CS_LegionSkillLv = 13053,
    SC_LegionSkillInfo = 33052,
    SC_LegionSkillLv = 33053,
};

struct LegionLevelDT;
struct LegionSkillDT;

// A skill of the guild. Each member learns it himself, up to the guild's level.
struct LegionSkillLevelPoolDT {
    int iId;  // from 1
    i32 m_SkillLevel{};
    i32 m_SkillLevelMax{};  // the guild's

    RowRef<LegionSkillDT> m_LegionSkillDT() const;  // null as long as he hasn't learned it
};
RowRef<LegionSkillDT> f_GetLegionSkillDT(int type, int level);
// The guild's level from which on members may learn more of it than that, with the price. Null for no more.
RowRef<LegionLevelDT> f_GetNextLimit(int type, int limit);

class LegionSkillPool : public BaseDataPool<LegionSkillLevelPoolDT> {
public:
    LegionSkillPool();

    bool m_IsKnown = false;  // how far the guild is
    void f_QueryInfo(SocketCallbackDT callbacks);
    void f_OpenSkill(int type, SocketCallbackDT callbacks);  // opens it for the guild, or raises its level
    void f_UpSkill(int type, SocketCallbackDT callbacks);    // the player learns more of it

    // What they do for his heroes.
    RoleProperty f_GetLegionSkillAddProperty() const;

private:
    void f_Changed(const LegionSkillLevelPoolDT* was, const LegionSkillLevelPoolDT* is) override;

    bool areLevelsKnown_ = false;
};

namespace DataPool {
inline PoolRef<LegionSkillPool> m_LegionSkillPool;
}
